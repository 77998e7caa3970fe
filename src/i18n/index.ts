import { showLanguage } from '@/platform/language';
import { makeTexts, type Table } from './lookup';
import { en } from './tables/en';
import { written } from './written';

export { languages } from './languages';
export type TextKey = keyof typeof en;
/** A language's texts. A new one may be missing for a while, and shows in English. */
export type Texts = Table<TextKey>;

const texts = makeTexts<TextKey>(en, written);

/**
 * `t` gives the text of a key in the current language. Another client of the same school binds its own tables, before its
 * first screen loads.
 */
export const { t, bind: bindTexts } = texts;

/** A text that more follows in its line, as a title before its value: without the full stop that ends many Urdu ones. */
export const goingOn = (text: string) => text.replace(/۔$/, '');

/** The code of the language in which texts show now. */
export const language = () => texts.language() ?? 'en';

/**
 * Changes to the closest language that is written, or else to English. Yields false where its texts can't be loaded: the
 * old language stays then.
 */
export async function setLanguage(code: string) {
  const loaded = await texts.setLanguage(code);
  showLanguage(language());
  return loaded;
}
