/*
 * Sends lessons, assignments, circulars and tasks as teacher or principal and reads them as the
 * student concerned; news and timetables are just read. `submit` does the sending for most of them
 * and returns the request that went through, whose field names are then compared in their order.
 * Forms differ in what they keep after a success, and the tests rely on that when they fill in the
 * next one. The circular's number has a test of its own, about answers that come late or are
 * refused.
 */
import type { Request } from '@playwright/test';
import { type Client, expect, pdf, test } from '../client';

const STREAM = 'Select Stream/Department';

/** Presses SUBMIT twice: the server is out of order first, which must cost nothing. */
async function submit(client: Client, path: string, says: string) {
  // The second press fills in nothing, so whatever the failure had cost would be missing from the
  // returned request. The failed attempt is on record before it, hence the last one is taken. The
  // recipients and all fields must be set before the call.
  const { page, school } = client;
  school.next(path, { status: 500, reply: { message: 'Out of order' } });
  await client.press('SUBMIT');
  await client.read('Out of order');
  await client.press('SUBMIT');
  await expect(page.getByText(says)).toBeVisible();
  await client.pause();
  await client.press('OK');
  return school.asked(path).at(-1)!;
}

/**
 * For pickers with several choices: these stay open while boxes are ticked, until Done closes
 * them.
 */
async function tickAll(client: Client, picker: string) {
  await client.page.getByRole('combobox', { name: picker }).click();
  await client.page.getByRole('checkbox', { name: 'Select All', exact: true }).click();
  await client.press('Done');
}

test('two lessons and an assignment reach the class', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Lesson');
  await expect(page.getByText('* Marked fields are Mandatory')).toBeVisible();
  // `at` runs from 0, so the lessons get the codes M0 and M1 but the numbers 1 and 2.
  for (const [at, topic] of ['Fractions', 'Decimals'].entries()) {
    await client.choose({ [STREAM]: 'Middle School', 'Select Class': 'Class 7', 'Select Section': 'A' });
    // Asked for in the second round too, so the subject doesn't stay chosen after the first
    // lesson.
    await client.press('SUBMIT');
    await client.read('Select Subject First');
    await client.choose({ 'Select Subject': 'Mathematics' });
    await page.getByPlaceholder('Lesson Title').fill(topic);
    await page.getByPlaceholder('Lesson Code').fill(`M${at}`);
    const sent = await submit(client, 'v1/lessonplanning/InsertDataLessionApi', 'Lesson Uploaded Successfully');
    expect(Object.keys(sent.fields).join(' ')).toBe(
      'employee_id institute_id lecture_topic department_id class_id academic_year_id section_id subject_id ' +
        'lecture_code lesson_planning_no',
    );
    // Nobody types this number; it goes up by one with each lesson.
    expect(sent.fields.lesson_planning_no).toBe(String(at + 1));
  }
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('Decimals')).toBeVisible();

  await client.press('Back');
  await client.press('Assignment');
  // These pickers are named after the choice that must come before them: "Select Stream First"
  // offers the classes, "Select class first" the sections and "Select Section First" the subjects.
  // The order of the keys is therefore the order of choosing, with the stream put in front below.
  const picked = { 'Select Stream First': 'Class 7', 'Select class first': 'A', 'Select Section First': 'English' };
  await client.choose({ [STREAM]: 'Middle School', ...picked });
  await client.press('SUBMIT');
  await client.read('Insert Weightage');
  await page.getByPlaceholder('Weightage').fill('20');
  await page.getByLabel('Select Submission Date').fill('2030-01-31');
  await page.getByPlaceholder('Assignment Title').fill('A letter home');
  await client.attach('Document', [pdf('plan.pdf')]);
  const sent = await submit(client, 'v1/assignment/TeacherUploadAssignment', 'Assignment Uploaded Successfully');
  expect(Object.keys(sent.fields).join(' ')).toBe(
    'employee_id institute_id title department_id class_id section_id subject_id uploadpath description ' +
      'academic_year_id weightage submission_date',
  );
  // The assignment's form keeps its content after a success.
  await expect(page.getByPlaceholder('Weightage')).toHaveValue('20');

  await client.signIn('student');
  await client.press('Lesson');
  await page.getByText('Fractions').click();
  await expect(page.getByText('Lecture Topic : Fractions')).toBeVisible();
  // Once from the lesson to the list, and once more to the menu.
  await client.press('Back');
  await client.press('Back');
  await client.press('Assignment');
  await page.getByText('A letter home').click();
  // Entered as 2030-01-31 and shown with the day first.
  await expect(page.getByText('Submission Date : 31-01-2030')).toBeVisible();
  await expect(page.getByRole('link', { name: /Document\.pdf/ })).toBeVisible();
});

