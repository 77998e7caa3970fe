/*
 * Keeps the attendance of all students and answers with sheets, months and reports drawn from it.
 * Every route works on the one list that `held` gives, which is made up from the start of the
 * school year at first use; what teachers enter later is added to it or changed in it. Sheets are
 * found by section, day, lecture and subject, while reports first fold a student's lectures into
 * one mark for each day or count the rows as they are.
 */
import dayjs from 'dayjs';
import { ok, page, type Route, type Routes, refuse } from './reply';
import { weekOf } from './timetable';
import { byId, type Section, type Student, same, type World } from './world';

/** A student's mark for one day; in a subject-wise institute for one lecture of it. */
interface Attendance {
  id: number;
  student: Student;
  date: string;
  /**
   * Null, like the subject, where the day is taken as a whole; `sheetOf` treats null and a field
   * that wasn't sent as equal.
   */
  lecture: string | null;
  subject_id: number | null;
  /** "1" present, "0" absent, "2" on leave. */
  is_present: string;
}

/** By month and day. */
const HOLIDAYS: Record<string, [title: string, description: string]> = {
  '08-17': ['Founders Day', 'The school was founded on this day.'],
  '10-26': ['Autumn break', 'Two days off.'],
  '10-27': ['Autumn break', 'Two days off.'],
  '12-25': ['Christmas Day', 'The school is closed.'],
  '01-01': ["New Year's Day", 'The school is closed.'],
  '04-03': ['Spring break', 'The school is closed.'],
};

/**
 * Dates are kept and compared as text. This form sorts by time, so `during` can use >= and <=,
 * provided that the dates asked for have it too.
 */
const DAY = 'YYYY-MM-DD';

/** The student with roll number 5 has a few days off just now, and had the same days of earlier months. */
const onLeave = (student: Student, date: dayjs.Dayjs) =>
  student.roll_number === '5' && Math.abs(date.date() - dayjs().date()) < 2;

/** What attendance is taken for on a day: the day as a whole, or each of its lectures. */
function lessonsOn(date: dayjs.Dayjs, section: Section, world: World) {
  const { institute_id } = byId(world.classes, section.class_id)!;
  // One lesson without lecture or subject, so that a day gives one row for each student.
  if (byId(world.institutes, institute_id)!.attendance === 'day_wise') return [{ lecture: null, subject_id: null }];
  // The week is indexed by weekday with Sunday as 0. Lectures without a subject are left out,
  // since nobody is taught in them.
  return weekOf(section, world)[date.day()]!.time.flatMap(({ lecture, subject_id }) =>
    subject_id ? [{ lecture, subject_id }] : [],
  );
}

/** The first of June with which the current school year began. */
function yearStart() {
  // Months count from 0, so January to May (0 to 4) belong to the year before: in March 2024 this
  // gives 1 June 2023, in July 2024 1 June 2024. The time of day stays that of now, so compare by
  // day.
  const today = dayjs();
  return today
    .subtract(today.month() < 5 ? 1 : 0, 'year')
    .month(5)
    .date(1);
}

/** What was taken since the school year began. That of today is still to be taken. */
function pastDays(world: World) {
  const rows: Attendance[] = [];
  // Sections without students are dropped here, and the students of the others are gathered once
  // instead of anew for each day.
  const inClass = world.sections
    .map((section) => ({ section, students: world.students.filter((one) => one.section_id === section.id) }))
    .filter(({ students }) => students.length);
  // A dayjs value never changes, so each step assigns a new one. On the first of June the loop
  // doesn't run and the list begins empty.
  for (let day = yearStart(); day.isBefore(dayjs(), 'day'); day = day.add(1, 'day')) {
    if (day.day() === 0 || HOLIDAYS[day.format('MM-DD')]) continue;
    const date = day.format(DAY);
    for (const { section, students } of inClass)
      for (const lesson of lessonsOn(day, section, world))
        for (const student of students) {
          // Worked out and not drawn by lot, so the same student and day give the same mark each
          // time. Student 3 on 20 June: 21 + 260 + 25 = 306 = 18 * 17, absent; on 21 June the sum
          // is 319, which leaves 13, present. Leave goes before absence.
          const away = (student.id * 7 + day.date() * 13 + day.month() * 5) % 17 === 0;
          const is_present = onLeave(student, day) ? '2' : away ? '0' : '1';
          rows.push({ id: world.newId(), student, date, ...lesson, is_present });
        }
  }
  return rows;
}

