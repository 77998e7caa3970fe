/*
 * Ends a leftover login when the form mounts, then turns a submitted name and password into a new
 * session. Both paths go through the store: the first dispatches a logout, the second dispatches a
 * login and reads the result back from the state. The main scene opens only when that state says
 * the user is logged in.
 */
import { useEffect } from 'react';
import { readOwnLogin } from '@/core/login';
import { scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { settings } from '@/core/settings';
import { fetchLogin, logout } from '@/core/signIn';
import { store } from '@/core/store';
import { showAlert } from '@/platform/alerts';
import { OfflineModal, useOffline } from '@/ui/OfflineModal';
import { LoginForm } from './LoginForm';

/** Ends a login that is still stored when the form opens, here and on the server. */
async function SignoutFromApp() {
  const login = await readOwnLogin();
  if (!login) return;
  const login_string = `${login.data?.register_number ?? ''}${settings.loginStringSuffix}`;
  // Started before the store is cleared and awaited after it, so the local logout doesn't wait for
  // the server.
  const told = send({ path: 'api/users/logout', form: { login_string }, plain: true });
  store.dispatch(logout());
  await told;
}

async function doLogin(username: string, password: string) {
  await store.dispatch(fetchLogin(username, password));
  await new Promise((later) => setTimeout(later, 1000));
  // The state is read here, after the pause, so that it shows what the login has stored by then.
  if (store.getState().login_reducer.isLoggedIn) scenes.reset('main');
}

const TEXTS = { username: 'USERNAME', password: 'PASSWORD', forgotten: 'Forgot Password ?' };

export default function LoginScreen() {
  const offline = useOffline();
  useEffect(() => void SignoutFromApp(), []);
  const onSubmit = (username: string, password: string) => {
    if (username && password) return doLogin(username, password);
    showAlert({ text: 'Enter username and password', cancelable: false });
  };
  return (
    <>
      <LoginForm texts={TEXTS} onSubmit={onSubmit} />
      <OfflineModal visible={offline} />
    </>
  );
}
