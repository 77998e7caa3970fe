import { olderLoginReply } from '../school/older';
import { expect, test } from './client';

const logIn = 'api/users/login_mobile';

test.describe('signing in', () => {
  test('takes the form to the dashboard and keeps the login', async ({ client, page, school }) => {
    await client.open();
    await page.getByLabel('USERNAME').fill('teacher');
    await page.getByLabel('PASSWORD', { exact: true }).fill('school');
    const button = page.getByRole('button', { name: /login/i });
    await button.click();
    // The second press comes straight after the first and is forced, so Playwright doesn't wait
    // for the button to be ready for it. The check below for exactly one request shows that an
    // impatient double press signs in once.
    await button.click({ force: true });
    await expect.poll(() => client.kept('data')).toContain('Berg');
    await client.wait(1000);
    await expect(page.getByLabel('USERNAME')).toBeHidden();

    const asked = school.asked(logIn);
    expect(asked).toHaveLength(1);
    // Comparing entries instead of the objects also fixes the order of the fields: username must
    // come before password, and no further field may be sent.
    expect(Object.entries(asked[0]!.fields)).toEqual([
      ['username', 'teacher'],
      ['password', 'school'],
    ]);
    expect(asked[0]!.headers).toMatchObject({ request_from: 'mobile' });
  });

  const refusals = [
    { what: 'a wrong password', mood: { refuse: 'Wrong username or password' }, says: 'Wrong username or password' },
    { what: 'a dead server', mood: { drop: true, always: true }, says: 'Some error occured, please retry' },
    { what: 'an error status', mood: { status: 500 }, says: 'Some error occured, please retry' },
    { what: 'a reply without a user', mood: { reply: { success: 1 } }, says: 'Some error occured, please retry' },
    {
      what: 'a role that has no place here',
      mood: { reply: { success: 1, data: { userRoles: { roles: 'sch_teacher' } } } },
      says: 'This User is Not allowed for Mobile App',
    },
    {
      what: 'a student who may not use the client',
      mood: { reply: { success: 1, data: { userRoles: { roles: 'SCH_STUDENT' }, StudentsRef: { is_mobile_app: 0 } } } },
      says: 'This User is Not allowed for Mobile App',
    },
  ];
  for (const { what, mood, says } of refusals) {
    test(`${what} is told, and the form stays`, async ({ client, page, school }) => {
      // The mood has to be queued before the form is sent, since it shapes the reply to that
      // request. A refusal with words of its own is shown in those words, while a dropped
      // connection, a 500 and a success without a user share one general message.
      school.next(logIn, mood);
      await client.open();
      await page.getByLabel('USERNAME').fill('teacher');
      await page.getByLabel('PASSWORD', { exact: true }).fill('secret');
      await page.getByLabel('PASSWORD', { exact: true }).press('Enter');
      await expect(client.alert('Login Failed')).toContainText(says);
      await page.getByRole('button', { name: 'OK' }).click();
      // The pause gives a late change of scene time to show itself. After it the button must still
      // read as login, the username must still be there and nothing may have been stored.
      await client.wait(2500);
      await expect(page.getByRole('button', { name: /login/i })).toHaveText(/login/i);
      await expect(page.getByLabel('USERNAME')).toHaveValue('teacher');
      expect(await client.kept('data')).toBeNull();
    });
  }

  test('a server that is too slow counts as dead', async ({ client, page, school }) => {
    // The function that hold returns is dropped here, so nothing in this test ever releases the
    // answer.
    school.hold(logIn);
    await client.open();
    await page.getByLabel('USERNAME').fill('teacher');
    await page.getByLabel('PASSWORD', { exact: true }).fill('school');
    await page.getByRole('button', { name: /login/i }).click();
    // The request must have reached the server before time is moved on; otherwise the ten seconds
    // could pass before the client began to wait for an answer.
    await expect.poll(() => school.asked(logIn)).toHaveLength(1);
    await client.wait(10_000);
    await expect(client.alert('Login Failed')).toContainText('Some error occured, please retry');
  });

  test('needs both fields; the password can be shown', async ({ client, page, school }) => {
    await client.open();
    const password = page.getByLabel('PASSWORD', { exact: true });
    await page.getByLabel('USERNAME').fill('teacher');
    await page.getByRole('button', { name: /login/i }).click();
    await expect(client.alert('Enter username and password')).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();
    // The missing password is caught in the client, so no request goes out.
    expect(school.asked(logIn)).toHaveLength(0);

    await expect(password).toHaveAttribute('type', 'password');
    await page.getByLabel('Show password').click();
    await expect(password).not.toHaveAttribute('type', 'password');
    await page.getByLabel('Hide password').click();
    await expect(password).toHaveAttribute('type', 'password');
  });

  test('staff of other roles work as administrators', async ({ client, page, school }) => {
    // The role is changed in the server's world before signing in, so the reply carries 'HOD', and
    // the client is expected to keep 'SCH_ADMIN' in its place.
    school.world.users.find((user) => user.username === 'admin')!.role = 'HOD';
    await client.open();
    await page.getByLabel('USERNAME').fill('admin');
    await page.getByLabel('PASSWORD', { exact: true }).fill('school');
    await page.getByRole('button', { name: /login/i }).click();
    // Until the login is stored, kept gives null. The '{}' and the optional access then yield
    // undefined, so the poll tries again where it would otherwise throw.
    await expect
      .poll(async () => JSON.parse((await client.kept('data')) ?? '{}').data?.userRoles.roles)
      .toBe('SCH_ADMIN');
  });
});

