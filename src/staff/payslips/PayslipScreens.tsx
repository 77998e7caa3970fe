/*
 * Gives the payslip lookup its three forms, for teacher, principal and administrator, each behind
 * a permission. A screen picks its entry in `FORMS` and passes it through `Guarded` to
 * `PayslipForm`, which builds the request and turns the reply into the bag for the 'viewpdf'
 * scene. The entry's `lists` steer the choices, while the rest of it travels on to
 * `payslipParams`.
 */
import { showOkAlert } from '@/core/alerts';
import { allOwnStreams } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { recordsIn } from '@/core/records';
import { scenes } from '@/core/scenes';
import { unlessRefused, withRows } from '@/core/server';
import { type Permission, usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { Gate } from '@/ui/Tabs';
import { allDepartments, emailOf } from '../employees/employees';
import { PayslipLookup } from './PayslipLookup';
import { type PayslipManner, payslipParams } from './payslips';

interface Bag {
  title: string;
  schoolimage?: string;
}

interface Form extends PayslipManner {
  /** Whose payslip it is; without choices, one's own. */
  lists: ChoiceLists;
}

/**
 * `also` is spread into a new object, so leaving it out gives an empty one. The administrator's
 * form adds `status: 1` this way, the principal's adds nothing.
 */
const employeesOf = (also?: object): ChoiceLists['employee'] => ({
  from: {
    path: 'api/employee/AllEmployeeFromDepartmentTeachingStaff',
    form: ['department_id', 'institute_id'],
    also: { ...also },
    accepts: withRows,
    tell: { failed: {} },
  },
  about: emailOf,
});

/**
 * `satisfies` checks each entry but keeps the literal keys, which lets `FORMS[role]` be indexed
 * once the role is narrowed.
 */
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

/**
 * `manner` is what remains of the form after `bag` and `lists`: the address field and, for a
 * principal, `ownAccount`.
 */
function PayslipForm({ bag, lists, ...manner }: Form & { bag: Bag }) {
  const { academic_year_id, institute_id, employee_id } = useWhose();
  return (
    <PayslipLookup
      lists={lists}
      request={(by) => ({
        path: 'api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition',
        form: {
          academic_year_id,
          institute_id,
          employee_id: by.employee_id ?? employee_id,
          month: by.month,
          year: by.year,
          stream_id: by.department_id,
        },
        accepts: unlessRefused,
      })}
      slipsIn={({ generateEmployeeSalary: record }) => {
        // Without a record this alert is the message, and the undefined returned below keeps the
        // page from showing a second one.
        if (!record) showOkAlert('No Record Found');
        // Only the first entry of the list is used, so the report holds one payslip at most; a
        // record with an empty list gives [] and the page's own message.
        const [slip] = recordsIn(record?.GenerateEmployeeSalaryListRef);
        return record && (slip ? [payslipParams(bag, record, slip, manner)] : []);
      }}
      onOpen={(slip) => scenes.open('viewpdf', slip)}
    />
  );
}

/** A teacher's own payslip, and those of a principal's employees. */
export function PayslipScreen({ role, ...bag }: Bag & { role?: string }) {
  const permission = usePermissions('GEN_PAYSLIP', { base: 'API_BASE_LIVE_URL' });
  // The hook above has to run before this return, since React needs the same hooks at every
  // render.
  if (role !== 'SCH_TEACHER' && role !== 'SCH_PRINCIPAL') return null;
  return <Guarded permission={permission.of('GEN_PAYSLIP_Show')} bag={bag} {...FORMS[role]} />;
}

/** The payslips of everybody who works at the school. */
export function PayslipAdminScreen(bag: Bag) {
  const permission = usePermissions('GEN_EMP_SALARY');
  return <Guarded permission={permission.of('GEN_EMP_SALARY_View')} bag={bag} {...FORMS.SCH_ADMIN} />;
}

/**
 * The form is created inside `render`, so its hooks start only when `Gate` calls that function.
 */
const Guarded = ({ permission, ...form }: Form & { permission: Permission; bag: Bag }) => (
  <Gate permission={permission} render={() => <PayslipForm {...form} />} />
);
