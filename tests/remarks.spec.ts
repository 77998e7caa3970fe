/*
 * Follows a student remark from the teacher's form to the parent's list. The first test fills the
 * form step by step, checks the exact fields sent and then reads the remark as a parent. The other
 * two feed in odd answers: choices of the wrong shape, and a paged list whose page number comes as
 * text.
 */
import { expect, test } from './client';

const list = 'api/studentremark/getStudentRemarkWithinInstitute';
const add = 'api/studentremark/add';

test('a parent reads the remark that a teacher has recorded', async ({ client, page, school }) => {
  // The expected request is built from the school's own data, so the test relies on the first
  // student being Mira Halden, who is chosen by name below.
  const { stream_id, class_id, section_id, id, academic_id, institute_id } = school.world.students[0]!;
  await client.signIn('teacher');
  const userID = school.world.users[0]!.id;
  await client.press('Menu');
  await client.press('View More');
  await client.press('Student Remark');
  // Pressed with nothing filled in, to see that the form asks for the class before anything else.
  await client.press('SUBMIT');
  await client.read('Select class first');
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'A', 'Select Student': 'Mira Halden' });
  // The label is spelled as the screen has it, and the same spelling is what gets sent as
  // behavior.
  await page.getByRole('radio', { name: 'Nagative' }).click();
  await client.press('SUBMIT');
  await client.read('Insert Discription');
  // The ampersand has to arrive unchanged in the request and again in the parent's list.
  await page.getByLabel('Description').fill('Talks & laughs');

  school.next(add, { refuse: 'The year is closed' });
  await client.press('SUBMIT');
  await client.read('The year is closed');
  // Nothing is filled in again, so a refusal must leave the form as it was.
  await client.press('SUBMIT');
  await client.read('Student Remark Uploaded');
  // Index 0 is the refused attempt. Comparing entries checks the order of the fields too, and the
  // values are turned into text because that is how they arrive.
  expect(Object.entries(school.asked(add)[1]!.fields)).toEqual(
    Object.entries({
      users_id: userID,
      institute_id,
      department_id: stream_id,
      class_id,
      section_id,
      student_id: id,
      behavior: 'Nagative',
      academic_year_id: academic_id,
      remark_description: 'Talks & laughs',
    }).map(([name, value]) => [name, String(value)]),
  );
  await client.choose({ 'Select Class': 'Class 7' });

  await client.signIn('parent');
  await client.press('Student Remark');
  await expect(page.getByText('Talks & laughs')).toBeVisible();
});

test('choices that can’t be made sense of are asked for again, and one that is none costs no other', async ({
  client,
  page,
  school,
}) => {
  const classes = 'api/common/getClassNameUsingStreamIdAndShiftId';
  // The first answer has no list at all and leads to the error. The second has one null, which is
  // dropped, and one class without a name, which is shown as a dash.
  school.next(classes, { reply: { success: 1, data: { rows: 0 } } });
  school.next(classes, { reply: { success: 1, data: [null, { class_id: 7 }] } });
  await client.signIn('teacher');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Student Remark');
  await client.read('Error Occured');
  const field = page.getByRole('combobox', { name: 'Select Class' });
  // After the failure this click asks for the classes again. Only when the field is enabled can
  // the next click open the list.
  await field.click();
  await expect(field).toBeEnabled();
  await field.click();
  await expect(page.getByRole('option')).toHaveText(['Select Class', '-']);
});

test('the remarks end with their last page, also when the server writes its number as text', async ({
  client,
  page,
  school,
}) => {
  // Each page holds ten remarks with ids of their own: 10 to 19, 20 to 29 and 30 to 39. The page
  // is text while pageCount is a number, so adding 1 to it carelessly would make '11' out of '1'.
  for (const n of [1, 2, 3])
    school.next(list, {
      reply: {
        success: 1,
        data: Array.from({ length: 10 }, (_, at) => ({ id: n * 10 + at, remark: `Remark ${n}-${at}` })),
        pagination: { page: String(n), pageCount: 3 },
      },
    });
  await client.signIn('parent');
  await client.press('Student Remark');
  // Every div is scrolled to its end, whichever one holds the list, and again for each page that
  // is added.
  await expect(async () => {
    await page.evaluate(() => {
      for (const view of document.querySelectorAll('div')) view.scrollTop = view.scrollHeight;
    });
    await expect(page.getByText('Remark 3-9')).toBeVisible({ timeout: 200 });
  }).toPass();
  // Leaves time for an unwanted fourth request, which would otherwise come after the check.
  await page.waitForTimeout(300);
  expect(school.asked(list).map(({ fields }) => fields.pagination.pages)).toEqual([1, 2, 3]);
});
