/*
 * Bundles the page in tests/kit/page.tsx for the web, serves it from a school server of its own
 * and drives it in a browser. The bundle is made once in each worker, before its first test; every
 * test then loads the page afresh with a replaced clock. What the tests expect, such as "[3,1]",
 * "Yes 1" or "6 tasks", is text that the page draws from its own state, so the two have to be
 * changed together.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { type School, startSchool } from '../school/server';
import { expect, test } from './client';

/** Shared pieces on a page of their own: see kit/page.tsx. */
test.describe.configure({ mode: 'default' });
// Several tests measure positions, and need a page this narrow: the pay table is wider than 320,
// and pulls run across nearly the whole width.
test.use({ viewport: { width: 320, height: 640 } });

/**
 * Set by beforeAll and read by the hooks and tests after it. Each worker has its own.
 */
let kit: School;
// biome-ignore lint/correctness/noEmptyPattern: the hook's form
test.beforeAll(async ({}, { parallelIndex }) => {
  const site = `dist/kit/${parallelIndex}`; // when tests are repeated, several workers make the page at once
  mkdirSync(site, { recursive: true });
  const bundle = ['--entry-file', 'tests/kit/page.tsx', '--bundle-output', `${site}/kit.js`, '--assets-dest', site];
  // This blocks until the bundle is written, and throws if the export fails, so no test runs on a
  // page that could not be built.
  execFileSync('npx', ['expo', 'export:embed', '--platform', 'web', '--dev', 'false', ...bundle], {
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
  });
  // The script stands after the root element, which must exist when it runs, and its address
  // matches the name given to the bundle above. The document itself doesn't scroll; lists and
  // tables scroll within it.
  writeFileSync(
    `${site}/index.html`,
    '<!DOCTYPE html><meta name="viewport" content="width=device-width"><title>Kit</title><style>html, body, #root { height: 100%; margin: 0; overflow: hidden } #root { display: flex }</style><div id="root"></div><script src="/kit.js"></script>',
  );
  // Only now is the folder complete, with its page and its script.
  kit = await startSchool({ site });
});
test.afterAll(() => kit.stop());
test.beforeEach(async ({ page }) => {
  // The clock has to be replaced before the page loads, or scripts could take hold of the real
  // timers first.
  await page.clock.install();
  await page.goto(kit.url);
});

test('several rows are ticked in a list; only Done counts', async ({ client, page }) => {
  const field = page.getByRole('combobox', { name: 'Select Student' });
  const tick = (name: string) => page.getByRole('checkbox', { name, exact: true }).click();
  await page.getByRole('tab', { name: 'Meeting' }).click();
  await client.choose({ 'Select Section': 'A' });
  // The pupils are ticked as 3, then 1, and both the field and the filter keep that order rather
  // than the order of the list.
  await field.click();
  await tick('Pupil 3 Berg');
  await tick('Pupil 1 Berg');
  await client.press('Done');
  await expect(field).toHaveText('Pupil 3 Berg, Pupil 1 Berg');
  await expect(page.getByText('[3,1]')).toBeVisible();

  // Escape closes the dialog without taking over its ticks: Pupil 7 was ticked, yet the filter
  // still holds 3 and 1.
  await field.click();
  await tick('Unselect All');
  await tick('Pupil 7 Berg');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('[3,1]')).toBeVisible();

  await field.click();
  // The earlier choice is cleared first, so the ids must come in the order of the list, from 1 to
  // 60, and not begin with 3.
  await tick('Unselect All');
  await tick('Select All');
  await client.press('Done');
  await expect(page.getByText(/^\[1,2,3,.*,60\]$/)).toBeVisible();
});

