/*
 * Covers the news feed: publishing, reading, paging and deleting, and the turning of stored markup
 * into plain text. Tests that need a known feed replace the world's news through publish, while
 * those about odd replies queue them page by page. Much of the care goes to paging, because
 * deleting an item shifts the later ones on the server while the client goes on loading. The
 * checks therefore combine what is visible with how often, and for which pages, the list was asked
 * for.
 */
import type { School } from '../school/server';
import { wordsOf } from '../src/academics/news/words';
import { expect, picture, test } from './client';

const list = 'api/news/FetchNewsFrominstituteid';
const add = 'api/news/add';

test('an administrator publishes and deletes news; every feed, opened anew, shows it', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('admin');
  await client.press('News');
  await client.press('Add');
  for (const [field, missing] of [
    ['Title', 'Insert Title'],
    ['Content', 'Insert Content'],
  ] as const) {
    await page.getByPlaceholder(field).fill('x');
    await page.getByPlaceholder(field).fill(''); // what was emptied is missing
    await client.press('SUBMIT');
    await client.read(missing);
    // The value holds a bare '<' and a line break, so that readers later show whether either
    // spoils the text.
    await page.getByPlaceholder(field).fill(`${field} < 3 lines\nand more`);
  }
  await client.press('SUBMIT');
  await client.read('Select Privacy');
  await client.choose({ Privacy: 'Public' });
  await client.attach('Select Attachment', [picture('one.png')]);
  // The first attempt is refused and the second sent without touching the form, so text, privacy
  // and attachment must outlast a refusal.
  school.next(add, { refuse: 'The paper is full' });
  await client.press('SUBMIT');
  await client.read('The paper is full');
  await client.press('SUBMIT');
  await client.read('News Uploaded Successfully');
  await expect(page.getByPlaceholder('Title')).toHaveValue('');
  // The first recorded request is the refused one and is skipped; the second is the one that was
  // published.
  const [, { fields, files }] = school.asked(add) as any;
  expect(Object.keys(fields)).toEqual([
    ...['institute_id', 'academic_year_id', 'users_id', 'news_title', 'news_content', 'uploadpath'],
    ...['news_old_attachments', 'news_privacy'],
  ]);
  expect(fields).toMatchObject({ news_old_attachments: 'null', news_privacy: 'Public' });
  expect(files).toMatchObject([{ field: 'news_attachments', type: 'image/jpeg' }]);

  for (const reader of ['teacher', 'parent']) {
    await client.signIn(reader);
    await client.press('News');
    // Playwright folds white space when it looks for text, so the line break in the content
    // matches a space here.
    await expect(page.getByText('Content < 3 lines and more')).toBeVisible();
    await expect(page.getByRole('button', { name: /Add|Delete/ })).toHaveCount(0);
  }

  await page.getByRole('button', { name: 'Read More' }).first().click();
  const dialog = page.getByRole('dialog', { name: 'Title < 3 lines' });
  await expect(dialog).toContainText('Content < 3 lines\nand more');
  await client.press('Download');
  await expect(dialog).toContainText('Do You Want to Download Attachement?');
  // The popup is awaited before 'Yes' is pressed, since it may open before a later wait could
  // begin.
  const opened = page.waitForEvent('popup');
  await client.press('Yes');
  const file = await opened;
  expect(file.url()).toContain('/assets/uploads/news_attachments/');
  await file.close();
  await expect(dialog).toHaveCount(0);

  await client.signIn('admin');
  await client.press('News');
  const first = page.getByRole('button', { name: 'Delete' }).first();
  await first.waitFor();
  // The number of list requests is noted once the first item is there. It must be the same after a
  // refused and a successful deletion: the item is taken out of the feed without loading the list
  // again.
  const asked = school.asked(list).length;
  school.next('api/news/delete/', { refuse: 'Not today' });
  // The locator is looked up anew at each click. After the refusal the item is still first, so the
  // second click strikes the same one.
  await first.click();
  await client.read('Not today');
  await first.click();
  await expect(page.getByText('Title < 3 lines')).toHaveCount(0);
  expect(school.asked(list)).toHaveLength(asked);
  await client.signIn('student');
  await client.press('News');
  await expect(page.getByText('A new library')).toBeVisible();
  await expect(page.getByText('Title < 3 lines')).toHaveCount(0);
});

test('the feed goes on until a page comes empty, and outlives an odd item and a refusal', async ({
  client,
  page,
  school,
}) => {
  // The page number leads both ids and titles: rows(2) gives ids 20 to 29 and 'News 20' to 'News
  // 29'.
  const rows = (n: number) =>
    Array.from({ length: 10 }, (_, at) => ({ id: n * 10 + at, news_title: `News ${n}${at}` }));
  school.next(list, { reply: { data: rows(1) } }); // without publishers, texts and files, and without a word on success
  // This reply denies success but brings rows, and they must be shown: 'News 29' is looked for
  // below.
  school.next(list, { reply: { success: 0, data: rows(2) } });
  school.next(list, { refuse: 'The press stands still' });
  school.next(list, { reply: { success: 1, data: [] } });
  await client.signIn('student');
  await client.press('News');
  // More pages load as the feed is scrolled, so scrolling is repeated until the third request is
  // refused.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(client.alert('The press stands still')).toBeVisible({ timeout: 200 });
  }).toPass();
  await client.press('OK');
  await expect(page.getByText('News 29')).toBeVisible();
  await client.press('Retry');
  await expect.poll(() => school.asked(list).length).toBe(4);
  // This pause leaves time for a fifth request, which must not come, as the empty page ends the
  // feed. The refused page 3 is asked for again, not passed over, hence 1, 2, 3, 3.
  await page.waitForTimeout(300);
  expect(school.asked(list).map(({ fields }) => fields.pages)).toEqual(['1', '2', '3', '3']);
});

