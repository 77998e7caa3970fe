import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { offerScripts } from '@/core/fetchScript';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { fetchScripts } from '@/platform/scriptUpdates';
import { newerInStore } from '@/platform/storeVersion';
import { PopupLayer } from '@/ui/Popup';
import { theme } from '@/ui/theme';

/** The address of the store's page when the store lists a newer version, else null. */
export const CheckUpdate = () => newerInStore().catch(() => null);

/**
 * Fetches newer scripts over the air, and installs them when the user agrees. Whoever has gone on from the dashboard by then
 * isn't asked: what they are writing would be lost. Scripts that were fetched start with the client's next start.
 */
export async function syncScripts() {
  const scripts = await fetchScripts().catch(() => null);
  if (scripts && scenes.current() === 'Dash') offerScripts(scripts);
}

interface Props {
  visible: boolean;
  onPressUpdate: () => void;
  onPressLater: () => void;
}

/** Leads to the store's page of a newer version. */
export const UpdateDialog = ({ visible, onPressUpdate, onPressLater }: Props) => (
  <PopupLayer visible={visible} label={t('UPDATE')} onBack={onPressLater} slide>
    <View style={styles.card}>
      <Image source={theme.logo} style={styles.logo} resizeMode="contain" />
      <View style={styles.words}>
        <Text style={styles.title}>{t('UPDATE')}</Text>
        <Text style={styles.text}>{t('NEWVERSION')}</Text>
        <View style={styles.buttons}>
          <Pressable role="button" onPress={onPressLater} style={styles.button}>
            <Text style={styles.label}>{t('LATER')}</Text>
          </Pressable>
          <Pressable role="button" onPress={onPressUpdate} style={styles.button}>
            <Text style={styles.label}>{t('UPDATENOW')}</Text>
          </Pressable>
        </View>
      </View>
    </View>
  </PopupLayer>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    width: '100%',
    maxWidth: 400,
    padding: 16,
    borderRadius: 12,
    backgroundColor: '#E3F2FD',
  },
  logo: { width: 60, height: 60 },
  words: { flex: 1, gap: 6 },
  title: { fontSize: 17, fontWeight: '700', color: theme.main },
  text: { fontSize: 15, color: theme.text },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 6 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  label: { color: theme.main, fontWeight: '700' },
});
