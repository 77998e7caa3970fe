/*
 * Checks how the side menu opens and closes by swipe and by the browser's back, and what a login
 * with fewer screens finds in it. The first test takes the menu as open while its Settings button
 * is in view and as closed once that button is gone from the page.
 */
import { expect, test } from './client';

test('a student’s homework sits beside the menu, which a swipe pulls in and out', async ({ client, page }) => {
  await client.signIn('student');
  await client.press('Homework');
  await expect(page.getByText('No Record Found')).toBeVisible();
  const settings = page.getByRole('button', { name: 'Settings' });

  await client.swipe(250, 300, 380); // too far from the edge
  await expect(settings).toHaveCount(0);
  await client.swipe(20, 100, 250);
  await expect(settings).toBeInViewport();
  await client.swipe(380, 300, 100);
  await expect(settings).toHaveCount(0);

  // Going back while the menu is open closes just the menu: Homework and its empty list stay
  // underneath.
  await client.swipe(20, 100, 250);
  await page.goBack();
  await expect(settings).toHaveCount(0);
  await expect(page.getByText('No Record Found')).toBeVisible();

  await client.swipe(20, 100, 250);
  await settings.click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await client.press('Back');
  await expect(page.getByRole('heading', { name: 'Homework' })).toBeVisible();
  await expect(settings).toHaveCount(0);
});

test('who has no further screens is offered none', async ({ client, page }) => {
  await client.signIn('security');
  await client.press('Menu');
  await expect(page.getByRole('button', { name: 'Settings' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'View More' })).toHaveCount(0);
});
