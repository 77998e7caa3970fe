import { showLanguage } from '@/platform/language';
import { makeTexts } from './lookup';
import { en } from './tables/en';
import { written } from './written';

export { languages } from './languages';
export type TextKey = keyof typeof en;
/** A language that is written in full. */
export type Texts = Record<TextKey, string>;

const texts = makeTexts<TextKey>(en, written);

/** `t` gives the text of a key in the current language. */
export const { t } = texts;

/** Changes to the closest language that is written, or else to English. */
export async function setLanguage(language: string) {
  showLanguage((await texts.setLanguage(language)) ?? 'en');
}
