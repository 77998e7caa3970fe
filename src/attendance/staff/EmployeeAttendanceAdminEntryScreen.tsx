/*
 * Puts the manual entry form behind the create permission, and hands it streams looked up by
 * institute.
 */
import { type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import { useModulePermissions } from '@/core/usePermissions';
import { Gate } from '@/ui/Tabs';
import { EntryForm } from './EntryForm';

/**
 * `EntryForm` takes its streams from outside, so the request made with `institute_id` here decides
 * whose employees can be chosen.
 */
const streams: PickList = {
  path: 'api/department/getStreamAndDepartmentsWithinInstitute/',
  of: 'institute_id',
  accepts: withRows,
  tell: tells.nothing,
};

/** An administrator enters the attendance of any employee of the institute. */
export default function EmployeeAttendanceAdminEntryScreen() {
  const permissions = useModulePermissions('EMPLOYEE_ATTENDANCE');
  return (
    <Gate permission={permissions.of('EMPLOYEE_ATTENDANCE_Create')} render={() => <EntryForm streams={streams} />} />
  );
}
