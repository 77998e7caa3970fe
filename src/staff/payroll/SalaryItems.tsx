/*
 * Shows a heading that opens and closes the list of a salary's components, one line each with the
 * monthly amount. The lines are made only while it is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { recordsIn } from '@/core/records';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import type { SalarySlipRecord } from '../payslips/payslips';

/** What a salary is made of, which opens under its heading. */
export function SalaryItems({ slip }: { slip: SalarySlipRecord }) {
  // Held by each instance, so with many slips on a page one opens without the others. All start
  // closed.
  const [open, setOpen] = useState(false);
  // A missing name or amount is written as a dash: an item with neither reads "---". Items are
  // keyed by their place, as they carry no id here.
  return (
    <View>
      <Pressable role="button" aria-expanded={open} onPress={() => setOpen(!open)} style={styles.header}>
        <Text style={styles.text}>Select Category</Text>
        <Icon name={open ? 'chevron-down' : 'chevron-right'} />
      </Pressable>
      {open &&
        recordsIn(slip.EmployeeSalaryRef?.EmployeeSalaryItemsRef).map(({ SalaryComponentRef, monthly_amount }, at) => (
          <Text
            key={at}
            style={styles.item}
          >{`${SalaryComponentRef?.salary_name ?? '-'}-${monthly_amount ?? '-'}`}</Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 12,
    backgroundColor: theme.page,
  },
  text: { color: theme.main, fontSize: 14, fontWeight: '600' },
  item: { padding: 12, backgroundColor: theme.line, color: theme.text, fontSize: 14 },
});
