/*
 * Follows events from the form that adds them to the lists and the calendar that show them, for
 * staff, family and administrator logins. The lists and the calendar are fed from different
 * requests, so a saved event is looked for in both. Where the outcome depends on today's date, the
 * page's clock is set after signing in and before the calendar is opened. Several tests queue
 * broken rows, refusals or late answers to show that the screens cope with them.
 */
import { expect, test } from './client';

const add = 'api/events/add';
const staffList = 'api/events/getEventsWithinInstitute';
const familyList = 'api/events/eventsForTeachers';

test('a teacher adds an event for all; a parent finds it, and an administrator in the calendar', async ({
  client,
  page,
  school,
}) => {
  // Called again after the administrator signs in, so that the calendar opens on the month of the
  // new event.
  const march = () => page.clock.setSystemTime('2026-03-04T09:00:00');
  const day = (name: string, date: string) => page.getByLabel(name, { exact: true }).fill(date);
  await client.signIn('teacher');
  await march();
  await client.press('Events');
  await page.getByRole('tab', { name: 'VIEW EVENTS' }).click();
  await expect(page.getByText('Planning of the next term')).toBeVisible();
  await page.getByRole('tab', { name: 'ADD EVENTS' }).click();

  await page.getByRole('radio', { name: 'Add Event' }).click();
  // Each pair holds the message for a field still empty and the step that fills it. The order is
  // the one in which the form checks its fields: every SUBMIT must complain about the next gap, so
  // moving a pair breaks the loop.
  const checks: [says: string, enter: () => Promise<unknown>][] = [
    ['Insert Event Name', () => page.getByPlaceholder('Event Name').fill('Lantern walk')],
    ['Select Event Type', () => client.choose({ 'Select Event Type': 'Music' })],
    ['Insert Discription', () => page.getByPlaceholder('Event Description').fill('Along the river')],
    ['select Holiday start Date', () => day('Start Date', '2026-03-20')],
    ['select Holiday End Date', () => day('End Date', '2026-03-21')],
    ['Insert Incharge Name', () => page.getByPlaceholder('Incharge Name').fill('Anna Berg')],
    ['Select Applicant', () => client.choose({ 'Select Event Applicant': 'Common to All' })],
  ];
  for (const [says, enter] of checks) {
    await client.press('SUBMIT');
    await client.read(says);
    await enter();
  }
  // A refusal must leave the form filled in, so that the second SUBMIT can send the same event
  // without typing it again.
  school.next(add, { refuse: 'That day is taken' });
  await client.press('SUBMIT');
  await client.read('That day is taken');
  await expect(page.getByPlaceholder('Event Name')).toHaveValue('Lantern walk');
  await client.press('SUBMIT');
  await client.read('Event Uploaded Successfully');
  const { institute_id } = school.world.users.find(({ username }) => username === 'teacher')!;
  // Entries keep the order of the fields, which toEqual on plain objects would not compare.
  expect(Object.entries(school.asked(add).at(-1)!.fields)).toEqual(
    Object.entries({
      institute_id,
      event_type_id: 2,
      event_name: 'Lantern walk',
      is_holiday: false,
      start_date: '2026-03-20',
      end_date: '2026-03-21',
      event_description: 'Along the river',
      academic_year_id: 2601,
      event_for_id: 2,
      incharge_name: 'Anna Berg',
    }),
  );
  // Success has emptied the form, so the check starts over at its first field.
  await client.press('SUBMIT');
  await client.read('Insert Event Name');
  await page.getByRole('tab', { name: 'VIEW EVENTS' }).click();
  await expect(page.getByText('Lantern walk')).toBeVisible();
  await expect(page.getByText('End Date : 21-03-2026')).toBeVisible();

  await client.signIn('parent');
  await client.press('Events');
  await expect(page.getByText('Lantern walk')).toBeVisible();
  await expect(page.getByText('Incharge Name : Anna Berg')).toBeVisible();
  await expect(page.getByText('Planning of the next term')).toHaveCount(0);

  await client.signIn('admin');
  await march();
  await client.press('Calendar');
  await expect(page.getByText('Lantern walk')).toBeVisible();
  await page.getByRole('tab', { name: 'Monthly' }).click();
  await client.press(/20 March, Lantern walk/);
  await expect(page.getByText('20 March 2026')).toBeVisible();
  // The event runs until 21 March, yet the calendar holds it on its start day alone.
  await client.press(/21 March/);
  await expect(page.getByText('No Event on this day')).toBeVisible();
  // A swipe to the left, from 300 down to 100, leads to the next month and drops the chosen day
  // along with its message; the opposite swipe leads back.
  await client.swipeAt(300, 300, 280, 240, 190, 140, 100);
  await expect(page.getByRole('heading', { name: 'April 2026' })).toBeVisible();
  await expect(page.getByText('No Event on this day')).toHaveCount(0);
  await client.swipeAt(300, 100, 120, 160, 210, 260, 300);
  await expect(page.getByRole('heading', { name: 'March 2026' })).toBeVisible();
});

