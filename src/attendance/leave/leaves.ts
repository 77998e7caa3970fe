import { type Id, shownName } from '@/core/login';
import type { Period } from './days';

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

/** A kind of leave that is open to an employee. */
export interface LeaveCategoryRecord {
  LeaveCategoryRef: { id: Id; leave_category_name: string };
}

export const isPending = ({ status }: Application) => status === 'Pending';

export const personOf = (person: Person | null | undefined) => shownName(person?.first_name, person?.last_name);
