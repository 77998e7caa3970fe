import { useRef, useState } from 'react';
import { useLatest } from './useLatest';

export interface Page<Row> {
  rows: Row[];
  pageCount: number;
}

/**
 * Rows that arrive ten at a time. `page` gives null when the server refused or failed: then the rows stay, and so does
 * the place. The applied filter travels with the rows, so that a half-made choice never shapes a later page.
 */
export function usePagedList<Row, Filter>(
  page: (n: number, filter: Filter) => Promise<Page<Row> | null>,
  filter: Filter,
) {
  const [list, setList] = useState({ rows: [] as Row[], filter, read: 0, pageCount: 0, asking: 0, failed: false });
  const asked = useRef(0); // the page on its way: the end of the list is reported more often than the screen is drawn
  const latest = useLatest();

  const ask = (n: number, by: Filter) => {
    asked.current = n;
    setList((old) => ({ ...old, asking: n }));
    return latest(
      () => page(n, by),
      (got) => {
        asked.current = 0;
        setList((old) =>
          got
            ? {
                rows: n === 1 ? got.rows : [...old.rows, ...got.rows],
                filter: by,
                read: n,
                pageCount: got.pageCount,
                asking: 0,
                failed: false,
              }
            : { ...old, asking: 0, failed: true },
        );
      },
    );
  };
  return {
    ...list,
    /** Opening, pull to refresh and Apply are one thing: page 1 replaces the rows once it is there. */
    start: (by = list.filter) => ask(1, by),
    more: () => {
      if (!asked.current && list.read && list.read < list.pageCount) void ask(list.read + 1, list.filter);
    },
  };
}

export type PagedList<Row> = Pick<
  ReturnType<typeof usePagedList<Row, any>>,
  'rows' | 'read' | 'pageCount' | 'asking' | 'failed' | 'start' | 'more'
>;
