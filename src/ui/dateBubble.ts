/*
 * Splits a date into day, month and year for display; an invalid one gives "-" and two empty
 * texts.
 */
import dayjs from 'dayjs';
import { dateText } from '@/i18n/dateText';
import { knownDate } from '@/i18n/knownDate';

/** The three lines of a date bubble. */
export function dateBubble(date: string | undefined) {
  const at = dayjs(knownDate(date));
  if (!at.isValid()) return { day: '-', month: '', year: '' };
  return { day: at.format('DD'), month: dateText(at, 'MMM'), year: at.format('YYYY') };
}
