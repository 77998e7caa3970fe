/*
 * Lists borrowed books as cards with title, issue date, due date and days overdue. BorrowedBooks
 * asks for them and draws them, while its caller gives the path, the form and the way to count the
 * days. The employee's screen is one such caller.
 */
import { askPage, rowsAlone } from '@/core/pages';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { BookPicture } from './BookPicture';
import { type BookIssueRecord, overdueDays } from './books';

/** The books that an employee has borrowed. */
export function LibraryEmployeeBooksScreen() {
  const { employee_id } = useWhose();
  return <BorrowedBooks path="api/bookissue/getUserBookIssueList" form={{ employee_id }} days={overdueDays} />;
}

interface Props extends Pick<Request, 'path' | 'form' | 'accepts'> {
  /** How long a book is lent. */
  days: (issue: BookIssueRecord) => number | undefined;
}

/** Books that were borrowed, all in one answer. */
export function BorrowedBooks({ days, ...request }: Props) {
  // The request is spread after rowsAlone, so an accepts given by the caller wins. An entry that
  // wraps its record in bookIssue is unwrapped; another is taken as it stands, so both kinds give
  // the same cards.
  const list = usePagedList(
    () => askPage<BookIssueRecord>({ ...rowsAlone, ...request }, { read: ({ bookIssue, ...row }) => bookIssue ?? row }),
    undefined,
  );
  return (
    <PagedRows
      list={list}
      renderItem={(issue) => (
        <FactCard
          before={<BookPicture />}
          lines={[
            ['LIBRARY_BOOK_NAME_TEXT', issue.BookRef?.title],
            ['LIBRARY_ISSUED_DATE_TEXT', issue.book_issue_date],
            ['LIBRARY_DUE_DATE_TEXT', issue.due_date],
            ['LIBRARY_OVERDUE_TEXT', days(issue)],
          ]}
        />
      )}
    />
  );
}
