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

test('nobody is left alone with an empty or a failed list', async ({ client, page, school }) => {
  school.world.notifications.length = 0;
  await client.signIn('security');
  await client.press(/^Notifications/);
  await expect(page.getByText('No Record Found')).toBeVisible();
  await client.press('Back');
  school.next('api/notifications/list', { status: 500, always: true });
  await client.press(/^Notifications/);
  await expect(page.getByText('No Record Found')).toBeVisible();
});
