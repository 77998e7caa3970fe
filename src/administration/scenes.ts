/*
 * Registers the administration screens under their scene keys and declares what each scene must be
 * given when it is opened. The module declaration adds the parameter types to the shared
 * SceneParams, the table binds keys to components, and the last list adds an entry that leads
 * principals to the admission report.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneLaunchParams } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import type { IdCardViewParams } from './idCard/card';
import { IdCardGenerateScreen, IdCardPlaceholderScreen, IdCardPreviewScreen } from './idCard/IdCardScreens';
import AcademicMenuScreen from './institute/AcademicMenuScreen';
import type { AcademicBag } from './institute/academicMenu';
import { ClassSectionTabsScreen } from './institute/ClassSectionTabsScreen';
import { type InstituteBag, InstituteDetailScreen, InstituteListScreen } from './institute/InstituteScreens';
import {
  AcademicYearListScreen,
  DesignationListScreen,
  FinancialYearListScreen,
  StreamDepartmentListScreen,
} from './institute/SetupLists';
import { OnlineAdmissionScreen } from './OnlineAdmissionScreen';
import { AdmissionReportScreen } from './students/AdmissionReportScreen';
import { type StudentInfoBag, StudentInfoScreen } from './students/StudentInfoScreen';
import { StudentListingScreen } from './students/StudentListingScreen';
import { UserLogScreen } from './userLog/UserLogScreen';

/**
 * Used twice: as a type, to pick the parameters of admissionReport, and as a value, for the bag of
 * the entry at the end. `as const` keeps the four names as literals; as a plain string[] they
 * could not serve as keys for Pick.
 */
const ofReport = ['Institute_ID', 'academic_year_id', 'USER_ROLES_ID', 'Departments'] as const;

/**
 * Merges with the interface of the core module, so these keys are typed wherever that module is
 * used. It only concerns types: a scene gets its screen from the table below, and both places must
 * spell the key alike.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    acdstream: AcademicBag;
    acddesignation: AcademicBag;
    acdsection: AcademicBag;
    acdyear: AcademicBag;
    acdfinancial: AcademicBag;
    acdclasshomework: AcademicBag;
    lessonacd: AcademicBag;
    acdsyllabus: AcademicBag;
    acdAssignment: AcademicBag;
    acdNotes: AcademicBag;
    admClassworkTabs: AcademicBag;
    admLessons: AcademicBag;
    admSyllabus: AcademicBag;
    admAssignments: AcademicBag;
    admNotes: AcademicBag;
    instdetails: InstituteBag;
    studentInfo: StudentInfoBag;
    /**
     * Comes to title, Institute_ID, academic_year_id, USER_ROLES_ID and Departments, each typed as
     * in SceneLaunchParams.
     */
    admissionReport: Pick<SceneLaunchParams, 'title' | (typeof ofReport)[number]>;
    viewIDCard: IdCardViewParams;
    idCardPlaceholder: { title: string };
  }
}

/**
 * `satisfies` checks the entries against SceneTable yet keeps the exact keys in the type, which an
 * annotation would widen. The spelling of a key such as admInstittues or onilneAdmission is part
 * of the contract, as scenes are found by it.
 */
export const administrationScenes = {
  academic: { screen: AcademicMenuScreen },
  acdstream: { screen: StreamDepartmentListScreen },
  acddesignation: { screen: DesignationListScreen },
  acdsection: { screen: ClassSectionTabsScreen },
  acdyear: { screen: AcademicYearListScreen },
  acdfinancial: { screen: FinancialYearListScreen },

  admInstittues: { screen: InstituteListScreen },
  instdetails: { screen: InstituteDetailScreen },

  studentlisting: { screen: StudentListingScreen },
  studentInfo: { screen: StudentInfoScreen },
  admissionReport: { screen: AdmissionReportScreen },

  generateIDCard: { screen: IdCardGenerateScreen },
  viewIDCard: { title: 'GenerateIDCardHeader', screen: IdCardPreviewScreen },
  idCardPlaceholder: { screen: IdCardPlaceholderScreen },

  userLog: { screen: UserLogScreen },
  onilneAdmission: { title: 'Online_ADMISSION', screen: OnlineAdmissionScreen },
} satisfies SceneTable;

/**
 * opens has to name a scene registered above, and bag lists the values that its parameters need
 * besides the title.
 */
export const administrationFurther: FurtherScreen[] = [
  { title: 'Total_Students', opens: 'admissionReport', roles: ['SCH_PRINCIPAL'], bag: ofReport },
];
