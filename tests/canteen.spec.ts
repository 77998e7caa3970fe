/*
 * Drives a canteen sale from the product list through the cart and payment to the receipt, and
 * checks the arithmetic of the change on its own. A register has to be chosen before the cart
 * opens, and an order number has to arrive before an order is sent. Most tests queue replies or
 * failures with school.next and then count and compare the orders that went out. The last two time
 * the plus button on a long list and watch the sign-in of a chart demonstration.
 */
import { balanceOf } from '../src/canteen/payment';
import { type Client, expect, test, withSettings } from './client';

const ORDER = 'api/sellorder/additem';
const PRODUCTS = 'api/productData/getAllproductDataWithinInstitute';

async function open(client: Client, username = 'admin') {
  await client.signIn(username);
  await client.press('Canteen');
}

test('the change for a customer', () => {
  // Change is exact to the decimal: plain floating subtraction would make 100.3 - 75 come out as
  // 25.299999999999997. Too little money gives a negative balance. Spaces around a number and a
  // missing leading zero are accepted, but commas, words and exponents give an empty balance, as
  // does a charge that is no number.
  for (const [tendered, charge, balance] of [
    ['100', '75', '25'],
    ['50', '75', '-25'],
    ['75', '75', '0'],
    ['100.3', '75', '25.3'],
    [' 80.10 ', '75', '5.1'],
    ['.5', '0', '0.5'],
    ['', '75', ''],
    ['1,000', '75', ''],
    ['100 or so', '75', ''],
    ['1e3', '75', ''],
    ['100', 'NaN', ''],
  ] as const)
    expect(balanceOf(tendered, charge), `${tendered} for ${charge}`).toBe(balance);
});

test('five people in a row buy their lunch, for cash and by card, and get receipts', async ({
  client,
  page,
  school,
}) => {
  await open(client);
  const cart = page.getByRole('button', { name: /^Cart/ });
  for (const at of [0, 1, 2, 3, 4]) {
    // Rounds 0, 2 and 4 pay in cash, 1 and 3 by card.
    const cash = at % 2 === 0;
    if (at) await client.press('Canteen');
    await client.press('Cheese sandwich +');
    // The cart without a register is tried in the first round alone. The sandwich added before the
    // choice stays in the cart, as the count of 4 below shows.
    if (!at) {
      await cart.click();
      await client.read('Select Register');
    }
    await client.choose({ Register: 'Garden window' });
    await client.press('Oat biscuit +');
    await client.press('Oat biscuit +');
    await client.press('Water +');
    // The cart counts pieces, not products: one sandwich, two biscuits and one water.
    await expect(cart).toHaveAccessibleName('Cart, 4');
    await cart.click();
    await expect(page.getByText('Price : 24')).toBeVisible(); // 12.75 counts as 12
    await client.press('Water -');
    // The two biscuits cost 24 and the water is taken out again, which leaves 35 for the sandwich:
    // 35 + 24 = 59. The cart's button has a space after the colon, the payment page's has none.
    await client.press('Charge: 59');
    // The angle brackets must reach the receipt as text; read as markup, the name would vanish
    // from it.
    await page.getByRole('textbox', { name: 'Student Name' }).fill(`Guest <${at}>`);
    await page.getByRole('textbox', { name: 'Cash Tendered' }).fill('100.5');
    await expect(page.getByRole('textbox', { name: 'Balance To Customer' })).toHaveValue('41.5');
    if (!cash) {
      await page.getByRole('radio', { name: 'Credit/Debit Card' }).click();
      await expect(page.getByRole('button', { name: 'Charge:59' })).toBeDisabled();
      // Seventeen digits are typed one by one, and the field keeps sixteen: the order below lacks
      // the final 2.
      await page.getByRole('textbox', { name: 'Cash Number' }).pressSequentially('41111111111111112');
    }
    // Two quick clicks must make one sale; the length of the sales list below would show a second.
    await page.getByRole('button', { name: 'Charge:59' }).dblclick();
    const receipt = page.frameLocator('iframe[title="Receipt"]');
    await expect(receipt.getByText(`Guest <${at}>`)).toBeVisible();
    await expect(receipt.getByText('Veltmoor International School')).toBeVisible();
    await expect(receipt.getByText('12 Harbour Street, Old Town')).toBeVisible();
    await expect(receipt.getByText('2 × Oat biscuit')).toBeVisible();
    await expect(receipt.getByText(/Water|4111|not for a screen/)).toHaveCount(0);
    // Change is printed with two decimals, and for cash alone. A card order also drops the 100.5
    // typed before the switch to card.
    await expect(receipt.getByText('41.50')).toHaveCount(cash ? 1 : 0);
    const sales = school.asked(ORDER);
    expect(sales).toHaveLength(at + 1);
    expect(sales[at]!.fields).toMatchObject({
      order_no: 15 + at,
      register_id: 2,
      total: 59,
      totalproduct_count: 3,
      customer_name: `Guest <${at}>`,
      transactiontype: cash ? 'Cash' : 'Card',
      cash_tendered: cash ? '100.5' : '',
      balanceto_customer: cash ? '41.5' : '',
      card_details: cash ? null : '4111111111111111',
    });
    // A product taken back to none is still sent, with count 0, which is why totalproduct_count is
    // 3 while the receipt lists no water.
    expect(sales[at]!.fields.added.map((one: any) => [one.product_name, one.count])).toEqual([
      ['Cheese sandwich', 1],
      ['Water', 0],
      ['Oat biscuit', 2],
    ]);
    await client.press('Print');
    await expect(page.getByRole('button', { name: 'Print Document' })).toBeVisible();
    // The last round leaves the print page by the browser's own way back, the others by the
    // buttons; both must end at the menu.
    if (at === 4) await page.goBack();
    else {
      await client.press('Cancel');
      await client.press('Back');
    }
    await expect(page.getByLabel('Menu')).toBeVisible();
  }
});

