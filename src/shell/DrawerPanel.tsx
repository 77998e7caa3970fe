/*
 * Lays out the drawer from its props alone: a portrait with name and extra lines, one row for each
 * entry, the sign-out button and a spinner. It knows nothing of the login or the scenes; each
 * press goes back to the caller through a callback. The only state is in the portrait, which
 * remembers that a photo failed to load.
 */
import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  ImageBackground,
  type ImageSourcePropType,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { noPhoto } from '@/core/settings';
import { t } from '@/i18n';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

export interface DrawerEntry {
  /**
   * Serves as the React key too, so the entries of one panel need different texts.
   */
  text: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}

interface Props {
  /** The address of the user's photo. */
  photo?: string;
  name: string;
  /** Further lines under the name. */
  children?: ReactNode;
  entries: DrawerEntry[];
  /**
   * Adds the spinner under the sign-out button; when left out, none shows.
   */
  busy?: boolean;
  onSignOut: () => void;
}

/** What the side drawer shows: who is signed in, the way to a few scenes, and the way out. */
export const DrawerPanel = ({ photo, name, children, entries, busy, onSignOut }: Props) => (
  <ScrollView style={styles.panel} contentContainerStyle={styles.body}>
    <Portrait photo={photo} name={name}>
      {children}
    </Portrait>
    {entries.map((entry) => (
      <Entry key={entry.text} {...entry} />
    ))}
    <Pressable role="button" onPress={onSignOut} style={({ pressed }) => [styles.logout, pressed && styles.pressed]}>
      <Text style={styles.logoutText}>{t('LOGOUT_TEXT')}</Text>
    </Pressable>
    {busy && <ActivityIndicator size="large" color={theme.accent} />}
  </ScrollView>
);

/**
 * Draws one address twice, dimmed across the whole header and as a round picture in front, with
 * the name and the children below it.
 */
function Portrait({ photo, name, children }: Pick<Props, 'photo' | 'name' | 'children'>) {
  const { high } = useScreen();
  // Set by the background's onError. The redraw that follows swaps both pictures, since they share
  // the same uri.
  const [failed, setFailed] = useState(false);
  const uri = (!failed && photo) || noPhoto('45x45');
  // The radius is half of this, which makes the square a circle: a size of 80 gets a radius of 40.
  const size = high(10);
  return (
    <View style={[styles.header, { height: high(30) }]}>
      <ImageBackground source={{ uri }} style={styles.photo} imageStyle={styles.dim} onError={() => setFailed(true)}>
        <Image source={{ uri }} style={{ width: size, height: size, borderRadius: size / 2 }} />
        <Text style={styles.name}>{name}</Text>
        {children}
      </ImageBackground>
    </View>
  );
}

/**
 * One row of the menu. Touch feedback comes twice on Android, as a ripple and as the dimming that
 * the other platforms show.
 */
const Entry = ({ text, icon, onPress }: DrawerEntry) => (
  <Pressable
    role="button"
    onPress={onPress}
    android_ripple={{ color: theme.accent }}
    style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
  >
    <Image source={icon} style={styles.icon} />
    <Text style={styles.label}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: theme.main },
  body: { paddingBottom: 32 },
  header: { borderBottomWidth: 1, borderBottomColor: 'white', marginBottom: 12 },
  photo: { flex: 1, justifyContent: 'flex-end', padding: 16, gap: 6 },
  dim: { opacity: 0.4 },
  name: { color: 'white', fontSize: 18, fontWeight: '700' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 18, minHeight: 54, paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
  icon: { width: 24, height: 24 },
  label: { color: 'white', fontSize: 16 },
  logout: {
    width: '70%',
    alignSelf: 'center',
    marginVertical: 24,
    minHeight: 46,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
  },
  logoutText: { color: theme.main, fontWeight: '700', fontSize: 15 },
});
