/*
 * Decides which tiles each role sees on the dashboard, what each opens and which launch values go
 * with it. `tilesOf` looks up the list of a role, and `bagOf` turns a tile's list of names into an
 * object, with values from `launchParamsOf` and a translated title. The short lists of names are
 * building blocks for the bags. A scene gets just what its tile names, so a scene that reads a
 * further value needs that name added to each tile that opens it.
 */
import { type TextKey, t } from '@/i18n';
import type { TilePicture } from '@/shell/dashboard/pictures';
import type { OlderRole } from '../login';
import type { OlderSceneParams } from '../scenes';
import type { TileLaunchParams } from './launchParams';

/**
 * Ties the bags to the keys of `launchParamsOf`: a misspelt name doesn't compile.
 */
type Field = keyof TileLaunchParams;
/** What a tile does that opens no scene. */
type Other = 'directions' | 'website' | 'nothing';

/**
 * A tile is plain data and holds text keys, not words, so `title` and `headed` are translated only
 * when they are used.
 */
export interface Tile {
  title: TextKey;
  image: TilePicture;
  /**
   * Either a scene of the scene table or one of the three words in `Other`; a scene that is
   * renamed there has to be renamed here.
   */
  opens: keyof OlderSceneParams | Other;
  /** What the scene is handed. */
  bag: readonly Field[];
  /** The scene's title, where it isn't the tile's. */
  headed?: TextKey;
}

/**
 * Without a bag the scene is handed nothing, not even a title, as with the teacher's calendar.
 * Without `headed` the scene takes the tile's own title.
 */
const tile = (
  image: TilePicture,
  title: TextKey,
  opens: Tile['opens'],
  bag: readonly Field[] = [],
  headed?: TextKey,
): Tile => ({ image, title, opens, bag, headed });

/**
 * `as const` keeps the literal names. As a plain list of strings it could not be spread into a
 * bag.
 */
const institute = ['title', 'Employee_ID', 'Institute_ID', 'academic_year_id'] as const;
/**
 * For scenes that go by the person signed in: the user's id travels as `userid`, beside the
 * employee's id from `institute`.
 */
const own = [...institute, 'userid', 'firstname'] as const;
const ofClass = [...institute, 'classID', 'sectionID'] as const;
/**
 * Not built on `institute`, since it passes the institute as `instituteID` and leaves out the
 * employee.
 */
const gallery = ['title', 'userid', 'instituteID', 'academic_year_id'] as const;
/**
 * Differs from `messaging` only in the spelling of `Role`. Both names carry the same value, but a
 * scene that reads one finds nothing under the other, so the two lists can't be swapped.
 */
const leading = [...institute, 'Role', 'userid'] as const;
/**
 * The tiles add the student's id themselves: `studentId` for staff, `studentID` for students.
 */
const library = [...ofClass, 'Role'] as const;
const messaging = [...institute, 'role', 'userid'] as const;
/**
 * Has no `title`, so the profile scene is handed none.
 */
const person = [
  'firstname',
  'lastname',
  'mobileno',
  'role',
  'admissionnumber',
  'address',
  'email',
  'institutename',
  'Employee_ID',
  'Institute_ID',
  'profileimage',
] as const;

/**
 * The meeting tile is the only one in the three lists with a `headed`: the tile shows
 * `PMT_HEADER`, and its scene gets `PTM_DASH_HEADER` as title.
 */
const teacher = [
  tile('profile', 'ProfileHeader', 'profile', [...person, 'classsec']),
  tile('attendance', 'AttendenceHeader', 'attendence', own),
  tile('assignment', 'AssignmentHeader', 'assignment', own),
  tile('homework', 'HomeworkHeader', 'homework', own),
  tile('classworks', 'ClasswokrHeader', 'classworks', own),
  tile('notes', 'StudyMaterialHeader', 'studymaterial', own),
  tile('syllabus', 'SyllabusHeader', 'syllabus', own),
  tile('lesson', 'LessonHeader', 'lesson', own),
  tile('circular', 'CircularHeader', 'circuler', [...own, 'role']),
  tile('task', 'TaskHeader', 'task', own),
  tile('calender', 'CalendarHeader', 'calendar'),
  tile('timetable', 'TimeTableHeader', 'timetables', [...ofClass, 'profileimage']),
  tile('payslip', 'PayslipHeader', 'payslip', [...ofClass, 'role', 'address', 'schoolimage']),
  tile('library', 'LibraryHeader', 'libstd', [...library, 'studentId']),
  tile('image_gallery', 'ImageGalleryHeader', 'imggallery', gallery),
  tile('messaging', 'MessagingHeader', 'messaging', messaging),
  tile('news', 'NewsHeader', 'newsteacher', ofClass),
  tile('events', 'EventsHeader', 'events', institute),
  tile('leave', 'LeaveHeader', 'leavetype', [...institute, 'userID', 'leaveteacher', 'streamid']),
  tile('student_remark', 'Student_REMARK', 'studentRemark', [...institute, 'userID', 'leaveteacher', 'streamid']),
  tile('meeting', 'PMT_HEADER', 'pmt', [...institute, 'userID', 'leaveteacher'], 'PTM_DASH_HEADER'),
  tile('location', 'LocationHeader', 'directions'),
  tile('facebook', 'FacebookHeader', 'nothing'),
  tile('web', 'WWWHeader', 'website'),
];

