import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The shorter side from which a window counts as a tablet's. */
const TABLET = 600;
/** Shares of the width stop growing here: on a tablet there is more to see, not the same in huge letters. */
const WIDEST = 480;

/** The window's size, but for what the system has at its sides, and the two scales by which the client's sizes follow it. */
export function useScreen() {
  const { width: whole, height } = useWindowDimensions();
  const { left, right } = useSafeAreaInsets();
  const width = whole - left - right;
  const shorter = Math.min(width, height);
  const wide = (percent: number) => (Math.min(width, WIDEST) * percent) / 100;
  return {
    width,
    height,
    tablet: shorter >= TABLET,
    /** A size "scaled with the screen". Type of 11 or more doesn't get smaller than that. */
    scale: (size: number) =>
      Math.max(Math.round(size * Math.min(Math.max(shorter / 375, 0.9), 1.25)), Math.min(size, 11)),
    /** A share of the screen's width, in percent. */
    wide,
    /** The same for a text, which can be read on the smallest phone too. */
    type: (percent: number) => Math.max(11, wide(percent)),
    /** A share of the screen's height, in percent. */
    high: (percent: number) => (height * percent) / 100,
  };
}
