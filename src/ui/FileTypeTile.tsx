import { ImageBackground, StyleSheet, Text } from 'react-native';
import { useScreen } from './useScreen';

/** Stands for a file that is no picture. Its screen decides what a press does. */
export function FileTypeTile({ ExtensionFile }: { ExtensionFile: string }) {
  const { wide, scale } = useScreen();
  return (
    <ImageBackground
      source={require('../../assets/attachment.png')}
      resizeMode="contain"
      style={[styles.tile, { width: wide(25), height: wide(25) }]}
    >
      <Text style={[styles.text, { fontSize: scale(15) }]}>{ExtensionFile}</Text>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  tile: { margin: 5, borderRadius: 5, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  text: { color: 'white', fontWeight: '500' },
});
