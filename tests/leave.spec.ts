/*
 * Tests leaves from the request to the decision, on the screens of those who ask and those who
 * decide, and then the counting of days on its own. Within a test the roles share one school: what
 * one files is found by the next after signing in, so the order of the logins matters. Tests that
 * file a leave empty the list first, so that index 0 is their own. Others hold, repeat or lose
 * answers to show that a decision is sent once and that the list settles what became of it.
 */
import { leaveDays, missed } from '../src/attendance/leave/days';
import { type Client, expect, picture, test } from './client';

/**
 * Leaves of students and of employees have separate paths and separate ids, so an id alone doesn't
 * tell which leave is meant.
 */
const ofStudents = 'api/studentleaveapplication';
const ofEmployees = 'api/leaveapplication';

/** Fills the days and the reason of a leave. */
async function fill({ page }: Client, from: string, to: string, reason: string) {
  await page.getByLabel('From Date').fill(from);
  await page.getByLabel('To Date').fill(to);
  await page.getByLabel('Reason').fill(reason);
}

async function sign({ page }: Client, slot: string) {
  // Both signatures have a Gallery button, so the search stays within the group of one slot.
  const group = page.getByRole('group', { name: slot });
  // The wait has to begin before the click that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await group.getByRole('button', { name: 'Gallery' }).click();
  await (await chooser).setFiles([picture('sign.png')]);
  // Remove appears once the picture is in its slot, so the caller doesn't submit the form before
  // that.
  await expect(group.getByRole('button', { name: /^Remove/ })).toBeVisible();
}

test('a student asks for leave, signed by both; the class teacher approves it', async ({ client, page, school }) => {
  school.world.items.leaves = [];
  const mira = school.world.students[0]!;
  await client.signIn('student');
  await client.press('Leave');
  // Each press names one missing thing, so the messages come in a fixed order: the first day, the
  // last day and, once the student has signed, the parent's signature.
  await client.press('SUBMIT');
  await client.read('Select From Date');
  // Monday to Monday; no day before the first can be the last one.
  await fill(client, '2030-01-07', '2030-01-06', 'Fever');
  await client.press('SUBMIT');
  await client.read('Select End Date');
  // From the 7th to the 14th with both ends counted makes 8 days.
  await page.getByLabel('To Date').fill('2030-01-14');
  await expect(page.getByText('Number of Days : 8')).toBeVisible();
  await sign(client, 'Select Student Sign');
  await client.press('SUBMIT');
  await client.read('Select Parent Sign');
  await sign(client, 'Select Parent Sign');
  await client.press('SUBMIT');
  await client.read('Leave Uploaded Successfully');
  const [filed] = school.asked(`${ofStudents}/add_mobile`);
  // Comparing the entries instead of an object fixes the order of the fields as well. All values
  // are text, also the ids and the number of days.
  expect(Object.entries(filed!.fields)).toEqual([
    ['institute_id', '1'],
    ['class_id', String(mira.class_id)],
    ['section_id', String(mira.section_id)],
    ['notification', '<p>Mira Halden asks for leave.</p>'],
    ['academic_year_id', String(mira.academic_id)],
    ['user_id', String(mira.user_id)],
    ['from_date', '2030-01-07'],
    ['to_date', '2030-01-14'],
    ['shift_id', String(mira.shift_id)],
    ['no_of_days', '8'],
    ['status', 'Pending'],
    ['uploadpath', 'student_leave_application_attachments'],
    ['reason_for_leave', 'Fever'],
  ]);
  // Both pictures were chosen as sign.png, but they go up as JPEG under a name that depends on the
  // slot.
  expect(filed!.files.map(({ field, name, type }) => [field, name, type])).toEqual([
    ['student_sign', 'camera.jpg', 'image/jpeg'],
    ['parent_sign', 'photo.jpg', 'image/jpeg'],
  ]);
  // The entries are still there, but the days are taken. An error doesn't say that.
  const error = { status: 'error', message: 'Database connection lost' };
  // The error answers one request only. The second press meets the school's own check, which finds
  // the leave that was just filed.
  school.next('api/studentattendance/checkTodayAttendance', { reply: error });
  await client.press('SUBMIT');
  await client.read(error.message);
  await client.press('SUBMIT');
  await client.read('Leave already taken for today');

  await client.signIn('teacher');
  await client.press('Leave');
  await client.press('Student Leaves');
  await expect(page.getByText('07 Jan  TO  14 Jan')).toBeVisible();
  await client.press('Actions');
  await client.press('Approve');
  await client.read('Leave Approved');
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Actions' })).toHaveCount(0);
  const [approved] = school.asked(`${ofStudents}/approve_mobile`);
  expect(approved!.method).toBe('PUT');
  // Unlike the filed form, this carries real numbers. From the 7th to the 14th no_of_lec is 14 - 7
  // = 7, one less than the 8 days of the leave, and sunday counts the one Sunday, the 13th.
  expect(approved!.fields).toEqual({
    id: school.world.items.leaves[0].id,
    user_id: school.world.users[0]!.id,
    notification: '<p>Your Leave has been approved by Anna Berg</p>',
    institute_id: 1,
    academic_year_id: mira.academic_id,
    no_of_lec: 7,
    sunday: 1,
  });

  await client.signIn('student');
  await client.press('Leave');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
});

