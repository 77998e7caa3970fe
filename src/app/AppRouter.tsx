import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ComponentType, lazy, Suspense, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { type Scene, navigation, scenes } from '@/core/scenes';
import { store } from '@/core/store';
import { t } from '@/i18n';
import { startBackButton } from '@/platform/back';
import { Notices } from '@/ui/Notices';
import { theme } from '@/ui/theme';
import { type SceneBar, TitleBar } from '@/ui/TitleBar';
import { sceneTable } from './sceneTable';

const Stack = createNativeStackNavigator();

/** The scene's screen, loaded when it is first opened. Its launch parameters are its properties. */
function screenOf(key: string, { load }: Scene) {
  const Screen: ComponentType<any> = lazy(load ?? (() => import('./NotBuiltScreen')));
  function SceneScreen({ route }: { route: { params?: object } }) {
    const { built, ...params } = (route.params ?? {}) as { built?: number };
    return (
      <View style={styles.scene}>
        <Suspense>
          <Screen key={String(built)} {...params} />
        </Suspense>
      </View>
    );
  }
  SceneScreen.displayName = `Scene(${key})`;
  return SceneScreen;
}

const screens = Object.entries(sceneTable).map(([key, scene]) => ({ key, scene, Screen: screenOf(key, scene) }));

function SceneTitleBar({ options, back }: NativeStackHeaderProps) {
  const { left, right, onBack = scenes.back } = (options as { bar?: SceneBar }).bar ?? {};
  return (
    <TitleBar
      title={options.title ?? ''}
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
            {screens.map(({ key, scene, Screen }) => (
              <Stack.Screen
                key={key}
                name={key}
                component={Screen}
                options={{ title: scene.title && t(scene.title), headerShown: !scene.ownHeader }}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <Notices />
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: theme.page } });
