/*
 * Walks signed-in users through their notifications in a browser, and checks the wording functions
 * on literal input. The browser tests sign in as a role, press through the scenes and compare the
 * page with what the school was asked. A reply prepared with school.next has to be set before the
 * press that sends the request. The last test touches no page.
 */
import { cardText, groupText, plainText } from '../src/shell/notifications/words';
import { expect, test } from './client';

test('what the school has told is grouped, opened, and read from then on', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press(/^Notifications/);
  await expect(page.getByRole('button', { name: 'SCHOOL EVENT (1)' })).toBeVisible();
  await client.press('CIRCULAR (1)');
  await expect(page.getByText('The winter term ends on Friday \n ➢ lessons stop at noon.')).toBeVisible();
  await expect(page.getByLabel('Not read yet')).toHaveCount(1);

  // A circular leads to the circulars, as the user's own tile does.
  await client.press(/Winter term/);
  await expect(page.getByRole('heading', { name: 'Circular' })).toBeVisible();
  await client.press('Back');
  await client.press('Back');

  await expect(page.getByRole('button', { name: 'CIRCULAR (0)' })).toBeVisible();
  expect(school.asked('api/notifications/view')).toHaveLength(2);
  await client.press('Back');
  await expect(page.getByRole('button', { name: 'Notifications, 1' })).toBeVisible();
});

test('nobody is left alone with a failed or an empty list', async ({ client, page, school }) => {
  await client.signIn('security');
  await expect(page.getByRole('button', { name: 'Notifications, 2' })).toBeVisible();
  // The failure serves one request, so Retry already gets the real list. The empty reply further
  // down is set with always, so a repeated request can't bring the records back.
  school.next('api/notifications/list', { status: 500 });
  await client.press(/^Notifications/);
  await expect(page.getByText('Error Occured')).toBeVisible();
  await client.press('Retry');
  await expect(page.getByRole('button', { name: 'CIRCULAR (1)' })).toBeVisible();
  await client.press('Back');
  school.next('api/notifications/list', { reply: { success: 1, data: {} }, always: true });
  await client.press(/^Notifications/);
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('only a circular of somebody who has circulars leads on', async ({ client, page }) => {
  await client.signIn('security');
  await client.press(/^Notifications/);
  await client.press('CIRCULAR (1)');
  await client.press(/Winter term/);
  expect((await client.scene()).name).toBe('notificationDetail');
  await client.press('Back');
  await client.press('SCHOOL EVENT (1)');
  await expect(page.getByText('Open day')).toBeVisible();
  // The event's text is there but is no button, so pressing it can't lead anywhere.
  await expect(page.getByRole('button', { name: /Open day/ })).toHaveCount(0);
});

test('a notification is text, whatever marks it holds', () => {
  expect(cardText(null)).toBe('');
  // Just the first dash becomes a line with an arrow, and just the first opening and closing
  // paragraph marks go; the second pair stays as visible text.
  expect(cardText('<p>One - two - three</p><p>Four</p>')).toBe('One \n \u27A2 two - three<p>Four</p>');
  expect(cardText('Homework- Reading, due on 2027-01-12')).toBe('Homework\n \u27A2 Reading, due on 2027-01-12');
  // The dashes inside a date have no space after them and stay as they are.
  expect(cardText('Due on 2027-01-12.')).toBe('Due on 2027-01-12.');
  expect(plainText('<p>One<br/>two</p><img src=x onerror=alert(1)')).toBe('Onetwo');
  expect(plainText(undefined)).toBe('');
  // One underscore is replaced, the second stays. The doubled and trailing spaces don't matter to
  // the role queries above, which normalise white space.
  expect(groupText('fee_due_soon', '2')).toBe('FEE DUE_SOON  (2) ');
});
