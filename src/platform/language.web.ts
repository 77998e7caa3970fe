/** The language that the browser speaks, as "en-GB". */
export const deviceLanguage = () => navigator.language;
