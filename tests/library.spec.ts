/*
 * Walks the library scene in a browser as several roles and checks the arithmetic of overdueDays
 * without one. The client fixture signs in and presses through the app, page reads what is drawn,
 * and school stands in for the server. An answer altered with school.next or school.hold has to be
 * set before the action that sends its request; hold returns the function that lets the answer go.
 * What the app sent is read back from school.asked.
 */
import { overdueDays } from '../src/library/books';
import { expect, test } from './client';

test('a book is found in its category; where its copies are stands on its card', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Library');
  const book = page.getByRole('combobox', { name: 'Select Book Name' });
  // Comics has no books to offer, so the book box opens on the same words as when no category is
  // chosen.
  await client.choose({ 'Select Category': 'Comics' });
  await book.click();
  await client.read('No Category Selected or No books Available');
  await client.choose({ 'Select Category': 'Knowledge', 'Select Book Name': 'Maps for the Curious' });
  await expect(page.getByText('Tomas Reyes')).toBeVisible();

  // The books of another category take their place, not those that come late.
  const late = school.hold('api/bookissue/getBooksName_mobile', {
    reply: { success: 1, data: [{ id: 9, title: 'Late' }] },
  });
  // This request takes the held answer. Stories is then asked and answered, and only after its
  // book is chosen does late() deliver the Comics answer, which must not disturb that choice.
  await client.choose({ 'Select Category': 'Comics' });
  await expect(page.getByText('Tomas Reyes')).toHaveCount(0);
  await client.choose({ 'Select Category': 'Stories', 'Select Book Name': 'The Lake in Winter' });
  late();
  await client.press('SUBMIT');
  await expect(page.getByRole('heading', { name: 'The Lake in Winter' }).last()).toBeVisible();
  // The step to the parent element lets label and number be compared as one text.
  await expect(page.getByText('Available Books').locator('..')).toHaveText('Available Books:0');
  expect(school.asked('api/bookcategory/getBookCategoryWithinInstitute_mobile')[0]!.headers).not.toHaveProperty(
    'x-access-token',
  );
});

test('everybody sees the borrowed books that concern the role', async ({ client, page, school }) => {
  const path = 'api/bookissue/getBookIssueWithinInstitute';
  const who = ['institute_id', 'academic_year'];
  const cases = [
    { username: 'student', query: [...who, 'users_id', 'class_id', 'section_id', 'student_id'] },
    { username: 'teacher', query: [...who, 'employee_id'] },
    { username: 'principal', query: who },
    { username: 'admin', query: who },
  ];
  for (const { username, query } of cases) {
    await client.signIn(username);
    await client.press('Library');
    await page.getByRole('tab', { name: 'ISSUED BOOKS' }).click();
    await expect(page.getByText('The Lake in Winter').first()).toBeVisible();
    // The four roles ask the same path, so the last request is the one of the present role. The
    // keys are compared in order, and the username names the role that failed.
    expect(Object.keys(school.asked(path).at(-1)!.fields.query), username).toEqual(query);
  }

  // What a record lacks costs nothing else, and a parent reads the last of a page first, on every page.
  const issue = (at: number) => ({ BookRef: { title: `Book ${at}` }, book_issue_date: '2026-03-01' });
  const child = 'api/bookissue/getBookIssueWithinStudent/';
  const answers = [[1, 2], [3]].map((rows) => ({ success: 1, data: rows.map(issue), pagination: { pageCount: 2 } }));
  school.next(child, { refuse: 'The library is closed' });
  await client.signIn('parent');
  await client.press('Library');
  await page.getByRole('tab', { name: 'ISSUED BOOKS' }).click();
  await client.read('The library is closed');
  for (const reply of answers) school.next(child, { reply });
  await client.press('Retry');
  // Page 1 brings 1 and 2 and is turned round to 2, 1; page 2 then adds 3 below. Turning the whole
  // list would give 3, 2, 1.
  await expect(page.getByText(/^Book \d$/)).toHaveText(['Book 2', 'Book 1', 'Book 3']);
  const { world } = school;
  const { user_id } = world.students.find(({ parent_id }) => parent_id)!;
  // Page 1 is asked twice, once refused and once by Retry, and page 2 once.
  for (const [pages, times] of [
    [1, 2],
    [2, 1],
  ])
    expect(school.asked(`${child}${pages}/10/2601/${user_id}`)).toHaveLength(times!);

  await client.signIn('principal');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Issued Books');
  await expect(page.getByText('Due Date')).toHaveCount(1);
});

test('a long line that runs by begins each pass at its start', async ({ client, page }) => {
  const publisher = 'Halden and Daughters, Printers and Publishers at the Old Harbour of Veltmoor';
  await client.signIn('student');
  await client.openScene('bookdetail', { title: 'The Lake in Winter', publisher });
  // m41 is the sideways shift in pixels, negative to the left; a line without a transform gives 0.
  const shift = () => page.getByText(publisher).evaluate((line) => new DOMMatrix(getComputedStyle(line).transform).m41);
  await expect(page.getByText(publisher)).toBeVisible();
  await client.wait(4000); // it has come to its end, where it rests for a second
  expect(await shift()).toBeLessThan(-50);
  await client.wait(1000);
  expect(await shift()).toBe(0);
});

test('the days of a loan are counted from its dates', () => {
  // Two weeks give 14 and the same day 0. A due time twelve hours before the issue gives -0.5, so
  // sign and fraction are kept. A missing date gives undefined, not a count from 1970.
  const days = [
    ['2019-06-01', '2019-06-15'],
    ['2019-06-15', '2019-06-15'],
    ['2019-06-15T08:00:00Z', '2019-06-14T20:00:00Z'],
    [null, '2019-06-15'],
  ].map(([book_issue_date, due_date]) => overdueDays({ book_issue_date, due_date }));
  expect(days).toEqual([14, 0, -0.5, undefined]);
});
