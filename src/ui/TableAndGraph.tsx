/*
 * Shows one of two views handed in by the caller: a press on a heading stores its position, which
 * then picks the view and marks the heading.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { theme } from './theme';

interface Props {
  table: ReactNode;
  graph: ReactNode;
}

/** What a report found, under two headings. Both grow downwards with their page; only a tap changes between them. */
export function TableAndGraph({ table, graph }: Props) {
  // Position among the headings: 0 is falsy and gives the table, 1 the graph. Only the chosen one
  // is rendered, so views of different types lose their own state at each change.
  const [shown, setShown] = useState(0);
  return (
    <View>
      <View role="tablist" style={styles.headings}>
        {[t('DATA_VIEW'), t('GRAPH_VIEW')].map((heading, at) => (
          <Pressable
            key={at}
            role="tab"
            aria-selected={at === shown}
            style={[styles.heading, at === shown && styles.underlined]}
            onPress={() => setShown(at)}
          >
            <Text style={[styles.text, at === shown && styles.chosen]}>{heading}</Text>
          </Pressable>
        ))}
      </View>
      {shown ? graph : table}
    </View>
  );
}

/**
 * A heading has a transparent border of 3 from the start; choosing it only changes the colour, so
 * its text doesn't jump.
 */
const styles = StyleSheet.create({
  headings: { flexDirection: 'row', marginTop: 10, backgroundColor: theme.main },
  heading: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 8,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  underlined: { borderBottomColor: theme.accent },
  text: { color: 'white', fontSize: 14, textAlign: 'center' },
  chosen: { color: theme.accent, fontWeight: '600' },
});
