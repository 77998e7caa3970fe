/*
 * Follows one assignment through every role: a student hands files in, a teacher gives marks, and
 * principals and administrators look for it by filters. `set` puts the assignment into the
 * school's world and has to run before `open`, which signs in and clicks its title. The tests then
 * act in the page and compare the requests that the server received, their order included where it
 * tells one from another. The last test needs no page and checks how a moment is written in a time
 * zone.
 */
import type { School } from '../school/server';
import { momentIn } from '../src/core/dates';
import { type Client, expect, pdf, picture, test } from './client';

const OF_STUDENT = 'api/assignment/fetchAllWithfilter';
const OF_ALL = 'api/assignment/fetchAllWithoutfilter';
const HAND_IN = 'api/assignment/sendAssignmentToTeacher';
const MARKS = 'api/assignment/addAssignmentMarks';

/** An assignment for the first class, as its teacher has set it. */
function set({ world }: School, attachments = ['birds.PDF', 'lake.png']) {
  // The assignment takes its stream, shift, class and section from the first student, so that it
  // is one of this student's own. The stream goes by the name `department_id` here.
  const EmployeeRef = world.employees[0]!;
  const { stream_id, shift_id, class_id, section_id, institute_id } = world.students[0]!;
  const assignment = {
    id: world.newId(),
    title: 'Birds of the lake',
    description: `Count them.\nOne < two\nhttps://maps.example/${'shore'.repeat(20)}`,
    created_at: '2026-03-04T08:00:00.000Z',
    submission_date: '2026-03-11',
    attachments,
    marks: 20,
    institute_id,
    employee_id: EmployeeRef.id,
    department_id: stream_id,
    shift_id,
    class_id,
    section_id,
    EmployeeRef,
    ClassRef: world.classes.find(({ id }) => id === class_id),
  };
  // Replaces all assignments instead of adding one, so that the title is found just once when
  // `open` clicks it.
  world.items.Assignment = [assignment];
  return assignment;
}

/**
 * The way to the list depends on the role: principals and administrators go through 'Academic', a
 * teacher has to change to the second tab, and the others are there at once.
 */
async function open(client: Client, username: string) {
  await client.signIn(username);
  if (username === 'principal' || username === 'admin') await client.press('Academic');
  await client.press('Assignment');
  if (username === 'teacher') await client.page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
  await client.page.getByText('Birds of the lake').click();
}

/** Sends what was entered and would go back before the answer comes, a refusal. */
async function sendRefused(client: Client, path: string, refuse: string) {
  // The order is what is tested: the request has arrived and its answer is still held when Back is
  // pressed. The callers then find the refusal and their entries on the same page, so Back must
  // not have left it. The path must not have been asked before in the test, as exactly one request
  // is expected.
  const answer = client.school.hold(path, { refuse });
  await client.press('SUBMIT');
  await expect.poll(() => client.school.asked(path)).toHaveLength(1);
  await client.press('Back');
  answer();
}

test('a student hands in, the teacher gives marks, the student sees them', async ({ client, page, school }) => {
  const { id } = set(school);
  await open(client, 'student');
  await client.read('No Record Found');
  const description = page.getByText('Count them.\nOne < two');
  await expect(description).toBeVisible();
  // The description ends in an address with 'shore' twenty times over, a hundred letters without a
  // space. Left edge plus width gives the right edge of the text, which has to stay below 390.
  const { x, width } = (await description.boundingBox())!;
  expect(x + width, 'a long address breaks at the edge').toBeLessThan(390);
  // Without a file nothing is sent. `sendRefused` relies on that when it counts its own request as
  // the first.
  await client.press('SUBMIT');
  await client.read('Please Select Any Attachments...');
  await client.attach('Document', [pdf('notes.pdf')]);
  await client.attach('Gallery', [picture('one.png'), picture('two.png')]); // in place of the document

  await sendRefused(client, HAND_IN, 'Too late');
  await client.read('Too late');
  // Two and not three: the pictures took the place of the document, and the refusal kept them.
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(2);
  const handedIn = page.getByText('Attachments Uploaded By Student :');
  await expect(handedIn).toHaveCount(0);
  // The hand-in is stored, but a page of HTML comes back instead of an answer. The client can't
  // tell, so it asks the student to look, shows the hand-in that it now finds and keeps the files
  // for another try.
  school.next(HAND_IN, { page: '<html>Please sign in to this network</html>', done: true });
  await client.press('SUBMIT');
  await client.read('Please look before you send it again.');
  await expect(handedIn).toBeVisible();
  await client.press('SUBMIT');
  await client.read('Assignment Uploaded Successfully');
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(0);
  await expect(handedIn).toBeVisible();
  const sent = school.asked(HAND_IN).at(-1)!;
  // A form with files carries only text, so numbers arrive as '1' or '3000' and a missing value as
  // the word 'null'. The date is the long form that JavaScript gives a `Date`.
  expect(sent.fields).toEqual({
    academic_year_id: '2601',
    institute_id: '1',
    username: 'student',
    student_firstname: 'Mira',
    student_lastname: 'Halden',
    user_id: String(school.world.students[0]!.user_id),
    student_id: '3000',
    pageid: String(id),
    submission_date: expect.stringMatching(/^\w{3} \w{3} \d\d \d{4} \d\d:\d\d:\d\d GMT\+0000 \(.+\)$/),
    uploadpath: 'assignment_attachment',
    assignment_id: String(id),
    attachments_old: 'null',
  });
  // Both files go under the same field and the same name, whatever they were called when they were
  // picked.
  expect(sent.files.map(({ field, name }) => [field, name])).toEqual(Array(2).fill(['attachments', 'IMG.jpg']));

  await open(client, 'teacher');
  const mark = page.getByRole('textbox', { name: /Mira Halden/ });
  // The field keeps three characters, so '1755' becomes '175'.
  await mark.fill('1755');
  await expect(mark).toHaveValue('175');
  await mark.fill('17');
  await sendRefused(client, MARKS, 'The term is over');
  await client.read('Info => The term is over');
  await expect(mark).toHaveValue('17');
  // Stops the page's clock, so that the short time after saving can be looked at in small steps.
  // The moment has to lie ahead, because the clock runs on until the call arrives and can't be
  // paused in its past.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await client.press('SUBMIT');
  // The second request is the reload after saving; the first came from opening the assignment. The
  // mark must stay in its field meanwhile and not fall back to an older value.
  await expect.poll(() => client.wait(20).then(() => school.asked(OF_ALL).length)).toBe(2);
  await expect(mark).toHaveValue('17');
  await client.press('SUBMIT'); // one more tap stores nothing more
  await client.wait(400);
  // The refused request and the stored one. The further tap added none.
  expect(school.asked(MARKS)).toHaveLength(2);
  await page.clock.resume();

  await open(client, 'student');
  await expect(page.getByText('Student Obtained Marks')).toBeVisible();
  await expect(page.getByText('17', { exact: true })).toBeVisible();
});

