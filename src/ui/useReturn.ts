import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs whenever the scene is in front again: what it shows may have changed in another one. */
export function useReturn(run: () => void) {
  const inFront = useIsFocused();
  const left = useRef(false);
  const back = useEffectEvent(run);
  useEffect(() => {
    if (inFront && left.current) back();
    left.current = !inFront;
  }, [inFront]);
}
