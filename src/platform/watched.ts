/** A value that screens can watch, in the form that React's `useSyncExternalStore` takes. */
export function watched<T>(first: T) {
  let value = first;
  const watchers = new Set<() => void>();
  return {
    current: () => value,
    set: (next: T) => {
      value = next;
      for (const watcher of [...watchers]) watcher();
    },
    subscribe: (watcher: () => void) => {
      watchers.add(watcher);
      return () => void watchers.delete(watcher);
    },
  };
}
