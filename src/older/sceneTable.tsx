/*
 * Ties each scene name to the component that draws it, with a title key or `ownHeader` where the
 * scene needs one. The names and the bags come from OlderSceneParams, so the compiler compares
 * each component's props with the bag that `scenes.open` demands for that name. The entrance
 * scenes are spread in first, which means that a later entry of the same name would replace
 * theirs. Small wrappers stand in where a component needs something around it or an extra prop.
 * The choice by `iOS` for `stdhomework` is made once, when the module loads, and not at each
 * opening.
 */
import AcademicItemDetailScreen from '@/academics/posts/AcademicItemDetailScreen';
import { FeedbackScreen } from '@/communication/feedback/FeedbackScreen';
import { AchievementsPlaceholderScreen } from '@/demos/AchievementsPlaceholderScreen';
import { CertificateScreen } from '@/exams/certificates/CertificateScreen';
import { iOS } from '@/platform/system';
import GuardianDetailScreen from '@/shell/profile/GuardianDetailScreen';
import GuardianScreen from '@/shell/profile/GuardianScreen';
import { SideDrawer } from '@/shell/SideDrawer';
import ImageViewerScreen from '@/shell/viewers/ImageViewerScreen';
import { showToast } from '@/ui/Notices';
import { AssignmentTeacherTabsScreenV1 } from './academics/assignments';
import { CircularStaffTabsScreenV1, CircularStudentListScreenV1 } from './academics/circulars';
import { LessonPlanTeacherTabsScreenV1 } from './academics/lessons';
import { NewsStaffListScreenV1, NewsStudentListScreenV1 } from './academics/news';
import { AcademicMenuScreenV1, ClassworkHomeworkPrincipalTabsScreenV1 } from './academics/principal';
import {
  AssignmentStudentListScreenV1,
  ClassworkStudentListScreenV1,
  HomeworkStudentListScreenV1,
  LessonPlanStudentListScreenV1,
  StudyMaterialStudentListScreenV1,
  SyllabusStudentListScreenV1,
} from './academics/student';
import { TaskStaffTabsScreenV1, TaskStudentListScreenV1 } from './academics/tasks';
import {
  ClassworkTeacherTabsScreenV1,
  HomeworkTeacherTabsScreenV1,
  HomeworkUploadScreenV1,
  StudyMaterialTeacherTabsScreenV1,
  SyllabusTeacherTabsScreenV1,
} from './academics/teacher';
import { TimetableDayScreenV1, TimetableIndexScreenV1 } from './academics/timetables';
import { StudentAttendanceCalendarScreenV1 } from './attendance/calendar';
import { LeaveTabsScreenV1, LeaveTeacherApprovalScreenV1, LeaveTypeMenuScreenV1 } from './attendance/leave';
import { LeavePrincipalApprovalScreenV1 } from './attendance/principalLeave';
import { AttendancePrincipalListScreenV1 } from './attendance/records';
import { RemarkStudentTabsScreenV1 } from './attendance/remarks';
import { QrScanScreenV1, StudentAttendanceTabsScreenV1 } from './attendance/sheets';
import { CalendarTabsScreenV1 } from './communication/calendar';
import { EventStudentListScreenV1, EventTeacherTabsScreenV1 } from './communication/events';
import { GalleryPhotosScreenV1, GalleryStudentScreenV1, GalleryTeacherTabsScreenV1 } from './communication/gallery';
import { ParentMeetingDetailScreenV1, ParentMeetingTeacherTabsScreenV1 } from './communication/meetings';
import { MessageDetailScreenV1, MessagingTabsScreenV1, SendMessageScreenV1 } from './communication/messages';
import { entranceScenes, ForgotPasswordScreenV1 } from './entrance';
import { CertificateListScreenV1 } from './exams/certificates';
import { ExamResultScreenV1, ExamStartScreenV1, ExamStudentListScreenV1 } from './exams/exams';
import { FeeCollectionReportScreenV1 } from './fees/FeeCollectionReportScreenV1';
import { DemoChartScreenV1, FeeDateWiseGraphScreenV1, FeeGraphsTabsScreenV1 } from './fees/graphs';
import { ChallanUploadScreenV1, FeeReceiptDetailScreenV1, FeeStudentTabsScreenV1 } from './fees/instalments';
import { LibraryBookDetailScreenV1, LibraryEmployeeBooksScreenV1, LibraryTabsScreenV1 } from './library/library';
import { ClassSectionTabsScreenV1 } from './office/classes';
import {
  AcademicYearListScreenV1,
  DesignationListScreenV1,
  FinancialYearListScreenV1,
  InstituteDetailScreenV1,
  InstituteListScreenV1,
  StreamDepartmentListScreenV1,
} from './office/institute';
import { PdfViewScreenV1 } from './office/PdfViewScreenV1';
import {
  AdmissionReportScreenV1,
  EmployeePrincipalListScreenV1,
  StudentInfoScreenV1,
  StudentPrincipalListScreenV1,
  StudentsPrincipalTabsScreenV1,
} from './office/people';
import { PayrollReportTabsScreenV1, PayslipScreenV1 } from './office/salaries';
import type { OlderSceneParams, OlderSceneTable } from './scenes';
import { AttendanceDashboardScreenV1 } from './shell/AttendanceDashboardScreenV1';
import { DashboardV1 } from './shell/DashboardV1';
import { DrawerMenuV1 } from './shell/DrawerMenuV1';
import { FurtherScreensScreenV1 } from './shell/further';
import { NotificationDetailScreenV1, NotificationListScreenV1, NotificationViewScreenV1 } from './shell/notifications';
import { ProfileScreenV1 } from './shell/ProfileScreenV1';
import { SettingsScreenV1 } from './shell/SettingsScreenV1';
import { t } from './texts';

