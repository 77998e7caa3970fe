/*
 * Checks what holds for the client as a whole: signing in and out, what stays in the browser's
 * storage, the language, the profile and a failing network. The long first test is one session,
 * and its steps build on each other. The shorter ones prepare a reply, the storage or the network
 * before the client opens or signs in, so that the first requests already meet it.
 */
import { loginReply } from '../../school/entrance';
import { expect, test } from '../client';
import { signedOutIsSignedOut } from '../tabs';

const PATH = 'v1/users/login';

test('signing in, reading a notification, another language, signing out', async ({ client, page, school }) => {
  await client.open();
  school.next(PATH, { refuse: 'Wrong username or password' });
  await page.getByRole('button', { name: /login/i }).click();
  await expect(page.getByText('Wrong username or password')).toBeVisible();
  // An empty form is sent as it is; the refusal comes from the school and not from a check in the
  // client.
  expect(Object.entries(school.asked(PATH)[0]!.fields)).toEqual([
    ['username', ''],
    ['password', ''],
  ]);
  expect(await client.kept('data')).toBeNull();

  await page.getByLabel('USERNAME').fill('student');
  await page.getByLabel('PASSWORD', { exact: true }).fill('school');
  // Who names no user has let nobody in.
  school.next(PATH, { reply: { success: 1, message: 'Welcome back', data: {} } });
  await page.getByLabel('PASSWORD', { exact: true }).press('Enter');
  await client.read('Error Occured');
  // The reply claims success but has no user in it. Nothing may be kept, or the next start would
  // take it for a login.
  expect(await client.kept('data')).toBeNull();
  await page.getByLabel('PASSWORD', { exact: true }).press('Enter');
  await page.getByLabel('Menu').waitFor();
  // Nobody is signed in yet, so the header has to be absent, not merely empty.
  expect(school.asked(PATH).at(-1)!.headers).not.toHaveProperty('x-access-token');

  await page.getByRole('button', { name: /^Notifications/ }).click();
  await page
    .getByRole('button', { name: /\(\d+\)/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Unread' }).first().click();
  await expect.poll(() => school.asked('api/notifications/view').length).toBe(1);
  await page.goBack(); // the device's own leads one step back, the arrow to the dashboard
  await expect.poll(async () => (await client.scene()).name).toBe('notificationDetail');
  await client.press('Back');

  await client.press('Menu');
  await client.press('Settings');
  await client.press('Select Language');
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: /Hindi/ }).click();
  await page.getByRole('button', { name: 'प्रोफ़ाइल' }).click();
  await expect(page.getByText('विद्यार्थी', { exact: true })).toBeVisible();
  await expect(page.getByText('पिता', { exact: true })).toBeVisible();

  // Opening the client anew shows that the login outlasts the page: the menu is there without
  // signing in again.
  await client.open();
  await client.press('Menu');
  await client.press('LOG OUT');
  await expect(page.getByLabel('USERNAME')).toBeVisible();
  expect(await client.kept('data')).toBeNull();
});

test('a student’s profile shows the family as far as the server knows it', async ({ client, page, school }) => {
  // The reply has the father's name and nothing else, yet the address still appears, so the
  // profile must not depend on this reply for it.
  school.next('v1/users/getStudentProfile', { reply: { data: { studentData: { father_name: 'Jonas Lind' } } } });
  await client.signIn('student');
  await client.press('Profile');
  await expect(page.getByText('Jonas Lind').first()).toBeVisible();
  await page.getByRole('radio', { name: 'Address' }).click();
  await expect(page.getByText('12 Harbour Street')).toBeVisible();
});

test('the current client’s login is none here', async ({ client, page, school }) => {
  const { world, url } = school;
  const login = loginReply(world.users.find(({ username }) => username === 'teacher')!, world, url);
  // The script runs before any of the page's own, so the foreign login is already in the storage
  // when the client first looks.
  await page.addInitScript((data) => localStorage.setItem('data', data), JSON.stringify(login));
  await client.open();
  await expect(page.getByLabel('USERNAME')).toBeVisible();
});

test('a network that comes and goes is told of once, until that is read', async ({ client, context }) => {
  await client.signIn('teacher');
  const told = client.alert('Network Unavailable');
  const lose = async () => {
    await context.setOffline(true);
    await expect(told).toHaveCount(1);
    await context.setOffline(false);
  };
  // Two losses in a row leave one notice, not two. Only after Retry has closed it may the third
  // loss bring it up again.
  await lose();
  await lose();
  await client.press('Retry');
  await expect(told).toHaveCount(0);
  await lose();
});

test('a dashboard opens while the school’s logo hangs and no notifications can be counted', async ({
  client,
  page,
  school,
}) => {
  // The handler neither answers nor passes the request on, so the logo stays pending for as long
  // as the page is open.
  await page.route(/logo/, () => {});
  school.next('api/notifications/list', { status: 500 });
  await client.signIn('student');
  await client.press('Profile');
  await expect(page.getByRole('heading', { name: 'Profile' })).toBeVisible();
});

signedOutIsSignedOut();
