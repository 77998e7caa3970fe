/*
 * Covers purchase orders: first the arithmetic of lines, totals and order numbers by direct calls,
 * then the form in a browser, where a teacher adds an order and an administrator changes one.
 * Refusals are prepared just before the Submit that should meet them, and afterwards the form must
 * still hold what was entered. The amounts in the browser tests follow the rules that the first
 * test fixes.
 */
import { BLANK, nextOrderNumber, storedLine, summed, totalOf } from '../src/inventory/orders';
import { type Client, expect, test } from './client';

// West of Greenwich, midnight there is still the day before.
test.use({ timezoneId: 'America/New_York' });

/**
 * Starts from an empty line and sets the fields as text, the way they are typed.
 */
const line = (unit_price: string, quantity: string, discount: string, tax: string) =>
  summed({ ...BLANK, store_item_id: 1, unit_price, quantity, discount, tax });

test('a line costs its price and tax, less the discount; what is emptied counts as usual', () => {
  // In the first case 100 × 3 = 300, less 10 % is 270, plus 18 % is 318.6. An emptied quantity
  // counts as 1, an emptied discount or tax as 0. "12.5 each" still has a number to read, so the
  // full discount brings it to 0, while "dear" has none and gives NaN.
  const cases = [
    [line('100', '3', '10', '18'), 318.6],
    [line('19.99', '3', '0', '5'), 62.9685],
    [line('0.7', '15.2', '0', '0'), 10.64],
    [line('100', '', '', ''), 100],
    [line('12.5 each', '2', '100', '0'), 0],
    [line('dear', '2', '0', '0'), Number.NaN],
  ] as const;
  expect(cases.map(([{ tot }]) => tot)).toEqual(cases.map(([, tot]) => tot));
  // The order's own price of 7 goes before the item's present 9, and the amount is the stored
  // subtotal as a number, not worked out again.
  const stored = storedLine({
    id: 1,
    purchase_order_no: '',
    StoreItemRef: { id: 1, unit_price: 9 },
    unit_price: 7,
    subtotal: '0.1',
  });
  expect([stored.unit_price, stored.tot]).toEqual(['7', 0.1]);
  // Only empty lines give an empty total, and so does a line without a readable price. 0.1 + 0.2
  // must come out as 0.3, without the tail of binary fractions.
  const sums = [[BLANK], [stored, { ...stored, tot: 0.2 }, BLANK], [stored, line('dear', '1', '0', '0')]];
  expect(sums.map(totalOf)).toEqual(['', '0.3', '']);
  // The digits are joined and raised by one, so "PO-3-7" becomes 38. Leading zeros and fractions
  // are dropped, and numbering starts at PO1 where no whole number can be read.
  expect(['PO41', 'PO009', 'PO-3-7', 'PO12.5', null, 'first', '.5'].map(nextOrderNumber)).toEqual([
    'PO42',
    'PO10',
    'PO38',
    'PO13',
    'PO1',
    'PO1',
    'PO1',
  ]);
});

/**
 * Positions count from 0, and removing an item moves the later ones up.
 */
const item = ({ page }: Client, at: number) => page.getByRole('group').nth(at);

async function add(client: Client, at: number, name: string) {
  await item(client, at).getByRole('combobox').click();
  await client.page.getByRole('option', { name, exact: true }).click();
  // The list has to be gone before the next step, as it could still lie over what is pressed next.
  await expect(client.page.getByRole('listbox')).toHaveCount(0);
}

