import { type ColorValue, processColor } from 'react-native';

/** Black or white, whichever is read better on a colour. */
export function textOn(colour: ColorValue) {
  const value = Number(processColor(colour) ?? 0xffffff);
  const [red, green, blue] = [16, 8, 0].map((shift) => (((value >> shift) & 255) / 255) ** 2.2);
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue! > 0.18 ? 'black' : 'white';
}
