import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DAY } from '@/core/dates';
import type { CalendarEventRecord } from '@/core/launchParams';
import { useToday } from '@/core/useToday';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { Icon } from '@/ui/Icon';
import { type DayMark, MonthCalendar } from '@/ui/MonthCalendar';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { dayOf } from './events';

/** A month with its events in their colours. */
export function CalendarMonthlyScreen({ CalendarData }: { CalendarData: CalendarEventRecord[] }) {
  // Of several events that start on one day the last one shows.
  const marks = Object.fromEntries(
    CalendarData.map((event): [string, DayMark] => [
      dayOf(event.start).format(DAY),
      { colour: event.backgroundColor || theme.main, number: 'white', meaning: event.title },
    ]),
  );
  return <EventCalendar marks={marks} />;
}

interface Props {
  /** What there is on a day is its mark's meaning. */
  marks: Record<string, DayMark>;
  /** What is said under the name of an event. */
  remark?: string;
}

/** Months of events. A press on a day tells what there is. */
export function EventCalendar({ marks, remark }: Props) {
  const today = useToday();
  const [month = today.slice(0, 7), setMonth] = useState<string>();
  const [day, setDay] = useState<string>();
  const event = day && marks[day]?.meaning;
  const { width, height, tablet } = useScreen();
  // Under the calendar there is no room on a phone held sideways: what a press tells would stay unseen.
  const beside = !tablet && width > height;
  return (
    <ScrollView contentContainerStyle={[styles.page, beside && styles.beside]}>
      <View style={beside && styles.half}>
        <MonthCalendar
          month={month}
          marks={marks}
          todayColour="#0B5ED7"
          onDayPress={setDay}
          onMonthChange={(next) => {
            setMonth(next);
            setDay(undefined);
          }}
        />
      </View>
      <View aria-live="polite" style={beside && styles.half}>
        {day && (
          <View style={styles.card}>
            <Icon name="calendar" size={36} color={theme.danger} />
            <View style={styles.words}>
              <Text style={styles.day}>{dateText(day, 'DD MMMM YYYY')}</Text>
              <Text style={styles.event}>{event || t('CALENDAR_NO_EVENT_TEXT')}</Text>
              {event && remark && <Text style={styles.event}>{remark}</Text>}
            </View>
          </View>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
  beside: { maxWidth: 'auto', flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  words: { flex: 1, gap: 2 },
  day: { color: theme.text, fontSize: 16, fontWeight: '700' },
  event: { color: theme.text, fontSize: 15 },
});
