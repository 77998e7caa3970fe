import { decimal, sumOf } from '@/core/amounts';
import { isOne, recordsIn } from '@/core/records';
import type { SalarySlipRecord } from '../payslips/payslips';

/** An employee and the salary of a month, if one was made out. */
export interface SalaryOutstandingRow {
  first_name?: string;
  last_name?: string;
  DepartmentRef?: { department_name?: string } | null;
  DesignationRef?: { designation_name?: string } | null;
  /** 1 while it isn't paid. */
  status?: string | number | null;
  GenerateEmployeeSalaryListRef?: SalarySlipRecord[] | null;
}

/** What is still due to one employee. */
export const dueOf = ({ monthly_salary, monthly_salary_payable, total_deduction }: SalarySlipRecord) =>
  sumOf([monthly_salary, -decimal(monthly_salary_payable), -decimal(total_deduction)]);

/** A department and the salaries of all who work there. */
export interface DepartmentSalaryRow {
  department_name?: string;
  /** 1 for those who teach, 0 for the others. */
  department_type?: string | number | null;
  GenerateEmployeeSalaryListRef?: SalarySlipRecord[] | null;
}

/** What a department's salaries come to. Due is what hasn't been paid at all. */
export function sumsOf({ GenerateEmployeeSalaryListRef: slips }: DepartmentSalaryRow) {
  const all: SalarySlipRecord[] = recordsIn(slips);
  const total = (field: keyof SalarySlipRecord, of = all) => sumOf(of.map((slip) => slip[field]));
  return {
    totalDeduction: total('total_deduction'),
    salaryPaid: total('monthly_salary_payable'),
    salaryDue: total(
      'monthly_salary',
      all.filter(({ salary_paid }) => !isOne(salary_paid)),
    ),
    totalSalarycount: total('monthly_salary'),
  };
}
