/*
 * Holds the Ukrainian texts to their habits in Latin letters, apostrophes and the frame of the
 * uploads.
 */
import { type LanguageRules, uploads } from './rules';

/**
 * The first pattern also catches a Latin letter that merely looks Cyrillic, such as i for і. The
 * apostrophe is the ASCII one, so a curly one wouldn't match.
 */
export const rules: LanguageRules = {
  upTo: 'InstituteHeader',
  patterns: [
    [
      /[A-Za-z]/,
      [
        'usernameInput',
        'FacebookHeader',
        'WWWHeader',
        'SENTBOX_TAB_TEXT',
        'SEARCH_BY_GR_TEXT',
        'INFO_GR_NAME',
        'LeaveDays',
      ],
    ],
    [
      /'/,
      [
        'feedbackDrawer',
        'FeedBack_Header',
        'ATTENDANCE_STUDENTNAME_TEXT',
        'LIBRARY_AUTHER_NAME_PICKER',
        'LISTITEM_TEACHERNAME_TEXT',
        'INCHARGE_NAME',
        'INFO_FEE_NAME',
      ],
    ],
    [/^Зачекайте, надсилаємо \S.*\.\.\.$/, uploads],
  ],
  quoted: {
    usernameInput: 'USERNAME',
    FacebookHeader: 'Facebook',
    WWWHeader: 'WWW',
    SENTBOX_TAB_TEXT: 'SentBox',
    INFO_GR_NAME: 'GR №',
    LeaveDays: 'No Of Days',
  },
};
