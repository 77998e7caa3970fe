/*
 * Checks how messages are written, sent, refused and read. Some tests open the form directly with
 * the values that the choice of a recipient would hand on, and compare the request with the fields
 * expected for that kind of recipient. Others walk through the mailbox itself, signing in as one
 * party and then the other, so that a message sent by the first is found by the second. Single
 * recipients and groups go to different paths, and the server's record of requests is read per
 * path.
 */
import { expect, pdf, picture, test } from './client';

const ONE = 'api/mailbox/sendMessage';
const MANY = 'api/mailbox/sendGroupMessage';

/**
 * These values are handed to the form whoever the recipient is. Several return in the request
 * under other names or as text, for instance FromID 9000 as from_id '9000'.
 */
const known = {
  message_type: 'instance',
  ScheduledDate: '05-03-2026 14:05 PM',
  instituteID: 1,
  FromID: 9000,
  academic_year_id: 2601,
};
/**
 * The order of the keys in these shared pieces matters, since they are spread into lists of fields
 * that are compared in order.
 */
const sent = { schedule_date: known.ScheduledDate, messaging_type: 'instance' };
const text = { subject: 'Trip', message: 'Bring boots' };
/**
 * The group requests end with the year before the path. Those to a single person have the two the
 * other way round and so spell them out.
 */
const kept = { academic_year_id: '2601', uploadpath: 'mailbox_attachment' };

/** To whom, as the one who chose them hands it on; who stands on the form; and what the server is sent, in its order. */
const KINDS = [
  {
    to: { ToID: 9006, EmailId: '', firstname: 'Mira', RoleValue: 'student' },
    shown: 'To : Mira',
    path: ONE,
    fields: {
      from_id: '9000',
      to_id: '9006',
      subject: text.subject,
      sending_type: 'message',
      user_type: 'student',
      ...sent,
      message: text.message,
      institute_id: '1',
      uploadpath: 'mailbox_attachment',
      academic_year_id: '2601',
    },
  },
  {
    to: { ToID: 9001, firstname: 'Ruth', lastname: 'Adeyemi', RoleValue: 'faculty' },
    shown: 'To : Ruth Adeyemi',
    path: ONE,
    fields: {
      from_id: '9000',
      to_id: '9001',
      subject: text.subject,
      sending_type: 'message',
      user_type: 'faculty',
      from_type: 'ADMIN',
      ...sent,
      message: text.message,
      institute_id: '1',
      uploadpath: 'mailbox_attachment',
      academic_year_id: '2601',
    },
  },
  {
    to: { ToID: [9004, 9001], toUsertypeGroupnames: ',Ruth', RoleValue: 'select_employees' },
    path: MANY,
    fields: {
      institute_id: '1',
      user_type: 'select_employees',
      from_id: '9000',
      employee_id: '[9004,9001]',
      ...text,
      sending_type: 'message',
      ...sent,
      ...kept,
    },
  },
  {
    to: {
      ToID: [9036, 9006],
      toUsertypeGroupnames: 'Jonas,Mira',
      RoleValue: 'select_students',
      class_ids: '101,100',
      section_ids: '1005',
    },
    shown: 'To : Jonas, Mira',
    path: MANY,
    fields: {
      institute_id: '1',
      user_type: 'select_students',
      from_id: '9000',
      sending_type: 'message',
      student_id: '[9036,9006]',
      subject: text.subject,
      class_id: '101,100',
      section_id: '1005',
      ...sent,
      message: text.message,
      ...kept,
    },
  },
  {
    to: { toUsertypeGroup: 'teaching_staff' },
    shown: 'To : Teaching staff',
    path: MANY,
    fields: {
      institute_id: '1',
      user_type: 'teaching_staff',
      from_id: '9000',
      ...text,
      sending_type: 'message',
      ...sent,
      ...kept,
    },
  },
];

