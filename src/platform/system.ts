import { Platform } from 'react-native';

/** The two phone systems differ here and there in what a screen offers. A browser counts as Android. */
export const iOS = Platform.OS === 'ios';
