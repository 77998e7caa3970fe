/*
 * Offers the people to whom a message can go, and the departments, designations, classes and
 * sections that lead to them. Most list routes start from the staff, students or streams of the
 * world and narrow them by the ids in the request, using among so that one id or several work
 * alike. A person's role and email address come from the user account, reached through accountOf.
 * Other modules borrow both the helpers and whole routes, so a changed row shape reaches them too.
 */
import { type Ask, ok, type Routes, refuse } from './reply';
import { byId, type Employee, emailOf, type Student, type World } from './world';

/**
 * Compares as text, and takes a single id or a list: among(['1', 2], 1) is true. A missing id
 * becomes "undefined" and so matches no real one. Text such as "1,2" counts as one id and is not
 * split.
 */
export const among = (ids: unknown, id: unknown) => [ids].flat().map(String).includes(String(id));

/**
 * Callers read the role or username straight away, so each employee and student needs a user
 * account.
 */
export const accountOf = ({ user_id }: { user_id: number }, world: World) => byId(world.users, user_id)!;

/**
 * Gives the bare name of the photo, without an address. Department 3 keeps it and department 4
 * gives null, as only odd numbers leave a remainder.
 */
const employeeRow = (one: Employee, world: World) => ({
  ...one,
  email_id: emailOf(accountOf(one, world).username),
  // Not everybody has a photo.
  employee_image: one.department_id % 2 ? one.employee_image : null,
});
const studentRow = (one: Student, world: World) => ({
  ...one,
  email_id: emailOf(accountOf(one, world).username),
  student_image: Number(one.roll_number) % 3 ? `${one.first_name}.png` : null,
});

/** Everybody does, but those who look after the buildings. */
const teaches = (one: Employee, world: World) => accountOf(one, world).role !== 'SECURITY_OFFICER';
export const staffOf = ({ fields, world }: Ask) =>
  world.employees.filter((one) => among(fields.institute_id, one.institute_id));

/**
 * Links the roles of accounts to what a client can choose. Two roles share the id 2, so choosing
 * it finds both principals and administrators; a role that is not named here has no designation.
 */
export const DESIGNATIONS = [
  { id: 1, designation_name: 'Teacher', roles: ['SCH_TEACHER'] },
  { id: 2, designation_name: 'Head of School', roles: ['SCH_PRINCIPAL', 'SCH_ADMIN'] },
  { id: 3, designation_name: 'Caretaker', roles: ['SECURITY_OFFICER'] },
];

/**
 * Counts the main department and the others alike, so one person can turn up under several
 * departments. The others must be a list, even if an empty one.
 */
export const worksIn = (departments: unknown, { department_id, other_departments }: Employee) =>
  [department_id, ...other_departments].some((id) => among(departments, id));

/**
 * The streams of an institute serve as its departments, for staff who teach and those who don't
 * alike.
 */
const departments = ({ fields, world }: Ask) =>
  ok(world.streams.filter(({ institute_id }) => among(fields.institute_id, institute_id)));

/** The number by which an employee is found, beside the telephone's. */
const codeOf = ({ id }: Employee) => `E${id}`;
/**
 * Both are made from the id and stored nowhere: employee 7 has the code E7 and the number 555-07.
 */
const mobileOf = ({ id }: Employee) => `555-0${id}`;

