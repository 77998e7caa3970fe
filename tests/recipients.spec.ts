/*
 * Drives the messaging screens as principal, teacher, student and parent, and checks who a message
 * is addressed to before it is written. A table pairs the choices made on screen with the requests
 * the school should get and the parameters the message form should be handed. One loop turns each
 * entry into a test by way of the shared helper, which does the choosing and compares the
 * requests, while the callback here compares the parameters. The tests after the loop cover what a
 * table can't: coming back from the form, searching and ticking in a long list, switching between
 * ways to choose, and answers that are empty, refused or broken.
 */
import { expect, test } from './client';
import { choose, type Recipient, recipient, ticks } from './recipients';

/**
 * The extra field holds the complete set of parameters expected at the message form, apart from
 * the date. The loop below takes it off again, because the helper that runs a case only knows the
 * other fields.
 */
interface Case extends Recipient {
  handed: object;
}

/**
 * Spread into every expected result. The comparison is exact, so a parameter that all messages
 * gain has to be added here or every case fails.
 */
const common = { message_type: 'instance', instituteID: 1, academic_year_id: 2601 };
/**
 * The sender's part of the result. The student and parent cases write theirs out in place, since
 * each is used once and the parent's loginType is an empty string.
 */
const teacher = { ...common, FromID: 9000, loginType: 'TEACHER' };
const principal = { ...common, FromID: 9001, loginType: 'ADMIN' };
/**
 * The template follows the kind of recipient and not the sender: a teacher writing to colleagues
 * gets the staff wording, a principal writing to students the class wording. Students and parents
 * who write to a teacher hand over an empty one.
 */
const toStaff = { NotificatinTemplate: 'A message for the staff:' };
const toStudents = { NotificatinTemplate: 'A message for your class:' };

/**
 * What a single recipient adds to the result. Where these are spread, later fields win, and the
 * case of one student picked by class and section relies on that: it puts an empty EmailId after
 * Mira's, while finding her by register number keeps the address.
 */
const anna = { ToID: 9000, EmailId: 'teacher@veltmoor.example', firstname: 'Anna', lastname: 'Berg' };
const viktor = { ToID: 9003, EmailId: 'security@veltmoor.example', firstname: 'Viktor', lastname: 'Dahl' };
const mira = { ToID: 9006, EmailId: 'student@veltmoor.example', firstname: 'Mira', lastname: 'Halden' };
/**
 * Goes with Mira only, as studentID repeats her ToID of 9006. The case with Jonas therefore writes
 * out its own set with 9036.
 */
const asStudent = { RoleValue: 'student', types: 'student', studentID: 9006 };

/**
 * Kept as text because some requests carry these values as strings and others as numbers, and
 * toEqual tells '2601' from 2601. Each case states which of the two its path receives, so swapping
 * the constant for the number, or the reverse, breaks the match.
 */
const year = '2601';
const institute_id = '1';
/**
 * The accessible names of two pickers, used as the first half of a step. They must match the
 * labels on the screen, not a field in a request.
 */
const role = 'Select Role';
const stream = 'Select Stream/Department';

/**
 * The key ends up in the test's title, so it has to stay unique. The order inside a case matters
 * twice. Lists follow the order of ticking: Class 8 before Class 7 gives class_id [101, 100] and
 * class_ids '101,100', and Jonas before Mira gives ToID [9036, 9006]. The fields of a request are
 * compared as a sequence of pairs, so employee_code stands before user_type in one search and
 * mobileNo after it in another. A case without press expects the last choice alone to open the
 * message form.
 */
