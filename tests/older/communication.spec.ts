/*
 * Plays messaging, events, the gallery and parent meetings through the app in a browser, mostly
 * sending as one user and then signing in as another to see what arrived. `school` stands at the
 * server's end: `next` sets the answer that a path gives next, and `asked` lists the requests it
 * got, refused ones included. Tests check both what the page says and the exact fields that were
 * sent, often with their order. Steps build on each other, since forms keep or lose their content
 * between two presses.
 */
import { type Client, expect, pdf, picture, test } from '../client';

/**
 * The name must match exactly, as Playwright otherwise accepts any name that contains the text, in
 * upper or lower case.
 */
const tab = ({ page }: Client, name: string) => page.getByRole('tab', { name, exact: true }).click();
/**
 * The day in UTC, cut to the form that a date field takes: 2030-01-31T09:30:00.000Z becomes
 * 2030-01-31.
 */
const today = () => new Date().toISOString().slice(0, 10);

test('a message with a document reaches a colleague, who answers; a whole group gets one too', async ({
  client,
  page,
  school,
}) => {
  // Fills in and sends one message, for a group or for one person, and returns the sent fields as
  // one line. The recipient must be chosen before the call, and the call ends with Back, so that
  // the next choice starts from the form.
  const write = async (path: string) => {
    await page.getByPlaceholder('Subject').last().fill('Trip');
    await page.getByPlaceholder('Message').last().fill('Bring boots');
    await client.attach('Document', [pdf('plan.pdf')]);
    // The picture is refused and must not push out the PDF attached before it: further down
    // exactly one file is expected.
    await client.attach('Document', [picture('plan.png')]);
    await client.read('This is no PDF document.');
    // Just the first attempt fails. The second SUBMIT comes without filling in anything again, so
    // the form has to outlive the failure.
    school.next(path, { status: 500, reply: {} });
    await client.press('SUBMIT');
    await client.read('Failed to Send Message');
    await client.press('SUBMIT');
    await client.read('Message Sent');
    // The failed attempt is on record too, so the last request is the one that went through.
    const { fields, files } = school.asked(path).at(-1)!;
    expect(files).toMatchObject([{ field: 'attachment', name: 'Document.pdf', type: 'application/pdf' }]);
    await client.press('Back');
    // Names and values in the order of sending, so that one comparison covers both: [['from_id',
    // '9001'], ['to_id', '9000']] becomes "from_id 9001 to_id 9000".
    return Object.entries(fields).flat().join(' ');
  };
  await client.signIn('principal');
  await client.press('Messaging');
  await tab(client, 'Compose');
  await client.choose({ 'Select Role': 'All Employees' });
  expect(await write('v1/mailbox/sendgroupmessage')).toBe(
    'institute_id 1 user_type employee from_id 9001 subject Trip message Bring boots uploadpath mailbox_attachment',
  );
  await page.getByRole('radio', { name: 'Individual' }).click();
  await client.choose({ 'Select Role': 'Faculty', 'Select Stream/Department': 'Middle School' });
  await client.press(/Anna Berg/);
  // For one person `to_id` takes the place of `user_type`, and `institute_id` moves from the front
  // to near the end.
  expect(await write('v1/mailbox/sendMail')).toBe(
    'from_id 9001 to_id 9000 subject Trip message Bring boots institute_id 1 uploadpath mailbox_attachment',
  );
  await tab(client, 'SentBox');
  await client.press(/Anna Berg.*Trip/);
  // The notice has to be seen first, because the check for its absence below would also pass if it
  // never came up.
  await expect(page.getByText('Please wait while Loading')).toBeVisible();
  await client.wait(2000);
  await expect(page.getByText('Please wait while Loading')).toBeHidden();

  await client.signIn('teacher');
  await client.press('Messaging');
  // One as a member of the group and one sent to her alone.
  await expect(page.getByText('Trip')).toHaveCount(2);
  await client.press(/Ruth Adeyemi.*Trip/);
  await expect(page.getByRole('link', { name: 'Document.pdf' })).toBeVisible();
  await page.getByPlaceholder(/Reply here/).fill('I will');
  school.next('v1/mailbox/sendMail', { reply: {} }); // taken without a word
  await client.press('SEND');
  await client.read('Message Sent');
  // The answer swaps sender and recipient and keeps the subject.
  expect(Object.entries(school.asked('v1/mailbox/sendMail').at(-1)!.fields).flat().join(' ')).toBe(
    'from_id 9000 to_id 9001 subject Trip message I will institute_id 1 uploadpath mailbox_attachment',
  );
});

