/*
 * Shows the kind, title and description that the scene's parameters carry, one under the other,
 * without asking the server.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { useTitleBar } from '@/ui/TitleBar';
import { plainText } from './words';

/** One notification on its own. No door leads here at present. */
export default function NotificationViewScreen({ typenew, title, description }: SceneParams['notificationView']) {
  useTitleBar({ title: 'Notifications' });
  // Each label is also the React key, so the three translations must differ. A null or absent
  // description becomes an empty text through plainText.
  const lines = [
    [t('NOTIFICATION_TYPE'), typenew],
    [t('NOTIFICATION_TITLE'), title],
    [t('DISCRIPTION_TEXT'), plainText(description)],
  ] as const;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {lines.map(([label, value]) => (
        <FactText key={label} label={label} value={value} style={styles.text} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 14, gap: 12 },
  text: { fontSize: 15 },
});
