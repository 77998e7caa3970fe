import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import { receivedMessage, silentMessage } from './pushMessages';
import type { PushMessage, ShownMessage } from './pushTypes';

export type { PushMessage, ShownMessage } from './pushTypes';

export const deviceType = Platform.OS === 'ios' ? 'ios' : 'android';

const CHANNEL = 'test-channel';

export const isPermitted = async () => (await Notifications.getPermissionsAsync()).granted;
export const askPermission = async () => (await Notifications.requestPermissionsAsync()).granted;

/** The token by which the device's own messaging service knows it; null when it gives none. */
export const deviceToken = async (): Promise<string | null> =>
  Notifications.getDevicePushTokenAsync().then(
    ({ data }) => String(data),
    () => null,
  );

/** Makes the messaging service forget this device's token. */
export const deletePushToken = () => Notifications.unregisterForNotificationsAsync().catch(() => {});

/** Android files notifications under a channel; making it again changes nothing. */
export async function prepareNotifications() {
  // The client shows each message itself, under the school's name, in place of what the server's message looks like.
  Notifications.setNotificationHandler({
    handleNotification: async ({ request }) => {
      const own = !isRemote(request.trigger);
      return { shouldShowBanner: own, shouldShowList: own, shouldPlaySound: own, shouldSetBadge: own };
    },
  });
  if (Platform.OS !== 'android') return;
  await Notifications.setNotificationChannelGroupAsync('test-group', { name: 'Test Channel Group' });
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Test Channel',
    description: 'My apps test channel',
    importance: Notifications.AndroidImportance.MAX,
  });
}

const isRemote = (trigger: unknown) => (trigger as { type?: string } | null)?.type === 'push';

export function onMessage(handler: (message: PushMessage) => void) {
  const subscription = Notifications.addNotificationReceivedListener(({ request }) => {
    if (isRemote(request.trigger)) handler(receivedMessage(request));
  });
  return () => subscription.remove();
}

/** Reports a token that the messaging service has renewed. Only Android does so. */
export function onNewToken(handler: (token: string) => void) {
  if (Platform.OS === 'ios') return () => {};
  const subscription = Notifications.addPushTokenListener(({ data }) => handler(String(data)));
  return () => subscription.remove();
}

export const showMessage = ({ id, title, body, color, badge }: ShownMessage) =>
  Notifications.scheduleNotificationAsync({
    identifier: id,
    content: { title, body, color, badge, sound: 'default', priority: Notifications.AndroidNotificationPriority.MAX },
    trigger: Platform.OS === 'android' ? { channelId: CHANNEL } : null,
  }).catch(() => {});

/**
 * Hands messages that arrive in the background to `task`. Android shows those that carry a text of their own by itself,
 * and iOS all of them.
 */
export function registerBackgroundTask(task: (message: PushMessage) => Promise<unknown>) {
  const name = 'background-message';
  TaskManager.defineTask<Notifications.NotificationTaskPayload>(name, async ({ data: payload }) => {
    if ('actionIdentifier' in payload || payload.notification) return;
    if (Platform.OS !== 'android' || AppState.currentState === 'active') return;
    await task(silentMessage(payload.data));
  });
  void Notifications.registerTaskAsync(name).catch(() => {});
}

/** The system draws its notifications itself. */
export const shownMessages = { subscribe: () => () => {}, current: (): ShownMessage | null => null, close: () => {} };
