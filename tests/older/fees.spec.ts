/*
 * Checks the sums behind the fees directly, then the screens that show them: a student's
 * instalments, challans and receipts, and the principal's yearly totals and open fees. `costsOf`
 * works out the costs from instalments, fee heads and concession, and `totalsOf` adds them up for
 * the number ticked. The browser tests change the server's data or answers and compare what is
 * shown with what was sent. A changed record shows only once the screen has been opened anew.
 */
import { costsOf, tickedAfter, totalsOf } from '../../src/older/fees/payment';
import { expect, pdf, test } from '../client';
import { watchPrinter } from '../printer';

test('what the ticked instalments cost', () => {
  // These come to 250 for each instalment: 200 and 50, as the 90 hundredths are dropped, and
  // nothing for a missing or null amount.
  const heads = [{ fee_amount: 200 }, { fee_amount: '50.90' }, {}, { fee_amount: null }];
  const late = (late_fee_charges?: number | string) => ({ FeeSettingsRef: { late_fee_charges } });
  const three = [late(20), late('20'), late(20)];
  // With the late fee of 20 each instalment costs 270, so all three cost 810. Type 0 takes a
  // percentage of the heads: 15% of 250 is 37.5, or 112.5 for three, which leaves 697.5. Type 1
  // takes a fixed sum for each ticked instalment: 2 × 30 is 60, and 540 − 60 leaves 480. Three
  // times 0.1 must give exactly 0.3, without the stray digits of binary fractions. Late fees bring
  // no concession: without heads, 50% of nothing leaves the full 60.
  const cases = [
    { type: 0, value: 15, ticked: 3, all: 810, concession: 112.5, payable: 697.5 },
    { type: '0', value: '15', ticked: 1, all: 810, concession: 37.5, payable: 232.5 },
    { type: 1, value: 30, ticked: 2, all: 810, concession: 60, payable: 480 },
    { type: 1, value: '0.1', ticked: 3, all: 810, concession: 0.3, payable: 809.7 },
    // No type isn't type 0.
    { type: null, value: 15, ticked: 3, all: 810, concession: 0, payable: 810 },
    { type: '', value: 15, ticked: 3, all: 810, concession: 0, payable: 810 },
    { type: 0, value: 15, ticked: 0, all: 810, concession: 0, payable: 0 },
    { type: 0, value: null, ticked: 2, all: 520, concession: 0, payable: 520, instalments: [late(20), {}] },
    { type: 0, value: 50, ticked: 3, all: 60, concession: 0, payable: 60, heads: [] },
  ];
  // `totals` collects what is left of a case, that is `all`, `concession` and `payable`. A case
  // without its own instalments or heads uses the ones above. The soft check lets the remaining
  // cases run after one has failed.
  for (const { type, value, ticked, instalments = three, heads: own = heads, ...totals } of cases)
    expect
      .soft(totalsOf(costsOf(instalments, own, { concession_type: type, concession_value: value }), ticked))
      .toEqual(totals);
  // A press ticks all up to that one, or unticks it and all after it.
  expect([tickedAfter(0, 2), tickedAfter(3, 0), tickedAfter(3, 1), tickedAfter(1, 1)]).toEqual([3, 0, 1, 2]);
});

