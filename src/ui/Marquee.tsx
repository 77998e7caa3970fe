import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

interface Props {
  text: string;
  style?: StyleProp<TextStyle>;
  /** Milliseconds: of one pass, before it starts, and at its end. */
  pass: number;
  delay: number;
  rest: number;
}

/** One line of text. When it is wider than its place it runs by, again and again; otherwise it stands still. */
export function Marquee({ text, style, pass, delay, rest }: Props) {
  const [place, setPlace] = useState(0);
  const [length, setLength] = useState(0);
  const [shift] = useState(() => new Animated.Value(0));
  const over = place && length > place ? length - place : 0;

  useEffect(() => {
    shift.setValue(0);
    if (!over) return;
    const back = { toValue: 0, duration: 0, useNativeDriver: true };
    const run = { toValue: -over, duration: pass, easing: Easing.linear, useNativeDriver: true };
    const running = Animated.loop(
      Animated.sequence([
        Animated.timing(shift, back), // a loop starts anew without drawing that
        Animated.delay(delay),
        Animated.timing(shift, run),
        Animated.delay(rest),
      ]),
    );
    running.start();
    return () => running.stop();
  }, [over, pass, delay, rest, shift]);

  return (
    <View style={styles.place} onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout.width)}>
      <View style={styles.strip}>
        <Animated.Text
          numberOfLines={1}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
          style={[style, { transform: [{ translateX: shift }] }]}
        >
          {text}
        </Animated.Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
  // Wide enough that no line has to be cut.
  strip: { width: 4000, flexDirection: 'row' },
});
