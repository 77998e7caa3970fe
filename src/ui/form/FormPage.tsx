import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { loader } from '../status';
import { SubmitButton } from './SubmitButton';

interface Props {
  ButtonText: string;
  onPressSubmit: () => void;
  /** Covers the form with the usual loading sign. */
  busy?: boolean;
  /** Covers the form with this text while it is being sent. */
  sending?: string | false;
  children: ReactNode;
}

/** A form: its fields in a column that scrolls, clear of the keyboard, and the submit bar under it. */
export function FormPage({ ButtonText, onPressSubmit, busy = false, sending, children }: Props) {
  const page = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={page}
      style={styles.page}
      onLayout={() => page.current?.measureInWindow((_left, windowTop) => setTop(windowTop))}
    >
      {/* iOS moves the fields itself. */}
      <KeyboardAvoidingView
        behavior="padding"
        enabled={Platform.OS === 'android'}
        keyboardVerticalOffset={top}
        style={styles.page}
      >
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.fields}
        >
          {children}
        </ScrollView>
        <SubmitButton ButtonText={ButtonText} onPressSubmit={onPressSubmit} />
      </KeyboardAvoidingView>
      {loader(busy)}
      {sending && <SendingOverlay text={sending} />}
    </View>
  );
}

/** Covers a form while what was entered is on its way. */
export const SendingOverlay = ({ text }: { text: string }) => (
  <View style={styles.veil} role="progressbar" aria-label={text}>
    <ActivityIndicator size="large" color="#FFDE00" />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { paddingHorizontal: 17.5, paddingVertical: 10 },
  veil: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: 'rgba(17,17,17,0.9)',
  },
  text: { color: 'white', fontSize: 16, fontWeight: '600', textAlign: 'center' },
});
