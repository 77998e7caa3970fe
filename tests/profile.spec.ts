/*
 * Two screens about people are opened and read: a profile whose address is put together from ids,
 * and a student's guardians with the way into one of them and back.
 */
import { expect, test } from './client';

test('the profile completes the address from the server, step by step', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Profile');
  await expect(page.getByText('12 Harbour Street\nHarbour Town\nCoast Province\nNorvalia')).toBeVisible();
  // The server keeps ids; without the state's, there is no city to ask for.
  school.next('api/users/getprofile/', {
    reply: { success: 1, data: { address: 'Mill Lane 4', country_id: 2, state_id: null, city_id: 111 } },
  });
  await client.press('Back');
  await client.press('Profile');
  await expect(page.getByText('Mill Lane 4\nWestmere')).toBeVisible();
  // The profile was opened twice, but the second reply has no state, so its city 111 is never
  // asked for and the address ends with the country.
  expect(school.received.filter(({ path }) => path.startsWith('api/city'))).toHaveLength(1);
});

test('a student’s guardians, and one of them beside the student', async ({ client, page }) => {
  await client.signIn('student');
  await client.openScene('guardian', { title: 'Parents', firstname: 'Mira', lastname: null, admissionnumber: 'GR7' });
  await client.press(/Mother/);
  await expect(page.getByText('Mother’s Name').last()).toBeVisible();
  await expect(page.getByText('Admission No : GR7')).toBeVisible();
  // The last name is null; the exact match makes sure nothing is printed in its place.
  await expect(page.getByText('Mira', { exact: true })).toBeVisible();
  await client.press('Back');
  await expect(page.getByText('Relation : Father')).toBeVisible();
});
