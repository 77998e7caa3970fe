import { html } from '@/core/html';

/** What the gateway is sent, in this order. */
const FIELDS = [
  'privatekey',
  'mid',
  'orderid',
  'currency',
  'isocurrency',
  'chmod',
  'buyerEmail',
  'buyerPhone',
  'buyerFirstName',
  'buyerLastName',
  'buyerAddress',
  'buyerCity',
  'buyerState',
  'buyerCountry',
  'buyerPinCode',
  'amount',
  'checksum',
  'customvar',
] as const;

/** The payment of one saved receipt, as the server has worked it out for the gateway. */
export type PaymentGatewayFormRecord = { [Name in (typeof FIELDS)[number]]?: string | number | null };

/** The gateway has another name for the institute's account there. */
const nameOf = (field: string) => (field === 'mid' ? 'mercid' : field);

/** The page that hands a payment to the gateway at `address` as soon as it has loaded; `button` does so by hand. */
export const gatewayForm = (address: string, payment: PaymentGatewayFormRecord, button = true) =>
  html`<!doctype html>
<html>
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"></head>
<body onload="document.forms[0].submit()" style="font-family: sans-serif; text-align: center">
<h3>Do not refresh or go back</h3>
<form id="heddinForm" method="POST" action="${address}">
${FIELDS.map((field) => html`<input type="hidden" name="${nameOf(field)}" value="${payment[field]}">\n`)}
${button && html`<input type="submit" value="Submit">`}
</form>
</body>
</html>`.text;
