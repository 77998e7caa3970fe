import { useEffect, useState } from 'react';
import { Conversation, type MessageParams } from '@/communication/messages/MessageDetailScreen';
import { MessageList } from '@/communication/messages/MessageLists';
import { filesOf } from '@/communication/messages/messages';
import { RecipientChooser } from '@/communication/messages/RecipientChooser';
import { type RecipientParams, recipientParams } from '@/communication/messages/recipientParams';
import { MessageForm } from '@/communication/messages/SendMessageScreen';
import { showOkAlert } from '@/core/alerts';
import { type Fields, type Request, taken, withRows } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { iOS } from '@/platform/system';
import { Tabs } from '@/ui/Tabs';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { t } from '../texts';
import { staffWays, studentWays } from './ways';

/** The server may take a message without a word to it. */
const accepts = taken;

/** The school's own mail. */
export const MessagingTabsScreenV1 = () => (
  <Tabs
    below
    eager={false}
    tabs={[
      {
        title: t('INBOX_TAB_TEXT'),
        icon: 'inbox',
        render: () => <MessageList tabtitle="Inbox" path={paths.Inbox_api} accepts={withRows} />,
      },
      {
        title: t('SENTBOX_TAB_TEXT'),
        icon: 'send',
        render: () => <MessageList tabtitle="Sentbox" path={paths.Sentbox_api} accepts={withRows} />,
      },
      { title: t('COMPOSE_TAB_TEXT'), icon: 'edit', render: () => <ComposeRecipientScreenV1 /> },
    ]}
  />
);

/** Who gets a message. It is written in the next scene. */
function ComposeRecipientScreenV1() {
  const { role, institute_id, user_id } = useWhose();
  return (
    <RecipientChooser
      ways={role === 'SCH_STUDENT' ? studentWays : staffWays}
      onChosen={(recipients) =>
        scenes.open('sends', { instituteID: institute_id, FromID: user_id, ...recipientParams(recipients) })
      }
    />
  );
}

/** How long a message that was sent stays covered at most. */
const PATIENCE = 2000;

/** A message with its one file, and an answer to it. */
export function MessageDetailScreenV1(message: MessageParams) {
  const [waiting, setWaiting] = useState(message.tabtitle === 'Sentbox');
  useEffect(() => {
    const timer = setTimeout(() => setWaiting(false), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Conversation
      message={message}
      files={filesOf(message.image).length ? [message.image!] : []}
      tiles={{ outside: true, onLoadEnd: () => setWaiting(false) }}
      path={paths.SentMail_api}
      accepts={accepts}
      waiting={waiting && t('PLEASEWAIT_TEXT')}
    />
  );
}

/** What a message says to whom, as the server takes it from one person, from chosen ones and from a whole group. */
function requestOf(
  { FromID: from_id, ToID, instituteID: institute_id, ...to }: RecipientParams,
  text: Fields,
): Request {
  const uploadpath = 'mailbox_attachment';
  if (!to.toUsertypeGroup && !Array.isArray(ToID))
    return { path: paths.SentMail_api, parts: { from_id, to_id: ToID, ...text, institute_id, uploadpath } };
  const [user_type, to_id] = to.toUsertypeGroup ? [to.toUsertypeGroup] : [to.RoleValue, JSON.stringify(ToID)];
  return {
    path: paths.TeacherGroupSentMail_api,
    parts: { institute_id, user_type, from_id, to_id, ...text, uploadpath },
  };
}

/** Writes a message to those who were chosen, with one file at most. */
export function SendMessageScreenV1(to: RecipientParams) {
  const file = useAttachments({
    quality: 0.5,
    keeps: 'none',
    onAdd: (source) => iOS && source !== 'documents' && showOkAlert(t('ONLY_ONE_SELECT')),
  });
  return (
    <MessageForm
      to={to}
      files={file}
      requestOf={(subject, message) => ({ ...requestOf(to, { subject, message }), accepts })}
    />
  );
}
