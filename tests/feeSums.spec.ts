/*
 * Pins down the arithmetic of a fee payment with small hand-made records: which months are open,
 * what a head costs, what a concession takes off and what a typed part comes to. The builders
 * below make one class and one student, and a case overrides just the fields it is about, so
 * changing a default changes the expected numbers of many cases. Ids are text in some records and
 * numbers in others, so matching has to work across both. The last test needs a browser, as the
 * gateway form sends itself.
 */
import { expect, test } from '@playwright/test';
import { gatewayForm } from '../src/fees/gateway/gatewayForm';
import {
  chargesFor,
  type HeadCharge,
  type InstallmentPeriodRecord,
  openPeriods,
  partPaid,
  type StudentFeeDetailsRecord,
  totalsOf,
  whyNothingToPay,
  yearOf,
} from '../src/fees/payment/feeSums';

const periods: InstallmentPeriodRecord[] = Array.from({ length: 13 }, (_, at) => ({
  id: 40 + at,
  name: at ? `Month ${at}` : 'Admission',
  keyword: at ? `M${at}` : 'Admission',
}));
const idOf = (keyword: string) => periods.find((one) => one.keyword === keyword)!.id;
const names = (some: InstallmentPeriodRecord[]) => some.map(({ keyword }) => keyword).join(' ');

/**
 * The entry's own id is 70 + id, which keeps it apart from the head's id where a result names one
 * of them. Each period has an old and a new price, and '100.75' has a fraction to lose.
 */
const head = (id: number, more: object = {}) => ({
  id: 70 + id,
  fees_head_id: id,
  FeeHeadRef: { id, fee_head_name: `Head ${id}` },
  fees_category_id: '1',
  fees_book_id: 4,
  fees_collection_type: 'monthly',
  total_regular: '1200.50',
  total_new: 2400,
  FeesStructureItemsRef: periods.flatMap((one) => [
    { number_of_installments_id: one.id, type: 'REGULAR' as const, amount: '100.75' },
    { number_of_installments_id: one.id, type: 'NEW' as const, amount: 200 },
  ]),
  ...more,
});

const student = (more: object = {}, ...heads: object[]): StudentFeeDetailsRecord =>
  ({
    fees_category_id: 1,
    is_new_student: 0,
    ClassRef: { id: 1, FeesStructureRef: heads.length ? heads : [head(1)] },
    ...more,
  }) as StudentFeeDetailsRecord;

const upTo = (keyword: string, more: object = {}) => ({
  to_number_of_installments_id: idOf(keyword),
  status: 'CHALLAN GENERATED',
  ...more,
});

// Groups keep their fixed ends through the year, wherever the receipts stop. With pairs of months
// and a receipt up to M5, the next end is M6 and that payment holds M6 alone. An Admission receipt
// listed after the one for M3 doesn't set the start back, and no grouping at all works as month by
// month.
for (const { grouping, covered = [], ends, upToM6 = '' } of [
  { grouping: '3_monthly', ends: 'M3 M6 M9 M12', upToM6: 'M1 M2 M3 M4 M5 M6' },
  { grouping: '3_monthly', covered: ['Admission'], ends: 'M3 M6 M9 M12', upToM6: 'M1 M2 M3 M4 M5 M6' },
  { grouping: '3_monthly', covered: ['M3', 'Admission'], ends: 'M6 M9 M12', upToM6: 'M4 M5 M6' },
  { grouping: '3_monthly', covered: ['M4'], ends: 'M6 M9 M12', upToM6: 'M5 M6' },
  { grouping: '3_monthly', covered: ['M12'], ends: '' },
  { grouping: 'by_monthly', covered: ['M5'], ends: 'M6 M8 M10 M12', upToM6: 'M6' },
  { grouping: '4_monthly', ends: 'M4 M8 M12' },
  { grouping: 'half_yearly', ends: 'M6 M12', upToM6: 'M1 M2 M3 M4 M5 M6' },
  { grouping: 'yearly', ends: 'M12' },
  { grouping: 'monthly', covered: ['M9'], ends: 'M10 M11 M12' },
  { grouping: null, covered: ['M10'], ends: 'M11 M12' },
])
  test(`${grouping}, receipts up to ${covered}`, () => {
    const FeesCollectionRef = covered.map((keyword) => upTo(keyword));
    for (const is_new_student of [0, 1, null]) {
      const one = student({ is_new_student, FeesCollectionRef }, head(1, { fees_collection_type: grouping }));
      // The result has to be the same with and without Admission in the list.
      for (const list of [periods, periods.slice(1)]) {
        const offer = openPeriods(one, list);
        expect(names(offer.ends)).toBe(ends);
        const sixth = offer.ends.find(({ keyword }) => keyword === 'M6');
        // indexOf compares objects, so the ends have to be the same objects as those in open.
        // Where M6 is no end, the slice is empty.
        expect(names(offer.open.slice(0, sixth ? offer.open.indexOf(sixth) + 1 : 0))).toBe(upToM6);
      }
    }
  });

