/*
 * Checks what the forms send when they are saved, and what becomes of it when the save goes wrong.
 * `SAVES` describes for each form who signs in, how it is filled, the success message, the path
 * and the expected fields. The loop refuses the first save and expects the second to be identical.
 * Two further tests reuse the remark entry for an error reply, an answer that is held back and a
 * save whose answer was replaced by a foreign page.
 */
import dayjs from 'dayjs';
import type { World } from '../../school/world';
import { type Client, expect, picture, test } from '../client';

/** A picker names what has to be chosen before it. */
const class7 = {
  'Select Stream/Department': 'Middle School',
  'Select Stream First': 'Class 7',
  'Select class first': 'A',
};

/**
 * Shared by the stored attendance and the date typed into the form, so that the corrected sheet
 * finds its records.
 */
const today = dayjs().format('YYYY-MM-DD');
/**
 * Without `exact`, a name would also match as part of a longer one and in other letter case.
 */
const tab = ({ page }: Client, name: string) => page.getByRole('tab', { name, exact: true }).click();
const student = ({ page }: Client, name: RegExp) => page.getByRole('checkbox', { name });

/** Today one student is present, one absent, one on leave. */
const taken = (world: World) => {
  // Ids run from 1 in the order of the students, so the first three get attendance 1 to 3. The
  // corrected sheet expects these as `attendance_id`.
  world.items.attendance = ['1', '0', '2'].map((is_present, at) => ({
    id: at + 1,
    student: world.students[at],
    date: today,
    lecture: null,
    subject_id: null,
    is_present,
  }));
};

/**
 * Both fields state the same thing, one as a boolean and one as 1 or 0, and have to agree.
 */
const marked = (one: object, present: boolean) => ({ ...one, isSelected: present, is_present: Number(present) });

/**
 * The ampersand must reach the server as typed, neither escaped nor cutting the field short.
 */
const REASON = 'A cold & a cough';

/**
 * The start is fixed and both end days count: up to the 7th makes 1 day, up to the 9th makes 3.
 */
async function fillLeave({ page }: Client, to: string) {
  await page.getByLabel('From Date').fill('2030-01-07');
  await page.getByLabel('To Date').fill(to);
  await page.getByLabel('Reason').fill(REASON);
}

async function sign({ page }: Client, slot: string) {
  const group = page.getByRole('group', { name: slot });
  // Waiting starts before the click, since the event would otherwise be missed. The promise is
  // awaited after the click, as awaiting it here would block for ever.
  const chooser = page.waitForEvent('filechooser');
  await group.getByRole('button', { name: 'Gallery' }).click();
  await (await chooser).setFiles([picture('sign.png')]);
  // Remove appears once the picture is attached. Going on earlier could submit the form without
  // it.
  await expect(group.getByRole('button', { name: /^Remove/ })).toBeVisible();
}

interface Save {
  by: string;
  /** Opens the form and fills it. */
  fill: (client: Client) => Promise<unknown>;
  says: string;
  path: string;
  /**
   * A function, because expected ids are read from the world of the running test. It is called
   * after both saves, and entries are compared in the order written here.
   */
  fields: (world: World) => object;
  /**
   * Written as field, name and type. A form without this list is expected to send no files.
   */
  files?: string[];
}

