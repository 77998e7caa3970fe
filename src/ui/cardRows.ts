import dayjs from 'dayjs';
import { type TextKey, t } from '@/i18n';
import type { CardRows } from './TimelineCard';

/** The three lines of a card's date bubble. */
export const dateBubble = (date: string | undefined) => {
  const at = dayjs(date);
  return { day: at.format('DD'), month: at.format('MMM'), year: at.format('YYYY') };
};

/** A card's labels and values for the places 1, 2, 3 and so on; the fifth and the sixth row show when they are given. */
export const cardRows = (...rows: [label: TextKey, value: string | undefined][]) => ({
  ...(Object.fromEntries(
    rows.flatMap(([label, value], at) => [
      [`itemtitle${at + 1}`, t(label)],
      [`titledata${at + 1}`, value],
    ]),
  ) as CardRows),
  booleanText: rows.length > 4,
  booleanTexttwo: rows.length > 5,
});
