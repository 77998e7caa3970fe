import dayjs from 'dayjs';

/** The three lines of a date bubble; empty without a date. */
export function dateBubble(date: string | undefined) {
  const at = dayjs(date || null);
  const line = (form: string) => (at.isValid() ? at.format(form) : '');
  return { day: line('DD'), month: line('MMM'), year: line('YYYY') };
}
