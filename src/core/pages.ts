import { useEffect, useState } from 'react';
import { ErrorAlert, showOkAlert } from './alerts';
import { recordsIn, same } from './records';
import { GetViewcount, type ViewCountRecord } from './requests';
import { type Answer, bySuccessOrRows, type Reply, type Request, send, withRows } from './server';
import type { Page } from './usePagedList';
import { useWhose, type Whose } from './whose';

interface Manner<Row> {
  /** Makes a row out of what the server sends. */
  read?: (row: any, reply: Reply) => Row;
  /** What stands before the server's words when it refuses. */
  before?: string;
  /** The title of the alert after a refusal. */
  title?: string;
  /** Runs when the button under the server's refusal is pressed. */
  onRefusal?: () => void;
  /** What an alert says of an answer without rows, beside the list itself. */
  none?: string;
  /** The answers count no pages: the next one is asked until one comes empty. */
  uncounted?: boolean;
  /** The reply's field with the rows. */
  field?: string;
}

/** For answers that say nothing of their success: only their rows count. */
export const rowsAlone = { accepts: withRows, quiet: true } satisfies Partial<Request>;

/** Asks one page of a list. A refusal is told in the server's words; a request that failed shows in the list alone. */
export async function askPage<Row>(
  request: Request,
  { read = (row) => row, before = '', title, none, onRefusal, uncounted, field = 'data' }: Manner<Row> = {},
): Promise<Page<Row>> {
  const answer = await send({ accepts: bySuccessOrRows, ...request });
  if (answer.outcome !== 'accepted') {
    const { message: why } = answer;
    const tell = () => {
      if (answer.outcome === 'refused' && !request.quiet) ErrorAlert(before + why, onRefusal, title);
    };
    return { rows: null, why, tell };
  }
  const { [field]: data, pagination } = answer.reply;
  const rows: Row[] = (data ?? []).map((row: any) => {
    try {
      return read(row, answer.reply);
    } catch {
      return row; // nor can it be drawn, which the list shows in its place
    }
  });
  const unknown = rows.length ? Number.POSITIVE_INFINITY : 0;
  return {
    rows,
    pageCount: uncounted ? unknown : (pagination?.pageCount ?? 1),
    tell: () => none && !rows.length && showOkAlert(none),
  };
}

/**
 * Asks all pages of a list, one after the other, as one answer; `pages` in the body names the page. The first that isn't
 * accepted is the answer. Where the server doesn't count them, a full page is followed by another one, unless that is the same.
 */
export async function sendPages(request: Request): Promise<Answer> {
  const json = request.json as { pages: number; pageSize: number };
  const data: unknown[] = [];
  for (let { pages } = json, before = ''; ; pages++) {
    const answer = await send({ ...request, json: { ...json, pages } });
    if (answer.outcome !== 'accepted') return answer;
    const { reply } = answer;
    const rows = recordsIn(reply.data);
    const page = JSON.stringify(rows);
    if (page !== before) data.push(...rows);
    const pageCount = reply.pagination?.pageCount;
    const follows = pageCount === undefined ? rows.length === json.pageSize && page !== before : pages < pageCount;
    if (!follows) return { ...answer, reply: { ...reply, data } };
    before = page;
  }
}

export const pagination = (pages: number) => ({ pages, pageSize: 10 });

/** Who asks, as the staff's lists say it. */
export const staffQuery = ({ institute_id, academic_year_id, user_id, departments, employee_id }: Whose) => ({
  institute_id,
  academic_year: academic_year_id,
  users_id: user_id,
  department_id: departments,
  employee_id,
});

/** Whose things a student's or a parent's lists ask for. */
export const studentQuery = ({ academic_year_id, class_id, institute_id, section_id, student_id, user_id }: Whose) => ({
  academic_year: academic_year_id,
  class_id,
  institute_id,
  section_id,
  student_id,
  users_id: user_id,
});

const NOBODY: Pick<ViewCountRecord, 'count' | 'tempArr'> = { count: 0, tempArr: [] };

/** Asks once who has seen the items of a list; gives the record of each row, whenever the answer comes. */
export function useViewCounts(path: string, login_type: string, query: object) {
  const { user_id } = useWhose();
  const [counts, setCounts] = useState<ViewCountRecord[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the list
  useEffect(() => {
    const body = { pagination: pagination(1), query, search: '', login_type, id: user_id };
    void GetViewcount(body, path).then((answer) => answer && setCounts(answer.viewbyCounts));
  }, []);
  return ({ id }: { id?: unknown }) => counts.find((record) => same(record.id, id)) ?? NOBODY;
}
