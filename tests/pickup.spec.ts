/*
 * The scanner runs against a browser whose camera plays a film of one card, GR3000. A worker
 * fixture makes that film before the browser starts, so the tests differ in the signed-in user,
 * the pupil's register number and the screen, not in what the camera sees. The requests recorded
 * by `school` show whether a departure was filed.
 */
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { withCamera } from '../playwright.config';
import { test as base, expect } from './client';
import { filmCard } from './film';

const add = 'api/studentarrivaldeparture/addStudentArrivalDeparture';

/** The card of the parent's first child lies before the camera all the time. */
const test = base.extend<object, { launchOptions: typeof withCamera }>({
  launchOptions: [
    // biome-ignore lint/correctness/noEmptyPattern: the fixture's form
    async ({}, use, { workerIndex }) => {
      // Process and worker number keep parallel workers from writing into each other's film.
      const film = join(tmpdir(), `card-${process.pid}-${workerIndex}.y4m`);
      // The film must be finished before `use` hands over the options, because the browser gets
      // its path as a start argument.
      await filmCard('GR3000', film);
      // `args` replaces the list spread in before it, so the existing arguments have to be
      // repeated here.
      await use({ ...withCamera, args: [...withCamera.args, `--use-file-for-fake-video-capture=${film}`] });
    },
    { scope: 'worker' },
  ],
});
test.use({ permissions: ['camera'] });

test('a child’s card files one departure, however long it stays', async ({ client, page, school }) => {
  await client.signIn('parent');
  const elsewhere: string[] = [];
  page.on('request', (request) => !request.url().startsWith(school.url) && elsewhere.push(request.url()));
  // The first filing is refused while the card stays in view, so the scanner has to try again by
  // itself.
  school.next(add, { refuse: 'The gate is closed', wait: 500 });
  await client.press('Pickup');
  await client.read('The gate is closed');
  await client.wait(5000);
  const words = 'Register Number : GR3000 Scanned and Matched Successfully with Register ID';
  await client.read(words);
  await client.wait(20_000);
  await expect(page.locator('video')).toHaveCount(0);
  await expect(page.getByText(words)).toBeVisible(); // for the gate
  // One refused and one accepted request; the 20 further seconds before the camera add no third.
  expect(school.asked(add)).toHaveLength(2);
  // Addresses such as `blob:` or `data:` never leave the page and don't count.
  expect(elsewhere.filter((url) => url.startsWith('http'))).toEqual([]);

  const [mira] = school.world.students;
  expect(Object.entries(school.asked(add)[1]!.fields)).toEqual(
    Object.entries({
      academic_year_id: mira!.academic_id,
      institute_id: 1,
      date: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
      description: '',
      student_id: [mira!.id],
      time: expect.stringMatching(/^\d\d:\d\d$/),
      type: 'Early Departure',
      class_id: mira!.class_id,
      department_id: mira!.stream_id,
      grno: 'GR3000',
      mobile: mira!.mobile_no,
      section_id: mira!.section_id,
      semester_id: null,
      shift_id: mira!.shift_id,
      userID: mira!.parent_id,
    }),
  );
  await client.press('Done');
  await expect(page.getByText('Dashboard')).toBeVisible();
});

test('another child’s card files nothing, and is told once at a time', async ({ client, page, school }) => {
  const text = "Scanned ID Card Doesn't Matched With Your Register ID.";
  // The number differs from the card's in its case alone, and that is enough for a mismatch.
  school.world.students[0]!.register_number = 'gr3000';
  await client.signIn('parent');
  await client.press('Pickup');
  await expect(client.alert(text)).toBeVisible();
  await client.wait(20_000);
  await page.waitForTimeout(500);
  await client.read(text);
  // The card was in view all along, yet no second alert waits behind the first.
  await expect(client.alert(text)).toHaveCount(0);
  await client.wait(5500);
  await client.read(text);
  expect(school.asked(add)).toEqual([]);
});

test('any code can be tried', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.openScene('qrscan', { title: 'Attendance' });
  await client.read('Scanned Successfully');
  await client.press('Back');
  await expect(page.getByText('Dashboard')).toBeVisible();
});
