import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { LeaveSearch } from '@/attendance/leave/approvals';
import type { Period } from '@/attendance/leave/days';
import { duration } from '@/attendance/leave/duration';
import { EmployeeLeaveForm, StudentLeaveForm } from '@/attendance/leave/LeaveApplyScreen';
import { LeaveSearchForm } from '@/attendance/leave/LeaveSearchForm';
import { type LeaveApplicationRecord, personOf, type StudentLeaveRecord } from '@/attendance/leave/leaves';
import { askPage } from '@/core/pages';
import { byStatus, type Fields, formBody } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { type CardLines, FactCard } from '@/ui/Facts';
import { FormDropdown } from '@/ui/form/Dropdown';
import { ListBand } from '@/ui/ListBand';
import { MenuRow } from '@/ui/MenuRow';
import { showToast } from '@/ui/Notices';
import { PagedRows } from '@/ui/PagedRows';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { theme } from '@/ui/theme';
import { SavedTabs } from '@/ui/UploadViewTabs';
import { instituteChoices } from '../academics/choices';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { type OlderSceneParams, scenes } from '../scenes';
import { t } from '../texts';

type Bag = Partial<TileLaunchParams>;

/** Where a teacher's leave begins: with the own one, or with that of the students. */
export function LeaveTypeMenuScreenV1({ title = '', leaveteacher, ...menu }: Bag) {
  const { Employee_ID, Institute_ID, userID, streamid, academic_year_id } = menu;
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
  const ofStudent = leavestd === 1;
  const filed = (onSaved: () => void) => (clear: () => void) => {
    clear();
    showToast({ text: t('LEAVE_UPLOADED'), kind: 'success', button: t('OK_TEXT'), duration: 3000 });
    onSaved();
  };
  return (
    <SavedTabs
      titles={['LEAVE_UPLOAD_TEXT', 'LEAVE_VIEW_TEXT']}
      upload={(onSaved) =>
        ofStudent ? (
          <StudentLeaveForm path={paths.StudentUploadLeave_api} notifies={false} onFiled={filed(onSaved)} />
        ) : (
          <EmployeeLeaveForm
            kinds={paths.TeacherLeaveCategory_api}
            path={paths.TeacherUploadLeave_api}
            onFiled={filed(onSaved)}
          />
        )
      }
      view={() => (ofStudent ? <StudentLeaveHistory /> : <EmployeeLeaveHistory />)}
    />
  );
}

const period = (leave: Period) => duration(leave, 'DD MMM', ` ${t('TO_TEXT')} `);

/** An employee's own leaves. */
function EmployeeLeaveHistory() {
  const { institute_id, employee_id } = useWhose();
  const request = { path: paths.TeacherViewLeave_api, form: { institute_id, employee_id }, accepts: byStatus };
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

const studentLines = (leave: StudentLeaveRecord): CardLine[] => [
  ['LEAVE_DURATION', period(leave)],
  ['TOTAL_LEAVE_DAYS', leave.no_of_days?.toString()],
  ['LEAVE_STATUS', leave.status],
  ['LEAVE_REASON', leave.reason_for_leave, 'whole'],
];

/** A student's own leaves. */
function StudentLeaveHistory() {
  const { user_id } = useWhose();
  const request = { path: paths.StudentViewLeave_api, form: { user_id }, accepts: byStatus };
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
  const list = usePagedList(
    (pages) => askPage<StudentLeaveRecord>({ path: `${path}/${pages}/10/${user_id}`, accepts: byStatus }),
    undefined,
  );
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

const COLOURS: Record<string, string> = { Approved: theme.success, Pending: theme.danger };

/** What the principal can look through: whose leaves, and what a card says of one. */
const LISTS = {
  Employee: {
    band: { title: 'LIST_OF_EMPLOYEE_LEAVES_TEXT', total: 'Total_Employees_Leave' },
    lines: (leave: LeaveApplicationRecord): CardLines => [
      ['EMPLOYEE_NAME_TEXT', personOf(leave.EmployeeRef)],
      ['LEAVE_REASON', leave.reason],
      ['LEAVE_DURATION', duration(leave, 'DD  MMM', '  To  ')],
      ['LEAVE_STATUS', leave.status, COLOURS[leave.status]],
      ['TOTAL_LEAVE_DAYS', leave.no_of_days],
    ],
  },
  Students: {
    band: { title: 'LIST_OF_STUDENTS_LEAVES_TEXT', total: 'Total_Students_LEAVES' },
    lines: (leave: StudentLeaveRecord): CardLines => [
      ['ATTENDANCE_STUDENTNAME_TEXT', personOf(leave.StudentRef)],
      ['LEAVE_REASON', leave.reason_for_leave],
      ['TOTAL_LEAVE_DAYS', leave.no_of_days],
      ['LISTITEM_STATUS_TEXT', leave.status, COLOURS[leave.status]],
      ['LEAVE_DURATION', duration(leave, 'DD MMM', '  TO  ')],
    ],
  },
} as const;

const streams = { ...instituteChoices.stream, path: paths.PrincipalGetDepartmentForTeacher_api };

interface Shown {
  of: keyof typeof LISTS;
  search?: LeaveSearch;
}

/** The leaves of the institute, to be read. Nothing is asked before it is said whose. */
export function LeavePrincipalApprovalScreenV1() {
  const { institute_id, academic_year_id, user_id } = useWhose();
  const [searchable, setSearchable] = useState(false);
  const query = (pages: number, { of, search }: Shown): [path: string, fields?: Fields] => {
    if (of === 'Students') return [`v1/studentleaveapplication/fetchAll/${pages}/10/${institute_id}`];
    const own = { institute_id, academic_year: academic_year_id, pageSize: 10, pages, users_id: user_id };
    if (!search) return ['v1/leaveapplication', own];
    const { stream, from_date, to_date, status } = search;
    return [
      'api/leaveapplication/getusingbycondition',
      {
        institute_id,
        department_id: stream || undefined,
        from_date: from_date || undefined,
        to_date: to_date || undefined,
        status: status || undefined,
        ...(pages > 1 && { page: pages, pageSize: 10 }),
      },
    ];
  };
  const list = usePagedList<any, Shown | null>(
    (pages, shown) => {
      const [path, fields] = query(pages, shown!);
      return askPage({ path: fields ? `${path}?${formBody(fields)}` : path, accepts: byStatus });
    },
    null,
    { waits: true },
  );
  const of = list.filter?.of;
  const choose = (one: Shown['of']) => {
    if (one === 'Employee') setSearchable(true);
    list.start({ of: one });
  };
  return (
    <PagedRows
      list={list}
      head={
        <>
          <View style={styles.controls}>
            <FormDropdown
              options={Object.keys(LISTS) as Shown['of'][]}
              defaultValue={t('PICKER_SELECT_TYPE')}
              value={of}
              onSelect={(_, one) => choose(one)}
            />
            {searchable && (
              <LeaveSearchForm
                streams={streams}
                hidden={of !== 'Employee'}
                all="All"
                onSearch={(search) => list.start({ of: 'Employee', search })}
              />
            )}
          </View>
          {of && list.rows.length > 0 && <ListBand {...LISTS[of].band} count={list.rows.length} />}
        </>
      }
      renderItem={(leave) => <FactCard lines={of && LISTS[of].lines(leave)} />}
    />
  );
}

const styles = StyleSheet.create({ controls: { paddingHorizontal: 12, paddingVertical: 6 } });
