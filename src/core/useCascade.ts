import { useEffect, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import type { Id } from './login';
import type { PickedList } from './pickList';
import { same } from './records';
import { FAILED } from './server';
import { useLatest } from './useLatest';

/** The chosen row of each step, or, where several can be ticked, a list of rows. */
export type Chosen = Record<string, any>;

export interface Step {
  name: string;
  /** The rows to choose from, given what is chosen so far. */
  load: (chosen: Chosen) => Promise<PickedList>;
  /** False leaves the step out, as with semesters for a class that has none. */
  shown?: (chosen: Chosen) => boolean;
  /** The id by which a row is known again when the list is asked anew. */
  id: (row: any) => Id;
}

/** A list that can't be made sense of counts as one that didn't come. */
const listOf = async ({ load }: Step, chosen: Chosen): Promise<PickedList> => {
  try {
    return await load(chosen);
  } catch (error) {
    console.error(error);
    return { rows: null, tell: () => showAlert({ text: FAILED }) };
  }
};

const isMade = (choice: unknown) => (Array.isArray(choice) ? choice.length > 0 : choice !== undefined);

/**
 * Choices made one after the other. A choice drops every later one and loads the next list, also when the same row is
 * chosen again. The first list is asked at once; where somebody opens with choices made, so are the lists that they came from.
 */
export function useCascade<S extends Step>(steps: S[], made: Chosen = {}) {
  const [chosen, setChosen] = useState(made);
  const [lists, setLists] = useState<Record<string, any[]>>({});
  const [loading, setLoading] = useState<string | null>(null);
  const [failed, setFailed] = useState<string | null>(null);
  const [why, setWhy] = useState<string>();
  const [turns, setTurns] = useState<Record<string, number>>({});
  const latest = useLatest();
  const indexOf = (name: string) => steps.findIndex((step) => step.name === name);
  const upTo = <T>(of: Record<string, T>, end: number) =>
    Object.fromEntries(
      steps
        .slice(0, end)
        .filter((step) => step.name in of)
        .map((step) => [step.name, of[step.name]!]),
    );

  /** Settles the choices, and asks for the list of the first step from `from` on that shows. */
  const go = (from: number, now: Chosen) => {
    const next = steps.slice(from).find((step) => step.shown?.(now) ?? true);
    setChosen(now);
    setLists((old) => upTo(old, from));
    setFailed(null);
    setLoading(next?.name ?? null);
    void latest(
      async () => next && listOf(next, now),
      (got) => {
        setLoading(null);
        if (!next) return;
        setWhy(got?.message);
        if (got?.rows) setLists((old) => ({ ...old, [next.name]: got.rows! }));
        else setFailed(next.name);
        got?.tell?.();
      },
    );
  };
  /** Settles the choices without a question. What was on its way to a dropped one has no place left, nor has its failure. */
  const rest = (now: Chosen, listed: number) => {
    latest.drop();
    setChosen(now);
    setLists((old) => upTo(old, listed));
    setLoading(null);
    setFailed((old) => (old !== null && indexOf(old) < listed ? old : null));
  };

  /** Asks for the lists behind choices that are made, and for the next one. */
  const reopen = (now: Chosen) => {
    const open = steps.filter(
      (step, at) => (step.shown?.(now) ?? true) && steps.slice(0, at).every(({ name }) => isMade(now[name])),
    );
    setFailed(null);
    setLoading(open.at(-1)!.name);
    void latest(
      () => Promise.all(open.map((step, at) => listOf(step, upTo(now, at)))),
      (got) => {
        setLoading(null);
        setLists(Object.fromEntries(open.flatMap(({ name }, at) => (got[at]!.rows ? [[name, got[at]!.rows!]] : []))));
        const missing = got.findIndex(({ rows }) => !rows);
        if (missing >= 0) setFailed(open[missing]!.name);
        got[missing]?.tell?.();
      },
    );
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (Object.keys(made).length) reopen(made);
    else if (steps.length) go(0, {});
  }, []);

  const shown = steps.filter((step) => step.shown?.(chosen) ?? true);
  const drop = (name: string) => rest(upTo(chosen, indexOf(name)), indexOf(name) + 1);

  return {
    chosen,
    lists,
    /** The step whose list is on its way, and the one whose list didn't come. */
    loading,
    failed,
    /** What the server said to the last choice. */
    why,
    /** How often each choice has been made: it changes also when the same row is chosen again. */
    turns,
    steps: shown,
    /** The next choice to make; none once all are made. */
    missing: shown.find((step) => !isMade(chosen[step.name])),
    choose: (name: string, choice: unknown) => {
      if (!isMade(choice)) return drop(name);
      setTurns((old) => ({ ...old, [name]: (old[name] ?? 0) + 1 }));
      go(indexOf(name) + 1, { ...upTo(chosen, indexOf(name)), [name]: choice });
    },
    /** Back to no choice for this step: later choices and lists go, its own list stays. */
    drop,
    /** Asks again for the list that didn't come. A choice with which it opened stays meanwhile. */
    retry: () => {
      if (!failed) return;
      if (isMade(chosen[failed])) reopen(chosen);
      else go(indexOf(failed), upTo(chosen, indexOf(failed)));
    },
    /**
     * Asks again for the list of a step; its choice stays if the list still has it. When it can't be had, both go, or stay
     * as they are with `keepsOld`.
     */
    renew: (name: string, keepsOld = false) => {
      const step = steps[indexOf(name)]!;
      const before = chosen[name];
      setFailed(null);
      setLoading(name);
      void latest(
        () => listOf(step, chosen),
        (got) => {
          const again = before && got.rows?.find((row) => same(step.id(row), step.id(before)));
          setLoading(null);
          got.tell?.();
          if (!got.rows && keepsOld && name in lists) return;
          setLists(({ [name]: _, ...old }) => (got.rows ? { ...old, [name]: got.rows } : old));
          if (!got.rows) setFailed(name);
          setChosen(again ? { ...chosen, [name]: again } : upTo(chosen, indexOf(name)));
        },
      );
    },
    /** No choice at all; the first list stays. */
    clear: () => (steps[0] && !(steps[0].name in lists) ? go(0, {}) : rest({}, 1)),
  };
}
