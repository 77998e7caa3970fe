import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { theme } from './theme';

export type IconName = ComponentProps<typeof Feather>['name'] | 'double-check';

interface Props {
  name: IconName;
  size?: number;
  color?: string;
}

/** A small drawing beside a text or in a button that has a label: it isn't read out itself. */
export const Icon = ({ name, size = 22, color = theme.main }: Props) =>
  name === 'double-check' ? (
    <View aria-hidden style={{ flexDirection: 'row' }}>
      <Feather name="check" size={size} color={color} />
      <Feather name="check" size={size} color={color} style={{ marginLeft: -0.7 * size }} />
    </View>
  ) : (
    <Feather name={name} size={size} color={color} aria-hidden />
  );
