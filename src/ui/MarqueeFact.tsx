import { StyleSheet, Text, View } from 'react-native';
import { Marquee } from './Marquee';
import { theme } from './theme';

interface Props {
  label: string;
  value?: string | number | null;
  /** Milliseconds of one pass. */
  pass: number;
}

/** A label and a value of one line, which runs by where it is too long. */
export const MarqueeFact = ({ label, value, pass }: Props) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.colon}>:</Text>
    <View style={styles.value}>
      <Marquee text={String(value ?? '').trim() || '-'} pass={pass} delay={1000} rest={1000} style={styles.text} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', paddingVertical: 8 },
  label: { flex: 1, color: theme.main, fontSize: 14, fontWeight: '600' },
  colon: { width: 16, color: theme.main, textAlign: 'center' },
  value: { flex: 1.5, minWidth: 0 },
  text: { color: theme.text, fontSize: 14, fontWeight: '500' },
});
