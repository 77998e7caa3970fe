import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/i18n';
import { alertStands } from '@/platform/alerts';
import { loadQrCamera } from '@/platform/loadQrCamera';
import { later } from '@/ui/later';
import { SceneNotice } from '@/ui/SceneNotice';
import { theme } from '@/ui/theme';

const waiting = <ActivityIndicator size="large" color="white" aria-label="Loading" style={{ flex: 1 }} />;
const QrCamera = later(loadQrCamera, waiting);

interface Props {
  onRead: (text: string) => void;
  /** Milliseconds from one read to the next. */
  pause: number;
  /** What was read is still on its way. */
  busy?: boolean;
}

/**
 * The camera with a square that the code belongs into. A code that stays there while there is an alert to read, or
 * something on its way, waits its pause once more.
 */
export function QrScanner({ onRead, pause, busy = false }: Props) {
  const [noCamera, setNoCamera] = useState(false);
  const ready = useRef(0);
  const inFront = useIsFocused(); // the camera is off under another scene
  const read = (text: string) => {
    const now = Date.now();
    const occupied = busy || alertStands();
    const early = now < ready.current;
    if (occupied || !early) ready.current = now + pause;
    if (!occupied && !early) onRead(text);
  };
  if (noCamera)
    return (
      <SceneNotice
        icon="camera-off"
        text="There is no camera, or it may not be used. You can allow it in the settings."
        button={t('RETRY_Text')}
        onPress={() => setNoCamera(false)}
      />
    );
  return (
    <View style={styles.view}>
      {inFront && <QrCamera onRead={read} onNoCamera={() => setNoCamera(true)} />}
      <View style={styles.over}>
        <View style={styles.marker} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: 'black' },
  over: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  // Of the height, so that it stays within the picture on a phone held sideways.
  marker: {
    height: '70%',
    maxHeight: 260,
    aspectRatio: 1,
    borderWidth: 3,
    borderRadius: 12,
    borderColor: theme.accent,
  },
});
