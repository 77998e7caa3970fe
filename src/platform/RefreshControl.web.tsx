import Feather from '@expo/vector-icons/Feather';
import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Pressable,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** How far a list must be pulled. */
const FAR = 60;

const mouse = window.matchMedia('(any-hover: hover)').matches;

interface Props extends RefreshControlProps {
  /** The list around which this stands. */
  children?: ReactNode;
}

/**
 * A browser has no pull to refresh for a part of its page: here a finger pulls a list down as on a phone. For a mouse and a
 * keyboard a small button in its head does the same.
 */
export function RefreshControl({ refreshing, onRefresh, tintColor, style, children }: Props) {
  const around = useRef<View>(null);
  const from = useRef<{ pageX: number; pageY: number }>(null);
  const [pulled, setPulled] = useState(0);
  const last = useRef(0); // the same at once: a quick finger is gone before the screen is drawn again
  const pullTo = (low: number) => {
    last.current = low;
    setPulled(low);
  };

  const begin = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const list = (around.current as unknown as HTMLElement).lastElementChild;
    from.current = !refreshing && list?.scrollTop === 0 ? touches[0]! : null;
  };
  const pull = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    if (!from.current) return;
    const down = touches[0]!.pageY - from.current.pageY;
    if (!last.current && Math.abs(touches[0]!.pageX - from.current.pageX) > down) from.current = null;
    else pullTo(Math.max(0, Math.min(down / 2, FAR)));
  };
  const end = () => {
    from.current = null;
    const far = last.current === FAR;
    pullTo(0);
    if (far) onRefresh?.();
  };
  const low = refreshing ? FAR : pulled;
  return (
    <View
      ref={around}
      style={style}
      {...({ onTouchMoveCapture: pull } as object)} // a row that can be drawn aside keeps the movement for itself
      onTouchStart={begin}
      onTouchEnd={end}
      onTouchCancel={end}
    >
      {low > 0 && (
        <View style={[styles.disc, { top: low - 44, opacity: low / FAR }]}>
          {refreshing ? (
            <ActivityIndicator color={tintColor} aria-label="Loading" />
          ) : (
            <Feather name="arrow-down" size={20} color={tintColor as string} aria-hidden />
          )}
        </View>
      )}
      {mouse && (
        <Pressable
          onPress={() => !refreshing && onRefresh?.()}
          role="button"
          aria-label="Refresh"
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Feather name="refresh-cw" size={16} color={tintColor as string} aria-hidden />
        </Pressable>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0,0,0,0.3)',
    pointerEvents: 'none', // it lies over what stands in the list's head, as a picker
  },
  button: { alignSelf: 'flex-end', paddingHorizontal: 14, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
});
