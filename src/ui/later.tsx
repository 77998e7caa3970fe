import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { fetchScript } from '@/core/fetchScript';

/** A component whose script is fetched when it is to be seen for the first time, and only for as long as it is. */
export function later<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  meanwhile: ReactNode = null,
) {
  let known: ComponentType<Props> | undefined;
  return function Later(props: Props) {
    const [Part, show] = useState(() => known);
    useEffect(() => {
      if (known) return;
      return fetchScript(load, (part) => {
        known = part.default;
        show(() => known);
      });
    }, []);
    return Part ? <Part {...props} /> : meanwhile;
  };
}
