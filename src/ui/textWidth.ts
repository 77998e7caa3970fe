/** How wide letters are for their height. Those of English, and most others, are half as wide. */
const WIDE_LETTERS: [letters: RegExp, width: number][] = [
  [/[\u3040-\u9FFF]/, 1], // Japanese
  [/[\u0B80-\u0BFF\u0D00-\u0D7F]/, 0.8], // Tamil and Malayalam
  [/[\u10A0-\u10FF\u1C90-\u1CBF]/, 0.7], // Georgian
  [/[\u0370-\u052F]/, 0.62], // Greek and Cyrillic
];

/** About how wide a text gets at a size of type, before it is drawn. */
export const textWidth = (text: string, size: number) =>
  text.length * size * (WIDE_LETTERS.find(([letters]) => letters.test(text))?.[1] ?? 0.54);

/** The same for the longest word of some texts: with less room, it breaks. */
export const wordWidth = (texts: string[], size: number) =>
  Math.max(...texts.flatMap((text) => text.split(' ')).map((word) => textWidth(word, size)));

/** Lets a line end at a slash too: "Stream/Department" is wider than many a column. */
export const partingAtSlash = (text: string) => text.replaceAll('/', '/\u200B');
