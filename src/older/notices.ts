import { showToast, type Toast } from '@/ui/Notices';
import { t } from './texts';

/** A short notice under the title bar: at the foot it would hide the button of a form. */
export const notice = (text: string, manner?: Pick<Toast, 'kind' | 'at' | 'duration'>) =>
  showToast({ text, at: 'top', button: t('OK_TEXT'), ...manner });

/** The answer of a form that no request takes. */
export const notYet = () => notice('Not available right now.');
