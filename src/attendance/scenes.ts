import type { SceneTable } from '@/core/scenes';
import type { RemarkFormBag } from './remarks/RemarkUploadScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    studentRemarkUpload: RemarkFormBag;
  }
}

export const attendanceScenes: SceneTable = {
  attendence: { load: () => import('./StudentAttendanceTabsScreen') },
  admStudentAttendnace: { load: () => import('./StudentAttendanceAdminTabsScreen') },
  attendencestd: { load: () => import('./calendar/StudentAttendanceCalendarScreen') },
  pri_attendance: { load: () => import('./reports/StudentAttendanceReportTabsScreen') },
  studentRemark: { load: () => import('./remarks/RemarkStudentTabsScreen') },
  studentRemarkUpload: { title: 'Student_REMARK', load: () => import('./remarks/RemarkUploadScreen') },
};
