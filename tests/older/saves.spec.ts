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
  'a paper': {
    by: 'student',
    fill: async (client) => {
      await client.press('Exam');
      await client.press('Attend Exam: One minute of sums');
      await client.page.getByRole('menuitem', { name: 'Attend Exam' }).click();
      await client.press('Yes');
      await client.press(/^Start$/i);
      await client.page.getByRole('radio', { name: '56' }).click();
    },
    says: 'Exam Attended Successfully',
    path: 'api/exam_attended/',
    fields: ({ items, students }) => {
      const exam = items.exams![1];
      const [product, half] = exam.questions.map(({ id, question_description, question_type_id, marks }: any) => ({
        q_id: id,
        question_description,
        question_type: question_type_id,
        marks,
      }));
      const questions = [
        {
          ...product,
          answers: [
            { answer_options: '54', status: '' },
            { answer_options: '56', is_answer: true, status: true },
            { answer_options: '64', status: '' },
          ],
        },
        { ...half, answers: [{ answer_options: '125', status: '' }] },
      ];
      return {
        exam_id: String(exam.id),
        exam_question_id: String(exam.exam_questions_id),
        institute_id: '1',
        student_id: String(students[0]!.id),
        totalexammarks: '4',
        questions: JSON.stringify(questions),
      };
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
