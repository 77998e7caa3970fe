import { readFileSync } from 'node:fs';
import { expect, picture, test } from './client';

test('a picture can be seen closely and saved; a failed download says so', async ({ client, page, school }) => {
  const { institute_id, shift_id, class_id, section_id } = school.world.students[0]!;
  const ids = { institute_id, shift_id, class_id, section_id, subject_id: 100, employee_id: 500 };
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
  await page.route(file, (route) => route.fulfill({ contentType: 'application/pdf', body: '<h1>Sign in again' }));
  await client.openScene('pdfviewer', { document: '/assets/uploads/Plan.pdf' });
  await expect(page.getByText('This is no PDF document.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.unroute(file);
  await client.press('Retry');
  await expect(page.getByTitle('PDF')).toHaveAttribute('src', /^blob:/);

  await client.press('Back');
  await context.route(file, (route) => route.fulfill({ contentType: 'text/html', body: 'Outside' }));
  await page.route(file, (route) => route.abort());
  await client.openScene('pdfviewer', { document: '/assets/uploads/Plan.pdf' });
  const opened = context.waitForEvent('page');
  await client.press('Open');
  const outside = await opened;
  await expect(outside.getByText('Outside')).toBeVisible();
  expect(await outside.evaluate(() => window.opener)).toBeNull();
});

test('a page that somebody attached is saved, unless it lies where it can’t reach the client', async ({
  client,
  page,
  school,
}) => {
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
