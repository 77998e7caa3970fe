/*
 * Checks that the phone's own bars and camera cover none of the controls looked at here. Each test
 * lays safe-area insets over the page, signs in as a teacher and compares the bounding boxes of
 * controls with the edges that remain free. The insets are set before signing in, so the scenes
 * are laid out with them from the start.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './client';

/** The height of the system's three buttons, which lie over the foot of the page. */
const BUTTONS = 48;

/** What a teacher sees on the way to homework, and what must lie above the buttons there, scrolled up as far as it goes. */
const scenes: [
  name: string,
  step: (page: Page) => Promise<unknown>,
  last: (page: Page) => ReturnType<Page['locator']>,
][] = [
  ['dashboard', async () => {}, (page) => page.getByRole('button').last()],
  [
    'form',
    (page) => page.getByRole('button', { name: 'Homework', exact: true }).click(),
    (page) => page.getByRole('button', { name: 'SUBMIT' }),
  ],
  [
    'list',
    (page) => page.getByRole('tab', { name: 'VIEW' }).click(),
    (page) => page.getByRole('button', { name: /^FILTER/ }),
  ],
];

/** Gives the page a phone's margins. */
async function lay(page: Page, insets: { top?: number; bottom?: number; left?: number; right?: number }) {
  // The override goes through the DevTools protocol, which Playwright offers for Chromium-based
  // browsers only. The casts get round the typed list of commands.
  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setSafeAreaInsetsOverride' as any, { insets } as any);
}

test('a phone’s own buttons cover nothing that can be pressed', async ({ client, page }) => {
  await lay(page, { top: 32, bottom: BUTTONS });
  await client.signIn('teacher');
  // The scenes build on one another: 'list' presses a tab of the page that 'form' opened, so their
  // order matters.
  for (const [name, step, last] of scenes) {
    await step(page);
    await last(page).scrollIntoViewIfNeeded();
    const { y, height } = (await last(page).boundingBox())!;
    // On a page 844 high the buttons begin at 844 - 48 = 796. A soft check notes a failure under
    // the scene's name and lets the remaining scenes run.
    expect.soft(y + height, name).toBeLessThanOrEqual(844 - BUTTONS);
  }
});

test('a pick list for which there is just room above the edge, but not above the buttons, opens upwards', async ({
  client,
  page,
}) => {
  await lay(page, { top: 32, bottom: BUTTONS });
  await client.signIn('teacher');
  await client.press('Homework');
  await page.getByRole('combobox', { name: 'Select Stream/Department' }).click();
  const list = page.getByRole('listbox');
  const end = async () => {
    const { y, height } = (await list.boundingBox())!;
    return y + height;
  };
  // The page is cut to end 24 below the list. If the list ends at 500, the page ends at 524 and
  // the buttons begin at 476, so a list opening downwards would fit the page but lie 24 under the
  // buttons.
  const foot = Math.ceil(await end()) + BUTTONS / 2;
  await page.setViewportSize({ width: 390, height: foot });
  // The list is placed anew some time after the resize, hence the poll. Opening upwards must not
  // push it under the 32 at the top either, as the next check makes sure.
  await expect.poll(end).toBeLessThanOrEqual(foot - BUTTONS);
  expect((await list.boundingBox())!.y).toBeGreaterThanOrEqual(32);
});

test('on a phone held sideways, nothing lies under the buttons and the camera beside it', async ({ client, page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await lay(page, { left: 30, right: BUTTONS });
  await client.signIn('teacher');
  const menu = (await page.getByRole('button', { name: 'Menu' }).boundingBox())!;
  const bell = (await page.getByRole('button', { name: /^Notifications/ }).boundingBox())!;
  const tile = (await page.getByRole('button', { name: 'Homework', exact: true }).boundingBox())!;
  expect(menu.x).toBeGreaterThanOrEqual(30);
  for (const { x, width } of [bell, tile]) expect(x + width).toBeLessThanOrEqual(844 - BUTTONS);
});
