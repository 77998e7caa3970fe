import { type ChoiceFilter, filterFields } from '@/core/choices';
import type { Id } from '@/core/login';
import { pagination } from '@/core/pages';

interface Reader {
  role: string;
  InstituteID?: Id;
  academic_year_id?: Id;
  userid?: Id;
  Departments?: (Id | undefined)[];
}

/** The question for a page of what all teachers have posted: a principal asks by departments, an administrator by teacher. */
export function instituteBody(reader: Reader, pages: number, by: ChoiceFilter, more: object = {}) {
  const admin = reader.role === 'SCH_ADMIN';
  return {
    filter: { ...more, employee_id: admin ? (by.employee_id ?? '') : undefined, ...filterFields(by) },
    pagination: pagination(pages),
    query: {
      academic_year: reader.academic_year_id,
      department_id: admin ? undefined : reader.Departments,
      institute_id: reader.InstituteID,
      users_id: reader.userid,
    },
    search: '',
  };
}
