import type { TextKey } from '../../src/i18n';

/** What holds for the texts of one language beyond what holds for all. */
export interface LanguageRules {
  /** How many rows of the table, from its first, the patterns speak of; later rows keep the same habits. */
  rows: number;
  /** How many of its last rows they speak of as well. */
  lastRows?: number;
  /** Among these rows, exactly the texts of these keys match the pattern. */
  patterns: [pattern: RegExp, keys: TextKey[]][];
  /** Texts that are fixed to the letter. */
  quoted: Partial<Record<TextKey, string>>;
}

/** What a screen says while it uploads; within a language these texts share one frame. */
export const uploads: TextKey[] = [
  'PLEASEWAIT_LOADER_ASSIGNMENT',
  'PLEASEWAIT_LOADER_HOMEWORK',
  'PLEASE_WAIT_LOADER_ATTENDANCE',
  'PLEASE_WAIT_LOADER_CIRCULAR',
  'PLEASE_WAIT_LOADER_STUDYMATERIAL',
  'PLEASE_WAIT_LOADER_SYLLABUS',
  'PLEASE_WAIT_LOADER_CLASSWORK',
  'PLEASE_WAIT_LOADER_LESSON',
  'PLEASE_WAIT_LOADER_TASK',
];
