/*
 * Checks how the attendance of employees is entered, marked in a calendar and listed, by working
 * the pages as a signed-in user and comparing what the school was asked. A test queues an answer
 * with `school.next`, acts through `client`, and then reads the requests from `school.asked`; the
 * answer has to be queued before the press that uses it up. `school.world` holds the people and
 * entries the pages show, so tests change it before they sign in. Only the first test needs no
 * page, as it calls `forgottenBy` directly.
 */
import dayjs from 'dayjs';
import { type EntryStatus, forgottenBy } from '../src/attendance/staff/entries';
import { expect, test } from './client';

const check = 'api/employeeattendance/checkEmployeeAttendance';
const add = 'api/employeeattendance/add';
const report = 'api/employeeattendance/getReportWithinDepartment';
const categories = 'api/leaveassign/getLeaveWithinEmployee/';
const searched = 'v1/employeeattendance/PrincipleViewEmployeeAttendance';

/**
 * Taken once, when the tests load, from the clock of the machine running them. The entry form is
 * never given a date, so its own default has to be this same day.
 */
const today = dayjs().format('YYYY-MM-DD');
const anna = { 'Select Stream': 'Middle School', 'Select Employees': 'Anna Berg' };

test('a status keeps what it asks, and what another one has dropped stays empty', () => {
  const details = { leave_category_id: '', date: '2026-03-02', date1: '2026-03-04', time: '08:10' };
  const { date, date1, time } = details;
  const none = { leave_category_id: null, date1: null, time: null };
  const cases: [statuses: EntryStatus[], expected: object][] = [
    [['Present'], { ...none, date, date1, time }],
    [['Absent'], { ...none, date }],
    [['Half-Day'], { ...none, date, time }],
    [['Leave'], { ...none, leave_category_id: '', date, date1 }],
    [['Leave', 'Present'], { ...none, date, date1 }],
    [['Absent', 'Leave'], { ...none, date }],
  ];
  for (const [statuses, expected] of cases) {
    // Merges from left to right, so a field emptied by one status stays null unless a later one
    // sets it. For Leave, then Present, the first empties `time` and the second
    // `leave_category_id`, which leaves `date` and `date1`.
    const held = Object.assign({}, details, ...statuses.map(forgottenBy));
    expect(held, `${statuses}`).toEqual(expected);
  }
});

for (const { role, status, streams } of [
  { role: 'principal', status: 'Present', streams: 'api/common/getOneDepartmentWithinUserID' },
  { role: 'admin', status: 'Half-Day', streams: 'api/department/getStreamAndDepartmentsWithinInstitute/1' },
])
  test(`a ${role} enters an employee once`, async ({ client, page, school }) => {
    await client.signIn(role);
    await client.press('Employee Attendance');
    await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
    await client.choose({ ...anna, 'Select Status': status });
    await page.getByLabel('Time').fill('08:05');

    // Only the next add is refused. The form has to stay filled, for the double click below
    // submits it without choosing again.
    school.next(add, { refuse: 'The day is closed' });
    await client.press('SUBMIT');
    await client.read('The day is closed');
    // Keeps the check under way for 300 ms, so that the second click of the double one falls into
    // it instead of after it.
    school.next(check, { wait: 300 });
    await page.getByRole('button', { name: 'SUBMIT' }).dblclick();
    await client.read('Attendance Submitted Successfully');
    await expect(page.getByText('Dashboard')).toBeVisible();
    expect(school.asked(streams)).toHaveLength(1);
    expect(school.asked(add)).toHaveLength(2);
    const [employee] = school.world.employees;
    // Compared as pairs in a list, because `toEqual` ignores the order of keys in an object, and
    // here the order of the fields counts as well.
    expect(Object.entries(school.asked(add)[1]!.fields)).toEqual(
      Object.entries({
        department_id: 11,
        employee_id: employee!.id,
        status,
        leave_category_id: null,
        date: today,
        date1: status === 'Present' ? today : null,
        time: '08:05',
        out_time: null,
        device_master_id: null,
        institute_id: 1,
        academic_year_id: 2601,
        shift_id: 11,
        type: 'manual',
      }),
    );

    await client.press('Employee Attendance');
    // The same employee on the same day is stopped even with another status, and before an add is
    // sent: their number stays at two.
    await client.choose({ ...anna, 'Select Status': 'Absent' });
    await client.press('SUBMIT');
    await client.read('Attendance is Already submitted of this Date');
    expect(school.asked(add)).toHaveLength(2);
  });

