/*
 * Describes the two fee reports as data: where to ask, which field of the reply has the rows, and
 * how a row turns into labelled lines. useFeeReport takes one such description, sends the search
 * together with whatever `also` adds to `path`, and returns `lines` to its caller for the drawing.
 * Both descriptions begin their lines with studentLines, so a student is introduced alike in
 * either report.
 */
import { fullName } from '@/core/login';
import type { Place } from '@/core/pickList';
import type { TextKey } from '@/i18n';
import type { ReceiptRecord, Value } from '../receipts/receipts';
import type { StudentFeeCollectionRecord } from '../summary/instalments';

/** What narrows both reports, in the order in which it is sent; a choice that isn't made isn't sent. */
export type FeeSearch = Pick<Place, 'class_id' | 'section_id' | 'student_id' | 'stream_id'> & {
  from_date?: string;
  to_date?: string;
};

/**
 * Pairs rather than an object, so that the lines keep the order in which they are written.
 */
type Lines = [label: TextKey, value: Value | undefined][];

export interface Report<Row> {
  title: TextKey;
  path: string;
  /** The field of the reply that has the rows. */
  field: string;
  /** What is asked besides the search. */
  also?: (whose: Place) => object;
  lines: (row: Row) => Lines;
}

interface Refs extends Pick<ReceiptRecord, 'ClassRef' | 'SectionRef'> {
  StreamRef?: ReceiptRecord['StreamRef'];
}

/**
 * The student may be null or undefined: the lines then stay, with undefined as their values. Only
 * the section's line is dropped, so a class without sections gives four lines instead of five.
 */
const studentLines = (student: ReceiptRecord['StudentRef'], { StreamRef, ClassRef, SectionRef }: Refs): Lines => [
  ['GR_NO_TEXT', student?.register_number],
  ['ATTENDANCE_STUDENTNAME_TEXT', fullName(student?.first_name, student?.last_name)],
  ['FILTER_STREAM_TEXT', StreamRef?.department_name],
  ['FILTER_CLASS_TEXT', ClassRef?.class_name],
  // Not every class is divided into sections.
  ...(SectionRef ? ([['FILTER_SECTION_TEXT', SectionRef.section_name]] satisfies Lines) : []),
];

export const collection: Report<StudentFeeCollectionRecord> = {
  title: 'FEE_COLLECTION',
  path: 'api/feeReports/getFeeCollectionForReportUsingCondition',
  field: 'data',
  lines: (fee) => [
    ...studentLines(fee.StudentRef, fee),
    ['RECIEPT_NUMBER_TEXT', fee.receipt_no],
    ['FEE_GROUP', fee.FeeTypeRef?.fee_type_name],
    ['Term_TEXT', fee.installment_number],
    ['FEE_PAID', fee.total],
    ['FEE_SCHOLERSHIP', fee.fee_concession_scholarship],
    ['FEE_Amount_Fee_TEXT', fee.total],
  ],
};

/** A student whose family still owes fees. The server has done the sums. */
interface FeePendingStudentRecord extends Omit<Refs, 'StreamRef'> {
  register_number?: Value;
  first_name?: string;
  last_name?: string;
  /**
   * The stream comes under this name here; `lines` below hands it to studentLines as StreamRef.
   */
  DepartmentRef?: { department_name?: string } | null;
  totalFeePaid?: Value;
  totalUsedFeeConcession?: Value;
  totalFeePaidAmount?: Value;
  totalFeeDueAmount?: Value;
  totalFeeAmount?: Value;
}

export const pending: Report<FeePendingStudentRecord> = {
  title: 'FEE_PENDING',
  path: 'api/feeReports/getFeeOutstandingForReportUsingCondition',
  field: 'fetchedStudentDetail',
  // Spread after the search in useFeeReport, so a key given here would win over the same key
  // there.
  also: ({ academic_year_id, institute_id }) => ({ academic_year_id, type: 'report', institute_id }),
  // Here the row is the student itself, not a record with a StudentRef, which is why it is passed
  // both as the student and as the holder of the class and section.
  lines: (student) => [
    ...studentLines(student, { ...student, StreamRef: student.DepartmentRef }),
    ['FEE_PAID', student.totalFeePaid],
    ['FEE_SCHOLERSHIP', student.totalUsedFeeConcession],
    ['FEE_Amount_Fee_TEXT', student.totalFeePaidAmount],
    ['FEE_Amount_DUe_TEXT', student.totalFeeDueAmount],
    ['TOTAL_FEE_AMOUNT', student.totalFeeAmount],
  ],
};
