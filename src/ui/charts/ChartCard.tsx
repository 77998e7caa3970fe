/*
 * Frames whatever chart it is given as `children` in a bordered card, under a title that screen
 * readers meet as a heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { theme } from '../theme';

/** A chart under its title. */
export const ChartCard = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={styles.title} role="heading">
      {title}
    </Text>
    <View style={styles.body}>{children}</View>
  </View>
);

/**
 * `overflow: 'hidden'` cuts the title's coloured band to the card's round corners; without it the
 * band would stay square.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 10,
    borderRadius: 10,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.line,
    backgroundColor: theme.card,
  },
  title: {
    padding: 12,
    backgroundColor: theme.main,
    color: 'white',
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
  },
  body: { padding: 12, alignItems: 'center' },
});
