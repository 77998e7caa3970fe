/*
 * Draws one receipt as a card: a coloured band with its status, then its lines, then its buttons.
 * It keeps no state and knows nothing of the kind of fees, as the caller hands it finished values
 * and callbacks. An empty status shows as "-", and without buttons their row is left out
 * altogether.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { MainButton } from '@/ui/MainButton';
import { theme } from '@/ui/theme';

/**
 * The label is also the React key of its line, so a card can't hold the same label twice.
 */
export type ReceiptLine = [label: TextKey, value: string | number | null | undefined];

/**
 * The text of a button is its key as well, so the buttons of one card need different texts.
 */
interface Props {
  status: string | undefined;
  lines: ReceiptLine[];
  buttons: [text: TextKey, onPress: () => void][];
}

/** One receipt: how it stands, what it says line by line, and what can be done with it. */
export const ReceiptCard = ({ status, lines, buttons }: Props) => (
  <View style={styles.card}>
    <View style={styles.band}>
      <Text style={styles.words}>{t('FEE_Status_TEXT')}</Text>
      <Text style={[styles.words, styles.status]}>{status || '-'}</Text>
    </View>
    <View style={styles.body}>
      {lines.map(([label, value]) => (
        <Fact key={label} label={t(label)} value={value} />
      ))}
      {buttons.length > 0 && (
        <View style={styles.buttons}>
          {buttons.map(([text, onPress]) => (
            <View key={text} style={styles.button}>
              <MainButton text={t(text)} onPress={onPress} />
            </View>
          ))}
        </View>
      )}
    </View>
  </View>
);

/**
 * `overflow: 'hidden'` clips the band to the card's rounded corners; without it the band's square
 * corners would stick out.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginVertical: 6,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
    overflow: 'hidden',
  },
  band: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: theme.main,
  },
  words: { flexShrink: 1, color: 'white', fontSize: 14, fontWeight: '600' },
  status: { textAlign: 'right' },
  body: { padding: 12 },
  // As many side by side as have room for their words.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, marginTop: 4 },
  button: { flexGrow: 1, flexBasis: 'auto', maxWidth: '100%' },
});