test('leave is of a category that the employee has', async ({ client, page, school }) => {
  const [first, second] = school.world.employees;
  const kept = { LeaveCategoryRef: { id: 1, leave_category_name: 'Casual Leave' } };
  // A row without its category has to be passed over. This answer serves just the first employee;
  // the later requests get what the school has itself.
  school.next(categories, { reply: { success: 1, data: [{ LeaveCategoryRef: null }, kept] } });
  await client.signIn('principal');
  await client.press('Employee Attendance');
  await client.choose({ ...anna, 'Select Status': 'Leave', 'Select Leave Category': 'Casual Leave' });
  await client.choose({ 'Select Employees': 'Ruth Adeyemi' });
  await expect(page.getByRole('combobox', { name: 'Select Leave Category' })).toHaveText('Select Leave Category');
  await client.choose({ 'Select Leave Category': 'Casual Leave', 'Select Status': 'Absent' });
  await expect(page.getByRole('combobox')).toHaveCount(3);
  await client.choose({ 'Select Status': 'Leave', 'Select Leave Category': 'Casual Leave' });
  await client.press('SUBMIT');
  await client.read('Attendance Submitted Successfully');
  // The path ends in the employee's id, so the requests are found by their beginning. The second
  // employee comes twice, as the way from Absent back to Leave asks again.
  expect(school.received.filter(({ path }) => path.startsWith(categories)).map(({ tail }) => Number(tail))).toEqual([
    first!.id,
    second!.id,
    second!.id,
  ]);
  // The check carries no category even for a leave, while the add that follows carries it.
  expect(school.asked(check)[0]!.fields.leave_category_id).toBeNull();
  // Leave alone would keep `date1`. Absent emptied it on the way, and returning to Leave doesn't
  // bring it back.
  expect(school.asked(add)[0]!.fields).toMatchObject({ leave_category_id: 1, date1: null, time: null });

  // Another stream has other employees.
  await client.press('Employee Attendance');
  await client.choose(anna);
  await client.choose({ 'Select Stream': 'High School' });
  await expect(page.getByRole('combobox', { name: 'Select Employees' })).toHaveText('Select Employees');
});

test('a college has its students beside the employees, also without the right to enter those', async ({
  client,
  page,
  school,
}) => {
  school.next('api/users/getOneAssignPermissionsOfSpecificModule', {
    reply: { permissionsArray: ['EMPLOYEE_ATTENDANCE_Show'] },
  });
  await client.signIn('principal.college');
  await client.press('Attendance');
  await expect(page.getByText(/permission/i)).toBeVisible();
  await page.getByRole('tab', { name: 'Student Attendance' }).click();
  await page.getByRole('tab', { name: 'VIEW' }).click();
  // A finger goes back through the students' tabs before it leaves them.
  for (const name of ['UPLOAD', 'Employee Attendance']) {
    await client.swipe(40, 100, 200, 280, 350);
    await expect(page.getByRole('tab', { name, selected: true })).toBeVisible();
  }
});

test('the calendar marks all days of the period, and turning it asks nothing', async ({ client, page, school }) => {
  const [employee] = school.world.employees;
  // Runs from 20 November to 14 December, so the period crosses a month and fills three pages of
  // ten: 10, 10 and 5.
  const days = Array.from({ length: 25 }, (_, at) => dayjs('2026-11-20').add(at, 'day').format('YYYY-MM-DD'));
  // The statuses repeat every five days. 14 December is the last at index 24, and 24 % 5 = 4 makes
  // it Present.
  school.world.items.staffAttendance = days.map((date, at) => ({
    employee,
    date,
    status: ['Present', 'Absent', 'Half-Day', 'Present', 'Present'][at % 5],
  }));
  await client.signIn('principal');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Employee Attendance Report');
  await client.choose(anna);
  await page.getByLabel('From Date').fill('2026-11-20');
  await page.getByLabel('To Date').fill('2026-12-22');
  await page.getByLabel('To Date').fill(''); // no browser can clear it
  await client.press('SUBMIT');
  const day = (name: string) => page.getByRole('img', { name, exact: true });
  await expect(day('Friday, 20 November, Present')).toBeVisible();
  await expect(day('Saturday, 21 November, Absent')).toBeVisible();
  await expect(day('Sunday, 22 November')).toBeVisible();
  await client.press('Next month');
  await expect(day('Monday, 14 December, Present')).toBeVisible();
  // The list is exact, so a request made by `Next month` would be a fourth and fail here.
  expect(school.asked(report).map(({ fields }) => fields)).toEqual(
    [1, 2, 3].map((pages) => ({
      department_id: 11,
      employee_id: employee!.id,
      fromdate: '2026-11-20',
      institute_id: 1,
      pageSize: 10,
      pages,
      todate: '2026-12-22',
    })),
  );

  school.next(report, { refuse: 'Ask the office' });
  await client.press('SUBMIT');
  await client.read('Ask the office');
  // The exact name without a status shows that the old marks are gone, while the calendar stays in
  // December.
  await expect(day('Monday, 14 December')).toBeVisible();
});

