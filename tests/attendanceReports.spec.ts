/*
 * Checks attendance figures as plain functions on small records, then through the pages a student
 * and a principal use. The page tests queue replies with school.next, and requests to a path take
 * them in the order queued; with none queued, the school gives its usual answer. A reply must
 * therefore be queued before the press that asks for it. What was sent is read back with
 * school.asked, oldest first.
 */
import dayjs from 'dayjs';
import { type AttendanceMonthRecord, kindsByDay, monthFigures } from '../src/attendance/calendar/months';
import { getDaysInMonth, meanShares, rollLabel, shares } from '../src/attendance/reports/figures';
import { guidesOf } from '../src/ui/charts/scale';
import { expect, test } from './client';

/**
 * Dates run on from the 1st with no check of the month's length, so count must not exceed it.
 */
const dates = (count: number, month = '2022-06') =>
  Array.from({ length: count }, (_, at) => ({ date: `${month}-${String(at + 1).padStart(2, '0')}` }));
const holiday = (date: string) => ({ date, title: 'Day off', description: '' });
const entries = (marks: string) => [...marks].map((is_present) => ({ is_present }));

test('a month’s working days leave out its Sundays and holidays, each once', () => {
  // The null Sunday and the lower-case month name must not upset the count.
  const june: AttendanceMonthRecord = {
    monthname: 'june',
    sunday: [null!, '2022-06-05'],
    present: dates(18),
    holidays: [holiday('2022-06-15'), holiday('2022-06-16')],
  };
  // June 2022 has four Sundays though the record names one, so they come from the calendar: 30 - 4
  // - 2 = 24, and 18 present days make 75.00. With the holiday on Sunday the 5th, 18 / 26 = 69.23.
  // January 2023 has five Sundays, hence 26; April has five too, hence 25. With no working day
  // left the share is 0.00, not a division by zero.
  const cases = [
    { months: [june], month: '2022-06', working: 24, share: '75.00' },
    // A holiday on a Sunday is one free day.
    { months: [{ ...june, holidays: [holiday('2022-06-05')] }], month: '2022-06', working: 26, share: '69.23' },
    // The month of that name in another year.
    { months: [june], month: '2023-06', working: 26, share: '0.00' },
    // It begins on a Sunday, or ends on one.
    { months: [], month: '2023-01', working: 26, share: '0.00' },
    { months: [], month: '2023-04', working: 25, share: '0.00' },
    {
      months: [{ monthname: 'June', sunday: ['2022-06-05'], holidays: dates(30).map(({ date }) => holiday(date)) }],
      month: '2022-06',
      working: 0,
      share: '0.00',
    },
  ];
  for (const { months, month, working, share } of cases)
    expect(monthFigures(months, month), month).toMatchObject({ working, share });
});

test('on a day of several kinds leave comes first, then the Sunday', () => {
  const [first, second, third] = dates(3);
  // The third day is both present and absent, and present wins. The second is a Thursday, so the
  // record's list decides here, not the weekday.
  const kinds = kindsByDay([
    { monthname: 'June', sunday: [first!.date, second!.date], present: dates(3), leave: [first!], absent: [third!] },
  ]);
  expect(dates(3).map(({ date }) => kinds[date]!.days)).toEqual(['leave', 'sunday', 'present']);
});

test('shares count present and absent entries alone', () => {
  // In the first case 18 of 20 entries are present; N and 2 stay out of the divisor too. With
  // nothing to count, both shares are 0 rather than NaN.
  const cases = [
    { marks: '11111111111111111100NNN', present: 90, absent: 10 },
    { marks: '110', present: 66.67, absent: 33.33 },
    { marks: 'NN2', present: 0, absent: 0 },
  ];
  for (const { marks, ...expected } of cases) expect(shares(entries(marks)), marks).toEqual(expected);
  const students = ['110', '1', '100'].map((marks) => ({ StudentAttendance: entries(marks) }));
  // The students' shares are averaged, not their pooled entries: (66.67 + 100 + 33.33) / 3 =
  // 66.67, where pooling would give 4 of 7.
  expect(meanShares(students)).toEqual({ present: 66.67, absent: 33.33 });
  // A student without entries counts as 0: 200 / 4 = 50.
  expect(meanShares([...students, {}]).present).toBe(50);
  // 66.67 and 33.34 would be 50.00 as floating numbers.
  const halves = ['110', '1'.repeat(3334) + '0'.repeat(6666)].map((marks) => ({ StudentAttendance: entries(marks) }));
  expect(meanShares(halves).present).toBe(50.01);
  expect(['07', 12, undefined, 'A-3'].map(rollLabel)).toEqual(['7', '12', '0', 'A-3']);
  expect(getDaysInMonth(2, 2024).at(-1)).toEqual({ date: 29, name: 'Thu', month: '02', year: '2024' });
  // The triples hold the lowest guide, the next and the highest, so the first two show the step:
  // 900 and -200 give steps of 200 from -200 to 1000. Zero stays in range even for -30 alone, NaN
  // is passed over, and no values at all still give a scale of 0 to 10.
  const ends = [[], [0], [97.5, Number.NaN], [31], [3], [25], [0.07], [900, -200], [-30]].map((values) => {
    const guides = guidesOf(values);
    return [guides[0], guides[1], guides.at(-1)];
  });
  expect(ends).toEqual([
    [0, 1, 10],
    [0, 1, 10],
    [0, 10, 100],
    [0, 5, 50],
    [0, 1, 3],
    [0, 5, 50],
    [0, 0.01, 0.1],
    [-200, 0, 1000],
    [-30, -25, 0],
  ]);
});