test('whoever was chosen gets the message, with or without a name or an address', async ({ client, page, school }) => {
  await client.signIn('teacher');
  // All kinds run through one signed-in session. They differ in more than the path: 'faculty' adds
  // from_type, a list of ids travels as JSON text such as '[9004,9001]', and a whole group like
  // 'teaching_staff' carries no ids.
  for (const { to, shown, path, fields } of KINDS) {
    await client.openScene('sends', { ...known, ...to });
    // One kind has no expected heading: its names are ',Ruth', with the first one empty. For it
    // only the request is checked.
    if (shown) await expect(page.getByText(shown)).toBeVisible();
    await page.getByPlaceholder('Subject').last().fill(text.subject);
    await page.getByPlaceholder('Message').last().fill(text.message);
    await client.press('SUBMIT');
    await client.read('Message Sent');
    // Several kinds share a path, so the last request on it is the one just sent. The comparison
    // covers the order of the fields as well as their values.
    expect(Object.entries(school.asked(path).at(-1)!.fields)).toEqual(Object.entries(fields));
    await client.press('Back');
  }
});

test('the names of three hundred people leave room to write to them', async ({ client, page }) => {
  await client.signIn('teacher');
  // Three hundred names of 11 letters and 299 commas make 3599 characters for the line of
  // recipients. A ratio of 1 then demands that the message field be in view as a whole.
  const toUsertypeGroupnames = Array(300).fill('Maximiliana').join(',');
  await client.openScene('sends', { ...known, ToID: [9006], toUsertypeGroupnames, RoleValue: 'select_students' });
  await expect(page.getByPlaceholder('Message').last()).toBeInViewport({ ratio: 1 });
});

test('a message that isn’t accepted keeps every word and file', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.openScene('sends', { ...known, ToID: 9006, firstname: 'Mira' });
  await client.press('SUBMIT');
  await client.read('Insert Subject');
  await page.getByPlaceholder('Subject').fill('Trip');
  await client.press('SUBMIT');
  await client.read('Insert Message');
  await page.getByPlaceholder('Message').fill('Bring boots');
  await client.attach('Gallery', [picture('map.png')]);
  await client.attach('Document', [pdf('plan.pdf')]);
  // A 500 and a blank page have no words for the user, so the form falls back on its own; a
  // refusal is shown as the server put it.
  for (const [mood, says] of [
    [{ status: 500, reply: {} }, 'Failed to Send Message'],
    [{ page: ' ' }, 'Failed to Send Message'],
    [{ refuse: 'The box is full' }, 'The box is full'],
  ] as const) {
    school.next(ONE, mood);
    await client.press('SUBMIT');
    await client.read(says);
  }
  // Nothing has been entered again since the three failures, so this success and the files below
  // prove that text and attachments were kept.
  await client.press('SUBMIT');
  await client.read('Message Sent');
  // The files travel under names set by the way they were picked: 'map.png' from the gallery
  // arrives as 'photo.jpg', and 'plan.pdf' as 'Document.pdf'.
  expect(
    school
      .asked(ONE)
      .at(-1)!
      .files.map(({ field, name }) => [field, name]),
  ).toEqual([
    ['attachment', 'photo.jpg'],
    ['attachment', 'Document.pdf'],
  ]);
  await expect(page.getByPlaceholder('Subject')).toHaveValue('');
});

