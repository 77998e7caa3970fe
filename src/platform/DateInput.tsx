import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { Button, Modal, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** How a value of each kind is written. */
const FORMATS = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DDTHH:mm' };

export interface DateInputProps {
  mode: keyof typeof FORMATS;
  /** "YYYY-MM-DD", "HH:mm", or both with a "T" between them; "" for none. */
  date: string;
  min?: string;
  max?: string;
  label: string;
  /** Android's dial has twelve hours. */
  twelveHours?: boolean;
  onDateChange: (date: string) => void;
  /** What the field looks like. */
  children: ReactNode;
}

/** A field that opens the system's picker of a day, a time or both. Android has no picker of both: two follow each other. */
export function DateInput({ mode, date, min, max, label, twelveHours, onDateChange, children }: DateInputProps) {
  const [draft, setDraft] = useState<Date | null>(null);
  const { left, right } = useSafeAreaInsets(); // an iPhone held sideways has its camera there
  const toDate = (text: string) => dayjs(mode === 'time' ? `2000-01-01T${text}` : text).toDate();
  const bounds = { minimumDate: min ? toDate(min) : undefined, maximumDate: max ? toDate(max) : undefined };
  const take = (value: Date) => {
    const text = dayjs(value).format(FORMATS[mode]);
    // A picker of times knows no earliest day: what is out of bounds becomes the nearest within.
    onDateChange(min && text < min ? min : max && text > max ? max : text);
  };

  const ask = (part: 'date' | 'time', value: Date, then: (picked: Date) => void) =>
    DateTimePickerAndroid.open({
      ...bounds,
      mode: part,
      value,
      is24Hour: !twelveHours,
      positiveButton: { label: 'Confirm' },
      negativeButton: { label: 'Cancel' },
      onValueChange: (_event, picked) => then(picked),
    });
  const open = () => {
    const value = date ? toDate(date) : new Date();
    if (Platform.OS === 'ios') setDraft(value);
    else if (mode === 'datetime') ask('date', value, (day) => ask('time', day, take));
    else ask(mode, value, take);
  };
  const close = () => setDraft(null);

  return (
    <>
      <Pressable onPress={open} role="button" aria-label={label} accessibilityValue={{ text: date }}>
        {children}
      </Pressable>
      <Modal
        transparent
        visible={!!draft}
        animationType="slide"
        onRequestClose={close}
        supportedOrientations={['portrait', 'landscape']}
      >
        <Pressable style={styles.veil} onPress={close} aria-hidden />
        <View style={[styles.sheet, { paddingLeft: left, paddingRight: right }]}>
          <View style={styles.buttons}>
            <Button title="Cancel" onPress={close} />
            <Button
              title="Confirm"
              onPress={() => {
                close();
                if (draft) take(draft);
              }}
            />
          </View>
          {draft && (
            <DateTimePicker
              {...bounds}
              mode={mode}
              value={draft}
              display="spinner"
              onValueChange={(_event, picked) => setDraft(picked)}
            />
          )}
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0,0,0,0.4)' },
  sheet: { backgroundColor: 'white', alignItems: 'center', paddingBottom: 24 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between', padding: 8 },
});
