/*
 * Reads timetables as several roles and compares both the table shown and the request bodies sent.
 * A test signs in, opens the list, picks a card and reads the day's rows with lectures(), which
 * takes one look and does not wait, so a row count or a poll has to go with it. Replies set with
 * school.next are used up in the order of setting and must be there before the press that sends
 * the request; after them the school answers from its own data. Bodies are compared as JSON text,
 * so the order of fields counts.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import type { Ask } from '../school/reply';
import { type Client, expect, test } from './client';

const path = (name: string) => `api/schooleTimeTable/${name}`;
const subjects = path('getTeacherSubjectAllocation');
const ofTeacher = path('getTeacherTimeTable');
const ofViewer = path('mobile');
const ofSection = 'api/schooladmindashboard/getStudentTimetableWithinInstitute';

const today = dayjs().format('dddd');
const tomorrow = dayjs().add(1, 'day').format('dddd');

const institute = { academic_year_id: 2601, institute_id: 1 };
const class7A = { class_id: 100, section_id: 1005 };

/** The bodies of requests, whose fields have an order. In a form they are all texts. */
const sent = (asked: Ask[]) => asked.map(({ fields }) => JSON.stringify(fields));
/**
 * Turns the values into texts and keeps their order: institute becomes
 * {"academic_year_id":"2601","institute_id":"1"}.
 */
const form = (fields: object) =>
  JSON.stringify(Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)])));

/**
 * The first press opens a menu that has an entry of the same name, the second opens the list. One
 * Back from the list returns to that menu, which is why later steps press just once to open the
 * list again.
 */
async function openList(client: Client, username: string) {
  await client.signIn(username);
  await client.press('Time Table');
  await client.press('Time Table');
}

/**
 * The word boundary keeps No 1 from matching No 10 or No 11. The name goes into the pattern as it
 * is, so it must hold no characters that are special there.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`: ?${name}\\b`) });

/** The texts of the shown day, row by row. */
const lectures = (page: Page) =>
  page
    .getByRole('row')
    .evaluateAll((rows) => rows.slice(1).map((row) => [...row.children].map((cell) => cell.textContent)));

/** Who asks what for the list, and again for the chosen timetable. */
const viewers = [
  { username: 'principal', asks: { users_id: 9001, department_id: [12, 11] }, again: [] },
  { username: 'admin', asks: { users_id: 9002 }, again: [] },
  {
    username: 'student',
    asks: { ...class7A, student_id: 3000, users_id: 9006 },
    again: [form({ ...institute, ...class7A })],
  },
];
// For principal and admin the list's answer already holds the timetable, so again is empty; the
// student's is asked for by class and section, as a form.
for (const { username, asks, again } of viewers)
  test(`${username}: the lectures of today and of another day`, async ({ client, page, school }) => {
    await openList(client, username);
    await card(page, 'Class 7 A').click();
    await expect(page.getByRole('combobox', { name: 'Select Day' })).toHaveText(today);
    await expect(page.getByRole('row')).toHaveCount(7);
    const ofToday = await lectures(page);
    // The columns are time, lecture, subject and teacher, and lectures() drops the heading, so
    // index 2 is the third lecture. A break fills the last three columns. In the pattern for the
    // split lesson, (?!\1) refuses the same teacher twice.
    expect(ofToday[2]).toEqual(['09:35 - 10:00', 'Break', 'Break', 'Break']);
    // Part of the class learns something else with another teacher; who with whom depends on the day.
    expect(ofToday[5]!.slice(2)).toEqual([
      expect.stringMatching(/\w\nor\n\w/),
      expect.stringMatching(/^(Anna Berg|David Kimura)\nor\n(?!\1)(Anna Berg|David Kimura)$/),
    ]);
    await client.choose({ 'Select Day': tomorrow });
    expect(await lectures(page)).not.toEqual(ofToday);
    // Also on a phone held sideways, where seven days are higher than the window.
    await page.setViewportSize({ width: 640, height: 320 });
    await client.choose({ 'Select Day': 'Saturday' });

    // Changing the day asks the server for nothing: there is one request for the list, and none
    // for a timetable beyond those in again.
    expect(sent(school.asked(ofViewer))).toEqual([JSON.stringify({ ...institute, ...asks })]);
    expect(sent(school.asked(ofSection))).toEqual(again);
  });

test('a student of a semester names it last; one without a timetable reads so', async ({ client, page, school }) => {
  await openList(client, 'student101-0');
  school.next(ofSection, { reply: { success: 1, data: null } });
  await page.getByText('Semester 1').click();
  await expect(page.getByText('No Record Found')).toBeVisible();
  // String joins name and value with a comma, so a number in one body and a text in the other
  // compare alike.
  for (const asked of [ofViewer, ofSection])
    expect(Object.entries(school.asked(asked)[0]!.fields).map(String).at(-1)).toBe('semester_id,1011');
});

