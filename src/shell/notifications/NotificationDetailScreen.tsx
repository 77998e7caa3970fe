/*
 * Shows the notifications of one kind as cards and reports each of them to the server as viewed on
 * opening. The records come complete with the scene's parameters, so nothing is fetched for the
 * list itself. Circulars differ from the other kinds: their cards can be pressed, which needs the
 * stored login, and the loader stays up until that has been read.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type LoginUserRecord, readLogin } from '@/core/login';
import { type SceneParams, scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { dateText } from '@/i18n/dateText';
import { Icon } from '@/ui/Icon';
import { loader } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { fieldsOf } from '../dashboard/fields';
import { bagOf, tilesOf } from '../dashboard/tiles';
import type { NotificationRecord } from './notifications';
import { cardText, kindText } from './words';

/** Opens the circulars as the user's own tile does; a role without that tile has nothing to open. */
function openCirculars(user: LoginUserRecord) {
  const fields = fieldsOf(user);
  const tile = tilesOf(fields).find(({ title }) => title === 'CircularHeader');
  // A parent is turned away even where the tile is found. The cast means that the compiler doesn't
  // check that the tile's scene takes these parameters.
  if (tile && user.userRoles.roles !== 'SCH_PARENT')
    scenes.open(tile.opens as 'circuler', bagOf(tile, fields) as SceneParams['circuler']);
}

/** The notifications of one kind. To open them is to have read them. */
export default function NotificationDetailScreen({ types, objs, user_id }: SceneParams['notificationDetail']) {
  useTitleBar({ title: kindText(types) });
  const circulars = types === 'Circular';
  // True from the start for circulars alone: the effect below returns early for other kinds, so
  // nothing would ever take their loader away.
  const [loading, setLoading] = useState(circulars);
  const [user, setUser] = useState<LoginUserRecord>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    // One request for each record, whatever its read_status, so a group of five sends five. Nobody
    // waits for the answers, and the ticks go on showing the status that came with the parameters.
    for (const { id } of objs)
      void send({ path: 'api/notifications/view', base: 'API_BASE_LIVE_URL', form: { empId: user_id, id } });
    if (!circulars) return;
    // Until this resolves, or when no login is stored, user stays undefined and a press on a
    // circular does nothing.
    void readLogin().then((login) => {
      setUser(login?.data);
      setLoading(false);
    });
  }, []);

  return (
    <>
      <ScrollView contentContainerStyle={styles.cards}>
        {objs.map((one) => (
          <Card key={one.id} notification={one} onPress={circulars ? () => user && openCirculars(user) : undefined} />
        ))}
      </ScrollView>
      {loader(loading)}
    </>
  );
}

/**
 * Whether onPress is given decides everything about pressing: without it the card is disabled and
 * has no button role. A read_status of 0 draws one tick, another value draws two, the second
 * pulled 9 to the left so that they overlap.
 */
function Card({ notification, onPress }: { notification: NotificationRecord; onPress?: () => void }) {
  const { notification_title, notification_description, created_at, read_status } = notification;
  return (
    <Pressable
      role={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <Icon name="bell" size={16} />
        <Text style={styles.title} numberOfLines={1}>
          {notification_title}
        </Text>
        <Text style={styles.date}>{dateText(created_at, 'DD-MM-YYYY')}</Text>
      </View>
      <Text style={styles.text} numberOfLines={1000}>
        {cardText(notification_description)}
      </Text>
      <View style={styles.ticks} role="img" aria-label={read_status === 0 ? 'Not read yet' : 'Read'}>
        <Icon name="check" size={16} />
        {read_status !== 0 && (
          <View style={styles.second}>
            <Icon name="check" size={16} />
          </View>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cards: { padding: 12, gap: 10 },
  card: { padding: 14, gap: 8, borderRadius: 12, borderWidth: 1, borderColor: theme.line, backgroundColor: theme.card },
  pressed: { opacity: 0.6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, color: theme.main, fontWeight: '600', fontSize: 15 },
  date: { color: theme.faint, fontSize: 13 },
  text: { color: theme.main, fontSize: 14, lineHeight: 20 },
  ticks: { flexDirection: 'row', alignSelf: 'flex-end' },
  second: { marginLeft: -9 },
});