test.describe('a principal’s lists', () => {
  const record = (name: string, more: object) => ({ EmployeeRef: { first_name: name }, date: '2026-03-02', ...more });
  const end = async (page: import('@playwright/test').Page) =>
    page.evaluate(() => {
      for (const view of document.querySelectorAll('div')) view.scrollTop = view.scrollHeight;
    });

  test('employees are read to the last page of what was asked', async ({ client, page, school }) => {
    await client.signIn('principal');
    await client.press('Menu');
    await client.press('View More');
    const first = 'v1/employeeattendance/fetchAll';
    const rows = (n: number) => Array.from({ length: 10 }, (_, at) => record(`Day ${n}-${at}`, { status: 'Present' }));
    school.next(first, { reply: { data: rows(1) } });
    school.next(first, { reply: { data: rows(2) }, always: true }); // some servers end by sending the same for ever
    await client.press('Employee Attendance List');
    // A scroll may come before the rows it should load are drawn, so it is repeated until the
    // total fits. The short timeout keeps one round brief.
    await expect(async () => {
      await end(page);
      await expect(page.getByText('Total Employees (20)')).toBeAttached({ timeout: 200 });
    }).toPass();
    await end(page);
    // Page 3 brings the rows of page 2 once more; the total must stay at 20, which is looked at
    // again below.
    await expect.poll(() => school.asked(first).map(({ fields }) => fields.pages)).toEqual(['1', '2', '3']);

    await page.getByText('Total Employees').scrollIntoViewIfNeeded();
    await client.choose({
      'Select Status': 'Absent',
      'Select Stream': 'Middle School',
      'Select Employees': 'Anna Berg',
    });
    await client.choose({ 'Select Status': 'Half Day' });
    await expect(page.getByText('Total Employees (20)')).toBeAttached();
    const undated = record('Anna', { status: 'Half-Day', date: undefined });
    school.next(searched, { reply: { data: [undated], pagination: { pageCount: 1 } } });
    await client.press('Search');
    await expect(page.getByText('Half-Day')).toBeVisible();
    // `dayjs(undefined)` means now, so a row without a date would show today's if it were
    // formatted regardless.
    await expect(page.getByText(dayjs().format('DD-MM-YYYY'))).toHaveCount(0);
    const { pages, pageSize, ...wanted } = school.asked(searched)[0]!.fields;
    expect([pages, pageSize]).toEqual(['1', '10']);
    const employee_id = String(school.world.employees[0]!.id);
    // All values come as text here, and the search writes `Half Day` with a space where the rows
    // have `Half-Day`.
    expect(wanted).toEqual({ institute_id: '1', department_id: '11', employee_id, status: 'Half Day' });
    // With the stream, what was chosen after it goes; "All" is sent as an empty status.
    await client.choose({ 'Select Stream': 'High School' });
    await expect(page.getByRole('combobox')).toHaveText(['High School', 'Select Status']);
    await client.choose({ 'Select Status': 'All' });
    await client.press('Search');
    await expect(page.getByText('No Record Found')).toBeVisible();
    expect(school.asked(searched)[1]!.fields).toMatchObject({ department_id: '12', status: '' });

    // Pulled down, it shows over the others who has punched.
    school.next(searched, { reply: { data: [null, record('Ruth', { punch_type: 'In', is_present: '1' })] } });
    await client.pull();
    await expect(page.getByText('Punch Type')).toBeVisible();
    await expect(page.getByText('Present', { exact: true })).toBeVisible();
    expect(school.asked(searched)[2]!.fields).toEqual({ institute_id: '1', pages: '1', pageSize: '10' });

    // What is searched for then comes into sight under them, or why it doesn't.
    school.next(searched, { reply: { data: Array.from({ length: 10 }, (_, at) => record(`Punch ${at}`, {})) } });
    await page.getByRole('button', { name: 'Search' }).scrollIntoViewIfNeeded();
    await client.pull();
    await expect(page.getByText('Punch 9')).toBeAttached();
    const found = { data: [record('Anna', { status: 'Present' })], pagination: { pageCount: 1 } };
    for (const [mood, says] of [
      [{ status: 500 }, 'Retry'],
      [{ reply: found }, 'Anna'],
      [{ reply: { success: 0, message: 'Nobody', data: [] } }, 'No Record Found'],
    ] as const) {
      const search = page.getByRole('button', { name: 'Search' });
      await search.scrollIntoViewIfNeeded();
      school.next(searched, mood);
      await search.click();
      // The same text may stand further up, hence the last one; ratio 1 wants it wholly on the
      // screen.
      await expect(page.getByText(says, { exact: true }).last()).toBeInViewport({ ratio: 1 });
    }
  });

  test('students are counted as far as they are read', async ({ client, page, school }) => {
    // Only id 0 gets '0', so a single row says Absent; the other 23 are present.
    school.world.items.attendance = school.world.students.slice(0, 24).map((student, id) => ({
      id,
      student,
      date: today,
      is_present: id ? '1' : '0',
    }));
    await client.signIn('principal');
    await client.press('Menu');
    await client.press('View More');
    await client.press('Student Attendance List');
    await expect(async () => {
      await end(page);
      await expect(page.getByText('Total Students (24)')).toBeAttached({ timeout: 200 });
      await expect(page.getByText('Absent')).toBeVisible({ timeout: 200 });
    }).toPass();
  });
});
