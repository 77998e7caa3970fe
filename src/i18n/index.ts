import { showLanguage } from '@/platform/language';
import { makeTexts } from './lookup';
import { en } from './tables/en';
import { written } from './written';

export { languages } from './languages';
export type TextKey = keyof typeof en;
/** A language that is written in full. */
export type Texts = Record<TextKey, string>;

const texts = makeTexts<TextKey>(en, written);

/**
 * `t` gives the text of a key in the current language. Another client of the same school binds its own tables, before its
 * first screen loads.
 */
export const { t, bind: bindTexts } = texts;

/** The code of the language in which texts show now. */
export const language = () => texts.language() ?? 'en';

/** Changes to the closest language that is written, or else to English. */
export async function setLanguage(language: string) {
  showLanguage((await texts.setLanguage(language)) ?? 'en');
}
