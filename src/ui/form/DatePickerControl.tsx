import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { DateInput } from '@/platform/DateInput';
import { Icon } from '../Icon';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box, Field } from './Field';

interface Props {
  /** The value, "" while there is none. */
  date: string;
  placeholder: string;
  onDateChange: (date: string) => void;
}

interface Bounds {
  /** The earliest and the latest day. Past days are out unless `min` says otherwise; null sets no bound. */
  min?: string | null;
  max?: string | null;
}

/** A day, as "YYYY-MM-DD". */
export const DatePickerControl = ({ min = dayjs().format('YYYY-MM-DD'), max, ...props }: Props & Bounds) => (
  <DateField {...props} mode="date" min={min ?? undefined} max={max ?? undefined} />
);

/** A time of day, as "HH:mm". */
export const TimePickerControl = (props: Props) => <DateField {...props} mode="time" />;

function DateField({ date, placeholder, ...input }: Props & { mode: 'date' | 'time'; min?: string; max?: string }) {
  const { scale } = useScreen();
  return (
    <Field>
      <DateInput {...input} date={date} label={placeholder}>
        <View style={styles.field}>
          <Icon name={input.mode === 'date' ? 'calendar' : 'clock'} size={18} />
          <Text style={[date ? styles.value : styles.placeholder, { fontSize: scale(date ? 13 : 12) }]}>
            {date || placeholder}
          </Text>
        </View>
      </DateInput>
    </Field>
  );
}

const styles = StyleSheet.create({
  field: { ...box, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  value: { color: '#154630' },
  placeholder: { color: theme.text },
});
