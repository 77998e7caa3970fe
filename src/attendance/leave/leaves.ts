import dayjs from 'dayjs';
import { fullName, type Id } from '@/core/login';

interface Period {
  from_date: string;
  to_date: string;
}

interface Application extends Period {
  id: Id;
  created_at: string;
  no_of_days: string | number;
  /** "Pending" until somebody has decided. */
  status: string;
  DepartmentRef?: { department_name?: string } | null;
}

interface Person {
  first_name?: string;
  last_name?: string;
}

/** An employee's own leave. */
export interface LeaveApplicationRecord extends Application {
  reason: string;
  /** Why it was rejected. */
  rej_reason: string | null;
  EmployeeRef?: (Person & { employee_code?: string }) | null;
  LeaveCategoryRef?: { leave_category_name?: string } | null;
}

/** A student's leave, asked for by the student or a parent. */
export interface StudentLeaveRecord extends Application {
  reason_for_leave: string;
  StudentRef?: Person | null;
  ClassRef?: { class_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
  ShiftRef?: { shift_name?: string } | null;
  SemesterRef?: { semester_name?: string } | null;
}

export const isPending = ({ status }: Application) => status === 'Pending';

export const personOf = (person: Person | null | undefined) => fullName(person?.first_name, person?.last_name);

/** The first and the last day, as one text. */
export const duration = ({ from_date, to_date }: Period, format: string, between: string) =>
  [from_date, to_date]
    .map((date) => dayjs(date || null))
    .map((date) => (date.isValid() ? date.format(format) : '-'))
    .join(between);

/** The days of a leave that is asked for, the last one included; one date alone is one day. */
export const leaveDays = ({ from_date, to_date }: Period) =>
  from_date && to_date ? dayjs(to_date).diff(from_date, 'day') + 1 : from_date || to_date ? 1 : 0;

/** How many days of a weekday, 0 for Sunday, lie between two dates, both included. */
export function weekdaysBetween(first: string, last: string, weekday: number) {
  const start = dayjs(first);
  const ahead = (7 + weekday - start.day()) % 7;
  const days = dayjs(last).diff(start, 'day');
  return ahead > days ? 0 : Math.floor((days - ahead) / 7) + 1;
}

/** What an approval says of a leave's days. The last one isn't counted among the lessons. */
export const missed = ({ from_date, to_date }: Period) => ({
  no_of_lec: dayjs(to_date).diff(from_date, 'day'),
  sunday: weekdaysBetween(from_date, to_date, 0),
});
