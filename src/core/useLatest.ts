import { useEffect, useState } from 'react';

/** Asks questions so that only the answer to the newest one counts. */
function newest() {
  let turn = 0;
  let open = true;
  const latest = async <T>(ask: () => Promise<T>, then: (answer: T) => void) => {
    turn += 1;
    const mine = turn;
    const answer = await ask();
    if (open && mine === turn) then(answer);
  };
  return Object.assign(latest, {
    /** No answer counts any longer until something is asked again. */
    drop: () => {
      turn += 1;
    },
    /** Whether anybody hears the answers. */
    listen: (to: boolean) => {
      open = to;
    },
  });
}

/** Asks the server so that only the answer to the newest question counts; a closed screen hears none. */
export function useLatest() {
  const [latest] = useState(newest);
  useEffect(() => {
    latest.listen(true);
    return () => latest.listen(false);
  }, [latest]);
  return latest;
}
