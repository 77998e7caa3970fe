import type { Browser, Page } from '@playwright/test';
import config from '../playwright.config';
import type { School } from '../school/server';
import { Client, expect, test } from './client';

// A camera and a microphone that film and hum by themselves, and connections within one computer.
const { launchOptions } = config.use!;
const args = ['--use-fake-device-for-media-stream', '--allow-loopback-in-peer-connection'];
test.use({ launchOptions: { ...launchOptions, args: [...launchOptions!.args!, ...args] } });

const check = 'api/virtual_classes/checkMeetingId';
const add = 'api/virtual_classes/addmeeting';

const openClasses = async (client: Client, username: string) => {
  await client.signIn(username);
  await client.press('Menu');
  await client.press('View More');
  await client.press('Virtual Class');
};

/** Ticks rows in the list of a field. */
const tick = async ({ page, press }: Client, field: string, ...rows: (string | RegExp)[]) => {
  await page.getByRole('combobox', { name: field }).click();
  for (const name of rows) await page.getByRole('checkbox', { name, exact: true }).click();
  await press('Done');
  await expect(page.getByRole('dialog')).toBeHidden();
};

test('a teacher plans a class: its id is checked first, and what is refused stays in the form', async ({
  client,
  page,
  school,
}) => {
  const { world } = school;
  const student = world.students[0]!;
  await openClasses(client, 'teacher');
  await client.press('Add');
  await client.press('SUBMIT');
  await client.read('Select Meeting Id');
  const id = page.getByLabel('Meeting ID');
  await id.fill('Questions before the exam');
  await id.blur();
  await client.read('This meeting id is taken');
  await expect(id).toHaveValue('');

  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
  });
  await tick(client, 'Select Section', 'A', 'B');
  await tick(client, 'Select Student', /Mira Halden/);
  // Other sections have other students.
  await tick(client, 'Select Section', 'B');
  await page.getByLabel('Select Submission Date').fill('2030-01-02');
  await id.fill('Maths ### 1');
  const answer = school.hold(check);
  await client.press('SUBMIT');
  await page.waitForTimeout(200);
  expect(school.asked(add)).toHaveLength(0);
  answer();
  await client.read('Meeting Successfully Created');
  await expect(page.getByText('Maths ### 1')).toBeVisible();

  expect(school.asked(check)).toHaveLength(2);
  const { fields } = school.asked(add)[0]!;
  expect(Object.entries(fields)).toEqual(
    Object.entries({
      academic_year_id: student.academic_id,
      class_id: student.class_id,
      createdby: world.users[0]!.id,
      department_id: student.stream_id,
      institute_id: 1,
      meeting_id: 'Maths ### 1',
      section_id: [student.section_id],
      student_id: [],
      shift_id: student.shift_id,
      start_time: fields.start_time,
      virtual_class_date: '2030-01-02',
      virtual_class_no: 2,
      description: '',
      notification: 'Anna Berg invites you to the virtual class Maths ### 1 on 2030-01-02.',
    }),
  );
  expect(fields.start_time).toMatch(/^\d\d:\d\d$/);
});

/** Somebody in a browser of their own, who gives the client camera and microphone, or doesn't. */
const comes = async (browser: Browser, school: School, username: string, permissions = ['camera', 'microphone']) => {
  const context = await browser.newContext({ permissions });
  const client = new Client(await context.newPage(), school);
  await openClasses(client, username);
  return client;
};

/** The pictures that move, by what they are called. */
const seen = (page: Page) =>
  page.evaluate(async () => {
    const moving = [...document.querySelectorAll('video')].map(async (video) => {
      const frames = video.getVideoPlaybackQuality().totalVideoFrames;
      await new Promise((done) => video.requestVideoFrameCallback(done));
      return video.getVideoPlaybackQuality().totalVideoFrames >= frames && video.videoWidth > 0;
    });
    return (await Promise.all(moving)).filter(Boolean).length;
  });

/** How loud the last person in the room has been in the last moment, as this page plays it. */
const loudness = (page: Page) =>
  page.evaluate(() => {
    const stream = [...document.querySelectorAll('video')].at(-1)!.srcObject as MediaStream;
    const kept = window as unknown as { ears?: Map<MediaStream, AnalyserNode> };
    kept.ears ??= new Map();
    const { ears } = kept;
    if (!ears.has(stream)) {
      const context = new AudioContext();
      const ear = new AnalyserNode(context, { fftSize: 32768 });
      context.createMediaStreamSource(stream).connect(ear);
      ears.set(stream, ear);
    }
    const waves = new Float32Array(32768);
    ears.get(stream)!.getFloatTimeDomainData(waves);
    return Math.max(...waves.map(Math.abs));
  });

const hears = (page: Page) => expect.poll(() => loudness(page)).toBeGreaterThan(0.01);
const hearsNothing = (page: Page) => expect.poll(() => loudness(page)).toBeLessThan(0.001);
const sees = (page: Page, pictures: number) => expect.poll(() => seen(page)).toBe(pictures);

test('teacher and student see and hear each other, mute, leave and come back, also after a lost connection', async ({
  browser,
  school,
}) => {
  const teacher = await comes(browser, school, 'teacher');
  await teacher.press('Start');
  await teacher.press('Join');
  await sees(teacher.page, 1);
  const student = await comes(browser, school, 'student');
  await student.press('Join');
  await student.press('Join');
  for (const { page } of [teacher, student]) {
    await sees(page, 2);
    await hears(page);
  }

  await teacher.press('Mute');
  await hearsNothing(student.page);
  await teacher.press('Unmute');
  await hears(student.page);

  school.rooms.lose();
  await sees(teacher.page, 2);
  await hears(teacher.page);
  await sees(student.page, 2);

  await student.press('Close');
  await student.press('OK');
  await sees(teacher.page, 1);
  await student.press('Close');
  await student.read('There are no user connected right now.');
  await student.press('Join');
  await sees(teacher.page, 2);
  await hears(student.page);
});
