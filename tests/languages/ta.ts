/*
 * Holds the Tamil texts to their habits: which keep Latin letters, how slashes are spaced, where a
 * number is abbreviated with a dot, and how the upload texts end.
 */
import { type LanguageRules, uploads } from './rules';

/**
 * The pattern for எண். wants the dot right after the word: MOBILE_NUMBER_TEXT ends with it,
 * MOBILE_NO_TEXT has the same words without it, and in GR_NO_TEXT the dot follows Gr instead.
 */
export const rules: LanguageRules = {
  upTo: 'FEE_Paid_Fee_TEXT',
  patterns: [
    [/[A-Za-z]/, ['usernameInput', 'WWWHeader', 'TAB_VIEW_TEXT', 'ME_TEXT', 'GR_NO_TEXT', 'LEAVE_VIEW_TEXT']],
    [/\S\/\S/, ['PICKER_SELECT_STREAM', 'SEARCH_BY_DEPARTMENT_TEXT']],
    [/ \/ /, ['ALL_EMPLOYEES_TEXT']],
    [/எண்\./, ['PROFILE_MOBILE_TEXT', 'MOBILE_NUMBER_TEXT', 'INFO_GR_NAME']],
    [/[\u200C\u200D]/, []],
    [/பதிவேற்றும் வரை காத்திருக்கவும்\.\.\.$/, uploads],
  ],
  quoted: {
    usernameInput: 'USERNAME',
    WWWHeader: 'WWW',
    PROFILE_MOBILE_TEXT: 'அலைபேசி எண்.',
    MOBILE_NUMBER_TEXT: 'அலைபேசி எண்.',
    TAB_VIEW_TEXT: 'VIEW',
    FILTER_STREAM_TEXT: 'ஸ்ட்ரீம்',
    SENTBOX_TAB_TEXT: 'சென்ட்பாக்ஸ்',
    ME_TEXT: 'ME',
    MOBILE_NO_TEXT: 'அலைபேசி எண்',
    GR_NO_TEXT: 'Gr. எண்',
    SEARCH_BY_DEPARTMENT_TEXT: 'ஸ்ட்ரீம்/துறை மூலம் தேடுங்கள்',
    ALL_EMPLOYEES_TEXT: 'அனைத்து பணியாளர்கள் / பீடங்கள்',
    WANT_TO_DOWNLOAD_TEXT: 'நீங்கள் இணைப்பைப் பதிவிறக்க விரும்புகிறீர்களா?',
    ANNUAL_CURRENT_DAY: 'தற்போதைய நாள் வரை ஆண்டு %',
    LOADING_MORE_TEXT: 'மேலும் ஏற்றுகிறது...',
    PLEASEWAIT_LOADER_HOMEWORK: 'வீட்டுப்பாடத்தைப் பதிவேற்றும் வரை காத்திருக்கவும்...',
    LEAVE_VIEW_TEXT: 'VIEW',
    INFO_GR_NAME: 'ஜிஆர் எண்.',
  },
};
