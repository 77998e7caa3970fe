/*
 * Ties the names of the academic scenes to the screen components that show them, and adds the
 * parameter types for scenes that get theirs here. The two halves work at different times: the
 * interface members exist only for the type checker, while the table is a value built when the
 * module loads. Code elsewhere opens a scene by its name, as `openItem` does with
 * `academyDetails`, and the parameters reach the screen as its props, as in
 * `SyllabusAdminUploadScreen`. A name must therefore agree in the table, in `SceneParams` and in
 * the calls that open it.
 */
import type { SceneTable } from '@/core/scenes';
import { iOS } from '@/platform/system';
import AssignmentDetailScreen from './assignments/AssignmentDetailScreen';
import { AssignmentAdminUploadScreen, AssignmentTeacherTabsScreen } from './assignments/AssignmentForms';
import {
  AssignmentAdminListScreen,
  AssignmentPrincipalListScreen,
  AssignmentStudentListScreen,
} from './assignments/AssignmentLists';
import type { AssignmentDetailParams } from './assignments/assignments';
import { CircularPlainListScreen } from './circulars/CircularStaffLists';
import { CircularStaffTabsScreen } from './circulars/CircularStaffTabsScreen';
import { CircularStudentListScreen } from './circulars/CircularStudentListScreen';
import { CircularPrincipalUploadScreen } from './circulars/CircularUploadScreens';
import { ClassworkStudentListScreen, HomeworkStudentListScreen } from './homework/StudentWorkList';
import WorkAdminTabsScreen from './homework/WorkAdminTabsScreen';
import WorkPrincipalTabsScreen from './homework/WorkPrincipalTabsScreen';
import { ClassworkTeacherTabsScreen, HomeworkTeacherTabsScreen } from './homework/WorkTeacherTabsScreen';
import { LessonPlanAdminUploadScreen, LessonPlanTeacherTabsScreen } from './lessons/LessonForms';
import {
  LessonPlanAdminListScreen,
  LessonPlanPrincipalListScreen,
  LessonPlanStudentListScreen,
} from './lessons/LessonLists';
import { NewsStaffListScreen, NewsStudentListScreen } from './news/NewsLists';
import { NewsPublishScreen } from './news/NewsPublishScreen';
import { StudyMaterialAdminUploadScreen, StudyMaterialTeacherTabsScreen } from './notes/NoteForms';
import {
  StudyMaterialAdminListScreen,
  StudyMaterialPrincipalListScreen,
  StudyMaterialStudentListScreen,
} from './notes/NoteLists';
import AcademicAttachmentDetailScreen from './posts/AcademicAttachmentDetailScreen';
import type { AcademicDetailParams } from './posts/AcademicItemDetailScreen';
import AcademicItemDetailScreen from './posts/AcademicItemDetailScreen';
import { SyllabusAdminUploadScreen, SyllabusTeacherTabsScreen } from './syllabus/SyllabusForms';
import {
  SyllabusAdminListScreen,
  SyllabusPrincipalListScreen,
  SyllabusStudentListScreen,
} from './syllabus/SyllabusLists';
import { TaskPlainUploadScreen } from './tasks/TaskForm';
import { TaskStudentListScreen } from './tasks/TaskList';
import TaskStaffTabsScreen from './tasks/TaskStaffTabsScreen';
import { TimetableDayScreen, TimetableViewScreen } from './timetables/TimetableDays';
import { TimetableIndexScreen, TimetableListScreen } from './timetables/TimetableLists';
import { TimetableMenuScreen, TimetableStudentMenuScreen } from './timetables/TimetableMenus';
import type { ChosenTimetable, TimetableBag } from './timetables/timetables';

