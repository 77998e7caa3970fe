/*
 * Checks what the dashboard's tiles hand to the scenes they open, and how the dashboard copes with
 * siblings, late or missing children, doubled taps and odd logins. The expected bags stand in one
 * text table, which is unfolded through SETS and filtered by the letter of a user; a test per user
 * then opens tile after tile and compares field names and selected values with it. The remaining
 * tests change the school's data or queue its answers before they sign in, because the login is
 * built from that data and the dashboard asks as it opens.
 */
import type { Page } from '@playwright/test';
import { loginReply } from '../school/entrance';
import { type Client, expect, test } from './client';
import { secondTab } from './tabs';

/** Fields that travel together. */
const SETS: Record<string, string> = {
  base: 'title Employee_ID Institute_ID academic_year_id USER_ROLES_ID',
  staff: 'base userid',
  class: 'base classID sectionID',
  reader: 'class studentID userID',
  posting: 'staff Departments Language_CODE firstname Name',
  attendance: 'staff firstname role shift_id Language_CODE',
  timetable: 'class semesterID profileimage userID role types',
  profile:
    'firstname lastname mobileno role address email institutename Employee_ID Institute_ID profileimage userid ' +
    'admissionnumber classsec USER_ROLES_ID',
};

/**
 * What each scene is handed, and by whom: teacher, student, principal (H), administrator, parent and security officer;
 * a small letter stands for the same at a college. A star marks what belongs to the parent's child.
 */
