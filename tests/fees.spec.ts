/*
 * Plays whole fee payments and challan uploads through the app, as a parent or a student, with the
 * school object answering the requests. A payment asks for the next receipt number, saves the
 * receipt and then fetches the gateway's data, and the tests break that chain at different links.
 * An answer set up with school.next has to come before the press that uses it; school.asked gives
 * what was sent, oldest first. Changing school.world in the middle of a test plays what happens
 * elsewhere meanwhile.
 */
import { type Client, expect, pdf, picture, test } from './client';

const save = 'api/feescollection/add';
const gateway = 'api/common/getAirpayInfo/';
const details = 'api/feescollection/fetchStudentandFeesDetailswithinSection';
const online = { 'Mode of Payment': 'Online Payment: Harbour Bank' };

const payFees = async (client: Client) => {
  await client.press('Fees');
  await client.press('Add Fee Collection');
};

/**
 * Waits for the name to change, since pressing on at once could still act for the child before.
 */
const turnTo = async ({ page, press }: Client, child: string) => {
  await press('Select Sibling');
  await page.getByRole('menuitem', { name: child }).click();
  await expect(page.getByText(`Student Name: ${child}`)).toBeVisible();
};

/** The receipts that the school has beside the two that every student begins with. */
const newReceipts = ({ school }: Client) => (school.world.items['fees-collection'] ?? []).slice(0, -2);

test('a parent pays two months, one head in part; the next payment begins with the month after', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('parent');
  await payFees(client);
  // The receipts so far end in May, so choosing Jul pays for Jun and Jul together.
  await client.choose({ 'Select Month': 'Jul', ...online });
  await page.getByLabel('Other Fees').fill('50');
  // Still being edited when the button is pressed.
  await page.getByLabel('Paid Amount Sports').fill('100.75');
  await client.press('SUBMIT');
  const paid = page.frameLocator('iframe[title="Online Payment"]');
  // The heads come to 4000 + 600 + 100, less 300 of concession, plus 50 of other fees. The 100.75
  // typed for Sports has lost its fraction.
  await expect(paid.getByRole('heading')).toHaveText('Paid: 4450.00');
  await expect(paid.getByText('Varga <Costa>')).toBeVisible();

  const { fields } = school.asked(save)[0]!;
  const child = school.world.students.find((one) => one.first_name === 'Mira' && one.institute_id === 1)!;
  // The payable total keeps the full price of the heads, 4900, though Sports is paid in part; with
  // other fees it becomes 4950. The ids 503 and 504 are Jun and Jul, and receipt number 3 follows
  // the two existing receipts.
  expect(fields).toMatchObject({
    receipt_no: 3,
    prefix: 'VIS',
    student_id: child.id,
    class_id: child.class_id,
    from_number_of_installments_id: 503,
    to_number_of_installments_id: 504,
    total_payable_amount: 4900,
    total_paid_amount: 4700,
    fees_concession: 300,
    other_fees: '50',
    late_fees: 0,
    net_amount_total: 4950,
    paid_amount_total: 4450,
    notification: '<p>Fee rs. Clara Halden# has been paid by net banking.</p>',
    payment_secret: 'nor this',
    bank_id: 3,
    challan_number: '',
  });
  expect(fields.feesstructureitems.map((one: any) => one.paid_amount)).toEqual([4000, 600, 100]);
  // The gateway's request carries the same items as the saved receipt, but as JSON text, so a
  // difference between the two would show here.
  expect(JSON.parse(school.asked(gateway)[0]!.fields.feesstructureitems)).toEqual(fields.feesstructureitems);

  await client.press('Back');
  await expect(page.getByText('Jun-Jul')).toBeVisible();
  await client.press('Add Fee Collection');
  await client.choose({ 'Select Month': 'Aug' });
  await expect(page.getByText('Aug-Aug')).toBeVisible();
});

