import type { LanguageRules } from './rules';

export const rules: LanguageRules = {
  upTo: 'MIN_PERCENT_DAYS_TEXT',
  patterns: [
    [
      /[A-Za-z]/,
      [
        'WWWHeader',
        'PICKER_SELECT_STREAM',
        'PICKER_SELECT_LECTURE',
        'SENTBOX_TAB_TEXT',
        'SEARCH_BY_GR_TEXT',
        'INFO_GR_NAME',
      ],
    ],
    // The Arabic letters that look like those of Persian, and plural and verb endings that lost their non-joiner.
    [/[كي]|\u0647ها|(^| )ن?می (?=\p{L})|\p{L} های? /u, []],
  ],
  quoted: { WWWHeader: 'WWW', SENTBOX_TAB_TEXT: 'SentBox' },
};
