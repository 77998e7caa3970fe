import { useState } from 'react';
import { useLatest } from './useLatest';

export type Chosen = Record<string, any>;

export interface Step {
  name: string;
  /** The rows to choose from, given what is chosen so far; null when there are none to be had. */
  load: (chosen: Chosen) => Promise<any[] | null | undefined>;
  /** False leaves the step out, as with semesters for a class that has none. */
  shown?: (chosen: Chosen) => boolean;
}

/** Choices made one after the other. A choice drops every later one and loads the next list, also when the same row is chosen again. */
export function useCascade<S extends Step>(steps: S[]) {
  const [chosen, setChosen] = useState<Chosen>({});
  const [lists, setLists] = useState<Record<string, any[]>>({});
  const [loading, setLoading] = useState<string | null>(null);
  const latest = useLatest();
  const upTo = <T>(of: Record<string, T>, end: number) =>
    Object.fromEntries(
      steps
        .slice(0, end)
        .filter((step) => step.name in of)
        .map((step) => [step.name, of[step.name]!]),
    );

  const go = (from: number, now: Chosen) => {
    setChosen(now);
    setLists((old) => upTo(old, from));
    const next = steps.slice(from).find((step) => step.shown?.(now) ?? true);
    setLoading(next?.name ?? null);
    return latest(
      async () => next?.load(now),
      (rows) => {
        if (next) setLists((old) => ({ ...old, [next.name]: rows ?? [] }));
        setLoading(null);
      },
    );
  };

  const shown = steps.filter((step) => step.shown?.(chosen) ?? true);

  return {
    chosen,
    lists,
    /** The step whose list is on its way. */
    loading,
    steps: shown,
    /** The next choice to make; none once all are made. */
    missing: shown.find((step) => !chosen[step.name]),
    open: () => go(0, {}),
    choose: (name: string, row: unknown) => {
      const at = steps.findIndex((step) => step.name === name);
      void go(at + 1, { ...upTo(chosen, at), [name]: row });
    },
    /** Back to no choice for this step: later choices and lists go, its own list stays. */
    drop: (name: string) => {
      const at = steps.findIndex((step) => step.name === name);
      void latest(
        async () => null,
        () => {
          setChosen(upTo(chosen, at));
          setLists((old) => upTo(old, at + 1));
          setLoading(null);
        },
      );
    },
    /** The first list stays; an answer still on its way to a dropped choice has no place left. */
    clear: () =>
      void (steps[0]!.name in lists
        ? latest(
            async () => null,
            () => {
              setChosen({});
              setLists((old) => upTo(old, 1));
              setLoading(null);
            },
          )
        : go(0, {})),
  };
}
