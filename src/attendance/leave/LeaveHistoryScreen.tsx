/*
 * Lists the leaves that a student or an employee has asked for, page by page. Each half builds its
 * request from `useWhose`, lets a paged list fetch with it, and draws a card per leave with the
 * duration written the same way. They stay apart because the requests and the records differ: the
 * student's puts its values into the path, the employee's sends them as JSON. The screen picks one
 * by `ofStudent`.
 */
import { askPage, pagination } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Fact, FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { TimelineCard } from '@/ui/TimelineCard';
import type { Period } from './days';
import { duration } from './duration';
import { type LeaveApplicationRecord, personOf, type StudentLeaveRecord } from './leaves';

/** Each date on a line of its own: beside each other they would break within. */
const period = (leave: Period) => duration(leave, 'DD-MM-YYYY', ` ${t('TO_TEXT')}\n`);

/** A student's own leaves, also those that a parent has asked for. */
function StudentLeaveHistory() {
  // Both values become parts of the path, in this order after the page: page 2 for user 7 in year
  // 3 asks for ".../2/10/7/3".
  const { user_id, academic_year_id } = useWhose();
  const path = 'api/studentleaveapplication/getApplicationWithinUserID';
  // The list has no filter, hence the undefined; just the page changes between requests.
  const list = usePagedList(
    (page) => askPage<StudentLeaveRecord>({ path: `${path}/${page}/10/${user_id}/${academic_year_id}` }),
    undefined,
  );
  // References such as `SemesterRef` may be absent, and their line then gets undefined as its
  // value. The number of days is turned into text here.
  return (
    <PagedRows
      list={list}
      renderItem={(leave) => (
        <TimelineCard
          date={leave.created_at}
          lines={[
            ['FILTER_STREAM_TEXT', leave.DepartmentRef?.department_name],
            ['FILTER_CLASS_TEXT', leave.ClassRef?.class_name],
            ['FILTER_SECTION_TEXT', leave.SectionRef?.section_name],
            ['SEMESTER', leave.SemesterRef?.semester_name],
            ['SHIFT_NAME', leave.ShiftRef?.shift_name],
            ['TOTAL_LEAVE_DAYS', leave.no_of_days?.toString()],
            ['LEAVE_STATUS', leave.status],
            ['LEAVE_DURATION', period(leave)],
          ]}
        />
      )}
    />
  );
}

/** An employee's own leaves, the rejected ones with the reason. */
function EmployeeLeaveHistory() {
  const { institute_id, academic_year_id, user_id, employee_id, stream_id } = useWhose();
  // The fields are renamed for this path: the year goes as `academic_year`, the user as
  // `users_id`, and the single stream as a list with one entry. The search text is part of the
  // body though nothing is searched for.
  const list = usePagedList(
    (pages) =>
      askPage<LeaveApplicationRecord>({
        path: 'api/leaveapplication/fetchAll_mobile',
        json: {
          pagination: pagination(pages),
          query: {
            institute_id,
            academic_year: academic_year_id,
            users_id: user_id,
            employee_id,
            department_id: [stream_id],
          },
          search: '',
        },
      }),
    undefined,
  );
  // The reason for a rejection has a line of its own below the others, left out when it is null or
  // undefined. An empty one isn't left out.
  return (
    <PagedRows
      list={list}
      renderItem={(leave) => (
        <FactCard
          lines={[
            ['EMPLOYEE_CODE_TEXT', leave.EmployeeRef?.employee_code],
            ['EMPLOYEE_NAME_TEXT', personOf(leave.EmployeeRef)],
            ['PROFILE_DEPARMTMENT_NAME', leave.DepartmentRef?.department_name],
            ['LEAVE_TEXT', leave.LeaveCategoryRef?.leave_category_name],
            ['LEAVE_DURATION', period(leave)],
            ['TOTAL_LEAVE_DAYS', leave.no_of_days],
            ['LEAVE_STATUS', leave.status],
            ['LEAVE_REASON', leave.reason],
          ]}
        >
          {leave.rej_reason != null && <Fact label="Reject Reason" value={leave.rej_reason} />}
        </FactCard>
      )}
    />
  );
}

/**
 * Each half has its own paged list, so a change of `ofStudent` mounts the other one with a fresh
 * list.
 */
export const LeaveHistoryScreen = ({ ofStudent }: { ofStudent: boolean }) =>
  ofStudent ? <StudentLeaveHistory /> : <EmployeeLeaveHistory />;
