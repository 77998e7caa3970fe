import { t } from '@/i18n';
import { alertStands, showAlert } from '@/platform/alerts';
import { type NewerScripts, newerPage } from '@/platform/scriptUpdates';

export const offerScripts = ({ install }: NewerScripts) =>
  showAlert({
    title: t('UPDATE'),
    text: t('NEWVERSION'),
    buttons: [{ text: t('LATER') }, { text: t('UPDATENOW'), onPress: () => void install() }],
  });

/**
 * Fetches a part of the client that doesn't come with its first script; gives what ends that. While the network is away, it
 * asks again. A part that keeps failing may have gone with an older version: then the newer one is offered, once.
 */
export function fetchScript<Part>(load: () => Promise<Part>, arrived: (part: Part) => void) {
  let awaited = true;
  let offered = false;
  const offer = async () => {
    const newer = await newerPage();
    if (!newer || !awaited || offered || alertStands()) return;
    offered = true;
    offerScripts(newer);
  };
  const ask = async (failures = 0) => {
    try {
      const part = await load();
      if (awaited) arrived(part);
    } catch (error) {
      console.error(error); // a script that came, but is broken, would otherwise never be found
      if (failures % 3 === 2) void offer();
      setTimeout(() => awaited && ask(failures + 1), 2000);
    }
  };
  void ask();
  return () => {
    awaited = false;
  };
}