/**
 * Merges these members into the `SceneParams` interface of the scenes module instead of declaring
 * a new one. A member repeated here with a different type would not compile. The types on the
 * right that index `SceneParams` itself rely on members such as `admSyllabus` that are declared
 * elsewhere, so renaming one there breaks its alias here.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    /**
     * An administrator's upload scene takes the same parameters as its list because `useFreshList`
     * hands them back: after a post it opens the list with `{ ...launch, title: t(title) }`. A
     * syllabus form launched with the parameters of `admSyllabus` can thus reopen that list with
     * everything it was given, only the title being set anew. Giving an upload scene a shape of
     * its own would break that return trip.
     */
    admSyllabusUpload: SceneParams['admSyllabus'];
    admNotesUpload: SceneParams['admNotes'];
    admLessonUpload: SceneParams['admLessons'];
    admAssignmentUpload: SceneParams['admAssignments'];
    assignmentDetails: AssignmentDetailParams;
    taskPlainUpload: SceneParams['task'];
    circularList: SceneParams['circuler'];
    circularPrincipal: SceneParams['circuler'];
    newsPublish: SceneParams['newsteacher'];
    timeTablesList: TimetableBag;
    timeTableView: ChosenTimetable;
    timetables: TimetableBag;
    timetable: ChosenTimetable;
    timetableStudentMenu: TimetableBag;
    examtable: TimetableBag;
    /**
     * `openItem` fills these from `itemDetails`, the header and the semester, and spreads the
     * extras of the kind last, so those win. The header is translated text, not a key: `kindOf`
     * compares it with `t(key)`, takes "Notes" for study material, and gives undefined for a
     * header that it doesn't know, for which `rowsOf` falls back to subject and submission date.
     */
    academyDetails: AcademicDetailParams;
    academyAttachments: AcademicDetailParams;
  }
}

/**
 * `satisfies` checks the entries against `SceneTable` yet keeps the exact names in the type, which
 * an annotation would widen. Names are used as strings elsewhere: `useFreshList` accepts just
 * `admSyllabus`, `admNotes`, `admLessons` and `admAssignments`, so renaming one of these means
 * changing its union too. The `drawer` flag of `stdhomework` is worked out once at load: false on
 * iOS, true on other platforms.
 */
export const academicScenes = {
  homework: { screen: HomeworkTeacherTabsScreen },
  classworks: { screen: ClassworkTeacherTabsScreen },
  stdhomework: { screen: HomeworkStudentListScreen, drawer: !iOS },
  stdclassview: { screen: ClassworkStudentListScreen },
  acdclasshomework: { screen: WorkPrincipalTabsScreen },
  admClassworkTabs: { screen: WorkAdminTabsScreen },

  syllabus: { screen: SyllabusTeacherTabsScreen },
  stdsyllabus: { screen: SyllabusStudentListScreen },
  acdsyllabus: { screen: SyllabusPrincipalListScreen },
  admSyllabus: { screen: SyllabusAdminListScreen },
  admSyllabusUpload: { screen: SyllabusAdminUploadScreen },

  studymaterial: { screen: StudyMaterialTeacherTabsScreen },
  studymaterialstd: { screen: StudyMaterialStudentListScreen },
  acdNotes: { screen: StudyMaterialPrincipalListScreen },
  admNotes: { screen: StudyMaterialAdminListScreen },
  admNotesUpload: { screen: StudyMaterialAdminUploadScreen },

  lesson: { screen: LessonPlanTeacherTabsScreen },
  lessonstd: { screen: LessonPlanStudentListScreen },
  lessonacd: { screen: LessonPlanPrincipalListScreen },
  admLessons: { screen: LessonPlanAdminListScreen },
  admLessonUpload: { screen: LessonPlanAdminUploadScreen },

  assignment: { screen: AssignmentTeacherTabsScreen },
  assignstd: { screen: AssignmentStudentListScreen },
  acdAssignment: { screen: AssignmentPrincipalListScreen },
  admAssignments: { screen: AssignmentAdminListScreen },
  admAssignmentUpload: { screen: AssignmentAdminUploadScreen },
  assignmentDetails: { screen: AssignmentDetailScreen },

  task: { screen: TaskStaffTabsScreen },
  taskstd: { screen: TaskStudentListScreen },
  taskPlainUpload: { screen: TaskPlainUploadScreen },

  circuler: { screen: CircularStaffTabsScreen },
  circulerstd: { screen: CircularStudentListScreen },
  circularList: { screen: CircularPlainListScreen },
  circularPrincipal: { title: 'CircularHeader', screen: CircularPrincipalUploadScreen },

  newsteacher: { screen: NewsStaffListScreen },
  newsstudent: { screen: NewsStudentListScreen },
  newsPublish: { screen: NewsPublishScreen },
  timeTableManagement: { screen: TimetableMenuScreen },
  timeTablesList: { screen: TimetableListScreen },
  timeTableView: { screen: TimetableViewScreen },
  // Earlier screens, to which no door leads.
  timetables: { screen: TimetableIndexScreen },
  timetable: { screen: TimetableDayScreen },
  timetableStudentMenu: { screen: TimetableStudentMenuScreen },

  academyAttachments: { screen: AcademicAttachmentDetailScreen },
  academyDetails: { screen: AcademicItemDetailScreen, ownHeader: true },
} satisfies SceneTable;
