import type { Id } from '@/core/login';

/** What there is to say of an employee's days beside their status, under the server's names. */
export interface EntryDetails {
  leave_category_id: Id | null;
  date: string | null;
  /** The last day. */
  date1: string | null;
  time: string | null;
}

/** An employee's attendance as it is entered by hand. */
export interface EmployeeAttendanceEntry extends EntryDetails {
  department_id?: Id;
  employee_id?: Id;
  status?: EntryStatus;
  out_time: null;
  device_master_id: null;
  institute_id?: Id;
  academic_year_id?: Id;
  shift_id?: Id;
  type: 'manual';
}

/** What each status asks. The server knows a status by this name. */
const ASKED = {
  Present: ['date', 'date1', 'time'],
  Absent: ['date'],
  'Half-Day': ['date', 'time'],
  Leave: ['leave_category_id', 'date', 'date1'],
} satisfies Record<string, (keyof EntryDetails)[]>;

export type EntryStatus = keyof typeof ASKED;
export const STATUSES = Object.keys(ASKED) as EntryStatus[];

export const asks = (status: EntryStatus | undefined, detail: string) =>
  !!status && (ASKED[status] as string[]).includes(detail);

/** What a status doesn't ask is forgotten: it is still empty when the next one asks for it again. */
export const forgottenBy = (status: EntryStatus): Partial<EntryDetails> =>
  Object.fromEntries(
    Object.values(ASKED)
      .flat()
      .filter((detail) => !asks(status, detail))
      .map((detail) => [detail, null]),
  );