test('losing the network shows a notice until it is back', async ({ client, page, context }) => {
  await client.open();
  await expect(page.getByLabel('USERNAME')).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByRole('alert')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a forgotten password can be asked for once the address is known', async ({ client, page, school }) => {
  await client.open();
  await page.getByText('Forgot Password ?').click();
  const address = page.getByRole('textbox', { name: /mail/i });
  const send = page.getByRole('button', { name: /password/i });

  await address.fill('nobody@veltmoor.example');
  // Leaving the field is what asks the server about the address, with no button pressed. This is
  // the first of the two checks counted further down.
  await address.blur();
  await expect(page.getByRole('status')).toContainText('not known');

  // One press is enough: it leaves the field as well, which is no second question.
  const check = 'api/users/checkemailforgotpassword';
  await address.fill('teacher@veltmoor.example');
  // The delayed 500 is for the check of the second address. Pressing the button also takes the
  // focus from the field, so two triggers fall together, yet the total may rise only from one to
  // two. As that check fails, no reset may be requested.
  school.next(check, { status: 500, wait: 300 });
  await send.click();
  await expect(page.getByRole('status')).toContainText('Error Occured');
  expect(school.asked('api/users/forgot')).toEqual([]);
  expect(school.asked(check)).toHaveLength(2);
  await send.click();
  await expect(page.getByRole('status')).toContainText('Reset Password link sent to your mail ID.');

  // The address has passed its check by now, so this failure strikes the reset request itself and
  // must be reported as well.
  school.next('api/users/forgot', { status: 500 });
  await send.click();
  await expect(page.getByRole('status')).toContainText('Error Occured');
  await page.getByRole('status').getByRole('button').click();

  // Whoever turns back is told nothing of an address that isn't asked for any more.
  await address.fill('');
  // The wait is set up before Back is pressed, because a response that arrived earlier would be
  // missed. Once it has come, the half second leaves time for a notice that must not appear.
  const answer = page.waitForResponse(/checkemail/);
  await client.press('Back');
  await answer;
  await client.wait(500);
  await expect(page.getByRole('status')).toHaveCount(0);
});

test('the earlier client’s login is none here', async ({ client, page, school }) => {
  const { world, url } = school;
  const login = olderLoginReply(world.users.find(({ username }) => username === 'teacher')!, world, url);
  // An init script runs before the page's own scripts, so the older login is in storage when the
  // client first looks. It must therefore be added before open. The login form showing up proves
  // that the stored entry was not accepted.
  await page.addInitScript((data) => localStorage.setItem('data', data), JSON.stringify(login));
  await client.open();
  await expect(page.getByLabel('USERNAME')).toBeVisible();
});
