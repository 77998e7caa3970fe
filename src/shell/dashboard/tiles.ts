/*
 * Builds the dashboard's tiles for each role and works out what a pressed tile hands to its scene.
 * The tables are made once, on load, and hold text keys and field names instead of values. tilesOf
 * picks the table of the user's role and drops what doesn't fit the kind of institute; bagOf then
 * turns one tile and the user's current fields into launch parameters, and bagOfLine does the same
 * for the menu of further screens. Both lay values over one another in a set order, where the
 * later one wins. Tile objects are shared between calls, and some between tables, so they must not
 * be altered.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import { bags, type LaunchField, type SceneLaunchParams, sets, type TileScenes } from '@/core/launchParams';
import type { RoleCode } from '@/core/login';
import { type TextKey, t } from '@/i18n';
import { type DashboardFields, fill } from './fields';
import type { TilePicture } from './pictures';

type Scene = keyof TileScenes;
/**
 * What a tile can open besides a scene. The entries below that use one of these words give no bag,
 * as there is nothing to hand on.
 */
type Notice = 'website' | 'tracking' | 'calendarNotice' | 'nothing';

/**
 * How an entry departs from the usual. A field left out means the default: shown at both kinds of
 * institute, handed the bag that is listed for the scene, filled from the usual fields, and headed
 * like the tile.
 */
interface Differences<Opened extends Scene = Scene> {
  /** The tile exists only at schools, or only at colleges. */
  only?: 'school' | 'college';
  /** What this role hands on, where it isn't all that the scene can be handed. */
  bag?: readonly (keyof TileScenes[Opened])[];
  /** Further fields that only one kind of institute hands on. */
  school?: readonly (keyof TileScenes[Opened])[];
  /**
   * This name and the one above must stay the very words that kindOf returns, because bagOf looks
   * the extra fields up by them.
   */
  college?: readonly (keyof TileScenes[Opened])[];
  /** Values that don't depend on the user. */
  fixed?: Partial<SceneLaunchParams>;
  /** Fields that come from elsewhere than usual. */
  from?: { [Field in LaunchField]?: keyof DashboardFields };
  /** The scene's title, where it isn't the tile's. */
  headed?: TextKey;
}

/**
 * The title is the label's key and also the scene's heading unless headed replaces it. It stays a
 * key until bagOf translates it, so the heading follows the language at the time of the press.
 */
export interface Tile extends Differences {
  title: TextKey;
  image: TilePicture;
  opens: Scene | Notice;
}

/**
 * Opened ties bag, school and college to the scene named in the same call, so a field which that
 * scene can't be handed fails to compile. The cast is needed because Tile speaks of all scenes at
 * once, and keyof over such a union leaves only the fields that they share.
 */
const tile = <Opened extends Scene | Notice>(
  image: TilePicture,
  title: TextKey,
  opens: Opened,
  more: Differences<Extract<Opened, Scene>> = {},
) => ({ image, title, opens, ...more }) as Tile;

/**
 * Meant to be spread into further differences as well as passed alone. Without "as const" its
 * value would widen to string and no longer fit only.
 */
const atSchool = { only: 'school' } as const;
/**
 * For a parent, the user's own id would name the parent. Where a scene needs the child's, both
 * spellings of the field are taken from StudentUserID; an entry that lacks this hands on the usual
 * id.
 */
const ofChild = { userid: 'StudentUserID', userID: 'StudentUserID' } as const;
/**
 * Lists of field names from which bags are put together. A bag given to a tile replaces the
 * scene's default and isn't added to it, so it has to name every field that the scene needs, title
 * included.
 */
const { staff, ofClass, reader, posting, attendance, attendanceType, timetable, person } = sets;
/**
 * Heads the timetable scene, while the tile that opens it keeps the shorter TimeTableHeader. The
 * meeting tiles use the next key in the same way.
 */
const table = 'TimeTableManagementHeader';
const meeting = 'PTM_DASH_HEADER';
/**
 * One object in five tables. The principal's table spreads it into a new one to limit it to
 * schools; setting only on this one would change the other four too.
 */
const website = tile('web', 'WWWHeader', 'website');

/**
 * The order here is the order of the tiles. At a college, homework, meeting, IDGenerate, inventory
 * and userlog drop out. Assignment stays, but loses lastname: its names are then posting,
 * username, role and ServerTimeZone. The timetable scene is shared by several roles and told apart
 * by fixed values: types is 0 here, 1 for students, 2 for administrators and 3 for principals.
 */