test('a teacher orders three items; a taken number and a refusal lose none of them', async ({
  client,
  page,
  school,
}) => {
  const [check, store] = ['api/purchaseorder/checkPurchaseOrder', 'api/purchaseorder/add'];
  await client.signIn('teacher');
  await client.press('Inventory');
  await expect(page.getByPlaceholder('Post Order Number')).toHaveValue('PO42');
  // Each pair is the alert that Submit raises and the step that settles it. The form reports one
  // gap at a time, in this order.
  const steps: [alert: string, answer: () => Promise<unknown>][] = [
    ['Select Store', () => client.choose({ Stores: 'Main store' })],
    ['Select Supplier Type', () => client.choose({ 'Supplier Types': 'Books' })],
    ['Select Supplier', () => client.choose({ Suppliers: 'Ink & Sons' })],
    ['Insert Reference', () => page.getByPlaceholder('Reference').fill('Term three')],
    ['Select Purchase Order Date', () => page.getByLabel('Purchase Order Date').fill('2099-01-12')],
    ['Select Store Item', () => add(client, 0, 'Chalk')],
  ];
  for (const [alert, answer] of steps) {
    await client.press('Submit');
    await client.read(alert);
    await answer();
  }
  for (const [at, name] of [
    [1, 'Paper'],
    [2, 'Chalk'],
  ] as const) {
    await client.press('+ Add Item');
    await add(client, at, name);
  }
  await item(client, 0).getByLabel('Quantity').fill('3');
  await item(client, 1).getByLabel('Discount(%)').fill('10');
  // Picking the store that is already chosen must keep the items; only a different one clears
  // them, as the end of this test shows.
  await client.choose({ Stores: 'Main store' }); // the same one again
  await expect(page.getByText('Total : 190.158')).toBeVisible();
  await item(client, 2).getByRole('button', { name: 'Remove item' }).click();
  // This line stays empty on purpose: it must not stop the order, adds nothing to the total and is
  // sent with empty fields.
  await client.press('+ Add Item');

  // When an order is added, a record found by the check means that the number is taken.
  school.next(check, { reply: { success: 1, data: { id: 3 } } });
  await client.press('Submit');
  await client.read('There is an order PO42 already.');
  school.next(store, { refuse: 'The store is closed' });
  await client.press('Submit');
  await client.read('The store is closed');
  await client.press('Submit');
  await client.read('Data Inserted Successfully');
  const { items, ...head } = school.asked(store).at(-1)!.fields;
  expect(head).toEqual({
    academic_year_id: 2601,
    institute_id: 1,
    po_date: '2099-01-12',
    purchase_order_no: 'PO42',
    reference: 'Term three',
    status: null,
    store_id: 1,
    supplier_id: 2,
    supplier_type_id: 1,
    total: '169.1685',
  });
  expect(items.map((one: any) => [one.store_item_id, one.quantity, one.total1])).toEqual([
    [1, '3', '62.9685'],
    [2, '1', '106.2'],
    ['', '', ''],
  ]);

  // The form has started afresh with the number after the one just stored.
  await expect(page.getByPlaceholder('Post Order Number')).toHaveValue('PO43');
  await page.getByRole('tab', { name: 'Purchase Order List' }).click();
  await client.press(/^Purchase Order No.*PO42/);
  await expect(page.getByRole('row')).toHaveCount(3);
  await expect(page.getByText('Total : 169.1685')).toBeInViewport();
  await expect(page.getByText('Ink & Sons')).toBeVisible();

  // Another store has other items, another type other suppliers.
  await client.press('Back');
  await page.getByRole('tab', { name: 'Add Purchase Order' }).click();
  await client.choose({ Stores: 'Main store', 'Supplier Types': 'Books', Suppliers: 'Harbour Press' });
  await add(client, 0, 'Paper');
  // The supplier and the item chosen before belong to the old type and store, so both fields must
  // fall back to their prompts.
  await client.choose({ Stores: 'Laboratory', 'Supplier Types': 'Tools' });
  await expect(item(client, 0).getByRole('combobox')).toHaveText('Select Store Item');
  await expect(page.getByRole('combobox', { name: 'Suppliers' })).toHaveText('Suppliers');
});

