/*
 * Two salary screens take their content from tables. The payslip screen picks the choice lists for
 * the user's role, then gives PayslipLookup one function that builds the request and another that
 * reads the reply. Each generated salary in a reply is spread out into its single slips, and each
 * slip is turned into the bag that the `viewpdf` scene takes. The report screen asks the server
 * nothing: it turns each row of REPORTS into a tab of placeholder cards and adds one tab of plain
 * text at the end.
 */
import { Text } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { withRows } from '@/core/server';
import { useWhose } from '@/core/whose';
import { emailOf } from '@/staff/employees/employees';
import { PlaceholderCards } from '@/staff/payroll/PayrollPlaceholderCard';
import { PayslipLookup } from '@/staff/payslips/PayslipLookup';
import { type GeneratedSalaryRecord, payslipParams, type SalarySlipRecord } from '@/staff/payslips/payslips';
import { Tabs } from '@/ui/Tabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import type { OlderRole } from '../login';
import { scenes } from '../scenes';
import { type OlderTextKey, t } from '../texts';

/**
 * The part that both lists of the principal share. Each `from` spreads it first and adds its own
 * path and form fields, so a key set after the spread would win over the one here.
 */
const told: Pick<PickList, 'accepts' | 'tell'> = { accepts: withRows, tell: tells.all };

/** Whose payslips a role can look up, besides one's own. */
const LISTS: Partial<Record<OlderRole, ChoiceLists>> = {
  SCH_TEACHER: {},
  SCH_PRINCIPAL: {
    stream: {
      from: { ...told, path: paths.getDepertmentWithInstitute_api, form: ['institute_id'] },
      field: 'department_id',
    },
    employee: {
      from: { ...told, path: paths.TeacherGetAllEmployee_api, form: ['department_id', 'institute_id'] },
      about: emailOf,
    },
  },
};

/**
 * `at` runs from 0 to 40, so the years go from '2010' to '2050'. They are strings, not numbers.
 */
const YEARS = Array.from({ length: 41 }, (_, at) => String(2010 + at));

/** A payslip in this client's answers: its employee stands within the salary. */
type Slip = SalarySlipRecord & { EmployeeSalaryRef?: Pick<SalarySlipRecord, 'EmployeeRef'> | null };

/** The payslips of a month. */
export function PayslipScreenV1({ title = '', schoolimage, role }: Partial<TileLaunchParams>) {
  // The institute goes into each request as it stands, while this employee is only the fallback
  // for when none was chosen.
  const { institute_id, employee_id } = useWhose();
  // A role with no entry in LISTS gives undefined, as does a missing role, and the lookup is then
  // not drawn at all. The empty object of SCH_TEACHER still counts as true, so a teacher gets the
  // lookup, only without lists to choose from.
  const lists = role && LISTS[role];
  // Lifts the employee out of the nested salary to the top of the slip. The new key comes after
  // the spread, so it replaces an `EmployeeRef` on the slip itself, even with undefined when
  // `EmployeeSalaryRef` is null or absent. The record goes along with each of its slips.
  const slipsOf = (record: GeneratedSalaryRecord) =>
    recordsIn(record.GenerateEmployeeSalaryListRef).map((slip: Slip) =>
      payslipParams(
        { title, schoolimage },
        record,
        { ...slip, EmployeeRef: slip.EmployeeSalaryRef?.EmployeeRef },
        { address: 'bank_address' },
      ),
    );
  // The request takes the chosen employee and falls back on the user's own id only for null or
  // undefined. The chosen `department_id` is taken out by name because it is sent as `stream_id`.
  return (
    lists && (
      <PayslipLookup
        lists={lists}
        years={YEARS}
        request={({ month, year, department_id, ...chosen }) => ({
          path: 'v1/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition',
          form: {
            institute_id,
            employee_id: chosen.employee_id ?? employee_id,
            month,
            year,
            stream_id: department_id,
          },
          // An empty array passes, so a month without payslips still counts as an accepted answer.
          // Two records with three and two slips come out of `slipsIn` as one flat list of five.
          accepts: (reply) => Array.isArray(reply.generateEmployeeSalary),
        })}
        slipsIn={(reply) => recordsIn(reply.generateEmployeeSalary).flatMap(slipsOf)}
        onOpen={(slip) => scenes.open('viewpdf', slip)}
      />
    )
  );
}

/**
 * Seven labels that two reports have in common: PAYSLIP_TEXT adds one to make eight,
 * SALARY_OUTSTANDING adds two to make nine. A change here shows in both tabs.
 */
const slip: OlderTextKey[] = [
  ...(['FILTER_STREAM_TEXT', 'LISTITEM_EMPLOYEE_TEXT', 'PROFILE_DESIGNATION_NO', 'PAID_DATE_TEXT'] as const),
  ...(['LISTITEM_STATUS_TEXT', 'TOTAL_DEUCTION', 'SALARY_PAID'] as const),
];

/** What the reports will say, once the server tells it. */
const REPORTS: { title: OlderTextKey; heading?: OlderTextKey; labels: OlderTextKey[] }[] = [
  { title: 'PAYSLIP_TEXT', labels: [...slip, 'TOTAL_SALARY'] },
  {
    title: 'EMPLOYEE_SALARY',
    heading: 'GENERATED_EMPLOYEE_SALARY',
    labels: ['LISTITEM_EMPLOYEE_TEXT', 'MONTH', 'YEAR', 'SALARY_DATE', 'SALARY_PAID', 'SALARY_PAYABLE'],
  },
  { title: 'SALARY_OUTSTANDING', labels: [...slip, 'SALARY_DUE', 'TOTAL_SALARY'] },
  { title: 'OVERALL_SALARY', labels: ['LISTITEM_EMPLOYEE_TEXT', 'TOTAL_DEUCTION', 'SALARY_PAID', 'TOTAL_SALARY'] },
];

/** The reports on salaries, still without their figures. */
export const PayrollReportTabsScreenV1 = () => (
  <Tabs
    scroll
    tabs={[
      ...REPORTS.map(({ title, heading, labels }) => ({
        title: t(title),
        // The labels and the heading are looked up when the tab renders, the title already when
        // the tabs are built. Without a heading the `&&` passes undefined on; only EMPLOYEE_SALARY
        // has one.
        render: () => <PlaceholderCards labels={labels.map(t)} heading={heading && t(heading)} />,
      })),
      {
        title: t('CATEGORYWISE_PAYSLIP'),
        render: () => <Text> CategoryWise </Text>,
      },
    ]}
  />
);
