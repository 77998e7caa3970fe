/*
 * Holds the Hebrew texts to their habits: where Latin letters, commas, slashes and quotation marks
 * may stand, and which words need their points. An empty key list means that no covered text may
 * match.
 */
import type { LanguageRules } from './rules';

/**
 * The lookarounds of the last pattern tell whole words from parts of longer ones: a bare ספר is
 * banned, but in מספר a letter stands before it. A pointed word passes because its points break up
 * the run of bare letters, as in INFO_FEE_NAME, which has two after its first letter.
 */
export const rules: LanguageRules = {
  upTo: 'English_TEXT',
  patterns: [
    [/[A-Za-z]/, ['WWWHeader', 'SENTBOX_TAB_TEXT', 'SEARCH_BY_GR_TEXT', 'INFO_GR_NAME', 'PMT_HEADER', 'PTM_NO']],
    [/,/, ['YOUR_COULD_REPLAY_TEXT']],
    [
      /\S\/\S/,
      [
        'PICKER_SELECT_STREAM',
        'SEARCH_BY_DEPARTMENT_TEXT',
        'ALL_EMPLOYEES_TEXT',
        'STREAM_OR_DEPARTMENT_TEXT',
        'STREAM_OR_DEPARTMENT_HEADER',
      ],
    ],
    [/ \/|\/ /, []],
    [/"/, ['forgotSentance']],
    // Abbreviations are marked with ASCII characters, and directions with none.
    [/[\u05F3\u05F4\u200C-\u200F]/, []],
    // Words that never stand without their points.
    [/(?<!\p{L})ה?(שם|שכר|שפה|שפות|נושא|משימה|ספר|ספרים|נוכחות)(?!\p{L})/u, []],
  ],
  quoted: {
    ProfileHeader: 'פּרוֹפִיל',
    WWWHeader: 'WWW',
    PROFILE_MOBILE_TEXT: "מס' נייד",
    MOBILE_NUMBER_TEXT: "מס' נייד",
    PICKER_SELECT_STREAM: 'בחר זרם/מחלקה',
    LISTITEM_REFRENCE_NO_TEXT: "מס' אסמכתא",
    SENTBOX_TAB_TEXT: 'SentBox',
    FROM_TEXT: 'מ',
    TO_TEXT: 'ל',
    YOUR_COULD_REPLAY_TEXT: 'היי, אתה יכול להגיב כאן...',
    SEARCH_BY_GR_TEXT: 'חפש לפי מספר GR או מספר נייד',
    MOBILE_NO_TEXT: "מס' נייד",
    GR_NO_TEXT: 'גר. מספר',
    ALL_EMPLOYEES_TEXT: 'כל העובדים/פקולטות',
    WANT_TO_DOWNLOAD_TEXT: 'האם אתה רוצה להוריד קובץ מצורף?',
    ANNUAL_CURRENT_DAY: '% שנתי עד היום הנוכחי',
    LOADING_MORE_TEXT: 'טוען עוד...',
    PLEASEWAIT_LOADER_HOMEWORK: 'אנא המתן בזמן העלאת שיעורי בית...',
    INFO_FEE_NAME: 'ש\u05C1\u05B5ם',
    INFO_GR_NAME: "מס' GR",
    INSTITUTE_STATE_TEXT: 'מדינה',
    INSTITUTE_COUNTRY_TEXT: 'מדינה',
    MIN_PERCENT_DAYS_TEXT: 'מינימום נוֹכְחוּת',
    PMT_HEADER: 'PTM',
    PTM_NO: 'מספר PTM',
    ADMISSION_NO: "מס' כניסה",
  },
};
