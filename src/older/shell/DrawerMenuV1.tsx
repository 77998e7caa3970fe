/*
 * Builds the entries of the drawer menu and shows them with the user's photo and name. The login
 * is read once on mounting; until it arrives the name is empty and the admission number is blank.
 * Most of the list is fixed, but the entry for further screens depends on the user's roles and so
 * can only join after that read. Entries either open a scene, close the drawer or do nothing, and
 * signing out goes through the store.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { shownName } from '@/core/login';
import { logout } from '@/core/signIn';
import { store } from '@/core/store';
import { iOS } from '@/platform/system';
import { type DrawerEntry, DrawerPanel } from '@/shell/DrawerPanel';
import { useMoveMenu } from '@/shell/SideDrawer';
import { showToast } from '@/ui/Notices';
import { type LoginDataV1, readLogin } from '../login';
import { scenes } from '../scenes';
import { t } from '../texts';
import { furtherOf } from './further';

/**
 * Only dispatches the logout and opens no scene itself. The toast is for platforms other than iOS.
 */
function signOut() {
  store.dispatch(logout());
  if (!iOS) showToast({ text: 'Succesfully Logout', duration: 2000 });
}

/** The menu in the side drawer, and as a scene of its own. `numbered` shows the user's admission number as well. */
export function DrawerMenuV1({ numbered = true }: { numbered?: boolean }) {
  const moveMenu = useMoveMenu();
  const [user, setUser] = useState<LoginDataV1['data']>();
  // With no stored login this sets undefined, the same as before the read, so the menu still
  // draws, only without personal details.
  useEffect(() => void readLogin().then((login) => setUser(login?.data)), []);

  const nothing = () => {};
  const entries: DrawerEntry[] = [
    { text: t('dashboardDrawer'), icon: DASHBOARD, onPress: () => moveMenu(false) },
    { text: t('historyDrawer'), icon: HISTORY, onPress: nothing },
    { text: t('feedbackDrawer'), icon: FEEDBACK, onPress: () => scenes.open('feedback') },
    { text: t('settingsDrawer'), icon: SETTINGS, onPress: () => scenes.open('settings') },
    { text: t('helpDrawer'), icon: HELP, onPress: nothing },
    { text: t('termsDrawer'), icon: TERMS, onPress: nothing },
  ];
  // The list is made anew at each render, so this push can't add the entry twice. A length of 0
  // counts as false and leaves it out.
  if (furtherOf(user?.userRoles?.roles).length)
    entries.push({ text: t('View_More'), icon: MORE, onPress: () => scenes.open('further') });
  return (
    <DrawerPanel
      photo={user?.profile_image}
      name={user ? shownName(user.firstname, user.lastname) : ''}
      entries={entries}
      onSignOut={signOut}
    >
      {numbered && <Text style={styles.number}>{`${t('ADMISSION_NO')} :${user?.id ?? ''}`}</Text>}
    </DrawerPanel>
  );
}

/**
 * These constants stand below the component but are read only while it renders, when the module
 * has already run to its end. Each path is written out in full because the React Native bundler
 * resolves `require` for images from literal strings, not from paths put together at run time.
 */
const DASHBOARD = require('../../../assets/menu-dashboard-icon.png');
const HISTORY = require('../../../assets/menu-history-icon.png');
const FEEDBACK = require('../../../assets/menu-feed-back-icon.png');
const SETTINGS = require('../../../assets/menu-seating-icon.png');
const HELP = require('../../../assets/menu-help-icon.png');
const MORE = require('../../../assets/menu-more-icon.png');
const TERMS = require('../../../assets/menu-terms-icon.png');

const styles = StyleSheet.create({ number: { color: 'white', fontSize: 14 } });