test('a teacher reads the timetables of all classes taught, also past the tenth', async ({ client, page, school }) => {
  // Class 101 with section 1015 comes twice, while the ids are expected once each in order of
  // first sight: classes 100, 101 and sections 1005, 1015, 1006.
  const taught = [
    { class_id: 100, section_id: 1005 },
    { class_id: 101, section_id: 1015 },
    { class_id: 100, section_id: 1006 },
    { class_id: 101, section_id: 1015 },
  ];
  const timetable = (id: number | string, time?: object[]) => ({
    id,
    name: `No ${id}`,
    section_id: 1005,
    view_subject_teacher: time && [{ day: today, time }],
  });
  const ten = Array.from({ length: 10 }, (_, at) => timetable(at + 1));
  const latin = { lec_duretion: '8:00', lecture: 'First', subject_name: 'Latin', teacher_name: 'Anna Berg' };
  school.next(subjects, { reply: { success: 1, data: taught } });
  const answer = (data: object[]) =>
    school.next(ofTeacher, { reply: { success: 1, data, pagination: { pageCount: 2 } } });
  // The answers follow the order of the requests: page 1, page 2 refused, page 2 again after
  // Retry, then the chosen timetable.
  answer(ten);
  school.next(ofTeacher, { refuse: 'Try again' });
  answer([timetable(11)]);
  // The chosen timetable is not the first, and its id is a text where the list had the number 11,
  // so it has to be found by its id and across types.
  answer([timetable(3), timetable('11', [latin])]);

  await openList(client, 'teacher');
  // The wheel acts on what lies under the mouse, so the pointer goes into the list first. Reaching
  // the end asks for page 2.
  await card(page, 'No 1').hover();
  await page.mouse.wheel(0, 5000);
  await client.press('Retry');
  await card(page, 'No 11').click();
  await expect.poll(() => lectures(page)).toEqual([Object.values(latin)]);

  const { academic_year_id, institute_id } = institute;
  const { id: users_id, employee_id } = school.world.users.find(({ username }) => username === 'teacher')!;
  const query = { academic_year: academic_year_id, department_id: [12, 11], employee_id, institute_id, users_id };
  // wanted is spread in the middle because the bodies are compared as text: the list sends
  // section_id there, a single timetable its id and then section_id.
  const body = (pages: number, wanted: object) =>
    JSON.stringify({
      query: { pagination: { pages, pageSize: 10 }, query, search: '' },
      academic_year_id,
      class_id: [100, 101],
      institute_id,
      ...wanted,
      stream_id: 11,
      userId: employee_id,
      userRole: 'SCH_TEACHER',
    });
  const all = { section_id: [1005, 1015, 1006] };
  expect(sent(school.asked(ofTeacher))).toEqual([
    body(1, all),
    body(2, all),
    body(2, all),
    body(1, { id: 11, section_id: 1005 }),
  ]);
});

test('who teaches no class has no timetable, and who may see none has no list', async ({ client, page, school }) => {
  school.next(subjects, { reply: { success: 1, data: [] } });
  await openList(client, 'teacher');
  await expect(page.getByText('No Record Found')).toBeVisible();
  expect(school.asked(ofTeacher)).toEqual([]);

  school.next('api/users/getOneAssignPermissionsOfSpecificModule', { reply: { success: 1, permissionsArray: null } });
  await client.press('Back');
  await client.press('Time Table');
  await expect(page.getByText(/permission/i)).toBeVisible();
});

