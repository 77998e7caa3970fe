/*
 * Draws one line of a profile card, with a colon between the title and a value that can scroll
 * sideways.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Marquee } from '@/ui/Marquee';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/** A title and its value. A value that is too long runs by. */
export function DetailRow({ detailTitle, detailname }: { detailTitle: string; detailname: string }) {
  const { scale } = useScreen();
  // Shared by title, colon and value, so that the three grow together with the screen.
  const size = { fontSize: scale(14) };
  return (
    <View style={[styles.row, { minHeight: scale(50) }]}>
      <Text style={[styles.title, size]}>{detailTitle}</Text>
      <Text style={[styles.colon, size]}>:</Text>
      <Marquee text={detailname} style={[styles.value, size]} pass={2000} delay={500} rest={500} />
    </View>
  );
}

/**
 * Fixed shares for title and colon, 45% and 3%, keep the colons of rows of equal width in one
 * column.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 1,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  title: { width: '45%', color: theme.faint, fontWeight: '500' },
  colon: { width: '3%', color: 'black' },
  value: { color: theme.main, fontWeight: '500' },
});
