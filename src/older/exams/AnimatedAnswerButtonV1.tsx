import { useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { theme } from '@/ui/theme';

/** What each effect moves, and through which values, in even steps. */
const EFFECTS = new Map<string, [moves: string, through: number[] | string[]]>([
  ['bounce', ['translateY', [0, -24, 0, -12, 0]]],
  ['flash', ['opacity', [1, 0, 1, 0, 1]]],
  ['jello', ['skewX', ['0deg', '-12deg', '6deg', '-3deg', '0deg']]],
  ['pulse', ['scale', [1, 1.1, 1]]],
  ['rotate', ['rotate', ['0deg', '360deg']]],
  ['rubberBand', ['scaleX', [1, 1.25, 0.75, 1.15, 1]]],
  ['shake', ['translateX', [0, -10, 10, -10, 10, 0]]],
  ['swing', ['rotate', ['0deg', '15deg', '-10deg', '5deg', '0deg']]],
  ['tada', ['scale', [1, 0.9, 1.1, 1.1, 1]]],
  ['wobble', ['translateX', [0, -25, 20, -15, 10, 0]]],
]);

interface Props {
  text: string;
  /** How it moves when pressed; any other name leaves it still. */
  effect: string;
  _onPress: (chosen: boolean) => void;
}

/** An answer that is chosen by a press, and let go by the next one. No screen draws it at present. */
export function AnimatedAnswerButtonV1({ text, effect, _onPress }: Props) {
  const [chosen, setChosen] = useState(false);
  const [played] = useState(() => new Animated.Value(0));
  const press = () => {
    setChosen(!chosen);
    _onPress(!chosen);
    played.setValue(0);
    Animated.timing(played, { toValue: 1, duration: 800, useNativeDriver: true }).start();
  };
  const [moves, through] = EFFECTS.get(effect) ?? ['opacity', [1, 1]];
  const inputRange = through.map((_, at) => at / (through.length - 1));
  const value = played.interpolate({ inputRange, outputRange: through as number[] });
  return (
    <Pressable role="button" aria-pressed={chosen} onPress={press}>
      <Animated.Text
        style={[styles.text, moves === 'opacity' ? { opacity: value } : { transform: [{ [moves]: value }] as never }]}
      >
        {text}
      </Animated.Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  text: { padding: 12, color: theme.text, fontSize: 16, fontWeight: '700', textAlign: 'center' },
});
