import { useEffect, useSyncExternalStore } from 'react';
import { Modal } from 'react-native';
import { signedOut } from '@/core/login';
import { t } from '@/i18n';
import { onHardwareBack } from '@/platform/back';
import { reloadPage } from '@/platform/page';
import { SceneNotice } from '@/ui/SceneNotice';

const TEXT = 'You are signed out.';

/** Stands in the place of all that a page shows while its user is signed out. What was written is there again with them. */
export function SignedOut() {
  const shown = useSyncExternalStore(signedOut.subscribe, signedOut.current, signedOut.current);
  useEffect(() => (shown ? onHardwareBack(() => true, true) : undefined), [shown]);
  return (
    // By this id the page knows what not to hide.
    <Modal id="signedOut" visible={shown} aria-label={TEXT} onRequestClose={() => {}}>
      <SceneNotice icon="log-out" text={TEXT} button={t('login')} onPress={() => reloadPage()} />
    </Modal>
  );
}
