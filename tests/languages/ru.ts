/*
 * Russian rules: Latin letters stay within four keys, and the upload texts share one opening and
 * their closing dots.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'AcademicHeader',
  patterns: [
    [/[A-Za-z]/, ['forgotEmailID', 'WWWHeader', 'EMAIL_ID_TEXT', 'SEARCH_BY_GR_TEXT']],
    [/^Подождите, отправляем \S.*\.\.\.$/, uploads],
  ],
  quoted: { forgotEmailID: 'Email ID', WWWHeader: 'WWW', EMAIL_ID_TEXT: 'Email ID' },
};
