import { CommonActions, createNavigationContainerRef, StackActions, useRoute } from '@react-navigation/native';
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
  /** The scene's launch parameters are its properties. */
  screen: ComponentType<Params>;
  /** The screen draws its own title bar, or has none. */
  ownHeader?: boolean;
  /** The side drawer with the menu is at its left. */
  drawer?: boolean;
}

type KeyOf<All> = Extract<keyof All, string>;
export type SceneKey = KeyOf<SceneParams>;
export type SceneTable<All = SceneParams> = { [K in KeyOf<All>]?: Scene<All[K]> };

/** The two worlds of the client, each with the scene it starts on: signed out and signed in. */
const GROUPS = { auth: 'login', main: 'Dash' };
export type SceneGroup = keyof typeof GROUPS;

type Bag<Params> = undefined extends Params ? [params?: Params] : [params: Params];

export const navigation = createNavigationContainerRef<any>();

/** A fast second tap still reaches the screen that is leaving. It doesn't open the same scene once more. */
let opened = 0;
function push(key: string, params?: object) {
  const now = Date.now();
  if (navigation.getCurrentRoute()?.name === key && now - opened < 400) return;
  opened = now;
  navigation.dispatch(StackActions.push(key, params));
}

/** The only way from one screen to another, typed by the bags of one client's scenes. */
export const scenesOf = <All extends object>() => ({
  open: <K extends KeyOf<All>>(key: K, ...[params]: Bag<All[K]>) => push(key, params as object),
  /** Opens a scene in place of the newest one of its key; what lay over that closes, up to the scene that asks. */
  openAnew: <K extends KeyOf<All>>(asking: OwnScene, key: K, ...[params]: Bag<All[K]>) => {
    if (!asking.isOpen()) return;
    navigation.dispatch((state) => {
      const end = state.routes.findIndex((route) => route.key === asking.key);
      const at = state.routes.slice(0, end + 1).findLastIndex(({ name }) => name === key);
      const start = at < 0 ? end : at;
      const routes = [...state.routes.slice(0, start), { name: key, params }, ...state.routes.slice(end + 1)];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as any);
    });
  },
  /** Replaces the whole stack. */
  reset: (group: SceneGroup) =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: GROUPS[group] }] })),
  current: (): string | undefined => navigation.getCurrentRoute()?.name,
});

export const scenes = scenesOf<SceneParams>();

/**
 * What a scene may do late, as when an answer comes. What it does to itself happens to this scene alone, whatever lies over
 * it by then, and not after it was left.
 */
export function sceneOf(key: string) {
  const place = () => navigation.getRootState()?.routes.findIndex((route) => route.key === key) ?? -1;
  const isOnTop = () => navigation.getRootState()?.routes.at(-1)?.key === key;
  const ask = (action: object) =>
    navigation.dispatch({ ...action, source: key, target: navigation.getRootState()?.key } as any);
  const change = (params: object) => {
    if (place() >= 0) ask(CommonActions.setParams(params));
  };
  return {
    key,
    isOpen: () => place() >= 0,
    isOnTop,
    /** Opens another scene, unless the user has gone on meanwhile: after an `await` this is the only way. */
    open: <K extends SceneKey>(next: K, ...[params]: Bag<SceneParams[K]>) => {
      if (isOnTop()) push(next, params as object);
    },
    back: () => {
      if (place() > 0) ask(StackActions.pop());
    },
    /** Goes back to the dashboard as it was left, and closes what lies between. */
    home: () => {
      if (place() > 0) ask(StackActions.pop(place()));
    },
    /** Hands the screen new parameters; it stays as it is. */
    refresh: (params: object) => change(params),
    /** Builds the screen anew, with the same parameters. */
    rebuild: () => change({ built: Math.random() }),
  };
}

export type OwnScene = ReturnType<typeof sceneOf>;

/** The scene that a component stands in. */
export const useScene = (): OwnScene => sceneOf(useRoute().key);
