import type { AcademicDetailParams } from '@/academics/items/AcademicItemDetailScreen';
import { type AcademicItemRecord, fullTeacherOf, teacherOf } from '@/academics/items/items';
import { askPage } from '@/core/pages';
import { byStatus, type Fields } from '@/core/server';
import type { CardLine } from '@/ui/TimelineCard';
import { scenes } from '../scenes';

/** Asks a page of a list. The earlier interface doesn't say whether it accepts. */
export const askItems = (path: string, form: Fields, timeout?: number) =>
  askPage<AcademicItemRecord>({ path, form, timeout, accepts: byStatus });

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
};
