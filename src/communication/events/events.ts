import dayjs from 'dayjs';
import { calendarDay } from '@/core/dates';
import { knownDate } from '@/i18n/knownDate';

/** A holiday or an event of the school. */
export interface EventRecord {
  event_name: string;
  start_date?: string;
  end_date?: string;
  event_description?: string | null;
  incharge_name?: string | null;
  /** A holiday has no type. */
  EventTypeRef?: { event_type_name: string } | null;
  /** Whom it is for. */
  EventForRef?: { event_for_name: string } | null;
}

/** The day of an entry of the calendar; one that doesn't say it has none. */
export const dayOf = (date: string | null | undefined) => dayjs(knownDate(calendarDay(date)));
