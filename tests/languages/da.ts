import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  rows: 744,
  patterns: [[/^Vent venligst, mens \S+ uploades\.\.\.$/, uploads]],
  quoted: {},
};
