import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { useBusy } from '@/core/saving';
import { t } from '@/i18n';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/** A sentence with its stop. In some languages it has one of its own. */
const ended = (sentence: string) => (/[.\u06D4\u3002]$/.test(sentence) ? sentence : `${sentence}.`);

interface Props {
  button: string;
  /** Nobody knows yet whether the address will do: the button is dimmed, and a press finds out. */
  unsure?: boolean;
  onEntered?: (email: string) => void;
  onSubmit: (email: string) => Promise<void>;
}

/** Asks for the address to which the way to a new password is sent. */
export function ForgotPasswordForm({ button, unsure, onEntered, onSubmit }: Props) {
  const { scale } = useScreen();
  const [email, setEmail] = useState('');
  const [loading, run] = useBusy();

  return (
    <View style={styles.page}>
      <Text style={[styles.sentence, { fontSize: scale(15) }]}>{ended(t('forgotSentance'))}</Text>
      <TextInput
        style={styles.input}
        value={email}
        onChangeText={setEmail}
        onBlur={() => onEntered?.(email)}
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
        onPress={() => run(() => onSubmit(email))}
        style={({ pressed }) => [styles.button, unsure && styles.unsure, pressed && styles.pressed]}
      >
        <Text style={[styles.label, { fontSize: scale(14) }]}>{button}</Text>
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
    color: theme.text,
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
  unsure: { backgroundColor: 'rgba(241,196,15,0.4)' }, // its text stays legible
  pressed: { opacity: 0.8 },
  label: { color: theme.main, fontWeight: '600' },
});
