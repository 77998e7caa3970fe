import { useEffect, useRef, useState } from 'react';
import {
  Image,
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextInput,
  View,
} from 'react-native';
import { readLogin } from '@/core/login';
import { scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { settings } from '@/core/settings';
import { fetchLogin, logout } from '@/core/signIn';
import { store } from '@/core/store';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { leaveApp } from '@/platform/back';
import { iOS } from '@/platform/system';
import { AnimatedLoadingButton, type LoadingButton } from '@/ui/AnimatedLoadingButton';
import { Backdrop } from '@/ui/Backdrop';
import { IconTextInput } from '@/ui/IconTextInput';
import { OfflineModal, useOffline } from '@/ui/OfflineModal';
import { SharedStyles } from '@/ui/SharedStyles';
import { theme } from '@/ui/theme';
import { useBack } from '@/ui/useBack';
import { useScreen } from '@/ui/useScreen';

/** Ends a login that is still stored when the form opens, here and on the server. */
async function SignoutFromApp() {
  const login = await readLogin();
  if (!login) return;
  const login_string = `${login.data?.register_number ?? ''}${settings.loginStringSuffix}`;
  const told = send({ path: 'api/users/logout', form: { login_string }, plain: true });
  store.dispatch(logout());
  await told;
}

export default function LoginScreen() {
  const { width, scale } = useScreen();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [hidden, setHidden] = useState(true);
  const offline = useOffline();
  const passwordField = useRef<TextInput>(null);
  const button = useRef<LoadingButton>(null);
  const signingIn = useRef(false);

  useEffect(() => void SignoutFromApp(), []);
  useBack(true, leaveApp);

  const onSubmit = () => {
    if (signingIn.current) return;
    if (!username || !password) showAlert({ text: 'Enter username and password', cancelable: false });
    else void doLogin();
  };

  const doLogin = async () => {
    signingIn.current = true;
    button.current?.showLoading(true);
    await store.dispatch(fetchLogin(username, password));
    setTimeout(() => {
      signingIn.current = false;
      button.current?.showLoading(false);
      if (store.getState().login_reducer.isLoggedIn) scenes.reset('main');
    }, 1000);
  };

  const formWidth = Math.min(width * 0.87, 420);
  return (
    <Backdrop>
      <KeyboardAvoidingView style={SharedStyles.container} behavior="padding" keyboardVerticalOffset={iOS ? 64 : 0}>
        <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
          <Image source={theme.logo} style={{ width: scale(160), height: scale(160) }} resizeMode="contain" />
          <View style={{ width: formWidth, gap: 10 }}>
            <IconTextInput
              imageSource={require('../../../assets/user.png')}
              placeholder="USERNAME"
              onChangeText={setUsername}
              onSubmitEditing={() => passwordField.current?.focus()}
            />
            <IconTextInput
              imageSource={require('../../../assets/lock.png')}
              Ref={passwordField}
              placeholder="PASSWORD"
              secureTextEntry={hidden}
              onChangeText={setPassword}
              onSubmitEditing={onSubmit}
              showPassWordIcon
              showPassword={hidden}
              onCLickPasswordShow={() => setHidden(!hidden)}
            />
          </View>
          <AnimatedLoadingButton
            ref={button}
            width={formWidth}
            height={scale(44)}
            title={t('login')}
            titleFontSize={scale(15)}
            titleColor={theme.main}
            activityIndicatorColor={theme.main}
            backgroundColor={theme.accent}
            borderRadius={8}
            onPress={onSubmit}
          />
          <Pressable role="link" onPress={() => scenes.open('forgotpass')} hitSlop={12}>
            <Text style={styles.link}>Forgot Password ?</Text>
          </Pressable>
        </ScrollView>
      </KeyboardAvoidingView>
      <OfflineModal visible={offline} />
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: 16 },
  link: { color: 'white', fontSize: 15 },
});
