/*
 * Puts the library into two tabs, one with borrowed books and one with a search, and adds the page
 * of a found book. The role of the current user decides whose loans are asked for. All loan lists
 * share the same check of the reply and the same count of loan days. A book found in the search is
 * turned into a flat bag by `bookDetails`, and the detail page gets that bag as its props.
 */
import { useWhose } from '@/core/whose';
import { BookPage } from '@/library/LibraryBookDetailScreen';
import { BookSearch, bookDetails } from '@/library/LibraryBookSearchScreen';
import { BorrowedBooks } from '@/library/LibraryEmployeeBooksScreen';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { hasRows } from '../answers';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { t } from '../texts';
import { loanDays } from './loans';

/** What was borrowed: by a teacher or a student, or of the whole school for its principal. */
function LibraryIssueListScreenV1() {
  const { role, institute_id, employee_id, student_id } = useWhose();
  // Only the principal's request goes by institute. Of the others, a student is asked for by
  // student id, and whoever is left by employee id.
  return role === 'SCH_PRINCIPAL' ? (
    <BorrowedBooks
      path="v1/bookissue/PrincipalViewBookIssue"
      form={{ institute_id }}
      accepts={hasRows}
      days={loanDays}
    />
  ) : (
    <BorrowedBooks
      path={paths.Library_api}
      form={role === 'SCH_STUDENT' ? { student_id } : { employee_id }}
      accepts={hasRows}
      days={loanDays}
    />
  );
}

/** What was borrowed, and which books there are. */
export const LibraryTabsScreenV1 = () => (
  <Tabs
    tabs={[
      { title: t('LIBRARY_TAB_TITLE_ISSUED_BOOKS'), render: () => <LibraryIssueListScreenV1 /> },
      {
        title: t('LIBRARY_SEARCH_AVAILABILITY_TEXT'),
        render: () => (
          <BookSearch
            categories={paths.SearchBookCategory_api}
            books={paths.GetbookName_api}
            onFound={(book) => scenes.open('bookdetail', bookDetails(book))}
          />
        ),
      },
    ]}
  />
);

/** What an employee has borrowed. */
export function LibraryEmployeeBooksScreenV1() {
  const { employee_id } = useWhose();
  return <BorrowedBooks path={paths.Library_api} form={{ employee_id }} accepts={hasRows} days={loanDays} />;
}

/**
 * Derived from `bookDetails`, so a change to what the search hands over shows up as a type error
 * where the page no longer fits.
 */
export type BookBag = ReturnType<typeof bookDetails>;

export function LibraryBookDetailScreenV1(book: BookBag) {
  useTitleBar({ title: t('LIBRARY_BOOK_NAME_PICKER_TEXT') });
  return <BookPage {...book} />;
}