test('a parent asks for one of the children; the principal says why not', async ({ client, page, school }) => {
  school.world.items.leaves = [];
  await client.signIn('parent');
  await client.press('Select Sibling');
  await page.getByRole('menuitem', { name: 'Jonas' }).click();
  await client.press('Leave');
  await expect(page.getByText('Student Name: Jonas Halden').last()).toBeVisible();
  await fill(client, '2030-02-01', '2030-02-01', 'A wedding');
  await sign(client, 'Select Student Sign');
  await sign(client, 'Select Parent Sign');
  await client.press('SUBMIT');
  await client.read('Leave Uploaded Successfully');
  const [filed] = school.asked(`${ofStudents}/add_mobile`);
  // The leave belongs to the child, so user_id leads to Jonas, while the notification names the
  // parent who asks.
  const jonas = school.world.users.find(({ id }) => String(id) === filed!.fields.user_id);
  expect(jonas).toMatchObject({ firstname: 'Jonas', lastname: 'Halden' });
  expect(filed!.fields).toMatchObject({ notification: '<p>Clara Halden asks for leave.</p>', no_of_days: '1' });

  await client.signIn('principal');
  await client.press('Leave');
  await client.press('Actions');
  await client.press('Reject');
  const popup = page.getByRole('dialog', { name: 'Reason' });
  await expect(popup).toContainText('Jonas Halden');
  // Without a reason a rejection can't be sent.
  await expect(popup.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  await popup.getByLabel('Reason').fill('Exams that day');
  // Only the beginning of the path is given, since the id of the leave follows it.
  const refuse = school.hold(`${ofStudents}/reject/`, { refuse: 'The year is closed' });
  await client.press('SUBMIT');
  await popup.getByRole('button', { name: 'Close' }).click(); // the reason may still be needed
  refuse();
  await client.read('The year is closed');
  // The popup has outlasted both the Close button and the refusal, so the next press can send the
  // same reason without typing it again.
  await expect(popup.getByLabel('Reason')).toHaveValue('Exams that day');
  await client.press('SUBMIT');
  await client.read('Leave Rejected');
  await expect(popup).toHaveCount(0);
  await expect(page.getByText('Reject', { exact: true })).toBeVisible();
  // Index 1 is the second attempt; index 0 is the one that was refused.
  expect(school.asked(`${ofStudents}/reject/${school.world.items.leaves[0].id}`)[1]!.fields).toMatchObject({
    rej_reason: 'Exams that day',
    notification: '<p>Your Leave has been rejected by Ruth Adeyemi</p>',
  });
});

test('a teacher asks for leave; the administrator says why not, and the teacher reads it', async ({
  client,
  page,
  school,
}) => {
  school.world.items.leaves = [];
  await client.signIn('teacher');
  await client.press('Leave');
  await client.press('Self Leave');
  await client.press('SUBMIT');
  await client.read('Select Leave Category');
  await client.choose({ 'Select Leave Category': 'Sick Leave' });
  await fill(client, '2030-01-07', '2030-01-09', 'A cold & a cough');
  // The days are checked before the application is sent. The first press ends at this check, the
  // second is refused by the application itself, and the third goes through.
  school.next(`${ofEmployees}/checkEmployeeLeave`, { refuse: 'No days are left' });
  await client.press('SUBMIT');
  await client.read('No days are left');
  school.next(`${ofEmployees}/EmployeeApplyForLeaveApplication`, { refuse: 'The year is closed' });
  await client.press('SUBMIT');
  await client.read('The year is closed');
  await expect(page.getByLabel('Reason')).toHaveValue('A cold & a cough');
  await client.press('SUBMIT');
  await client.read('Leave Uploaded Successfully');
  await expect(page.getByLabel('Reason')).toHaveValue(''); // made anew
  const { employee_id, id } = school.world.users[0]!;
  // Index 1, because the press that ended at the check sent no application and index 0 is the
  // refused one. From the 7th to the 9th makes 3 days.
  expect(Object.entries(school.asked(`${ofEmployees}/EmployeeApplyForLeaveApplication`)[1]!.fields)).toEqual([
    ['institute_id', '1'],
    ['employee_id', String(employee_id)],
    ['leave_category_id', '2'],
    ['from_date', '2030-01-07'],
    ['to_date', '2030-01-09'],
    ['no_of_days', '3'],
    ['reason', 'A cold & a cough'],
    ['academic_year_id', '2601'],
    ['department_id', '11'],
  ]);
  // The check carries an empty reason although the form had one; the words go along only with the
  // application.
  expect(school.asked(`${ofEmployees}/checkEmployeeLeave`)[0]!.fields).toMatchObject({
    user_id: id,
    leave_category_id: 2,
    notification: '<p>Leave Request by Anna Berg</p>',
    reason: '',
  });

  await client.signIn('admin');
  await client.press('Leave');
  await client.choose({ 'Select Type': 'Employee' });
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
  await client.press('Actions');
  await client.press('Reject');
  await page.getByRole('dialog').getByLabel('Reason').fill('Exams');
  await client.press('SUBMIT');
  await client.read('Leave Rejected');
  await expect(page.getByRole('button', { name: 'Actions' })).toHaveCount(0);

  // The administrator's decision doesn't take the leave out of the principal's list.
  await client.signIn('principal');
  await client.press('Leave');
  await client.choose({ 'Select Type': 'Employee' });
  await expect(page.getByText('A cold & a cough')).toBeVisible();

  await client.signIn('teacher');
  await client.press('Leave');
  await client.press('Self Leave');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText('07-01-2030 To 09-01-2030')).toBeVisible();
  await expect(page.getByText('Reject Reason')).toBeVisible();
  await expect(page.getByText('Exams')).toBeVisible();
});

