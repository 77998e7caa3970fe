import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { Modal } from 'react-native';
import { signedOut } from '@/core/login';
import { t } from '@/i18n';
import { onHardwareBack } from '@/platform/back';
import { reloadPage } from '@/platform/page';
import { SceneNotice } from '@/ui/SceneNotice';

const TEXT = 'You are signed out.';

/**
 * Stands in the place of all that a page shows while its user is signed out. What was written is there again with them, and
 * what is to be told meanwhile, its children, waits for them: no key could close it unread.
 */
export function SignedOut({ children }: { children: ReactNode }) {
  const shown = useSyncExternalStore(signedOut.subscribe, signedOut.current, signedOut.current);
  useEffect(() => (shown ? onHardwareBack(() => true, true) : undefined), [shown]);
  if (!shown) return children;
  return (
    // By this id the page knows what not to hide.
    <Modal id="signedOut" aria-label={TEXT} onRequestClose={() => {}}>
      <SceneNotice icon="log-out" text={TEXT} button={t('login')} onPress={() => reloadPage()} />
    </Modal>
  );
}
