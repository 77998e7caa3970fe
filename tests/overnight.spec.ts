/*
 * Three tests let time pass while a screen stays in use, then compare the dates and times sent to
 * the server with the page's clock. Each one fixes a starting moment before it opens its screen,
 * so the preset value is known. Attendance has to lose its ticks when the date changes, while a
 * preset date or time moves with the clock until somebody fills the field.
 */
import { expect, test } from './client';

/** Phones keep a screen open for days. */

test('attendance starts anew with the day: yesterday’s ticks never go out under today', async ({
  client,
  page,
  school,
}) => {
  const mira = page.getByRole('checkbox', { name: '1 Mira Halden', exact: true });
  const choose = () =>
    client.choose({
      'Select Stream First': 'Middle School',
      'Select Shift': 'Morning',
      'Select class first': 'Class 7',
      'Select Section First': 'A',
    });
  // With no attendance stored, a tick seen later can stem only from the click in this test.
  school.world.items.attendance = [];
  await client.signIn('teacher');
  await page.clock.setFixedTime('2026-12-21T23:50:00');
  await client.press('Attendance');
  await choose();
  await mira.click();
  // Eleven minutes pass, from 23:50 to 00:01, so the date changes while the ticked list is still
  // open.
  await client.stay('2026-12-22T00:01:00');
  // The class choices go together with the ticks, so `choose` has to run again before the box can
  // be looked at.
  await expect(mira).toBeHidden();
  await choose();
  await expect(mira).not.toBeChecked();
  await client.press('SUBMIT');
  await client.read('Attendance Saved Successfully');
  expect(school.asked('api/studentattendance/addStudentAttendance')[0]!.fields.date).toBe('2026-12-22');

  // What was taken on a day can be looked at on that day.
  await page.getByRole('tab', { name: 'VIEW' }).click();
  const latest = page.getByLabel('Date', { exact: true });
  // `max` is the latest day the field accepts. It has to move from the 22nd to the 23rd, or the
  // new day's attendance couldn't be picked.
  await expect(latest).toHaveAttribute('max', '2026-12-22');
  await client.comeBack('2026-12-23T07:40:00');
  await expect(latest).toHaveAttribute('max', '2026-12-23');
});

test('a preset day follows the calendar until somebody chooses one, also after a save', async ({
  client,
  page,
  school,
}) => {
  const day = page.getByLabel('Select Submission Date');
  const send = async (title: string) => {
    await client.choose({
      'Select Employees': 'Anna Berg',
      'Select Stream/Department': 'Middle School',
      'Select Shift': 'Morning',
      'Select Class': 'Class 7',
      'Select Section': 'A',
      'Select Subject': 'English',
    });
    await page.getByRole('textbox', { name: 'Title', exact: true }).fill(title);
    await page.getByRole('textbox', { name: 'Description' }).fill('Page 4');
    await client.press('SUBMIT');
    await client.read('Homework Uploaded Successfully');
  };
  await client.signIn('admin');
  await page.clock.setFixedTime('2026-12-31T16:00:00');
  await client.press('Academic');
  await client.press('Class & Homework');
  await page.getByRole('tab', { name: 'Homework UPLOAD' }).click();
  await expect(day).toHaveValue('2026-12-31');
  await client.comeBack('2027-01-04T07:40:00');
  await expect(day).toHaveValue('2027-01-04');
  await send('Reading');
  await client.comeBack('2027-01-05T07:40:00');
  await send('Writing');
  // From here on the date is a chosen one: the clock moves to the 6th, yet the third homework must
  // go out with the 8th.
  await day.fill('2027-01-08');
  await client.comeBack('2027-01-06T07:40:00');
  await send('Spelling');
  // The first two dates are the days of sending, though the second form was preset before the
  // night; the save in between must not freeze the date.
  expect(school.asked('api/homework/add').map(({ fields }) => fields.submission_date)).toEqual([
    '2027-01-04',
    '2027-01-05',
    '2027-01-08',
  ]);
});

test('a late arrival is filed with the minute in which it is filed, unless another was chosen', async ({
  client,
  page,
  school,
}) => {
  const time = page.getByLabel('Time', { exact: true });
  const file = async () => {
    await client.choose({ 'Select Stream': 'Middle School', 'Select Shift': 'Morning', 'Select Class': 'Class 7' });
    await client.choose({ 'Select Section': 'A', 'Select Student': 'Mira Halden', Type: 'Late Arrival' });
    await page.getByLabel('Description').fill('Missed the bus');
    await client.press('SUBMIT');
    await client.read('Arrival And Departure Add Successfully');
  };
  await client.signIn('teacher');
  await client.press('Menu');
  await client.press('View More');
  await page.clock.setFixedTime('2026-12-21T08:05:00');
  await client.press('Arrival & Departure');
  await expect(time).toHaveValue('08:05');
  await client.stay('2026-12-21T08:12:00');
  await expect(time).toHaveValue('08:12');
  await file();
  await client.stay('2026-12-21T08:22:00');
  await file();
  // A time typed by hand holds: at 08:31 the form still files 08:20.
  await time.fill('08:20');
  await client.stay('2026-12-21T08:31:00');
  await file();
  // After that save and a night the typed 08:20 no longer counts, and the clock's 08:03 is filed
  // under the new date.
  await client.comeBack('2026-12-22T08:03:00');
  await file();
  const filed = school.asked('api/studentarrivaldeparture/addStudentArrivalDeparture');
  expect(filed.map(({ fields }) => `${fields.date} ${fields.time}`)).toEqual([
    '2026-12-21 08:12',
    '2026-12-21 08:22',
    '2026-12-21 08:20',
    '2026-12-22 08:03',
  ]);
});
