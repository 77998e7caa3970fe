import { watched } from './watched';

/** The control that was pressed last. Phones don't tell. */
export const pressed = watched<unknown>(null);

let tapped = false;

/** For a button that another one may take the place of: the second tap of a double one would press that, unmeant. */
export function onceOnly(press: () => void) {
  if (tapped) return;
  tapped = true;
  setTimeout(() => {
    tapped = false;
  }, 300);
  press();
}
