import { decimal } from '@/core/amounts';
import type { Id } from '@/core/login';
import { same } from '@/core/records';

type Amount = string | number | null;

/** What one student got in one subject of one exam group. */
export interface ExamReportItemRecord {
  student_id?: Id;
  marks_obtained?: Amount;
  total_marks?: Amount;
  grade?: string | null;
  remarks?: string | null;
  SubjectsRef?: { subject_name?: string } | null;
  StudentsRef?: { first_name?: string; last_name?: string; register_number?: string; roll_number?: string } | null;
}

/** A mark as a number: what stands there for somebody who was absent counts as 0, one that is still to come is none. */
export const markOf = ({ marks_obtained }: ExamReportItemRecord) =>
  String(marks_obtained ?? '').trim() ? decimal(marks_obtained) : Number.NaN;

/** To the hundredth, a half upwards; "-" without a mark or a maximum. */
export function percent(obtained: number, maximum: number) {
  const share = Math.round(Math.round(obtained * 10_000) / maximum) / 100;
  return Number.isFinite(share) ? share.toFixed(2) : '-';
}

/**
 * What is marked so far, and of how much: the maximum of a mark that is still to come waits with it. Without the dust that
 * adding fractions leaves: 45.1 and 45.2 are 90.3.
 */
export const totalOf = (rows: ExamReportItemRecord[], field: 'marks_obtained' | 'total_marks') =>
  Number(rows.reduce((sum, row) => sum + (Number.isNaN(markOf(row)) ? 0 : decimal(row[field])), 0).toFixed(6));

/** The rows of one student among those of a whole class. */
export const marksOf = (rows: ExamReportItemRecord[], student: Id) =>
  rows.filter(({ student_id }) => same(student_id, student));
