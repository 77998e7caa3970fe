/*
 * Lets the user pick a category and then one of its books, shows the author and publisher of the
 * choice, and hands the book on when the form is submitted. BookSearch does the work and is told
 * by its props which lists to ask and what to do with the book found. The library's own screen
 * uses it to open the book's detail page.
 */
import { StyleSheet, Text, View } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { scenes } from '@/core/scenes';
import { withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormPage } from '@/ui/form/FormPage';
import { theme } from '@/ui/theme';
import type { BookRecord } from './books';

/**
 * Adds the two ids to the shared Place type, as the pickers below name them in field and form.
 */
declare module '@/core/pickList' {
  interface Place {
    book_category_id?: Id;
    book_id?: Id;
  }
}

/** A category, then one of its books. */
export const LibraryBookSearchScreen = () => (
  <BookSearch
    categories="api/bookcategory/getBookCategoryWithinInstitute_mobile"
    books="api/bookissue/getBooksName_mobile"
    onFound={(book) => scenes.open('bookdetail', { ...bookDetails(book), ...copiesOf(book) })}
  />
);

/**
 * Kept apart from bookDetails, so that a page without counts can use those alone. Spread together,
 * the two fill all of BookDetailParams.
 */
const copiesOf = ({ issued, lost, available }: BookRecord) => ({ issued, lost, available });

/** What the page of a book is handed. */
export const bookDetails = (book: BookRecord) => ({
  title: book.title,
  auther: book.author,
  bookEdition: book.edition,
  bookLanguage: book.language,
  copies: book.no_of_books,
  publisher: book.publisher,
});

interface Props {
  /** The paths of their lists. */
  categories: string;
  books: string;
  /**
   * Called on submit, not on picking, and never without a book.
   */
  onFound: (book: BookRecord) => void;
}

export function BookSearch({ categories, books, onFound }: Props) {
  // The category's field, book_category_id, is also named in the form of the book list; that
  // shared name ties the books to the chosen category. Rename one and the other must follow.
  const choices = useChoices(
    {
      category: {
        from: {
          path: categories,
          form: ['institute_id'],
          pair: false,
          accepts: withRows,
          tell: tells.all,
        },
        prompt: 'LIBRARY_CATEGORY_PICKER_TEXT',
        field: 'book_category_id',
        label: (row) => row.category_name,
      },
      book: {
        from: {
          path: books,
          form: ['institute_id', 'book_category_id'],
          accepts: withRows,
          tell: tells.all,
        },
        prompt: 'LIBRARY_BOOK_NAME_PICKER_TEXT',
        field: 'book_id',
        label: (row) => row.title,
      },
    },
    useWhose(),
  );
  // Undefined until a book is chosen. The form is idle for as long, and the submit handler checks
  // again before it calls onFound.
  const book: BookRecord | undefined = choices.chosen.book;
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={() => book && onFound(book)} idle={!book}>
      <CascadePickers choices={choices} onEmpty={() => showOkAlert('No Category Selected or No books Available')} />
      <View style={styles.about}>
        <Fact label={t('LIBRARY_AUTHER_NAME_PICKER')} value={book?.author} />
        <View style={styles.or}>
          <View style={styles.line} />
          <Text style={styles.badge}>{t('LIBRARY_OR_TEXT')}</Text>
          <View style={styles.line} />
        </View>
        <Fact label={t('LIBRARY_PUBLISHER_TEXT')} value={book?.publisher} />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  about: {
    marginTop: 12,
    padding: 14,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  or: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 8 },
  line: { flex: 1, height: 1, backgroundColor: theme.line },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: theme.main,
    color: 'white',
    fontSize: 12,
  },
});
