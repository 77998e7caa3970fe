import { useEffect, useState } from 'react';
import { ErrorAlert } from './alerts';
import { loginExpired } from './expiredLogin';
import { GetViewcount, type ViewCountRecord } from './requests';
import { type Request, send } from './server';
import type { Page } from './usePagedList';

/**
 * One page of a list. A refusal shows the server's words, and `onRefusal` runs when their button is pressed;
 * a request that failed is passed over.
 */
export async function askPage<Row>(request: Request, onRefusal?: () => void): Promise<Page<Row> | null> {
  const answer = await send(request);
  if (answer.outcome === 'refused' && !loginExpired(answer.reply)) ErrorAlert(answer.message, onRefusal);
  if (answer.outcome !== 'accepted') return null;
  const { data, pagination, attachment } = answer.reply;
  return { rows: (data ?? []).map((row: object) => ({ ...row, attachment })), pageCount: pagination?.pageCount ?? 1 };
}

export const pagination = (pages: number) => ({ pages, pageSize: 10 });

const NOBODY: Pick<ViewCountRecord, 'count' | 'tempArr'> = { count: 0, tempArr: [] };

/** Asks once who has seen the items of a list; gives the record of each row, whenever the answer comes. */
export function useViewCounts(path: string, query: object) {
  const [counts, setCounts] = useState<ViewCountRecord[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the list
  useEffect(() => {
    void GetViewcount(query, path).then((answer) => answer && setCounts(answer.viewbyCounts));
  }, []);
  return ({ id }: { id?: unknown }) => counts.find((record) => String(record.id) === String(id)) ?? NOBODY;
}

/** The body of the question who has seen a list's items. */
export const countsBody = (
  login_type: string | undefined,
  query: { users_id?: unknown; [field: string]: unknown },
) => ({
  pagination: pagination(1),
  query,
  search: '',
  login_type,
  id: query.users_id,
});
