import type { GestureResponderEvent } from 'react-native';

/** For what scrolls sideways inside tabs: in a browser the tabs would take the same swipe for theirs. */
export const keepSwipes = { onTouchMove: (event: GestureResponderEvent) => event.stopPropagation() };
