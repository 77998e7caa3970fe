import { Alert } from 'react-native';
import type { AlertOptions, ShownAlert } from './alertTypes';

export type { AlertButton, AlertOptions, ShownAlert } from './alertTypes';

/** Shows an alert and returns at once. Later alerts lie over earlier ones. */
export function showAlert({ title = '', text = '', buttons = [{ text: 'OK' }], cancelable = true }: AlertOptions) {
  Alert.alert(title, text, buttons, { cancelable });
}

/** The system draws its alerts itself, so the client has none to draw. */
export const openAlerts = {
  subscribe: () => () => {},
  current: (): ShownAlert[] => NONE,
  close: (_alert: ShownAlert) => {},
};
const NONE: ShownAlert[] = [];
