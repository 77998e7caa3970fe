/*
 * Plays the messaging service within the page. Messages and renewed tokens enter through the
 * controls handed to `offerControls` and go to the handlers registered at that moment; none are
 * queued for later ones. `showMessage` puts a message into `shown`, which holds one at a time, so
 * a newer one replaces it. All this state lives in memory and ends with the page.
 */
import { offerControls } from './browserDevice';
import type { PushMessage, ShownMessage } from './pushTypes';
import { watched } from './watched';

export type { PushMessage, ShownMessage } from './pushTypes';

export const deviceType = 'android';

const messageHandlers = new Set<(message: PushMessage) => void>();
const tokenHandlers = new Set<(token: string) => void>();
const shown = watched<ShownMessage | null>(null);
let token: string | null = null;

offerControls({
  message: (message: PushMessage) => {
    for (const handler of messageHandlers) handler(message);
  },
  renewToken: (renewed: string) => {
    token = renewed;
    for (const handler of tokenHandlers) handler(renewed);
  },
});

export const isPermitted = async () => true;
export const askPermission = async () => true;

export async function deviceToken(): Promise<string | null> {
  // Made at the first call and then kept, so that later calls agree until `deletePushToken` or
  // `renewToken` changes it. The token handlers hear only of renewals, not of this one.
  token ??= `browser-${Math.random().toString(36).slice(2)}`;
  return token;
}

export async function deletePushToken() {
  token = null;
}

export async function prepareNotifications() {}

export function onMessage(handler: (message: PushMessage) => void) {
  messageHandlers.add(handler);
  return () => void messageHandlers.delete(handler);
}

export function onNewToken(handler: (renewed: string) => void) {
  tokenHandlers.add(handler);
  return () => void tokenHandlers.delete(handler);
}

export const showMessage = async (message: ShownMessage) => shown.set(message);

export const registerBackgroundTask = (_task: (message: PushMessage) => Promise<unknown>) => {};

/** The newest notification, which the client draws where the system would. */
export const shownMessages = { subscribe: shown.subscribe, current: shown.current, close: () => shown.set(null) };
