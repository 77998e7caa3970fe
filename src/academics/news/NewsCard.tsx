/*
 * Draws one news item as a card on a timeline, with a short preview and its actions. It keeps no
 * state: reading and deleting are handed up through callbacks, and a deletion under way comes back
 * down as the `deleting` mark on the record. `Action` is the text button that both callbacks
 * share.
 */
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { fullName } from '@/core/login';
import { t } from '@/i18n';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { dayOf, type NewsRecord } from './news';
import { wordsOf } from './words';

interface Props {
  news: NewsRecord;
  /**
   * The card shows at most two lines of the content, so the full text is left to the caller to
   * open.
   */
  onRead: () => void;
  /** Absent for those who may not delete it. */
  onDelete?: () => void;
}

/** One item of the feed: how it begins, and what can be done with it. */
export const NewsCard = ({ news, onRead, onDelete }: Props) => {
  // Trimmed so that a name made of blanks becomes an empty string, for which the publisher's line
  // is left out instead of showing a label with nothing behind it.
  const publisher = fullName(news.UsersRef?.firstname, news.UsersRef?.lastname).trim();
  // Line breaks and runs of blanks become single spaces, so that empty lines don't use up the
  // two-line preview: "Exam", a blank line and "on Monday" read "Exam on Monday". While `deleting`
  // is set, the spinner takes the place of the delete button, so the same item can't be deleted
  // twice from here. The download icon only tells that a file is attached; it has no press
  // handler.
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        <View style={styles.line} />
        <View style={styles.disc}>
          <Image source={require('../../../assets/news.png')} style={styles.icon} />
        </View>
      </View>
      <View style={styles.card}>
        <Text style={styles.title} numberOfLines={1}>
          {news.news_title}
        </Text>
        {!!publisher && (
          <Text style={styles.faint} numberOfLines={1}>
            {`${t('LIBRARY_PUBLISHER_TEXT')} : ${publisher}`}
          </Text>
        )}
        <Text style={styles.faint} numberOfLines={1}>
          {dayOf(news)}
        </Text>
        <Text style={styles.text} numberOfLines={2}>
          {wordsOf(news.news_content).replace(/\s+/g, ' ')}
        </Text>
        <View style={styles.actions}>
          <Action text={t('READ_MORE_TEXT')} colour={theme.success} onPress={onRead} />
          {news.deleting ? (
            <ActivityIndicator color={theme.main} aria-label="Loading" />
          ) : (
            onDelete && <Action text={t('Delete')} colour={theme.danger} onPress={onDelete} />
          )}
          {!!news.news_attachments && (
            <View style={styles.file}>
              <Icon name="download" size={18} />
            </View>
          )}
        </View>
      </View>
    </View>
  );
};

/**
 * The colour comes after `styles.label` in the array because later styles win in React Native.
 */
const Action = ({ text, colour, onPress }: { text: string; colour: string; onPress: () => void }) => (
  <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.action, pressed && styles.pressed]}>
    <Text style={[styles.label, { color: colour }]}>{text}</Text>
  </Pressable>
);

/**
 * The vertical margin sits on the card, not on the row, so the line, which runs from `top: 0` to
 * `bottom: 0` of the row, meets that of the next item without a gap. The disc comes after the line
 * in the tree and so covers it; 44 wide in a column of 64, it leaves 10 on either side.
 * `marginLeft: 'auto'` pushes the file icon to the far end of the actions.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: 12 },
  left: { width: 64, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: '#888' },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
    boxShadow: '0 1px 3px rgba(0,0,0,0.3)',
  },
  icon: { width: 26, height: 26 },
  card: {
    flex: 1,
    marginVertical: 6,
    paddingTop: 12,
    paddingHorizontal: 14,
    gap: 4,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  title: { color: theme.main, fontSize: 16, fontWeight: '700' },
  faint: { color: theme.faint, fontSize: 13 },
  text: { color: theme.text, fontSize: 14, lineHeight: 20 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 24, borderTopWidth: 1, borderTopColor: theme.line },
  action: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  label: { fontSize: 14, fontWeight: '600' },
  file: { marginLeft: 'auto' },
});
