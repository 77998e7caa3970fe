/*
 * Lists, dialogs, alerts and filters that open above a screen are tried with Back, quick taps and
 * a turned phone. `page.goBack` steps through the browser's history, so an open layer has to use
 * up that step before the screen beneath is left. Small windows make it hard for a layer to fit.
 */
import { expect, test } from './client';

test.use({ viewport: { width: 320, height: 568 } });

test('Back belongs to what is open, and only then to the form', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Notes');
  await page.getByRole('combobox', { name: 'Select Stream/Department' }).click();
  await expect(page.getByRole('option', { name: 'Middle School' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('option')).toHaveCount(0);

  // The video's dialog says that it is closed, and stays.
  await client.press('Video Link');
  // This Back brings up the alert, the next one closes it, and the dialog beneath is still there
  // for Submit.
  await page.goBack();
  await expect(client.alert('Modal has been closed.')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  // So does an alert that only its button closes.
  await client.press('Submit');
  // This Back changes nothing: the alert must still be there to be read.
  await page.goBack();
  await client.read('Enter Name');
  await client.press('Cancel');

  // Four times Back has been absorbed by the layers; the fifth, below, leaves the form.
  await expect(page.getByRole('heading', { name: 'Notes' })).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Menu')).toBeVisible();
});

test('the second of two quick taps doesn’t take away unread what the first one brought', async ({ client, page }) => {
  await client.signIn('admin');
  await client.press('News');
  await client.press('Add');
  // With the clock paused, the page's time passes only when the test moves it, so both taps fall
  // into the same moment on a slow machine too.
  await page.clock.pauseAt(Date.now() + 60_000);
  // The place is measured while the button is uncovered. Tapping by coordinates then hits whatever
  // lies on top, where a locator would wait for the button itself.
  const submit = (await page.getByRole('button', { name: 'SUBMIT' }).boundingBox())!;
  const tap = () => page.touchscreen.tap(submit.x + 20, submit.y + 20);
  const alert = client.alert('Insert Title');
  await tap();
  await expect(alert).toBeVisible();
  await tap();
  await client.wait(400);
  await expect(alert).toBeVisible();
  // The same tap 400 ms later counts as meant for the alert and closes it.
  await tap();
  await expect(alert).toHaveCount(0);
});

test.describe('held sideways', () => {
  test.use({ viewport: { width: 568, height: 320 } });
  test('an open filter leaves its bar in sight, and Back closes it before it leaves the list', async ({
    client,
    page,
  }) => {
    await client.signIn('teacher');
    await client.press('Homework');
    await page.getByRole('tab', { name: 'VIEW' }).click();
    const filter = page.getByRole('button', { name: 'FILTER' });
    await filter.click();
    await expect(filter).toHaveAttribute('aria-expanded', 'true');
    await expect(filter).toBeInViewport({ ratio: 1 });
    // The position is polled because the filter may still be moving when it first reports itself
    // open.
    await expect.poll(async () => (await filter.boundingBox())!.y).toBeGreaterThanOrEqual(104); // below the tabs
    // Under another tab it isn't what one sees.
    await page.goBack();
    await expect(filter).toHaveAttribute('aria-expanded', 'false');
    await filter.click();
    await page.getByRole('tab', { name: 'UPLOAD' }).click();
    // The filter was opened again and is still open under VIEW, but from UPLOAD this one Back
    // already leads to the dashboard.
    await page.goBack();
    await expect(page.getByLabel('Menu')).toBeVisible();
  });
});

test('an open list stays in the window when the phone is turned and its field isn’t there any more', async ({
  client,
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await client.signIn('teacher');
  await client.press('Events');
  await page.getByRole('radio', { name: 'Add Event' }).click();
  await page.getByRole('combobox', { name: 'Select Event Applicant' }).click();
  const last = page.getByRole('option').last();
  await expect(last).toBeVisible();
  await page.setViewportSize({ width: 844, height: 390 });
  // The last option is the one most likely to fall outside once the height shrinks from 844 to
  // 390, and a ratio of 1 asks for all of it.
  await expect(last).toBeInViewport({ ratio: 1 });
});

test('an open list stands in the window though its field is only sliding in, with its tab', async ({
  client,
  page,
}) => {
  await client.signIn('teacher');
  await client.press('Attendance');
  // The page's own clock is asked, since a pause can't be set before the time it has reached.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await page.getByRole('tab', { name: 'VIEW' }).click();
  // A click would wait until the field stops moving; a key press doesn't, so the list opens during
  // the slide.
  await page.getByRole('combobox', { name: 'Select Stream/Department' }).press('Enter');
  await client.wait(20); // to be measured
  await expect(page.getByRole('option').first()).toBeInViewport({ ratio: 1 });
});

test('in a tab that began with the client, Back on the dashboard leaves the button as it was', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  // The wait starts before the window is opened, or its event could be missed.
  const opened = page.waitForEvent('popup');
  await page.evaluate((url) => void window.open(url), school.url);
  const fresh = await opened;
  await fresh.getByLabel('Menu').waitFor();
  await fresh.evaluate(() => history.back());
  await fresh.waitForTimeout(300);
  await fresh.getByRole('button', { name: 'Homework', exact: true }).click();
  await expect(fresh.getByRole('heading', { name: 'Homework' })).toBeVisible();
  // A single Back from Homework must reach the dashboard, so the earlier Back there left the
  // history in order.
  await fresh.evaluate(() => history.back());
  await expect(fresh.getByLabel('Menu')).toBeVisible();
});

test('a long message scrolls, and its button stays in reach', async ({ client, page, school }) => {
  // Eighty times 23 characters make 1840, more than the small window can show at once.
  school.next('api/shiftmaster/fatchShiftMaster/', { refuse: 'Please ask the office. '.repeat(80) });
  await client.signIn('teacher');
  await client.press('Classwork');
  await client.choose({ 'Select Stream/Department': 'Middle School' });
  const ok = page.getByRole('alertdialog').getByRole('button', { name: 'OK' });
  await expect(ok).toBeInViewport({ ratio: 1 });
  await ok.click();
});
