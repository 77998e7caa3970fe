/*
 * Reads the facts that all invitations to one meeting share, and the names of the invited
 * students, out of a server record that holds one invitation for each student.
 */
import { calendarDay } from '@/core/dates';
import { type Id, shownName } from '@/core/login';
import { recordsIn } from '@/core/records';
import { dateText } from '@/i18n/dateText';

/** A meeting as it concerns one of the invited students. */
interface Invitation {
  ptm_no?: Id;
  title?: string;
  meeting_date?: string;
  description?: string;
  created_at?: string;
  StreamRef?: { department_name?: string } | null;
  ClassRef?: { class_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
  SemesterRef?: { semester_name?: string } | null;
  StudentRef?: { first_name?: string; last_name?: string } | null;
}

export interface ParentMeetingRecord {
  classObj?: Id[] | null;
  sectionObj?: Id[] | null;
  /** One for each student. What they share is taken from the first. */
  studentdetail?: Invitation[] | null;
}

/**
 * A meeting without invitations gives an empty object, so callers can read a field without a check
 * and get undefined.
 */
export const firstOf = ({ studentdetail }: ParentMeetingRecord): Invitation => recordsIn(studentdetail)[0] ?? {};

export const meetingDay = (meeting: ParentMeetingRecord) =>
  dateText(calendarDay(firstOf(meeting).meeting_date), 'DD-MM-YYYY');

/**
 * Gives one name for each record, in their order; a missing StudentRef passes undefined for both
 * parts of the name.
 */
export const studentNames = ({ studentdetail }: ParentMeetingRecord) =>
  recordsIn(studentdetail).map(({ StudentRef }) => shownName(StudentRef?.first_name, StudentRef?.last_name));
