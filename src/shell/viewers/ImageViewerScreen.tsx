/*
 * Shows one picture on a black page inside a zooming window, with a title bar button that saves
 * it. A spinner lies over the picture until its loading ends. Saving runs apart from the loading
 * and tells its start and its outcome through `say`, or through an alert where the caller passes
 * none.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { fileName } from '@/core/files';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { savePicture } from '@/platform/downloads';
import { later } from '@/ui/later';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { useToEdge } from '@/ui/toEdge';

/** The gestures bring along more script than all the rest of the client, which the browser fetches only for this. */
const ZoomView = later(() => import('./ZoomView'));

interface Props {
  image: string;
  /** Tells how the saving goes. */
  say?: (text: string) => void;
}

/**
 * Gives showAlert the shape of `say`, which takes a bare text.
 */
const alert = (text: string) => showAlert({ text });

/** One picture from the server, to look at closely and to save. */
export default function ImageViewerScreen({ image, say = alert }: Props) {
  // `onLoadEnd` comes after a failed load as well as a good one, so a picture that can't be
  // fetched doesn't leave the spinner turning.
  const [loading, setLoading] = useState(true);
  const save = async () => {
    say(t('IMAGE_SAVING'));
    // Both outcomes become a boolean, so a rejected save ends in the second message and not in an
    // unhandled rejection.
    const saved = await savePicture(image, fileName(image)).then(
      () => true,
      () => false,
    );
    say(t(saved ? 'IMAGE_SAVED' : 'SOMTHINGWRONG'));
  };
  useTitleBar({ right: [{ label: 'Save picture', icon: theme.saveIcon, onPress: save }] });
  return (
    <View style={[styles.page, useToEdge()]}>
      <ZoomView>
        <Image
          source={{ uri: image }}
          resizeMode="contain"
          style={styles.picture}
          onLoadEnd={() => setLoading(false)}
          role="img"
          aria-label={fileName(image)}
        />
      </ZoomView>
      {loading && (
        <View style={styles.waiting}>
          <View style={styles.box}>
            <ActivityIndicator size={60} color="#FFDE00" aria-label="Loading" />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * `waiting` covers the whole page, but lets touches through to the picture below.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  picture: { flex: 1 },
  waiting: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  box: {
    width: 90,
    height: 90,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(17,17,17,0.9)',
  },
});
