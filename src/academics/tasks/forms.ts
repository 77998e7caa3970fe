import { allOwnStreams, departmentRows, pickLists, type Source } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { type Fields, type Request, withRows } from '@/core/server';
import type { Chosen } from '@/core/useCascade';
import type { ChoiceFilter } from '@/core/useChoices';
import type { Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';

declare module '@/core/pickList' {
  interface Place {
    /** Whether a task is for staff or for students. */
    user_type?: Id;
  }
}

/** What every request for a new task says, whoever it is for. */
interface NewTask {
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

/** Whom a task can be for. */
export const kinds: { id: string; text: TextKey }[] = [
  { id: 'Employee', text: 'LISTITEM_EMPLOYEE_TEXT' },
  { id: 'Student', text: 'LISTITEM_STUDENT_TEXT' },
];
export const forStaff = ({ kind }: Chosen) => kind?.id === 'Employee';
export const forStudents = ({ kind }: Chosen) => kind?.id === 'Student';

const loose = (list: PickList): PickList => ({ ...list, accepts: withRows, tell: tells.failures });

/** Thirty names must find room in the field of those who have been ticked. */
export const firstNames = (people: { first_name: string }[]) => people.map(({ first_name }) => first_name).join(', ');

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

/** The names of a request's fields in the order in which they are sent, for either kind of task. */
export interface Order {
  Employee: string;
  Student: string;
}

export const inOrder = (order: Order, fields: Fields) =>
  Object.fromEntries(order[fields.user_type as keyof Order].match(/\w+/g)!.map((name) => [name, fields[name]]));

const ADDED = `
  uploaded_by institute_id class_id task_name user_type task_no department_id employee_id priority_id task_date
  status_id notification academic_year_id task_description section_id shift_id student_id semester_id`;
const added: Order = { Employee: ADDED, Student: `student_id ${ADDED}` };

export const principalForm: TaskForm = {
  people: people({ streams: allOwnStreams, students: ofSection }),
  countsByYear: true,
  request: (task, ids) => {
    const none = {
      department_id: null,
      employee_id: null,
      shift_id: null,
      class_id: null,
      section_id: null,
      student_id: null,
    };
    return { path: 'api/task/add', json: inOrder(added, { ...none, ...task, ...ids }) };
  },
};

const addedPlainly: Order = {
  Employee: `
    uploaded_by institute_id task_name class_id section_id shift_id user_type task_no department_id employee_id
    priority_id task_date status_id notification academic_year_id task_description`,
  Student: `
    uploaded_by institute_id task_name task_no user_type shift_id notification class_id section_id student_id
    priority_id task_date status_id department_id employee_id academic_year_id task_description`,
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
  request: (task, ids) => {
    const none = { department_id: '', employee_id: null, shift_id: '', class_id: '', section_id: '' };
    return { path: 'api/task/add', json: inOrder(addedPlainly, { ...none, ...task, ...ids }) };
  },
};

/** A section says itself of which class it is. */
const ofClass: Source = (place, { section }) =>
  askPickList(
    loose({
      path: 'api/users/getStudentListWithClassAndSection',
      form: ['class_id', 'section_id', 'institute_id', 'academic_year_id'],
    }),
    { ...place, class_id: section.class_id ?? place.class_id },
  );

const uploaded: Order = {
  Employee: `
    uploaded_by institute_id task_name user_type department_id employee_id priority_id task_date notification
    status_id academic_year_id task_no task_description`,
  Student: `
    uploaded_by institute_id task_name user_type shift_id class_id section_id student_id employee_id priority_id
    task_date status_id notification task_description academic_year_id task_no semester_id`,
};

const staffForm = (streams: PickList): TaskForm => ({
  people: people({ streams, students: ofClass }),
  countsByYear: false,
  request: (task, ids, { employee_id }) => ({
    path: 'api/task/UploadTask',
    form: inOrder(uploaded, {
      ...task,
      ...ids,
      student_id: JSON.stringify(ids.student_id),
      // Whom it is for, or who gives it to students.
      employee_id: ids.employee_id ? JSON.stringify(ids.employee_id) : employee_id,
    }),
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
