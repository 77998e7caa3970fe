import type { TileScenes } from '@/core/launchParams';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { StudentAttendanceEditScreen } from './sheet/CorrectAttendance';
import { StudentAttendanceTakeScreen } from './sheet/TakeAttendance';

/** A teacher, or a principal, takes attendance and corrects it. */
export default function StudentAttendanceTabsScreen({ title, userid, Employee_ID, ...bag }: TileScenes['attendence']) {
  useTitleBar({ title });
  const props = { ...bag, userId: userid, EmployeeId: Employee_ID };
  return (
    <Tabs
      tabs={[
        { title: t('TAB_UPLOAD_TEXT'), render: () => <StudentAttendanceTakeScreen {...props} /> },
        { title: t('TAB_VIEW_TEXT'), render: () => <StudentAttendanceEditScreen {...props} /> },
      ]}
    />
  );
}