test('a timetable that does not come is no free day', async ({ client, page, school }) => {
  await openList(client, 'student');
  school.next(ofSection, { status: 500 });
  await card(page, 'Class 7 A').click();
  await client.press('Retry');
  await expect(page.getByRole('row')).toHaveCount(7);

  await client.press('Back');
  // Unlike the 500 above, this answer succeeded, so its null week reads as no record. That it is
  // seen at all shows that opening the card again sends a new request.
  school.next(ofSection, { reply: { success: 1, data: { id: 1, view_subject_teacher: null } } });
  await card(page, 'Class 7 A').click();
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('what the server leaves out of a timetable costs nothing else', async ({ client, page, school }) => {
  const lesson = { lec_duretion: '8:00', lecture: 'First', subject_name: 'Latin', teacher_name: 'Anna Berg' };
  // A null day, a day without lessons and a null lesson are each skipped; just the Latin lesson of
  // today may remain.
  const week = [null, { day: tomorrow, time: null }, { day: today, time: [null, lesson] }];
  const list = [
    null,
    { id: 1, name: 'Empty', view_subject_teacher: null },
    { id: 2, name: 'Odd', view_subject_teacher: week },
  ];
  school.next(ofViewer, { reply: { success: 1, data: list } });
  await openList(client, 'principal');
  await card(page, 'Empty').click();
  await expect(page.getByText('No Record Found')).toBeVisible();
  await client.press('Back');
  await card(page, 'Odd').click();
  await expect.poll(() => lectures(page)).toEqual([Object.values(lesson)]);

  await client.press('Back');
  await client.press('Back');
  school.next(ofViewer, { reply: { success: 0, message: 'Nothing found', data: {} } });
  await client.press('Time Table');
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test.describe('a day', () => {
  const subject_name = 'Latin';
  const other = { optional_subject_name: 'Art' };
  // A missing subject makes a break of the whole row, even though the record names the lecture; an
  // empty one leaves First and shows Break and Free. A missing teacher stays blank where an empty
  // one reads Free. A second subject or teacher is joined with "or", so an empty teacher and Ann
  // give Free or Ann. earlier is what the scene opened with types 0 shows, which leaves the second
  // ones out.
  const cases = [
    { slot: {}, shows: ['Break', 'Break', 'Break'] },
    { slot: { subject_name: '', teacher_name: '' }, shows: ['First', 'Break', 'Free'] },
    { slot: { subject_name }, shows: ['First', 'Latin', ''] },
    {
      slot: { subject_name, teacher_name: '', ...other, optional_teacher_name: 'Ann' },
      shows: ['First', 'Latin\nor\nArt', 'Free\nor\nAnn'],
      earlier: ['First', 'Latin', 'Free'],
    },
    {
      slot: { subject_name, teacher_name: 'Tom', ...other },
      shows: ['First', 'Latin\nor\nArt', 'Tom'],
      earlier: ['First', 'Latin', 'Tom'],
    },
  ];
  const time = cases.map(({ slot }) => ({ lec_duretion: '8:00', lecture: 'First', ...slot }));

  for (const [scene, types] of Object.entries({ timeTableView: 3, timetable: 0 }))
    test(`tells of breaks and free lessons in ${scene}`, async ({ client, page }) => {
      await client.signIn('principal');
      // Of two records of a day the later one counts.
      await client.openScene(scene, { types, Data: [{ day: today }, { day: tomorrow }, { day: today, time }] });
      await expect(page.getByRole('row')).toHaveCount(6);
      const shown = cases.map(({ shows, earlier = shows }) => ['8:00', ...(types ? shows : earlier)]);
      expect(await lectures(page)).toEqual(shown);
      // The picker's own heading is no day, so choosing it must leave the table as it was.
      await client.choose({ 'Select Day': 'Select Day' });
      expect(await lectures(page)).toEqual(shown);
    });

  test('that the timetable lacks stays empty until another is picked', async ({ client, page }) => {
    await client.signIn('principal');
    // Today is not among the days, so the picker starts without a choice and does not fall back on
    // tomorrow.
    await client.openScene('timeTableView', { types: 2, Data: [{ day: tomorrow, time }] });
    await expect(page.getByRole('combobox')).toHaveText('Select Day');
    await expect(page.getByRole('table')).toBeHidden();
    await client.choose({ 'Select Day': tomorrow });
    await expect(page.getByRole('table')).toBeVisible();
    await client.openScene('timeTableView', { types: 2, Data: [] });
    await expect(page.getByText('No Record Found')).toBeVisible();
  });
});

test.describe('the earlier screens', () => {
  const bag = { title: 'Week', Institute_ID: 1, academic_year_id: 2601, USER_ROLES_ID: 41 };

  test('list timetables, and open one with the days that came', async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.openScene('timetables', { ...bag, types: 0, Employee_ID: 500, streamid: 11 });
    await card(page, 'Class 7 B').click();
    await expect(page.getByRole('row')).toHaveCount(7);
    // The scene's Employee_ID goes out as userId and its streamid as stream_id.
    expect(sent(school.asked(ofTeacher))).toEqual([form({ ...institute, stream_id: 11, userId: 500 })]);
    expect(sent(school.asked(path('timeTableList')))).toEqual([form(institute)]);
    expect(await client.scene()).toMatchObject({ name: 'timetable', params: { title: 'Week', types: 0 } });
  });

  test('lead a student to the lessons of the own class, and to the exams', async ({ client, page, school }) => {
    await client.signIn('student');
    await client.openScene('timetableStudentMenu', { ...bag, classID: 100, sectionID: 1005, userID: 9006 });
    await client.press('School Time Table');
    await expect(page.getByRole('row')).toHaveCount(7);
    expect(sent(school.asked(ofSection))).toEqual([form({ ...institute, ...class7A })]);
    await client.press('Back');
    await client.press('Exam Time Table');
    const params = { title: 'Exam Time Table', userID: 9006 };
    expect(await client.scene()).toMatchObject({ name: 'examtable', params });
  });
});
