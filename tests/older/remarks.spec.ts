/*
 * Uploads a remark as a teacher after the list of remarks has already been opened, then returns to
 * that list. The new remark must be there, so a list kept from the first visit is not enough.
 */
import { expect, test } from '../client';

test('a teacher finds a remark in the list that was open before', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Student Remark');
  await page.getByRole('tab', { name: 'View Student Remark' }).click();
  // Waiting for an existing remark makes sure the list has loaded before the new one is written.
  await expect(page.getByText('Helped a new classmate to find the way around.').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Upload Student Remark' }).click();
  await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Class': 'Class 7' });
  await client.choose({ 'Select Section': 'A', 'Select Student': 'Mira Halden' });
  await page.getByLabel('Description').fill('Sang for all of us');
  await client.press('SUBMIT');
  await client.read('Student Remark Uploaded SucessFully');
  await page.getByRole('tab', { name: 'View Student Remark' }).click();
  await expect(page.getByText('Sang for all of us')).toBeVisible();
  // Takes the first request for the list. Joining its entries checks names, values and order in
  // one string, beginning with page 1 of ten.
  const [asked] = school.asked('api/studentremark/mob/getStudentRemarkWithinInstitute');
  expect(Object.entries(asked!.fields).join(' ')).toBe(
    `institute_id,1 academic_year_id,2601 users_id,${school.world.users[0]!.id} department_id,11 pages,1 pageSize,10`,
  );
});
