import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';

/** An alert that only its button closes; the button calls the handler. */
export const ErrorAlert = (message: string | undefined, onPress?: () => void, title?: string) =>
  showAlert({ title, text: message, buttons: [{ text: t('OK_TEXT'), onPress }], cancelable: false });

export const showOkAlert = (message: string) => showAlert({ text: message });
