/*
 * Draws the logo, 160 units scaled to the screen on each side, over the backdrop, with an empty
 * view below it; it takes no props and holds no state.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Backdrop } from '@/ui/Backdrop';
import { SharedStyles } from '@/ui/SharedStyles';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/** What shows until it is known whether somebody is signed in. */
export function SplashPicture() {
  const { scale } = useScreen();
  return (
    <Backdrop>
      <View style={SharedStyles.logotop}>
        <Image
          source={theme.logo}
          style={{ width: scale(160), height: scale(160) }}
          resizeMode="contain"
          aria-label="Logo"
        />
      </View>
      <View style={styles.rest} />
    </Backdrop>
  );
}

/**
 * The empty view under the logo claims 4.5 shares of the free height.
 */
const styles = StyleSheet.create({
  rest: { flex: 4.5 },
});
