/*
 * Turns the stored login and the chosen child into one flat record, and that record into the
 * parameters with which scenes are opened. storedFields takes the user's fields, or the defaults
 * when nobody is known, and lays the child's over them. fill then looks up each wanted parameter
 * in a table that names a field or a function of the fields. A parameter without a source there,
 * or in the caller's own table, comes out undefined.
 */
import { chosenChild, type SiblingRecord } from '@/core/child';
import type { CalendarEventRecord, LaunchField, SceneLaunchParams } from '@/core/launchParams';
import {
  academicYearOf,
  departmentsOf,
  fullName,
  type Id,
  type InstituteRecord,
  type LoginUserRecord,
  type RoleCode,
  readLogin,
} from '@/core/login';
import { noPhoto, resizedUrl } from '@/core/settings';

export const noLogo = () => resizedUrl('45x45', 'not_found_images', 'NoImage-logo.png');

/** The address of a user's photo. The server ends it in "null" for somebody who has none. */
export const photoOf = (address: string | undefined) => (address?.endsWith('/null') ? noPhoto('200x200') : address);

/** What the dashboard knows of its user; the tiles hand parts of it to the scenes that they open. */
export interface DashboardFields {
  /**
   * Absent until a login has been read, which is how the header and the bell tell that nobody is
   * known yet.
   */
  role?: RoleCode;
  userID?: Id;
  fname?: string;
  lname?: string;
  classsec?: string;
  admissionnumber?: Id;
  /** The user whose borrowed books the library shows. */
  IDforLibrary?: Id;
  instituteID?: Id;
  USER_ROLES_ID?: Id;
  academic_year_id?: Id;
  employeeID?: Id;
  profileimage: string;
  schoolimage: string;
  address?: string;
  emailid?: string;
  mobileno?: string;
  language?: string;
  institutename?: string;
  institute_URL?: string;
  Institute_type?: string;
  Institutedetails?: InstituteRecord;
  student_attendance_type: string;
  username?: string;
  ServerTimeZone?: string;
  /**
   * A student's own id, or the id of the child that a parent has chosen; the dashboard finds the
   * current child by it.
   */
  std_id?: Id;
  classID?: Id;
  sectionID?: Id;
  semesterID?: Id;
  /**
   * Differs from streamid for a signed-in student: this is the stream_id of the student's record,
   * streamid the user's department_id. For a parent's child both are the child's stream_id.
   */
  StudentDepartmentID?: Id;
  RegisterNumber?: string;
  shiftID?: Id;
  streamid?: Id;
  DesignationID?: Id;
  /**
   * Empty by default and for a parent; the other roles get it from departmentsOf.
   */
  DEPARTMENTS_array: (Id | undefined)[];
  /** The account of a parent's chosen child. */
  StudentUserID?: Id;
  /** An administrator's, once they are known. */
  CalendarData?: CalendarEventRecord[];
}

/**
 * A function, so that each caller gets its own object and its own array, and changing one record
 * can't reach another.
 */
export const noFields = (): DashboardFields => ({
  profileimage: noPhoto('45x45'),
  schoolimage: noLogo(),
  student_attendance_type: 'day_wise',
  DEPARTMENTS_array: [],
});

/** What every role's record tells. */
const shared = (user: LoginUserRecord) => ({
  ...noFields(),
  role: user.userRoles.roles,
  userID: user.id,
  fname: user.firstname,
  lname: user.lastname,
  classsec: user.firstname,
  USER_ROLES_ID: user.user_roles_id,
  address: user.address,
  emailid: user.email,
  mobileno: user.mobile_number,
  language: user.default_language,
  institutename: user.instituteRef?.name,
  institute_URL: user.instituteRef?.institutionwebsiteaddress,
  schoolimage: user.instituteRef?.logo ?? noLogo(),
});

/**
 * Both branches spread the shared fields first, so the keys after them win: a parent's missing
 * first name becomes an empty text instead of undefined.
 */
export function fieldsOf(user: LoginUserRecord): DashboardFields {
  // Each of the three records may be absent, for instance the student's for an employee, so they
  // are read with ?. and leave their fields undefined.
  const { StudentsRef: student, EmployeesRef: employee, instituteRef: institute } = user;
  // A parent's record gives no year, class or student id here. Those stay undefined until
  // fieldsOfChild is laid over them, so the tiles of a parent depend on a chosen child.
  if (user.userRoles.roles === 'SCH_PARENT')
    return {
      ...shared(user),
      fname: user.firstname ?? '',
      lname: user.lastname ?? '',
      instituteID: institute?.id,
      profileimage: user.profile_image ?? noPhoto('45x45'),
    };
  return {
    ...shared(user),
    admissionnumber: user.id,
    IDforLibrary: user.id,
    instituteID: user.institute_id,
    academic_year_id: academicYearOf(user),
    employeeID: user.employee_id,
    profileimage: photoOf(user.profile_image) ?? noPhoto('45x45'),
    Institute_type: institute?.institute_type,
    Institutedetails: institute,
    student_attendance_type:
      user.InstitutionDetailsRef?.InstituteGeneralSettingsRef?.student_attendance_type ?? 'day_wise',
    username: user.username,
    ServerTimeZone: user.ServerTimeZone,
    std_id: student?.id,
    classID: student?.class_id,
    sectionID: student?.section_id,
    semesterID: student?.semester_id,
    StudentDepartmentID: student?.stream_id,
    RegisterNumber: student?.register_number,
    shiftID: user.userRoles.roles === 'SCH_TEACHER' ? employee?.shift_id : student?.shift_id,
    streamid: user.department_id,
    DesignationID: employee?.designation_id,
    DEPARTMENTS_array: departmentsOf(user),
  };
}

