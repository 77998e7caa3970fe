/*
 * Files a late arrival as a teacher and an early departure as an administrator, through the same
 * form, and deletes an entry again. Each test fills the pickers from the stream down to the
 * student, sends the form and compares the request that arrived with the ids in `school.world`.
 */
import dayjs from 'dayjs';
import { expect, test } from './client';

const path = (name: string) => `api/studentarrivaldeparture/${name}`;
const add = path('addStudentArrivalDeparture');

test('a late student is filed, listed and taken out again', async ({ client, page, school }) => {
  // Starts from an empty list, so that the entry filed here is the only one: there is one
  // 'Actions' to press, and nothing is left after the deletion.
  school.world.items.arrivals = [];
  const [mira] = school.world.students;
  await client.signIn('teacher');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Arrival & Departure');
  // The form names one missing entry at a time. Sent empty it asks for the student, then for the
  // type, then for the description.
  await client.press('SUBMIT');
  await client.read('Select Student');
  await client.choose({ 'Select Stream': 'Middle School', 'Select Shift': 'Morning', 'Select Class': 'Class 7' });
  await client.choose({ 'Select Section': 'A', 'Select Student': 'Mira Halden' });
  await client.press('SUBMIT');
  await client.read('Type');
  await client.choose({ Type: 'Late Arrival' });
  await client.press('SUBMIT');
  await client.read('Insert Discription');
  await page.getByLabel('Description').fill('Missed the bus');
  await page.getByLabel('Time').fill('08:12');

  // Refused, it keeps every entry.
  school.next(add, { refuse: 'The day is closed' });
  await client.press('SUBMIT');
  await client.read('The day is closed');
  await client.press('SUBMIT');
  await client.read('Arrival And Departure Add Successfully');
  await expect(page.getByLabel('Description')).toHaveValue('');
  const date = dayjs().format('YYYY-MM-DD');
  // Lists of entries are compared because `toEqual` on objects ignores the order of keys, and here
  // the order counts too. Index 1 is the second request, as the first was refused. Ids that come
  // from the pickers go as text, the institute's as a number.
  expect(Object.entries(school.asked(add)[1]!.fields)).toEqual(
    Object.entries({
      academic_year_id: mira!.academic_id,
      institute_id: 1,
      date,
      description: 'Missed the bus',
      department_id: String(mira!.stream_id),
      class_id: String(mira!.class_id),
      student_id: String(mira!.id),
      time: '08:12',
      type: 'Late Arrival',
      grno: '',
      mobile: '',
      section_id: String(mira!.section_id),
      shift_id: String(mira!.shift_id),
      userID: school.world.users[0]!.id,
    }),
  );

  await page.getByRole('tab', { name: 'View Entries' }).click();
  await expect(page.getByText(dayjs().format('DD-MM-YYYY'))).toBeVisible();
  // The refused deletion must leave the entry in the list, or there would be nothing to press for
  // the second try.
  school.next(path('deleteStudentArrivalDeparture/'), { refuse: 'Ask the office' });
  await client.press('Actions');
  await client.press('Delete');
  await client.read('Ask the office');
  await client.press('Actions');
  await client.press('Delete');
  await client.read('The entry has been deleted');
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('a class that has semesters says which one', async ({ client, page, school }) => {
  await client.signIn('admin');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Arrival & Departure');
  await client.choose({ 'Select Stream': 'Middle School', 'Select Shift': 'Morning', 'Select Class': 'Class 8' });
  await client.choose({ 'Select Semester': 'Semester 1', 'Select Section': 'A', 'Select Student': 'Jonas Halden' });
  await client.choose({ Type: 'Early Departure' });
  await page.getByLabel('Description').fill('Dentist');
  await client.press('SUBMIT');
  await client.read('Arrival And Departure Add Successfully');
  // Class 8 has semesters, so its id has to go along. No time is entered here, and the form is
  // taken without one.
  const semester_id = school.world.semesters[0]!.id;
  expect(school.asked(add)[0]!.fields).toMatchObject({ semester_id, type: 'Early Departure' });
});
