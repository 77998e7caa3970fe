import { Alert } from 'react-native';
import type { AlertOptions, ShownAlert } from './alertTypes';

export type { AlertOptions, ShownAlert } from './alertTypes';

let standing = 0;

/** Shows an alert and returns at once. Later alerts lie over earlier ones. Only a button closes it. */
export function showAlert({ title = '', text = '', buttons = [{ text: 'OK' }], cancelable = true }: AlertOptions) {
  standing += 1;
  const closing = buttons.map((button) => ({
    ...button,
    onPress: () => {
      standing -= 1;
      button.onPress?.();
    },
  }));
  Alert.alert(title, text, closing, { cancelable });
}

/** Whether the user still has an alert to read. */
export const alertStands = () => standing > 0;

/** The system draws its alerts itself, so the client has none to draw. */
export const openAlerts = {
  subscribe: () => () => {},
  current: (): ShownAlert[] => NONE,
  close: (_alert: ShownAlert) => {},
};
const NONE: ShownAlert[] = [];