test('a search, a category and the way back from the cart start anew; a further page does not', async ({
  client,
  page,
  school,
}) => {
  school.next('api/registers/getregisterWithinInstitute/', { status: 500 });
  await open(client);
  await client.read('Error Occured');
  // After a failed load the register field itself turns into the retry.
  await page.getByRole('combobox', { name: 'Register: Retry' }).click();
  const cart = page.getByRole('button', { name: /^Cart/ });
  await client.choose({ Register: 'Main hall' });
  await client.press('Water +');
  await client.press('Show More');
  await client.press('Fruit salad +');
  // The water chosen before Show More is still counted, so a further page adds to the list without
  // resetting it.
  await expect(cart).toHaveAccessibleName('Cart, 2');
  await cart.click();
  await client.press('Charge: 38');
  await client.press('Back');
  await client.press('Back');
  // Coming back from the cart empties it but keeps the register.
  await expect(cart).toHaveAccessibleName('Cart');
  await expect(page.getByRole('combobox', { name: 'Register' })).toContainText('Main hall');
  await client.press('Water +');
  await page.getByRole('radio', { name: 'Drinks' }).click();
  await expect(page.getByRole('group')).toHaveCount(3);
  await expect(cart).toHaveAccessibleName('Cart');
  await page.getByRole('textbox', { name: 'Search Items' }).fill('soup');
  await client.press('Search');
  await expect(page.getByRole('group')).toHaveCount(1);
  await cart.click();
  await expect(page.getByText('Your cart is empty')).toBeVisible();
  await client.press('Back');
  await page.getByRole('textbox', { name: 'Search Items' }).fill('oysters');
  await client.press('Search');
  await expect(page.getByText('No Record Found')).toBeVisible();
  school.next(PRODUCTS, { status: 401, reply: { type: 'session_expire' } });
  await client.press('Search');
  // One Close must be enough: an expired session shows a single dialog, with no second one for the
  // failed search.
  await client.press('Close');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a product without a price can be seen, but not charged', async ({ client, page, school }) => {
  const data = [{ id: 1, product_name: 'Soup', price: null }];
  school.next('api/productData/getAllproductDataWithinInstitute', { reply: { success: 1, data } });
  await open(client, 'student');
  await client.choose({ Register: 'Main hall' });
  // A missing price is shown as a dash and blocks the charge; taken as 0, it would let the soup go
  // for nothing.
  await expect(page.getByText('Price : -')).toBeVisible();
  await client.press('Soup +');
  await page.getByRole('button', { name: /^Cart/ }).click();
  await expect(page.getByRole('button', { name: 'Charge: -' })).toBeDisabled();
});

