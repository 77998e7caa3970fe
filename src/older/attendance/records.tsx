import { EmployeeRecords } from '@/attendance/records/EmployeeRecords';
import { StudentRecords } from '@/attendance/records/StudentRecords';
import type { OlderSceneParams } from '../scenes';

/** Where a principal reads who was there, day by day. */
export const AttendancePrincipalListScreenV1 = ({ Type }: OlderSceneParams['admAttendance']) =>
  Type === 'Student' ? <StudentRecords path="v1/studentattendance/fetchAll" /> : <EmployeeRecords />;
