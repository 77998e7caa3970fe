import type { SiblingRecord } from '@/core/child';
import type { Id, RoleCode } from '@/core/login';
import { recordsIn } from '@/core/records';
import { byStatus, send } from '@/core/server';
import { groupsIn } from '../notifications/notifications';
import type { DashboardFields } from './fields';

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
