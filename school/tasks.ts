/*
 * Keeps the tasks given to staff and students in `world.items.tasks`, the newest last, starting
 * with two for each institute. `taskOf` turns a request's fields into one task with a row for each
 * assignee, `add` stores it and notifies them, and `move` changes the status in an assignee's own
 * rows. The lists go through `listed`, which turns the order round and hands out the stored rows
 * themselves, so a moved status shows at the next request.
 */
import { notificationsIn } from './notifications';
import { ok, page, type Routes, refuse } from './reply';
import { byId, same, type World } from './world';

/**
 * Ids follow the position, from 1: "Closed" is 3. The first tasks refer to these by number, so a
 * new status belongs at the end.
 */
const STATUSES = ['Open', 'In Progress', 'Closed'].map((status_name, at) => ({ id: at + 1, status_name }));
const PRIORITIES = ['High', 'Medium', 'Low'].map((priority_name, at) => ({ id: at + 1, priority_name }));

/**
 * Status and priority belong to the rows, not to the task, so each assignee can be at a different
 * point.
 */
interface Task {
  /**
   * Comes from the request and is not given out here. Institutes count separately, so two of them
   * can both have a task 1.
   */
  task_no: number;
  institute_id: number;
  upload_date: string;
  /** One for each assignee. */
  rows: any[];
}

/** Ids come as a list, or as its text. */
const listOf = (ids: unknown): unknown[] => (typeof ids === 'string' ? JSON.parse(ids) : ids) as unknown[];

/** A task as the lists give it. */
function taskOf(world: World, fields: Record<string, any>): Task {
  // Decides which id list is read: employee_id for "Employee", student_id for any other user type.
  // The ids must be known, as the rows are built from the people found.
  const forStaff = fields.user_type === 'Employee';
  const assignees = forStaff
    ? listOf(fields.employee_id).map((id) => byId(world.employees, id)!)
    : listOf(fields.student_id).map((id) => byId(world.students, id)!);
  // Taken once, so that the task, its rows and the notifications about it bear the same time.
  const upload_date = new Date().toISOString();
  return {
    task_no: Number(fields.task_no),
    institute_id: Number(fields.institute_id),
    upload_date,
    rows: assignees.map((person) => ({
      task_name: fields.task_name,
      task_description: fields.task_description,
      task_date: fields.task_date,
      upload_date,
      created_at: upload_date,
      user_type: fields.user_type,
      uploaded_by: Number(fields.uploaded_by),
      student_id: forStaff ? null : person.id,
      EmployeeRef: forStaff ? person : null,
      StudentRef: forStaff ? null : person,
      StatusRef: byId(STATUSES, fields.status_id),
      PriorityRef: byId(PRIORITIES, fields.priority_id),
      UserRef: byId(world.users, fields.uploaded_by),
      ClassRef: byId(world.classes, fields.class_id),
      SectionRef: byId(world.sections, fields.section_id),
      SemesterRef: byId(world.semesters, fields.semester_id),
      ShiftRef: byId(world.shifts, fields.shift_id),
    })),
  };
}

/** Each principal has given one to the teachers, and one of them has given one to three students. */
const firstTasks = (world: World) =>
  world.institutes.flatMap(({ id: institute_id }) => {
    const staff = (role: string) => world.users.filter((one) => one.institute_id === institute_id && one.role === role);
    // The first task goes to both of these, so every institute needs two teachers, besides a
    // principal and a student.
    const [teacher, other] = staff('SCH_TEACHER');
    const students = world.students.filter((one) => one.institute_id === institute_id).slice(0, 3);
    // The first student's class and section stand for all three in the second task.
    const { shift_id, class_id, semester_id, section_id } = students[0]!;
    const both = {
      institute_id,
      task_date: new Date(Date.now() + 7 * 86_400_000).toISOString().slice(0, 10),
      status_id: 1,
      priority_id: 2,
    };
    // Task 1 comes before task 2 because the list runs from old to new; a fresh institute
    // therefore reports 2 as its last number.
    return [
      taskOf(world, {
        ...both,
        task_no: 1,
        uploaded_by: staff('SCH_PRINCIPAL')[0]!.id,
        user_type: 'Employee',
        employee_id: [teacher!.employee_id, other!.employee_id],
        task_name: 'Plan the open day',
        task_description: 'Which rooms are open, and who shows them?',
      }),
      taskOf(world, {
        ...both,
        shift_id,
        class_id,
        semester_id,
        section_id,
        task_no: 2,
        uploaded_by: teacher!.id,
        user_type: 'Student',
        student_id: students.map(({ id }) => id),
        task_name: 'Water the plants',
        task_description: 'Those on the window sill, twice a week.',
      }),
    ];
  });

