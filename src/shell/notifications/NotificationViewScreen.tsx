import { ScrollView, StyleSheet, Text } from 'react-native';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { plainText } from './words';

/** One notification on its own. */
export default function NotificationViewScreen({ typenew, title, description }: SceneParams['notificationView']) {
  useTitleBar({ title: 'Notifications' });
  const lines = [
    [t('NOTIFICATION_TYPE'), typenew],
    [t('NOTIFICATION_TITLE'), title],
    [t('DISCRIPTION_TEXT'), plainText(description)],
  ];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {lines.map(([label, value]) => (
        <Text key={label} style={styles.value}>
          <Text style={styles.label}>{`${label} : `}</Text>
          {value}
        </Text>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 14, gap: 12 },
  label: { color: theme.main, fontWeight: '600' },
  value: { color: 'black', fontSize: 15, lineHeight: 22 },
});
