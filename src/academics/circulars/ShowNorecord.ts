import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';

/**
 * Says that nothing was found, and goes on when that has been read. Only the last argument counts. No screen asks
 * for it at present.
 */
export const ShowNorecord = (_title: unknown, _text: unknown, onPress: () => void) =>
  showAlert({ text: t('Record_Not_found'), buttons: [{ text: 'OK', onPress }], cancelable: false });
