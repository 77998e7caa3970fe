/*
 * Sets up the principal's lists of institutes, departments, designations, academic years and
 * financial years on top of shared list components. What is given here is mostly the path, the
 * columns and the way a row becomes cells. The three tables made by `setupList` use the same
 * request builder, which sends the institute's id and ignores the page number. Empty codes are
 * turned into 0 before the shared functions put them into words.
 */
import { type InstituteBag, InstituteDetailScreen, Institutes } from '@/administration/institute/InstituteScreens';
import {
  type AcademicYear,
  type FinancialYear,
  FinancialYears,
  setupList,
  statusOf,
  typeOf,
} from '@/administration/institute/SetupLists';
import { rowsAlone } from '@/core/pages';
import type { Whose } from '@/core/whose';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';

/**
 * The pressed institute travels whole to the detail scene, so that page gets its fields as props
 * next to the tile's title.
 */
export const InstituteListScreenV1 = ({ title = '' }: Partial<TileLaunchParams>) => (
  <Institutes
    path={paths.getInstituteList_api}
    onPress={(institute) => scenes.open('instdetails', { title, ...institute })}
  />
);

/** Here an institute's languages are its own, not the user's. */
export const InstituteDetailScreenV1 = ({ Languages, ...institute }: InstituteBag) => (
  <InstituteDetailScreen {...institute} Language={Languages ?? undefined} />
);

/** All rows come in one answer. */
const whole =
  (path: string) =>
  (_: number, { institute_id }: Whose) => ({ path, form: { institute_id }, ...rowsAlone });

/** An empty text stands for 0. */
const filled = (value: unknown) => (value === '' ? 0 : value);
/**
 * Has the type of `statusOf`, so it can stand in for it as a prop. A status of '' is looked up as
 * 0, while null, undefined and other values go through unchanged.
 */
const stateOf: typeof statusOf = ({ status }) => statusOf({ status: filled(status) });

interface Counted {
  employee_count?: number | string;
}

export const StreamDepartmentListScreenV1 = setupList<
  Counted & { department_name?: string; department_type?: unknown },
  object
>({
  request: whole(paths.getDepartmentEmployeeCount_api),
  columns: ['STREAM_OR_DEPARTMENT_HEADER', 'TYPE_TEXT', 'TOTAL_EMPLOYEE_HEADER'],
  // Cells stand in the order of the columns above, so the two must be changed together. An empty
  // type is read as type 0.
  cells: (row) => [row.department_name, typeOf(filled(row.department_type)), row.employee_count],
});

export const DesignationListScreenV1 = setupList<Counted & { designation_name?: string }, object>({
  request: whole(paths.getDesignationEmployeeCount_api),
  columns: ['DESIGNATION_NAME_HEADER', 'TOTAL_EMPLOYEE_HEADER'],
  cells: (row) => [row.designation_name, row.employee_count],
});

export const AcademicYearListScreenV1 = setupList<AcademicYear, object>({
  request: whole(paths.PrincipalAcademicYear_api),
  columns: ['START_YEAR_HEADER', 'END_YEAR_HEADER', 'STATUS_HEADER'],
  cells: (row) => [row.start_year, row.end_year, stateOf(row)],
});

/**
 * Adds the two balances to the shared year record; either may be missing or null, or come as a
 * text.
 */
type Balanced = FinancialYear & Partial<Record<'opening_balance' | 'closing_balance', number | string | null>>;

/**
 * The balances are extra lines for each year, next to what the shared list shows of it.
 */
export const FinancialYearListScreenV1 = () => (
  <FinancialYears<Balanced>
    path={paths.PrincipalFinancialYear_api}
    status={stateOf}
    also={(year) => [
      ['OPENING_BAL_DATE_TEXT', year.opening_balance],
      ['CLOSING_BAL_TEXT', year.closing_balance],
    ]}
  />
);
