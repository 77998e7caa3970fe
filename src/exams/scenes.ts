/*
 * Joins the exam screens to the rest of the app. The table examScenes ties each scene name to its
 * screen, the merged SceneParams say what some of these scenes must be opened with, and
 * examsFurther lists the entries that lead in from outside, by role. A scene name has to be
 * spelled alike in all three, so a new scene usually means a change in more than one of them.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneLaunchParams } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import { CertificateListScreen } from './certificates/CertificateListScreen';
import { CertificateScreen } from './certificates/CertificateScreen';
import type { CertificateBag } from './certificates/certificates';
import { ExamResultScreen } from './online/ExamResultScreen';
import { ExamStartScreen } from './online/ExamStartScreen';
import { ExamStudentListScreen } from './online/ExamStudentListScreen';
import type { ExamBag } from './online/exams';
import { CceConsolidatedReportScreen } from './reports/CceConsolidatedReportScreen';
import { CceSubjectReportScreen } from './reports/CceSubjectReportScreen';
import { ExamWiseReportScreen } from './reports/ExamWiseReportScreen';
import { ReportCardStudentScreen } from './reports/ReportCardStudentScreen';
import { ReportCentreMenuScreen } from './reports/ReportCentreMenuScreen';
import { type MarksBag, StudentMarksReportScreen } from './reports/StudentMarksReportScreen';
import { StudentProgressReportScreen } from './reports/StudentProgressReportScreen';
import { SubjectWiseReportScreen } from './reports/SubjectWiseReportScreen';
import { ExamScheduleAdminListScreen, ExamScheduleStudentListScreen } from './schedules/ExamScheduleLists';
import { ExamTimetableScreen } from './schedules/ExamTimetableScreen';
import type { ExamTimetableBag } from './schedules/schedules';

/**
 * Serves twice: as the bag of the CCE entry at the end and as the source of the type below.
 * Without "as const" the names would widen to string and the type could not pick them.
 */
const ofReport = ['Role', 'academic_year_id', 'USER_ROLES_ID', 'userID', 'Employee_ID', 'Institute_ID'] as const;
/**
 * Adding a name to ofReport widens this type as well; the title is added by hand, since it isn't
 * part of that list.
 */
type ReportBag = Pick<SceneLaunchParams, 'title' | (typeof ofReport)[number]>;

/**
 * Merged into the SceneParams of the core, so the types of these scenes live beside the screens
 * and the core needs no import from here.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    attend: ExamBag;
    examSchedules: Pick<SceneLaunchParams, 'title' | 'Institute_ID' | 'academic_year_id' | 'USER_ROLES_ID'>;
    examtimetable: ExamTimetableBag;
    viewcerti: CertificateBag;
    /**
     * Opened from two places, the exam-wise list and the report card of a student; both must fill
     * the whole MarksBag, apart from the optional StudentID.
     */
    selectStudentReport: MarksBag;
    examwiseReport: ReportBag;
    subwiseReport: ReportBag;
    /**
     * No title is passed, because the table below gives this scene a fixed one. The institute goes
     * along under two names, Institute_ID from the bag and InstituteID.
     */
    studentProgressReport: Omit<ReportBag, 'title'> & { InstituteID?: SceneLaunchParams['Institute_ID'] };
    ccesubwise: ReportBag;
    cceconsolidated: ReportBag;
  }
}

/**
 * "satisfies" checks the entries against SceneTable but keeps the exact scene names in the type,
 * which a plain annotation would lose.
 */
export const examScenes = {
  exam: { screen: ExamStudentListScreen },
  attend: { screen: ExamStartScreen },
  result: { screen: ExamResultScreen },

  examtable: { screen: ExamScheduleStudentListScreen },
  examSchedules: { screen: ExamScheduleAdminListScreen },
  examtimetable: { screen: ExamTimetableScreen },

  certificates: { screen: CertificateListScreen },
  viewcerti: { screen: CertificateScreen },

  studentManualExam: { screen: ReportCardStudentScreen },
  selectStudentReport: { screen: StudentMarksReportScreen },
  manExam: { screen: ReportCentreMenuScreen },
  examwiseReport: { screen: ExamWiseReportScreen },
  subwiseReport: { screen: SubjectWiseReportScreen },
  studentProgressReport: { title: 'STUDENTPROGRESSREPORT', screen: StudentProgressReportScreen },
  ccesubwise: { screen: CceSubjectReportScreen },
  cceconsolidated: { screen: CceConsolidatedReportScreen },
} satisfies SceneTable;

/**
 * The same title can stand for different scenes: EXAM_TIMETABLE opens examtable for a student, but
 * examSchedules for a teacher, principal or administrator. The roles of those two entries don't
 * overlap, so one role gets one of them. The bag names the launch values that an entry calls for.
 */
export const examsFurther: FurtherScreen[] = [
  { title: 'ManuallExamHeader', opens: 'manExam', roles: ['SCH_ADMIN'] },
  { title: 'EXAM_TIMETABLE', opens: 'examtable', roles: ['SCH_STUDENT'], bag: ['userID'] },
  {
    title: 'EXAM_TIMETABLE',
    opens: 'examSchedules',
    roles: ['SCH_TEACHER', 'SCH_PRINCIPAL', 'SCH_ADMIN'],
    bag: ['Institute_ID', 'academic_year_id', 'USER_ROLES_ID'],
  },
  { title: 'CCE_SUBJECTWISEREPORT', opens: 'ccesubwise', roles: ['SCH_PRINCIPAL', 'SCH_ADMIN'], bag: ofReport },
];