/** All that is sent, in its order and with nothing beside it. */
const SAVES: Record<string, Save> = {
  'a new sheet': {
    by: 'teacher',
    // Select All ticks the class and the next click unticks Mira, who comes first. That is why `at
    // > 0` marks the other 29 of the 30 as present.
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
    // Mira was present and is unticked, the second student stays absent, and the one on leave goes
    // back without `isSelected` or `is_present`. Marking that student absent would lose the leave.
    fields: ({ students }) => {
      const [mira, absent, onLeave] = students.map((one, at) => ({ ...one, attendance_id: at + 1 }));
      return { dataContent: [marked(mira!, false), marked(absent!, false), onLeave] };
    },
  },
  'the leave of a teacher': {
    by: 'teacher',
    fill: async (client) => {
      await client.press('Leave');
      await client.press('Self Leave');
      await client.choose({ 'Select Leave Category': 'Sick Leave' });
      await fillLeave(client, '2030-01-07');
    },
    says: 'Leave Uploaded Successfully',
    path: 'v1/leaveapplication/EmployeeApplyForLeaveApplication',
    fields: ({ employees }) => ({
      institute_id: '1',
      employee_id: String(employees[0]!.id),
      leave_category_id: '2',
      from_date: '2030-01-07',
      to_date: '2030-01-07',
      no_of_days: '1',
      reason: REASON,
      academic_year_id: '2601',
      department_id: '11',
    }),
  },
  'the leave of a student': {
    by: 'student',
    fill: async (client) => {
      await client.press('Leave');
      await fillLeave(client, '2030-01-09');
      await sign(client, 'Select Student Sign');
      await sign(client, 'Select Parent Sign');
    },
    says: 'Leave Uploaded Successfully',
    path: 'v1/studentleaveapplication/add',
    // The ids come from the student record, where `user_id` is distinct from `id`. The same
    // picture is chosen twice but expected under two field names, as JPEG.
    fields: ({ students: [mira] }) => ({
      institute_id: '1',
      class_id: String(mira!.class_id),
      section_id: String(mira!.section_id),
      academic_year_id: '2601',
      user_id: String(mira!.user_id),
      from_date: '2030-01-07',
      to_date: '2030-01-09',
      no_of_days: '3',
      status: 'Pending',
      uploadpath: 'student_leave_application_attachments',
      reason_for_leave: REASON,
    }),
    files: ['student_sign camera.jpg image/jpeg', 'parent_sign photo.jpg image/jpeg'],
  },
  'a remark': {
    by: 'teacher',
    // The first SUBMIT comes before any choice and must just name what is lacking. Had it sent a
    // request, the exact count of two at the end would fail.
    fill: async (client) => {
      await client.press('Student Remark');
      await client.press('SUBMIT');
      await client.read('Select Stream First');
      await client.choose({ 'Select Stream/Department': 'Middle School', 'Select Class': 'Class 7' });
      await client.choose({ 'Select Section': 'A', 'Select Student': 'Mira Halden' });
      await client.page.getByRole('radio', { name: 'Nagative' }).click();
      await client.page.getByLabel('Description').fill('Talks & laughs');
    },
    says: 'Student Remark Uploaded SucessFully',
    path: 'api/studentremark/add',
    // The behaviour is sent in the spelling of its radio button, so both places must change
    // together.
    fields: ({ users, students: [mira] }) => ({
      users_id: String(users[0]!.id),
      institute_id: '1',
      department_id: '11',
      class_id: String(mira!.class_id),
      section_id: String(mira!.section_id),
      student_id: String(mira!.id),
      behavior: 'Nagative',
      academic_year_id: '2601',
      remark_description: 'Talks & laughs',
    }),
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
    // The questions are compared as one JSON string, so the order of keys counts. The chosen
    // answer 56 carries `is_answer` and a status of true, the other options an empty status and no
    // `is_answer`. The second question was left unanswered and is still sent with its option.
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

// The attendance is stored before signing in, so that the app finds it when it loads. The refusal
// is queued after filling and hits the save itself. Since nothing is filled in again before the
// second SUBMIT, equal entries prove that the form kept its contents. The files are checked on the
// second request, where they could have been lost.
for (const [name, { by, fill, says, path, fields, files = [] }] of Object.entries(SAVES))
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
    const sent = school.asked(path);
    expect(sent.map((ask) => Object.entries(ask.fields))).toEqual([wanted, wanted]);
    expect(sent[1]!.files.map(({ field, name, type }) => `${field} ${name} ${type}`)).toEqual(files);
  });

// An error status in the reply counts as a failure, and its message is shown. For the held answer,
// the poll waits until the second request is out. Moving the clock earlier would let the time pass
// before there was anything to wait for. After 61 seconds the answer is given up, and a further
// SUBMIT succeeds with the form as it was.
test('an error is no success, and an answer that never comes is told as lost', async ({ client, school }) => {
  const { by, fill, says, path } = SAVES['a remark']!;
  await client.signIn(by);
  await fill(client);
  school.next(path, { reply: { status: 'error', message: 'Database connection lost' } });
  await client.press('SUBMIT');
  await client.read('Database connection lost');
  school.hold(path);
  await client.press('SUBMIT');
  await expect.poll(() => school.asked(path).length).toBe(2);
  await client.page.clock.fastForward(61_000);
  await client.read('No answer came back');
  await client.press('SUBMIT');
  await client.read(says);
});

// The list is opened before the save, so an old copy of it exists. The form must survive the
// change of tabs, as it is not filled again. The save is then answered with a web page although
// the remark was stored, so the app asks the user to look first, and the reopened list has to show
// the remark.
test('whoever looks after a lost answer finds what was stored', async ({ client, page, school }) => {
  const { by, fill, path } = SAVES['a remark']!;
  await client.signIn(by);
  await fill(client);
  await tab(client, 'View Student Remark');
  await expect.poll(() => school.asked('api/studentremark/mob/getStudentRemarkWithinInstitute').length).toBe(1);
  await tab(client, 'Upload Student Remark');
  school.next(path, { page: '<html>Please sign in to this network</html>', done: true });
  await client.press('SUBMIT');
  await client.read('Please look before you send it again.');
  await tab(client, 'View Student Remark');
  await expect(page.getByText('Talks & laughs').last()).toBeVisible();
});
