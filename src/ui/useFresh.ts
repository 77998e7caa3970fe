import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { saves } from '@/core/saving';

/**
 * Asks anew for what can be seen again and may lack something: a save that was begun while it was out of sight. What is
 * saved in its sight, as the status of a row, it shows by itself, and keeps its place.
 */
export function useFresh(seen: boolean, askAnew: () => void) {
  const [old, setOld] = useState(false);
  useEffect(() => {
    const before = saves.begun();
    return saves.kept.subscribe(() => {
      if (!seen || saves.kept.current() <= before) setOld(true);
    });
  }, [seen]);
  const ask = useEffectEvent(askAnew);
  useLayoutEffect(() => {
    if (!seen || !old) return;
    setOld(false);
    ask();
  }, [seen, old]);
}

/**
 * The same for what other scenes open over. A list is read from its top again, so only its own forms may save there; the
 * dashboard has no place to lose.
 */
export const useFreshBehind = (askAnew: () => void) => useFresh(useIsFocused(), askAnew);
