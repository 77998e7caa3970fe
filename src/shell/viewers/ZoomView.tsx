/*
 * Keeps a scale and an offset from the middle in one shared value, which the gestures and the
 * mouse wheel change and the animated style draws. All of them go through `changed`, so the limits
 * on zoom and movement hold for each.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const LARGEST = 5;
const DOUBLE_TAP = 2.5;

/** A window on a picture: two fingers or a mouse wheel zoom, a double tap zooms in and out, one finger moves. */
export default function ZoomView({ children }: { children: ReactNode }) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const page = useRef<View>(null);
  const view = useSharedValue({ scale: 1, x: 0, y: 0 });

  /** The view zoomed about a point of the window, or moved. The picture's edges never come inside those of the window. */
  const changed = (zoom: number, at: { x: number; y: number }, move = { x: 0, y: 0 }) => {
    'worklet';
    const old = view.get();
    // A zoom of 0 is allowed: it comes out as scale 1.
    const scale = Math.min(Math.max(old.scale * zoom, 1), LARGEST);
    // Works out the offset along one axis so that the spot under the point stays there. In a
    // window 400 wide, going from scale 1 to 2.5 at point 300 gives 100 - 100 * 2.5 = -150, within
    // the limit of 300 either way. At scale 1 the limit is 0, so the picture sits in the middle.
    const along = (length: number, point: number, was: number, by: number) => {
      const most = (length * (scale - 1)) / 2;
      const fromMiddle = point - length / 2;
      const next = fromMiddle - (fromMiddle - was) * (scale / old.scale) + by;
      return Math.min(Math.max(next, -most), most);
    };
    return { scale, x: along(size.width, at.x, old.x, move.x), y: along(size.height, at.y, old.y, move.y) };
  };

  const gestures = Gesture.Simultaneous(
    Gesture.Pinch().onChange((pinch) => {
      view.set(changed(pinch.scaleChange, { x: pinch.focalX, y: pinch.focalY }));
    }),
    Gesture.Pan().onChange((pan) => {
      view.set(changed(1, pan, { x: pan.changeX, y: pan.changeY }));
    }),
    Gesture.Tap()
      .numberOfTaps(2)
      .onEnd((tap) => {
        // When zoomed in, the 0 leads back to scale 1 and thereby to offset 0.
        view.set(withTiming(changed(view.get().scale > 1 ? 0 : DOUBLE_TAP, tap)));
      }),
  );
  const wheel = {
    onWheel: ({ deltaY, clientX, clientY }: WheelEvent) =>
      page.current?.measureInWindow((left, top) => {
        // The mouse's place counts from the browser's window, `changed` wants it from this view's
        // corner. One step in and one step out cancel each other.
        view.set(changed(deltaY < 0 ? 1.2 : 1 / 1.2, { x: clientX - left, y: clientY - top }));
      }),
  };
  const transform = useAnimatedStyle(() => {
    const { scale, x, y } = view.get();
    // The moves stand before the scale, so x and y are points of the window and aren't multiplied
    // by it.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <GestureHandlerRootView style={styles.window}>
      <GestureDetector gesture={gestures}>
        <View
          ref={page}
          style={styles.window}
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
          collapsable={false}
          {...wheel}
        >
          <Animated.View style={[styles.picture, transform]}>{children}</Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' }, picture: { flex: 1 } });
