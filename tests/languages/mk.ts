/*
 * Macedonian rules: Latin letters stay within five keys, two of which must have GR in capitals,
 * and the upload texts share one frame.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'InstituteHeader',
  patterns: [
    [/[A-Za-z]/, ['DashboardHeader', 'WWWHeader', 'SENTBOX_TAB_TEXT', 'SEARCH_BY_GR_TEXT', 'INFO_GR_NAME']],
    [/GR/, ['SEARCH_BY_GR_TEXT', 'INFO_GR_NAME']],
    [/^Почекајте, се испраќа \S.*\.\.\.$/, uploads],
  ],
  quoted: { DashboardHeader: 'Quorva Education Management', WWWHeader: 'WWW', SENTBOX_TAB_TEXT: 'SentBox' },
};