/** To whom a message can go, and the choices that lead there. */
export const recipients: Routes = {
  'api/mailbox/UserType': () =>
    ok([
      { value: 'employee', display: 'All Employees' },
      { value: 'student', display: 'All Students' },
      { value: 'teaching_staff', display: 'Teaching staff' },
      { value: 'nonteaching_staff', display: 'Non-Teaching staff' },
      { value: 'select_employees', display: 'Select Employees' },
      { value: 'select_students', display: 'Select Students' },
    ]),

  'api/department/getDepartmentsWithinInstitute': departments,
  // Whoever works in two departments is named for each.
  'api/employee/fetchDesignationWithDepartmentsIdFromEmployees': (ask) => {
    const roles = staffOf(ask)
      .filter((one) => worksIn(ask.fields.department_id, one))
      .map((one) => accountOf(one, ask.world).role);
    // Each matching employee adds an entry, so two teachers give Teacher twice. A role without a
    // designation adds nothing, as flatMap drops the empty list. The closing null is there even
    // when nobody matches.
    return ok([...roles.flatMap((role) => DESIGNATIONS.find((one) => one.roles.includes(role)) ?? []), null]);
  },
  'api/employee/getTeacherListWithDesignation': (ask) => {
    const { designation_id, department_id } = ask.fields;
    // Turns the chosen designations into roles first, because an employee's account knows only a
    // role. With no designation chosen there are no roles, and the list is empty.
    const roles = DESIGNATIONS.filter(({ id }) => among(designation_id, id)).flatMap((one) => one.roles);
    return ok(
      staffOf(ask)
        .filter((one) => worksIn(department_id, one) && roles.includes(accountOf(one, ask.world).role))
        .map((one) => employeeRow(one, ask.world)),
    );
  },

  'api/class/getClassWithinInstitute/': ({ tail, world }) =>
    ok(world.classes.filter(({ institute_id }) => among(tail, institute_id))),
  'api/section/classwithAllSection': ({ fields, world }) =>
    ok(
      world.sections
        .filter(({ class_id }) => among(fields.class_id, class_id))
        .map((section) => ({ ...section, ClassRel: byId(world.classes, section.class_id) })),
    ),
  'api/admissions/getsectionswithAllStudent': ({ fields, world }) =>
    ok(
      world.students
        .filter(({ section_id }) => among(fields.section_id, section_id))
        .map((one) => studentRow(one, world)),
    ),

  'api/department/FromFacultyGetDepartment': departments,
  'api/department/FromNonTeachingStaffGetDepartment': departments,
  'api/employee/AllEmployeeFromDepartmentNonTeachingStaff': (ask) =>
    ok(
      staffOf(ask)
        .filter((one) => worksIn(ask.fields.department_id, one) && !teaches(one, ask.world))
        .map((one) => employeeRow(one, ask.world)),
    ),

  'api/employee/SearchForFacultyAndStudents': (ask) => {
    const { user_type, mobileNo, employee_code, institute_id } = ask.fields;
    if (user_type === 'student')
      return ok(
        ask.world.students
          .filter((one) => one.mobile_no === mobileNo && among(institute_id, one.institute_id))
          .map((one) => studentRow(one, ask.world)),
      );
    // Any type other than "student" and "faculty" finds the staff who don't teach. If a telephone
    // number is given it alone decides, and the employee code is not looked at.
    return ok(
      staffOf(ask)
        .filter((one) => teaches(one, ask.world) === (user_type === 'faculty'))
        .filter((one) => (mobileNo ? mobileOf(one) === mobileNo : codeOf(one) === employee_code))
        .map((one) => employeeRow(one, ask.world)),
    );
  },
  'api/admissions/getOneStudentwithGrNo_mobile': ({ fields, world }) => {
    const student = world.students.find(({ register_number }) => register_number === fields.GrNo);
    return student ? ok(studentRow(student, world)) : refuse('This number is not known');
  },

  'api/admissions/getStudentsAllTeacherWithinUserID': ({ user, world }) => {
    // Takes the first two teachers of the institute in the order of the world's list. Either is
    // undefined if there are too few.
    const [first, second] = world.employees.filter(
      (one) => one.institute_id === user.institute_id && accountOf(one, world).role === 'SCH_TEACHER',
    );
    const subjects = world.subjects.filter(({ institute_id }) => institute_id === user.institute_id);
    // The first teacher is the class teacher and also has the second and third subject; the first
    // subject goes to the second teacher. With only one teacher, that subject has no employee and
    // an undefined employee_id.
    return ok({
      ClassTeacher: { EmployeeRef: first },
      Subjects: subjects.slice(0, 3).map((subject, at) => ({
        EmployeeRef: at ? first : second,
        SubjectRef: subject,
        employee_id: (at ? first : second)?.id,
      })),
    });
  },
  'api/common/getEmpwithinDepartment/': ({ tail, world }) =>
    ok(world.employees.filter((one) => worksIn(tail, one) && teaches(one, world))),
  'api/employee/getEmployeeWithinInstitute_mobile': ({ fields, world, origin }) => {
    // Even when several user ids are sent, only the first employee that matches is returned, in a
    // list of one.
    const employee = world.employees.find(({ user_id }) => among(fields.user_id, user_id));
    if (!employee) return refuse('This person is not known');
    // This id is that of the user account, not of the employee.
    const { id, firstname, lastname, username } = accountOf(employee, world);
    const profile_image = `${origin}resize/150x150/userprofile_images/${employee.employee_image}`;
    return ok([{ id, firstname, lastname, email: emailOf(username), profile_image }]);
  },
};
