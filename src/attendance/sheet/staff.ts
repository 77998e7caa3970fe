import { type ChoiceFilter, type ChoiceLists, departmentRows, pickLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type PickList, type Tell, tellError, tellFailure, tellRefusal } from '@/core/pickList';
import { byStatus, type Request } from '@/core/server';
import { showAlert } from '@/platform/alerts';
import { iOS } from '@/platform/system';

/** What the tab screens hand to their tabs. */
export interface AttendanceProps {
  Institute_ID?: Id;
  Institute_type?: string;
  academic_year_id?: Id;
  Language_CODE?: string;
  USER_ROLES_ID?: Id;
  userId?: Id;
  /** Administrators have none here. */
  EmployeeId?: Id;
  student_attendance_type?: string;
}

/** All that tells the attendance screens of a teacher from those of an administrator. */
export interface Staff {
  /** The choices that lead to a section. */
  lists: (props: AttendanceProps, task: 'take' | 'correct') => ChoiceLists;
  /** Whether the semester is named when the students are asked for. */
  studentsBySemester: boolean;
  /** Whether an empty sheet is told before a missing lecture. */
  emptyFirst: boolean;
  /** Asks for a sheet that has been taken. */
  heldSheet: (by: ChoiceFilter, date: string, props: AttendanceProps) => Request;
  /** A correction names its lecture too, and the next one starts from the first choice. */
  correctsAnywhere: boolean;
}

/** The lecture, where there is one, and the semester only of a class that has them. */
export const lessonFields = (by: ChoiceFilter) => ({
  subject_id: by.subject_id ?? null,
  lecture: by.lecture ?? null,
  semester_id: by.semesters ? by.semester_id : undefined,
});

const quiet: Tell = () => {};

/** For a teacher any reply will do. */
const loose = (list: PickList, tell = quiet): PickList => ({ ...list, accepts: byStatus, tell });

/** For an administrator only one whose success is `true` itself, and an empty list is told. */
const strict = (list: PickList, onFailure = quiet): PickList => ({
  ...list,
  accepts: (reply) => reply.success === true,
  tell: (answer, rows) => {
    if (answer.outcome === 'failed') onFailure(answer, rows);
    else if (answer.outcome === 'refused') tellRefusal(answer, rows);
    else if (!rows?.length) showAlert({ text: 'No Record found' });
  },
});

/** Attendance knows a section by its `section_id`. */
const rows = (sections: { section_id: Id }[]) => sections.map((section) => ({ ...section, id: section.section_id }));

const sectionLists = (way: typeof loose, task: 'take' | 'correct'): ChoiceLists => ({
  shift: way(pickLists.shifts),
  class: way(pickLists.classes, tellError),
  section: way({ ...pickLists.batches, rows }, task === 'take' ? tellError : quiet),
  semesterSection: { ...pickLists.semesterSections, rows },
});

export const teacher: Staff = {
  lists: (_props, task) => ({
    stream: loose({
      path: 'api/common/getOneDepartmentWithinUserIDTeaching',
      json: ['academic_year_id', 'user_id', 'institute_id'],
      rows: departmentRows,
    }),
    ...sectionLists(loose, task),
  }),
  studentsBySemester: true,
  emptyFirst: iOS,
  heldSheet: (by, date, { EmployeeId }) => ({
    path: 'api/studentattendance/checkStudentAttendanceViewByTeacher',
    json: { class_id: by.class_id, section_id: by.section_id, employee_id: EmployeeId, date, ...lessonFields(by) },
  }),
  correctsAnywhere: false,
};

export const administrator: Staff = {
  lists: ({ Institute_type }, task) => ({
    stream: {
      path: ['school', 'SCHOOL'].includes(Institute_type ?? '')
        ? 'api/common/getStreamWithinInstitute/'
        : 'api/common/getTeachingDepartmentWithinInstitute/',
      of: 'institute_id',
      tell: tellFailure,
    },
    ...sectionLists(strict, task),
  }),
  studentsBySemester: false,
  emptyFirst: !iOS,
  heldSheet: (by, date, { academic_year_id, Institute_ID }) => ({
    path: 'api/studentattendance/getStudentAttendanceUsingCondition',
    json: {
      academic_year_id,
      class_id: by.class_id,
      date,
      institute_id: Institute_ID,
      section_id: by.section_id,
      shift_id: by.shift_id,
      stream_id: by.stream_id,
      ...lessonFields(by),
    },
  }),
  correctsAnywhere: true,
};
