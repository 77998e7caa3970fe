/*
 * Puts together the earlier client's texts of a language from layers, of which a later one wins:
 * the shared texts, the client's own, and last the keys that stay in English. A table is imported
 * when its language is asked for, not with this module.
 */
import type { Texts } from '..';
import type { Table } from '../lookup';
import { written } from '../written';
import type { OwnTexts, olderEn } from './en';

type OlderTexts = Table<keyof typeof olderEn>;

const details = ['PROFILE_ADDRESS_TEXT', 'PROFILE_EMAIL_TEXT', 'PROFILE_MOBILE_TEXT'] as const;
const remarks = [
  'Student_REMARK',
  'POSITITVE_BEHAVIOUR',
  'NAGITIVE_BEHAVIOUR',
  'BEHAVOUR_TEXT',
  'STUDENT_REMARK_UPLOAD',
  'Chart_View',
  'List_View',
] as const;

/** What a language leaves in English. */
const english: Record<string, readonly (keyof OlderTexts)[]> = {
  hi: [...details, ...remarks, 'STUDENTS'],
  gu: [...details, ...remarks],
  kn: details,
  mr: [...remarks, 'STUDENTS'],
  ko: ['PLEASEWAIT_LOADER_LEAVE', ...remarks, 'STUDENTS'],
  da: ['PLEASEWAIT_LOADER_LEAVE', ...remarks, 'STUDENTS'],
};

/** The earlier client's texts of a language: the current client's, and those that only this one has. */
export function olderTexts(code: string, shared: Texts, own: OwnTexts): OlderTexts {
  // A key that is present but undefined covers the shared text, and the lookup's ?? then falls
  // back to the reference. So the three profile labels show in English for kn, although the shared
  // table may have them.
  const left = (english[code] ?? []).map((key) => [key, undefined]);
  // The keys left in English must be spread last, or a translation would cover them again. For
  // codes other than da the condition is false, and spreading false adds nothing.
  return { ...shared, ...own, ...(code === 'da' && { CURRENCY_LOGO: 'Kr.' }), ...Object.fromEntries(left) };
}

const own: Record<string, () => Promise<OwnTexts>> = {
  hi: async () => (await import('./hi')).hi,
  gu: async () => (await import('./gu')).gu,
  ko: async () => (await import('./ko')).ko,
  kn: async () => (await import('./kn')).kn,
  bn: async () => (await import('./bn')).bn,
  vi: async () => (await import('./vi')).vi,
  ml: async () => (await import('./ml')).ml,
  mr: async () => (await import('./mr')).mr,
  ta: async () => (await import('./ta')).ta,
  da: async () => (await import('./da')).da,
};

/** The languages that the earlier client offers beside English. */
export const olderWritten = Object.fromEntries(
  Object.entries(own).map(([code, load]) => [
    code,
    async () => olderTexts(code, ...(await Promise.all([written[code]!(), load()]))),
  ]),
);
