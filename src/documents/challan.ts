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

/** Fees are counted in whole units. A late fee or a concession that is missing counts as nothing. */
function challanSums({ FeeDetails, Result, LATEFEECHARGES, FeeScholarship }: ReceiptPrintParams) {
  const fees = FeeDetails?.length
    ? FeeDetails.reduce((sum, { fee_amount }) => sum + wholeNumber(fee_amount), 0)
    : wholeNumber(Result);
  const late = wholeNumber(LATEFEECHARGES || 0);
  const concession = wholeNumber(FeeScholarship || 0);
  return {
    fees,
    late,
    concession,
    Total: fees + late,
    FeesBeforeDueDate: fees - concession,
    FeesAfterDueDate: fees + late - concession,
  };
}

const whole = (amount: unknown) => amountText(wholeNumber(amount), 0);
const joined = (parts: unknown[], by = ', ') => parts.filter(Boolean).join(by);

/** What a student's family takes to the bank. */
export function challan(bag: ReceiptPrintParams, school: { name?: string; logo?: string } = {}) {
  const { fees, late, concession, Total, FeesBeforeDueDate, FeesAfterDueDate } = challanSums(bag);
  const heads = (bag.FeeDetails ?? []).map(
    ({ FeeHeadRef, fee_amount }): Line => [FeeHeadRef?.fee_head_name, whole(fee_amount)],
  );
  const day = bag.DUEDATE || 'the due date';
  const withLate = late ? `Fees and late fee of ${whole(late)}` : 'Fees';
  const less: Line[] = concession ? [['Concession', whole(-concession)]] : [];
  const charge: Line[] = bag.BANKCHALLANCHARGE ? [["Bank's charge", bag.BANKCHALLANCHARGE]] : [];
  return html`
${letterhead({ ...school, title: 'Fee challan', detail: `No. ${bag.recieptNumber ?? '-'}` })}
${lines('facts', [
  ['Student', bag.StudentName],
  ['Class', joined([joined([bag.class, bag.Section], ' - '), bag.Stream])],
  ['Register number', bag.GRNO],
  ['Fee', joined([bag.FeeGroup, bag.InstallmentNumber && `instalment ${bag.InstallmentNumber}`])],
])}
${heads.length > 0 && account('Fees', heads, ['Total', whole(fees)])}
<section class="together">
  <div class="columns due">
    ${account(`Until ${day}`, [['Fees', whole(fees)], ...less], ['To pay', whole(FeesBeforeDueDate)])}
    ${account(`After ${day}`, [[withLate, whole(Total)], ...less], ['To pay', whole(FeesAfterDueDate)])}
  </div>
  ${lines('facts', [
    ['Bank', joined([bag.BankName, bag.BRANCHNAME, bag.BankCity])],
    ['Account number', bag.ACCOUNTNUMBER],
    ...charge,
  ])}
  ${signatures('Depositor', 'Stamp and signature of the bank')}
</section>`;
}
