import { counted } from '@/core/amounts';
import { calendarDay } from '@/core/dates';
import type { Id } from '@/core/login';
import { needed } from '@/core/needed';
import { recordsIn } from '@/core/records';
import type { BaseAddress } from '@/core/settings';
import { dateText } from '@/i18n/dateText';
import { studentOf } from '../receipts/receiptDetails';
import type { ReceiptRecord, Value } from '../receipts/receipts';

/** One instalment of a student's fee. Its statuses are written with underscores. */
export interface StudentFeeCollectionRecord extends Pick<ReceiptRecord, 'StreamRef' | 'ClassRef' | 'SectionRef'> {
  id: Id;
  status?: string;
  receipt_no?: Value;
  installment_number?: Value;
  FeeInstallmentRef?: { due_date?: string } | null;
  FeeTypeRef?: { fee_type_name?: string; number_of_installment?: Value } | null;
  paid_date?: string | null;
  created_at?: string;
  transaction_type?: string | null;
  /** What is to be paid after the concession. */
  total?: Value;
  fee_concession_scholarship?: Value;
  total_paying_amount?: Value;
  fee_amount_type?: string;
  description?: string | null;
  cheque_no?: Value;
  demand_draft_no?: Value;
  from_bank_name?: string | null;
  transaction_id?: Value;
  bank_id?: Id | null;
  deposited_challan_print?: string | null;
  StudentRef?:
    | (NonNullable<ReceiptRecord['StudentRef']> & {
        mobile_no?: Value;
        phone_no?: Value;
        email_id?: string;
        parent_address?: string;
        stream_id?: Id;
        fee_late_penalty?: Value;
        AcademicDetailsRef?: { start_year?: Value; end_year?: Value } | null;
      })
    | null;
}

/** The institute's terms, and the bank where challans are paid. */
export interface FeeSettingsRecord {
  late_fee_charges?: Value;
  bank_challan_charge?: Value;
  BankRef?: {
    bank_name?: string;
    branch_name?: string;
    bank_account_number?: Value;
    CityRef?: { city_name?: string } | null;
  } | null;
}

/** What a class pays for one fee head. */
export interface FeeAllocationRecord {
  fee_amount?: Value;
  FeeHeadRef?: { fee_head_name?: string } | null;
}

/** The instalment's fee before the concession. */
export const fullFee = (row: StudentFeeCollectionRecord) =>
  counted(row.total) + counted(row.fee_concession_scholarship);

/** What the details of a receipt are handed of an instalment. */
export const paymentOf = (row: StudentFeeCollectionRecord) => ({
  ...studentOf(row),
  recieptNumber: row.receipt_no,
  PaymentDate: row.paid_date?.slice(0, 10),
  feeconcession: row.fee_concession_scholarship,
  NetAmount: row.total,
  PaidAmount: row.total_paying_amount,
  Status: row.status,
  Monda_of_pay: row.transaction_type ?? undefined,
});

/** What the upload of a challan is handed of its instalment. */
export const uploadOf = (
  row: StudentFeeCollectionRecord,
  settings: FeeSettingsRecord,
  FeeDetails: FeeAllocationRecord[],
) => ({
  ...studentOf(row),
  id: row.id,
  FeeDetails,
  MobileNo: row.StudentRef?.mobile_no,
  FeePaid: row.total,
  FeeScholarship: row.fee_concession_scholarship,
  LATEFEECHARGES: settings.late_fee_charges,
});

export type ChallanUploadParams = ReturnType<typeof uploadOf> & { title: string };

/** What every screen behind an instalment is told of it. */
export const instalmentOf = (row: StudentFeeCollectionRecord, { BankRef }: FeeSettingsRecord) => ({
  ...studentOf(row),
  recieptNumber: row.receipt_no,
  InstallmentNumber: row.installment_number,
  FeeGroup: row.FeeTypeRef?.fee_type_name,
  PaidDate: row.paid_date?.slice(0, 10),
  FeePaid: row.total,
  FeeScholarship: row.fee_concession_scholarship,
  Description: row.description,
  TransactionType: row.transaction_type,
  ChequeNO: row.cheque_no,
  TransactionNumber: row.transaction_id,
  BankName: BankRef?.bank_name,
  Status: row.status,
  Result: fullFee(row),
});

/** What the challan that goes to the bank says of its instalment. */
export function challanOf(
  row: StudentFeeCollectionRecord,
  settings: FeeSettingsRecord,
  FeeDetails?: FeeAllocationRecord[],
) {
  const { StudentRef: student, FeeInstallmentRef } = row;
  const of = instalmentOf(row, settings);
  const bank = settings.BankRef;
  return {
    ...of,
    idforPdf: 2 as const,
    FeeDetails,
    LATEFEECHARGES: settings.late_fee_charges,
    REGISTERNUMBER: of.GRNO,
    COURSE: `${of.class ?? ''}-(${of.Section ?? ''})`,
    ADDRESS: student?.parent_address,
    PHONE: student?.phone_no,
    EMAIL: student?.email_id,
    MOBILENO: student?.mobile_no,
    createdAt: row.created_at,
    DUEDATE: FeeInstallmentRef?.due_date && dateText(calendarDay(FeeInstallmentRef.due_date), 'DD-MM-YYYY'),
    TOTALFEES: row.total,
    FEEAFTERDUEDATE: counted(row.total) + counted(settings.late_fee_charges),
    BankCity: bank?.CityRef?.city_name,
    BRANCHNAME: bank?.branch_name,
    ACCOUNTNUMBER: bank?.bank_account_number,
    BANKCHALLANCHARGE: settings.bank_challan_charge,
  };
}

/** All instalments of a student's fee, and the institute's terms for them. */
export async function fetchInstalments(user_id: Id | undefined, base: BaseAddress) {
  const { feeCollectionData, feeSettingsData } = await needed({
    path: `api/feecollectionstudents/getStudentAndFeeCollectionWithinUserID/${user_id}`,
    base,
    accepts: (reply) => !!reply.feeCollectionData,
  });
  return {
    rows: recordsIn(feeCollectionData) as StudentFeeCollectionRecord[],
    settings: (feeSettingsData ?? null) as FeeSettingsRecord | null,
  };
}
