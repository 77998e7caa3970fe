/*
 * Maps each language code to a function that imports its table; calling it is what loads the
 * texts. The paths are written out one by one because a bundler can only split off imports whose
 * paths it can read. The codes are those that setLanguage looks up after codesFor has applied its
 * aliases.
 */
import type { Texts } from '.';

/** The languages beside English that are written in full. Each is a script of its own, which loads when it is needed. */
export const written: Record<string, () => Promise<Texts>> = {
  hi: async () => (await import('./tables/hi')).hi,
  gu: async () => (await import('./tables/gu')).gu,
  kn: async () => (await import('./tables/kn')).kn,
  bn: async () => (await import('./tables/bn')).bn,
  ml: async () => (await import('./tables/ml')).ml,
  mr: async () => (await import('./tables/mr')).mr,
  ta: async () => (await import('./tables/ta')).ta,
  th: async () => (await import('./tables/th')).th,
  ar: async () => (await import('./tables/ar')).ar,
  be: async () => (await import('./tables/be')).be,
  bg: async () => (await import('./tables/bg')).bg,
  el: async () => (await import('./tables/el')).el,
  // Devices that say "he-IL" get here too: the last code tried for it is "he", which the aliases
  // turn into "iw".
  iw: async () => (await import('./tables/iw')).iw,
  ja: async () => (await import('./tables/ja')).ja,
  ka: async () => (await import('./tables/ka')).ka,
  ru: async () => (await import('./tables/ru')).ru,
  sr: async () => (await import('./tables/sr')).sr,
  uk: async () => (await import('./tables/uk')).uk,
  ur: async () => (await import('./tables/ur')).ur,
  yi: async () => (await import('./tables/yi')).yi,
  mk: async () => (await import('./tables/mk')).mk,
  fa: async () => (await import('./tables/fa')).fa,
};
