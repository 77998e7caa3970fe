/*
 * Checks that lists stay in step with what is written in the forms beside them. Each entry of the
 * table opens a list, fills in a form and loses the answer to it, although the server has stored
 * the entry. The user must be told to look first, and the list opened earlier must then show the
 * new entry. The last test covers the opposite: a list that nothing has changed is not loaded
 * again.
 */
import { type Client, expect, pdf, picture, test } from './client';

/**
 * The name has to match in full, and the promise of the click is handed back so that callers can
 * await it.
 */
const tab = ({ page }: Client, name: string) => page.getByRole('tab', { name, exact: true }).click();

interface Lost {
  /**
   * The user who signs in, who must be allowed to write the entry in question.
   */
  by: string;
  /** Opens the list, which is there before anything is written. */
  open: (client: Client) => Promise<unknown>;
  /**
   * Fills in the form but leaves SUBMIT to the loop, which must first arrange for the answer to be
   * lost. Every entry has to type Lanterns into something the list shows, as the loop searches for
   * that word.
   */
  write: (client: Client) => Promise<unknown>;
  /** What stores it. */
  path: string;
  /** What a second press says where the server knows a number of it. */
  twice?: string;
  /**
   * Returns to the list as a user would, without reloading the page, since a reload would fetch
   * the list anew and prove nothing.
   */
  look: (client: Client) => Promise<unknown>;
}

/**
 * The key becomes part of the test's title. Only the circular and the virtual class carry a number
 * that can be recognised as taken, so only they set a text for the second press.
 */
const LOST: Record<string, Lost> = {
  'a circular, in the other tab': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Circular');
      await tab(client, 'VIEW');
      // Gives the list time to settle before the form is opened, so that it really is older than
      // the entry.
      await client.wait(1000);
    },
    write: async (client) => {
      const { page } = client;
      await tab(client, 'UPLOAD');
      await client.choose({ 'Select User Type': 'All', 'Select Stream/Department': 'All', 'Select Shift': 'All' });
      await page.getByLabel('Circular Date').fill('2099-01-12');
      await page.getByPlaceholder('Circular Title').fill('Lanterns');
      await page.getByPlaceholder('Reference No.').fill('A-1');
      await page.getByPlaceholder('Description').fill('Bring your boots');
    },
    path: 'api/circular',
    twice: 'Circular Reference No. already exists.',
    look: (client) => tab(client, 'VIEW'),
  },
  'a message, in the mailbox': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Messaging');
      await tab(client, 'SentBox');
    },
    write: async (client) => {
      const { page } = client;
      await tab(client, 'Compose');
      await page.getByRole('radio', { name: 'Individual' }).click();
      await client.choose({ 'Select Role': 'Student', 'Select Class': 'Class 7', 'Select Section': 'A' });
      await client.press(/Mira Halden/);
      await page.getByPlaceholder('Subject').fill('Lanterns');
      await page.getByPlaceholder('Message').fill('Bring boots');
    },
    path: 'api/mailbox/sendMessage',
    // Picking Mira opened the message form on top of the mailbox, so one step back comes before
    // the tab can be reached.
    look: async (client) => {
      await client.press('Back');
      await tab(client, 'SentBox');
    },
  },
  'news, in the list under its form': {
    by: 'admin',
    open: (client) => client.press('News'),
    write: async (client) => {
      const { page } = client;
      await client.press('Add');
      await page.getByPlaceholder('Title').fill('Lanterns');
      await page.getByPlaceholder('Content').fill('Along the river');
      await client.choose({ Privacy: 'Public' });
      await client.attach('Select Attachment', [picture('river.png')]);
    },
    path: 'api/news/add',
    look: (client) => client.press('Back'),
  },
  'a virtual class, in the list under its form': {
    by: 'teacher',
    open: async (client) => {
      await client.press('Menu');
      await client.press('View More');
      await client.press('Virtual Class');
    },
    write: async (client) => {
      const { page } = client;
      await client.press('Add');
      await page.getByLabel('Meeting ID').fill('Lanterns');
      await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Shift': 'Morning' });
      await client.choose({ 'Select Class': 'Class 7' });
      await page.getByRole('combobox', { name: 'Select Section' }).click();
      // Without the full match, any label containing the letter a would fit.
      await page.getByRole('checkbox', { name: 'A', exact: true }).click();
      await client.press('Done');
      await page.getByLabel('Select Submission Date').fill('2099-01-12');
    },
    path: 'api/virtual_classes/addmeeting',
    twice: 'This meeting id is taken',
    look: (client) => client.press('Back'),
  },
};

for (const [what, { by, open, write, path, twice, look }] of Object.entries(LOST))
  test(`${what}: whoever looks after a lost answer finds what was stored`, async ({ client, page, school }) => {
    await client.signIn(by);
    await open(client);
    await write(client);
    // The page stands for a network that answers in the server's place, while done has the school
    // store the entry all the same. The app gets something it can't read and can't tell whether
    // its request went through.
    school.next(path, { page: '<html>Please sign in to this network</html>', done: true });
    await client.press('SUBMIT');
    await client.read('Please look before you send it again.');
    if (twice) {
      await client.press('SUBMIT');
      await client.read(twice);
      // The second press ends in the message about the number without sending the entry again, so
      // nothing can be stored twice.
      expect(school.asked(path)).toHaveLength(1);
    }
    await look(client);
    // The word may be on the page more than once, and a locator with several matches would fail
    // the check.
    await expect(page.getByText('Lanterns').last()).toBeVisible();
  });

test('a list keeps its place behind a message that was opened and answered', async ({ client, page, school }) => {
  const inbox = 'api/mailbox/getInboxMail_mobile';
  const userData = { firstname: 'Anna', lastname: 'Berg' };
  const mailbox = { subject: 'Trip', message: 'Bring boots', from_id: 9000, to_id: 9006, institute_id: 1 };
  // The message comes from Anna, user 9000, and goes to the signed-in student, user 9006. The
  // answer written to it appears in the SentBox under the same subject.
  school.next(inbox, { reply: { success: 1, data: [{ userData, mailbox }] } });
  await client.signIn('student');
  await client.press('Messaging');
  await tab(client, 'Inbox');
  await client.press(/Anna Berg/);
  await client.attach('Document', [pdf('Consent.pdf')]);
  await client.press('SEND');
  await client.read('Message Sent');
  await client.press('Back');
  await tab(client, 'SentBox');
  await expect(page.getByText('Trip').last()).toBeVisible();
  await tab(client, 'Inbox');
  // A needless second request for the inbox would need a moment to show up. The count of one
  // covers opening the message, answering it and changing tabs twice.
  await page.waitForTimeout(300);
  expect(school.asked(inbox)).toHaveLength(1);
});
