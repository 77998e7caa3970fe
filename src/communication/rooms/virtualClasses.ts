import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { recordsIn } from '@/core/records';
import type { Request } from '@/core/server';

/** Whose list it is. School administrators, teachers and students see the same screens, with small differences. */
export type UserType = 'ADMIN' | 'Teacher' | 'Student';

/** Who is in the list of virtual classes, and hands it on to the screens behind it. */
export interface VirtualClassBag {
  title: string;
  userType: UserType;
  users_id?: Id;
  Name?: string;
  profileimage?: string;
  academic_year_id?: Id;
  institute_id?: Id;
  Language_CODE?: string;
  /** Of a teacher. */
  employeeID?: Id;
  department_id?: Id;
  /** Of a student. */
  std_id?: Id;
  class_id?: Id;
  section_id?: Id;
}

/** Who joins which meeting. */
export interface JoinBag {
  title: string;
  userID?: Id;
  Name?: string;
  profileimage?: string;
  userType: UserType;
  /** Of a student. */
  class_id?: Id;
  section_id?: Id;
  meeting_id: string;
  institute_id?: Id;
}

interface MeetingEntry {
  meeting_id: string;
  status?: string;
  meeting_status?: string | number;
  create_by?: Id;
}

export interface VirtualClassMeetingRecord {
  id: Id;
  virtual_class_no: Id;
  /** Only the first one counts. */
  VirtualClasses?: MeetingEntry[];
}

/** Whether a class can be joined. */
export const statuses = [
  { id: '1', name: 'Active' },
  { id: '0', name: 'InActive' },
];

export const entryOf = ({ VirtualClasses }: VirtualClassMeetingRecord): MeetingEntry | undefined =>
  recordsIn(VirtualClasses)[0];

/** The status that a class has now; a class without a meeting is active. */
export function SelectedStatus(row: VirtualClassMeetingRecord) {
  const entry = entryOf(row);
  return entry ? statuses.find(({ id }) => id === String(entry.meeting_status)) : statuses[0];
}

export const withStatus = (row: VirtualClassMeetingRecord, meeting_status: string): VirtualClassMeetingRecord => ({
  ...row,
  VirtualClasses: recordsIn(row.VirtualClasses).map((entry, at) => (at ? entry : { ...entry, meeting_status })),
});

/** Asks one page of the meetings that concern somebody. */
export const askMeetings = (page: number, whose: VirtualClassBag) =>
  askPage<VirtualClassMeetingRecord>(meetingsRequest(page, whose), {
    read: (row) => ({ ...row, id: row.virtual_class_no }),
  });

function meetingsRequest(page: number, whose: VirtualClassBag): Request {
  const { userType, academic_year_id, institute_id, users_id, employeeID, department_id } = whose;
  const { std_id, class_id, section_id } = whose;
  const ofStudent = userType === 'Student';
  const staff = { academic_year: academic_year_id, institute_id, users_id };
  return {
    path: `api/virtual_classes/${ofStudent ? 'fetchStudentWiseMetting' : 'fetchMeetingDetailWithinInstitute'}`,
    json: {
      pagination: { page, pageSize: 10 },
      query: ofStudent
        ? { academic_year: academic_year_id, student_id: std_id, class_id, section_id, institute_id, users_id }
        : userType === 'Teacher'
          ? { ...staff, employee_id: employeeID, department_id }
          : staff,
      search: '',
    },
  };
}
