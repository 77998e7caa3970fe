/*
 * Lists virtual classes page by page and lets the user enter one, create one or change a status.
 * Entering asks the server first and opens the dashboard with its answer; the row is remembered,
 * so that it can be renewed when the user comes back. A status change goes through the list, which
 * gets the altered row together with the request that saves it. Creating is offered to everybody
 * but students, changing a status only to an ADMIN.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { same } from '@/core/records';
import { lookUp, save, useBusy } from '@/core/saving';
import { scenes, useScene } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { VirtualClassDropdown } from '@/ui/form/Dropdown';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { loader } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { useFreshBehind } from '@/ui/useFresh';
import { useReturn } from '@/ui/useReturn';
import {
  askMeetings,
  entryOf,
  SelectedStatus,
  statuses,
  type VirtualClassBag,
  type VirtualClassMeetingRecord,
  withStatus,
} from './virtualClasses';

const asked = { title: 'Information' };

/** The virtual classes that concern the user: who made one starts it, everybody else joins. */
export function VirtualClassListScreen(whose: VirtualClassBag) {
  const { userType, users_id, Name, profileimage, academic_year_id, institute_id, Language_CODE } = whose;
  const ofStudent = userType === 'Student';
  const scene = useScene();
  const [busy, run] = useBusy();
  // Pages are asked for with the whole bag, so what the list contains depends on who is looking.
  const list = usePagedList((page) => askMeetings(page, whose), undefined);
  useFreshBehind(list.start);
  /** The class that was entered: it may have begun, or ended. */
  const entered = useRef<VirtualClassMeetingRecord>(undefined);
  // The ref is emptied after use: a later return from a scene other than a class, such as the one
  // for creating, renews nothing.
  useReturn(() => {
    if (entered.current) void list.renew(entered.current);
    entered.current = undefined;
  });

  const create = () =>
    scenes.open('createMeeting', {
      title: t('CREATE_MEETING'),
      userID: users_id,
      Name,
      profileimage,
      userType,
      academic_year_id,
      institute_id,
      Language_CODE,
    });
  // The button is left out for students, and it is the only way from this screen to the create
  // scene.
  useTitleBar({ title: 'Meeting List', right: ofStudent ? [] : [{ label: 'Add', icon: 'plus', onPress: create }] });

  // Serves both Start and Join. The meeting id comes as its own argument, because the row holds it
  // only inside an entry that may be absent.
  const enter = async (row: VirtualClassMeetingRecord, meeting_id: string) => {
    const json = { academic_year_id, institute_id, meeting_id };
    // Lets the lookup ask whether this screen is still on top, since the user may have gone
    // elsewhere before the answer arrives.
    const manner = { ...asked, isWanted: scene.isOnTop };
    const reply = await lookUp({ path: 'api/virtual_classes/updateMeetingStatus', json }, manner);
    if (!reply) return;
    // Set only after a usable reply: a failed attempt opens nothing and leaves no row to renew.
    entered.current = row;
    scene.open('confereceDashboard', {
      title: t('Video_Conference'),
      userID: users_id,
      Name,
      profileimage,
      userType,
      ...(ofStudent && { class_id: whose.class_id, section_id: whose.section_id }),
      meeting_id,
      meetingData: reply.data,
      institute_id,
    });
  };

  // Names the class by its virtual_class_no, while entering goes by the meeting id. The reply is
  // returned so that the list, which runs this function, learns whether the save succeeded.
  const switchTo = async (meeting_status: string, { virtual_class_no }: VirtualClassMeetingRecord) => {
    const json = { academic_year_id, institute_id, meeting_status, virtual_class_no };
    const reply = await save({ path: 'api/virtual_classes/updateMStatus', json }, asked);
    if (reply) showAlert({ title: 'Success', text: 'Meeting Status changed' });
    return reply;
  };

  return (
    <View style={styles.page}>
      <PagedRows
        list={list}
        renderItem={(row) => {
          // Can be undefined. The card then shows empty texts, its button does nothing when
          // pressed, and it counts as somebody else's class.
          const entry = entryOf(row);
          // Decides only the label and the colour of the button; the request sent on pressing is
          // the same either way.
          const own = entry !== undefined && same(entry.create_by, users_id);
          // The dropdown is also locked while this very row object is among those being changed,
          // so a second status can't be picked before the first is settled.
          return (
            <View style={styles.card}>
              <View style={styles.row}>
                <Icon name="users" size={36} />
                <View style={styles.words}>
                  <Text style={styles.name}>{entry?.meeting_id}</Text>
                  <Text style={styles.status}>{entry?.status}</Text>
                </View>
                <Pressable
                  role="button"
                  onPress={() => entry && run(() => enter(row, entry.meeting_id))}
                  style={({ pressed }) => [styles.button, own && styles.start, pressed && styles.pressed]}
                >
                  <Text style={styles.label}>{own ? 'Start' : 'Join'}</Text>
                </Pressable>
              </View>
              <VirtualClassDropdown
                options={statuses}
                defaultValue={t('SELECT_STATUS_TEXT')}
                value={SelectedStatus(row)}
                label={({ name }) => name}
                onSelect={(_, { id }) => list.change(row, withStatus(row, id), () => switchTo(id, row))}
                disabled={userType !== 'ADMIN' || list.changing.includes(row)}
              />
            </View>
          );
        }}
      />
      {loader(busy)}
    </View>
  );
}

/**
 * Cards have no bottom margin, so the gap between two is the 10 of the lower one's top, not 20. In
 * the button's style list, start comes after button and so replaces its background.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    margin: 10,
    marginBottom: 0,
    padding: 12,
    gap: 6,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  name: { color: theme.main, fontSize: 15, fontWeight: '700' },
  status: { color: theme.text, fontSize: 14 },
  button: {
    minHeight: 44,
    minWidth: 84,
    paddingHorizontal: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgb(0,110,140)',
  },
  start: { backgroundColor: theme.success },
  pressed: { opacity: 0.7 },
  label: { color: 'white', fontSize: 15, fontWeight: '600' },
});
