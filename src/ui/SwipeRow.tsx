import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { Icon, type IconName } from './Icon';
import { keepSwipes } from './keepSwipes';
import { theme } from './theme';
import { useScreen } from './useScreen';

const WIDTH = 140;
const ARROW = 36;
/** How far beside the arrow a finger still presses it. */
const BESIDE = 16;

interface RowAction {
  text: string;
  icon: IconName;
  colour: string;
  onPress: () => void;
}

interface Props {
  /** Without any, the row can't be pulled aside. */
  actions: RowAction[];
  /** Whose row it is, or what: this stands over the actions, since they push the row's own words out of sight. */
  about?: string;
  /** What was pressed is on its way: until then there is nothing further to press. */
  busy?: boolean;
  children: ReactNode;
}

/**
 * A row that is pulled aside for its actions. Its arrow does the same, for a mouse, a keyboard and people who hear the
 * screen.
 */
export function SwipeRow({ actions, about, busy = false, children }: Props) {
  const screen = useScreen();
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(screen.width);
  // Once it has come to rest: a browser that is disturbed while a row still moves lets it fall back.
  const [open, setOpen] = useState(false);
  const moving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const reach = actions.length && actions.length * WIDTH + ARROW;
  const at = useRef(0);
  /** Where it is going, or has come to rest: a press on the arrow turns it round also on its way. */
  const headed = useRef(false);
  const settle = (wait: number) => {
    clearTimeout(moving.current);
    moving.current = setTimeout(() => {
      headed.current = at.current > reach / 2;
      setOpen(headed.current);
    }, wait);
  };
  const pull = (to: boolean) => {
    headed.current = to;
    settle(300); // not while it sets out
    row.current?.scrollTo({ x: to ? reach : 0 });
  };
  // A browser breaks off the way back when the arrow goes.
  useEffect(() => {
    if (busy) row.current?.scrollTo({ x: 0 });
  }, [busy]);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<{ contentOffset: { x: number } }>) => {
    at.current = nativeEvent.contentOffset.x;
    settle(80);
  };
  return (
    <ScrollView
      ref={row}
      horizontal
      scrollEnabled={reach > 0}
      showsHorizontalScrollIndicator={false}
      pagingEnabled // phones go by the offsets
      snapToOffsets={[0, reach]}
      bounces={false}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={follow}
      scrollEventThrottle={16}
      {...keepSwipes}
    >
      <View style={[styles.row, { width }]}>
        <View style={styles.content}>{children}</View>
        {busy && <ActivityIndicator color={theme.main} aria-label="Loading" style={styles.arrow} />}
        {reach > 0 && !busy && (
          <Pressable
            role="button"
            aria-label="Actions"
            aria-expanded={open}
            hitSlop={8}
            onPress={() => pull(!headed.current)}
            style={styles.arrow}
          >
            <Icon name={open ? 'chevron-left' : 'chevron-right'} size={screen.scale(20)} color={theme.faint} />
          </Pressable>
        )}
      </View>
      {/* `inert`, which the types lack, keeps a browser's focus out of what can't be seen. */}
      <View style={[styles.aside, { width: reach }]} aria-hidden={!open} {...{ inert: !open }}>
        {about && reach > 0 && <Text style={styles.about}>{about}</Text>}
        <View style={styles.actions}>
          {actions.map(({ text, icon, colour, onPress }) => (
            <Pressable
              key={text}
              role="button"
              disabled={busy}
              onPress={() => {
                // One that passes under the finger while the row still moves isn't meant.
                if (!open || !headed.current) return;
                pull(false);
                onPress();
              }}
              style={({ pressed }) => [styles.action, { backgroundColor: colour }, pressed && styles.pressed]}
            >
              <Icon name={icon} color="white" />
              <Text style={styles.text}>{text}</Text>
            </Pressable>
          ))}
        </View>
        {/* Where the arrow was: whoever presses there again means the row, not an action. */}
        {reach > 0 && (
          <Pressable role="button" aria-label="Close" onPress={() => pull(false)} style={[styles.arrow, styles.close]}>
            <Icon name="chevron-left" size={screen.scale(20)} color={theme.faint} />
          </Pressable>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1 },
  arrow: { width: ARROW, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  aside: { flexGrow: 1 },
  about: { marginRight: ARROW, padding: 6, color: theme.main, fontSize: 16, fontWeight: '700', textAlign: 'center' },
  actions: { flexDirection: 'row', flexGrow: 1 },
  // A tall row may reach beyond the window: the words stay near whom they are about. They are no higher than a low one.
  action: { width: WIDTH, alignItems: 'center', paddingVertical: 6, gap: 2 },
  close: { position: 'absolute', top: 0, right: 0, bottom: 0, width: ARROW + BESIDE, paddingLeft: BESIDE },
  pressed: { opacity: 0.8 },
  text: { color: 'white', fontSize: 19, fontWeight: '700' }, // white on the usual green is read from this size on
});
