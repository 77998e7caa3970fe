/*
 * Shows the attendance of employees in pages, with a search by stream, employee and status above
 * them. Two lists work side by side: `list` holds the days and starts unsearched, while `punches`
 * waits until the page is pulled down and is then drawn in the head, over the first. Both go
 * through `ask`, and `searched` serves the punches as well as a search. The chosen status is kept
 * together with the choices it was made under, so that it lapses when they change.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import { askPage } from '@/core/pages';
import { tells } from '@/core/pickList';
import { type Fields, withRows } from '@/core/server';
import type { Chosen } from '@/core/useCascade';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormDropdown } from '@/ui/form/Dropdown';
import { ListBand } from '@/ui/ListBand';
import { MainButton } from '@/ui/MainButton';
import { OneRow, PagedRows, Retry } from '@/ui/PagedRows';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { type EmployeeAttendanceListRecord, presence, wholeName } from './records';

const base = 'API_BASE_LIVE_URL';

/**
 * The stream is stored as `department_id`, the very field that the employees' request needs, so
 * employees can be asked for only after a stream is chosen. A renamed field must change in both
 * places.
 */
const lists: ChoiceLists = {
  stream: {
    from: {
      path: 'v1/department/getDepartmentsWithinInstituteForTeachingStaff',
      base,
      form: ['institute_id'],
      accepts: withRows,
      tell: tells.all,
    },
    field: 'department_id',
  },
  employee: {
    path: 'api/employee/getEmployeeWithinDepartment',
    base,
    form: ['institute_id', 'department_id'],
    accepts: withRows,
    tell: tells.all,
  },
};

/** What people choose, and what the server takes for it. */
const STATUSES = {
  All: '',
  Present: 'Present',
  Absent: 'Absent',
  'Half Day': 'Half Day',
  Leave: 'Leave',
  Holiday: 'Holiday',
};
type Status = keyof typeof STATUSES;

/**
 * With a count of 0 this yields false, for which React draws nothing.
 */
const Band = ({ count }: { count: number }) =>
  count > 0 && <ListBand title="LIST_OF_EMPLOYEE_TEXT" total="Total_Employees" count={count} />;

/**
 * Stands outside the component, so `OneRow` gets the same function at each render. The date is
 * shown as the server sent it, unlike in the days below, where it is formatted.
 */
const drawPunch = ({ EmployeeRef, date, punch_type, is_present }: EmployeeAttendanceListRecord) => (
  <FactCard
    lines={[
      ['EMPLOYEE_NAME_TEXT', wholeName(EmployeeRef)],
      ['DATE_TEXT', date],
      ['PUNCH_TYPE_TEXT', punch_type],
      presence(is_present),
    ]}
  />
);

/** The days of the employees. Pulled down, the list also shows who has punched in and out, over the others. */
export function EmployeeRecords() {
  const whose = useWhose();
  const { institute_id, academic_year_id, user_id } = whose;
  const choices = useChoices(lists, whose);
  // `among` keeps the `chosen` object itself, and the status counts only while that is still the
  // same object. This drops a stale status without an effect, but relies on `useChoices` handing
  // back the same object until a choice changes.
  const [picked, setPicked] = useState<{ status: Status; among: Chosen }>();
  // A status narrows the choices before it: with them, it goes.
  const status = picked?.among === choices.chosen ? picked.status : undefined;

  const ask = (path: string, form: Fields, uncounted?: boolean) =>
    askPage<EmployeeAttendanceListRecord>(
      { path: `v1/employeeattendance/${path}`, base, form, accepts: withRows },
      { uncounted },
    );
  // The page fields come after the spread, so a search can't override them. An empty search asks
  // for the institute's attendance with no other condition.
  const searched = (search: Fields, pages: number) =>
    ask('PrincipleViewEmployeeAttendance', { institute_id, ...search, pages, pageSize: 10 });
  // null means that nobody has searched yet and leads to `fetchAll`. A search with nothing chosen
  // is still an object, so pressing the button switches to the other request even then.
  const list = usePagedList<EmployeeAttendanceListRecord, Fields | null>(
    (pages, search) =>
      search
        ? searched(search, pages)
        : ask(
            'fetchAll',
            { institute_id, academic_year: academic_year_id, pageSize: 10, users_id: user_id, pages },
            true,
          ),
    null,
  );
  // Ignores the page number it is given and asks for page 1 each time, so at most ten punches are
  // requested. `waits` holds it back until `punches.start` runs on a pull.
  const punches = usePagedList(() => searched({}, 1), undefined, { waits: true });

  const { department_id, employee_id } = choices.filter;
  // Without a status this sends undefined, with "All" it sends "": the key "All" is truthy, so its
  // empty value is looked up.
  const search = () => list.search({ department_id, employee_id, status: status && STATUSES[status] });
  /** A stream may have no employees. */
  const steps = choices.steps.filter(
    ({ name }) => choices.lists[name]?.length || [choices.loading, choices.failed].includes(name),
  );
  // A step is shown while it has options, is loading or has failed, so that a failure doesn't
  // vanish along with its picker. In the rows, `status` is renamed `held` to keep it apart from
  // the chosen one. Only exactly "Present" gets the success colour; "Half Day" or "Leave" gets the
  // other.
  return (
    <>
      <PagedRows
        list={list}
        onRefresh={punches.start}
        tallHead={punches.rows.length > 0}
        head={
          <>
            <View style={styles.search}>
              <CascadePickers choices={{ ...choices, steps }} optional />
              <FormDropdown
                options={Object.keys(STATUSES) as Status[]}
                defaultValue={t('SELECT_STATUS_TEXT')}
                value={status}
                onSelect={(_, one) => setPicked({ status: one, among: choices.chosen })}
              />
              <MainButton text={t('SEARCH_BUTTON_TEXT')} onPress={search} />
            </View>
            {punches.failed && <Retry list={punches} />}
            <Band count={punches.rows.length} />
            {punches.rows.map((punch, at) => (
              <OneRow key={at} row={punch} draw={drawPunch} />
            ))}
            <Band count={list.rows.length} />
          </>
        }
        renderItem={({ EmployeeRef, date, status: held }) => (
          <FactCard
            lines={[
              ['EMPLOYEE_NAME_TEXT', wholeName(EmployeeRef)],
              ['DATE_TEXT', dateText(date, 'DD-MM-YYYY')],
              ['LEAVE_STATUS', held, held === 'Present' ? theme.success : theme.danger],
            ]}
          />
        )}
      />
      {loader(punches.asking > 0)}
    </>
  );
}

const styles = StyleSheet.create({ search: { paddingHorizontal: 12, paddingVertical: 6 } });
