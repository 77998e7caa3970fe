/*
 * Draws one person of a call as a user icon in a round field with the name beside it; a given
 * colour reaches the name, not the icon.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';

/** One row in the list of those who are in a call. */
export const Participant = ({ name, color = theme.faint }: { name: string; color?: string }) => (
  <View style={styles.row}>
    <View style={styles.face}>
      <Icon name="user" size={28} />
    </View>
    <Text style={[styles.name, { color }]}>{name}</Text>
  </View>
);

/**
 * The radius is half of 50, which makes the face a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  face: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: theme.line,
  },
  name: { flex: 1, minWidth: 0, fontSize: 17 },
});
