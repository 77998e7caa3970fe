import dayjs from 'dayjs';
import { attendance, held, ownMonths, readSheet } from './attendance';
import { ok, type Routes } from './reply';
import { byId } from './world';

const same = (one: unknown, other: unknown) => String(one) === String(other);

/** Who was there, as the earlier client asks and tells it. */
export const olderAttendance: Routes = {
  'v1/admissions/getClassSectionWiseStudentList': ({ fields, world }) =>
    ok(world.students.filter(({ section_id }) => same(section_id, fields.section_id))),
  /** A row of a held sheet says which entry it corrects; any other one is of today. */
  'v1/studentattendance/addStudentAttendance': ({ fields: { dataContent }, world }) => {
    const date = dayjs().format('YYYY-MM-DD');
    for (const { id, attendance_id, is_present } of dataContent) {
      if (is_present === undefined) continue;
      const student = byId(world.students, id)!;
      const entry =
        byId(held(world), attendance_id) ?? held(world).find((one) => one.student === student && one.date === date);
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
    const { data } = ownMonths(ask) as { data: Record<string, any>[] };
    return ok(
      data.map(({ leave: _, holidays, ...month }) => ({
        ...month,
        holidays: holidays.map(({ date }: { date: string }) => ({ start_date: date })),
      })),
    );
  },
};