/**
 * Hands out the list itself, not a copy: what addStudentAttendance pushes or corrects shows in
 * every later sheet and report.
 */
export const held = (world: World): Attendance[] => (world.items.attendance ??= pastDays(world));

/** The sheet of a section for a day, or for one lecture of it. */
const sheetOf = (world: World, { section_id, date, lecture, subject_id }: Record<string, any>) =>
  held(world).filter(
    (one) =>
      one.date === date &&
      same(one.student.section_id, section_id) &&
      same(one.lecture ?? '', lecture ?? '') &&
      same(one.subject_id ?? '', subject_id ?? ''),
  );

/** A held sheet; each student brings along which entry is theirs, so that a correction finds it again. */
export const readSheet: Route = ({ fields, world }) =>
  ok(
    sheetOf(world, fields).map(({ id, student, is_present }) => ({
      id,
      is_present,
      StudentRef: { ...student, attendance_id: id },
    })),
  );

/** Between two dates, both included. */
const during = (rows: Attendance[], from: string, to: string) => rows.filter(({ date }) => date >= from && date <= to);

/** How each day went for a student: who was in one lecture was there. */
function daysOf(student: Student, rows: Attendance[]) {
  // A "1" is never overwritten; otherwise the last row of the day counts. "0", "1", "0" gives "1",
  // and "0", "2" gives "2". Students are compared as objects, so a row must hold the very one that
  // is asked for.
  const days = new Map<string, string>();
  for (const one of rows) if (one.student === student && days.get(one.date) !== '1') days.set(one.date, one.is_present);
  return [...days].map(([date, is_present]) => ({ date, is_present }));
}

/**
 * A share as text with two decimals. Leave counts in the whole but in neither share: 17 present, 2
 * absent and 1 on leave give 85.00 and 10.00. The rows must not be empty, or the division yields
 * NaN.
 */
const percent = (rows: Attendance[], mark: string) =>
  ((100 * rows.filter((one) => one.is_present === mark).length) / rows.length).toFixed(2);

/** The current school year of a student, month by month; where a year is named, that one. */
export const ownMonths: Route = ({ fields: { students_id, currnt_year }, world }) => {
  const student = byId(world.students, students_id);
  if (!student) return refuse('This student is not known');
  const days = daysOf(student, held(world));
  // Twelve months follow from here: June to May by default, January to December for a named year.
  // Both begin on the first of a month, so adding months never meets a day that a shorter month
  // lacks.
  const first = currnt_year ? dayjs(`${currnt_year}-01-01`) : yearStart();
  const months = Array.from({ length: 12 }, (_, n) => {
    const month = first.add(n, 'month');
    const dates = Array.from({ length: month.daysInMonth() }, (_, at) => month.date(at + 1));
    // Compares year and month together, so marks of the same month in another year stay out. A day
    // without an entry is in none of the three lists.
    const marked = (mark: string) =>
      days.filter((one) => one.is_present === mark && month.isSame(one.date, 'month')).map(({ date }) => ({ date }));
    return {
      monthname: month.format('MMMM'),
      sunday: dates.filter((date) => date.day() === 0).map((date) => date.format(DAY)),
      present: marked('1'),
      absent: marked('0'),
      leave: marked('2'),
      holidays: dates.flatMap((date) => {
        // The holidays are keyed without a year and so return each year. An ordinary day finds
        // none, and the empty array leaves the title undefined.
        const [title, description] = HOLIDAYS[date.format('MM-DD')] ?? [];
        return title ? [{ date: date.format(DAY), title, description }] : [];
      }),
    };
  });
  return ok(months);
};