/**
 * Most of these open scenes of their own, but `profile`, `calendar`, `libstd`, `messaging` and
 * `timetables` are shared with the teachers. The student's id goes by the name that the tile
 * lists: `StudentID` for certificates, which is what `CertificateListScreenV1` reads, and `std_id`
 * for tasks, fees and exams.
 */
const student = [
  tile('profile', 'ProfileHeader', 'profile', [...person, 'userid']),
  tile('attendance', 'AttendenceHeader', 'attendencestd', [...own, 'studentID']),
  tile('homework', 'HomeworkHeader', 'stdhomework', ofClass),
  tile('assignment', 'AssignmentHeader', 'assignstd', ofClass),
  tile('classworks', 'ClasswokrHeader', 'stdclassview', ofClass),
  tile('notes', 'StudyMaterialHeader', 'studymaterialstd', ofClass),
  tile('events', 'EventsHeader', 'stdevents', institute),
  tile('circular', 'CircularHeader', 'circulerstd', ofClass),
  tile('lesson', 'LessonHeader', 'lessonstd', ofClass),
  tile('calender', 'CalendarHeader', 'calendar', ['title', 'Institute_ID', 'studentID', 'academic_year_id']),
  tile('library', 'LibraryHeader', 'libstd', [...library, 'studentID']),
  tile('certificate', 'AchievementsHeader', 'certificates', [...ofClass, 'StudentID', 'schoolimage']),
  tile('image_gallery', 'ImageGalleryHeader', 'imgstudent', gallery),
  tile('messaging', 'MessagingHeader', 'messaging', [...messaging, 'classID', 'sectionID']),
  tile('syllabus', 'SyllabusHeader', 'stdsyllabus', ofClass),
  tile('news', 'NewsHeader', 'newsstudent', ofClass),
  tile('timetable', 'TimeTableHeader', 'timetables', [...ofClass, 'profileimage']),
  tile('task', 'TaskHeader', 'taskstd', [...ofClass, 'std_id']),
  tile('vehicle_tracking', 'VehicalHeader', 'nothing'),
  tile('fees', 'FeesHeader', 'fees', [...own, 'classID', 'std_id']),
  tile('exam', 'ExamHeader', 'exam', [...own, 'std_id']),
  tile('result', 'RESULTHeader', 'result', own),
  tile('leave', 'LeaveHeader', 'leave', [...ofClass, 'userID', 'streamid', 'leavestd']),
];

/**
 * The same picture can lead elsewhere than for other roles: `fees` opens `feeGraphs` here and
 * `fees` for students, and `location` opens `tracking` here but `directions` for teachers.
 */
const principal = [
  tile('profile', 'ProfileHeader', 'profile', [...person, 'classsec', 'Language', 'academic_year_id']),
  tile('institutes', 'InstituteHeader', 'admInstittues', [...own, 'role']),
  tile('academic', 'AcademicHeader', 'academic', [
    'title',
    'userid',
    'Institute_ID',
    'firstname',
    'role',
    'academic_year_id',
  ]),
  tile('circular', 'CircularHeader', 'circuler', [...own, 'role']),
  tile('attendance', 'AttendenceHeader', 'atendancedash', [...own, 'role']),
  tile('messaging', 'MessagingHeader', 'messaging', messaging),
  tile('payroll', 'PayrollHeader', 'payroll', [...institute, 'userid']),
  tile('fees', 'FeesHeader', 'feeGraphs', leading),
  tile('exam', 'ExamHeader', 'nothing'),
  tile('employees', 'EmployeeListHeader', 'priemployees', leading),
  tile('students', 'StudentListHeader', 'students', leading),
  tile('leave', 'LeaveHeader', 'prileave', leading),
  tile('events', 'EventsHeader', 'events', institute),
  tile('image_gallery', 'ImageGalleryHeader', 'imggallery', gallery),
  tile('task', 'TaskHeader', 'task', [...own, 'role']),
  tile('library', 'LibraryHeader', 'libstd', [...library, 'studentId']),
  tile('news', 'NewsHeader', 'newsteacher', ofClass),
  tile('payslip', 'PayslipHeader', 'payslip', [...institute, 'role']),
  // Its chart leads to the fee report, which asks by institute.
  tile('location', 'LocationHeader', 'tracking', leading),
  tile('facebook', 'FacebookHeader', 'nothing'),
  tile('web', 'WWWHeader', 'website'),
];

/**
 * The `Record` demands a list for each role in the type. `tilesOf` still falls back to an empty
 * list, for a login whose role is missing or not among these.
 */
const TABLES: Record<OlderRole, Tile[]> = { SCH_TEACHER: teacher, SCH_STUDENT: student, SCH_PRINCIPAL: principal };

/** The tiles of a role, in their order; none for a role that has no place here. */
export const tilesOf = (role: OlderRole | undefined): Tile[] => (role && TABLES[role]) || [];

/** What a tile hands to the scene that it opens. */
export const bagOf = (
  { bag, title, headed }: Pick<Tile, 'bag' | 'title' | 'headed'>,
  user: TileLaunchParams,
): Partial<TileLaunchParams> =>
  Object.fromEntries(bag.map((name) => [name, name === 'title' ? t(headed ?? title) : user[name]]));
