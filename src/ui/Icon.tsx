import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { theme } from './theme';

export type IconName = ComponentProps<typeof Feather>['name'];

/** A drawing beside words: what it stands for is said by the label of its button. */
export const Icon = ({ name, size = 22, color = theme.main }: { name: IconName; size?: number; color?: string }) => (
  <Feather name={name} size={size} color={color} aria-hidden />
);
