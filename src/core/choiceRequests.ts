import type { Id } from './login';
import { askPickList, type PickedList, type PickList, type Place, tells } from './pickList';
import { distinct, recordsIn } from './records';
import { fetchInstituteEmployees } from './requests';
import { withRows } from './server';
import type { Chosen } from './useCascade';

/** Where the rows of a choice come from: a request as data, or a function of its own. */
export type Source = PickList | ((place: Place, chosen: Chosen) => Promise<PickedList>);

export const askSource = (source: Source, place: Place, chosen: Chosen) =>
  typeof source === 'function' ? source(place, chosen) : askPickList(source, place);

/**
 * The rows of one request for each row chosen in an earlier step, joined in their order; one that fails costs the others
 * nothing. `about` gives the ids by which the request names its row.
 */
export const forEach =
  (step: string, about: (row: any) => Place, list: PickList) =>
  async (place: Place, chosen: Chosen): Promise<PickedList> => {
    const asked = await Promise.all(
      (chosen[step] as any[]).map((row) => askPickList(list, { ...place, ...about(row) })),
    );
    const missing = asked.find(({ rows }) => !rows);
    const rows = asked.flatMap((list) => list.rows ?? []);
    return {
      rows: missing && !rows.length ? null : rows,
      tell: (missing ?? asked.find((list) => !list.rows?.length))?.tell,
    };
  };

/** Rows that each carry a section, several of them the same one. */
const distinctSections = (rows: { SectionRef?: { id: Id } | null }[]) =>
  distinct(
    rows.flatMap(({ SectionRef }) => SectionRef ?? []),
    'id',
  );

interface DepartmentEntry {
  department_id: Id;
  DepartmentRef?: { department_name?: string } | null;
}

/** The departments of an employee, the own one last, as streams. */
export const departmentRows = (data: {
  EmployeesAdditionalDepartmentsRef?: DepartmentEntry[];
  EmployeesRef?: DepartmentEntry;
}) =>
  [...recordsIn(data.EmployeesAdditionalDepartmentsRef), data.EmployeesRef].flatMap((entry) =>
    entry?.DepartmentRef?.department_name
      ? [{ id: entry.department_id, department_name: entry.DepartmentRef.department_name }]
      : [],
  );

/** The requests that more than one part of the house asks, by what they ask for. */
export const pickLists = {
  employees: async ({ institute_id }: Place) => {
    const employees = await fetchInstituteEmployees(institute_id, 1);
    return { rows: Array.isArray(employees) ? recordsIn(employees) : null };
  },
  streams: { path: 'api/department/fetchStreamOrDepartmentsWithinEmployee/', of: 'employee_id' },
  /** The departments of a principal, by user. */
  ownStreams: {
    path: 'api/common/getOneDepartmentWithinUserID',
    form: ['academic_year_id', 'institute_id', 'user_id'],
    accepts: withRows,
    tell: tells.nothing,
    rows: (data) =>
      departmentRows({
        ...data,
        EmployeesAdditionalDepartmentsRef: recordsIn(data.EmployeesAdditionalDepartmentsRef).filter(
          ({ academic_year_id }) => academic_year_id !== null,
        ),
      }),
  },
  shifts: { path: 'api/shiftmaster/fatchShiftMaster/', of: 'institute_id' },
  classes: { path: 'api/common/getClassNameUsingStreamIdAndShiftId', form: ['shift_id', 'stream_id', 'institute_id'] },
  semesters: {
    path: 'api/common/getSemesterData',
    json: ['institute_id', 'class_id', 'shift_id', 'stream_id'],
    tell: tells.titled,
  },
  semesterSections: {
    path: 'api/common/fetchSectionwithinSemester',
    json: ['institute_id', 'class_id', 'semester_id'],
    tell: tells.titled,
  },
  batches: { path: 'api/common/getBatchWithinClass', form: ['class_id', 'institute_id'] },
  sections: {
    path: 'api/common/getSectionwithinClass',
    form: ['academic_year_id', 'class_id', 'institute_id'],
    rows: distinctSections,
  },
  subjects: {
    path: 'api/common/getSubjectwithinSection',
    form: ['academic_year_id', 'class_id', 'institute_id', 'section_id'],
  },
  /** Only the subjects that one teacher teaches there. */
  ownSubjects: {
    path: 'api/common/getSubjectwithinSection',
    form: ['academic_year_id', 'class_id', 'employee_id', 'institute_id', 'section_id'],
  },
} satisfies Record<string, Source>;

/** All departments of a principal, also those that belong to no year. */
export const allOwnStreams: PickList = { ...pickLists.ownStreams, rows: departmentRows };
