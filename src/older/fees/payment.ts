import { counted, decimal, sumOf } from '@/core/amounts';

type Amount = number | string | null;

/** One instalment of the fees of a student's kind. */
export interface InstallmentDetailRecord {
  installment_number?: Amount;
  due_date?: string | null;
  FeeSettingsRef?: { reminders_days?: Amount; late_fee_charges?: Amount } | null;
}

/** One fee head of a class. */
export interface FeeAllocationRecord {
  fee_amount?: Amount;
}

/** What a student is let off each instalment: a share of its fees in percent, or an amount. */
interface Concession {
  concession_type?: Amount;
  concession_value?: Amount;
}

/** No type isn't type 0. */
const isType = (type: Amount | undefined, number: number) =>
  String(type ?? '').trim() !== '' && Number(type) === number;

/** What each instalment costs, and what the student is let off it. The late fee is never let off. */
export function costsOf(
  instalments: InstallmentDetailRecord[],
  heads: FeeAllocationRecord[],
  { concession_type, concession_value }: Concession,
) {
  const fees = heads.reduce((sum, { fee_amount }) => sum + counted(fee_amount), 0);
  const concession = isType(concession_type, 0)
    ? (fees * counted(concession_value)) / 100
    : isType(concession_type, 1)
      ? decimal(concession_value)
      : 0;
  return instalments.map(({ FeeSettingsRef }) => ({
    amount: fees + counted(FeeSettingsRef?.late_fee_charges),
    concession,
  }));
}

/** What all instalments cost together, and what is to be paid for the first `ticked` of them. */
export function totalsOf(costs: ReturnType<typeof costsOf>, ticked: number) {
  const chosen = costs.slice(0, ticked);
  const concession = sumOf(chosen.map((one) => one.concession));
  return {
    all: sumOf(costs.map(({ amount }) => amount)),
    concession,
    payable: sumOf([...chosen.map(({ amount }) => amount), -concession]),
  };
}

/** Nobody pays a later instalment before an earlier one: how many are ticked after a press on that at place `at`. */
export const tickedAfter = (ticked: number, at: number) => (at < ticked ? at : at + 1);