test('a student reads what three instalments cost', async ({ client, page, school }) => {
  const heads = 'api/feecollection/getFeeAlloction';
  const instalments = 'api/feecollection/getAllMatchingInstallmentDetail';
  const none = page.getByText('You do not have to pay any fees right now.');
  await client.signIn('student');
  school.next(heads, { status: 500 });
  await client.press('Fees');
  await expect(page.getByText('Error Occured')).toBeVisible();
  // A failure must not be taken for having nothing to pay.
  await expect(none).toHaveCount(0);
  await client.press('Retry');

  const tick = (name: string) => page.getByRole('checkbox', { name });
  // Ticks the two before it as well, and the sum is that of all three.
  await tick('Installments 3').click();
  await expect(page.getByText('12595')).toBeVisible();
  await tick('Select All').click();
  await expect(tick('Installments 4')).toBeChecked();
  // Unticking the first takes the later ones with it, and Select All too.
  await tick('Installments 1').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);

  const student = school.world.students[0]!;
  const { institute_id, class_id, stream_id } = student;
  // The last request of each path, as the heads were asked for twice because of the failure.
  const asked = ['api/feecollectionstudents/getOneStudent', instalments, heads].map((path) =>
    Object.entries(school.asked(path).at(-1)!.fields),
  );
  // Both requests for fees end with these two, in this order. The comparison below is made on
  // pairs, so the order counts, and on texts, as form fields carry no numbers.
  const ids = { institute_id, academic_year_id: student.academic_id };
  expect(asked).toEqual(
    [
      { institute_id, user_id: student.user_id },
      { fee_applicable_for: 'all', class_id, student_id: student.id, ...ids },
      { stream_id, class_id, is_deleted: 0, ...ids },
    ].map((fields) => Object.entries(fields).map(([name, value]) => [name, String(value)])),
  );

  await client.choose({ 'Select Transaction Type': 'Generate Challan' });
  await page.getByRole('radio', { name: 'Online' }).click();
  // A type of the one mode is none of the other.
  await client.choose({ 'Select Transaction Type': 'Credit Card' });
  await expect(page.getByText('Fee Transaction type not available right now.')).toBeVisible();
  await page.getByPlaceholder('Description').fill('From my grandmother');
  await client.press('SUBMIT');
  await expect(page.getByText('Not available right now.', { exact: true })).toBeVisible();
  // The refusal must not cost the student what was typed.
  await expect(page.getByPlaceholder('Description')).toHaveValue('From my grandmother');

  await client.press('Back');
  school.next(instalments, { reply: { InstallmentDetail: [] } });
  // With no instalments there is nothing to pay, whatever the heads say, so their failure must not
  // show as an error.
  school.next(heads, { status: 500 });
  const before = school.asked(heads).length;
  await client.press('Fees');
  await expect(none).toBeVisible();
  // Makes sure that the failing request was really sent; otherwise the message above would prove
  // little.
  await expect.poll(() => school.asked(heads).length).toBe(before + 1);
});

test('a student keeps a challan, opens its receipt, and fills in what was paid at the bank', async ({
  client,
  page,
}) => {
  await client.signIn('student');
  await client.press('Fees');
  await page.getByRole('tab', { name: 'Fee Summary' }).click();
  const first = (name: string) => page.getByRole('button', { name }).first().click();
  await first('View Challan');
  const challan = page.frameLocator('iframe');
  await expect(challan.getByText('Veltmoor International School')).toBeVisible();
  await expect(challan.getByText('4,600')).toBeVisible();
  // Has to be in place before the button is pressed, as it leaves its mark on the page's body when
  // something is printed.
  await watchPrinter(page);
  await client.press('Save document');
  await expect(page.locator('body[data-printed]')).toHaveAttribute('data-printed', 'FEECHALLAN_I-3000-1: Fee challan');
  await client.press('Back');

  await first('View Details');
  await expect(page.getByText('Fee Group')).toBeVisible();
  await expect(page.getByText('Cheque/DD No')).toHaveCount(0);
  await client.press('Back');

  await first('Upload Challan');
  // The concession is off already.
  await expect(page.getByRole('radio', { name: 'With Late Fee(4600)' })).toBeChecked();
  // The date is asked for first and the file second, so each press gets one step further.
  await client.press('SUBMIT');
  await expect(page.getByRole('status')).toContainText('Select Challan Deposited Date');
  // Clear of the button that it speaks of.
  expect((await page.getByRole('status').boundingBox())!.y).toBeLessThan(100);
  await page.getByLabel('Select Challan Deposited Date').fill('2026-03-20');
  await client.press('SUBMIT');
  await expect(page.getByRole('status')).toContainText('Please Select File');
  // A text file is enough to get past the question for a file. What stops the upload then is that
  // it isn't available, and the chosen file stays on show.
  await client.attach('Choose File', [{ ...pdf('stamped.txt'), mimeType: 'text/plain' }]);
  await client.press('SUBMIT');
  await expect(page.getByRole('status')).toContainText('Not available right now.');
  await expect(page.getByText('stamped.txt').first()).toBeVisible();
});

