import { departmentRows, pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import type { SceneParams } from '@/core/scenes';
import type { Chosen } from '@/core/useCascade';

declare module '@/core/pickList' {
  interface Place {
    /** Whom a circular is for. */
    user_type?: Id;
  }
}

type Row = Record<string, any>;

/** The first choice: whom a circular is for. */
export const audience = (audiences: Record<string, string>) => ({
  prompt: 'SELECT_USER_TYPE' as const,
  field: 'user_type' as const,
  label: ({ name }: { name: string }) => name,
  from: async () => ({ rows: Object.entries(audiences).map(([id, name]) => ({ id, name })) }),
});

export const hasAudience = ({ audience }: Chosen) => !!audience;
/** Only students are told by class. */
export const toStudents = ({ audience }: Chosen) => audience?.id.toLowerCase() === 'student';

/** A list whose first row stands for all the others; `more` is what else that row has. */
const withAll = (list: PickList, name: string, more?: object): PickList => ({
  ...list,
  rows: (rows) => (rows.length ? [{ id: 'all', [name]: 'All', ...more }, ...rows] : rows),
});

const streams = { of: 'institute_id', tell: tells.nothing } as const;
const streamsOfInstitute = withAll({ path: 'api/common/getStreamWithinInstitute/', ...streams }, 'department_name');
const departments = withAll({ path: 'api/common/getAllDepartmentWithinInstitute/', ...streams }, 'department_name');
const ownDepartments = (path: string): PickList => ({
  path,
  form: ['academic_year_id', 'institute_id', 'user_id'],
  rows: departmentRows,
  tell: tells.nothing,
});

type UserType = SceneParams['circuler']['usertype'];

/** A principal writes to the own departments, an administrator also to staff who teach nobody. */
function streamsFor(usertype: UserType, audience: Id | undefined) {
  if (usertype === 'Principal') return ownDepartments('api/common/getOneDepartmentWithinUserIDTeaching');
  return usertype === 'Admin' && audience !== 'student' ? departments : streamsOfInstitute;
}

export type CircularChoices = ChoiceLists<'audience' | 'stream' | 'shift' | 'class' | 'semester' | 'section'>;

/** From the audience of a circular down to one section of students. */
export const circularChoices = (usertype: UserType): CircularChoices => ({
  audience: audience({ all: 'All', employee: 'Employee', student: 'Student' }),
  stream: {
    shown: hasAudience,
    from: (place) => askPickList(streamsFor(usertype, place.user_type), place),
  },
  shift: { shown: hasAudience, from: withAll({ ...pickLists.shifts, tell: tells.failures }, 'shift_name') },
  class: {
    shown: toStudents,
    from: withAll(
      {
        path: 'api/common/getAllClassNameUsingStreamIdAndShiftIdData',
        form: ['stream_id', 'shift_id', 'institute_id'],
        tell: tells.nothing,
      },
      'class_name',
      { semester_enable: '1' },
    ),
  },
  semester: withAll(
    {
      path: 'api/common/getAllSemesterData',
      json: ['academic_year_id', 'institute_id', 'class_id', 'shift_id', 'stream_id'],
      tell: tells.titled,
    },
    'semester_name',
  ),
  section: {
    shown: toStudents,
    from: { path: 'api/common/fetchAllBatchwithinClass', form: ['class_id', 'institute_id'], tell: tells.nothing },
    inSemester: withAll(
      { ...pickLists.semesterSections, path: 'api/common/fetchAllSectionwithinSemester' },
      'section_name',
    ),
    // The sections of all classes at once say which class is theirs.
    label: ({ section_name, ClassRel }) => (ClassRel ? `${section_name} (${ClassRel.class_name})` : section_name),
  },
});

/** The same for a principal alone: the own departments, and no semesters. */
export const principalChoices: CircularChoices = {
  audience: audience({ employee: 'employee', Student: 'Student' }),
  stream: { shown: hasAudience, from: ownDepartments('api/common/getOneDepartmentWithinUserID') },
  shift: { shown: hasAudience, from: { ...pickLists.shifts, tell: tells.nothing } },
  class: {
    shown: toStudents,
    from: {
      ...pickLists.classes,
      form: ['stream_id', 'shift_id', 'institute_id'],
      rows: (classes) => classes.map(({ id, class_name }: Row) => ({ id, class_name })),
      tell: { ...tells.failures, empty: 'Record Not Found' },
    },
  },
  section: {
    shown: toStudents,
    from: {
      path: 'api/task/getSectionFromClassidForTaskapi',
      form: ['institute_id', 'class_id'],
      rows: (sections) =>
        sections.map(({ section_id, SectionRef }: Row) => ({ id: section_id, section_name: SectionRef?.section_name })),
      tell: tells.failures,
    },
  },
};