const CASES: Record<string, Case> = {
  'all students': {
    who: 'principal',
    steps: [[role, 'All Students']],
    asked: [],
    handed: { ...principal, ...toStudents, toUsertypeGroup: 'student' },
  },
  'the staff that doesn’t teach': {
    who: 'principal',
    steps: [[role, 'Non-Teaching staff']],
    asked: [],
    handed: { ...principal, ...toStaff, toUsertypeGroup: 'nonteaching_staff' },
  },
  'two colleagues': {
    who: 'teacher',
    steps: [
      [role, 'Select Employees'],
      [stream, ['High School', 'Middle School']],
      ['Select Designation', ['Teacher', 'Head of School']],
      ['Select Employees', ['David Kimura', 'Ruth Adeyemi']],
    ],
    press: 'Next (2)',
    asked: [
      ['api/department/getDepartmentsWithinInstitute', { institute_id }],
      [
        'api/employee/fetchDesignationWithDepartmentsIdFromEmployees',
        { employee_id: 500, academic_year_id: 2601, department_id: [12, 11], institute_id: 1 },
      ],
      [
        'api/employee/getTeacherListWithDesignation',
        { designation_id: [1, 2], department_id: [12, 11], institute_id: 1, academic_year_id: 2601 },
      ],
    ],
    handed: {
      ...teacher,
      ...toStaff,
      ToID: [9004, 9001],
      toUsertypeGroupnames: 'David,Ruth',
      RoleValue: 'select_employees',
    },
  },
  'students of two classes': {
    who: 'teacher',
    steps: [
      [role, 'Select Students'],
      ['Select Class', ['Class 8', 'Class 7']],
      ['Select Section', ['A(Class 7)', 'A(Class 8)']],
      ['Select Student', ['Jonas Halden', 'Mira Halden']],
    ],
    press: 'Next (2)',
    asked: [
      ['api/class/getClassWithinInstitute/1', {}],
      ['api/section/classwithAllSection', { class_id: [101, 100], institute_id: 1 }],
      [
        'api/admissions/getsectionswithAllStudent',
        { section_id: [1005, 1015], academic_year_id: 2601, institute_id: 1 },
      ],
    ],
    handed: {
      ...teacher,
      ...toStudents,
      ToID: [9036, 9006],
      toUsertypeGroupnames: 'Jonas,Mira',
      RoleValue: 'select_students',
      class_ids: '101,100',
      section_ids: '1005,1015',
    },
  },
  'one teacher': {
    who: 'principal',
    steps: [
      ['Way', 'Individual'],
      [role, 'Faculty'],
      [stream, 'Middle School'],
    ],
    press: /Anna Berg/,
    asked: [
      ['api/department/FromFacultyGetDepartment', { institute_id, user_type: 'employee' }],
      [
        'api/employee/AllEmployeeFromDepartmentTeachingStaff',
        { institute_id, department_id: '11', user_type: 'employee' },
      ],
    ],
    handed: { ...principal, ...toStaff, ...anna, RoleValue: 'faculty', types: 'faculty', TeacherID: 9000 },
  },
  'one of those who don’t teach': {
    who: 'principal',
    steps: [
      ['Way', 'Individual'],
      [role, 'Non Teaching staff'],
      [stream, 'High School'],
    ],
    press: /Viktor Dahl/,
    asked: [
      ['api/department/FromNonTeachingStaffGetDepartment', { institute_id, user_type: 'nonteaching_staff' }],
      [
        'api/employee/AllEmployeeFromDepartmentNonTeachingStaff',
        { institute_id, department_id: '12', user_type: 'nonteaching_staff' },
      ],
    ],
    handed: { ...principal, ...toStaff, ...viktor, RoleValue: 'non_teaching', types: 'faculty', TeacherID: 9003 },
  },
  'one student': {
    who: 'teacher',
    steps: [
      ['Way', 'Individual'],
      [role, 'Student'],
      ['Select Class', 'Class 7'],
      ['Select Section', 'A'],
    ],
    press: /Mira Halden/,
    asked: [
      ['api/class/getClassWithinInstitute/1', {}],
      ['api/common/getBatchWithinClass', { institute_id, class_id: '100' }],
      ['api/common/getallStudentwithinSection', { institute_id, academic_year_id: year, section_id: '1005' }],
    ],
    handed: { ...teacher, ...toStudents, ...mira, EmailId: '', ...asStudent },
  },
  'one student of a class with semesters': {
    who: 'teacher',
    steps: [
      ['Way', 'Individual'],
      [role, 'Student'],
      ['Select Class', 'Class 8'],
      ['Select Semester', 'Semester 1'],
      ['Select Section', 'A'],
    ],
    press: /Jonas Halden/,
    asked: [
      ['api/class/getClassWithinInstitute/1', {}],
      ['api/common/getSemesterData', { institute_id: 1, class_id: 101, stream_id: '' }],
      ['api/common/fetchSectionwithinSemester', { institute_id: 1, class_id: 101, semester_id: 1011 }],
      ['api/common/getallStudentwithinSection', { institute_id, academic_year_id: year, section_id: '1015' }],
    ],
    handed: {
      ...teacher,
      ...toStudents,
      ...{ ToID: 9036, EmailId: '', firstname: 'Jonas', lastname: 'Halden' },
      ...{ RoleValue: 'student', types: 'student', studentID: 9036 },
    },
  },
  'a teacher by mobile number, which counts before the other': {
    who: 'principal',
    steps: [
      ['Way', 'Search by GR No. or Mobile No.'],
      [role, 'Faculty'],
    ],
    typed: { 'Employee Code/Employee Number': 'E504', 'Mobile No': '555-0500' },
    press: /Anna Berg/,
    asked: [['api/employee/SearchForFacultyAndStudents', { institute_id, user_type: 'faculty', mobileNo: '555-0500' }]],
    handed: { ...principal, ...toStaff, ...anna, RoleValue: 'faculty', types: 'faculty', TeacherID: 9000 },
  },
  'one who doesn’t teach by employee number, as any of the staff': {
    who: 'principal',
    steps: [
      ['Way', 'Search by GR No. or Mobile No.'],
      [role, 'Non Teaching staff'],
    ],
    typed: { 'Employee Code/Employee Number': 'E503' },
    press: /Viktor Dahl/,
    asked: [
      [
        'api/employee/SearchForFacultyAndStudents',
        { institute_id, employee_code: 'E503', user_type: 'nonteaching_staff' },
      ],
    ],
    handed: { ...principal, ...toStaff, ...viktor, RoleValue: 'faculty', types: 'faculty', TeacherID: 9003 },
  },
  'a student by register number': {
    who: 'principal',
    steps: [
      ['Way', 'Search by GR No. or Mobile No.'],
      [role, 'Student'],
    ],
    typed: { 'G.R. No.': 'GR3000' },
    press: /Mira Halden/,
    asked: [['api/admissions/getOneStudentwithGrNo_mobile', { institute_id, GrNo: 'GR3000', academic_year_id: year }]],
    handed: { ...principal, ...toStudents, ...mira, ...asStudent },
  },
  'a student’s class teacher': {
    who: 'student',
    steps: [['Select Employees', 'Anna Berg - Class Teacher']],
    press: /Anna Berg/,
    asked: [['api/employee/getEmployeeWithinInstitute_mobile', { institute_id, user_id: '9000' }]],
    handed: { ...common, FromID: 9006, loginType: 'STUDENT', NotificatinTemplate: '', ...anna, RoleValue: 'faculty' },
  },
  'a teacher of the child’s stream': {
    who: 'parent',
    steps: [['Select Employees', 'Anna Berg']],
    press: /Anna Berg/,
    asked: [['api/employee/getEmployeeWithinInstitute_mobile', { institute_id, user_id: '9000' }]],
    handed: { ...common, FromID: 9005, loginType: '', NotificatinTemplate: '', ...anna, RoleValue: 'parent' },
  },
};

