import { askPage, pagination } from '@/core/pages';
import type { Reply } from '@/core/server';
import { filterFields, NO_FILTER } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import type { AcademicItemRecord } from './items';

interface Manner<Row> {
  /** Makes a row out of what the server sends. */
  read?: (row: any, reply: Reply) => Row;
  /** What the question is narrowed by beside the choices. */
  filter?: object;
  /** Milliseconds until it is first asked. */
  delay?: number;
}

/** What all teachers have posted: a principal asks by departments, an administrator by teacher. */
export function useInstitutePosts<Row = AcademicItemRecord>(path: string, { read, filter, delay }: Manner<Row> = {}) {
  const { role, academic_year_id, departments, institute_id, user_id } = useWhose();
  const admin = role === 'SCH_ADMIN';
  return usePagedList(
    (pages, by) => {
      const json = {
        filter: { ...filter, employee_id: admin ? (by.employee_id ?? '') : undefined, ...filterFields(by) },
        pagination: pagination(pages),
        query: {
          academic_year: academic_year_id,
          department_id: admin ? undefined : departments,
          institute_id,
          users_id: user_id,
        },
        search: '',
      };
      return askPage<Row>({ path, json }, { read });
    },
    NO_FILTER,
    { delay },
  );
}
