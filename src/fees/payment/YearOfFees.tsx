/*
 * Draws a line of figures and a bar for each fee head that `yearOf` gives. The bar is the paid
 * share in percent: 3000 of 12000 fills 25%, and 15000 of 12000 stops at 100%. Nothing paid of a
 * total of 0 gives NaN, which becomes an empty bar. Heads are keyed by position, which is enough
 * as they keep no state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { theme } from '@/ui/theme';
import { moneyText, type StudentFeeDetailsRecord, yearOf } from './feeSums';

interface Props {
  student: StudentFeeDetailsRecord;
  currency: string;
}

/** How much of the year's fees is paid, head by head. */
export const YearOfFees = ({ student, currency }: Props) =>
  yearOf(student).map(({ name, total, Paid_Amount, outstanding }, at) => (
    <View key={at} style={styles.head}>
      <View style={styles.line}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.name}>{moneyText(total, currency)}</Text>
      </View>
      <View style={styles.bar}>
        <View style={[styles.paid, { width: `${Math.min(100, (100 * Paid_Amount) / total || 0)}%` }]} />
      </View>
      <View style={styles.line}>
        <Text style={styles.amount}>{`${t('PAID')}: ${moneyText(Paid_Amount, currency)}`}</Text>
        <Text style={styles.amount}>{`${t('OUTSTANDING')}: ${moneyText(outstanding, currency)}`}</Text>
      </View>
    </View>
  ));

/**
 * `bar` hides what overflows so that the square fill follows its round ends; `paid` has to keep
 * the same height.
 */
const styles = StyleSheet.create({
  head: { marginVertical: 6, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  name: { flexShrink: 1, color: theme.main, fontSize: 15, fontWeight: '600' },
  bar: { height: 8, borderRadius: 4, backgroundColor: theme.line, overflow: 'hidden' },
  paid: { height: 8, backgroundColor: theme.success },
  amount: { color: theme.text, fontSize: 13 },
});
