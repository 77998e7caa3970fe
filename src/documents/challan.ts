import { amountText, wholeNumber } from '@/core/amounts';
import { html } from '@/core/html';
import { account, type Line, letterhead, lines, signatures } from '@/ui/paper/parts';

type Value = string | number | null;

/** One instalment of a student's fee, as the fee screens hand it on. */
export interface ReceiptPrintParams {
  idforPdf: 2;
  title: string;
  /** The fee heads of the student's class. */
  FeeDetails?: { fee_amount?: Value; FeeHeadRef?: { fee_head_name?: string } | null }[];
  LATEFEECHARGES?: Value;
  FeeScholarship?: Value;
  /** The instalment's fee before the concession. */
  Result?: Value;
  StudentName: string;
  GRNO?: Value;
  Stream?: string;
  class?: string;
  Section?: string;
  recieptNumber?: Value;
  InstallmentNumber?: Value;
  FeeGroup?: string;
  DUEDATE?: string;
  BankName?: string;
  BankCity?: string;
  BRANCHNAME?: string;
  ACCOUNTNUMBER?: Value;
  BANKCHALLANCHARGE?: Value;
  /** Not needed at the bank. */
  rollnumber?: Value;
  REGISTERNUMBER?: Value;
  COURSE?: string;
  ADDRESS?: string;
  PHONE?: Value;
  MOBILENO?: Value;
  EMAIL?: string;
  PaidDate?: string;
  createdAt?: string;
  Status?: string;
  Description?: string | null;
  TransactionType?: string | null;
  ChequeNO?: Value;
  TransactionNumber?: Value;
  FeePaid?: Value;
  TOTALFEES?: Value;
  FEEAFTERDUEDATE?: Value;
}

type Count = (amount: unknown) => number;

/** A late fee is counted in whole units. It counts as nothing where it is missing, and so does a concession. */
function challanSums({ FeeDetails, Result, LATEFEECHARGES, FeeScholarship }: ReceiptPrintParams, count: Count) {
  const fees = FeeDetails?.length
    ? FeeDetails.reduce((sum, { fee_amount }) => sum + count(fee_amount), 0)
    : count(Result);
  const late = wholeNumber(LATEFEECHARGES || 0);
  const concession = count(FeeScholarship || 0);
  return {
    fees,
    late,
    concession,
    Total: fees + late,
    FeesBeforeDueDate: fees - concession,
    FeesAfterDueDate: fees + late - concession,
  };
}

/** Decimals are printed only where there are some. */
const printed = (amount: number) => amountText(amount, Number.isInteger(amount) ? 0 : 2);
const joined = (parts: unknown[], by = ', ') => parts.filter(Boolean).join(by);

/** What a student's family takes to the bank. Fees are counted in whole units, unless `count` reads them otherwise. */
export function challan(
  bag: ReceiptPrintParams,
  school: { name?: string; logo?: string } = {},
  count: Count = wholeNumber,
) {
  const { fees, late, concession, Total, FeesBeforeDueDate, FeesAfterDueDate } = challanSums(bag, count);
  const heads = (bag.FeeDetails ?? []).map(
    ({ FeeHeadRef, fee_amount }): Line => [FeeHeadRef?.fee_head_name, printed(count(fee_amount))],
  );
  const day = bag.DUEDATE || 'the due date';
  const withLate = late ? `Fees and late fee of ${printed(late)}` : 'Fees';
  const less: Line[] = concession ? [['Concession', printed(-concession)]] : [];
  const charge: Line[] = bag.BANKCHALLANCHARGE ? [["Bank's charge", bag.BANKCHALLANCHARGE]] : [];
  return html`
${letterhead({ ...school, title: 'Fee challan', detail: `No. ${bag.recieptNumber ?? '-'}` })}
${lines('facts', [
  ['Student', bag.StudentName],
  ['Class', joined([joined([bag.class, bag.Section], ' - '), bag.Stream])],
  ['Register number', bag.GRNO],
  ['Fee', joined([bag.FeeGroup, bag.InstallmentNumber && `instalment ${bag.InstallmentNumber}`])],
])}
${heads.length > 0 && account('Fees', heads, ['Total', printed(fees)])}
<section class="together">
  <div class="columns due">
    ${account(`Until ${day}`, [['Fees', printed(fees)], ...less], ['To pay', printed(FeesBeforeDueDate)])}
    ${account(`After ${day}`, [[withLate, printed(Total)], ...less], ['To pay', printed(FeesAfterDueDate)])}
  </div>
  ${lines('facts', [
    ['Bank', joined([bag.BankName, bag.BRANCHNAME, bag.BankCity])],
    ['Account number', bag.ACCOUNTNUMBER],
    ...charge,
  ])}
  ${signatures('Depositor', 'Stamp and signature of the bank')}
</section>`;
}
