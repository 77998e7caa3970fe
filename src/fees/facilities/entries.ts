import { wholeNumber } from '@/core/amounts';
import type { Value } from '../receipts/receipts';

/** What can be entered beside the choice of a student. */
export interface Entries {
  Other_Fees: string;
  Cheque_bounce_charge: string;
  recipetdate: string;
  Remarks: string;
}

export const noEntries = (today: string): Entries => ({
  Other_Fees: '0',
  Cheque_bounce_charge: '0',
  recipetdate: today,
  Remarks: '',
});

/** An amount counts in whole units. One that can't be read, or is below 0, is not a number. */
const charged = (amount: Value | undefined) =>
  /^\d+(\.\d*)?$/.test(String(amount).trim()) ? wholeNumber(amount) : Number.NaN;

/** What a payment comes to; no number while any of its amounts is none. */
export const totalOf = (
  fee: Value | undefined,
  { Other_Fees, Cheque_bounce_charge }: Pick<Entries, 'Other_Fees' | 'Cheque_bounce_charge'>,
) => charged(Other_Fees) + charged(fee) + charged(Cheque_bounce_charge);
