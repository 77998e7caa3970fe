import { showAlert } from '@/platform/alerts';
import type { Reply } from './server';
import { logout } from './signIn';
import { store } from './store';

let shown = false;
/** The drawer has asked, before anybody began to write: nothing is lost by signing out at once. */
let final = false;

function tell() {
  shown = true;
  const close = () => {
    shown = false;
    if (final) tell();
  };
  const leave = () => {
    shown = final = false;
    store.dispatch(logout());
  };
  showAlert({
    title: 'Session Was Expired',
    text: 'Please Press Logout Button',
    buttons: [...(final ? [] : [{ text: 'Close', onPress: close }]), { text: 'Logout', onPress: leave }],
    cancelable: false,
  });
}

/**
 * Whether a reply says that the server no longer knows the login. The user is told, and can go back to what was written,
 * to copy it, until the next request meets the same. After the drawer's own question the user can only sign out.
 */
export function loginExpired(reply: Reply | undefined, toDrawer = false): boolean {
  if (reply?.type !== 'session_expire') return false;
  final ||= toDrawer;
  if (!shown) tell();
  return true;
}
