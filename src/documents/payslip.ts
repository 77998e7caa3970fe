import { amountText } from '@/core/amounts';
import { html } from '@/core/html';
import { account, type Line, letterhead, lines, result } from '@/ui/paper/parts';

type Value = string | number | null;

/** One employee's salary of one month, as the payslip screens hand it on. */
export interface PayslipViewParams {
  /** Any value but 2 stands for a payslip. */
  idforPdf?: undefined;
  title: string;
  NameofSchool?: string;
  schoolimage?: string;
  payslipDate: string;
  employeename: string;
  employeecode?: Value;
  designation?: string;
  PresentDay?: Value;
  workingDays?: Value;
  /** The first four of the employee's salary items; "-" for none. Don't trust their names: `items` pairs them. */
  basicSalaryEarning?: Value;
  houserentAllowenceName?: string;
  conveyance?: Value;
  medicalAllowenceName?: string;
  medicalAllowenceEarning?: Value;
  houserentAllowence?: Value;
  basicSalaryName?: string;
  basicSala?: Value;
  conveyanceAllowenceName?: string;
  medicalAMount?: Value;
  bonus?: Value;
  leave_encashment?: Value;
  monthlySalary?: Value;
  /** The employee's own share. */
  providentFund?: Value;
  Esic?: Value;
  professional_tax?: Value;
  leave_deduction?: Value;
  total_deduction?: Value;
  netSalary?: Value;
  /** Balance and provident fund of the whole institute, and bank details that don't belong together: never printed. */
  basic_Salary?: Value;
  providentfund?: Value;
  accountNumber?: Value;
  BankName?: string;
  BankAddress?: string;
}

/** The employee's first salary items, each with its own name. */
function items(bag: PayslipViewParams): Line[] {
  const pairs: Line[] = [
    [bag.houserentAllowenceName, bag.basicSalaryEarning],
    [bag.medicalAllowenceName, bag.conveyance],
    [bag.basicSalaryName, bag.houserentAllowence],
    [bag.conveyanceAllowenceName, bag.basicSala],
  ];
  const known = (value: unknown) => (value === '-' ? undefined : value);
  return pairs
    .map(([name, amount], at): Line => [known(name) || `Salary item ${at + 1}`, known(amount)])
    .filter(([, amount]) => amount !== undefined);
}

const printed = (list: Line[]) => list.map(([label, amount]): Line => [label, amountText(amount)]);

/** The totals are the server's: an employee can have more items than a bag holds. */
export const payslip = (bag: PayslipViewParams, earned = items(bag)) => html`
${letterhead({ name: bag.NameofSchool, logo: bag.schoolimage, title: 'Payslip', detail: bag.payslipDate })}
${lines('facts', [
  ['Name', bag.employeename],
  ['Designation', bag.designation],
  ['Employee code', bag.employeecode],
  ['Days present', `${bag.PresentDay ?? '-'} of ${bag.workingDays ?? '-'}`],
])}
<div class="columns">
  ${account('Earnings', printed([...earned, ['Bonus', bag.bonus], ['Leave encashment', bag.leave_encashment]]), [
    'Total salary',
    amountText(bag.monthlySalary),
  ])}
  ${account(
    'Deductions',
    printed([
      ['Provident fund', bag.providentFund],
      ['ESIC', bag.Esic],
      ['Professional tax', bag.professional_tax],
      ['Leave', bag.leave_deduction],
    ]),
    ['Total deduction', amountText(bag.total_deduction)],
  )}
</div>
${result('sum', ['Net salary', amountText(bag.netSalary)])}`;
