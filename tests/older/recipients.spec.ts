/*
 * Checks how a sender picks the recipients of a message, by role, by group, individually or by
 * number. `CASES` is a table in which an entry gives the sender, the picker steps in order, the
 * requests these cause and the parameters handed on at the end. The loop below it passes the
 * entries to `recipient`, keeping `handed` back for its own comparison. A last test covers the
 * number fields, whose typed values belong to a role.
 */
import { expect, test } from '../client';
import { type Recipient, recipient } from '../recipients';

/**
 * What is handed on uses numbers for ids, and `toEqual` tells 1 from '1'. `FromID` is the
 * signed-in sender.
 */
const teacher = { instituteID: 1, FromID: 9000 };
const principal = { instituteID: 1, FromID: 9001 };
/**
 * A single recipient is handed on as these four fields, merged flat beside the sender's. Groups
 * hand on a list in `ToID` instead.
 */
const anna = { ToID: 9000, EmailId: 'teacher@veltmoor.example', firstname: 'Anna', lastname: 'Berg' };
const viktor = { ToID: 9003, EmailId: 'security@veltmoor.example', firstname: 'Viktor', lastname: 'Dahl' };
const mira = { ToID: 9006, EmailId: 'student@veltmoor.example', firstname: 'Mira', lastname: 'Halden' };

/**
 * Requests mostly carry ids as text, but those that send lists of departments or classes expect
 * the number 1. Keep the type that a case shows.
 */
const institute_id = '1';
const role = 'Select Role';
const stream = 'Select Stream/Department';
const search = 'v1/employee/SearchForFacultyAndStudents';
const byNumber = 'Search by GR Number or Mobile Number';
/**
 * Matches the JSON text of a section list by its start. `section(1005, 100)` accepts a string that
 * begins with `[{"id":1005,` and later has `"class_id":100`, so other fields of the section may
 * stand in between.
 */
const section = (id: number, class_id: number) =>
  expect.stringMatching(new RegExp(`^\\[\\{"id":${id},.*"class_id":${class_id}.*\\}`));

/**
 * Lists keep the order of choosing: High School then Middle School gives [12, 11], and Class 8
 * then Class 7 gives [101, 100]. Designations travel as pairs with their department, because id 1
 * stands for Teacher in both, so three choices give the pairs 12/1, 11/1 and 11/2. The
 * non-teaching staff as a group need no request and hand on a group name without `ToID`. Its role
 * label is spelled differently from the individual one, and the steps must match each spelling.
 * Where both numbers are typed, just `mobileNo` is sent.
 */
