/*
 * Shows the school calendar in two tabs: a year's holidays as picture cards, and a month calendar
 * with coloured days. Both load through askDays, which takes the institute from the stored login
 * and turns the server's answer into a single page of rows or a reason for failing. The yearly tab
 * flattens the months into one list in calendar order. The monthly tab turns its records into
 * marks keyed by day.
 */
import dayjs from 'dayjs';
import { ImageBackground, StyleSheet, Text, View } from 'react-native';
import { EventCalendar } from '@/communication/events/CalendarMonthlyScreen';
import { dayOf } from '@/communication/events/events';
import { DAY } from '@/core/dates';
import { recordsIn } from '@/core/records';
import { send, withRows } from '@/core/server';
import { type Page, usePagedList } from '@/core/usePagedList';
import { dateText } from '@/i18n/dateText';
import type { DayMark } from '@/ui/MonthCalendar';
import { PagedRows } from '@/ui/PagedRows';
import { RetryNotice } from '@/ui/SceneNotice';
import { Awaited } from '@/ui/status';
import { Tabs } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { EndpointPathTable as paths } from '../endpoints';
import { readLogin } from '../login';
import { t } from '../texts';

/** Asks for the days of the school in which the user is: the calendar's tile doesn't always name it. */
async function askDays<Row>(path: string, rowsOf: (data: any) => Row[]): Promise<Page<Row>> {
  // The login is read anew at every request, refreshes included. Without a login the institute is
  // undefined, and the request is still sent.
  const login = await readLogin();
  const answer = await send({ path, form: { institute_id: login?.data.institute_id }, accepts: withRows });
  // Rows of null mark a failure, as distinct from an empty list. The reason is the error when the
  // request itself failed, and the server's message when it was answered but not accepted.
  if (answer.outcome !== 'accepted')
    return { rows: null, why: answer.outcome === 'failed' ? answer.error : answer.message };
  // Everything comes in one answer, so the page count is 1.
  return { rows: rowsOf(answer.reply.data), pageCount: 1 };
}

/**
 * The English month names, January to December, are the keys of the yearly answer. The locale is
 * fixed to English because names in the user's language would match no key. Each date is the first
 * of its month, so none can spill over into the next one.
 */
const MONTHS = Array.from({ length: 12 }, (_, month) => dayjs(new Date(2000, month)).locale('en').format('MMMM'));

interface HolidayRecord {
  /** The address of its picture. */
  event_images?: string | null;
  objectData?: { start_date?: string; event_name?: string } | null;
}

/** The holidays of a year, month by month. */
function CalendarYearlyScreenV1() {
  // Going through MONTHS gives calendar order, whatever order the keys of the answer have.
  const list = usePagedList(
    () =>
      askDays<HolidayRecord>(paths.YearlyCalendar_api, (data) => MONTHS.flatMap((month) => recordsIn(data?.[month]))),
    undefined,
  );
  return <PagedRows list={list} renderItem={(holiday) => <HolidayCard {...holiday} />} />;
}

function HolidayCard({ event_images, objectData }: HolidayRecord) {
  // The one start date supplies the month, the day number and the weekday on the card.
  const start = dayOf(objectData?.start_date);
  return (
    <ImageBackground source={event_images ? { uri: event_images } : undefined} style={styles.card}>
      <Text style={styles.month}>{dateText(start, 'MMMM YYYY')}</Text>
      <View style={styles.strip}>
        <View style={styles.day}>
          <Text style={styles.number}>{dateText(start, 'DD')}</Text>
          <Text style={styles.weekday}>{dateText(start, 'ddd')}</Text>
        </View>
        <Text style={styles.name}>{objectData?.event_name || '-'}</Text>
      </View>
    </ImageBackground>
  );
}

interface MonthRecord {
  sunday?: string[] | null;
  Events?: { start_date?: string; event_name?: string }[] | null;
}

/** Sundays, also those with an event, stand out from the other days of events. */
function marksOf(months: MonthRecord[]) {
  // Keyed by the day in the DAY format, so an event and a Sunday on the same date meet under one
  // key. Of two events that start on the same day, the later one in the list replaces the earlier.
  const marks: Record<string, DayMark> = {};
  for (const { start_date, event_name } of months.flatMap(({ Events }) => recordsIn(Events)))
    marks[dayOf(start_date).format(DAY)] = { colour: '#42A5F5', dot: '#D50000', meaning: event_name };
  for (const sunday of months.flatMap((month) => recordsIn(month.sunday))) {
    const day = dayOf(sunday).format(DAY);
    // Must run after the events, since it reads the meaning they left. An event on a Sunday first
    // gets its blue mark with a dot; this then swaps in the danger colour, drops the dot and keeps
    // the event's name.
    marks[day] = { colour: theme.danger, meaning: marks[day]?.meaning };
  }
  return marks;
}

/** The events and the Sundays of all months. */
function CalendarMonthlyScreenV1() {
  const { rows, asking, failed, again } = usePagedList(
    () => askDays<MonthRecord>(paths.MonthlyCalendar_api, recordsIn),
    undefined,
  );
  if (asking) return <Awaited />;
  if (failed) return <RetryNotice why={failed.why} again={again} />;
  return <EventCalendar marks={marksOf(rows)} remark={t('CALENDAR_ITS_HOLIDAY_TEXT')} />;
}

export const CalendarTabsScreenV1 = () => (
  <Tabs
    tabs={[
      { title: t('CALENDAR_TAB_YEARLY_TEXT'), render: () => <CalendarYearlyScreenV1 /> },
      { title: t('CALENDAR_TAB_MONTHLY_TEXT'), render: () => <CalendarMonthlyScreenV1 /> },
    ]}
  />
);

/**
 * The card pushes its content to the lower edge, so the month label and the white strip lie over
 * the bottom of the picture. Hiding the overflow clips them to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'flex-end',
    height: 230,
    marginHorizontal: 12,
    marginTop: 12,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: theme.line,
  },
  month: {
    width: '50%',
    paddingVertical: 6,
    backgroundColor: theme.main,
    color: 'white',
    fontSize: 14,
    fontWeight: '600',
    textAlign: 'center',
  },
  strip: { flexDirection: 'row', alignItems: 'center', gap: 12, backgroundColor: 'white' },
  day: { minWidth: 64, alignItems: 'center', padding: 8, backgroundColor: theme.danger },
  number: { color: 'white', fontSize: 20, fontWeight: '700' },
  weekday: { color: 'white', fontSize: 12 },
  name: { flex: 1, paddingVertical: 8, paddingRight: 12, color: theme.text, fontSize: 15 },
});