// Runs while the tests are being collected, so each entry is registered as a test of its own and
// one failure doesn't stop the others.
for (const [whom, { handed, ...one }] of Object.entries(CASES))
  recipient(whom, one, (params) => {
    // The date is taken out because its value can't be fixed in the table.
    const { ScheduledDate, ...others } = params;
    // Only the form is checked: two digits each for the first two parts, a four-digit year, then
    // the time with AM or PM, as in 12-01-2099 09:05 AM.
    expect(ScheduledDate).toMatch(/^\d\d-\d\d-\d{4} \d\d:\d\d [AP]M$/);
    // An unexpected extra parameter fails here as much as a wrong one does, but toEqual lets a key
    // pass whose value is undefined.
    expect(others).toEqual(handed);
  });

test('Whoever comes back from writing to a group goes on to it again, or to another', async ({ client }) => {
  await client.signIn('principal');
  await client.press('Messaging');
  // A locator is looked up afresh at each use, so this one stays good after leaving the screen and
  // coming back. The name matches as a part of the label, which is why it also finds the button
  // once a count such as (2) is added.
  const next = client.page.getByRole('button', { name: 'Next' });
  // The constant assertion keeps each entry a pair of exact strings, so it can be taken apart with
  // proper types.
  for (const [group, toUsertypeGroup] of [
    ['All Students', 'student'],
    ['Teaching staff', 'teaching_staff'],
  ] as const) {
    // Choosing a whole group opens the form by itself, without a press on Next.
    await choose(client, [[role, group]]);
    await expect.poll(client.scene).toMatchObject({ name: 'sends', params: { toUsertypeGroup } });
    await client.press('Back');
    // After Back the group is still selected, and choosing the same one again would be no change,
    // so Next is the way forward. The second round shows that it goes on with the new group and
    // not with the first.
    await next.click();
    await expect.poll(client.scene).toMatchObject({ name: 'sends', params: { toUsertypeGroup } });
    await client.press('Back');
  }
  await choose(client, [[role, 'Select Students']]);
  // This role needs people to be ticked, and the group chosen before it must not keep the button
  // usable.
  await expect(next).toBeDisabled();
});

