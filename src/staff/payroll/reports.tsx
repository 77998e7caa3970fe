/*
 * Describes the four salary reports as plain data for `PayrollReport`, which does the asking, the
 * paging and the drawing. Each kind says what must be chosen, how those choices become a request,
 * and how the rows turn into cards or a table. Three of them also give bars for a chart. The first
 * two read salary slips, the third reads employees with their slips, and the last reads
 * departments, whose sums are worked out here on the client.
 */
import { fullName } from '@/core/login';
import { isOne, recordsIn } from '@/core/records';
import { byStatus } from '@/core/server';
import { goingOn, t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { FactCard } from '@/ui/Facts';
import { Table } from '@/ui/Table';
import type { SalarySlipRecord } from '../payslips/payslips';
import { type DepartmentSalaryRow, dueOf, type SalaryOutstandingRow, sumsOf } from './figures';
import type { PayrollKind } from './PayrollReport';
import { SalaryItems } from './SalaryItems';

/**
 * The first two reports share this address and differ in the status they send. The two below share
 * the other one, where `report_type` tells them apart.
 */
const REGISTER = 'api/payrollReports/getSalaryRegisterForReportUsingCondition';
const REPORT = 'api/payrollReports/getSalaryReportUsingCondition';

/**
 * Serves the cards and the labels of the charts, so both write an employee alike.
 */
const nameOf = ({ EmployeeRef }: SalarySlipRecord) => fullName(EmployeeRef?.first_name, EmployeeRef?.last_name);

/**
 * The chosen status decides which slips are asked for. The report finds the picked name again by
 * its value, so no two options may have the same value.
 */
export const categoryWise: PayrollKind<SalarySlipRecord> = {
  title: 'CATEGORYWISE_PAYSLIP',
  picker: {
    // A function, so the text is looked up when the picker is drawn and not when the module loads.
    prompt: () => t('SELECT_STATUS_TEXT'),
    options: { All: 'All', Paid: 'true', 'Not Paid': 'false' },
    below: true,
  },
  missing: { kind: 'select status' },
  // `kind` is the option's value: "Not Paid" sends the text "false", not a boolean.
  request: (page, { month, year, kind }, { academic_year_id, institute_id }) => ({
    path: REGISTER,
    form: { academic_year_id, institute_id, month, page, pageSize: 10, status: kind, year },
  }),
  rows: 'generateEmployeeSalaryList',
  leaves: true,
  table: (rows) =>
    rows.map((row, at) => (
      <FactCard
        key={at}
        lines={[
          ['STREAM_OR_DEPARTMENT_TEXT', row.StreamRef?.department_name],
          ['LISTITEM_EMPLOYEE_TEXT', nameOf(row)],
          ['PAID_DATE', dateText(row.modified_at, 'DD-MM-YYYY')],
          ['LISTITEM_STATUS_TEXT', isOne(row.salary_paid) ? 'PAID' : 'NOT PAID'],
          ['TOTAL_DEUCTION', row.total_deduction],
          ['SALARY_PAID', row.monthly_salary_payable],
          ['TOTAL_SALARY', row.monthly_salary],
        ]}
      >
        <SalaryItems slip={row} />
      </FactCard>
    )),
  chart: {
    axis: 'EMPLOYEE_NAME_TEXT',
    label: nameOf,
    bars: [
      ['TOTAL_DEUCTION', 'rgb(97,64,198)', (row) => row.total_deduction],
      ['TOTAL_SALARY', 'rgb(0,204,113)', (row) => row.monthly_salary],
      ['SALARY_PAID', 'rgb(220,94,56)', (row) => row.monthly_salary_payable],
    ],
  },
};

/**
 * The empty `missing` counts: because it is there, the button stays active and a press without a
 * month says what to select. Left out, the button would wait until month and year are chosen.
 */
export const salaryRegister: PayrollKind<SalarySlipRecord> = {
  title: 'SALARY_REGISTER',
  missing: {},
  request: (page, { month, year }, { academic_year_id, institute_id }) => ({
    path: REGISTER,
    json: { academic_year_id, institute_id, page, pageSize: 10, status: 'All', year, month },
  }),
  rows: 'generateEmployeeSalaryList',
  leaves: true,
  table: (rows) =>
    rows.map((row, at) => (
      <FactCard
        key={at}
        lines={[
          ['STREAM_OR_DEPARTMENT_TEXT', row.StreamRef?.department_name],
          ['EMPLOYEE_CODE_TEXT', row.EmployeeRef?.employee_code],
          ['LISTITEM_EMPLOYEE_TEXT', nameOf(row)],
          ['NUMBER_OF_PRESENT_DAYS', row.present_day],
          ['WORKING_DAYS_TEXT', row.number_of_working_day],
          ['DATE_TEXT', dateText(row.modified_at, 'DD-MM-YYYY')],
          ['LEAVE_DEDUCTION', row.leave_deduction],
          ['PROVIDENT_FUND', row.provident_fund],
          ['ESI', row.esic],
          ['TAX_STATUS', row.professional_tax],
          ['TOTAL_DEUCTION', row.total_deduction],
          ['SALARY_PAID', row.monthly_salary_payable],
          ['TOTAL_SALARY', row.monthly_salary],
        ]}
      />
    )),
  chart: {
    axis: 'EMPLOYEE_NAME_TEXT',
    label: nameOf,
    bars: [
      ['WORKING_DAYS_TEXT', 'rgb(43,133,184)', (row) => row.number_of_working_day],
      ['NUMBER_OF_PRESENT_DAYS', 'rgb(209,74,79)', (row) => row.present_day],
      ['ESI', 'rgb(151,185,100)', (row) => row.esic],
      ['TAX_STATUS', 'rgb(0,192,172)', (row) => row.professional_tax],
      ['TOTAL_DEUCTION', 'rgb(130,102,157)', (row) => row.total_deduction],
      ['PROVIDENT_FUND', 'rgb(0,175,195)', (row) => row.provident_fund],
    ],
  },
};

/** What isn't known of an employee for whom no salary was made out. */
const amountOf =
  (field: (slip: SalarySlipRecord) => string | number | null | undefined) => (row: SalaryOutstandingRow) => {
    // Only the first slip is read. An employee without one gets the words, while a slip whose
    // field is empty passes that empty value on.
    const [slip] = recordsIn(row.GenerateEmployeeSalaryListRef);
    return slip ? field(slip) : 'not defined';
  };

/**
 * One row for each employee of the chosen department. What is due is the salary less the payable
 * part and the deductions: 1000 - 800 - 150 leaves 50.
 */
export const outstanding: PayrollKind<SalaryOutstandingRow> = {
  title: 'SALARY_OUTSTANDING',
  ofStream: true,
  missing: { stream: 'Select Department' },
  none: 'No record found',
  // `accepts` replaces the report's usual check, because the report spreads this request over its
  // own default. Without `leaves`, a refusal doesn't lead back to the scene before.
  request: (_, { month, year, stream_id }, { academic_year_id, institute_id }) => ({
    path: REPORT,
    accepts: byStatus, // it refuses a month without figures
    form: { academic_year_id, institute_id, report_type: 'employeewise', status: 'All', stream_id, year, month },
  }),
  // All columns fit a tablet.
  table: (rows) => (
    <Table
      rows={rows}
      columns={[
        { title: t('FILTER_STREAM_TEXT'), width: 80, cell: (row) => row.DepartmentRef?.department_name },
        {
          title: t('LISTITEM_EMPLOYEE_TEXT'),
          width: 84,
          stays: true,
          cell: (row) => fullName(row.first_name, row.last_name),
        },
        { title: t('PROFILE_DESIGNATION_NO'), width: 92, cell: (row) => row.DesignationRef?.designation_name },
        { title: t('LISTITEM_STATUS_TEXT'), width: 58, cell: (row) => (isOne(row.status) ? 'Not Paid' : 'Paid') },
        { title: t('TOTAL_DEUCTION'), width: 72, amount: true, cell: amountOf((slip) => slip.total_deduction) },
        { title: t('SALARY_PAID'), width: 65, amount: true, cell: amountOf((slip) => slip.monthly_salary_payable) },
        { title: t('SALARY_DUE'), width: 65, amount: true, cell: amountOf(dueOf) },
        { title: t('TOTAL_SALARY'), width: 65, amount: true, cell: amountOf((slip) => slip.monthly_salary) },
      ]}
    />
  ),
};

/**
 * Keyed by number, though the picker below sends the same two types as text.
 */
const TYPES: Record<string, string> = { 0: 'Non Teaching', 1: 'Teaching staff' };

/**
 * Has no `missing`, so the button waits until type, month and year are all chosen.
 */
export const summary: PayrollKind<DepartmentSalaryRow> = {
  title: 'SAL_OUTSTAND_SUMM',
  picker: {
    prompt: () => `${goingOn(t('PICKER_SELECT_STREAM'))} ${t('TYPE_TEXT')}`,
    options: { All: 'All', Teaching: '1', 'Non Teaching': '0' },
  },
  request: (page, { month, year, kind }, { academic_year_id, institute_id }) => ({
    path: REPORT,
    json: {
      academic_year_id,
      department_type: kind,
      institute_id,
      month,
      page,
      pageSize: 10,
      status: 'All',
      report_type: 'departmentWise',
      year,
    },
  }),
  leaves: true,
  // Due here means something other than in the report on employees: the full salary of each slip
  // not marked as paid. With slips of 1000 paid and 800 unpaid, the total is 1800 and the due
  // amount 800.
  table: (rows) => (
    <Table
      rows={rows}
      columns={[
        { title: t('FILTER_STREAM_TEXT'), width: 110, stays: true, cell: (row) => row.department_name },
        {
          title: t('PROFILE_DEPARMTMENT_NAME'),
          width: 100,
          // A missing type becomes -1, which has no entry, and so reads "All". `Number` lets 1 and
          // "1" find the same entry, and `??` keeps a 0 as the type it is.
          cell: ({ department_type }) => TYPES[Number(department_type ?? -1)] ?? 'All',
        },
        { title: t('TOTAL_DEUCTION'), width: 90, amount: true, cell: (row) => sumsOf(row).totalDeduction },
        { title: t('SALARY_PAID'), width: 90, amount: true, cell: (row) => sumsOf(row).salaryPaid },
        { title: t('SALARY_DUE'), width: 90, amount: true, cell: (row) => sumsOf(row).salaryDue },
        { title: t('TOTAL_SALARY'), width: 90, amount: true, cell: (row) => sumsOf(row).totalSalarycount },
      ]}
    />
  ),
  chart: {
    axis: 'FILTER_STREAM_TEXT',
    // A department without a name still needs a label under its bars.
    label: ({ department_name }) => department_name ?? '-',
    bars: [
      ['TOTAL_SALARY', 'rgb(0,204,113)', (row) => sumsOf(row).totalSalarycount],
      ['SALARY_PAID', 'rgb(223,95,57)', (row) => sumsOf(row).salaryPaid],
      ['TOTAL_DEUCTION', 'rgb(97,64,198)', (row) => sumsOf(row).totalDeduction],
    ],
  },
};
