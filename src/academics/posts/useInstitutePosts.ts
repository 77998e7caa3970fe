import { type ChoiceFilter, filterFields } from '@/core/choices';
import { pagination } from '@/core/pages';
import type { Whose } from '@/core/whose';

/** The question for a page of what all teachers have posted: a principal asks by departments, an administrator by teacher. */
export function instituteBody(whose: Whose, pages: number, by: ChoiceFilter, more: object = {}) {
  const admin = whose.role === 'SCH_ADMIN';
  return {
    filter: { ...more, employee_id: admin ? (by.employee_id ?? '') : undefined, ...filterFields(by) },
    pagination: pagination(pages),
    query: {
      academic_year: whose.academic_year_id,
      department_id: admin ? undefined : whose.departments,
      institute_id: whose.institute_id,
      users_id: whose.user_id,
    },
    search: '',
  };
}
