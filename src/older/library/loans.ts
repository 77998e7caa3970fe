import dayjs from 'dayjs';
import { knownDate } from '@/i18n/knownDate';
import type { BookIssueRecord } from '@/library/books';

/** The days for which a book is lent, from date to date, whatever the hour; undefined where one is missing. */
export function loanDays({ book_issue_date, due_date }: BookIssueRecord) {
  const day = (date: string | null | undefined) => dayjs(knownDate(date?.slice(0, 10)));
  const days = Math.round(day(due_date).diff(day(book_issue_date), 'day', true));
  return Number.isNaN(days) ? undefined : days;
}
