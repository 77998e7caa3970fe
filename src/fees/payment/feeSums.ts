import { wholeNumber } from '@/core/amounts';
import type { Id } from '@/core/login';
import { recordsIn } from '@/core/records';
import type { TextKey } from '@/i18n';
import type { FeeCollectionItemRecord, FeeCollectionRecord } from '../receipts/receipts';

type Amount = number | string | null;

/** One period of the academic year that fees are paid for. */
export interface InstallmentPeriodRecord {
  id: number;
  name: string;
  /** Its short name. */
  keyword: string;
}

interface FeeStructureItemRecord {
  number_of_installments_id: Id;
  type: 'NEW' | 'REGULAR';
  amount: Amount;
}

/** One fee head of a class, and what it costs in each period. */
export interface FeeStructureHeadRecord {
  id: Id;
  fees_head_id: Id;
  FeeHeadRef: { id: Id; fee_head_name: string };
  fees_category_id: Id;
  fees_book_id: Id;
  fees_collection_type: string | null;
  total_regular: Amount;
  total_new: Amount;
  FeesStructureItemsRef: FeeStructureItemRecord[];
}

/** What a student needn't pay in a period: a share of its amount, up to a limit if there is one, or that limit. */
interface FeeConcessionItemRecord {
  number_of_installments_id: Id;
  percentage: Amount;
  max_amount: Amount;
}

export interface StudentFeeDetailsRecord {
  shift_id?: Id;
  fees_category_id: Id;
  is_new_student: 0 | 1 | null;
  ClassRef?: { id: Id; FeesStructureRef?: FeeStructureHeadRecord[] };
  DepartmentRef?: { id: Id };
  SectionRef?: { id: Id };
  FeesConcessionProfileRef?: { fees_head_id: Id; FeesConcessionProfileItemsRef: FeeConcessionItemRecord[] }[];
  /** Earlier receipts. */
  FeesCollectionRef?: FeeCollectionRecord[];
}

const sameNumber = (one: unknown, other: unknown) => wholeNumber(one) === wholeNumber(other);
const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + wholeNumber(amount), 0);
const isNew = (student: StudentFeeDetailsRecord) => sameNumber(student.is_new_student, 1);

/** The heads of a student's class, for every category of students. */
const structureOf = ({ ClassRef }: StudentFeeDetailsRecord): FeeStructureHeadRecord[] =>
  recordsIn(ClassRef?.FeesStructureRef);

/** Those that apply to the student. */
const headsOf = (student: StudentFeeDetailsRecord) =>
  structureOf(student).filter((head) => sameNumber(head.fees_category_id, student.fees_category_id));

/** A student's earlier receipts, and what one of them says of each head. */
export const receiptsOf = (student: StudentFeeDetailsRecord): FeeCollectionRecord[] =>
  recordsIn(student.FeesCollectionRef);
const linesOf = (receipt: FeeCollectionRecord): FeeCollectionItemRecord[] => recordsIn(receipt.FeesCollectionItemsRef);

/** What each head costs in the whole year, what has been paid of it, and what is still to come. */
export const yearOf = (student: StudentFeeDetailsRecord) =>
  headsOf(student).map((head) => {
    const lines = receiptsOf(student)
      .filter(({ status }) => status === 'PAID')
      .flatMap(linesOf)
      .filter(({ fees_head_id }) => sameNumber(fees_head_id, head.fees_head_id));
    const total = wholeNumber(isNew(student) ? head.total_new : head.total_regular);
    const Paid_Amount = sum(lines.map(({ paid_amount }) => paid_amount));
    return { name: head.FeeHeadRef?.fee_head_name, total, Paid_Amount, outstanding: total - Paid_Amount };
  });

/** How many months are paid together; every other way of collecting takes each month alone. */
const GROUPS: Record<string, number> = { by_monthly: 2, '3_monthly': 3, '4_monthly': 4, half_yearly: 6, yearly: 12 };

const isAdmission = ({ name }: InstallmentPeriodRecord) => name === 'Admission';

/** The months that are still to be paid, all of them, and those with which a payment can end. */
export function openPeriods(student: StudentFeeDetailsRecord, periods: InstallmentPeriodRecord[]) {
  const months = periods.filter((period) => !isAdmission(period));
  const covered = Math.max(
    ...receiptsOf(student).map((receipt) => wholeNumber(receipt.to_number_of_installments_id) || 0),
    0,
  );
  const group = GROUPS[structureOf(student)[0]?.fees_collection_type ?? ''] ?? 1;
  const isOpen = ({ id }: InstallmentPeriodRecord) => wholeNumber(id) > covered;
  return { open: months.filter(isOpen), ends: months.filter((month, at) => (at + 1) % group === 0 && isOpen(month)) };
}

