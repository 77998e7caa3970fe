import { useState } from 'react';
import { ActivityIndicator, Image, Linking, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { fileKind, fileName, isPicture } from '@/core/files';
import { scenes } from '@/core/scenes';
import { theme } from './theme';
import { useScreen } from './useScreen';

/** An item's files, by their addresses: a picture opens in the viewer, a PDF document in the device's browser; other files aren't shown. */
export const FileTiles = ({ files }: { files: string[] }) => (
  <View style={styles.grid}>
    {files.map((file) => {
      if (isPicture(file)) return <PictureTile key={file} file={file} />;
      return fileKind(file) === 'pdf' ? <DocumentTile key={file} file={file} /> : null;
    })}
  </View>
);

function useTileSize() {
  const { width } = useWindowDimensions();
  const { scale } = useScreen();
  return { width: Math.min(width / 4, 160), height: scale(100) };
}

function PictureTile({ file }: { file: string }) {
  const size = useTileSize();
  const [loading, setLoading] = useState(true);
  return (
    <Pressable
      onPress={() => scenes.open('imageview', { image: file })}
      role="button"
      aria-label={fileName(file)}
      style={styles.tile}
    >
      <Image
        source={{ uri: file, cache: 'reload' }}
        style={[size, styles.picture]}
        onLoadEnd={() => setLoading(false)}
      />
      {loading && <ActivityIndicator style={styles.busy} color={theme.main} />}
    </Pressable>
  );
}

function DocumentTile({ file }: { file: string }) {
  const size = useTileSize();
  return (
    <Pressable onPress={() => void Linking.openURL(file)} role="link" aria-label={fileName(file)} style={styles.tile}>
      <Image source={require('../../assets/pdf.png')} style={size} resizeMode="contain" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { margin: 10 },
  picture: { borderRadius: 5, backgroundColor: theme.page },
  busy: { position: 'absolute', inset: 0 },
});
