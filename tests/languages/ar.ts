/*
 * Says what is particular to the Arabic texts, for the language test to check. The patterns settle
 * spelling and marks by listing the keys that may match, and the quoted texts are compared word
 * for word.
 */
import type { LanguageRules } from './rules';

/**
 * A slash stands between spaces, as the rule with the empty list forbids any other. The rule for
 * full stops looks for single ones: "GR No." matches, while the three dots of a waiting text
 * don't. Those dots need a space before them, or they would match a forbidden pattern.
 */
export const rules: LanguageRules = {
  upTo: 'SECTION_NAME_TEXT',
  patterns: [
    [/[A-Za-z]/, ['WWWHeader', 'SEARCH_BY_GR_TEXT', 'INFO_GR_NAME']],
    [
      / \/ /,
      [
        'PICKER_SELECT_STREAM',
        'SEARCH_BY_DEPARTMENT_TEXT',
        'ALL_EMPLOYEES_TEXT',
        'STREAM_OR_DEPARTMENT_TEXT',
        'STREAM_OR_DEPARTMENT_HEADER',
      ],
    ],
    [/\S\/|\/\S/, []],
    [
      /(?<!\.)\.(?!\.)/,
      ['PROFILE_MOBILE_TEXT', 'MOBILE_NUMBER_TEXT', 'GR_NO_TEXT', 'INFO_GR_NAME', 'MIN_PERCENT_DAYS_TEXT'],
    ],
    // Short vowels are left out, but for the tanween of two words.
    [/[\u064B-\u0652]/, ['YOUR_COULD_REPLAY_TEXT', 'LOADING_MORE_TEXT']],
    // Neither Latin marks nor the letters of Persian and Urdu.
    [/[?,%\u066A\u0671-\u06FF]|\S\.\.\./, []],
    [/^اختر /, ['SELECT_ALL_TEXT', 'LIBRARY_CATEGORY_PICKER_TEXT', 'Choose_File_text', 'PICKER_SELECT_TYPE']],
  ],
  quoted: {
    FacebookHeader: 'فيسبوك',
    WWWHeader: 'WWW',
    PROFILE_MOBILE_TEXT: 'رقم المحمول.',
    MOBILE_NUMBER_TEXT: 'رقم المحمول.',
    PICKER_SELECT_SECTION: 'حدد القسم',
    TAB_UPLOAD_TEXT: 'تحميل',
    YOUR_COULD_REPLAY_TEXT: 'مرحبًا ، يمكنك الرد هنا ...',
    SEARCH_BY_GR_TEXT: 'البحث عن طريق رقم GR أو رقم الهاتف المحمول',
    MOBILE_NO_TEXT: 'رقم المحمول',
    DOWNLOAD_BUTTON: 'تحميل',
    WANT_TO_DOWNLOAD_TEXT: 'هل تريد تنزيل المرفقات؟',
    ANNUAL_CURRENT_DAY: 'النسبة المئوية السنوية حتى اليوم الحالي',
    LOADING_MORE_TEXT: 'جارٍ تحميل المزيد ...',
    PLEASEWAIT_LOADER_ASSIGNMENT: 'الرجاء الانتظار أثناء تحميل الواجب ...',
    LEAVE_UPLOAD_TEXT: 'تحميل',
    INFO_GR_NAME: 'GR No.',
    LeaveReason: 'سبب',
    AcademicHeader: 'أكاديمي',
    LEAVE_REASON: 'سبب',
    STREAM_OR_DEPARTMENT_TEXT: 'تيار / قسم',
    Academic_Header: 'أكاديمي',
  },
};
