import { AppState } from 'react-native';

const MINUTE = 60_000;

/**
 * Tells whenever the clock may show another minute, in the form that React's `useSyncExternalStore` takes. Timers rest
 * while a device sleeps: none is longer than a minute, and whoever comes back to the client is told at once.
 */
export function watchMinutes(tell: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        tell();
        wait();
      },
      MINUTE - (Date.now() % MINUTE),
    );
  };
  wait();
  const front = AppState.addEventListener('change', tell);
  return () => {
    clearTimeout(timer);
    front.remove();
  };
}
