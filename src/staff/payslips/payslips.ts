/*
 * Describes the salary records the server sends and flattens one of them into the parameters of
 * the payslip document. `payslipParams` draws on three sources: the month's record for date and
 * bank, the employee's slip for days, deductions and totals, and the slip's salary items by their
 * position. The form's manner decides which account number and which address go in.
 */
import { fullName } from '@/core/login';
import type { SceneParams } from '@/core/scenes';
import type { EmployeeRecord } from '../employees/employees';

type Amount = string | number | null;

/** What an employee earned in a month. */
export interface SalarySlipRecord {
  EmployeeRef?: EmployeeRecord | null;
  StreamRef?: { department_name?: string } | null;
  /**
   * The order of these items matters, because `payslipParams` reads them by index and not by
   * `salary_name`.
   */
  EmployeeSalaryRef?: {
    EmployeeSalaryItemsRef?: { monthly_amount?: Amount; SalaryComponentRef?: { salary_name?: string } | null }[];
  } | null;
  number_of_working_day?: Amount;
  present_day?: Amount;
  provident_fund?: Amount;
  esic?: Amount;
  professional_tax?: Amount;
  leave_deduction?: Amount;
  monthly_bonus?: Amount;
  leave_encashment?: Amount;
  monthly_salary?: Amount;
  total_deduction?: Amount;
  monthly_salary_payable?: Amount;
  employee_account_number?: Amount;
  salary_paid?: boolean | Amount;
  modified_at?: string | null;
}

/** The salaries of a month as the institute has made them out. */
export interface GeneratedSalaryRecord {
  /**
   * Joined with the year by a space to make `payslipDate`: "March" and 2024 give "March 2024". A
   * missing part becomes empty text instead of the word "undefined".
   */
  month?: string;
  year?: string | number;
  opening_balance?: Amount;
  grand_total_provident_fund?: Amount;
  BankMasterRef?: {
    account_holder_name?: string;
    bank_account_number?: Amount;
    bank_name?: string;
    branch_name?: string;
    bank_address?: string;
  } | null;
  GenerateEmployeeSalaryListRef?: SalarySlipRecord[];
}

/** Where the document of one form differs from that of the others. */
export interface PayslipManner {
  /**
   * When set, the account number comes from the employee's slip; otherwise it is the one in
   * `BankMasterRef`.
   */
  ownAccount?: boolean;
  /**
   * Names the field of `BankMasterRef` that is read for `BankAddress`, so both values must stay
   * keys of that record.
   */
  address: 'branch_name' | 'bank_address';
}

/**
 * Picks from the parameters of 'viewpdf' the variant that has a `payslipDate`, so the compiler
 * checks the object built below against what the scene takes.
 */
export type PayslipBag = Extract<SceneParams['viewpdf'], { payslipDate: string }>;

/**
 * What the document of a payslip is handed. A field that is named after one salary item may hold another: the document pairs
 * names and amounts again.
 */
export function payslipParams(
  { title, schoolimage }: { title: string; schoolimage?: string },
  record: GeneratedSalaryRecord,
  slip: SalarySlipRecord,
  { ownAccount, address }: PayslipManner,
): PayslipBag {
  // Null or missing at either level becomes an empty list, and every name and amount then reads
  // '-'.
  const items = slip.EmployeeSalaryRef?.EmployeeSalaryItemsRef ?? [];
  // `??` replaces only null and undefined, so an amount of 0 is still printed as 0.
  const amount = (at: number) => items[at]?.monthly_amount ?? '-';
  // Names and amounts pair by index, not by field name. Item 0 fills `houserentAllowenceName` and
  // `basicSalaryEarning`; item 2 fills `basicSalaryName` and `houserentAllowence`. Indexes 0 to 3
  // are read, so moving one field alone would put an amount beside the wrong name.
  const name = (at: number) => items[at]?.SalaryComponentRef?.salary_name ?? '-';
  // The empty object lets the bank fields below come out undefined when there is no bank record,
  // instead of throwing.
  const bank = record.BankMasterRef ?? {};
  const { first_name, last_name, employee_code, DesignationRef } = slip.EmployeeRef ?? {};
  return {
    title,
    NameofSchool: bank.account_holder_name,
    payslipDate: `${record.month ?? ''} ${record.year ?? ''}`,
    employeename: fullName(first_name, last_name),
    employeecode: employee_code,
    designation: DesignationRef?.designation_name,
    schoolimage,
    basic_Salary: record.opening_balance,
    providentfund: record.grand_total_provident_fund,
    PresentDay: slip.present_day,
    workingDays: slip.number_of_working_day,
    basicSalaryEarning: amount(0),
    houserentAllowenceName: name(0),
    medicalAllowenceName: name(1),
    medicalAllowenceEarning: amount(1),
    conveyance: amount(1),
    basicSalaryName: name(2),
    houserentAllowence: amount(2),
    conveyanceAllowenceName: name(3),
    basicSala: amount(3),
    medicalAMount: amount(3),
    providentFund: slip.provident_fund,
    Esic: slip.esic,
    professional_tax: slip.professional_tax,
    leave_deduction: slip.leave_deduction,
    bonus: slip.monthly_bonus,
    leave_encashment: slip.leave_encashment,
    monthlySalary: slip.monthly_salary,
    total_deduction: slip.total_deduction,
    netSalary: slip.monthly_salary_payable,
    accountNumber: ownAccount ? slip.employee_account_number : bank.bank_account_number,
    BankAddress: bank[address],
    BankName: bank.bank_name,
  };
}
