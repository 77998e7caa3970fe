import dayjs from 'dayjs';

/** The first and the last day of a leave. */
export interface Period {
  from_date: string;
  to_date: string;
}

/** The days of a leave that is asked for, the last one included; one date alone is one day. */
export const leaveDays = ({ from_date, to_date }: Period) =>
  from_date && to_date ? dayjs(to_date).diff(from_date, 'day') + 1 : from_date || to_date ? 1 : 0;

/** How many days of a weekday, 0 for Sunday, lie between two dates, both included. */
export function weekdaysBetween(first: string, last: string, weekday: number) {
  const start = dayjs(first);
  const ahead = (7 + weekday - start.day()) % 7;
  const days = dayjs(last).diff(start, 'day');
  return ahead > days ? 0 : Math.floor((days - ahead) / 7) + 1;
}

/** What an approval says of a leave's days. The last one isn't counted among the lessons. */
export const missed = ({ from_date, to_date }: Period) => ({
  no_of_lec: dayjs(to_date).diff(from_date, 'day'),
  sunday: weekdaysBetween(from_date, to_date, 0),
});
