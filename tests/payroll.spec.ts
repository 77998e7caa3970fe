/*
 * Payroll sums are checked as plain functions, the salary reports through the page. Each entry of
 * `CASES` becomes a test that walks one report tab from its missing choices through a failed
 * request and a retry to the table, the graph and another month. Two more tests cover replies
 * without figures and the loading of further pages. Replies queued with `school.next` have to be
 * set before the click that asks for them.
 */
import { dueOf, sumsOf } from '../src/staff/payroll/figures';
import { type Client, expect, test } from './client';

const september = { 'Select Month': 'September', 'Select Year': '2026' };

test('sums count what is missing as 0 and show no rounding noise', () => {
  const department = (...slips: object[]) => sumsOf({ GenerateEmployeeSalaryListRef: slips });
  // One slip has numbers and a true boolean, the other has text and no deduction. Together they
  // give 500 + 300 = 800 in salaries, 400 + 300 = 700 payable, 30 + 0 in deductions, and 300 due
  // from the slip marked 'false'.
  const paid = { monthly_salary: 500, monthly_salary_payable: 400, total_deduction: 30, salary_paid: true };
  const due = { monthly_salary: '300', monthly_salary_payable: 300, salary_paid: 'false' };
  expect(department(paid, due)).toEqual({
    totalDeduction: 30,
    salaryPaid: 700,
    salaryDue: 300,
    totalSalarycount: 800,
  });
  // The text '1' counts as paid, so this slip leaves nothing due.
  expect(department({ ...due, salary_paid: '1' }).salaryDue).toBe(0);
  // Plain addition gives 0.30000000000000004 here, and `toBe` allows no tolerance, so the sum has
  // to be rounded.
  expect(department({ total_deduction: 0.1 }, { total_deduction: '0.2' }).totalDeduction).toBe(0.3);
  // A department without any list of slips still yields 0 instead of failing or giving NaN.
  expect(sumsOf({}).totalSalarycount).toBe(0);
  const dues = [700, 850, 880].map((monthly_salary_payable) =>
    dueOf({ monthly_salary: '900', monthly_salary_payable, total_deduction: 50 }),
  );
  // Due is salary less payable less deduction: 900 - 700 - 50 = 150, 900 - 850 - 50 = 0, 900 - 880
  // - 50 = -30. A negative result is kept, not raised to 0.
  expect(dues).toEqual([150, 0, -30]);
});

/**
 * The walk through one report tab. `asks` is worked off in order, and `sent` is what the last
 * request to `path` must carry. Without a `bar`, the graph has to say that no record was found.
 */
interface Case {
  tab: string;
  /** What is said of each missing choice, and how it is made. */
  asks: [alert: string | null, choice: Record<string, string>][];
  path: string;
  sent: object;
  /** What stands in the table, and how many bars there are for each. */
  shown: string | RegExp;
  bar?: RegExp;
}

/**
 * Here the ids are numbers, while other cases spell them as text. The comparison tells 2601 from
 * '2601', so each case fixes the type of a value too.
 */
const of = { academic_year_id: 2601, institute_id: 1 };
const register = 'api/payrollReports/getSalaryRegisterForReportUsingCondition';
const report = 'api/payrollReports/getSalaryReportUsingCondition';
const CASES: Case[] = [
  {
    tab: 'Category Wise Salary',
    asks: [
      ['Select Month', { 'Select Month': 'September' }],
      ['Select Year', { 'Select Year': '2026' }],
      ['select status', { 'Select Status': 'Not Paid' }],
    ],
    path: register,
    sent: {
      academic_year_id: '2601',
      institute_id: '1',
      month: 'September',
      page: '1',
      pageSize: '10',
      status: 'false',
      year: '2026',
    },
    shown: 'NOT PAID',
    bar: /^Ruth Adeyemi, Total Deduction 2310.25, Total Salary 48002, Salary Paid 0$/,
  },
  {
    tab: 'Salary Register',
    asks: [
      ['Select Month', { 'Select Month': 'September' }],
      ['Select Year', { 'Select Year': '2026' }],
    ],
    path: register,
    sent: { ...of, page: 1, pageSize: 10, status: 'All', year: '2026', month: 'September' },
    shown: 'E500',
    bar: /^Anna Berg, Working Days 26, .*Provident Fund 1800$/,
  },
  {
    tab: 'Salary Outstanding',
    asks: [
      ['Select Department', { 'Select Stream/Department': 'Middle School' }],
      ['Select Month', { 'Select Month': 'September' }],
      ['Select Year', { 'Select Year': '2026' }],
    ],
    path: report,
    sent: {
      academic_year_id: '2601',
      institute_id: '1',
      report_type: 'employeewise',
      status: 'All',
      stream_id: '11',
      year: '2026',
      month: 'September',
    },
    shown: 'not defined',
  },
  {
    tab: 'Salary Outstanding Summary',
    asks: [[null, { 'Select Stream/Department Type': 'All', ...september }]],
    path: report,
    sent: {
      academic_year_id: 2601,
      department_type: 'All',
      institute_id: 1,
      month: 'September',
      page: 1,
      pageSize: 10,
      status: 'All',
      report_type: 'departmentWise',
      year: '2026',
    },
    shown: 'Teaching staff',
    bar: /^Middle School, Total Salary /,
  },
];

