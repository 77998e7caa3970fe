import type { ChoiceLists, Source } from '@/core/choices';
import { fullName, type Id } from '@/core/login';
import { askPickList, type PickList, type Place, tells } from '@/core/pickList';
import { distinct } from '@/core/records';
import { byStatus, isOne } from '@/core/server';
import { resizedUrl } from '@/core/settings';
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
interface Telling {
  RoleValue: string;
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
  numbers?: { searches: NumberSearch[]; missing: TextKey };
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

type Row = Record<string, any>;

/** Lists that are taken whatever else the answer says. One that doesn't come shows in its field alone. */
const plain = { accepts: byStatus, tell: tells.nothing };

const reading = (name: string) => ({ label: (row: Row) => row[name], id: (row: Row) => row.id as Id });
const department = { prompt: 'PICKER_SELECT_STREAM', field: 'department_id', ...reading('department_name') } as const;
const designation = { prompt: 'SELECT_DESIGNATION', field: 'designation_id', ...reading('designation_name') } as const;
const ofClass = { prompt: 'PICKER_SELECT_CLASS', field: 'class_id', ...reading('class_name') } as const;
const semester = { prompt: 'PICKER_SELECT_SEMESTER', field: 'semester_id', ...reading('semester_name') } as const;
const section = { prompt: 'PICKER_SELECT_SECTION', field: 'section_id', ...reading('section_name') } as const;

const person = {
  label: ({ firstname, lastname }: Person) => fullName(firstname, lastname),
  id: ({ user_id }: Person) => user_id,
  about: ({ email, picture }: Person) => ({ detail: email, picture }),
};
const employee = { prompt: 'SELECT_EMPLOYEE_TEXT', field: 'employee_id', ...person } as const;
const student = { prompt: 'SELECT_STUDENT_TEXT', field: 'student_id', ...person } as const;

/** Everybody once, and nobody whom no message could reach. */
const people = (rows: Person[]) => distinct(rows, 'user_id').filter(({ user_id }) => user_id);

const photo = (name: string) => resizedUrl('150x150', 'userprofile_images', name);
const named = ({ user_id, first_name, last_name, email_id }: Row, picture?: string): Person => ({
  user_id,
  firstname: first_name ?? '',
  lastname: last_name ?? '',
  email: email_id ?? '',
  picture,
});
const employees = (data: Row | Row[]) =>
  people([data].flat().map((row) => named(row, row.employee_image ? photo(row.employee_image) : undefined)));
const students = (data: Row | Row[]) =>
  people(
    [data]
      .flat()
      .map((row) =>
        named(
          row,
          row.student_image ? photo(row.student_image) : resizedUrl('150x150', 'not_found_images', 'NoImage-user.png'),
        ),
      ),
  );

const classes: PickList = { ...plain, path: 'api/class/getClassWithinInstitute/', of: 'institute_id' };

/** To everybody of a kind, or to several people at once. */
const toGroup: RecipientWay = {
  title: 'GROUP_TEXT',
  listed: { ...plain, path: 'api/mailbox/UserType', form: [] },
  kinds: {
    select_employees: {
      steps: {
        stream: {
          ...department,
          several: true,
          from: { ...plain, path: 'api/department/getDepartmentsWithinInstitute', form: ['institute_id'] },
        },
        designation: {
          ...designation,
          several: true,
          from: {
            path: 'api/employee/fetchDesignationWithDepartmentsIdFromEmployees',
            json: ['employee_id', 'academic_year_id', 'department_id', 'institute_id'],
            rows: (rows) => distinct(rows, 'id'),
            tell: tells.nothing,
          },
        },
        employee: {
          ...employee,
          several: true,
          from: {
            ...plain,
            path: 'api/employee/getTeacherListWithDesignation',
            json: ['designation_id', 'department_id', 'institute_id', 'academic_year_id'],
            rows: employees,
          },
        },
      },
      sends: { RoleValue: 'select_employees' },
    },
    select_students: {
      steps: {
        class: { ...ofClass, several: true, from: classes },
        section: {
          ...section,
          // The sections of several classes say which class is theirs.
          label: ({ section_name, ClassRel }) => `${section_name}(${ClassRel?.class_name ?? '-'})`,
          several: true,
          from: { ...plain, path: 'api/section/classwithAllSection', json: ['class_id', 'institute_id'] },
        },
        student: {
          ...student,
          several: true,
          from: {
            ...plain,
            path: 'api/admissions/getsectionswithAllStudent',
            json: ['section_id', 'academic_year_id', 'institute_id'],
            rows: students,
          },
        },
      },
      sends: { RoleValue: 'select_students', along: { class_ids: 'class_id', section_ids: 'section_id' } },
      students: true,
    },
  },
};

const AS_STUDENT: Telling = { RoleValue: 'student', types: 'student', named: 'studentID' };
const AS_FACULTY: Telling = { RoleValue: 'faculty', types: 'faculty', named: 'TeacherID' };

/** The staff of a department, by the two requests that differ for those who teach and those who don't. */
const ofDepartment = (departments: string, staff: string): ChoiceLists<string> => ({
  stream: {
    ...department,
    from: { ...plain, path: `api/department/${departments}`, form: ['institute_id', 'user_type'] },
  },
  employee: {
    ...employee,
    from: {
      path: `api/employee/${staff}`,
      form: ['institute_id', 'department_id', 'user_type'],
      rows: employees,
      orNone: true,
      tell: tells.nothing,
    },
  },
});

/** To one person, by the place in the school. */
const toOne: RecipientWay = {
  title: 'INDIVIDUAL_TEXT',
  kinds: {
    employee: {
      name: 'Faculty',
      steps: ofDepartment('FromFacultyGetDepartment', 'AllEmployeeFromDepartmentTeachingStaff'),
      sends: AS_FACULTY,
    },
    student: {
      name: 'Student',
      steps: {
        class: { ...ofClass, from: classes },
        semester: {
          ...semester,
          shown: (chosen) => isOne(chosen.class?.semester_enable),
          from: {
            path: 'api/common/getSemesterData',
            json: ['institute_id', 'class_id'],
            also: { stream_id: '' },
            tell: tells.titled,
          },
        },
        section: {
          ...section,
          from: { ...plain, path: 'api/common/getBatchWithinClass', form: ['institute_id', 'class_id'] },
        },
        student: {
          ...student,
          from: {
            path: 'api/common/getallStudentwithinSection',
            form: ['institute_id', 'academic_year_id', 'section_id'],
            rows: students,
            orNone: true,
            tell: tells.nothing,
          },
        },
      },
      sends: AS_STUDENT,
      students: true,
    },
    nonteaching_staff: {
      name: 'Non Teaching staff',
      steps: ofDepartment('FromNonTeachingStaffGetDepartment', 'AllEmployeeFromDepartmentNonTeachingStaff'),
      sends: { ...AS_FACULTY, RoleValue: 'non_teaching' },
    },
  },
};

const search = { ...plain, orNone: true };
const anybody = {
  ...search,
  base: 'API_BASE_LIVE_URL',
  path: 'api/employee/SearchForFacultyAndStudents',
} satisfies PickList;
const byMobile = (rows: PickList['rows']): NumberSearch => ({
  prompt: 'MOBILE_NO_TEXT',
  field: 'mobileNo',
  list: { ...anybody, form: ['institute_id', 'user_type', 'mobileNo'], rows },
});
const byCode: NumberSearch = {
  prompt: 'EMPLOYEE_CODE_TEXT',
  field: 'employee_code',
  list: { ...anybody, form: ['institute_id', 'employee_code', 'user_type'], rows: employees },
};
const byRegister: NumberSearch = {
  prompt: 'GR_NO_TEXT',
  field: 'GrNo',
  list: {
    ...search,
    path: 'api/admissions/getOneStudentwithGrNo_mobile',
    form: ['institute_id', 'GrNo', 'academic_year_id'],
    rows: students,
  },
};

/** A number as it was typed. */
export interface TypedNumber extends NumberSearch {
  typed: string;
}

const number: ChoiceLists<string>[string] = {
  prompt: 'SEARCH_BY_GR_TEXT',
  field: 'number',
  label: ({ typed }: TypedNumber) => typed,
  id: ({ typed }: TypedNumber) => typed,
  from: async () => ({ rows: [] }),
};
const whoHasIt: Source = (place, { number: { list, field, typed } }) => askPickList(list, { ...place, [field]: typed });

const staffByNumber = (name: string): RecipientKind => ({
  name,
  steps: { number, employee: { ...employee, from: whoHasIt } },
  numbers: { searches: [byMobile(employees), byCode], missing: 'INSERT_EMPLOYEE_NO_OR_MOBILE' },
  sends: AS_FACULTY,
});

/** To one person, by a number. */
const byNumber: RecipientWay = {
  title: 'SEARCH_BY_GR_TEXT',
  kinds: {
    faculty: staffByNumber('Faculty'),
    student: {
      name: 'Student',
      steps: { number, student: { ...student, from: whoHasIt } },
      numbers: { searches: [byMobile(students), byRegister], missing: 'INSERT_GR_NO_OR_MOBILE_NO' },
      sends: AS_STUDENT,
      students: true,
    },
    nonteaching_staff: staffByNumber('Non Teaching staff'),
  },
};

export const staffWays = [toGroup, toOne, byNumber];

/** A teacher whom a student or a parent may choose, and that teacher's card. */
const oneTeacher = (from: Source, RoleValue: string): RecipientWay[] => [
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
              path: 'api/employee/getEmployeeWithinInstitute_mobile',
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
        sends: { RoleValue },
      },
    },
  },
];

