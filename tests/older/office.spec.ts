/*
 * Walks the principal's read-only screens against a simulated school and checks both what is shown
 * and what was asked for. The `client` fixture drives the app, while `school` holds the world,
 * queues special answers with `next` and records the requests that `asked` returns. An answer has
 * to be queued before the press that triggers its request. The first test goes through the
 * institute's layout, the second narrows student and employee lists with pickers. Request counts
 * matter as much as the text, since they show when a filter asks again.
 */
import { expect, test } from '../client';

test('the principal reads how the school is laid out', async ({ client, page, school }) => {
  await client.signIn('principal');
  await client.press('Institutes');
  await client.press('Veltmoor International School');
  await expect(page.getByText('Languages').locator('..')).toContainText('en,hi');
  await client.press('Back');
  await client.press('Back');

  await client.press('Academic');
  // One row per tile: the tile to press, the path it loads from and the patterns its screen must
  // match. The `s` flag lets `.` cross line breaks, so these patterns also fix the order, with
  // 2026 before 2025.
  const rows: [tile: string, path: string, shown: RegExp[]][] = [
    [
      'Stream/Department',
      'v1/department/getDepartmentsWithinInstituteAndEmployeeCount',
      [/Middle School\s*Teaching\s*5/, /High School\s*Non Teaching\s*0/],
    ],
    ['Designation', 'v1/designation/getDesignationWithinInstituteAndEmployeeCount', [/Teacher\s*2/]],
    // In the server's own order.
    ['Academic Year', 'v1/academicyeardetail/AcademicYearDetails', [/2026\s*2027\s*Active.*2025\s*2026\s*InActive/s]],
    ['Financial Year', 'v1/financialyeardetail/FinancialYear', [/Opening Balance\s*:\s*120000.*98000\.5/s]],
  ];
  for (const [tile, path, shown] of rows) {
    // The first request fails with a 500, so Retry is on screen to be pressed. The queued failure
    // is used up by then and the second request gets the ordinary answer.
    school.next(path, { status: 500 });
    await client.press(tile);
    await client.press('Retry');
    for (const text of shown) await expect(page.locator('#root')).toContainText(text);
    // Index 1 is the request made by Retry. It must carry the institute and no other field.
    expect(school.asked(path)[1]!.fields).toEqual({ institute_id: '1' });
    await client.press('Back');
  }

  // Sixteen sections, ten at a time.
  school.world.sections.push(...school.world.sections);
  await client.press('Class & Section');
  await expect(page.getByText('Total Class (4)')).toBeVisible();
  // An odd entry costs no class. Pulled down, the department's classes are asked again.
  school.next('v1/department/ClassAndSectionForPrincipal', {
    reply: { data: [null, { ClassRef: null }, { ClassRef: [{ class_name: 'Class 9' }] }] },
  });
  // Of the three entries in the queued answer, two hold no classes and the last holds one, hence a
  // total of 1. The pull gets the ordinary answer with 2.
  await client.choose({ 'Select Stream/Department': 'High School' });
  await expect(page.getByText('Total Class (1)')).toBeVisible();
  await client.pull();
  await expect(page.getByText('Total Class (2)')).toBeVisible();
  expect(school.asked('v1/department/ClassAndSectionForPrincipal')).toHaveLength(2);
  await page.getByRole('tab', { name: 'Section' }).click();
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.mouse.move(200, 600);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 3000);
      return page.getByText(/^Total Sections/).textContent();
    })
    .toBe('Total Sections (16)');
  await expect(page.getByText('Daily').last()).toBeVisible();
  // The poll may scroll several times, yet the second page must be requested once.
  expect(school.asked('api/class/getPaginateSectionWithinInstitute/2/10/1')).toHaveLength(1);
});

test('the principal finds the students of a section, and the staff of a department', async ({
  client,
  page,
  school,
}) => {
  const path = 'v1/admissions/PrincipalViewStudentList';
  const total = page.getByText(/^Total Students \(/);
  await client.signIn('principal');
  await client.press('Students');
  await expect(page.getByRole('img', { name: '2026, Students 185' })).toBeVisible();
  await page.getByRole('tab', { name: 'List View' }).click();
  await expect(total).toHaveText('Total Students (66)');
  // Class 7 alone sends nothing new, because the unfiltered list is already showing. The next
  // request goes out when the section is known.
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'A' });
  await expect(total).toHaveText('Total Students (30)');
  await page.getByText('Mira Halden').click();
  await expect(page.getByText('GR3000').last()).toBeVisible();
  await client.press('Back');
  // Another class has other sections. This one is taught in semesters, which play no part here.
  await client.choose({ 'Select Class': 'Class 8' });
  // Changing the class drops the chosen section, so the list returns to the whole institute: 30
  // becomes 66, then 12 once a section is picked again.
  await expect(total).toHaveText('Total Students (66)');
  await client.choose({ 'Select Section': 'A' });
  await expect(total).toHaveText('Total Students (12)');
  expect(school.asked(path).map(({ fields }) => Object.keys(fields))).toEqual([
    ['institute_id', 'academic_year'],
    ['class_id', 'section_id'],
    ['institute_id', 'academic_year'],
    ['class_id', 'section_id'],
  ]);

  await client.press('Back');
  await client.press('Employees');
  await expect(page.getByText('Anna Berg')).toBeVisible();
  await client.choose({ 'Select Stream/Department': 'High School' });
  await expect(page.getByText('Anna Berg')).toHaveCount(0);
  // Choosing a department replaces the year and user fields instead of adding to them.
  expect(school.asked('v1/employee/PrincipalViewEmployeeList').map(({ fields }) => Object.keys(fields))).toEqual([
    ['institute_id', 'academic_year', 'user_id'],
    ['institute_id', 'department_id'],
  ]);
});
