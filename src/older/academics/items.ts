import type { AcademicDetailParams } from '@/academics/posts/AcademicItemDetailScreen';
import { type AcademicItemRecord, filesIn, fullTeacherOf, teacherOf } from '@/academics/posts/items';
import { askPage } from '@/core/pages';
import { type Fields, withRows } from '@/core/server';
import type { CardLine } from '@/ui/TimelineCard';
import { scenes } from '../scenes';

/** An item of any kind; a lesson has a topic and a code in place of a title. */
export interface OlderItem extends AcademicItemRecord {
  lecture_topic?: string;
  lecture_code?: string;
}

/** Asks a page of a list. */
export const askItems = (path: string, form: Fields, timeout?: number) =>
  askPage<OlderItem>({ path, form, timeout, accepts: withRows });

/** Opens an item, as its list knows it. */
export const openItem = (header: string, row: AcademicItemRecord, more: AcademicDetailParams = {}) =>
  scenes.open('homeworkmain', {
    header,
    Title: row.title,
    Subject: row.SubjectRef?.subject_name ?? '-',
    Discription: row.description,
    Firstname: row.EmployeeRef?.first_name,
    Middlename: row.EmployeeRef?.middle_name,
    Lastname: row.EmployeeRef?.last_name,
    UploadDate: row.created_at,
    TeacherImage: row.EmployeeRef?.employee_image,
    Attachments: row.attachments,
    ...more,
  });

/** A syllabus has instructions in place of a description, and at most one file. */
export const openSyllabus = (header: string, row: AcademicItemRecord) =>
  openItem(header, row, {
    titled: true,
    section: row.SectionRef?.section_name,
    Discription: row.syllabus_instructions,
    Attachments: row.upload_syllabus,
  });

/** What cards say. */
export const line = {
  teacher: (row: AcademicItemRecord): CardLine => ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
  fullTeacher: (row: AcademicItemRecord): CardLine => ['LISTITEM_TEACHERNAME_TEXT', fullTeacherOf(row)],
  title: (row: AcademicItemRecord): CardLine => ['LISTITEM_TITLE_TEXT', row.title],
  subject: (row: AcademicItemRecord): CardLine => ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
  class: (row: AcademicItemRecord): CardLine => ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
  section: (row: AcademicItemRecord): CardLine => ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
  topic: (row: OlderItem): CardLine => ['LISTITEM_LECTURETOPIC_TEXT', row.lecture_topic],
  code: (row: OlderItem): CardLine => ['LISTITEM_LECTURECODE_TEXT', row.lecture_code],
};

/** What the item's own screen is told of a lesson, which has no description. */
export const lessonDetails = (row: OlderItem): AcademicDetailParams => ({
  Title: row.lecture_topic,
  Discription: null,
  class: row.ClassRef?.class_name,
  section: row.SectionRef?.section_name,
  stream: row.StreamRef?.department_name,
});

/** A circular's file comes as one or a list, by its address or by its name. */
export const filesOfCircular = (files: string | string[] | null | undefined) =>
  filesIn('circular_attachment', { attachments: files });
