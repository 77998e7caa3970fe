import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { mayStore } from '@/platform/downloads';

/** Saves a document on the device and says where it lies, or that it couldn't be saved. */
export async function keepDocument(save: () => Promise<string | undefined>) {
  if (!(await mayStore())) {
    return showAlert({
      title: 'Permission Denied!',
      text: 'You need to give storage permission to download the file',
    });
  }
  try {
    const path = await save();
    if (path) showAlert({ title: 'The file saved to ', text: path });
  } catch {
    showAlert({ text: t('SOMTHINGWRONG') });
  }
}