const BAGS = `
  profile                | TtO    | profile
  profile                | HhAa   | profile Language academic_year_id Departments
  profile                | Ss     | profile -classsec -USER_ROLES_ID
  profile                | P      | profile -classsec -USER_ROLES_ID -admissionnumber
  homework               | T      | posting
  classworks             | Tt     | posting
  studymaterial          | Tt     | posting
  syllabus               | Tt     | posting
  lesson                 | Tt     | posting
  assignment             | T      | posting username role ServerTimeZone lastname
  assignment             | t      | posting username role ServerTimeZone
  circuler               | TtHhAa | posting role usertype
  task                   | Tt     | posting
  task                   | HhAa   | staff Language_CODE Name firstname role
  attendence             | Tt     | posting -Name student_attendance_type Institute_type
  attendence             | H      | attendance student_attendance_type Institute_type
  studentlisting         | TtHhAa | base userID role Language_CODE Name Departments leaveteacher
  timeTableManagement    | Tt     | timetable streamid Departments
  timeTableManagement    | Ss     | timetable streamid StudentID
  timeTableManagement    | Hh     | timetable Departments
  timeTableManagement    | Aa     | timetable
  payslip                | Tt     | staff role classID sectionID address Name schoolimage
  payslip                | Hh     | staff role
  admPayslip             | Aa     | staff role
  libstd                 | TtHhAa | class studentId Role
  libstd                 | Ss     | class studentID Role userID IDSforLibraRY
  libstd                 | P      | class studentID Role IDSforLibraRY*
  imggallery             | TtHhAa | staff -Employee_ID instituteID
  imgstudent             | SsP    | title userid instituteID academic_year_id USER_ROLES_ID
  messaging              | Tt     | staff role streamID Name Language_CODE Institute_type
  messaging              | SsP    | staff role classID sectionID streamID Institute_type
  messaging              | HhAa   | staff role Institute_type
  newsteacher            | TtHh   | class
  newsteacher            | Aa     | class userid role
  events                 | TtHhAa | base
  leavetype              | Tt     | base userID leaveteacher streamid Language_CODE Name
  pmt                    | T      | base userID leaveteacher Language_CODE Name Departments role shiftID
  generateIDCard         | T      | base userID leaveteacher InstituteAddress Language_CODE Name Departments
  inventory              | TA     | base role userID leaveteacher InstituteAddress Language_CODE Name Departments firstname
  userLog                | TSHAP  | title
  attendencestd          | Ss     | staff studentID firstname Language_CODE
  assignstd              | S      | reader username fname lname role
  assignstd              | sP     | reader username fname lname
  stdhomework            | SP     | reader
  stdclassview           | SsP    | reader
  studymaterialstd       | SsP    | reader
  stdsyllabus            | Ss     | reader
  stdsyllabus            | P      | class
  circulerstd            | Ss     | reader AlertName RegisterNumber
  circulerstd            | P      | class
  taskstd                | Ss     | class std_id userid
  taskstd                | P      | class std_id
  lessonstd              | Ss     | class userid StudentID
  lessonstd              | P      | class
  newsstudent            | SsP    | class
  stdevents              | SsP    | base
  certificates           | Ss     | class register_number StudentID schoolimage firstname lastname userid
  leave                  | SsP    | class userID* streamid leavestd typeofUser Language_CODE Name shiftID std_id
  feecollectionlist      | SsP    | class userID std_id roll_number username lastname
  exam                   | SsP    | class userid* firstname std_id role
  studentManualExam      | SsP    | base classID section_id userid* firstname std_id role
  result                 | SsP    | base userid* firstname
  ptmstudent             | SP     | base userID* leaveteacher studentId classid sectionId shiftID StreamId
  pickeup                | SP     | title studentId shift_Id classid semesterID sectionId Institute_ID userID grno mobile academic_year_id RegisterNumber department_id USER_ROLES_ID
  foodOrder              | SsA    | title Name profileimage userType USER_ROLES_ID academic_year_id institute_id users_id
  studentRemark          | P      | title studentId classid sectionId Institute_ID userID* academic_year_id streamid USER_ROLES_ID
  admInstittues          | Hh     | staff firstname role Language
  academic               | HhAa   | staff Institute_type firstname role Departments DesignationID username ServerTimeZone
  empAtt                 | H      | attendance
  empAtt                 | h      | attendance Institute_type student_attendance_type
  pri_attendance         | Hh     | attendance
  admEmpAttendance       | A      | attendance
  admEmpAttendance       | a      | attendance Institute_type
  admStudentAttendnace   | Aa     | attendance student_attendance_type Institute_type
  payroll                | Hh     | staff
  priemployees           | Hh     | staff Role Departments
  admEmployees           | Aa     | staff Role Departments
  transportation         | HA     | staff Role Departments
  manExam                | Hh     | class studentId Role userid
  prileave               | Hh     | staff Role firstname lastname Departments
  adminLeave             | Aa     | staff Role firstname lastname Departments
  feeGraphs              | Hh     | staff -USER_ROLES_ID Role
  frontdesk              | HA     | class studentId Role userid Departments
  secGate                | HO     | staff role Departments InstituteAddress
  hostelfeesList         | A      | staff -Employee_ID Institute_type firstname lastname role
  calendar               | Aa     | CalendarData`;

/**
 * Replaces names of sets by their fields, and sets within sets likewise; other words stay as they
 * are. "staff role" becomes title, Employee_ID, Institute_ID, academic_year_id, USER_ROLES_ID,
 * userid, role. A set must never lead back to itself, or this would not end, and a field can't
 * share its name with a set.
 */
const unfold = (text: string): string[] => text.split(' ').flatMap((word) => (SETS[word] ? unfold(SETS[word]) : word));

/**
 * The bags of one user by scene. BAGS begins with a line break, so its first line has no second
 * column and drops out through `?.`. Letters are compared with their case, which keeps school and
 * college apart. A letter belongs in one row per scene, since a later row would replace the
 * earlier one.
 */
const expected = (who: string): Record<string, string[]> =>
  Object.fromEntries(
    BAGS.split('\n')
      .map((line) => line.split('|').map((part) => part.trim()))
      .filter(([, openers]) => openers?.includes(who))
      .map(([scene, , bag]) => {
        const words = unfold(bag!);
        // Drops the words with a minus and also the fields they name, wherever either stands in
        // the row. For a student, "profile -classsec -USER_ROLES_ID" leaves 12 of the 14 fields. A
        // star is still part of its word here.
        return [scene, words.filter((word) => !word.startsWith('-') && !words.includes(`-${word}`))];
      }),
  );

