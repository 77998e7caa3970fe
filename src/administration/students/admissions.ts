import { recordsIn } from '@/core/records';

/** A class and who learns there. */
export interface AdmissionReportRecord {
  ClassRef?: { class_name?: string | number } | null;
  classdata?: { is_new_student?: unknown }[] | null;
}

/** How many students of a class are new there, and how many have been there before. */
export function admissionsOf({ classdata }: AdmissionReportRecord) {
  const marks = recordsIn(classdata).map(({ is_new_student }) => String(is_new_student ?? ''));
  const count = (...wanted: string[]) => marks.filter((mark) => wanted.includes(mark)).length;
  return { fresh: count('1'), regular: count('0', '') };
}
