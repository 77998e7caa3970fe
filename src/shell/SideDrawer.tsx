import { useNavigation } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Platform, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';
import { theme } from '@/ui/theme';
import { useToEdge } from '@/ui/toEdge';
import { useBack } from '@/ui/useBack';
import { useScreen } from '@/ui/useScreen';

/** How far from the left edge a swipe that opens the drawer may start, and how much of the scene an open one leaves. */
const EDGE = 200;
const STRIP = 78;

const Mover = createContext((_open: boolean) => {});

/** Opens the drawer around the scene, or closes it. */
export const useMoveMenu = () => useContext(Mover);

/** Keeps a browser's focus out of what is covered. The types lack it. */
const restsWhen = (inert: boolean): object => ({ inert });

/** Holds a scene whose menu is pushed in from the left. */
export function SideDrawer({ menu, children }: { menu: ReactNode; children: ReactNode }) {
  const { width, tablet } = useScreen();
  const navigation = useNavigation();
  const [open, setOpen] = useState(false);
  const swipe = useSwipe(setOpen);
  const { marginBottom, paddingBottom } = useToEdge();

  useEffect(() => navigation.addListener('blur', () => setOpen(false)), [navigation]);
  useBack(open, () => setOpen(false));

  return (
    <View style={{ flex: 1, marginBottom }} {...(Platform.OS === 'web' && swipe)}>
      <Drawer
        open={open}
        onOpen={() => setOpen(true)}
        onClose={() => setOpen(false)}
        drawerType="slide"
        swipeEdgeWidth={EDGE}
        drawerStyle={{ width: tablet ? 340 : width - STRIP, backgroundColor: theme.main }}
        renderDrawerContent={() => (
          <View style={{ flex: 1, paddingBottom }} aria-hidden={!open} {...restsWhen(!open)}>
            <Mover value={setOpen}>{menu}</Mover>
          </View>
        )}
      >
        <View style={{ flex: 1, paddingBottom }} {...restsWhen(open)}>
          <Mover value={setOpen}>{children}</Mover>
        </View>
      </Drawer>
    </View>
  );
}

/** The drawer itself follows the finger on phones only; in a browser a finished swipe moves it. */
function useSwipe(setOpen: (open: boolean) => void) {
  const start = useRef({ pageX: 0, pageY: 0 });
  return {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent.changedTouches[0]!;
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => {
      const { pageX, pageY } = nativeEvent.changedTouches[0]!;
      const across = pageX - start.current.pageX;
      if (Math.abs(across) < 60 || Math.abs(across) < Math.abs(pageY - start.current.pageY)) return;
      if (across < 0) setOpen(false);
      else if (start.current.pageX < EDGE) setOpen(true);
    },
  };
}
