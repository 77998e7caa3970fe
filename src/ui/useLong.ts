import { useEffect, useState } from 'react';

/** Whether something has been going on for longer than these milliseconds. */
export function useLong(goingOn: boolean, patience: number) {
  const [long, setLong] = useState(false);
  useEffect(() => {
    if (!goingOn) return;
    const timer = setTimeout(() => setLong(true), patience);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [goingOn, patience]);
  return long;
}
