import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** A browser does it by itself, and in step with the finger. */
export const useStaying = (onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void) => ({
  scrolls: { onScroll, scrollEventThrottle: 50 },
  stays: (_left: number) => ({ zIndex: 1, position: 'sticky', left: 0 }) as object,
});
