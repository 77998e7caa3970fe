import { type ComponentProps, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { Naming } from '@/core/attachments';
import { type Id, shownName } from '@/core/login';
import { useBusy } from '@/core/saving';
import type { Fields, Request } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { FactCard } from '@/ui/Facts';
import { FileTiles } from '@/ui/FileTiles';
import { Attachments } from '@/ui/form/Attachments';
import { FormPage, SendingOverlay } from '@/ui/form/FormPage';
import { TextInputArea } from '@/ui/form/FormTextInput';
import { theme } from '@/ui/theme';
import { filesOf } from './messages';
import { sendMail } from './sendMail';

export interface MessageParams {
  /** The list that it comes from: what was received can be answered. */
  tabtitle: 'Inbox' | 'Sentbox';
  /** The other party. */
  fname?: string;
  lname?: string;
  subject?: string | null;
  message?: string | null;
  /** Its files, as the server names them. */
  image?: string | null;
  date: string;
  TOID?: Id;
  FromID?: Id;
  instituteID?: Id;
  academic_year_id?: Id;
}

/** A document keeps its own name and type: whoever gets it has to open it. Commas stand between the names of files. */
const documentName: Naming = ({ name }) => name.replaceAll(',', '_');

/** The school's way to answer one person. */
export const MessageDetailScreen = (message: MessageParams) => (
  <Conversation
    message={message}
    files={filesOf(message.image)}
    path="api/mailbox/sendMessage"
    also={{ academic_year_id: message.academic_year_id, sending_type: 'message' }}
    anyDocument
  />
);

interface Props extends Pick<Request, 'path' | 'accepts'> {
  message: MessageParams;
  /** The addresses of its files, and how their tiles behave. */
  files: string[];
  tiles?: Omit<ComponentProps<typeof FileTiles>, 'files'>;
  /** What an answer tells the server beside the usual. */
  also?: Fields;
  /** An answer may take a document of any type, not just a PDF file. */
  anyDocument?: boolean;
  /** What covers a message that was sent, while it isn't to be seen yet. */
  waiting?: string | false;
}

/** A message, and an answer to it. */
export function Conversation({ message: bag, path, accepts, also, anyDocument, waiting, ...attached }: Props) {
  const { tabtitle, subject } = bag;
  const [reply, setReply] = useState('');
  const file = useAttachments({
    quality: 0.5,
    keeps: 'none',
    documentType: anyDocument ? '*/*' : undefined,
    onAdd: () => iOS && showOkAlert(t('ONLY_ONE_SELECT')),
  });
  const [busy, run] = useBusy();

  const send = () => {
    if (!reply && !file.count) return showOkAlert('Please Insert Message');
    void run(async () => {
      const parts = {
        from_id: bag.TOID,
        to_id: bag.FromID,
        subject,
        message: reply || null,
        institute_id: bag.instituteID,
        uploadpath: 'mailbox_attachment',
        ...also,
        attachment: file.parts(anyDocument && file.DocumentsPicked.length ? documentName : undefined),
      };
      if (!(await sendMail({ path, accepts, parts }))) return;
      setReply('');
      file.clear();
      ErrorAlert(t('MESSAGE_SENT'));
    });
  };
  if (tabtitle === 'Sentbox')
    return (
      <>
        <FormPage>
          <Message {...bag} {...attached} />
        </FormPage>
        {waiting && <SendingOverlay text={waiting} />}
      </>
    );
  return (
    <FormPage
      ButtonText={t('SEND_BUTTON')}
      onPressSubmit={send}
      saving={busy && t('SENDING_MEESAGE')}
      preparing={file.preparing}
    >
      <Message {...bag} {...attached} />
      <TextInputArea value={reply} onChangeText={setReply} placeHolder={t('YOUR_COULD_REPLAY_TEXT')} />
      <Attachments files={file} />
    </FormPage>
  );
}

function Message(letter: MessageParams & Pick<Props, 'files' | 'tiles'>) {
  const { tabtitle, fname, lname, subject, message, date, files, tiles } = letter;
  const name = shownName(fname, lname);
  const [from, to] = tabtitle === 'Inbox' ? [name, t('ME_TEXT')] : [t('ME_TEXT'), name];
  return (
    <>
      <Text style={styles.greeting}>{`${t('HI_TEXT')}, ${name} ${t('HERE_TEXT')}......`}</Text>
      <Text style={[styles.date, tabtitle === 'Inbox' && styles.right]}>{date}</Text>
      <View style={styles.card}>
        <FactCard
          lines={[
            ['FROM_TEXT', from],
            ['TO_TEXT', to],
            ['SUBJECT_TEXT', subject],
            ['MESSAGE_TEXT', message === 'null' ? '' : message],
          ]}
        />
      </View>
      {files.length ? (
        <FileTiles every {...tiles} files={files} />
      ) : (
        <Text style={styles.date}>{t('NO_ATTACHEMENT_TEXT')}</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  greeting: { color: theme.main, fontSize: 16, fontWeight: '600' },
  date: { marginVertical: 6, color: theme.faint, fontSize: 13 },
  right: { textAlign: 'right' },
  card: { marginHorizontal: -12 },
});
