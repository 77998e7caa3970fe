/*
 * Puts the data of useDashboard on the screen: a title bar with bell and menu, the grid of tiles,
 * the sheet for choosing a child, and two dialogs. A pressed tile goes through press, which deals
 * with the few that open no scene and hands the others to openFor with a bag filled from the
 * current fields. A chosen child goes back to the hook through ChangeSibling, and the fields that
 * it then returns redraw the tiles.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { shownName } from '@/core/login';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { iOS } from '@/platform/system';
import { ActionSheet } from '@/ui/ActionSheet';
import { showToast } from '@/ui/Notices';
import { OfflineModal, useOffline } from '@/ui/OfflineModal';
import { loader } from '@/ui/status';
import { type BarButton, TitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { useMoveMenu } from '../SideDrawer';
import { UpdateDialog } from '../updates';
import type { DashboardFields } from './fields';
import { openFor } from './openFor';
import { LOGIN_TYPES } from './requests';
import { TileGrid } from './TileGrid';
import { bagOf, type Tile, tilesOf } from './tiles';
import { useDashboard } from './useDashboard';

/**
 * An absent or empty address brings a message instead, an alert on iOS and a toast elsewhere. A
 * link that can't be opened is passed over in silence, since the catch swallows the rejection.
 */
function openWebsite(address: string | undefined) {
  if (address) void Linking.openURL(address).catch(() => {});
  else if (iOS) showAlert({ text: 'No Website Found' });
  else showToast({ text: 'No WebSite Found', duration: 2000 });
}

/** What a tile does: most open a scene, with what the dashboard knows at that moment. */
function press(tile: Tile, fields: DashboardFields) {
  switch (tile.opens) {
    case 'website':
      return openWebsite(fields.institute_URL);
    case 'tracking':
      return showAlert({ text: 'PLEASE INTEGRATE TRACKING DEVICE' });
    case 'calendarNotice':
      return showAlert({ text: t('Data_NOT_Uploaded') });
    case 'nothing':
      return;
    // Whatever no case above catches goes to openFor, so a new kind of tile that opens no scene
    // needs its own case here.
    default:
      openFor(fields, tile.opens, bagOf(tile, fields));
  }
}

/** Everybody's first screen after signing in: their school, their name, and a tile for each thing that they do here. */
export default function Dashboard() {
  const { fields, loading, BadgeCount, Siblings, ...dashboard } = useDashboard();
  const moveMenu = useMoveMenu();
  const [choosing, setChoosing] = useState(false);
  const offline = useOffline();
  const shown = useIsFocused();

  // For a parent, std_id holds the id of the chosen child. Without a match the child is undefined,
  // and neither the header's name nor the sheet's mark appears.
  const child = Siblings.find(({ id }) => id === fields.std_id);

  const openNotifications = () => {
    // Undefined while the role is unknown or has no entry in LOGIN_TYPES; the bell then opens
    // nothing.
    const usertype = fields.role && LOGIN_TYPES[fields.role];
    const { userID, academic_year_id, instituteID } = fields;
    if (usertype) scenes.open('notifications', { userID, academic_year_id, instituteID, usertype });
  };
  const bell: BarButton = { label: 'Notifications', icon: 'bell', badge: BadgeCount, onPress: openNotifications };
  // Joins the bell in the bar only when there are Siblings.
  const children: BarButton = {
    label: 'Select Sibling',
    image: require('../../../assets/Siblings.png'),
    // Only opens the sheet. The sheet answers with a position, which is looked up in Siblings, so
    // its entries must keep the order of that array.
    onPress: () => setChoosing(true),
  };

  // The two loaders exclude each other: the one beside the tiles waits for the children only when
  // loading is over, and the one for the page shows while it lasts.
  return (
    <>
      <View style={styles.page}>
        <TitleBar
          title={t('dashboardDrawer')}
          left={{ label: 'Menu', icon: 'menu', onPress: () => moveMenu(true) }}
          right={Siblings.length ? [bell, children] : [bell]}
        />
        <View style={styles.tiles}>
          <TileGrid
            tiles={tilesOf(fields)}
            onPress={(tile) => press(tile, fields)}
            user={fields}
            child={child && shownName(child.first_name, child.last_name)}
            notice={dashboard.childless}
            onPictureDone={dashboard.pictureDone}
          />
          {loader(dashboard.awaitsChildren && !loading)}
        </View>
        {loader(loading)}
      </View>
      <ActionSheet
        visible={choosing}
        title="Select Sibling"
        entries={Siblings.map((one) => shownName(one.first_name, one.last_name))}
        chosen={child && Siblings.indexOf(child)}
        onChoose={(position) => dashboard.ChangeSibling(Siblings[position]!)}
        onClose={() => setChoosing(false)}
      />
      {/* Over their own scene only: an exam that is being sat goes on without the network, and in the version that it began in. */}
      <OfflineModal visible={offline && shown} />
      <UpdateDialog
        visible={shown && dashboard.storePage !== null}
        onPressUpdate={() => {
          // The ! relies on the dialog's visible condition, which requires a storePage that isn't
          // null.
          void Linking.openURL(dashboard.storePage!).catch(() => {});
          // Going to the store puts the update off as well, just as the Later button does.
          dashboard.putOffUpdate();
        }}
        onPressLater={dashboard.putOffUpdate}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.page },
  tiles: { flex: 1 },
});
