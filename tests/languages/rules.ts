import type { TextKey } from '../../src/i18n';

/** What holds for the texts of one language beyond what holds for all. */
export interface LanguageRules {
  /** How many rows of the table, from its first, the patterns speak of; later rows keep the same habits. */
  rows: number;
  /** Among these rows, exactly the texts of these keys match the pattern. */
  patterns: [pattern: RegExp, keys: TextKey[]][];
  /** Texts that are fixed to the letter. */
  quoted: Partial<Record<TextKey, string>>;
}
