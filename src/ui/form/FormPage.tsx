import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Cover, loader } from '../status';
import { useTabsLock } from '../Tabs';
import { useLong } from '../useLong';
import { SubmitButton } from './SubmitButton';

const Reveal = createContext((_part: View) => {});

/** Brings a part of the form into sight. */
export const useReveal = () => useContext(Reveal);

interface Props {
  /** Without it there is no submit bar: the page is only read. */
  ButtonText?: string;
  onPressSubmit?: () => void;
  /** Covers the form with the usual loading sign. */
  busy?: boolean;
  /** What was entered is on its way: a text covers the form, or the usual sign, and no way leads out. */
  saving?: string | boolean;
  /**
   * Photos are still being made ready: a press on the button waits for them. Forms that take no files leave it out: only
   * files may be on their way for so long that nobody is kept here.
   */
  preparing?: boolean;
  /** The button has nothing to do yet, and looks like it. */
  idle?: boolean;
  children: ReactNode;
}

/** Beside a keyboard a phone on its side has no more room than this. The submit bar would take half of it. */
const LOW = 160;

/** How long files keep somebody at the form. What came of them is told wherever one is by then. */
const PATIENCE = 60_000;

/** A form: its fields in a column that scrolls, clear of the keyboard, and the submit bar under it. */
export function FormPage({ ButtonText, onPressSubmit, busy, saving, preparing, idle, children }: Props) {
  const [waiting, setWaiting] = useState(false);
  const submit = useEffectEvent(() => onPressSubmit?.());
  useEffect(() => {
    if (!waiting || preparing) return;
    setWaiting(false);
    submit();
  }, [waiting, preparing]);
  const unready = !!preparing && waiting;
  const long = useLong(!!saving && preparing !== undefined, PATIENCE);
  useTabsLock(unready || (!!saving && !long));
  const page = useRef<View>(null);
  const [top, setTop] = useState(0);
  const [low, setLow] = useState(false);
  const column = useRef<ScrollView>(null);
  const fields = useRef<View>(null);
  const reveal = (part: View) => part.measureLayout(fields.current!, (_left, y) => column.current?.scrollTo({ y }));
  // Under another scene it has no height at all.
  const measure = (height: number) => height > 0 && setLow(height < LOW);
  const bar = ButtonText && <SubmitButton ButtonText={ButtonText} idle={idle} onPressSubmit={() => setWaiting(true)} />;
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
        <View style={styles.page} onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}>
          <ScrollView ref={column} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
            <View ref={fields} style={styles.fields}>
              <Reveal value={reveal}>{children}</Reveal>
            </View>
            {low && bar}
          </ScrollView>
          {!low && bar}
        </View>
      </KeyboardAvoidingView>
      {typeof saving === 'string' ? <SendingOverlay text={saving} /> : loader(!!(busy || saving || unready))}
    </View>
  );
}

/** Covers a form while what was entered is on its way. */
export const SendingOverlay = ({ text }: { text: string }) => (
  <Cover label={text} style={styles.veil}>
    <ActivityIndicator size="large" color="#FFDE00" />
    <Text style={styles.text}>{text}</Text>
  </Cover>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { paddingHorizontal: 17.5, paddingVertical: 10 },
  veil: { gap: 16, padding: 24, backgroundColor: 'rgba(17,17,17,0.9)' },
  text: { color: 'white', fontSize: 16, fontWeight: '600', textAlign: 'center' },
});