test('an order that fails stays as it is, and none goes out without its number', async ({ client, page, school }) => {
  school.next('api/common/getlastOrderid', { refuse: 'No numbers today' });
  await open(client, 'student');
  await client.choose({ Register: 'Main hall' });
  await client.press('Water +');
  await page.getByRole('button', { name: /^Cart/ }).click();
  await client.press('Charge: 10');
  await client.read('No numbers today');
  const cash = page.getByRole('textbox', { name: 'Cash Tendered' });
  // The comma is turned down with a message rather than read as 1 or 1000.
  await cash.fill('1,000');
  await client.press('Charge:10');
  await client.read('plain numbers');
  await cash.fill('10');
  school.next('api/common/getlastOrderid', { refuse: 'Still none' });
  await client.press('Charge:10');
  await client.read('Still none');
  // Neither the bad amount nor the missing number let an order through.
  expect(school.asked(ORDER)).toEqual([]);
  school.next(ORDER, { status: 401, reply: { type: 'session_expire' } });
  await client.press('Charge:10');
  await client.press('Close');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  school.next(ORDER, { refuse: 'The register is closed' });
  await client.press('Charge:10');
  await client.read('Failed to Submit Order');
  await client.read('The register is closed');
  await expect(cash).toHaveValue('10');
  // Another till may have taken the number; but where the answer was lost, the order may stand under it.
  const numbers = 'api/common/getlastOrderid';
  for (const data of [16, 17]) school.next(numbers, { reply: { success: 1, data } });
  // A plain refusal settles that the order was not stored. After the 502 that is open, and a later
  // refusal doesn't settle it, so the warning stays.
  for (const [mood, words] of [
    [{ refuse: '' }, /^Failed to Submit Order$/],
    [{ status: 502, reply: {} }, /Order\s+It may be stored under this number/],
    [{ refuse: '' }, /Order\s+It may be stored under this number/],
  ] as const) {
    school.next(ORDER, mood);
    await client.press('Charge:10');
    await expect(page.getByRole('alertdialog').getByText(words)).toBeVisible();
    await client.press('OK');
    await client.read('Error Occured');
  }
  await client.press('Charge:10');
  await expect(page.locator('iframe[title="Receipt"]')).toBeVisible();
  // Both 15s are the usual answer. After a refusal the next charge asks for a new number, giving
  // 16 and then 17. From the 502 on, 17 is kept until the order succeeds; a new number could store
  // the same sale twice.
  expect(school.asked(ORDER).map(({ fields }) => fields.order_no)).toEqual([15, 15, 16, 17, 17, 17]);
});

test('nothing goes out where no order number came, and 0 is one; a register stays chosen though its list can’t be had anew', async ({
  client,
  page,
  school,
}) => {
  const numbers = 'api/common/getlastOrderid';
  await open(client);
  await client.choose({ Register: 'Main hall' });
  await client.press('Water +');
  await page.getByRole('button', { name: /^Cart/ }).click();
  school.next('api/registers/getregisterWithinInstitute/', { status: 500 });
  await client.press('Back');
  await client.read('Error Occured');
  await expect(page.getByRole('combobox', { name: 'Register' })).toHaveText('Main hall');
  await client.press('Water +');
  await page.getByRole('button', { name: /^Cart/ }).click();
  // Opening the payment page takes the null, the first charge the '', the second charge the 0. A
  // mere truth test would turn away 0 along with the other two.
  for (const data of [null, '', 0]) school.next(numbers, { reply: { success: 1, data } });
  await client.press('Charge: 10');
  await client.read('No order number came');
  await page.getByRole('textbox', { name: 'Cash Tendered' }).fill('10');
  await client.press('Charge:10');
  await client.read('No order number came');
  expect(school.asked(ORDER)).toEqual([]);
  await client.press('Charge:10');
  await expect.poll(() => school.asked(ORDER).map(({ fields }) => fields.order_no)).toEqual([0]);
});