/**
 * Both the dashboard and the menu call `useMoveMenu`, so they are put inside one SideDrawer: the
 * menu button of the first opens the drawer, and an entry of the second closes it.
 * `numbered={false}` leaves out the admission number, which the menu shows by default, as it does
 * beside a student's homework and in the `drawer` scene. DashboardV1 draws its own TitleBar, which
 * is why its entry in the table sets `ownHeader`.
 */
const Dashboard = () => (
  <SideDrawer menu={<DrawerMenuV1 numbered={false} />}>
    <DashboardV1 />
  </SideDrawer>
);

/** A student's homework has the menu at its side as well, but for iOS. */
const HomeworkBesideMenu = (bag: OlderSceneParams['stdhomework']) => (
  <SideDrawer menu={<DrawerMenuV1 />}>
    <HomeworkStudentListScreenV1 {...bag} />
  </SideDrawer>
);

/**
 * Fits the shared viewer to the bag of `imageview`, which holds nothing but the image. The viewer
 * hands its messages to `say`, and they come up as toasts whose button is worded from this
 * client's texts. `t` is called at each message, so the button's text is looked up afresh rather
 * than fixed when the module loads.
 */
const ImageViewerScreenV1 = ({ image }: { image: string }) => (
  <ImageViewerScreen image={image} say={(text) => showToast({ text, button: t('OK_TEXT') })} />
);

/** A page that is still empty; nothing opens it. */
const AnimatePlaceholderV1 = () => null;

