import { type TextKey, t } from '@/i18n';
import type { Source } from './choiceRequests';
import { fullName, type Id } from './login';
import type { Place } from './pickList';
import type { Chosen } from './useCascade';

/** How a choice reads, on the screen and in a request. */
export interface Reading {
  /** The title of its chips, and what its picker says before a choice. */
  prompt: TextKey;
  /** The field under which its id is sent; a list of ids where several rows can be ticked. */
  field: keyof Place;
  label: (row: any) => string;
  /** `row.id` unless it says otherwise. */
  id?: (row: any) => Id;
}

const nameOf = (row: { first_name?: string; last_name?: string }) => fullName(row.first_name, row.last_name);

/** The choices that most screens know. */
export const usualChoices = {
  employee: { prompt: 'SELECT_EMPLOYEE_TEXT', field: 'employee_id', label: nameOf },
  stream: { prompt: 'PICKER_SELECT_STREAM', field: 'stream_id', label: (row) => row.department_name },
  shift: { prompt: 'PICKER_SELECT_SHIFT', field: 'shift_id', label: (row) => row.shift_name },
  class: { prompt: 'PICKER_SELECT_CLASS', field: 'class_id', label: (row) => row.class_name },
  semester: { prompt: 'PICKER_SELECT_SEMESTER', field: 'semester_id', label: (row) => row.semester_name },
  section: { prompt: 'PICKER_SELECT_SECTION', field: 'section_id', label: (row) => row.section_name },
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
  student: { prompt: 'SELECT_STUDENT_TEXT', field: 'student_id', label: nameOf },
} satisfies Record<string, Reading>;

export type UsualChoice = keyof typeof usualChoices;

/** What tells people of one name apart. */
export interface About {
  detail?: string;
  /** The address of a photo. */
  picture?: string;
}

/** A student's roll number, where the list knows it. */
export const rollNumber = ({ roll_number }: { roll_number?: Id | null }): About => ({
  detail: roll_number ? `${t('ATTENDANCE_ROLLNO_TEXT')} : ${roll_number}` : undefined,
});

export interface Described {
  from: Source;
  /** Several rows can be ticked: the choice is a list of rows. */
  several?: boolean;
  /** Their list isn't done with before one is ticked. */
  needed?: boolean;
  /** What their field says of them, where the names in a row don't do. */
  summary?: (rows: any[]) => string;
  /** What the list shows of its people beside their name. */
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
export type ChoiceLists<N extends string = UsualChoice> = {
  [K in N]?: K extends UsualChoice ? Source | (Described & Partial<Reading>) : Described & Reading;
};

/** The same choices, some of which ask with other words, unless they have their own. */
export const prompted = (lists: ChoiceLists, prompts: { [K in UsualChoice]?: TextKey }): ChoiceLists =>
  Object.fromEntries(
    Object.entries(lists).map(([name, list]) => {
      const prompt = prompts[name as UsualChoice];
      return [name, prompt ? { prompt, ...('from' in list ? list : { from: list }) } : list];
    }),
  );
