/*
 * Follows homework, classwork, notes and syllabus from the teacher's form to the student's list,
 * and then checks how the homework list is filtered. The table POSTS holds what differs between
 * the kinds, and one test per row is generated from it. Each of these posts as a teacher, survives
 * a refusal, compares the request with its row, and signs in as a student on the same school to
 * find the post. The filter test counts requests after each change and compares their field names
 * at the end.
 */
import { type Client, expect, pdf, picture, test } from '../client';

const STREAM = 'Select Stream/Department';
/** A picker names what has to be chosen before it. */
const class7 = {
  [STREAM]: 'Middle School',
  'Select Stream First': 'Class 7',
  'Select class first': 'A',
  'Select Section First': 'English',
};

const audience = ['class_id', 'section_id', 'subject_id'];
const poster = ['employee_id', 'institute_id', 'title'];
/**
 * The order of parts is part of the check, because the keys are compared as a list: notes send
 * uploadpath before academic_year_id, the others after it. A row without card is a kind that takes
 * a single file and is listed for students by subject.
 */
const POSTS = [
  {
    tile: 'Homework',
    path: 'v1/homework/TeacherUploadHomework',
    parts: [
      ...[...poster, 'department_id', ...audience],
      ...['academic_year_id', 'uploadpath', 'description', 'submission_date'],
    ],
    says: 'Homework Uploaded Successfully',
    card: 'Title',
  },
  {
    tile: 'Classwork',
    path: 'v1/classwork/TeacherUploadClasswork',
    parts: [...poster, 'department_id', ...audience, 'academic_year_id', 'uploadpath', 'description'],
    says: 'Classwork Uploaded Successfully',
    card: 'Assignment Title',
  },
  {
    tile: 'Notes',
    path: 'v1/notes/TeacherUploadStudyMaterial',
    parts: [...poster, 'department_id', ...audience, 'uploadpath', 'academic_year_id', 'description'],
    says: 'Notes Uploaded Successfully',
    card: 'Topic Name',
  },
  {
    tile: 'Syllabus',
    path: 'v1/syllabus/TeacherUploadSyllabus',
    parts: [...poster, 'stream_id', ...audience, 'academic_year_id', 'uploadpath', 'syllabus_instructions'],
    says: 'Syllabus Uploaded Successfully',
    file: 'upload_syllabus',
  },
];

/**
 * The pickers depend on one another, so class7 lists them from stream down to subject, and its
 * order must stay.
 */
async function fill(client: Client, tile: string) {
  await client.choose(class7);
  await client.page.getByPlaceholder(/Title$/).fill(`New ${tile}`);
  if (tile === 'Homework') await client.page.getByLabel('Select Submission Date').fill('2030-01-31');
}

for (const { tile, path, parts, says, card, file = 'attachments' } of POSTS)
  test(`${tile}: a teacher posts it, and the class finds it`, async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.press(tile);
    await client.press('SUBMIT');
    await client.read('Select Stream First');
    await fill(client, tile);
    // The two kinds of form get their files in opposite order. Where one file is allowed, the
    // picture goes first and the document then brings the notice; the document is what is sent.
    // Otherwise the document goes first, yet the photos stand before it in the request.
    if (!card) await client.attach('Gallery', [picture('one.png')]);
    await client.attach('Document', [pdf('plan.pdf')]);
    if (!card) await client.read('You can select only one of this attachment');
    if (card) await client.attach('Gallery', [picture('one.png'), picture('two.png')]);
    // The first submit is refused, and the second is pressed without filling in anything again. It
    // passes only if the form keeps its entries and files after a failure.
    school.next(path, { status: 500, reply: { message: 'Out of order' } });
    await client.press('SUBMIT');
    await client.read('Out of order');
    await client.press('SUBMIT');
    await expect(page.getByText(says)).toBeVisible();
    // A short notice over the tabs doesn't keep anybody from pressing them.
    if (tile !== 'Homework') await client.press('OK');

    const sent = school.asked(path).at(-1)!;
    expect(Object.keys(sent.fields)).toEqual(parts);
    const photos = card ? ['photo.jpg', 'photo.jpg'] : [];
    // Files go out under fixed names, not those they were picked with: plan.pdf becomes
    // Document.pdf, and both pictures become photo.jpg. For homework the pairs are two photos and
    // then the document, all under attachments.
    expect(sent.files.map(({ field, name }) => [field, name])).toEqual(
      [...photos, 'Document.pdf'].map((name) => [file, name]),
    );
    await page.getByRole('tab', { name: 'VIEW' }).click();
    await expect(page.getByText(`New ${tile}`)).toBeVisible();

    await client.signIn('student');
    await client.press(tile);
    if (card) {
      await expect(page.getByText(card, { exact: true }).first()).toBeVisible();
      // A subject without posts empties the list, and going back to English must fill it again
      // before the post can be opened.
      await client.choose({ 'Select Subject': 'Science' });
      await expect(page.getByText('No Record Found')).toBeVisible();
      await client.choose({ 'Select Subject': 'English' });
    }
    await page.getByText(card ? `New ${tile}` : 'English').click();
    await expect(page.getByRole('link', { name: /Document\.pdf/ })).toBeVisible();
    await expect(page.getByText(`New ${tile}`).last()).toBeVisible();
    // A value that the school leaves out must not reach the page as the word null.
    await expect(page.getByText('null')).toHaveCount(0);
  });

