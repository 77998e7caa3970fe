import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { type ReactElement, useLayoutEffect, useState } from 'react';
import { sceneOf } from '@/core/scenes';
import { type SceneBar, TitleBar } from '@/ui/TitleBar';
import { Lock, useBack } from '@/ui/useBack';

/** What a scene has told the router of itself. */
interface Options {
  title?: string;
  bar?: SceneBar;
  /** What was entered there is on its way: nobody may leave it now. */
  locked?: boolean;
}

interface BarProps extends Pick<NativeStackHeaderProps, 'back' | 'route'> {
  options: Options;
}

/** The bar over a scene. While that is locked, its arrow leads nowhere. */
export function SceneTitleBar({ options, back, route }: BarProps) {
  const { title = '', bar: { left, right, onBack } = {}, locked } = options;
  const arrow = left ?? (back && { label: 'Back', icon: 'arrow-left', onPress: onBack ?? sceneOf(route.key).back });
  return <TitleBar title={title} left={arrow && locked ? { ...arrow, onPress: () => {} } : arrow} right={right} />;
}

interface Props {
  options: Options;
  navigation: { setOptions: (options: object) => void };
  children: ReactElement;
}

/** The other ways out of a scene, the Back button and an iPhone's swipe. A scene can still close itself while it is locked. */
export function WaysOut({ options, navigation, children }: Props) {
  const [locked, lock] = useState(false);
  // A swipe closes a scene without asking it.
  const firm = locked || !!options.bar?.onBack;
  useLayoutEffect(() => {
    if (!firm) return;
    navigation.setOptions({ locked, gestureEnabled: false });
    return () => navigation.setOptions({ locked: false, gestureEnabled: true });
  }, [firm, locked, navigation]);
  useBack(locked, () => {});
  return <Lock value={lock}>{children}</Lock>;
}
