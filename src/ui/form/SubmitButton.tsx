/*
 * Draws the bar with a form's button and decides whether a press gets through. While idle is set,
 * Pressable drops it; otherwise formRests() is asked at that very moment, and onPressSubmit runs
 * only if the answer is falsy. Nothing is remembered here between presses.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { formRests } from '@/core/saving';
import { theme } from '../theme';
import { useScreen } from '../useScreen';

interface Props {
  ButtonText: string;
  onPressSubmit: () => void;
  /** There is nothing to submit yet: the button does nothing, and looks like it. */
  idle?: boolean;
}

/** The bar at the foot of a form. */
export function SubmitButton({ ButtonText, onPressSubmit, idle = false }: Props) {
  const { scale } = useScreen();
  return (
    <View style={styles.bar}>
      <Pressable
        onPress={() => formRests() || onPressSubmit()}
        role="button"
        disabled={idle}
        hitSlop={8}
        style={({ pressed }) => [styles.button, idle && styles.idle, pressed && styles.pressed]}
      >
        <Text style={[styles.text, { fontSize: scale(13) }]}>{ButtonText}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The button's height of 40 and a hitSlop of 8 above and below make 56 to touch, which stays
 * within the bar's 80.
 */
const styles = StyleSheet.create({
  bar: {
    height: 80,
    justifyContent: 'center',
    paddingHorizontal: 17.5,
    backgroundColor: theme.card,
    borderTopWidth: 1,
    borderTopColor: theme.line,
    boxShadow: '0 -2px 6px rgba(0,0,0,0.08)',
  },
  button: {
    height: 40,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
  },
  idle: { opacity: 0.5 },
  pressed: { opacity: 0.7 },
  text: { color: theme.main, fontWeight: '600' },
});
