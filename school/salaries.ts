/*
 * Answers who works at an institute and what they earn, with figures worked out from the
 * employee's id at each request and stored nowhere. `record` dresses up an employee and `slip`
 * builds a month's salary around it; the routes choose the employees, ask `madeOut` whether the
 * month has begun, and wrap the slips in the shape that each report has. The same employee
 * therefore gets the same amounts in every month.
 */
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, type Employee, same, type World } from './world';

/**
 * Keyed by the role of the employee's user account; a role that is missing here shows as
 * "Caretaker" in `record`.
 */
const DESIGNATIONS: Record<string, string> = {
  SCH_TEACHER: 'Teacher',
  SCH_PRINCIPAL: 'Head of School',
  SCH_ADMIN: 'Administrator',
};

/**
 * Needs a user for the employee's user_id, since the designation comes from that user's role.
 */
const record = (one: Employee, world: World) => ({
  ...one,
  employee_code: `E${one.id}`,
  mobile_no: `555-0${one.id}`,
  designation_id: 1,
  DepartmentRef: byId(world.streams, one.department_id),
  DesignationRef: { designation_name: DESIGNATIONS[byId(world.users, one.user_id)!.role] ?? 'Caretaker' },
});

const employeesOf = ({ fields, world }: Ask) => {
  const { institute_id, department_id, filter = {}, query = {} } = fields;
  // A department in `filter` goes before one beside it.
  const wanted = filter.department_id ?? department_id;
  // Takes one id, a list or a text of ids alike: 12, [3, 5] and "3,5" become ["12"], ["3", "5"]
  // and ["3", "5"]. Without a digit the match is null, and employees of all departments stay in.
  const departments = String(wanted ?? '').match(/\d+/g);
  return page(
    world.employees
      .filter((one) => same(one.institute_id, institute_id ?? query.institute_id))
      .filter((one) => !departments || departments.some((id) => same(id, one.department_id)))
      .map((one) => record(one, world)),
    fields,
  );
};

/** The salary of a month. Every other one is still to be paid. */
function slip(one: Employee, world: World) {
  // Even ids are paid. Employee 2 earns 41000 + 2 × 1750.5 = 44501, has 2950.25 deducted and gets
  // 41550.75; employee 3 is unpaid, so the payable amount is 0.
  const paid = one.id % 2 === 0;
  const monthly_salary = 41_000 + (one.id % 7) * 1750.5;
  // Only employees with an even id have a deduction for leave, so the total is 2950.25 for them
  // and 2310.25 for the others.
  const [provident_fund, esic, professional_tax, leave_deduction] = [1800, 310.25, 200, one.id % 2 ? 0 : 640];
  const total_deduction = provident_fund + esic + professional_tax + leave_deduction;
  return {
    EmployeeRef: record(one, world),
    StreamRef: byId(world.streams, one.department_id),
    EmployeeSalaryRef: {
      EmployeeSalaryItemsRef: Object.entries({ Basic: 0.5, 'House rent': 0.3, Travel: 0.2 }).map(
        ([salary_name, share]) => ({
          monthly_amount: (monthly_salary * share).toFixed(2),
          SalaryComponentRef: { salary_name },
        }),
      ),
    },
    number_of_working_day: 26,
    present_day: 26 - (one.id % 3),
    provident_fund,
    esic: String(esic),
    professional_tax,
    leave_deduction,
    monthly_bonus: 0,
    leave_encashment: 0,
    monthly_salary: String(monthly_salary),
    total_deduction,
    monthly_salary_payable: paid ? monthly_salary - total_deduction : 0,
    employee_account_number: `00${one.id}`,
    salary_paid: Number(paid),
    modified_at: '2026-10-01T08:00:00.000Z',
  };
}

/** Salaries have been made out up to this month. */
const madeOut = ({ year, month }: Ask['fields']) => new Date(`${month} 1, ${year}`) < new Date();

const staffOf = ({ fields, world }: Ask) =>
  world.employees.filter(({ institute_id }) => same(institute_id, fields.institute_id));

/** Who works at the school, and what they earn. */
export const salaries: Routes = {
  'api/employee/employees_mobile': employeesOf,
  'api/employee/employees': employeesOf,
  'api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition': ({ fields, world }) => {
    const employee = byId(world.employees, fields.employee_id);
    if (!employee) return refuse('This employee is not known');
    // The current month already counts as made out, because its first day has passed. A later
    // month is no refusal: the reply is a success without `generateEmployeeSalary`.
    if (!madeOut(fields)) return ok();
    // The slip stands beside `data`, not in it; `data` is undefined and drops out of the JSON.
    return ok(undefined, {
      generateEmployeeSalary: {
        month: fields.month,
        year: fields.year,
        opening_balance: 900_000,
        grand_total_provident_fund: 12_000,
        BankMasterRef: {
          account_holder_name: byId(world.institutes, fields.institute_id)?.name,
          bank_account_number: '7700',
          bank_name: 'Harbour Bank',
          branch_name: 'Old Town',
          bank_address: '9 Quay Street',
        },
        GenerateEmployeeSalaryListRef: [slip(employee, world)],
      },
    });
  },
  'api/payrollReports/getSalaryRegisterForReportUsingCondition': (ask) => {
    const { fields, world } = ask;
    // salary_paid is 1 or 0 in a slip, so it becomes a boolean again before it is compared with
    // the status asked for.
    const rows = (madeOut(fields) ? staffOf(ask) : [])
      .map((one) => slip(one, world))
      .filter(({ salary_paid }) => fields.status === 'All' || same(!!salary_paid, fields.status));
    // This report sends its page number as `page` and expects the rows under a name of their own,
    // so `data` is taken out and the success flag, message and pagination are kept.
    const { data, ...reply } = page(rows, { pages: fields.page }) as { data: unknown };
    return { ...reply, generateEmployeeSalaryList: data };
  },
  'api/payrollReports/getSalaryReportUsingCondition': (ask) => {
    const { fields, world } = ask;
    const all = staffOf(ask);
    // Before the month begins, both forms of the report keep their rows but with empty slip lists.
    // In the employee-wise form the first employee of the department has an empty list in any
    // month, as `at` is 0 there.
    const made = madeOut(fields);
    if (fields.report_type === 'employeewise')
      return ok(
        all
          .filter(({ department_id }) => same(department_id, fields.stream_id))
          .map((one, at) => ({
            ...record(one, world),
            status: one.id % 2,
            GenerateEmployeeSalaryListRef: made && at ? [slip(one, world)] : [],
          })),
      );
    // department_type follows from the place among the institute's streams, 1 for the first and 0
    // for the rest, so it has to be set before the filter on it. Paging comes last and counts only
    // the streams that are left.
    return page(
      world.streams
        .filter(({ institute_id }) => same(institute_id, fields.institute_id))
        .map((stream, at) => ({
          ...stream,
          department_type: at ? 0 : 1,
          GenerateEmployeeSalaryListRef: made
            ? all.filter(({ department_id }) => department_id === stream.id).map((one) => slip(one, world))
            : [],
        }))
        .filter(
          ({ department_type }) => fields.department_type === 'All' || same(department_type, fields.department_type),
        ),
      { pages: fields.page },
    );
  },
};
