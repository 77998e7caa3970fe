/*
 * Checks fee report figures twice over: first as plain calculations on small records, then as a
 * principal meets them on the screens. The browser tests line up answers with school.next, which
 * has to happen before the press that sends the request. What was sent is read back with
 * school.asked, where failed requests count too, so the indexes follow the order of the presses.
 */
import { feeOf, outstandingOf } from '../src/fees/graphs/figures';
import { expect, test } from './client';

const section = { 'Select Stream/Department': 'Middle School', 'Select Class': 'Class 7', 'Select Section': 'A' };

test('what a student owes follows from the last receipt; the year’s fee, from the student’s category', () => {
  const receipt = (total_paid_amount: number | string, from: number, to: number | string) => ({
    total_paid_amount,
    from_number_of_installments_id: from,
    to_number_of_installments_id: to,
  });
  // The last receipt sets the price of a month, and twelve of those less all that was paid is what
  // is due. In the second case 200 for months 4 to 5 makes 100 a month, so 1200 − 500 leaves 700.
  // In the fourth, the last 100 covers one month: 1200 − 9100 gives −7900, and the result isn't
  // held at zero.
  const cases = [
    { receipts: undefined, paid: 0, due: Number.NaN },
    { receipts: [receipt('300', 1, 3), receipt(200, 4, '5')], paid: 500, due: 700 },
    { receipts: [receipt(1000, 1, 7)], paid: 1000, due: (1000 / 7) * 12 - 1000 },
    { receipts: [receipt(9000, 1, 11), receipt(100, 12, 12)], paid: 9100, due: -7900 },
    // No month, no price of a month.
    { receipts: [receipt(100, 5, 4)], paid: 100, due: Number.NaN },
  ];
  for (const { receipts, paid, due } of cases)
    expect(outstandingOf({ FeesCollectionRef: receipts })).toEqual({ TotalPaidAmount: paid, FeesDueAmount: due });

  // Ids match whether they come as text or as numbers, and a missing total adds nothing: category
  // 2 comes to 1250.50 + 1000 + 0 = 2250.5. A category without an entry, or no category, costs 0.
  const FeesStructureRef = [
    { fees_category_id: 1, total_regular: 5000 },
    { fees_category_id: 2, total_regular: '1250.50' },
    { fees_category_id: '2', total_regular: 1000 },
    { fees_category_id: 2, total_regular: null },
  ];
  const fees = ['2', 1, 3, null].map((fees_category_id) => feeOf({ fees_category_id, ClassRef: { FeesStructureRef } }));
  expect(fees).toEqual([2250.5, 5000, 0, 0]);
  expect(feeOf({ fees_category_id: 1, ClassRef: null })).toBe(0);
});

