/*
 * Lists the school's news for staff and students through one feed, which also opens the item being
 * read. Both screens get their pages from `useNews`; only the staff screen adds a button for
 * publishing and, for an administrator, deletion.
 */
import { useState } from 'react';
import { isResting, save } from '@/core/saving';
import { type SceneParams, scenes } from '@/core/scenes';
import { bySuccess } from '@/core/server';
import { type PagedList, usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { useAddButton } from '@/ui/useAddButton';
import { NewsCard } from './NewsCard';
import { NewsDialog } from './NewsDialog';
import { askNews, type NewsRecord } from './news';

function useNews() {
  const { institute_id } = useWhose();
  // News has no filter, hence the `undefined`.
  return usePagedList((pages) => askNews(institute_id, pages), undefined);
}

/** The school's news, and the item that is being read. */
export function NewsFeed({ list, onDelete }: { list: PagedList<NewsRecord>; onDelete?: (news: NewsRecord) => void }) {
  // Holds the record itself, not its place in the list, so the dialog keeps its item when the rows
  // change.
  const [reading, setReading] = useState<NewsRecord>();
  return (
    <>
      <PagedRows
        list={list}
        renderItem={(news) => (
          <NewsCard news={news} onRead={() => setReading(news)} onDelete={onDelete && (() => onDelete(news))} />
        )}
      />
      {reading && <NewsDialog news={reading} onClose={() => setReading(undefined)} />}
    </>
  );
}

/** An administrator publishes and deletes here; other staff read. */
export function NewsStaffListScreen(launch: SceneParams['newsteacher']) {
  const list = useNews();
  // No permission is looked up here; 'granted' is passed as it stands.
  useAddButton(launch, 'granted', () => scenes.open('newsPublish', launch), list);
  const remove = async (news: NewsRecord) => {
    if (isResting()) return; // one more tap where the next item has come under the finger
    // A marked copy stands in for the item while the request runs, which makes its card show a
    // spinner. The later `remove` must name this copy, not `news`.
    const leaving = { ...news, deleting: true };
    const request = { path: `api/news/delete/${news.id}`, method: 'DELETE', accepts: bySuccess } as const;
    if (await list.change(news, leaving, () => save(request))) list.remove(leaving);
  };
  return <NewsFeed list={list} onDelete={launch.role === 'SCH_ADMIN' ? remove : undefined} />;
}

export const NewsStudentListScreen = () => <NewsFeed list={useNews()} />;
