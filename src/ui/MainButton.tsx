import { Pressable, StyleSheet, Text } from 'react-native';
import { theme } from './theme';

interface Props {
  text: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The button of a part that isn't a whole form: a search over a list, an entry in a popup. */
export const MainButton = ({ text, onPress, disabled }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    disabled={disabled}
    style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faint]}
  >
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    marginVertical: 6,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: theme.main,
  },
  faint: { opacity: 0.7 },
  text: { color: 'white', fontSize: 15, fontWeight: '600', textAlign: 'center' },
});
