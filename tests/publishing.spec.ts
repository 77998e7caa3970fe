/*
 * Assignments, syllabi, notes and lessons share one test, driven by the `publications` table. A
 * teacher publishes first, an administrator second, and then a student, a parent and the principal
 * open an entry; what the first two enter is supplied by the table's functions, while the shared
 * test makes the choices and submits. Two tests at the end cover the numbering of lesson plans and
 * the id of a video.
 */
import { videoId } from '../src/academics/notes/videoId';
import { type Client, expect, pdf, picture, test } from './client';

const ofTeacher = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
  'Select Subject': 'English',
};
/**
 * An administrator publishes in the name of an employee, so that choice comes before those a
 * teacher makes.
 */
const ofAdmin = { 'Select Employees': 'Anna Berg', ...ofTeacher };

/**
 * One kind of publication. The `Parts` lists hold the names of the sent fields and are compared in
 * order, so a moved field fails as a missing one does. `files` has one entry for each uploaded
 * file, and a field name appears twice when it carries two.
 */
interface Publication {
  tile: string;
  /** What is entered beside the choices, by a teacher and by an administrator. */
  teacher: (client: Client) => Promise<void>;
  admin: (client: Client) => Promise<void>;
  done: string;
  teacherPath: string;
  teacherParts: string[];
  adminPath: string;
  adminParts: string[];
  files: string[];
  /** What a reader sees of it on the detail screen. */
  reads: string[];
}

const staff = ['employee_id', 'institute_id', 'title'];
/**
 * These runs of names can be reused only where a form sends them side by side in this order. The
 * assignment puts the class before the shift, so its lists spell the names out.
 */
const places = ['shift_id', 'class_id', 'section_id', 'subject_id'];
/**
 * Both roles send a lesson to the same path with the same fields, so one list serves both. The
 * inner arrays merely group the names; spreading makes it flat.
 */
const plan = [
  ...['uploadpath', 'fileCount', 'lesson_planning_no', 'department_id', 'shift_id', 'employee_id', 'items'],
  ...['class_id', 'section_id', 'subject_id', 'description', 'attachments', 'attachments_old', 'academic_year_id'],
  ...['institute_id', 'user_id', 'start_date', 'end_date', 'user_roles_id', 'semester_id', 'notification'],
];

/**
 * Two topics are entered, because the detail screen has to join their titles as 'Poems,Plays'.
 * After the button adds a second pair of fields, the labels are no longer unique and `last()`
 * picks the new pair.
 */
const lesson = async ({ page }: Client) => {
  await page.getByLabel('Lesson Title').fill('Poems');
  await page.getByLabel('Lesson Code').fill('E1');
  await page.getByRole('button', { name: /Add Lesson Topic/ }).click();
  await page.getByLabel('Lesson Title').last().fill('Plays');
  await page.getByLabel('Lesson Code').last().fill('E2');
};

const video = async (client: Client) => {
  await client.press('Video Link');
  // The empty form is submitted once to see that a name is demanded; the dialog must stay open
  // behind the alert for the fields to be filled.
  await client.press('Submit');
  await expect(client.alert('Enter Name')).toBeVisible();
  await client.press('OK');
  await client.page.getByLabel('Name', { exact: true }).fill('Lecture one');
  // The address has a further parameter after the id, as links copied from a player often do.
  await client.page.getByLabel('URL', { exact: true }).last().fill('https://videos.example/watch?v=abc123&t=10');
  await client.press('Submit');
};

const birds = async (client: Client) => {
  await client.page.getByPlaceholder(/Title/).fill('Birds of the lake');
  // The `&` must reach the reader unchanged, neither cut off nor escaped; `reads` looks for the
  // same text.
  await client.page.getByPlaceholder('Description').fill('Count them at dawn & at dusk');
  await client.attach('Document', [pdf('birds.pdf')]);
  await client.attach('Gallery', [picture('lake.png')]);
};

