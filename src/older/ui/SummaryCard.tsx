import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { type OlderTextKey, t } from '../texts';

interface Props {
  title: OlderTextKey;
  colour: string;
  /** What the figures would be, and where a press on one leads. */
  lines: [label: OlderTextKey, onPress?: () => void][];
  /** Where a press anywhere on the card leads. */
  onPress?: () => void;
}

/** A card for figures that the server doesn't tell yet. What leads on has an arrow. */
export const SummaryCard = ({ title, colour, lines, onPress }: Props) => (
  <Part onPress={onPress} style={styles.card}>
    <View style={[styles.head, { backgroundColor: colour }]}>
      <Text style={styles.title}>{t(title)}</Text>
      {onPress && <Icon name="chevron-right" color="black" />}
    </View>
    {lines.map(([label, open]) => (
      <Part key={label} onPress={open} style={styles.line}>
        <Text style={styles.label}>{t(label)}</Text>
        <Text style={styles.figure}>–</Text>
        {open && <Icon name="chevron-right" size={18} />}
      </Part>
    ))}
  </Part>
);

/** A part of the card, which may be pressed. */
const Part = ({ onPress, style, children }: Pick<Props, 'onPress'> & { style: ViewStyle; children: ReactNode }) =>
  onPress ? (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [style, pressed && styles.pressed]}>
      {children}
    </Pressable>
  ) : (
    <View style={style}>{children}</View>
  );

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 10, borderWidth: 1, borderColor: theme.line, backgroundColor: theme.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  title: { flex: 1, color: 'black', fontSize: 18, fontWeight: '600' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: theme.line,
  },
  pressed: { opacity: 0.7 },
  label: { flex: 1, color: theme.text, fontSize: 15 },
  figure: { color: theme.faint, fontSize: 15 },
});
