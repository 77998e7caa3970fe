/*
 * Draws the sign-in form and passes what was typed to onSubmit, without judging it itself. The
 * button and the password field's keyboard key share one submit, which runs under useBusy and
 * turns the button by its ref while the sign-in lasts. A link leads to the scene for a forgotten
 * password.
 */
import { useRef, useState } from 'react';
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
import { useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { leaveApp } from '@/platform/back';
import { iOS } from '@/platform/system';
import { AnimatedLoadingButton, type LoadingButton } from '@/ui/AnimatedLoadingButton';
import { Backdrop } from '@/ui/Backdrop';
import { IconTextInput } from '@/ui/IconTextInput';
import { SharedStyles } from '@/ui/SharedStyles';
import { theme } from '@/ui/theme';
import { useBack } from '@/ui/useBack';
import { useScreen } from '@/ui/useScreen';

interface Props {
  texts: { username: string; password: string; forgotten: string };
  /** Signs in, unless something is missing. The button turns for as long as that takes, and no second press counts. */
  onSubmit: (username: string, password: string) => Promise<void> | undefined;
}

/** Where users say who they are. */
export function LoginForm({ texts, onSubmit }: Props) {
  const { width, scale } = useScreen();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  // One state for both the masking of the text and the icon that toggles it, so the two can't
  // disagree.
  const [hidden, setHidden] = useState(true);
  const passwordField = useRef<TextInput>(null);
  const button = useRef<LoadingButton>(null);
  // The busy flag is left out because the button shows the wait by itself.
  const [, run] = useBusy();

  useBack(true, leaveApp);

  const submit = () =>
    run(async () => {
      // Not awaited yet: undefined has to be told from a promise first, so that the button doesn't
      // start turning when something is missing.
      const signedIn = onSubmit(username, password);
      if (!signedIn) return;
      button.current?.showLoading(true);
      // Stops the button after a failure as well as a success, and a rejection still goes on to
      // run. Awaiting keeps run busy until the end. The ref may be null by then, if a successful
      // sign-in has taken the form away.
      await signedIn.finally(() => button.current?.showLoading(false));
    });

  // On a screen 360 wide the form takes 313.2; at 800 it would be 696 and is held at 420.
  const formWidth = Math.min(width * 0.87, 420);
  // Without "handled", the first tap while the keyboard is open would only close it, and the
  // button or link would need a second one.
  return (
    <Backdrop>
      <KeyboardAvoidingView style={SharedStyles.container} behavior="padding" keyboardVerticalOffset={iOS ? 64 : 0}>
        <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
          <Image source={theme.logo} style={{ width: scale(160), height: scale(160) }} resizeMode="contain" />
          <View style={{ width: formWidth, gap: 10 }}>
            <IconTextInput
              imageSource={require('../../../assets/user.png')}
              placeholder={texts.username}
              onChangeText={setUsername}
              onSubmitEditing={() => passwordField.current?.focus()}
            />
            <IconTextInput
              imageSource={require('../../../assets/lock.png')}
              Ref={passwordField}
              placeholder={texts.password}
              secureTextEntry={hidden}
              onChangeText={setPassword}
              onSubmitEditing={submit}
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
            onPress={submit}
          />
          <Pressable role="link" onPress={() => scenes.open('forgotpass')} hitSlop={12}>
            <Text style={styles.link}>{texts.forgotten}</Text>
          </Pressable>
        </ScrollView>
      </KeyboardAvoidingView>
    </Backdrop>
  );
}

/**
 * flexGrow lets the content fill a tall screen, so that it can be centred, and still scroll when
 * it is higher than the space left.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: 16 },
  link: { color: 'white', fontSize: 15 },
});
