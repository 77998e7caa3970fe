// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android gets that far
import { PermissionsAndroid, Platform } from 'react-native';
import InCallManager from 'react-native-incall-manager';

/** Android from version 12 on asks whether Bluetooth headsets may be looked for. */
const mayFindHeadsets = async () => {
  if (Platform.OS === 'android' && Platform.Version >= 31)
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT!).catch(() => {});
};

/**
 * Plays the others aloud, or over a headset, and keeps the screen on, until the function that it gives is called. `begin` runs
 * once the user has answered: Android asks one question at a time.
 */
export function startCall(begin: () => void) {
  let ended = false;
  void mayFindHeadsets().then(() => {
    if (ended) return;
    InCallManager.start({ media: 'video' });
    begin();
  });
  return () => {
    ended = true;
    InCallManager.stop();
  };
}
