import { Image, StyleSheet, Text, View } from 'react-native';
import { theme } from '@/ui/theme';

/** One row in the list of those who are in a call. */
export const Participant = ({ name, color = theme.faint }: { name: string; color?: string }) => (
  <View style={styles.row}>
    <Image source={require('../../../assets/user.png')} style={styles.face} />
    <Text style={[styles.name, { color }]}>{name}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  face: { width: 50, height: 50, borderRadius: 25 },
  name: { flexShrink: 1, fontSize: 17 },
});
