import { showToast } from '@/ui/Notices';
import { t } from '../texts';

/** Says what a form still misses. */
export const warn = (text: string) => showToast({ text, button: t('OK_TEXT') });

/** The answer of a form that no request takes. */
export const notYet = () => warn('Not available right now.');
