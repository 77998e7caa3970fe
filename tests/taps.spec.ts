import type { Locator } from '@playwright/test';
import { type Client, expect, picture, test } from './client';

interface Tapped {
  by: string;
  open: (client: Client) => Promise<unknown>;
  /** What the first tap leaves, and so many of them: a later one takes one more away. */
  left: (client: Client) => Locator;
  many: number;
  /** What is tapped twice, unless it is the first of these. Something else comes under the finger meanwhile. */
  target?: (client: Client) => Locator;
}

const removes = ({ page }: Client) => page.getByRole('button', { name: /^Remove/ });

const TAPPED: Record<string, Tapped> = {
  'a news item': {
    by: 'admin',
    open: (client) => client.press('News'),
    left: ({ page }) => page.getByRole('button', { name: 'Delete' }),
    many: 2,
  },
  'an item of an order': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Inventory');
      await client.choose({ Stores: 'Main store' });
      for (let at = 0; at < 5; at++) await client.press('+ Add Item');
    },
    left: removes,
    many: 4,
  },
  'a topic of a lesson plan': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Lesson');
      for (let at = 0; at < 3; at++) await client.press(/Add Lesson Topic/);
    },
    left: removes,
    many: 3,
  },
  'a photo': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Homework');
      await client.attach('Gallery', [picture('1.png'), picture('2.png'), picture('3.png')]);
    },
    left: removes,
    many: 2,
  },
  'a pick list': {
    by: 'teacher',
    open: (client) => client.press('Homework'),
    target: ({ page }) => page.getByRole('combobox', { name: 'Select Stream/Department' }),
    left: ({ page }) => page.getByRole('listbox'),
    many: 1,
  },
};

/** From now on the page's clock stands still: whatever the machine needs for it, the next tap comes at once. */
const stopClock = async ({ page }: Client) => page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));

/** Taps where something stands now. */
async function tapper(target: Locator) {
  await target.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await target.boundingBox())!;
  return () => target.page().touchscreen.tap(x + width / 2, y + height / 2);
}

for (const [what, { by, open, left, many, target = (client: Client) => left(client).first() }] of Object.entries(
  TAPPED,
))
  test(`the second tap of a double one doesn’t press what has come under the finger: ${what}`, async ({ client }) => {
    await client.signIn(by);
    await open(client);
    await stopClock(client);
    const tap = await tapper(target(client));
    await tap();
    await client.wait(100);
    await expect(left(client)).toHaveCount(many);
    // Nor does the third of a quick triple one; whoever taps on is heard 0.4 s after the first.
    for (const pause of [100, 200]) {
      await tap();
      await client.wait(pause);
      await expect(left(client)).toHaveCount(many);
    }
    await tap();
    await expect(left(client)).toHaveCount(many - 1);
  });

test('whoever taps quickly on purpose is heard', async ({ client, page }) => {
  await client.signIn('admin');
  await client.press('Canteen');
  await stopClock(client);
  const sandwich = await tapper(page.getByRole('button', { name: 'Cheese sandwich +' }));
  const soup = await tapper(page.getByRole('button', { name: 'Vegetable soup +' }));
  for (const tap of [sandwich, sandwich, soup, sandwich]) await tap();
  await expect(page.getByRole('button', { name: /^Cart/ })).toHaveAccessibleName('Cart, 4');
});
