import dayjs from 'dayjs';
import type { World } from '../../school/world';
import { type Client, expect, test } from '../client';

/** A picker names what has to be chosen before it. */
const class7 = {
  'Select Stream/Department': 'Middle School',
  'Select Stream First': 'Class 7',
  'Select class first': 'A',
};

const today = dayjs().format('YYYY-MM-DD');
const tab = ({ page }: Client, name: string) => page.getByRole('tab', { name, exact: true }).click();
const student = ({ page }: Client, name: RegExp) => page.getByRole('checkbox', { name });

/** Today one student is present, one absent, one on leave. */
const taken = (world: World) => {
  world.items.attendance = ['1', '0', '2'].map((is_present, at) => ({
    id: at + 1,
    student: world.students[at],
    date: today,
    lecture: null,
    subject_id: null,
    is_present,
  }));
};

const marked = (one: object, present: boolean) => ({ ...one, isSelected: present, is_present: Number(present) });

interface Save {
  by: string;
  /** Opens the form and fills it. */
  fill: (client: Client) => Promise<unknown>;
  says: string;
  path: string;
  fields: (world: World) => object;
}

/** All that is sent, in its order and with nothing beside it. */
const SAVES: Record<string, Save> = {
  'a new sheet': {
    by: 'teacher',
    fill: async (client) => {
      await client.press('Attendance');
      await client.choose(class7);
      await student(client, /^Select All/).click();
      await student(client, /^1 Mira Halden/).click();
    },
    says: 'Attendance Saved Successfully',
    path: 'v1/studentattendance/addStudentAttendance',
    fields: ({ students }) => ({ dataContent: students.slice(0, 30).map((one, at) => marked(one, at > 0)) }),
  },
  'a corrected sheet': {
    by: 'teacher',
    fill: async (client) => {
      await client.press('Attendance');
      await tab(client, 'VIEW');
      await client.choose(class7);
      await client.page.getByLabel('Date').fill(today);
      await client.press('View');
      await client.press('Edit');
      await student(client, /^1 Mira Halden/).click();
    },
    says: 'Attendance Saved Successfully',
    path: 'v1/studentattendance/addStudentAttendance',
    fields: ({ students }) => {
      const [mira, absent, onLeave] = students.map((one, at) => ({ ...one, attendance_id: at + 1 }));
      return { dataContent: [marked(mira!, false), marked(absent!, false), onLeave] };
    },
  },
};

for (const [name, { by, fill, says, path, fields }] of Object.entries(SAVES))
  test(`${name} is sent once more after a refusal, as it was`, async ({ client, school }) => {
    taken(school.world);
    await client.signIn(by);
    await fill(client);
    school.next(path, { refuse: 'The office is closed' });
    await client.press('SUBMIT');
    await client.read('The office is closed');
    await client.press('SUBMIT');
    await expect(client.page.getByText(says)).toBeVisible();
    const wanted = Object.entries(fields(school.world));
    expect(school.asked(path).map((ask) => Object.entries(ask.fields))).toEqual([wanted, wanted]);
  });

test('a correction shows in the month of the student', async ({ client, page, school }) => {
  taken(school.world);
  await client.signIn('teacher');
  const { fill, says } = SAVES['a corrected sheet']!;
  await fill(client);
  await client.press('SUBMIT');
  await client.read(says);
  await client.signIn('student');
  await client.press('Attendance');
  await expect(page.getByText('Number of Present Days: 0')).toBeVisible();
  const [mira] = school.world.students;
  expect(Object.entries(school.asked('v1/studentattendance/fetchStudentAttendance')[0]!.fields)).toEqual([
    ['students_id', String(mira!.id)],
    ['institute_id', '1'],
    ['currnt_year', today.slice(0, 4)],
  ]);
});
