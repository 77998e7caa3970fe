import { showAlert } from '@/platform/alerts';
import type { Reply } from './server';
import { logout } from './signIn';
import { store } from './store';

let shown = false;

/** Whether a reply says that the server no longer knows the login. The user is told once, and can only sign out. */
export function loginExpired(reply: Reply | undefined): boolean {
  if (reply?.type !== 'session_expire') return false;
  if (!shown) {
    shown = true;
    showAlert({
      title: 'Session Was Expired',
      text: 'Please Press Logout Button',
      buttons: [
        {
          text: 'Logout',
          onPress: () => {
            shown = false;
            store.dispatch(logout());
          },
        },
      ],
      cancelable: false,
    });
  }
  return true;
}
