import type { Id } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { uploadUrl } from '@/core/settings';
import { knownDate } from '@/i18n/knownDate';

/** One circular as every list receives it. What it refers to may be gone. */
export interface CircularRecord {
  id: Id;
  /** "all", "employee" or "student". */
  circular_to: string;
  circular_subject: string;
  circular_contents: string;
  circular_reference_no: string;
  circular_date: string;
  /** The name of its one file. */
  circular_attachment?: string | null;
  /** Null where it is for every class, or for every semester of a class. */
  class_id: Id | null;
  semester_id: Id | null;
  UserRef?: {
    firstname: string;
    middlename?: string | null;
    lastname: string;
    employee_image?: string | null;
  } | null;
  StreamRef?: { department_name: string } | null;
  ClassRef?: { class_name: string } | null;
  SectionRef?: { section_name: string } | null;
  ShiftRef?: { shift_name: string } | null;
  SemesterRef?: { semester_name: string } | null;
}

/** A row of a list: circulars that went out together. The first one speaks for all. */
export interface CircularRow {
  Circular: CircularRecord[];
}

export const askCirculars = (pages: number, query: object, onRefusal?: () => void) =>
  askPage<CircularRow>(
    { path: 'api/circular/getCircularWithinInstitute', json: { pagination: pagination(pages), query, search: '' } },
    { onRefusal, read: (row) => ({ ...row, Circular: recordsIn(row.Circular) }) },
  );

/** What every list hands to the detail screen; `none` stands for what the circular doesn't name. */
export const circularDetails = (circular: CircularRecord, none: string) => ({
  subject: circular.circular_subject,
  Subject: circular.circular_contents,
  Discription: circular.circular_contents,
  referenceNo: circular.circular_reference_no,
  circulerDate: knownDate(circular.circular_date) ?? undefined,
  UploadDate: circular.circular_date,
  Firstname: circular.UserRef?.firstname,
  Middlename: circular.UserRef?.middlename,
  Lastname: circular.UserRef?.lastname,
  TeacherImage: circular.UserRef?.employee_image,
  Attachments: circular.circular_attachment ? uploadUrl('circular_attachment', circular.circular_attachment) : '',
  stream: circular.StreamRef?.department_name ?? none,
  class: circular.ClassRef?.class_name ?? none,
  section: circular.SectionRef?.section_name ?? none,
  shift: circular.ShiftRef?.shift_name ?? none,
});
