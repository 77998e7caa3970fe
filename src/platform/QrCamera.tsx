import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface Props {
  /** Called again and again while a code stands before the camera. */
  onRead: (text: string) => void;
  /** The device has no camera, or the user doesn't give it. */
  onNoCamera: () => void;
}

/** What the camera at the back sees. It reads the QR codes there. */
export default function QrCamera(props: Props) {
  const [permission] = useCameraPermissions({ request: true });
  const [opacity] = useState(() => new Animated.Value(0));
  // In a browser the camera keeps the first handlers that it is given.
  const handlers = useRef(props);
  useLayoutEffect(() => {
    handlers.current = props;
  });
  useEffect(() => {
    if (permission?.granted) Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver: true }).start();
    else if (permission) handlers.current.onNoCamera();
  }, [permission, opacity]);
  return (
    permission?.granted && (
      <Animated.View style={[styles.view, { opacity }]}>
        <CameraView
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={({ data }) => handlers.current.onRead(data)}
          onMountError={() => handlers.current.onNoCamera()}
          style={styles.view}
        />
      </Animated.View>
    )
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