/**
 * A tile is a button with both an image and some text; buttons that have just one of them are left
 * out.
 */
const tiles = (page: Page) => page.getByRole('button').filter({ has: page.locator('img'), hasText: /./ });

/**
 * The letters are those of the second column in BAGS, and each gets a test of its own below.
 */
const USERS = {
  T: 'teacher',
  t: 'teacher.college',
  S: 'student',
  s: 'student.college',
  H: 'principal',
  h: 'principal.college',
  A: 'admin',
  a: 'admin.college',
  P: 'parent',
  O: 'security',
};

for (const [who, username] of Object.entries(USERS))
  test(`each tile of ${username} hands its scene what that reads`, async ({ client, page, school }) => {
    const user = school.world.users.find((one) => one.username === username)!;
    // Built by the same function that `signIn` uses for the stored login. The address can stay
    // empty, as none of the values compared below contains one.
    const login = loginReply(user, school.world, '').data as any;
    // Found for a parent only, and it has to be the child the dashboard starts with, since its ids
    // are expected in the bags.
    const child = school.world.students.find(({ parent_id }) => parent_id === login.id);
    // A student's own record stands in the login. Its fields are read without a check, so it has
    // to be an object for staff too; their academic year then comes from the institute's first
    // one.
    const own = child ?? login.StudentsRef;
    /** Where the values come from, for the names that are easily taken for each other. */
    const values: [value: unknown, names: string][] = [
      [login.id, 'userid userID users_id admissionnumber'],
      [child ? undefined : login.employee_id, 'Employee_ID'],
      [login.institute_id, 'Institute_ID instituteID institute_id'],
      [login.user_roles_id, 'USER_ROLES_ID'],
      [own.academic_id ?? login.InstitutionDetailsRef.AcademicDetailsRef[0].id, 'academic_year_id'],
      [own.id, 'studentID studentId StudentID std_id roll_number'],
      [own.class_id, 'classID classid'],
      [own.section_id, 'sectionID sectionId section_id'],
      [own.stream_id, 'streamID department_id'],
      [own.register_number, 'RegisterNumber register_number grno'],
      [`${login.firstname} ${login.lastname}`, 'Name AlertName'],
      [login.userRoles.roles, 'role Role'],
      [{ T: 0, S: 1, A: 2, H: 3 }[who.toUpperCase()], 'types'],
      [{ T: 'Teacher', H: 'Principal', A: 'Admin' }[who.toUpperCase()], 'usertype'],
      [who.toUpperCase() === 'A' ? 'ADMIN' : 'Student', 'userType'],
      [0, 'leaveteacher'],
      [1, 'leavestd'],
    ];

    await client.signIn(username);
    // `all()` doesn't wait but takes what is on the page at that moment, so without this line the
    // loop might find no tile and open nothing.
    await tiles(page).first().waitFor();
    const opened: Record<string, string[]> = {};
    const wanted = expected(who);
    // Each entry is a locator by position that is looked up again at every use, so it still works
    // after the dashboard was left and returned to. The order of the tiles must stay the same
    // meanwhile.
    for (const tile of await tiles(page).all()) {
      // These tiles open a website or show a notice instead of a scene, and a notice would be in
      // the way of the next tile. They have their own test further down.
      if ((who === 'P' ? /WWW|Tracking|Calendar/i : /WWW|Tracking/i).test(await tile.innerText())) continue;
      await tile.click();
      const { name, params = {} } = await client.scene();
      if (name === 'Dash') continue; // a parent's tile without a scene
      // Every scene needs a title that isn't empty. The message names the scene, because one test
      // goes through dozens of them.
      await expect(page.getByRole('heading').last(), `title of ${name}`).toHaveText(/./);
      // Keys count even when their value is undefined, so a field that is handed over empty still
      // has to be in the table.
      opened[name] = Object.keys(params);
      // Compares the values as well, for names that are easily mixed up. A field that is missing
      // is passed over here and shows up in the comparison of the names at the end.
      for (const [value, names] of values)
        for (const field of names.split(' ')) {
          // With a star the field must hold the child's user id: a parent's "leave" gets the child
          // in `userID`, while `userID` in "stdhomework" is the parent. Students share some of
          // these rows but have no child, so their own id is expected. A starred name that isn't
          // among the values, such as IDSforLibraRY, is checked by name alone.
          if (wanted[name]?.includes(`${field}*`))
            expect(params[field], `${name} ${field}`).toBe(child?.user_id ?? login.id);
          else if (field in params) expect(params[field], `${name} ${field}`).toBe(value);
        }
      await client.press('Back');
    }
    // The star has done its work and is taken off, and both sides are sorted because the order of
    // the fields doesn't matter.
    const plain = Object.entries(wanted).map(([scene, bag]) => [
      scene,
      bag.map((field) => field.replace('*', '')).sort(),
    ]);
    for (const bag of Object.values(opened)) bag.sort();
    // Works in both directions: a scene in the table that no tile opens fails, and so does an
    // opened scene that the table lacks. A field that a row names twice, perhaps through a set,
    // fails too, as the opened bag has it once.
    expect(opened).toEqual(Object.fromEntries(plain));
  });

