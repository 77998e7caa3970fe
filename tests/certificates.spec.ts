/*
 * Follows students and staff to certificates and exam timetables, and checks that a failed request
 * is told apart from an empty result. Replies queued with school.next are used up by the next
 * requests to that path, after which the school's usual answer returns.
 */
import { expect, test } from './client';

test('a student opens a certificate; its text is whole and plain', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Certificate');
  await expect(page.getByText('01 Mar 2026')).toHaveCount(2);
  school.next('api/customcertificate/viewcertificate', { refuse: 'It is being printed' });
  const view = page.getByRole('button', { name: 'View Certificate' }).last();
  await view.click();
  await client.read('It is being printed');
  // The three clicks meet a refusal, a success without a certificate, and then the usual answer.
  // The second must give a message, not an empty view.
  school.next('api/customcertificate/viewcertificate', { reply: { success: 1 } });
  await view.click();
  await client.read('No Record Found');
  await view.click();
  await expect(page.getByRole('heading', { name: 'Sports Day' })).toBeVisible();
  await expect(page.getByText('Mira Halden', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('Original')).toBeVisible();
  const text = page.getByText('This certifies');
  // Line breaks and runs of spaces are folded into single spaces, so the wording is compared
  // whatever the layout. Leftover tags or an undecoded ampersand would fail it.
  expect((await text.innerText()).split(/\s+/).join(' ')).toBe(
    'This certifies that the pupil took part with joy & success.',
  );
  expect(school.asked('api/customcertificate/viewcertificate')[0]!.fields).toEqual({
    academic_year_id: 2601,
    certificate_id: 1,
    institute_id: 1,
  });
});

test('certificates that couldn’t be asked for are no missing ones', async ({ client, page, school }) => {
  const { id } = school.world.students[0]!;
  school.next(`api/generatecertificate/student/${id}`, { status: 500 });
  await client.signIn('student');
  await client.press('Certificate');
  // Retry has to be offered here; a message of no records would hide that the request failed.
  await client.press('Retry');
  await expect(page.getByText('Bonafide')).toBeVisible();
});

test('exams are found by students and staff, with the hours of each paper', async ({ client, page, school }) => {
  for (const [username, exam] of [
    ['student', /Midterm/],
    ['teacher', /Final.*Class 7.*A/],
  ] as const) {
    await client.signIn(username);
    await client.press('Menu');
    await client.press('View More');
    await client.press('Exam Time Table');
    const card = page.getByRole('button', { name: exam }).first();
    await expect(card).toBeVisible();
    if (username === 'student') await expect(card).toContainText('Minimum Marks:100');
    await card.click();
    await expect(page.getByRole('row')).toHaveCount(6);
    // The first row is skipped; the row after it must show the date with its hour.
    await expect(page.getByRole('row').nth(1)).toContainText(/0\d-2027 \(14:30 PM\)/);
  }
  expect(school.received.some(({ path }) => path === 'api/examscheduling/fetchAll/1/10/2601/1')).toBe(true);
});
