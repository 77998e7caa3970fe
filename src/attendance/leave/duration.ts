import { dateText } from '@/i18n/dateText';
import type { Period } from './days';

const FROM_THE_RIGHT = /[\u0590-\u08FF]/;

/** The first and the last day of a leave as one text. */
export function duration({ from_date, to_date }: Period, pattern: string, between: string) {
  const dates = [from_date, to_date].map((date) => dateText(date, pattern));
  if (!dates.some((date) => FROM_THE_RIGHT.test(date))) return dates.join(between);
  // The whole runs from the left, and each date stands by itself: otherwise the later day lands beside the earlier month.
  return `\u200E${dates.map((date) => `\u2068${date}\u2069`).join(between)}`;
}