test('a parent turns to the other child, and the next tile is about that one', async ({ client, page, school }) => {
  const jonas = school.world.students.find(({ first_name, parent_id }) => parent_id && first_name === 'Jonas')!;
  // Changed before signing in, as the children are asked for after that. It shows that a child
  // with a first name alone can be chosen and displayed.
  jonas.last_name = '';
  await client.signIn('parent');
  await expect(page.getByText('Student Name: Mira Halden')).toBeVisible();
  await client.press('Select Sibling');
  // The name of the menu item says which child is current, so the choice isn't conveyed by looks
  // alone.
  await expect(page.getByRole('menuitem', { name: 'Mira Halden, chosen' })).toBeVisible();
  await page.getByRole('menuitem', { name: 'Jonas' }).click();
  await expect(page.getByText('Student Name: Jonas')).toBeVisible();
  await client.press('Notes');
  expect((await client.scene()).params).toMatchObject({ studentID: jonas.id, classID: jonas.class_id });
  await client.press('Back');
  await client.press('Menu');
  // The menu writes no blank after the colon and the dashboard does, so this text can't be found
  // on the dashboard by mistake.
  await expect(page.getByText('Student Name:Jonas')).toBeVisible();
});

test('each tab of a parent keeps to the child that was chosen in it', async ({ client, page, school }) => {
  const jonas = school.world.students.find(({ first_name, parent_id }) => parent_id && first_name === 'Jonas')!;
  await client.signIn('parent');
  await client.press('Select Sibling');
  await page.getByRole('menuitem', { name: 'Jonas Halden' }).click();
  // Both tabs share the storage of the browser, and with it the key "sibling".
  const other = await secondTab(client);
  await other.open();
  await expect(other.page.getByText('Student Name: Mira Halden')).toBeVisible();
  // The second tab has now written its own child over the choice of the first. It is polled
  // because the write may come after the name is drawn. From here on the first tab can't get Jonas
  // from that key.
  await expect.poll(() => client.kept('sibling')).toContain('Mira');

  await client.press('Leave');
  await expect(page.getByText('Student Name: Jonas Halden').last()).toBeVisible();
  await client.press('Back');
  await client.press('Menu');
  await expect(page.getByText('Student Name:Jonas Halden')).toBeVisible();
  await client.press('View More');
  await client.press('Fee Summary');
  // The menu of the first tab goes by its own child too, and not by the one kept last.
  expect((await client.scene()).params).toMatchObject({ std_id: jonas.id });
});

