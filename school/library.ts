/*
 * Answers which books a category holds and who has borrowed what. The books are worked out afresh
 * on each request, while the issues are built once, kept in world.items.bookIssues and filtered by
 * the routes. Students and employees share that list; StudentRef is set only for a reader with a
 * roll number, and getUserBookIssueList picks employees by its absence.
 */
import { ok, page, type Routes } from './reply';
import { byId, same, type World } from './world';

/**
 * Milliseconds in a day. The issue at position 17 was borrowed 17 days ago and fell due 3 days
 * ago, since 14 - 17 is -3; the pattern repeats after 20 positions.
 */
const DAY = 86_400_000;
const TITLES = [
  ['The Lake in Winter', 'Elin Strand', 'Harbour Press'],
  ['Maps for the Curious', 'Tomas Reyes', 'The Old Mill Publishing House for Travellers and Dreamers'],
  ['A Short History of Bread', 'Priya Menon', 'Harbour Press'],
] as const;
const CATEGORIES = ['Stories', 'Knowledge', 'Comics'];

/**
 * The category is a position in CATEGORIES and also keeps book ids apart: the third title of
 * category 1 gets 12. The available copies are 5 less the lost one and those issued, so the second
 * title has 3; the first title leaves the number undefined.
 */
const booksIn = (category: number) =>
  category === 2
    ? [] // on order
    : TITLES.map(([title, author, publisher], at) => ({
        id: category * 10 + at,
        title,
        author,
        publisher,
        edition: `${at + 1}`,
        language: 'English',
        no_of_books: 5,
        issued: at,
        lost: 1,
        available: at ? 4 - at : undefined,
      }));

/** Every third student has borrowed two books, every employee one. */
export const bookIssues = (world: World) =>
  (world.items.bookIssues ??= [
    ...world.students.filter((_, at) => at % 3 === 0).flatMap((student) => [student, student]),
    ...world.employees,
  ].map((reader, at) => ({
    id: world.newId(),
    reader,
    book_issue_date: new Date(Date.now() - (at % 20) * DAY).toISOString().slice(0, 10),
    due_date: new Date(Date.now() + (14 - (at % 20)) * DAY).toISOString().slice(0, 10),
    BookRef: { title: TITLES[at % 3]![0] },
    AddBooksItemRef: { book_no: `B-${100 + at}`, status: 'Issued' },
    StudentRef: 'roll_number' in reader ? reader : undefined,
    ShiftRef: byId(world.shifts, 'shift_id' in reader ? reader.shift_id : undefined),
  })));

/** What the library has, and who has borrowed it. */
export const library: Routes = {
  'api/bookcategory/getBookCategoryWithinInstitute_mobile': () =>
    ok(CATEGORIES.map((category_name, id) => ({ id, category_name }))),
  'api/bookissue/getBooksName_mobile': ({ fields }) => ok(booksIn(Number(fields.book_category_id))),
  'api/bookissue/getBookIssueWithinInstitute': ({ fields, world }) => {
    const { institute_id, student_id } = fields.query;
    const rows = bookIssues(world).filter(
      ({ reader }) => same(reader.institute_id, institute_id) && (!student_id || same(reader.id, student_id)),
    );
    return page(rows, fields);
  },
  'api/bookissue/getBookIssueWithinStudent/': ({ tail, world }) => {
    // The user id is the fourth part of the path: 1/20/5/88 asks for user 88.
    const [pages, , , user_id] = tail.split('/');
    return page(
      bookIssues(world).filter(({ reader }) => same(reader.user_id, user_id)),
      { pages },
    );
  },
  'api/bookissue/getUserBookIssueList': ({ fields, world }) =>
    ok(
      bookIssues(world)
        .filter(({ reader, StudentRef }) => !StudentRef && same(reader.id, fields.employee_id))
        .map((bookIssue) => ({ bookIssue })),
    ),
};
