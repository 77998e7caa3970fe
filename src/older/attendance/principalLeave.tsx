/*
 * Shows a principal the leave applications of employees or students as paged cards. The dropdown
 * picks a key of LISTS, which starts the list with a new filter. That filter goes through pathOf
 * to give the address of a page, and then picks the band and the card lines for the rows that come
 * back. Employee leaves can also be narrowed by a search, which replaces the filter with one that
 * carries the search.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LeaveSearch } from '@/attendance/leave/approvals';
import { duration } from '@/attendance/leave/duration';
import { LeaveSearchForm } from '@/attendance/leave/LeaveSearchForm';
import { type LeaveApplicationRecord, personOf, type StudentLeaveRecord } from '@/attendance/leave/leaves';
import { askPage } from '@/core/pages';
import { type Fields, formBody, withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose, type Whose } from '@/core/whose';
import { type CardLines, FactCard } from '@/ui/Facts';
import { FormDropdown } from '@/ui/form/Dropdown';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { theme } from '@/ui/theme';
import { instituteChoices } from '../academics/choices';
import { EndpointPathTable as paths } from '../endpoints';
import { t } from '../texts';

/**
 * Gives the colour of a status line. A status other than these two finds undefined, so its line
 * names no colour.
 */
const COLOURS: Record<string, string> = { Approved: theme.success, Pending: theme.danger };

/** What the principal can look through: whose leaves, and what a card says of one. */
const LISTS = {
  Employee: {
    band: { title: 'LIST_OF_EMPLOYEE_LEAVES_TEXT', total: 'Total_Employees_Leave' },
    // Takes the reason from reason, while a student's leave below keeps it in reason_for_leave.
    // The two record types therefore can't share one function.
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

/**
 * The path has to come after the spread, as it replaces the one that the shared stream choice may
 * bring; the rest of that choice stays as it is.
 */
const streams = { ...instituteChoices.stream, path: paths.PrincipalGetDepartmentForTeacher_api };

/**
 * The filter of the paged list. Without a search the whole list is meant; pathOf reads a search
 * for employees only.
 */
interface Shown {
  of: keyof typeof LISTS;
  search?: LeaveSearch;
}

const query = (path: string, fields: Fields) => `${path}?${formBody(fields)}`;

/** Where a page of a list is found. A search names only what was chosen. */
function pathOf(pages: number, { of, search }: Shown, { institute_id, academic_year_id, user_id }: Whose) {
  // Page and page size are parts of the path here: page 2 for institute 7 gives
  // v1/studentleaveapplication/fetchAll/2/10/7.
  if (of === 'Students') return `v1/studentleaveapplication/fetchAll/${pages}/10/${institute_id}`;
  if (!search) {
    const year = { academic_year: academic_year_id, pageSize: 10, pages };
    return query('v1/leaveapplication', { institute_id, ...year, users_id: user_id });
  }
  // An entry left empty becomes undefined instead of an empty text. Page 1 is asked without page
  // and pageSize, since spreading false adds nothing; from page 2 on both are sent, such as page 2
  // with pageSize 10.
  return query('api/leaveapplication/getusingbycondition', {
    institute_id,
    department_id: search.stream || undefined,
    from_date: search.from_date || undefined,
    to_date: search.to_date || undefined,
    status: search.status || undefined,
    ...(pages > 1 && { page: pages, pageSize: 10 }),
  });
}

/** The leaves of the institute, to be read. Nothing is asked before it is said whose. */
export function LeavePrincipalApprovalScreenV1() {
  const whose = useWhose();
  // Turns true when Employee is first chosen and isn't set back. The search form then stays
  // mounted and is merely told to hide while students are shown.
  const [searchable, setSearchable] = useState(false);
  // The filter starts as null, which pathOf could not take apart. The list must therefore wait
  // until choose or a search gives it one; the shown! relies on that.
  const list = usePagedList<any, Shown | null>(
    (pages, shown) => askPage({ path: pathOf(pages, shown!, whose), accepts: withRows }),
    null,
    { waits: true },
  );
  const of = list.filter?.of;
  // Starts with a filter that has no search, so choosing a type again leads back to its unsearched
  // list.
  const choose = (one: Shown['of']) => {
    if (one === 'Employee') setSearchable(true);
    list.start({ of: one });
  };
  return (
    <PagedRows
      list={list}
      onRefresh={() => of && list.start()}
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
                onSearch={(search) => list.search({ of: 'Employee', search })}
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
