/*
 * Draws one holiday or event as a row: a block with the start date, and beside it the name and the
 * facts. Name, description and start date are read from the record, while the texts in which the
 * lists differ come ready-made from the caller. The card keeps no state and asks for nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { calendarDay } from '@/core/dates';
import { t } from '@/i18n';
import { dateBubble } from '@/ui/dateBubble';
import { FactText } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import type { EventRecord } from './events';

interface Props {
  event: EventRecord;
  /** The line under its name. */
  about: string;
  /**
   * Without it the line is left out. A list that wants the line even when nothing is known passes
   * a '-'.
   */
  audience?: string;
  /**
   * Printed as it comes, so the caller decides on the date's format and on what stands there when
   * no end is known.
   */
  ends: string;
  /** The date of its first day stands behind the words, not before them. */
  dateLast?: boolean;
}

/** A holiday or an event, beside the date on which it begins. */
export function EventCard({ event, about, audience, ends, dateLast }: Props) {
  // The date is taken apart because each part has a style of its own, with the month as a coloured
  // band on top.
  const { day, month, year } = dateBubble(calendarDay(event.start_date));
  return (
    <View style={[styles.card, dateLast && styles.dateLast]}>
      <View style={styles.date}>
        <Text style={styles.month}>{month}</Text>
        <Text style={styles.day}>{day}</Text>
        <Text style={styles.year}>{year}</Text>
      </View>
      <View style={styles.words}>
        <Text style={styles.name}>{event.event_name}</Text>
        <Text style={styles.about}>{about}</Text>
        {audience && <Text style={styles.faint}>{audience}</Text>}
        <FactText label={t('END_DATE')} value={ends} />
        <FactText label={t('EVENT_DISCRIPTION')} value={event.event_description || '-'} />
      </View>
    </View>
  );
}

/**
 * dateLast only turns the row's direction, so the markup is the same for both lists. The date
 * block hides its overflow to clip the month's band to the rounded corners.
 */
const styles = StyleSheet.create({
  // However long the description is, the date stands beside the name.
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 14,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  dateLast: { flexDirection: 'row-reverse' },
  date: {
    width: 68,
    alignItems: 'center',
    paddingBottom: 6,
    borderWidth: 1,
    borderColor: '#AAB2BA',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  month: {
    width: '100%',
    paddingVertical: 3,
    backgroundColor: theme.danger,
    color: 'white',
    fontSize: 14,
    fontWeight: '600',
    textAlign: 'center',
  },
  day: { color: theme.text, fontSize: 26, fontWeight: '700' },
  year: { color: theme.faint, fontSize: 12 },
  words: { flex: 1, gap: 2 },
  name: { color: theme.main, fontSize: 16, fontWeight: '700' },
  about: { color: '#A84300', fontSize: 14, fontWeight: '500' },
  faint: { color: theme.faint, fontSize: 14 },
});