test('one pull decides, and says about whom; two quick presses decide once', async ({ client, page, school }) => {
  await client.signIn('teacher');
  await client.press('Leave');
  await client.press('Student Leaves');
  const name = page.getByText('Nora Lindqvist');
  await name.first().waitFor();
  await client.swipe(350, 330, 280, 200, 120, 60);
  const approve = page.getByRole('button', { name: 'Approve' });
  // A ratio of 1 wants the whole button on the screen, and the next line the whole name: whoever
  // decides must see about whom.
  await expect(approve).toBeInViewport({ ratio: 1 });
  await expect(name.last()).toBeInViewport({ ratio: 1 });
  // The answer takes half a second, so the second click of the double click lands while the first
  // decision is still under way.
  school.next(`${ofStudents}/approve_mobile`, { wait: 500 });
  await approve.dblclick({ force: true });
  await client.read('Leave Approved');
  const [request, ...more] = school.asked(`${ofStudents}/approve_mobile`);
  // The id that was sent is traced through its leave to the user, to prove that the row on the
  // screen and the request speak of the same student.
  const { user_id } = school.world.items.leaves!.find(({ id }) => id === request!.fields.id);
  expect(school.world.users.find(({ id }) => id === user_id)).toMatchObject({ firstname: 'Nora' });
  expect(more).toEqual([]);
});

