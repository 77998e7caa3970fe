/*
 * Checks the arithmetic behind the exam reports, then the report screens as a parent, a principal
 * and an administrator use them. The first test calls the mark functions directly, without a
 * browser. The others pick a section or an exam, queue or hold the school's answers, and compare
 * both what is shown and which fields were asked for.
 */
import { markOf, marksOf, percent, totalOf } from '../src/exams/reports/marks';
import { type Client, expect, test } from './client';

/**
 * Shared by the tests that need a whole section; they spread it and add the exam or subject after
 * it.
 */
const toSection = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
};

/**
 * Opens a report that is reached through the menu's "View More" and not from the first screen.
 */
async function further(client: Client, username: string, line: string) {
  await client.signIn(username);
  await client.press('Menu');
  await client.press('View More');
  await client.press(line);
}

test('marks count as numbers, whatever stands there; a share needs a mark and a maximum', () => {
  // The ids come as text and as numbers, and the marks as numbers, text, a letter code, null or
  // nothing, so that each form is met once.
  const rows = [
    { student_id: '12', marks_obtained: '45.5', total_marks: 50 },
    { student_id: 12, marks_obtained: 'AB', total_marks: '50' },
    { student_id: 13, marks_obtained: 50, total_marks: 75 },
    { student_id: 12, marks_obtained: null, total_marks: 40 },
    { student_id: 12, marks_obtained: '', total_marks: 40 },
  ];
  // A code such as AB counts as 0, while a mark that is missing is no number at all.
  expect(rows.map(markOf)).toEqual([45.5, 0, 50, Number.NaN, Number.NaN]);
  const own = marksOf(rows, 12);
  // Four rows belong to student 12, whether the id is text or a number. Only the two with a mark
  // count: 45.5 + 0 of 50 + 50. The two maximums of 40 stay out, or the total would be 180.
  expect([own.length, totalOf(own, 'marks_obtained'), totalOf(own, 'total_marks')]).toEqual([4, 45.5, 100]);
  // toBe compares exactly, so a stray tail from adding binary fractions would fail here.
  expect(totalOf([{ marks_obtained: 45.1 }, { marks_obtained: '45.2' }], 'marks_obtained')).toBe(90.3);
  // 27.9 of 48 is 58.125 and 0.57 of 8 is 7.125, both exact halves that must round up. A maximum
  // of 0 or a mark that is no number gives a dash.
  const shares: [number, number][] = [
    [50, 75],
    [20, 50],
    [27.9, 48],
    [0.57, 8],
    [5, 0],
    [Number.NaN, 40],
  ];
  expect(shares.map((share) => percent(...share))).toEqual(['66.67', '40.00', '58.13', '7.13', '-', '-']);
});

test('a parent reads the child’s report card', async ({ client, page, school }) => {
  const [groups, marks] = ['api/reportcenter/getExamGroupWithinSection', 'api/reportcenter/getOneStudentDetails'];
  await client.signIn('parent');
  // The refusal is shown in a dialog, and the list can be asked for again once that is closed.
  school.next(groups, { refuse: 'Not today' });
  await client.press('Manual Exam');
  await expect(page.getByRole('alertdialog', { name: 'Message' })).toContainText('Not today');
  await client.press('OK');
  await client.press('Retry');
  // A list holding nothing but null counts as empty. After each of these answers the exam must
  // still be there to press again.
  for (const [mood, says] of [
    [{ reply: { success: 1, data: [null] } }, 'No Record Found'],
    [{ refuse: 'Not yet published' }, 'Not yet published'],
    [{ status: 500 }, 'The school is closed'],
  ] as const) {
    school.next(marks, mood);
    await client.press('Midterm(Class 7)');
    await client.read(says);
  }
  await client.press('Midterm(Class 7)');
  await expect(page.getByText('Mira Halden · Midterm(Class 7)')).toBeVisible();
  await expect(page.getByRole('row')).toHaveCount(7);
  await expect(page.getByRole('row').last()).toContainText('Total Marks');
  const { id, section_id } = school.world.students[0]!;
  // The groups are asked for with text values, the marks below with numbers; toEqual tells the two
  // apart.
  expect(school.asked(groups)[0]!.fields).toEqual({
    academic_year_id: '2601',
    institute_id: '1',
    section_id: String(section_id),
  });
  expect(school.asked(marks).at(-1)!.fields).toEqual({
    student_id: id,
    institute_id: 1,
    academic_year_id: 2601,
    exam_group_id: section_id * 10,
  });
});

