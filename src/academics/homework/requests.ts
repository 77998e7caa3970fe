/*
 * Turns a staff screen's props into the body of a view-count request made as an employee.
 */
import type { Id } from '@/core/login';
import { countsBody } from '@/core/pages';

/**
 * The names change on the way out: `academic_year_id` is sent as `academic_year`, and the whole
 * `Departments` list goes under `department_id`.
 */
interface Staff {
  instituteID?: Id;
  academic_year_id?: Id;
  userId?: Id;
  Departments?: (Id | undefined)[];
  EmployeeId?: Id;
}

/** Asks who has seen a teacher's own items. */
export const employeeCounts = ({ instituteID, academic_year_id, userId, Departments, EmployeeId }: Staff) =>
  countsBody('Employee', {
    institute_id: instituteID,
    academic_year: academic_year_id,
    users_id: userId,
    department_id: Departments,
    employee_id: EmployeeId,
  });
