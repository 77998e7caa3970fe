/*
 * Draws the library picture in a bordered frame, square or round, hidden from screen readers
 * because it tells nothing.
 */
import { Image, StyleSheet, View } from 'react-native';
import { theme } from '@/ui/theme';

/** The library's own picture, which stands beside each book that is lent. */
export const BookPicture = ({ round }: { round?: boolean }) => (
  <View style={[styles.frame, round && styles.round]} aria-hidden>
    <Image source={require('../../assets/colorfull_icons/library.png')} resizeMode="contain" style={styles.picture} />
  </View>
);

/**
 * The radius of 26 is half of 52, which makes the round frame a full circle.
 */
const styles = StyleSheet.create({
  frame: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 12,
    borderWidth: 1,
    borderColor: theme.line,
  },
  round: { borderRadius: 26 },
  picture: { width: 32, height: 32 },
});
