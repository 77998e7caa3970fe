import type { ReactNode } from 'react';

/** On a phone a scene keeps its size behind another one. */
export const RestBehind = ({ children }: { children: ReactNode }) => children;
