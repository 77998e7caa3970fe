/*
 * Builds, as plain data, what the leave lists of a class teacher, a principal and an administrator
 * need: how a page is asked for, how a row reads, and which requests approve or reject a leave.
 * The shared `studentLeaves` and `employeeLeaves` are spread into the exported lists, which then
 * override or add what differs, so a change to a shared part reaches each list that doesn't
 * replace it. The functions only return a `Request` and send nothing themselves. Optional members
 * act as switches: a list without `decisions` is read-only, one without `streams` has no search.
 */
import { allOwnStreams } from '@/core/choiceRequests';
import type { Id } from '@/core/login';
import { pagination } from '@/core/pages';
import { type PickList, tells } from '@/core/pickList';
import { bySuccess, type Request } from '@/core/server';
import type { Whose } from '@/core/whose';
import type { TextKey } from '@/i18n';
import { missed, type Period } from './days';
import { duration } from './duration';
import { type LeaveApplicationRecord, personOf, type StudentLeaveRecord } from './leaves';

/** What narrows the employees' leaves; "" for what isn't chosen. */
export interface LeaveSearch {
  /**
   * The field under which it is sent differs by list: `department_id` for a principal, `id` for an
   * administrator.
   */
  stream: Id;
  from_date: string;
  to_date: string;
  status: string;
}

/** Whose leaves a list holds, and all that follows from it. */
export interface LeaveList<Leave = any> {
  of: 'Student' | 'Employee';
  /**
   * `pages` is the number of the page that is wanted, not a count of pages. Only the employees'
   * lists look at `search`; those of students ignore it.
   */
  page: (pages: number, whose: Whose, search?: LeaveSearch) => Request;
  person: (leave: Leave) => string;
  /** What a row says, from top to bottom. */
  facts: (leave: Leave) => [label: TextKey, value: string | number | null | undefined][];
  /** Without them the list is only read. */
  decisions?: {
    approve: (leave: Leave, whose: Whose) => Request;
    /**
     * The reason is a parameter even where `reasoned` is false: `ofClass` keeps this same request
     * and changes only the flag.
     */
    reject: (leave: Leave, whose: Whose, reason: string) => Request;
    /** A rejection says why. */
    reasoned: boolean;
  };
  /** Where a search takes its streams from; without them the list can't be searched. */
  streams?: PickList;
  /**
   * The heading over the list and the label of its count; here only the administrator's lists have
   * one.
   */
  band?: { title: TextKey; total: TextKey };
}

/**
 * The pattern has no year, so a leave from 30 December to 2 January shows just days and months.
 */
const period = (leave: Period) => duration(leave, 'DD MMM', '  TO  ');

/**
 * Approvals and rejections alike go out as a PUT with a JSON body and are judged by `bySuccess`,
 * so a change here touches all four kinds of decision below.
 */
const decision = (path: string, json: object): Request => ({ path, method: 'PUT', json, accepts: bySuccess });
/**
 * The name is that of the one who decides, taken from the `Whose`, not from the leave. The
 * sentence doesn't pass through `t`, so it is English whatever language the app shows.
 */
const notice = (decided: 'approved' | 'rejected', { name }: Whose) =>
  `<p>Your Leave has been ${decided} by ${name}</p>`;

/**
 * `page` is left out because each reader asks for students' leaves in another way. `decisions` is
 * made required so that `ofClass` can spread it without first checking that it exists.
 */
const studentLeaves: Omit<LeaveList<StudentLeaveRecord>, 'page'> & Pick<Required<LeaveList>, 'decisions'> = {
  of: 'Student',
  person: ({ StudentRef }) => personOf(StudentRef),
  // A reference that the server left out gives undefined as its value, which a line may hold. The
  // administrator's list drops a line by its label `SHIFT_NAME`, so that label can't be changed
  // here alone.
  facts: (leave) => [
    ['ATTENDANCE_STUDENTNAME_TEXT', personOf(leave.StudentRef)],
    ['SHIFT_NAME', leave.ShiftRef?.shift_name],
    ['FILTER_CLASS_TEXT', leave.ClassRef?.class_name],
    ['FILTER_SECTION_TEXT', leave.SectionRef?.section_name],
    ['SEMESTER', leave.SemesterRef?.semester_name],
    ['PROFILE_DEPARMTMENT_NAME', leave.DepartmentRef?.department_name],
    ['LEAVE_REASON', leave.reason_for_leave],
    ['TOTAL_LEAVE_DAYS', leave.no_of_days],
    ['LEAVE_STATUS', leave.status],
    ['LEAVE_DURATION', period(leave)],
  ],
  decisions: {
    // Takes the whole leave, as `missed` needs both dates. From Friday 1 March 2024 to Monday 4
    // March it adds `no_of_lec` 3, the last day not counted, and `sunday` 1.
    approve: (leave, whose) =>
      decision('api/studentleaveapplication/approve_mobile', {
        id: leave.id,
        user_id: whose.user_id,
        notification: notice('approved', whose),
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        ...missed(leave),
      }),
    // The id goes both into the path and into the body. No days are counted here, so the leave's
    // dates aren't needed.
    reject: ({ id }, whose, rej_reason) =>
      decision(`api/studentleaveapplication/reject/${id}`, {
        id,
        user_id: whose.user_id,
        notification: notice('rejected', whose),
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        rej_reason,
      }),
    reasoned: true,
  },
};

