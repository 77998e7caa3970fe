import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  ImageBackground,
  type ImageSourcePropType,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { loginExpired } from '@/core/expiredLogin';
import type { FurtherScreen } from '@/core/furtherScreens';
import { academicYearOf, fullName, type LoginUserRecord, readLogin } from '@/core/login';
import { useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { byStatus, FAILED, send } from '@/core/server';
import { noPhoto } from '@/core/settings';
import { logout } from '@/core/signIn';
import { store } from '@/core/store';
import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { deviceKeys, readRecord } from '@/platform/deviceKeys';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { photoOf, type SiblingRecord } from './dashboard/fields';
import { tokenRequest } from './push';

/** Asks something small of the server, only to learn whether it still knows the login. */
async function probe(user: LoginUserRecord) {
  const answer = await send({
    path: 'api/schooladmindashboard/getSemesterDetailWithinInstitute',
    json: { institute_id: user.institute_id, academic_year_id: academicYearOf(user) },
    accepts: byStatus,
  });
  loginExpired(answer.reply);
}

/** Takes this device's token back from the server; only then does the login end here. */
async function removeTokenFromServer(user: LoginUserRecord) {
  const token = await deviceKeys.read('token');
  const { outcome } = await send(tokenRequest('remove', user.id, token ?? 'null'));
  if (outcome === 'accepted') store.dispatch(logout());
  else showAlert({ title: 'Error', text: FAILED });
}

/** Tells the server which recorded login ends. Nobody waits for it. */
async function SignoutFromApp() {
  const login_string = await deviceKeys.read('Login_String');
  await send({ path: 'api/users/logout', form: { login_string }, plain: true });
}

/** What the side drawer shows: who is signed in, the way to a few scenes, and the way out. */
export function DrawerMenu({ further }: { further: FurtherScreen[] }) {
  const [user, setUser] = useState<LoginUserRecord>();
  const [busy, run] = useBusy();

  useEffect(() => {
    void readLogin().then((login) => {
      if (!login?.data?.userRoles) return;
      setUser(login.data);
      void probe(login.data);
    });
  }, []);

  const signOut = () =>
    run(async () => {
      if (!user) return void store.dispatch(logout()); // a stored login without a user
      const removal = removeTokenFromServer(user);
      void SignoutFromApp();
      await removal;
    });
  const { institute_id: Institute_ID } = user ?? {};
  const academic_year_id = user && academicYearOf(user);
  const lines = further.filter(({ roles }) => user && roles.includes(user.userRoles.roles));
  return (
    <ScrollView style={styles.panel} contentContainerStyle={styles.body}>
      <Portrait user={user} />
      <Entry name="feedbackDrawer" icon={FEEDBACK} onPress={() => scenes.open('feedback')} />
      <Entry
        name="Online_ADMISSION"
        icon={FEEDBACK}
        onPress={() => scenes.open('onilneAdmission', { Institute_ID, academic_year_id })}
      />
      <Entry name="settingsDrawer" icon={SETTINGS} onPress={() => scenes.open('settings')} />
      {lines.length > 0 && <Entry name="View_More" icon={MORE} onPress={() => scenes.open('further', { lines })} />}
      <Pressable role="button" onPress={signOut} style={({ pressed }) => [styles.logout, pressed && styles.pressed]}>
        <Text style={styles.logoutText}>{t('LOGOUT_TEXT')}</Text>
      </Pressable>
      {busy && <ActivityIndicator size="large" color={theme.accent} />}
    </ScrollView>
  );
}

const FEEDBACK = require('../../assets/menu-feed-back-icon.png');
const SETTINGS = require('../../assets/menu-seating-icon.png');
const MORE = require('../../assets/menu-more-icon.png');

function Portrait({ user }: { user?: LoginUserRecord }) {
  const { high } = useScreen();
  const [failed, setFailed] = useState(false);
  const uri = (!failed && photoOf(user?.profile_image)) || noPhoto('45x45');
  const size = high(10);
  return (
    <View style={[styles.header, { height: high(30) }]}>
      <ImageBackground source={{ uri }} style={styles.photo} imageStyle={styles.dim} onError={() => setFailed(true)}>
        <Image source={{ uri }} style={{ width: size, height: size, borderRadius: size / 2 }} />
        <Text style={styles.name}>{user ? fullName(user.firstname, user.lastname) : ''}</Text>
        {user?.userRoles.roles === 'SCH_PARENT' && <ChildLine />}
      </ImageBackground>
    </View>
  );
}

/** The child that a parent has chosen on the dashboard, looked up again and again, since it can change there. */
function ChildLine() {
  const [name, setName] = useState('');
  useEffect(() => {
    const look = async () => {
      const child = await readRecord<SiblingRecord>('sibling');
      if (child) setName(fullName(child.first_name, child.last_name));
    };
    void look();
    const timer = setInterval(look, 4000);
    return () => clearInterval(timer);
  }, []);
  return <Text style={styles.child}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}:${name}`}</Text>;
}

const Entry = ({ name, icon, onPress }: { name: TextKey; icon: ImageSourcePropType; onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    android_ripple={{ color: theme.accent }}
    style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
  >
    <Image source={icon} style={styles.icon} />
    <Text style={styles.label}>{t(name)}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: theme.main },
  body: { paddingBottom: 32 },
  header: { borderBottomWidth: 1, borderBottomColor: 'white', marginBottom: 12 },
  photo: { flex: 1, justifyContent: 'flex-end', padding: 16, gap: 6 },
  dim: { opacity: 0.4 },
  name: { color: 'white', fontSize: 18, fontWeight: '700' },
  child: { color: 'white', fontSize: 14 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 18, minHeight: 54, paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
  icon: { width: 24, height: 24 },
  label: { color: 'white', fontSize: 16 },
  logout: {
    width: '70%',
    alignSelf: 'center',
    marginVertical: 24,
    minHeight: 46,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
  },
  logoutText: { color: theme.main, fontWeight: '700', fontSize: 15 },
});