test('a principal sees what came in, what was let off, and what each student owes', async ({
  client,
  page,
  school,
}) => {
  const bar = (name: string | RegExp) => page.getByRole('img', { name });
  const reports = 'api/feescollectionreport/';
  await client.signIn('principal');
  await client.press('Fees Report');

  const register = `${reports}getFeesRegisterForReportUsingCondition`;
  const paid = { created_at: '2026-12-02T10:00:00.000Z', paid_amount_total: '1200.50' };
  school.next(register, { status: 500 });
  school.next(register, { reply: { data: [{ feescollection: [paid, paid] }, { feescollection: null }] } });
  await page.getByLabel('From Date').fill('2026-12-01');
  await client.press('Show Date Wise Graph');
  await client.press('OK');
  await client.press('Show Date Wise Graph');
  // Two receipts of one day stay two bars instead of being added up, and the null list beside them
  // does no harm.
  await expect(bar('02-12-2026, Fees Amount 1200.5')).toHaveCount(2);
  const { fields } = school.asked(register)[1]!;
  expect(Object.keys(fields)).toEqual(['academic_year_id', 'from', 'institute_id', 'status', 'to', 'type']);
  expect(fields).toMatchObject({ from: '2026-12-01', status: 'PAID', type: 'date' });

  await page.getByRole('tab', { name: 'Fees Concession' }).click();
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  await client.choose(section);
  await client.press('SUBMIT');
  await expect(bar('Ivan Rahman, Fees Concession 150')).toBeVisible();
  // A class that is taught in semesters leads to its sections through them.
  await client.choose({ 'Select Class': 'Class 8', 'Select Semester': 'Semester 1', 'Select Section': 'A' });
  // Bars belong to the section they were asked for, so a new choice takes them away before the
  // next SUBMIT.
  await expect(bar(/Ivan/)).toBeHidden();

  await page.getByRole('tab', { name: 'Fees Outstanding' }).click();
  await client.choose({ 'Fee Category': 'Boarders', ...section });
  await client.press('SUBMIT');
  await expect(bar('Ivan Rahman, Total Paid 7350, Total Due Amount 22050')).toBeVisible();
  // Without a receipt there is no monthly price, so the due amount shows as a dash and not as NaN.
  await expect(bar('Mira Halden, Total Paid 0, Total Due Amount -')).toBeVisible();

  await page.getByRole('tab', { name: 'Student Wise' }).click();
  await client.choose({ 'Select Fee Head': 'Tuition', ...section });
  await client.press('SUBMIT');
  // All thirty of them, though the server sends ten at once.
  await expect(page.getByRole('row')).toHaveCount(31);
  await expect(page.getByRole('row', { name: /Ivan Rahman/ })).toContainText('96000');
  await page.getByRole('tab', { name: 'Graph View' }).click();
  await expect(bar('Ivan Rahman, Student Wise Fee Report 96000')).toBeVisible();

  // What a principal may not see closes its screen.
  await page.getByRole('tab', { name: 'Fees Outstanding' }).click();
  await client.choose({ 'Fee Category': 'Boarders', ...section });
  school.next(`${reports}getFeesOutstandingForReportUsingCondition`, { refuse: 'Ask the office' });
  await client.press('SUBMIT');
  await client.read('Ask the office');
  await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible();
});

test('a principal looks up who paid and who still owes; later pages belong to the search', async ({
  client,
  page,
  school,
}) => {
  const [collected, owed] = ['Collection', 'Outstanding'].map(
    (kind) => `api/feeReports/getFee${kind}ForReportUsingCondition`,
  ) as [string, string];
  await client.signIn('principal');
  await client.press('Fees Report');
  await client.press('Fee Collection, Fee Pending');
  await client.press('Search');
  await client.read('Select Stream First');
  expect(school.asked(collected)).toEqual([]);

  const from = page.getByRole('textbox', { name: 'From Date' });
  await from.fill('2026-12-01');
  await client.choose({ 'Select Stream/Department': 'Middle School' });
  // Choosing a stream empties the date typed before it, which is why the search below carries no
  // date field.
  await expect(from).toHaveValue('');
  await client.choose({ 'Select Class': 'Class 7' });
  // Just the second list fails, which shows that one tab can fill while the other waits for Retry.
  school.next(owed, { status: 500 });
  await client.press('Search');
  await expect(page.getByRole('tab', { name: 'Fee Collection, 10' })).toBeVisible();
  expect(Object.keys(school.asked(collected)[0]!.fields)).toEqual(['class_id', 'stream_id', 'pages', 'pageSize']);

  // What didn't come is asked again. A choice that wasn't searched for changes nothing.
  await page.getByRole('tab', { name: /Fee Pending/ }).click();
  await client.press('Retry');
  await expect(page.getByText('Total Fee Amount').first()).toBeVisible();
  await client.choose({ 'Select Class': 'Class 8' });
  await page.mouse.move(200, 600);
  // A single turn of the wheel may come before the list can scroll, so it is repeated until a
  // third request is seen: the failed one, the retry and page 2.
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 3000);
      return school.asked(owed).length;
    })
    .toBeGreaterThan(2);
  const [, first, second] = school.asked(owed).map(({ fields }) => fields);
  expect(Object.keys(second!).slice(2, 5)).toEqual(['academic_year_id', 'type', 'institute_id']);
  // Class 8 was chosen but not searched for, so page 2 must repeat the fields of page 1 with
  // nothing but the page number changed.
  expect(second).toEqual({ ...first, pages: '2' });
});
