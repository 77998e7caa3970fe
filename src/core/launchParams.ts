/*
 * Lists of field names serve here as both runtime data and types. Small constant lists are spread
 * into larger ones, `bags` gives one list to each scene, and `TileScenes` turns each list into the
 * matching `Pick` of the launch parameters. The module declaration at the end merges these into
 * `SceneParams`, so a scene's parameters are typed from the same list that names them at run time.
 * Changing a shared list therefore changes the parameters of each scene whose bag spreads it.
 */
import type { Id, InstituteRecord, RoleCode } from './login';

/** Everything that a dashboard tile can hand to the scene it opens. Scenes read the names exactly as they stand. */
export interface SceneLaunchParams {
  /**
   * The one required field. `Pick` keeps that, so a scene must be given a title if its bag lists
   * it, while `profile` and `calendar`, whose bags don't, have no such parameter.
   */
  title: string;
  Employee_ID?: Id;
  /**
   * This and the next two spellings are separate fields, and filling one doesn't fill the others:
   * `imggallery` lists both `Institute_ID` and `instituteID`, `foodOrder` only `institute_id`.
   */
  Institute_ID?: Id;
  instituteID?: Id;
  institute_id?: Id;
  academic_year_id?: Id;
  USER_ROLES_ID?: Id;
  /** The signed-in user; in some bags of parents, the chosen child's account. */
  userid?: Id;
  userID?: Id;
  users_id?: Id;
  /**
   * Differs from `Role` by its capital alone; no bag lists both, so check the scene's bag before
   * reading either.
   */
  role?: RoleCode;
  Role?: RoleCode;
  Language_CODE?: string;
  Language?: string;
  /**
   * Has the type that `departmentsOf` returns. That puts the member's own department last even
   * when there is none, so additional departments 4 and 7 alone give [4, 7, undefined].
   */
  Departments?: (Id | undefined)[];
  Name?: string;
  AlertName?: string;
  firstname?: string;
  fname?: string;
  lastname?: string;
  lname?: string;
  username?: string;
  classID?: Id;
  classid?: Id;
  sectionID?: Id;
  sectionId?: Id;
  /**
   * `studentManualExam` takes its section under this name, and so spells out `classID` beside
   * `base` instead of spreading `ofClass`.
   */
  section_id?: Id;
  semesterID?: Id;
  /**
   * The four student fields from here to `std_id` are independent; `libstd` lists both `studentID`
   * and `studentId`.
   */
  studentID?: Id;
  studentId?: Id;
  StudentID?: Id;
  std_id?: Id;
  roll_number?: Id;
  streamid?: Id;
  StreamId?: Id;
  streamID?: Id;
  department_id?: Id;
  shiftID?: Id;
  shift_id?: Id;
  shift_Id?: Id;
  RegisterNumber?: string;
  register_number?: string;
  grno?: string;
  mobileno?: string;
  mobile?: string;
  profileimage?: string;
  schoolimage?: string;
  address?: string;
  email?: string;
  institutename?: string;
  admissionnumber?: Id;
  classsec?: string;
  Institute_type?: string;
  student_attendance_type?: string;
  /**
   * The institute's whole record, not a line of text as `address` is.
   */
  InstituteAddress?: InstituteRecord;
  DesignationID?: Id;
  ServerTimeZone?: string;
  IDSforLibraRY?: Id;
  types?: 0 | 1 | 2 | 3;
  /**
   * Its only value is 0, which is falsy: a plain truth test can't tell it from a missing field, so
   * compare with undefined.
   */
  leaveteacher?: 0;
  leavestd?: 1;
  /**
   * This, `usertype` and `userType` are three fields with different sets of values, and the
   * capitals within the values count too.
   */
  typeofUser?: 'Student' | 'employee';
  usertype?: 'Teacher' | 'Principal' | 'Admin';
  userType?: 'Student' | 'ADMIN';
  CalendarData?: CalendarEventRecord[];
}

/**
 * Checks the names in `bags` through `satisfies`: a misspelt field there fails to compile instead
 * of arriving as undefined.
 */
export type LaunchField = keyof SceneLaunchParams;

