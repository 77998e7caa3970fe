/** The language that the browser speaks, as "en-GB". */
export const deviceLanguage = () => navigator.language;

/** Tells the browser what language the page is in: it picks the letter forms, the voice and the hyphens. */
export const showLanguage = (code: string) => {
  // "iw" becomes "he" here, the name by which browsers know it.
  document.documentElement.lang = Intl.getCanonicalLocales(code)[0]!;
};
