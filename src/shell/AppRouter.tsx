import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { tellExpiredLogin } from '@/core/expiredLogin';
import { fetchScript } from '@/core/fetchScript';
import { keepToUser } from '@/core/login';
import { navigation, type Scene } from '@/core/scenes';
import { whenLoginExpires } from '@/core/server';
import { store } from '@/core/store';
import { WhoseScene, whoseOf } from '@/core/whose';
import { t } from '@/i18n';
import { startBackButton } from '@/platform/back';
import { clip } from '@/platform/clip';
import { startPage } from '@/platform/page';
import { Notices } from '@/ui/Notices';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { SceneBoundary } from './SceneBoundary';
import { SignedOut } from './SignedOut';
import { SceneTitleBar, WaysOut } from './WaysOut';

const Stack = createNativeStackNavigator();

type Scenes = Record<string, Scene>;

interface Props {
  /** The scenes that anybody sees. They load with the client itself. */
  entrance: Scenes;
  /** All scenes: what stands behind the sign-in comes as a second script while the first picture is up. */
  fetchScenes: () => Promise<Scenes>;
}

function useSceneTable({ entrance, fetchScenes }: Props) {
  const [table, setTable] = useState<Scenes>({ ...entrance, Dash: { screen: Arriving, ownHeader: true } });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    setTimeout(() => fetchScript(fetchScenes, setTable), 300); // the first picture first
  }, []);
  return table;
}

/** Covers the short while in which somebody is signed in and that script isn't there yet. */
const Arriving = () => loader(true);

/** Most tiles and lists hand their scene its title; the others keep that of the scene table. */
const titleOf = ({ params }: { params?: { title?: string } }) => params?.title;

interface SceneProps {
  Screen: ComponentType<any>;
  first: boolean;
  params?: { built?: number };
}

/**
 * A scene's launch parameters are its screen's properties; whose scene it is, its parts read from their context. It ends
 * above the system's bar, where nothing could be pressed.
 */
function SceneView({ Screen, first, params = {} }: SceneProps) {
  const { built, ...own } = params;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.scene, { paddingBottom: bottom }]}>
      <SceneBoundary key={String(built)} first={first}>
        <WhoseScene value={whoseOf(own)}>
          <Screen {...own} />
        </WhoseScene>
      </SceneBoundary>
    </View>
  );
}

/** A phone held sideways has its buttons and its camera at the sides: no scene goes on under them. */
function BetweenSides({ children }: { children: ReactNode }) {
  const { left, right } = useSafeAreaInsets();
  return <View style={[styles.scenes, clip, { marginLeft: left, marginRight: right }]}>{children}</View>;
}

/** The root of the client: the scenes, over them the notices, and the state container for all. */
export function AppRouter(client: Props) {
  const table = useSceneTable(client);
  useEffect(startPage, []);
  useEffect(() => whenLoginExpires(tellExpiredLogin), []);
  useEffect(() => void keepToUser(), []);
  useEffect(
    () =>
      startBackButton(() => {
        const inside = navigation.canGoBack();
        if (inside) navigation.goBack();
        return inside;
      }),
    [],
  );
  return (
    <Provider store={store}>
      <SafeAreaProvider style={[styles.window, clip]}>
        <NavigationContainer ref={navigation} documentTitle={{ formatter: () => 'Veltmoor' }}>
          <Stack.Navigator
            initialRouteName="loading"
            layout={(scenes) => <BetweenSides {...scenes} />}
            screenOptions={{ header: SceneTitleBar }}
            screenLayout={(scene) => <WaysOut {...scene} />}
          >
            {Object.entries(table).map(([key, { screen: Screen, title, ownHeader }]) => (
              <Stack.Screen
                key={key}
                name={key}
                options={({ route }) => ({ headerShown: !ownHeader, title: titleOf(route) ?? (title && t(title)) })}
              >
                {({ route, navigation: { getState } }) => (
                  <SceneView Screen={Screen} first={getState().routes[0]?.key === route.key} params={route.params} />
                )}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <SignedOut>
          <Notices />
        </SignedOut>
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: theme.main },
  scenes: { flex: 1 },
  scene: { flex: 1, backgroundColor: theme.page },
});
