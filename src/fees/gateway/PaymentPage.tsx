import { settings } from '@/core/settings';
import { t } from '@/i18n';
import { WebPage } from '@/platform/WebPage';
import { gatewayForm, type PaymentGatewayFormRecord } from './gatewayForm';

interface Props {
  payment: PaymentGatewayFormRecord;
  /** The page can also be sent on by hand. */
  button?: boolean;
}

/** The gateway's pages. They take the place of the form that was paid with: back leaves both. */
export const PaymentPage = ({ payment, button }: Props) => (
  <WebPage title={t('ONLINE_PAYMENT')} scripts html={gatewayForm(settings.paymentPage, payment, button)} />
);