test('the eleventh student can be marked too; a page that fails is asked again', async ({ client, page, school }) => {
  const elsewhere = `${school.url}assets/uploads/elsewhere/`;
  const { id } = set(school, ['birds.PDF', `${elsewhere}lake.png`]);
  // Twelve hand-ins, of which the last belongs to another assignment and must not turn up. The
  // first already has the mark '0', which must not be taken for no mark at all.
  school.world.items.Submission = Array.from({ length: 12 }, (_, at) => ({
    pageid: at === 11 ? 'another' : String(id),
    student_id: 4000 + at,
    student_firstname: 'Pupil',
    student_lastname: String(at + 1),
    attachments: ['essay.pdf'],
    submission_date: '2026-03-04T22:05:00.000Z',
    marks_obtain: at ? null : '0',
    marks: null,
  }));
  // The first request is answered as usual and the second fails, so that Retry has something to
  // fetch before the eleventh pupil can be marked.
  school.next(OF_ALL, {});
  school.next(OF_ALL, { status: 500 });
  await open(client, 'teacher');
  await client.press('Retry');
  await page.getByRole('textbox', { name: 'Pupil 11' }).fill('9');
  await client.press('SUBMIT');
  await expect.poll(() => school.asked(MARKS).length).toBe(1);
  const { items, ...rest } = school.asked(MARKS)[0]!.fields;
  expect(rest).toEqual({ academic_year_id: 2601, attachments: null, attachments_old: null, id, institute_id: 1 });
  // All eleven rows are sent, not just the changed one: the '0' that was there, nine without a
  // mark and the new '9'.
  expect(items.map((item: any) => item.marks_obtain)).toEqual(['0', ...Array(9).fill(null), '9']);
  expect(items[10]).toEqual({
    marks: null,
    marks_obtain: '9',
    attachments: ['essay.pdf'],
    name: 'Pupil11',
    student_id: 4010,
    submission_date: '2026-03-04T22:05:00.000Z',
  });

  // Files are known by name, or by an address of their own.
  const folder = `${school.url}assets/uploads/assignment_attachment/`;
  // A bare name is looked up in the folder for assignments, while a full address is used as it
  // stands. The ending chooses the viewer, in capitals too: `birds.PDF` opens as a document,
  // `lake.png` as a picture.
  for (const [file, viewer, params] of [
    [page.getByRole('link', { name: 'essay.pdf' }).first(), 'pdfviewer', { document: `${folder}essay.pdf` }],
    [page.getByRole('link', { name: 'birds.PDF' }), 'pdfviewer', { document: `${folder}birds.PDF` }],
    [page.getByRole('button', { name: 'lake.png' }), 'imageview', { image: `${elsewhere}lake.png` }],
  ] as const) {
    await file.click();
    expect(await client.scene()).toEqual({ name: viewer, params });
    await client.press('Back');
  }
});

