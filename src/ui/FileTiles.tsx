import { useState } from 'react';
import { ActivityIndicator, Image, Linking, Pressable, StyleSheet, View } from 'react-native';
import { fileKind, fileName, isPicture } from '@/core/files';
import { iOS } from '@/platform/system';
import { FileTypeTile } from './FileTypeTile';
import { openFile, openOutside } from './openFile';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface Props {
  /** By their addresses. */
  files: string[];
  /** Files of every kind are shown, each by its kind; otherwise just pictures and PDF documents. */
  every?: boolean;
  /** What is no picture opens in the device's own programs, as it does on iOS anyway. */
  outside?: boolean;
  /** Called when a picture is there, or will never be. */
  onLoadEnd?: () => void;
}

/** An item's files: a picture opens in the viewer, a PDF document in the device's browser. */
export const FileTiles = ({ files, every, outside, onLoadEnd }: Props) => (
  <View style={[styles.grid, every && styles.whole]}>
    {files.map((file, at) => {
      if (isPicture(file)) return <PictureTile key={at} file={file} near={every} onLoadEnd={onLoadEnd} />;
      if (every) return <KindTile key={at} file={file} outside={outside} />;
      return fileKind(file) === 'pdf' ? <DocumentTile key={at} file={file} /> : null;
    })}
  </View>
);

function useTileSize() {
  const { width, scale } = useScreen();
  return { width: Math.min(width / 4, 160), height: scale(100) };
}

interface PictureProps extends Pick<Props, 'onLoadEnd'> {
  file: string;
  near?: boolean;
}

function PictureTile({ file, near, onLoadEnd }: PictureProps) {
  const size = useTileSize();
  const [loading, setLoading] = useState(true);
  return (
    <Pressable
      onPress={() => openFile(file)}
      role="button"
      aria-label={fileName(file)}
      style={near ? styles.near : styles.tile}
    >
      <Image
        source={{ uri: file, cache: 'reload' }}
        style={[size, styles.picture]}
        onLoadEnd={() => {
          setLoading(false);
          onLoadEnd?.();
        }}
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

function KindTile({ file, outside = iOS }: { file: string; outside?: boolean }) {
  const open = () => (outside ? openOutside(file) : openFile(file));
  return (
    <Pressable onPress={open} role="link" aria-label={fileName(file)}>
      <FileTypeTile ExtensionFile={fileKind(file)} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // On a card of a small phone three stand side by side.
  whole: { margin: -6 },
  tile: { margin: 10 },
  // As close to its neighbours as a `FileTypeTile`.
  near: { margin: 5 },
  picture: { borderRadius: 5, backgroundColor: theme.page },
  busy: { position: 'absolute', inset: 0 },
});
