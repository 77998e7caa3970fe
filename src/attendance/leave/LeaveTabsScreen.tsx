import type { TileScenes } from '@/core/launchParams';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { LeaveApplyScreen } from './LeaveApplyScreen';
import { LeaveHistoryScreen } from './LeaveHistoryScreen';
import type { TeacherBag } from './LeaveTypeMenuScreen';

/** A tile hands over a student, the menu of a teacher the teacher. */
export type LeaveBag = TileScenes['leave'] & Partial<TeacherBag> & { leavetakerindex?: 0 };

/** Where people ask for leave, and see what became of it. */
export default function LeaveTabsScreen({ typeofUser, leavestd }: LeaveBag) {
  const permissions = usePermissions(typeofUser === 'Student' ? 'STUDENT_LEAVE' : 'EMPLOYEE_LEAVE');
  const may = (action: string) => permissions.of(`EMPLOYEE_LEAVE_${action}`, `STUDENT_LEAVE_${action}`);
  const ofStudent = leavestd === 1;
  return (
    <Tabs
      tabs={[
        {
          title: t('LEAVE_UPLOAD_TEXT'),
          permission: may('Create'),
          render: () => <LeaveApplyScreen ofStudent={ofStudent} />,
        },
        {
          title: t('LEAVE_VIEW_TEXT'),
          permission: may('Show'),
          render: () => <LeaveHistoryScreen ofStudent={ofStudent} />,
        },
      ]}
    />
  );
}
