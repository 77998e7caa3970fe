/*
 * Shows a clock, a short notice and a button that leads back, and passes the title from the launch
 * parameters to the title bar. The router loads it for a table entry that has no load function and
 * takes the component from the default export, so it has to stay the default one.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { scenes } from '@/core/scenes';
import { Icon } from '@/ui/Icon';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';

/** Stands in for a scene that this version of the client doesn't have yet. */
export default function NotBuiltScreen({ title }: { title?: string }) {
  useTitleBar({ title });
  return (
    <View style={styles.page}>
      <Icon name="clock" size={48} color={theme.faint} />
      <Text style={styles.text}>This part of the app is not ready yet.</Text>
      <Pressable role="button" onPress={scenes.back} style={styles.button}>
        <Text style={styles.label}>Go back</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32 },
  text: { color: theme.faint, fontSize: 16, textAlign: 'center' },
  button: { paddingHorizontal: 28, paddingVertical: 12, borderRadius: 24, backgroundColor: theme.accent },
  label: { color: theme.main, fontWeight: '600', fontSize: 15 },
});
