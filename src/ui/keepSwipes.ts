import type { GestureResponderEvent } from 'react-native';

/**
 * For what scrolls sideways inside a page. In a browser the tabs around it would take the same swipe for theirs; on a phone
 * the first press on it would do no more than close the keyboard.
 */
export const keepSwipes = {
  onTouchMove: (event: GestureResponderEvent) => event.stopPropagation(),
  keyboardShouldPersistTaps: 'handled',
} as const;
