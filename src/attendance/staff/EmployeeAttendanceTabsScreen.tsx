/*
 * Sets the employee entry form beside the student attendance tabs. Only the employee tab names a
 * permission here, and the launch parameters decide whether there is a second tab.
 */
import { allOwnStreams } from '@/core/choiceRequests';
import type { TileScenes } from '@/core/launchParams';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { type Tab, Tabs } from '@/ui/Tabs';
import StudentAttendanceTabsScreen from '../StudentAttendanceTabsScreen';
import { EntryForm } from './EntryForm';

export const EmployeeAttendanceEntryScreen = () => <EntryForm streams={allOwnStreams} />;

/** A principal enters the attendance of employees; that of a college's students stands beside it. */
export default function EmployeeAttendanceTabsScreen(bag: TileScenes['empAtt']) {
  const permissions = usePermissions('EMPLOYEE_ATTENDANCE');
  const employees: Tab = {
    title: t('TAB_EMPLOYEEATTENDANCE_TEXT'),
    permission: permissions.of('EMPLOYEE_ATTENDANCE_Create'),
    render: () => <EmployeeAttendanceEntryScreen />,
  };
  const students: Tab = {
    title: t('TAB_STUDENTATTENDANCE_TEXT'),
    // The launch parameters are passed on whole, as the student tabs are opened with the same
    // ones.
    render: () => <StudentAttendanceTabsScreen {...bag} />,
  };
  // The comparison is exact: 'College' or a missing type gives the employee tab alone.
  return <Tabs tabs={bag.Institute_type === 'college' ? [employees, students] : [employees]} />;
}