export const attendance: Routes = {
  'api/studentattendance/getallStudentwithinSection': ({ fields: { section_id }, world }) =>
    ok(world.students.filter((one) => same(one.section_id, section_id))),
  'api/studentattendance/checkLectureData': ({ fields: { section_id }, world }) => {
    const section = byId(world.sections, section_id);
    // The week lets the client offer the lectures of the section; an unknown section gives null
    // instead of a refusal.
    return ok(section ? { section_id, view_subject_teacher: weekOf(section, world) } : null);
  },
  'api/studentattendance/checkStudentAttendance': ({ fields, world }) =>
    sheetOf(world, fields).length ? refuse('Attendance has been taken already') : ok(),
  'api/studentattendance/addStudentAttendance': ({ fields, world }) => {
    // A day-wise client sends neither lecture nor subject; null makes its rows like those that
    // `pastDays` wrote.
    const { dataContent, date, lecture = null, subject_id = null } = fields;
    for (const row of dataContent) {
      const student = byId(world.students, row.id)!;
      // Leave overrides what the teacher sent: a 1 for roll number 5 today is stored as "2". Other
      // marks become text, because all comparisons here are with text.
      const is_present = onLeave(student, dayjs(date)) ? '2' : String(row.is_present);
      // The attendance_id that `readSheet` put into each student comes back here. With it the held
      // row is changed in place; without a match a new one goes to the end.
      const entry = byId(held(world), row.attendance_id);
      if (entry) entry.is_present = is_present;
      else held(world).push({ id: world.newId(), student, date, lecture, subject_id, is_present });
    }
    return ok();
  },
  'api/studentattendance/checkStudentAttendanceViewByTeacher': readSheet,
  'api/studentattendance/getStudentAttendanceUsingCondition': readSheet,

  'api/studentattendance/fetchStudentAttendance_mobile': ownMonths,
  'api/studentattendance/fetchAll1': ({ fields, world }) =>
    page(
      held(world)
        .filter((one) => same(one.student.institute_id, fields.institute_id))
        .map(({ student, ...row }) => ({
          ...row,
          StudentRef: student,
          ClassRef: byId(world.classes, student.class_id),
          SectionRef: byId(world.sections, student.section_id),
        }))
        .reverse(),
      fields,
    ),
  'api/studentattendance/getdepartmentwiserpt': ({ fields: { stream_id, fromdate, todate }, world }) => {
    const rows = during(held(world), fromdate, todate).filter((one) => same(one.student.stream_id, stream_id));
    // Taken from the rows and not from world.sections, so each section has at least one row in the
    // period and `percent` has something to divide by. Where lectures are taken singly, each of
    // them weighs as much as a whole day elsewhere.
    const sections = [...new Set(rows.map((one) => one.student.section_id))];
    return ok(undefined, {
      lastMainArr: sections.map((id) => {
        const section = byId(world.sections, id)!;
        const own = rows.filter((one) => one.student.section_id === id);
        return {
          class_name: byId(world.classes, section.class_id)!.class_name,
          section_name: section.section_name,
          total_per: percent(own, '1'),
          total_absent_per: percent(own, '0'),
        };
      }),
    });
  },
  'api/studentattendance/fetchStudentAttendance': ({ fields: { section_id, start_date, end_date }, world }) => {
    // Narrowed once for all students. One without rows in this period is still listed, with no
    // days.
    const rows = during(held(world), start_date, end_date);
    return ok(
      world.students
        .filter((one) => same(one.section_id, section_id))
        .map((one) => ({ students_roll_no: one.roll_number, StudentAttendance: daysOf(one, rows) })),
    );
  },
  'api/studentattendance/getreportbygender': ({ fields: { section_id, fromdate, todate }, world }) => {
    const rows = during(held(world), fromdate, todate);
    // Called once for each gender; both calls read the rows of the same period.
    const of = (gender: string) =>
      world.students
        .filter((one) => same(one.section_id, section_id) && one.gender === gender)
        .map((one) => ({ StudentAttendance: daysOf(one, rows) }));
    return ok(undefined, { dataFemale: of('Female'), dataMale: of('Male') });
  },
};
