/*
 * Drives the circular form and the circular lists in a browser, against a school server whose
 * answers a test can replace and whose requests it can read back. Replacements are queued with
 * `next` before the step that asks for them, and `asked` is read after it. The helpers fill in and
 * submit the form; a test picks the audience itself, because roles and audiences differ in the
 * pickers they show. CASES yields one test per entry, while the remaining tests follow a circular
 * through lists, counts and refusals.
 */
import { type Client, expect, pdf, picture, test } from './client';

const list = 'api/circular/getCircularWithinInstitute';
const post = 'api/circular';

/** What is written in every case. */
async function write({ page }: Client, title: string, reference: string) {
  // The date and description come back as literals in the expectations below, in the sent fields
  // and in the published notice, so a change here has to be made there too.
  await page.getByLabel('Circular Date').fill('2030-01-31');
  await page.getByPlaceholder('Circular Title').fill(title);
  await page.getByPlaceholder('Reference No.').fill(reference);
  await page.getByPlaceholder('Description').fill('Bring your boots');
}

/**
 * Reading the alert also presses its OK, which clears the way for the next entry in the form.
 */
async function send(client: Client, title: string, reference: string) {
  await write(client, title, reference);
  await client.press('SUBMIT');
  await client.read('Circular Uploaded Successfully');
}

const stream = 'Select Stream/Department';
const shift = 'Select Shift';

test('a circular reaches exactly its audience, and whoever opens its notification is counted', async ({
  client,
  page,
}) => {
  await client.signIn('admin');
  await client.press('Circular');
  await client.choose({ 'Select User Type': 'All', [stream]: 'All', [shift]: 'All' });
  await send(client, 'To everybody', 'A-1');
  // The audience stays, and all pickers can be used again.
  await expect(page.getByRole('combobox')).toHaveText(['All', stream, shift]);
  // An employee circular has no class to choose, so three pickers complete the audience.
  await client.choose({ 'Select User Type': 'Employee', [stream]: 'High School', [shift]: 'Morning' });
  await send(client, 'To the staff', 'A-2');
  await client.choose({ 'Select User Type': 'Student', [stream]: 'Middle School', [shift]: 'Morning' });
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'A' });
  await send(client, 'To a section', 'A-3');

  // Titles stand newest first, and the array form of `toHaveText` checks their number and order as
  // well. The student has to stay last, since the steps after the loop go on in that login with
  // the list still open.
  const readers = {
    teacher: ['To the staff', 'To everybody'],
    teacher2: ['To everybody'], // of the Middle School alone
    'student101-1': ['To everybody'],
    student: ['To a section', 'To everybody'],
  };
  for (const [reader, titles] of Object.entries(readers)) {
    await client.signIn(reader);
    await client.press('Circular');
    // Staff land on the form and find the list behind the View tab; students get the list at once.
    // The second on the page's clock lets the list send its question.
    if (reader.startsWith('teacher')) {
      await page.getByRole('tab', { name: 'View' }).click();
      await client.wait(1000);
    }
    // The winter term circular is there before the test sends anything. Its title doesn't begin
    // with "To ", so the next check leaves it out.
    await expect(page.getByText('Winter term')).toBeVisible();
    await expect(page.getByText(/^To /)).toHaveText(titles);
  }

  await client.press(/Winter term/);
  await expect(page.getByText('The winter term ends on Friday - lessons stop at noon.', { exact: true })).toBeVisible();
  // One step back leads from the circular to the list, the other from the list to the dashboard,
  // where Notifications is.
  await client.press('Back');
  await client.press('Back');
  await client.press(/^Notifications/);
  await client.press(/^CIRCULAR/);
  await expect(page.getByText('Samuel Ortiz has published the circular "To a section" on 2030-01-31.')).toBeVisible();
  await client.signIn('admin');
  await client.press('Circular');
  await page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
  const counts = page.getByRole('button', { name: /^Viewed by/ });
  // The student opened the notification of "To a section", which makes 1. The teacher merely had
  // "To the staff" in the list, and that leaves its count at 0.
  await expect(counts.first()).toHaveAccessibleName('Viewed by 1');
  await expect(counts.nth(1)).toHaveAccessibleName('Viewed by 0');
  await counts.first().click();
  await expect(page.getByRole('dialog', { name: 'Viewed By' })).toContainText('Mira Halden');
});