test('the year’s fees count what was paid, by the amounts for new and for old students', () => {
  // Each amount loses its fraction before the sum: 100.90 and 50.90 make 150, where adding first
  // would make 151. The 400 still NOT VERIFIED isn't counted.
  const paid = (amount: number, status = 'PAID') =>
    upTo('M1', { status, FeesCollectionItemsRef: [{ fees_head_id: '1', paid_amount: `${amount}.90` }] });
  const receipts = { FeesCollectionRef: [paid(100), paid(50), paid(400, 'NOT VERIFIED')] };
  const sums = (more: object) => yearOf(student(more)).map((one) => [one.total, one.Paid_Amount, one.outstanding]);
  expect(sums(receipts)).toEqual([[1200, 150, 1050]]);
  expect(sums({ ...receipts, is_new_student: 1 })).toEqual([[2400, 150, 2250]]);
  expect(sums({ is_new_student: 1 })).toEqual([[2400, 0, 2400]]);
});

test('where nothing can be paid, there is a reason', () => {
  // A receipt up to M12 leaves no month open. With 1200 paid the year is settled, while 1100
  // leaves 100 that is on a receipt but not paid, which is a different reason.
  const covered = (keyword: string, paid_amount: number) => ({
    FeesCollectionRef: [
      upTo(keyword, {
        status: 'PAID',
        FeesCollectionItemsRef: [{ fees_head_id: 1, payable_amount: '1200', paid_amount }],
      }),
    ],
  });
  // A yearly group ends with M12, and the list cut after M8 has none, so no whole group can be
  // offered.
  const yearly = head(1, { fees_collection_type: 'yearly' });
  const cases = [
    { one: student(), why: undefined },
    { one: student(covered('M11', 1100)), why: undefined },
    { one: student(covered('M12', 1200)), why: 'FEES_ALL_PAID' },
    { one: student(covered('M12', 1100)), why: 'FEES_ON_RECEIPTS' },
    // Without the year's total the receipts tell.
    { one: student(covered('M12', 1200), head(1, { total_regular: null })), why: 'FEES_ALL_PAID' },
    { one: student(covered('M12', 1100), head(1, { total_regular: null })), why: 'FEES_ON_RECEIPTS' },
    { one: student({ fees_category_id: 9 }), why: 'NO_FEES_RIGHT_NOW' },
    { one: student({}, yearly), list: periods.slice(0, 9), why: 'FEES_NO_FULL_GROUP' },
    { one: student(), list: periods.slice(0, 1), why: 'FEES_NO_MONTHS' },
    { one: student(), list: [], why: 'FEES_NO_MONTHS' },
  ];
  for (const { one, list = periods, why } of cases) expect.soft(whyNothingToPay(one, list)).toBe(why);
});

// A percentage above zero is taken of the amount and cut at max_amount: 15 per cent of 1000 is
// 150, or 100 where that is the limit. With a percentage of 0, max_amount itself is the
// concession, without its fraction. Over three months of 5.5 the result is 5 + 5 + 5.5 = 15.5, not
// 16.5.
for (const { what, item, months = 1, amount = 1000, concession } of [
  { what: 'a share over its limit', item: { percentage: 15, max_amount: 100 }, concession: 100 },
  { what: 'a share under its limit', item: { percentage: '15', max_amount: 200 }, concession: 150 },
  { what: 'a fixed amount', item: { percentage: 0, max_amount: '250.60' }, concession: 250 },
  { what: 'a share without a limit', item: { percentage: 15, max_amount: null }, concession: 150 },
  { what: 'neither share nor amount', item: { percentage: null, max_amount: '' }, concession: 0 },
  {
    what: 'fractions of all months but the last',
    item: { percentage: 5, max_amount: 99 },
    months: 3,
    amount: 110,
    concession: 15.5,
  },
  { what: 'none where nothing is to be paid', item: { percentage: 0, max_amount: 250 }, amount: 0, concession: 0 },
])
  test(`a concession: ${what}`, () => {
    const chosen = periods.slice(1, 1 + months);
    const items = chosen.map(({ id }) => ({ number_of_installments_id: id, ...item }));
    const FeesStructureItemsRef = chosen.map(({ id }) => ({ number_of_installments_id: id, type: 'REGULAR', amount }));
    const one = student(
      { FeesConcessionProfileRef: [{ fees_head_id: 1, FeesConcessionProfileItemsRef: items }] },
      head(1, { FeesStructureItemsRef }),
    );
    // The concession stands beside the amounts and isn't taken off them here; totalsOf does that.
    expect(chargesFor(one, chosen)).toMatchObject([
      { payable_amount: amount * months, paid_amount: amount * months, fees_concession_amount: concession },
    ]);
  });

