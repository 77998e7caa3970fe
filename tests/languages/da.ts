/*
 * Requires all Danish upload texts to share one sentence, differing in one word.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'CREDIT_POINTS',
  patterns: [[/^Vent venligst, mens \S+ uploades\.\.\.$/, uploads]],
  quoted: {},
};
