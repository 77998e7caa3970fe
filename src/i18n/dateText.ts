import dayjs from 'dayjs';
import { language, type TextKey, t } from '.';
import { knownDate } from './knownDate';

/** What the parts of a pattern ask for. */
const PARTS: Record<string, Intl.DateTimeFormatOptions> = {
  dddd: { weekday: 'long' },
  ddd: { weekday: 'short' },
  dd: { weekday: 'narrow' },
  DD: { day: '2-digit' },
  D: { day: 'numeric' },
  MMMM: { month: 'long' },
  MMM: { month: 'short' },
  YYYY: { year: 'numeric' },
};

/** The names of the months, which the server is sent too: in English. */
export const MONTHS = [
  ...(['January', 'February', 'March', 'April', 'May', 'June', 'July'] as const),
  ...(['August', 'September', 'October', 'November', 'December'] as const),
] satisfies TextKey[];

/** The weekdays of languages in which browsers can't write a date, or, as in Bulgarian, write the month as a number. */
const WEEKDAYS: Record<string, string> = {
  be: 'нядзеля панядзелак аўторак серада чацвер пятніца субота',
  bg: 'неделя понеделник вторник сряда четвъртък петък събота',
  ka: 'კვირა ორშაბათი სამშაბათი ოთხშაბათი ხუთშაბათი პარასკევი შაბათი',
  mk: 'недела понеделник вторник среда четврток петок сабота',
  yi: 'זונטיק מאָנטיק דינסטיק מיטוואָך דאָנערשטיק פֿרײַטיק שבת',
};

/** In Belarusian a month changes its ending behind a day. */
const AFTER_DAY = 'студзеня лютага сакавіка красавіка мая чэрвеня ліпеня жніўня верасня кастрычніка лістапада снежня';

/** The first three letters of a name, with their points. */
const short = (name: string) => name.match(/^(.[\u0591-\u05C7]*){1,3}/)![0];

function namesIn(code: string, weekdays: string[], pattern: string) {
  const months = code === 'be' && pattern.includes('D') ? AFTER_DAY.split(' ') : MONTHS.map((month) => t(month));
  const [monthsShort, weekdaysShort] = [months.map(short), weekdays.map(short)];
  return { name: code, months, monthsShort, weekdays, weekdaysShort, formats: {}, relativeTime: {} };
}

/** Made once for each pattern and language: phones take their time for it. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatIn(code: string, pattern: string) {
  const known = formats.get(code + pattern);
  if (known) return known;
  const parts = pattern.match(/[A-Za-z]+/g)!.map((part) => PARTS[part]);
  // The years and digits that the rest of the client shows.
  const format = new Intl.DateTimeFormat(
    code,
    Object.assign({ calendar: 'gregory', numberingSystem: 'latn' }, ...parts),
  );
  formats.set(code + pattern, format);
  return format;
}

/**
 * A date as people write it in the current language. The pattern says what it holds, and how it looks in English:
 * "DD MMM YYYY". What the server is sent isn't written with this.
 */
export function dateText(date: dayjs.ConfigType, pattern: string) {
  const day = dayjs(typeof date === 'string' ? knownDate(date) : (date ?? null)); // a missing one isn't today
  if (!day.isValid()) return '-';
  const code = language();
  // Without a name in it, a date looks the same in every language.
  if (code === 'en' || !/MMM|dd/.test(pattern)) return day.format(pattern);
  const weekdays = WEEKDAYS[code]?.split(' ');
  if (weekdays) return day.locale(namesIn(code, weekdays, pattern)).format(pattern);
  return formatIn(code, pattern).format(day.toDate());
}

const FROM_THE_RIGHT = /[\u0590-\u08FF]/;

/**
 * The same for a date that stands within another text: one that is written from the right keeps its own order there, and
 * its words stay on one line.
 */
export function dateWithin(date: dayjs.ConfigType, pattern: string) {
  const text = dateText(date, pattern);
  return FROM_THE_RIGHT.test(text) ? `\u2068${text.replaceAll(' ', '\u00a0')}\u2069` : text;
}
