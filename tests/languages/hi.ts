/*
 * Holds the Hindi texts to their own habits: the patterns tie each oddity, such as a slash, a
 * hyphen or a danda, to the keys that have it, and the quoted texts pin down single wordings.
 */
import { type LanguageRules, uploads } from './rules';

/**
 * In the upload frame कृपया is optional because it has two places: the homework text opens with
 * it, and the attendance text has it right before प्रतीक्षा. A text that goes from "a/b" to "a /
 * b" must have its key moved between the two slash patterns too.
 */
export const rules: LanguageRules = {
  upTo: 'TOTAL_STUDENT_TEXT',
  patterns: [
    [/[A-Za-z]/, ['WWWHeader']],
    [
      /\S\/\S/,
      ['PICKER_SELECT_STREAM', 'SEARCH_BY_DEPARTMENT_TEXT', 'ALL_EMPLOYEES_TEXT', 'STREAM_OR_DEPARTMENT_HEADER'],
    ],
    [/ \/ /, ['STREAM_OR_DEPARTMENT_TEXT']],
    [/।/, ['GR_NO_TEXT', 'INFO_GR_NAME']],
    [/ - /, ['PROFILE_CLASS_TEACHER', 'PROFILE_TAB_PARENTS']],
    [/ अपलोड करते समय (कृपया )?प्रतीक्षा करें\.\.\.$/, uploads],
    // Letters with a dot below are two characters; nothing is invisible.
    [/[\u0958-\u095F\u200C\u200D]/, []],
  ],
  quoted: {
    TaskHeader: 'टास्क',
    WWWHeader: 'WWW',
    PROFILE_CLASS_TEACHER: 'क्लास - टीचर',
    PROFILE_TAB_PARENTS: 'माता - पिता',
    CALENDAR_HOLIDAY_TEXT: 'छुट्टी',
    YOUR_COULD_REPLAY_TEXT: 'नमस्ते, आप यहां जवाब दे सकते हैं...',
    GR_NO_TEXT: 'जीआर। संख्या',
    ALL_EMPLOYEES_TEXT: 'सभी कर्मचारी/संकाय',
    NON_TEACHING_STAFF_TEXT: 'गैर-शिक्षण कर्मचारी',
    WANT_TO_DOWNLOAD_TEXT: 'क्या आप अटैचमेंट डाउनलोड करना चाहते हैं?',
    LEAVE_TEXT: 'छुट्टी',
    HOLIDAY_TEXT: 'छुट्टी',
    ANNUAL_CURRENT_DAY: 'वर्तमान दिन तक वार्षिक%',
    PLEASEWAIT_LOADER_HOMEWORK: 'कृपया होमवर्क अपलोड करते समय प्रतीक्षा करें...',
    PLEASE_WAIT_LOADER_ATTENDANCE: 'उपस्थिति अपलोड करते समय कृपया प्रतीक्षा करें...',
    LeaveHeader: 'छुट्टी',
    INFO_GR_NAME: 'जीआर नं।',
    LeaveReason: 'कारण',
    AcademicHeader: 'अकादमिक',
    PayrollHeader: 'पेरोल',
    LEAVE_REASON: 'कारण',
    STREAM_OR_DEPARTMENT_TEXT: 'स्ट्रीम / विभाग',
    Academic_Header: 'अकादमिक',
  },
};