test('a list is narrowed by what was chosen, for teachers and for the principal', async ({ client, page, school }) => {
  // Takes rows such as 'Class: Class 7', where the part before the colon is the tab and the rest
  // is the box to tick. A name that itself holds a colon and a space would be cut short.
  const apply = async (...rows: string[]) => {
    await client.press('FILTER'); // the bar doesn't name the choices: a stream alone narrows nothing
    await client.wait(1000); // what slides is easily missed
    for (const row of rows) {
      const [level, name] = row.split(': ');
      await page.getByRole('tab', { name: level!, exact: true }).click();
      await page.getByRole('checkbox', { name, exact: true }).click();
    }
    await client.press('Apply');
    await client.wait(1000);
  };
  const lists = [
    ['teacher', 'v1/homework/TeacherViewHomework', 'employee_id'],
    ['principal', 'v1/homework/PrincipalViewHomework', 'institute_id'],
  ] as const;
  for (const [role, path, who] of lists) {
    await client.signIn(role);
    if (role === 'teacher') await client.press('Homework');
    else {
      await client.press('Academic');
      await client.press('Class & Homework');
    }
    await page.getByRole('tab', { name: role === 'teacher' ? 'VIEW' : 'Homework' }).click();
    // Waiting for the first request before touching the filter keeps the counts apart: each later
    // apply then adds exactly one, up to four.
    await expect.poll(() => school.asked(path).length).toBe(1);
    await apply('Stream: Middle School');
    await expect.poll(() => school.asked(path).length).toBe(2);
    await apply('Class: Class 7', 'Section: A', 'Subject: English');
    await expect.poll(() => school.asked(path).length).toBe(3);
    // Another class has other sections, so the subject goes too.
    await apply('Class: Class 8');
    await expect.poll(() => school.asked(path).length).toBe(4);
    // The sheet opens where it was left. The class is taught in semesters, which play no part here.
    const shown = page.getByRole('tab', { selected: true }).last();
    await client.press(/^FILTER/);
    await expect(page.getByRole('tab', { name: 'Section', exact: true })).toBeVisible();
    await expect(shown).toHaveText('Class');
    await client.press('Clear All');
    await page.getByRole('checkbox', { name: 'Middle School' }).click();
    await expect(page.getByRole('tab', { name: 'Class', exact: true })).toBeVisible();
    await expect(shown).toHaveText('Stream');
    const usual = [who, 'pages', 'pageSize'];
    // A stream alone adds no field, so the first two requests look alike. The third names class,
    // section and subject; the fourth keeps the class alone, since Class 8 dropped the other two.
    expect(school.asked(path).map(({ fields }) => Object.keys(fields))).toEqual([
      usual,
      usual,
      [...usual, 'class_id', 'section_id', 'subject_id'],
      [...usual, 'class_id'],
    ]);
  }
});
