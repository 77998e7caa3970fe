/*
 * Shows tasks to those who give them and to those who get them. The three lists share TaskListV1,
 * which asks for pages of ten, draws a card for each row and opens the task's own screen; the
 * callers supply the path, the form that narrows the rows, the card lines and the person to show.
 * Staff also get a tab with the form for a new task, and their role decides which form and which
 * list they see.
 */
import type { AcademicDetailParams } from '@/academics/posts/AcademicItemDetailScreen';
import type { Person } from '@/academics/posts/items';
import { dayFirst } from '@/academics/posts/kinds';
import { fullName, type Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { type Fields, withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { principalTasks, TaskFormV1, teacherTasks } from './TaskFormV1';

type Bag = Partial<TileLaunchParams>;

/** One assignee's part of a task. What it refers to may be gone. */
interface TaskRecordV1 {
  task_name: string;
  task_description?: string | null;
  task_date?: string | null;
  /**
   * Shown as the upload date of an opened task; created_at steps in when it is absent.
   */
  upload_date?: string;
  created_at?: string;
  user_type: string;
  status_name?: string;
  /**
   * In a student's list, a value here means the task is shown as coming from an employee.
   */
  employee_id?: Id | null;
  StatusRef?: { status_name: string } | null;
  PriorityRef?: { priority_name: string } | null;
  EmployeeRef?: Person | null;
  StudentRef?: Person | null;
}

/**
 * A missing person is passed through as it is, so the name is left empty and nothing is read from
 * null.
 */
const nameOf = (person: Person | null | undefined) => person && fullName(person.first_name, person.last_name);
/**
 * Only the exact word Employee counts as staff; any other user type is treated as a student.
 */
const forStaff = ({ user_type }: TaskRecordV1) => user_type === 'Employee';

const title = (row: TaskRecordV1): CardLine => ['LISTITEM_TITLE_TEXT', row.task_name];
const userType = (row: TaskRecordV1): CardLine => ['LISTITEM_USERTYPE_TEXT', row.user_type];
const priority = (row: TaskRecordV1): CardLine => ['LISTITEM_PRIORITY_TEXT', row.PriorityRef?.priority_name];
/**
 * The status referred to wins over the row's own. With StatusRef null and a status_name of "Open",
 * the card says "Open".
 */
const status = (row: TaskRecordV1): CardLine => ['LISTITEM_STATUS_TEXT', row.StatusRef?.status_name ?? row.status_name];
const due = (row: TaskRecordV1): CardLine => ['Submission_Date', dayFirst(row.task_date ?? undefined)];
/**
 * Label and name must switch together, or a student's name would stand under the employee label.
 */
const assignee = (row: TaskRecordV1): CardLine =>
  forStaff(row)
    ? ['LISTITEM_EMPLOYEE_TEXT', nameOf(row.EmployeeRef)]
    : ['ATTENDANCE_STUDENTNAME_TEXT', nameOf(row.StudentRef)];

interface Props {
  header: string;
  path: string;
  form: Fields;
  lines: (row: TaskRecordV1) => CardLine[];
  /** Whose name and photo the task's own screen shows. */
  person: (row: TaskRecordV1) => Person | null | undefined;
  /**
   * Spread last when a task is opened, so these fields win over the common ones: the principal's
   * null TeacherImage replaces the photo of the person.
   */
  details?: (row: TaskRecordV1) => AcademicDetailParams;
}

/** Tasks, with how far each is. */
function TaskListV1({ header, path, form, lines, person, details }: Props) {
  // The page fields come after the form's own, so a form can't override them.
  const list = usePagedList(
    (pages) => askPage<TaskRecordV1>({ path, form: { ...form, pages, pageSize: 10 }, accepts: withRows }),
    undefined,
  );
  const open = (row: TaskRecordV1) => {
    // The empty object keeps the destructuring from throwing when the person is gone; the screen
    // then opens without a name or photo.
    const { first_name, middle_name, last_name, employee_image } = person(row) ?? {};
    scenes.open('homeworkmain', {
      header,
      ofOne: true,
      Title: row.task_name,
      Discription: row.task_description,
      status: row.StatusRef?.status_name ?? row.status_name,
      priority: row.PriorityRef?.priority_name,
      usertype: row.user_type,
      Firstname: first_name,
      Middlename: middle_name,
      Lastname: last_name,
      TeacherImage: employee_image,
      UploadDate: row.upload_date ?? row.created_at,
      Date: row.task_date ?? undefined,
      ...details?.(row),
    });
  };
  return (
    <PagedRows
      list={list}
      renderItem={(row) => (
        <TimelineCard date={row.task_date ?? undefined} lines={lines(row)} onPress={() => open(row)} />
      )}
    />
  );
}

/**
 * The person shown to staff is the one who has the task, not the one who gave it.
 */
const assigned = (row: TaskRecordV1) => (forStaff(row) ? row.EmployeeRef : row.StudentRef);

/** Staff give tasks here, and see which they have given. */
export function TaskStaffTabsScreenV1({ title: header = '', role }: Bag) {
  const { institute_id, user_id } = useWhose();
  // Any role but this one gets the teacher's form and a list narrowed by uploaded_by; the
  // principal's list is narrowed by institute alone.
  const principal = role === 'SCH_PRINCIPAL';
  return (
    <SavedTabs
      upload={() => <TaskFormV1 kind={principal ? principalTasks : teacherTasks} />}
      view={() =>
        principal ? (
          <TaskListV1
            header={header}
            path={paths.PrincipalViewTask_api}
            form={{ institute_id }}
            lines={(row) => [title(row), userType(row), priority(row), status(row), due(row)]}
            person={assigned}
            details={() => ({ TaskforPrincipal: true, TeacherImage: null })}
          />
        ) : (
          <TaskListV1
            header={header}
            path={paths.TeaViewTask_api}
            form={{ uploaded_by: user_id }}
            lines={(row) => [title(row), assignee(row), priority(row), status(row), due(row), userType(row)]}
            person={assigned}
          />
        )
      }
    />
  );
}

/** What a student has been given to do, and by whom. */
export function TaskStudentListScreenV1({ title: header = '' }: Bag) {
  // The person shown is the employee if the row has an employee_id, else the student it refers to,
  // and fromTeacher follows the same test so that both agree.
  const { class_id, section_id, student_id } = useWhose();
  return (
    <TaskListV1
      header={header}
      path={paths.StudentViewTask_api}
      form={{ class_id, section_id, student_id }}
      lines={(row) => [title(row), ['TASK_UPLOAD_DATE', dayFirst(row.upload_date)], priority(row), status(row)]}
      person={(row) => (row.employee_id ? row.EmployeeRef : row.StudentRef)}
      details={(row) => ({ fromTeacher: !!row.employee_id })}
    />
  );
}
