import type { TextKey } from '@/i18n';
import type { CardLine } from '@/ui/TimelineCard';
import type { AcademicItemRecord } from './items';

/** Homework, classwork and assignments are one thing to the client; here is all that tells them apart in its lists and forms. */
export interface Work {
  name: 'Homework' | 'Classwork' | 'Assignment';
  keyword: string;
  path: string;
  teacherPath: string;
  folder: string;
  header: TextKey;
  /** What its card says in the lists of staff. */
  lines: (row: AcademicItemRecord) => CardLine[];
  /** The institute's text for its notification, and the part in which that travels. */
  template: string;
  notification: string;
  /** What is said when it has been posted. */
  done: TextKey;
  /** Whether there is a day to hand it in. */
  dated: boolean;
}
