/*
 * Lays out coloured buttons in a row that wraps onto further lines when they don't fit, and hands
 * a press to the onPress of the button concerned.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

interface CardButton {
  /**
   * Also the React key, so two buttons in a row must not share a text.
   */
  text: string;
  colour: string;
  onPress: () => void;
}

/** What can be done with the record on a card. Long words get a line of their own. */
export const ButtonRow = ({ buttons }: { buttons: CardButton[] }) => (
  <View style={styles.row}>
    {buttons.map(({ text, colour, onPress }) => (
      <Pressable
        key={text}
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, { backgroundColor: colour }, pressed && styles.pressed]}
      >
        <Text style={styles.text}>{text}</Text>
      </Pressable>
    ))}
  </View>
);

/**
 * flexGrow shares out the width left over on a line, so a button alone on its line fills it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  button: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 6,
  },
  pressed: { opacity: 0.7 },
  text: { color: 'white', fontSize: 14, fontWeight: '600' },
});
