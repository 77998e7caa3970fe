/*
 * Makes one request after another fail with a reason and checks that the screen gives that reason
 * instead of claiming there are no records. The helper `refused` queues the refusal, runs the
 * action that causes the request and reads the message. Most steps then repeat the request by a
 * Retry label, a Retry button or the same choice again, and go on with the data that arrives.
 */
import { expect, test } from '../client';

test('what is refused says why, is no empty list, and comes when it is asked for again', async ({
  client,
  page,
  school,
}) => {
  const refuse = 'Closed for the holidays';
  const none = page.getByText('No Record Found');
  // The refusal must be queued before `open` runs. The empty-list text is looked for after the
  // message was read, since a screen that is still loading would show neither.
  const refused = async (path: string, open: () => Promise<unknown>) => {
    school.next(path, { refuse });
    await open();
    await client.read(refuse);
    await expect(none).toHaveCount(0);
  };

  await client.signIn('teacher');
  await refused('v1/task/AllPriority', () => client.press('Task'));
  // A picker whose options failed to load carries Retry in its accessible name, and a click on it
  // loads them again.
  await page.getByRole('combobox', { name: 'Select Priority: Retry' }).click();
  await client.choose({ 'Select Priority': 'High' });
  await client.press('Back');

  await refused('v1/subjectallocation/AllStreamFromEmployeeid', () => client.press('Attendance'));
  await page.getByRole('combobox', { name: 'Select Stream/Department: Retry' }).click();
  await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Stream First': 'Class 7' });
  const section = { 'Select class first': 'A' };
  await refused('v1/admissions/getClassSectionWiseStudentList', () => client.choose(section));
  // Here the same choice made a second time repeats the request.
  await client.choose(section);
  await expect(page.getByRole('checkbox', { name: /Mira Halden/ })).toBeVisible();
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Stream First': 'Class 7', ...section });
  await page.getByLabel('Date').fill('2026-03-02');
  await refused('v1/studentattendance/checkStudentAttendanceViewByTeacher', () => client.press('View'));

  await client.press('Back');
  await client.press('Leave');
  await refused('v1/leaveapplication/FetchLeaveCategoryFromEmployeeid', () => client.press('Self Leave'));

  await client.signIn('principal');
  await client.press('Circular');
  const employees = { 'Select User Type': 'employee' };
  const departments = 'api/common/getOneDepartmentWithinUserID';
  await refused(departments, () => client.choose(employees));
  // Rows are rows, whatever the answer says of its success.
  const EmployeesRef = { department_id: 11, DepartmentRef: { department_name: 'Boarding' } };
  // Boarding comes from this queued answer, so choosing it proves that the row was used despite
  // `success: 0`.
  school.next(departments, { reply: { success: 0, data: { EmployeesRef } } });
  await client.choose({ ...employees, 'Select Stream/Department': 'Boarding' });
  await client.press('Back');
  await client.press('Leave');
  await refused('v1/leaveapplication', () => client.choose({ 'Select Type': 'Employee' }));
  await client.press('Retry');
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
});
