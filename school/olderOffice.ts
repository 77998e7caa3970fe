import { bookIssues, library } from './library';
import { ok, type Routes } from './reply';
import { salaries } from './salaries';

const same = (one: unknown, other: unknown) => String(one) === String(other);

/** What the school's years have in common with one another. */
const YEARS = [2021, 2022, 2023, 2024, 2025, 2026];

/** What only the earlier client asks the library and the office. */
export const olderOffice: Routes = {
  'api/feecollectionstudents/getOneStudent': ({ fields, world }) => {
    const student = world.students.find(({ user_id }) => same(user_id, fields.user_id));
    const AcademicDetailsRef = { start_year: 2026, end_year: 2027 };
    return { studentData: student && { ...student, AcademicDetailsRef, concession_type: '0', concession_value: 15 } };
  },
  'api/feecollection/getAllMatchingInstallmentDetail': () => ({
    FeeSettingsData: { FeeTypeRef: { fee_type_name: 'Yearly fees' }, fee_number_of_installment: 4 },
    InstallmentDetail: [1, 4, 7, 10].map((month, at) => ({
      installment_number: at + 1,
      due_date: `2027-${String(month).padStart(2, '0')}-10`,
      FeeSettingsRef: { reminders_days: 5, late_fee_charges: at ? '0' : 100 },
    })),
  }),
  'v1/bookcategory/getBookCategoryWithinInstitute': library['api/bookcategory/getBookCategoryWithinInstitute_mobile']!,
  'v1/bookissue/getBooksName': library['api/bookissue/getBooksName_mobile']!,
  'v1/bookissue/getUserBookIssueList': ({ fields, world }) =>
    ok(
      bookIssues(world)
        .filter(({ reader }) => same(reader.id, fields.student_id ?? fields.employee_id))
        .map((bookIssue) => ({ bookIssue })),
    ),
  'v1/bookissue/PrincipalViewBookIssue': ({ fields, world }) =>
    ok(bookIssues(world).filter(({ reader }) => same(reader.institute_id, fields.institute_id))),

  'v1/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition': (ask) => {
    const reply = salaries['api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition']!(ask) as any;
    const record = reply.generateEmployeeSalary;
    const slips = record?.GenerateEmployeeSalaryListRef.map(({ EmployeeRef, EmployeeSalaryRef, ...slip }: any) => ({
      ...slip,
      EmployeeSalaryRef: { ...EmployeeSalaryRef, EmployeeRef },
    }));
    return { generateEmployeeSalary: record ? [{ ...record, GenerateEmployeeSalaryListRef: slips }] : [] };
  },

  'api/schooladmindashboard/getTotalStudentFeeCollectedWithInstituteAndYear': () =>
    ok(
      YEARS.map((start_year, at) => ({
        start_year,
        FeeCollectionStudentsRef: [{ total: 48_000 + at * 5500 }, { total: '1500.75' }],
      })),
    ),
};
