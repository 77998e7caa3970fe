import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { withRows } from '@/core/server';
import { dateText } from '@/i18n/dateText';

/** One published item. */
export interface NewsRecord {
  id: Id;
  news_title: string;
  /** HTML, or a text as the publishing form sends it. */
  news_content?: string | null;
  /** The name of its one file, "" without one. */
  news_attachments?: string | null;
  created_at: string;
  UsersRef?: { firstname: string; lastname: string } | null;
  /** The server is being asked to delete it. */
  deleting?: boolean;
}

export const dayOf = ({ created_at }: NewsRecord) => dateText(created_at, 'DD MMM YYYY');

/** The answers count no pages, and some that bring rows say nothing of success. */
export const askNews = (institute_id: Id | undefined, pages: number) =>
  askPage<NewsRecord>(
    {
      path: 'api/news/FetchNewsFrominstituteid',
      form: { institute_id, pages, pageSize: 10 },
      accepts: withRows,
    },
    { uncounted: true },
  );
