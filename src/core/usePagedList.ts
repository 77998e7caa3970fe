import { useEffect, useRef, useState } from 'react';
import { same } from './records';
import { FAILED } from './server';
import { useLatest } from './useLatest';

/** One page of a list, or why it didn't come; and what is to be said about that if anybody still waits. */
export type Page<Row> =
  | {
      rows: Row[];
      /** How many pages there are; `Infinity` while nobody knows. */
      pageCount: number;
      tell?: () => void;
    }
  | { rows: null; why: string; tell?: () => void };

interface State<Row, Filter> {
  rows: Row[];
  /** The question that the rows answer. */
  filter: Filter;
  /** The last page that is there, 0 before the first, and how many there are. */
  read: number;
  pageCount: number;
  /** The page that is waited for; 0 when there is none. */
  asking: number;
  /** The page that didn't come, and why. */
  failed?: { page: number; why: string };
  /** Goes up whenever other rows take the place of all, or didn't come. */
  turn: number;
  /** What the server is being asked to change: until it answers, these rows take no other change. */
  changing: Change<Row>[];
}

interface Change<Row> {
  /** As it is shown meanwhile. */
  row: Row;
  /** As the server sent it last. */
  was: Row;
  kind: unknown;
}

interface Opening<Filter> {
  /** Milliseconds until page 1 is asked. */
  delay?: number;
  /** Nothing is asked before `start`, as where somebody has to search first. */
  waits?: boolean;
  /** What a filter's rows are, where others bring rows of another kind, whose ids may be the same. */
  kind?: (filter: Filter) => unknown;
}

/** How many rows the server sends at once where some can be taken out. */
const PAGE_SIZE = 10;

/** Tells a row from the others of its list. */
export const markOf = (row: any): string => String(row?.id ?? JSON.stringify(row));

/** The rows of a page that aren't there yet. */
function newTo<Row>(there: Row[], rows: Row[]) {
  const known = new Set(there.map(markOf));
  return rows.filter((row) => !known.has(markOf(row)));
}

