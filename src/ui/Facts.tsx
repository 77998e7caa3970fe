import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { goingOn, type TextKey, t } from '@/i18n';
import { partingAtSlash } from './textWidth';
import { theme } from './theme';
import { useScreen } from './useScreen';

type Value = string | number | null | undefined;

/** A label and its value, each in a column of its own. What is missing shows as "-". */
export const Fact = ({ label, value, colour }: { label: string; value: Value; colour?: string }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{partingAtSlash(goingOn(label))}</Text>
    <Text style={styles.colon}>:</Text>
    <Text style={[styles.value, colour !== undefined && { color: colour }]}>{String(value ?? '').trim() || '-'}</Text>
  </View>
);

interface FactTextProps {
  label: string;
  value: string;
  /** How many lines it may take; as many as it needs unless given. */
  lines?: number;
  style?: StyleProp<TextStyle>;
}

/**
 * A label and a value that run on as one text. Each keeps its own direction, and the label its place at the left, also
 * where one is written from right to left: `dir`, which the types lack, says so to a browser.
 */
export function FactText({ label, value, lines, style }: FactTextProps) {
  const { scale } = useScreen();
  return (
    <Text {...{ dir: 'ltr' }} numberOfLines={lines} style={[styles.run, { fontSize: scale(13) }, style]}>
      <Text {...{ dir: 'auto' }} style={styles.lead}>
        {goingOn(label)}
      </Text>
      <Text style={styles.lead}>{' : '}</Text>
      <Text {...{ dir: 'auto' }}>{value}</Text>
    </Text>
  );
}

/** From top to bottom. A value that is good or bad news has the colour for it. */
export type CardLines = [label: TextKey, value: Value, colour?: string][];

interface Props {
  title?: string;
  /** Stands over the lines, as the photograph of the one whom they are about. */
  head?: ReactNode;
  lines?: CardLines;
  onPress?: () => void;
  /** What stands at the left edge, before the lines. */
  before?: ReactNode;
  /** What stands at the right edge, beside the lines. */
  beside?: ReactNode;
  /** What stands under the lines. */
  children?: ReactNode;
}

/** What there is to know of one thing, line by line, on a card. */
export function FactCard({ title, head, lines = [], onPress, before, beside, children }: Props) {
  const words = (
    <>
      {title && (
        <Text style={styles.title} role="heading">
          {title}
        </Text>
      )}
      {head}
      {lines.map(([label, value, colour]) => (
        <Fact key={label} label={t(label)} value={value} colour={colour} />
      ))}
    </>
  );
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {before}
        {onPress ? (
          <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.words, pressed && styles.pressed]}>
            {words}
          </Pressable>
        ) : (
          <View style={styles.words}>{words}</View>
        )}
        {beside}
      </View>
      {children}
    </View>
  );
}

const text = { fontSize: 14 } as const;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', paddingVertical: 3 },
  // Wide enough for the longest usual word, so that the values stand under each other on the smallest phone too.
  label: { ...text, flex: 1, minWidth: 130, color: theme.main, fontWeight: '600' },
  colon: { ...text, width: 16, textAlign: 'center', color: theme.main },
  // A long word breaks at the edge of the card.
  value: { ...text, flex: 1.6, minWidth: 0, color: theme.text, fontWeight: '500' },
  run: { ...text, color: theme.text, fontWeight: '500', lineHeight: 22 },
  lead: { color: theme.main },
  card: {
    marginHorizontal: 12,
    marginVertical: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  pressed: { opacity: 0.6 },
  title: { ...text, marginBottom: 6, color: theme.main, fontSize: 16, fontWeight: '700' },
});