test('while no child is known, the dashboard says so and asks again', async ({ client, page, school }) => {
  const children = 'api/admissions/getStudentFromParentID';
  // Fails one time only, so the question asked again later gets the school's normal answer.
  school.next(children, { status: 500 });
  await client.signIn('parent');
  await expect(page.getByText('Your children could not be loaded. Trying again …')).toBeVisible();
  // The tile is there but has nobody to be about, so it explains itself instead of opening a scene
  // without a student.
  await client.press('Homework');
  await client.read('No student is known for your account yet.');
  // Runs the page's clock far enough for the next try, with no need to wait five real seconds.
  await client.wait(5000);
  await expect(page.getByText('Student Name: Mira Halden')).toBeVisible();
  await expect(page.getByText('could not be loaded')).toBeHidden();

  // A successful answer without children is something else than a failure: the text says that none
  // is registered and promises no further try.
  school.next(children, { reply: { success: 1 } });
  await client.open();
  await expect(page.getByText('No student is registered for your account.')).toBeVisible();
  await client.press('Homework');
  await client.read('No student is known for your account yet.');
  // Covers both presses of the tile, the one after the failure and the one after the empty answer.
  expect(school.asked('api/homework')).toEqual([]);
});

test("a parent's tiles wait for the children, and the menu doesn't", async ({ client, page, school }) => {
  // Keeps the answer back until the returned function is called, which holds the dashboard in its
  // loading state for the checks in between.
  const answer = school.hold('api/admissions/getStudentFromParentID');
  await client.signIn('parent');
  await expect(page.getByLabel('Loading')).toBeVisible();
  // The tiles lie inside an inert part of the page and can't be used yet. Menu must lie outside of
  // it, so that a parent can get there, and sign out, while the children are still loading.
  const waiting = page.locator('[inert]');
  await expect(waiting.getByRole('button', { name: 'Homework' })).toHaveCount(1);
  await expect(waiting.getByRole('button', { name: 'Menu' })).toHaveCount(0);
  answer();
  await expect(page.getByText('Student Name: Mira Halden')).toBeVisible();
  await client.wait(2000);
  await client.press('Homework');
  expect((await client.scene()).name).toBe('stdhomework');
});

for (const [username, question, answer] of [
  ['teacher', 'api/notifications/list', { status: 500 }],
  ['parent', 'api/admissions/getStudentFromParentID', { status: 500 }],
  ['parent', 'api/admissions/getStudentFromParentID', { reply: { success: 1, data: [] } }],
] as const)
  test(`${username}: ${JSON.stringify(answer)} opens the dashboard while the school's logo hangs`, async ({
    client,
    page,
    school,
  }) => {
    // A handler that neither answers nor aborts leaves the request open for good. It has to be in
    // place before the client loads, or the logo would already have arrived.
    await page.route(/logo/, () => {});
    // The dashboard asks again after a failure, so a single bad answer would soon be followed by a
    // good one.
    school.next(question, { ...answer, always: true });
    await client.signIn(username);
    // Reaching the menu and signing out proves that the dashboard doesn't wait for the picture.
    await client.press('Menu');
    await client.press('LOG OUT');
    await expect(page.getByLabel('USERNAME')).toBeVisible();
  });

