import dayjs from 'dayjs';
import { fullName } from '@/core/login';
import { type TextKey, t } from '@/i18n';
import { knownDate } from '@/i18n/knownDate';
import type { AcademicDetailParams } from './AcademicItemDetailScreen';

type Row = [label: TextKey, value: (item: AcademicDetailParams) => string | null | undefined];

/** Dates come year first, sometimes with a time behind them, and are shown day first. */
export const dayFirst = (date: string | undefined) => {
  const day = dayjs(knownDate(date?.slice(0, 10)));
  return day.isValid() ? day.format('DD-MM-YYYY') : '-';
};

const subject: Row = ['FILTER_SUBJECT_TEXT', (item) => item.Subject];
const topic: Row = ['LISTITEM_TOPICNAME_TEXT', (item) => item.Title];
const title: Row = ['LISTITEM_TITLE_TEXT', (item) => item.Title];
const section: Row = ['FILTER_SECTION_TEXT', (item) => item.section];
const submission: Row = ['Submission_Date', (item) => dayFirst(item.Date)];

/** Whom a task is for, when it is for students. Staff read their names beside how far each is. */
const student: Row = ['ATTENDANCE_STUDENTNAME_TEXT', (item) => fullName(item.Firstname, item.Lastname)];

/** How far a task is, for one whom it was given to. */
const status: Row = ['LISTITEM_STATUS_TEXT', (item) => item.status];

/** Only some lists open a syllabus with its title. */
const syllabusTitle: Row = ['LISTITEM_TITLE_TEXT', (item) => item.Title];

/** What the detail screen shows of each kind of item. A kind is told by the title of the list that it comes from. */
const KINDS = {
  HomeworkHeader: [subject, title, submission],
  AssignmentHeader: [subject, title, submission],
  ClasswokrHeader: [topic, subject],
  Class_AND_HOMEWORK_TEXT: [title, subject],
  StudyMaterialHeader: [subject, topic],
  LessonHeader: [
    subject,
    ['LISTITEM_LECTURETOPIC_TEXT', (item) => item.Title],
    ['FILTER_CLASS_TEXT', (item) => item.class],
    section,
  ],
  SyllabusHeader: [syllabusTitle, subject, section, ['Uploaded_On', (item) => item.UploadDate]],
  CircularHeader: [
    ['LISTITEM_CIRCULARSUBJECT_TEXT', (item) => item.subject],
    ['CIRCULAR_DATE', (item) => item.circulerDate],
    ['LISTITEM_REFRENCE_NO_TEXT', (item) => item.referenceNo],
  ],
  TaskHeader: [
    ['TASK_NAME_TEXT', (item) => item.Title],
    ['USER_TYPE_TEXT', (item) => item.usertype],
    student,
    ['LISTITEM_PRIORITY_TEXT', (item) => item.priority],
    status,
    submission,
  ],
} satisfies Partial<Record<TextKey, Row[]>>;

type Kind = keyof typeof KINDS;

/** Some lists of study material head their items with this fixed text. */
const NOTES = 'Notes';

export const kindOf = (header: string | undefined): Kind | undefined =>
  header === NOTES ? 'StudyMaterialHeader' : (Object.keys(KINDS) as Kind[]).find((key) => t(key) === header);

export const rowsOf = (kind: Kind | undefined, item: AcademicDetailParams): Row[] =>
  (kind ? KINDS[kind] : [subject, submission]).filter((row) => {
    if (row === student) return item.usertype === 'Student' && !item.Tasks && !item.fromTeacher;
    if (row === syllabusTitle) return item.titled;
    return row !== status || item.ofOne;
  });
