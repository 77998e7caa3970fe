import type { Id, RoleCode } from '@/core/login';
import type { Whose } from '@/core/whose';
import type { CardLine } from '@/ui/TimelineCard';
import { type AcademicItemRecord, itemDetails, listedFiles, semesterOf } from '../posts/items';
import type { Work } from '../posts/work';

/** One assignment as its lists receive it. */
export interface AssignmentRecord extends AcademicItemRecord {
  /** How many marks it can bring. */
  marks?: number | string | null;
}

/** What its card says to staff. */
export const staffLines = (row: AcademicItemRecord, ...more: CardLine[]): CardLine[] => [
  ['ASSIGNMENT_TITLE_TEXT', row.title],
  ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
  ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
  ...more,
  ['SEMESTER', semesterOf(row)],
  ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
];

export const ASSIGNMENT: Work = {
  name: 'Assignment',
  template: 'ASSIGNMENT',
  notification: 'Notification_assignment',
  done: 'ASSIGNMENT_UPLOADED',
  keyword: 'ASSIGNMENTS',
  path: 'api/assignment',
  teacherPath: 'api/assignment/TeacherViewAssignment',
  folder: 'assignment_attachment',
  header: 'AssignmentHeader',
  lines: (row) => staffLines(row),
  dated: true,
};

/** What the lists hand on of the assignment that is opened, and of who opens it. */
export interface AssignmentDetailParams {
  header?: string;
  Title?: string | null;
  Subject?: string;
  Discription?: string | null;
  Firstname?: string | null;
  Middlename?: string | null;
  Lastname?: string | null;
  UploadDate?: string;
  TeacherImage?: string | null;
  class?: string;
  section?: string;
  shift?: string;
  semester?: string;
  /** The day by which it is to be handed in. */
  Date?: string;
  totalMarks?: number | string | null;
  /** The teacher's files, by address or by name. */
  Attachments?: string[] | string | null;
  /** What stands before the name of a file. */
  attachmentURL?: string;
  pageid: Id;
  /** A student hands in, staff give marks; anybody else reads. */
  role?: RoleCode;
  academic_year_id?: Id;
  institute_id?: Id;
  userid?: Id;
  username?: string;
  /** Of staff. */
  ServerTimeZone?: string;
  Departments?: (Id | undefined)[];
  EmployeeId?: Id;
  /** Of a student. */
  assignment_id?: Id;
  student_id?: Id;
  class_id?: Id;
  section_id?: Id;
  student_firstname?: string;
  student_lastname?: string;
}

/** What all lists hand on; each adds what the detail screen asks of its own readers. */
export const assignmentDetails = (
  row: AssignmentRecord,
  { title, username }: { title: string; username?: string },
  { academic_year_id, institute_id, user_id, role }: Whose,
): AssignmentDetailParams => ({
  ...itemDetails(row),
  header: title,
  shift: row.ShiftRef?.shift_name ?? '',
  semester: row.SemesterRef?.semester_name ?? '',
  Date: row.submission_date,
  totalMarks: row.marks ?? '',
  Attachments: listedFiles(row),
  attachmentURL: row.attachment,
  pageid: row.id,
  role,
  academic_year_id,
  institute_id,
  userid: user_id,
  username,
});
