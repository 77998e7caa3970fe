import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from './Icon';
import { theme } from './theme';

interface Props {
  text: string;
  icon?: IconName;
  /** Stands in a circle before the text. */
  badge?: IconName;
  /** The text stands in the middle. */
  centred?: boolean;
  onPress: () => void;
}

/** One line of a screen that leads to others. */
export const MenuRow = ({ text, icon = 'chevron-right', badge, centred, onPress }: Props) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    {badge && (
      <View style={styles.badge}>
        <Icon name={badge} color="white" />
      </View>
    )}
    <Text style={[styles.text, (centred || badge) && styles.wide, centred && styles.centred]}>{text}</Text>
    <Icon name={icon} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 18,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  pressed: { backgroundColor: theme.page },
  // A long word breaks before the sign behind it.
  text: { flexShrink: 1, minWidth: 0, paddingVertical: 8, color: theme.main, fontSize: 16 },
  wide: { flex: 1 },
  centred: { textAlign: 'center' },
  badge: {
    width: 44,
    height: 44,
    marginVertical: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: theme.main,
  },
});
