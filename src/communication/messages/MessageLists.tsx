/*
 * Shows received and sent messages as paged lists whose rows open the message. Both screens draw
 * the same MessageList, and BOXES tells it which id field carries the user in the request and
 * under which key a row holds its message. Pages are freed of rows without the other party before
 * they are drawn, which the drawing code relies on.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fullName } from '@/core/login';
import { askPage } from '@/core/pages';
import { scenes } from '@/core/scenes';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { Person } from '@/ui/Person';
import { theme } from '@/ui/theme';
import { filesOf, type MailboxItemRecord } from './messages';

/** What tells the two lists apart. */
const BOXES = {
  Inbox: { own: 'to_id', letter: 'mailbox' },
  Sentbox: { own: 'from_id', letter: 'sentMail' },
} as const;

interface Props extends Pick<Request, 'path' | 'accepts' | 'quiet'> {
  tabtitle: keyof typeof BOXES;
}

/** Messages in the order in which the server gives them, each with the other party. */
export function MessageList({ tabtitle, ...request }: Props) {
  const { institute_id, user_id, academic_year_id } = useWhose();
  const { own, letter } = BOXES[tabtitle];
  const list = usePagedList(async (pages) => {
    // The computed key turns the same user into receiver or sender: user 7 is asked for as to_id 7
    // in the Inbox and as from_id 7 in the Sentbox.
    const form = { institute_id, [own]: user_id, pages, pageSize: 10 };
    // Only the rows are replaced, the rest of the page stays as it came. Ten rows of which two
    // lack userData leave eight, so a short page doesn't mean the last one.
    const page = await askPage<MailboxItemRecord | null>({ ...request, form });
    // Some rows are empty, or of somebody who is gone.
    return page.rows ? { ...page, rows: page.rows.flatMap((row) => (row?.userData ? [row] : [])) } : page;
  }, undefined);

  return (
    <PagedRows
      list={list}
      threshold={1}
      renderItem={({ date, ...row }) => {
        // The assertion holds because rows without userData were dropped when the page came.
        const { firstname, lastname, profile_image } = row.userData!;
        // A row may lack its message; the empty object still lets it be drawn, with an empty
        // subject.
        const message = row[letter] ?? {};
        // The ids stay as the message has them, and Conversation swaps them for the answer: a
        // message from 3 to 7 is answered from 7 to 3. Only the Inbox passes them on, since a sent
        // message has no answer form. The academic year is that of the user, not one read from the
        // message.
        const received = {
          TOID: message.to_id,
          FromID: message.from_id,
          instituteID: message.institute_id,
          academic_year_id,
        };
        return (
          <Pressable
            role="button"
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            onPress={() =>
              scenes.open('conversion', {
                tabtitle,
                fname: firstname,
                lname: lastname,
                subject: message.subject,
                message: message.message,
                image: message.attachement_file,
                date: dateText(date, 'DD MMM YYYY'),
                ...(tabtitle === 'Inbox' && received),
              })
            }
          >
            <Person name={fullName(firstname, lastname)} detail={message.subject ?? ''} picture={profile_image} />
            <View style={styles.aside}>
              <Text style={styles.date}>{dateText(message.date, 'DD MMM YYYY')}</Text>
              {filesOf(message.attachement_file).length > 0 && (
                <View role="img" aria-label="Attachments">
                  <Icon name="paperclip" size={16} color={theme.faint} />
                </View>
              )}
            </View>
          </Pressable>
        );
      }}
    />
  );
}

/**
 * The tabtitle and the path belong together, as the tabtitle decides which id is sent and where
 * the message is looked for in the reply.
 */
export const InboxScreen = () => <MessageList tabtitle="Inbox" path="api/mailbox/getInboxMail_mobile" quiet />;
export const SentboxScreen = () => <MessageList tabtitle="Sentbox" path="api/mailbox/getSentMail_mobile" quiet />;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 64,
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  pressed: { backgroundColor: theme.page },
  aside: { alignItems: 'flex-end', gap: 6 },
  date: { color: theme.faint, fontSize: 12 },
});
