/*
 * Shows a news item in a popup that has two faces: the text with its date, and a question before
 * the attached file is opened. `asking` switches from the first to the second, and nothing
 * switches it back, since both answers close the dialog. The popup is always `visible`, so the
 * parent shows and hides it by rendering it or not.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { uploadUrl } from '@/core/settings';
import { t } from '@/i18n';
import { Icon } from '@/ui/Icon';
import { openOutside } from '@/ui/openFile';
import { Popup } from '@/ui/Popup';
import { theme } from '@/ui/theme';
import { dayOf, type NewsRecord } from './news';
import { wordsOf } from './words';

/** The whole text of an item, and its file for whoever wants it. */
export function NewsDialog({ news, onClose }: { news: NewsRecord; onClose: () => void }) {
  // Starts as false with each new mount, so an item opened again begins with its text, not with
  // the question.
  const [asking, setAsking] = useState(false);
  const file = news.news_attachments;
  // The `!` holds because this runs only from the question, which is reached only through a button
  // drawn when there is a file. The dialog closes straight away, without waiting for the file to
  // open.
  const download = () => {
    openOutside(uploadUrl('news_attachments', file!));
    onClose();
  };
  // A record without a file gets no bar at all, so its popup ends with the text.
  return (
    <Popup visible title={news.news_title} onClose={onClose}>
      {asking ? (
        <>
          <Text style={styles.question}>{t('WANT_TO_DOWNLOAD_TEXT')}</Text>
          <View style={styles.bar}>
            <Button text={t('YES_TEXT')} colour="#1565C0" onPress={download} />
            <Button text={t('NO_TEXT')} colour="#B54708" onPress={onClose} />
          </View>
        </>
      ) : (
        <>
          <View style={styles.date}>
            <Icon name="calendar" size={18} />
            <Text style={styles.day}>{dayOf(news)}</Text>
          </View>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
            <Text style={styles.text}>{wordsOf(news.news_content)}</Text>
          </ScrollView>
          {!!file && (
            <View style={styles.bar}>
              <Button text={t('DOWNLOAD_BUTTON')} colour={theme.accent} icon onPress={() => setAsking(true)} />
            </View>
          )}
        </>
      )}
    </Popup>
  );
}

interface ButtonProps {
  text: string;
  colour: string;
  /** Draws the sign of a download before the text, both dark. */
  icon?: boolean;
  onPress: () => void;
}

/**
 * `icon` changes two things at once: it adds the sign and turns the white label to `theme.main`.
 * The pressed style stands last so that it applies over both colours.
 */
const Button = ({ text, colour, icon, onPress }: ButtonProps) => (
  <Pressable
    onPress={onPress}
    role="button"
    style={({ pressed }) => [styles.button, { backgroundColor: colour }, pressed && styles.pressed]}
  >
    {icon && <Icon name="download" size={18} />}
    <Text style={[styles.label, icon && { color: theme.main }]}>{text}</Text>
  </Pressable>
);

/**
 * With `flexShrink: 1` and `flexGrow: 0` a short text takes only its own height, while a long one
 * gives way and scrolls, which keeps the download bar in view.
 */
const styles = StyleSheet.create({
  question: { marginVertical: 24, marginHorizontal: 12, color: theme.text, fontSize: 16, textAlign: 'center' },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  day: { color: theme.faint, fontSize: 14 },
  scroll: { flexShrink: 1, flexGrow: 0 },
  body: { padding: 14 },
  text: { color: theme.text, fontSize: 15, lineHeight: 22 },
  bar: { flexDirection: 'row', gap: 12, padding: 12, borderTopWidth: 1, borderTopColor: theme.line },
  button: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 22,
  },
  pressed: { opacity: 0.7 },
  label: { color: 'white', fontSize: 15, fontWeight: '600' },
});