const teacher = [
  tile('profile', 'ProfileHeader', 'profile', { bag: [...person, 'admissionnumber', 'classsec', 'USER_ROLES_ID'] }),
  tile('attendance', 'AttendenceHeader', 'attendence', {
    bag: [...staff, 'Departments', 'Language_CODE', 'firstname', ...attendanceType],
  }),
  tile('assignment', 'AssignmentHeader', 'assignment', {
    bag: [...posting, 'username', 'role', 'ServerTimeZone'],
    school: ['lastname'],
  }),
  tile('homework', 'HomeworkHeader', 'homework', atSchool),
  tile('classworks', 'ClasswokrHeader', 'classworks'),
  tile('notes', 'StudyMaterialHeader', 'studymaterial'),
  tile('syllabus', 'SyllabusHeader', 'syllabus'),
  tile('lesson', 'LessonHeader', 'lesson'),
  tile('circular', 'CircularHeader', 'circuler', { fixed: { usertype: 'Teacher' } }),
  tile('task', 'TaskHeader', 'task', { bag: posting }),
  tile('students', 'StudentListHeader', 'studentlisting', { fixed: { leaveteacher: 0 } }),
  tile('timetable', 'TimeTableHeader', 'timeTableManagement', {
    headed: table,
    bag: [...timetable, 'streamid', 'Departments'],
    fixed: { role: 'SCH_TEACHER', types: 0 },
  }),
  tile('payslip', 'PayslipHeader', 'payslip'),
  tile('library', 'LibraryHeader', 'libstd', { bag: [...ofClass, 'studentId', 'Role'] }),
  tile('image_gallery', 'ImageGalleryHeader', 'imggallery'),
  tile('messaging', 'MessagingHeader', 'messaging', {
    bag: [...staff, 'role', 'streamID', 'Name', 'Language_CODE', 'Institute_type'],
  }),
  tile('news', 'NewsHeader', 'newsteacher', { bag: ofClass }),
  tile('events', 'EventsHeader', 'events'),
  tile('leave', 'LeaveHeader', 'leavetype', { fixed: { leaveteacher: 0 } }),
  tile('meeting', 'PMT_HEADER', 'pmt', { ...atSchool, headed: meeting, fixed: { leaveteacher: 0 } }),
  tile('IDGenerate', 'GenerateIDCardHeader', 'generateIDCard', { ...atSchool, fixed: { leaveteacher: 0 } }),
  tile('inventory', 'InventoryHeader', 'inventory', { ...atSchool, fixed: { leaveteacher: 0 } }),
  tile('userlog', 'USERLOG', 'userLog', atSchool),
  website,
];

/**
 * Students mostly get scenes of their own, such as assignstd beside the teacher's assignment. Two
 * entries fill a field from an unusual place: leave takes streamid from StudentDepartmentID, and
 * fees takes username from fname.
 */
const student = [
  tile('profile', 'ProfileHeader', 'profile', { bag: [...person, 'admissionnumber'] }),
  tile('attendance', 'AttendenceHeader', 'attendencestd'),
  tile('assignment', 'AssignmentHeader', 'assignstd', {
    bag: [...reader, 'username', 'fname', 'lname'],
    school: ['role'],
  }),
  tile('homework', 'HomeworkHeader', 'stdhomework', atSchool),
  tile('classworks', 'ClasswokrHeader', 'stdclassview'),
  tile('notes', 'StudyMaterialHeader', 'studymaterialstd'),
  tile('syllabus', 'SyllabusHeader', 'stdsyllabus'),
  tile('circular', 'CircularHeader', 'circulerstd'),
  tile('task', 'TaskHeader', 'taskstd'),
  tile('timetable', 'TimeTableHeader', 'timeTableManagement', {
    headed: table,
    bag: [...timetable, 'streamid', 'StudentID'],
    fixed: { role: 'SCH_STUDENT', types: 1 },
  }),
  tile('library', 'LibraryHeader', 'libstd', { bag: [...ofClass, 'studentID', 'Role', 'userID', 'IDSforLibraRY'] }),
  tile('certificate', 'AchievementsHeader', 'certificates'),
  tile('image_gallery', 'ImageGalleryHeader', 'imgstudent'),
  tile('messaging', 'MessagingHeader', 'messaging', {
    bag: [...staff, 'role', 'classID', 'sectionID', 'streamID', 'Institute_type'],
    fixed: { role: 'SCH_STUDENT' },
  }),
  tile('news', 'NewsHeader', 'newsstudent'),
  tile('lesson', 'LessonHeader', 'lessonstd'),
  tile('events', 'EventsHeader', 'stdevents'),
  tile('leave', 'LeaveHeader', 'leave', {
    from: { streamid: 'StudentDepartmentID' },
    fixed: { leavestd: 1, typeofUser: 'Student' },
  }),
  tile('fees', 'FeesHeader', 'feecollectionlist', { from: { username: 'fname' } }),
  tile('exam', 'ExamHeader', 'exam'),
  tile('manExam', 'ManuallExamHeader', 'studentManualExam'),
  tile('result', 'RESULTHeader', 'result'),
  tile('meeting', 'PMT_HEADER', 'ptmstudent', { ...atSchool, headed: meeting, fixed: { leaveteacher: 0 } }),
  tile('qr-codes', 'Pickup_Check', 'pickeup', atSchool),
  tile('vehicle_tracking', 'VehicalHeader', 'tracking', atSchool),
  tile('canteen', 'CanteenHeader', 'foodOrder', { fixed: { userType: 'Student' } }),
  tile('userlog', 'USERLOG', 'userLog', atSchool),
  website,
];

