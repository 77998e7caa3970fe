import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { registerBackgroundTask } from '@/platform/push';
import { handler } from '@/shell/push';
import { AppRouter } from './AppRouter';

/** The application's name with the phone's system. */
export const AppManifest = { name: 'quorvasch', displayName: 'quorvasch' };

registerBackgroundTask(handler());
AppRegistry.registerComponent(AppManifest.name, () => AppRouter);
registerRootComponent(AppRouter); // Expo's native projects and its web page start the component called "main"
