import { textOf } from '@/core/readHtml';

/** Signs that news shows as a keyboard has them. */
const SIGNS: Record<string, string> = { '&quot;': "'", '&rsquo;': "'", '&ndash;': '-', '&nbsp;': ' ' };

/** The text of an item without its marks. */
export const wordsOf = (content: string | null | undefined) =>
  textOf((content ?? '').replace(/&(quot|rsquo|ndash|nbsp);/g, (sign) => SIGNS[sign]!));
