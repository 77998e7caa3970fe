/*
 * Shows the tiles for the user's role and keeps the services that run alongside them. On mounting
 * it reads the stored login and turns it into launch parameters, which then feed the tiles, the
 * notifications scene and the request for the badge. The same step starts listening for messages
 * and registers the device, and unmounting ends the listening. A separate hook warns when the
 * network goes; its `told` flag belongs to the module, so it outlives a single mount of the
 * screen.
 */
import { useEffect, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { DIRECTIONS_URL, WEBSITE_URL } from '@/core/AppConstants';
import { byStatus, send } from '@/core/server';
import { showAlert } from '@/platform/alerts';
import { leaveApp } from '@/platform/back';
import { TileGrid } from '@/shell/dashboard/TileGrid';
import { groupsIn } from '@/shell/notifications/notifications';
import { useMoveMenu } from '@/shell/SideDrawer';
import { useOffline } from '@/ui/OfflineModal';
import { loader } from '@/ui/status';
import { TitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { useBack } from '@/ui/useBack';
import { launchParamsOf, type TileLaunchParams } from '../dashboard/launchParams';
import { bagOf, type Tile, tilesOf } from '../dashboard/tiles';
import { readLogin } from '../login';
import { scenes } from '../scenes';
import { t } from '../texts';
import { listenForMessages, registerDevice } from './push';

/**
 * `openURL` rejects when the address can't be opened. The empty catch keeps that from becoming an
 * unhandled rejection, and the press then simply has no effect.
 */
const visit = (address: string) => void Linking.openURL(address).catch(() => {});

function press(tile: Tile, user: TileLaunchParams) {
  switch (tile.opens) {
    case 'directions':
      return visit(DIRECTIONS_URL);
    case 'website':
      return visit(WEBSITE_URL);
    case 'nothing':
      return;
    default:
      // `profile` stands in for whichever scene the tile names, as the scenes in TileScene share
      // one type of bag. The cast affects only the types: the tile's own name is opened. It would
      // also hide a mismatch if a tile named a scene with a different bag.
      scenes.open(tile.opens as 'profile', bagOf(tile, user));
  }
}

/** How many kinds of notifications wait for the user; null when that can't be had. */
async function askBadge({ userid, academic_year_id, Institute_ID }: TileLaunchParams) {
  const answer = await send({
    path: 'api/notifications/list',
    base: 'TALVORE_API_LOCAL',
    form: { userId: userid, academic_year_id, institute_id: Institute_ID, login_type: 'Student' },
    accepts: byStatus,
  });
  // Counts groups, not single notifications: two groups give 2, however many notifications they
  // hold. Null keeps a failed request apart from a true count of 0.
  return answer.outcome === 'accepted' ? groupsIn(answer.reply.data).length : null;
}

/** Whether the alert of an earlier loss is still there to read. */
let told = false;

/**
 * Makes a button handler that clears `told` before it does anything else, so the next loss of
 * network can raise an alert again. With no argument, as for retrying, it does only that.
 */
const closed =
  (then = () => {}) =>
  () => {
    told = false;
    then();
  };

/** Says so each time that the network goes. */
function useOfflineAlert() {
  // The effect runs when `offline` changes. If the network returns and goes again while the alert
  // is unread, `told` is still true and no second alert is stacked on the first. The alert isn't
  // cancelable, so it closes through its two buttons, and both reset the flag.
  const offline = useOffline();
  useEffect(() => {
    if (!offline || told) return;
    told = true;
    showAlert({
      title: t('INFO_TEXT'),
      text: t('NETWORK_UNAVAILABLE'),
      cancelable: false,
      buttons: [
        { text: t('RETRY_Text'), onPress: closed() },
        { text: t('EXIT_TEXT'), onPress: closed(leaveApp) },
      ],
    });
  }, [offline]);
}

/** Everybody's first screen after signing in: their school, their name, and a tile for each thing that they do here. */
export function DashboardV1() {
  const moveMenu = useMoveMenu();
  const [user, setUser] = useState<TileLaunchParams>();
  const [loading, setLoading] = useState(true);
  const [badge, setBadge] = useState(0);

  useBack(true, leaveApp);
  useOfflineAlert();
  useEffect(() => {
    // Starts as a function that does nothing, so the cleanup can call it even if the login hasn't
    // arrived yet.
    let stop = () => {};
    let open = true;
    void readLogin().then((login) => {
      // If the screen has gone by now, going on would start a listener after the cleanup had run,
      // and nothing would stop it. Without a login the loader ends, `user` stays undefined and
      // pressing a tile does nothing.
      if (!login || !open) return setLoading(false);
      const known = launchParamsOf(login);
      setUser(known);
      stop = listenForMessages(login.data.id);
      void registerDevice(login.data.id);
      void askBadge(known).then((count) => {
        // On null the badge keeps the value it had, 0 at first. The loader ends either way, or
        // earlier if the picture is done first.
        if (count !== null) setBadge(count);
        setLoading(false);
      });
    });
    return () => {
      open = false;
      stop();
    };
  }, []);

  const openNotifications = () =>
    scenes.open('notifications', {
      userID: user?.userid,
      academic_year_id: user?.academic_year_id,
      instituteID: user?.Institute_ID,
    });
  return (
    <View style={styles.page}>
      <TitleBar
        title={t('dashboardDrawer')}
        left={{ label: 'Menu', icon: 'menu', onPress: () => moveMenu(true) }}
        right={[{ label: 'Notifications', icon: 'bell', badge, onPress: openNotifications }]}
      />
      <TileGrid
        tiles={tilesOf(user?.role)}
        onPress={(tile) => user && press(tile, user)}
        user={{ ...user, fname: user?.firstname, lname: user?.lastname }}
        onPictureDone={() => setLoading(false)}
      />
      {loader(loading)}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: theme.page } });
