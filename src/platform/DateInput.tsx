import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { Button, Modal, Platform, Pressable, StyleSheet, View } from 'react-native';

export interface DateInputProps {
  mode: 'date' | 'time';
  /** "YYYY-MM-DD" or "HH:mm", "" for none. */
  date: string;
  min?: string;
  max?: string;
  label: string;
  onDateChange: (date: string) => void;
  /** What the field looks like. */
  children: ReactNode;
}

/** A field that opens the system's picker of a day or a time. */
export function DateInput({ mode, date, min, max, label, onDateChange, children }: DateInputProps) {
  const [draft, setDraft] = useState<Date | null>(null);
  const toDate = (text: string) => dayjs(mode === 'date' ? text : `2000-01-01T${text}`).toDate();
  const take = (value: Date) => onDateChange(dayjs(value).format(mode === 'date' ? 'YYYY-MM-DD' : 'HH:mm'));
  const bounds = { minimumDate: min ? toDate(min) : undefined, maximumDate: max ? toDate(max) : undefined };

  const open = () => {
    const value = date ? toDate(date) : new Date();
    if (Platform.OS === 'ios') return setDraft(value);
    DateTimePickerAndroid.open({
      ...bounds,
      mode,
      value,
      is24Hour: true,
      positiveButton: { label: 'Confirm' },
      negativeButton: { label: 'Cancel' },
      onValueChange: (_event, picked) => take(picked),
    });
  };
  const close = () => setDraft(null);

  return (
    <>
      <Pressable onPress={open} role="button" aria-label={label} accessibilityValue={{ text: date }}>
        {children}
      </Pressable>
      <Modal transparent visible={!!draft} animationType="slide" onRequestClose={close}>
        <Pressable style={styles.veil} onPress={close} aria-hidden />
        <View style={styles.sheet}>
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
