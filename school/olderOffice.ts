/*
 * Gives the earlier client its library, salary, staff and class lists, mostly by reshaping what
 * the current library, office and salaries handlers return. Staff requests go through staffOf, and
 * class rows through classRecord, so a change in either shows in several routes. The yearly
 * figures are calculated from the position in YEARS: 2021 has 140 students and 2026 has 185, and a
 * year put in front would shift them all.
 */
import { bookIssues, library } from './library';
import { office } from './office';
import { type Ask, ok, page, type Routes } from './reply';
import { salaries } from './salaries';
import { byId, type SchoolClass, same } from './world';

/** The academic years of which the school has figures. */
const YEARS = [2021, 2022, 2023, 2024, 2025, 2026];

/**
 * Adds fixed values to the stored class. Only the code and the attendance type depend on the id:
 * class 7 gets 'C7' and type 2, class 8 gets 'C8' and type 1.
 */
const classRecord = (one: SchoolClass) => ({
  ...one,
  code: `C${one.id}`,
  total_working_days: 210,
  minimum_attendance_percentage: 75,
  attendance_type_id: one.id % 2 ? 2 : 1,
});

/**
 * Names just the fields read here from the salaries handler's reply. The cast in staffOf bypasses
 * the type check, so a renamed field there would go unnoticed until it runs.
 */
interface Member {
  department_id: number;
  employee_image: string;
  DesignationRef: { designation_name: string };
}

/** Who works at the school, or for the department that is asked for. */
const staffOf = (ask: Ask) => (salaries['api/employee/employees']!(ask) as unknown as { data: Member[] }).data;

/** What only the earlier client asks the library and the office. */
export const olderOffice: Routes = {
  'api/feecollectionstudents/getOneStudent': ({ fields, world }) => {
    // Found by user id, not by student id. For an unknown user studentData is undefined, and
    // turning the reply into JSON drops the key.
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
    // The current reply holds one record or none, while this client reads a list, so the result
    // has one element or is empty.
    const reply = salaries['api/generateemployeesalary/getSalarySlipOfGenerateSalaryWithinCondition']!(ask) as any;
    const record = reply.generateEmployeeSalary;
    // Moves the employee from the slip into its salary: a slip with EmployeeRef beside
    // EmployeeSalaryRef ends with EmployeeRef inside it. The spreads make copies, so the current
    // handler's objects stay as they were. Without a record this is undefined and is not used.
    const slips = record?.GenerateEmployeeSalaryListRef.map(({ EmployeeRef, EmployeeSalaryRef, ...slip }: any) => ({
      ...slip,
      EmployeeSalaryRef: { ...EmployeeSalaryRef, EmployeeRef },
    }));
    return { generateEmployeeSalary: record ? [{ ...record, GenerateEmployeeSalaryListRef: slips }] : [] };
  },

  'v1/institutiondetails/getInstituteDetailsForPrinciple':
    office['api/institutiondetails/getInstituteDetailsForPrinciple']!,
  'v1/department/getDepartmentsWithinInstituteAndEmployeeCount': (ask) =>
    ok(
      ask.world.streams
        .filter(({ institute_id }) => same(institute_id, ask.fields.institute_id))
        .map((stream, at) => ({
          ...stream,
          department_type: at ? '0' : 1,
          employee_count: staffOf(ask).filter(({ department_id }) => department_id === stream.id).length,
        })),
    ),
  'v1/designation/getDesignationWithinInstituteAndEmployeeCount': (ask) => {
    // One name per employee, repeats included, because the repeats are what is counted. Teacher,
    // Librarian, Teacher gives Teacher 2 and Librarian 1, in the order of first appearance.
    const names = staffOf(ask).map(({ DesignationRef }) => DesignationRef.designation_name);
    return ok(
      [...new Set(names)].map((designation_name) => ({
        designation_name,
        employee_count: names.filter((name) => name === designation_name).length,
      })),
    );
  },
  'v1/financialyeardetail/FinancialYear': () =>
    ok(
      [2026, 2025].map((year) => ({
        start_date: `${year}-04-01`,
        end_date: `${year + 1}-03-31`,
        opening_balance: 120_000,
        closing_balance: year === 2026 ? null : 98_000.5,
        status: year - 2025,
      })),
    ),
  'api/class/getPaginateClassWithinInstitute/': (ask) => {
    // Of the three parts of the path the middle one is skipped: '2/10/3' is page 2 of the classes
    // of institute 3.
    const [pages, , institute_id] = ask.tail.split('/');
    return page(ask.world.classes.filter((one) => same(one.institute_id, institute_id)).map(classRecord), { pages });
  },
  'api/class/getPaginateSectionWithinInstitute/': ({ tail, world }) => {
    const [pages, , institute_id] = tail.split('/');
    // One row per section, so a class with two sections appears twice. The id in each row is that
    // of the class, since only the name is taken from the section.
    const rows = world.sections.flatMap(({ class_id, section_name }) => {
      // The institute is known only through the class, which therefore has to exist for each
      // section.
      const of = byId(world.classes, class_id)!;
      return same(of.institute_id, institute_id) ? [{ ...classRecord(of), section_name }] : [];
    });
    return page(rows, { pages });
  },
  'v1/department/ClassAndSectionForPrincipal': ({ fields, world }) =>
    ok(
      world.classes
        .filter(({ stream_id }) => same(stream_id, fields.department_id))
        .map((one) => ({ section_count: 2, ClassRef: [classRecord(one)] })),
    ),
  'v1/employee/PrincipalViewEmployeeList': (ask) => {
    // The staff list is expected to bring bare file names, and this puts the address before them
    // in copies of the rows.
    const picture = (name: string) => `${ask.origin}resize/50x50/userprofile_images/${name}`;
    return ok(staffOf(ask).map((one) => ({ ...one, employee_image: picture(one.employee_image) })));
  },

  'api/schooladmindashboard/getTotalStudentsWithInstituteAndYear': () =>
    ok(YEARS.map((start_year, at) => ({ start_year, StudentsRef: Array.from({ length: 140 + at * 9 }, () => ({})) }))),
  'api/schooladmindashboard/getTotalStudentFeeCollectedWithInstituteAndYear': () =>
    ok(
      YEARS.map((start_year, at) => ({
        start_year,
        FeeCollectionStudentsRef: [{ total: 48_000 + at * 5500 }, { total: '1500.75' }],
      })),
    ),
};
