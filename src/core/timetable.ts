import dayjs from 'dayjs';
import type { Id } from './login';
import { recordsIn } from './records';

/** One slot of a day in a class timetable: a lecture, or a break, which has no `subject_name`. */
export interface LectureSlotRecord {
  lec_duretion: string;
  lecture: string;
  subject_id?: Id;
  subject_name?: string | null;
  teacher_name?: string | null;
  /** A second subject, taught at the same time to part of the class. */
  optional_subject_id?: Id | null;
  optional_subject_name?: string | null;
  optional_teacher_id?: Id | null;
  optional_teacher_name?: string | null;
}

export interface TimetableDayRecord {
  /** The English name of the weekday. */
  day: string;
  time: LectureSlotRecord[];
}

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** A date's weekday, as the days of a timetable are called. */
export const weekdayOf = (date?: dayjs.ConfigType) => WEEKDAYS[dayjs(date).day()]!;

/** The day of that name; undefined when the timetable doesn't hold it. */
export const dayCalled = (weekday: string, days: TimetableDayRecord[]) => days.findLast(({ day }) => day === weekday);

/** What a day holds; nothing where the server sent no list of it. */
export const slotsOf = (day?: TimetableDayRecord): LectureSlotRecord[] => recordsIn(day?.time);

/** The slots of a date's weekday. */
export const slotsOn = (days: TimetableDayRecord[], date: dayjs.ConfigType) =>
  slotsOf(dayCalled(weekdayOf(date), days));
