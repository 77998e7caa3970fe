import type { Source } from '@/core/choiceRequests';
import { type ChoiceLists, usualChoices } from '@/core/choices';
import { fullName, type Id } from '@/core/login';
import { askPickList, type PickList, type Place, tells } from '@/core/pickList';
import { distinct } from '@/core/records';
import { byStatus, withRows } from '@/core/server';
import type { Chosen } from '@/core/useCascade';
import type { TextKey } from '@/i18n';

declare module '@/core/pickList' {
  interface Place {
    designation_id?: Id;
    academic_id?: Id;
    /** The kind of the recipients. */
    user_type?: Id;
    /** What was typed to find somebody, and what it may be. */
    number?: Id;
    mobileNo?: Id;
    employee_code?: Id;
    GrNo?: Id;
  }
}

/** Somebody to write to, whichever list named them. */
export interface Person {
  user_id: Id;
  firstname: string;
  lastname: string;
  email: string;
  picture?: string;
}

/** What the message form is told of those who were chosen, beside who they are. */
export interface Telling {
  RoleValue?: string;
  types?: string;
  /** One person's id also goes under this name. */
  named?: 'studentID' | 'TeacherID';
  /** The ids of what was chosen on the way to them, each list as one text. */
  along?: { [field: string]: keyof Place };
}

/** A number by which a kind of people can be found, and the request that does it. */
export interface NumberSearch {
  prompt: TextKey;
  field: 'mobileNo' | 'employee_code' | 'GrNo';
  list: PickList;
}

/** A kind of recipients. */
export interface RecipientKind {
  /** What it is called among its sisters, unless the server names them. */
  name?: string;
  /** The choices that lead to them in their order; the last one is the people themselves. */
  steps: ChoiceLists<string>;
  /** Their first choice, `number`, is typed: one of these. Where none is, a text asks for one. */
  numbers?: { searches: NumberSearch[]; missing: TextKey; say?: (text: string) => void };
  sends: Telling;
  students?: boolean;
}

/** A way to choose somebody: first among its kinds, if there are several, then along the steps of that kind. */
export interface RecipientWay {
  title?: TextKey;
  /** The kinds as the server lists them. One that isn't among `kinds` is a group that gets the message as a whole. */
  listed?: PickList;
  /** By what the server takes as their `user_type`. */
  kinds: Record<string, RecipientKind>;
}

export type Row = Record<string, any>;

/** Lists that are taken whatever else the answer says. One that doesn't come shows in its field alone. */
export const plain = { accepts: withRows, tell: tells.nothing };

/** A number that the server refuses is one that nobody has. */
export const orNobody = { accepts: byStatus, orNone: byStatus };

export const department = { ...usualChoices.stream, field: 'department_id' } as const;
export const designation = {
  prompt: 'SELECT_DESIGNATION',
  field: 'designation_id',
  label: (row: Row) => row.designation_name,
} as const;
export const { class: ofClass, semester, section } = usualChoices;

const person = {
  label: ({ firstname, lastname }: Person) => fullName(firstname, lastname),
  id: ({ user_id }: Person) => user_id,
  about: ({ email, picture }: Person) => ({ detail: email, picture }),
};
export const employee = { prompt: 'SELECT_EMPLOYEE_TEXT', field: 'employee_id', ...person } as const;
export const student = { prompt: 'SELECT_STUDENT_TEXT', field: 'student_id', ...person } as const;

/** Everybody once, and nobody whom no message could reach. */
const people = (rows: Person[]) => distinct(rows, 'user_id').filter(({ user_id }) => user_id);

/** Those whom a list of employees or students names, each with the photo that it has of them. */
export const peopleIn = (photoOf: (row: Row) => string | undefined) => (data: Row | Row[]) =>
  people(
    [data].flat().map((row) => ({
      user_id: row.user_id,
      firstname: row.first_name ?? '',
      lastname: row.last_name ?? '',
      email: row.email_id ?? '',
      picture: photoOf(row),
    })),
  );

/** A number as it was typed. */
export interface TypedNumber extends NumberSearch {
  typed: string;
}

export const number: ChoiceLists<string>[string] = {
  prompt: 'SEARCH_BY_GR_TEXT',
  field: 'number',
  label: ({ typed }: TypedNumber) => typed,
  id: ({ typed }: TypedNumber) => typed,
  from: async () => ({ rows: [] }),
};
export const whoHasIt = (place: Place, { number: { list, field, typed } }: Chosen) =>
  askPickList(list, { ...place, [field]: typed });

/** A teacher whom a student or a parent may choose, and that teacher's card. */
export const oneTeacher = (from: Source, path: string, sends: Telling): RecipientWay[] => [
  {
    kinds: {
      teacher: {
        steps: {
          teacher: {
            prompt: 'SELECT_EMPLOYEE_TEXT',
            field: 'user_id',
            label: ({ text }) => text,
            id: ({ user_id }) => user_id,
            from,
          },
          card: {
            ...employee,
            from: {
              ...plain,
              path,
              form: ['institute_id', 'user_id'],
              rows: (cards: Row[]) =>
                people(
                  cards.map(({ id, firstname, lastname, email, profile_image }) => ({
                    user_id: id,
                    firstname: firstname ?? '',
                    lastname: lastname ?? '',
                    email: email ?? '',
                    picture: profile_image || undefined,
                  })),
                ),
            },
          },
        },
        sends,
      },
    },
  },
];

export const teacher = ({ EmployeeRef }: Row, what?: string) =>
  EmployeeRef
    ? [
        {
          user_id: EmployeeRef.user_id,
          text: [fullName(EmployeeRef.first_name, EmployeeRef.last_name), what].filter(Boolean).join(' - '),
        },
      ]
    : [];

/** The class teacher, if there is one, then whoever teaches a subject. */
export const teachersOfClass = ({ ClassTeacher, Subjects }: Row) => [
  ...teacher(ClassTeacher ?? {}, 'Class Teacher'),
  ...(Subjects ?? []).flatMap((row: Row | null) => teacher(row ?? {}, row?.SubjectRef?.subject_name)),
];
