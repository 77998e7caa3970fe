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

test('a phone’s own buttons cover nothing that can be pressed', async ({ client, page }) => {
  const device = await page.context().newCDPSession(page);
  const insets = { top: 32, bottom: BUTTONS };
  await device.send('Emulation.setSafeAreaInsetsOverride' as any, { insets } as any);
  await client.signIn('teacher');
  for (const [name, step, last] of scenes) {
    await step(page);
    await last(page).scrollIntoViewIfNeeded();
    const { y, height } = (await last(page).boundingBox())!;
    expect.soft(y + height, name).toBeLessThanOrEqual(844 - BUTTONS);
  }
});
