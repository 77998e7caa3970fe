import type { SceneTable } from '@/core/scenes';
import type { RemarkBag } from './remarks/RemarkStudentTabsScreen';
import type { RemarkFormBag } from './remarks/RemarkUploadScreen';
import type { AttendanceBag } from './StudentAttendanceTabsScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    attendence: AttendanceBag;
    admStudentAttendnace: AttendanceBag;
    studentRemark: RemarkBag;
    studentRemarkUpload: RemarkFormBag;
  }
}

export const attendanceScenes: SceneTable = {
  attendence: { load: () => import('./StudentAttendanceTabsScreen') },
  admStudentAttendnace: { load: () => import('./StudentAttendanceAdminTabsScreen') },
  studentRemark: { load: () => import('./remarks/RemarkStudentTabsScreen') },
  studentRemarkUpload: { title: 'Student_REMARK', load: () => import('./remarks/RemarkUploadScreen') },
};
