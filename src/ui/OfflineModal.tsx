import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { onConnection } from '@/platform/network';
import { Icon } from './Icon';
import { PopupLayer } from './Popup';

/** Whether the device has lost the network since the screen opened. */
export function useOffline() {
  const [offline, setOffline] = useState(false);
  useEffect(() => onConnection((connected) => setOffline(!connected)), []);
  return offline;
}

/** Covers the screen while the device is offline; it has no button and goes by itself. */
export const OfflineModal = ({ visible }: { visible: boolean }) => (
  <PopupLayer visible={visible} label={t('ATTENTION_TEXT')} onBack={() => {}} slide>
    <View style={styles.card} role="alert">
      <View style={[styles.half, styles.red]}>
        {/* Out of the icons' font, which is there already: a picture would have to be fetched just now. */}
        <Icon name="wifi-off" size={64} color="white" />
        <Text style={[styles.text, styles.white]}>{t('ATTENTION_TEXT')}</Text>
      </View>
      <View style={styles.half}>
        <Text style={styles.text}>{t('NETWORK_CONNECTION')}</Text>
      </View>
    </View>
  </PopupLayer>
);

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 320, borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  half: { minHeight: 130, alignItems: 'center', justifyContent: 'center', padding: 20, gap: 10 },
  red: { backgroundColor: '#D32F2F' },
  text: { fontSize: 17, fontWeight: '700', textAlign: 'center', color: '#111' },
  white: { color: 'white' },
});
