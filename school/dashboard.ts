/*
 * Answers what a start screen asks for: a parent's children, the calendar and the semesters, each
 * filtered from the world anew. Registering for notifications is acknowledged and leaves no trace.
 */
import { calendarOf } from './events';
import { ok, type Routes } from './reply';
import { byId } from './world';

/**
 * Parent and institute are compared strictly, so `parentid` must arrive as text.
 */
export const dashboard: Routes = {
  'v1/pushnotification/add': () => ok(),
  'v1/pushnotification/remove': () => ok(),
  'api/admissions/getStudentFromParentID': ({ fields, world }) =>
    ok(world.students.filter((student) => String(student.parent_id) === fields.parentid)),
  'api/schooladmindashboard/getDashboardTempData': ({ fields, world }) =>
    ok([{ DashboardTempRef: { tmp_cal_event: calendarOf(world, fields.institute_id) } }]),
  'api/schooladmindashboard/getSemesterDetailWithinInstitute': ({ fields, world }) =>
    ok(
      world.semesters.filter(
        (semester) => byId(world.classes, semester.class_id)?.institute_id === fields.institute_id,
      ),
    ),
};
