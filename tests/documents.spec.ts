import { wholeNumber } from '../src/core/amounts';
import { html } from '../src/core/html';
import { challan, type ReceiptPrintParams } from '../src/documents/challan';
import { type PayslipViewParams, payslip } from '../src/documents/payslip';
import { expect, test } from './client';
import { watchPrinter } from './printer';

const slip: PayslipViewParams = {
  title: 'Pay Slip',
  NameofSchool: 'Veltmoor International School',
  payslipDate: 'June 2026',
  employeename: 'Anna Berg',
  employeecode: 'EMP/104',
  houserentAllowenceName: 'Basic',
  basicSalaryEarning: '32000',
  medicalAllowenceName: 'House rent',
  medicalAllowenceEarning: 12800.5,
  conveyance: 12800.5,
  basicSalaryName: 'Medical',
  houserentAllowence: '1250',
  conveyanceAllowenceName: 'Travel',
  basicSala: '1600',
  providentFund: '3840',
  monthlySalary: '50000',
  total_deduction: '4000',
  netSalary: '46000',
  basic_Salary: '987654',
  providentfund: '876543',
  accountNumber: '765432',
  BankName: 'Harbour Bank',
  BankAddress: 'Old Quay',
};

const fee: ReceiptPrintParams = {
  idforPdf: 2,
  title: 'Fee Summary',
  StudentName: 'Mira <b>Halden</b>',
  recieptNumber: '2026/0457',
  DUEDATE: '15-07-2026',
  FeeDetails: [
    { fee_amount: 1000, FeeHeadRef: { fee_head_name: 'Tuition' } },
    { fee_amount: '250.50', FeeHeadRef: { fee_head_name: 'Library' } },
    { fee_amount: 0 },
  ],
  LATEFEECHARGES: 100,
  FeeScholarship: '50',
  Result: 900,
  BankName: 'Harbour Bank',
  BRANCHNAME: 'Old Quay',
  ACCOUNTNUMBER: '0011',
};

/** A page as it reads, without its marks. */
const read = ({ text }: { text: string }) => text.replace(/<[^>]*>/g, ' ').replace(/\s+/g, ' ');

test('what people typed shows on a page as they typed it', () => {
  const typed = `<script>alert("O'Neil & sons")</script>`;
  const shown = '&lt;script&gt;alert(&quot;O&#39;Neil &amp; sons&quot;)&lt;/script&gt;';
  const page = html`<i title="${typed}">${[html`<b>${typed}</b>`, typed]}${null}${undefined}${false}${0}</i>`;
  expect(page.text).toBe(`<i title="${shown}"><b>${shown}</b>${shown}0</i>`);
});

test('an amount counts with its whole number', () => {
  const amounts = [1250.75, ' 12.75', '-3.9', 5e-7, '', 'none', undefined];
  expect(amounts.map(wholeNumber)).toEqual([1250, 12, -3, 0, Number.NaN, Number.NaN, Number.NaN]);
});

test('a payslip tells what is the employee\u2019s own', () => {
  const cases: [change: Partial<PayslipViewParams>, shown: string[], never?: string[]][] = [
    [{}, ['Basic 32,000.00 House rent 12,800.50 Medical 1,250.00 Travel 1,600.00 Bonus -', 'Provident fund 3,840.00']],
    [{}, ['Total salary 50,000.00', 'Total deduction 4,000.00', 'Net salary 46,000.00']],
    [{}, [], ['9,87,654', '8,76,543', '765432', 'Harbour Bank', 'Old Quay']],
    [{ houserentAllowence: '-', basicSalaryName: '-' }, ['House rent 12,800.50 Travel 1,600.00'], ['Medical', 'item']],
    [
      { houserentAllowenceName: undefined, medicalAllowenceName: undefined, basicSala: undefined },
      ['Salary item 1 32,000.00 Salary item 2 12,800.50 Medical 1,250.00 Bonus'],
    ],
  ];
  for (const [change, shown, never = []] of cases) {
    const text = read(payslip({ ...slip, ...change }));
    for (const one of shown) expect.soft(text).toContain(one);
    for (const one of never) expect.soft(text).not.toContain(one);
  }
  expect(payslip(slip).text).not.toContain('<img');
  expect(payslip({ ...slip, schoolimage: '/logo.png' }).text).toContain('<img src="/logo.png"');
});

