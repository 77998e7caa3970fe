import { StyleSheet, UIManager } from 'react-native';
// @ts-expect-error: it has no types
import { createSheet } from 'react-native-web/dist/exports/StyleSheet/dom';
import type { DeviceKey } from './deviceKeys';
import { PRESSED, startTaps } from './taps.web';

/** Among which things the arrow keys move, and what holds them together. */
const HOLDERS: Record<string, string> = { menuitem: 'menu', option: 'listbox', radio: 'radiogroup', tab: 'tablist' };
const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** The browser's own controls know these keys; what the client draws in their place learns them here. */
function pressKey(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  const role = target.role ?? '';
  const step = STEPS[event.key];
  if (event.key === ' ' && PRESSED.includes(role)) target.click();
  else if (event.key === 'ArrowDown' && role === 'combobox') target.click();
  else if (step && HOLDERS[role]) {
    const all = [...target.closest(`[role=${HOLDERS[role]}]`)!.querySelectorAll<HTMLElement>(`[role=${role}]`)];
    all.at((all.indexOf(target) + step) % all.length)?.focus();
  } else return;
  event.preventDefault();
}

/** Languages whose letters reach further up or down than the line of a text that is cut off after so many lines. */
const TALL = ['ar', 'bn', 'fa', 'gu', 'hi', 'ka', 'kn', 'ml', 'mr', 'ta', 'th', 'ur', 'yi'].map(
  (code) => `:lang(${code})`,
);

/** The class of every text that is cut off after so many lines: it ends in dots then. */
const styles = StyleSheet.create({ cut: { textOverflow: 'ellipsis' } as object });
const [cut] = (StyleSheet as unknown as (style: object) => [classes: string])(styles.cut);

/** What a phone does with texts by itself. */
const TEXTS = [
  // Each of its paragraphs runs as its letters do, and begins at the left in every language.
  '[dir=auto] { text-align: left; unicode-bidi: plaintext }',
  `.${cut}:where(${TALL}) { line-height: 1.6 }`,
  // The dots at the end of a hint stand at its end.
  '::placeholder { unicode-bidi: plaintext }',
];

/** Once its user is signed out, only what says so is left of a page: no scene, popup or notice can be read or pressed. */
const SIGNED_OUT = [
  ':root:has(#signedOut) :not(#signedOut, #signedOut *) { visibility: hidden !important }',
  '#signedOut { visibility: visible }',
];

/** A popup gives the focus back once it has faded away. By then people may have scrolled on, and the page stays there. */
function focusInPlace(node: HTMLElement) {
  node.setAttribute('tabindex', String(node.tabIndex)); // what has none takes no focus
  node.focus({ preventScroll: true });
}

export function startPage() {
  Object.assign(UIManager, { focus: focusInPlace });
  document.addEventListener('keydown', pressKey);
  startTaps();
  // Else some browsers load the page anew when a scene is pulled down, and a half-written form is gone.
  document.documentElement.style.overscrollBehaviorY = 'none';
  const sheet = createSheet();
  // After what holds for all texts (group 1), before what a screen says of its own (from 2 on).
  for (const rule of [...TEXTS, ...SIGNED_OUT]) sheet.insert(rule, 1.5);
}

let leaving = false;

/** From now on the browser asks before it leaves the page or loads it anew; gives what ends that. */
export function guardPage() {
  const ask = (event: BeforeUnloadEvent) => {
    if (!leaving) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

/** Whether a page at this address could read what the client keeps in the browser. */
export const isOwnPage = (address: string) => new URL(address, window.location.href).origin === window.location.origin;

/** Loads the page anew. A guarded one asks first, unless it has to go at once. */
export function reloadPage(atOnce = false) {
  leaving ||= atOnce;
  window.location.reload();
}

/** Looks at what is stored under a key when another tab has changed it, or may have while this one was out of sight. */
export function watchKey(key: DeviceKey, look: (text: string | null) => void) {
  const lookNow = () => look(localStorage.getItem(key));
  window.addEventListener('storage', lookNow);
  document.addEventListener('visibilitychange', lookNow);
}
