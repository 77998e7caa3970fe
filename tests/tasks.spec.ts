/*
 * Checks tasks from being given to being closed: who may change a status, what the form sends for
 * each role, and how lists hold up when answers come late or out of order. Tests open the page
 * with `openTasks`, fill the form with `tick` or `write`, change a status with `move`, and then
 * compare the requests in `school.asked`. `MOVES` and `GIVEN` are tables that each make one test
 * per row. Answers are queued with `school.next` or held back with `school.hold`, whose result
 * lets them go.
 */
import { ta } from '../src/i18n/tables/ta';
import { type Client, expect, test } from './client';

const add = 'api/task/add';
/**
 * Takes all fields as text: '11' and '[504,500]' here are a number and an array for `add`.
 */
const upload = 'api/task/UploadTask';
const all = 'api/task/allTasks';
const ofTeacher = 'api/task/TeacherViewTask';
const toStudents = 'api/task/updateTaskStatusStudent/';
const toStaff = 'api/task/updateTaskStatusEmployee/';

/** Staff find their list behind the form. */
async function openTasks(client: Client, tab?: 'View') {
  await client.press('Task');
  if (tab) await client.page.getByRole('tab', { name: tab }).click();
}

/**
 * Every `div` around the task matches, up to the outermost. Those come first in document order, so
 * the last is the innermost, and its pick list belongs to this task alone.
 */
const statusOf = ({ page }: Client, title: string) =>
  page
    .locator('div')
    .filter({ has: page.getByRole('button', { name: title }), hasText: 'Status' })
    .last()
    .getByRole('combobox');

async function move(client: Client, title: string, status: string) {
  await statusOf(client, title).click();
  await client.page.getByRole('option', { name: status, exact: true }).click();
}

/**
 * True where the viewer can change the status. The keys serve as task names as well, and `Own`
 * stands first because the test expects it under number 41.
 */
const STAFF = { Own: true, 'For students': true, 'Made by the viewer': false };
/**
 * Compared by identity below to tell learners from staff, so a role of theirs needs this very
 * object and not a copy.
 */
const LEARNERS = { Own: true, Closed: false, 'For staff': false };

/** What a change of status sends beside the status and the task, and in which tasks a role can make one. */
const MOVES = [
  { username: 'principal', path: toStudents, party: { user_id: 9001 }, open: STAFF },
  { username: 'admin', path: toStudents, party: { user_id: 9002 }, open: STAFF },
  { username: 'teacher', path: toStaff, party: { emp: 500 }, open: { ...STAFF, 'For students': false } },
  { username: 'student', path: toStudents, party: { stu: 3000 }, open: LEARNERS },
  { username: 'parent', path: toStudents, party: { stu: 3000 }, open: LEARNERS },
];

for (const { username, path, party, open } of MOVES)
  test(`${username}: a change of status says whose it is, where it isn't locked`, async ({ client, school }) => {
    const viewer = school.world.users.find((one) => one.username === username)!;
    const learner = open === LEARNERS;
    const rows: Record<string, object> = {
      Closed: { StatusRef: { id: 3, status_name: 'Closed' } },
      'For staff': { user_type: 'Employee', student_id: null },
      'For students': { user_type: 'Student', EmployeeRef: null },
      'Made by the viewer': { uploaded_by: viewer.id },
    };
    const data = Object.keys(open).map((task_name, at) => {
      const row = {
        task_name,
        user_type: learner ? 'Student' : 'Employee',
        uploaded_by: 3000, // a student may have the number of a user
        student_id: '3000',
        EmployeeRef: { id: viewer.employee_id, first_name: 'Anna', last_name: 'Berg' },
        StatusRef: { id: '1', status_name: 'Open' },
        ...rows[task_name],
      };
      // Teachers find the row under another name than the rest. The null before it has to be
      // passed over.
      return { task_no: 41 + at, [username === 'teacher' ? 'data123' : 'taskdetails']: [null, row] };
    });
    school.next(username === 'teacher' ? ofTeacher : all, { reply: { success: 1, data } });
    await client.signIn(username);
    await openTasks(client, learner ? undefined : 'View');
    for (const [title, enabled] of Object.entries(open))
      await expect(statusOf(client, title), title).toBeEnabled({ enabled });
    await expect(statusOf(client, 'Own')).toHaveText('Open');

    await move(client, 'Own', 'In Progress');
    // Polled, since the request follows the tap in its own time. The fields must match exactly:
    // for a teacher `status_id` 2, `emp` 500 and `task_no` 41.
    await expect
      .poll(() => school.asked(path).map((ask) => [ask.method, ask.fields]))
      .toEqual([['PUT', { status_id: 2, ...party, task_no: 41 }]]);
  });