test('only heads of the student’s category are charged, with the amounts for new or for old students', () => {
  // Head 2 belongs to another category and drops out; head 3 has no prices and stays in with 0.
  // Two months at 100.75 cost 200, as each month is cut to 100.
  const heads = [head(1), head(2, { fees_category_id: 2 }), head(3, { FeesStructureItemsRef: [] })];
  const charged = (is_new_student: unknown) =>
    chargesFor(student({ is_new_student }, ...heads), periods.slice(1, 3)).map((one) => [
      one.fees_structure_id,
      one.payable_amount,
    ]);
  expect(charged(1)).toEqual([
    [71, 400],
    [73, 0],
  ]);
  for (const old of [0, null])
    expect(charged(old)).toEqual([
      [71, 200],
      [73, 0],
    ]);
});

test('the concession comes off what is paid, and other fees count once', () => {
  const charge = (payable_amount: number, fees_concession_amount: number, paid_amount = payable_amount) =>
    ({ payable_amount, fees_concession_amount, paid_amount }) as HeadCharge;
  const heads = [charge(600, 60.5), charge(300, 0)];
  const sums = { payable: 900, paid: 900, concession: 60 };
  // The 60.5 counts as 60, so 900 − 60 + 50 = 890 is paid, while netPayable leaves the concession
  // out of account: 900 + 50.
  expect(totalsOf(heads, '50')).toEqual({ ...sums, other: 50, netPayable: 950, netPaid: 890 });
  for (const none of ['0', '', 'x'])
    expect(totalsOf(heads, none)).toEqual({ ...sums, other: 0, netPayable: 900, netPaid: 840 });
  expect(totalsOf([charge(600, 60, 40)], '0').netPaid).toBe(-20);
});

// Too much or too little puts the paid amount back to the whole payable, together with the words
// to show; text that is no plain number gives words alone. Ten per cent of 999 is 99.9, so 99 is
// too little and 100 passes, and exactly the minimum is enough. A typed 7.5 is cut to 7.
for (const [payable, typed, min, result] of [
  [1000, '7.5', null, { paid: 7 }],
  [1000, '0', undefined, { paid: 0 }],
  [1000, '', null, { words: 'Only Numeric value is allowed' }],
  [1000, '-5', null, { words: 'Only Numeric value is allowed' }],
  [2000, '1,500', null, { words: 'Only Numeric value is allowed' }],
  [1000, '1200', 10, { paid: 1000, words: 'Paid Amount is Not Greater Than Payable Amount.' }],
  [999, '99', '10', { paid: 999, words: 'Value Must Be Greater Than Minimum Payable Fees.' }],
  [999, '100', '10', { paid: 100 }],
  [1000, '100', 10, { paid: 100 }],
  [100, '55', 55, { paid: 55 }], // computers count 100 × 0.55 as a little more
] as const)
  test(`"${typed}" of ${payable}, at least ${min} per cent`, () => {
    expect(partPaid(payable, typed, min)).toEqual(result);
  });

test('the page for the gateway carries every value as it came, and sends itself', async ({ page }) => {
  const sent: [string, string][] = [];
  await page.route('https://gateway.example/**', (route) => {
    sent.push(...new URLSearchParams(route.request().postData()!));
    return route.fulfill({ contentType: 'text/html', body: 'Thank you' });
  });
  // Quotes, a tag and a ready-made entity each test the escaping: unescaped, the value would end
  // at the first double quote, and the entity would arrive as a bare ampersand.
  const name = `Jo "Ann" <b onclick='x'>&amp;</b>`;
  const payment = { mid: 'M1', buyerFirstName: name, amount: '890.00', buyerLastName: null };
  await page.setContent(gatewayForm('https://gateway.example/pay?a=1&b=2', payment));
  await expect(page.getByText('Thank you')).toBeVisible();
  // The names are compared in their order, including those that payment doesn't hold; mid travels
  // as mercid.
  expect(sent.map(([field]) => field).join(' ')).toBe(
    'privatekey mercid orderid currency isocurrency chmod buyerEmail buyerPhone buyerFirstName buyerLastName ' +
      'buyerAddress buyerCity buyerState buyerCountry buyerPinCode amount checksum customvar',
  );
  expect(Object.fromEntries(sent)).toMatchObject({
    mercid: 'M1',
    buyerFirstName: name,
    amount: '890.00',
    buyerLastName: '',
  });
});