test('a message reaches its reader, whose answer comes back with the file as it was', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('Messaging');
  await page.getByRole('radio', { name: 'Individual' }).click();
  await client.choose({ 'Select Role': 'Student', 'Select Class': 'Class 7', 'Select Section': 'A' });
  await client.press(/Mira Halden/);
  await page.getByPlaceholder('Subject').fill('Trip');
  // The tags are part of the text. The reader must see them as typed, not a word in bold.
  await page.getByPlaceholder('Message').fill('Bring <b>boots</b>');
  await client.attach('Gallery', [picture('map.png')]);
  await client.press('SUBMIT');
  await client.read('Message Sent');

  await client.signIn('student');
  await client.press('Messaging');
  await page.getByRole('tab', { name: 'Inbox' }).click();
  await client.press(/Anna Berg.*Trip/);
  await expect(page.getByText('Bring <b>boots</b>')).toBeVisible();
  await expect(page.getByRole('button', { name: /photo.jpg$/ })).toBeVisible();
  await client.press('SEND');
  await client.read('Please Insert Message');
  const word = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';
  // A file alone is enough for an answer, and the empty text is then sent as 'null'. The comma in
  // the name becomes an underscore, because commas separate the files in a stored attachment list.
  await client.attach('Document', [{ name: 'Consent, signed.docx', mimeType: word, buffer: Buffer.from('PK') }]);
  await client.press('SEND');
  await client.read('Message Sent');
  const { fields, files } = school.asked(ONE).at(-1)!;
  // The answer swaps the two parties and keeps the subject, though neither was entered by the one
  // who answers.
  expect(fields).toMatchObject({ from_id: '9006', to_id: '9000', subject: 'Trip', message: 'null' });
  expect(files).toMatchObject([{ field: 'attachment', name: 'Consent_ signed.docx', type: word }]);

  await client.signIn('teacher');
  await client.press('Messaging');
  await page.getByRole('tab', { name: 'SentBox' }).click();
  await expect(page.getByRole('button', { name: /Mira Halden.*Trip/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Inbox' }).click();
  await client.press(/Mira Halden.*Trip/);
  await expect(page.getByText('Message:-')).toBeVisible();
  // Exactly one link shows that the name was not split into two files.
  await expect(page.getByRole('link')).toHaveCount(1);
  await expect(page.getByRole('link', { name: /Consent_ signed.docx$/ })).toBeVisible();
});

test('rows without a party cost no others; a folder alone is no file', async ({ client, page, school }) => {
  const row = (firstname: string, attachement_file: string | null) => ({
    userData: { firstname, lastname: 'Berg' },
    sentMail: { subject: 'Trip', message: 'null', date: '2026-03-04T10:00:00Z', attachement_file },
    date: '2026-03-05T10:00:00Z',
  });
  // Of these four rows only Ann's and Bo's can be shown: one is null and another has no user.
  // 'a/b/' ends in a slash and so names no file, while 'a/x.jpeg,y.xlsx' names two.
  const data = [null, row('Ann', 'a/b/'), { userData: null, sentMail: {} }, row('Bo', 'a/x.jpeg,y.xlsx')];
  // Both mailbox replies are queued before signing in, so they are ready when the lists are first
  // asked for.
  school.next('api/mailbox/getSentMail_mobile', { reply: { success: 1, data, pagination: { pageCount: 1 } } });
  school.next('api/mailbox/getInboxMail_mobile', { refuse: 'The post is late' });
  await client.signIn('teacher');
  await client.press('Messaging');
  await expect(page.getByText('The post is late')).toHaveCount(1); // in its list alone
  await page.getByRole('tab', { name: 'SentBox' }).click();
  const rows = page.getByRole('button', { name: /Berg/ });
  await expect(rows).toHaveCount(2);
  // Only Bo's row may carry the sign for attachments, as Ann's path is a folder.
  await expect(page.getByRole('img', { name: 'Attachments' })).toHaveCount(1);
  await rows.first().click();
  await expect(page.getByText('No Attachments')).toBeVisible();
  // The row's own date, the 5th, is shown, not the 4th given inside sentMail.
  await expect(page.getByText('05 Mar 2026')).toBeVisible();
  await expect(page.getByRole('button', { name: 'SEND' })).toHaveCount(0);
  await client.press('Back');
  await rows.last().click();
  // The kind of file decides how it is offered: the picture as a button, the spreadsheet as a
  // link.
  await expect(page.getByRole('button', { name: 'x.jpeg' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'y.xlsx' })).toBeVisible();
});
