import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { type Answer, send } from '@/core/server';
import { t } from '@/i18n';
import { showToast } from '@/ui/Notices';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

const say = (text: string, kind: 'success' | 'danger') => showToast({ text, kind, button: 'OK' });

/** Shows what the server says against a request; true when there was nothing against it. */
function accepted(answer: Answer) {
  if (answer.outcome === 'refused') say(answer.message, 'danger');
  return answer.outcome === 'accepted';
}

/** A sentence with its stop. In some languages it has one of its own. */
const ended = (sentence: string) => (/[.\u06D4\u3002]$/.test(sentence) ? sentence : `${sentence}.`);

/** Has a link sent with which the user sets a new password. */
export default function ForgotPasswordScreen() {
  const { scale } = useScreen();
  const [email, setEmail] = useState('');
  const [known, setKnown] = useState(false);
  const [loading, setLoading] = useState(false);

  const checkEmail = async () => {
    if (accepted(await send({ path: 'api/users/checkemailforgotpassword', json: { email }, pair: false })))
      setKnown(true);
  };

  const postEmailID = async () => {
    if (loading) return;
    setLoading(true);
    const answer = await send({ path: 'api/users/forgot', json: { email }, pair: false });
    setLoading(false);
    if (accepted(answer)) say('Reset Password link sent to your mail ID.', 'success');
    if (answer.outcome === 'failed') say('Error Occured', 'danger');
  };

  return (
    <View style={styles.page}>
      <Text style={[styles.sentence, { fontSize: scale(15) }]}>{ended(t('forgotSentance'))}</Text>
      <TextInput
        style={styles.input}
        value={email}
        onChangeText={setEmail}
        onBlur={checkEmail}
        placeholder={t('forgotEmailID')}
        placeholderTextColor={theme.main}
        aria-label={t('forgotEmailID')}
        autoCapitalize="none"
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="done"
      />
      <Pressable
        role="button"
        onPress={postEmailID}
        disabled={!known}
        style={({ pressed }) => [styles.button, !known && styles.inert, pressed && styles.pressed]}
      >
        <Text style={[styles.label, { fontSize: scale(14) }]}>{t('ChangePassword')}</Text>
      </Pressable>
      {loader(loading)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 20, paddingTop: 32, paddingHorizontal: '4%' },
  sentence: { color: theme.main, textAlign: 'center', lineHeight: 22, maxWidth: 420 },
  input: {
    width: '100%',
    maxWidth: 480,
    height: 50,
    paddingHorizontal: 14,
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: 'lightgray',
    borderRadius: 6,
    fontSize: 16,
  },
  button: {
    width: '100%',
    maxWidth: 440,
    height: 44,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
  },
  inert: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  label: { color: theme.main, fontWeight: '600' },
});
