/*
 * Serbian rules: covered texts have no Latin letters, and uploads share one frame.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'Class_AND_HOMEWORK_TEXT',
  patterns: [
    [/[A-Za-z]/, []],
    [/&/, ['CLASS_SECTION_TEXT']],
    [/^Сачекајте, шаље се \S.*\.\.\.$/, uploads],
  ],
  quoted: {},
};
