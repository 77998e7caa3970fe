/*
 * Ties the staff scene names to the screens that draw them and declares the parameters of two of
 * these scenes.
 */
import type { SceneTable } from '@/core/scenes';
import { EmployeeAdminListScreen, EmployeePrincipalListScreen } from './employees/EmployeeLists';
import { EmployeeSearchForm } from './employees/EmployeeSearchForm';
import { PayrollPlaceholderCard } from './payroll/PayrollPlaceholderCard';
import { PayrollReportTabsScreen } from './payroll/PayrollReportTabsScreen';
import { PayslipAdminScreen, PayslipScreen } from './payslips/PayslipScreens';

/**
 * Merges into the `SceneParams` interface of the core module; it exists for the type checker only
 * and adds nothing at run time.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    employeeSearch: { title: string };
    payrollCards: { title: string };
  }
}

/**
 * `satisfies` checks the table while keeping its exact keys and the type of each screen.
 */
export const staffScenes = {
  priemployees: { screen: EmployeePrincipalListScreen },
  admEmployees: { screen: EmployeeAdminListScreen },
  employeeSearch: { screen: EmployeeSearchForm },
  payslip: { screen: PayslipScreen },
  admPayslip: { screen: PayslipAdminScreen },
  payroll: { screen: PayrollReportTabsScreen },
  payrollCards: { screen: PayrollPlaceholderCard },
} satisfies SceneTable;
