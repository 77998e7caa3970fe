/*
 * Checks how the days of a loan are counted, then what students, teachers and principals see of
 * loans and books. The screens are read in the browser, while `loanDays` is called directly.
 */
import { loanDays } from '../../src/older/library/loans';
import { expect, test } from '../client';

test('the days of a loan are whole, whatever the hour and the season', () => {
  // Between 30 March and 1 April lie 47 hours where the clocks go forward, and it must still be 2
  // days. Twelve hours across midnight UTC give 1, the same day gives 0, and without a date of
  // issue there is no number at all.
  const days = [
    ['2019-01-28', '2019-02-04'],
    ['2019-03-30', '2019-04-01'], // the clocks change between them
    ['2019-06-15T20:00:00Z', '2019-06-16T08:00:00Z'],
    ['2019-06-15', '2019-06-15'],
    [null, '2019-06-15'],
  ].map(([book_issue_date, due_date]) => loanDays({ book_issue_date, due_date }));
  expect(days).toEqual([7, 2, 1, 0, undefined]);
});

test('a student sees when a book is due, and finds another', async ({ client, page, school }) => {
  const path = 'v1/bookissue/getUserBookIssueList';
  await client.signIn('student');
  school.next(path, { status: 500 });
  await client.press('Library');
  await client.press('Retry');
  await expect(page.getByText('Due Date')).toHaveCount(2);
  const { id } = school.world.students[0]!;
  // The second request, as the first is the one that failed.
  expect(school.asked(path)[1]!.fields).toEqual({ student_id: String(id) });

  await page.getByRole('tab', { name: 'SEARCH AVAILABILITY' }).click();
  await client.choose({ 'Select Category': 'Knowledge', 'Book Name': 'Maps for the Curious' });
  await client.press('SUBMIT');
  await expect(page.getByRole('heading', { name: 'Book Name' })).toBeVisible();
  // The label's parent holds label and number together, so the 5 is sure to belong to the copies.
  await expect(page.getByText('No of Copies').locator('..')).toHaveText('No of Copies:5');
  await expect(page.getByText('Available Books')).toHaveCount(0);
});

test('teachers and principals see the loans that concern them', async ({ client, page, school }) => {
  const titles = page.getByText('Due Date');
  await client.signIn('teacher');
  await client.press('Library');
  await expect(titles).toHaveCount(1);
  await client.signIn('principal');
  await client.press('Library');
  // The count is polled because the list may still be loading.
  await expect.poll(() => titles.count()).toBeGreaterThan(2);
  expect(school.asked('v1/bookissue/PrincipalViewBookIssue')[0]!.fields).toEqual({ institute_id: '1' });
  // Those that the principal has borrowed have a line in the menu.
  await client.press('Back');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Issued Books');
  await expect(titles).toHaveCount(1);
});
