import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { allOwnStreams, type ChoiceLists, useChoices } from '@/core/choices';
import { scenes } from '@/core/scenes';
import { byStatus, unlessRefused } from '@/core/server';
import { type Permission, usePermissions } from '@/core/usePermissions';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { MonthPickers } from '@/ui/MonthPickers';
import { ReportPage } from '@/ui/ReportPage';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { allDepartments } from '../employees/employees';
import { type GeneratedSalaryRecord, type PayslipManner, payslipParams } from './payslips';

interface Bag {
  title: string;
  schoolimage?: string;
}

interface Form extends PayslipManner {
  /** Whose payslip it is; without choices, one's own. */
  lists: ChoiceLists;
}

const employeesOf = (also?: object): ChoiceLists['employee'] => ({
  path: 'api/employee/AllEmployeeFromDepartmentTeachingStaff',
  form: ['department_id', 'institute_id'],
  also: { ...also },
  accepts: byStatus,
  tell: { failed: {} },
});

const FORMS = {
  SCH_TEACHER: { lists: {}, address: 'branch_name' },
  SCH_PRINCIPAL: {
    lists: { stream: { from: allOwnStreams, field: 'department_id' }, employee: employeesOf() },
    ownAccount: true,
    address: 'branch_name',
  },
  SCH_ADMIN: {
    lists: { stream: { from: allDepartments, field: 'department_id' }, employee: employeesOf({ status: 1 }) },
    address: 'bank_address',
  },
} satisfies Record<string, Form>;

/** Finds the payslip of a month. */
function PayslipForm({ bag, lists, ...manner }: Form & { bag: Bag }) {
  const whose = useWhose();
  const choices = useChoices(lists, whose);
  const [{ month, year }, setMonth] = useState({ month: '', year: '' });
  const own = choices.steps.length === 0;
  const { report, asking, ask } = useReport(
    {
      path: 'api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition',
      form: {
        academic_year_id: whose.academic_year_id,
        institute_id: whose.institute_id,
        employee_id: own ? whose.employee_id : choices.filter.employee_id,
        month,
        year,
        stream_id: choices.filter.department_id,
      },
      accepts: unlessRefused,
    },
    ({ generateEmployeeSalary }): GeneratedSalaryRecord | null => {
      if (!generateEmployeeSalary) showOkAlert('No Record Found');
      return generateEmployeeSalary ?? null;
    },
  );
  const slip = report?.GenerateEmployeeSalaryListRef?.[0];
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!!choices.missing || !month || !year}
      button="GENRERATE_SLIP"
      onSubmit={ask}
      report={
        report &&
        (slip ? (
          <View>
            <Text style={styles.band} role="heading">
              Payslips
            </Text>
            <Pressable
              role="button"
              aria-label="Payslip 1"
              style={({ pressed }) => [styles.document, pressed && styles.pressed]}
              onPress={() => scenes.open('viewpdf', payslipParams(bag, report, slip, manner))}
            >
              <Image source={require('../../../assets/pdf.png')} style={styles.picture} resizeMode="contain" />
              <Text>(1)</Text>
            </Pressable>
          </View>
        ) : (
          <Text style={styles.none}>{t('NO_SALARY_SLIP')}</Text>
        ))
      }
    >
      <MonthPickers month={month} year={year} onChange={setMonth} />
    </ReportPage>
  );
}

/** A teacher's own payslip, and those of a principal's employees. */
export function PayslipScreen({ role, ...bag }: Bag & { role?: string }) {
  const permission = usePermissions('GEN_PAYSLIP', { base: 'API_BASE_LIVE_URL' });
  if (role !== 'SCH_TEACHER' && role !== 'SCH_PRINCIPAL') return null;
  return <Guarded permission={permission.of('GEN_PAYSLIP_Show')} bag={bag} {...FORMS[role]} />;
}

/** The payslips of everybody who works at the school. */
export function PayslipAdminScreen(bag: Bag) {
  const permission = usePermissions('GEN_EMP_SALARY');
  return <Guarded permission={permission.of('GEN_EMP_SALARY_View')} bag={bag} {...FORMS.SCH_ADMIN} />;
}

const Guarded = ({ permission, ...form }: Form & { permission: Permission; bag: Bag }) => (
  <Gate permission={permission} render={() => <PayslipForm {...form} />} />
);

const styles = StyleSheet.create({
  none: { marginTop: 20, color: theme.danger, fontSize: 15, textAlign: 'center' },
  band: { marginTop: 16, padding: 12, backgroundColor: theme.main, color: 'white', fontSize: 15, fontWeight: '600' },
  document: { alignSelf: 'flex-start', alignItems: 'center', padding: 14, gap: 4 },
  picture: { width: 64, height: 64 },
  pressed: { opacity: 0.6 },
});
