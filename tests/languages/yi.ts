/*
 * Holds the Yiddish texts to their own habits: which of them have Latin letters, where an
 * ampersand stands, and that a pointed letter is spelt as the letter and its points.
 */
import type { LanguageRules } from './rules';

/**
 * Not every text listed for Latin letters is quoted: TimeTableViewHeader may be reworded as long
 * as one such letter stays in it. Once a text loses its last one, its key has to leave the list.
 */
export const rules: LanguageRules = {
  rows: 263,
  patterns: [
    [
      /[A-Za-z]/,
      [
        ...(['forgotEmailID', 'EMAIL_ID_TEXT', 'usernameInput', 'TimeTableViewHeader', 'FacebookHeader'] as const),
        ...(['WWWHeader', 'TAB_UPLOAD_TEXT', 'TAB_VIEW_TEXT', 'ATTENDANCE_GRIDVIEW_TEXT'] as const),
        ...(['ATTENDANCE_LISTVIEW_TEXT', 'ATTENDANCE_ROLLNO_TEXT', 'SUBMIT_BUTTON', 'ATTENDANCE_VIEW_TEXT'] as const),
        ...(['LIBRARY_OR_TEXT', 'SENTBOX_TAB_TEXT', 'SEARCH_BY_GR_TEXT', 'VIEW_EVENT_TEXT', 'ADD_EVENT_TEXT'] as const),
        ...(['LEAVE_UPLOAD_TEXT', 'LEAVE_VIEW_TEXT', 'INFO_GR_NAME', 'FEE_VIEW_DETAIL'] as const),
      ],
    ],
    [/&/, ['CLASS_SECTION_TEXT', 'termsDrawer']],
    // Points follow their letters; the letters that bring their own are not used.
    [/[\uFB1D-\uFB4F]/, []],
  ],
  quoted: {
    usernameInput: 'USERNAME',
    forgotEmailID: 'Email ID',
    FacebookHeader: 'Facebook',
    WWWHeader: 'WWW',
    EMAIL_ID_TEXT: 'Email ID',
    TAB_UPLOAD_TEXT: 'UPLOAD',
    TAB_VIEW_TEXT: 'VIEW',
    SUBMIT_BUTTON: 'SUBMIT',
    ATTENDANCE_VIEW_TEXT: 'View',
    LIBRARY_OR_TEXT: 'OR',
    SENTBOX_TAB_TEXT: 'SentBox',
    VIEW_EVENT_TEXT: 'VIEW events',
    LEAVE_UPLOAD_TEXT: 'UPLOAD',
    LEAVE_VIEW_TEXT: 'VIEW',
    INFO_GR_NAME: 'GR No.',
  },
};