const teacher = ({ EmployeeRef }: Row, what?: string) =>
  EmployeeRef
    ? [
        {
          user_id: EmployeeRef.user_id,
          text: [fullName(EmployeeRef.first_name, EmployeeRef.last_name), what].filter(Boolean).join(' - '),
        },
      ]
    : [];

/** The class teacher, if there is one, then whoever teaches a subject. */
export const studentWays = oneTeacher(
  (place) =>
    askPickList(
      {
        path: 'api/admissions/getStudentsAllTeacherWithinUserID',
        form: ['academic_id', 'institute_id', 'user_id'],
        rows: ({ ClassTeacher, Subjects }) => [
          ...teacher(ClassTeacher ?? {}, 'Class Teacher'),
          ...(Subjects ?? []).flatMap((row: Row | null) => teacher(row ?? {}, row?.SubjectRef?.subject_name)),
        ],
        tell: tells.nothing,
      },
      { ...place, academic_id: place.academic_year_id },
    ),
  'faculty',
);

/** Whoever works in the stream of the child. */
export const parentWays = oneTeacher(
  {
    ...plain,
    path: 'api/common/getEmpwithinDepartment/',
    of: 'stream_id',
    rows: (rows) => rows.flatMap((row: Row) => teacher({ EmployeeRef: row })),
  },
  'parent',
);