test('a long word in its title leaves an item in its place', async ({ client, page, school }) => {
  // The helper is a const defined further down. That works because test bodies run after the whole
  // module has been loaded.
  publish(school, 1);
  school.world.items.news![0].news_title = 'Donaudampfschifffahrtsgesellschaftskapitänsversammlung';
  await page.setViewportSize({ width: 320, height: 640 });
  await client.signIn('student');
  await client.press('News');
  await client.press('Read More');
  await expect(page.getByRole('dialog').getByText('Line one')).toBeInViewport({ ratio: 1 });
});

test('news reads as text', () => {
  // Typographic signs become plain ones, double quotes turn into single ones, and the end of a
  // paragraph gives a line break. The bare '<' in 'a < b' must not be taken for the start of a
  // tag.
  expect(wordsOf('<p>It&rsquo;s &quot;quiet&quot;&nbsp;&ndash; 5 &lt; 6 &amp; so on</p><p>a < b</p>')).toBe(
    "It's 'quiet' - 5 < 6 & so on\na < b",
  );
  expect(wordsOf(null)).toBe('');
});

/**
 * Replaces whatever news the world had. Ids and titles both count from 1, and the shared date
 * gives no item precedence over another.
 */
const publish = ({ world }: School, length: number) => {
  world.items.news = Array.from({ length }, (_, at) => ({
    id: at + 1,
    institute_id: world.institutes[0]!.id,
    news_title: `News ${at + 1}`,
    news_content: 'Line one<br>line two<br>line three',
    created_at: '2026-12-01T08:00:00.000Z',
  }));
};

test('what is deleted hides no other item', async ({ client, page, school }) => {
  // With ten items to a page, like the rows above, deleting 'News 1' moves 'News 11' up to tenth
  // place. A second page counted by number alone would then begin with 'News 12' and leave 'News
  // 11' out.
  publish(school, 12);
  await client.signIn('admin');
  await client.press('News');
  await page.getByRole('button', { name: 'Delete' }).first().click();
  await expect(page.getByText('News 1', { exact: true })).toHaveCount(0);
  await expect(async () => {
    // Wheel events go to whatever lies under the pointer, so it is first put over the feed.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText('News 12')).toBeInViewport({ timeout: 300 });
  }).toPass();
  // A count of exactly one rules out both an item that was skipped and one that was loaded twice.
  await expect(page.getByText('News 11')).toHaveCount(1);
  await expect(page.getByText('News 10')).toHaveCount(1);
});

test('nor does it when more than a page is deleted at once', async ({ client, page, school }) => {
  publish(school, 26);
  await client.signIn('admin');
  await client.press('News');
  await page.getByText('News 1', { exact: true }).waitFor();
  await page.mouse.move(200, 400);
  // Scrolling until 'News 12' is in view makes sure that more than the first page is loaded before
  // the deleting begins.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(page.getByText('News 12')).toBeInViewport({ timeout: 100 });
  }).toPass();
  await page.mouse.wheel(0, -9000);
  for (let n = 1; n <= 26; n++) {
    const title = page.getByText(`News ${n}`, { exact: true });
    // The button is found through the parent of the title, so each deletion hits the item meant.
    // The exact match keeps 'News 1' from also finding 'News 10'.
    await title.locator('..').getByRole('button', { name: 'Delete' }).click();
    await expect(title).toHaveCount(0);
  }
  // The notice may appear only when all 26 are gone, including those that had to be loaded while
  // others were being deleted.
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('one item is deleted while another still is, each with its own sign', async ({ client, page, school }) => {
  publish(school, 3);
  await client.signIn('admin');
  await client.press('News');
  const deletes = page.getByRole('button', { name: 'Delete' });
  // The refusal of the first deletion is held back until answer is called, so a second one can run
  // in the meantime.
  const answer = school.hold('api/news/delete/', { refuse: 'Not today' });
  await deletes.first().click();
  // The item being deleted shows a loading sign in place of its button. Two buttons are left, and
  // the first of them now belongs to 'News 2'.
  await expect(deletes).toHaveCount(2);
  await expect(page.getByLabel('Loading')).toHaveCount(1);
  await deletes.first().click();
  await expect(page.getByText('News 2')).toHaveCount(0);
  answer();
  await client.read('Not today');
  // The late refusal must bring back the button of 'News 1' in its old place, without restoring
  // 'News 2' or touching 'News 3'.
  await expect(page.getByText(/^News \d$/)).toHaveText(['News 1', 'News 3']);
  await expect(deletes).toHaveCount(2);
});
