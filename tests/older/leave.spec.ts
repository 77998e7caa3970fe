/*
 * Has a teacher apply for leave and the principal look through the leaves of others. The first
 * test is about state that outlives a change of tab: a list already loaded and a form already
 * sent. The second counts requests and compares their conditions.
 */
import { expect, test } from '../client';

test('a list that was open before shows the leave that follows; the form is empty for the next', async ({
  client,
  page,
  school,
}) => {
  school.world.items.leaves = [];
  await client.signIn('teacher');
  await client.press('Leave');
  await client.press('Self Leave');
  // The list is opened while still empty, so that the later visit has to show more than what it
  // loaded here.
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('No Record Found')).toBeVisible();
  await page.getByRole('tab', { name: 'UPLOAD' }).click();
  await client.press('SUBMIT');
  await client.read('Select Leave Category');
  await client.choose({ 'Select Leave Category': 'Casual Leave' });
  await page.getByLabel('From Date').fill('2030-05-07');
  await page.getByLabel('To Date').fill('2030-05-09');
  await page.getByLabel('Reason').fill('A cousin marries');
  await client.press('SUBMIT');
  await expect(page.getByText('Leave Uploaded Successfully')).toBeVisible();
  await expect(page.getByLabel('Reason')).toHaveValue('');
  await client.pause();
  // With the form emptied, the first thing missing is the category again.
  await client.press('SUBMIT');
  await client.read('Select Leave Category');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('07 May To 09 May')).toBeVisible();
});

test('the principal looks through the leaves of students, and searches those of employees', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('principal');
  await client.press('Leave');
  await expect(page.getByText('No Record Found')).toBeHidden();
  // Nothing is loaded before a type is chosen. The word is part of the paths for students and for
  // employees alike.
  expect(school.received.some((ask) => ask.path.includes('leaveapplication'))).toBe(false);
  await client.choose({ 'Select Type': 'Students' });
  await expect(page.getByText('Total Student Leaves (10)')).toBeVisible();
  await page.getByText('Dentist.').last().scrollIntoViewIfNeeded();
  // Reaching the end of the list is what asks for more.
  await page.mouse.wheel(0, 5000);
  await expect.poll(() => school.asked('v1/studentleaveapplication/fetchAll/2/10/1').length).toBe(1);

  await client.choose({ 'Select Type': 'Employee' });
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
  await client.press('Search');
  await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Status': 'Approved' });
  await page.getByLabel('From Date').fill('2030-01-07');
  await client.press('Search');
  await expect(page.getByText('No Record Found')).toBeVisible();
  // Choosing the picker's own label takes the choice back, so `department_id` is gone from the
  // last request. The status "All" is sent as such, and the date stays.
  await client.choose({ 'Select Stream/Department': 'Select Stream/Department', 'Select Status': 'All' });
  await client.press('Search');
  const search = 'api/leaveapplication/getusingbycondition';
  await expect.poll(() => school.asked(search).length).toBe(3);
  // Each pair is joined by a comma and the pairs by spaces. The first request has no conditions;
  // the two searches follow.
  expect(school.asked(search).map(({ fields }) => Object.entries(fields).join(' '))).toEqual([
    'institute_id,1',
    'institute_id,1 department_id,11 from_date,2030-01-07 status,Approved',
    'institute_id,1 from_date,2030-01-07 status,All',
  ]);
});
