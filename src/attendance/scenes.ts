import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneTable } from '@/core/scenes';
import StudentAttendanceCalendarScreen from './calendar/StudentAttendanceCalendarScreen';
import RemarkStudentTabsScreen from './remarks/RemarkStudentTabsScreen';
import type { RemarkFormBag } from './remarks/RemarkUploadScreen';
import RemarkUploadScreen from './remarks/RemarkUploadScreen';
import StudentAttendanceReportTabsScreen from './reports/StudentAttendanceReportTabsScreen';
import StudentAttendanceAdminTabsScreen from './StudentAttendanceAdminTabsScreen';
import StudentAttendanceTabsScreen from './StudentAttendanceTabsScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    studentRemarkUpload: RemarkFormBag;
  }
}

export const attendanceScenes: SceneTable = {
  attendence: { screen: StudentAttendanceTabsScreen },
  admStudentAttendnace: { screen: StudentAttendanceAdminTabsScreen },
  attendencestd: { screen: StudentAttendanceCalendarScreen },
  pri_attendance: { screen: StudentAttendanceReportTabsScreen },
  studentRemark: { screen: RemarkStudentTabsScreen },
  studentRemarkUpload: { title: 'Student_REMARK', screen: RemarkUploadScreen },
};

export const attendanceFurther: FurtherScreen[] = [
  {
    title: 'Student_REMARK',
    opens: 'studentRemarkUpload',
    roles: ['SCH_TEACHER'],
    bag: ['streamid', 'shiftID', 'Institute_ID', 'userID', 'academic_year_id'],
  },
];