test('an order keeps an item that the store has deleted; one that nobody can name is replaced first', async ({
  client,
  page,
  school,
}) => {
  // The order's number is PO/41; its slash has to be encoded to stay within one part of the path.
  const update = 'api/purchaseorder/PO%2F41';
  const row = { StoreItemRef: null, unit_price: 90, quantity: 3, discount: 0, tax: 0, subtotal: '270' };
  // The first line is empty, the second has lost its item but keeps the id 77, and the third has
  // neither item nor id. Only the third blocks the order.
  school.next('api/purchaseorder/getOnePurchaseOrder/', {
    reply: { success: 1, data: [{ StoreItemRef: null, quantity: 0 }, { ...row, store_item_id: 77 }, row] },
  });
  await client.signIn('admin');
  await client.press('Inventory');
  await page.getByRole('tab', { name: 'Purchase Order List' }).click();
  await client.press(/^Pending: issue/);
  await client.choose({ Status: 'Rejected' });
  await client.press('Submit');
  await client.read('The store has deleted an item of this order.');
  expect(school.asked(update)).toEqual([]);
  await expect(item(client, 1).getByRole('combobox')).toHaveText('-');
  await expect(item(client, 2).getByRole('combobox')).toHaveText('Select Store Item');
  await add(client, 2, 'Chalk');
  await client.press('Submit');
  await client.read('Purchaseorder updated successfully.');
  const { items } = school.asked(update)[0]!.fields;
  // The kept line goes back with its stored amount of 270. The replaced one is priced afresh for a
  // quantity of 1, not the 3 it had: 20.9895 is a third of the 62.9685 that three cost above.
  expect(items.map((one: any) => [one.store_item_id, one.total1])).toEqual([
    ['', ''], // nothing was ever ordered here
    [77, '270'],
    [1, '20.9895'],
  ]);
});

test('the administrator changes a quantity and issues the order, as it was priced', async ({
  client,
  page,
  school,
}) => {
  const [check, update] = ['api/purchaseorder/checkPurchaseOrder', 'api/purchaseorder/PO%2F41'];
  await client.signIn('admin');
  await client.press('Inventory');
  await page.getByRole('tab', { name: 'Purchase Order List' }).click();
  await client.press(/^Purchase Order No.*20-11-2026/);
  await expect(page.getByText('20-11-2026')).toHaveCount(2);
  await client.press('Back');
  // The list of stores fails while the order is opening; the store's name must still appear once
  // the list has been asked for again.
  school.next('api/store/getAllStore/', { status: 500 });
  await client.press(/^Pending: issue/);
  await client.read('Error Occured');
  await page.getByRole('combobox', { name: 'Stores' }).click(); // asks again, and keeps the order's own
  await expect(page.getByRole('combobox', { name: 'Stores' })).toHaveText('Main store');
  await expect(page.getByRole('combobox', { name: 'Suppliers' })).toHaveText('Ink & Sons');
  await expect(item(client, 0).getByLabel('Unit Price')).toHaveValue('90');
  await client.press('Submit');
  await client.read('Select Status');
  await client.choose({ Status: 'Issued' });
  await item(client, 0).getByLabel('Quantity').fill('4');
  // When an order is changed the check works the other way round: a reply without a record means
  // that the order no longer exists. Neither case may send the update.
  for (const [mood, says] of [
    [{ status: 500 }, 'The school is closed'],
    [{ reply: { success: 1 } }, 'This order is gone. Nothing was changed.'],
  ] as const) {
    school.next(check, mood);
    await client.press('Submit');
    await client.read(says);
  }
  expect(school.asked(update)).toEqual([]);
  school.next(check, { reply: { success: 1, data: { id: 1 } } }); // the order that was asked for
  school.next(update, { refuse: 'Too late' });
  await client.press('Submit');
  await client.read('Too late');
  await expect(item(client, 0).getByLabel('Quantity')).toHaveValue('4');
  await client.press('Submit');
  await client.read('Purchaseorder updated successfully.');
  // The price stays at the order's own 90: 90 × 4 = 360, and with 18 % added 424.8. The date,
  // shown as 20-11-2026, is sent with the year first, and Issued goes out as status 1.
  expect(school.asked(update).at(-1)).toMatchObject({
    method: 'PUT',
    fields: { id: 'PO/41', purchase_order_no: 'PO/41', po_date: '2026-11-20', status: '1', total: '424.8' },
  });
  await expect(page.getByText('Issued')).toBeVisible();
  // An order that has been issued can't be decided on a second time.
  await expect(page.getByRole('button', { name: /issue or reject/ })).toHaveCount(0);
});