test('a row is pulled aside for its actions, by finger and by keyboard; its tab stays', async ({ client, page }) => {
  const rows = page.getByRole('button', { name: 'Actions' });
  await rows.first().waitFor();
  // The pull goes left, from 230 or so down to 60, and uncovers the actions.
  await client.swipe(250, 230, 200, 160, 110, 60);
  const approve = page.getByRole('button', { name: 'Approve' });
  /** It stands still, next to "Reject" and "Close" at the edge. */
  const opened = () => expect.poll(async () => (await approve.boundingBox())?.x).toBe(4);
  // The row may still be moving, so the place is asked for again until it is right. While the
  // button is missing there is no box, and undefined is simply asked again.
  await opened();
  await approve.click();
  // Any digit will do, as it depends on the layout which row lies under the finger. By keyboard
  // the first row is meant, so there the text is exactly "No 1".
  await expect(page.getByText(/^Yes \d$/)).toBeVisible();
  await expect(approve).toHaveCount(0); // closed again

  // Whoever taps in the same place again, even a little beside the arrow, closes the row and decides nothing.
  const arrow = (await rows.first().boundingBox())!;
  const tap = () => page.touchscreen.tap(arrow.x - 6, arrow.y + 22);
  await tap();
  await opened();
  await client.wait(400);
  await tap();
  await expect(approve).toHaveCount(0);
  // Still "Yes": had the second tap reached "Reject", the text would now begin with "No".
  await expect(page.getByText(/^Yes \d$/)).toBeVisible();

  // Enter opens the row, the first Tab leads to "Approve" and the second to "Reject", which the
  // last Enter presses.
  await rows.first().press('Enter');
  await opened();
  await page.keyboard.press('Tab');
  await expect(approve).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByText('No 1')).toBeVisible();
  // A locked row has nothing to pull for.
  await expect(rows.nth(1)).toHaveAttribute('aria-expanded', 'false');
});

test('a card is approved by pulling it off to the right, and in no other way', async ({ client, page }) => {
  await page.goto(`${kit.url}?cards`);
  await expect(page.getByText('Pupil 1')).toBeVisible();
  // A long pull to the left and a short one to the right, from 20 to 150, must both leave the card
  // undecided. The one that counts goes on to 300, nearly the full width.
  await client.swipe(300, 250, 150, 60, 5);
  await client.swipe(20, 60, 100, 150);
  await expect(page.getByText(/^Approved/)).toHaveCount(0);
  await client.swipe(20, 80, 160, 240, 300);
  await expect(page.getByText(/^Approved \d$/)).toBeVisible();
});

test('a list grows by a button; its rows change as far as the server lets them, and leave', async ({
  client,
  page,
}) => {
  await page.getByRole('tab', { name: 'Tasks' }).click();
  // Each page holds three tasks, so one press makes six. The second press fetches an empty page
  // with a page count of 0, and the button goes.
  await client.press('Show More');
  await expect(page.getByText('6 tasks')).toBeVisible();
  await client.press('Show More');
  await expect(page.getByRole('button', { name: 'Show More' })).toHaveCount(0);

  const names = page.getByText(/^Task \d$/);
  await expect(names).toHaveText(['Task 1', 'Task 2', 'Task 3', 'Task 4', 'Task 5', 'Task 6']);
  // The second box belongs to Task 2 as long as Task 1 is in the list.
  const status = page.getByRole('combobox').nth(1);
  // First what is chosen, then what remains once the server has answered. "Waiting" is refused, so
  // the box falls back to "Closed", the last status accepted.
  for (const [chosen, then] of [
    ['Closed', 'Closed'],
    ['Waiting', 'Closed'],
  ] as const) {
    await status.click();
    await page.getByRole('option', { name: chosen }).click();
    // The choice shows at once; the answer takes 1000 ms, which the wait below lets pass.
    await expect(status).toHaveText(chosen);
    await client.wait(1000);
    await expect(status).toHaveText(then);
  }
  await names.first().click();
  await expect(names).toHaveText(['Task 2', 'Task 3', 'Task 4', 'Task 5', 'Task 6']);
  // With Task 1 gone Task 2 is first, and has kept the status given to it above.
  await expect(page.getByRole('combobox').first()).toHaveText('Closed');
});

