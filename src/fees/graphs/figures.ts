import { sumOf } from '@/core/amounts';
import type { Id } from '@/core/login';
import { recordsIn } from '@/core/records';

type Amount = number | string | null | undefined;

interface Named {
  first_name?: string;
  last_name?: string;
}

/** An amount as a graph draws it, with its decimals. One that is missing is no number, and is drawn as missing. */
export const figureOf = (amount: Amount) => Number.parseFloat(String(amount));

const sum = (amounts: Amount[]) => amounts.reduce((all: number, amount) => all + figureOf(amount), 0);

/** A student of a section, with the receipts in the order in which they were given. */
export interface FeeOutstandingReportRow extends Named {
  FeesCollectionRef?:
    | {
        total_paid_amount: Amount;
        from_number_of_installments_id: Amount;
        to_number_of_installments_id: Amount;
      }[]
    | null;
}

/**
 * What a student has paid, and what is probably still due: the last receipt tells what a month costs, and a year has
 * twelve. There is no telling without a receipt, or where it covers no month.
 */
export function outstandingOf({ FeesCollectionRef }: FeeOutstandingReportRow) {
  const receipts = recordsIn(FeesCollectionRef);
  const TotalPaidAmount = sum(receipts.map((receipt) => receipt.total_paid_amount));
  const last = receipts.at(-1);
  if (!last) return { TotalPaidAmount, FeesDueAmount: Number.NaN };
  const months = figureOf(last.to_number_of_installments_id) - figureOf(last.from_number_of_installments_id) + 1;
  const TOTALFeesCollection = months > 0 ? (figureOf(last.total_paid_amount) / months) * 12 : Number.NaN;
  return { TotalPaidAmount, FeesDueAmount: TOTALFeesCollection - TotalPaidAmount };
}

/** A student with the fees of the class, for every category of students. */
export interface StudentFeeStructureReportRow extends Named {
  fees_category_id?: Id | null;
  DepartmentRef?: { department_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
  ClassRef?: {
    class_name?: string;
    FeesStructureRef?: { fees_category_id: Id; total_regular: Amount }[] | null;
  } | null;
}

/** What the year costs a student, by the student's own category. An amount that is missing counts as nothing. */
export const feeOf = ({ ClassRef, fees_category_id }: StudentFeeStructureReportRow) =>
  sumOf(
    recordsIn(ClassRef?.FeesStructureRef)
      .filter((fee) => figureOf(fee.fees_category_id) === figureOf(fees_category_id))
      .map((fee) => fee.total_regular),
  );
