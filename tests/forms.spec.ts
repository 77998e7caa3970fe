/*
 * Drives the forms of a signed-in teacher in a window as small as an old phone: focus and
 * keyboard, attachments, waiting for an answer, and lists that come empty or fail. Each test signs
 * in first and then opens its form from the menu. Where the server's behaviour matters, the test
 * prepares the answer through school before the step that asks for it.
 */
import { expect, pdf, picture, test } from './client';

test.use({ viewport: { width: 320, height: 568 } });

test('a form is filled by keyboard alone, and the focus stays within what can be seen', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  // The list has been there once: it is kept behind the form.
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.wait(1000);
  const upload = page.getByRole('tab', { name: 'UPLOAD' });
  // The arrow moves only the focus from VIEW to UPLOAD; it takes Space to open the tab.
  await page.getByRole('tab', { name: 'VIEW' }).focus();
  await page.keyboard.press('ArrowLeft');
  await expect(upload).toBeFocused();
  await page.keyboard.press('Space');
  await client.wait(1000);

  const stream = page.getByRole('combobox', { name: 'Select Stream/Department' });
  await stream.focus();
  await page.keyboard.press('Space');
  // The list opens with the focus on its first option, so two arrows down reach the third, High
  // School. After the choice the focus has to return to the field, or a keyboard user would lose
  // their place.
  await expect(page.getByRole('option').first()).toBeFocused();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Space');
  await expect(stream).toHaveText('High School');
  await expect(stream).toBeFocused();

  // Tabbing on from the submit button must not scroll the tabs or the first field out of the
  // window.
  await page.getByRole('button', { name: 'SUBMIT' }).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(upload).toBeInViewport({ ratio: 1 });
  await expect(stream).toBeInViewport({ ratio: 1 });
});

test('new attachments come into sight, a document with its name', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Homework');
  await client.attach('Document', [pdf('Timetable of the winter term.pdf')]);
  await expect(page.getByText('Timetable of the winter term.pdf')).toBeInViewport({ ratio: 1 });
  await client.attach('Gallery', [picture('1.png'), picture('2.png'), picture('3.png')]);
  // The pictures were picked as png, yet their buttons are looked for under a jpg name.
  await expect(page.getByRole('button', { name: /Remove .*jpg/ }).first()).toBeInViewport({ ratio: 1 });
});

test('a PDF file is taken though its name has no ending, and another file is named', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Homework');
  // Neither the name nor the type says PDF here, so a check resting on either would turn this file
  // away.
  await client.attach('Document', [{ ...pdf('DOC-20260312-WA0007'), mimeType: 'application/octet-stream' }]);
  await client.attach('Document', [picture('Class 7.png')]);
  await expect(client.alert('Class 7.png')).toContainText('This is no PDF document.');
  await client.press('OK');
  // One button for two picks: the PDF was kept and the picture was not.
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(1);
});

test('while a form is being sent, its tabs and fields wait', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
    'Select Section': 'A',
    'Select Subject': 'English',
  });
  const title = page.getByPlaceholder('Classwork Title');
  await title.fill('Fractions');
  await page.getByPlaceholder('Description').fill('Page 4');
  // The answer is held back until answer() is called below, which keeps the form in its sending
  // state for as long as the steps between need.
  const answer = school.hold('api/classwork/TeacherUploadClasswork', { refuse: 'The class is full' });
  await client.press('SUBMIT');
  await expect(page.getByRole('progressbar').first()).toBeVisible();

  // A click on a tab, a swipe and typing are all tried while the form waits. None may take effect:
  // UPLOAD stays selected, and the title still reads Fractions, without the word lost, once the
  // refusal has come.
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.swipe(300, 250, 180, 90, 10);
  await expect(page.getByRole('tab', { name: 'UPLOAD' })).toHaveAttribute('aria-selected', 'true');
  await title.focus();
  await page.keyboard.type('lost');
  answer();
  await client.read('The class is full');
  await expect(title).toHaveValue('Fractions');
  // With the answer in, the same click that did nothing before has to open the other tab.
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await client.wait(1000);
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('what is typed at once after a press or Tab stays whole, and replaces what stood there', async ({
  client,
  page,
}) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  const title = page.getByPlaceholder('Classwork Title');
  const description = page.getByPlaceholder('Description');
  await title.fill('1');
  await description.fill('1');
  await page.clock.pauseAt(Date.now() + 60_000); // the keys overtake every timer
  await title.click();
  await page.keyboard.type('25');
  await page.keyboard.press('Tab');
  // Other controls may lie between the two fields, so Tab is pressed until the description has the
  // focus, at most nine times more.
  for (let steps = 0; steps < 9 && !(await description.evaluate((field) => field.matches(':focus'))); steps += 1)
    await page.keyboard.press('Tab');
  await page.keyboard.type('41');
  await client.wait(1000);
  // 41 replaces the 1 that stood there, but 11 typed a second later is added to it, giving 4111.
  // The replacing belongs to the arrival in the field and must not strike again when a timer runs
  // late.
  await page.keyboard.type('11');
  await expect(title).toHaveValue('25');
  await expect(description).toHaveValue('4111');
  // A second press sets the cursor.
  await title.click();
  await title.click();
  await page.keyboard.type('0');
  await expect(title).toHaveValue('250');
});

test('whoever comes back to a half-written text, as from another window, goes on writing', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  const description = page.getByPlaceholder('Description');
  await description.click();
  await page.keyboard.type('Page 4');
  // Here the focus returns without a press or Tab, so the text must not be selected, or the next
  // key would wipe it out.
  await description.blur();
  await description.focus();
  await page.keyboard.type(' and 5');
  await expect(description).toHaveValue('Page 4 and 5');
});

test('beside the keyboard of a phone on its side, the submit bar makes room for what is written', async ({
  client,
  page,
}) => {
  await client.signIn('teacher');
  await client.press('Homework');
  const submit = page.getByRole('button', { name: 'SUBMIT' });
  await page.getByPlaceholder('Description').click();
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(submit).toBeInViewport({ ratio: 1 });
  // Taking 200 pixels off the height plays the part of the keyboard. The field has to keep the
  // focus meanwhile, since the next keys are typed without another click.
  await page.setViewportSize({ width: 844, height: 190 });
  await expect(submit).not.toBeInViewport();
  await page.keyboard.type('Page 4');
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(submit).toBeInViewport({ ratio: 1 });
  await expect(page.getByPlaceholder('Description')).toHaveValue('Page 4');
});

test('a pick list says whether it came empty or didn’t come; one that waits for a choice says neither', async ({
  client,
  page,
  school,
}) => {
  const classes = 'api/common/getClassNameUsingStreamIdAndShiftId';
  const none = page.getByText('No Record Found');
  await client.signIn('teacher');
  await client.press('Classwork');
  await client.choose({ 'Select Stream/Department': 'Middle School' });
  school.next(classes, { reply: { success: 1, data: [] } });
  await client.choose({ 'Select Shift': 'Morning' });
  // Exactly one list says that it is empty. The lists after it, which still wait for a class, must
  // not say so too.
  await expect(none).toHaveCount(1);
  await expect(page.getByRole('combobox', { name: 'Select Class' })).toBeDisabled();

  // Choosing the same shift again asks for the classes again. This time the request fails, and the
  // field itself becomes the way to retry; the retry gets the usual answer.
  school.next(classes, { status: 500 });
  await client.choose({ 'Select Shift': 'Morning' });
  await client.read('The school is closed');
  await page.getByRole('combobox', { name: 'Select Class: Retry' }).click();
  await client.choose({ 'Select Class': 'Class 7' });
  await expect(none).toHaveCount(0);
});
