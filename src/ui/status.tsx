/*
 * Draws what a screen shows while it waits, or in place of content it doesn't have. loader mounts
 * LoadingOverlay, which sets LogoSpinner on a disc inside Cover, and Awaited runs the same chain
 * within a box of its own. Whether a sign shows is decided by the caller, through an argument or
 * by mounting it; the only state here is the angle of the ring. Sizes of the overlay and its
 * spinner are percentages from useScreen, which stop growing at a width of 480, while messages and
 * the progress card have fixed ones.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Easing,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '@/i18n';
import { cover } from '@/platform/cover';
import { PopupLayer } from './Popup';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface CoverProps {
  label: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Covers what must wait: all that stands beside it. */
export function Cover({ label, style, children }: CoverProps) {
  const overlay = useRef<View>(null);
  // A layout effect, so that cover gets the mounted view before the first paint. What cover
  // returns serves as the cleanup at unmount, so the two must stay in one expression.
  useLayoutEffect(() => cover(overlay.current), []);
  return (
    <View ref={overlay} style={[styles.cover, style]} role="progressbar" aria-label={label} accessibilityViewIsModal>
      {children}
    </View>
  );
}

/** The overlay over a screen that waits for the server; nothing unless `show`. */
export const loader = (show: boolean) => (show ? <LoadingOverlay /> : null);

function LoadingOverlay() {
  const { wide } = useScreen();
  // At a width of 400 this is 96, with a radius of 48: half the side makes the square a circle.
  const size = wide(24);
  return (
    <Cover label="Loading" style={styles.dim}>
      <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
        <LogoSpinner />
      </View>
    </Cover>
  );
}

/** The same sign in the place of a part that is still to come: nothing else waits for it. */
export function Awaited() {
  const { wide } = useScreen();
  // The overlay is positioned absolutely and so gives its parent no height. minHeight keeps room
  // for the disc, which is 24 percent as well.
  return <View style={[styles.awaited, { minHeight: wide(24) }]}>{loader(true)}</View>;
}

/** A ring that turns around the school's logo. */
export function LogoSpinner() {
  const { wide } = useScreen();
  // The initialiser makes one Animated.Value for the life of the component; a new one at each
  // render would lose the angle.
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // One turn takes five seconds, so 1250 ms is a quarter, 90 degrees. The loop jumps from 1 back
    // to 0 unseen, because 360 and 0 degrees look the same and linear easing keeps the speed even
    // there.
    const turning = Animated.loop(
      Animated.timing(angle, { toValue: 1, duration: 5000, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [angle]);
  const rotate = angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  // At a width of 400 the ring is 84 with a border of 4, which leaves 76 inside for the logo's
  // circle of 72.
  const ring = wide(21);
  return (
    <View style={[styles.center, { width: ring, height: ring }]}>
      <Animated.View
        style={[
          styles.ring,
          { width: ring, height: ring, borderRadius: ring / 2, borderWidth: wide(1), transform: [{ rotate }] },
        ]}
      />
      <View style={[styles.center, styles.clip, { width: wide(18), height: wide(18), borderRadius: wide(9) }]}>
        <Image source={theme.logo} style={{ width: wide(16), height: wide(16) }} resizeMode="contain" />
      </View>
    </View>
  );
}

/** What a list shows in place of its rows when it has none. */
export const MessageView = ({ Message }: { Message?: string }) => (
  <View style={styles.message}>
    <Text style={styles.messageText}>{Message}</Text>
  </View>
);

/** What a screen, or a part of it, shows to a role that may not see it. */
export const PermissionDeniedView = () => (
  <View style={styles.message}>
    <Text style={styles.denied}>{t('PERMISSSION_MESSAGE')}</Text>
  </View>
);

/**
 * Disabled set to true shows the spinner; false leaves nothing, not even the padding.
 */
export const ListFooterSpinner = ({ Disabled, text }: { Disabled: boolean; text?: string }) =>
  Disabled ? (
    <View style={styles.footer}>
      <ActivityIndicator size="large" color="gray" />
      {text && <Text style={styles.more}>{text}</Text>}
    </View>
  ) : null;

/**
 * The counts are printed as they come, 3 and 8 as "3/8", with no check of their range.
 */
interface Progress {
  visible: boolean;
  currentProg: number;
  TotalProg: number;
}

/** How far a work of several steps is. No screen draws it at present. */
export const ProgressDialog = ({ visible, currentProg, TotalProg }: Progress) => (
  <PopupLayer visible={visible} label="Updating" onBack={() => {}} slide>
    <View style={styles.card}>
      <View style={[styles.half, styles.center, styles.blue]}>
        <Text style={[styles.progress, styles.white]}>Updating....</Text>
      </View>
      <View style={[styles.half, styles.center]}>
        <ActivityIndicator size="large" color="black" />
        <Text style={styles.progress}>{`${currentProg}/${TotalProg}`}</Text>
      </View>
    </View>
  </PopupLayer>
);

/**
 * Colours of the theme are read here once, as the module loads, so bindTheme has to run before
 * that to reach them; theme.logo is read at each render. The two halves of 175 fill the card's
 * 350, so these heights change together.
 */
const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  cover: { position: 'absolute', inset: 0, zIndex: 10, alignItems: 'center', justifyContent: 'center' },
  awaited: { flex: 1 },
  dim: { backgroundColor: 'rgba(0,0,0,0.1)' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.main, elevation: 10 },
  ring: { position: 'absolute', borderStyle: 'dotted', borderColor: theme.accent },
  clip: { overflow: 'hidden' },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  messageText: { color: theme.main, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  denied: { color: '#154360', fontSize: 16, textAlign: 'center' },
  footer: { width: '100%', paddingVertical: 16, alignItems: 'center' },
  more: { marginTop: 6, color: theme.faint, fontSize: 14 },
  card: { width: 300, height: 350, backgroundColor: 'white' },
  half: { height: 175 },
  blue: { backgroundColor: '#00aee3' },
  progress: { fontSize: 17, fontWeight: '700', color: 'black' },
  white: { color: 'white' },
});
