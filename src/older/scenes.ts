/*
 * Sets down which launch parameters each scene takes and builds the typed `scenes` object from
 * that, through which screens open one another. Scenes that tiles open share one loose bag, while
 * the rest declare their own; undefined stands for a scene that is opened with no bag. The table
 * of screens is typed from the same interface, so a scene's opener and its component are held to
 * one bag. Apart from `scenesOf`, the imports are types and vanish at run time, so a screen can
 * import `scenes` without loading the table that imports the screen.
 */
import type { AcademicDetailParams } from '@/academics/posts/AcademicItemDetailScreen';
import type { InstituteBag as OfInstitute } from '@/administration/institute/InstituteScreens';
import type { StudentInfoBag } from '@/administration/students/StudentInfoScreen';
import type { AlbumParams } from '@/communication/gallery/GalleryPhotosScreen';
import type { MessageParams } from '@/communication/messages/MessageDetailScreen';
import type { RecipientParams } from '@/communication/messages/recipientParams';
import type { Id } from '@/core/login';
import { type SceneTable, scenesOf } from '@/core/scenes';
import type { ReceiptPrintParams } from '@/documents/challan';
import type { PayslipViewParams } from '@/documents/payslip';
import type { CertificateBag } from '@/exams/certificates/certificates';
import type { ExamBag } from '@/exams/online/exams';
import type { NotificationRecord } from '@/shell/notifications/notifications';
import type { Guardian, GuardianLaunch } from '@/shell/profile/GuardianScreen';
import type { MeetingParamsV1 } from './communication/meetings';
import type { TileLaunchParams } from './dashboard/launchParams';
import type { ChallanBag, InstalmentBag } from './fees/instalments';
import type { BookBag } from './library/library';

/** The scenes that tiles open. Each reads of the bag what its tile hands it. */
type TileScene =
  | 'profile'
  | 'attendence'
  | 'attendencestd'
  | 'atendancedash'
  | 'assignment'
  | 'assignstd'
  | 'homework'
  | 'stdhomework'
  | 'classworks'
  | 'stdclassview'
  | 'studymaterial'
  | 'studymaterialstd'
  | 'syllabus'
  | 'stdsyllabus'
  | 'lesson'
  | 'lessonstd'
  | 'circuler'
  | 'circulerstd'
  | 'task'
  | 'taskstd'
  | 'calendar'
  | 'timetables'
  | 'payslip'
  | 'libstd'
  | 'imggallery'
  | 'imgstudent'
  | 'messaging'
  | 'newsteacher'
  | 'newsstudent'
  | 'events'
  | 'stdevents'
  | 'leavetype'
  | 'prileave'
  | 'studentRemark'
  | 'pmt'
  | 'certificates'
  | 'fees'
  | 'feeGraphs'
  | 'exam'
  | 'result'
  | 'admInstittues'
  | 'academic'
  | 'payroll'
  | 'priemployees'
  | 'students'
  | 'tracking';

/** What the academic menu hands on. */
interface InstituteBag {
  title: string;
  /**
   * Spelled without an underscore, whereas the tiles' launch parameters carry `Institute_ID`.
   * Passing a tile's bag on unchanged would not fill this field.
   */
  InstituteID?: Id;
}

/** A teacher, by the names that the menu of leaves hands on. */
interface TeacherBag {
  title: string;
  /**
   * This and the ids below are optional, so a reader has to reckon with each of them being
   * undefined.
   */
  employee_id?: Id;
  InstituteID?: Id;
  UserID?: Id;
  academic_year_id?: Id;
  department_id?: Id;
}

/** The bag of launch parameters of each scene. Its keys are the current client's, its bags aren't. */
export interface OlderSceneParams extends Record<TileScene, Partial<TileLaunchParams>> {
  /**
   * Taken from the screen that the table sets for this scene, so a change of its parameters shows
   * up at each opener.
   */
  homeworkmain: AcademicDetailParams;
  /** The form of `homework` once more. */
  upload: Partial<TileLaunchParams>;
  /**
   * Both fields are required, unlike in the loose bags of the tiles.
   */
  timetable: { title: string; id: Id };
  /**
   * Payslips and fee receipts share one viewer, so the screen behind it has to tell the two shapes
   * apart. PayslipScreenV1 opens it with a payslip.
   */
  viewpdf: PayslipViewParams | ReceiptPrintParams;
  feedetail: InstalmentBag;
  uploadchallan: ChallanBag;
  feecollection: Partial<TileLaunchParams>;
  feedash: Partial<TileLaunchParams>;
  bookdetail: BookBag;
  library: Partial<TileLaunchParams>;
  /**
   * Opened by name alone, as the drawer menu does.
   */
  further: undefined;
  instdetails: OfInstitute;
  studentInfo: StudentInfoBag;
  studentGraph: Partial<TileLaunchParams>;
  pristudents: Partial<TileLaunchParams>;
  acdstream: InstituteBag;
  acddesignation: InstituteBag;
  acdsection: InstituteBag;
  acdyear: InstituteBag;
  acdfinancial: InstituteBag;
  acdclasshomework: InstituteBag;
  /**
   * `Type` is required although the rest is loose. The attendance dashboard spreads its own launch
   * parameters first and sets `Type` last, so the pressed card decides whose list opens.
   */
  admAttendance: Partial<TileLaunchParams> & { Type: 'Student' | 'EMPLOYEE' };
  qrscan: { title: string };
  /** A tile hands over a student, the menu of leaves a teacher. */
  leave: Partial<TileLaunchParams & TeacherBag> & { leavetakerindex?: number };
  /**
   * Here the title must be given, while `leave` takes the same fields as optional ones, mixed with
   * those of a tile.
   */
  stdtcleave: TeacherBag;
  attend: ExamBag;
  viewcerti: CertificateBag;
  loading: undefined;
  login: undefined;
  forgotpass: undefined;
  forgotpassword: undefined;
  Dash: undefined;
  settings: undefined;
  feedback: undefined;
  /**
   * Left out, it counts as true in DrawerMenuV1, so the number shows unless a caller says false.
   */
  drawer: { numbered?: boolean };
  animate: undefined;
  ach: { title: string };
  guardian: GuardianLaunch;
  parentdetail: GuardianLaunch & Guardian;
  imageview: { image: string };
  conversion: MessageParams;
  sends: RecipientParams;
  igmain: AlbumParams;
  meetingDetails: MeetingParamsV1;
  /**
   * The names differ from the launch parameters: the dashboard maps `userid` to `userID` and
   * `Institute_ID` to `instituteID`. They are optional because the bell can be pressed before the
   * login has been read.
   */
  notifications: { userID?: Id; academic_year_id?: Id; instituteID?: Id };
  notificationDetail: { types: string; objs: NotificationRecord[]; user_id?: Id };
  notificationView: { typenew: string; title: string; description?: string | null; user_id?: Id; notif_id: Id };
}

/**
 * The table itself is declared as `Required` of this type, so a scene added to the parameters also
 * needs an entry there.
 */
export type OlderSceneTable = SceneTable<OlderSceneParams>;
export const scenes = scenesOf<OlderSceneParams>();
