/*
 * Shows the academic tiles of a role and opens the scene behind the one that is pressed. A tile's
 * entry under the role decides both whether the tile appears and what its scene is given.
 * `AcademicMenu` only draws tiles and reports presses, so it works with any list of them.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/core/login';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { Icon } from '@/ui/Icon';
import { MessageView } from '@/ui/status';
import { useScreen } from '@/ui/useScreen';
import { type AcademicBag, type AcademicTile, academicTiles } from './academicMenu';

interface Props extends Omit<AcademicBag, 'role' | 'InstituteID' | 'instituteID'> {
  role?: string;
  Institute_ID?: Id;
}

/** The academic tiles of a principal and, fewer, of an administrator. */
export default function AcademicMenuScreen({ role, ...menu }: Props) {
  // A missing role ends here too. Past this line `role` is one of the two keys by which a tile is
  // read.
  if (role !== 'SCH_PRINCIPAL' && role !== 'SCH_ADMIN') return <MessageView Message={t('NO_DATA')} />;

  const open = (tile: AcademicTile) => {
    // The entry exists, because only tiles that have one for this role are drawn. It holds the
    // scene first, then the names of further fields.
    const [scene, ...more] = tile[role]!;
    const { Institute_ID, userid, academic_year_id, USER_ROLES_ID } = menu;
    const known = { ...menu, instituteID: Institute_ID };
    // The further fields come last and win over those above: a tile that names `instituteID`, with
    // an `Institute_ID` of 7, also gets `instituteID: 7`.
    scenes.open(scene, {
      title: t(tile.name),
      InstituteID: Institute_ID,
      userid,
      academic_year_id,
      USER_ROLES_ID,
      role,
      ...Object.fromEntries(more.map((field) => [field, known[field]])),
    });
  };
  return <AcademicMenu tiles={academicTiles.filter((tile) => tile[role])} onPress={open} />;
}

interface MenuProps {
  tiles: AcademicTile[];
  onPress: (tile: AcademicTile) => void;
}

/** Large tiles, two in a row. */
export const AcademicMenu = ({ tiles, onPress }: MenuProps) => (
  <FlatList
    data={tiles}
    numColumns={2}
    showsVerticalScrollIndicator={false}
    keyExtractor={(tile) => tile.name}
    renderItem={({ item }) => <Tile tile={item} onPress={() => onPress(item)} />}
  />
);

function Tile({ tile, onPress }: { tile: AcademicTile; onPress: () => void }) {
  const { width, scale } = useScreen();
  // Two squares fill the width: on a screen of 360 each is 180, with a box of 164 inside the
  // padding and an icon of 60.
  const side = width / 2;
  return (
    <View style={{ width: side, height: side, padding: 8 }}>
      <Pressable
        onPress={onPress}
        role="button"
        style={({ pressed }) => [styles.box, { backgroundColor: tile.color }, pressed && styles.pressed]}
      >
        <Icon name={tile.icon} size={side / 3} color="white" />
        <Text style={[styles.label, { fontSize: scale(13) }]}>{t(tile.name)}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, borderRadius: 16, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 8 },
  pressed: { opacity: 0.8 },
  label: { color: 'white', fontWeight: '600', textAlign: 'center' },
});
