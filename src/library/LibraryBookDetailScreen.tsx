/*
 * Shows one book as a card: icon and title, a list of facts, and the publisher in a moving line of
 * its own. The screen adds where the copies are and leaves the drawing to BookPage, which can also
 * be used without those counts. All values come in as parameters, so nothing is loaded here.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { Marquee } from '@/ui/Marquee';
import { theme } from '@/ui/theme';
import type { BookRecord } from './books';

/**
 * The names differ from those of BookRecord, as in copies for no_of_books, so a record can't be
 * spread in directly; bookDetails translates it.
 */
export interface BookDetailParams {
  title: string;
  auther: BookRecord['author'];
  bookEdition: BookRecord['edition'];
  bookLanguage: BookRecord['language'];
  copies: BookRecord['no_of_books'];
  issued: BookRecord['issued'];
  lost: BookRecord['lost'];
  available: BookRecord['available'];
  publisher: BookRecord['publisher'];
}

/** A book, and where its copies are. */
export const LibraryBookDetailScreen = (book: BookDetailParams) => (
  <BookPage
    {...book}
    copiesAre={[
      ['ISSUED_BOOKS', book.issued],
      ['LOST_BOOKS', book.lost],
      ['AVAILABLE_BOOKS', book.available ?? 0],
    ]}
  />
);

/**
 * Pairs of a text key and a value, shown in the order they stand in.
 */
type Facts = [TextKey, BookRecord['title' | 'author']][];

/**
 * Leaves out issued, lost and available, which reach the page only as ready pairs in copiesAre.
 */
interface Props
  extends Pick<BookDetailParams, 'title' | 'auther' | 'bookEdition' | 'bookLanguage' | 'copies' | 'publisher'> {
  copiesAre?: Facts;
}

export function BookPage({ title, publisher, copiesAre = [], ...book }: Props) {
  // The keys also serve as React keys below, so a pair in copiesAre must not repeat one of these
  // four.
  const facts: Facts = [
    ['LIBRARY_AUTHER_NAME_PICKER', book.auther],
    ['BOOK_DETAILS_EDITION', book.bookEdition],
    ['BOOK_DETAILS_LANGUAGE', book.bookLanguage],
    ['BOOK_DETAILS_NO_COPIES', book.copies],
    ...copiesAre,
  ];
  // The publisher is kept out of facts because it needs a Marquee, which takes text: a number is
  // turned into a string, and a missing publisher shows "-".
  return (
    <ScrollView contentContainerStyle={styles.card}>
      <View style={styles.head}>
        <Icon name="book-open" size={50} />
        <Text style={styles.title} numberOfLines={3} role="heading">
          {title}
        </Text>
      </View>
      {facts.map(([label, value]) => (
        <Fact key={label} label={t(label)} value={value} />
      ))}
      <View style={styles.publisher}>
        <Text style={styles.label}>{t('LIBRARY_PUBLISHER_TEXT')}</Text>
        <Text style={styles.label}>:</Text>
        <Marquee text={String(publisher ?? '-')} pass={2500} delay={1000} rest={1000} style={styles.value} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  head: { alignItems: 'center', gap: 10, marginBottom: 14 },
  title: { color: theme.main, fontSize: 18, fontWeight: '700', textAlign: 'center' },
  publisher: { flexDirection: 'row', gap: 6, paddingVertical: 3 },
  label: { color: theme.main, fontSize: 14, fontWeight: '600' },
  value: { color: theme.text, fontSize: 14, fontWeight: '500' },
});
