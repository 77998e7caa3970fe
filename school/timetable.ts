import { byId, type Section, type World } from './world';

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