test('one payment leaves one receipt, whatever fails and however often somebody presses', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('student');
  await payFees(client);
  await client.choose({ 'Select Month': 'Jun', ...online });
  // The number is asked for before the receipt is saved, so a failure here leaves nothing behind
  // and SUBMIT may be pressed again.
  school.next('api/feescollection/getLastReceiptChallanNumber/', { status: 500 });
  await client.press('SUBMIT');
  await client.read('The school is closed');
  // With success at 1 and status at 0, an answer that arrives well still refuses the receipt, so
  // success alone must not count as saved.
  school.next(save, { reply: { success: 1, status: 0, message: 'The books are closed' } });
  await client.press('SUBMIT');
  await client.read('The books are closed');
  expect(newReceipts(client)).toHaveLength(0);

  // Holds the answer back until answer() is called, which keeps the save under way while the
  // second click and Back are tried.
  const answer = school.hold(save);
  school.next(gateway, { status: 500 });
  await page.getByRole('button', { name: 'SUBMIT' }).dblclick();
  // One request was refused above and one comes from the double click; a third would mean that
  // both clicks had sent.
  await expect.poll(() => school.asked(save).length).toBe(2);
  await client.press('Back'); // a receipt on its way can't be left behind unpaid
  answer();
  await client.read('The school is closed');
  // What was paid for is fixed now: just the gateway's data are asked for.
  await expect(page.getByRole('combobox')).toHaveCount(0);
  await expect(page.getByText('Jun-Jun')).toBeVisible();
  await expect(page.getByText('Fee Pending')).toBeVisible();
  // An answer that succeeds but brings no gateway data counts as a failure too, and the payment
  // can still be tried again.
  school.next(gateway, { reply: { success: 1 } });
  await client.press('SUBMIT');
  await client.read('Error Occured');
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Paid: 2300.00');
  expect(newReceipts(client)).toHaveLength(1);
  // Three tries at the gateway went by without a further save, so the receipt made once is used
  // again.
  expect(school.asked(save)).toHaveLength(2);
});

test('a receipt that is accepted without a copy of it can be paid all the same', async ({ client, page, school }) => {
  await client.signIn('student');
  await payFees(client);
  await client.choose({ 'Select Month': 'Jun', ...online });
  // Borrows the id of an existing receipt, so the reply names a real one but holds nothing else of
  // it.
  const { id } = school.world.items['fees-collection']![0];
  school.next(save, { reply: { success: 1, status: 1, savedFeesCollectionStudent: { id } } });
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Paid: 2300.00');
});

test('a null in each list of a payment costs no month, no head and no receipt', async ({ client, page }) => {
  // Lets the usual answers through and puts a null before the first object of each list, so code
  // that reads a field without checking fails here.
  await page.route(/getNumberOfInstallments|fetchStudentandFeesDetails|getinstitute/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('[{', '[null,{') });
  });
  await client.signIn('student');
  await payFees(client);
  await expect(page.getByText('PAID IN ₹')).toHaveCount(1);
  await client.press('View Details 1');
  await expect(page.getByRole('dialog').getByRole('row')).toHaveCount(4);
  await client.press('Close');
  await client.choose({ 'Select Month': 'Jun', ...online });
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Paid: 2300.00');
});

test('months that somebody else has paid meanwhile aren’t paid again', async ({ client, page, school }) => {
  await client.signIn('student');
  await payFees(client);
  await client.choose({ 'Select Month': 'Jul', ...online });
  const [receipt] = school.world.items['fees-collection']!;
  // Another receipt, up to Jun, comes in at the front after the screen has read its list. SUBMIT
  // has to look again, or Jun would be paid twice.
  school.world.items['fees-collection']!.unshift({ ...receipt, id: 1, to_number_of_installments_id: 503 });
  await client.press('SUBMIT');
  await client.read('There is another receipt for this period now.');
  expect(school.asked(save)).toHaveLength(0);
  // After the refusal the new receipt is taken into account, so the same choice now means Jul
  // alone.
  await client.choose({ 'Select Month': 'Jul' });
  await expect(page.getByText('Jul-Jul')).toBeVisible();
});

