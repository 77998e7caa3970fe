import dayjs from 'dayjs';
import { calendarDay } from '@/core/dates';
import type { CalendarEventRecord } from '@/core/launchParams';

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

/** When an entry of the calendar begins; one that doesn't say so begins on no day. */
export const startOf = ({ start }: CalendarEventRecord) => dayjs(calendarDay(start) ?? null);
