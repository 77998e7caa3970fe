/*
 * Takes leave requests from students and employees, lists them and records decisions. They sit in
 * one list per world, filled with samples on first use, and a request names its applicant only by
 * user_id; listed joins the student or employee record when it answers. A new request enters as
 * Pending through file and is decided at most once, through decide, which also notifies the
 * applicant. The overlap check is a request of its own that file does not repeat.
 */
import dayjs from 'dayjs';
import { notificationsIn } from './notifications';
import { type Ask, ok, page, type Route, type Routes, refuse } from './reply';
import { byId, same, type World } from './world';

export const CATEGORIES = [
  { id: 1, leave_category_name: 'Casual Leave' },
  { id: 2, leave_category_name: 'Sick Leave' },
  { id: 3, leave_category_name: 'Maternity or Paternity Leave' },
];

/**
 * Dates are compared as text, which gives the right order only while they are written like
 * 2027-03-05, year first and padded with zeros.
 */
interface Leave {
  id: number;
  created_at: string;
  from_date: string;
  to_date: string;
  no_of_days: string;
  /**
   * One of Pending, Approved or Reject. A rejected request no longer blocks its days in overlaps.
   */
  status: string;
  rej_reason: string | null;
  reason: string;
  institute_id: number;
  /** Who is away. */
  user_id: number;
  category?: number;
}

const REASONS = [
  'A cousin marries.',
  'Fever since last night.',
  'We visit grandmother, who has been in hospital for two weeks and comes home on Monday.',
  'Dentist.',
];

const day = (ahead: number) => dayjs().add(ahead, 'day').format('YYYY-MM-DD');

/** What people have asked for so far: a dozen of each institute, and a colleague. The newest stands first. */
const leaves = (world: World): Leave[] =>
  (world.items.leaves ??= world.institutes.flatMap(({ id: institute_id }) => {
    // Up to twelve students, after passing over the first three of the institute.
    const students = world.students.filter((one) => one.institute_id === institute_id).slice(3, 15);
    const colleague = world.employees.findLast((one) => one.institute_id === institute_id)!;
    // The position n shapes each sample: for n = 2 the request was made two hours ago, runs from
    // day 3 to day 5, counts 3 days and is Approved, as are n = 6 and n = 10. A higher n is older,
    // which keeps the newest first within an institute.
    return [...students, colleague].map(({ user_id }, n) => ({
      id: world.newId(),
      created_at: dayjs().subtract(n, 'hour').toISOString(),
      from_date: day(n + 1),
      to_date: day(n + 1 + (n % 3)),
      no_of_days: String(1 + (n % 3)),
      status: n % 4 === 2 ? 'Approved' : 'Pending',
      rej_reason: null,
      reason: REASONS[n % REASONS.length]!,
      institute_id,
      user_id,
      category: user_id === colleague.user_id ? 1 : undefined,
    }));
  }));

const studentOf = (leave: Leave, world: World) => world.students.find((one) => one.user_id === leave.user_id);
const employeeOf = (leave: Leave, world: World) => world.employees.find((one) => one.user_id === leave.user_id);

/** The leaves of students, or of employees, as the server lists them. */
export function listed(world: World, of: 'students' | 'employees', wanted: (leave: Leave) => boolean) {
  // A leave whose applicant is not in the wanted group turns into an empty array, which flatMap
  // drops. The wanted test runs before that, so it has to cope with leaves of both groups.
  return leaves(world)
    .filter(wanted)
    .flatMap((leave) => {
      const student = of === 'students' && studentOf(leave, world);
      const employee = of === 'employees' && employeeOf(leave, world);
      if (student)
        return {
          ...leave,
          reason_for_leave: leave.reason,
          StudentRef: student,
          ClassRef: byId(world.classes, student.class_id),
          SectionRef: byId(world.sections, student.section_id),
          ShiftRef: byId(world.shifts, student.shift_id),
          SemesterRef: byId(world.semesters, student.semester_id) ?? null,
          DepartmentRef: byId(world.streams, student.stream_id),
        };
      if (employee)
        return {
          ...leave,
          EmployeeRef: { ...employee, employee_code: `EMP-${employee.id}` },
          DepartmentRef: byId(world.streams, employee.department_id),
          LeaveCategoryRef: byId(CATEGORIES, leave.category),
        };
      return [];
    });
}

/** Whether somebody has asked for one of these days already. */
const overlaps = (world: World, user_id: unknown, from: string, to: string) =>
  leaves(world).some(
    (one) => same(one.user_id, user_id) && one.status !== 'Reject' && one.from_date <= to && one.to_date >= from,
  );

/**
 * The institute comes from the user record and not from the form, so user_id must belong to a
 * known user. Putting the request at the front keeps the newest first.
 */
function file({ fields, world }: Ask, user_id: unknown, reason: string) {
  const { from_date, to_date, no_of_days } = fields;
  const person = byId(world.users, user_id)!;
  leaves(world).unshift({
    id: world.newId(),
    created_at: new Date().toISOString(),
    from_date,
    to_date,
    no_of_days,
    status: 'Pending',
    rej_reason: null,
    reason,
    institute_id: person.institute_id,
    user_id: person.id,
    category: Number(fields.leave_category_id),
  });
  return ok();
}