test('circulars go to sections or to a department, each with a number of its own', async ({ client, page }) => {
  await client.signIn('teacher');
  await client.press('Circular');
  await expect(page.getByText('Circular : 1')).toBeVisible();
  await client.choose({ 'Select User Type': 'student', [STREAM]: 'Middle School', 'Select Class': 'Class 7' });
  await tickAll(client, 'Select Section');
  await page.getByPlaceholder('Circular Title').fill('Swimming on Friday');
  await page.getByPlaceholder('Reference No').fill('S-1');
  await page.getByPlaceholder('Description').fill('Bring a towel.');
  await client.attach('Document', [pdf('lanes.pdf')]);
  const sent = await submit(client, 'v1/circular/TeacherUploadCircular', 'Circular Uploaded Successfully');
  expect(Object.keys(sent.fields).join(' ')).toBe(
    'circular_no circular_to circular_subject circular_reference_no circular_contents circular_date institute_id ' +
      'employee_id users_id department_id class_id section_id academic_year_id uploadpath',
  );
  // No date was entered, and the form sends the word "null" for it.
  expect(sent.fields).toMatchObject({ circular_no: '1', circular_date: 'null' });
  // At least two sections, joined by commas and without brackets, unlike the students of a task.
  expect(sent.fields.section_id).toMatch(/^\d+(,\d+)+$/);
  // The number has moved on without the screen being opened again.
  await expect(page.getByText('Circular : 2')).toBeVisible();

  await client.signIn('student');
  await client.press('Circular');
  // A circular without a date must not show up with a year; opened, it has a dash in that place.
  await expect(page.getByText('1899')).toHaveCount(0);
  await page.getByText('Swimming on Friday').click();
  await expect(page.getByText('Bring a towel.')).toBeVisible();
  await expect(page.getByText('Circular Date : -')).toBeVisible();
  await expect(page.getByRole('link', { name: /Document\.pdf/ })).toBeVisible();

  await client.signIn('principal');
  await client.press('Circular');
  await client.choose({ 'Select User Type': 'employee', [STREAM]: 'Middle School' });
  await page.getByPlaceholder('Circular Title').fill('Staff meeting');
  await page.getByPlaceholder('Reference No').fill('P-1');
  // The description is left out here, and the principal's circular goes through all the same.
  await client.attach('Document', [pdf('agenda.pdf')]);
  const own = await submit(client, 'v1/circular/PrincipalUploadCircular', 'Circular Uploaded Successfully');
  expect(Object.keys(own.fields).join(' ')).toBe(
    'circular_no circular_to employee_id department_id users_id institute_id circular_date circular_subject class_id ' +
      'section_id circular_reference_no academic_year_id uploadpath circular_contents',
  );
  // A department has no class or section, yet both fields are sent, as the word "null".
  expect(own.fields).toMatchObject({ class_id: 'null', section_id: 'null' });
  // The next one is about the same matter, for the same people.
  await expect(page.getByPlaceholder('Circular Title')).toHaveValue('Staff meeting');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('P-1')).toBeVisible();
});

