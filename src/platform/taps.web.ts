import { watched } from './watched';

/** What the space bar presses, besides buttons. */
export const PRESSED = ['checkbox', 'combobox', 'menuitem', 'option', 'radio', 'tab'];
const CONTROLS = ['button', 'input', 'textarea', ...['link', ...PRESSED].map((role) => `[role=${role}]`)].join();

/** The control that was pressed last. */
export const pressed = watched<Element | null>(null);

/** How soon, and how near to the first, the second tap of a double one comes. Whoever means another button aims anew. */
const SOON = 400;
const NEAR = 24;

let down = { time: 0, x: 0, y: 0 };
/** The last tap that counted. One that didn't begins no pair of its own: so whoever taps on is heard again. */
let first = down;
let isSecond = false;
/** What the first tap met: null where it pressed nothing, as one that stops a list. */
let met: Element | null = null;

function comeDown({ timeStamp: time, clientX: x, clientY: y }: PointerEvent) {
  isSecond = time - first.time < SOON && Math.hypot(x - first.x, y - first.y) < NEAR;
  down = { time, x, y };
  if (!isSecond) met = null;
}

/** The finger draws the page along: what it taps next is aimed at. */
function forget() {
  met = null;
}

function press(event: MouseEvent) {
  const target = event.target as Element;
  const control = target.closest(CONTROLS);
  // Every browser counts the clicks of a mouse. Of taps some say 1 each time; of keys, which touch nothing, all say 0.
  const isDouble = isSecond && event.detail > ((event as PointerEvent).pointerType === 'mouse' ? 1 : 0);
  isSecond = false;
  if (isDouble && met && met !== (control ?? target)) {
    event.preventDefault();
    event.stopImmediatePropagation();
    return;
  }
  first = down;
  met = control ?? target;
  if (control && control !== pressed.current()) pressed.set(control);
}

/** Many people double-tap by habit. The second tap belongs to what the first one met, not to what has come there since. */
export function startTaps() {
  window.addEventListener('pointerdown', comeDown, true);
  window.addEventListener('pointercancel', forget, true);
  window.addEventListener('click', press, true);
}

/** For a button that another one may take the place of: here the second tap doesn't reach that. */
export const onceOnly = (press: () => void) => press();