test('a month of the calendar holds its events of every year, the earliest first', async ({ client, page, school }) => {
  const entry = (start: string, title: string) => ({ start, title, backgroundColor: '#2E86AB' });
  const entries = [
    entry('2020-01-05', 'Sledging'),
    entry('2026-03-02', 'Spring concert'),
    null,
    entry('2019-01-26T10:00:00', 'Skating'),
    { title: 'One without a day' },
  ];
  // Each event travels as JSON text of its own inside the list. The null entry therefore arrives
  // as the text "null", and has to be passed over after parsing, like the entry without a start.
  const tmp_cal_event = entries.map((one) => JSON.stringify(one));
  // The leading null stands where a row is expected, so the events have to be found in a later
  // row.
  school.next('api/schooladmindashboard/getDashboardTempData', {
    reply: { success: 1, data: [null, { DashboardTempRef: { tmp_cal_event } }] },
  });
  await client.signIn('admin');
  await page.clock.setSystemTime('2026-03-31T09:00:00');
  await client.press('Calendar');
  await expect(page.getByText('Spring concert')).toBeVisible();
  await client.choose({ March: 'January' });
  // An array makes toHaveText demand exactly these texts in this order. January 2019 comes before
  // January 2020 although it was sent later, and the March and undated entries would be caught by
  // the pattern if they appeared.
  await expect(page.getByText(/^(January \d+|Sledging|Skating|Spring concert|One without a day)$/)).toHaveText([
    'January 2019',
    'Skating',
    'January 2020',
    'Sledging',
  ]);
  await client.choose({ January: 'February' });
  await expect(page.getByText(/Skating|Sledging|No Record/)).toHaveCount(0);
});

