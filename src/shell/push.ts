import type { Id } from '@/core/login';

/** Asks whether messages are permitted and, once for each sign-in, tells the server this device's token. */
export async function checkPermission(_userID: Id) {}

/** Shows the messages that arrive while the dashboard lives. Gives what ends it. */
export const listenForMessages = (_userID: Id) => () => {};
