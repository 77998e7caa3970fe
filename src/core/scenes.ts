import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { TextKey } from '@/i18n';

/**
 * The bag of launch parameters of each scene. Each feature adds its own scenes here, by declaration:
 * `declare module '@/core/scenes' { interface SceneParams { homework: PostingBag } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface SceneParams {}

export interface Scene<Params = any> {
  title?: TextKey;
  /** Absent while the scene's screen is still to be built. The scene's launch parameters are its properties. */
  screen?: ComponentType<Params>;
  /** The screen draws its own title bar, or has none. */
  ownHeader?: boolean;
  /** The side drawer with the menu is at its left. */
  drawer?: boolean;
}

export type SceneTable = { [K in SceneKey]?: Scene<SceneParams[K]> };

export type SceneKey = Extract<keyof SceneParams, string>;

/** The two worlds of the client, each with the scene it starts on: signed out and signed in. */
const GROUPS = { auth: 'login', main: 'Dash' };
export type SceneGroup = keyof typeof GROUPS;

type Bag<K extends SceneKey> = undefined extends SceneParams[K] ? [params?: SceneParams[K]] : [params: SceneParams[K]];

export const navigation = createNavigationContainerRef<any>();

/** The only way from one screen to another. */
export const scenes = {
  open: <K extends SceneKey>(key: K, ...[params]: Bag<K>) => navigation.dispatch(StackActions.push(key, params)),
  back: () => {
    if (navigation.canGoBack()) navigation.goBack();
  },
  /** Closes everything above the newest scene of this key, and hands that scene new parameters where given. */
  backTo: <K extends SceneKey>(key: K, params?: Partial<SceneParams[K]>) =>
    navigation.dispatch(StackActions.popTo(key, params as object, { merge: true })),
  /** Opens a scene over the newest one of key `under`, and closes what lay between them. */
  openOver: <K extends SceneKey>(under: SceneKey, key: K, ...[params]: Bag<K>) =>
    navigation.dispatch((state) => {
      const at = state.routes.findLastIndex(({ name }) => name === under);
      const routes = [...state.routes.slice(0, at + 1), { name: key, params }];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as any);
    }),
  /** Replaces the whole stack. */
  reset: (group: SceneGroup) =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: GROUPS[group] }] })),
  /** Hands the scene on top new parameters; its screen stays. */
  refresh: (params: object) => navigation.dispatch(CommonActions.setParams(params)),
  /** Builds the screen of the scene on top anew, with the same parameters. */
  rebuild: () => navigation.dispatch(CommonActions.setParams({ built: Math.random() })),
  current: (): string | undefined => navigation.getCurrentRoute()?.name,
};
