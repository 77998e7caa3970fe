/*
 * Builds the printable page of a finished order from the ordered products and the payer's details.
 * Line amounts, units and total come from the same helpers in products.ts, so the total is the sum
 * of the lines above it.
 */
import dayjs from 'dayjs';
import { amountText } from '@/core/amounts';
import { html } from '@/core/html';
import type { Id } from '@/core/login';
import { paper } from '@/ui/paper/paper';
import { account, type Line, letterhead, lines } from '@/ui/paper/parts';
import { chargeOf, lineAmount, type ProductRecord, unitsOf } from './products';

export interface Payer {
  /** Its record holds more, which is nobody's business on paper. */
  institute?: { name?: string; address?: string; logo?: string };
  customer: string;
  mobile?: string;
  type: 'Cash' | 'Card';
  tendered: string;
  balance: string;
}

const whole = (amount: number) => amountText(amount, 0);
/**
 * Shows decimals only where there are some: "12" gets none, "12.5" gets two.
 */
const cash = (amount: string) => amountText(amount, Number.isInteger(Number(amount)) ? 0 : 2);

/** What the customer of the canteen takes along, as a page. A card's number isn't on it. */
export function receipt(number: Id, order: ProductRecord[], payer: Payer) {
  // The default {} lets a payer without an institute through; name, address and logo are then
  // undefined.
  const { institute: { name, address, logo } = {}, customer, mobile, type, tendered, balance } = payer;
  // The order may hold products with count 0; they get no line.
  const items = order
    .filter(({ count }) => count > 0)
    .map((one): Line => [`${one.count} × ${one.product_name}`, whole(lineAmount(one))]);
  // Tendered and balance are printed for cash only.
  const paid: Line[] =
    type === 'Cash'
      ? [
          ['Cash tendered', cash(tendered)],
          ['Balance to customer', cash(balance)],
        ]
      : [['Paid by', 'Credit/Debit Card']];
  return paper(
    `Receipt ${number}`,
    html`
${letterhead({ name, logo, title: 'Receipt', detail: `No. ${number}` })}
${address && html`<p>${address}</p>`}
${lines('facts', [
  ['Date', dayjs().format('DD MMM YYYY, hh:mm A')],
  ['Customer', customer],
  ['Mobile number', mobile],
  ['Items', unitsOf(order)],
])}
${account('Order', items, ['Total', whole(chargeOf(order))])}
<section class="together">${lines('amounts', paid)}</section>`,
  );
}
