/*
 * Drives the viewers for pictures and PDF documents, and the opening of attachments, through a
 * real browser. Each test signs in through `client`, brings up a viewer from a menu or with
 * `openScene`, and bends the network with Playwright routes or with files and replies given to
 * `school`. A route has to stand before the press that causes the request, and the wait for a
 * download, dialog or new page starts before the press that brings it about, or the event could
 * pass unheard.
 */
import { readFileSync } from 'node:fs';
import { expect, picture, test } from './client';

test('a picture can be seen closely and saved; a failed download says so', async ({ client, page, school }) => {
  const { institute_id, shift_id, class_id, section_id } = school.world.students[0]!;
  const ids = { institute_id, shift_id, class_id, section_id, subject_id: 100, employee_id: 500 };
  // The name holds `#`, `%`, a comma and spaces, some of which mean something else in an address.
  // The saved file keeps the capital ending but has `_` for `#` and `%`: `Map _1, 50_.PNG`.
  const attachments = picture('Map #1, 50%.PNG');
  await page.request.post(`${school.url}api/homework/add`, {
    headers: { 'x-access-token': 'token-teacher', access_token: 'access-teacher' },
    multipart: { title: 'Maps', ...ids, attachments },
  });
  await client.signIn('student');
  await client.press('Homework');
  await page.getByText('Maps').click();
  await page.getByRole('button', { name: /Map/ }).click();
  await page.getByRole('heading', { name: 'Image Viewer' }).waitFor();

  const map = page.getByLabel(/Map _1/).last();
  await map.waitFor();
  const width = async () => (await map.boundingBox())!.width;
  const whole = await width();
  await page.mouse.dblclick(100, 300);
  // `width()` measures once and `expect` doesn't repeat it here, so the zoom must have come to
  // rest first. The second double click has to lead back to exactly the old width.
  await client.wait(1000);
  expect(await width()).toBeGreaterThan(2 * whole);
  await page.mouse.dblclick(100, 300);
  await client.wait(1000);
  expect(await width()).toBe(whole);

  const download = page.waitForEvent('download');
  await client.press('Save picture');
  expect((await download).suggestedFilename()).toMatch(/Map _1, 50_\.PNG$/);
  expect(readFileSync(await (await download).path())).toEqual(attachments.buffer);
  await expect(client.alert('Image Saved')).toBeVisible();
  await client.press('OK');
  await client.press('OK');

  // This route comes after the picture has been shown and saved once, so what it breaks is the
  // next saving.
  await page.route(/homework_attachment/, (route) => route.abort());
  await client.press('Save picture');
  await expect(client.alert('something wrong')).toBeVisible();
});

