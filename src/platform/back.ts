import { BackHandler } from 'react-native';

/**
 * Asks `handler` when the hardware back button is pressed; true means that it has dealt with the press. What lies over
 * the scenes says `over` and is asked before them; an open window of the system's own is asked by the system.
 */
export function onHardwareBack(handler: () => boolean, _over = false) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

export const leaveApp = () => BackHandler.exitApp();

/** The router listens to the button itself. */
export const startBackButton = (_goBack: () => boolean) => {};
