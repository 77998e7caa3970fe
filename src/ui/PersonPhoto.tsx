import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { noPhoto } from '@/core/settings';

interface Props {
  /** Without an address, or where the picture doesn't come, the server's own stands for it. */
  address?: string;
  name?: string;
  style: StyleProp<ImageStyle>;
}

/** Somebody's photograph. */
export function PersonPhoto({ address, name = '', style }: Props) {
  const [missing, setMissing] = useState<string>();
  const shown = address && address !== missing ? address : noPhoto('50x50');
  return <Image source={{ uri: shown }} aria-label={name} onError={() => setMissing(address)} style={style} />;
}
