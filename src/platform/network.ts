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

let connected = true;
onConnection((now) => {
  connected = now;
});

/** Whether it is connected now, as far as anybody can tell. */
export const isConnected = () => connected;
