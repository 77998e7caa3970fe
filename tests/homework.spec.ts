/*
 * Takes homework and classwork from the teacher's form to those who read it, and checks the
 * notification text that fillMarks builds. The page tests share one set of choices for Class 7,
 * and compare what the page shows with the requests the school received. The last test calls
 * fillMarks directly and needs no page.
 */
import { notificationsIn } from '../school/notifications';
import { fillMarks } from '../src/core/marks';
import { expect, pdf, picture, test } from './client';

const class7 = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
  'Select Subject': 'English',
};

test('a teacher posts homework; the class, a parent and the principal find it with its files', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('Homework');
  await client.choose(class7);
  await page.getByLabel('Select Submission Date').fill('2030-01-31');
  // The title holds ###, which fillMarks can treat as a mark, and $&, which String.replace expands
  // when it stands in a replacement text. Both must reach the notification below unchanged.
  await page.getByPlaceholder('Homework Title').fill('Read ### and $&');
  await client.attach('Gallery', [picture('one.png'), picture('two.png')]);
  await client.attach('Document', [pdf('plan.pdf')]);
  await expect(page.getByLabel('Remove', { exact: false })).toHaveCount(3);
  await client.press('SUBMIT');
  await expect(client.alert('Homework Uploaded Successfully')).toBeVisible();
  await client.press('OK');

  const [upload] = school.asked('api/homework/TeacherUploadHomework');
  expect(upload!.headers['x-access-token']).toBeUndefined();
  // Comparing the keys as a list fixes the order of the fields too, so moving one in the form's
  // request breaks this test.
  expect(Object.keys(upload!.fields)).toEqual([
    ...['employee_id', 'institute_id', 'title', 'department_id', 'shift_id', 'class_id', 'section_id', 'subject_id'],
    ...['academic_year_id', 'uploadpath', 'description', 'Notification_Homework', 'submission_date'],
  ]);
  expect(upload!.fields.Notification_Homework).toBe(
    '<p>Anna Berg has given homework "Read ### and $&" in English, due on 2030-01-31.</p>',
  );
  // The files go out under general names, not the picked ones, with the pictures before the
  // document.
  expect(upload!.files.map(({ field, name, type }) => [field, name, type])).toEqual([
    ['attachments', 'photo.jpg', 'image/jpeg'],
    ['attachments', 'photo.jpg', 'image/jpeg'],
    ['attachments', 'Document.pdf', 'application/pdf'],
  ]);
  // The form is there for the next homework, empty.
  await expect(page.getByPlaceholder('Homework Title')).toHaveValue('');

  for (const reader of ['student', 'parent']) {
    await client.signIn(reader);
    await client.press('Homework');
    await page.getByText('Read ### and $&').click();
    await expect(page.getByText('Submission Date : 31-01-2030')).toBeVisible();
    await expect(page.getByRole('button', { name: /photo\.jpg/ })).toHaveCount(2);
    await expect(page.getByRole('link', { name: /Document\.pdf/ })).toBeVisible();
  }
  // The student read the list first, so the second request is the parent's. It goes out with the
  // login type Student and the child's student id, beside the parent's own user id.
  const [, asParent] = school.asked('api/homework');
  expect(asParent!.fields).toMatchObject({ login_type: 'Student', query: { student_id: 3000, users_id: 9005 } });

  // The notification is marked as read directly in the school's data, which gives the principal
  // one viewer to count.
  notificationsIn(school.world).find((one) => one.type === 'Homework')!.read_status = 1;
  await client.signIn('principal');
  await client.press('Academic');
  await client.press('Class & Homework');
  await page.getByRole('tab', { name: 'Homework' }).click();
  await client.wait(1000);
  await client.press('Viewed by 1');
  const viewers = page.getByRole('dialog', { name: 'Viewed By' });
  await expect(viewers).toContainText('Name : Mira Halden');
  await page.goBack(); // only its button closes it
  await expect(viewers).toBeVisible();
  await client.press('Close');
  await expect(viewers).toHaveCount(0);
});

