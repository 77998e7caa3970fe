import { useState } from 'react';
import { lookUp, useBusy } from '@/core/saving';
import type { Request } from '@/core/server';
import { settings } from '@/core/settings';
import { showAlert } from '@/platform/alerts';
import type { PaymentGatewayFormRecord } from './gatewayForm';

/**
 * One payment: its receipt is saved once, then the server is asked what the gateway needs to know of it. If that doesn't
 * come, the next press asks only for that: nobody gets two receipts for one payment.
 */
export function usePayment() {
  const [question, setQuestion] = useState<Request>();
  const [payment, setPayment] = useState<PaymentGatewayFormRecord>();
  const [busy, run] = useBusy();
  return {
    busy,
    /** The receipt is saved: what was entered can't change any more. */
    saved: !!question,
    /** What `PaymentPage` needs, once it is there. */
    payment,
    /** `saveReceipt` gives the question for the gateway's data of what it saved, or nothing when it saved nothing. */
    pay: (saveReceipt: () => Promise<Request | null | undefined>) => {
      if (!settings.paymentPage) return showAlert({ text: 'Online Payment is under construction' });
      void run(async () => {
        const asked = question ?? (await saveReceipt());
        if (!asked) return;
        setQuestion(asked);
        const reply = await lookUp(asked, { title: 'Error' });
        if (reply) setPayment(reply.data);
      });
    },
  };
}