/** Controls of the tab that is shown: the others keep theirs, out of reach. */
const search = ({ page }: Client) => page.getByRole('button', { name: 'Search', exact: true });

for (const { tab, asks, path, sent, shown, bar } of CASES)
  test(`${tab}: asks for its month, and forgets it with another`, async ({ client, page, school }) => {
    await client.signIn('principal');
    await client.press('PayRoll');
    await page.getByRole('tab', { name: tab, exact: true }).click();
    for (const [alert, choice] of asks) {
      if (alert) {
        // Search is clicked before the choice is made and has to name what is missing: in the
        // register first the month, then, with September chosen, the year. A null alert stands for
        // a tab whose button stays disabled instead.
        await search(client).click();
        await client.read(alert);
      } else await expect(search(client)).toBeDisabled();
      await client.choose(choice);
    }
    // None of the early clicks may have reached the server.
    expect(school.asked(path)).toEqual([]);
    // The first real request fails, so the table can only come from Retry, and `at(-1)` below
    // looks at that repeated request.
    school.next(path, { status: 500 });
    await search(client).click();
    await client.press('Retry');
    await expect(page.getByText(shown).first()).toBeVisible();
    // Entries are lists of pairs, so the order of the fields counts as well; comparing the objects
    // themselves would overlook it.
    expect(Object.entries(school.asked(path).at(-1)!.fields)).toEqual(Object.entries(sent));
    await page.getByRole('tab', { name: 'Graph View' }).click();
    if (bar) await expect(page.getByRole('img', { name: bar })).toBeVisible();
    else await expect(page.getByText('No Record Found')).toBeVisible();
    // Going from September to May has to take the old result away, and the graph's tab with it, so
    // that no figures stand under the wrong month.
    await client.choose({ 'Select Month': 'May' });
    await expect(page.getByRole('tab', { name: 'Graph View' })).toHaveCount(0);
  });

test('a month without figures is told, and no swipe leaves its report', async ({ client, page, school }) => {
  await client.signIn('principal');
  await client.press('PayRoll');
  const tab = page.getByRole('tab', { name: 'Salary Outstanding', exact: true });
  await tab.click();
  await client.choose({ 'Select Stream/Department': 'Middle School', ...september });
  // An empty list and a reply without success must both end in the same message.
  for (const reply of [{ success: 1, data: [] }, { success: 0 }]) {
    school.next(report, { reply });
    await search(client).click();
    await client.read('No record found');
  }
  await expect(page.getByText('No Record Found')).toBeVisible();
  await client.swipe(300, 280, 240, 190, 140, 100);
  // The swipe must not be taken for a change of report: the same tab is still selected.
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});

test('further pages belong to the search that brought the first', async ({ client, page, school }) => {
  const slip = (at: number) => ({ EmployeeRef: { first_name: `Person ${at}` }, salary_paid: 'x' });
  const reply = (...ats: number[]) => ({
    success: 1,
    generateEmployeeSalaryList: [null, ...ats.map(slip)], // a hole costs no other row
    pagination: { pageCount: 2 },
  });
  await client.signIn('principal');
  await client.press('PayRoll');
  await client.choose({ ...september, 'Select Status': 'All' });
  // The replies are used up in this order: page 1 with two people, page 2 failing, page 2 again
  // with the third.
  for (const mood of [{ reply: reply(1, 2) }, { status: 500 }, { reply: reply(3) }]) school.next(register, mood);
  await search(client).click();
  await client.press('Show More');
  await client.press('Retry');
  await expect(page.getByText(/^Person \d$/)).toHaveText(['Person 1', 'Person 2', 'Person 3']);
  // The server speaks of two pages and both are loaded, so nothing more is offered.
  await expect(page.getByRole('button', { name: 'Show More' })).toHaveCount(0);
  // Retry repeats page 2 instead of moving on to 3, and the rows of page 1 stay.
  expect(school.asked(register).map(({ fields }) => fields.page)).toEqual(['1', '2', '2']);
});
