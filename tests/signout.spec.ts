/*
 * Checks how a login ends: by signing out, by expiring on the server, and with two tabs sharing
 * the same browser storage. The tests hold back or replace the server's answers to set the order
 * of events, then look at the storage, the alerts and the requests made. Throughout, an old login
 * must be able to end without taking a newer one with it.
 */
import { expect, test } from './client';
import { secondTab, signedOutIsSignedOut, signInAs, signOut } from './tabs';

const add = 'v1/pushnotification/add';
const remove = 'v1/pushnotification/remove';

test('signing out takes back this device’s token and leaves nothing for the next user', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('parent');
  // The token is stored some time after signing in. Signing out earlier would leave nothing to
  // take back.
  await expect.poll(() => client.kept('token')).toBeTruthy();
  // The inner quotes are part of the stored text, and the logout request further down is expected
  // to carry them unchanged.
  await page.evaluate(() => localStorage.setItem('Login_String', '"GR3000_1"'));
  await client.press('Menu');

  // Without the server the user stays.
  school.next(remove, { status: 500 });
  await client.press('LOG OUT');
  await client.read('Error Occured');
  // The login is still stored, so the user can try again.
  expect(await client.kept('data')).toBeTruthy();

  await client.press('LOG OUT');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  // Index 1 is the second attempt, after the one that failed. It has to name the very token that
  // was registered at sign-in.
  expect(school.asked(remove)[1]!.fields.device_token).toBe(school.asked(add)[0]!.fields.device_token);
  // Polled because this request may still be on its way when the login form appears.
  await expect.poll(() => school.asked('api/users/logout').at(-1)?.fields).toEqual({ login_string: '"GR3000_1"' });
  // The key is passed along as the message, so a failure names what was left behind.
  for (const key of ['data', 'token', 'sibling', 'Login_String']) expect(await client.kept(key), key).toBeNull();
});

test('a stored login without a user can be ended', async ({ client, page }) => {
  // Storage belongs to an origin, so a plain image from the same server is opened first. That way
  // the broken login is in place before the app starts.
  await page.goto(`${client.school.url}resize/1x1/blank.png`);
  await page.evaluate(() => localStorage.setItem('data', '{"accessToken":"1","access":"2"}'));
  await client.open();
  await expect(page.getByRole('progressbar')).toBeHidden();
  await client.press('Menu');
  await client.press('LOG OUT');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  expect(await client.kept('data')).toBeNull();
});

test('a login that the server no longer knows can only be ended, whoever is the first to hear of it', async ({
  client,
  page,
  school,
}) => {
  // Marked to apply to every request for its path, as a login that has expired stays so.
  const expired = { reply: { success: 0, type: 'session_expire' }, always: true };
  const probe = 'api/schooladmindashboard/getSemesterDetailWithinInstitute';
  // Holds the answer back until the returned function is called, so one request reports the expiry
  // long after another has.
  const answer = school.hold(probe, expired);
  school.next('api/admissions/getStudentFromParentID', expired);
  await client.signIn('parent');
  await expect(client.alert('Session Was Expired')).toHaveCount(1);
  // Set up before the answer is released, or the response could pass unseen.
  const late = page.waitForResponse((response) => response.url().endsWith(probe));
  answer();
  await late;
  await client.press('Close');
  // Closing the alert doesn't bring the user back to work: now Logout is the only button, and
  // going back in the browser doesn't get rid of it either.
  await expect(client.alert('Session Was Expired').getByRole('button')).toHaveText(['Logout']);
  await page.goBack();
  await client.press('Logout');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  // The server no longer knows this login, so it isn't asked to take back the token.
  expect(school.asked(remove)).toEqual([]);
});

signedOutIsSignedOut();

test('a tab that comes to its form late leaves alone who has signed in in another one', async ({ client, page }) => {
  await client.open();
  const other = await secondTab(client);
  // Has to come before the page loads, so that the app's timers run on the clock the test can
  // move.
  await other.page.clock.install();
  await other.page.goto(client.school.url);
  // The second tab is now at its opening logo, having found nobody signed in. The first tab signs
  // in before the form replaces it.
  await other.page.getByLabel('Logo').waitFor();
  await signInAs('teacher', client);
  await other.wait(4000);
  await expect(other.page.getByLabel('USERNAME')).toBeVisible();
  await expect(page.getByText('You are signed out.')).toBeHidden();
  expect(await client.kept('data')).toBeTruthy();
});

test('a closed tab tells what it has to tell once its user is back, and doesn’t end the new login for the old one', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  const other = await secondTab(client);
  await other.open();
  // Keeps the first tab's request open while both tabs sign out, so its failure comes when no user
  // is there to be told.
  const failed = school.hold(remove, { status: 500 });
  await signOut(client);
  await signOut(other);
  await expect(page.getByText('You are signed out.')).toBeVisible();
  const answer = page.waitForResponse((response) => response.url().endsWith(remove));
  failed();
  await answer;
  await client.wait(1000);
  await page.keyboard.press('Escape');
  await signInAs('teacher', other);
  // The first tab shows the failure only now, after the same user has signed in again through the
  // other tab.
  await client.read('Error');
  await page.goBack(); // closes the menu

  // Makes the login held by both tabs unknown to the server, so each of them meets the expiry on
  // its next request.
  school.world.users.find(({ username }) => username === 'teacher')!.accessToken = 'another';
  for (const tab of [client, other]) {
    await tab.press('Homework');
    await expect(tab.alert('Session Was Expired')).toBeVisible();
  }
  await other.press('Logout');
  await signInAs('teacher', other);
  // This alert still belongs to the old login. Since the tabs share their storage, ending it
  // carelessly would wipe out the one just made in the other tab.
  await client.press('Logout');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByText('You are signed out.')).toBeHidden();
  expect(await client.kept('data')).toBeTruthy();
});

test('an expired login is told by whatever meets it, and is no news to who signs out', async ({
  client,
  page,
  school,
}) => {
  // Unlike the expired answer used earlier, this one serves a single request, so the steps after
  // it work normally.
  const expired = { reply: { success: 0, type: 'session_expire' } };
  await client.signIn('principal');
  for (const [path, step] of [
    ['api/users/getOneAssignPermissionsOfSpecificModule', 'Circular'],
    ['api/institutiondetails/getInstituteDetailsForPrinciple', 'Institutes'],
  ] as const) {
    // The expiry comes with a 401 here and must still be recognised, not shown as a general
    // failure or an empty list.
    school.next(path, { ...expired, status: 401 });
    await client.press(step);
    await expect(client.alert('Session Was Expired')).toBeVisible();
    await expect(page.getByText('No Record Found')).toHaveCount(0);
    await client.press('Close');
    await client.press('Back');
  }
  await client.press('Menu');
  // Both requests of a sign-out report the expiry. The user wants to leave anyway, so it goes
  // through without an alert, whereas a status 500 keeps the user signed in.
  school.next(remove, expired);
  school.next('api/users/logout', expired);
  await client.press('LOG OUT');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
