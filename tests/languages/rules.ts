import type { TextKey } from '../../src/i18n';
import type { Table } from '../../src/i18n/lookup';
import { firstTexts } from './firstTexts';

type FirstText = (typeof firstTexts)[number];

/** What holds for the texts of one language beyond what holds for all. */
export interface LanguageRules {
  /** The patterns speak of the first texts up to this one; later ones keep the same habits. */
  upTo: FirstText;
  /** They speak of those from this one on as well. */
  andFrom?: FirstText;
  /** Among these texts, exactly the texts of these keys match the pattern. */
  patterns: [pattern: RegExp, keys: TextKey[]][];
  /** Texts that are fixed to the letter. */
  quoted: Partial<Record<TextKey, string>>;
}

/** The texts that a language's patterns speak of. */
export const coveredBy = ({ upTo, andFrom }: LanguageRules): TextKey[] => [
  ...firstTexts.slice(0, firstTexts.indexOf(upTo) + 1),
  ...(andFrom ? firstTexts.slice(firstTexts.indexOf(andFrom)) : []),
];

/** Which keys a language's table lacks, and which the English one doesn't have. Their order is free. */
export const differences = (texts: Table<string>, english: Table<string>) => ({
  missing: Object.keys(english).filter((key) => texts[key] === undefined),
  unknown: Object.keys(texts).filter((key) => !(key in english)),
});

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
