/*
 * Holds the rules for the Bengali texts: where Latin letters, commas, slashes and full stops may
 * occur, and how the upload texts end. Some texts are also fixed word for word.
 */
import { type LanguageRules, uploads } from './rules';

/**
 * Slashes stand without spaces here. A single full stop is matched anywhere in a text, also after
 * a shortened first word, but three dots are not. One key ends with the Bengali stroke instead,
 * and so has a rule of its own.
 */
export const rules: LanguageRules = {
  upTo: 'FINANCIAL_YEAR_TEXT',
  patterns: [
    [/[A-Za-z]/, ['WWWHeader']],
    [/,/, ['YOUR_COULD_REPLAY_TEXT']],
    [
      /\S\/\S/,
      ['PICKER_SELECT_STREAM', 'SEARCH_BY_DEPARTMENT_TEXT', 'ALL_EMPLOYEES_TEXT', 'STREAM_OR_DEPARTMENT_TEXT'],
    ],
    [/(?<!\.)\.(?!\.)/, ['PROFILE_MOBILE_TEXT', 'MOBILE_NUMBER_TEXT', 'GR_NO_TEXT']],
    [/।/, ['INFO_GR_NAME']],
    [/-/, ['NON_TEACHING_STAFF_TEXT']],
    [/ আপলোড হওয়া পর্যন্ত অপেক্ষা করুন\.\.\.$/, uploads],
    // Letters with a dot below are two characters, vowel signs of two halves are one.
    [/[\u09DC\u09DD\u09DF]|\u09C7[\u09BE\u09D7]/, []],
  ],
  quoted: {
    WWWHeader: 'WWW',
    PROFILE_MOBILE_TEXT: 'মোবাইল নাম্বার.',
    MOBILE_NUMBER_TEXT: 'মোবাইল নাম্বার.',
    PICKER_SELECT_STREAM: 'স্ট্রিম/বিভাগ নির্বাচন করুন',
    MOBILE_NO_TEXT: 'মোবাইল নাম্বার',
    GR_NO_TEXT: 'গ্র. সংখ্যা',
    NONTEACHING_TEXT: 'নন টিচিং',
    SEARCH_BY_DEPARTMENT_TEXT: 'স্ট্রীম/বিভাগ দ্বারা অনুসন্ধান করুন',
    ALL_EMPLOYEES_TEXT: 'সকল কর্মচারী/অনুষদ',
    NON_TEACHING_STAFF_TEXT: 'নন-টিচিং স্টাফ',
    WANT_TO_DOWNLOAD_TEXT: 'আপনি সংযুক্তি ডাউনলোড করতে চান?',
    ANNUAL_CURRENT_DAY: 'বার্ষিক % বর্তমান দিন পর্যন্ত',
    LOADING_MORE_TEXT: 'আরো লোড হচ্ছে...',
    INFO_GR_NAME: 'জিআর নং।',
    STREAM_OR_DEPARTMENT_TEXT: 'স্ট্রীম/বিভাগ',
  },
};
