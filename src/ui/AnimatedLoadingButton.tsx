/*
 * Draws a button that shrinks into a circle with a spinner and grows back, driven by the parent
 * through showLoading on its ref. loading chooses between title and spinner and blocks presses,
 * while circle drives the width, the corners and the title's opacity. Turning it on is immediate;
 * turning it off waits a second, and presses stay blocked meanwhile.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Pressable, StyleSheet } from 'react-native';

export interface LoadingButton {
  /** Turns the button into a spinning circle, or, a second later, back into itself. */
  showLoading: (loading: boolean) => void;
}

interface Props {
  ref?: Ref<LoadingButton>;
  width: number;
  height: number;
  title?: string;
  titleColor?: string;
  titleFontSize?: number;
  backgroundColor?: string;
  borderRadius?: number;
  activityIndicatorColor?: string;
  /** No screen sets these at present. */
  titleFontFamily?: string;
  borderWidth?: number;
  onPress: () => void;
}

export function AnimatedLoadingButton({
  ref,
  width,
  height,
  title = 'Button',
  titleColor = 'white',
  titleFontFamily,
  titleFontSize,
  backgroundColor = 'gray',
  borderWidth,
  borderRadius = 0,
  activityIndicatorColor = 'white',
  onPress,
}: Props) {
  const [loading, setLoading] = useState(false);
  const [circle] = useState(() => new Animated.Value(0)); // 0 shows the title, 1 is a circle
  // The latest wish, kept in a ref so that a timer started earlier reads the present value.
  const wanted = useRef(false);

  useImperativeHandle(ref, () => {
    const morph = (to: boolean) => {
      // A delayed call that has been overtaken does nothing: off at 0 ms and on again at 300 ms,
      // the timer at 1000 ms finds true wanted and leaves the spinner.
      if (wanted.current !== to) return;
      setLoading(to);
      // The native driver can't animate width, hence false.
      Animated.timing(circle, { toValue: to ? 1 : 0, duration: 400, useNativeDriver: false }).start();
    };
    return {
      showLoading: (to) => {
        wanted.current = to;
        if (to) morph(true);
        else setTimeout(() => morph(false), 1000);
      },
    };
  }, [circle]);

  // Halfway, between(200, 40) gives 120. At 1 the width equals the height and the radius is half
  // of it, which makes the circle.
  const between = (from: number, to: number) => circle.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Pressable onPress={() => !loading && onPress()} role="button" aria-label={title} aria-busy={loading}>
      <Animated.View
        style={[
          styles.button,
          {
            height,
            width: between(width, height),
            borderRadius: between(borderRadius, height / 2),
            backgroundColor,
            borderWidth,
          },
        ]}
      >
        {loading ? (
          <ActivityIndicator color={activityIndicatorColor} />
        ) : (
          <Animated.Text
            style={{
              color: titleColor,
              fontFamily: titleFontFamily,
              fontSize: titleFontSize,
              fontWeight: '700',
              opacity: between(1, 0),
            }}
          >
            {title}
          </Animated.Text>
        )}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', alignSelf: 'center' } });