test('a holiday stands among the events and in the calendar', async ({ client, page, school }) => {
  await client.signIn('principal');
  await client.press('Events');
  await expect(page.getByText('Founders’ Day')).toBeVisible();
  await tab(client, 'ADD EVENTS');
  const day = today();
  // Needed for the holiday and again for the concert, since the first upload empties the dates.
  // Both dates are the same, which makes an event of one day.
  const enter = async () => {
    await page.getByLabel('Start Date').fill(day);
    await page.getByLabel('End Date').fill(day);
    await client.choose({ 'Select Event Applicant': 'Common to All' });
  };
  await page.getByPlaceholder('Event Name').fill('Snow day');
  await page.getByPlaceholder('Event Description').fill('Nobody gets here.');
  await page.getByPlaceholder('Incharge Name').fill('Ruth Adeyemi');
  await enter();
  await client.press('SUBMIT');
  await client.read('Holiday Uploaded Successfully');
  // Pressed again with nothing filled in: the form asks for the start date, so it was cleared by
  // the success.
  await client.press('SUBMIT');
  await client.read('select Holiday start Date');
  const fields = `institute_id 1 event_type_id 1 event_name Snow day start_date ${day} end_date ${day}`;
  // The type 1 was never picked; a holiday brings it along. The concert below gets its type from
  // the choice of Music.
  expect(Object.entries(school.asked('v1/events/PrincipalAddEvent')[0]!.fields).flat().join(' ')).toBe(
    `${fields} event_description Nobody gets here. academic_year_id 2601 event_for_id 2 incharge_name Ruth Adeyemi`,
  );
  await page.getByRole('radio', { name: 'Add Event' }).click();
  await page.getByPlaceholder('Event Name').fill('Concert');
  await client.choose({ 'Select Event Type': 'Music' });
  await page.getByPlaceholder('Event Description').fill('In the hall.');
  await page.getByPlaceholder('Incharge Name').fill('Anna Berg');
  await enter();
  await client.press('SUBMIT');
  await client.read('Event Uploaded Successfully');
  expect(school.asked('v1/events/AddEvent')[0]!.fields.event_type_id).toBe('2');
  await tab(client, 'VIEW EVENTS');
  await expect(page.getByText('Concert')).toBeVisible();

  await client.signIn('student');
  await client.press('Events');
  await expect(page.getByText('Snow day')).toBeVisible();
  await client.press('Back');
  await client.press('Calendar');
  await expect(page.getByText('Snow day')).toBeVisible();
  await tab(client, 'Monthly');
  // Without a zone the time is read as local, and noon keeps the day the same. A bare date would
  // be read as midnight UTC, which is still the day before in zones west of it.
  const label = new Date(`${day}T12:00`).toLocaleDateString('en-GB', { day: 'numeric', month: 'long' });
  // The space in front matters: without it "1 January" would also be found in "21 January".
  await page.getByRole('button', { name: new RegExp(` ${label}, `) }).click();
  await expect(page.getByText('It’s Holiday').or(page.getByText("It's Holiday"))).toBeVisible();
});

test('further events land above the one that is being read', async ({ client, page, school }) => {
  // This server doesn't page: after the second it sends the same one for ever. Some of its rows are no records.
  const rows = (from: number) =>
    Array.from({ length: 10 }, (_, at) => ({ event_name: `Event ${from + at}`, event_description: 'x '.repeat(200) }));
  const path = 'v1/events/PrincipalViewEventsWithinInstitute';
  // Each answer holds ten events, each followed by a null that the list has to pass over. The
  // first brings 1 to 10 and the second 11 to 20; the third, set below, repeats 11 to 20.
  for (const from of [1, 11]) school.next(path, { reply: { data: rows(from).flatMap((row) => [row, null]) } });
  school.next(path, { reply: { data: rows(11) } });
  await client.signIn('teacher');
  await client.press('Events');
  await expect(page.getByText('Event 10', { exact: true })).toBeVisible();
  // The wheel turns whatever lies under the mouse, so the mouse has to be over the list.
  await page.mouse.move(200, 500);
  const first = page.getByText('Event 1', { exact: true });
  // One turn of the wheel may come before the list is ready for it, so it is repeated until three
  // requests are in.
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    expect(school.asked(path)).toHaveLength(3);
  }).toPass();
  // Ten more events have come in above, and the one being read must not have been pushed off the
  // screen.
  await expect(first).toBeInViewport();
  await page.mouse.wheel(0, -20_000);
  await expect(page.getByText('Event 20', { exact: true })).toBeInViewport();
});

