/*
 * Binds the shared payroll report to its four kinds, each as a screen of its own, and gathers the
 * same screens under tabs. Every screen holds its own report, so a month chosen in one isn't
 * carried over to the next.
 */
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { PayrollReport } from './PayrollReport';
import { categoryWise, outstanding, salaryRegister, summary } from './reports';

/**
 * The kinds are constants of their module, so the report gets the same object on each render.
 */
export const CategoryWisePayslipScreen = () => <PayrollReport report={categoryWise} />;
export const SalaryRegisterScreen = () => <PayrollReport report={salaryRegister} />;
export const SalaryOutstandingScreen = () => <PayrollReport report={outstanding} />;
export const SalaryOutstandingSummaryScreen = () => <PayrollReport report={summary} />;

/** What a month's salaries come to, read in four ways. */
export const PayrollReportTabsScreen = () => (
  <Tabs
    scroll
    tabs={[
      { title: t(categoryWise.title), render: () => <CategoryWisePayslipScreen /> },
      { title: t(salaryRegister.title), render: () => <SalaryRegisterScreen /> },
      { title: t(outstanding.title), render: () => <SalaryOutstandingScreen /> },
      { title: t(summary.title), render: () => <SalaryOutstandingSummaryScreen /> },
    ]}
  />
);
