import dayjs from 'dayjs';
import { recordsIn } from '@/core/records';
import type { TextKey } from '@/i18n';

interface DayRecord {
  date: string;
}

export interface HolidayRecord extends DayRecord {
  title: string;
  description: string;
}

/** One month of a student's attendance. */
export interface AttendanceMonthRecord {
  /** The English name, without the year: that stands in the month's days. */
  monthname: string;
  sunday?: string[];
  present?: DayRecord[];
  absent?: DayRecord[];
  leave?: DayRecord[];
  holidays?: HolidayRecord[];
}

/** The kinds of day. On a day of several kinds the last one shows. */
const KINDS = [
  { days: 'absent', colour: '#E75D28', text: 'ABSENT_TEXT' },
  { days: 'holidays', colour: '#FDB57B', text: 'HOLIDAY_TEXT' },
  { days: 'present', colour: '#64b5f6', text: 'PRESENT_TEXT' },
  { days: 'sunday', colour: '#FE2E2E', text: undefined },
  { days: 'leave', colour: 'rgb(255,209,66)', text: 'LEAVE_TEXT' },
] as const satisfies { days: keyof AttendanceMonthRecord; colour: string; text?: TextKey }[];

const dayOf = (day: string | DayRecord) => (typeof day === 'string' ? day : day.date);

/** The kind of every day that the server has told of. */
export const kindsByDay = (months: AttendanceMonthRecord[]) =>
  Object.fromEntries(
    KINDS.flatMap((kind) => months.flatMap((month) => recordsIn(month[kind.days]).map((day) => [dayOf(day), kind]))),
  ) as Record<string, (typeof KINDS)[number]>;

/** The counts of a month, "YYYY-MM". A month without a record counts as empty. */
export function monthFigures(months: AttendanceMonthRecord[], month: string) {
  const first = dayjs(`${month}-01`);
  const record = months
    .filter(({ monthname, sunday }) => {
      const year = recordsIn(sunday)[0]?.slice(0, 4) ?? dayjs().format('YYYY');
      return `${monthname} ${year}`.toLowerCase() === first.format('MMMM YYYY').toLowerCase();
    })
    .at(-1);
  const holidays: HolidayRecord[] = recordsIn(record?.holidays);
  const present = recordsIn(record?.present).length;

  const free = new Set(holidays.map(dayOf));
  for (let sunday = 1 + ((7 - first.day()) % 7); sunday <= first.daysInMonth(); sunday += 7)
    free.add(first.date(sunday).format('YYYY-MM-DD'));
  const working = first.daysInMonth() - free.size;
  return {
    holidays,
    present,
    absent: recordsIn(record?.absent).length,
    leave: recordsIn(record?.leave).length,
    working,
    /** The part of the working days on which the student was present, in percent. */
    share: (working ? (100 * present) / working : 0).toFixed(2),
  };
}
