/*
 * Describes an exam record and gives it the one name under which pickers and lists show it.
 */
import type { Id } from '@/core/login';

/** An exam that a section sits. */
export interface ExamGroupRecord {
  exam_group_id: Id;
  ExamGroupRef?: { group_name?: string; ClassRef?: { class_name?: string } | null } | null;
}

/**
 * "Term 1" of class "5" becomes "Term 1(5)"; a missing part becomes "-", so the result is never
 * empty.
 */
export const groupName = ({ ExamGroupRef }: ExamGroupRecord) =>
  `${ExamGroupRef?.group_name ?? '-'}(${ExamGroupRef?.ClassRef?.class_name ?? '-'})`;