/** One entry of the administrator's calendar. */
export interface CalendarEventRecord {
  start: string;
  title: string;
  backgroundColor: string;
}

/**
 * `as const` keeps the literal names. Without it the elements would widen to string, and neither
 * the check on `bags` nor the `Pick` for each scene could work.
 */
const base = ['title', 'Employee_ID', 'Institute_ID', 'academic_year_id', 'USER_ROLES_ID'] as const;
/**
 * Adds `userid` with a small d; lists built on `ofClass` get no user field from it and add
 * `userid` or `userID` themselves.
 */
const staff = [...base, 'userid'] as const;
const ofClass = [...base, 'classID', 'sectionID'] as const;
const reader = [...ofClass, 'studentID', 'userID'] as const;
const posting = [...staff, 'Departments', 'Language_CODE', 'firstname', 'Name'] as const;
/**
 * Overlaps with `posting`. The `attendence` bag spreads both and so holds 22 entries but 14
 * different names; the repeats don't alter its type, but code that walks the array meets them
 * twice.
 */
const attendance = [...staff, 'firstname', 'role', 'shift_id', 'Language_CODE'] as const;
/**
 * Kept apart from `attendance` because `pri_attendance` goes without both fields and
 * `admEmpAttendance` adds only `Institute_type`.
 */
const attendanceType = ['student_attendance_type', 'Institute_type'] as const;
const timetable = [...ofClass, 'semesterID', 'profileimage', 'userID', 'role', 'types'] as const;
/**
 * Doesn't build on `base`, so it lacks `title`, `academic_year_id` and `USER_ROLES_ID`; `profile`
 * adds the last two itself.
 */
const person = [
  ...(['firstname', 'lastname', 'mobileno', 'role', 'address', 'email', 'institutename'] as const),
  ...(['Employee_ID', 'Institute_ID', 'profileimage', 'userid'] as const),
] as const;
/**
 * Like `leaveOfStaff`, left out of `sets`, so only bags in this module can spread it.
 */
const employees = [...staff, 'Role', 'Departments'] as const;
const leaveOfStaff = [...staff, 'Role', 'firstname', 'lastname', 'Departments'] as const;

/** Fields that travel together. */
export const sets = { base, staff, ofClass, reader, posting, attendance, attendanceType, timetable, person };

