import NetInfo from '@react-native-community/netinfo';

/** Tells whether the device is connected, each time that changes. */
export function onConnection(handler: (connected: boolean) => void) {
  let last: boolean | undefined;
  // The phone also reports what else it learns of a network.
  return NetInfo.addEventListener(({ isConnected }) => {
    const connected = isConnected !== false;
    if (connected !== last) handler(connected);
    last = connected;
  });
}
