/*
 * Builds the navigation stack from the scene table and mounts it with the store, the safe area and
 * the notices. Each table entry becomes a stack screen drawn by one shared component, which finds
 * the lazily loaded screen by route name and hands it the route parameters. The title bar combines
 * the same table with the options of the scene. Both lookups rely on the stack's names being the
 * table's keys.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ComponentType, lazy, Suspense, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { navigation, type SceneKey, scenes } from '@/core/scenes';
import { store } from '@/core/store';
import { t } from '@/i18n';
import { startBackButton } from '@/platform/back';
import { Notices } from '@/ui/Notices';
import { type SceneBar, TitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { sceneTable } from './sceneTable';

const Stack = createNativeStackNavigator();

/** Each scene's screen is loaded when it is first opened, and with it the drawer for those that sit in one. */
const screens: Record<string, ComponentType<any>> = Object.fromEntries(
  Object.entries(sceneTable).map(([key, { load = () => import('./NotBuiltScreen'), drawer }]) => [
    key,
    lazy(async () => {
      // Both imports run side by side. Without a drawer the second entry is just a falsy value,
      // which Promise.all passes through, so this scene doesn't fetch the drawer's code.
      const [screen, around] = await Promise.all([load(), drawer && import('@/shell/SideDrawer')]);
      // A loader may resolve to a module with a default export or to the component itself.
      const Screen = 'default' in screen ? screen.default : screen;
      if (!around) return { default: Screen };
      const { SideDrawer } = around;
      return {
        default: (params: object) => (
          <SideDrawer>
            <Screen {...params} />
          </SideDrawer>
        ),
      };
    }),
  ]),
);

/** A scene's launch parameters are its screen's properties. */
function SceneScreen({ route }: { route: { name: string; params?: object } }) {
  // The value of built becomes the key and not a property: going from 1 to 2 mounts the screen
  // anew with fresh state, while an unchanged value keeps it and just updates its properties.
  const { built, ...params } = (route.params ?? {}) as { built?: number };
  const Screen = screens[route.name]!;
  return (
    <View style={styles.scene}>
      <Suspense>
        <Screen key={String(built)} {...params} />
      </Suspense>
    </View>
  );
}

function SceneTitleBar({ options, back, route }: NativeStackHeaderProps) {
  const { title } = sceneTable[route.name as SceneKey]!;
  const { left, right, onBack = scenes.back } = (options as { bar?: SceneBar }).bar ?? {};
  return (
    <TitleBar
      title={options.title ?? (title ? t(title) : '')}
      left={left ?? (back ? { label: 'Back', icon: 'arrow-left', onPress: onBack } : undefined)}
      right={right}
    />
  );
}

/** The root of the client: the scenes, over them the notices, and the state container for all. */
export function AppRouter() {
  useEffect(
    () =>
      startBackButton(() => {
        // Asked before going back: from the second scene it is true now, but after goBack it would
        // be false, and the press would be reported as unused.
        const inside = navigation.canGoBack();
        if (inside) navigation.goBack();
        return inside;
      }),
    [],
  );
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <NavigationContainer ref={navigation} documentTitle={{ formatter: () => 'Veltmoor' }}>
          <Stack.Navigator initialRouteName="loading" screenOptions={{ header: SceneTitleBar }}>
            {Object.entries(sceneTable).map(([key, scene]) => (
              <Stack.Screen key={key} name={key} component={SceneScreen} options={{ headerShown: !scene.ownHeader }} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <Notices />
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: theme.page } });
