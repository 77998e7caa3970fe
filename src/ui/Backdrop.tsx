import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import { SharedStyles } from './SharedStyles';
import { theme } from './theme';
import { useToEdge } from './toEdge';

/** The school's picture behind the scenes that anybody sees. */
export const Backdrop = ({ children }: { children: ReactNode }) => (
  <ImageBackground
    source={require('../../assets/login-main-bg.png')}
    style={[SharedStyles.container, styles.page, useToEdge()]}
    imageStyle={styles.picture}
    resizeMode="cover"
  >
    {children}
  </ImageBackground>
);

const styles = StyleSheet.create({
  page: { backgroundColor: theme.main },
  // Without a size of its own, a browser draws it as large as the file, and the page grows with it.
  picture: { width: '100%', height: '100%' },
});
