import { showAlert } from '@/platform/alerts';
import { deviceKeys } from '@/platform/deviceKeys';
import { logout } from './signIn';
import { store } from './store';

let shown = false;
/** The drawer has asked, before anybody began to write: nothing is lost by signing out at once. */
let final = false;

function tell() {
  shown = true;
  const expired = deviceKeys.read('data');
  const close = () => {
    shown = false;
    if (final) tell();
  };
  const leave = async () => {
    shown = final = false;
    // Whoever has signed in again in another tab meanwhile simply goes on.
    if ((await deviceKeys.read('data')) === (await expired)) store.dispatch(logout());
  };
  showAlert({
    title: 'Session Was Expired',
    text: 'Please Press Logout Button',
    buttons: [...(final ? [] : [{ text: 'Close', onPress: close }]), { text: 'Logout', onPress: leave }],
    cancelable: false,
  });
}

/**
 * Tells the user that the server no longer knows the login. What was written is still there to be copied, until the next
 * request meets the same. After the drawer's own question the user can only sign out.
 */
export function tellExpiredLogin(byProbe: boolean) {
  final ||= byProbe;
  if (!shown) tell();
}
