import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { ComposeRecipientScreen } from './ComposeRecipientScreen';
import { InboxScreen, SentboxScreen } from './MessageLists';

/** The school's own mail. */
export const MessagingTabsScreen = () => (
  <Tabs
    below
    tabs={[
      { title: t('COMPOSE_TAB_TEXT'), icon: 'edit', render: () => <ComposeRecipientScreen /> },
      { title: t('INBOX_TAB_TEXT'), icon: 'inbox', render: () => <InboxScreen /> },
      { title: t('SENTBOX_TAB_TEXT'), icon: 'send', render: () => <SentboxScreen /> },
    ]}
  />
);