/**
 * Largely the students' scenes, opened on behalf of a child. Exams, results, leave, meetings and
 * remarks go through ofChild, so that they ask about the child and not the parent. No entry is
 * bound to a kind of institute, so parents see the same tiles at schools and colleges. The
 * calendar, timetable and certificate tiles open a notice instead of a scene.
 */
const parent = [
  tile('profile', 'ProfileHeader', 'profile', { bag: person }),
  tile('assignment', 'AssignmentHeader', 'assignstd', { bag: [...reader, 'username', 'fname', 'lname'] }),
  tile('homework', 'HomeworkHeader', 'stdhomework'),
  tile('classworks', 'ClasswokrHeader', 'stdclassview'),
  tile('notes', 'StudyMaterialHeader', 'studymaterialstd'),
  tile('syllabus', 'SyllabusHeader', 'stdsyllabus', { bag: ofClass }),
  tile('circular', 'CircularHeader', 'circulerstd', { bag: ofClass }),
  tile('task', 'TaskHeader', 'taskstd', { bag: [...ofClass, 'std_id'] }),
  tile('calender', 'CalendarHeader', 'calendarNotice'),
  tile('timetable', 'TimeTableHeader', 'nothing'),
  tile('library', 'LibraryHeader', 'libstd', { bag: [...ofClass, 'studentID', 'Role', 'IDSforLibraRY'] }),
  tile('certificate', 'AchievementsHeader', 'nothing'),
  tile('image_gallery', 'ImageGalleryHeader', 'imgstudent'),
  tile('messaging', 'MessagingHeader', 'messaging', {
    bag: [...staff, 'role', 'classID', 'sectionID', 'streamID', 'Institute_type'],
    fixed: { role: 'SCH_PARENT' },
  }),
  tile('news', 'NewsHeader', 'newsstudent'),
  tile('lesson', 'LessonHeader', 'lessonstd', { bag: ofClass }),
  tile('events', 'EventsHeader', 'stdevents'),
  tile('leave', 'LeaveHeader', 'leave', { from: ofChild, fixed: { leavestd: 1, typeofUser: 'Student' } }),
  tile('fees', 'FeesHeader', 'feecollectionlist', { from: { username: 'fname' } }),
  tile('exam', 'ExamHeader', 'exam', { from: ofChild }),
  tile('manExam', 'ManuallExamHeader', 'studentManualExam', { from: ofChild }),
  tile('result', 'RESULTHeader', 'result', { from: ofChild }),
  tile('meeting', 'PMT_HEADER', 'ptmstudent', { headed: meeting, from: ofChild, fixed: { leaveteacher: 0 } }),
  tile('student_remark', 'Student_REMARK', 'studentRemark', { from: ofChild }),
  tile('qr-codes', 'Pickup_Check', 'pickeup'),
  tile('vehicle_tracking', 'STUDENT_TRACKING', 'tracking'),
  tile('userlog', 'USERLOG', 'userLog'),
  website,
];

/** The profile and the task list are handed the same by principals and administrators. */
const leading = {
  profile: tile('profile', 'ProfileHeader', 'profile'),
  task: tile('task', 'TaskHeader', 'task', { bag: [...staff, 'Language_CODE', 'Name', 'firstname', 'role'] }),
};

