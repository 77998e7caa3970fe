import { departmentRows } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import type { UserType } from './virtualClasses';

/** The departments of a teacher, the own one first. */
const ownStreams: PickList = {
  path: 'api/common/getOneDepartmentWithinUserID',
  json: ['academic_year_id', 'institute_id', 'user_id'],
  rows: ({ EmployeesRef, EmployeesAdditionalDepartmentsRef }) => [
    ...departmentRows({ EmployeesRef }),
    ...departmentRows({ EmployeesAdditionalDepartmentsRef }),
  ],
  tell: tells.titled,
};

const allStreams: PickList = {
  path: 'api/department/getStreamAndDepartmentsWithinInstituteType',
  json: ['institute_id'],
  also: { department_type: 1, generate_type: 1 },
  tell: tells.titled,
};

interface StudentRow {
  first_name?: string;
  middle_name?: string | null;
  last_name?: string;
  roll_number?: string;
}

const nameOf = ({ first_name, middle_name, last_name }: StudentRow) =>
  [first_name, middle_name, last_name].filter(Boolean).join(' ');

/** Who is invited to a virtual class: some sections of one class, or only the students who are ticked there. */
export const invited = (userType: UserType): ChoiceLists => ({
  stream: userType === 'Teacher' ? ownStreams : allStreams,
  shift: { path: 'api/shiftmaster/fatchShiftMaster/', of: 'institute_id', tell: tells.error },
  class: {
    path: 'api/common/getClassNameUsingStreamIdAndShiftId',
    json: ['institute_id', 'shift_id', 'stream_id'],
    tell: tells.titled,
  },
  // All sections of a class are offered together, also where it is taught in semesters.
  semester: undefined,
  section: {
    from: { path: 'api/common/getBatchWithinClass', json: ['institute_id', 'class_id'], tell: tells.titled },
    several: true,
  },
  student: {
    from: {
      path: 'api/admissions/getsectionswithAllStudent',
      json: ['academic_year_id', 'institute_id', 'section_id'],
      tell: tells.titled,
    },
    several: true,
    label: (student) => `${nameOf(student)} Roll Number:  ${student.roll_number ?? ''}`,
    summary: (students) => students.map(nameOf).join('\n'),
  },
});
