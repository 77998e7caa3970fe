import dayjs from 'dayjs';
import { recordsIn } from '@/core/records';

export interface Entry {
  /** 1 present, 0 absent; anything else counts as neither. */
  is_present: number | string;
}

const rounded = (value: number) => Math.round(value * 100) / 100;

/** The present and the absent part of a student's entries, in percent with two decimals. */
export function shares(entries?: Entry[]) {
  const count = (mark: string) => recordsIn(entries).filter(({ is_present }) => String(is_present) === mark).length;
  const present = count('1');
  const marked = present + count('0') || 1;
  return { present: rounded((100 * present) / marked), absent: rounded((100 * count('0')) / marked) };
}

/** The mean of several students' shares; each of them counts, also one without entries. */
export function meanShares(students: { StudentAttendance?: Entry[] }[]) {
  const all = students.map(({ StudentAttendance }) => shares(StudentAttendance));
  // Whole hundredths add up exactly, so that a half is always rounded up.
  const mean = (of: 'present' | 'absent') =>
    Math.round(all.reduce((sum, one) => sum + Math.round(one[of] * 100), 0) / all.length) / 100;
  return { present: mean('present'), absent: mean('absent') };
}

/** A roll number without leading zeros; a missing one reads 0. */
export const rollLabel = (number: string | number | null | undefined) => {
  const value = Number(number ?? 0);
  return String(Number.isNaN(value) ? number : value);
};

/** All days of a month as the server wants to hear them. */
export function getDaysInMonth(month: number, year: number) {
  const first = dayjs(`${year}-${String(month).padStart(2, '0')}-01`);
  return Array.from({ length: first.daysInMonth() }, (_, at) => {
    const day = first.date(at + 1);
    return { date: at + 1, name: day.format('ddd'), month: day.format('MM'), year: day.format('YYYY') };
  });
}
