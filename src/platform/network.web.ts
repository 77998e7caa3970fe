/** Tells whether the device is connected, each time that changes. */
export function onConnection(handler: (connected: boolean) => void) {
  const online = () => handler(true);
  const offline = () => handler(false);
  window.addEventListener('online', online);
  window.addEventListener('offline', offline);
  return () => {
    window.removeEventListener('online', online);
    window.removeEventListener('offline', offline);
  };
}

export const isConnected = () => navigator.onLine;
