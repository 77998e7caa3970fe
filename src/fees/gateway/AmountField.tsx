/*
 * Draws a label with a numeric input beside it for one charge. It keeps no state: typed text goes
 * up through `onChange` and has to come back as `value`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CellInput } from '@/ui/Table';
import { theme } from '@/ui/theme';

/**
 * The amount stays text, so that a half-typed '12.' can stand; `totalOf` reads it as a number
 * later.
 */
interface Props {
  label: string;
  value: string;
  onChange: (amount: string) => void;
}

/** An amount that is added to a fee by hand. */
export const AmountField = ({ label, value, onChange }: Props) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.input}>
      <CellInput label={label} value={value} onChangeText={onChange} keyboardType="numeric" returnKeyType="done" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 6 },
  label: { flex: 1, color: theme.main, fontSize: 14, fontWeight: '600' },
  input: { width: 120, borderRadius: 6, backgroundColor: theme.card },
});