test('who opens an assignment decides what is asked, and what can be done', async ({ client, page, school }) => {
  // Signing in four times takes long; this triples the time that the test may take.
  test.slow();
  set(school);
  const asked = { academic_year: 2601, institute_id: 1 };
  const user = (name: string) => school.world.users.find((one) => one.username === name)!;
  const submit = page.getByRole('button', { name: 'SUBMIT' });
  // What each role adds to the common part of the query: a teacher the departments and the own
  // employee id, a principal the departments, an administrator nothing. As `toEqual` refuses
  // further keys, a filter too many fails as well.
  const staff = [
    ['teacher', { department_id: expect.any(Array), employee_id: user('teacher').employee_id }],
    ['principal', { department_id: expect.any(Array) }],
    ['admin', {}],
  ] as const;
  for (const [username, more] of staff) {
    await open(client, username);
    await client.read('No Record Found');
    await expect(submit).toHaveCount(0);
    const { query } = school.asked(OF_ALL).at(-1)!.fields;
    expect(query.query).toEqual({ ...asked, users_id: user(username).id, ...more });
  }
  await open(client, 'parent');
  await expect(page.getByText('Total Marks')).toBeVisible();
  await expect(submit).toHaveCount(0);
  // A parent sees the marks but can't hand in, and the list of hand-ins is not even asked for.
  expect(school.asked(OF_STUDENT)).toHaveLength(0);
});

test('a principal and an administrator find assignments by their filters', async ({ client, page, school }) => {
  set(school);
  for (const username of ['principal', 'admin']) {
    await client.signIn(username);
    await client.press('Academic');
    await client.press('Assignment');
    await client.wait(1000);
    const narrow = async (...chips: string[]) => {
      await client.openFilter();
      for (const name of chips) await page.getByRole('radio', { name, exact: true }).click();
      await client.press('Apply');
    };
    if (username === 'admin') await narrow('Anna Berg');
    await narrow('Middle School', 'Morning', 'Class 8', 'Semester 1');
    await expect(page.getByText('No Record')).toBeVisible();
    // Only class and section are pressed now. The stream and shift of the call before are still
    // chosen.
    await narrow('Class 7', 'A');
    await expect(page.getByText('Birds of the lake')).toBeVisible();
  }
  // Each role asks once on opening and once for each use of the filter. The principal's three
  // requests have the indexes 0 to 2, the administrator's four 3 to 6. Index 1 is thus the
  // principal's search in Class 8, and index 5 the administrator's, after that for the employee at
  // 4.
  const [, byPrincipal, , , , byAdmin] = school.asked('api/assignment');
  const filter = { class_id: 101, department_id: 11, section_id: '', shift_id: 11, subject_id: '', semester_id: 1011 };
  expect(byPrincipal!.fields.filter).toEqual(filter);
  // The employee chosen in the call before is still part of the filter. Without it both roles ask
  // for the same, with an empty text for what wasn't chosen.
  expect(byAdmin!.fields.filter).toEqual({ employee_id: 500, ...filter });
  // Both roles ask the same path for the classes, but the principal's request is sent as a form
  // and the administrator's as JSON.
  const [asForm, asJson] = school.asked('api/common/getClassNameUsingStreamIdAndShiftId');
  expect([asForm!.headers['content-type'], asJson!.headers['content-type']]).toEqual([
    'application/x-www-form-urlencoded',
    'application/json',
  ]);
});

test.describe('with a mouse', () => {
  test.use({ hasTouch: false, isMobile: false });
  test('a list of one subject, asked anew, shows all subjects', async ({ client, page, school }) => {
    set(school);
    await client.signIn('student');
    await client.press('Assignment');
    await client.choose({ 'Select Subject': 'English' });
    await expect(page.getByRole('combobox')).toHaveText('English');
    await client.press('Refresh');
    await expect(page.getByText('Birds of the lake')).toBeVisible();
    // The picker has to go back as well, or it would name a subject by which the list is no longer
    // narrowed.
    await expect(page.getByRole('combobox')).toHaveText('Select Subject');
  });
});

test('a moment reads as the clocks of its zone show it', () => {
  // Kolkata is five and a half hours ahead of UTC, so 22:05 on the 4th becomes 03:35 on the 5th. A
  // time that brings its own offset is read by that. Five past midnight is 12:05 am, and a text
  // that is no time comes back unchanged.
  for (const [zone, time, shown] of [
    ['Asia/Kolkata', '2026-03-04T22:05:00.000Z', '05/03/2026 03:35 am'],
    ['Asia/Kolkata', 'Wed Mar 04 2026 12:05:00 GMT+0530 (India Standard Time)', '04/03/2026 12:05 pm'],
    ['UTC', '2026-03-04T00:05:00.000Z', '04/03/2026 12:05 am'],
    ['Mars/Olympus', 'yesterday', 'yesterday'],
  ] as const)
    expect(momentIn(zone, time).replace('\u00a0', ' ')).toBe(shown);
  // Without a usable zone the device's own is taken. The time has no offset and is therefore read
  // as local time, so the result is the same wherever the test runs.
  for (const unknown of [undefined, '', 'Mars/Olympus'])
    expect(momentIn(unknown, '2026-03-04T12:05:00')).toMatch(/^04\/03\/2026 12:05\spm$/);
});
