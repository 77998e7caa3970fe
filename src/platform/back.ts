import { BackHandler } from 'react-native';

/** Asks `handler` when the hardware back button is pressed; true means that it has dealt with the press. */
export function onHardwareBack(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const leaveApp = () => BackHandler.exitApp();

/** The router listens to the button itself. */
export const startBackButton = (_goBack: () => boolean) => {};
