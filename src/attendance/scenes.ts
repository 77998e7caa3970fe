import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneTable } from '@/core/scenes';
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
import RemarkStudentTabsScreen from './remarks/RemarkStudentTabsScreen';
import type { RemarkFormBag } from './remarks/RemarkUploadScreen';
import RemarkUploadScreen from './remarks/RemarkUploadScreen';
import StudentAttendanceReportTabsScreen from './reports/StudentAttendanceReportTabsScreen';
import StudentAttendanceAdminTabsScreen from './StudentAttendanceAdminTabsScreen';
import StudentAttendanceTabsScreen from './StudentAttendanceTabsScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    studentRemarkUpload: RemarkFormBag;
    leave: LeaveBag;
    stdtcleave: TeacherBag & { typeofUser: 'student' };
  }
}

export const attendanceScenes: SceneTable = {
  attendence: { screen: StudentAttendanceTabsScreen },
  admStudentAttendnace: { screen: StudentAttendanceAdminTabsScreen },
  attendencestd: { screen: StudentAttendanceCalendarScreen },
  pri_attendance: { screen: StudentAttendanceReportTabsScreen },
  studentRemark: { screen: RemarkStudentTabsScreen },
  studentRemarkUpload: { title: 'Student_REMARK', screen: RemarkUploadScreen },
  leavetype: { screen: LeaveTypeMenuScreen },
  leave: { screen: LeaveTabsScreen },
  stdtcleave: { screen: LeaveTeacherApprovalScreen },
  prileave: { screen: LeavePrincipalApprovalScreen },
  adminLeave: { screen: LeaveAdminApprovalScreen },
};

export const attendanceFurther: FurtherScreen[] = [
  {
    title: 'Student_REMARK',
    opens: 'studentRemarkUpload',
    roles: ['SCH_TEACHER'],
    bag: ['streamid', 'shiftID', 'Institute_ID', 'userID', 'academic_year_id'],
  },
];
