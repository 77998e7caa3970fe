/*
 * Checks how attendance is taken, corrected and read, by the teacher for a section and by the
 * student for a month. The tests write the school's records directly into school.world, drive the
 * page, and change the records or hold replies in between to see when the client asks anew. Where
 * the day matters, the browser's clock is fixed before the attendance scene is opened. Choices go
 * from stream to class to section, and a later picker depends on the earlier ones.
 */
import dayjs from 'dayjs';
import { expect, test } from '../client';

test('a day that a teacher takes and corrects shows in the month of the student', async ({ client, page, school }) => {
  // Starting from no records at all, the single present day that the student sees at the end can
  // only come from this test.
  school.world.items.attendance = [];
  const today = dayjs().format('YYYY-MM-DD');
  // A teacher's only stream needs no choosing.
  school.world.streams = school.world.streams.filter(({ id }) => id !== 12);
  const toSection = { 'Select Stream First': 'Class 7', 'Select class first': 'A' };
  const mira = page.getByRole('checkbox', { name: /^1 Mira Halden/ });
  await client.signIn('teacher');
  await client.press('Attendance');
  await client.choose(toSection);
  await mira.click();
  await client.press('SUBMIT');
  await client.read('Attendance Saved Successfully');

  await page.getByRole('tab', { name: 'VIEW' }).click();
  // The number is how many are present before the correction. In the first round one P becomes
  // none, in the second none becomes one. The day thus ends as present, which the student's count
  // of 1 relies on; an odd number of rounds would leave it absent.
  for (const days of [1, 0]) {
    await client.choose(toSection);
    await page.getByLabel('Date').fill(today);
    await client.press('View');
    await expect(page.getByText(`Class 7 · A · ${today}`)).toBeVisible();
    await expect(page.getByText('P', { exact: true })).toHaveCount(days);
    await client.press('Edit');
    await mira.click();
    // Who looks at what was corrected saves it too.
    await client.press('View');
    await expect(page.getByText('P', { exact: true })).toHaveCount(1 - days);
    await client.press('SUBMIT');
    await client.read('Attendance Saved Successfully');
    // What was corrected doesn't come back under the next choices.
    await client.press('Edit');
    await client.read('Select class first');
    await expect(mira).toBeHidden();
  }

  await client.signIn('student');
  // The first answer reports success but holds no data. The student gets Retry instead of an empty
  // month, and the second request shows the real one.
  school.next('v1/studentattendance/fetchStudentAttendance', { reply: { success: 1 } });
  await client.press('Attendance');
  await client.press('Retry');
  await expect(page.getByText('Number of Present Days: 1')).toBeVisible();
  // Comparing entries checks the order of the fields as well, and that the ids go out as strings.
  expect(Object.entries(school.asked('v1/studentattendance/fetchStudentAttendance')[0]!.fields)).toEqual([
    ['students_id', String(school.world.students[0]!.id)],
    ['institute_id', '1'],
    ['currnt_year', today.slice(0, 4)],
  ]);
});

test('yesterday’s ticks never go out under today', async ({ client, page, school }) => {
  const toSection = { 'Select Stream First': 'Class 7', 'Select class first': 'A' };
  const mira = page.getByRole('checkbox', { name: /^1 Mira Halden/ });
  school.world.streams = school.world.streams.filter(({ id }) => id !== 12);
  await client.signIn('teacher');
  await page.clock.setFixedTime('2026-12-21T16:00:00');
  await client.press('Attendance');
  await client.choose(toSection);
  await mira.click();
  // The client is left overnight with a tick that was never submitted. The sheet has to vanish,
  // and the same section chosen again must open without the tick, or it would be saved under the
  // new day.
  await client.comeBack('2026-12-22T07:40:00');
  await expect(mira).toBeHidden();
  await client.choose(toSection);
  await expect(mira).not.toBeChecked();
});

