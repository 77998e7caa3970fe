import { EmployeeRecords } from './EmployeeRecords';
import { StudentRecords } from './StudentRecords';

const LISTS = { EMPLOYEE: EmployeeRecords, Student: StudentRecords };

/** Where a principal reads who was there, day by day. */
export default function AttendancePrincipalListScreen({ Type }: { Type: keyof typeof LISTS }) {
  const Records = LISTS[Type];
  return Records ? <Records /> : null;
}
