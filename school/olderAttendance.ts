/*
 * Translates the earlier client's attendance, remark and leave requests to the data that the
 * current handlers keep. Attendance is written straight into the list from held, while several
 * other routes reuse a current handler as it is or reshape its request or reply. Leave is read
 * through listed with a test that picks the rows.
 */
import dayjs from 'dayjs';
import { attendance, held, ownMonths, readSheet } from './attendance';
import { leave, listed } from './leave';
import { remarksOn } from './remarks';
import { ok, page, type Routes } from './reply';
import { byId, same } from './world';

/** Who was there and who is away, as the earlier client asks and tells it. */
export const olderAttendance: Routes = {
  'v1/admissions/getClassSectionWiseStudentList': ({ fields, world }) =>
    ok(world.students.filter(({ section_id }) => same(section_id, fields.section_id))),
  /** A row of a held sheet says which entry it corrects; any other one is of today. */
  'v1/studentattendance/addStudentAttendance': ({ fields: { dataContent }, world }) => {
    // Entries are compared by this text, so the format has to stay the one that stored entries
    // use.
    const date = dayjs().format('YYYY-MM-DD');
    for (const { id, attendance_id, is_present } of dataContent) {
      // Only a missing mark is skipped. A 0 or false is a real answer and is stored as '0' or
      // 'false'.
      if (is_present === undefined) continue;
      const student = byId(world.students, id)!;
      // The entry named by the row wins; otherwise today's entry of the same student is taken.
      // Sending a sheet twice therefore corrects the entries and does not double them. Students
      // are compared as objects, not by id.
      const entry =
        byId(held(world), attendance_id) ?? held(world).find((one) => one.student === student && one.date === date);
      // A corrected entry keeps its own date, even if that is not today.
      if (entry) entry.is_present = String(is_present);
      else
        held(world).push({
          id: world.newId(),
          student,
          date,
          lecture: null,
          subject_id: null,
          is_present: String(is_present),
        });
    }
    return ok();
  },
  'v1/studentattendance/checkStudentAttendanceViewByTeacher': readSheet,
  'v1/studentattendance/fetchAll': attendance['api/studentattendance/fetchAll1']!,
  'v1/studentattendance/fetchStudentAttendance': (ask) => {
    // The months come from the shared handler. The leave part is left out, and each holiday
    // shrinks to its date under the name start_date.
    const { data } = ownMonths(ask) as { data: Record<string, any>[] };
    return ok(
      data.map(({ leave: _, holidays, ...month }) => ({
        ...month,
        holidays: holidays.map(({ date }: { date: string }) => ({ start_date: date })),
      })),
    );
  },

  'api/studentremark/mob/getStudentRemarkWithinInstitute': ({ fields, world }) =>
    page(
      remarksOn(world, ({ stream_id }) => same(stream_id, fields.department_id)),
      fields,
    ),

  'v1/leaveapplication/FetchLeaveCategoryFromEmployeeid':
    leave['api/leaveapplication/FetchLeaveCategoryFromEmployeeid']!,
  'v1/leaveapplication/EmployeeApplyForLeaveApplication':
    leave['api/leaveapplication/EmployeeApplyForLeaveApplication']!,
  'v1/leaveapplication/EmployeeViewLeave': ({ fields, world }) => {
    // The request gives an employee id but leave rows are matched by user id, so the employee is
    // looked up first.
    const employee = byId(world.employees, fields.employee_id);
    return ok(listed(world, 'employees', ({ user_id }) => user_id === employee?.user_id));
  },
  'v1/leaveapplication': ({ fields, world }) =>
    page(
      listed(world, 'employees', ({ institute_id }) => same(institute_id, fields.institute_id)),
      fields,
    ),
  'v1/studentleaveapplication/add': leave['api/studentleaveapplication/add_mobile']!,
  'v1/studentleaveapplication/StudentViewLeaveApplication': ({ fields, world }) =>
    ok(listed(world, 'students', ({ user_id }) => same(user_id, fields.user_id))),
  'api/studentleaveapplication/getApplicationWithinFaculty/': (ask) => {
    // The path ends in three parts and the middle one is not used: '2/10/57' means page 2 for user
    // 57.
    const [pages, , users_id] = ask.tail.split('/');
    const institute_id = byId(ask.world.users, users_id)?.institute_id;
    // The current handler expects its input in fields, so the parts of the path are put there and
    // the rest of the request is passed on.
    return leave['api/studentleaveapplication/getApplicationWithinFaculty']!({
      ...ask,
      fields: { pages, query: { users_id, institute_id } },
    });
  },
  'v1/studentleaveapplication/fetchAll/': ({ tail, world }) => {
    // The same three parts, but here the last is an institute: '1/10/3' is page 1 of institute 3.
    const [pages, , id] = tail.split('/');
    return page(
      listed(world, 'students', ({ institute_id }) => same(institute_id, id)),
      { pages },
    );
  },
};
