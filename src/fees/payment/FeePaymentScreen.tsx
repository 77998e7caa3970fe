import type { SceneLaunchParams } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { useWhose } from '@/core/whose';
import { Loaded } from '@/ui/Loaded';
import type { Value } from '../receipts/receipts';
import { ChallanForm } from './ChallanForm';
import { FeePaymentForm } from './FeePaymentForm';
import { loadPayment } from './feePayment';

/** The receipt that a challan is uploaded for. */
export interface ChallanReceipt {
  Name: string;
  FromMonth?: string;
  ToMonth?: string;
  paid_amount_Total?: Value;
  itemID: Id;
  recieptNo?: Value;
}

export type FeePaymentLaunchParams = Omit<SceneLaunchParams, 'title' | 'types'> &
  (({ types: 'UPLOAD_CHALLAN' } & ChallanReceipt) | { types: 'ADD_COllection'; Name: string });

/** Pays the fees of some months, or tells the school that they were paid at the bank. */
export default function FeePaymentScreen(bag: FeePaymentLaunchParams) {
  return bag.types === 'UPLOAD_CHALLAN' ? <ChallanForm receipt={bag} /> : <PayFees Name={bag.Name} />;
}

/** `Name` says in the notification who pays. */
export function PayFees({ Name }: { Name: string }) {
  const whose = useWhose();
  return <Loaded load={() => loadPayment(whose)} render={(parts) => <FeePaymentForm {...parts} Name={Name} />} />;
}