test('a calendar that the dashboard didn’t get is asked for where it is opened', async ({ client, page, school }) => {
  const path = 'api/schooladmindashboard/getDashboardTempData';
  // Two answers wait on the same address: signing in uses up the failure, and opening the calendar
  // asks again and gets the refusal.
  school.next(path, { status: 500 });
  school.next(path, { refuse: 'The calendar is being put up' });
  await client.signIn('admin');
  await client.press('Calendar');
  await expect(page.getByText('The calendar is being put up')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  // An empty answer is still an answer: the tabs appear, and a day simply has no event.
  school.next(path, { reply: { success: 1, data: [] } });
  await client.press('Retry');
  await page.getByRole('tab', { name: 'Monthly' }).click();
  await client.press(/ 20 /);
  await expect(page.getByText('No Event on this day')).toBeVisible();

  // Nor does one count that was asked for before something was saved.
  const late = school.hold(path, { reply: { success: 1, data: [] } });
  await client.signIn('admin');
  await client.press('News');
  await page.getByRole('button', { name: 'Delete' }).first().click();
  await client.press('Back');
  // The wait is set up before the answer is released, or the response could pass unnoticed. Only
  // once it has arrived does opening the calendar prove anything.
  const answered = page.waitForResponse((response) => response.url().endsWith(path));
  late();
  await answered;
  await client.press('Calendar');
  await expect(page.getByText('Sports Day')).toBeVisible();
});

test('a holiday has no type, on the way to the server and in the list', async ({ client, page, school }) => {
  // The row names no event type, and the null after it has to be skipped without upsetting the
  // list.
  const row = { event_name: 'Founders’ Day', start_date: '2026-03-04', end_date: '2026-03-05' };
  school.next(staffList, { reply: { success: 1, data: [row, null], pagination: { pageCount: 1 } } });
  await client.signIn('admin');
  await client.press('Events');
  await page.getByPlaceholder('Event Name').fill('Snow');
  await page.getByPlaceholder('Event Description').fill('No buses');
  for (const name of ['Start Date', 'End Date']) await page.getByLabel(name, { exact: true }).fill('2030-01-07');
  await page.getByPlaceholder('Incharge Name').fill('Ruth');
  await client.choose({ 'Select Event Applicant': 'For Teacher' });
  await client.press('SUBMIT');
  await client.read('Holiday Uploaded Successfully');
  // No type was chosen and "Add Event" was never pressed, so the form sends a holiday. The
  // applicant "For Teacher" goes out as 1, where "Common to All" was 2 in the first test.
  expect(school.asked(add)[0]!.fields).toMatchObject({ event_type_id: '', is_holiday: true, event_for_id: 1 });
  await page.getByRole('tab', { name: 'VIEW EVENTS' }).click();
  await expect(page.getByText('No Event Name')).toBeVisible();
  // The calendar has it at once, too.
  await client.press('Back');
  await page.clock.setSystemTime('2030-01-05T09:00:00');
  await client.press('Calendar');
  await expect(page.getByText('Snow')).toBeVisible();

  await client.signIn('student');
  school.next(familyList, { reply: { success: 1, data: [], pagination: { pageCount: 0 } } });
  await client.press('Events');
  await expect(page.getByText('No Record Found')).toBeVisible();
  expect(school.asked(familyList)[0]!.fields).toEqual({
    institute_id: '1',
    event_for_id: '1',
    pages: '1',
    pageSize: '10',
  });
});

test.describe('west of Greenwich', () => {
  // New York is five hours behind UTC in December, so midnight UTC on the 30th is 19:00 on the
  // 29th there. Reading the date in local time would show the day before.
  test.use({ timezoneId: 'America/New_York' });
  test('an event is on its own day, not on the one before', async ({ client, page, school }) => {
    const midnight = '2026-12-30T00:00:00.000Z';
    const data = [{ id: 1, event_name: 'Lantern walk', start_date: midnight, end_date: midnight }];
    school.next(staffList, { reply: { success: 1, data } });
    await client.signIn('teacher');
    await client.press('Events');
    await page.getByRole('tab', { name: 'VIEW EVENTS' }).click();
    await expect(page.getByText('End Date : 30-12-2026')).toBeVisible();
    await expect(page.getByText('30', { exact: true })).toBeVisible();

    // The first of a month is the harder case: a shift of one day would move the event out of
    // December altogether, to 30 November.
    const tmp_cal_event = [JSON.stringify({ start: '2026-12-01T00:00:00.000Z', title: 'First snow' })];
    school.next('api/schooladmindashboard/getDashboardTempData', {
      reply: { success: 1, data: [{ DashboardTempRef: { tmp_cal_event } }] },
    });
    await client.signIn('admin');
    await page.clock.setSystemTime('2026-12-15T12:00:00');
    await client.press('Calendar');
    await page.getByRole('tab', { name: 'Monthly' }).click();
    await expect(page.getByRole('button', { name: 'Tuesday, 1 December, First snow' })).toBeVisible();
  });
});