test('a principal reads an exam student by student, once the marks are there', async ({ client, page, school }) => {
  const path = 'api/reportcenter/getExamWiseReport';
  await client.signIn('principal');
  await client.press('Manual Exam');
  await expect(page.getByRole('button', { name: 'Student Progress Report' })).toHaveCount(0);
  await client.press('Exam Wise Report');
  await expect(page.getByRole('button', { name: 'VIEW' })).toBeDisabled();
  await client.choose({ ...toSection, 'Select Exam Group': 'Midterm(Class 7)' });
  await expect(page.getByText('Midterm', { exact: true })).toBeVisible();
  // Choosing an exam asks for no marks yet; that waits for VIEW.
  expect(school.asked(path)).toEqual([]);
  school.next(path, { refuse: 'Not yet entered' });
  await client.press('VIEW');
  await client.read('Not yet entered');
  // With the marks held back, the students' names must not appear, even though the students have
  // been asked for.
  const answer = school.hold(path);
  await client.press('VIEW');
  // One request came from the refused VIEW and one from this press. Waiting for the second makes
  // sure that the absence of names is checked while the new report is under way.
  await expect.poll(() => school.asked('api/reportcenter/getStudentWithinExam').length).toBe(2);
  await expect(page.getByText(/Mira Halden/)).toHaveCount(0);
  answer();
  await client.press('Mira Halden (1)');
  await expect(page.getByRole('row')).toHaveCount(7);
  await client.press('Back');
  // Another exam clears the students of the one before, until VIEW is pressed again.
  await client.choose({ 'Select Exam Group': 'Final(Class 7)' });
  await expect(page.getByRole('combobox', { name: 'Select Exam Group' })).toHaveText('Final');
  await expect(page.getByText(/Mira Halden/)).toHaveCount(0);
});

test('the administrator reads how a section did in a subject, as a table and a graph', async ({
  client,
  page,
  school,
}) => {
  await further(client, 'admin', 'Manual Exam');
  await expect(page.getByRole('button', { name: 'Exam Merit Report' })).toBeVisible();
  await client.press('Subject Wise Report');
  await client.choose({ ...toSection, 'Select Exam Group': 'Midterm(Class 7)', 'Select Subject': 'Science' });
  await client.press('SUBMIT');
  await expect(page.getByRole('row')).toHaveCount(31);
  // The table shows the code AB as it was entered, although it counts as 0 in a total.
  await expect(page.getByRole('row').nth(4)).toContainText('AB/50()');
  await page.getByRole('tab', { name: 'Graph View' }).click();
  await expect(page.getByRole('img', { name: /^Mira Halden, / })).toBeVisible();
  // Only the names and order of the fields are compared here, not their values.
  expect(Object.keys(school.asked('api/reportcenter/getSubjectsWithExam')[0]!.fields)).toEqual([
    'institute_id',
    'academic_year_id',
    'exam_group_id',
    'class_id',
    'section_id',
    'subject_id',
  ]);
});

test('the credit points of a class stand in a chart', async ({ client, page, school }) => {
  await further(client, 'principal', 'CCE: Subject Wise Report');
  await client.choose(toSection);
  school.next('api/reportcenter/fetchAll/', { refuse: 'No report today' });
  await client.press('SUBMIT');
  await client.read('No report today');
  await client.press('SUBMIT');
  await expect(page.getByRole('img', { name: 'Mira Halden, Credit Points 2.5' })).toBeVisible();
  expect(school.asked('api/reportcenter/getAllSubjectsWithinExam')[0]!.fields).toMatchObject({ subject_id: '' });
});

test('the two selectors without a report ask as they are told', async ({ client, page, school }) => {
  // These screens are opened directly, so the values they would otherwise be handed on the way are
  // given here.
  const bag = { title: 'CCE', Institute_ID: 1, academic_year_id: 2601, userID: 9002, Employee_ID: 502 };
  await client.signIn('admin');
  await client.openScene('cceconsolidated', bag);
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Class': 'Class 8',
    'Select Assessment': 'SA1',
  });
  await client.press('SUBMIT');
  // The request follows the press with some delay, so it is polled for before its neighbour's
  // fields are read.
  await expect.poll(() => school.asked('api/reportcenter/getSubjects').length).toBe(1);
  const ofClass = { class_id: '101', department_id: '11', institute_id: '1' };
  expect(school.asked('api/reportcenter/getAssessmentGroup')[0]!.fields).toEqual({ ...ofClass, cce_criteria: 'SA1' });

  await client.openScene('studentProgressReport', bag);
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Class': 'Class 7',
    'Select Section': 'A',
  });
  await expect(page.getByRole('combobox', { name: 'Select Student' })).toBeDisabled();
});