const CASES: Record<string, Recipient & { handed: object }> = {
  'the staff that doesn’t teach': {
    who: 'principal',
    steps: [[role, 'Non-Teaching staff']],
    asked: [],
    handed: { ...principal, toUsertypeGroup: 'nonteaching_staff' },
  },
  'two colleagues': {
    who: 'teacher',
    steps: [
      [role, 'Select Employees'],
      [stream, ['High School', 'Middle School']],
      ['Select Designation', ['Teacher (High School)', 'Teacher (Middle School)', 'Head of School (Middle School)']],
      ['Select Employees', ['David Kimura', 'Ruth Adeyemi']],
    ],
    press: 'Next (2)',
    asked: [
      ['v1/department/getDepartmentsWithinInstitute', { institute_id }],
      [
        'v1/employee/MultipleDesignationFromMultipleDepartment',
        { employee_id: 500, department_id: [12, 11], institute_id: 1 },
      ],
      [
        'v1/employee/AllEmployeeFromMultipleDesignationAndMultipleDepartment',
        {
          DesignationRef: JSON.stringify([
            { department_id: 12, id: 1 },
            { department_id: 11, id: 1 },
            { department_id: 11, id: 2 },
          ]),
          institute_id,
        },
      ],
    ],
    handed: { ...teacher, ToID: [9004, 9001], toUsertypeGroupnames: 'David,Ruth', RoleValue: 'select_employees' },
  },
  'students of a section': {
    who: 'teacher',
    steps: [
      [role, 'Select Students'],
      ['Select Class', ['Class 8', 'Class 7']],
      ['Select Section', ['A (Class 7)']],
      ['Select Student', ['Mira Halden']],
    ],
    press: 'Next (1)',
    asked: [
      ['v1/subjectallocation/AllclassFromEmployeeid', { employee_id: 500 }],
      ['v1/subjectallocation/AllsectionFromClassid', { employee_id: 500, class_id: [101, 100], institute_id: 1 }],
      ['v1/admissions/StudentListFromMultipleClassAndSectionid', { SectionRef: section(1005, 100) }],
    ],
    handed: { ...teacher, ToID: [9006], toUsertypeGroupnames: 'Mira', RoleValue: 'select_students' },
  },
  'one of those who don’t teach': {
    who: 'principal',
    steps: [
      ['Way', 'Individual'],
      [role, 'NonTeaching staff'],
      [stream, 'High School'],
    ],
    press: /Viktor Dahl/,
    asked: [
      ['v1/department/FromNonTeachingStaffGetDepartment', { institute_id, user_type: 'nonteaching_staff' }],
      [
        'v1/employee/AllEmployeeFromDepartmentNonTeachingStaff',
        { institute_id, department_id: '12', user_type: 'nonteaching_staff' },
      ],
    ],
    handed: { ...principal, ...viktor },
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
      ['v1/subjectallocation/getClassWithinEmployeeid', { institute_id, employee_id: '500' }],
      ['v1/subjectallocation/getSectionWithinEmployeeid', { employee_id: '500', class_id: '100' }],
      ['v1/users/getStudentListWithClassAndSection', { class_id: '100', section_id: '1005' }],
    ],
    handed: { ...teacher, ...mira },
  },
  'a teacher by mobile number, which counts before the other': {
    who: 'principal',
    steps: [
      ['Way', byNumber],
      [role, 'Faculty'],
    ],
    typed: { 'Employee Code/Employee Number': 'E504', 'Mobile No': '555-0500' },
    press: /Anna Berg/,
    asked: [[search, { institute_id, user_type: 'faculty', mobileNo: '555-0500' }]],
    handed: { ...principal, ...anna },
  },
  'a student by register number': {
    who: 'principal',
    steps: [
      ['Way', byNumber],
      [role, 'Student'],
    ],
    typed: { 'G.R. No.': 'GR3000' },
    press: /Mira Halden/,
    asked: [[search, { institute_id, GrNo: 'GR3000', user_type: 'student' }]],
    handed: { ...principal, ...mira },
  },
  'a student’s class teacher': {
    who: 'student',
    steps: [['Select Employees', 'Anna Berg - Class Teacher']],
    press: /Anna Berg/,
    asked: [
      ['v1/assignclassteacher/data', { class_id: '100', section_id: '1005' }],
      ['v1/employee/getEmployeeWithinInstitute', { institute_id, user_id: '9000' }],
    ],
    handed: { instituteID: 1, FromID: 9006, ...anna },
  },
};

// `handed` is split off so that `one` has the shape of a `Recipient`. The callback then compares
// the whole set of parameters, so an extra field fails the case too.
for (const [whom, { handed, ...one }] of Object.entries(CASES))
  recipient(whom, one, (params) => expect(params).toEqual(handed));

test('numbers that were typed for one role stay while another is looked at', async ({ client, page }) => {
  await client.signIn('principal');
  await client.press('Messaging');
  await page.getByRole('tab', { name: 'Compose' }).click();
  await page.getByRole('radio', { name: byNumber }).click();
  // A locator is looked up afresh at each use, so this one still works after a change of role has
  // replaced the field.
  const mobile = page.getByPlaceholder('Mobile No');
  await client.choose({ [role]: 'Faculty' });
  await mobile.fill('555-0500');
  await client.choose({ [role]: 'Student' });
  // The student's field starts empty: the number typed for Faculty must neither show up here nor
  // be lost, as the return to Faculty proves.
  await expect(mobile).toHaveValue('');
  await client.choose({ [role]: 'Faculty' });
  await expect(mobile).toHaveValue('555-0500');
});