test('a family that can pay nothing here reads why', async ({ client, page, school }) => {
  await client.signIn('student');
  await payFees(client);
  await client.choose({ 'Select Month': 'Jun' });
  await client.press('Back');
  // Period 512 closes the year, so no month is left to offer. The receipt is changed before the
  // payment screen is opened again, so that the screen meets it on opening.
  school.world.items['fees-collection']![0]!.to_number_of_installments_id = 512;
  await client.press('Add Fee Collection');
  await expect(page.getByText('There is a receipt for every month already.')).toBeVisible();
  await expect(page.getByText('CHALLAN GENERATED').last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toHaveCount(0);
});

test('a month that costs nothing, or nobody knows what, isn’t paid; nor is any where the school has no account', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('student');
  await client.press('Fees');
  // The two cases differ: a price of 0 is known and there is nothing to pay, while null is a price
  // the school hasn't entered and must not pass for 0 or turn up as NaN.
  for (const [amount, words] of [
    [0, 'You do not have to pay any fees right now.'],
    [null, 'The school has not entered all amounts for these months yet.'],
  ] as const) {
    const FeesStructureItemsRef = [{ number_of_installments_id: 501, type: 'REGULAR', amount }];
    const head = { id: 1, fees_head_id: 1, FeeHeadRef: { id: 1, fee_head_name: 'Tuition' }, fees_category_id: 1 };
    const ClassRef = { id: 1, FeesStructureRef: [{ ...head, FeesStructureItemsRef }] };
    // The answer holds one head priced for period 501 and no receipts, so Apr can be chosen here
    // although the student's own receipts reach May.
    school.next(details, { reply: { success: 1, data: { fees_category_id: 1, ClassRef } } });
    await client.press('Add Fee Collection');
    await client.choose({ 'Select Month': 'Apr', ...online });
    await client.press('SUBMIT');
    await client.read(words);
    await expect(page.getByText('NaN')).toHaveCount(0);
    await client.press('Back');
  }
  school.next('api/common/getinstitute/', { reply: { success: 1, data: {} } });
  await client.press('Add Fee Collection');
  await expect(page.getByText('Online Payment is under construction')).toBeVisible();
  expect(school.asked(save)).toHaveLength(0);
});

test('a payment is for the child that the parent has turned to', async ({ client, page, school }) => {
  await client.signIn('parent');
  await payFees(client);
  await expect(page.getByText('24000 ₹')).toBeVisible();
  await client.press('Back');
  await client.press('Back');
  await turnTo(client, 'Jonas Halden');
  await payFees(client);
  await expect(page.getByText('Jonas Halden').last()).toBeVisible();
  await client.choose({ 'Select Month': 'Jun', ...online });
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Paid: 2300.00');
  // The check of parent_id would pass over a student of the same first name who has no parent on
  // record.
  const { id, class_id, section_id } = school.world.students.find(
    (one) => one.parent_id && one.first_name === 'Jonas',
  )!;
  expect(school.asked(save)[0]!.fields).toMatchObject({ student_id: id, class_id, section_id });
});

test('a payment from “View More” is filed under who is signed in, too; the summary beside it is asked anew', async ({
  client,
  page,
  school,
}) => {
  const summary = page.getByRole('tab', { name: 'Fee Summary' });
  const asked = () => school.received.filter(({ path }) => path.includes('getStudentAndFeeCollection')).length;
  await client.signIn('parent');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Fee Summary');
  await summary.click();
  await expect.poll(asked).toBe(1);
  await page.getByRole('tab').first().click();
  await client.choose({ 'Select Month': 'Jun', ...online });
  await client.press('SUBMIT');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Paid: 2300.00');
  // The receipt is for the child, but these three fields hold the id of the parent's user account.
  const { id } = school.world.users.find(({ username }) => username === 'parent')!;
  expect(school.asked(save)[0]!.fields).toMatchObject({ user_id: id, login_id: id, student_user_id: id });
  await summary.click();
  // Returning to the tab asks again; a summary kept from the first visit would lack the new
  // receipt.
  await expect.poll(asked).toBe(2);
});

