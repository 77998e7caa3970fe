import { useLayoutEffect } from 'react';
import { scenes } from '@/core/scenes';
import { checkLogin } from '@/core/signIn';
import { store } from '@/core/store';
import { setLanguage } from '@/i18n';
import { deviceLanguage } from '@/platform/language';
import { SplashPicture } from './SplashPicture';

/** The first scene: restores the login that the device keeps, then shows the dashboard or the sign-in form. */
export default function SplashScreen() {
  // Before the picture is painted, so that nothing waits for that.
  useLayoutEffect(() => {
    void Promise.all([store.dispatch(checkLogin()), setLanguage(deviceLanguage())]).then(() =>
      setTimeout(() => scenes.reset(store.getState().login_reducer.isLoggedIn ? 'main' : 'auth'), 3500),
    );
  }, []);
  return <SplashPicture />;
}
