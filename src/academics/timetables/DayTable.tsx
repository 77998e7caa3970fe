import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { LectureSlotRecord, TimetableDayRecord } from '@/core/timetable';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { Dropdown } from '@/ui/form/Dropdown';
import { MessageView } from '@/ui/status';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/** On a tablet the four columns stay within one look. */
const WIDEST = 640;

interface PickerProps {
  days: TimetableDayRecord[];
  shown?: TimetableDayRecord;
  /** Today's name. */
  today: string;
  onPick: (day: TimetableDayRecord) => void;
}

export function TimetableDayPicker({ days, shown, today, onPick }: PickerProps) {
  const { scale } = useScreen();
  return (
    <View style={styles.picker}>
      <Dropdown
        options={days.length ? days : undefined} // the page under it says that there are none
        label={({ day }) => day}
        value={shown}
        renderButtonText={({ day }) => <Text style={[styles.day, { fontSize: scale(16) }]}>{day}</Text>}
        onSelect={(_, day) => onPick(day)}
        disabled={!days.length}
        borderColor={theme.main}
        {...(iOS ? { defaultValue: today } : { defaultValue: t('SELECT_DAY'), onClear: () => {}, rowsShown: 8 })}
      />
    </View>
  );
}

interface TableProps {
  slots: LectureSlotRecord[];
  /** What stands in place of a day without slots. */
  Message: string;
  /** Also shows what part of the class learns meanwhile. */
  optional: boolean;
  /** Cells without a text stay empty, and the head stands there before a day is chosen. */
  plain?: boolean;
}

export function LectureSlotTable({ slots, Message, optional, plain }: TableProps) {
  const { scale } = useScreen();
  if (!slots.length && (Message || !plain)) return <MessageView Message={Message} />;
  const small = { fontSize: scale(12) };
  const titles = [t('TIME_TEXT'), t('LECTURE_NAME_TEXT'), t('FILTER_SUBJECT_TEXT'), t('LISTITEM_TEACHERNAME_TEXT')];
  return (
    <ScrollView>
      <View role="table" style={styles.table}>
        <View role="row" style={[styles.row, styles.head]}>
          {titles.map((title, column) => (
            <View key={column} role="columnheader" style={styles.cell}>
              <Text style={[styles.title, small]}>{title}</Text>
            </View>
          ))}
        </View>
        {slots.map((slot, at) => {
          const pause = isBreak(slot);
          // The largest type that leaves "Environmental" in one piece.
          const subject = [styles.subject, { fontSize: scale(12.5) }];
          return (
            <View
              key={at}
              role="row"
              style={[styles.row, { minHeight: scale(optional && iOS ? 70 : 50) }, pause && styles.break]}
            >
              {cellsOf(slot, optional, plain).map((text, column) => (
                <View key={column} role="cell" style={styles.cell}>
                  <Text
                    style={[
                      styles.text,
                      small,
                      column === TIME && balanced,
                      column === SUBJECT && subject,
                      pause && styles.faint,
                    ]}
                    numberOfLines={column === TIME ? 2 : undefined}
                    textBreakStrategy="balanced"
                  >
                    {text}
                  </Text>
                </View>
              ))}
            </View>
          );
        })}
      </View>
    </ScrollView>
  );
}

/** The columns that look different. */
const TIME = 0;
const SUBJECT = 2;
/** Breaks "08:00 AM - 08:45 AM" in its middle; a browser's own word for it, which the types lack. */
const balanced: object = { textWrap: 'balance' };
const isBreak = ({ subject_name }: LectureSlotRecord) => subject_name == null;

/** Time, lecture, subject and teacher. */
function cellsOf(slot: LectureSlotRecord, optional: boolean, plain?: boolean) {
  const { lec_duretion, lecture, subject_name, teacher_name, optional_subject_name, optional_teacher_name } = slot;
  const pause = t('BREAK_TEXT');
  if (isBreak(slot)) return [lec_duretion, pause, pause, pause];
  if (plain) return [lec_duretion, lecture, subject_name, teacher_name];
  const or = (other?: string | null) => (optional && optional_subject_name && other ? `\nor\n${other}` : '');
  return [
    lec_duretion,
    lecture,
    (subject_name || pause) + or(optional_subject_name),
    (teacher_name === '' ? 'Free' : (teacher_name ?? '')) + or(optional_teacher_name),
  ];
}

const styles = StyleSheet.create({
  picker: { width: '100%', maxWidth: WIDEST, alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 4 },
  day: { color: theme.main, fontWeight: '700' },
  // As wide as the phone: a word of a subject is to stay whole.
  table: { width: '100%', maxWidth: WIDEST, alignSelf: 'center', backgroundColor: theme.card },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: theme.line },
  head: { minHeight: 44, backgroundColor: theme.main },
  break: { backgroundColor: theme.page },
  cell: { flex: 1, justifyContent: 'center', paddingHorizontal: 1, paddingVertical: 4 },
  title: { color: 'white', fontWeight: '600', textAlign: 'center' },
  text: { color: theme.text, textAlign: 'center' },
  subject: { color: theme.main, fontWeight: '700' },
  faint: { color: theme.faint, fontWeight: '400' },
});
