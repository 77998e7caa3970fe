import { fullName } from '@/core/login';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import type { FeeCollectionItemRecord, ReceiptRecord, Value } from './receipts';

/** What the details of a receipt are handed, whatever it was paid for. */
export interface FeeReceiptDetailParams {
  title: string;
  StudentName: string;
  GRNO?: Value;
  rollnumber?: Value;
  Stream?: string;
  class?: string;
  Section?: string;
  recieptNumber?: Value;
  Status?: string;
  PaymentDate?: string;
  chequeBouncecharge?: Value;
  otherFees?: Value;
  PaidAmount?: Value;
  Monda_of_pay?: string;
  DepositedBank?: string;
  cheque_dd_no?: Value;
  cheque_date?: string;
  from_bank_name?: string | null;
  remarks?: string;
  Username?: Value;
  /** Only of the fees of a student's class. */
  FeesBook?: string;
  Period?: string;
  LATEFEE?: Value;
  feeconcession?: Value;
  NetAmount?: Value;
  Headewiseefees?: FeeCollectionItemRecord[];
  /** Only of the fees for transport, and for the hostel. */
  TransportationFees?: Value;
  hostel_fees_amount?: Value;
}

/** The same for every kind of fees; each adds its own. */
export const detailsOf = (receipt: ReceiptRecord): FeeReceiptDetailParams => ({
  title: t('Fees_SUMMARY_TEXT'),
  ...studentOf(receipt),
  recieptNumber: `${receipt.prefix ?? ''}${receipt.receipt_no ?? ''}`,
  PaymentDate: receipt.receipt_date,
  chequeBouncecharge: receipt.cheque_bounce_charge,
  otherFees: receipt.other_fees,
  PaidAmount: receipt.paid_amount_total,
  Status: receipt.status,
  Monda_of_pay: receipt.mode_of_pay?.replace('_', ' '),
  DepositedBank: receipt.BankRef?.bank_name ?? '-',
  cheque_dd_no: receipt.cheque_dd_no,
  cheque_date: receipt.cheque_date ? dateText(receipt.cheque_date, 'DD-MM-YYYY') : '-',
  from_bank_name: receipt.from_bank_name,
  remarks: receipt.remarks || '-',
  Username: receipt.StudentRef?.register_number,
});

/** Whose receipt it is. */
export const studentOf = ({
  StudentRef,
  StreamRef,
  ClassRef,
  SectionRef,
}: Pick<ReceiptRecord, 'StudentRef' | 'StreamRef' | 'ClassRef' | 'SectionRef'>) => ({
  StudentName: fullName(StudentRef?.first_name, StudentRef?.last_name),
  GRNO: StudentRef?.register_number,
  rollnumber: StudentRef?.roll_number,
  Stream: StreamRef?.department_name,
  class: ClassRef?.class_name,
  Section: SectionRef?.section_name,
});
