/*
 * What a phone's services would report is fed in through `device`, which calls a control on the
 * page's window, and the tests watch what the client shows, keeps and sends. The device token
 * links several of them: it is stored under `token` once the server has accepted it, so a stored
 * token means a registered one. The message readers are tested without a page.
 */
import type { Page } from '@playwright/test';
import { receivedMessage, silentMessage } from '../src/platform/pushMessages';
import { expect, test } from './client';

const add = 'v1/pushnotification/add';

/** What a phone's messaging service, store and update service would tell the client. */
const device = (page: Page, control: string, ...values: unknown[]) =>
  page.evaluate(([name, given]) => (window as any).device[name](...given), [control, values] as const);

test('a message shows under the school’s name while the client is open', async ({ client, page }) => {
  await client.signIn('teacher');
  await device(page, 'message', { id: '1', body: 'Lessons end at noon', data: {} });
  await expect(page.getByText('Veltmoor International School')).toBeVisible();
  await expect(page.getByText('Lessons end at noon')).toBeVisible();
});

test('what comes with a message is read where each system keeps it', () => {
  const sent = { body: 'Lessons end at noon', _badge: '3' };
  const content = { body: null, data: null };
  // Here the fields lie beside `aps` in the trigger's payload while `content.data` is null; in the
  // next message they lie in `content.data`.
  const ios = receivedMessage({ identifier: '1', content, trigger: { type: 'push', payload: { aps: {}, ...sent } } });
  const android = receivedMessage({ identifier: '1', content: { ...content, data: sent }, trigger: { type: 'push' } });
  const silent = silentMessage({ dataString: sent.body, ...sent });
  for (const { data } of [ios, android, silent]) expect(data).toMatchObject(sent);
});

test('the server knows the token in use, and only such a one is kept', async ({ client, page, school }) => {
  school.next(add, { status: 500 });
  await client.signIn('teacher');
  await expect.poll(() => school.asked(add)).toHaveLength(1);
  // Had the token been kept after the failed request, the next dashboard would take it for
  // registered and never try again.
  expect(await client.kept('token')).toBeNull();
  await client.open(); // the next dashboard tries again
  await expect.poll(() => client.kept('token')).toBeTruthy();
  // The second request is the one that succeeded, and its token is the one kept.
  expect(await client.kept('token')).toBe(school.asked(add)[1]!.fields.device_token);
  await device(page, 'renewToken', 'renewed');
  await expect.poll(() => client.kept('token')).toBe('renewed');
});

test('a phone restored from a backup is registered under its own token', async ({ client, page, school }) => {
  // Storage belongs to the address's origin, so a bare image from the same server lets the old
  // token be planted before the client starts.
  await page.goto(`${school.url}resize/1x1/blank.png`);
  await page.evaluate(() => localStorage.setItem('token', 'of the old phone'));
  await client.open();
  await page.getByLabel('USERNAME').fill('teacher');
  await page.getByLabel('PASSWORD', { exact: true }).fill('school');
  await client.press('LOGIN');
  // A token is already stored, but it isn't this phone's, so a registration must go out all the
  // same.
  await expect.poll(() => school.asked(add)).toHaveLength(1);
  await expect.poll(() => client.kept('token')).toBe(school.asked(add)[0]!.fields.device_token);
});

test('the bell adds up what is unread, also where the server counts in text', async ({ client, page, school }) => {
  const group = { type: 'Circular', obj: [] };
  // '2' and 3 have to give 5; joining them as text would give 23.
  const data = [
    { ...group, count: '2' },
    { ...group, type: 'Event', count: 3 },
  ];
  school.next('api/notifications/list', { reply: { success: 1, data } });
  await client.signIn('student');
  await expect(page.getByRole('button', { name: 'Notifications, 5' })).toBeVisible();
});

test('a newer version in the store is offered, and can wait', async ({ client, page }) => {
  await client.signIn('teacher');
  // The dashboard already stands when the version is announced, so the offer is looked for on the
  // next one built.
  await device(page, 'offerVersion', 'about:blank#store');
  await client.press('Menu');
  await client.press('Settings');
  await client.press('Select Language');
  await client.choose({ 'Select Language': 'English' }); // builds the dashboard anew
  const offer = page.getByRole('dialog', { name: 'Update Available' });
  await expect(offer).toBeVisible();
  await client.press(/later/i);
  await expect(offer).toBeHidden();
});
