import type { SceneTable } from '@/core/scenes';
import ForgotPasswordScreen from './login/ForgotPasswordScreen';
import LoginScreen from './login/LoginScreen';
import SplashScreen from './SplashScreen';

/** The scenes that anybody sees. They load with the client itself, all others come after them. */
export const entranceScenes = {
  loading: { screen: SplashScreen, ownHeader: true },
  login: { screen: LoginScreen, ownHeader: true },
  forgotpass: { title: 'forgotHeader', screen: ForgotPasswordScreen },
} satisfies SceneTable;
