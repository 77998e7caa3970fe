import { fullName, type Id } from '@/core/login';
import { type PickList, tells } from '@/core/pickList';
import { recordsIn, same } from '@/core/records';
import { withRows } from '@/core/server';
import type { CardLine, StatusRecord as TaskStatusRecord } from '@/ui/TimelineCard';
import type { AcademicDetailParams } from '../posts/AcademicItemDetailScreen';
import { dayFirst } from '../posts/kinds';

interface Person {
  id: Id;
  first_name: string;
  last_name: string;
}

/** One assignee's part of a task, with a status of its own. What it refers to may be gone. */
export interface TaskAssigneeRecord {
  task_name: string;
  task_description: string;
  task_date: string;
  upload_date: string;
  /** Who the assignees are: a task is given to staff or to students, never to both. */
  user_type: 'Employee' | 'Student';
  /** The user who gave the task. */
  uploaded_by: Id;
  student_id?: Id | null;
  StatusRef?: TaskStatusRecord | null;
  PriorityRef?: { priority_name: string } | null;
  EmployeeRef?: Person | null;
  StudentRef?: Person | null;
  UserRef?: { firstname: string; lastname: string } | null;
  ClassRef?: { class_name: string } | null;
  SectionRef?: { section_name: string } | null;
  SemesterRef?: { semester_name: string } | null;
  ShiftRef?: { shift_name: string } | null;
}

/** A task with its assignees. All that they share stands on the task too. */
export interface TaskRecord extends TaskAssigneeRecord {
  /** Its number, by which a change of status names it too. */
  id: Id;
  task_no: Id;
  taskdetails: TaskAssigneeRecord[];
  /** What the viewer has set since the task came. */
  picked?: TaskStatusRecord;
}

/** Makes a task out of what the server sends; the list of teachers calls the assignees otherwise. */
export function taskOf({ data123, taskdetails = data123, ...task }: any): TaskRecord {
  const assignees = recordsIn(taskdetails);
  return { ...assignees[0], ...task, id: task.task_no, taskdetails: assignees };
}

/** Whether two ids are one. An id that is missing is nobody's. */
export const sameId = (one: unknown, other: unknown) => one != null && same(one, other);

export function assigneeName({ user_type, EmployeeRef, StudentRef }: TaskAssigneeRecord) {
  const person = user_type === 'Employee' ? EmployeeRef : StudentRef;
  return person ? fullName(person.first_name, person.last_name) : '';
}
const assigneesOf = ({ taskdetails }: TaskRecord) => taskdetails.map(assigneeName).join(',');
const giverOf = ({ UserRef }: TaskRecord) => UserRef && fullName(UserRef.firstname, UserRef.lastname);

/** What a card can say of a task; each list chooses from it. */
export const lines = {
  title: (task) => ['LISTITEM_TITLE_TEXT', task.task_name],
  userType: (task) => ['LISTITEM_USERTYPE_TEXT', task.user_type],
  priority: (task) => ['LISTITEM_PRIORITY_TEXT', task.PriorityRef?.priority_name],
  due: (task) => ['Submission_Date', dayFirst(task.task_date)],
  giver: (task) => ['Uploaded_BY', giverOf(task)],
  assignees: (task) => [
    task.user_type === 'Employee' ? 'LISTITEM_EMPLOYEE_TEXT' : 'ATTENDANCE_STUDENTNAME_TEXT',
    assigneesOf(task),
  ],
} satisfies Record<string, (task: TaskRecord) => CardLine>;

/** What the detail screen is handed of a task. */
export const taskDetails = (task: TaskRecord): AcademicDetailParams => ({
  Title: task.task_name,
  Discription: task.task_description,
  priority: task.PriorityRef?.priority_name,
  usertype: task.user_type,
  Firstname: assigneesOf(task),
  Middlename: null,
  Lastname: null,
  UploadDate: task.upload_date,
  Date: task.task_date,
  uploaded_by: giverOf(task) ?? '-',
  class: task.ClassRef?.class_name ?? '-',
  section: task.SectionRef?.section_name ?? '-',
  semester: task.SemesterRef?.semester_name ?? '-',
  shift: task.ShiftRef?.shift_name ?? '-',
});

declare module '@/core/pickList' {
  interface Place {
    priority_id?: Id;
    status_id?: Id;
  }
}

/** A list that doesn't come shows in its field alone. */
const always = (path: string): PickList => ({ path, accepts: withRows, tell: tells.nothing });

/** How urgent a task is, and how far. */
export const priority = {
  from: always('api/task/AllPriority'),
  prompt: 'SELECT_PRIORITY_TEXT',
  field: 'priority_id',
  label: (row: { priority_name: string }) => row.priority_name,
} as const;
export const status = {
  from: always('api/task/AllStatus'),
  prompt: 'SELECT_STATUS_TEXT',
  field: 'status_id',
  label: (row: TaskStatusRecord) => row.status_name,
} as const;
