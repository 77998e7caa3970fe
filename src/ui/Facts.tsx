import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { theme } from './theme';

interface Line {
  label: string;
  /** "-" stands where it is missing. */
  value: string | number | null | undefined;
  /** How many lines the value may take: as many as it needs unless given. */
  lines?: number;
}

/** A label and its value, each in a column of its own. */
export const Fact = ({ label, value, lines }: Line) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.colon}>:</Text>
    <Text style={styles.value} numberOfLines={lines}>
      {value === '' || value == null ? '-' : value}
    </Text>
  </View>
);

interface Props {
  title?: string;
  facts: [label: string, value: Line['value'], lines?: number][];
  onPress?: () => void;
  /** What stands under the facts. */
  children?: ReactNode;
}

/** What there is to know of one thing, line by line, on a card. */
export function FactCard({ title, facts, onPress, children }: Props) {
  const lines = (
    <>
      {title && (
        <Text style={styles.title} role="heading">
          {title}
        </Text>
      )}
      {facts.map(([label, value, most], at) => (
        <Fact key={at} label={label} value={value} lines={most} />
      ))}
    </>
  );
  return (
    <View style={styles.card}>
      {onPress ? (
        <Pressable onPress={onPress} role="button" style={({ pressed }) => pressed && styles.pressed}>
          {lines}
        </Pressable>
      ) : (
        lines
      )}
      {children}
    </View>
  );
}

const text = { fontSize: 14, textAlign: 'left' } as const;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', paddingVertical: 3 },
  label: { ...text, flex: 1, color: theme.main, fontWeight: '600' },
  colon: { ...text, width: 16, textAlign: 'center', color: theme.main },
  value: { ...text, flex: 1.6, color: theme.text, fontWeight: '500' },
  card: {
    marginHorizontal: 12,
    marginVertical: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  pressed: { opacity: 0.6 },
  title: { ...text, marginBottom: 6, color: theme.main, fontSize: 16, fontWeight: '700' },
});
