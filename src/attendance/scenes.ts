/*
 * Registers the attendance screens with the rest of the app. One table ties scene names to
 * components, a type declaration fixes the parameters that some of these scenes take, and a list
 * describes further entries that open a scene for certain roles. The three are joined by the scene
 * names, so renaming a scene means changing it in each of them.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import { type SceneLaunchParams, sets } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import ArrivalDepartureTabsScreen from './arrivals/ArrivalDepartureTabsScreen';
import PickupScanScreen from './arrivals/PickupScanScreen';
import QrScanScreen from './arrivals/QrScanScreen';
import StudentAttendanceCalendarScreen from './calendar/StudentAttendanceCalendarScreen';
import {
  LeaveAdminApprovalScreen,
  LeavePrincipalApprovalScreen,
  LeaveTeacherApprovalScreen,
} from './leave/LeaveApprovalScreens';
import type { LeaveBag } from './leave/LeaveTabsScreen';
import LeaveTabsScreen from './leave/LeaveTabsScreen';
import type { TeacherBag } from './leave/LeaveTypeMenuScreen';
import LeaveTypeMenuScreen from './leave/LeaveTypeMenuScreen';
import AttendancePrincipalListScreen from './records/AttendancePrincipalListScreen';
import RemarkStudentTabsScreen from './remarks/RemarkStudentTabsScreen';
import type { RemarkFormBag } from './remarks/RemarkUploadScreen';
import RemarkUploadScreen from './remarks/RemarkUploadScreen';
import StudentAttendanceReportTabsScreen from './reports/StudentAttendanceReportTabsScreen';
import StudentAttendanceAdminTabsScreen from './StudentAttendanceAdminTabsScreen';
import StudentAttendanceTabsScreen from './StudentAttendanceTabsScreen';
import EmployeeAttendanceAdminEntryScreen from './staff/EmployeeAttendanceAdminEntryScreen';
import EmployeeAttendanceReportScreen from './staff/EmployeeAttendanceReportScreen';
import EmployeeAttendanceTabsScreen from './staff/EmployeeAttendanceTabsScreen';

/**
 * The same list serves as the bag at run time and as the source of StaffBag, so a name added here
 * reaches both. as const keeps the names as literal types; as plain strings they could not be used
 * to pick properties.
 */
const ofStaff = [...sets.staff, 'Departments'] as const;
/**
 * Pick accepts only keys of SceneLaunchParams, so a misspelt name in ofStaff fails to compile
 * here.
 */
type StaffBag = Pick<SceneLaunchParams, (typeof ofStaff)[number]>;

/**
 * Merges these entries into the SceneParams of the scenes module. The imports above make this file
 * a module, which is what turns the block into an addition and not a new declaration of
 * '@/core/scenes'.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    studentRemarkUpload: RemarkFormBag;
    qrscan: { title: string };
    arrivalDeparture: StaffBag;
    employeeAttendanceReport: StaffBag;
    /**
     * Type tells the two uses of this scene apart. The fixed values in attendanceFurther supply it
     * and must keep this spelling, capitals included.
     */
    attendanceRecords: StaffBag & { Type: 'EMPLOYEE' | 'Student' };
    leave: LeaveBag;
    stdtcleave: TeacherBag & { typeofUser: 'student' };
  }
}

/**
 * The keys are used letter for letter by opens and SceneParams, so odd spellings have to stay the
 * same everywhere. satisfies checks the table against SceneTable but keeps the exact keys in its
 * type.
 */
export const attendanceScenes = {
  attendence: { screen: StudentAttendanceTabsScreen },
  admStudentAttendnace: { screen: StudentAttendanceAdminTabsScreen },
  attendencestd: { screen: StudentAttendanceCalendarScreen },
  pri_attendance: { screen: StudentAttendanceReportTabsScreen },
  empAtt: { screen: EmployeeAttendanceTabsScreen },
  admEmpAttendance: { screen: EmployeeAttendanceAdminEntryScreen },
  employeeAttendanceReport: { screen: EmployeeAttendanceReportScreen },
  attendanceRecords: { screen: AttendancePrincipalListScreen },
  arrivalDeparture: { screen: ArrivalDepartureTabsScreen },
  pickeup: { screen: PickupScanScreen },
  qrscan: { screen: QrScanScreen, ownHeader: true },
  studentRemark: { screen: RemarkStudentTabsScreen },
  studentRemarkUpload: { title: 'Student_REMARK', screen: RemarkUploadScreen },
  leavetype: { screen: LeaveTypeMenuScreen },
  leave: { screen: LeaveTabsScreen },
  stdtcleave: { screen: LeaveTeacherApprovalScreen },
  prileave: { screen: LeavePrincipalApprovalScreen },
  adminLeave: { screen: LeaveAdminApprovalScreen },
} satisfies SceneTable;

/**
 * bag lists the names of values to pass on, while fixed holds values that are written here. Both
 * attendance lists open attendanceRecords and differ only in their title and in Type.
 */
export const attendanceFurther: FurtherScreen[] = [
  {
    title: 'Student_REMARK',
    opens: 'studentRemarkUpload',
    roles: ['SCH_TEACHER'],
    bag: ['streamid', 'shiftID', 'Institute_ID', 'userID', 'academic_year_id'],
  },
  { title: 'ARRIVALDEPART', opens: 'arrivalDeparture', roles: ['SCH_TEACHER', 'SCH_ADMIN'], bag: ofStaff },
  {
    title: 'EMPLOYEE_ATTENDANCE_LIST',
    opens: 'attendanceRecords',
    roles: ['SCH_PRINCIPAL'],
    bag: ofStaff,
    fixed: { Type: 'EMPLOYEE' },
  },
  {
    title: 'STUDENT_ATTENDANCE_LIST',
    opens: 'attendanceRecords',
    roles: ['SCH_PRINCIPAL'],
    bag: ofStaff,
    fixed: { Type: 'Student' },
  },
  {
    title: 'EMPLOYEE_ATTENDANCE_REPORT',
    opens: 'employeeAttendanceReport',
    roles: ['SCH_PRINCIPAL', 'SCH_ADMIN'],
    bag: ofStaff,
  },
];
