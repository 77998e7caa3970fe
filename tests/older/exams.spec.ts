/*
 * Follows a student through sitting an exam, an empty exam list and a certificate that is refused
 * once. The tests change `school.world`, the server's data, or set its next answer, and then open
 * the screen that reads it.
 */
import { expect, test } from '../client';

test('an exam of no usable length gives two hours, and its result is found', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Exam');
  await expect(page.getByText('Winter test')).toBeVisible();
  // A bare number is no usable length. The list was loaded before this change, so the test leaves
  // and opens it again.
  school.world.items.exams![2].exam_duration = '45';
  await client.press('Back');
  await client.press('Exam');
  // Long over, it can still be sat.
  await client.press('Attend Exam: Winter test');
  await page.getByRole('menuitem', { name: 'Attend Exam' }).click();
  await client.press('Yes');
  await client.press(/^Start$/i);
  // Two hours, and not 45 minutes.
  await expect(page.getByRole('timer')).toHaveText('02:00:00');
  await page.getByRole('radio', { name: '56' }).click();
  await client.press('SUBMIT');
  await client.read('Exam Attended Successfully');
  await client.press('Back');
  await client.press('Result');
  // One exam has been sat and one is still open.
  await expect(page.getByText('Completed')).toHaveCount(1);
  await expect(page.getByText('Pending')).toHaveCount(1);
});

test('a student without exams reads just that', async ({ client, page, school }) => {
  school.world.items.exams = [];
  await client.signIn('student');
  await client.press('Exam');
  await expect(page.getByText('No Record Found')).toBeVisible();
  // Checked after the message is there; on a page still loading it would pass without proving
  // anything.
  await expect(page.getByText('Exam List')).toHaveCount(0);
});

test('a certificate that can’t be had is told; the next press opens it', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Certificate');
  // Holds for one request, so the second press gets the ordinary answer.
  school.next('api/customcertificate/viewcertificate/', { refuse: 'It is being printed' });
  await client.press('View Certificate');
  await expect(page.getByText('It is being printed')).toBeVisible();
  await client.press('View Certificate');
  await expect(page.getByRole('heading', { name: 'Sports Day' })).toBeVisible();
  await expect(page.locator('img[src*="institute_logo"]').last()).toBeVisible();
});
