import type { TextKey } from '@/i18n';
import { fullName, type Id } from './login';
import { askPickList, type PickedList, type PickList, type Place, tells } from './pickList';
import { distinct, recordsIn } from './records';
import { fetchInstituteEmployees } from './requests';
import { knowsSemesters } from './semesters';
import { byStatus, isOne } from './server';
import { type Chosen, type Step, useCascade } from './useCascade';

/** How a choice reads, on the screen and in a request. */
interface Reading {
  /** The title of its chips, and what its picker says before a choice. */
  prompt: TextKey;
  /** The field under which its id is sent; a list of ids where several rows can be ticked. */
  field: keyof Place;
  label: (row: any) => string;
  id: (row: any) => Id;
}

const own = (row: { id: Id }) => row.id;
const nameOf = (row: { first_name?: string; last_name?: string }) => fullName(row.first_name, row.last_name);

/** The choices that most screens know. */
const USUAL = {
  employee: { prompt: 'SELECT_EMPLOYEE_TEXT', field: 'employee_id', label: nameOf, id: own },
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
  student: { prompt: 'SELECT_STUDENT_TEXT', field: 'student_id', label: nameOf, id: own },
} satisfies Record<string, Reading>;

type Usual = keyof typeof USUAL;

/** Where the rows of a choice come from: a request as data, or a function of its own. */
export type Source = PickList | ((place: Place, chosen: Chosen) => Promise<PickedList>);

export const askSource = (source: Source, place: Place, chosen: Chosen) =>
  typeof source === 'function' ? source(place, chosen) : askPickList(source, place);

/** What tells people of one name apart. */
export interface About {
  detail?: string;
  /** The address of a photo. */
  picture?: string;
}

interface Described {
  from: Source;
  /** Several rows can be ticked: the choice is a list of rows. */
  several?: boolean;
  /** Their list isn't done with before one is ticked. */
  needed?: boolean;
  /** What their field says of them, where the names in a row don't do. */
  summary?: (rows: any[]) => string;
  /** What its rows show beside their name, where they are people. */
  about?: (row: any) => About;
  /** How the chosen row reads in its field, where that is less than in the list. */
  short?: (row: any) => string;
  shown?: (chosen: Chosen) => boolean;
  /** The sections of a class that is taught in semesters, where they don't come from the usual list. */
  inSemester?: Source;
}

/**
 * The choices of a screen in their order. A usual one may be said by its source alone; a module's own says how it reads,
 * and declares its field in `Place`.
 */
export type ChoiceLists<N extends string = Usual> = {
  [K in N]?: K extends Usual ? Source | (Described & Partial<Reading>) : Described & Reading;
};

