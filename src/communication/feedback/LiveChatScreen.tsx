import { t } from '@/i18n';
import { WebPage } from '@/platform/WebPage';
import { chatAddress } from './chat';

/** A talk with the people who help the school with this client. */
export function LiveChatScreen() {
  const address = chatAddress();
  return address ? <WebPage title={t('Chat_Support_Drawer')} address={address} scripts /> : null;
}
