import { StyleSheet } from 'react-native';

/** The layout of the first picture: the logo a little above the middle. */
export const SharedStyles = StyleSheet.create({
  container: { flex: 1 },
  logotop: { flex: 5.5, alignItems: 'center', justifyContent: 'center' },
});
