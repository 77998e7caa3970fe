/*
 * Starts the client by registering the router as root component; `./bind` is imported first so
 * that it runs before the modules below.
 */
import './bind';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { AppRouter } from '@/shell/AppRouter';
import { entranceScenes } from './entrance';

/** The application's name with the phone's system. */
const AppManifestV1 = { name: 'quorvasch', displayName: 'quorvasch' };

/**
 * Imported on call, which keeps these scenes out of the start.
 */
const fetchScenes = () => import('./sceneTable').then(({ sceneTable }) => sceneTable);
const AppRouterV1 = () => <AppRouter entrance={entranceScenes} fetchScenes={fetchScenes} />;

// Expo's call below registers under `main`, this one under the application's name.
AppRegistry.registerComponent(AppManifestV1.name, () => AppRouterV1);
registerRootComponent(AppRouterV1);
