/*
 * Takes hostel and transport fees through their whole course: pick a student, save the fee, then
 * hand the saved record to the payment gateway, whose page opens in a frame. The hostel test makes
 * one step after another fail and checks from the recorded requests that a repeat neither saves
 * twice nor changes what was sent. The sum made by totalOf is tested by itself, without a page.
 */
import type { Student } from '../school/world';
import { totalOf } from '../src/fees/facilities/entries';
import { expect, test } from './client';

const place = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
};
const gateway = 'api/common/getAirpayInfo/';

test('a fee is counted in whole units, and only from amounts that can be read', () => {
  // The sum is cut and not rounded: 1500.75 and 20 make 1520.75, which gives 1520. NaN stands for
  // an amount that is negative, empty, missing or not wholly a number, and so stays apart from a
  // true total of 0.
  const cases = [
    { fee: '1500.75', other: '0', bounce: '20', total: 1520 },
    { fee: 0, other: '0', bounce: '0', total: 0 },
    { fee: 1200, other: '-100', bounce: '0', total: Number.NaN },
    { fee: 1200, other: '12o', bounce: '0', total: Number.NaN },
    { fee: 1200, other: '', bounce: '0', total: Number.NaN },
    { fee: undefined, other: '100', bounce: '0', total: Number.NaN },
  ];
  for (const { fee, other, bounce, total } of cases)
    expect(totalOf(fee, { Other_Fees: other, Cheque_bounce_charge: bounce }), `${fee} ${other}`).toBe(total);
});

test('an administrator takes a hostel fee; whatever goes wrong, it leaves one receipt', async ({
  client,
  page,
  school,
}) => {
  const add = 'api/hostelfeescollection/add';
  await client.signIn('admin');
  await client.press('Hostel Fees');
  await client.press('Add Fee Collection');
  const [first, namesake] = school.world.students as [Student, Student];
  // Both students now share a name, so the roll number has to tell them apart, and the id sent
  // later proves that the right one was taken.
  Object.assign(namesake, { first_name: first.first_name, last_name: first.last_name });
  await client.choose({ ...place, 'Select Student': 'Mira Halden Roll No : 2' });
  await expect(page.getByRole('combobox', { name: 'Select Student' })).toContainText('Roll No : 2');
  await client.press('SUBMIT');
  await client.read('Select Payment Mode');
  await client.choose({ 'Mode of Payment': 'Online Payment: Harbour Bank' });
  await page.getByLabel('Other Fees').fill('none');
  await client.press('SUBMIT');
  await client.read('Only Numeric value is allowed');
  await page.getByLabel('Other Fees').fill('250');

  // Without a number there is no receipt, and a refused one keeps what was entered.
  school.next('api/hostelfeescollection/getLastReceiptNumber/', { status: 500 });
  await client.press('SUBMIT');
  await client.read('The school is closed');
  expect(school.asked(add)).toEqual([]);
  const refuse = school.hold(add, { refuse: 'The year is closed' });
  await client.press('SUBMIT');
  // Back has to be pressed while the request is open, so the test first waits until it has gone
  // out.
  await expect.poll(() => school.asked(add)).toHaveLength(1);
  await client.press('Back'); // nobody can, while it is being saved
  refuse();
  await client.read('The year is closed');
  await expect(page.getByLabel('Other Fees')).toHaveValue('250');

  school.next(gateway, { refuse: 'Try again later' });
  // The double click saves the fee just once, and then the gateway refuses. From here the form has
  // no pickers left, and SUBMIT asks the gateway alone.
  await page.getByRole('button', { name: 'SUBMIT' }).dblclick();
  await client.read('Try again later');
  await expect(page.getByRole('combobox')).toHaveCount(0);
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByText('Paid: 18750.00')).toBeVisible();

  // One refused and one accepted request with equal bodies, so the second try carries receipt
  // number 13 again. The total of 18750 includes the 250 of other fees.
  const [refused, saved, ...more] = school.asked(add).map(({ fields }) => fields);
  expect(more).toEqual([]);
  expect(saved).toEqual(refused);
  expect(saved).toMatchObject({
    receipt_no: '13',
    paid_amount_total: '18750',
    other_fees: '250',
    student_id: namesake.id,
  });
  const [asked, again] = school.asked(gateway).map(({ fields }) => fields);
  expect(again).toEqual(asked);
  expect(asked).toEqual({ ...saved, id: expect.any(Number), module_type: 'hostel-fees-collection' });

  await client.press('Back');
  await client.pull();
  // Fails also if the receipt is listed twice, as the locator must match a single element here.
  await expect(page.getByText('VIS13')).toBeVisible();
  await client.press('View Details');
  await expect(page.getByText('online payment')).toBeVisible();
});

test('the school bus is paid only for those who use it', async ({ client, page, school }) => {
  await client.signIn('admin');
  await client.press('Transport');
  await client.press('Transport Fee Collection');
  await client.press('Add Fee Collection');
  const online = { 'Mode of Payment': 'Online Payment: Harbour Bank' };
  await client.choose({ ...place, 'Select Student': 'Mira Halden Roll No : 1', ...online });
  await expect(page.getByText('Total Fee Amount')).toBeVisible();
  await page.getByLabel('Other Fees').fill('500');
  // Nothing of the student before is left.
  await client.choose({ 'Select Student': 'Kofi Novak Roll No : 4' });
  await expect(page.getByText('No Record Found')).toBeVisible();
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  await client.choose({ 'Select Student': 'Ivan Rahman Roll No : 2' });
  await client.press('SUBMIT');
  // The mode chosen for the first student is gone, and so are the 500 of other fees, as just 1200
  // is paid below.
  await client.read('Select Payment Mode');
  await client.choose(online);
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByText('Paid: 1200.00')).toBeVisible();
  const [fields] = school.asked('api/transportationfeescollection/add').map((ask) => ask.fields);
  expect(fields).toMatchObject({ student_id: '3001', selected_student_id: '3001', transportation_fees_amount: 1200 });
});
