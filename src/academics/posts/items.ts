import { fileAddress } from '@/core/files';
import { fullName, type Id } from '@/core/login';
import { scenes } from '@/core/scenes';
import type { Reply } from '@/core/server';
import { isWhole, uploadUrl } from '@/core/settings';
import type { AcademicDetailParams } from './AcademicItemDetailScreen';

/** Somebody as an item names them: who posted it, or whom it is for. */
export interface Person {
  first_name: string;
  middle_name?: string | null;
  last_name: string;
  employee_image?: string | null;
}

/** One posted item of the academic modules, as their lists receive it. What it refers to may be gone. */
export interface AcademicItemRecord {
  id: Id;
  title: string;
  description: string;
  created_at: string;
  submission_date?: string;
  /** The names of its files, or of its one file. */
  attachments?: string[] | string | null;
  /** What stands before each file's name in the lists that say so. */
  attachment?: string;
  SubjectRef?: { subject_name: string } | null;
  ClassRef?: { class_name: string } | null;
  SectionRef?: { section_name: string } | null;
  StreamRef?: { department_name: string } | null;
  DepartmentRef?: { department_name: string } | null;
  ShiftRef?: { shift_name: string } | null;
  SemesterRef?: { semester_name: string } | null;
  EmployeeRef?: Person | null;
  upload_syllabus?: string | null;
  syllabus_instructions?: string;
  type?: string;
  url?: string;
  urlname?: string;
}

/** Makes an item out of what the server sends where the list itself says where its files are. */
export const withFolder = (row: AcademicItemRecord, { attachment }: Reply): AcademicItemRecord => ({
  ...row,
  attachment,
});

export const semesterOf = (row: AcademicItemRecord) => row.SemesterRef?.semester_name ?? '-';

/** First and last name of who posted it. */
export const teacherOf = ({ EmployeeRef }: AcademicItemRecord) =>
  EmployeeRef && fullName(EmployeeRef.first_name, EmployeeRef.last_name);

/** The same with the name between, if there is one. */
export const fullTeacherOf = ({ EmployeeRef }: AcademicItemRecord) =>
  [EmployeeRef?.first_name, EmployeeRef?.middle_name, EmployeeRef?.last_name].filter(Boolean).join(' ');

const names = (files: string[] | string | null | undefined) => [files ?? []].flat().filter(Boolean);

/** The addresses of an item's files in the server's folder of its kind. */
export const filesIn = (folder: string, { attachments }: Pick<AcademicItemRecord, 'attachments'>) =>
  names(attachments).map((name) => uploadUrl(folder, name));

/** The same where the server says where the files are. */
export const filesAt = (folder: string | undefined, files: AcademicItemRecord['attachments']) =>
  names(files).map((name) => (isWhole(name) ? name : fileAddress(folder ?? '', name)));

export const listedFiles = (row: AcademicItemRecord) => filesAt(row.attachment, row.attachments);

/** What every list hands to the detail screen of an item. */
export const itemDetails = (row: AcademicItemRecord) => ({
  Title: row.title,
  Subject: row.SubjectRef?.subject_name ?? '-',
  Discription: row.description,
  class: row.ClassRef?.class_name ?? '-',
  section: row.SectionRef?.section_name ?? '-',
  shift: row.ShiftRef?.shift_name ?? '-',
  Firstname: row.EmployeeRef?.first_name ?? '-',
  Middlename: row.EmployeeRef?.middle_name,
  Lastname: row.EmployeeRef?.last_name,
  UploadDate: row.created_at,
  TeacherImage: row.EmployeeRef?.employee_image,
});

/** Opens an item from one of the staff's lists; `more` is what its kind has beside that. */
export const openItem = (header: string, row: AcademicItemRecord, more: AcademicDetailParams) =>
  scenes.open('academyDetails', { ...itemDetails(row), header, Semester: semesterOf(row), ...more });
