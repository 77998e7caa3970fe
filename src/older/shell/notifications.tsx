import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { send } from '@/core/server';
import { dateText } from '@/i18n/dateText';
import NotificationListScreen from '@/shell/notifications/NotificationListScreen';
import { Fact, FactCard, FactText } from '@/ui/Facts';
import { type BarButton, useTitleBar } from '@/ui/TitleBar';
import { type OlderSceneParams, scenes } from '../scenes';
import { t } from '../texts';

/** The header's arrow leads to the dashboard, the device's own Back one step back. */
const left: BarButton = { label: 'Back', icon: 'arrow-left', onPress: () => scenes.reset('main') };
const rowText = (type: string, count: number | string) => `${type}  (${count}) `;

/** What the server has told the user, by kind. It keeps everybody's under the same name. */
export const NotificationListScreenV1 = (launch: OlderSceneParams['notifications']) => (
  <NotificationListScreen {...launch} usertype="Student" title={t('NOTIFICATION')} rowText={rowText} />
);

/** The notifications of one kind. */
export function NotificationDetailScreenV1({ types, objs, user_id }: OlderSceneParams['notificationDetail']) {
  useTitleBar({ title: t('NOTIFICATION'), left });
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
      {objs.map(({ id, notification_title: title, notification_description: description, created_at, read_status }) => (
        <FactCard
          key={id}
          onPress={() => scenes.open('notificationView', { typenew: types, title, description, user_id, notif_id: id })}
          head={
            <>
              <Fact label={t('NOTIFICATION_TYPE')} value={types} />
              <Fact label={t('NOTIFICATION_TITLE')} value={title} />
              <Fact label={t('NOTIFICATION_DESCRIPTION')} value={description} />
              <Fact label={t('LISTITEM_STATUS_TEXT')} value={t(Number(read_status) === 0 ? 'UNREAD' : 'READ')} />
              <Fact label={t('DATE_TEXT')} value={dateText(created_at, 'DD-MM-YYYY')} />
            </>
          }
        />
      ))}
    </ScrollView>
  );
}

/** One notification on its own, as it was written. To open it is to have read it. */
export function NotificationViewScreenV1(launch: OlderSceneParams['notificationView']) {
  const { typenew, title, description, user_id, notif_id } = launch;
  useTitleBar({ title: t('NOTIFICATION'), left });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => void send({ path: 'api/notifications/view', form: { empId: user_id, id: notif_id } }), []);
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <FactText label={t('NOTIFICATION_TYPE')} value={typenew} style={styles.text} />
      <FactText label={t('NOTIFICATION_TITLE')} value={title} style={styles.text} />
      <FactText label={t('DISCRIPTION_TEXT')} value={description ?? ''} style={styles.text} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 6 },
  page: { padding: 14, gap: 12 },
  text: { fontSize: 15 },
});
