import { useIsFocused } from '@react-navigation/native';
import { Activity, type ReactNode } from 'react';

/** In a browser a scene has no size behind another one. What goes by its size rests meanwhile, and finds its place again. */
export const RestBehind = ({ children }: { children: ReactNode }) => (
  <Activity mode={useIsFocused() ? 'visible' : 'hidden'}>{children}</Activity>
);
