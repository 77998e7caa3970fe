import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { registerBackgroundTask } from '@/platform/push';
import { AppRouter } from '@/shell/AppRouter';
import { entranceScenes } from '@/shell/entrance';
import { handler } from '@/shell/push';

/** The application's name with the phone's system. */
export const AppManifest = { name: 'quorvasch', displayName: 'quorvasch' };

const fetchScenes = () => import('./sceneTable').then(({ sceneTable }) => sceneTable);
const Client = () => <AppRouter entrance={entranceScenes} fetchScenes={fetchScenes} />;

registerBackgroundTask(handler());
AppRegistry.registerComponent(AppManifest.name, () => Client);
registerRootComponent(Client); // Expo's native projects and its web page start the component called "main"