test('a decision on its way can’t be taken again, also when the list comes anew; refused, it gives way to what came', async ({
  client,
  page,
  school,
}) => {
  const path = `${ofStudents}/approve_mobile`;
  await client.signIn('principal');
  await client.press('Leave');
  // The promise puts its resolver here as soon as it is made, so calling goOn later lets the
  // stopped request go on.
  let goOn = () => {};
  const held = new Promise<void>((done) => {
    goOn = done;
  });
  // The request is stopped in the browser, so the school sees it only after the leave has changed
  // there.
  await page.route(`**/${path}`, async (route) => {
    await held;
    await route.continue();
  });
  await page.getByRole('button', { name: 'Actions' }).first().click();
  await client.press('Approve');
  await expect(page.getByLabel('Loading')).toHaveCount(1);
  const [first] = school.world.items.leaves!;
  // To the school the leave is now decided otherwise. The refreshed list brings this state, but
  // the row must go on showing that its own decision is under way.
  first.status = 'Withdrawn';
  // The wait begins before the pull, and the test goes on only when the whole list has come;
  // otherwise the checks below could still see the old rows.
  const anew = page.waitForResponse(`**/${ofStudents}/fetchAll`);
  await client.pull();
  await (await anew).finished();
  await page.waitForTimeout(300); // to draw the rows
  await expect(page.getByLabel('Loading')).toHaveCount(1);
  await expect(page.getByText('Withdrawn')).toHaveCount(0);
  goOn();
  await client.read('This leave has been decided already');
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  // The row now shows the state that the refresh had brought, without another pull.
  await expect(page.getByText('Withdrawn')).toBeVisible();
});

test('a decision on its way outlasts a search; the other kind of leave has its own ids', async ({
  client,
  page,
  school,
}) => {
  // Both kinds of leave get a row with the same id, 7, each time they are asked for. A mark kept
  // by the id alone would hide the student's actions too.
  const reply = { success: 1, data: [{ id: 7, status: 'Pending' }] };
  for (const path of [`${ofEmployees}/fetchAll_mobile`, `${ofEmployees}/getusingbycondition`, `${ofStudents}/fetchAll`])
    school.next(path, { reply, always: true });
  const actions = page.getByRole('button', { name: 'Actions' });
  await client.signIn('admin');
  await client.press('Leave');
  await client.choose({ 'Select Type': 'Employee' });
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
  const answer = school.hold(`${ofEmployees}/approve/`, { refuse: 'The year is closed' });
  await client.press('Actions');
  await client.press('Approve');
  await expect(actions).toHaveCount(0);
  const found = page.waitForResponse(`**/${ofEmployees}/getusingbycondition`);
  await client.press('Search');
  await (await found).finished();
  await page.waitForTimeout(300); // to draw the rows
  // The total proves that the row is there, so the missing Actions mean a decision under way and
  // not an empty list.
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
  await expect(actions).toHaveCount(0);
  // The student leave with the id 7 can still be decided, and on the way back the employee's is
  // still waiting.
  await client.choose({ 'Select Type': 'Student' });
  await expect(actions).toHaveCount(1);
  await client.choose({ 'Select Type': 'Employee' });
  await expect(page.getByText('Total Employee Leaves (1)')).toBeVisible();
  await expect(actions).toHaveCount(0);
  answer();
  await client.read('The year is closed');
  // The refusal ends the waiting, and the leave can be decided again.
  await expect(actions).toHaveCount(1);
});

test('after a lost answer the list says whether a leave was decided, before anybody decides again', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('principal');
  await client.press('Leave');
  const actions = page.getByRole('button', { name: 'Actions' });
  const popup = page.getByRole('dialog', { name: 'Reason' });
  await actions.first().click();
  await client.press('Reject');
  await popup.getByLabel('Reason').fill('Exams that day');
  // Counted while the popup is open, as the later count is, so that both look at the page in the
  // same state.
  const pending = await actions.count();
  // The school records it, and the connection breaks off before it can say so.
  await page.route(`**/${ofStudents}/reject/*`, async (route) => {
    // The first call carries the request to the school, and the second throws the reply away: the
    // page learns only that the connection failed.
    await route.fetch();
    await route.abort();
  });
  // Holding the list stretches the time in which the outcome is unknown, so that the disabled
  // SUBMIT can be seen before the list arrives.
  const anew = school.hold(`${ofStudents}/fetchAll`);
  await client.press('SUBMIT');
  await client.read(/It may have/);
  await expect(popup.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  anew();
  await expect(actions).toHaveCount(pending - 1);
  // The list has shown that the leave is decided, so this press only closes the popup. The single
  // request that the school received proves that nothing was sent again.
  await client.press('SUBMIT');
  await expect(popup).toHaveCount(0);
  expect(school.received.filter(({ path }) => path.startsWith(`${ofStudents}/reject/`))).toHaveLength(1);
});

