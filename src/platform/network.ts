import NetInfo from '@react-native-community/netinfo';

/** Tells whether the device is connected, each time that changes. */
export const onConnection = (handler: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => handler(isConnected !== false));