/** The same choices, some of which ask with other words, unless they have their own. */
export const prompted = (lists: ChoiceLists, prompts: { [K in Usual]?: TextKey }): ChoiceLists =>
  Object.fromEntries(
    Object.entries(lists).map(([name, list]) => {
      const prompt = prompts[name as Usual];
      return [name, prompt ? { prompt, ...('from' in list ? list : { from: list }) } : list];
    }),
  );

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
    return { rows: Array.isArray(employees) ? employees : null };
  },
  streams: { path: 'api/department/fetchStreamOrDepartmentsWithinEmployee/', of: 'employee_id' },
  /** The departments of a principal, by user. */
  ownStreams: {
    path: 'api/common/getOneDepartmentWithinUserID',
    form: ['academic_year_id', 'institute_id', 'user_id'],
    accepts: byStatus,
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

const ofTeacher = { stream: pickLists.streams, shift: pickLists.shifts, class: pickLists.classes };

/** The chains of the three kinds of staff that narrow a list: a teacher's own classes, all classes, those of a chosen teacher. */
export const teacherChoices = {
  ...ofTeacher,
  section: pickLists.batches,
  subject: pickLists.ownSubjects,
} satisfies ChoiceLists;
export const principalChoices = {
  ...ofTeacher,
  section: pickLists.sections,
  subject: pickLists.subjects,
} satisfies ChoiceLists;
/** A principal's own departments in place of those of the employee. */
export const headChoices = { ...principalChoices, stream: pickLists.ownStreams } satisfies ChoiceLists;
export const adminChoices = {
  employee: pickLists.employees,
  ...principalChoices,
  subject: { path: pickLists.subjects.path, json: pickLists.subjects.form },
} satisfies ChoiceLists;

/** Only a class that is taught in semesters has any to choose from. */
const hasSemesters = (chosen: Chosen) => isOne(chosen.class?.semester_enable);

/**
 * The rows of one request for each row chosen in an earlier step, joined in their order. `about` gives the ids by which the
 * request names its row.
 */
export const forEach =
  (step: string, about: (row: any) => Place, list: PickList) =>
  async (place: Place, chosen: Chosen): Promise<PickedList> => {
    const asked = await Promise.all(
      (chosen[step] as any[]).map((row) => askPickList(list, { ...place, ...about(row) })),
    );
    const missing = asked.find(({ rows }) => !rows);
    return {
      rows: missing ? null : asked.flatMap(({ rows }) => rows!),
      tell: (missing ?? asked.find(({ rows }) => !rows?.length))?.tell,
    };
  };

export interface Choice extends Step, Reading, Pick<Described, 'several' | 'needed' | 'summary' | 'about' | 'short'> {}

/** The steps of a screen's chain; a class brings its semesters along. */
function stepsOf(lists: ChoiceLists<string>, place: Place): Choice[] {
  const entries = Object.entries(lists).flatMap(([name, list]): [string, Source | (Described & Partial<Reading>)][] =>
    !list
      ? []
      : name === 'class' && knowsSemesters() && !('semester' in lists)
        ? [
            [name, list],
            ['semester', pickLists.semesters],
          ]
        : [[name, list]],
  );
  const choices: Choice[] = entries.map(([name, list]) => {
    const described: Described & Partial<Reading> = 'from' in list ? list : { from: list };
    const { from, inSemester = pickLists.semesterSections, ...more } = described;
    const reading = { ...USUAL[name as Usual], ...more };
    return {
      ...(name === 'semester' && { shown: hasSemesters }),
      ...reading,
      // A row that lacks its name, as that of a subject which is gone, reads as in a list.
      label: (row) => String(reading.label(row) ?? '').trim() || '-',
      name,
      load: (chosen) => {
        const source = name === 'section' && chosen.semester ? inSemester : from;
        return askSource(source, placeOf(choices, chosen, place), chosen);
      },
    };
  });
  return choices;
}

/** The ids of what is chosen, beside those of the screen. */
const placeOf = (choices: Choice[], chosen: Chosen, place: Place): Place => ({
  ...place,
  ...Object.fromEntries(
    choices
      .filter(({ name }) => chosen[name] !== undefined)
      .map(({ name, field, id, several }) => [field, several ? chosen[name].map(id) : id(chosen[name])]),
  ),
});

/**
 * The chain of choices from stream down to subject, for the chips of a list and the pickers of a form.
 * `lists` says which choices there are and where their rows come from, `place` whose screen it is, `made` the rows with which
 * it opens.
 */
export function useChoices<N extends string>(lists: ChoiceLists<N>, place: Place, made?: Chosen) {
  const choices = stepsOf(lists as ChoiceLists<string>, place);
  const cascade = useCascade(choices, made);
  return {
    ...cascade,
    /** The ids of the choices made, and whether the class has semesters. */
    filter: { ...placeOf(choices, cascade.chosen, {}), semesters: hasSemesters(cascade.chosen) },
    /** What a choice is called, "" before it is made. */
    nameOf: (name: N | 'semester') =>
      [cascade.chosen[name] ?? []]
        .flat()
        .map((row) => choices.find((choice) => choice.name === name)!.label(row))
        .join(', '),
  };
}

export type Choices = Omit<ReturnType<typeof useChoices>, 'nameOf'>;
export type ChoiceFilter = Choices['filter'];

/** Nothing chosen: the filter that a list starts with. */
export const NO_FILTER: ChoiceFilter = { semesters: false };

/**
 * The choices as most lists send them, "" for what isn't made. The semester travels only for a class that has them, and an
 * unchosen one is null there.
 */
export const filterFields = (by: ChoiceFilter) => ({
  class_id: by.class_id ?? '',
  department_id: by.stream_id ?? '',
  section_id: by.section_id ?? '',
  shift_id: by.shift_id ?? '',
  subject_id: by.subject_id ?? '',
  semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
});
