import type { TileScenes } from '@/core/launchParams';
import { useModulePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { StudentAttendanceAdminEditScreen } from './sheet/CorrectAttendance';
import { StudentAttendanceAdminTakeScreen } from './sheet/TakeAttendance';

type Props = TileScenes['admStudentAttendnace'];

/** An administrator takes the attendance of any class and corrects it, as far as the role may. */
export default function StudentAttendanceAdminTabsScreen({ title, userid, Employee_ID, ...bag }: Props) {
  useTitleBar({ title });
  const permissions = useModulePermissions({ keyword: 'STUDENT_ATTENDANCE', ...bag });
  const props = { ...bag, userId: userid };
  return (
    <Tabs
      tabs={[
        {
          title: t('TAB_UPLOAD_TEXT'),
          permission: permissions.of('STUDENT_ATTENDANCE_Create'),
          render: () => <StudentAttendanceAdminTakeScreen {...props} />,
        },
        {
          title: t('TAB_VIEW_TEXT'),
          permission: permissions.of('STUDENT_ATTENDANCE_Update'),
          render: () => <StudentAttendanceAdminEditScreen {...props} />,
        },
      ]}
    />
  );
}