test('why a circular’s number can’t be had is told where it matters', async ({ client, page, school }) => {
  const path = 'v1/circular/getCircularNumber';
  // Waits until the number has been asked for that many times since the test began.
  const answers = (count: number) => expect.poll(() => school.asked(path).length).toBe(count);
  await client.signIn('teacher');
  // Keeps the answer back until `letGo` is called, so that it can arrive after the screen has been
  // left.
  const letGo = school.hold(path, { refuse: 'Come back later' });
  await client.press('Circular');
  // The request has to be on its way before the screen is left, or there would be no late answer
  // to test.
  await answers(1);
  await client.press('Back');
  // Listening starts before the answer is released, as it could otherwise pass unnoticed.
  const late = page.waitForResponse((response) => response.url().endsWith(path));
  letGo();
  await late;
  school.next(path, { refuse: 'No number yet' });
  await client.press('Circular');
  await client.read('No number yet');
  // The refusal belonged to the first visit, and must not turn up in the second.
  await expect(client.alert('Come back later')).toHaveCount(0);

  await client.choose({ 'Select User Type': 'employee', [STREAM]: 'Middle School' });
  await page.getByPlaceholder('Circular Title').fill('Staff meeting');
  await page.getByPlaceholder('Reference No').fill('S-2');
  await page.getByPlaceholder('Description').fill('At four.');
  // Without a number, SUBMIT asks for one again, and a refusal there stops the sending and is
  // told.
  school.next(path, { refuse: 'No number now' });
  await client.press('SUBMIT');
  await client.read('No number now');
  // An ordinary answer for the number that SUBMIT asks for; the refusal behind it meets the
  // request for the following number.
  school.next(path, {});
  school.next(path, { refuse: 'No next number' });
  await client.press('SUBMIT');
  // One from the first visit, one from the second, one from the refused SUBMIT, one from the
  // successful SUBMIT and one for the next number.
  await answers(5);
  await client.read('Circular Uploaded Successfully');
  await expect(page.getByText('Circular : -')).toBeVisible();
  // The circular has been sent, so the missing next number shows as a dash and raises no alert.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('tasks for students and for teachers', async ({ client, page, school }) => {
  // Gives out one task and returns the fields it was sent with. `choices` must lead to the picker
  // called `people`, in which everybody is ticked. It ends on the VIEW tab with the new task in
  // the list.
  const give = async (name: string, choices: Record<string, string>, people: string) => {
    await client.press('Task');
    await page.getByPlaceholder('Task Name').fill(name);
    await client.choose(choices);
    await tickAll(client, people);
    await client.choose({ 'Select Priority': 'High', 'Select Status': 'Open' });
    await page.getByLabel('Select Submission Date').fill('2030-01-31');
    await page.getByPlaceholder('Description').fill('As soon as you can.');
    const sent = await submit(client, 'v1/task/UploadTask', 'Task Uploaded Successfully');
    await expect(page.getByPlaceholder('Task Name')).toHaveValue(name);
    await page.getByRole('tab', { name: 'VIEW' }).click();
    await expect(page.getByText(name).first()).toBeVisible();
    return sent.fields;
  };
  await client.signIn('teacher');
  const forClass = { 'Select User Type': 'Student', 'Select Class': 'Class 7', 'Select Section': 'A' };
  const ofTeacher = await give('Tidy the lab', forClass, 'Select Student');
  expect(Object.keys(ofTeacher).join(' ')).toBe(
    'uploaded_by institute_id task_name user_type class_id section_id student_id employee_id priority_id task_date ' +
      'status_id task_description academic_year_id task_no',
  );
  // The students are sent as one text in brackets, such as "[4,5]".
  expect(ofTeacher.student_id).toMatch(/^\[\d+(,\d+)*\]$/);
  for (const list of ['AllPriority', 'AllStatus']) expect(school.asked(`v1/task/${list}`)[0]!.method).toBe('GET');

  await client.signIn('student');
  await client.press('Task');
  await page.getByText('Tidy the lab').click();
  await expect(page.getByText('Anna Berg')).toBeVisible();
  await expect(page.getByText('Status : Open')).toBeVisible();
  // A student sees who gave the task, but no line that names the student.
  await expect(page.getByText(/^Student Name/)).toHaveCount(0);

  await client.signIn('principal');
  const forStaff = { 'Select User Type': 'Faculty', [STREAM]: 'Middle School' };
  // A task for staff carries a department in place of class, section and student, and has no
  // `task_no`.
  expect(Object.keys(await give('Plan the open day', forStaff, 'Select Employees')).join(' ')).toBe(
    'uploaded_by institute_id task_name user_type department_id employee_id priority_id task_date status_id ' +
      'academic_year_id task_description',
  );
  await page.getByText('Plan the open day').first().click();
  // At least one letter or digit has to follow, so a label without a name fails.
  await expect(page.getByText(/^Faculty : \w+/)).toBeVisible();
});

test('news and timetables are there to be read', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('News');
  await page.getByRole('button', { name: 'Read More' }).first().click();
  await expect(page.getByRole('dialog')).toContainText('first floor');
  await client.press('Download');
  // A browser without a viewer of its own downloads the file in place of showing it.
  const asked = (request: Request) => request.url().endsWith('/news_attachments/Plan.pdf');
  // Waits on the whole context and not on this page, as the file may open in another tab. The
  // waiting starts before Yes is pressed, so that a quick request isn't missed.
  const file = page.context().waitForEvent('request', asked);
  await client.press('Yes');
  await file;
  await client.press('Back');
  await client.press('Time Table');
  await page.getByText('Class 7 A').first().click();
  await expect(page.getByRole('row')).toHaveCount(7);
  await expect(page.getByText('Break').first()).toBeVisible();
  await client.press('Back');
  // A lesson on a day that the table doesn't know. It must not add a row: the list of one pattern
  // below demands that the heading is the only row left.
  const data = [{ view_subject_teacher: [{ day: 'Another day', time: [{ lecture: '1' }] }] }];
  school.next('api/schooleTimeTable/timeTableView/', { reply: { data } });
  await page.getByText('Class 7 A').first().click();
  await expect(page.getByRole('row')).toHaveText([/^Time/]);
});