test('later pages belong to the search that brought the first, and a search outlives a look at the other list', async ({
  client,
  page,
  school,
}) => {
  const path = `${ofEmployees}/getusingbycondition`;
  // Page 1 has the ids 10 to 19 and page 2 those from 20 to 29, so no row repeats another and the
  // total can grow from 10 to 20.
  const rows = (n: number) => Array.from({ length: 10 }, (_, at) => ({ id: n * 10 + at, status: 'Pending' }));
  // These two answers serve the first search and its second page; the later search gets the
  // school's own answer, which has no rows.
  for (const n of [1, 2]) school.next(path, { reply: { success: 1, data: rows(n), pagination: { pageCount: 2 } } });
  await client.signIn('admin');
  await client.press('Leave');
  await client.choose({
    'Select Type': 'Employee',
    'Select Stream/Department': 'High School',
    'Select Status': 'Reject',
  });
  await client.press('Search');
  await expect(page.getByText('Total Employee Leaves (10)')).toBeVisible();
  // The status is changed but not searched for, so Show More must still ask with the old one.
  await client.choose({ 'Select Status': 'All' });
  // Who scrolls on at once stays there while the choices fade away.
  const more = page.getByRole('button', { name: 'Show More' });
  await more.scrollIntoViewIfNeeded();
  await expect(page.locator('[role=option]')).toHaveCount(0);
  await expect(more).toBeInViewport();
  await more.click();
  await expect(page.getByText('Total Employee Leaves (20)')).toBeVisible();
  // Looking at the students' leaves hides the search, but its choices must still be there
  // afterwards.
  await client.choose({ 'Select Type': 'Student' });
  await expect(page.getByRole('button', { name: 'Search' })).toBeHidden();
  await client.choose({ 'Select Type': 'Employee' });
  await client.press('Search');
  await expect(page.getByText('No Record Found')).toBeVisible();
  // Each row is the page, the chosen stream and the status. The second request keeps Reject
  // although All was chosen by then; the third sends the empty status that stands for All, still
  // with the stream 12.
  expect(school.asked(path).map(({ fields }) => [fields.page, fields.id, fields.status])).toEqual([
    ['1', '12', 'Reject'],
    ['2', '12', 'Reject'],
    ['1', '12', ''],
  ]);
});

test('the days of a leave', () => {
  // Both ends count, one date alone makes a single day, and none makes 0. The last row crosses a
  // leap day: 1 day in December, 31 in January, 29 in February and 1 in March are 62.
  const asked: [from: string, to: string, days: number][] = [
    ['', '', 0],
    ['2026-03-28', '', 1],
    ['', '2026-03-28', 1],
    ['2026-03-28', '2026-03-28', 1],
    ['2026-03-28', '2026-03-30', 3], // the clocks change between them
    ['2027-12-31', '2028-03-01', 62],
  ];
  // The dates go along as the message, since a wrong number alone wouldn't tell which row failed.
  for (const [from_date, to_date, days] of asked)
    expect(leaveDays({ from_date, to_date }), `${from_date} to ${to_date}`).toBe(days);

  // 4 January 2026 is a Sunday.
  const approved: [from: string, to: string, no_of_lec: number, sunday: number][] = [
    ['2026-01-04', '2026-01-04', 0, 1],
    ['2026-01-05', '2026-01-05', 0, 0],
    ['2026-01-05', '2026-01-10', 5, 0],
    ['2026-01-05', '2026-01-11', 6, 1],
    ['2026-01-05', '2026-01-12', 7, 1],
    ['2026-01-03', '2026-01-04', 1, 1],
    ['2026-01-04', '2026-01-18', 14, 3],
  ];
  // The distance between the two dates is no_of_lec, from which Sundays are not taken off; they
  // are counted beside it. From the 4th to the 18th it is 14, with the Sundays 4, 11 and 18 making
  // 3. A single day gives 0, even if it is a Sunday.
  for (const [from_date, to_date, no_of_lec, sunday] of approved)
    expect(missed({ from_date, to_date }), `${from_date} to ${to_date}`).toEqual({ no_of_lec, sunday });
});