test('a receipt of 450.5 asks for all of it, on the challan and in its upload', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Fees');
  await page.getByRole('tab', { name: 'Fee Summary' }).click();
  await expect(page.getByText('I-3000-1')).toBeVisible();
  // The total has the concession taken off already: 450.5 + 50.25 gives the 500.75 that the
  // challan starts from. With the late fee of 100 it is 550.5.
  Object.assign(school.world.items[`instalments of ${school.world.students[0]!.id}`]![0], {
    total: '450.5',
    fee_concession_scholarship: '50.25',
  });
  await client.press('Back');
  await client.press('Fees');
  await page.getByRole('tab', { name: 'Fee Summary' }).click();
  await page.getByRole('button', { name: 'View Challan' }).first().click();
  const challan = page.frameLocator('iframe');
  // The challan writes two decimals, while the choices in the upload below show the number as it
  // is, 450.5.
  for (const amount of ['500.75', '-50.25', '450.50', '550.50'])
    await expect(challan.getByText(amount, { exact: true }).first()).toBeVisible();
  await client.press('Back');
  await page.getByRole('button', { name: 'Upload Challan' }).first().click();
  await expect(page.getByRole('radio', { name: 'Without Late Fee(450.5)' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'With Late Fee(550.5)' })).toBeVisible();
});

test('the principal sees what each year brought, and who of a class still owes', async ({ client, page, school }) => {
  const years = 'api/schooladmindashboard/getTotalStudentFeeCollectedWithInstituteAndYear';
  const bar = (name: string) => page.getByRole('img', { name, exact: true });
  // One record of a year with its payments; called with the year alone, it has an empty list of
  // them.
  const year = (start_year: number, ...totals: unknown[]) => ({
    start_year,
    FeeCollectionStudentsRef: totals.map((total) => ({ total })),
  });
  // 2018 adds a number and a text and drops the fraction, which gives 1700. The two records of
  // 2019 stay two bars, 300 and 500, the null counting as nothing. Years without payments still
  // get a bar, at 0.
  const data = [
    year(2018, 1500.75, '200'),
    year(2019, 300),
    year(2019, 500, null),
    ...[2020, 2021, 2022, 2023].map((one) => year(one)),
  ];
  await client.signIn('principal');
  school.next(years, { status: 500 });
  // Answers the Retry. The data is drawn although `success` is 0.
  school.next(years, { reply: { success: 0, data } });
  await client.press('Fees');
  await page.getByRole('tab', { name: 'Fee Collection' }).click();
  await client.press('Retry');
  await expect(bar('2018, FeesCollected 1700')).toBeVisible();
  for (const name of ['2019, FeesCollected 300', '2019, FeesCollected 500', '2023, FeesCollected 0'])
    await expect(bar(name)).toHaveCount(1);

  await client.press('Fee Collection, Fee Pending');
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Class': 'Class 7',
    'Select Section': 'A',
  });
  await client.choose({ 'Select Student': 'Ivan Rahman' });
  // A double click must lead to one search; `more` below holds any request beyond the first.
  await page.getByRole('button', { name: 'Search' }).dblclick();
  await page.getByRole('tab', { name: 'Fee Pending, 1' }).click();
  await expect(page.getByText('Fee Amount Due')).toBeVisible();
  const [sent, ...more] = school.asked('api/feeReports/getFeeOutstandingForReportUsingCondition');
  expect(more).toEqual([]);
  expect(Object.keys(sent!.fields)).toEqual([
    ...['class_id', 'section_id', 'student_id', 'stream_id'],
    ...['academic_year_id', 'type', 'institute_id', 'pages', 'pageSize'],
  ]);
});
