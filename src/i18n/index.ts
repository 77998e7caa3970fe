import { languages } from './languages';
import { makeTexts, type Table } from './lookup';
import { en } from './tables/en';

export { languages } from './languages';
export type TextKey = keyof typeof en;
/** A language that is written in full. */
export type Texts = Record<TextKey, string>;

/** The languages that have texts of their own; they load when they are needed. */
const written: Partial<Record<string, () => Promise<Table<TextKey>>>> = {};

const none = async () => ({});

/** `t` gives the text of a key in the current language. */
export const { t, setLanguage } = makeTexts<TextKey>(
  en,
  Object.fromEntries(languages.map(({ code }) => [code, written[code] ?? none])),
);
