import { getLocales } from 'expo-localization';

/** The language that the device speaks, as "en-GB". */
export const deviceLanguage = () => getLocales()[0]?.languageTag ?? 'en';

/** Phones ask no app for its language. */
export const showLanguage = (_code: string) => {};
