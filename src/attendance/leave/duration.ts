import { dateText } from '@/i18n/dateText';
import type { Period } from './days';

/** The first and the last day of a leave as one text. */
export const duration = ({ from_date, to_date }: Period, pattern: string, between: string) =>
  [from_date, to_date].map((date) => dateText(date, pattern)).join(between);
