export type Table<Key extends string> = Partial<Record<Key, string>>;

/** What devices call some languages, and the code under which their texts stand here. */
const ALIASES: Record<string, string> = { he: 'iw', nb: 'no', nn: 'no', fil: 'tl', 'zh-TW': 'zhTW', 'zh-Hant': 'zhTW' };

/** The codes to try for a language, the closest first: "hi-IN" is followed by "hi". */
export function codesFor(language: string): string[] {
  const [base, ...rest] = language.split('-');
  const codes = [language, ...rest.map((part) => `${base}-${part}`), base!];
  return codes.map((code) => ALIASES[code] ?? code);
}

/** A text of a language that is written from the right runs from there, also one that begins with Latin letters. */
const inItsDirection = (text: string) =>
  text.replace(/^(?=[^A-Za-z\u0590-\u08FF]*[A-Za-z].*[\u0590-\u08FF])/, '\u200F');

/** How long a language's texts are waited for. */
const PATIENCE = 15_000;

/** What is awaited, or nothing where it fails or takes too long. */
const inTime = <T>(awaited: Promise<T>) =>
  Promise.race([awaited, new Promise<undefined>((late) => setTimeout(late, PATIENCE))]).catch(() => undefined);

/**
 * The texts of a client: its reference table, and a way to load each of the others. A text that the current language
 * lacks shows as the reference has it.
 */
export function makeTexts<Key extends string>(
  reference: Record<Key, string>,
  tables: Record<string, () => Promise<Table<Key>>>,
) {
  let current: { code?: string; table: Table<Key> } = { table: {} };
  let asking = 0;
  return {
    /** Puts other tables in the place of these. */
    bind: (other: { reference: Record<Key, string>; tables: typeof tables }) => {
      ({ reference, tables } = other);
    },
    t: (key: Key) => inItsDirection(current.table[key] ?? reference[key] ?? `[${key}]`),
    /** The code of the table in force, or nothing where it is the reference. */
    language: () => current.code,
    /** Yields whether nothing failed: a language whose table can't be loaded leaves the one in force. */
    setLanguage: async (language: string) => {
      const code = codesFor(language).find((one) => one in tables);
      const asked = ++asking;
      const table = code ? await inTime(tables[code]!()) : {};
      // Of several changes only the last one counts, however slowly the others' tables come.
      if (asked !== asking) return true;
      if (table) current = { code, table };
      return !!table;
    },
  };
}
