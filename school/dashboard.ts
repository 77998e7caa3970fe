import { ok, type Routes } from './reply';
import { byId } from './world';

/** A day of this month, as the calendar takes it. */
const day = (n: number) => {
  const now = new Date();
  return `${now.getFullYear()}-${String(now.getMonth() + 1).padStart(2, '0')}-${String(n).padStart(2, '0')}`;
};

export const dashboard: Routes = {
  'v1/pushnotification/add': () => ok(),
  'v1/pushnotification/remove': () => ok(),
  'api/admissions/getStudentFromParentID': ({ fields, world }) =>
    ok(world.students.filter((student) => String(student.parent_id) === fields.parentid)),
  'api/schooladmindashboard/getDashboardTempData': () =>
    ok([
      {
        DashboardTempRef: {
          tmp_cal_event: [
            { start: day(5), title: 'Sports Day', backgroundColor: '#2E86AB' },
            { start: day(18), title: 'Founders’ Day', backgroundColor: '#C8553D' },
          ].map((entry) => JSON.stringify(entry)),
        },
      },
    ]),
  'api/schooladmindashboard/getSemesterDetailWithinInstitute': ({ fields, world }) =>
    ok(
      world.semesters.filter(
        (semester) => byId(world.classes, semester.class_id)?.institute_id === fields.institute_id,
      ),
    ),
};