test('a wide table keeps its names in sight, also while somebody types', async ({ page }) => {
  await page.getByRole('tab', { name: 'Pay' }).click();
  const name = page.getByRole('cell', { name: /^Bartholomew/ });
  const due = page.getByRole('textbox', { name: /^Salary Due, Bartholomew/ });
  // The columns before this one are 50 + 120 + 5 × 100 = 670 wide together, more than twice the
  // viewport.
  await expect(due).not.toBeInViewport();
  await due.fill('150');
  await due.scrollIntoViewIfNeeded();
  for (const seen of [name, due]) await expect(seen).toBeInViewport({ ratio: 1 });
  const [left, right] = [(await name.boundingBox())!, (await due.boundingBox())!];
  // The column that stays must not lie over the field: the name has to end before the field
  // begins.
  expect(left.x + left.width).toBeLessThanOrEqual(right.x);
  // The last row holds the totals, where the typed 150 is added up.
  await expect(page.getByRole('row').last()).toContainText('150');

  // On a tablet held sideways everything stands side by side.
  await page.setViewportSize({ width: 1200, height: 800 });
  await expect(page.getByRole('cell', { name: '1', exact: true })).toBeInViewport({ ratio: 1 });
  await expect(due).toBeInViewport({ ratio: 1 });
});

test('six bars a person, large amounts and one below 0, can be told apart on a phone', async ({ page }) => {
  await page.getByRole('tab', { name: 'Pay' }).click();
  await page.getByRole('tab', { name: 'Graph View' }).click();
  await expect(page.getByRole('table')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'Ana Li, Basic 9800, Allowance 19600' })).toHaveAccessibleName(
    /Deduction 49000, Due -416.67$/,
  );
  // Neighbouring bars with the longest numbers: 41250.5 × 3 = 123751.5 for "Paid" and 41250.5 × 4
  // = 165002 for "Deduction".
  const amounts = await Promise.all(
    ['123751.5', '165002'].map(async (amount) => (await page.getByText(amount, { exact: true }).boundingBox())!),
  );
  expect(amounts[0]!.x + amounts[0]!.width).toBeLessThanOrEqual(amounts[1]!.x);
  // Text that is wider than its box would be cut off, though the boxes themselves don't overlap.
  const cut = await page.getByText('123751.5').evaluate((text) => text.scrollWidth > text.clientWidth);
  expect(cut).toBe(false);
});

test('what somebody has written is drawn, whatever it holds; none of it runs', async ({ page }) => {
  await page.getByRole('tab', { name: 'Letter' }).click();
  await expect(page.getByRole('heading', { name: 'Trip to the lake' })).toBeVisible();
  await expect(page.getByText('Bring boots, a map & café money. Win a prize, or see the plan.')).toBeVisible();
  // The words of the other two links stay as plain text, since their addresses are scripts.
  await expect(page.getByRole('link')).toHaveText(['the plan']);
  for (const name of ['The lake', 'A stamp']) await expect(page.getByRole('img', { name })).toBeVisible();
  await expect(page.getByText('For depth < 2 m, and x < y:')).toBeVisible();
  // Even the link that remains is no "a" element: it is found by its role alone.
  await expect(page.locator('#root').locator('script, iframe, svg, [onclick], [onerror], a')).toHaveCount(0);
  // Every script in the letter would set this name on the window, directly or through its parent.
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false);
});

test('an answer is chosen by a press and let go by the next, however it moves; a score has its verdict', async ({
  client,
  page,
}) => {
  await page.goto(`${kit.url}?answers`);
  // "toString" is no movement but a name that every plain object inherits, so looking it up among
  // the effects could find a function. The button must work all the same.
  for (const effect of ['bounce', 'flash', 'swing', 'toString']) {
    await client.press(effect);
    await expect(page.getByText(`${effect} true`)).toBeVisible();
    await client.wait(1000);
    await client.press(effect);
    await expect(page.getByText(`${effect} false`)).toBeVisible();
  }
  for (const told of ['You scored 30%', 'Congrats you scored 59.5%', 'Congrats you scored 60%'])
    await expect(page.getByText(told)).toBeVisible();
  // Two of the three scores are congratulated, but this line may appear for one only.
  await expect(page.getByText('You are the master')).toHaveCount(1);
});
