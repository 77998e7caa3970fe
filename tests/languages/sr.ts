import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  rows: 264,
  patterns: [
    [/[A-Za-z]/, []],
    [/&/, ['CLASS_SECTION_TEXT']],
    [/^Сачекајте, шаље се \S.*\.\.\.$/, uploads],
  ],
  quoted: {},
};
