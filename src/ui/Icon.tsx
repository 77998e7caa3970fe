import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { theme } from './theme';

export type IconName = ComponentProps<typeof Feather>['name'];

/** A small drawing beside a text or in a button that has a label: it isn't read out itself. */
export const Icon = ({ name, size = 22, color = theme.main }: { name: IconName; size?: number; color?: string }) => (
  <Feather name={name} size={size} color={color} aria-hidden />
);
