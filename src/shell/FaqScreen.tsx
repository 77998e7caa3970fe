/*
 * Draws a fixed list of questions, each with its answer beneath, under a header whose left button
 * goes back. Nothing is loaded and no state is kept.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useScene } from '@/core/scenes';
import { t } from '@/i18n';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { theme } from '@/ui/theme';

/**
 * The question is the React key of its block, so a new entry needs a wording that no other has.
 */
const answers = [{ question: 'Android Push Notifications Issue -', answer: '' }];

/** Questions and answers about the client. No door leads here at present. */
export default function FaqScreen() {
  return (
    <View style={styles.page}>
      <ScreenHeader headerTitle={t('FAQ')} onLeftPress={useScene().back} />
      {answers.map(({ question, answer }) => (
        <View key={question}>
          <Text style={styles.question}>{question}</Text>
          <Text style={styles.answer}>{answer}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  question: { padding: 12, color: 'white', fontSize: 15, backgroundColor: theme.main },
  answer: { padding: 12, color: 'black', fontSize: 14, fontWeight: '500' },
});
