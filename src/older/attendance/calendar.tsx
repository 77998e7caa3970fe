import { AttendanceCalendar } from '@/attendance/calendar/StudentAttendanceCalendarScreen';
import { recordsIn } from '@/core/records';
import { hasRows } from '../answers';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';

/** A student's own attendance. */
export const StudentAttendanceCalendarScreenV1 = ({ studentID, Institute_ID }: Partial<TileLaunchParams>) => (
  <AttendanceCalendar
    path={paths.Attendance_api}
    form={(year) => ({ students_id: studentID, institute_id: Institute_ID, currnt_year: year })}
    accepts={hasRows}
    read={({ holidays, ...month }) => ({
      ...month,
      holidays: recordsIn(holidays).map((holiday) => ({ ...holiday, date: holiday.start_date })),
    })}
  />
);
