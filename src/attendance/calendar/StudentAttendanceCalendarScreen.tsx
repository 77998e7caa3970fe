/*
 * Shows a student's attendance one month at a time: a calendar with coloured days, the holidays
 * where they are wanted, then the counts. The month on view gives a form, the form's JSON text
 * serves as the question, and answers are kept in state under that text, so months with the same
 * question share one request. An answer is a list of months or an Error: the list feeds both the
 * marks and the counts, the Error a notice that can ask again. A new day changes the key of the
 * inner component, which drops its state and starts over at the current month.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { recordsIn } from '@/core/records';
import { type Fields, type Reply, send, taken } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useToday } from '@/core/useToday';
import { type TextKey, t } from '@/i18n';
import { dateBubble } from '@/ui/dateBubble';
import { MonthCalendar } from '@/ui/MonthCalendar';
import { RetryNotice } from '@/ui/SceneNotice';
import { loader } from '@/ui/status';
import { wordWidth } from '@/ui/textWidth';
import { theme } from '@/ui/theme';
import { type AttendanceMonthRecord, type HolidayRecord, kindsByDay, monthFigures } from './months';

/**
 * `path`, `form`, `timeout` and `accepts` go on to `send` as the request; the other two stay here
 * and shape what is drawn.
 */
interface Props {
  path: string;
  /** Where it names the year, the server tells of that one alone, and each year is asked for when its months are seen. */
  form: (year: string) => Fields;
  timeout?: number;
  /**
   * Goes to `send` with the request. An outcome other than "accepted" ends as an Error under the
   * question, so this also decides when the retry notice appears.
   */
  accepts: (reply: Reply) => boolean;
  /** Makes a month out of what the server sends. */
  read?: (month: any) => AttendanceMonthRecord;
  /** Tells what each holiday is, under the calendar. */
  tellsHolidays?: boolean;
}

/** A student's attendance, month by month. Each day it is asked for anew. */
export const AttendanceCalendar = (props: Props) => <Months key={useToday()} {...props} />;

function Months({ read = (month) => month, tellsHolidays, ...request }: Props) {
  /** What came of each question. */
  const [told, setTold] = useState<Record<string, AttendanceMonthRecord[] | Error>>({});
  // Kept as "YYYY-MM" because both uses rely on it: the first four characters are the year for the
  // form, and `monthFigures` adds "-01" to get the first day.
  const [month, setMonth] = useState(() => dayjs().format('YYYY-MM'));
  const latest = useLatest();

  // With "2024-03" on view the form is asked for "2024". A form that ignores its argument comes
  // out the same for each month.
  const form = request.form(month.slice(0, 4));
  // The form is a new object on each render, so it can't be compared itself; its text can. Paging
  // from "2024-03" to "2024-04" leaves the question as it was, and paging to "2025-01" changes it
  // only where the form names the year.
  const question = JSON.stringify(form);
  const got = told[question];
  const ask = () => {
    // Takes out the old answer to this question, so that `got` is undefined and the loader shows
    // while a retry runs. Answers for other years stay.
    setTold(({ [question]: _, ...others }) => others);
    void latest(
      () => send({ ...request, form }),
      (answer) => {
        // A failure is stored as an Error in the same place as the months. That keeps "failed"
        // apart from "not answered yet", which is undefined and shows the loader.
        const months =
          answer.outcome === 'accepted' ? recordsIn(answer.reply.data).map(read) : new Error(answer.message);
        // Filed under the question as it was when asked, not the one on view when the answer
        // comes, so a year's months can't land under another year.
        setTold((others) => ({ ...others, [question]: months }));
      },
    );
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question once, unless its answer didn't come
  useEffect(() => {
    // An empty list is an answer too and isn't asked for again. After an Error, or with no answer
    // kept, coming back to the year asks once more.
    if (!Array.isArray(got)) ask();
  }, [question]);

  // Both an Error and a missing answer become undefined here: the calendar then has no marks, and
  // the counts stay blank instead of showing 0.
  const months = Array.isArray(got) ? got : undefined;
  const marks = Object.entries(kindsByDay(months ?? [])).map(([day, { colour, text }]) => [
    day,
    { colour, meaning: text && t(text) },
  ]);
  // Worked out from the months at hand, so paging within them needs no request. March 2024 has 31
  // days and 5 Sundays; with one holiday on a weekday 25 working days remain, and 20 days present
  // give "80.00" percent. A holiday that falls on a Sunday is taken off once.
  const figures = months && monthFigures(months, month);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <MonthCalendar month={month} marks={Object.fromEntries(marks)} onMonthChange={setMonth} />
        {tellsHolidays && figures?.holidays.map((holiday, at) => <Holiday key={at} {...holiday} />)}
        {got instanceof Error ? <RetryNotice why={got.message} again={ask} /> : <Figures figures={figures} />}
      </ScrollView>
      {loader(!got)}
    </>
  );
}

