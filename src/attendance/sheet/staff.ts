import { departmentRows, pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type Missing, type PickList, tells } from '@/core/pickList';
import { type Request, withRows } from '@/core/server';
import type { ChoiceFilter } from '@/core/useChoices';
import type { Whose } from '@/core/whose';
import type { TextKey } from '@/i18n';
import { iOS } from '@/platform/system';
import { type StudentAttendanceEntry, savedRows } from './sheet';

type AskSheet = (by: ChoiceFilter, date: string, whose: Whose) => Request;

/** A marked sheet, and what it is of. */
export interface MarkedSheet {
  rows: StudentAttendanceEntry[];
  by: ChoiceFilter;
  date: string;
}
type SaveSheet = (sheet: MarkedSheet, whose: Whose, template: string) => Request;

/** What is said of a correction: what it lacks, that it is on its way, and that it has been taken. */
interface CorrectionTexts {
  noStream: TextKey;
  noDate: TextKey;
  noRecords: () => string;
  saving: () => string;
  saved: TextKey;
}

/** All that tells the attendance screens of one kind of staff from those of another. */
export interface Staff {
  /** The choices that lead to a section. */
  lists: (whose: Whose) => ChoiceLists;
  /** Whether the first choice makes itself where there is only one row. */
  choosesOnly?: boolean;
  /** Whether students are told of their marks, in the institute's words. */
  notifies: boolean;
  /** Whether an empty sheet is told before a missing lecture. */
  emptyFirst: boolean;
  /** Asks for the students of a section. */
  students: AskSheet;
  /** Asks whether this attendance is still to be taken. Without it, it may be taken again. */
  isOpen?: AskSheet;
  take: SaveSheet;
  /** Asks for a sheet that has been taken. */
  heldSheet: AskSheet;
  correct: SaveSheet;
  texts: CorrectionTexts;
  /** After a correction the next one starts from the first choice; "anew" also without the sheet that was corrected. */
  startsOver: boolean | 'anew';
  /** A sheet at hand serves again once something was corrected in it, also to be looked at. Otherwise only "Edit" takes it. */
  keepsMarks?: boolean;
}

/** The lecture, where there is one, and the semester only of a class that has them. */
const lessonFields = (by: ChoiceFilter) => ({
  subject_id: by.subject_id ?? null,
  lecture: by.lecture ?? null,
  semester_id: by.semesters ? by.semester_id : undefined,
});

/** For a teacher any reply will do. */
const loose = (list: PickList): PickList => ({ ...list, accepts: withRows, tell: tells.all });

/** For an administrator only one whose success is `true` itself, and an empty list is told. */
const strict = (list: PickList): PickList => ({
  ...list,
  accepts: (reply) => reply.success === true,
  tell: { ...tells.all, empty: 'No Record found' } satisfies Missing,
});

/** Attendance knows a section by its `section_id`. */
const rows = (sections: { section_id: Id }[]) => sections.map((section) => ({ ...section, id: section.section_id }));

const sectionLists = (way: typeof loose) =>
  ({
    shift: way(pickLists.shifts),
    class: way(pickLists.classes),
    section: {
      from: way({ ...pickLists.batches, rows }),
      inSemester: { ...pickLists.semesterSections, rows },
    },
  }) satisfies ChoiceLists;

const students =
  (bySemester: boolean): AskSheet =>
  (by, date, { institute_id, academic_year_id }) => ({
    path: 'api/studentattendance/getallStudentwithinSection',
    form: {
      institute_id,
      stream_id: by.stream_id,
      class_id: by.class_id,
      date,
      academic_year_id,
      section_id: by.section_id,
      semester_id: bySemester ? lessonFields(by).semester_id : undefined,
    },
  });

const isOpen: AskSheet = (by, date, { institute_id, academic_year_id }) => ({
  path: 'api/studentattendance/checkStudentAttendance',
  json: {
    class_id: by.class_id,
    section_id: by.section_id,
    shift_id: by.shift_id,
    date,
    academic_year_id,
    institute_id,
    ...lessonFields(by),
  },
});

const ADD = 'api/studentattendance/addStudentAttendance';

/** A new sheet; its rows carry what it is of, and where they are `signed`, who took them. */
const take =
  (signed: boolean): SaveSheet =>
  ({ rows, by, date }, { user_id, user_roles_id, employee_id }, template) => {
    const { subject_id, lecture } = lessonFields(by);
    const { stream_id, shift_id } = by;
    const more = { stream_id, users_id: user_id, shift_id, employee_id: signed ? employee_id : undefined };
    return {
      path: ADD,
      json: { dataContent: savedRows(rows, template, more), date, user_roles_id, subject_id, lecture },
    };
  };

/** A corrected sheet; where it is `named`, with its lecture. */
const correct =
  (named: boolean): SaveSheet =>
  ({ rows, by, date }, { user_roles_id }, template) => {
    const { subject_id, lecture } = lessonFields(by);
    const lesson = named && { subject_id, lecture };
    return { path: ADD, json: { dataContent: savedRows(rows, template), date, user_roles_id, ...lesson } };
  };

const texts: CorrectionTexts = {
  noStream: 'CLASSFIRST',
  noDate: 'ATTENDANCE_SELECTSUB_DATE_TEXT',
  noRecords: () => 'No Record Found',
  saving: () => 'Please wait while Uploading Attendence',
  saved: 'ATTENDANCE_UPDATED',
};

export const teacher: Staff = {
  lists: () => ({
    stream: loose({
      path: 'api/common/getOneDepartmentWithinUserIDTeaching',
      json: ['academic_year_id', 'user_id', 'institute_id'],
      rows: departmentRows,
    }),
    ...sectionLists(loose),
  }),
  notifies: true,
  emptyFirst: iOS,
  students: students(true),
  isOpen,
  take: take(true),
  heldSheet: (by, date, { employee_id }) => ({
    path: 'api/studentattendance/checkStudentAttendanceViewByTeacher',
    json: { class_id: by.class_id, section_id: by.section_id, employee_id, date, ...lessonFields(by) },
  }),
  correct: correct(false),
  texts,
  startsOver: false,
};

export const administrator: Staff = {
  lists: ({ institute_type }) => ({
    stream: {
      path: ['school', 'SCHOOL'].includes(institute_type ?? '')
        ? 'api/common/getStreamWithinInstitute/'
        : 'api/common/getTeachingDepartmentWithinInstitute/',
      of: 'institute_id',
      tell: tells.error,
    },
    ...sectionLists(strict),
  }),
  notifies: true,
  emptyFirst: !iOS,
  students: students(false),
  isOpen,
  take: take(false),
  heldSheet: (by, date, { academic_year_id, institute_id }) => ({
    path: 'api/studentattendance/getStudentAttendanceUsingCondition',
    json: {
      academic_year_id,
      class_id: by.class_id,
      date,
      institute_id,
      section_id: by.section_id,
      shift_id: by.shift_id,
      stream_id: by.stream_id,
      ...lessonFields(by),
    },
  }),
  correct: correct(true),
  texts,
  startsOver: true,
};
