import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, Image, ImageBackground, Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { fullName } from '@/core/login';
import { scenes } from '@/core/scenes';
import { noPhoto } from '@/core/settings';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { iOS } from '@/platform/system';
import { ActionSheet } from '@/ui/ActionSheet';
import { showToast } from '@/ui/Notices';
import { OfflineModal, useOffline } from '@/ui/OfflineModal';
import { loader } from '@/ui/status';
import { type BarButton, TitleBar } from '@/ui/TitleBar';
import { textWidth, wordWidth } from '@/ui/textWidth';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { useOpenMenu } from '../SideDrawer';
import { UpdateDialog } from '../updates';
import { type DashboardFields, noLogo } from './fields';
import { openFor } from './openFor';
import { pictures } from './pictures';
import { LOGIN_TYPES } from './requests';
import { bagOf, type Tile, tilesOf } from './tiles';
import { useDashboard } from './useDashboard';

const SMALLEST = 11;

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
    default:
      openFor(fields, tile.opens, bagOf(tile, fields));
  }
}

/** Everybody's first screen after signing in: their school, their name, and a tile for each thing that they do here. */
export default function Dashboard() {
  const { fields, loading, BadgeCount, Siblings, ...dashboard } = useDashboard();
  const openMenu = useOpenMenu();
  const [choosing, setChoosing] = useState(false);
  const offline = useOffline();
  const shown = useIsFocused();

  const child = Siblings.find(({ id }) => id === fields.std_id);

  const openNotifications = () => {
    const usertype = fields.role && LOGIN_TYPES[fields.role];
    const { userID, academic_year_id, instituteID } = fields;
    if (usertype) scenes.open('notifications', { userID, academic_year_id, instituteID, usertype });
  };
  const bell: BarButton = { label: 'Notifications', icon: 'bell', badge: BadgeCount, onPress: openNotifications };
  const children: BarButton = {
    label: 'Select Sibling',
    image: require('../../../assets/Siblings.png'),
    onPress: () => setChoosing(true),
  };

  return (
    <>
      <View style={styles.page}>
        <TitleBar
          title={t('dashboardDrawer')}
          left={{ label: 'Menu', icon: 'menu', onPress: openMenu }}
          right={Siblings.length ? [bell, children] : [bell]}
        />
        <TileGrid
          fields={fields}
          child={child && fullName(child.first_name, child.last_name)}
          notice={dashboard.childless}
          onPictureDone={dashboard.pictureDone}
        />
        {loader(loading)}
      </View>
      <ActionSheet
        visible={choosing}
        title="Select Sibling"
        entries={Siblings.map((one) => fullName(one.first_name, one.last_name))}
        chosen={child && Siblings.indexOf(child)}
        onChoose={(position) => void dashboard.ChangeSibling(Siblings[position]!)}
        onClose={() => setChoosing(false)}
      />
      {/* Over its own scene only: an exam that is being sat goes on without the network. */}
      <OfflineModal visible={offline && shown} />
      <UpdateDialog
        visible={dashboard.storePage !== null}
        onPressUpdate={() => {
          void Linking.openURL(dashboard.storePage!).catch(() => {});
          dashboard.putOffUpdate();
        }}
        onPressLater={dashboard.putOffUpdate}
      />
    </>
  );
}

interface Shown {
  fields: DashboardFields;
  /** A parent's chosen child, whose things the tiles show. */
  child?: string;
  notice: string;
  onPictureDone: () => void;
}

function TileGrid({ fields, ...shown }: Shown) {
  const { width, tablet } = useScreen();
  const columns = tablet ? 4 : 3;
  return (
    <FlatList
      key={columns}
      data={tilesOf(fields)}
      numColumns={columns}
      keyExtractor={({ title, image }) => title + image}
      ListHeaderComponent={<Header fields={fields} {...shown} />}
      contentContainerStyle={styles.grid}
      renderItem={({ item }) => <TileCard tile={item} side={width / columns} onPress={() => press(item, fields)} />}
    />
  );
}

/** A picture of the server, or its stand-in when it doesn't load. */
function usePicture(address: string, standIn: string) {
  const [failed, setFailed] = useState('');
  return { source: { uri: failed === address ? standIn : address }, onError: () => setFailed(address) };
}

function Header({ fields, child, notice, onPictureDone }: Shown) {
  const { high, wide } = useScreen();
  const photo = wide(16);
  return (
    <>
      <ImageBackground
        {...usePicture(fields.schoolimage, noLogo())}
        onLoadEnd={fields.role && onPictureDone}
        resizeMode="cover"
        style={{ minHeight: high(28) }}
      >
        <View style={styles.veil}>
          <Image
            {...usePicture(fields.profileimage, noPhoto('45x45'))}
            style={[styles.photo, { width: photo, height: photo, borderRadius: photo / 2 }]}
          />
          <Text style={styles.name}>{fullName(fields.fname, fields.lname)}</Text>
          {child && <Text style={styles.child}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}: ${child}`}</Text>}
        </View>
      </ImageBackground>
      {notice !== '' && (
        <Text role="status" style={styles.notice}>
          {notice}
        </Text>
      )}
    </>
  );
}

/** The size at which a label fits on its line. One that is still too long at the smallest takes a second line. */
function labelSize(text: string, width: number, usual: number) {
  const whole = Math.floor(width / textWidth(text, 1));
  const size = whole >= SMALLEST ? whole : Math.floor(width / wordWidth([text], 1));
  return Math.min(Math.max(size, SMALLEST), usual);
}

function TileCard({ tile, side, onPress }: { tile: Tile; side: number; onPress: () => void }) {
  const { tablet } = useScreen();
  const text = t(tile.title);
  return (
    <View style={{ width: side, minHeight: side, padding: 5 }}>
      <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
        <Image source={pictures[tile.image]} style={styles.icon} />
        <Text
          style={[styles.label, { fontSize: labelSize(text, side - 20, tablet ? 15 : 13) }]}
          numberOfLines={2}
          allowFontScaling={false}
        >
          {text}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.page },
  grid: { paddingBottom: 24 },
  veil: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 10,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  photo: { borderWidth: 2, borderColor: 'white', backgroundColor: theme.line },
  name: { color: 'white', fontSize: 18, fontWeight: '600' },
  child: { color: 'white', fontSize: 15 },
  notice: { padding: 14, color: theme.main, fontSize: 15, textAlign: 'center', backgroundColor: theme.accent },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 2,
    paddingVertical: 4,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: theme.line,
    backgroundColor: theme.card,
  },
  pressed: { opacity: 0.6 },
  icon: { width: 45, height: 45 },
  label: { color: theme.main, fontWeight: '500', textAlign: 'center' },
});
