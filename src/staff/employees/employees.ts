/*
 * Describes an employee as the server sends one, and gives lists of employees and departments what
 * they need to tell their entries apart and to load.
 */
import type { Id } from '@/core/login';
import { type PickList, tells } from '@/core/pickList';

/**
 * Only `id` is sure to be there. Names, references and the rest may be missing or null, so whoever
 * shows them needs a fallback.
 */
export interface EmployeeRecord {
  id: Id;
  first_name?: string | null;
  last_name?: string | null;
  employee_code?: string | null;
  employee_image?: string | null;
  mobile_no?: string | null;
  email_id?: string | null;
  department_id?: Id | null;
  designation_id?: Id | null;
  DepartmentRef?: { department_name?: string } | null;
  DesignationRef?: { designation_name?: string } | null;
}

/** What tells employees of one name apart. */
export const emailOf = ({ email_id }: EmployeeRecord) => ({ detail: email_id ?? '' });

/** Every department of the institute. */
export const allDepartments: PickList = {
  path: 'api/common/getAllDepartmentWithinInstitute/',
  of: 'institute_id',
  tell: tells.error,
};
