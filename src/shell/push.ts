import { NOTIFICATION_COLOR, PUSH_NOTIFICATION_APP_NAME } from '@/core/AppConstants';
import type { Id } from '@/core/login';
import { byStatus, type Request, send } from '@/core/server';
import { deviceKeys } from '@/platform/deviceKeys';
import * as push from '@/platform/push';

/** Tells the server which device a user can be reached on, or no longer. */
export const tokenRequest = (what: 'add' | 'remove', user_id: Id, device_token: string): Request => ({
  path: `v1/pushnotification/${what}`,
  base: 'TALVORE_API_LOCAL',
  form: { user_id, device_token, device_type: push.deviceType },
  accepts: byStatus,
});

/** The token is kept once the server has it: it is the one that signing out takes back. */
async function addTokenToserver(userID: Id, token: string) {
  const { outcome } = await send(tokenRequest('add', userID, token));
  if (outcome === 'accepted') await deviceKeys.write('token', token);
}

/** Registers this device, once for each sign-in. */
async function getToken(userID: Id) {
  if (await deviceKeys.read('token')) return;
  const token = await push.deviceToken();
  if (token) await addTokenToserver(userID, token);
}

async function requestPermission(userID: Id) {
  const asked = push.askPermission();
  // Android gives a token whatever the user answers.
  if (push.deviceType === 'android' || (await asked)) await getToken(userID);
}

/** Sees to it that messages may be shown and that the server can reach this device. */
export async function checkPermission(userID: Id) {
  if (await push.isPermitted()) await getToken(userID);
  else await requestPermission(userID);
}

/** Shows a message under the school's name. */
const sendNotificaiton = ({ id, body, data }: push.PushMessage) =>
  push.showMessage({
    id,
    title: PUSH_NOTIFICATION_APP_NAME,
    body: body ?? data.body ?? '',
    color: NOTIFICATION_COLOR,
    badge: data._badge === undefined ? undefined : Number(data._badge),
  });

/** Gives the task for messages that arrive while nobody looks at the client. */
export const handler = () => sendNotificaiton;

/** Shows the messages that arrive while the dashboard lives. Gives what ends it. */
export function listenForMessages(userID: Id) {
  void push.prepareNotifications();
  const stopMessages = push.onMessage((message) => void sendNotificaiton(message));
  const stopTokens = push.onNewToken((token) => void addTokenToserver(userID, token));
  return () => {
    stopMessages();
    stopTokens();
  };
}
