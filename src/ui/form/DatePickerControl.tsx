import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { useToday } from '@/core/useToday';
import { DateInput, type DateInputProps } from '@/platform/DateInput';
import { Icon } from '../Icon';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box, Field } from './Field';

interface Props {
  /** The value, "" while there is none. */
  date: string;
  placeholder: string;
  /** The screen says itself, beside the field, what date it is. */
  labelled?: boolean;
  MandatorySign?: boolean;
  onDateChange: (date: string) => void;
}

interface Bounds {
  /** The earliest and the latest day. Past days are out unless `min` says otherwise; null sets no bound. */
  min?: string | null;
  max?: string | null;
}

/** A day, as "YYYY-MM-DD". */
export function DatePickerControl({ min, max, ...props }: Props & Bounds) {
  const today = useToday();
  return (
    <DateField {...props} mode="date" min={min === undefined ? today : (min ?? undefined)} max={max ?? undefined} />
  );
}

/** A time of day, as "HH:mm". */
export const TimePickerControl = (props: Props & Pick<DateInputProps, 'twelveHours'>) => (
  <DateField {...props} mode="time" />
);

/** A day and a time, as "YYYY-MM-DDTHH:mm". */
export const DayTimePickerControl = (props: Props & { min?: string }) => <DateField {...props} mode="datetime" />;

type FieldProps = Props & Pick<DateInputProps, 'mode' | 'min' | 'max' | 'twelveHours'>;

function DateField({ date, placeholder, labelled, MandatorySign, ...input }: FieldProps) {
  const { scale } = useScreen();
  return (
    <Field star={MandatorySign}>
      <DateInput {...input} date={date} label={placeholder}>
        <View style={styles.field}>
          <Icon name={input.mode === 'time' ? 'clock' : 'calendar'} size={18} />
          <View style={styles.words}>
            {(!date || !labelled) && (
              <Text style={[styles.label, date ? styles.small : { fontSize: scale(12) }]} numberOfLines={date ? 1 : 2}>
                {placeholder}
              </Text>
            )}
            {date !== '' && (
              <Text style={[styles.value, { fontSize: scale(13) }]}>
                {input.mode === 'datetime' ? dayjs(date).format('YYYY-MM-DD hh:mm A') : date}
              </Text>
            )}
          </View>
        </View>
      </DateInput>
    </Field>
  );
}

const styles = StyleSheet.create({
  field: { ...box, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  words: { flex: 1 },
  label: { color: theme.text },
  small: { color: theme.faint, fontSize: 11 },
  value: { color: '#154630' },
});
