/*
 * Works out fee reports from the list of students and stores nothing. The payments follow from the
 * student's id through `monthsOf`, so the same student shows the same sums each time. Most reports
 * choose their students with `asked`; the register goes by institute and days instead. Some
 * replies are cut by `page`, others come whole.
 */
import dayjs from 'dayjs';
import { refsOf } from './fees';
import { type Ask, ok, page, type Routes } from './reply';
import { type Student, same, type World } from './world';

const CATEGORIES = ['Day scholars', 'Boarders'].map((fees_category_name, at) => ({ id: 1 + at, fees_category_name }));
/**
 * One month at the regular rates: it equals 2000, 300 and 150, the monthly fee heads in the fees
 * module, and has to change with them.
 */
const MONTH = 2450;

/** The students that a report asks for; a choice that wasn't made narrows nothing. */
const asked = ({ fields, world }: Ask): Student[] =>
  world.students.filter((student) =>
    [
      ['stream_id', student.stream_id],
      ['class_id', student.class_id],
      ['section_id', student.section_id],
      ['student_id', student.id],
    ].every(([field, own]) => fields[field!] === undefined || same(fields[field!], own)),
  );

/** How many months each student has paid for, and in how many receipts. */
const monthsOf = ({ id }: Student) => [3, 2].slice(0, id % 3);

/**
 * One row for each receipt, none if the id is divisible by 3. Student 5 has two: ids 50 and 51,
 * over 7350 and 4900, with the concession on the first. Ten ids per student are enough, as
 * `monthsOf` gives two receipts at most.
 */
const collected = (student: Student, world: World) =>
  monthsOf(student).map((months, at) => ({
    id: student.id * 10 + at,
    ...refsOf(student, world),
    receipt_no: `I-${student.id}-${at + 1}`,
    FeeTypeRef: { fee_type_name: 'Yearly fees' },
    installment_number: at + 1,
    total: months * MONTH,
    fee_concession_scholarship: at ? 0 : 150,
  }));

/**
 * Starts from 0, so a student without receipts adds up to 0 instead of failing.
 */
const sum = (amounts: number[]) => amounts.reduce((all, one) => all + one, 0);

/** What a principal is told of the school's fees. */
export const feeReports: Routes = {
  'api/class/AllClassFromStreamid': ({ fields, world }) =>
    ok(world.classes.filter(({ stream_id }) => same(stream_id, fields.stream_id))),
  'api/department/getDepartmentsWithinInstituteForTeachingStaff': ({ fields, world }) =>
    ok(world.streams.filter(({ institute_id }) => same(institute_id, fields.institute_id))),
  'api/users/getStudentListWithClassAndSection': (ask) => ok(asked(ask)),
  'api/feescategory/getFeesCategoryWithinInstituteWithoutPaginate': () => ok(CATEGORIES),
  'api/feehead/getFeeheadWithinInstituteWithoutPaginate': () =>
    ok(['Tuition', 'Sports'].map((fee_head_name, at) => ({ id: 1 + at, fee_head_name }))),

  'api/feescollectionreport/getFeesRegisterForReportUsingCondition': ({
    fields: { from, to, institute_id },
    world,
  }) => {
    // Both ends count: from the 1st to the 3rd is a difference of 2 and makes 3 days. More than 30
    // are cut off, and a range that runs backwards is caught by the `Math.max` below.
    const days = Math.min(30, dayjs(to).diff(from, 'day') + 1);
    const students = world.students.filter((one) => same(one.institute_id, institute_id));
    // Day 0 takes student 0, day 1 students 2 and 3, day 2 student 4. Once the students run out, a
    // day stays in the list with no payments. The amounts are texts: an id of 4 gives "4900.50".
    return ok(
      Array.from({ length: Math.max(0, days) }, (_, at) => ({
        feescollection: students.slice(at * 2, at * 2 + 1 + (at % 2)).map((student) => ({
          created_at: dayjs(from).add(at, 'day').hour(10).toISOString(),
          paid_amount_total: `${MONTH * (1 + (student.id % 3))}.50`,
        })),
      })),
    );
  },
  'api/feescollectionreport/getFeesConcessionForReportUsingCondition': (ask) =>
    ok(asked(ask).map((student) => ({ StudentRef: student, fees_concession: (student.id % 4) * 150 }))),
  'api/feescollectionreport/getFeesOutstandingForReportUsingCondition': (ask) =>
    ok(
      asked(ask).map((student) => ({
        ...student,
        FeesCollectionRef: monthsOf(student).map((months, at) => ({
          total_paid_amount: months * MONTH,
          from_number_of_installments_id: at ? 504 : 501,
          to_number_of_installments_id: at ? 505 : 503,
        })),
      })),
    ),
  'api/feescollectionreport/getStudentWiseFeesStructureForReportUsingCondition': (ask) => {
    const rows = asked(ask).map((student) => {
      const { StreamRef, ClassRef, SectionRef } = refsOf(student, ask.world);
      // The totals come as text, as numbers and once as null, so whoever adds them up must convert
      // them and allow for the gap.
      const FeesStructureRef = [
        { fees_category_id: 1, total_regular: '24000.50' },
        { fees_category_id: 1, total_regular: 5400 },
        { fees_category_id: 2, total_regular: 96000 },
        { fees_category_id: 2, total_regular: null },
      ];
      // The student's category is a text, "2" for id 5, while the structure's are numbers.
      // `ClassRef` is copied before the structure is added, which keeps it out of the world's
      // class.
      return {
        ...student,
        fees_category_id: String(1 + (student.id % 2)),
        DepartmentRef: StreamRef,
        SectionRef,
        ClassRef: { ...ClassRef, FeesStructureRef },
      };
    });
    return page(rows, ask.fields);
  },

  'api/feeReports/getFeeCollectionForReportUsingCondition': (ask) =>
    page(
      asked(ask).flatMap((student) => collected(student, ask.world)),
      ask.fields,
    ),
  'api/feeReports/getFeeOutstandingForReportUsingCondition': (ask) => {
    const rows = asked(ask).map((student) => {
      const { StreamRef, ClassRef, SectionRef } = refsOf(student, ask.world);
      // Student 5 has paid 3 and 2 months, so 12250.
      const paid = sum(monthsOf(student)) * MONTH;
      // `paid &&` keeps concession and amount at 0 for somebody who has paid nothing. Student 4
      // has paid 7350: 150 of it is concession, 7200 is money, and 22050 of the year's 29400 is
      // still due.
      return {
        ...student,
        DepartmentRef: StreamRef,
        ClassRef,
        SectionRef,
        totalFeePaid: paid,
        totalUsedFeeConcession: paid && 150,
        totalFeePaidAmount: paid && paid - 150,
        totalFeeDueAmount: 12 * MONTH - paid,
        totalFeeAmount: 12 * MONTH,
      };
    });
    // This report has its rows under another name than `data`; the rest of the page's reply passes
    // through unchanged.
    const { data, ...reply } = page(rows, ask.fields);
    return { ...reply, fetchedStudentDetail: data };
  },
};
