import { type ChoiceFilter, type ChoiceLists, departmentRows, pickLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type Missing, type PickList, tells } from '@/core/pickList';
import { byStatus, type Request } from '@/core/server';
import type { Whose } from '@/core/whose';
import { iOS } from '@/platform/system';

/** All that tells the attendance screens of a teacher from those of an administrator. */
export interface Staff {
  /** The choices that lead to a section. */
  lists: (whose: Whose) => ChoiceLists;
  /** Whether the semester is named when the students are asked for. */
  studentsBySemester: boolean;
  /** Whether the rows carry who took them. */
  signed: boolean;
  /** Whether an empty sheet is told before a missing lecture. */
  emptyFirst: boolean;
  /** Asks for a sheet that has been taken. */
  heldSheet: (by: ChoiceFilter, date: string, whose: Whose) => Request;
  /** A correction names its lecture too, and the next one starts from the first choice. */
  correctsAnywhere: boolean;
}

/** The lecture, where there is one, and the semester only of a class that has them. */
export const lessonFields = (by: ChoiceFilter) => ({
  subject_id: by.subject_id ?? null,
  lecture: by.lecture ?? null,
  semester_id: by.semesters ? by.semester_id : undefined,
});

/** For a teacher any reply will do. */
const loose = (list: PickList): PickList => ({ ...list, accepts: byStatus, tell: tells.all });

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

export const teacher: Staff = {
  lists: () => ({
    stream: loose({
      path: 'api/common/getOneDepartmentWithinUserIDTeaching',
      json: ['academic_year_id', 'user_id', 'institute_id'],
      rows: departmentRows,
    }),
    ...sectionLists(loose),
  }),
  studentsBySemester: true,
  signed: true,
  emptyFirst: iOS,
  heldSheet: (by, date, { employee_id }) => ({
    path: 'api/studentattendance/checkStudentAttendanceViewByTeacher',
    json: { class_id: by.class_id, section_id: by.section_id, employee_id, date, ...lessonFields(by) },
  }),
  correctsAnywhere: false,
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
  studentsBySemester: false,
  signed: false,
  emptyFirst: !iOS,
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
  correctsAnywhere: true,
};
