/*
 * Shows an institute's news as a paged list, asking for ten rows at a time and leaving the display
 * to NewsFeed.
 */
import { NewsFeed } from '@/academics/news/NewsLists';
import type { NewsRecord } from '@/academics/news/news';
import { askPage, rowsAlone } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { EndpointPathTable } from '../endpoints';

/** The school's news, which everybody here only reads. */
function NewsListV1() {
  const { institute_id } = useWhose();
  const list = usePagedList(
    (pages) =>
      askPage<NewsRecord>(
        { path: EndpointPathTable.News_api, form: { institute_id, pages, pageSize: 10 }, ...rowsAlone },
        { uncounted: true },
      ),
    undefined,
  );
  return <NewsFeed list={list} />;
}

/**
 * Both names are one component, so a change to the list reaches staff and students alike.
 */
export { NewsListV1 as NewsStaffListScreenV1, NewsListV1 as NewsStudentListScreenV1 };
