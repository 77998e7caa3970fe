import type { TextKey } from '@/i18n';
import type { CardLine } from '@/ui/TimelineCard';
import { type AcademicItemRecord, semesterOf } from '../items/items';

/** Homework and classwork are one thing to the client; here is all that tells them apart in its lists. */
export interface Work {
  name: 'Homework' | 'Classwork';
  keyword: string;
  show: string;
  create: string;
  path: string;
  teacherPage: string;
  folder: string;
  header: TextKey;
  /** What its card says in the lists of staff. */
  lines: (row: AcademicItemRecord) => CardLine[];
  /** The institute's notification for it, and what its form says when it is posted. */
  template: string;
  done: TextKey;
  /** Only homework is handed in. */
  dated: boolean;
}

const title = (row: AcademicItemRecord): CardLine => ['LISTITEM_TITLE_TEXT', row.title];
const subject = (row: AcademicItemRecord): CardLine => ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name];
const place = (row: AcademicItemRecord): CardLine[] => [
  ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
  ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
  ['SEMESTER', semesterOf(row)],
];

export const HOMEWORK: Work = {
  name: 'Homework',
  template: 'HOMEWORK',
  done: 'HOMEWORK_UPLOADED',
  keyword: 'HOME_WORK',
  show: 'HOME_WORK_Show',
  create: 'HOME_WORK_Create',
  path: 'api/homework',
  teacherPage: 'api/homework/TeacherViewHomework',
  folder: 'homework_attachment',
  header: 'HomeworkHeader',
  lines: (row) => [subject(row), ...place(row), title(row)],
  dated: true,
};

export const CLASSWORK: Work = {
  name: 'Classwork',
  template: 'CLASSWORK',
  done: 'CLASSWORK_UPLOADED',
  keyword: 'CLASSWORK',
  show: 'CLASSWORK_Show',
  create: 'CLASSWORK_Create',
  path: 'api/classwork',
  teacherPage: 'api/classwork/TeacherViewClasswork',
  folder: 'classwork_attachment',
  header: 'ClasswokrHeader',
  lines: (row) => [title(row), ...place(row), subject(row)],
  dated: false,
};
