import type { TextKey } from '../../src/i18n';

/** What holds for the texts of one language beyond what holds for all. */
export interface LanguageRules {
  /** How many rows of the table, from its first, the patterns speak of; later rows keep the same habits. */
  rows: number;
  /** How many of its last rows they speak of as well. */
  lastRows?: number;
  /** Among these rows, exactly the texts of these keys match the pattern. */
  patterns: [pattern: RegExp, keys: TextKey[]][];
  /** Texts that are fixed to the letter. */
  quoted: Partial<Record<TextKey, string>>;
}

/** What a screen says while it uploads; within a language these texts share one frame. */
export const uploads: TextKey[] = [
  'PLEASEWAIT_LOADER_ASSIGNMENT',
  'PLEASEWAIT_LOADER_HOMEWORK',
  'PLEASE_WAIT_LOADER_ATTENDANCE',
  'PLEASE_WAIT_LOADER_CIRCULAR',
  'PLEASE_WAIT_LOADER_STUDYMATERIAL',
  'PLEASE_WAIT_LOADER_SYLLABUS',
  'PLEASE_WAIT_LOADER_CLASSWORK',
  'PLEASE_WAIT_LOADER_LESSON',
  'PLEASE_WAIT_LOADER_TASK',
];

/** What asks to choose something; most languages begin or end these texts with one verb. */
export const prompts: TextKey[] = [
  'PICKER_SELECT_STREAM',
  'PICKER_SELECT_CLASS',
  'PICKER_SELECT_SECTION',
  'PICKER_SELECT_SUBJECT',
  'PICKER_SELECT_LECTURE',
  'PICKER_SELECT_TEACHER',
  'ATTENDANCE_SELECTSUB_DATE_TEXT',
  'LIBRARY_CATEGORY_PICKER_TEXT',
  'SELECT_STUDENT_TEXT',
  'SELECT_EMPLOYEE_TEXT',
  'SELECT_PRIORITY_TEXT',
  'SELECT_ROLE_TEXT',
  'SELECT_DESIGNATION',
  'LeavePicker',
];
