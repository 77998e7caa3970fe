import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * A scene ends above the system's bar. What fills the window, as a picture does, has these looks: it goes on under the bar,
 * and what stands in it doesn't.
 */
export function useToEdge() {
  const { bottom } = useSafeAreaInsets();
  return { marginBottom: -bottom, paddingBottom: bottom };
}
