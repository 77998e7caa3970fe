/*
 * Steps for tests in which two tabs of one browser are open, and one whole test made of them,
 * which a test file runs by calling `signedOutIsSignedOut`. A second tab shares the browser
 * context of the first, and so signing in or out in one is felt in the other.
 */
import { Client, expect, test } from './client';

/** Two tabs of one browser share what the device keeps. */
export const secondTab = async ({ page, school, older }: Client) =>
  new Client(await page.context().newPage(), school, older);

export async function signOut(client: Client) {
  await client.press('Menu');
  await client.press('LOG OUT');
}

/** By the form, which the current client leaves after a second. */
export async function signInAs(username: string, client: Client) {
  const password = client.page.getByLabel('PASSWORD', { exact: true });
  await client.page.getByLabel('USERNAME').fill(username);
  await password.fill('school');
  await password.press('Enter');
  // The second that the form stays open is counted only once the device has kept the sign-in.
  await expect.poll(() => client.kept('data')).toBeTruthy();
  await client.wait(1000);
  await client.page.getByLabel('Menu').waitFor();
}

/** The same in both clients. */
export const signedOutIsSignedOut = () =>
  test('who signs out in one tab finds the others closed, and what was written there once they are back', async ({
    client,
    page,
  }) => {
    await client.signIn('teacher');
    await client.press('Menu');
    await client.press('Feed back');
    const words = page.getByPlaceholder('Description');
    await words.fill('More trees');
    await client.press('SUBMIT');
    const alert = client.alert(/./);
    await expect(alert).toBeVisible();

    const other = await secondTab(client);
    await other.open();
    await signOut(other);
    const closed = page.getByText('You are signed out.');
    await expect(closed).toBeVisible();
    await expect(words).toBeHidden();
    await expect(alert).toBeHidden();
    // Neither Escape nor going back may bring the hidden form into view again.
    await page.keyboard.press('Escape');
    await page.goBack();
    await expect(page.getByRole('button')).toHaveText(['LOGIN']);

    await signInAs('teacher', other);
    await expect(closed).toBeHidden();
    // Both the open alert and the typed words have survived the other tab's signing out and in.
    await expect(alert).toBeVisible();
    await expect(words).toHaveValue('More trees');

    await signOut(other);
    await client.press('LOGIN');
    await client.passPicture();
    await expect(page.getByLabel('USERNAME')).toBeVisible();
  });