/**
 * The two entries for empAtt exclude each other: a school shows employee-attendance with a bag of
 * its own and a separate tile for students, a college shows a single attendance tile with the
 * scene's default bag. Changing only on one of them could show both or neither.
 */
const principal = [
  leading.profile,
  tile('institutes', 'InstituteHeader', 'admInstittues'),
  tile('academic', 'AcademicHeader', 'academic', { fixed: { role: 'SCH_PRINCIPAL' } }),
  tile('employee-attendance', 'TAB_EMPLOYEEATTENDANCE_TEXT', 'empAtt', { ...atSchool, bag: attendance }),
  tile('attendance', 'AttendenceHeader', 'empAtt', { only: 'college' }),
  tile('attendance', 'TAB_STUDENTATTENDANCE_TEXT', 'attendence', {
    ...atSchool,
    bag: [...attendance, ...attendanceType],
  }),
  tile('student-attendance-report', 'STUDENT_ATTENDACE_REPORTS', 'pri_attendance'),
  tile('circular', 'CircularHeader', 'circuler', { fixed: { usertype: 'Principal' } }),
  leading.task,
  tile('payroll', 'PayrollHeader', 'payroll'),
  tile('payslip', 'PayslipHeader', 'payslip', { bag: [...staff, 'role'] }),
  tile('employees', 'EmployeeListHeader', 'priemployees'),
  tile('students', 'StudentListHeader', 'studentlisting', { fixed: { leaveteacher: 0 } }),
  tile('library', 'LibraryHeader', 'libstd', { bag: [...ofClass, 'studentId', 'Role'] }),
  tile('exam-timetable', 'TimeTableHeader', 'timeTableManagement', {
    headed: table,
    bag: [...timetable, 'Departments'],
    fixed: { role: 'SCH_PRINCIPAL', types: 3 },
  }),
  tile('manExam', 'ManuallExamHeader', 'manExam'),
  tile('image_gallery', 'ImageGalleryHeader', 'imggallery'),
  tile('messaging', 'MessagingHeader', 'messaging', {
    bag: [...staff, 'role', 'Institute_type'],
    fixed: { role: 'SCH_PRINCIPAL' },
  }),
  tile('news', 'NewsHeader', 'newsteacher', { bag: ofClass }),
  tile('events', 'EventsHeader', 'events'),
  tile('leave', 'LeaveHeader', 'prileave'),
  tile('fees', 'FeesReportHeader', 'feeGraphs'),
  tile('front-desk-management', 'FRONTDESK', 'frontdesk', atSchool),
  tile('transpotation', 'TransportationHeader', 'transportation', atSchool),
  tile('security-gate-management', 'SEC_GATE_MANAGE', 'secGate', atSchool),
  tile('userlog', 'USERLOG', 'userLog', atSchool),
  { ...website, ...atSchool },
];

/**
 * Pictures don't tell which scene opens: here exam leads to the timetable and fees to the front
 * desk, so go by the third argument. At a college, employee attendance is also handed
 * Institute_type.
 */
const admin = [
  leading.profile,
  tile('academic', 'AcademicHeader', 'academic', { fixed: { role: 'SCH_ADMIN' } }),
  tile('employee-attendance', 'TAB_EMPLOYEEATTENDANCE_TEXT', 'admEmpAttendance', {
    bag: attendance,
    college: ['Institute_type'],
  }),
  tile('attendance', 'TAB_STUDENTATTENDANCE_TEXT', 'admStudentAttendnace'),
  tile('calendar', 'CalendarHeader', 'calendar'),
  tile('circular', 'CircularHeader', 'circuler', { fixed: { usertype: 'Admin' } }),
  leading.task,
  tile('payslip', 'PayslipHeader', 'admPayslip'),
  tile('employees', 'EmployeeListHeader', 'admEmployees'),
  tile('students', 'StudentListHeader', 'studentlisting', { fixed: { leaveteacher: 0 } }),
  tile('library', 'LibraryHeader', 'libstd', { bag: [...ofClass, 'studentId', 'Role'] }),
  tile('exam', 'TimeTableHeader', 'timeTableManagement', {
    headed: table,
    bag: timetable,
    fixed: { role: 'SCH_ADMIN', types: 2 },
  }),
  tile('image_gallery', 'ImageGalleryHeader', 'imggallery'),
  tile('messaging', 'MessagingHeader', 'messaging', {
    bag: [...staff, 'role', 'Institute_type'],
    fixed: { role: 'SCH_ADMIN' },
  }),
  tile('news', 'NewsHeader', 'newsteacher'),
  tile('events', 'EventsHeader', 'events'),
  tile('leave', 'LeaveHeader', 'adminLeave'),
  tile('fees', 'FRONTDESK', 'frontdesk', atSchool),
  tile('transpotation', 'TransportationHeader', 'transportation', atSchool),
  tile('hostel', 'HostelFeesHeader', 'hostelfeesList', { ...atSchool, fixed: { role: 'SCH_ADMIN' } }),
  tile('canteen', 'CanteenHeader', 'foodOrder', { ...atSchool, fixed: { userType: 'ADMIN' } }),
  tile('inventory', 'InventoryHeader', 'inventory', { ...atSchool, fixed: { leaveteacher: 0 } }),
  tile('userlog', 'USERLOG', 'userLog', atSchool),
  website,
];

