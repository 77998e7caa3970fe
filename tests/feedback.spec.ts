/*
 * Follows two ways to reach the school: feedback handed to the device's mail program, and a live
 * chat shown in a frame. No mail program is really opened; window.open is replaced by a recorder,
 * and handedOn reads its list. Settings are given through withSettings before signing in, and the
 * tests cover builds with and without them.
 */
import type { Page } from '@playwright/test';
import { expect, pdf, picture, test, withSettings } from './client';

/** What the page hands to other programs of the device. */
const handedOn = (page: Page) => page.evaluate(() => (window as any).handedOn as string[]);

test('feedback goes to the mail program, and its files stay where they were put', async ({ client, page }) => {
  await withSettings(page, { feedbackAddress: 'ideas@veltmoor.example' });
  // Runs in the page before the app's own scripts, so it has to be registered before signIn. Each
  // page load starts an empty list.
  await page.addInitScript(() => {
    const addresses: string[] = [];
    Object.assign(window, { handedOn: addresses, open: (address: string) => void addresses.push(address) });
  });
  await client.signIn('parent');
  await client.press('Menu');
  await client.press('Feed back');
  await page.getByPlaceholder('Description').fill('More trees & shade,\nplease');
  await page.getByPlaceholder('Email ID').fill('ann@veltmoor.example');
  await client.press('SUBMIT');
  const text = 'More trees & shade,\nplease\n\nEmail ID ann@veltmoor.example';
  // Unencoded, the ampersand in the text would end the body and start another mail parameter.
  const mail = `mailto:ideas@veltmoor.example?subject=Feedback&body=${encodeURIComponent(text)}`;
  await expect.poll(() => handedOn(page)).toEqual([mail]);

  await client.attach('Camera', [picture('taken.png')]);
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(1);
  const taken = await page.getByRole('button', { name: /^Remove/ }).getAttribute('aria-label');
  await client.attach('Gallery', [picture('one.png'), picture('two.png')]);
  await client.attach('Document', [pdf('plan.pdf')]);
  const tiles = page.getByRole('button', { name: /^Remove/ });
  await expect(tiles).toHaveCount(4);
  // The later gallery pictures go ahead of the one from the camera, and the document comes last,
  // so the photo is now third.
  await expect(tiles.nth(2)).toHaveAccessibleName(taken!);
  await expect(tiles.nth(3)).toHaveAccessibleName('Remove plan.pdf');
  await tiles.first().click();
  await expect(tiles).toHaveCount(3);

  await client.press('SUBMIT');
  await expect(client.alert('attach them in your mail program')).toBeVisible();
  // A mailto address carries no files here, so the person is told first and nothing more is handed
  // on until OK.
  expect(await handedOn(page)).toHaveLength(1);
  await client.press('OK');
  await expect.poll(() => handedOn(page)).toEqual([mail, mail]);
  await expect(tiles).toHaveCount(3);
  await expect(page.getByPlaceholder('Email ID')).toHaveValue('ann@veltmoor.example');
});

test('a build that names nobody for feedback says so and keeps what was typed', async ({ client, page }) => {
  await client.signIn('student');
  await client.press('Menu');
  await client.press('Feed back');
  await page.getByPlaceholder('Description').fill('Hello');
  await client.press('SUBMIT');
  await client.read('Your school takes no feedback here.');
  await expect(page.getByPlaceholder('Description')).toHaveValue('Hello');
});

test('the live chat opens with the school’s account, and only where all of that is known', async ({ client, page }) => {
  const account = { licence: '12345678', clientId: 'ab12', redirectUrl: 'https://veltmoor.example:8443/' };
  await page.route('https://chat.example/**', (route) => route.fulfill({ body: 'How can we help?' }));
  await withSettings(page, { page: 'https://chat.example/talk', ...account });
  await client.signIn('teacher');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Chat Support');
  await expect(page.frameLocator('iframe').getByText('How can we help?')).toBeVisible();
  const address = new URL((await page.getByTitle('Chat Support').getAttribute('src'))!);
  // An exact match, so no further parameter may go to the chat.
  expect(Object.fromEntries(address.searchParams)).toEqual({
    license: account.licence,
    client_id: account.clientId,
    redirect_uri: account.redirectUrl,
  });

  // The route on the app's index script is taken off before settings are given again, now without
  // the chat's page.
  await page.unroute(/\/index-\w+\.js$/);
  await withSettings(page, account);
  await client.signIn('teacher');
  await client.press('Menu');
  await client.press('View More');
  // Waiting for a neighbouring button proves that the menu is drawn; without it, a count of 0
  // would pass on an empty screen.
  await expect(page.getByRole('button', { name: 'Arrival & Departure' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Chat Support' })).toHaveCount(0);
});
