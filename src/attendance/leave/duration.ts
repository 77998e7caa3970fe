import { dateWithin } from '@/i18n/dateText';
import type { Period } from './days';

/** The first and the last day of a leave as one text. It runs from the left, also where its months don't. */
export function duration({ from_date, to_date }: Period, pattern: string, between: string) {
  const text = [from_date, to_date].map((date) => dateWithin(date, pattern)).join(between);
  return text.includes('\u2068') ? `\u200E${text}` : text;
}