/** The newest last. */
export const tasksIn = (world: World): Task[] => (world.items.tasks ??= firstTasks(world));

/** The tasks of which a row fits, the newest first, their rows under the name that the list gives them. */
const listed = (world: World, name: string, fits: (row: any, task: Task) => boolean) =>
  tasksIn(world)
    .filter((task) => task.rows.some((row) => fits(row, task)))
    .map(({ task_no, upload_date, rows }) => ({ task_no, upload_date, [name]: rows }))
    .reverse();

/** Takes in a task and tells its assignees. */
export const add: Routes[string] = ({ fields, world }) => {
  // Built before the list is touched: ids that are not valid JSON throw here, and nothing is
  // stored.
  const task = taskOf(world, fields);
  tasksIn(world).push(task);
  // Each assignee gets an unread notification. Its text comes from the `notification` field, not
  // from the task's description.
  for (const { EmployeeRef, StudentRef } of task.rows)
    notificationsIn(world).push({
      id: world.newId(),
      user_id: (EmployeeRef ?? StudentRef).user_id,
      type: 'Task',
      notification_title: fields.task_name,
      notification_description: fields.notification,
      created_at: task.upload_date,
      read_status: 0,
    });
  return ok();
};

/** An assignee moves the own part of a task on. */
const move: Routes[string] = ({ fields: { task_no, status_id, user_id, stu, emp }, world }) => {
  // The number alone may fit tasks of several institutes, so a row must also belong to the asker,
  // by the employee's user_id, the employee's id or the student's id. The "-" replaces an id that
  // was not sent, so that it can't match the empty side of a row: a student's row has no
  // EmployeeRef, and an employee's has a null student_id.
  const own = tasksIn(world)
    .filter((task) => same(task.task_no, task_no))
    .flatMap(({ rows }) => rows)
    .filter(
      ({ EmployeeRef, student_id }) =>
        same(EmployeeRef?.user_id, user_id ?? '-') || same(EmployeeRef?.id, emp ?? '-') || same(student_id, stu ?? '-'),
    );
  if (!own.length) return refuse('This task has been given to others');
  // Changes the stored rows in place. If one of three students sends status 3, that student's row
  // is "Closed" and the other two stay as they were.
  for (const row of own) row.StatusRef = byId(STATUSES, status_id);
  return ok();
};

export const tasks: Routes = {
  'api/task/AllStatus': () => ok(STATUSES),
  'api/task/AllPriority': () => ok(PRIORITIES),
  'api/task/getTaskNumber': ({ fields: { institute_id }, world }) => {
    // Searching from the end finds the institute's latest task. The answer is the number last
    // used, not the next free one, and null if there is no task yet.
    const last = tasksIn(world).findLast((task) => same(task.institute_id, institute_id));
    return ok(last ? { task_no: last.task_no } : null);
  },
  'api/task/add': add,
  'api/task/UploadTask': add,
  'api/task/allTasks': ({ fields, world }) => {
    // The conditions lie under `query`, while the page number is read from the fields around it. A
    // task is listed whole as soon as one row fits, so a student also gets the rows of the others,
    // and a page holds ten tasks, however many rows they have.
    const { institute_id, student_id } = fields.query;
    return page(
      listed(
        world,
        'taskdetails',
        (row, task) => same(task.institute_id, institute_id) && (!student_id || same(row.student_id, student_id)),
      ),
      fields,
    );
  },
  'api/task/TeacherViewTask': ({ fields, world }) =>
    page(
      listed(
        world,
        'data123',
        (row) => same(row.uploaded_by, fields.uploaded_by) || same(row.EmployeeRef?.id, fields.employee_id),
      ),
      fields,
    ),
  'api/task/updateTaskStatusStudent/': move,
  'api/task/updateTaskStatusEmployee/': move,
};
