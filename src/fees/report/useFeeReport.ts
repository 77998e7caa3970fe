import { askPage } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import type { FeeSearch, Report } from './reports';

/** One of the two reports, page by page. It waits for a search, and stays with it until the next. */
export function useFeeReport<Row>({ path, field, also, lines, title }: Report<Row>) {
  const whose = useWhose();
  const list = usePagedList<Row, FeeSearch | undefined>(
    (pages, search) =>
      askPage<Row>(
        {
          path,
          form: { ...search, ...also?.(whose), pages, pageSize: 10 },
          accepts: (reply) => Array.isArray(reply[field]),
        },
        { field },
      ),
    undefined,
    { waits: true },
  );
  return { title, list, lines };
}
