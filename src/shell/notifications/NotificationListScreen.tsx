/*
 * Lists the kinds of notification with their counts, fetched anew whenever the screen gains focus.
 * An accepted reply is turned into groups by groupsIn, and a press on a row hands that group's
 * records on to the detail scene, which needs no request to show them. A refused reply leaves the
 * groups as they were and keeps its message for the retry notice.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text } from 'react-native';
import { type SceneParams, scenes } from '@/core/scenes';
import { send, withRows } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { t } from '@/i18n';
import { Icon } from '@/ui/Icon';
import { RetryNotice } from '@/ui/SceneNotice';
import { loader, MessageView } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { groupsIn, type NotificationGroupRecord } from './notifications';
import { groupText } from './words';

type Launch = SceneParams['notifications'];

/**
 * What is left after title and rowText are taken out is the set of launch parameters, which go to
 * the server and on to the detail scene.
 */
interface Props extends Launch {
  title?: string;
  /** What the row of a kind says. */
  rowText?: typeof groupText;
}

/** What the server has told the user, by kind. Leaving it draws the dashboard anew, with the new count on its bell. */
export default function NotificationListScreen({ title = 'Notifications', rowText = groupText, ...launch }: Props) {
  const { userID, academic_year_id, instituteID, usertype } = launch;
  useTitleBar({ title, onBack: () => scenes.reset('main') });
  /** Absent until the server has told them once. */
  const [groups, setGroups] = useState<NotificationGroupRecord[]>();
  const [loading, setLoading] = useState(true);
  // The message of a refused answer. It is shown only while groups is absent, so a failed refresh
  // leaves the earlier list on the screen.
  const [why, setWhy] = useState<string>();
  const latest = useLatest();
  const focused = useIsFocused();

  const ask = () => {
    const request = {
      path: 'api/notifications/list',
      base: 'API_BASE_LIVE_URL',
      form: { userId: userID, academic_year_id, institute_id: instituteID, login_type: usertype },
      accepts: withRows,
    } as const;
    void latest(
      () => send(request),
      (answer) => {
        setLoading(false);
        if (answer.outcome === 'accepted') setGroups(groupsIn(answer.reply.data));
        else setWhy(answer.message);
      },
    );
  };
  // Asked again whenever a visit to a kind ends, since reading has changed the counts.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only then
  useEffect(() => {
    // The effect runs on losing focus too, but asks only on gaining it, the first opening
    // included. It doesn't set loading, so a list already there is refreshed without the loader.
    if (focused) ask();
  }, [focused]);
  const again = () => {
    // Takes the retry notice away while the new request runs, since that is drawn only when
    // nothing is loading.
    setLoading(true);
    ask();
  };

  const open = ({ type, obj }: NotificationGroupRecord) =>
    scenes.open('notificationDetail', {
      types: type,
      objs: obj,
      user_id: userID,
      userID,
      academic_year_id,
      institute_id: instituteID,
      login_type: usertype,
    });
  // Absent and empty groups mean different things here: [] is an answer without notifications and
  // shows the no-data text, while undefined means that no answer was accepted and offers another
  // try.
  return (
    <>
      {groups?.length ? (
        <FlatList
          data={groups}
          keyExtractor={({ type }) => type}
          renderItem={({ item }) => (
            <Pressable
              role="button"
              onPress={() => open(item)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Icon name="bell" size={20} />
              <Text style={styles.text}>{rowText(item.type, item.count)}</Text>
              <Icon name="chevron-right" />
            </Pressable>
          )}
        />
      ) : (
        !loading && (groups ? <MessageView Message={t('NO_DATA')} /> : <RetryNotice why={why} again={again} />)
      )}
      {loader(loading)}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 60,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  pressed: { backgroundColor: theme.page },
  text: { flex: 1, color: theme.main, fontSize: 15, fontWeight: '600' },
});
