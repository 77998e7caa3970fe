/*
 * Keeps staff attendance as one list of entries in `world.items.staffAttendance`, made up on first
 * use for the seventy days before today. New entries go in front, and the routes filter this list
 * by employee, department, dates or status before `page` cuts it. Lookups rely on the order: the
 * first match is the latest entry.
 */
import dayjs from 'dayjs';
import { CATEGORIES } from './leave';
import { type Ask, ok, page, type Routes } from './reply';
import { byId, type Employee, same, type World } from './world';

/**
 * Dates in this form sort as text just as they do in time, which the report's range check needs.
 */
const DAY = 'YYYY-MM-DD';

/** An employee's attendance on one day. */
interface Entry {
  employee: Employee;
  date: string;
  status: string;
}

/**
 * The remainder by 23 picks one of these, and from 3 upwards it falls through to "Present".
 * Employee 1 on the 3rd gives 7 + 39 = 46, remainder 0, so "Absent"; on the 4th it is 13, so
 * "Present". Sundays are holidays before this is asked.
 */
const STATUSES = ['Absent', 'Half-Day', 'Leave'];

/** The last ten weeks, the newest day first. That of today is still to be entered. */
const held = (world: World): Entry[] =>
  (world.items.staffAttendance ??= Array.from({ length: 70 }, (_, n) => dayjs().subtract(n + 1, 'day')).flatMap((day) =>
    world.employees.map((employee) => ({
      employee,
      date: day.format(DAY),
      status: day.day() === 0 ? 'Holiday' : (STATUSES[(employee.id * 7 + day.date() * 13) % 23] ?? 'Present'),
    })),
  ));

/** The days that a new entry speaks of. */
function daysOf({ date, date1 }: Ask['fields']) {
  // Without date1 the entry is for a single day.
  const last = date1 ?? date;
  // Both ends count: 2026-03-02 to 2026-03-04 differ by 2, which makes three days, oldest first.
  // An end before the start still gives the start day.
  return Array.from({ length: Math.max(1, dayjs(last).diff(date, 'day') + 1) }, (_, n) =>
    dayjs(date).add(n, 'day').format(DAY),
  );
}

const employeesOf = ({ fields: { department_id, institute_id }, world }: Ask) =>
  ok(
    world.employees
      .filter((one) => same(one.department_id, department_id) && same(one.institute_id, institute_id))
      .map((one) => ({ ...one, shift_id: one.institute_id * 10 + 1 })),
  );

/** As the lists of all employees show it; a machine at the gate has read their cards. */
const listed = ({ employee, date, status }: Entry, n: number) => ({
  EmployeeRef: employee,
  date,
  status,
  punch_type: n % 2 ? 'Out' : 'In',
  is_present: ['Present', 'Half-Day'].includes(status) ? '1' : '0',
});

/** Who of the staff was there. */
export const staffAttendance: Routes = {
  'api/employee/getEmployeeWithinInstitute': employeesOf,
  'api/employee/getEmployeeWithinDepartment': employeesOf,
  'api/leaveassign/getLeaveWithinEmployee/': () =>
    ok(CATEGORIES.map((category) => ({ id: 300 + category.id, LeaveCategoryRef: category }))),
  'api/employeeattendance/checkEmployeeAttendance': ({ fields, world }) => {
    const days = daysOf(fields);
    // Any day of the span is enough for a match. With none, null keeps `data` in the JSON, where
    // undefined would drop out.
    return ok(held(world).find((one) => same(one.employee.id, fields.employee_id) && days.includes(one.date)) ?? null);
  },
  'api/employeeattendance/add': ({ fields, world }) => {
    const employee = byId(world.employees, fields.employee_id)!;
    // `daysOf` runs from the oldest day on, so it is turned round to keep the newest in front.
    // Earlier entries for the same days stay in the list, behind these.
    held(world).unshift(
      ...daysOf(fields)
        .reverse()
        .map((date) => ({ employee, date, status: fields.status })),
    );
    return ok();
  },
  'api/employeeattendance/getReportWithinDepartment': ({ fields, world }) => {
    const { employee_id, fromdate, todate } = fields;
    // Compares dates as text, with both end days included.
    const rows = held(world).filter(
      (one) => same(one.employee.id, employee_id) && one.date >= fromdate && one.date <= todate,
    );
    return page(
      rows.map(({ date, status }) => ({ date, status })),
      fields,
    );
  },

  'v1/department/getDepartmentsWithinInstituteForTeachingStaff': ({ fields, world }) =>
    ok(world.streams.filter((one) => same(one.institute_id, fields.institute_id))),
  'v1/employeeattendance/fetchAll': ({ fields, world }) => {
    const rows = held(world).filter((one) => same(one.employee.institute_id, fields.institute_id));
    // The undefined pagination overrides the one that `page` sets and so drops out of the JSON,
    // though the rows are still cut to ten.
    return page(rows.map(listed), fields, { pagination: undefined });
  },
  'v1/employeeattendance/PrincipleViewEmployeeAttendance': ({ fields, world }) => {
    const { institute_id, department_id, employee_id, status } = fields;
    // A department, employee or status that is not given leaves its condition out. The status is
    // asked for with a space, so "Half Day" finds "Half-Day".
    const rows = held(world).filter(
      ({ employee, status: own }) =>
        same(employee.institute_id, institute_id) &&
        (!department_id || same(employee.department_id, department_id)) &&
        (!employee_id || same(employee.id, employee_id)) &&
        (!status || own.replace('-', ' ') === status),
    );
    // In or Out follows from a row's place in the filtered list, so the same entry can change it
    // under another filter.
    return page(rows.map(listed), fields);
  },
};
