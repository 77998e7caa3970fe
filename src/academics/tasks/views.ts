import dayjs from 'dayjs';
import { pagination, staffQuery, studentQuery } from '@/core/pages';
import type { Request } from '@/core/server';
import type { Whose } from '@/core/whose';
import type { CardLine } from '@/ui/TimelineCard';
import { lines, sameId, type TaskAssigneeRecord, type TaskRecord } from './tasks';

/** All that tells the task lists of the roles apart. */
export interface TaskView {
  page: (whose: Whose, pages: number) => Request;
  lines: (task: TaskRecord) => CardLine[];
  order?: (tasks: TaskRecord[]) => TaskRecord[];
  /** How near the end, in visible lengths, the next page is asked. */
  threshold?: number;
  /** Whether an assignee is the viewer. */
  isOwn: (row: TaskAssigneeRecord, whose: Whose) => boolean;
  /** Whether the viewer can't change the status that the task has for them now. */
  isLocked: (task: TaskRecord, whose: Whose, now: string | undefined) => boolean;
  /** Where a change of status goes, and how it says whose status it is. */
  change: { path: string; party: (whose: Whose) => object };
  /** The server sees more in a change than the viewer's status: the list is asked again. */
  reloads?: boolean;
  /** A refused page leads back to where the list was opened. */
  leaves?: boolean;
  /** The details tell how far each assignee is. */
  tellsAll?: boolean;
}

const ofStaff = {
  isOwn: ({ user_type, EmployeeRef }, { employee_id }) =>
    user_type === 'Employee' && sameId(EmployeeRef?.id, employee_id),
  isLocked: ({ uploaded_by }, { user_id }) => sameId(uploaded_by, user_id),
  tellsAll: true,
} satisfies Partial<TaskView>;

export const principal: TaskView = {
  ...ofStaff,
  page: (whose, pages) => ({
    path: 'api/task/allTasks',
    json: { pagination: pagination(pages), query: staffQuery({ ...whose, employee_id: undefined }), search: '' },
  }),
  lines: (task) => [lines.title(task), lines.userType(task), lines.priority(task), lines.due(task)],
  threshold: 0.5,
  change: { path: 'api/task/updateTaskStatusStudent/', party: ({ user_id }) => ({ user_id }) },
};

export const administrator: TaskView = {
  ...principal,
  lines: (task) => [...principal.lines(task), lines.giver(task)],
};

/** A date that can't be read puts a task at the end. */
const time = (task: TaskRecord | null) => dayjs(task?.upload_date ?? '').valueOf() || 0;

export const teacher: TaskView = {
  ...ofStaff,
  page: ({ user_id, employee_id }, pages) => ({
    path: 'api/task/TeacherViewTask',
    form: { uploaded_by: user_id, employee_id, users_id: user_id, ...pagination(pages) },
  }),
  lines: (task) => [
    lines.title(task),
    task.user_type === 'Employee' ? lines.assignees(task) : lines.giver(task),
    lines.priority(task),
    lines.userType(task),
    lines.due(task),
  ],
  order: (tasks) => [...tasks].sort((one, other) => time(other) - time(one)),
  // A teacher is no assignee of a student task: a change would name nobody.
  isLocked: (task, whose) => task.user_type !== 'Employee' || ofStaff.isLocked(task, whose),
  change: { path: 'api/task/updateTaskStatusEmployee/', party: ({ employee_id }) => ({ emp: employee_id }) },
  reloads: true,
};

export const student: TaskView = {
  page: (whose, pages) => ({
    path: 'api/task/allTasks',
    json: { search: '', query: studentQuery(whose), pagination: pagination(pages) },
  }),
  lines: (task) => [
    lines.title(task),
    lines.assignees(task),
    lines.priority(task),
    lines.userType(task),
    lines.due(task),
  ],
  isOwn: (row, { student_id }) => sameId(row.student_id, student_id),
  isLocked: (_task, _whose, now) => !now || now === 'Closed',
  change: { path: 'api/task/updateTaskStatusStudent/', party: ({ student_id }) => ({ stu: student_id }) },
  leaves: true,
};
