import type { Id } from '@/core/login';
import { send } from '@/core/server';
import { deviceKeys } from '@/platform/deviceKeys';
import * as push from '@/platform/push';
import { tokenRequest } from '@/shell/push';

const iOS = push.deviceType === 'ios';

const addTokenToserver = (user: Id, token: string) => send(tokenRequest('add', user, token));

/** Tells the server on which device the user can be reached, at each dashboard anew. */
export async function registerDevice(user: Id) {
  if (!(await push.isPermitted()) && !(await push.askPermission())) return;
  const kept = iOS ? await deviceKeys.read('fcmToken') : null;
  const token = kept ?? (await push.deviceToken());
  if (!token) return;
  void addTokenToserver(user, token);
  if (iOS && !kept) await deviceKeys.write('fcmToken', token);
}

/** Shows the messages that arrive while the dashboard lives. Gives what ends it. */
export function listenForMessages(user: Id) {
  void push.prepareNotifications();
  const stopMessages = push.onMessage(({ id, body, data }) => {
    const title = iOS ? '' : String(data.title ?? '');
    void push.showMessage({ id, title, body: body ?? data.body ?? '', badge: iOS ? badgeOf(data._badge) : undefined });
  });
  const stopTokens = push.onNewToken((token) => void addTokenToserver(user, token));
  return () => {
    stopMessages();
    stopTokens();
  };
}

const badgeOf = (badge: unknown) => (badge === undefined ? undefined : Number(badge));