test('a student pages through the year; its holidays and counts go along', async ({ client, page, school }) => {
  const path = 'api/studentattendance/fetchStudentAttendance_mobile';
  const months = [
    { monthname: 'December', sunday: ['2026-12-06'], holidays: [{ ...holiday('2026-12-25'), title: 'Christmas Day' }] },
    { monthname: 'January', sunday: ['2027-01-03'], holidays: [{ ...holiday('2027-01-01'), title: 'New Year' }] },
  ];
  school.next(path, { reply: { data: months } });
  await client.signIn('student');
  // The clock must be fixed before the calendar opens, as it starts at the current month.
  await page.clock.setFixedTime('2026-12-22T09:00:00');
  await client.press('Attendance');
  await expect(page.getByLabel('Friday, 25 December, Holiday')).toBeVisible();
  await expect(page.getByText('Christmas Day')).toBeVisible();
  await client.press('Next month');
  await expect(page.getByText('New Year')).toBeVisible();
  // January 2027 has 31 days, five Sundays and a holiday on a Friday: 31 - 5 - 1 = 25.
  await expect(page.getByText('Total Working Days: 25')).toBeVisible();

  // A failure is no empty month. Then two on one date, beside a month that is none.
  const holidays = [null, holiday('2026-12-25'), holiday('2026-12-25')];
  const failures = [
    [{ status: 500 }, 'Error Occured'],
    [{ refuse: 'Ask the office' }, 'Ask the office'],
    [{ reply: { status: 'error', message: 'No database' } }, 'No database'],
    [{ reply: [{}] }, 'Error Occured'],
  ] as const;
  // Opening the page takes the first failure and three presses of Retry the others; the fourth
  // Retry gets the good reply queued below.
  for (const [mood] of failures) school.next(path, mood);
  school.next(path, { reply: { data: [null, { monthname: 'December', holidays }] } });
  await client.press('Back');
  await client.press('Attendance');
  for (const [, says] of failures) {
    await expect(page.getByText(says)).toBeVisible();
    await client.press('Retry');
  }
  await expect(page.getByText('Day off')).toHaveCount(2);
  await client.press('Next month');
  await expect(page.getByText('Day off')).toHaveCount(0);
});

test('a principal sees the shares of a stream, of boys and girls, and of each student', async ({
  client,
  page,
  school,
}) => {
  const today = dayjs().format('YYYY-MM-DD');
  const path = 'api/studentattendance/getdepartmentwiserpt';
  const bar = (name: string) => page.getByRole('img', { name });
  await client.signIn('principal');
  await client.press('Attendance Reports');

  school.next(path, { refuse: 'Ask the office' });
  await client.press('SUBMIT');
  await client.read('Ask the office');
  // Comparing entries instead of an object also checks the order of the fields. An empty stream is
  // sent as '', and both dates start as today.
  expect(Object.entries(school.asked(path)[0]!.fields).slice(2)).toEqual([
    ['stream_id', ''],
    ['todate', today],
    ['fromdate', today],
  ]);
  // Figures may come as text or as numbers; '87.50' has to read 87.5.
  const lastMainArr = [{ class_name: 10, section_name: 'A', total_per: '87.50', total_absent_per: 12.5 }];
  school.next(path, { reply: { success: 1, lastMainArr } });
  await client.press('SUBMIT');
  await expect(bar('10-A, Present 87.5, Absent 12.5')).toBeVisible();
  // The chart is that of the choices.
  await client.choose({ 'Select Stream/Department': 'Middle School' });
  await expect(bar('10-A')).toBeHidden();
  await client.press('SUBMIT');
  await client.read('No Record Found');

  const section = { 'Select Shift': 'Morning', 'Select Class': 'Class 7', 'Select Section': 'A' };
  await page.getByRole('tab', { name: 'Gender Wise' }).click();
  await client.choose({ 'Select Stream/Department': 'Middle School', ...section });
  // Three of four entries give 75%. No list of boys is in the reply, so that half alone says there
  // is no record.
  const dataFemale = [{ StudentAttendance: entries('1110') }];
  school.next('api/studentattendance/getreportbygender', { reply: { success: 1, dataFemale } });
  await client.press('SUBMIT');
  await expect(page.getByText('75% (Present)')).toBeVisible();
  await expect(page.getByText('No Record Found')).toHaveCount(1);

  await page.getByRole('tab', { name: 'Monthly' }).click();
  await client.choose({ 'Select Stream/Department': 'Middle School', ...section });
  // The filter passes over messages that are in the page but not displayed, as on a tab that was
  // left.
  await expect(page.getByText('No Record Found').filter({ visible: true })).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeDisabled();
  const monthly = 'api/studentattendance/fetchStudentAttendance';
  await client.choose({ 'Select Year': '2024', 'Select Month': 'January' });
  school.next(monthly, { refuse: 'Not counted yet' });
  await client.press('SUBMIT');
  await expect(page.getByText('Not counted yet')).toBeVisible();
  // What was said of one month doesn't stand under another.
  await client.choose({ 'Select Month': 'February' });
  await expect(page.getByText('Not counted yet')).toHaveCount(0);
  await client.press('SUBMIT');
  await expect(bar('30, Present 0, Absent 0')).toBeAttached();
  // A swipe over the chart scrolls it, and leaves the tab alone.
  await client.swipe(120, 180, 250, 320, 380);
  await expect(bar('30, Present 0, Absent 0')).toBeAttached();

  // The first request was January's. An empty rest shows that neither choosing February nor the
  // swipe sent one; 2024 is a leap year, hence 29 days.
  const [, asked, ...more] = school.asked(monthly);
  expect(more).toEqual([]);
  expect(asked!.fields).toMatchObject({ start_date: '2024-02-01', year: '2024', end_date: '2024-02-29' });
  expect(JSON.parse(asked!.fields.days)).toHaveLength(29);
});
