/*
 * Signs users in and tells the client what they may do. The login finds the user by name, and
 * `loginReply` joins the user with the institute and, where there is one, the student or employee
 * record. The permissions go by the same role ids that the login hands out. No route here changes
 * the world.
 */
import { ok, type Routes, refuse } from './reply';
import { byId, emailOf, type User, type World, yearOf } from './world';

/** Everybody's password, so that the school can be tried in any role. */
export const PASSWORD = 'school';

/** What the client learns of its user when it signs in. */
export function loginReply(user: User, world: World, origin: string) {
  // Each user needs an institute that exists, as its fields are read below without a check.
  const institute = byId(world.institutes, user.institute_id)!;
  // Missing for staff, who then get a register number made of their user id: user 7 becomes EMP7.
  const student = byId(world.students, user.student_id);
  const employee = byId(world.employees, user.employee_id);
  // The tokens are handed over apart from the profile. `origin` has to end in a slash, because the
  // image paths are appended to it directly.
  return ok(
    {
      id: user.id,
      username: user.username,
      firstname: user.firstname,
      lastname: user.lastname,
      email: emailOf(user.username),
      mobile_number: '555-0100',
      address: '12 Harbour Street',
      default_language: 'en',
      register_number: student?.register_number ?? `EMP${user.id}`,
      profile_image: `${origin}resize/200x200/userprofile_images/${user.firstname}.png`,
      employee_id: user.employee_id ?? null,
      institute_id: user.institute_id,
      department_id: employee?.department_id ?? null,
      user_roles_id: ROLE_IDS[user.role],
      ServerTimeZone: 'Europe/London',
      userRoles: { id: ROLE_IDS[user.role], roles: user.role },
      instituteRef: {
        id: institute.id,
        name: institute.name,
        logo: `${origin}resize/800x400/institute_logo/Veltmoor.png`,
        institutionwebsiteaddress: 'https://veltmoor.example',
        address: '1 Harbour Street, Veltmoor',
        institute_type: institute.institute_type,
        language_code: 'en,hi,ar',
      },
      InstitutionDetailsRef: {
        id: institute.id,
        AcademicDetailsRef: [{ id: yearOf(institute.id) }],
        InstituteGeneralSettingsRef: { student_attendance_type: institute.attendance },
      },
      StudentsRef: student ? { ...student, is_mobile_app: 1 } : {},
      EmployeesRef: { designation_id: 1, shift_id: institute.id * 10 + 1 },
      EmployeesAdditionalDepartmentsRef: (employee?.other_departments ?? []).map((department_id) => ({
        academic_year_id: yearOf(institute.id),
        department_id,
      })),
    },
    { accessToken: user.accessToken, access: user.access },
  );
}

/**
 * A role without an entry here would leave the client with an undefined role id.
 */
const ROLE_IDS: Record<string, number> = {
  SCH_TEACHER: 41,
  SCH_STUDENT: 42,
  SCH_PRINCIPAL: 43,
  SCH_PARENT: 44,
  SCH_ADMIN: 45,
  SECURITY_OFFICER: 46,
};

/** The modules in which students and parents may do more than read. */
const READERS_CREATE = ['STUDENT_LEAVE', 'FEES_COLLECTION', 'SELL_ORDER'];

export const entrance: Routes = {
  'api/users/login_mobile': ({ fields, world, origin }) => {
    // The name must match exactly, capitals included.
    const user = world.users.find((one) => one.username === fields.username);
    // Both failures share one text, so the answer doesn't reveal whether the name exists.
    if (!user || fields.password !== PASSWORD) return refuse('Wrong username or password');
    return loginReply(user, world, origin);
  },
  'api/users/logout': () => ok(),
  'api/users/checkemailforgotpassword': ({ fields, world }) =>
    world.users.some((one) => emailOf(one.username) === fields.email)
      ? ok()
      : refuse('This e-mail address is not known'),
  'api/users/forgot': ({ fields }) => (fields.email ? ok() : refuse('This e-mail address is not known')),

  'api/users/getOneAssignPermissionsOfSpecificModule': ({ fields: { keyword, value } }) => {
    // `includes` doesn't convert, so a role id that comes as the text "42" has to become a number
    // first.
    const reader = [ROLE_IDS.SCH_STUDENT, ROLE_IDS.SCH_PARENT].includes(Number(value));
    const actions = ['Show', 'View', 'List', 'Attend'];
    // A parent, role 44, gets seven actions for STUDENT_LEAVE, but four for a module that isn't
    // listed.
    if (!reader || READERS_CREATE.includes(keyword)) actions.push('Create', 'Upload', 'Update');
    return ok(undefined, { permissionsArray: actions.map((action) => `${keyword}_${action}`) });
  },
};
