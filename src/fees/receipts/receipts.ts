import type { Id } from '@/core/login';

/** An amount or a number, as the server sends it. */
export type Value = string | number | null;

/** What one receipt says of one fee head. */
export interface FeeCollectionItemRecord {
  fees_head_id: Id;
  fees_head_name: string;
  payable_amount: Value;
  paid_amount: Value;
  fees_concession_amount?: Value;
}

/** What the receipts of all kinds of fees have in common, as the server lists them. */
export interface ReceiptRecord {
  id: Id;
  /** Written with blanks: "PAID", "CHALLAN GENERATED", "NOT VERIFIED". */
  status: string;
  prefix?: string;
  receipt_no: Value;
  receipt_date?: string;
  mode_of_pay?: string | null;
  paid_amount_total?: Value;
  other_fees?: Value;
  cheque_bounce_charge?: Value;
  cheque_dd_no?: Value;
  cheque_date?: string | null;
  from_bank_name?: string | null;
  remarks?: string | null;
  BankRef?: { bank_name?: string } | null;
  StudentRef?: { first_name?: string; last_name?: string; register_number?: Value; roll_number?: Value } | null;
  StreamRef?: { department_name?: string } | null;
  ShiftRef?: { shift_name?: string } | null;
  ClassRef?: { class_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
}

/** A receipt for all fee heads of a student over a run of months. */
export interface FeeCollectionRecord extends ReceiptRecord {
  created_at?: string;
  total_payable_amount?: Value;
  total_paid_amount?: Value;
  fees_concession?: Value;
  late_fees?: Value;
  net_amount_total?: Value;
  FeesBookRef?: { fees_book_name?: string } | null;
  FromNumberOfInstallmentsRef?: { keyword?: string } | null;
  ToNumberOfInstallmentsRef?: { keyword?: string } | null;
  to_number_of_installments_id?: Id;
  deposited_challan_print?: string | null;
  FeesCollectionItemsRef?: FeeCollectionItemRecord[] | null;
}
