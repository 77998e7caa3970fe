/*
 * Asks for a student's online exam results and draws them as cards, behind a permission.
 * ExamResultScreen picks the kind of card for the device and hands it down as renderItem;
 * ExamResults owns the request and the list, and passes a row on together with its position. On a
 * tablet the card is a list of facts that ends with the lines of marksOf. On a phone it is a
 * coloured card, and the colour follows from the position.
 */
import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { capital } from '@/core/capital';
import { askPage } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { dateWithin } from '@/i18n/dateText';
import { type CardLines, FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

type Marks = number | string | null | undefined;

export interface ExamResultRecord {
  ExamRef?: {
    exam_name?: string | null;
    total_marks?: Marks;
    result_status?: unknown;
    SubjectRef?: { subject_name?: string | null } | null;
  } | null;
  StudentRef?: { first_name?: string; last_name?: string };
  /** "1" once the result is there. */
  result_status: string;
  /** Null while nobody has marked the paper. */
  student_obtained_marks: Marks;
  /**
   * The phone card shows this total, while marksOf divides by ExamRef.total_marks.
   */
  exam_total_marks: Marks;
  created_at: string;
}

const KEYWORD = 'STUDENT_RESULT_ONLINE';

/** How a student did in the online exams, a card for each. */
export function ExamResults({ renderItem }: { renderItem: (row: ExamResultRecord, at: number) => ReactElement }) {
  const { institute_id, user_id } = useWhose();
  const list = usePagedList<ExamResultRecord>(
    () =>
      askPage({
        base: 'API_BASE_LIVE_URL',
        path: 'api/exam_attended/getResultWithinInstitute',
        form: { institute_id, user_id },
        // An empty list is accepted too; a reply whose data is missing or is a single record is
        // not.
        accepts: ({ data }) => Array.isArray(data),
      }),
    undefined,
  );
  // The position is looked up by identity among all rows the list holds, so the row given here
  // must be the same object and not a copy: for a copy it would be -1, which has no colour.
  return <PagedRows list={list} renderItem={(row) => renderItem(row, list.rows.indexOf(row))} />;
}

export function ExamResultScreen() {
  const { tablet } = useScreen();
  const permission = usePermissions(KEYWORD);
  // Colours repeat after four rows: the fifth row has at 4, and 4 % 4 is 0, so it gets the first
  // colour again. The 4 must stay equal to the length of COLOURS.
  return (
    <Gate
      permission={permission.of(`${KEYWORD}_Show`)}
      render={() => (
        <ExamResults
          renderItem={(row, at) =>
            tablet ? <TabletCard {...row} /> : <PhoneCard row={row} colour={COLOURS[at % 4]!} />
          }
        />
      )}
    />
  );
}

/** The marks of a result, as far as somebody has marked the paper. */
export function marksOf({ ExamRef, student_obtained_marks }: ExamResultRecord): CardLines {
  const total = ExamRef?.total_marks;
  // With "18.5" of 40 this is 1850 / 40 = 46.25, shown as "46 %". Missing marks become the text
  // "null" or "undefined" and so NaN, and a total of 0 gives Infinity or NaN; isFinite turns these
  // into "-".
  const share = (100 * Number.parseFloat(String(student_obtained_marks))) / Number(total);
  // Compared with null and undefined rather than tested for truth, because 0 is a real mark: it
  // gets its line, and "0 %" of any positive total.
  const marked = student_obtained_marks !== null && student_obtained_marks !== undefined;
  // The line for the obtained marks drops out entirely while there are none. The cast keeps the
  // pair a tuple, which would otherwise widen to a plain array.
  return [
    ['Total_MARKS_TEXT', total],
    ...(marked ? [['STUDENT_OBTAIN_MARKS_TEXT', student_obtained_marks] as ['STUDENT_OBTAIN_MARKS_TEXT', Marks]] : []),
    ['EXAM_RESULT', Number.isFinite(share) ? `${Math.round(share)} %` : '-'],
  ];
}

function TabletCard(row: ExamResultRecord) {
  // Names are filtered before they are joined, so a student with just one of them gets no stray
  // space.
  const { ExamRef, StudentRef, result_status } = row;
  return (
    <FactCard
      lines={[
        ['Exam_name', ExamRef?.exam_name],
        ['ATTENDANCE_STUDENTNAME_TEXT', [StudentRef?.first_name, StudentRef?.last_name].filter(Boolean).join(' ')],
        ['SUBJECT_NAME', ExamRef?.SubjectRef?.subject_name],
        result_status === '1'
          ? ['LISTITEM_STATUS_TEXT', 'Available', theme.success]
          : ['LISTITEM_STATUS_TEXT', 'Pending', theme.main],
        ...marksOf(row),
      ]}
    />
  );
}

/** The rows take turns with these. */
const COLOURS = ['#123456', '#654321', '#fdecba', '#abcdef'];
/**
 * The last two colours are the pale ones, on which the badge needs dark text instead of white. A
 * change to the order of COLOURS must keep the pale ones from the third place on.
 */
const LIGHT = COLOURS.slice(2);

function PhoneCard({ row, colour }: { row: ExamResultRecord; colour: string }) {
  const { type } = useScreen();
  // An unmarked paper with a total of 40 reads "/40", and 18 marks without a total read "18/-".
  const { ExamRef, created_at, student_obtained_marks, exam_total_marks } = row;
  return (
    <View style={[styles.card, { borderLeftColor: colour }]}>
      <View style={styles.main}>
        <Text style={[styles.name, { fontSize: type(4.5) }]}>{capital(ExamRef?.exam_name) || '-'}</Text>
        <Text style={styles.text}>{capital(ExamRef?.SubjectRef?.subject_name) || '-'}</Text>
        <Text style={styles.text}>{`Date : ${dateWithin(created_at, 'DD MMMM YYYY')}`}</Text>
        <Text style={[styles.badge, { backgroundColor: colour }, LIGHT.includes(colour) && styles.dark]}>Report</Text>
      </View>
      <View style={[styles.circle, { borderColor: colour }]}>
        <Text style={styles.marks}>{`${student_obtained_marks ?? ''}/${exam_total_marks ?? '-'}`}</Text>
        <Text style={styles.unit}>Marks</Text>
      </View>
    </View>
  );
}

/**
 * The circle has a radius of half its height, and only a minimum width, so long marks stretch it
 * instead of being cut. The badge hides its overflow because iOS doesn't round the background of a
 * text otherwise.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 12,
    marginVertical: 6,
    padding: 12,
    borderLeftWidth: 6,
    borderRadius: 8,
    backgroundColor: theme.card,
    boxShadow: '0 1px 4px rgba(0,0,0,0.2)',
  },
  main: { flex: 1, minWidth: 0, gap: 4, alignItems: 'flex-start' },
  name: { color: theme.main, fontWeight: '600' },
  text: { color: 'black', fontSize: 14 },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: 'white',
    fontSize: 12,
  },
  dark: { color: theme.text },
  circle: {
    minWidth: 84,
    height: 84,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 42,
  },
  marks: { color: theme.main, fontSize: 16, fontWeight: '700' },
  unit: { color: theme.main, fontSize: 12 },
});
