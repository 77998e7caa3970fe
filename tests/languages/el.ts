/*
 * Describes the Greek texts by patterns and by quotations. Much of it concerns letters: which
 * texts keep Latin words, which are in capitals, which begin with a small letter, and which have a
 * capital after the word for "select". A text that changes its style has to move in or out of the
 * matching list.
 */
import type { LanguageRules } from './rules';

/**
 * Four upload keys share this text, whatever is being uploaded, so it is written once.
 */
const uploading = 'Περιμένετε κατά τη μεταφόρτωση της εργασίας...';

/**
 * Covers its keys by a number of rows, where other languages name a last key. Slashes occur both
 * ways: two texts have none of the spaces, one has both. The rule for capitals takes two or more
 * of Α to Ω, full stops and spaces; accented capitals lie outside that range, so a text like
 * "ΣΥΝΔΕΣΗ" matches and one with an accent doesn't. The lists are spread from constant ones, which
 * keeps each entry typed as a key rather than as any string.
 */
export const rules: LanguageRules = {
  rows: 237,
  patterns: [
    [
      /[A-Za-z]/,
      [
        ...(['DashboardHeader', 'forgotSentance', 'INBOX_TAB_TEXT', 'FacebookHeader', 'WWWHeader'] as const),
        ...(['SENTBOX_TAB_TEXT', 'SEARCH_BY_GR_TEXT', 'INFO_GR_NAME', 'LeaveDays'] as const),
      ],
    ],
    [/, /, ['YOUR_COULD_REPLAY_TEXT']],
    [/,\S/, []],
    [/\S\/\S/, ['PICKER_SELECT_STREAM', 'SEARCH_BY_DEPARTMENT_TEXT']],
    [/ \/ /, ['ALL_EMPLOYEES_TEXT']],
    // One accent is a character of its own.
    [/\p{M}/u, ['LIBRARY_OR_TEXT']],
    // In capitals, which bear no accents.
    [
      /^[Α-Ω. ]{2,}$/,
      [
        ...(['login', 'logout', 'usernameInput', 'passwordInput', 'ChangePassword', 'AssignmentHeader'] as const),
        ...(['TimeTableHeader', 'PROFILE_EMAIL_TEXT', 'TAB_UPLOAD_TEXT', 'TAB_VIEW_TEXT', 'SUBMIT_BUTTON'] as const),
        ...(['LIBRARY_TAB_TITLE_ISSUED_BOOKS', 'LIBRARY_SEARCH_AVAILABILITY_TEXT'] as const),
        ...(['LIBRARY_ISSUED_DATE_TEXT', 'ATTACHEMENT_CAMERA_BUTTON', 'ME_TEXT', 'SEND_BUTTON'] as const),
        ...(['VIEW_EVENT_TEXT', 'ADD_EVENT_TEXT', 'LEAVE_UPLOAD_TEXT', 'LEAVE_VIEW_TEXT'] as const),
        ...(['FEE_SUMMARY_TEXT', 'FEE_INFO_TEXT', 'FEE_Status_TEXT', 'FEE_Pending_TEXT'] as const),
      ],
    ],
    [/^\p{Ll}/u, ['termsDrawer', 'PROFILE_INSTITUTE_NAME', 'HI_TEXT']],
    [
      /^Επιλέξτε \p{Lu}/u,
      [
        ...(['PICKER_SELECT_STREAM', 'PICKER_SELECT_CLASS', 'PICKER_SELECT_SECTION', 'PICKER_SELECT_SUBJECT'] as const),
        ...(['PICKER_SELECT_LECTURE', 'PICKER_SELECT_TEACHER', 'ATTENDANCE_SELECTSUB_DATE_TEXT'] as const),
        ...(['LIBRARY_CATEGORY_PICKER_TEXT', 'SELECT_STUDENT_TEXT', 'SELECT_EMPLOYEE_TEXT'] as const),
        ...(['SELECT_PRIORITY_TEXT', 'SELECT_ROLE_TEXT', 'SELECT_DESIGNATION', 'LeavePicker'] as const),
      ],
    ],
  ],
  quoted: {
    login: 'ΣΥΝΔΕΣΗ',
    forgotSentance:
      'Εισαγάγετε τη διεύθυνση email σας και θα σας δώσουμε οδηγίες για το πώς να αλλάξετε τον κωδικό πρόσβασής σας',
    DashboardHeader: 'Quorva Education Management',
    FacebookHeader: 'Facebook',
    WWWHeader: 'WWW',
    PICKER_SELECT_STREAM: 'Επιλέξτε Ροή/Τμήμα',
    PICKER_SELECT_CLASS: 'Επιλέξτε Τάξη',
    TAB_UPLOAD_TEXT: 'ΑΝΕΒΑΣΗ',
    LIBRARY_OR_TEXT: '\u0397\u0301',
    LISTITEM_REFRENCE_NO_TEXT: 'Αρ. αναφοράς',
    INBOX_TAB_TEXT: 'Inbox',
    SENTBOX_TAB_TEXT: 'SentBox',
    SEARCH_BY_GR_TEXT: 'Αναζήτηση με αριθμό GR ή αριθμό κινητού',
    GR_NO_TEXT: 'Γρ. Αριθμός',
    SEARCH_BY_DEPARTMENT_TEXT: 'Αναζήτηση ανά ροή/τμήμα',
    ALL_EMPLOYEES_TEXT: 'Όλοι οι Εργαζόμενοι / Σχολές',
    WANT_TO_DOWNLOAD_TEXT: 'Θέλετε να κάνετε λήψη του συνημμένου;',
    ANNUAL_CURRENT_DAY: 'Ετήσιο % έως την τρέχουσα ημέρα',
    LOADING_MORE_TEXT: 'Φόρτωση περισσότερων...',
    PLEASEWAIT_LOADER_ASSIGNMENT: uploading,
    PLEASEWAIT_LOADER_HOMEWORK: uploading,
    PLEASE_WAIT_LOADER_CLASSWORK: uploading,
    PLEASE_WAIT_LOADER_TASK: uploading,
    LEAVE_UPLOAD_TEXT: 'ΑΝΕΒΑΣΗ',
    INFO_GR_NAME: 'GR Αρ.',
    LeaveDays: 'No Of Days',
  },
};