/** By role and audience: where the streams come from, and what is sent besides what all send. */
interface Case {
  who: string;
  audience: string;
  streams: string;
  choices: Record<string, string>;
  /**
   * A subset of the form's fields, all as text, so a missing class is the word 'null'. For
   * `employee_id`, `shift_id` and `semester_id` leaving one out has a meaning too: the request
   * must then not carry it.
   */
  sent: Record<string, string>;
}
const CASES: Case[] = [
  {
    who: 'teacher',
    audience: 'All',
    streams: 'api/common/getStreamWithinInstitute/1',
    choices: { [stream]: 'All', [shift]: 'All' },
    sent: { user_type: 'all', from_id: 'TEACHER', employee_id: '500', department_id: 'all', class_id: 'null' },
  },
  {
    who: 'admin',
    audience: 'Employee',
    streams: 'api/common/getAllDepartmentWithinInstitute/1',
    choices: { [stream]: 'High School', [shift]: 'Morning' },
    sent: { user_type: 'employee', from_id: 'ADMIN', department_id: '12', class_id: 'null', section_id: 'null' },
  },
  {
    who: 'admin',
    audience: 'Student',
    streams: 'api/common/getStreamWithinInstitute/1',
    choices: {
      ...{ [stream]: 'Middle School', [shift]: 'All', 'Select Class': 'All' },
      ...{ 'Select Semester': 'All', 'Select Section': 'B (Class 7)' },
    },
    sent: { user_type: 'student', shift_id: 'all', class_id: 'all', semester_id: 'all', section_id: '1006' },
  },
  {
    who: 'principal',
    audience: 'Student',
    streams: 'api/common/getOneDepartmentWithinUserIDTeaching',
    choices: { [stream]: 'Middle School', [shift]: 'Morning', 'Select Class': 'Class 7', 'Select Section': 'A' },
    sent: { from_id: 'ADMIN', employee_id: '501', shift_id: '11', class_id: '100', section_id: '1005' },
  },
];

// Role and audience make up the title, and Playwright refuses two tests of the same title in a
// file, so a second case of the same pair would need more in its name.
for (const { who, audience, streams, choices, sent } of CASES)
  test(`${who}, circular to ${audience}: which pickers show, and what is sent`, async ({ client, page, school }) => {
    await client.signIn(who);
    await client.press('Circular');
    await expect(page.getByRole('combobox')).toHaveCount(1);
    // The audience comes first because `choose` goes through the keys in order, and the other
    // pickers show up only after it.
    await client.choose({ 'Select User Type': audience, ...choices });
    expect(school.asked(streams)).toHaveLength(1);
    // The user type counts as one, and each choice adds one: 1 + 2 = 3 for the teacher, 1 + 5 = 6
    // for the administrator's student circular.
    await expect(page.getByRole('combobox')).toHaveCount(1 + Object.keys(choices).length);
    await client.attach('Gallery', [picture('one.png')]);
    await client.attach('Document', [pdf('plan.pdf')]); // takes the place of the picture
    await send(client, 'Trip', 'B-1');

    const [{ fields, files, headers }] = school.asked(post) as any;
    const always = {
      ...{ circular_no: '3', circular_subject: 'Trip', circular_reference_no: 'B-1', circular_date: '2030-01-31' },
      ...{ circular_contents: 'Bring your boots', institute_id: '1', uploadpath: 'circular_attachment' },
    };
    // `sent` is spread last and would win over a common value of the same name. Fields that
    // neither names are let through.
    expect(fields).toMatchObject({ ...always, ...sent });
    // The teacher chooses a shift, yet `sent` has no `shift_id`, so the field must be absent
    // there.
    for (const only of ['employee_id', 'shift_id', 'semester_id'] as const) expect(only in fields).toBe(only in sent);
    // The picked plan.pdf travels under the name Document.pdf, and one.png must not travel beside
    // it.
    expect(files.map((file: any) => [file.field, file.name])).toEqual([['attachment', 'Document.pdf']]);
    expect(headers.request_from).toBe('mobile');
  });

