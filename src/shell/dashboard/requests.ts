import type { CalendarEventRecord } from '@/core/launchParams';
import type { Id, RoleCode } from '@/core/login';
import { byStatus, recordsIn, send } from '@/core/server';
import { groupsIn } from '../notifications/notifications';
import type { DashboardFields, SiblingRecord } from './fields';

/** A parent's children; null when they can't be had. */
export async function askChildren(parentid: Id, institute_id?: Id, academic_id?: Id): Promise<SiblingRecord[] | null> {
  const answer = await send({
    path: 'api/admissions/getStudentFromParentID',
    form: { academic_id, institute_id, parentid },
    accepts: byStatus,
  });
  if (answer.outcome !== 'accepted') return null;
  return recordsIn(answer.reply.data);
}

/** The entries of an administrator's calendar, each of which comes as text; null when they can't be had. */
export async function askCalendar(fields: DashboardFields): Promise<CalendarEventRecord[] | null> {
  const { academic_year_id, instituteID: institute_id, USER_ROLES_ID: user_role_id } = fields;
  const path = 'api/schooladmindashboard/getDashboardTempData';
  const answer = await send({ path, json: { academic_year_id, institute_id, user_role_id }, accepts: byStatus });
  if (answer.outcome !== 'accepted') return null;
  const entries: string[] = answer.reply.data?.[0]?.DashboardTempRef?.tmp_cal_event ?? [];
  return entries.flatMap(readEntry);
}

/** One entry that can't be read doesn't cost the others. */
function readEntry(text: string): CalendarEventRecord[] {
  try {
    return recordsIn([JSON.parse(text)]);
  } catch {
    return [];
  }
}

/** As whom the server knows a user when it keeps notifications. Parents have none. */
export const LOGIN_TYPES: Partial<Record<RoleCode, string>> = {
  SCH_TEACHER: 'Employee',
  SECURITY_OFFICER: 'Employee',
  SCH_PRINCIPAL: 'Employee',
  SCH_STUDENT: 'Student',
  SCH_ADMIN: 'Admin',
};

/** How many notifications wait for the user; null when that can't be had. */
export async function askBadge({
  userID,
  academic_year_id,
  instituteID,
  role,
}: DashboardFields): Promise<number | null> {
  const answer = await send({
    path: 'api/notifications/list',
    form: { userId: userID, academic_year_id, institute_id: instituteID, login_type: role && LOGIN_TYPES[role] },
    accepts: byStatus,
  });
  if (answer.outcome !== 'accepted') return null;
  return groupsIn(answer.reply.data).reduce(
    (sum, { count }) => sum + (Number.parseInt(String(count ?? 0), 10) || 0),
    0,
  );
}
