/*
 * Holds the Thai texts to their habits: which begin with the verb for choosing, where blanks, dots
 * and Latin letters stand, and which of two spellings a text uses. It widens the shared prompts by
 * four keys and takes the uploads as they are.
 */
import { type LanguageRules, prompts, uploads } from './rules';

/**
 * A dot counts as single only if no other dot touches it, so the one in GR_NO_TEXT matches and the
 * three of an ellipsis don't. The pattern for เลือก is tied to the start, which leaves out texts
 * where ไม่ comes first. Of the two quoted upload texts, homework has a blank and task has none,
 * so only homework is among the keys with blanks.
 */
export const rules: LanguageRules = {
  upTo: 'END_DATE_TEXT',
  patterns: [
    [/[A-Za-z]/, ['WWWHeader', 'SEARCH_BY_GR_TEXT', 'INFO_GR_NAME', 'LeaveDays']],
    [
      /\S\/\S/,
      ['PICKER_SELECT_STREAM', 'SEARCH_BY_DEPARTMENT_TEXT', 'STREAM_OR_DEPARTMENT_TEXT', 'STREAM_OR_DEPARTMENT_HEADER'],
    ],
    [/(?<!\.)\.(?!\.)/, ['GR_NO_TEXT']],
    // Thai sets no blanks between words.
    [
      / /,
      [
        'YOUR_COULD_REPLAY_TEXT',
        'SEARCH_BY_GR_TEXT',
        'GR_NO_TEXT',
        'ALL_EMPLOYEES_TEXT',
        'ANNUAL_CURRENT_DAY',
        'PLEASEWAIT_LOADER_HOMEWORK',
        'INFO_GR_NAME',
        'LeaveDays',
      ],
    ],
    [/[^\u0E00-\u0E7FA-Za-z ./?%]|[ฯๆ๐-๙]/, []],
    [/^เลือก/, [...prompts, 'SELECT_ALL_TEXT', 'Select_Transaction_Type', 'SELECT_LANGUAGE', 'Choose_File_text']],
    [/^ไม่เลือก/, ['DESELECT_ALL_TEXT']],
    // "Upload" is spelt in two ways.
    [/อัพโหลด/, ['TAB_UPLOAD_TEXT', 'TASK_UPLOAD_DATE', 'LEAVE_UPLOAD_TEXT', 'Upload_Reciept']],
    [/อัปโหลด/, uploads],
  ],
  quoted: {
    FacebookHeader: 'เฟสบุ๊ค',
    WWWHeader: 'WWW',
    PICKER_SELECT_CLASS: 'เลือกชั้นเรียน',
    YOUR_COULD_REPLAY_TEXT: 'สวัสดี คุณสามารถตอบกลับได้ที่นี่...',
    SEARCH_BY_GR_TEXT: 'ค้นหาด้วยหมายเลข GR หรือหมายเลขโทรศัพท์มือถือ',
    GR_NO_TEXT: 'ก. ตัวเลข',
    ALL_EMPLOYEES_TEXT: 'พนักงาน / คณะทั้งหมด',
    WANT_TO_DOWNLOAD_TEXT: 'คุณต้องการดาวน์โหลดไฟล์แนบหรือไม่?',
    ANNUAL_CURRENT_DAY: '% ต่อปีจนถึงปัจจุบัน',
    LOADING_MORE_TEXT: 'กำลังโหลดเพิ่มเติม...',
    PLEASEWAIT_LOADER_HOMEWORK: 'กรุณารอสักครู่ กำลังอัปโหลดการบ้าน...',
    PLEASE_WAIT_LOADER_TASK: 'โปรดรอสักครู่ขณะกำลังอัปโหลดงาน...',
    INFO_GR_NAME: 'GR หมายเลข',
    LeaveDays: 'No Of Days',
    LeaveReason: 'เหตุผล',
    AcademicHeader: 'เชิงวิชาการ',
    LEAVE_REASON: 'เหตุผล',
    STREAM_OR_DEPARTMENT_TEXT: 'สตรีม/แผนก',
    Academic_Header: 'เชิงวิชาการ',
  },
};
