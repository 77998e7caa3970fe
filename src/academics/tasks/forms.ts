import { type ChoiceFilter, type ChoiceLists, departmentRows, pickLists, type Source } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { byStatus, type Request } from '@/core/server';
import type { Chosen } from '@/core/useCascade';
import type { Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';

declare module '@/core/pickList' {
  interface Place {
    /** Whether a task is for staff or for students. */
    user_type?: Id;
    department_id?: Id;
  }
}

/** What every request for a new task says, whoever it is for. */
export interface NewTask {
  uploaded_by?: Id;
  institute_id?: Id;
  task_name: string;
  user_type?: Id;
  priority_id?: Id;
  task_date: string;
  status_id?: Id;
  notification: string;
  task_description: string;
  academic_year_id?: Id;
  task_no: number;
}

const kinds: { id: string; text: TextKey }[] = [
  { id: 'Employee', text: 'LISTITEM_EMPLOYEE_TEXT' },
  { id: 'Student', text: 'LISTITEM_STUDENT_TEXT' },
];
const forStaff = ({ kind }: Chosen) => kind?.id === 'Employee';
const forStudents = ({ kind }: Chosen) => kind?.id === 'Student';

const loose = (list: PickList): PickList => ({ ...list, accepts: byStatus, tell: tells.failures });

/** Thirty names must find room in the field of those who have been ticked. */
const firstNames = (people: { first_name: string }[]) => people.map(({ first_name }) => first_name).join(', ');

type Step = 'kind' | 'stream' | 'employee' | 'shift' | 'class' | 'section' | 'student';

interface Lists {
  streams: PickList;
  classes?: PickList;
  students: Source;
}

/** The choices that lead to some teachers of a stream, or to some students of a section. */
const people = ({ streams, classes = pickLists.classes, students }: Lists): ChoiceLists<Step> => ({
  kind: {
    from: async () => ({ rows: kinds }),
    prompt: 'SELECT_USER_TYPE',
    field: 'user_type',
    label: ({ text }) => t(text),
    id: ({ id }) => id,
  },
  stream: { from: streams, field: 'department_id', shown: forStaff },
  employee: {
    from: loose({
      path: 'api/employee/AllEmployeeFromDepartmentTeachingStaff',
      form: ['department_id', 'institute_id'],
    }),
    several: true,
    summary: firstNames,
    shown: forStaff,
  },
  shift: { from: loose(pickLists.shifts), shown: forStudents },
  class: { from: loose(classes), shown: forStudents },
  section: { from: loose(pickLists.batches), shown: forStudents },
  student: { from: students, several: true, summary: firstNames, shown: forStudents },
});

/** All that tells the forms apart in which tasks are given. */
export interface TaskForm {
  people: ChoiceLists<Step>;
  /** Whether each year counts its tasks anew. */
  countsByYear: boolean;
  request: (task: NewTask, ids: ChoiceFilter, whose: Whose) => Request;
}

const ofSection = loose({
  path: 'api/common/getallStudentwithinSection',
  form: ['institute_id', 'academic_year_id', 'section_id'],
});

/** Where a task goes; what doesn't apply is said to be `none`. */
const placeOf = (ids: ChoiceFilter, none: null | '') => ({
  department_id: ids.department_id ?? none,
  shift_id: ids.shift_id ?? none,
  class_id: ids.class_id ?? none,
  section_id: ids.section_id ?? none,
});

export const principalForm: TaskForm = {
  people: people({ streams: { ...pickLists.ownStreams, rows: departmentRows }, students: ofSection }),
  countsByYear: true,
  request: (task, ids) => ({
    path: 'api/task/add',
    json: {
      ...task,
      ...placeOf(ids, null),
      employee_id: ids.employee_id ?? null,
      student_id: ids.student_id ?? null,
      semester_id: ids.semester_id,
    },
  }),
};

/** An earlier form of the same: it offers all streams of the institute, and knows no semesters. */
export const plainForm: TaskForm = {
  people: people({
    streams: { path: 'api/common/getStreamWithinInstitute/', of: 'institute_id', tell: tells.error },
    classes: {
      ...pickLists.classes,
      rows: (classes) => classes.map(({ id, class_name }: Record<string, unknown>) => ({ id, class_name })),
    },
    students: ofSection,
  }),
  countsByYear: true,
  request: (task, ids) => ({
    path: 'api/task/add',
    json: {
      ...task,
      ...placeOf(ids, ''),
      employee_id: ids.employee_id ?? null,
      student_id: ids.student_id,
    },
  }),
};

/** A section says itself of which class it is. */
const ofClass: Source = (place, { section }) =>
  askPickList(
    loose({
      path: 'api/users/getStudentListWithClassAndSection',
      form: ['class_id', 'section_id', 'institute_id', 'academic_year_id'],
    }),
    { ...place, class_id: section.class_id },
  );

const listText = (ids: unknown) => ids && JSON.stringify(ids);

const staffForm = (streams: PickList): TaskForm => ({
  people: people({ streams, students: ofClass }),
  countsByYear: false,
  request: (task, ids, { employee_id }) => ({
    path: 'api/task/UploadTask',
    form: {
      ...task,
      department_id: ids.department_id,
      shift_id: ids.shift_id,
      class_id: ids.class_id,
      section_id: ids.section_id,
      student_id: listText(ids.student_id),
      // Whom it is for, or who gives it to students.
      employee_id: listText(ids.employee_id) ?? employee_id,
      semester_id: ids.semester_id,
    },
  }),
});

/** A teacher chooses among the own departments, an administrator among all. */
export const teacherForm = staffForm({
  path: 'api/common/getOneDepartmentWithinUserIDTeaching',
  form: ['academic_year_id', 'institute_id', 'user_id'],
  tell: tells.nothing,
  rows: departmentRows,
});
export const administratorForm = staffForm({
  path: 'api/common/getAllDepartmentWithinInstitute/',
  of: 'institute_id',
  tell: tells.error,
});
