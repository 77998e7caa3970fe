import { type Client, expect, test } from './client';

/** What is chosen one after the other: a row, several to tick, or what is typed to find somebody. */
export type Steps = [picker: string, choice: string | string[]][];

export const ticks = ({ page }: Client) => page.getByRole('checkbox');

export async function choose(client: Client, steps: Steps) {
  const { page } = client;
  for (const [picker, choice] of steps) {
    if (picker === 'Way') await page.getByRole('radio', { name: choice as string, exact: true }).click();
    else if (typeof choice === 'string') await client.choose({ [picker]: choice });
    else {
      await page.getByRole('combobox', { name: picker }).click();
      for (const name of choice) await ticks(client).filter({ hasText: name }).first().click();
      await client.press('Done');
    }
  }
}

export interface Recipient {
  who: string;
  steps: Steps;
  /** What is typed, each in the field of its name. */
  typed?: Record<string, string>;
  /** The last press, where a choice isn't enough. */
  press?: string | RegExp;
  /** What the school was asked after the first lists, and in which order the fields stood. */
  asked: [path: string, fields: object][];
}

/** What is asked before anything is chosen. */
const FIRST = [
  'UserType',
  'Keyword',
  'getStudentsAllTeacherWithinUserID',
  'getEmpwithinDepartment/',
  'getInboxMail',
  'getSentMail',
];

/** Chooses who gets a message, and looks at what the message form is handed and what the school was asked on the way. */
export const recipient = (whom: string, one: Recipient, look: (params: Record<string, any>) => void) =>
  test(`a message to ${whom}`, async ({ client, school }) => {
    const { who, steps, typed = {}, press, asked } = one;
    await client.signIn(who);
    school.received.length = 0;
    await client.press('Messaging');
    if (client.older) await client.page.getByRole('tab', { name: 'Compose' }).click();
    await choose(client, steps);
    for (const [field, text] of Object.entries(typed))
      await client.page.getByRole('textbox', { name: field, exact: true }).fill(text);
    if (press && Object.keys(typed).length) await client.press('Search');
    if (press) await client.press(press);
    await expect.poll(client.scene).toMatchObject({ name: 'sends' });
    look((await client.scene()).params!);
    const chain = school.received.filter(({ path }) => !FIRST.some((first) => path.includes(first)));
    expect(chain.map(({ path, fields }) => [path, ...Object.entries(fields)])).toEqual(
      asked.map(([path, fields]) => [path, ...Object.entries(fields)]),
    );
  });
