import { t } from '@/i18n';
import { FormDropdown } from '@/ui/form/Dropdown';
import { MessageView } from '@/ui/status';
import { theme } from '@/ui/theme';
import type { PaymentGatewayAccountRecord } from './account';

interface Props {
  accounts: PaymentGatewayAccountRecord[];
  account: PaymentGatewayAccountRecord | undefined;
  onChoose: (account: PaymentGatewayAccountRecord) => void;
  /** The only choice that is still to be made. */
  missing: boolean;
}

/** How a fee is paid: online, to one of the institute's accounts. */
export const AccountPicker = ({ accounts, account, onChoose, missing }: Props) =>
  accounts.length ? (
    <FormDropdown
      options={accounts}
      defaultValue={t('MODE_OF_PAY')}
      value={account}
      label={(one) => `${t('ONLINE_PAYMENT')}: ${one.payment_gateway_name}`}
      onSelect={(_, one) => onChoose(one)}
      borderColor={missing ? theme.danger : undefined}
    />
  ) : (
    <MessageView Message="Online Payment is under construction" />
  );