/** Records a decision and tells the applicant. The id stands in the path or in the body. */
const decide =
  (status: 'Approved' | 'Reject'): Route =>
  ({ fields, tail, world }) => {
    const leave = byId(leaves(world), tail || fields.id);
    if (!leave) return refuse('This leave is not known');
    // Stops a second decision from overwriting the first and from notifying the applicant again.
    if (leave.status !== 'Pending') return refuse('This leave has been decided already');
    leave.status = status;
    leave.rej_reason = fields.rej_reason || null;
    notificationsIn(world).push({
      id: world.newId(),
      user_id: leave.user_id,
      type: 'Leave',
      notification_title: 'Leave',
      notification_description: fields.notification,
      created_at: new Date().toISOString(),
      read_status: 0,
    });
    return ok();
  };

const ofInstitute: Route = ({ fields, world }) =>
  page(
    listed(world, 'students', (leave) => same(leave.institute_id, fields.query.institute_id)),
    fields,
  );

/** The first teacher of an institute has the first class. */
function ofClassTeacher({ fields, world }: Ask) {
  const { institute_id, users_id } = fields.query;
  const [teacher] = world.employees.filter((one) => same(one.institute_id, institute_id));
  const [first] = world.students.filter((one) => same(one.institute_id, institute_id));
  // An employee's leave has no student, so the comparison with undefined leaves it out.
  const isOwn = (leave: Leave) => studentOf(leave, world)?.section_id === first!.section_id;
  return page(same(teacher!.user_id, users_id) ? listed(world, 'students', isOwn) : [], fields);
}

/**
 * The two checks use overlaps the opposite way round: checkEmployeeLeave refuses when the days are
 * taken, while checkTodayAttendance answers ok when they are and refuses when they are free. Both
 * ends of a leave count as taken, so one that ends on the 5th blocks a request that starts on the
 * 5th.
 */
export const leave: Routes = {
  'api/leaveapplication/FetchLeaveCategoryFromEmployeeid': ({ fields: { employee_id } }) =>
    ok(CATEGORIES.map((category) => ({ id: 300 + category.id, employee_id, LeaveCategoryRef: category }))),
  'api/leaveapplication/checkEmployeeLeave': ({ fields: { user_id, from_date, to_date }, world }) =>
    overlaps(world, user_id, from_date, to_date) ? refuse('You have asked for leave on these days already') : ok(),
  'api/leaveapplication/EmployeeApplyForLeaveApplication': (ask) =>
    file(ask, byId(ask.world.employees, ask.fields.employee_id)?.user_id, ask.fields.reason),
  /** An employee asks for the own ones, whoever decides for those of the institute. */
  'api/leaveapplication/fetchAll_mobile': ({ fields, world }) => {
    // The conditions may come nested under query or directly in the body. Without an employee_id
    // the leaves of all employees of the institute are listed.
    const { institute_id, users_id, employee_id } = fields.query ?? fields;
    return page(
      listed(
        world,
        'employees',
        (one) => same(one.institute_id, institute_id) && (!employee_id || same(one.user_id, users_id)),
      ),
      fields,
    );
  },
  'api/leaveapplication/getusingbycondition': ({ fields, world }) => {
    // id wins over department_id, which fills in only when id is undefined. An empty condition is
    // skipped. The dates ask for an overlap: with 2027-03-05 to 2027-03-07, a leave from
    // 2027-03-07 to 2027-03-09 is included.
    const { institute_id, from_date, to_date, status, department_id, id = department_id } = fields;
    return page(
      listed(
        world,
        'employees',
        (one) =>
          same(one.institute_id, institute_id) &&
          (!id || same(employeeOf(one, world)?.department_id, id)) &&
          (!from_date || one.to_date >= from_date) &&
          (!to_date || one.from_date <= to_date) &&
          (!status || status === 'All' || one.status === status),
      ),
      { pages: fields.page },
    );
  },
  'api/leaveapplication/approve/': decide('Approved'),
  'api/leaveapplication/reject/': decide('Reject'),

  /** A 1 says that something stands against it. */
  'api/studentattendance/checkTodayAttendance': ({ fields: { stud_id, fromdate, todate }, world }) =>
    overlaps(world, byId(world.students, stud_id)?.user_id, fromdate, todate) ? ok() : refuse('No leave on these days'),
  'api/studentleaveapplication/add_mobile': (ask) => file(ask, ask.fields.user_id, ask.fields.reason_for_leave),
  'api/studentleaveapplication/getApplicationWithinUserID/': ({ tail, world }) => {
    // Only the first and third parts are used: a tail of 2/10/57 gives pages 2 and user 57.
    const [pages, , user_id] = tail.split('/');
    return page(
      listed(world, 'students', (one) => same(one.user_id, user_id)),
      { pages },
    );
  },
  'api/studentleaveapplication/getApplicationWithinFaculty': ofClassTeacher,
  'api/studentleaveapplication/fetchAll': ofInstitute,
  'api/studentleaveapplication/approve_mobile': decide('Approved'),
  'api/studentleaveapplication/reject/': decide('Reject'),
};