/**
 * The gate tile isn't limited to schools here, unlike the principal's, so an officer at a college
 * keeps it.
 */
const security = [
  tile('profile', 'ProfileHeader', 'profile', { bag: [...person, 'admissionnumber', 'classsec', 'USER_ROLES_ID'] }),
  tile('security-gate-management', 'SEC_GATE_MANAGE', 'secGate'),
];

/**
 * The Record type makes a new role code fail to compile until it has a table. A role that is
 * outside the type at run time gets no tiles, through the fallback in tilesOf.
 */
const TABLES: Record<RoleCode, Tile[]> = {
  SCH_TEACHER: teacher,
  SCH_STUDENT: student,
  SCH_PARENT: parent,
  SCH_PRINCIPAL: principal,
  SCH_ADMIN: admin,
  SECURITY_OFFICER: security,
};

/**
 * Anything but exactly 'college' counts as a school, also a value that is still undefined. School
 * tiles can therefore show before the kind of institute is known.
 */
const kindOf = ({ Institute_type }: DashboardFields) => (Institute_type === 'college' ? 'college' : 'school');

/** The tiles of a user, in their order; none while the role isn't known. */
export const tilesOf = (user: DashboardFields): Tile[] =>
  (user.role ? (TABLES[user.role] ?? []) : []).filter(({ only }) => !only || only === kindOf(user));

/** What a tile hands to the scene that it opens. */
export function bagOf(pressed: Tile, user: DashboardFields): Partial<SceneLaunchParams> {
  // Expects a tile that opens a scene. If there is neither a bag of its own nor a default one, the
  // spread in the next line throws.
  const { opens, bag = bags[opens as Scene], headed, title, fixed, from } = pressed;
  // The cast undoes the narrowing that Tile brings to bag. For a teacher's assignment at a school,
  // pressed.school adds lastname; at a college pressed.college is undefined and adds nothing.
  const names = [...(bag as readonly LaunchField[]), ...(pressed[kindOf(user)] ?? [])];
  // The order decides: a translated title replaces a filled one, and fixed beats both. A student's
  // messaging tile lists role in its bag, yet what is handed on is the fixed SCH_STUDENT. The
  // title is added only if the names ask for it.
  return {
    ...fill(names, user, from),
    ...(names.includes('title') ? { title: t(headed ?? title) } : {}),
    ...fixed,
  };
}

/** The same for a line in the menu of further screens, whose scene always gets its title. */
export function bagOfLine(line: FurtherScreen, user: DashboardFields) {
  // Only a parent is switched to the child's id. Anybody else who opens such a line is handed
  // their own.
  const from = line.ofChild && user.role === 'SCH_PARENT' ? ofChild : {};
  // Unlike a tile, a line may open a scene that has no default bag: it then gets just its named
  // fields, the title and the fixed values.
  const bag: readonly LaunchField[] = line.bag ?? bags[line.opens as Scene] ?? [];
  // Hands a field on under another name. With named as { studentId: 'userID' } on a line about a
  // child, a parent's userID is filled from StudentUserID, picked out again by its own name, and
  // handed on as studentId.
  const named = Object.entries<LaunchField>(line.named ?? {}).map(([name, field]) => [
    name,
    fill([field], user, from)[field],
  ]);
  // Later parts win here too: named fields over the bag, the title over both, and fixed over
  // everything.
  return { ...fill(bag, user, from), ...Object.fromEntries(named), title: t(line.title), ...line.fixed };
}
