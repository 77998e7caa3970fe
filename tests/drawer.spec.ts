import { expect, test } from './client';

test('a student’s homework sits beside the menu, which a swipe pulls in and out', async ({ client, page }) => {
  const touch = await page.context().newCDPSession(page);
  const swipe = async (...xs: number[]) => {
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: xs[0]!, y: 400 }] });
    for (const x of xs)
      await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y: 405 }] });
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  await client.signIn('student');
  await client.press('Homework');
  await expect(page.getByText('No Record Found')).toBeVisible();
  const settings = page.getByRole('button', { name: 'Settings' });

  await swipe(250, 300, 380); // too far from the edge
  await expect(settings).toHaveCount(0);
  await swipe(20, 100, 250);
  await expect(settings).toBeInViewport();
  await swipe(380, 300, 100);
  await expect(settings).toHaveCount(0);

  await swipe(20, 100, 250);
  await page.goBack();
  await expect(settings).toHaveCount(0);
  await expect(page.getByText('No Record Found')).toBeVisible();

  await swipe(20, 100, 250);
  await settings.click();
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();
  await client.press('Back');
  await expect(page.getByRole('heading', { name: 'Homework' })).toBeVisible();
  await expect(settings).toHaveCount(0);
});