/**
 * Kept apart from `employeeLeaves` because only the administrator's list adds it; the principal's
 * list of employees stays without and so can only be read.
 */
const employeeDecisions: LeaveList<LeaveApplicationRecord>['decisions'] = {
  // The id travels in the body alone. Unlike the rejection below, this sends neither the institute
  // nor the academic year.
  approve: ({ id }, whose) =>
    decision('api/leaveapplication/approve/', { id, notification: notice('approved', whose), user_id: whose.user_id }),
  reject: ({ id }, whose, rej_reason) =>
    decision(`api/leaveapplication/reject/${id}`, {
      id,
      notification: notice('rejected', whose),
      user_id: whose.user_id,
      academic_year_id: whose.academic_year_id,
      institute_id: whose.institute_id,
      rej_reason,
    }),
  reasoned: true,
};

/** `stream` is the field in which a search sends the chosen stream. */
const employeeLeaves = (stream: 'department_id' | 'id'): LeaveList<LeaveApplicationRecord> => ({
  of: 'Employee',
  // Any search object leads to the first request, even one whose fields are all "", since an
  // object is truthy; only a missing search asks for everything. The two differ in their fields:
  // the page number is `page` in the first and `pages` in the second, and only the second sends
  // the academic year and the departments. Those go as JSON text in one form field, so 4 and 7 in
  // an array become "[4,7]".
  page: (pages, { institute_id, academic_year_id, departments, user_id }, search) =>
    search
      ? {
          path: 'api/leaveapplication/getusingbycondition',
          form: {
            institute_id,
            employee_id: '',
            [stream]: search.stream,
            from_date: search.from_date,
            to_date: search.to_date,
            status: search.status,
            page: pages,
            pageSize: 10,
          },
        }
      : {
          path: 'api/leaveapplication/fetchAll_mobile',
          form: {
            institute_id,
            academic_year: academic_year_id,
            pageSize: 10,
            pages,
            department_id: JSON.stringify(departments),
            users_id: user_id,
          },
        },
  person: ({ EmployeeRef }) => personOf(EmployeeRef),
  facts: (leave) => [
    ['INFO_FEE_NAME', personOf(leave.EmployeeRef)],
    ['EMPLOYEE_CODE_TEXT', leave.EmployeeRef?.employee_code],
    ['PROFILE_DEPARMTMENT_NAME', leave.DepartmentRef?.department_name],
    ['LEAVE_NAME', leave.LeaveCategoryRef?.leave_category_name],
    ['LEAVE_REASON', leave.reason],
    ['LEAVE_STATUS', leave.status],
    ['LEAVE_DURATION', period(leave)],
  ],
});

/** The leaves that a class teacher decides on. */
export const ofClass: LeaveList = {
  ...studentLeaves,
  // The user's id goes out as `users_id`, and no departments are sent along.
  page: (pages, { user_id, academic_year_id, institute_id }) => ({
    path: 'api/studentleaveapplication/getApplicationWithinFaculty',
    json: {
      pagination: pagination(pages),
      query: { users_id: user_id, academic_year: academic_year_id, institute_id },
    },
  }),
  decisions: { ...studentLeaves.decisions, reasoned: false },
};

/** Without departments: those of the whole institute. */
const ofInstitute = (
  pages: number,
  { academic_year_id, institute_id, user_id }: Whose,
  department_id?: Whose['departments'],
): Request => ({
  path: 'api/studentleaveapplication/fetchAll',
  json: {
    search: '',
    pagination: pagination(pages),
    query: { academic_year: academic_year_id, department_id, institute_id, users_id: user_id },
  },
});

/** A principal decides on the leaves of students, and reads those of the employees. */
export const ofPrincipal: LeaveList[] = [
  {
    ...employeeLeaves('department_id'),
    streams: allOwnStreams,
  },
  {
    ...studentLeaves,
    // Hands over the principal's own departments, which narrows the list to them.
    page: (pages, whose) => ofInstitute(pages, whose, whose.departments),
  },
];

/** An administrator decides on all of them. */
export const ofAdministrator: LeaveList[] = [
  {
    ...employeeLeaves('id'),
    streams: { path: 'api/common/getStreamWithinInstitute/', of: 'institute_id', tell: tells.error },
    decisions: employeeDecisions,
    band: { title: 'LIST_OF_EMPLOYEE_LEAVES_TEXT', total: 'Total_Employees_Leave' },
  },
  {
    ...studentLeaves,
    // Without a third argument `department_id` is undefined, which JSON leaves out of the query,
    // so no department narrows the answer.
    page: (pages, whose) => ofInstitute(pages, whose),
    // Calls the shared `facts` by name, since the spread one is replaced by this very line. Of its
    // ten lines nine remain, in the same order.
    facts: (leave) => studentLeaves.facts(leave).filter(([label]) => label !== 'SHIFT_NAME'),
    band: { title: 'LIST_OF_STUDENTS_LEAVES_TEXT', total: 'Total_Students_LEAVES' },
  },
];