/** Chooses whom the task is for. */
async function tick(client: Client, choices: Record<string, string>, people: string[]) {
  await client.choose(choices);
  await client.page.getByRole('combobox', { name: /Select (Employees|Student)/ }).click();
  // Ticked in the order given: David Kimura before Anna Berg is expected as [504, 500].
  for (const name of people) await client.page.getByRole('checkbox', { name, exact: true }).click();
  await client.press('Done');
}

/** The same, and fills in all else. */
async function write(client: Client, choices: Record<string, string>, people: string[]) {
  const { page } = client;
  await tick(client, choices, people);
  await page.getByLabel('Task Name').fill('Lab @@@ report');
  await client.choose({ 'Select Priority': 'High', 'Select Status': 'Open' });
  await page.getByLabel('Select Submission Date').fill('2031-03-05');
  await page.getByLabel('Description').fill('Two pages');
}

const staff = { 'Select User Type': 'Faculty', 'Select Stream/Department': 'Middle School' };
const place = { 'Select User Type': 'Student', 'Select Shift': 'Morning' };
/**
 * Class 8 is split into semesters and needs one before its section; Class 7 below goes without.
 */
const inSemester = { ...place, 'Select Class': 'Class 8', 'Select Semester': 'Semester 1', 'Select Section': 'A' };
const wholeYear = { ...place, 'Select Class': 'Class 7', 'Select Section': 'A' };

/** What doesn't apply is said to be null in one of the two requests, and left out of the other. */
const none = {
  department_id: null,
  employee_id: null,
  shift_id: null,
  class_id: null,
  section_id: null,
  student_id: null,
};

/** Who gives a task to whom, and what of the request depends on that. */
const GIVEN = [
  {
    username: 'principal',
    choices: staff,
    people: ['David Kimura', 'Anna Berg'],
    path: add,
    sent: { ...none, user_type: 'Employee', department_id: 11, employee_id: [504, 500] },
  },
  {
    username: 'principal',
    choices: inSemester,
    people: ['Jonas Halden'],
    path: add,
    sent: {
      ...none,
      user_type: 'Student',
      shift_id: 11,
      class_id: 101,
      semester_id: 1011,
      section_id: 1015,
      student_id: [3030],
    },
  },
  {
    username: 'admin',
    choices: staff,
    people: ['David Kimura', 'Anna Berg'],
    path: upload,
    sent: { user_type: 'Employee', department_id: '11', employee_id: '[504,500]' },
    order: `uploaded_by institute_id task_name user_type department_id employee_id priority_id task_date notification
      status_id academic_year_id task_no task_description`,
  },
  {
    username: 'teacher',
    choices: wholeYear,
    people: ['Select All'],
    path: upload,
    sent: {
      user_type: 'Student',
      shift_id: '11',
      class_id: '100',
      section_id: '1005',
      student_id: JSON.stringify(Array.from({ length: 30 }, (_, at) => 3000 + at)),
      employee_id: '500',
    },
    order: `uploaded_by institute_id task_name user_type shift_id class_id section_id student_id employee_id priority_id
      task_date status_id notification task_description academic_year_id task_no`,
  },
];

