import type { TextKey } from '@/i18n';
import { fullName, type Id } from './login';
import { askPickList, type PickList, type Place, tellAll } from './pickList';
import { fetchInstituteEmployees } from './requests';
import { byStatus, isOne } from './server';
import { type Chosen, type Step, useCascade } from './useCascade';

/** One choice of the chain that leads from the institute down to a subject. */
export interface Choice extends Step {
  /** The title of its chips, and what its picker says before a choice. */
  prompt: TextKey;
  /** The field under which its id is sent. */
  field: keyof Place;
  label: (row: any) => string;
  id: (row: any) => Id;
}

const own = (row: { id: Id }) => row.id;

/** The chain in its order. A screen takes the choices that it needs. */
const CHOICES = {
  employee: {
    prompt: 'SELECT_EMPLOYEE_TEXT',
    field: 'employee_id',
    label: (row) => fullName(row.first_name, row.last_name),
    id: own,
  },
  stream: { prompt: 'PICKER_SELECT_STREAM', field: 'stream_id', label: (row) => row.department_name, id: own },
  shift: { prompt: 'PICKER_SELECT_SHIFT', field: 'shift_id', label: (row) => row.shift_name, id: own },
  class: { prompt: 'PICKER_SELECT_CLASS', field: 'class_id', label: (row) => row.class_name, id: own },
  semester: { prompt: 'PICKER_SELECT_SEMESTER', field: 'semester_id', label: (row) => row.semester_name, id: own },
  section: { prompt: 'PICKER_SELECT_SECTION', field: 'section_id', label: (row) => row.section_name, id: own },
  lecture: {
    prompt: 'PICKER_SELECT_LECTURE',
    field: 'lecture',
    label: (row) => row.lecture,
    id: (row) => row.lecture,
  },
  // A lecture names its subjects itself.
  subject: {
    prompt: 'PICKER_SELECT_SUBJECT',
    field: 'subject_id',
    label: ({ SubjectRef, subject_name }) => SubjectRef?.subject_name ?? subject_name,
    id: ({ SubjectRef, subject_id }) => SubjectRef?.id ?? subject_id,
  },
  student: {
    prompt: 'SELECT_STUDENT_TEXT',
    field: 'student_id',
    label: (row) => fullName(row.first_name, row.last_name),
    id: own,
  },
} satisfies Record<string, Omit<Choice, keyof Step>>;

export type ChoiceName = keyof typeof CHOICES;

/** Where the rows of each choice come from: a request as data, or a function of its own. */
type Source = PickList | ((place: Place, chosen: Chosen) => Promise<any[] | null>);
export type ChoiceLists = { [K in ChoiceName | 'semesterSection']?: Source };

/** Rows that each carry a section, several of them the same one. */
const distinctSections = (rows: { SectionRef: { id: Id } }[]) =>
  rows.map((row) => row.SectionRef).filter((section, at, all) => all.findIndex(({ id }) => id === section.id) === at);

interface DepartmentEntry {
  department_id: Id;
  DepartmentRef?: { department_name?: string } | null;
}

/** The departments of an employee, the own one last, as streams. */
export const departmentRows = (data: {
  EmployeesAdditionalDepartmentsRef?: DepartmentEntry[];
  EmployeesRef?: DepartmentEntry;
}) =>
  [...(data.EmployeesAdditionalDepartmentsRef ?? []), data.EmployeesRef].flatMap((entry) =>
    entry?.DepartmentRef?.department_name
      ? [{ id: entry.department_id, department_name: entry.DepartmentRef.department_name }]
      : [],
  );

