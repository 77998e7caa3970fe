import type { AlertOptions, ShownAlert } from './alertTypes';
import { watched } from './watched';

export type { AlertOptions, ShownAlert } from './alertTypes';

/**
 * The client draws the alerts that are open, the newest on top. A browser has none of this kind, and Android would close
 * one to show the next, also one that only its button may close.
 */
const open = watched<ShownAlert[]>([]);
let count = 0;

export function showAlert({ title = '', text = '', buttons = [{ text: 'OK' }], cancelable = true }: AlertOptions) {
  count += 1;
  open.set([...open.current(), { id: count, title, text, buttons, cancelable }]);
}

export const openAlerts = {
  subscribe: open.subscribe,
  current: open.current,
  close: (alert: ShownAlert) => open.set(open.current().filter((other) => other !== alert)),
};

/** Whether the user still has an alert to read. */
export const alertStands = () => open.current().length > 0;
