import { StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { theme } from './theme';

interface Props {
  title: TextKey;
  /** What the count is called. */
  total?: TextKey;
  /** How many rows the list holds so far. */
  count?: number;
}

/** The band over a list: what it lists, and how much of it there is. A paged list takes it as its `head`. */
export const ListBand = ({ title, total, count }: Props) => (
  <View style={styles.band}>
    <Text style={styles.title} role="heading">
      {t(title)}
    </Text>
    {total && <Text style={styles.total}>{`${t(total)} (${count})`}</Text>}
  </View>
);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 14,
    paddingVertical: 10,
    backgroundColor: theme.main,
  },
  title: { flexShrink: 1, color: 'white', fontSize: 15, fontWeight: '700' },
  total: { flexShrink: 1, textAlign: 'right', color: 'white', fontSize: 14 },
});
