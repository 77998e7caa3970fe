/*
 * Describes homework and classwork as two `Work` values, which the screens read instead of
 * branching on a name. They hold the endpoints, permission keyword, attachment folder, text keys
 * and card lines. `dated` marks the kind whose hand-in date is passed to the detail screen.
 */
import type { CardLine } from '@/ui/TimelineCard';
import { type AcademicItemRecord, filesIn, semesterOf } from '../posts/items';
import type { Work } from '../posts/work';

export const title = (row: AcademicItemRecord): CardLine => ['LISTITEM_TITLE_TEXT', row.title];
export const subject = (row: AcademicItemRecord): CardLine => ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name];
/**
 * Gives three lines even when the class or section is gone; the label then comes with an undefined
 * value.
 */
const place = (row: AcademicItemRecord): CardLine[] => [
  ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
  ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
  ['SEMESTER', semesterOf(row)],
];

/**
 * The keyword is the stem of the permission names, so it must keep its underscore although
 * `CLASSWORK` has none.
 */
export const HOMEWORK: Work = {
  name: 'Homework',
  template: 'HOMEWORK',
  notification: 'Notification_Homework',
  done: 'HOMEWORK_UPLOADED',
  keyword: 'HOME_WORK',
  path: 'api/homework',
  teacherPath: 'api/homework/TeacherViewHomework',
  folder: 'homework_attachment',
  header: 'HomeworkHeader',
  // Lines show in this order: subject, class, section, semester, title. Classwork swaps the first
  // and the last.
  lines: (row) => [subject(row), ...place(row), title(row)],
  dated: true,
};

/**
 * With `dated` false, `workDetails` leaves `Date` undefined even for a row that has a submission
 * date.
 */
export const CLASSWORK: Work = {
  name: 'Classwork',
  template: 'CLASSWORK',
  notification: 'Notification_Classwork',
  done: 'CLASSWORK_UPLOADED',
  keyword: 'CLASSWORK',
  path: 'api/classwork',
  teacherPath: 'api/classwork/TeacherViewClasswork',
  folder: 'classwork_attachment',
  header: 'ClasswokrHeader',
  lines: (row) => [title(row), ...place(row), subject(row)],
  dated: false,
};

/** What the detail screen is told of homework or classwork beside what every item has. */
export const workDetails = (work: Work, row: AcademicItemRecord, files = filesIn(work.folder, row)) => ({
  Date: work.dated ? row.submission_date : undefined,
  Attachments: files,
});