test('Forty people are found by name and ticked; a new choice above forgets them', async ({ client }) => {
  const { page } = client;
  await client.signIn('teacher');
  await client.press('Messaging');
  const classes = ['Class 7', 'Class 8'];
  const sections = ['A(Class 7)', 'A(Class 8)'];
  await choose(client, [
    ['Select Role', 'Select Students'],
    ['Select Class', classes],
    ['Select Section', sections],
  ]);
  const next = page.getByRole('button', { name: 'Next' });
  await expect(next).toBeDisabled();
  await page.getByRole('combobox', { name: 'Select Student' }).click();
  // The mouse has to rest on the list for the wheel to scroll it, and one turn may come too early
  // or not reach far enough. The block is repeated until Mira has left the view, and the short
  // timeout inside keeps a failed round from using up the time for the next.
  await expect(async () => {
    await ticks(client).nth(9).hover();
    await page.mouse.wheel(0, 900);
    await expect(page.getByText('Mira Halden')).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  const search = page.getByRole('textbox', { name: 'Search' });
  // Typed in small letters, yet it has to find Halden, wherever the list was scrolled to.
  await search.fill('halden');
  await expect(ticks(client)).toHaveText([/Select All/, /Mira Halden/, /Jonas Halden/]);
  // The dialog slides in by the browser's own time, whatever the page's clock says.
  await page.evaluate(() => Promise.all(document.getAnimations().map(({ finished }) => finished)));
  // Measured only once the slide has ended, since a position taken on the way would differ from
  // the later one for no good reason.
  const place = await search.boundingBox();
  // With the search still in place this ticks the two people found, not the whole list. The count
  // further down depends on it.
  await page.getByRole('checkbox', { name: 'Select All' }).click();
  await search.fill('student100-29@');
  // The first checkbox is Select All, so index 1 is the first person found.
  await ticks(client).nth(1).click();
  await search.fill('nobody');
  await expect(page.getByRole('dialog').getByText('No Record Found')).toBeVisible();
  // The dialog must not shrink or jump when its list becomes empty, or the field would move away
  // while somebody is typing.
  expect(await search.boundingBox()).toEqual(place);
  await client.press('Done');
  // Two from Select All plus the one ticked singly. Ticks outlast a change of the search text,
  // even one that finds nobody.
  await expect(next).toHaveText('Next (3)');

  await choose(client, [['Select Class', ['Class 8']]]); // no longer ticked
  // A string here must match the whole label, so this proves that the count is gone. Changing the
  // class drops the sections, and with them the three who were ticked.
  await expect(next).toHaveText('Next');
  await expect(next).toBeDisabled();
  await expect(page.getByRole('combobox', { name: 'Select Section' })).toHaveText('Select Section');
});

test('A look at another way to choose keeps who was ticked, and what was chosen there', async ({ client, school }) => {
  const { page } = client;
  await client.signIn('teacher');
  await client.press('Messaging');
  const next = page.getByRole('button', { name: 'Next' });
  const anna = page.getByRole('button', { name: /Anna Berg/ });
  // No way is chosen at first, so the first four steps happen under Group, where the screen
  // starts. The remaining three fill in the other way without touching them.
  await choose(client, [
    ['Select Role', 'Select Students'],
    ['Select Class', ['Class 7']],
    ['Select Section', ['A(Class 7)']],
    ['Select Student', ['Mira Halden']],
    ['Way', 'Individual'],
    ['Select Role', 'Faculty'],
    ['Select Stream/Department', 'Middle School'],
  ]);
  await expect(anna).toBeVisible();
  // With a single recipient the press on the person goes on, so there is nothing for Next to do.
  await expect(next).toBeHidden();
  // Empties the same array instead of replacing it, so the requests made so far drop out and
  // whatever is recorded from here on comes from switching back and forth.
  school.received.length = 0;
  await choose(client, [['Way', 'Group']]);
  await expect(next).toHaveText('Next (1)');
  await expect(page.getByRole('combobox', { name: 'Select Class' })).toHaveText('Class 7');
  await choose(client, [['Way', 'Individual']]);
  await expect(anna).toBeVisible();
  // Both ways are shown again from what was kept, without asking the school a second time.
  expect(school.received).toEqual([]);
});

test('A search says whether it found nobody or failed, and a new role forgets whom it found', async ({
  client,
  school,
}) => {
  const { page } = client;
  const path = 'api/employee/SearchForFacultyAndStudents';
  await client.signIn('principal');
  await client.press('Messaging');
  await choose(client, [
    ['Way', 'Search by GR No. or Mobile No.'],
    ['Select Role', 'Faculty'],
  ]);
  await client.press('Search');
  await expect(page.getByText('Insert Employee No. or Mobile No.')).toBeVisible();
  // With both fields empty the hint takes the place of a request.
  expect(school.asked(path)).toEqual([]);

  await page.getByRole('textbox', { name: 'Mobile No' }).fill('555-0500');
  // Sets the answer for the coming request only. A refusal counts as having found nobody, whereas
  // the status 500 below has to offer Retry. That third request gets the ordinary answer, and Anna
  // appears.
  school.next(path, { refuse: 'No such number' });
  await client.press('Search');
  await expect(page.getByText('No Record Found').first()).toBeVisible(); // the other lists are empty too
  school.next(path, { status: 500 });
  await client.press('Search');
  await client.press('Retry');
  const anna = page.getByRole('button', { name: /Anna Berg/ });
  await expect(anna).toBeVisible();
  // The people found belong to the old role and would be wrong for the new one.
  await choose(client, [['Select Role', 'Student']]);
  await expect(anna).toBeHidden();
});

test('A student without a class teacher may write to those who teach a subject', async ({ client, school }) => {
  // Both rows carry the same user_id, so they stand for one teacher with two subjects.
  const row = (first_name: string, subject_name: string) => ({
    EmployeeRef: { user_id: 9000, first_name, last_name: 'Berg' },
    SubjectRef: { subject_name },
  });
  // The missing class teacher and the null among the subjects have to be passed over without
  // losing the rows around them.
  const data = { ClassTeacher: null, Subjects: [row('Anna', 'English'), null, row('Anna', 'History')] };
  school.next('api/admissions/getStudentsAllTeacherWithinUserID', { reply: { success: 1, data } });
  await client.signIn('student');
  await client.press('Messaging');
  await client.page.getByRole('combobox', { name: 'Select Employees' }).click();
  // An array must match the number and order of the options. The null leaves no blank entry, and
  // the same teacher is listed once for each subject, not merged by user.
  await expect(client.page.getByRole('option')).toHaveText([
    'Select Employees',
    'Anna Berg - English',
    'Anna Berg - History',
  ]);
  // The refusal's own words have to reach the user after the choice, in place of a teacher to
  // press.
  school.next('api/employee/getEmployeeWithinInstitute_mobile', { refuse: 'She is away' });
  await client.page.getByRole('option', { name: 'Anna Berg - English' }).click();
  await expect(client.page.getByText('She is away')).toBeVisible();
});
