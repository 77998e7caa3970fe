import dayjs from 'dayjs';
import type { Id } from '@/core/login';
import { knownDate } from '@/i18n/knownDate';

type Text = string | number | null;

/** A title of the library, and how many copies there are. */
export interface BookRecord {
  id: Id;
  title: string;
  author?: Text;
  publisher?: Text;
  edition?: Text;
  language?: Text;
  no_of_books?: Text;
  issued?: Text;
  lost?: Text;
  available?: Text;
}

/** A copy that somebody has borrowed. */
export interface BookIssueRecord {
  book_issue_date?: string | null;
  due_date?: string | null;
  BookRef?: { title?: string } | null;
  AddBooksItemRef?: { book_no?: Text; status?: Text } | null;
  StudentRef?: { first_name?: string; last_name?: string } | null;
  ShiftRef?: { shift_name?: string } | null;
}

/** The days for which a book is lent, counted in hours; undefined where a date is missing. */
export function overdueDays({ book_issue_date, due_date }: BookIssueRecord) {
  const days = dayjs(knownDate(due_date)).valueOf() - dayjs(knownDate(book_issue_date)).valueOf();
  return Number.isNaN(days) ? undefined : days / 86_400_000;
}
