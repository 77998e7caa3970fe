import { createContext, Fragment, type ReactElement, useContext, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabBar } from 'react-native-tab-view';
import { useScene } from '@/core/scenes';
import type { Permission } from '@/core/usePermissions';
import { clip } from '@/platform/clip';
import { TabView } from '@/platform/TabView';
import { Icon, type IconName } from './Icon';
import { RetryNotice } from './SceneNotice';
import { Awaited, PermissionDeniedView } from './status';
import { theme } from './theme';
import { Lock, TabShown } from './useBack';

/** A part of a screen that a permission guards; a notice stands in its place when that is missing or couldn't be asked. */
export function Gate({ permission, render }: { permission: Permission; render: () => ReactElement }) {
  if (permission === 'pending') return <Awaited />;
  if (typeof permission === 'object') return <RetryNotice why={permission.why} again={permission.askAgain} />;
  return permission === 'granted' ? render() : <PermissionDeniedView />;
}

const Swipes = createContext((_taken: boolean) => {});

/** While `holds` is true, those who provide the context `around` know it: the nearest tabs, or the scene. */
function useTold(around: typeof Lock, holds: boolean) {
  const tell = useContext(around);
  useEffect(() => {
    if (!holds) return;
    tell(true);
    return () => tell(false);
  }, [holds, tell]);
}

/** Keeps the tabs around a form, and its scene, where they are while it must not be left. */
export const useTabsLock = (locked: boolean) => useTold(Lock, locked);

/** For what turns its own pages by swipes: while it is seen, the tabs around it only turn by a press on their titles. */
export const useOwnSwipes = () => useTold(Swipes, useContext(TabShown));

const Anew = createContext<(() => void) | undefined>(undefined);

/** Begins a form anew once it was sent: its tab alone, since somebody may be reading in another by then, or else its scene. */
export function useAnew() {
  const { rebuild } = useScene();
  return useContext(Anew) ?? rebuild;
}

function Body({ render }: Pick<Tab, 'render'>) {
  const [built, setBuilt] = useState(0);
  return (
    <Anew value={() => setBuilt((times) => times + 1)}>
      <Fragment key={built}>{render()}</Fragment>
    </Anew>
  );
}

export interface Tab {
  title: string;
  icon?: IconName;
  permission?: Permission;
  /** It forgets everything when it is left, whatever the others do. */
  discard?: boolean;
  render: () => ReactElement;
}

interface Props {
  tabs: Tab[];
  /** A tab that is left forgets everything; otherwise its body is kept. */
  discard?: boolean;
  /** The tabs are as wide as their titles and scroll, where there are too many for one screen. */
  scroll?: boolean;
  /** All bodies are built at once. Where the bar stands below they are, unless told otherwise. */
  eager?: boolean;
  /** The bar stands below the bodies, with a picture over each title, as in a mail program. */
  below?: boolean;
}

/** Tabs whose bodies are built when they are first shown. */
export function Tabs({ tabs, discard, scroll, below, eager = below }: Props) {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(0);
  const [locked, setLocked] = useState(false);
  const [swiped, setSwiped] = useState(false);
  const shown = useContext(TabShown);
  // Tabs may stand within tabs. A browser would let the outer ones take the swipe back to the first of these.
  useTabsLock(locked);
  useTold(Swipes, shown && index > 0);
  const routes = tabs.map(({ title }, at) => ({ key: String(at), title }));
  return (
    <Lock value={setLocked}>
      <Swipes value={setSwiped}>
        <TabView
          style={clip}
          swipeEnabled={!locked && !swiped}
          navigationState={{ index, routes }}
          onIndexChange={setIndex}
          initialLayout={{ width }}
          lazy={!eager}
          tabBarPosition={below ? 'bottom' : 'top'}
          commonOptions={{
            sceneStyle: clip,
            labelStyle: styles.label,
            icon: below
              ? ({ route, color }) => <Icon name={tabs[Number(route.key)]!.icon!} color={color} />
              : undefined,
          }}
          renderTabBar={(props) => (
            <TabBar
              {...props}
              scrollEnabled={scroll}
              onTabPress={({ preventDefault }) => locked && preventDefault()}
              style={styles.bar}
              indicatorStyle={styles.indicator}
              tabStyle={scroll ? styles.wide : undefined}
              activeColor="white"
              inactiveColor="rgba(255,255,255,0.8)"
            />
          )}
          renderScene={({ route }) => {
            const { permission = 'granted', render, ...tab } = tabs[Number(route.key)]!;
            const hidden = route.key !== String(index);
            if ((discard || tab.discard) && hidden) return null;
            return (
              // `inert`, which the types lack, keeps a browser's focus out of a tab that can't be seen.
              <View style={styles.body} {...{ inert: hidden }}>
                <TabShown value={shown && !hidden}>
                  <Gate permission={permission} render={() => <Body render={render} />} />
                </TabShown>
              </View>
            );
          }}
        />
      </Swipes>
    </Lock>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.main },
  indicator: { backgroundColor: theme.accent, height: 3 },
  label: { textAlign: 'center' },
  wide: { width: 'auto', paddingHorizontal: 16 },
  body: { flex: 1 },
});