/** What each scene is handed. Where roles differ, this is all that any of them hands on. */
export const bags = {
  profile: [...person, 'admissionnumber', 'classsec', 'USER_ROLES_ID', 'Language', 'academic_year_id', 'Departments'],
  homework: posting,
  classworks: posting,
  studymaterial: posting,
  syllabus: posting,
  lesson: posting,
  assignment: [...posting, 'username', 'role', 'ServerTimeZone', 'lastname'],
  circuler: [...posting, 'role', 'usertype'],
  task: [...posting, 'role'],
  attendence: [...posting, ...attendance, ...attendanceType],
  studentlisting: [...base, 'userID', 'role', 'Language_CODE', 'Name', 'Departments', 'leaveteacher'],
  timeTableManagement: [...timetable, 'streamid', 'Departments', 'StudentID'],
  payslip: [...staff, 'role', 'classID', 'sectionID', 'address', 'Name', 'schoolimage'],
  admPayslip: [...staff, 'role'],
  libstd: [...ofClass, 'Role', 'studentId', 'studentID', 'userID', 'IDSforLibraRY'],
  imggallery: ['title', 'Institute_ID', 'academic_year_id', 'USER_ROLES_ID', 'userid', 'instituteID'],
  imgstudent: ['title', 'userid', 'instituteID', 'academic_year_id', 'USER_ROLES_ID'],
  messaging: [...staff, 'role', 'Institute_type', 'streamID', 'Name', 'Language_CODE', 'classID', 'sectionID'],
  newsteacher: [...ofClass, 'userid', 'role'],
  newsstudent: ofClass,
  events: base,
  stdevents: base,
  leavetype: [...base, 'userID', 'leaveteacher', 'streamid', 'Language_CODE', 'Name'],
  leave: [...ofClass, 'userID', 'streamid', 'leavestd', 'typeofUser', 'Language_CODE', 'Name', 'shiftID', 'std_id'],
  prileave: leaveOfStaff,
  adminLeave: leaveOfStaff,
  pmt: [...base, 'userID', 'leaveteacher', 'Language_CODE', 'Name', 'Departments', 'role', 'shiftID'],
  ptmstudent: [...base, 'userID', 'leaveteacher', 'studentId', 'classid', 'sectionId', 'shiftID', 'StreamId'],
  generateIDCard: [...base, 'userID', 'leaveteacher', 'InstituteAddress', 'Language_CODE', 'Name', 'Departments'],
  inventory: [
    ...base,
    'role',
    'userID',
    'leaveteacher',
    'InstituteAddress',
    'Language_CODE',
    'Name',
    'Departments',
    'firstname',
  ],
  userLog: ['title'],
  attendencestd: [...staff, 'studentID', 'firstname', 'Language_CODE'],
  assignstd: [...reader, 'username', 'fname', 'lname', 'role'],
  stdhomework: reader,
  stdclassview: reader,
  studymaterialstd: reader,
  stdsyllabus: reader,
  circulerstd: [...reader, 'AlertName', 'RegisterNumber'],
  taskstd: [...ofClass, 'std_id', 'userid'],
  lessonstd: [...ofClass, 'userid', 'StudentID'],
  certificates: [...ofClass, 'register_number', 'StudentID', 'schoolimage', 'firstname', 'lastname', 'userid'],
  feecollectionlist: [...ofClass, 'userID', 'std_id', 'roll_number', 'username', 'lastname'],
  feeGraphs: ['title', 'Employee_ID', 'Institute_ID', 'academic_year_id', 'userid', 'Role'],
  hostelfeesList: [
    'title',
    'Institute_ID',
    'academic_year_id',
    'USER_ROLES_ID',
    'userid',
    'Institute_type',
    'firstname',
    'lastname',
    'role',
  ],
  exam: [...ofClass, 'userid', 'firstname', 'std_id', 'role'],
  studentManualExam: [...base, 'classID', 'section_id', 'userid', 'firstname', 'std_id', 'role'],
  manExam: [...ofClass, 'studentId', 'Role', 'userid'],
  result: [...staff, 'firstname'],
  pickeup: [
    'title',
    'studentId',
    'shift_Id',
    'classid',
    'semesterID',
    'sectionId',
    'Institute_ID',
    'userID',
    'grno',
    'mobile',
    'academic_year_id',
    'RegisterNumber',
    'department_id',
    'USER_ROLES_ID',
  ],
  foodOrder: [
    'title',
    'Name',
    'profileimage',
    'userType',
    'USER_ROLES_ID',
    'academic_year_id',
    'institute_id',
    'users_id',
  ],
  studentRemark: [
    'title',
    'studentId',
    'classid',
    'sectionId',
    'Institute_ID',
    'userID',
    'academic_year_id',
    'streamid',
    'USER_ROLES_ID',
  ],
  admInstittues: [...staff, 'firstname', 'role', 'Language'],
  academic: [
    ...staff,
    'Institute_type',
    'firstname',
    'role',
    'Departments',
    'DesignationID',
    'username',
    'ServerTimeZone',
  ],
  empAtt: [...attendance, ...attendanceType],
  pri_attendance: attendance,
  admEmpAttendance: [...attendance, 'Institute_type'],
  admStudentAttendnace: [...attendance, ...attendanceType],
  payroll: staff,
  priemployees: employees,
  admEmployees: employees,
  transportation: employees,
  frontdesk: [...ofClass, 'studentId', 'Role', 'userid', 'Departments'],
  secGate: [...staff, 'role', 'Departments', 'InstituteAddress'],
  calendar: ['CalendarData'],
} as const satisfies Record<string, readonly LaunchField[]>;

/** The launch parameters of the scenes that tiles open, as those scenes read them. */
export type TileScenes = { [Scene in keyof typeof bags]: Pick<SceneLaunchParams, (typeof bags)[Scene][number]> };

/**
 * Merges into the existing interface, which works because this file is itself a module. Each key
 * of `bags` becomes a member of `SceneParams`, so a new bag needs no second entry here.
 */
declare module './scenes' {
  interface SceneParams extends TileScenes {}
}
