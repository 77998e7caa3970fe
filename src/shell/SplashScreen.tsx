import { useLayoutEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { scenes } from '@/core/scenes';
import { checkLogin } from '@/core/signIn';
import { store } from '@/core/store';
import { setLanguage } from '@/i18n';
import { deviceLanguage } from '@/platform/language';
import { Backdrop } from '@/ui/Backdrop';
import { SharedStyles } from '@/ui/SharedStyles';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/** The first scene: restores the login that the device keeps, then shows the dashboard or the sign-in form. */
export default function SplashScreen() {
  const { scale } = useScreen();
  // Before the picture is painted, so that nothing waits for that.
  useLayoutEffect(() => {
    void Promise.all([store.dispatch(checkLogin()), setLanguage(deviceLanguage())]).then(() =>
      setTimeout(() => scenes.reset(store.getState().login_reducer.isLoggedIn ? 'main' : 'auth'), 3500),
    );
  }, []);
  return (
    <Backdrop>
      <View style={SharedStyles.logotop}>
        <Image
          source={theme.logo}
          style={{ width: scale(160), height: scale(160) }}
          resizeMode="contain"
          aria-label="Logo"
        />
      </View>
      <View style={styles.rest} />
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 4.5 },
});