test('a tile without a scene says why', async ({ client, page }) => {
  await client.signIn('parent');
  for (const [tile, notice] of [
    ['Calendar', 'The calendar has not been uploaded yet.'],
    ['Student Tracking', 'PLEASE INTEGRATE TRACKING DEVICE'],
  ] as const) {
    await client.press(tile);
    await client.read(notice);
  }
  // Set on the context and not on the page, because the website opens in a page of its own. The
  // answer given here keeps the test off the network.
  await page.context().route('https://veltmoor.example/**', (route) => route.fulfill({ body: 'Welcome' }));
  // Awaited only after the press: the listener has to exist before the popup does, or the event
  // would be missed.
  const website = page.waitForEvent('popup');
  await client.press('WWW');
  await expect(await website).toHaveURL('https://veltmoor.example');

  // Takes the website out of the stored login. The client is then opened again to read it; signing
  // in would store a fresh login with the website back in it.
  await page.evaluate(() => {
    const login = JSON.parse(localStorage.getItem('data')!);
    delete login.data.instituteRef.institutionwebsiteaddress;
    localStorage.setItem('data', JSON.stringify(login));
  });
  await client.open();
  await client.press('WWW');
  await expect(page.getByText('No WebSite Found')).toBeVisible();
});

test('a role that the client doesn’t know has no tiles', async ({ client, page, school }) => {
  const user = school.world.users.find(({ username }) => username === 'teacher')!;
  // The login is made from this user, so the role must be changed before signing in.
  Object.assign(user, { role: 'SCH_COOK' });
  await client.signIn('teacher');
  // Waiting for the name comes first, since a count of 0 would also hold on a page that has drawn
  // nothing yet.
  await expect(page.getByText('Anna Berg').first()).toBeVisible();
  await expect(tiles(page)).toHaveCount(0);
});

test('two taps in one moment open a scene once, and close only one', async ({ client, page }) => {
  await client.signIn('teacher');
  const tile = page.getByRole('button', { name: 'Homework' });
  // Both clicks run in one script inside the page. Two clicks sent from the test would leave time
  // between them for the scene to open.
  await tile.evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  // A single step back must be enough to see the dashboard again, and the tile must still work
  // after it.
  await client.press('Back');
  await expect(page.getByLabel('Menu')).toBeVisible();
  await client.press('Homework');
  await expect(page.getByRole('heading', { name: 'Homework' })).toBeVisible();

  const over = () => client.scene().then(({ name }) => name);
  const homework = await over();
  // Puts a second scene over the homework, so that closing one and closing two end in different
  // places: homework or the dashboard.
  await client.openScene('imageview', { image: '/resize/200x200/map.png' });
  await expect.poll(over).toBe('imageview');
  // Halts the page's timers a second ahead, so no time passes for the client between the two
  // clicks.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000)); // both clicks come at once
  await page.mouse.dblclick(25, 28);
  // Had both clicks closed a scene, the dashboard would be on top here.
  await expect.poll(over).toBe(homework);
});

/** Opens the client with a stored login in which something is odd. */
async function openOdd(client: Client, odd: (login: any) => void) {
  const { world, url } = client.school;
  const login = loginReply(world.users[0]!, world, url);
  // Alters the login in place before it is turned into text, so the callback's return value
  // doesn't matter.
  odd(login);
  await client.page.goto(`${url}resize/1x1/blank.png`);
  await client.page.evaluate((data) => localStorage.setItem('data', data), JSON.stringify(login));
  // Doesn't wait for Menu as `signIn` does, because a dashboard that can't be drawn may never show
  // one.
  await client.open();
}

test('who has a dashboard that can’t be drawn can still sign out', async ({ client, page }) => {
  // A number stands where the address of a picture belongs, which is enough to keep the dashboard
  // from being drawn.
  await openOdd(client, ({ data }) => Object.assign(data, { profile_image: 7 }));
  await client.press('LOG OUT');
  await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  // Signing out must also remove the stored login, or the next start would run into the same
  // dashboard.
  expect(await client.kept('data')).toBeNull();
});

test('a department that is none costs nobody the dashboard', async ({ client, page }) => {
  // First a list whose one entry is null, then an object that isn't a list at all. The second
  // round overwrites the login stored by the first.
  for (const odd of [[null], {}]) {
    await openOdd(client, ({ data }) => Object.assign(data, { EmployeesAdditionalDepartmentsRef: odd }));
    await expect(page.getByRole('button', { name: 'Homework' })).toBeVisible();
  }
});
