/*
 * Offers an administrator two tabs, one to take attendance and one to correct it, each tied to its
 * own permission of the same module. The launch parameter decides for both tabs alike whether they
 * work by lecture.
 */
import type { TileScenes } from '@/core/launchParams';
import { useModulePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { StudentAttendanceAdminEditScreen } from './sheet/CorrectAttendance';
import { StudentAttendanceAdminTakeScreen } from './sheet/TakeAttendance';

/** An administrator takes the attendance of any class and corrects it, as far as the role may. */
export default function StudentAttendanceAdminTabsScreen({
  student_attendance_type,
}: TileScenes['admStudentAttendnace']) {
  const permissions = useModulePermissions('STUDENT_ATTENDANCE');
  // Just the exact text 'subject_wise' gives true; another value, or none, makes both tabs work
  // without lectures.
  const byLecture = student_attendance_type === 'subject_wise';
  return (
    <Tabs
      tabs={[
        {
          title: t('TAB_UPLOAD_TEXT'),
          permission: permissions.of('STUDENT_ATTENDANCE_Create'),
          render: () => <StudentAttendanceAdminTakeScreen byLecture={byLecture} />,
        },
        {
          title: t('TAB_VIEW_TEXT'),
          permission: permissions.of('STUDENT_ATTENDANCE_Update'),
          render: () => <StudentAttendanceAdminEditScreen byLecture={byLecture} />,
        },
      ]}
    />
  );
}
