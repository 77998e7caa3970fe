import { type Client, expect, test } from './client';

/** One choice after the other: a row, or several to tick. */
type Steps = Record<string, string | string[]>;

async function take({ page, ...client }: Client, steps: Steps, choose: Client['choose'], press: Client['press']) {
  for (const [picker, rows] of Object.entries(steps)) {
    if (typeof rows === 'string') await choose({ [picker]: rows });
    else {
      await page.getByRole('combobox', { name: picker }).click();
      for (const name of rows) await page.getByRole('checkbox', { name }).first().click();
      await press('Done');
    }
  }
}

test('look', async ({ client, school }) => {
  const shot = (name: string) => client.page.screenshot({ path: `dist/shots/${name}.png` });
  const tk = (steps: Steps) => take(client, steps, (c) => client.choose(c), (b) => client.press(b));
  await client.signIn('teacher');
  await client.press('Messaging');
  await shot('group');
  await tk({ 'Select Role': 'Select Students', 'Select Class': ['Class 7', 'Class 8'], 'Select Section': ['A(Class 7)', 'A(Class 8)'] });
  await shot('students');
  await client.page.getByRole('combobox', { name: 'Select Student' }).click();
  await client.page.waitForTimeout(600);
  await shot('tick');
  await client.page.getByRole('checkbox', { name: 'Select All' }).click();
  await client.press('Done');
  await client.page.waitForTimeout(600);
  await shot('ticked');
  await client.press(/^Next/);
  console.log(JSON.stringify(await client.scene()).slice(0, 900));
  console.log(school.asked('api/section/classwithAllSection').map((a) => a.fields));
});