const publications: Publication[] = [
  {
    tile: 'Assignment',
    // Submitting without a date has to be refused here. Filling the date then completes the form,
    // and the shared test presses SUBMIT again.
    teacher: async (client) => {
      await birds(client);
      await client.press('SUBMIT');
      await client.read('Select Submission Date');
      await client.page.getByLabel('Select Submission Date').fill('2030-01-31');
    },
    admin: birds,
    done: 'Assignment Uploaded Successfully',
    teacherPath: 'api/assignment/TeacherUploadAssignment',
    teacherParts: [
      ...[...staff, 'department_id', 'class_id', 'shift_id', 'section_id', 'subject_id', 'uploadpath', 'description'],
      ...['Notification_assignment', 'academic_year_id', 'submission_date'],
    ],
    adminPath: 'api/assignment/add',
    adminParts: [
      ...['uploadpath', 'fileCount', 'title', 'description', 'department_id', 'employee_id', 'shift_id', 'class_id'],
      ...['subject_id', 'section_id', 'semester_id', 'attachments_old', 'submission_date', 'academic_year_id'],
      ...['institute_id', 'user_roles_id', 'user_id', 'Notification_assignment'],
    ],
    files: ['attachments', 'attachments'],
    reads: ['Count them at dawn & at dusk'],
  },
  {
    tile: 'Syllabus',
    // A picture and a document are attached, but `files` expects a single upload: a syllabus has
    // one file.
    teacher: async (client) => {
      await client.page.getByPlaceholder('Syllabus Title').fill('The year in English');
      await client.attach('Gallery', [picture('one.png')]);
      await client.attach('Document', [pdf('year.pdf')]);
    },
    admin: async (client) => {
      await client.page.getByPlaceholder('Title').fill('The year in English');
      await client.attach('Document', [pdf('year.pdf')]);
    },
    done: 'Syllabus Uploaded Successfully',
    teacherPath: 'api/syllabus/TeacherUploadSyllabus',
    teacherParts: [
      ...staff,
      'stream_id',
      ...places,
      'academic_year_id',
      'uploadpath',
      'syllabus_instructions',
      'Notification',
    ],
    adminPath: 'api/syllabus',
    adminParts: [
      ...['uploadpath', 'title', 'syllabus_instructions', 'stream_id', 'employee_id', 'shift_id', 'class_id'],
      ...['subject_id', 'section_id', 'attachments_old', 'semester_id', 'academic_year_id', 'institute_id'],
      ...['user_roles_id', 'user_id', 'Notification'],
    ],
    files: ['upload_syllabus'],
    reads: ['Subject : English', 'Section : A'],
  },
  {
    tile: 'Notes',
    // The picture is attached before the video, yet `files` is empty: notes with a video link go
    // out without attachments.
    teacher: async (client) => {
      await client.page.getByPlaceholder('Study Material Title').fill('Listen to this');
      await client.attach('Gallery', [picture('one.png')]);
      await video(client);
    },
    admin: async (client) => {
      await client.page.getByPlaceholder('Title').fill('Listen to this');
      await client.page.getByPlaceholder('Description').fill('Twice');
      await video(client);
    },
    done: 'Notes Uploaded Successfully',
    teacherPath: 'api/notes/TeacherUploadStudyMaterial',
    teacherParts: [
      ...[...staff, 'department_id', 'class_id', 'fileCount', 'shift_id', 'user_id', 'section_id', 'subject_id'],
      ...['uploadpath', 'academic_year_id', 'description', 'attachments_old', 'user_roles_id', 'type', 'urlname'],
      ...['url', 'Notification_Notes'],
    ],
    adminPath: 'api/notes/add',
    adminParts: [
      ...['uploadpath', 'fileCount', 'title', 'description', 'department_id', 'employee_id', 'shift_id', 'class_id'],
      ...['subject_id', 'section_id', 'attachments_old', 'semester_id', 'submission_date', 'academic_year_id'],
      ...['institute_id', 'user_roles_id', 'user_id', 'type', 'urlname', 'url', 'Notification_Notes'],
    ],
    files: [],
    reads: ['Topic Name : Listen to this', 'Lecture one'],
  },
  {
    tile: 'Lesson',
    teacher: lesson,
    admin: lesson,
    done: 'Lesson Uploaded Successfully',
    teacherPath: 'api/lessonplanning/add',
    teacherParts: plan,
    adminPath: 'api/lessonplanning/add',
    adminParts: plan,
    files: [],
    reads: ['Lecture Topic : Poems,Plays', 'Class : Class 7'],
  },
];

