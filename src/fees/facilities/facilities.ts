import type { Id } from '@/core/login';
import { isOne, recordsIn } from '@/core/records';
import { t } from '@/i18n';
import type { FeeReceiptDetailParams } from '../receipts/receiptDetails';
import type { ReceiptRecord, Value } from '../receipts/receipts';

/** A receipt for the school bus or for the hostel. */
export interface FacilityReceipt extends ReceiptRecord {
  transportation_fees_amount?: Value;
  hostel_fees_amount?: Value;
}

/** A student with what the school bus or the hostel knows of it. */
export interface FacilityStudent {
  id: Id;
  user_id: Id;
  first_name?: string;
  last_name?: string;
  transport_facility?: number | string | null;
  TransportAllocationRef?: unknown[] | null;
  TransportationFeesCollectionRef?: { transportation_fees_amount?: Value }[] | null;
  HostelAllocationRef?: { hostel_fees?: Value } | null;
}

/** What a school lets its students use for a fee of its own: where the two differ. */
export interface Facility {
  keyword: string;
  /** The server's module, and its paths there. */
  module: string;
  list: string;
  students: string;
  /** The reply's field with the receipt that was saved. */
  saved: string;
  /** What the payment gateway is told that the money is for. */
  module_type: string;
  pay: 'transportationFeesPay' | 'hostelfeesPay';
  details: 'transportationFeesDetails' | 'hostelfeesDetails';
  feeName: () => string;
  payTitle: () => string;
  amount: 'transportation_fees_amount' | 'hostel_fees_amount';
  /** What the receipt's details call the amount. */
  shownAs: keyof FeeReceiptDetailParams;
  /** What a student owes for it; nothing for one who doesn't use it. */
  feeOf: (student: FacilityStudent) => Value | undefined;
  /** Ids travel as text, and the student's a second time. */
  idsAsText?: boolean;
  /** The account that was chosen for one student holds for the next one too. */
  keepsAccount: boolean;
  /** Whether the payment can also be sent on by hand. */
  button: boolean;
}

export const transport: Facility = {
  keyword: 'TRANSPORTATION_FEES_COLLECTION',
  module: 'api/transportationfeescollection/',
  list: 'getTransportationFeesCollectionWithinInstitute',
  students: 'fetchStudentandTransportationFeesDetailswithinSection',
  saved: 'savedTransportationFeesCollection',
  module_type: 'transportation-fees-collection',
  pay: 'transportationFeesPay',
  details: 'transportationFeesDetails',
  feeName: () => `${t('TransportationHeader')} ${t('FeesHeader')}`,
  payTitle: () => `${t('TransportationHeader')} ${t('FEES_PAY_TEXT')}`,
  amount: 'transportation_fees_amount',
  shownAs: 'TransportationFees',
  feeOf: ({ transport_facility, TransportAllocationRef, TransportationFeesCollectionRef }) =>
    isOne(Number(transport_facility)) && recordsIn(TransportAllocationRef).length
      ? (recordsIn(TransportationFeesCollectionRef)[0]?.transportation_fees_amount ?? 0)
      : undefined,
  idsAsText: true,
  keepsAccount: false,
  button: false,
};

export const hostel: Facility = {
  keyword: 'FEES_COLLECTION',
  module: 'api/hostelfeescollection/',
  list: 'getHostelFeesCollectionWithinInstitute',
  students: 'fetchStudentandHostelFeesDetailswithinSection',
  saved: 'savedHostelFeesCollection',
  module_type: 'hostel-fees-collection',
  pay: 'hostelfeesPay',
  details: 'hostelfeesDetails',
  feeName: () => t('HostelFeesHeader'),
  payTitle: () => t('FEES_PAY_TEXT'),
  amount: 'hostel_fees_amount',
  shownAs: 'hostel_fees_amount',
  feeOf: ({ HostelAllocationRef }) => HostelAllocationRef?.hostel_fees ?? undefined,
  keepsAccount: true,
  button: true,
};
