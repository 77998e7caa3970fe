import { useNavigation } from '@react-navigation/native';
import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '@/platform/back';

/** False within a tab that isn't the open one. */
export const TabShown = createContext(true);

/** By this a form tells the tabs around it, and they the scene, that it must not be left now. */
export const Lock = createContext((_locked: boolean) => {});

/** Answers the Back button while `active` is true, and while its scene and its tab are those that one sees. */
export function useBack(active: boolean, handle: () => void) {
  const navigation = useNavigation();
  const shown = useContext(TabShown);
  const back = useEffectEvent(() => {
    if (!shown || !navigation.isFocused()) return false;
    handle();
    return true;
  });
  useEffect(() => (active ? onHardwareBack(back) : undefined), [active]);
}
