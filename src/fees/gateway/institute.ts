import type { Id } from '@/core/login';
import { needed } from '@/core/needed';
import { recordsIn } from '@/core/records';
import type { PaymentGatewayAccountRecord } from './account';

/** What paying needs to know of the institute. */
export interface FeeInstituteRecord {
  /** Stands before the numbers of its receipts. */
  institution_symbol?: string;
  CurrenciesRef?: { currency_symbol?: string } | null;
  InstituteGeneralSettingsRef?: {
    /** The least share of a head that can be paid on its own, in per cent. */
    min_fees_percentage?: number | string | null;
    partial_payment?: boolean | number | null;
    PaymentGatewayAccountDetailsRef?: PaymentGatewayAccountRecord[];
  } | null;
}

/** The accounts that a payment can go to. */
export const accountsOf = (institute: FeeInstituteRecord): PaymentGatewayAccountRecord[] =>
  recordsIn(institute.InstituteGeneralSettingsRef?.PaymentGatewayAccountDetailsRef);

export const fetchInstitute = async (institute_id: Id | undefined): Promise<FeeInstituteRecord> =>
  (await needed({ path: `api/common/getinstitute/${institute_id}` })).data ?? {};
