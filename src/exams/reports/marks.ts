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

/** To the hundredth; nothing has a share of a maximum that isn't there. */
export const percent = (obtained: number, maximum: number) =>
  maximum ? (Math.round((obtained / maximum) * 10_000) / 100).toFixed(2) : '-';

/** What stands there for somebody who was absent counts as 0. Without the dust that adding fractions leaves: 45.1 and 45.2 are 90.3. */
export const totalOf = (rows: ExamReportItemRecord[], field: 'marks_obtained' | 'total_marks') =>
  Number(rows.reduce((sum, row) => sum + decimal(row[field]), 0).toFixed(6));

/** The rows of one student among those of a whole class. */
export const marksOf = (rows: ExamReportItemRecord[], student: Id) =>
  rows.filter(({ student_id }) => same(student_id, student));
