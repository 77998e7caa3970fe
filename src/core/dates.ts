import dayjs from 'dayjs';

/** Days as the server takes them. */
export const DAY = 'YYYY-MM-DD';

export const today = () => dayjs().format(DAY);

/** A day that the server may write as midnight in Greenwich. It is that day west of there, too. */
export const calendarDay = (date: string | null | undefined) => date?.replace(/T00:00:00(\.0+)?Z$/, '');

const CLOCK = { day: '2-digit', month: '2-digit', year: 'numeric', hour: '2-digit', minute: '2-digit' } as const;

/** A moment as the clocks of a time zone show it: "04/03/2026 02:05 pm". Without a known zone, the device's counts. */
export function momentIn(timeZone: string | undefined, time: string): string {
  const moment = new Date(time);
  if (!time || Number.isNaN(moment.getTime())) return time;
  try {
    // Australians write both the day and the hour in this way.
    const text = new Intl.DateTimeFormat('en-AU', { ...CLOCK, timeZone }).format(moment);
    return text
      .toLowerCase()
      .replace(/,\s+/, ' ')
      .replace(/\s+(?=[ap]m)/, '\u00a0');
  } catch {
    return momentIn(undefined, time);
  }
}