/** Whether nothing of the year is owed. Where the school hasn't entered what a head costs, the receipts tell. */
function isAllPaid(student: StudentFeeDetailsRecord) {
  const receiptsPaid = receiptsOf(student).every(
    (receipt) =>
      receipt.status === 'PAID' &&
      !linesOf(receipt).some((line) => wholeNumber(line.paid_amount) < wholeNumber(line.payable_amount)),
  );
  return yearOf(student).every(({ outstanding }) => (Number.isNaN(outstanding) ? receiptsPaid : outstanding <= 0));
}

/** Why no payment can be made for a student, where that is so. */
export function whyNothingToPay(
  student: StudentFeeDetailsRecord,
  periods: InstallmentPeriodRecord[],
): TextKey | undefined {
  if (!headsOf(student).length) return 'NO_FEES_RIGHT_NOW';
  const { open, ends } = openPeriods(student, periods);
  if (ends.length) return undefined;
  if (open.length) return 'FEES_NO_FULL_GROUP';
  if (periods.every(isAdmission)) return 'FEES_NO_MONTHS';
  return isAllPaid(student) ? 'FEES_ALL_PAID' : 'FEES_ON_RECEIPTS';
}

/** What a payment says of one head. */
export interface HeadCharge {
  fees_head_id: Id;
  fees_head_name: string;
  fees_structure_id: Id;
  payable_amount: number;
  paid_amount: number;
  fees_concession_amount: number;
}

/** What a student needn't pay of a head. */
function concessionsOf(student: StudentFeeDetailsRecord, head: FeeStructureHeadRecord): FeeConcessionItemRecord[] {
  const profiles = recordsIn(student.FeesConcessionProfileRef);
  const own = profiles.find(({ fees_head_id }) => sameNumber(fees_head_id, head.fees_head_id));
  return recordsIn(own?.FeesConcessionProfileItemsRef);
}

/** What the chosen months cost, head by head. */
export function chargesFor(student: StudentFeeDetailsRecord, months: InstallmentPeriodRecord[]): HeadCharge[] {
  const type = isNew(student) ? 'NEW' : 'REGULAR';
  return headsOf(student).map((head) => {
    const items: FeeStructureItemRecord[] = recordsIn(head.FeesStructureItemsRef);
    const concessions = concessionsOf(student, head);
    let payable = 0;
    let concession = 0;
    for (const { id } of months) {
      const ofMonth = <Item extends { number_of_installments_id: Id }>(item: Item) =>
        sameNumber(item.number_of_installments_id, id);
      const item = items.find((one) => ofMonth(one) && one.type === type);
      if (!item) continue;
      const amount = wholeNumber(item.amount);
      payable += amount;
      const less = concessions.find(ofMonth);
      if (!less || !(amount > 0)) continue;
      const share = (amount * wholeNumber(less.percentage)) / 100;
      const limit = wholeNumber(less.max_amount);
      // Only the last month's concession keeps its fraction.
      concession = Math.trunc(concession) + (share > 0 && !(share > limit) ? share : limit || 0);
    }
    return {
      fees_head_id: head.FeeHeadRef?.id,
      fees_head_name: head.FeeHeadRef?.fee_head_name,
      fees_structure_id: head.id,
      payable_amount: payable,
      paid_amount: payable,
      fees_concession_amount: concession,
    };
  });
}

/** The fee book that receipts of these heads belong to. */
export const bookOf = (student: StudentFeeDetailsRecord) => headsOf(student).at(-1)?.fees_book_id ?? '';

/** What a payment comes to. The concession is taken from what is paid; the net payable keeps the full amount. */
export function totalsOf(charges: HeadCharge[], otherFees: string) {
  const payable = sum(charges.map((head) => head.payable_amount));
  const paid = sum(charges.map((head) => head.paid_amount));
  const concession = sum(charges.map((head) => head.fees_concession_amount));
  const other = wholeNumber(otherFees) || 0;
  return { payable, paid, concession, other, netPayable: payable + other, netPaid: paid - concession + other };
}

/** An amount with its currency; "-" where the school's records give none. */
export const moneyText = (amount: number, currency: string) => (Number.isNaN(amount) ? '-' : `${amount} ${currency}`);

/** Whether the number that an amount begins with isn't all of it: "1,500" would be paid as 1. */
export const isCutShort = (typed: string) => wholeNumber(typed) >= 0 && !/^\s*\d+(\.\d*)?\s*$/.test(typed);

/**
 * What somebody typed as the part of a head that is paid now. Too much or too little becomes the whole amount, and `words`
 * say why; `paid` is missing where no amount can be read.
 */
export function partPaid(payable: number, typed: string, minPercentage?: Amount): { paid?: number; words?: string } {
  const paid = wholeNumber(typed);
  if (!(paid >= 0) || isCutShort(typed)) return { words: 'Only Numeric value is allowed' };
  if (paid > payable) return { paid: payable, words: 'Paid Amount is Not Greater Than Payable Amount.' };
  if (100 * paid < payable * wholeNumber(minPercentage))
    return { paid: payable, words: 'Value Must Be Greater Than Minimum Payable Fees.' };
  return { paid };
}
