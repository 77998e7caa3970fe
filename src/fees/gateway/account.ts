import type { Id } from '@/core/login';

/** An account of the institute at the payment gateway. It goes back to the server with a receipt, and nowhere else. */
export interface PaymentGatewayAccountRecord {
  payment_gateway_name: string;
  payment_mid?: string;
  payment_username?: string;
  payment_password?: string;
  payment_secret?: string;
  payment_path?: string;
  payment_gateway_bank_id?: Id;
}

/** What a receipt says of the account that it is paid to. */
export const accountFields = (account: PaymentGatewayAccountRecord) => ({
  payment_gateway_name: account.payment_gateway_name,
  payment_mid: account.payment_mid,
  payment_username: account.payment_username,
  payment_password: account.payment_password,
  payment_secret: account.payment_secret,
  payment_path: account.payment_path,
  payment_gateway_bank_id: account.payment_gateway_bank_id,
});