/** The server leaves the list out where there is nothing yet. */
const hasMonths = (reply: Reply) => !!taken(reply) && !reply.bare && (!reply.data || Array.isArray(reply.data));

/** A student's own attendance. */
export default function StudentAttendanceCalendarScreen({ studentID, Institute_ID }: TileScenes['attendencestd']) {
  // This form has no year in it, so the question never changes and one request serves all the
  // months that are paged through.
  return (
    <AttendanceCalendar
      path="api/studentattendance/fetchStudentAttendance_mobile"
      form={() => ({ students_id: studentID, institute_id: Institute_ID })}
      timeout={10_000}
      accepts={hasMonths}
      tellsHolidays
    />
  );
}

/** The counts of a month; empty until they are known. */
const Figures = ({ figures }: { figures: ReturnType<typeof monthFigures> | undefined }) => (
  <>
    <View style={styles.counts}>
      <Count figure={figures?.present} label="PRESENT_TEXT" badge="#64b5f6" />
      <Count figure={figures?.absent} label="ABSENT_TEXT" badge="#E75D28" />
      <Count figure={figures?.leave} label="LEAVE_TEXT" badge="#ffd600" colour="brown" />
      <Count figure={figures?.holidays.length} label="HOLIDAY_TEXT" badge="#FDB57B" />
    </View>
    <View style={styles.footer}>
      <Text style={styles.line}>{`${t('TOTAL_WORKING_DAYS')}: ${figures?.working ?? ''}`}</Text>
      <Text style={styles.line}>{`${t('NUMBER_OF_PRESENT_DAYS')}: ${figures?.present ?? ''}`}</Text>
      <Text style={styles.line}>{`${t('NUMBER_OF_PRESENT_DAYS')}(%) : ${figures ? `${figures.share}%` : ''}`}</Text>
    </View>
  </>
);

function Holiday({ date, title, description }: HolidayRecord) {
  const { day, month, year } = dateBubble(date);
  return (
    <View style={styles.holiday}>
      <View style={styles.date}>
        <Text style={styles.dateText}>{month}</Text>
        <Text style={[styles.dateText, styles.day]}>{day}</Text>
        <Text style={styles.dateText}>{year}</Text>
      </View>
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.faint}>{description}</Text>
      </View>
    </View>
  );
}

/**
 * `Count` measures all of these to find one width for the four boxes. Its `label` accepts no other
 * key, so a new count has to be added here before it compiles, and is then measured too.
 */
const COUNTED = ['PRESENT_TEXT', 'ABSENT_TEXT', 'LEAVE_TEXT', 'HOLIDAY_TEXT'] as const satisfies TextKey[];

/**
 * Without a `figure` the badge is drawn empty, which is how a count looks before the answer is
 * there. Without a `colour` the figure takes the theme's text colour.
 */
interface CountProps {
  figure?: number;
  label: (typeof COUNTED)[number];
  badge: string;
  colour?: string;
}

/** Two stand side by side where the longest label has the room for it. */
const Count = (count: CountProps) => (
  <View style={[styles.count, { minWidth: 74 + wordWidth(COUNTED.map(t), 15) }]}>
    <View style={[styles.badge, { backgroundColor: count.badge }]}>
      <Text style={[styles.figure, { color: count.colour ?? theme.text }]}>{count.figure}</Text>
    </View>
    <View style={styles.words}>
      <Text style={styles.title}>{t(count.label)}</Text>
      <Text style={styles.faint}>{t('NUMBER_OF_DAYS')}</Text>
    </View>
  </View>
);

/**
 * The 74 in the least width of `Count` is made up here: 44 for the badge, 10 for the gap and twice
 * 10 for the padding. Change one of them and that number must follow. Where the least width
 * exceeds half the row, `flexWrap` puts the boxes below each other.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 12, gap: 10 },
  holiday: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 8,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  date: { width: 56, paddingVertical: 6, borderRadius: 8, backgroundColor: theme.main },
  dateText: { color: 'white', fontSize: 11, textAlign: 'center' },
  day: { fontSize: 17, fontWeight: '700' },
  words: { flex: 1 },
  title: { color: theme.main, fontSize: 15, fontWeight: '600' },
  faint: { color: theme.faint, fontSize: 13 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 6, borderRadius: 10, backgroundColor: theme.card },
  count: { flexGrow: 1, width: '50%', flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  badge: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  figure: { fontSize: 17, fontWeight: '700' },
  footer: { padding: 14, gap: 4, borderRadius: 10, backgroundColor: theme.main },
  line: { color: 'white', fontSize: 15, textAlign: 'center' },
});
