/*
 * Reads the stored login once when the menu mounts and keeps its user in state; the photo, name,
 * entries and role filter are derived from that user at each render. Pressing an entry opens a
 * scene, with the user's institute and year or the filtered lines where the scene needs them.
 * Signing out sends two requests, and the answer about the device's token alone decides whether
 * the login ends here. The parent's child line listens to the chosen child by itself.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, Text } from 'react-native';
import { chosenChild } from '@/core/child';
import type { FurtherScreen } from '@/core/furtherScreens';
import { academicYearOf, type LoginUserRecord, readLogin, shownName } from '@/core/login';
import { useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { logout } from '@/core/signIn';
import { store } from '@/core/store';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { deviceKeys } from '@/platform/deviceKeys';
import { type DrawerEntry, DrawerPanel } from './DrawerPanel';
import { photoOf } from './dashboard/fields';
import { tokenRequest } from './push';

/** Asks something small of the server, only to learn whether it still knows the login. */
async function probe(user: LoginUserRecord) {
  await send({
    path: 'api/schooladmindashboard/getSemesterDetailWithinInstitute',
    json: { institute_id: user.institute_id, academic_year_id: academicYearOf(user) },
    purpose: 'probe',
  });
}

/** Takes this device's token back from the server; only then does the login end here, or where it has ended there. */
async function removeTokenFromServer(user: LoginUserRecord) {
  // With no token kept on the device, the word 'null' goes into the request in its place, so the
  // server is still asked and its answer still decides.
  const token = await deviceKeys.read('token');
  const answer = await send({ ...tokenRequest('remove', user.id, token ?? 'null'), purpose: 'leaving' });
  // Any other outcome leaves the store untouched: the user stays signed in, sees the server's
  // message and can press again.
  if (answer.outcome === 'accepted' || answer.outcome === 'expired') store.dispatch(logout());
  else showAlert({ title: 'Error', text: answer.message });
}

/** Tells the server which recorded login ends. Nobody waits for it. */
async function SignoutFromApp() {
  const login_string = await deviceKeys.read('Login_String');
  await send({ path: 'api/users/logout', form: { login_string }, plain: true, purpose: 'leaving' });
}

/** The menu in the side drawer. */
export function DrawerMenu({ further }: { further: FurtherScreen[] }) {
  const [user, setUser] = useState<LoginUserRecord>();
  const [busy, run] = useBusy();

  useEffect(() => {
    void readLogin().then((login) => {
      // The role filter below reads user.userRoles.roles, which would throw without userRoles.
      // Such a login leaves the user undefined, and signing out then takes the short way.
      if (!login?.data?.userRoles) return;
      setUser(login.data);
      void probe(login.data);
    });
  }, []);

  const signOut = () =>
    run(async () => {
      // The user is also undefined until readLogin has answered; a press that early ends the login
      // without telling the server.
      if (!user) return void store.dispatch(logout()); // a stored login without a user
      // Started first but awaited last, so that both requests are under way together and only this
      // one holds up the end of the run.
      const removal = removeTokenFromServer(user);
      void SignoutFromApp();
      await removal;
    });
  // The empty object lets the destructuring work before the login is read; Institute_ID is
  // undefined until then.
  const { institute_id: Institute_ID } = user ?? {};
  const academic_year_id = user && academicYearOf(user);
  // Empty without a user, so the entry that opens these lines is missing until the role is known.
  const lines = further.filter(({ roles }) => user && roles.includes(user.userRoles.roles));
  const entries: DrawerEntry[] = [
    { text: t('feedbackDrawer'), icon: FEEDBACK, onPress: () => scenes.open('feedback') },
    {
      text: t('Online_ADMISSION'),
      icon: FEEDBACK,
      onPress: () => scenes.open('onilneAdmission', { Institute_ID, academic_year_id }),
    },
    { text: t('settingsDrawer'), icon: SETTINGS, onPress: () => scenes.open('settings') },
  ];
  if (lines.length)
    entries.push({ text: t('View_More'), icon: MORE, onPress: () => scenes.open('further', { lines }) });
  return (
    <DrawerPanel
      photo={photoOf(user?.profile_image)}
      name={user ? shownName(user.firstname, user.lastname) : ''}
      entries={entries}
      busy={busy}
      onSignOut={signOut}
    >
      {user?.userRoles.roles === 'SCH_PARENT' && <ChildLine />}
    </DrawerPanel>
  );
}

/**
 * These constants may stand below the component because it reads them only when it renders, after
 * the whole module has run.
 */
const FEEDBACK = require('../../assets/menu-feed-back-icon.png');
const SETTINGS = require('../../assets/menu-seating-icon.png');
const MORE = require('../../assets/menu-more-icon.png');

/** The child that a parent has chosen on the dashboard. */
function ChildLine() {
  // The subscription sits in this component, so choosing another child redraws this line without
  // the menu having to pass anything down.
  const child = useSyncExternalStore(chosenChild.subscribe, chosenChild.current, chosenChild.current);
  const name = child ? shownName(child.first_name, child.last_name) : '';
  return <Text style={styles.child}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}:${name}`}</Text>;
}

const styles = StyleSheet.create({ child: { color: 'white', fontSize: 14 } });
