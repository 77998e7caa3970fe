import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { knownDate } from '@/i18n/knownDate';

dayjs.extend(customParseFormat);

/** How the server takes the time of a visit. */
const SENT = 'YYYY-MM-DD hh:mm A';

export const timeSent = (time: string) => time && dayjs(time).format(SENT);

/** The time of a visit comes back as it was sent, or as an instant. */
export function timeOf(time?: string | null) {
  const known = knownDate(time);
  const sent = dayjs(known, SENT, true);
  return sent.isValid() ? sent : dayjs(known);
}

/** As people read it; undefined where there is none. */
export function timeText(time?: string | null) {
  const read = timeOf(time);
  return read.isValid() ? read.format('DD-MM-YYYY hh:mm A') : undefined;
}