/** Where nobody counts the pages, one that brings nothing new is the end: some servers send the same rows for ever. */
function endingWith<Row>(there: Row[], page: Page<Row>): Page<Row> {
  if (!page.rows || page.pageCount !== Number.POSITIVE_INFINITY) return page;
  return newTo(there, page.rows).length ? page : { rows: [], pageCount: 0 };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** What is being changed stays as it is shown, whatever question brings its row anew meanwhile. */
function keeping<Row>(changing: Change<Row>[], rows: Row[], kind: unknown) {
  const idOf = (row: Row) => (row as { id?: unknown } | null)?.id;
  const isOf = (one: Change<Row>, row: Row) =>
    one.kind === kind && idOf(row) !== undefined && same(idOf(one.row), idOf(row));
  return {
    rows: rows.map((row) => changing.find((one) => isOf(one, row))?.row ?? row),
    changing: changing.map((one) => ({ ...one, was: rows.find((row) => isOf(one, row)) ?? one.was })),
  };
}

/**
 * Rows that arrive page by page. The filter travels with the rows that it brought: a half-made choice never shapes a later
 * page, and the rows of one filter go as soon as another is asked for.
 */
export function usePagedList<Row, Filter = undefined>(
  page: (n: number, filter: Filter) => Promise<Page<Row>>,
  filter: Filter,
  { delay = 0, waits = false, kind = () => undefined }: Opening<Filter> = {},
) {
  const [list, setList] = useState<State<Row, Filter>>({
    rows: [],
    filter,
    read: 0,
    pageCount: 0,
    asking: waits ? 0 : 1,
    turn: 0,
    changing: [],
  });
  /**
   * The newest question, and its page while that is on its way: the end of the list is reported more often than the screen
   * is drawn.
   */
  const asked = useRef({ page: 0, by: filter });
  /** How many rows were taken out since the last page came: on the server all later ones have moved up by as many. */
  const moved = useRef(0);
  const latest = useLatest();

  const ask = (n: number, by: Filter, refill = false) => {
    asked.current = { page: n, by };
    setList((old) => ({
      ...old,
      ...(isSame(by, old.filter) ? {} : { rows: [], filter: by, read: 0, pageCount: 0 }),
      asking: n,
      // That the rows couldn't be asked anew holds also while further ones follow.
      failed: n > 1 && old.failed?.page === 1 ? old.failed : undefined,
    }));
    return latest(
      () =>
        page(n, by).then(
          (got) => (n > 1 && !refill ? endingWith(list.rows, got) : got),
          (error): Page<Row> => {
            console.error(error);
            return { rows: null, why: FAILED };
          },
        ),
      (got) => {
        asked.current.page = 0;
        if (got.rows) moved.current = 0;
        setList((old) => {
          if (!got.rows)
            return { ...old, asking: 0, failed: { page: n, why: got.why }, turn: n === 1 ? old.turn + 1 : old.turn };
          const { rows, changing } = keeping(old.changing, got.rows, kind(by));
          return {
            ...old,
            rows: [...(n === 1 && !refill ? [] : old.rows), ...newTo(refill ? old.rows : [], rows)],
            changing,
            read: n,
            pageCount: got.pageCount,
            asking: 0,
            turn: n === 1 && !refill ? old.turn + 1 : old.turn,
          };
        });
        got.tell?.();
      },
    );
  };

  /** Opening, pull to refresh and Apply are one thing: page 1 replaces the rows. */
  const start = (by?: Filter) => ask(1, by === undefined ? list.filter : by);
  const more = () => {
    if (asked.current.page || !list.read || list.read >= list.pageCount) return;
    const back = Math.ceil(moved.current / PAGE_SIZE);
    void ask(Math.max(1, list.read + 1 - back), list.filter, back > 0);
  };
  const replace = (row: Row, ...by: Row[]) =>
    setList((old) => ({ ...old, rows: old.rows.flatMap((one) => (one === row ? by : [one])) }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the list opens once
  useEffect(() => {
    if (waits) return;
    const timer = setTimeout(start, delay);
    return () => clearTimeout(timer);
  }, []);

  const changing = list.changing.map((one) => one.row);
  return {
    ...list,
    changing,
    start,
    /** The same by a button that stays in sight: a second press doesn't send once more what is on its way. */
    search: (by: Filter) => {
      const { page, by: now } = asked.current;
      if (page !== 1 || !isSame(by, now)) void start(by);
    },
    more,
    /** Asks again for the page that didn't come. */
    again: () => (list.failed?.page === 1 ? start() : more()),
    /** Asks anew for the page on which a row stands, and replaces that row alone. */
    renew: async (row: Row) => {
      const got = await page(Math.floor(list.rows.indexOf(row) / PAGE_SIZE) + 1, list.filter).catch(console.error);
      const anew = got?.rows?.find((one) => markOf(one) === markOf(row));
      if (anew) replace(row, anew);
    },
    /** Takes a row out, without a question. */
    remove: (row: Row) => {
      moved.current += 1;
      replace(row);
    },
    /**
     * Shows a row as changed. Where the server is asked and refuses, the row is again as it sent it last. Where nobody knows,
     * it stays as it is shown until the rows have come anew. Gives whether it is changed.
     */
    change: async (row: Row, changed: Row, save?: () => Promise<object | null | undefined>) => {
      if (changing.includes(row)) return false;
      replace(row, changed);
      if (!save) return true;
      const own = kind(list.filter);
      setList((old) => ({ ...old, changing: [...old.changing, { row: changed, was: row, kind: own }] }));
      const saved = await save().catch(console.error);
      setList((old) => {
        const { was } = old.changing.find((one) => one.row === changed)!;
        return {
          ...old,
          rows: saved === null ? old.rows.map((one) => (one === changed ? was : one)) : old.rows,
          changing: old.changing.filter((one) => one.row !== changed),
        };
      });
      const { page, by } = asked.current;
      if (kind(by) === own) {
        if (saved === undefined) await ask(1, by);
        else if (saved && page === 1) void ask(1, by); // those on their way may bring the row as it was
      }
      return !!saved;
    },
  };
}

export type PagedList<Row, Filter = any> = ReturnType<typeof usePagedList<Row, Filter>>;
