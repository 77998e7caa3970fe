import AsyncStorage from '@react-native-async-storage/async-storage';
import * as secrets from './secrets';

export type DeviceKey = 'data' | 'sibling' | 'token' | 'fcmToken' | 'Login_String' | 'language';

let last: Promise<unknown> = Promise.resolve();

/** Steps take effect in the order in which they were issued, also when nobody waits for them. */
function inOrder<T>(step: () => Promise<T>): Promise<T> {
  const turn = last.then(step, step);
  last = turn.catch(() => {});
  return turn;
}

/** What the client keeps on the device. A failed read counts as an absent value; a failed write or removal is let go. */
export const deviceKeys = {
  read: (key: DeviceKey): Promise<string | null> =>
    inOrder(async () => secrets.join(key, await AsyncStorage.getItem(key))).catch(() => null),
  write: (key: DeviceKey, text: string): Promise<void> =>
    inOrder(async () => AsyncStorage.setItem(key, await secrets.split(key, text))).catch(() => {}),
  /** Where one half of a record can't be removed, the other goes all the same: a login ends on the device in any case. */
  remove: (key: DeviceKey): Promise<unknown> =>
    inOrder(() => Promise.allSettled([secrets.forget(key), AsyncStorage.removeItem(key)])),
};

/** A stored record; null when the key is absent or holds no record. */
export async function readRecord<T>(key: DeviceKey): Promise<T | null> {
  try {
    const record = JSON.parse((await deviceKeys.read(key)) ?? 'null');
    return record && typeof record === 'object' ? record : null;
  } catch {
    return null;
  }
}
