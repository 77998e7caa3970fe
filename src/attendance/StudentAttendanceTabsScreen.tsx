import type { Id } from '@/core/login';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { StudentAttendanceEditScreen } from './sheet/CorrectAttendance';
import type { AttendanceProps } from './sheet/staff';
import { StudentAttendanceTakeScreen } from './sheet/TakeAttendance';

/** The launch parameters of the scenes in which attendance is kept. */
export interface AttendanceBag extends Omit<AttendanceProps, 'userId' | 'EmployeeId'> {
  title: string;
  userid?: Id;
  Employee_ID?: Id;
}

/** A teacher, or a principal, takes attendance and corrects it. */
export default function StudentAttendanceTabsScreen({ title, userid, Employee_ID, ...bag }: AttendanceBag) {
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