test('a part that is too much or too little is told and corrected before anything is sent', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('student');
  await payFees(client);
  await client.choose({ 'Select Month': 'Jun', ...online });
  await expect(page.getByRole('listbox')).toHaveCount(0); // a list that closes takes the focus back
  const tuition = page.getByLabel('Paid Amount Tuition');
  // A part over 2000 or below the minimum is told and then set back to the full 2000.
  for (const [typed, words, left] of [
    ['2001', 'Paid Amount is Not Greater Than Payable Amount.', '2000'],
    ['499', 'Value Must Be Greater Than Minimum Payable Fees.', '2000'],
    ['', 'Only Numeric value is allowed', ''],
  ] as const) {
    await tuition.fill(typed);
    // Leaving the field tells it already: the alert may stand before the finger is up.
    await page.getByRole('button', { name: 'SUBMIT' }).click({ force: true });
    await client.read(words);
    await expect(tuition).toHaveValue(left);
  }
  // The head is right now, so the alerts that follow come from Other Fees.
  await tuition.fill('500');
  await page.getByLabel('Other Fees').fill('-10');
  await client.press('SUBMIT');
  await client.read('Only Numeric value is allowed');
  await page.getByLabel('Other Fees').fill('1,500');
  await client.press('SUBMIT');
  await client.read('Only Numeric value is allowed');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(school.asked(save)).toHaveLength(0);
});

test('what a payment needs and didn’t come is told, and asked for again', async ({ client, page, school }) => {
  await client.signIn('student');
  school.next(details, { refuse: 'The fees of this class are being changed' });
  await payFees(client);
  await expect(page.getByText('The fees of this class are being changed')).toBeVisible();
  await client.press('Retry');
  await expect(page.getByText('24000 ₹')).toBeVisible();
  // Of two receipts, one still waits for its money.
  await expect(page.getByText('CHALLAN GENERATED').last()).toBeVisible();
  await expect(page.getByText('PAID IN ₹')).toHaveCount(1);
});

test('a parent hands in a child’s challan, and goes on with that child', async ({ client, page, school }) => {
  const upload = 'api/feescollection/updateFeeCollectionWithFeeChallan';
  // The marks give way to name, currency, amount and the two months, as the notification below
  // shows. Some begin with others, so the longer ones must be replaced first: filling in the pair
  // of hash signs before the run of five would spoil the name.
  const contents = '#####,%%%,@@@@@,##,%%';
  const template = 'api/notifications/getSingleNotificationsTemplateKeyword';
  school.next(template, { reply: { success: 1, data: { contents } } });
  await client.signIn('parent');
  await turnTo(client, 'Jonas Halden');
  await client.press('Fees');
  await client.press('Upload Challan');
  await client.press('SUBMIT');
  await client.read('Please Select File');
  expect(school.asked(template)[0]!.fields).toMatchObject({
    language_code: 'ENG',
    tempKeyword: 'FEES_COLLECTION_CHALLAN_UPLOAD',
  });
  await expect(page.getByText('You can attach one PDF document.')).toBeVisible();
  await client.attach('Choose File', [pdf('stamped.pdf')]);
  school.next(upload, { refuse: 'The stamp can’t be read' });
  await client.press('SUBMIT');
  await client.read('The stamp can’t be read');
  await expect(page.getByText('stamped.pdf')).toBeVisible();
  await client.press('SUBMIT');
  await client.read('Uploaded Successfully');
  const { fields, files } = school.asked(upload).at(-1)!;
  expect(fields).toMatchObject({
    notification: 'Jonas Halden,₹,2450,May,May',
    prefix: 'VIS',
    receipt_no: '2',
    status: 'NOT VERIFIED',
  });
  // The file goes out under a fixed name, whatever it was called on the device.
  expect(files).toMatchObject([{ field: 'deposited_challan_print', name: 'challan.pdf', type: 'application/pdf' }]);
  await expect(page.getByText('Student Name: Jonas Halden')).toBeVisible();
  await client.press('Fees');
  await expect(page.getByText('NOT VERIFIED')).toBeVisible();
  // Once handed in, the challan waits to be verified, and the receipt no longer offers the upload.
  await expect(page.getByRole('button', { name: 'Upload Challan' })).toHaveCount(0);
});

