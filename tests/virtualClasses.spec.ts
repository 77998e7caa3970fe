import { type Client, expect, test } from './client';

const check = 'api/virtual_classes/checkMeetingId';
const add = 'api/virtual_classes/addmeeting';
const count = 'api/virtual_classes/getVirtualClassNumber/';

const openClasses = async (client: Client, username: string) => {
  await client.signIn(username);
  await client.press('Menu');
  await client.press('View More');
  await client.press('Virtual Class');
};

/** Ticks rows in the list of a field. */
const tick = async ({ page, press }: Client, field: string, ...rows: (string | RegExp)[]) => {
  await page.getByRole('combobox', { name: field }).click();
  for (const name of rows) await page.getByRole('checkbox', { name, exact: true }).click();
  await press('Done');
  await expect(page.getByRole('dialog')).toBeHidden();
};

test('a teacher plans a class: its id is checked first, and what is refused stays in the form', async ({
  client,
  page,
  school,
}) => {
  const { world } = school;
  const student = world.students[0]!;
  await openClasses(client, 'teacher');
  await client.press('Add');
  await client.press('SUBMIT');
  await client.read('Select Meeting Id');
  const id = page.getByLabel('Meeting ID');
  await id.fill('Questions before the exam');
  await id.blur();
  await client.read('This meeting id is taken');
  await expect(id).toHaveValue('');

  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
  });
  await tick(client, 'Select Section', 'A', 'B');
  await tick(client, 'Select Student', /Mira Halden/);
  // Other sections have other students.
  await tick(client, 'Select Section', 'B');
  await page.getByLabel('Select Submission Date').fill('2030-01-02');
  await id.fill('Maths ### 1');
  const answer = school.hold(check);
  await client.press('SUBMIT');
  await page.waitForTimeout(200);
  expect(school.asked(add)).toHaveLength(0);
  answer();
  await client.read('Meeting Successfully Created');
  await expect(page.getByText('Maths ### 1')).toBeVisible();

  expect(school.asked(check)).toHaveLength(2);
  const { fields } = school.asked(add)[0]!;
  expect(Object.entries(fields)).toEqual(
    Object.entries({
      academic_year_id: student.academic_id,
      class_id: student.class_id,
      createdby: world.users[0]!.id,
      department_id: student.stream_id,
      institute_id: 1,
      meeting_id: 'Maths ### 1',
      section_id: [student.section_id],
      student_id: [],
      shift_id: student.shift_id,
      start_time: fields.start_time,
      virtual_class_date: '2030-01-02',
      virtual_class_no: 2,
      description: '',
      notification: 'Anna Berg invites you to the virtual class Maths ### 1 on 2030-01-02.',
    }),
  );
  expect(fields.start_time).toMatch(/^\d\d:\d\d$/);

  await client.press('Add');
  school.next(count, { refuse: 'The year is closed' });
});
