import { expect, test } from './client';

test('employees are listed for a principal and an administrator, and narrowed to a department', async ({
  client,
  page,
  school,
}) => {
  // The two logins ask different addresses in different shapes: the principal sends the
  // departments as text at the top level, the administrator a number or null inside a filter.
  const cases = [
    { username: 'principal', path: 'api/employee/employees_mobile', all: { department_id: '[12,11]' }, picked: '12' },
    { username: 'admin', path: 'api/employee/employees', all: { filter: { department_id: null } }, picked: 12 },
  ];
  // Stored in lower case, so that finding "Anna Berg" below shows that the list capitalises the
  // name.
  school.world.employees[0]!.first_name = 'anna';
  for (const { username, path, all, picked } of cases) {
    await client.signIn(username);
    await client.press('Employees');
    await expect(page.getByText('Anna Berg')).toBeVisible();
    await expect(page.getByText(/^Total Employees \(\d\)$/)).toBeVisible();
    expect(school.asked(path)[0]!.fields, username).toMatchObject(all);
    await client.choose({ 'Select Stream/Department': 'High School' });
    await expect(page.getByText('No Record Found')).toBeVisible();
    const { fields } = school.asked(path).at(-1)!;
    // Reads the department from either shape: the administrator's request has none at the top
    // level, so the filter's is taken.
    expect(fields.department_id ?? fields.filter.department_id).toBe(picked);
  }
});

const september = { 'Select Month': 'September', 'Select Year': '2026' };
const path = 'api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition';

test('a teacher finds last September’s payslip; a month without one says so', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Pay Slip');
  await expect(page.getByRole('button', { name: 'Generate Pay Slip' })).toBeDisabled();
  await client.choose(september);
  // A failed request and a good answer without a payslip must read differently, and neither may
  // add a second message of its own. Both answers are used up in the loop, so the next press finds
  // the payslip.
  for (const [mood, says] of [
    [{ status: 500 }, 'The school is closed'],
    [{ reply: { success: 1 } }, 'No Record Found'],
  ] as const) {
    school.next(path, mood);
    await client.press('Generate Pay Slip');
    await client.read(says);
    await expect(page.getByText('Payslip not found')).toHaveCount(0);
  }
  await client.press('Generate Pay Slip');
  await client.press('Payslip 1');
  const paper = page.frameLocator('iframe');
  await expect(paper.getByText('September 2026')).toBeVisible();
  await expect(paper.getByText('House rent')).toBeVisible();
  // Compared as entries because toEqual ignores the order of an object's keys; here the order of
  // the fields counts too.
  expect(Object.entries(school.asked(path).at(-1)!.fields)).toEqual(
    Object.entries({
      academic_year_id: '2601',
      institute_id: '1',
      employee_id: '500',
      month: 'September',
      year: '2026',
    }),
  );
});

test('another department forgets the employee; what the salary lacks stays empty', async ({ client, page, school }) => {
  const cases = [
    { username: 'principal', account: '1', address: 'Old Town' },
    { username: 'admin', account: '7', address: 'Quay' },
  ];
  // The account number stands in both the payslip and the bank record, with different values, to
  // show which one each login gets: the principal 1 with the branch name as address, the
  // administrator 7 with the bank's address.
  const slip = { employee_account_number: '1' };
  const BankMasterRef = { bank_account_number: '7', branch_name: 'Old Town', bank_address: 'Quay' };
  const reply = { success: 1, generateEmployeeSalary: { BankMasterRef, GenerateEmployeeSalaryListRef: [slip] } };
  for (const { username, account, address } of cases) {
    await client.signIn(username);
    await client.press('Pay Slip');
    const anna = {
      'Select Stream/Department': 'Middle School',
      'Select Employee': 'Anna Berg teacher@veltmoor.example',
    };
    await client.choose(anna);
    await client.choose({ 'Select Stream/Department': 'High School' });
    await expect(page.getByRole('combobox', { name: 'Select Employee' })).toHaveText('Select Employees');
    await client.choose({ ...anna, ...september });
    school.next(path, { reply });
    await client.press('Generate Pay Slip');
    await client.press('Payslip 1');
    const { params } = await client.scene();
    expect(params, username).toMatchObject({ accountNumber: account, BankAddress: address, basicSalaryEarning: '-' });
    expect(Object.keys(school.asked(path).at(-1)!.fields).at(-1)).toBe('stream_id');
  }
});