test('a challan asks for the fees less the concession, and for the late fee after the due date', () => {
  const cases: [change: Partial<ReceiptPrintParams>, before: string, after: string][] = [
    [
      {},
      'Until 15-07-2026 Fees 1,250 Concession -50 To pay 1,200',
      'late fee of 100 1,350 Concession -50 To pay 1,300',
    ],
    [
      { LATEFEECHARGES: undefined, FeeScholarship: null },
      'Fees 1,250 To pay 1,250',
      'After 15-07-2026 Fees 1,250 To pay 1,250',
    ],
    [{ FeeDetails: [] }, 'Fees 900 Concession -50 To pay 850', 'To pay 950'],
    [{ FeeDetails: undefined, FeeScholarship: 0 }, 'Fees 900 To pay 900', 'To pay 1,000'],
    [{ FeeDetails: [{ fee_amount: null }] }, 'To pay - ', 'To pay - '],
  ];
  for (const [change, before, after] of cases) {
    const text = read(challan({ ...fee, ...change }));
    expect.soft(text).toContain(before);
    expect.soft(text).toContain(after);
  }
  const text = read(challan(fee, { name: 'Veltmoor International School' }));
  for (const needed of [
    'Veltmoor',
    'No. 2026/0457',
    'Mira',
    'Tuition 1,000 Library 250 - 0',
    'Harbour Bank, Old Quay',
    '0011',
  ])
    expect.soft(text).toContain(needed);
});

test('a document is shown, and saved under a name of its own; a failure says so', async ({ client, page }) => {
  await client.signIn('parent');
  await watchPrinter(page);
  const printed = page.locator('body[data-printed]');
  await client.openScene('viewpdf', fee);
  await expect(page.frameLocator('[title="Fee Summary"]').getByText('Mira <b>Halden</b>')).toBeVisible();
  await client.press('Save document');
  await expect(printed).toHaveAttribute('data-printed', 'FEECHALLAN_2026_0457: Fee challan');
  await expect(page).toHaveTitle('Veltmoor');

  await client.openScene('viewpdf', slip);
  await client.press('Save document');
  await expect(printed).toHaveAttribute('data-printed', 'PAYSLIP_EMP_104_June_2026: Payslip');

  await page.evaluate(() => {
    URL.createObjectURL = () => {
      throw new Error('No space left');
    };
  });
  await client.press('Save document');
  await expect(client.alert('something wrong')).toBeVisible();
});

test('a document is read by keyboard, and saved without a logo that does not come', async ({ client, page }) => {
  await client.signIn('teacher');
  await watchPrinter(page);
  await page.route('**/slow.png', () => {}); // no answer, ever
  await client.openScene('viewpdf', { ...slip, NameofSchool: null, schoolimage: '/resize/slow.png' });
  const paper = page.frameLocator('[title="Pay Slip"]');
  // Where the server leaves out whose payslip it is, the login knows the school.
  await expect(paper.getByText('Veltmoor International School')).toBeVisible();
  await page.getByLabel('Save document').focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('End');
  await expect(paper.getByText('Net salary')).toBeInViewport();

  await client.press('Save document');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await client.wait(5000);
  await expect(page.locator('body')).toHaveAttribute('data-printed', /^PAYSLIP/);
});

test('a challan of twelve fees is one sheet of paper', async ({ client, context, page }) => {
  await client.signIn('parent');
  await client.openScene('viewpdf', { ...fee, FeeDetails: Array(12).fill(fee.FeeDetails![0]) });
  const sheet = await context.newPage();
  await sheet.setContent((await page.getByTitle('Fee Summary').getAttribute('srcdoc'))!);
  const pdf = await sheet.pdf({ format: 'A4' });
  expect(pdf.toString('latin1').match(/\/Type \/Page\b/g)).toHaveLength(1);
});

test('the print screen prints its file, stays until it is left, and leaves nothing behind', async ({
  client,
  page,
}) => {
  await client.signIn('teacher');
  await watchPrinter(page);
  const path = await page.evaluate(() =>
    URL.createObjectURL(new Blob(['<title>Pass</title><h1>Visitor'], { type: 'text/html' })),
  );
  await client.openScene('print', { path });
  await client.press('Print Document');
  await expect(page.locator('body')).toHaveAttribute('data-printed', 'Pass: Visitor');
  await expect(page.locator('iframe')).toHaveCount(1);

  await page.evaluate((file) => URL.revokeObjectURL(file), path);
  await client.press('Print Document');
  await client.press('Cancel');
  await expect(page.getByLabel('Menu')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
});