for (const one of publications) {
  test(`${one.tile}: published by the teacher and the administrator, found by everybody`, async ({
    client,
    page,
    school,
  }) => {
    // Five users sign in one after the other, so the test gets three times the usual timeout.
    test.slow();
    await client.signIn('teacher');
    await client.press(one.tile);
    await client.choose(ofTeacher);
    await one.teacher(client);
    await client.press('SUBMIT');
    await expect(client.alert(one.done)).toBeVisible();
    await client.press('OK');
    // This is the first request to the path; the administrator's is read with `at(-1)`, because
    // for lessons both go to the same one.
    const byTeacher = school.asked(one.teacherPath)[0]!;
    expect(Object.keys(byTeacher.fields)).toEqual(one.teacherParts);
    expect(byTeacher.files.map(({ field }) => field)).toEqual(one.files);

    await client.signIn('admin');
    await client.press('Academic');
    await client.press(one.tile);
    await client.press('Add');
    await client.choose(ofAdmin);
    await one.admin(client);
    await client.press('SUBMIT');
    await expect(client.alert(one.done)).toBeVisible();
    await client.press('OK');
    const byAdmin = school.asked(one.adminPath).at(-1)!;
    expect(Object.keys(byAdmin.fields)).toEqual(one.adminParts);
    // A fresh list shows both; its way back leads to the menu.
    await client.wait(1000);
    // One row comes from the teacher and one from the administrator.
    await expect(page.getByText('English', { exact: true })).toHaveCount(2);
    await client.press('Back');
    await expect(page.getByRole('heading', { name: 'Academic' })).toBeVisible();

    for (const reader of ['student', 'parent', 'principal']) {
      await client.signIn(reader);
      // The principal finds the tile under Academic, the student and the parent on their
      // dashboard.
      if (reader === 'principal') await client.press('Academic');
      await client.press(one.tile);
      await client.wait(1000);
      await page.getByText('English', { exact: true }).first().click();
      for (const text of one.reads) await expect(page.getByText(text, { exact: true })).toBeVisible();
    }
  });
}

test('two plans sent one after the other have numbers of their own; without a number nothing is sent', async ({
  client,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('Lesson');
  // The form is filled anew after each save, and the second plan has to go out with '2', so a
  // number kept from the first would fail.
  for (const number of ['1', '2']) {
    await client.choose(ofTeacher);
    await lesson(client);
    await client.press('SUBMIT');
    await client.read('Lesson Uploaded Successfully');
    expect(school.asked('api/lessonplanning/add').at(-1)!.fields.lesson_planning_no).toBe(number);
  }
  // The refusal concerns the number, not the plan, and the count below stays at two: the plan
  // itself must not be sent without one.
  school.next('api/lessonplanning/getLessonPlanningNumber/', { refuse: 'No more plans' });
  await client.choose(ofTeacher);
  await lesson(client);
  await client.press('SUBMIT');
  await expect(client.alert('No more plans')).toBeVisible();
  expect(school.asked('api/lessonplanning/add')).toHaveLength(2);
});

test('the id of a video is taken from its address', () => {
  // The id ends at the next `&` and may follow other parameters. An address without `v=` gives an
  // empty string, and so does an empty `v`, even when `&t=1` follows it.
  const ids = [
    'https://x.example/watch?v=abc&t=1',
    'https://x.example/watch?list=1&v=abc',
    'https://x.example/abc',
    'v=',
    'v=&t=1',
  ];
  expect(ids.map(videoId)).toEqual(['abc', 'abc', '', '', '']);
});