for (const { username, choices, people, path, sent, order } of GIVEN)
  test(`${username} gives a task: ${sent.user_type}`, async ({ client, page, school }) => {
    await client.signIn(username);
    // Set after signing in. The notification names this day, 01-12-2030, and noon in UTC falls on
    // it in zones up to almost twelve hours away.
    await page.clock.setFixedTime('2030-12-01T12:00:00Z');
    await openTasks(client);
    await write(client, choices, people);
    // The last number comes as text and the task gets the next one, 42. Joined as text, '41' and 1
    // would give 411.
    school.next('api/task/getTaskNumber', { reply: { success: 1, data: { task_no: '41' } } });
    await client.press('SUBMIT');
    await client.read('Task Uploaded Successfully');
    const giver = school.world.users.find((one) => one.username === username)!;
    const both = {
      uploaded_by: giver.id,
      institute_id: 1,
      academic_year_id: 2601,
      task_no: 42,
      task_name: 'Lab @@@ report',
      task_description: 'Two pages',
      task_date: '2031-03-05',
      priority_id: 1,
      status_id: 1,
    };
    // Turns the values into what a form with text alone holds: 42 becomes '42'. `sent` isn't
    // passed through it, as the table already has text where it is due.
    const text = (fields: object) =>
      Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, `${value}`]));
    const { fields } = school.asked(path)[0]!;
    // `toEqual` doesn't look at the order of keys, so that is compared apart. Splitting at any
    // white space lets a list run over two lines.
    if (order) expect(Object.keys(fields)).toEqual(order.split(/\s+/));
    expect(fields).toEqual({
      ...(path === upload ? text(both) : both),
      ...sent,
      notification: `<p>${giver.firstname} ${giver.lastname} has given you the task "Lab @@@ report" on 01-12-2030, to be done by 2031-03-05.</p>`,
    });
    // The form is empty again, and the list has the task.
    await expect(page.getByLabel('Task Name')).toHaveValue('');
    await page.getByRole('tab', { name: 'View' }).click();
    await expect(page.getByText('Lab @@@ report')).toBeVisible();
  });

test('an earlier form knows no semesters, and says with an empty text what does not apply', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('principal');
  // Opened directly with its parameters, as `openTasks` leads to the form that knows semesters.
  await client.openScene('taskPlainUpload', { title: 'Task', Institute_ID: 1, academic_year_id: 2601, userid: 9001 });
  await client.choose({ ...place, 'Select Class': 'Class 8' });
  // Waits until the class has taken effect; before that, the missing semester list would prove
  // nothing.
  await expect(page.getByRole('combobox', { name: 'Select Section' })).toBeEnabled();
  await expect(page.getByRole('combobox', { name: 'Select Semester' })).toHaveCount(0);
  await write(client, wholeYear, ['Mira Halden']);
  await client.press('SUBMIT');
  await client.read('Task Uploaded Successfully');
  const { fields } = school.asked(add)[0]!;
  expect(fields).toMatchObject({ class_id: 100, department_id: '', employee_id: null });
  expect(fields).not.toHaveProperty('semester_id');
});

test('a form says what is missing, and keeps everything until the task is taken', async ({ client, page, school }) => {
  await client.signIn('principal');
  await openTasks(client);
  const submit = page.getByRole('button', { name: 'SUBMIT' });
  await expect(submit).toBeDisabled();
  await client.choose(staff);
  // What is missing is told one at a time: the name first, then the people once the name is there.
  await submit.click();
  await client.read('Insert Task Name');
  await page.getByLabel('Task Name').fill('Lab');
  await submit.click();
  await client.read('Select Employees');
  await client.choose({ 'Select User Type': 'Select User Type' });
  await submit.click();
  await client.read('Select User Type');
  await write(client, staff, ['Anna Berg']);
  // Others get the same task; all else stays.
  await tick(client, wholeYear, ['Mira Halden']);

  school.next('api/task/getTaskNumber', { refuse: 'The year is closed' });
  await submit.click();
  await client.read('The year is closed');
  expect(school.asked(add)).toEqual([]);
  // A refusal that gives no reason gets a general message.
  school.next(add, { reply: { success: 0 } });
  await submit.click();
  await client.read('Something Went Wrong');
  await submit.click();
  await client.read('Task Uploaded Successfully');
  // Index 1 is the try after the refused one, sent without filling in anything. The employee
  // ticked earlier is gone, while priority and status stayed.
  expect(school.asked(add)[1]!.fields).toMatchObject({
    employee_id: null,
    student_id: [3000],
    priority_id: 1,
    status_id: 1,
  });
});