test('a circular waits for its reference number, its notice and its own number; nothing entered is lost', async ({
  client,
  page,
  school,
}) => {
  // The notice comes neither as the form opens nor for the first of two saves that get as far.
  for (const status of [500, 502]) school.next('api/notifications/getSingleNotificationsTemplateKeyword', { status });
  await client.signIn('teacher');
  await client.press('Circular');
  // Submits and expects to be turned down with this text. The alert is closed on the way, so calls
  // can follow one another, each getting one check further than the last.
  const missing = async (text: string) => {
    await client.press('SUBMIT');
    await client.read(text);
  };
  await missing('Select User Type');
  await client.choose({ 'Select User Type': 'Employee' });
  await missing('Select Stream First');
  await client.choose({ [stream]: 'All', [shift]: 'All' });
  await missing('Select Circular Date');

  // Taken, as an answer says that comes after the button was pressed.
  school.next('api/circular/checkRefNo', { wait: 1000 });
  await write(client, 'Trip', 'V-1');
  await missing('Circular Reference No. already exists.');
  const reference = page.getByPlaceholder('Reference No.');
  // A refused number is emptied, which is why the next submit complains that there is none.
  await expect(reference).toHaveValue('');
  await missing('Insert Reference No.');
  school.next('api/circular/checkRefNo', {
    reply: { success: false, message: 'Error while Checking Reference No.' },
  });
  await reference.fill('C-1');
  await missing('Error while Checking Reference No. Try Again');
  // The failed check has emptied the field as well, so the same number is typed once more and
  // checked anew.
  await reference.fill('C-1');

  school.next('api/circular/getCircularNumber', { status: 500 });
  await missing('The school is closed');
  // Without a number for the circular nothing may be posted, and the entries stay for the next
  // try.
  expect(school.asked(post)).toHaveLength(0);
  school.next('api/circular/getCircularNumber', { reply: {} }); // says nothing of numbers
  await missing('Error Occured');
  expect(school.asked(post)).toHaveLength(0);
  school.next('api/circular/getCircularNumber', { reply: { success: 1, data: null } });
  school.next(post, { refuse: 'The year is closed' });
  await missing('The year is closed');
  // The post is recorded although it was refused. With `data: null` as the answer about numbers,
  // counting starts at 1.
  expect(school.asked(post)[0]!.fields).toMatchObject({
    circular_no: '1',
    notification: '<p>Anna Berg has published the circular "Trip" on 2030-01-31.</p>',
  });
  await expect(reference).toHaveValue('C-1');
  await expect(page.getByPlaceholder('Circular Title')).toHaveValue('Trip');
  // One check for V-1, one for the C-1 that failed and one for C-1 typed again. The later submits
  // add none.
  expect(school.asked('api/circular/checkRefNo')).toHaveLength(3);
});

