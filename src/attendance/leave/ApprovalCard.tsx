/*
 * Draws a card whose face can be pulled aside over a coloured ground with the words Approve and
 * Reject. One animated value holds the face's offset: the pull sets it, and the release either
 * puts it back to 0 or runs it out to the screen's width. `onPressApprove` is called at the end of
 * that run, not at the release.
 */
import { useState } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/core/login';
import { Fact } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

interface Props {
  /** From top to bottom. */
  lines: [label: string, value: string][];
  /**
   * Handed back unchanged to `onPressApprove`, so that the caller knows which application was
   * meant.
   */
  itemid: Id;
  onPressApprove: (itemid: Id) => void;
}

/**
 * An application that is approved by pulling it off to the right. Pulled to the left, or not far, it comes back. No
 * screen draws it at present.
 */
export function ApprovalCard({ lines, itemid, onPressApprove }: Props) {
  const { width } = useScreen();
  // Made once and kept in state: a new value on each render would put the face back to 0 in the
  // middle of a pull.
  const [aside] = useState(() => new Animated.Value(0));
  const comeBack = () => aside.setValue(0);
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 2 || Math.abs(dy) > 5,
    onPanResponderMove: (_, { dx }) => aside.setValue(dx),
    onPanResponderRelease: (_, { dx }) => {
      // On a screen 400 wide a pull of 200 still comes back and one of 201 approves. A pull to the
      // left has a negative `dx` and so ends here as well.
      if (dx <= width / 2) return comeBack();
      const away = { toValue: width, duration: 300, easing: Easing.inOut(Easing.ease), useNativeDriver: true };
      // `finished` is false when the run is cut short, as by a new pull that sets the value;
      // nothing is approved then.
      Animated.timing(aside, away).start(({ finished }) => finished && onPressApprove(itemid));
    },
    onPanResponderTerminate: comeBack,
  });
  return (
    <View style={styles.card}>
      <View style={styles.under} aria-hidden>
        <Text style={[styles.half, styles.approve]}>Approve</Text>
        <Text style={[styles.half, styles.reject]}>Reject</Text>
      </View>
      <Animated.View {...panHandlers} style={[styles.face, { transform: [{ translateX: aside }] }]}>
        {lines.map(([label, value]) => (
          <Fact key={label} label={label} value={value} />
        ))}
      </Animated.View>
    </View>
  );
}

/**
 * `under` lies behind the face and fills the card, so its halves show just where the face has
 * moved away; `overflow` cuts off the face as it leaves.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  under: { position: 'absolute', inset: 0, flexDirection: 'row' },
  half: { flex: 1, padding: 16, color: 'white', fontSize: 17, fontWeight: '700' },
  approve: { backgroundColor: 'rgb(0,166,98)', textAlign: 'left' },
  reject: { backgroundColor: 'rgb(242,65,60)', textAlign: 'right' },
  face: {
    padding: 12,
    backgroundColor: theme.card,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    ...({ touchAction: 'pan-y' } as object), // else a browser would take the pull for its way back
  },
});
