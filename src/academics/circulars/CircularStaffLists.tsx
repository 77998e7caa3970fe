/*
 * Shows circulars to staff as cards that open a detail screen, in two lists: one with the readers
 * of each row, one without. A row carries an array of circulars; its first one supplies the card
 * and the details, while the reader count covers them all. Both screens share the helpers for the
 * card's lines and for opening, and differ in their query and in the word for a missing stream or
 * class.
 */
import { staffQuery, useViewCounts } from '@/core/pages';
import { scenes } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { askCirculars, type CircularRecord, type CircularRow, circularDetails } from './circulars';

/**
 * The class decides first: without one the answer is "All", even if a semester is given. With a
 * class but no semester it is "-", and a semester whose record is missing gives undefined.
 */
function semesterOf({ class_id, semester_id, SemesterRef }: CircularRecord) {
  if (class_id == null) return 'All';
  return semester_id == null ? '-' : SemesterRef?.semester_name;
}

/**
 * Anything but exactly "employee" is treated as addressed by class, so its card names a class
 * instead of a stream.
 */
const isToStaff = (circular: CircularRecord) => circular.circular_to === 'employee';

/** What a card says; `none` stands for a stream or a class that the circular doesn't name. */
const linesOf = (circular: CircularRecord, none?: string): CardLine[] => [
  ['LISTITEM_CIRCULARSUBJECT_TEXT', circular.circular_subject],
  isToStaff(circular)
    ? ['FILTER_STREAM_TEXT', circular.StreamRef?.department_name ?? none]
    : ['FILTER_CLASS_TEXT', circular.ClassRef?.class_name ?? none],
  ['LISTITEM_REFRENCE_NO_TEXT', circular.circular_reference_no],
];
const audienceOf = (circular: CircularRecord): CardLine => ['USER_TYPE_TEXT', circular.circular_to];

/**
 * The fields after the spread win over fields of the same name from circularDetails.
 */
const open = (circular: CircularRecord, header: string, none: string) =>
  scenes.open('academyDetails', {
    ...circularDetails(circular, none),
    header,
    Title: circular.circular_subject,
    Semester: semesterOf(circular),
    usertype: circular.circular_to,
  });

/** The circulars that staff may read, and who has seen each. */
export function CircularStaffListScreen({ title }: { title: string }) {
  const whose = useWhose();
  const query = staffQuery(whose);
  const { institute_id, academic_year, users_id } = query;
  // Only a teacher counts as "Employee" here; every other role asks as "Principal".
  const viewersOf = useViewCounts(
    'api/circular/notificationCount',
    whose.role === 'SCH_TEACHER' ? 'Employee' : 'Principal',
    query,
  );
  // Adds up the readers of all circulars in the row: counts of 3 and 2 give 5. The lists are
  // joined without removing duplicates, so somebody listed under two circulars appears twice.
  const viewersOfAll = ({ Circular }: CircularRow) => {
    const viewers = Circular.map(viewersOf);
    return {
      count: viewers.reduce((sum, { count }) => sum + count, 0),
      tempArr: viewers.flatMap(({ tempArr }) => tempArr),
    };
  };
  // An administrator asks with three fields only, leaving out whatever else staffQuery narrows the
  // list by.
  const list = usePagedList(
    (pages) => askCirculars(pages, whose.role === 'SCH_ADMIN' ? { institute_id, academic_year, users_id } : query),
    undefined,
    { delay: 1000 },
  );
  return (
    <PagedRows
      list={list}
      renderItem={(row) => {
        // The row must hold at least one circular, for the card reads its fields without a test.
        const circular = row.Circular[0]!;
        return (
          <TimelineCard
            date={circular.circular_date}
            lines={[
              ...linesOf(circular, 'All'),
              ...(isToStaff(circular) ? [] : [['SEMESTER', semesterOf(circular)] as CardLine]),
              audienceOf(circular),
            ]}
            viewers={viewersOfAll(row)}
            onPress={() => open(circular, title, 'All')}
          />
        );
      }}
    />
  );
}

/** The same circulars, without their readers. No door leads here at present. */
export function CircularPlainListScreen({ title }: { title: string }) {
  // The employee is blanked after the spread, so staffQuery works without one.
  const query = staffQuery({ ...useWhose(), employee_id: undefined });
  const list = usePagedList((pages) => askCirculars(pages, query), undefined);
  return (
    <PagedRows
      list={list}
      empty=""
      threshold={10}
      renderItem={({ Circular: [circular] }) => (
        <TimelineCard
          date={circular!.circular_date}
          lines={[...linesOf(circular!), audienceOf(circular!)]}
          onPress={() => open(circular!, title, '')}
        />
      )}
    />
  );
}
