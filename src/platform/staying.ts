import { useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

/**
 * For parts that stay in sight while what they stand in scrolls sideways: what the scroll view takes, and their looks by
 * where they begin.
 */
export function useStaying(listener: (event: NativeSyntheticEvent<NativeScrollEvent>) => void) {
  const [scrolled] = useState(() => new Animated.Value(0));
  return {
    scrolls: {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: scrolled } } }], {
        useNativeDriver: true,
        listener,
      }),
      scrollEventThrottle: 1,
    },
    stays: (left: number) => {
      const translateX = scrolled.interpolate({
        inputRange: [left, left + 1],
        outputRange: [0, 1],
        extrapolateLeft: 'clamp',
      });
      return { zIndex: 1, transform: [{ translateX }] };
    },
  };
}
