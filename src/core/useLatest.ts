import { useEffect, useRef } from 'react';

/** Asks the server so that only the answer to the newest question counts; a closed screen hears none. */
export function useLatest() {
  const turn = useRef(0);
  useEffect(() => {
    turn.current = 0;
    return () => {
      turn.current = Number.NaN;
    };
  }, []);
  const latest = async <T>(ask: () => Promise<T>, then: (answer: T) => void) => {
    turn.current += 1;
    const mine = turn.current;
    const answer = await ask();
    if (mine === turn.current) then(answer);
  };
  return Object.assign(latest, {
    /** No answer counts any longer until something is asked again. */
    drop: () => {
      turn.current += 1;
    },
  });
}
