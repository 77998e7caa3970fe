import type { Id } from '@/core/login';
import { slotsOf, slotsOn, type TimetableDayRecord } from '@/core/timetable';

/** A lecture to choose, with the week that it stands in. */
export interface LectureChoice {
  time: string;
  lecture: string;
  week: TimetableDayRecord[];
}

export interface SubjectChoice {
  subject_id?: Id;
  subject_name?: string | null;
}

const BREAKS = ['Break 1', 'Break 2', 'Break 3', 'Break 4'];

/** Every day has the same lectures, so the first one names them. */
export const lectureChoices = (week: TimetableDayRecord[]): LectureChoice[] =>
  slotsOf(week[0])
    .filter(({ lecture }) => !BREAKS.includes(lecture))
    .map(({ lec_duretion, lecture }) => ({ time: lec_duretion, lecture, week }));

/** What is taught in a lecture on a date; nothing when the timetable doesn't hold that day. */
export function subjectChoices({ week, lecture }: LectureChoice, date: string): SubjectChoice[] {
  const slot = slotsOn(week, date).find((one) => one.lecture === lecture);
  if (!slot) return [];
  const { subject_id, subject_name, optional_subject_id, optional_subject_name, optional_teacher_id } = slot;
  return [
    { subject_id, subject_name },
    ...(optional_subject_id && optional_teacher_id
      ? [{ subject_id: optional_subject_id, subject_name: optional_subject_name }]
      : []),
  ];
}