test('who has left the till hears nothing of what fails there afterwards', async ({ client, page, school }) => {
  const registers = 'api/registers/getregisterWithinInstitute/';
  const answer = school.hold(registers, { status: 500 });
  await open(client);
  // The request must be out before the page is left, or no late failure would arrive to be tested.
  await expect.poll(() => school.asked(`${registers}1`).length).toBe(1);
  await client.press('Back');
  await expect(page.getByRole('heading', { name: 'Menu Items' })).toHaveCount(0);
  // The wait is set up before the answer is released, since a response that came earlier would be
  // missed.
  const failed = page.waitForResponse((response) => response.url().includes(registers));
  answer();
  await (await failed).finished();
  await client.press('Canteen'); // an alert would be in the way
  await expect(page.getByRole('heading', { name: 'Menu Items' })).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('plus answers as fast among six hundred products as among sixty', async ({ client, page, school }) => {
  // A phone is slower than what tests run on.
  const device = await page.context().newCDPSession(page);
  /** Milliseconds from a press until the page has the new count. */
  const answer = async (products: number) => {
    const data = Array.from({ length: products }, (_, at) => ({ id: at, product_name: `Dish ${at}`, price: 5 }));
    school.next(PRODUCTS, { reply: { success: 1, data } });
    await open(client);
    const plus = page.getByRole('button', { name: 'Dish 50 +' });
    await page.getByRole('button', { name: 'Dish 3 +' }).hover();
    // The pointer rests on a product so that the wheel scrolls the list; Dish 50 may not be in
    // view until then.
    while (!(await plus.isVisible())) await page.mouse.wheel(0, 1500);
    await device.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    // Timing runs inside the page, so messages between test and browser don't count.
    const times = await plus.evaluate(async (button: HTMLElement) => {
      const count = button.previousElementSibling!;
      const taken: number[] = [];
      for (let press = 1; press <= 30; press += 1) {
        const start = performance.now();
        button.click();
        // Awaiting a settled promise lets microtasks run but no timers or frames. The new count
        // must therefore appear without waiting for either, or this loop would not end.
        while (count.textContent !== String(press)) await Promise.resolve();
        taken.push(performance.now() - start);
      }
      return taken.sort((one, other) => one - other);
    });
    await device.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await expect(page.getByRole('button', { name: 'Cart, 30' })).toBeVisible();
    // The eleventh fastest of 30 presses, so a few slow ones don't matter.
    return times[10]!;
  };
  const few = await answer(60);
  // Ten times the products may take three times as long plus 10 ms: with 4 ms for sixty, the limit
  // is 22 ms, while time growing with the list would reach 40.
  expect(await answer(600)).toBeLessThan(3 * few + 10);
});

test('the demonstration of a chart signs in once, and only where it has an account', async ({ client, page }) => {
  const asked: unknown[] = [];
  await page.route('https://charts.example/api/user/authenticate', (route) => {
    // Only a POST counts as a sign-in, so a preflight request is not recorded. The first is
    // answered and a later one cut off, which produces the fetch error read at the end.
    if (route.request().method() === 'POST') asked.push(route.request().postDataJSON());
    return asked.length > 1
      ? route.abort()
      : route.fulfill({ json: {}, headers: { 'access-control-allow-origin': '*' } });
  });
  await client.signIn('admin');
  await client.openScene('chartDemo', { title: 'Chart' });
  await expect(page.getByRole('img', { name: /^\w+ \$\d\d?\.\d\d$/ })).toHaveCount(12);
  expect(asked).toEqual([]);

  await withSettings(page, { service: 'https://charts.example/', username: 'guest', password: 'open' });
  await client.signIn('admin');
  await client.openScene('achievementsPlaceholder', { title: 'Achievements' });
  await client.press('Back');
  await client.openScene('chartDemo', { title: 'Chart' });
  // Opening the other scene first sent nothing, or the list would hold more than this one sign-in.
  await expect.poll(() => asked).toEqual([{ txtSigninEmail: 'guest', txtSigninPassword: 'open', user_type: 3 }]);
  await client.press('Back');
  await client.openScene('chartDemo', { title: 'Chart' });
  await client.read(/fetch/);
});