test('who gave a task sees how far each one is; its assignees see only their own part', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('student');
  // The choices come when they come.
  const choices = school.hold('api/task/AllStatus');
  await openTasks(client);
  await expect(page.getByText('Water the plants')).toBeVisible();
  await expect(page.getByText('No Record Found')).toHaveCount(0);
  choices();
  // Half a second leaves time to see the pick list locked; the refusal then has to put Open back.
  school.next(toStudents, { refuse: 'The task is over', wait: 500 });
  await move(client, 'Water the plants', 'In Progress');
  // Nobody chooses again in vain while the first choice is on its way.
  await expect(statusOf(client, 'Water the plants')).toBeDisabled();
  await client.read('The task is over');
  await expect(statusOf(client, 'Water the plants')).toHaveText('Open');
  await move(client, 'Water the plants', 'Closed');
  await expect(statusOf(client, 'Water the plants')).toBeDisabled();
  await page.getByText('Water the plants').click();
  await expect(page.getByText('twice a week')).toBeVisible();
  await expect(page.getByText('Task Status')).toHaveCount(0);

  await client.signIn('teacher');
  await openTasks(client, 'View');
  await move(client, 'Plan the open day', 'In Progress');
  // The teacher's change makes the list be read again; tapping a task before that could meet rows
  // about to be replaced.
  await expect.poll(() => school.asked(ofTeacher).length).toBe(2);
  await page.getByText('Water the plants').click();
  await expect(page.getByText(/^(Open|Closed)$/)).toHaveText(['Closed', 'Open', 'Open']);
});

test('a status that was set outlasts a refresh, whichever answer comes first', async ({ client, page, school }) => {
  // Listened for before signing in, so the answer can't slip by. Its rows, with the task still
  // Open, are sent again later as outdated ones.
  const rows = page.waitForResponse(`**/${all}`);
  await client.signIn('student');
  await openTasks(client);
  const open = await (await rows).json();
  const watered = statusOf(client, 'Water the plants');

  // Holds the saving back, so the refresh brings rows that still say Open while the new status
  // shows.
  const saved = school.hold(toStudents);
  await move(client, 'Water the plants', 'In Progress');
  const anew = page.waitForResponse(`**/${all}`);
  await client.pull();
  await (await anew).finished();
  await page.waitForTimeout(300); // to draw the rows
  await expect(watered).toHaveText('In Progress');
  saved();
  await expect(watered).toBeEnabled();

  // These rows were read before the status was set, and come after it.
  const late = school.hold(all, { reply: open });
  await client.pull();
  // The pull has to be under way before the status changes, else its rows wouldn't be older than
  // the change.
  await expect.poll(() => school.asked(all).length).toBe(3);
  await move(client, 'Water the plants', 'Closed');
  await expect.poll(() => school.asked(all).length).toBe(4);
  late();
  // The status reads Closed already, so without this pause the check would pass before the late
  // rows could spoil anything.
  await page.waitForTimeout(300);
  await expect(watered).toHaveText('Closed');
});

test('a teacher reads the newest task first, whichever page brings it, and odd ones last', async ({
  client,
  page,
  school,
}) => {
  // Two pages, the newest day on the second. Each also has an empty row and one without a date.
  for (const days of [
    [2, 3],
    [4, 1],
  ])
    school.next(ofTeacher, {
      reply: {
        success: 1,
        data: [
          null,
          { data123: [{ task_name: 'Task of day ?' }] },
          ...days.map((day) => ({ upload_date: `2026-03-0${day}`, data123: [{ task_name: `Task of day ${day}` }] })),
        ],
        pagination: { pageCount: 2 },
      },
    });
  await client.signIn('teacher');
  await openTasks(client, 'View');
  // The array fixes order and number: sorted within pages alone, it would begin with 3, 2.
  await expect(page.getByText(/^Task of day/)).toHaveText([4, 3, 2, 1, '?', '?'].map((day) => `Task of day ${day}`));
});

test.describe('where words are long', () => {
  // The labels are in Tamil here, which is why the steps take them from `ta`.
  test.use({ locale: 'ta-IN', viewport: { width: 320, height: 640 } });

  test('the people are ticked all the same', async ({ client, page }) => {
    await client.signIn('principal');
    await client.press(ta.TaskHeader!);
    await client.choose({
      [ta.SELECT_USER_TYPE!]: ta.LISTITEM_EMPLOYEE_TEXT!,
      [ta.PICKER_SELECT_STREAM!]: 'Middle School',
    });
    await page.getByRole('combobox', { name: ta.SELECT_EMPLOYEE_TEXT }).click();
    // `Select All` and `Done` have to be wholly on the screen, or the choice can't be finished.
    for (const name of [ta.SELECT_ALL_TEXT!, ta.DONE_BUTTON_TEXT!])
      await expect(page.getByText(name, { exact: true })).toBeInViewport({ ratio: 1 });
  });
});
