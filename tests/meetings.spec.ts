/*
 * Follows a parent-teacher meeting from the teacher's form to the parent's list. The form is a
 * chain of stream, shift, class, section and student, where a choice brings the options of a later
 * one from the server. The tests therefore hold, refuse or break single replies and look at what
 * the later pickers offer. Requests are read back from the server to check values and order, and
 * some lists keep the order of ticking while the student requests follow the sections.
 */
import type { Client } from './client';
import { expect, test } from './client';

const add = 'api/parentteachermeeting/add';
const sections = 'api/common/fetchAllBatchwithinClass';
const students = 'api/users/getStudentListWithClassAndSection';
const number = 'api/parentteachermeeting/getMeetingNumber';

/** Ticks rows in the list of a picker, in this order. */
const tick = async ({ page, press }: Client, picker: string, ...rows: string[]) => {
  await page.getByRole('combobox', { name: picker }).click();
  // A click toggles, so a row that is already ticked would lose its tick. With no rows given, the
  // picker is merely opened and confirmed, which a later test uses to have missing sections asked
  // for again.
  for (const row of rows) await page.getByRole('checkbox', { name: row, exact: true }).first().click();
  await press('Done');
};

test('a teacher invites the parents of two classes; a parent finds the meeting', async ({ client, page, school }) => {
  await client.signIn('teacher');
  // The notification sent with the meeting names the current day, so the clock is fixed to make
  // '04-03-2026' predictable.
  await page.clock.setSystemTime('2026-03-04T09:00:00');
  await client.press('PTM');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('How the term went')).toBeVisible();
  await page.getByRole('tab', { name: 'UPLOAD' }).click();
  await page.getByPlaceholder('Title', { exact: true }).press('Enter');
  await expect(page.getByPlaceholder('Meeting Description')).toBeFocused();

  const later = school.hold(sections); // the answer for the class chosen first comes last
  // Each pair holds the complaint about a missing field and the step that fills it. The order is
  // that of the form's own checks: SUBMIT must name the first gap, and filling it must lead to the
  // next complaint.
  const checks: [says: string, enter: () => Promise<unknown>][] = [
    ['Select Stream/Department', () => client.choose({ 'Select Stream/Department': 'Middle School' })],
    ['Select Shift First', () => client.choose({ 'Select Shift': 'Morning' })],
    ['Select class first', () => tick(client, 'Select Class', 'Class 8', 'Class 7')],
    [
      'Select Section First',
      async () => {
        // Class 8 was ticked first and its sections are held until here, after those of Class 7
        // were free to arrive. Both classes must still offer their section.
        later();
        await tick(client, 'Select Section', 'A (Class: Class 7)', 'A (Class: Class 8)');
      },
    ],
    ['Select Meeting Date', () => page.getByLabel('Select Meeting Date').fill('2026-03-12')],
    ['Select Student', () => tick(client, 'Select Student', 'Jonas Halden', 'Mira Halden')],
    ['Insert Title', () => page.getByPlaceholder('Title', { exact: true }).fill('Class trip')],
    ['Insert Discription', () => page.getByPlaceholder('Meeting Description').fill('Who comes along?')],
  ];
  for (const [says, enter] of checks) {
    await client.press('SUBMIT');
    await client.read(says);
    await enter();
  }
  await expect(page.getByRole('combobox', { name: 'Select Class' })).toHaveText('Class 8,Class 7');
  await expect(page.getByRole('combobox', { name: 'Select Student' })).toHaveText('Jonas, Mira');

  // The number sent is one above the last known: '7' comes as text and must give 8, not '71'. When
  // the second reply names no meeting, counting starts at 1.
  school.next(number, { reply: { success: 1, data: { ptm_no: '7' } } });
  school.next(add, { refuse: '' });
  await client.press('SUBMIT');
  await client.read('Something Went Wrong');
  // No field is filled in again between the two attempts, so the refused one must have left the
  // form as it was.
  school.next(number, { reply: { success: 1 } }); // no meeting yet
  await client.press('SUBMIT');
  await client.read('PTM Succesfully Uploaded');
  const [refused, { fields }] = school.asked(add) as any;
  expect(refused.fields.ptm_no).toBe(8);
  const [mira, jonas] = ['Mira', 'Jonas'].map(
    (name) => school.world.students.find((one) => one.first_name === name && one.last_name === 'Halden')!,
  );
  // Entries are compared so that the order of the fields counts too. The lists follow the ticking:
  // classes 8 then 7 give Jonas's class before Mira's, whereas sections were ticked 7 then 8 and
  // so begin with Mira's. The two lists therefore don't pair up by position.
  expect(Object.entries(fields)).toEqual(
    Object.entries({
      ptm_no: 1,
      title: 'Class trip',
      institute_id: 1,
      employee_id: school.world.users.find(({ username }) => username === 'teacher')!.employee_id,
      stream_id: mira!.stream_id,
      shift_id: mira!.shift_id,
      class_id: [jonas!.class_id, mira!.class_id],
      section_id: [mira!.section_id, jonas!.section_id],
      notification: '<p>On 04-03-2026, Anna Berg has invited you to a meeting on 2026-03-12.</p>',
      student_id: [jonas!.id, mira!.id],
      academic_year_id: 2601,
      description: 'Who comes along?',
      meeting_date: '2026-03-12',
    }),
  );
  // Students are asked for once per section, in the order of the sections, and each request must
  // carry the class that its section belongs to. Were the lists paired by position, Mira's section
  // would go with Jonas's class.
  const asked = school.asked(students).map((ask) => [ask.fields.class_id, ask.fields.section_id]);
  expect(asked).toEqual([mira!, jonas!].map(({ class_id, section_id }) => [String(class_id), String(section_id)]));

  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.press(/Class trip/);
  for (const text of ['Class 8, Class 7', 'Jonas Halden, Mira Halden', '12-03-2026'])
    await expect(page.getByText(text, { exact: true }).last()).toBeVisible();

  await client.signIn('parent');
  await client.press('PTM');
  await client.press(/Class trip/);
  await expect(page.getByRole('heading', { name: 'Parent Teacher Meeting' })).toBeVisible();
  await expect(page.getByText('Who comes along?').last()).toBeVisible();
});