test('without a prefix for its receipts a school can’t take a challan, and the family reads so', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('parent');
  await client.press('Fees');
  // Set after Fees is opened, so that it answers the request made by Upload Challan and not an
  // earlier one.
  school.next('api/common/getinstitute/', { reply: { success: 1, data: { institution_symbol: '' } } });
  await client.press('Upload Challan');
  await expect(page.getByText('The school has no prefix for its receipts yet.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toHaveCount(0);
});

test('an instalment’s own total is offered where the fee heads didn’t come', async ({ client, page, school }) => {
  await client.signIn('parent');
  // With no heads to add up, the amounts offered come from the instalment's own record, with and
  // without the late fee.
  school.next('api/feecollection/getFeeAlloction', { status: 500 });
  await client.press('Menu');
  await client.press('View More');
  await client.press('Fee Summary');
  await page.getByRole('tab', { name: 'Fee Summary' }).click();
  await page.getByRole('button', { name: 'Upload Challan' }).first().click();
  await expect(page.getByRole('radio', { name: 'Without Late Fee(4500)' })).toBeVisible();
  await expect(page.getByRole('radio', { name: 'With Late Fee(4600)' })).toBeVisible();
});

test('a parent reads the child’s instalments, and hands in the challan of one', async ({ client, page, school }) => {
  const upload = 'api/feecollectionstudents/update';
  await client.signIn('parent');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Fee Summary');
  await page.getByRole('tab', { name: 'Fee Summary' }).click();
  await expect(page.getByText('Mira Halden', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('5000')).toHaveCount(4);
  await page.getByRole('button', { name: 'View Details' }).first().click();
  // The parent element holds label and value together, so each pair is checked as one text. Here
  // 5000 less a concession of 500 leaves the 4500.
  for (const [label, value] of Object.entries({
    'Paid Date': '10-01-2026',
    'Fee concession': '500',
    'Net Amount': '4500',
    'Paid Amount': '4500',
    'Mode of Payment': 'Challan',
  }))
    await expect(page.getByText(label, { exact: true }).last().locator('..')).toHaveText(`${label}:${value}`);
  await client.press('Back');
  const id = school.world.items[`instalments of ${school.world.students[0]!.id}`]![1].id;
  school.next(`api/feecollection/`, { status: 500 });
  await page.getByRole('button', { name: 'Upload Challan' }).nth(1).click();
  const deposited = page.getByLabel('Select Challan Deposited Date');
  // A date field accepts the year 0025 as a valid date, so the app itself has to refuse it.
  await deposited.fill('0025-03-20'); // the year is half-typed
  await client.press('SUBMIT');
  await client.read('Select Challan Deposited Date');
  await deposited.fill('2026-03-20');
  await client.attach('Choose File', [picture('stamp.png')]);
  await page.getByRole('radio', { name: 'Without Late Fee(4400)' }).click();
  await client.press('SUBMIT');
  await client.read('Uploaded Successfully');
  const [{ fields, files }] = school.asked(upload) as [any];
  expect(fields).toMatchObject({
    id: String(id),
    paid_date: '2026-03-20',
    status: 'NOT_VERIFIED',
    fee_without_fine: '4400',
    cheque_no: '',
    deposited_challan_print_old: '',
  });
  // Just the chosen one of the two amounts is sent; with both, it would be unclear which one was
  // paid.
  expect(fields.fee_with_fine).toBeUndefined();
  expect(files).toHaveLength(1);
  await expect(page.getByText('NOT_VERIFIED')).toBeVisible();
});
