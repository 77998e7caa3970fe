/*
 * Draws a person as one row, with a bundled picture where there is no address and a dash where the
 * name is blank. An empty detail takes up no line, and a long one is cut to one.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { About } from '@/core/choices';
import { theme } from './theme';

/** Somebody in a list: photo, name, and what tells people of one name apart. */
export const Person = ({ name, detail, picture }: About & { name: string }) => (
  <View style={styles.person}>
    <Image source={picture ? { uri: picture } : require('../../assets/noimage.png')} style={styles.photo} />
    <View style={styles.texts}>
      <Text style={styles.name}>{name.trim() || '-'}</Text>
      {!!detail && (
        <Text style={styles.detail} numberOfLines={1}>
          {detail}
        </Text>
      )}
    </View>
  </View>
);

/**
 * `minWidth: 0` lets long words shrink beside the photo.
 */
const styles = StyleSheet.create({
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  photo: { width: 40, height: 40, borderRadius: 20, backgroundColor: theme.line },
  texts: { flex: 1, minWidth: 0 },
  name: { color: theme.text, fontSize: 15, fontWeight: '500' },
  detail: { color: theme.faint, fontSize: 13 },
});
