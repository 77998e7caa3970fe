/*
 * Shows borrowed books page by page as cards, where the reader's role decides both the question
 * and the layout. `requestOf` turns the role and the page number into a request, `usePagedList`
 * asks it for the page wanted, and `PagedRows` draws a `FactCard` for a record. A parent's
 * question is a path with `child` in it; everybody else's is a JSON query narrowed by the ids of
 * the role.
 */
import { fullName, type Id } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { useScene } from '@/core/scenes';
import { type Request, withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose, type Whose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { type CardLines, FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { BookPicture } from './BookPicture';
import { type BookIssueRecord, overdueDays } from './books';

/** A parent asks for the child's books, everybody else for those that the role may see. */
const requestOf = (whose: Whose, pages: number, child?: Id): Request =>
  whose.role === 'SCH_PARENT'
    ? {
        path: `api/bookissue/getBookIssueWithinStudent/${pages}/10/${whose.academic_year_id}/${child}`,
        accepts: withRows,
      }
    : {
        path: 'api/bookissue/getBookIssueWithinInstitute',
        json: {
          pagination: pagination(pages),
          query: {
            institute_id: whose.institute_id,
            academic_year: whose.academic_year_id,
            users_id: whose.user_id,
            ...(whose.role !== 'SCH_ADMIN' && { class_id: whose.class_id, section_id: whose.section_id }),
            ...(whose.role === 'SCH_TEACHER' && { employee_id: whose.employee_id }),
            ...(whose.role === 'SCH_STUDENT' && { student_id: whose.student_id }),
          },
          search: '',
        },
      };

/** `child` is the account whose books a parent sees. */
export function LibraryIssueListScreen({ child }: { child?: Id }) {
  const { back } = useScene();
  const whose = useWhose();
  const ofChild = whose.role === 'SCH_PARENT';
  const leads = whose.role === 'SCH_PRINCIPAL' || whose.role === 'SCH_ADMIN';
  const list = usePagedList(async (pages) => {
    // A refusal sends every role but the parent `back`; a parent gets no such handler.
    const page = await askPage<BookIssueRecord>(requestOf(whose, pages, child), {
      onRefusal: ofChild ? undefined : back,
    });
    // A page is turned round by itself: rows 1 to 10 show as 10 to 1, and 20 to 11 follow below. A
    // page without rows passes through as it came.
    return ofChild && page.rows ? { ...page, rows: page.rows.toReversed() } : page; // the newest comes last
  }, undefined);
  return (
    <PagedRows
      list={list}
      threshold={0.5}
      renderItem={(issue) => {
        const { StudentRef, ShiftRef, BookRef, AddBooksItemRef } = issue;
        const copy: CardLines = [
          ['BOOK_NUMBER', AddBooksItemRef?.book_no],
          ['LIBRARY_ISSUED_DATE_TEXT', dateText(issue.book_issue_date, 'DD-MM-YYYY')],
        ];
        // Principals and administrators read the issue date above the copy's number, others below
        // it. `toReversed` makes a new array, so `copy` keeps its order.
        const lines: CardLines = [
          ['LIBRARY_BOOK_NAME_TEXT', BookRef?.title],
          ...(leads ? copy.toReversed() : copy),
          ['LIBRARY_DUE_DATE_TEXT', dateText(issue.due_date, 'DD-MM-YYYY')],
          ['LIBRARY_OVERDUE_TEXT', overdueDays(issue)],
          ['LISTITEM_STATUS_TEXT', AddBooksItemRef?.status],
        ];
        // `unshift` puts both lines on top in the order given, the borrower's name first.
        if (!ofChild)
          lines.unshift(
            ['USER_NAME', fullName(StudentRef?.first_name, StudentRef?.last_name)],
            ['SHIFT_NAME', ShiftRef?.shift_name],
          );
        return <FactCard before={<BookPicture round />} lines={lines} />;
      }}
    />
  );
}
