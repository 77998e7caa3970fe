import { useState } from 'react';
import { FlatList, Image, ImageBackground, Pressable, StyleSheet, Text, View } from 'react-native';
import { shownName } from '@/core/login';
import { noPhoto } from '@/core/settings';
import { type TextKey, t } from '@/i18n';
import { textWidth, wordWidth } from '@/ui/textWidth';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { noLogo } from './fields';
import { pictures, type TilePicture } from './pictures';

/**
 * The lowest font size that a label may get, and the limit below which it is split over two lines.
 */
const SMALLEST = 11;

/**
 * Title and image joined are the list's key, so no two tiles may share both.
 */
interface ShownTile {
  title: TextKey;
  image: TilePicture;
}

interface Person {
  /** Absent until it is known who is signed in. */
  role?: string;
  fname?: string;
  lname?: string;
  profileimage?: string;
  schoolimage?: string;
}

interface HeaderProps {
  user: Person;
  /** A parent's chosen child, whose things the tiles show. */
  child?: string;
  /**
   * An empty text counts as none, and no strip is drawn.
   */
  notice?: string;
  onPictureDone: () => void;
}

interface Props<Tile> extends HeaderProps {
  tiles: Tile[];
  onPress: (tile: Tile) => void;
}

/** The school, who is signed in, and a tile for each thing that they do here. */
export function TileGrid<Tile extends ShownTile>({ tiles, onPress, ...header }: Props<Tile>) {
  const { width, tablet } = useScreen();
  // Also the key of the list: FlatList can't change numColumns while mounted, so another count
  // builds a new list. At a width of 390, three columns give tiles 130 wide.
  const columns = tablet ? 4 : 3;
  return (
    <FlatList
      key={columns}
      data={tiles}
      numColumns={columns}
      keyExtractor={({ title, image }) => title + image}
      ListHeaderComponent={<Header {...header} />}
      contentContainerStyle={styles.grid}
      renderItem={({ item }) => <TileCard tile={item} side={width / columns} onPress={() => onPress(item)} />}
    />
  );
}

/** A picture of the server, or its stand-in when it doesn't load. */
function usePicture(address: string | undefined, standIn: string) {
  const [failed, setFailed] = useState<string>();
  return {
    source: { uri: address && failed !== address ? address : standIn },
    onError: () => setFailed(address),
  };
}

function Header({ user, child, notice, onPictureDone }: HeaderProps) {
  const { high, wide } = useScreen();
  const photo = wide(16);
  return (
    <>
      <ImageBackground
        {...usePicture(user.schoolimage, noLogo())}
        onLoadEnd={user.role ? onPictureDone : undefined}
        resizeMode="cover"
        style={{ minHeight: high(28) }}
      >
        <View style={styles.veil}>
          <Image
            {...usePicture(user.profileimage, noPhoto('45x45'))}
            style={[styles.photo, { width: photo, height: photo, borderRadius: photo / 2 }]}
          />
          <Text style={styles.name}>{shownName(user.fname, user.lname)}</Text>
          {child && <Text style={styles.child}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}: ${child}`}</Text>}
        </View>
      </ImageBackground>
      {!!notice && (
        <Text role="status" style={styles.notice}>
          {notice}
        </Text>
      )}
    </>
  );
}

/** The size at which a label fits on its line. One that is still too long at the smallest takes a second line. */
function labelSize(text: string, width: number, usual: number) {
  // The width at size 1 scales to the largest size that fits. With 110 to fill, a text 8 wide at
  // size 1 gives 13. One 12 wide gives 9, below the smallest, so its words are measured instead:
  // at 6 they allow 18, which is then cut to the usual size.
  const whole = Math.floor(width / textWidth(text, 1));
  const size = whole >= SMALLEST ? whole : Math.floor(width / wordWidth([text], 1));
  // Keeps the result between the two limits: a word that would need size 10 still gets 11, and a
  // short label never grows past the usual size.
  return Math.min(Math.max(size, SMALLEST), usual);
}

/**
 * The label may fill side - 20: the outer padding takes 10, the tile's own 4 and its border 2,
 * which leaves 4 to spare. System font scaling is off for it, as it would undo the measured size.
 */
function TileCard({ tile, side, onPress }: { tile: ShownTile; side: number; onPress: () => void }) {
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