/** The requests of the chain, by what they ask for. */
export const pickLists = {
  employees: async ({ institute_id }: Place) => {
    const employees = await fetchInstituteEmployees(institute_id, 1);
    return Array.isArray(employees) ? employees : null;
  },
  streams: { path: 'api/department/fetchStreamOrDepartmentsWithinEmployee/', of: 'employee_id' },
  /** The departments of a principal, by user. */
  ownStreams: {
    path: 'api/common/getOneDepartmentWithinUserID',
    form: ['academic_year_id', 'institute_id', 'user_id'],
    accepts: byStatus,
    tell: () => {},
    rows: (data) =>
      departmentRows({
        ...data,
        EmployeesAdditionalDepartmentsRef: data.EmployeesAdditionalDepartmentsRef?.filter(
          ({ academic_year_id }: { academic_year_id: Id | null }) => academic_year_id !== null,
        ),
      }),
  },
  shifts: { path: 'api/shiftmaster/fatchShiftMaster/', of: 'institute_id' },
  classes: { path: 'api/common/getClassNameUsingStreamIdAndShiftId', form: ['shift_id', 'stream_id', 'institute_id'] },
  semesters: {
    path: 'api/common/getSemesterData',
    json: ['institute_id', 'class_id', 'shift_id', 'stream_id'],
    tell: tellAll,
  },
  semesterSections: {
    path: 'api/common/fetchSectionwithinSemester',
    json: ['institute_id', 'class_id', 'semester_id'],
    tell: tellAll,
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
  /** The same, asked for a teacher who has been chosen. */
  subjectsOfTeacher: {
    path: 'api/common/getSubjectwithinSection',
    form: ['academic_year_id', 'class_id', 'institute_id', 'section_id', 'employee_id'],
  },
  /** The same for the one who posts to them. */
  taughtSubjects: {
    path: 'api/lessonplanning/getSubjectwithinSection',
    form: ['employee_id', 'class_id', 'section_id', 'academic_year_id', 'institute_id'],
  },
} satisfies Record<string, Source>;

const ofTeacher = { stream: pickLists.streams, shift: pickLists.shifts, class: pickLists.classes };

/** The chains of the three kinds of staff that narrow a list: a teacher's own classes, all classes, those of a chosen teacher. */
export const teacherChoices: ChoiceLists = { ...ofTeacher, section: pickLists.batches, subject: pickLists.ownSubjects };
export const principalChoices: ChoiceLists = { ...ofTeacher, section: pickLists.sections, subject: pickLists.subjects };
/** A principal's own departments in place of those of the employee. */
export const headChoices: ChoiceLists = { ...principalChoices, stream: pickLists.ownStreams };
export const adminChoices: ChoiceLists = {
  ...principalChoices,
  employee: pickLists.employees,
  subject: { path: pickLists.subjects.path, json: pickLists.subjects.form },
};

const ask = (source: Source, place: Place, chosen: Chosen) =>
  typeof source === 'function' ? source(place, chosen) : askPickList(source, place);

/** Only a class that is taught in semesters has any to choose from. */
const hasSemesters = (chosen: Chosen) => isOne(chosen.class?.semester_enable);

/** The ids of what is chosen, beside those of the screen. */
const placeOf = (chosen: Chosen, place: Place): Place => ({
  ...place,
  ...Object.fromEntries(
    Object.entries(CHOICES)
      .filter(([name]) => chosen[name])
      .map(([name, { field, id }]) => [field, id(chosen[name])]),
  ),
});

/**
 * The chain of choices from stream down to subject, for the chips of a list and the pickers of a form.
 * `lists` says which choices there are and where their rows come from, `place` whose screen it is.
 */
export function useChoices(lists: ChoiceLists, place: Place) {
  const sources: ChoiceLists = lists.class && !lists.semester ? { ...lists, semester: pickLists.semesters } : lists;
  const choices = (Object.keys(CHOICES) as ChoiceName[])
    .filter((name) => sources[name])
    .map(
      (name): Choice => ({
        ...CHOICES[name],
        ...('prompt' in sources[name]! && { prompt: sources[name].prompt }),
        name,
        shown: name === 'semester' ? hasSemesters : undefined,
        load: (chosen) =>
          ask(
            name === 'section' && hasSemesters(chosen)
              ? (sources.semesterSection ?? pickLists.semesterSections)
              : sources[name]!,
            placeOf(chosen, place),
            chosen,
          ),
      }),
    );
  const cascade = useCascade(choices);
  return {
    ...cascade,
    /** The ids of the choices made, and whether the class has semesters. */
    filter: { ...placeOf(cascade.chosen, {}), semesters: hasSemesters(cascade.chosen) },
  };
}

export type Choices = ReturnType<typeof useChoices>;
export type ChoiceFilter = Choices['filter'];

/** Nothing chosen: the filter that a list starts with. */
export const NO_FILTER: ChoiceFilter = { semesters: false };

/**
 * The choices as most lists send them, `none` for what isn't made. The semester travels only for a class that has them,
 * and an unchosen one is null there.
 */
export const filterFields = (by: ChoiceFilter, none: '' | null = '') => ({
  department_id: by.stream_id ?? none,
  shift_id: by.shift_id ?? none,
  class_id: by.class_id ?? none,
  section_id: by.section_id ?? none,
  subject_id: by.subject_id ?? none,
  semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
});
