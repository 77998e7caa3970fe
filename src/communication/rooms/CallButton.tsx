import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon, type IconName } from '@/ui/Icon';

/** The ground on which calls take place, and what stands out on it. */
export const DARK = '#313131';
const RED = '#FF7A73';

interface Props {
  icon: IconName;
  /** Stands under the icon. */
  text?: string;
  /** For people who hear the screen, where no text says what it does. */
  label?: string;
  red?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

/** A button of a call. */
export function CallButton({ icon, text, label, red, disabled, onPress }: Props) {
  const color = red ? RED : 'white';
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, text !== undefined && styles.wide, (pressed || disabled) && styles.faint]}
    >
      <Icon name={icon} size={24} color={color} />
      {text !== undefined && (
        <Text style={[styles.text, { color }]} numberOfLines={1}>
          {text}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  wide: { flex: 1, gap: 4, paddingVertical: 8 },
  faint: { opacity: 0.5 },
  text: { fontSize: 12 },
});
