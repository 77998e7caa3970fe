import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { type OlderTextKey, t } from '../texts';

interface Props {
  title: OlderTextKey;
  colour: string;
  /** What the figures would be, and where a press on one leads. */
  lines: [label: OlderTextKey, onPress?: () => void][];
}

/** A card for figures that the server doesn't tell yet. */
export const SummaryCard = ({ title, colour, lines }: Props) => (
  <View style={styles.card}>
    <Text style={[styles.title, { backgroundColor: colour }]}>{t(title)}</Text>
    {lines.map(([label, onPress]) => {
      const line = (
        <>
          <Text style={styles.label}>{t(label)}</Text>
          <Text style={styles.figure}>–</Text>
          {onPress && <Icon name="chevron-right" size={18} />}
        </>
      );
      return onPress ? (
        <Pressable
          key={label}
          role="button"
          onPress={onPress}
          style={({ pressed }) => [styles.line, pressed && styles.pressed]}
        >
          {line}
        </Pressable>
      ) : (
        <View key={label} style={styles.line}>
          {line}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 10, borderWidth: 1, borderColor: theme.line, backgroundColor: theme.card },
  title: { padding: 14, color: 'black', fontSize: 18, fontWeight: '600' },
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
