import { Keyboard, type View } from 'react-native';

/** Lets wait what lies under an overlay. On a phone that takes the touches itself, but not what is typed. */
export function cover(_overlay: View | null): (() => void) | undefined {
  Keyboard.dismiss();
  return undefined;
}
