import { askPage } from '@/core/pages';
import { byStatus } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { type BookIssueRecord, overdueDays } from './books';

/** The books that an employee has borrowed, all in one answer. */
export function LibraryEmployeeBooksScreen() {
  const { employee_id } = useWhose();
  const list = usePagedList(
    () =>
      askPage<BookIssueRecord>(
        { path: 'api/bookissue/getUserBookIssueList', form: { employee_id }, accepts: byStatus },
        { read: ({ bookIssue }) => bookIssue ?? {} },
      ),
    undefined,
  );
  return (
    <PagedRows
      list={list}
      renderItem={(issue) => (
        <FactCard
          lines={[
            ['LIBRARY_BOOK_NAME_TEXT', issue.BookRef?.title],
            ['LIBRARY_ISSUED_DATE_TEXT', issue.book_issue_date],
            ['LIBRARY_DUE_DATE_TEXT', issue.due_date],
            ['LIBRARY_OVERDUE_TEXT', overdueDays(issue)],
          ]}
        />
      )}
    />
  );
}