test('an upload that the server does not accept keeps every entry', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  await client.press('SUBMIT');
  await expect(client.alert('Select Stream First')).toBeVisible();
  await client.press('OK');
  await client.choose(class7);
  await page.getByPlaceholder('Classwork Title').fill('Fractions');
  await page.getByPlaceholder('Description').fill('Page 4');

  const path = 'api/classwork/TeacherUploadClasswork';
  // Three ways to fail: a refusal with its reason, an error status with a message, and a dropped
  // connection, where no text arrives and the form has to use its own.
  const answers = [
    { mood: { refuse: 'The class is full' }, says: 'The class is full' },
    { mood: { status: 500, reply: { message: 'Out of order' } }, says: 'Out of order' },
    { mood: { drop: true, always: true }, says: 'Error Occured' },
  ];
  // Nothing is filled in again between the rounds, so an entry lost in one of them would be
  // missing in the next.
  for (const { mood, says } of answers) {
    school.next(path, mood);
    await client.press('SUBMIT');
    await expect(client.alert(says)).toBeVisible();
    await client.press('OK');
    await expect(page.getByPlaceholder('Classwork Title')).toHaveValue('Fractions');
    await expect(page.getByRole('combobox', { name: 'Select Subject' })).toContainText('English');
  }
  // Unlike the homework upload above, this request carries the token of the signed-in teacher.
  expect(school.asked(path)[0]!.headers['x-access-token']).toBe('token-teacher');
});

test('an administrator’s half-written homework stays while its list is looked at, which is asked for each time', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('admin');
  await client.press('Academic');
  await client.press('Class & Homework');
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const title = page.getByPlaceholder('Title', { exact: true });
  await tab('Homework UPLOAD');
  await client.choose({ 'Select Employee': 'Anna Berg' });
  await title.fill('Half a');
  // Each visit to the list must add one request, so the count is 1 after the first and 2 after the
  // second. The half-written title and the chosen employee have to survive both visits.
  for (const times of [1, 2]) {
    await tab('Homework VIEW');
    await client.wait(1000);
    await expect.poll(() => school.asked('api/homework')).toHaveLength(times);
    await tab('Homework UPLOAD');
    await expect(title).toHaveValue('Half a');
    await expect(page.getByText('Anna Berg')).toBeVisible();
  }
});

test('a class with semesters asks for one, and a new choice drops the later ones', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Classwork');
  const semester = page.getByRole('combobox', { name: 'Select Semester' });
  const { 'Select Stream/Department': stream, 'Select Shift': shift } = class7;
  await client.choose({ 'Select Stream/Department': stream, 'Select Shift': shift, 'Select Class': 'Class 8' });
  // Class 8 has semesters, so this request must wait until one is chosen.
  expect(school.asked('api/common/getBatchWithinClass')).toHaveLength(0);
  await client.choose({ 'Select Semester': 'Semester 2', 'Select Section': 'B', 'Select Subject': 'Science' });
  // Going back to a class without semesters hides that field, and section B, chosen for Class 8,
  // must give way to the bare prompt.
  await client.choose({ 'Select Class': 'Class 7' });
  await expect(semester).toBeHidden();
  await expect(page.getByRole('combobox', { name: 'Select Section' })).toContainText('Select Section');
});

test('marks are filled once, the longest first', () => {
  // If ### were filled first, ##### would become the date followed by two stray signs. The name
  // itself contains ###, which has to stay: text that was filled in is not searched for marks
  // again.
  const values = { '###': '2030-01-31', '#####': 'Anna ###', '%%%%%': '@@@@@' };
  expect(fillMarks('##### ### %%%%% #####', values)).toBe('Anna ### 2030-01-31 @@@@@ Anna ###');
  expect(fillMarks('plain', values)).toBe('plain');
});
