import { ok, page, type Routes } from './reply';
import { byId, type Section, type World, yearOf } from './world';

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const TIMES = ['08:00 - 08:45', '08:50 - 09:35', '09:35 - 10:00', '10:00 - 10:45', '10:50 - 11:35', '11:40 - 12:25'];
const BREAK = 2;

/**
 * The week of a section: every day the same lectures, their subjects in another order. Sundays are taught as well, so
 * that the school can be tried on any day.
 */
export function weekOf(section: Section, world: World) {
  const { institute_id } = byId(world.classes, section.class_id)!;
  const subjects = world.subjects.filter((one) => one.institute_id === institute_id);
  const teachers = world.employees.filter(
    (one) => one.institute_id === institute_id && byId(world.users, one.user_id)?.role === 'SCH_TEACHER',
  );
  const lesson = (n: number) => {
    const subject = subjects[n % subjects.length]!;
    const teacher = teachers[n % teachers.length]!;
    return { subject, teacher, teacher_name: `${teacher.first_name} ${teacher.last_name}` };
  };
  return WEEKDAYS.map((day, weekday) => ({
    day,
    time: TIMES.map((lec_duretion, at) => {
      if (at === BREAK) return { lec_duretion, lecture: 'Break 1', subject_name: null };
      const own = lesson(weekday + at);
      // In the last lecture part of the class learns something else.
      const other = at === TIMES.length - 1 ? lesson(weekday + at + 1) : undefined;
      return {
        lec_duretion,
        lecture: `Lecture ${at < BREAK ? at + 1 : at}`,
        subject_id: own.subject.id,
        subject_name: own.subject.subject_name,
        teacher_name: own.teacher_name,
        optional_subject_id: other?.subject.id ?? null,
        optional_subject_name: other?.subject.subject_name ?? null,
        optional_teacher_id: other?.teacher.id ?? null,
        optional_teacher_name: other?.teacher_name ?? null,
      };
    }),
  }));
}

/** What a list tells of a section's timetable, with the week itself. */
function timetableOf(section: Section, world: World) {
  const group = byId(world.classes, section.class_id)!;
  const institute = byId(world.institutes, group.institute_id)!;
  const { semester_id = null } = section;
  return {
    id: 40_000 + section.id,
    name: `${group.class_name} ${section.section_name}, ${yearOf(institute.id)}`,
    section_id: section.id,
    semester_id,
    InstitutionDetailsRef: institute,
    DepartmentsRef: byId(world.streams, group.stream_id),
    ShiftRef: byId(world.shifts, group.shift_id),
    ClassRef: group,
    SemesterRef: byId(world.semesters, semester_id) ?? null,
    SectionRef: section,
    view_subject_teacher: weekOf(section, world),
  };
}

const among = (one: unknown, wanted: unknown) =>
  wanted === undefined || [wanted].flat().map(String).includes(String(one));

/** The timetables of an institute; a department, class or section that the request names narrows them. */
const found = ({ institute_id, department_id, class_id, section_id }: Record<string, unknown>, world: World) =>
  world.sections
    .filter((section) => {
      const group = byId(world.classes, section.class_id)!;
      return (
        among(group.institute_id, institute_id) &&
        among(group.stream_id, department_id) &&
        among(group.id, class_id) &&
        among(section.id, section_id)
      );
    })
    .map((section) => timetableOf(section, world));

export const timetables: Routes = {
  // Everybody teaches two subjects in each section of the institute.
  'api/schooleTimeTable/getTeacherSubjectAllocation': ({ fields: { institute_id }, world }) =>
    ok(
      found({ institute_id }, world).flatMap(({ ClassRef, section_id }) =>
        Array(2).fill({ class_id: ClassRef.id, section_id }),
      ),
    ),
  'api/schooleTimeTable/getTeacherTimeTable': ({ fields, world }) => page(found(fields, world), fields.query ?? {}),
  'api/schooleTimeTable/mobile': ({ fields, world }) => ok(found(fields, world)),
  'api/schooleTimeTable/timeTableList': ({ fields, world }) => ok(found(fields, world)),
  'api/schooleTimeTable/timeTableView/': ({ tail, world }) =>
    ok(found({}, world).find(({ id }) => String(id) === tail) ?? null),
  'api/schooladmindashboard/getStudentTimetableWithinInstitute': ({ fields, world }) =>
    ok(found(fields, world)[0] ?? null),
};