test('only a PDF document shows as one; what the browser may not read opens outside the client', async ({
  client,
  context,
  page,
}) => {
  // The browser of the tests has no viewer.
  await page.addInitScript(() => Object.defineProperty(navigator, 'pdfViewerEnabled', { value: true }));
  await client.signIn('student');
  const file = '**/Plan.pdf';
  // The reply calls itself a PDF but holds HTML, so the message can only come from a look at the
  // content, not at the type.
  await page.route(file, (route) => route.fulfill({ contentType: 'application/pdf', body: '<h1>Sign in again' }));
  await client.openScene('pdfviewer', { document: '/assets/uploads/Plan.pdf' });
  await expect(page.getByText('This is no PDF document.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.unroute(file);
  await client.press('Retry');
  // A `blob:` address means that the frame shows bytes the client has already fetched and looked
  // at.
  await expect(page.getByTitle('PDF')).toHaveAttribute('src', /^blob:/);

  await client.press('Back');
  await context.route(file, (route) => route.fulfill({ contentType: 'text/html', body: 'Outside' }));
  // A route of the page goes before one of its context. The client's own request therefore fails,
  // while the newly opened page, which has just the context's route, gets `Outside`.
  await page.route(file, (route) => route.abort());
  await client.openScene('pdfviewer', { document: '/assets/uploads/Plan.pdf' });
  const opened = context.waitForEvent('page');
  await client.press('Open');
  const outside = await opened;
  await expect(outside.getByText('Outside')).toBeVisible();
  expect(await outside.evaluate(() => window.opener)).toBeNull();
});

test('a part that went with an older version brings the offer of the newer one; no half-written form is lost for it', async ({
  client,
  page,
}) => {
  const offer = client.alert('A new version of the app is available.');
  const asksAgain = () => Promise.all([page.waitForRequest(/ZoomView/), client.wait(2000)]);
  const look = () => client.openScene('imageview', { image: '/resize/200x200/map.png' });
  await client.signIn('student');

  // Without a network nobody knows of a newer version.
  await page.route('**/*', (route) => route.abort());
  await look();
  // Four more failures without a network bring no offer, while three more answered with 404 do
  // below. The kind of failure decides, not the number alone.
  for (let n = 0; n < 4; n++) await asksAgain();
  await expect(offer).toHaveCount(0);
  await page.unroute('**/*');
  await page.route(/ZoomView/, (route) => route.fulfill({ status: 404 }));
  for (let n = 0; n < 3; n++) await asksAgain();
  await client.press('Later');

  // Whoever has gone on is left in peace; the next picture brings it up again.
  await client.press('Back');
  // Here the timeout is the wanted outcome: `catch` turns it into null, which shows that nothing
  // was asked for.
  const asked = page.waitForRequest(/ZoomView/, { timeout: 1000 }).catch(() => null);
  await client.wait(2000);
  expect(await asked).toBeNull();
  await look();
  for (let n = 0; n < 2; n++) await asksAgain();
  // An open dialog holds up the page, so it is answered from here while the press is still under
  // way. Dismissing it keeps the page, and the picture can then load without a restart.
  const question = page.waitForEvent('dialog').then(async (dialog) => {
    await dialog.dismiss();
    return dialog.type();
  });
  await client.press('Update Now');
  expect(await question).toBe('beforeunload');
  await page.unroute(/ZoomView/);
  await expect(page.getByLabel('map.png')).toBeVisible();
});

test('a page that somebody attached is saved, unless it lies where it can’t reach the client', async ({
  client,
  page,
  school,
}) => {
  // The script reads `localStorage`, which would be that of the client if the page were opened at
  // the client's own address.
  const report = { name: 'Report.html', type: 'text/html', bytes: Buffer.from('<script>localStorage.data</script>') };
  for (const folder of ['mailbox_attachment', 'news_attachments'])
    school.world.files.set(`assets/uploads/${folder}/Report.html`, { ...report, field: 'attachment' });
  const news = (news_attachments: string) => ({
    reply: { success: 1, data: [{ id: 1, news_title: 'Results', created_at: '2026-03-04', news_attachments }] },
  });
  const isSaved = async (press: () => Promise<void>) => {
    const download = page.waitForEvent('download');
    await press();
    expect(readFileSync(await (await download).path())).toEqual(report.bytes);
    await client.read('Downloads/Report.html');
  };
  const openNews = async (file: string) => {
    school.next('api/news/FetchNewsFrominstituteid', news(file));
    await client.signIn('student');
    await client.press('News');
    await client.press('Read More');
    await client.press('Download');
  };
  await openNews('Report.html');
  await isSaved(() => client.press('Yes'));
  await client.openScene('conversion', { tabtitle: 'Sentbox', date: '', image: 'folder/Report.html' });
  await isSaved(() => page.getByRole('link', { name: 'Report.html' }).click());

  const elsewhere = `${school.url.replace('localhost', '127.0.0.1')}assets/uploads/news_attachments/Report.html`;
  await openNews(elsewhere);
  const opened = page.waitForEvent('popup');
  await client.press('Yes');
  expect((await opened).url()).toBe(elsewhere);
});