test('a class whose sections don’t come costs the others nothing, and is asked again', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('PTM');
  await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Shift': 'Morning' });
  const field = page.getByRole('combobox', { name: 'Select Section' });
  // Class 8 has two sections, and none of Class 7 may be offered. Escape closes the list without
  // confirming anything.
  const onlyClass8 = async () => {
    await field.click();
    await expect(page.getByRole('dialog').getByRole('checkbox', { name: /Class 8/ })).toHaveCount(2);
    await expect(page.getByRole('dialog').getByRole('checkbox', { name: /Class 7/ })).toHaveCount(0);
    await page.keyboard.press('Escape');
  };
  // Two refusals are queued, one for each class ticked below, so at first no sections come at all.
  // The field must then offer a retry instead of claiming that there are no records.
  for (const _ of [7, 8]) school.next(sections, { refuse: 'No sections' });
  await tick(client, 'Select Class', 'Class 7', 'Class 8');
  await expect(page.getByText('No Record Found')).toHaveCount(0);
  // One more refusal meets the two requests of the retry, so Class 7 fails again while Class 8
  // gets its sections.
  school.next(sections, { refuse: 'No sections' });
  await page.getByRole('combobox', { name: 'Select Section: Retry' }).click();
  await onlyClass8();
  // Confirming the unchanged classes asks again for what is missing. This time the server fails
  // with a 500, which is reported, and the sections of Class 8 must survive it.
  school.next(sections, { status: 500 });
  await tick(client, 'Select Class');
  await client.read('The school is closed');
  await onlyClass8();

  // With no failure queued, Class 7 comes at last. Its sections are listed before those of Class
  // 8, following the order in which the classes were ticked.
  await tick(client, 'Select Class');
  await tick(client, 'Select Section', 'Select All');
  await expect(field).toHaveText(/^A \(Class: Class 7\)\s+B \(Class: Class 7\)\s+A \(Class: Class 8\)/);
  await expect(page.getByRole('combobox', { name: 'Select Student' })).toBeEnabled();

  // A later choice never outlives an earlier one.
  await client.choose({ 'Select Shift': 'Morning' });
  await expect(field).toBeDisabled();
  await expect(page.getByText(/\(Class/)).toHaveCount(0);
});

test('a teacher’s own shift is the only one to choose; rows without their references are still listed', async ({
  client,
  page,
  school,
}) => {
  const { world } = school;
  await client.signIn('teacher');
  const list = 'api/parentteachermeeting/getPTMWithinQueryPaginate_mobile';
  // The first row mixes a class id given as text with an unknown one and has no sections; the
  // second has no details at all. The list must still show the first, with '100' resolved to Class
  // 7.
  const data = [
    { classObj: ['100', 999], sectionObj: null, studentdetail: [{ title: 'Half a row' }] },
    { studentdetail: [] },
  ];
  school.next(list, { reply: { success: 1, data, pagination: { pageCount: 1 } } });
  const teacher = world.users.find(({ username }) => username === 'teacher')!;
  // The scene is opened directly so that it can be given a shift of its own. With shiftID 12 the
  // picker offers, besides its placeholder, just 'Afternoon'.
  await client.openScene('pmt', {
    title: 'PTM',
    Institute_ID: 1,
    Employee_ID: teacher.employee_id,
    role: 'SCH_TEACHER',
    shiftID: 12,
  });
  await client.choose({ 'Select Stream/Department': 'High School' });
  await page.getByRole('combobox', { name: 'Select Shift' }).click();
  await expect(page.getByRole('option')).toHaveText(['Select Shift', 'Afternoon']);
  await page.getByRole('option', { name: 'Afternoon' }).click();
  await page.getByRole('tab', { name: 'VIEW' }).click();
  // The s flag lets the dot match line breaks, as title and class may stand on separate lines of
  // the row.
  await expect(page.getByRole('button', { name: /Half a row.*Class 7/s })).toBeVisible();
});