/** What changes when a parent turns to another child. */
export const fieldsOfChild = (child: SiblingRecord): Partial<DashboardFields> => ({
  streamid: child.stream_id,
  StudentDepartmentID: child.stream_id,
  classID: child.class_id,
  sectionID: child.section_id,
  semesterID: child.semester_id,
  shiftID: child.shift_id,
  mobileno: child.mobile_no,
  IDforLibrary: child.id,
  std_id: child.id,
  StudentUserID: child.user_id,
  academic_year_id: child.academic_id,
  RegisterNumber: child.register_number,
});

/** What is known of the signed-in user and, for a parent, of the chosen child. */
export async function storedFields(): Promise<DashboardFields> {
  // Undefined when no login is stored; a login without userRoles is treated the same below,
  // because fieldsOf reads the role from it.
  const user = (await readLogin())?.data;
  // Read after the await, so it is the child chosen at the time the login has arrived.
  const child = chosenChild.current();
  // The child must come last to win. A spread copies undefined values too: a child without
  // mobile_no clears the parent's mobileno instead of leaving it.
  return { ...(user?.userRoles ? fieldsOf(user) : noFields()), ...(child && fieldsOfChild(child)) };
}

/**
 * A source that needs two fields at once, and therefore a function rather than a field's name.
 */
const fullNameOf = ({ fname, lname }: DashboardFields) => fullName(fname, lname);

/**
 * The value is a field to copy or a function to work it out; keyof lets the compiler catch a
 * misspelt field. The parameter names differ by case alone in places: streamid reads the field
 * streamid, but streamID reads StudentDepartmentID.
 */
type Sources = { [Field in LaunchField]?: keyof DashboardFields | ((fields: DashboardFields) => unknown) };

/** Where the launch parameters come from. Those with a fixed value stand with their tiles. */
const SOURCES: Sources = {
  Employee_ID: 'employeeID',
  Institute_ID: 'instituteID',
  instituteID: 'instituteID',
  institute_id: 'instituteID',
  academic_year_id: 'academic_year_id',
  USER_ROLES_ID: 'USER_ROLES_ID',
  userid: 'userID',
  userID: 'userID',
  users_id: 'userID',
  role: 'role',
  Role: 'role',
  Language_CODE: 'language',
  Language: 'language',
  Departments: 'DEPARTMENTS_array',
  Name: fullNameOf,
  AlertName: fullNameOf,
  firstname: 'fname',
  fname: 'fname',
  lastname: 'lname',
  lname: 'lname',
  username: 'username',
  classID: 'classID',
  classid: 'classID',
  sectionID: 'sectionID',
  sectionId: 'sectionID',
  section_id: 'sectionID',
  semesterID: 'semesterID',
  studentID: 'std_id',
  studentId: 'std_id',
  StudentID: 'std_id',
  std_id: 'std_id',
  roll_number: 'std_id',
  streamid: 'streamid',
  StreamId: 'streamid',
  streamID: 'StudentDepartmentID',
  department_id: 'StudentDepartmentID',
  shiftID: 'shiftID',
  shift_id: 'shiftID',
  shift_Id: 'shiftID',
  RegisterNumber: 'RegisterNumber',
  register_number: 'RegisterNumber',
  grno: 'RegisterNumber',
  mobileno: 'mobileno',
  mobile: 'mobileno',
  profileimage: 'profileimage',
  schoolimage: 'schoolimage',
  address: 'address',
  email: 'emailid',
  institutename: 'institutename',
  admissionnumber: 'admissionnumber',
  classsec: 'classsec',
  Institute_type: 'Institute_type',
  student_attendance_type: 'student_attendance_type',
  InstituteAddress: 'Institutedetails',
  DesignationID: 'DesignationID',
  ServerTimeZone: 'ServerTimeZone',
  // A parent's child has two ids, and this parameter takes the account's: for a child with id 5
  // and user_id 90 it is 90, although IDforLibrary holds 5. Other roles get their own user id.
  IDSforLibraRY: (fields) => (fields.role === 'SCH_PARENT' ? fields.StudentUserID : fields.IDforLibrary),
  CalendarData: 'CalendarData',
};

/** The bag of these launch parameters, filled from what the dashboard knows now. */
export const fill = (names: readonly LaunchField[], fields: DashboardFields, sources: Sources = {}) =>
  Object.fromEntries(
    names.map((name) => {
      // The caller's table goes first, so it can replace a common source for one use without
      // changing it for the others.
      const source = sources[name] ?? SOURCES[name];
      // For classid the source is the name 'classID', and fields.classID is returned; for Name it
      // is a function, which is called with the fields. Without a source the key is still there,
      // with undefined as its value, hence the Partial.
      return [name, typeof source === 'function' ? source(fields) : source && fields[source]];
    }),
  ) as Partial<SceneLaunchParams>;
