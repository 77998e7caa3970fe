/*
 * Covers leave from asking to reading: a menu for teachers, tabs with a form and a history, and a
 * list of students' applications. One flag, leavestd, picks both the form and the history, so the
 * two tabs always concern the same kind of person. The histories and the teacher's list share the
 * wording of periods, and the two student lists share their card lines as well. Whose leaves are
 * asked for comes from useWhose, not from the scene's parameters.
 */
import { ScrollView } from 'react-native';
import type { Period } from '@/attendance/leave/days';
import { duration } from '@/attendance/leave/duration';
import { EmployeeLeaveForm, StudentLeaveForm } from '@/attendance/leave/LeaveApplyScreen';
import { type LeaveApplicationRecord, personOf, type StudentLeaveRecord } from '@/attendance/leave/leaves';
import { askPage, rowsAlone } from '@/core/pages';
import { tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FactCard } from '@/ui/Facts';
import { MenuRow } from '@/ui/MenuRow';
import { PagedRows } from '@/ui/PagedRows';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { type OlderSceneParams, scenes } from '../scenes';
import { t } from '../texts';

type Bag = Partial<TileLaunchParams>;

/** Where a teacher's leave begins: with the own one, or with that of the students. */
export function LeaveTypeMenuScreenV1({ title = '', leaveteacher, ...menu }: Bag) {
  const { Employee_ID, Institute_ID, userID, streamid, academic_year_id } = menu;
  // Renames the launch parameters to what the leave scenes take; streamid, for one, goes on as
  // department_id. Both rows pass this object, and the teacher's own leave adds leavetakerindex.
  const teacher = {
    title,
    employee_id: Employee_ID,
    InstituteID: Institute_ID,
    UserID: userID,
    academic_year_id,
    department_id: streamid,
  };
  return (
    <ScrollView>
      <MenuRow
        text={t('SELF_LEAVE_TEXT')}
        icon="menu"
        onPress={() => scenes.open('leave', { ...teacher, leavetakerindex: leaveteacher })}
      />
      <MenuRow text={t('STUDENT_LEAVE')} icon="menu" onPress={() => scenes.open('stdtcleave', teacher)} />
    </ScrollView>
  );
}

/** Where people ask for leave, and see what became of it. */
export function LeaveTabsScreenV1({ leavestd }: OlderSceneParams['leave']) {
  // Only the number 1 means a student; the text "1" or a missing flag leads to the employee's
  // form. The teacher's menu sends no leavestd, so it ends up there.
  const ofStudent = leavestd === 1;
  // Handed to both forms, which supply clear; the fields are emptied before the notice appears.
  const filed = (clear: () => void) => {
    clear();
    notice(t('LEAVE_UPLOADED'), { kind: 'success', duration: 3000 });
  };
  return (
    <SavedTabs
      titles={['LEAVE_UPLOAD_TEXT', 'LEAVE_VIEW_TEXT']}
      upload={() =>
        ofStudent ? (
          <StudentLeaveForm marked path={paths.StudentUploadLeave_api} notifies={false} onFiled={filed} />
        ) : (
          <EmployeeLeaveForm
            marked
            kinds={{
              path: paths.TeacherLeaveCategory_api,
              form: ['employee_id'],
              tell: tells.all,
            }}
            path={paths.TeacherUploadLeave_api}
            onFiled={filed}
          />
        )
      }
      view={() => (ofStudent ? <StudentLeaveHistory /> : <EmployeeLeaveHistory />)}
    />
  );
}

/** The table's word for "to" is that for whom a letter is meant: in most languages it can't stand between two dates. */
const period = (leave: Period) => duration(leave, 'DD MMM', ' To ');

/** An employee's own leaves. */
function EmployeeLeaveHistory() {
  const { institute_id, employee_id } = useWhose();
  // Nothing here depends on the page, so the request is built once per render and the list's
  // callback ignores its page number.
  const request = { path: paths.TeacherViewLeave_api, form: { institute_id, employee_id }, ...rowsAlone };
  const list = usePagedList(() => askPage<LeaveApplicationRecord>(request), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={(leave) => (
        <FactCard
          lines={[
            ['LEAVE_NAME', leave.LeaveCategoryRef?.leave_category_name],
            ['LEAVE_DURATION', period(leave)],
            ['TOTAL_LEAVE_DAYS', leave.no_of_days],
            ['LEAVE_STATUS', leave.status],
            ['LEAVE_REASON', leave.reason],
          ]}
        />
      )}
    />
  );
}

/**
 * Used for the student's own history and for the teacher's list, so a change shows in both. The
 * number of days is turned into text for the card: 0 becomes "0", while a missing number stays
 * undefined. The reason alone is marked whole.
 */
const studentLines = (leave: StudentLeaveRecord): CardLine[] => [
  ['LEAVE_DURATION', period(leave)],
  ['TOTAL_LEAVE_DAYS', leave.no_of_days?.toString()],
  ['LEAVE_STATUS', leave.status],
  ['LEAVE_REASON', leave.reason_for_leave, 'whole'],
];

/** A student's own leaves. */
function StudentLeaveHistory() {
  // Asked for by user_id alone, where the employee's history needs the institute and the employee.
  const { user_id } = useWhose();
  const request = { path: paths.StudentViewLeave_api, form: { user_id }, ...rowsAlone };
  const list = usePagedList(() => askPage<StudentLeaveRecord>(request), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={(leave) => <TimelineCard date={leave.created_at} lines={studentLines(leave)} />}
    />
  );
}

/** The leaves of a class teacher's students, to be read. */
export function LeaveTeacherApprovalScreenV1() {
  const { user_id } = useWhose();
  const path = 'api/studentleaveapplication/getApplicationWithinFaculty';
  // This request carries page, size and user in its path, in that order, and has no form: page 2
  // for user 57 ends in /2/10/57. Swapping them would ask for other rows.
  const list = usePagedList(
    (pages) => askPage<StudentLeaveRecord>({ path: `${path}/${pages}/10/${user_id}`, accepts: withRows }),
    undefined,
  );
  // The student's name goes first because this list mixes several students; their own history does
  // without it.
  return (
    <PagedRows
      list={list}
      renderItem={(leave) => (
        <TimelineCard
          date={leave.created_at}
          lines={[['ATTENDANCE_STUDENTNAME_TEXT', personOf(leave.StudentRef)], ...studentLines(leave)]}
        />
      )}
    />
  );
}
