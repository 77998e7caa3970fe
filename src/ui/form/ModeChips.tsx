/*
 * Draws a wrapping row of chips and keeps no choice itself: a press only reports its mode to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { ChipButton } from '../ChipButton';

interface Props<Mode> {
  /**
   * The text doubles as React key, so no two modes may share one.
   */
  modes: [mode: Mode, text: string][];
  mode: Mode;
  onChange: (mode: Mode) => void;
}

/** Says which of its kinds of entry a form is for. */
export const ModeChips = <Mode,>({ modes, mode, onChange }: Props<Mode>) => (
  <View style={styles.modes} role="radiogroup">
    {modes.map(([one, text]) => (
      <ChipButton key={text} ButtonName={text} isBordered={one !== mode} isRounded onPress={() => onChange(one)} />
    ))}
  </View>
);

const styles = StyleSheet.create({ modes: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginVertical: 8 } });
