import { StyleSheet, View } from 'react-native';

/** A shadow at the right edge of what scrolls sideways: more follows there. Its parent cuts off the half that sticks out. */
export const MoreBeside = () => <View style={styles.shadow} />;

const styles = StyleSheet.create({
  shadow: { position: 'absolute', top: 0, bottom: 0, right: -1, width: 1, boxShadow: '0 0 12px 5px rgba(0,0,0,0.4)' },
});
