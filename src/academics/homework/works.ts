import type { Id } from '@/core/login';
import type { TextKey } from '@/i18n';
import { cardRows } from '@/ui/cardRows';
import { type AcademicItemRecord, semesterOf } from '../items/items';

type CardRow = [label: TextKey, value: string | undefined];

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
  /** The card's rows in their places. */
  card: (row: AcademicItemRecord) => ReturnType<typeof cardRows>;
  /** The institute's notification for it, and what its form says when it is posted. */
  template: string;
  done: TextKey;
  /** Only homework is handed in. */
  dated: boolean;
}

const title = (row: AcademicItemRecord): CardRow => ['LISTITEM_TITLE_TEXT', row.title];
const subject = (row: AcademicItemRecord): CardRow => ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name];
const place = (row: AcademicItemRecord): CardRow[] => [
  ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
  ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
];
const semester = (row: AcademicItemRecord): CardRow => ['SEMESTER', semesterOf(row)];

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
  card: (row) => cardRows(subject(row), ...place(row), title(row), semester(row)),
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
  card: (row) => cardRows(title(row), ...place(row), subject(row), semester(row)),
  dated: false,
};

/** What the tab screens hand to the staff's lists. */
export interface StaffListProps {
  title: string;
  EmployeeId?: Id;
  academic_year_id?: Id;
  Departments?: (Id | undefined)[];
}
