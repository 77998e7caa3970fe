import { isOne } from '@/core/records';
import { type TextKey, t } from '@/i18n';
import { theme } from '@/ui/theme';

interface Person {
  first_name?: string | null;
  middle_name?: string | null;
  last_name?: string | null;
}

/** An employee's attendance on one day. */
export interface EmployeeAttendanceListRecord {
  EmployeeRef?: Person | null;
  date: string;
  status?: string;
  punch_type?: string;
  is_present?: string;
}

/** A student's attendance on one day. */
export interface StudentAttendanceListRecord {
  StudentRef?: Person | null;
  ClassRef?: { class_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
  date: string;
  is_present?: string;
}

export const wholeName = (person: Person | null | undefined) =>
  [person?.first_name, person?.middle_name, person?.last_name].join(' ');

/** The last line of a card: whether somebody was there. */
export const presence = (is_present: unknown): [TextKey, string, string] =>
  isOne(is_present)
    ? ['AttendenceHeader', t('PRESENT_TEXT'), theme.success]
    : ['AttendenceHeader', t('ABSENT_TEXT'), theme.danger];
