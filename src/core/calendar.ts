import type { CalendarEventRecord } from './launchParams';
import { academicYearOf, readLogin } from './login';
import { needed } from './needed';
import { recordsIn } from './records';
import { withRows } from './server';

/** The school's events and holidays as its administrators see them. */
export async function askCalendar(): Promise<CalendarEventRecord[]> {
  const user = (await readLogin())?.data;
  const { data } = await needed({
    path: 'api/schooladmindashboard/getDashboardTempData',
    json: {
      academic_year_id: user && academicYearOf(user),
      institute_id: user?.institute_id,
      user_role_id: user?.user_roles_id,
    },
    accepts: withRows,
  });
  return recordsIn(recordsIn(data)[0]?.DashboardTempRef?.tmp_cal_event).flatMap(readEntry);
}

/** Each entry comes as text. One that can't be read doesn't cost the others. */
function readEntry(text: string): CalendarEventRecord[] {
  try {
    return recordsIn([JSON.parse(text)]);
  } catch {
    return [];
  }
}