test('before a sheet is shown, the first choice that it lacks is named', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Attendance');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  // Each round presses View first, reads what is lacking, and then fills in just that. The message
  // is also the name of the next picker: 'Select Stream First' is told in the first round and
  // opened in the second. The rows can't change places.
  for (const [lacks, picker, row] of [
    ['Select Stream First', 'Select Stream/Department', 'Middle School'],
    ['Select class first', 'Select Stream First', 'Class 7'],
    ['Select Section First', 'Select class first', 'A'],
  ] as const) {
    await client.press('View');
    await client.read(lacks);
    await client.choose({ [picker]: row });
  }
  await client.press('View');
  await client.read('Date');
});

test('a sheet in which nothing was corrected is read anew, to look at it and to correct it', async ({
  client,
  page,
  school,
}) => {
  const date = dayjs().format('YYYY-MM-DD');
  // The test keeps hold of this record and changes is_present in it later, which stands for
  // somebody else saving the class in the meantime.
  const entry = { id: 1, student: school.world.students[0], date, lecture: null, subject_id: null, is_present: '1' };
  school.world.items.attendance = [entry];
  const mira = page.getByRole('checkbox', { name: /^1 Mira Halden/ });
  await client.signIn('teacher');
  await client.press('Attendance');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Stream First': 'Class 7',
    'Select class first': 'A',
  });
  await page.getByLabel('Date').fill(date);
  await client.press('View');
  await expect(page.getByText('P', { exact: true })).toBeVisible();
  entry.is_present = '0'; // somebody else takes the class again
  await client.press('Edit');
  await expect(mira).not.toBeChecked();
  // Two clicks cancel each other out, so nothing counts as corrected. The next View must ask the
  // school and show the 1 set below, not the unticked box it was left with.
  await mira.click();
  await mira.click();
  entry.is_present = '1';
  await client.press('View');
  await expect(page.getByText('P', { exact: true })).toBeVisible();
  // So is one that was sent without an answer.
  await client.press('Edit');
  await mira.click();
  // The box is unticked when this is sent, but no answer comes, so nobody knows whether it was
  // saved. View has to show the P that the school holds, not the tick state on the screen.
  school.next('v1/studentattendance/addStudentAttendance', { drop: true, always: true });
  await client.press('SUBMIT');
  await client.read(/Please look before you send it again/);
  await client.press('View');
  await expect(page.getByText('P', { exact: true })).toBeVisible();
});

test('a student turns to a month of another year, which is asked for once', async ({ client, page, school }) => {
  const path = 'v1/studentattendance/fetchStudentAttendance';
  const student = school.world.students[0];
  const shared = { student, lecture: null, subject_id: null };
  school.world.items.attendance = [
    { ...shared, id: 1, date: '2025-12-01', is_present: '1' },
    { ...shared, id: 2, date: '2025-12-02', is_present: '0' },
  ];
  const present = page.getByText(/^Number of Present Days:/);
  await client.signIn('student');
  await page.clock.setFixedTime('2026-01-02T09:00:00');
  school.next(path, { reply: { success: 1 } }); // nothing is known of the new year
  await client.press('Attendance');
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
  // The request for 2025 is held open, so the label stands there without a number, which is
  // different from 0. When let go, it is refused, and that year counts as not yet known.
  const answer = school.hold(path, { refuse: 'Ask the office' });
  await client.press('Previous month');
  await expect(present).toHaveText('Number of Present Days:');
  answer();
  await expect(page.getByText('Ask the office')).toBeVisible();
  // January's year failed at first, so coming back asks for it again. The answer holds no record
  // of 2026, and now the count is a real 0.
  await client.press('Next month');
  await expect(present).toHaveText('Number of Present Days: 0');
  await client.press('Previous month');
  await expect(present).toHaveText('Number of Present Days: 1');
  await expect(page.getByLabel('Tuesday, 2 December, Absent')).toBeVisible();
  // From December these lead to November, December, January and December again. Both years are
  // known by now, so no request may follow.
  for (const turn of ['Previous month', 'Next month', 'Next month', 'Previous month']) await client.press(turn);
  await expect(present).toHaveText('Number of Present Days: 1');
  // Each year appears twice because its first request failed. After a good answer it isn't asked
  // for again, however often the month is turned.
  expect(school.asked(path).map(({ fields }) => fields.currnt_year)).toEqual(['2026', '2025', '2026', '2025']);
});
