/*
 * Opens payslips as a teacher and as the principal, and checks the slip drawn inside an iframe.
 * Both choose a month and a year and press the same button, which may yield no slip, one or
 * several. Queued answers supply the empty and the double result.
 */
import { expect, test } from '../client';

const PATH = 'v1/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition';
const march = { 'Select Month': 'March', 'Select Year': '2026' };

test('a teacher opens the payslip of a month', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Pay Slip');
  await client.choose(march);
  school.next(PATH, { reply: { generateEmployeeSalary: [] } });
  await client.press('Generate Pay Slip');
  await expect(page.getByText('Payslip not found')).toBeVisible();
  // The double click must lead to a single request: one for the empty answer before and one now
  // make the two counted below.
  await page.getByRole('button', { name: 'Generate Pay Slip' }).dblclick();
  await client.press('Payslip 1');
  expect(school.asked(PATH)).toHaveLength(2);
  const slip = page.frameLocator('iframe');
  await expect(slip.getByText('March 2026')).toBeVisible();
  await expect(slip.getByText('Conveyance')).toBeVisible();
  await expect(slip.getByText('Teacher', { exact: true })).toBeVisible();
  const { id } = school.world.employees[0]!;
  // Comparing entries rather than the object also fixes the order of the fields and their values
  // as text.
  expect(Object.entries(school.asked(PATH)[0]!.fields)).toEqual([
    ['institute_id', '1'],
    ['employee_id', String(id)],
    ['month', 'March'],
    ['year', '2026'],
  ]);
});

test('the principal opens what was made out to an employee, each slip with its own record', async ({
  client,
  page,
  school,
}) => {
  // Builds the smallest record these slips are checked with. The two differ in month and first
  // name, so Anna and Anne show which record was opened.
  const record = (month: string, first_name: string) => ({
    month,
    year: 2026,
    GenerateEmployeeSalaryListRef: [{ EmployeeSalaryRef: { EmployeeRef: { first_name, last_name: 'Berg' } } }],
  });
  await client.signIn('principal');
  await client.press('Pay Slip');
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Employees': 'Anna Berg teacher@veltmoor.example',
    ...march,
  });
  school.next(PATH, { reply: { generateEmployeeSalary: [record('March', 'Anna'), record('April', 'Anne')] } });
  await client.press('Generate Pay Slip');
  await client.press('Payslip 1');
  await expect(page.frameLocator('iframe').getByText('March 2026')).toBeVisible();
  // The tile of a principal hands over no logo.
  await expect(page.frameLocator('iframe').locator('header img')).toBeVisible();
  await client.press('Back');
  await client.press('Payslip 2');
  // Anne is in the second record alone, so her name proves that the slip does not reuse the first
  // one.
  await expect(page.frameLocator('iframe').getByText('Anne Berg')).toBeVisible();
  // The principal's request has the teacher's four fields plus `stream_id`, which comes last.
  expect(Object.keys(school.asked(PATH)[0]!.fields)).toEqual([
    ...['institute_id', 'employee_id', 'month', 'year', 'stream_id'],
  ]);
});
