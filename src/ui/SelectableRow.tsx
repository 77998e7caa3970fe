/*
 * Draws one choice as a checkbox row that holds no state: the caller passes `isSelected` in and
 * has to change it when `onClick` fires.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { About } from '@/core/choices';
import { Icon } from './Icon';
import { Person } from './Person';
import { theme } from './theme';

interface Props {
  /**
   * Also the start of what a screen reader says: "Ann" with the detail "5B" is read as "Ann, 5B".
   */
  text: string;
  /** Beside the name of a person. */
  about?: About;
  isSelected: boolean;
  onClick: () => void;
}

export const ROW_HEIGHT = { plain: 44, person: 52 };

/** A row that can be ticked. */
export const SelectableRow = ({ text, about, isSelected, onClick }: Props) => (
  <Pressable
    onPress={onClick}
    role="checkbox"
    aria-checked={isSelected}
    aria-label={about?.detail ? `${text}, ${about.detail}` : text}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    {about ? <Person name={text} {...about} /> : <Text style={styles.text}>{text}</Text>}
    <View style={styles.box}>{isSelected && <Icon name="check" size={18} color="#51A4F8" />}</View>
  </Pressable>
);

/**
 * The box is 20 wide with or without its tick, so ticking moves nothing; its border takes 1 on
 * each side, which leaves 18 for the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: ROW_HEIGHT.plain, paddingHorizontal: 12, gap: 12 },
  pressed: { opacity: 0.8 },
  text: { flex: 1, color: 'black', fontSize: 14, fontWeight: '500' },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.main,
    borderRadius: 2,
  },
});
