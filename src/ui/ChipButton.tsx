/*
 * Draws one choice of a group as a chip with the role of a radio button. It keeps no record of the
 * choice: the parent says through isBordered whether it is made, and must change that itself after
 * onPress.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface Props {
  ButtonName: string;
  /** An outline: a choice that isn't made. */
  isBordered?: boolean;
  /** Fully rounded ends: the choice that is. */
  isRounded?: boolean;
  onPress: () => void;
}

/**
 * isBordered alone decides aria-checked and the colours; isRounded changes just the corners. With
 * neither given, the chip counts as chosen.
 */
export function ChipButton({ ButtonName, isBordered, isRounded, onPress }: Props) {
  const { type } = useScreen();
  return (
    <Pressable
      onPress={onPress}
      role="radio"
      aria-checked={!isBordered}
      aria-label={ButtonName}
      style={({ pressed }) => [
        styles.chip,
        isRounded && styles.rounded,
        isBordered && styles.outlined,
        pressed && styles.pressed,
      ]}
    >
      <Text style={{ fontSize: type(3.4), color: isBordered ? theme.main : 'white', fontWeight: '500' }}>
        {ButtonName}
      </Text>
    </Pressable>
  );
}

/**
 * Later styles win, so outlined turns the fill white. The border is there in both states, so the
 * chip doesn't change size with the choice.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 40,
    maxWidth: '100%', // a long name takes a second line
    justifyContent: 'center',
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: theme.main,
    backgroundColor: theme.main,
  },
  rounded: { borderRadius: 50 },
  outlined: { backgroundColor: 'white' },
  pressed: { opacity: 0.7 },
});