test('a principal’s own form leaves open whom a circular is for', async ({ client, page, school }) => {
  await client.signIn('principal');
  // The tile is opened just to learn what the dashboard hands over; the principal's own form then
  // gets the same bag through the navigator.
  const { params } = await client.press('Circular').then(client.scene);
  await client.press('Back');
  await client.openScene('circularPrincipal', params);
  // The first complaint is about the title and not about the user type, so the audience is
  // optional here.
  await client.press('SUBMIT');
  await client.read('Insert Circular Title');
  await write(client, 'Trip', 'D-1');
  await client.press('SUBMIT');
  await client.read('Circular Uploaded Successfully');
  await client.choose({ 'Select User Type': 'Student', [stream]: 'Middle School', [shift]: 'Morning' });
  // A section that is gone costs no other.
  const sections = [
    { section_id: 1, SectionRef: null },
    { section_id: 1006, SectionRef: { section_name: 'B' } },
  ];
  // Queued before the class is chosen, as that choice is what asks for the sections. The row
  // without a `SectionRef` has no name to show and must not take section B down with it.
  school.next('api/task/getSectionFromClassidForTaskapi', { reply: { success: 1, data: sections } });
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'B' });
  await write(client, 'Trip', 'D-2');
  await client.press('SUBMIT');
  await client.read('Circular Uploaded Successfully');
  // This form drops the audience after a save and is back to one picker, whereas the
  // administrator's form above keeps the user type.
  await expect(page.getByRole('combobox')).toHaveCount(1);

  const nobody = { user_type: 'null', department_id: 'null', class_id: 'null', attachment: 'null' };
  // Matching an array also fixes its length, so exactly two posts went out, numbered 3 and 4. The
  // user type is written 'Student' here, but 'student' in the requests of CASES.
  expect(school.asked(post).map(({ fields }) => fields)).toMatchObject([
    { circular_no: '3', ...nobody, attachment_old: 'null', from_id: 'ADMIN', employee_id: '501' },
    { circular_no: '4', user_type: 'Student', department_id: '11', class_id: '100', section_id: '1006' },
  ]);
});

test('circulars that went out together are one card, counted together', async ({ client, page, school }) => {
  const circular = (id: number, more: object) => ({ id, circular_subject: 'Trip', class_id: null, ...more });
  // Five circulars in three groups: 12, 13 and 14 went out together, 15 and 16 each alone.
  const data = [
    { Circular: [circular(12, { circular_to: 'all' }), circular(13, {}), circular(14, {})] },
    { Circular: [circular(15, { circular_to: 'employee', StreamRef: null })] },
    { Circular: [circular(16, { circular_to: 'student', class_id: 7, semester_id: null })] },
  ];
  const seen = (id: unknown, firstname: string) => ({ id, count: '1', tempArr: [{ UsersRef: { firstname } }] });
  // The ids come as text or as numbers, one entry is null and one has no readers. For the first
  // card that makes 1 + 0 + 1 = 2, with Ann and Bo as readers.
  const counts = [seen('12', 'Ann'), null, { id: 13, count: '0' }, seen(14, 'Bo')];
  school.next('api/circular/notificationCount', { reply: { success: 1, data: counts } });
  // Answers every time, because the second list at the end asks again.
  school.next(list, { reply: { success: 1, data, pagination: { pageCount: 1 } }, always: true });
  await client.signIn('teacher');
  await client.press('Circular');
  await page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
  await client.press('Viewed by 2');
  await expect(page.getByRole('dialog')).toContainText(/Ann.*Bo/);
  await client.press('Close');
  const cards = page.getByRole('button', { name: /Circular Subject/ });
  await expect(cards).toHaveText([/Class:All.*Semester:All/, /Stream:All/, /Class:All.*Semester:-/]);
  expect(school.asked(list)[0]!.fields.query).toMatchObject({ department_id: [12, 11], employee_id: 500 });

  const { params } = await client.scene();
  await client.openScene('circularList', params);
  // The same circular without a stream reads "Stream:All" in the teacher's view and "Stream:-" in
  // this list, which also asks without an employee.
  await expect(cards.nth(1)).toHaveText(/Stream:-/);
  expect(school.asked(list)[1]!.fields.query).not.toHaveProperty('employee_id');
});

test('a refusal tells a parent why, and leads back', async ({ client, school }) => {
  school.next(list, { refuse: 'The year is closed' });
  await client.signIn('parent');
  await client.press('Circular');
  await client.read('The year is closed');
  expect((await client.scene()).name).toBe('Dash');
  const { query } = school.asked(list)[0]!.fields;
  // The sorted keys are compared as a whole, so one more field in a parent's question would fail
  // the test.
  expect(Object.keys(query).sort()).toEqual(['academic_year', 'class_id', 'institute_id', 'section_id']);
});
