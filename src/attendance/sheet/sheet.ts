import type { Id } from '@/core/login';

/** A student in an attendance sheet: the server's record, which goes back whole, and the mark. */
export interface StudentAttendanceEntry {
  id: Id;
  roll_number: string;
  first_name: string;
  last_name: string;
  is_present?: number;
  isSelected?: boolean | 'onleave';
  /** What the student is told. */
  Notification_stud_atten?: string;
}

export const PRESENT = 1;
export const ABSENT = 0;
export const ON_LEAVE = 2;

interface Mark {
  letter: string;
  isSelected: boolean | 'onleave';
  word: string;
}

const MARKS: Record<string, Mark> = {
  [PRESENT]: { letter: 'P', isSelected: true, word: 'Present' },
  [ABSENT]: { letter: 'A', isSelected: false, word: 'Absent' },
  [ON_LEAVE]: { letter: 'L', isSelected: 'onleave', word: 'On Leave' },
};

/** The mark of a row; none when the server holds something else for it. */
export const markOf = ({ is_present }: StudentAttendanceEntry): Mark | undefined => MARKS[String(is_present)];

/** A sheet to be filled: everybody is absent until marked. */
export const newSheet = (students: StudentAttendanceEntry[]) =>
  students.map((student) => ({ ...student, is_present: ABSENT }));

interface HeldRecord {
  is_present: unknown;
  /** Missing once the student is gone. */
  StudentRef?: StudentAttendanceEntry | null;
}

/** A sheet as the server holds it. */
export const heldSheet = (records: HeldRecord[]) =>
  records.flatMap(({ is_present, StudentRef }) => {
    if (!StudentRef) return [];
    return String(is_present) in MARKS ? { ...StudentRef, is_present: Number(is_present) } : StudentRef;
  });

/** Who is on leave stays so, whatever is pressed. */
const mark = (row: StudentAttendanceEntry, is_present: number) =>
  row.is_present === ON_LEAVE || row.is_present === is_present ? row : { ...row, is_present };

export const toggle = (sheet: StudentAttendanceEntry[], id: Id) =>
  sheet.map((row) => (row.id === id ? mark(row, row.is_present === PRESENT ? ABSENT : PRESENT) : row));

export const markAll = (sheet: StudentAttendanceEntry[], is_present: number) =>
  sheet.map((row) => mark(row, is_present));

/** Whether everybody who can be marked is present. */
export function allPresent(sheet: StudentAttendanceEntry[]) {
  const expected = sheet.filter((row) => row.is_present !== ON_LEAVE);
  return expected.length > 0 && expected.every((row) => row.is_present === PRESENT);
}

/** The rows as they are saved, each with its notice: the institute's text and the word for the mark. */
export const savedRows = (sheet: StudentAttendanceEntry[], template: string, more: object = {}) =>
  sheet.map((row) => {
    const { isSelected, word } = markOf(row) ?? {};
    return word ? { ...row, isSelected, Notification_stud_atten: `${template} ${word}`, ...more } : { ...row, ...more };
  });
