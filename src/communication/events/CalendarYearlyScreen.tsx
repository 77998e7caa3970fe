/*
 * Shows one month's entries from the CalendarData it is handed, as a scrolling list of cards below
 * a month picker. It asks the server for no entries itself: the chosen month is the only state
 * kept here, and the filtered and sorted list is worked out again from it on each render. The
 * filter and the card both read an entry's date through dayOf, so the month that selects an entry
 * is also the month printed on its card.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { CalendarEventRecord } from '@/core/launchParams';
import { useToday } from '@/core/useToday';
import { dateText } from '@/i18n/dateText';
import { Dropdown } from '@/ui/form/Dropdown';
import { theme } from '@/ui/theme';
import { dayOf } from './events';

/**
 * Months count from 0, as in JavaScript dates and dayjs: 0 is January, 11 is December.
 */
const MONTHS = Array.from({ length: 12 }, (_, month) => month);
/**
 * Year and day only complete the date. Day 1 exists in every month, so the date can't roll over
 * into the next one.
 */
const nameOf = (month: number) => dateText(new Date(2000, month, 1), 'MMMM');

/** The events of one month, whatever their year, from the earliest on. */
export function CalendarYearlyScreen({ CalendarData }: { CalendarData: CalendarEventRecord[] }) {
  const today = useToday();
  // Until a month is picked the state is undefined and the default follows today: '03' in the
  // string gives 3 - 1 = 2, which is March.
  const [month = Number(today.slice(5, 7)) - 1, setMonth] = useState<number>();
  // filter makes a new array, so the sort, which works in place, leaves the caller's CalendarData
  // in its order.
  const events = CalendarData.filter(({ start }) => dayOf(start).month() === month).sort(
    (one, other) => dayOf(one.start).valueOf() - dayOf(other.start).valueOf(),
  );
  return (
    <View style={styles.page}>
      <View style={styles.picker}>
        <Dropdown
          options={MONTHS}
          defaultValue={nameOf(month)}
          value={month}
          label={nameOf}
          onSelect={(_, chosen) => setMonth(chosen)}
        />
      </View>
      <FlatList
        data={events}
        keyExtractor={(_, at) => String(at)}
        renderItem={({ item }) => <CalendarCard event={item} />}
      />
    </View>
  );
}

/**
 * The band names the year as well, because the list may hold the same month of several years.
 */
function CalendarCard({ event }: { event: CalendarEventRecord }) {
  const start = dayOf(event.start);
  return (
    <View style={styles.card}>
      <Text style={styles.band}>{dateText(start, 'MMMM YYYY')}</Text>
      <View style={styles.row}>
        <View style={styles.day}>
          <Text style={styles.number}>{start.format('DD')}</Text>
          <Text style={styles.weekday}>{dateText(start, 'ddd')}</Text>
        </View>
        <Text style={styles.title} numberOfLines={3}>
          {event.title}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center' },
  picker: { padding: 12 },
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: theme.card,
    boxShadow: '0 1px 4px rgba(0,0,0,0.2)',
  },
  band: {
    paddingVertical: 6,
    backgroundColor: theme.danger,
    color: 'white',
    fontSize: 15,
    fontWeight: '600',
    textAlign: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  day: { minWidth: 72, alignItems: 'center', padding: 10, backgroundColor: theme.main },
  number: { color: 'white', fontSize: 24, fontWeight: '700' },
  weekday: { color: 'white', fontSize: 13 },
  title: { flex: 1, paddingVertical: 8, paddingRight: 12, color: theme.text, fontSize: 16 },
});