test('a teacher fills a new album, which a student opens', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Image Gallery');
  await expect(page.getByText('Summer feast')).toBeVisible();
  await tab(client, 'UPLOAD');
  await page.getByRole('radio', { name: 'New Category' }).click();
  await page.getByPlaceholder('Add Category').fill('Winter fair');
  await client.press('Add Category');
  await expect(page.getByText('Cateogry Successfully Added')).toBeVisible();
  await client.pause();
  await page.getByRole('radio', { name: 'Select Category' }).click();
  await client.choose({ 'Select Category': 'Winter fair' });
  await client.attach('Gallery', [picture('one.png'), picture('two.png')]);
  await client.press('SUBMIT');
  await expect(page.getByText('Images Successfully Uploaded')).toBeVisible();
  const { fields, files } = school.asked('v1/gallery/UploadGallery')[0]!;
  expect(Object.keys(fields)).toEqual(['category_id', 'uploadpath', 'institute_id']);
  // Both pictures go out under the same field, name and type, whatever they were called. The array
  // also fixes their number at two.
  expect(files).toMatchObject(Array(2).fill({ field: 'multi_img', name: 'image.jpg', type: 'image/jpg' }));

  await client.signIn('student');
  await client.press('Image Gallery');
  await client.press('Winter fair');
  await expect(page.getByRole('button', { name: /image/ })).toHaveCount(2);
});

test('a teacher invites the parents of three students; the meeting has the next number', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('PTM');
  await expect(page.getByRole('heading', { name: 'PTM' })).toBeVisible();
  // Sends an incomplete form, expects the given complaint and closes it, so that the next field
  // can be reached.
  const says = async (text: string) => {
    await client.press('SUBMIT');
    await expect(page.getByText(text, { exact: true }).last()).toBeVisible();
    await client.press('OK');
  };
  await client.choose({ 'Select Stream/Department': 'Middle School' });
  await says('Select class first');
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'A' });
  await page.getByLabel(/Meeting Date/).fill('2030-01-31');
  await client.choose({ 'Select Academic Year': '2026-2027' });
  await says('Select Student');
  await page.getByRole('combobox', { name: 'Select Student' }).click();
  // Counting starts at 0, so the first box is left alone and the three after it are ticked.
  for (const at of [1, 2, 3]) await page.getByRole('checkbox').nth(at).click();
  await client.press('Done');
  await page.getByPlaceholder('Title').fill('Before the exams');
  await page.getByPlaceholder('Meeting Description').fill('Ten minutes each.');
  // The page's clock stands still from here until `resume`, so both presses of SUBMIT fall on the
  // same moment. The second must send nothing: a meeting sent twice would take the place of the
  // later one with number 1.
  await page.clock.pauseAt(Date.now() + 60_000); // the next tap comes at once
  await client.press('SUBMIT');
  await expect(page.getByText('Uploaded Successfully')).toBeVisible();
  await client.press('SUBMIT');
  await client.pause();
  await page.clock.resume();
  const { fields } = school.asked('v1/parentteachermeeting')[0]!;
  expect(Object.keys(fields).join(' ')).toBe(
    'title institute_id employee_id stream_id class_id section_id student_id academic_year_id description ' +
      'meeting_date ptm_no',
  );
  expect(fields).toMatchObject({ stream_id: '11', class_id: '100', section_id: '1005', academic_year_id: '2601' });
  // The three students travel as one text, such as "[4,5,6]", and not as repeated fields.
  expect(fields).toMatchObject({ ptm_no: '2', student_id: expect.stringMatching(/^\[\d+,\d+,\d+\]$/) });
  // Everything stays for the next meeting. Where the server knows of none, it begins at 1, whatever else it says.
  school.next('v1/parentteachermeeting/getMeetingNumber', { reply: { success: 0, data: null } });
  await client.press('SUBMIT');
  // The number is the one difference from the first meeting, which shows that it was asked for
  // anew and that the form kept the rest.
  await expect.poll(() => school.asked('v1/parentteachermeeting')[1]?.fields).toEqual({ ...fields, ptm_no: '1' });
  await tab(client, 'VIEW');
  await client.press(/Before the exams.*PTM Number ?: ?2/);
  await expect(page.getByText('2030-01-31').last()).toBeVisible();
});