/** Every scene of the earlier client. One without a screen is an error here. */
export const sceneTable: Required<OlderSceneTable> = {
  ...entranceScenes,
  Dash: { screen: Dashboard, ownHeader: true },
  forgotpassword: { title: 'forgotHeader', screen: ForgotPasswordScreenV1 },
  settings: { title: 'SettingsHeader', screen: SettingsScreenV1 },
  profile: { title: 'ProfileHeader', screen: ProfileScreenV1 },
  drawer: { screen: DrawerMenuV1 },
  animate: { screen: AnimatePlaceholderV1 },
  ach: { screen: AchievementsPlaceholderScreen, ownHeader: true },
  guardian: { screen: GuardianScreen, ownHeader: true },
  parentdetail: { screen: GuardianDetailScreen, ownHeader: true },
  imageview: { title: 'IMAGE_VIEWER_TEXT', screen: ImageViewerScreenV1 },
  homework: { title: 'HomeworkHeader', screen: HomeworkTeacherTabsScreenV1 },
  homeworkmain: { title: 'HomeworkHeader', screen: AcademicItemDetailScreen, ownHeader: true },
  upload: { screen: HomeworkUploadScreenV1 },
  stdhomework: { screen: iOS ? HomeworkStudentListScreenV1 : HomeworkBesideMenu },
  classworks: { screen: ClassworkTeacherTabsScreenV1 },
  stdclassview: { screen: ClassworkStudentListScreenV1 },
  syllabus: { screen: SyllabusTeacherTabsScreenV1 },
  stdsyllabus: { screen: SyllabusStudentListScreenV1 },
  studymaterial: { screen: StudyMaterialTeacherTabsScreenV1 },
  studymaterialstd: { screen: StudyMaterialStudentListScreenV1 },
  lesson: { screen: LessonPlanTeacherTabsScreenV1 },
  lessonstd: { screen: LessonPlanStudentListScreenV1 },
  assignment: { screen: AssignmentTeacherTabsScreenV1 },
  assignstd: { screen: AssignmentStudentListScreenV1 },
  circuler: { screen: CircularStaffTabsScreenV1 },
  circulerstd: { screen: CircularStudentListScreenV1 },
  task: { screen: TaskStaffTabsScreenV1 },
  taskstd: { screen: TaskStudentListScreenV1 },
  newsteacher: { screen: NewsStaffListScreenV1 },
  newsstudent: { screen: NewsStudentListScreenV1 },
  timetables: { screen: TimetableIndexScreenV1 },
  timetable: { screen: TimetableDayScreenV1 },
  academic: { screen: AcademicMenuScreenV1 },
  acdclasshomework: { screen: ClassworkHomeworkPrincipalTabsScreenV1 },
  fees: { screen: FeeStudentTabsScreenV1 },
  feedetail: { screen: FeeReceiptDetailScreenV1 },
  uploadchallan: { screen: ChallanUploadScreenV1 },
  feecollection: { screen: FeeCollectionReportScreenV1 },
  feeGraphs: { screen: FeeGraphsTabsScreenV1 },
  feedash: { screen: FeeDateWiseGraphScreenV1 },
  tracking: { screen: DemoChartScreenV1 },
  libstd: { screen: LibraryTabsScreenV1 },
  bookdetail: { screen: LibraryBookDetailScreenV1 },
  library: { screen: LibraryEmployeeBooksScreenV1 },
  further: { title: 'View_More', screen: FurtherScreensScreenV1 },
  payslip: { screen: PayslipScreenV1 },
  payroll: { screen: PayrollReportTabsScreenV1 },
  admInstittues: { screen: InstituteListScreenV1 },
  instdetails: { screen: InstituteDetailScreenV1 },
  acdstream: { screen: StreamDepartmentListScreenV1 },
  acddesignation: { screen: DesignationListScreenV1 },
  acdsection: { screen: ClassSectionTabsScreenV1 },
  acdyear: { screen: AcademicYearListScreenV1 },
  acdfinancial: { screen: FinancialYearListScreenV1 },
  priemployees: { screen: EmployeePrincipalListScreenV1 },
  students: { screen: StudentsPrincipalTabsScreenV1 },
  studentGraph: { screen: AdmissionReportScreenV1 },
  pristudents: { screen: StudentPrincipalListScreenV1 },
  studentInfo: { screen: StudentInfoScreenV1 },
  viewpdf: { screen: PdfViewScreenV1 },
  atendancedash: { screen: AttendanceDashboardScreenV1 },
  attendence: { screen: StudentAttendanceTabsScreenV1 },
  attendencestd: { screen: StudentAttendanceCalendarScreenV1 },
  admAttendance: { screen: AttendancePrincipalListScreenV1 },
  qrscan: { screen: QrScanScreenV1, ownHeader: true },
  leavetype: { screen: LeaveTypeMenuScreenV1 },
  leave: { screen: LeaveTabsScreenV1 },
  stdtcleave: { screen: LeaveTeacherApprovalScreenV1 },
  prileave: { screen: LeavePrincipalApprovalScreenV1 },
  studentRemark: { screen: RemarkStudentTabsScreenV1 },
  exam: { screen: ExamStudentListScreenV1 },
  attend: { screen: ExamStartScreenV1 },
  result: { screen: ExamResultScreenV1 },
  certificates: { screen: CertificateListScreenV1 },
  viewcerti: { screen: CertificateScreen },
  messaging: { screen: MessagingTabsScreenV1 },
  conversion: { title: 'CONVERSION_HEADER_TITLE', screen: MessageDetailScreenV1 },
  sends: { title: 'COMPOSE_TAB_TEXT', screen: SendMessageScreenV1 },
  feedback: { title: 'FeedBack_Header', screen: FeedbackScreen },
  calendar: { title: 'CalendarHeader', screen: CalendarTabsScreenV1 },
  events: { screen: EventTeacherTabsScreenV1 },
  stdevents: { screen: EventStudentListScreenV1 },
  imggallery: { screen: GalleryTeacherTabsScreenV1 },
  imgstudent: { screen: GalleryStudentScreenV1 },
  igmain: { screen: GalleryPhotosScreenV1 },
  pmt: { screen: ParentMeetingTeacherTabsScreenV1 },
  meetingDetails: { screen: ParentMeetingDetailScreenV1 },
  notifications: { screen: NotificationListScreenV1 },
  notificationDetail: { screen: NotificationDetailScreenV1 },
  notificationView: { screen: NotificationViewScreenV1 },
};
