/*
 * Tests attendance from the rules of a single mark up to whole sheets that are taken or corrected
 * in the browser. The first two tests call the functions for sheets and lessons directly. In the
 * others a sheet is loaded for a section, students are ticked, the client may ask whether the day
 * was already taken, and only then are the rows stored. Most of the care goes to what must survive
 * on the way: ticks during a refusal or a held answer, the date of a loaded sheet, and a section
 * chosen while an older one is still loading.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import type { Ask } from '../school/reply';
import type { World } from '../school/world';
import { lectureChoices, subjectChoices } from '../src/attendance/sheet/lessons';
import { allPresent, heldSheet, markAll, markOf, newSheet, savedRows, toggle } from '../src/attendance/sheet/sheet';
import { expect, test } from './client';

const path = (name: string) => `api/studentattendance/${name}`;
const students = path('getallStudentwithinSection');
const check = path('checkStudentAttendance');
const add = path('addStudentAttendance');

const class7 = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
};
/** The same where attendance is taken: there the pickers ask in other words. */
const toTake = {
  'Select Stream First': 'Middle School',
  'Select Shift': 'Morning',
  'Select class first': 'Class 7',
  'Select Section First': 'A',
};
const semester1 = { 'Select Semester': 'Semester 1', 'Select Section First': 'A' };

/**
 * The name is roll number and full name. It has to match exactly, or '1 Mira Halden' would also
 * find a student labelled '11 Mira Halden'.
 */
const student = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

/** The fields of requests in their order. */
const sent = (asked: Ask[]) => asked.map(({ fields }) => Object.entries(fields));

test('a mark says its letter, its tick and its notice; only leave stays whatever is pressed', () => {
  const record = { id: 7, roll_number: '7', first_name: 'Mira', last_name: 'Halden', house: 'Blue' };
  // Stored marks come as text or as number, and both are understood. `pressed` is the mark after
  // one press: present and absent change places, no mark becomes present, and leave stays 2.
  const cases = [
    { held: '1', letter: 'P', isSelected: true, notice: 'Today: Present', pressed: 0 },
    { held: 0, letter: 'A', isSelected: false, notice: 'Today: Absent', pressed: 1 },
    { held: '2', letter: 'L', isSelected: 'onleave', notice: 'Today: On Leave', pressed: 2 },
    { held: null, letter: undefined, isSelected: undefined, notice: undefined, pressed: 1 },
  ];
  // The index serves as the student's id and takes the place of the 7 in `record`, so that
  // `sheet[id]`, `saved[id]` and `toggle(sheet, id)` all mean the same row.
  const sheet = heldSheet(cases.map(({ held }, id) => ({ is_present: held, StudentRef: { ...record, id } })));
  const saved = savedRows(sheet, 'Today:', { shift_id: 3 });
  for (const [id, { letter, isSelected, notice, pressed }] of cases.entries()) {
    expect(markOf(sheet[id]!)?.letter).toBe(letter);
    expect(saved[id]).toMatchObject({ house: 'Blue', shift_id: 3 });
    expect([saved[id]!.isSelected, saved[id]!.Notification_stud_atten]).toEqual([isSelected, notice]);
    expect(toggle(sheet, id)[id]!.is_present).toBe(pressed);
  }
  // Marking all as present fills the row without a mark and turns the absent one, but passes over
  // leave.
  expect(markAll(sheet, 1).map((row) => row.is_present)).toEqual([1, 1, 2, 1]);
  // The sheet still counts as not all present although `markAll` was called on it, so `markAll`
  // has to return new rows and leave the given ones alone. Leave doesn't spoil a full sheet, as 1,
  // 1, 2, 1 counts as all present, but a sheet of leave only, or an empty one, doesn't count.
  expect([sheet, markAll(sheet, 1), sheet.slice(2, 3), []].map(allPresent)).toEqual([false, true, false, false]);
  // A new sheet starts with everybody absent, unlike a held one, where a missing mark stays
  // missing.
  expect(savedRows(newSheet([record]), '')[0]).toMatchObject({ is_present: 0, Notification_stud_atten: ' Absent' });
});

test('a lecture offers what its weekday teaches in it', () => {
  const slot = (lecture: string, more = {}) => ({ lec_duretion: '8:00', lecture, subject_id: 1, ...more });
  const both = { subject_name: 'Art', optional_subject_id: 2, optional_subject_name: 'Music' };
  // 'First' is taught on both days, with an optional subject each time, but only Tuesday's has a
  // teacher for it. The breaks differ in spelling and number to show which of them is left out.
  const week = [
    { day: 'Monday', time: [slot('First', both), slot('Break 1'), slot('break 1'), slot('Break 5')] },
    { day: 'Tuesday', time: [slot('First', { ...both, optional_teacher_id: 9 })] },
  ];
  const lectures = lectureChoices(week);
  // Only the exact 'Break 1' is dropped; 'break 1' and 'Break 5' remain. 'First' is offered once
  // although two days have it.
  expect(lectures.map(({ lecture }) => lecture)).toEqual(['First', 'break 1', 'Break 5']);
  const offered = (at: number, date: string) => subjectChoices(lectures[at]!, date).map((one) => one.subject_name);
  // The 2nd of March 2026 is a Monday, whose optional subject has no teacher and isn't offered. On
  // Tuesday the 3rd both are. 'break 1' is not in Tuesday's plan, and Sunday the 1st has no plan
  // at all, so both give an empty list.
  expect(offered(0, '2026-03-02')).toEqual(['Art']);
  expect(offered(0, '2026-03-03')).toEqual(['Art', 'Music']);
  expect(offered(1, '2026-03-03')).toEqual([]);
  expect(offered(0, '2026-03-01')).toEqual([]);
});

test.describe('taking attendance', () => {
  test('a teacher marks thirty students and saves them once', async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.press('Attendance');
    await client.press('SUBMIT');
    await client.read('Select Stream First');
    await client.choose(toTake);
    // All are ticked first and one is taken back, which leaves exactly one absent among thirty.
    await page.getByRole('checkbox', { name: 'Select All' }).click();
    await student(page, '1 Mira Halden').click();
    // The slow answer keeps the first click's check under way while the second click comes. Only
    // one check and one save may result.
    school.next(check, { wait: 300 });
    await page.getByRole('button', { name: 'SUBMIT' }).dblclick();
    await client.read('Attendance Saved Successfully');
    await expect(student(page, '1 Mira Halden')).toBeHidden();

    const [mira] = school.world.students;
    const { institute_id, stream_id, shift_id, class_id, section_id, academic_id: academic_year_id } = mira!;
    const date = dayjs().format('YYYY-MM-DD');
    // Comparing entries also fixes the order of the fields, and the outer list shows that the
    // section was loaded just once. The values arrive as text here, while those of the check below
    // keep their types.
    expect(sent(school.asked(students))).toEqual([
      Object.entries({ institute_id, stream_id, class_id, date, academic_year_id, section_id }).map(([name, value]) => [
        name,
        String(value),
      ]),
    ]);
    // This class is taken by the day and not by the lecture. The two fields are still sent, as
    // null, at the end of both requests.
    const lesson = { subject_id: null, lecture: null };
    expect(sent(school.asked(check))).toEqual([
      Object.entries({ class_id, section_id, shift_id, date, academic_year_id, institute_id, ...lesson }),
    ]);
    expect(school.asked(add)).toHaveLength(1);
    const { user, fields } = school.asked(add)[0]!;
    const { dataContent, ...rest } = fields;
    expect(Object.entries(rest)).toEqual(Object.entries({ date, user_roles_id: 41, ...lesson }));
    expect(dataContent).toHaveLength(30);
    // The one absent row is the student's whole record with the mark, its notice and the ids of
    // the teacher who took it.
    expect(dataContent.filter((row: any) => !row.is_present)).toEqual([
      {
        ...mira,
        is_present: 0,
        isSelected: false,
        Notification_stud_atten: 'Attendance of today: Absent',
        users_id: user.id,
        employee_id: user.employee_id,
      },
    ]);

    await client.choose(toTake);
    await student(page, '1 Mira Halden').click();
    // The second sheet of the same day is stopped by the check. Back is pressed while its answer
    // is held, and the ticks must still be there when it comes; nothing more is stored.
    const answer = school.hold(check);
    await client.press('SUBMIT');
    await expect.poll(() => school.asked(check)).toHaveLength(2);
    await client.press('Back'); // the ticks wait for the answer
    answer();
    await client.read('Attendance is Already submitted of this Date');
    await expect(student(page, '1 Mira Halden')).toBeChecked();
    expect(school.asked(add)).toHaveLength(1);
  });

  test('an administrator takes a lecture of a college; another lecture keeps the ticks', async ({
    client,
    page,
    school,
  }) => {
    await client.signIn('admin.college');
    await client.press('Student Attendance');
    await client.choose({
      'Select Stream First': 'Engineering',
      'Select Shift': 'Morning',
      'Select class first': 'Engineering 2',
      ...semester1,
    });
    await student(page, '1 Jonas Halden').click();
    await client.press('SUBMIT');
    await client.read('Select Lecture');
    await client.choose({ 'Select Lecture First': 'Lecture 1' });
    await page.getByRole('combobox', { name: 'Select Subject First' }).click();
    await page.getByRole('option').last().click();
    // Another lecture drops the chosen subject, as the next SUBMIT asks for it again, but the
    // ticks belong to the section and stay.
    await client.choose({ 'Select Lecture First': 'Lecture 2' });
    await expect(student(page, '1 Jonas Halden')).toBeChecked();
    await client.press('SUBMIT');
    await client.read('Select Subject');
    await page.getByRole('combobox', { name: 'Select Subject First' }).click();
    await page.getByRole('option').last().click();
    await client.press('SUBMIT');
    await client.read('Attendance Saved Successfully');

    // Choosing lectures doesn't load the students again; a new load would have replaced the ticks.
    expect(school.asked(students)).toHaveLength(1);
    expect(school.asked(students)[0]!.fields).not.toHaveProperty('semester_id');
    // The semester is left out when students are loaded, but it is the last field of the check.
    expect(Object.keys(school.asked(check)[0]!.fields).at(-1)).toBe('semester_id');
    const { dataContent, lecture, subject_id } = school.asked(add)[0]!.fields;
    // The test picks the last subject without knowing its id. Rounding down the hundredth part
    // accepts any from 200 to 299.
    expect([lecture, Math.floor(subject_id / 100)]).toEqual(['Lecture 2', 2]);
    // Rows saved by an administrator carry no employee, unlike those of the teacher above.
    expect(dataContent[0]).not.toHaveProperty('employee_id');
  });

  test('a section that was left never fills the sheet', async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.press('Attendance');
    // Class 7 is chosen while its students are held back, and Class 8 before they arrive. The late
    // answer belongs to a section no longer chosen and must be thrown away.
    const answer = school.hold(students);
    await client.choose(toTake);
    await client.choose({ 'Select class first': 'Class 8', ...semester1 });
    await expect(student(page, '1 Jonas Halden')).toBeVisible();
    answer();
    // That something doesn't happen can't be polled for. Without this pause the checks could pass
    // before the late answer has reached the page.
    await page.waitForTimeout(300);
    await expect(student(page, '1 Jonas Halden')).toBeVisible();
    await expect(student(page, '1 Mira Halden')).toBeHidden();
  });

  // The server's own words are shown for a refusal and for a status of 500 alike. Where no answer
  // comes at all, the client has a text of its own. In each case the tick must remain for another
  // try.
  for (const { what, mood, says } of [
    { what: 'a refusal', mood: { refuse: 'The day is closed' }, says: 'The day is closed' },
    { what: 'an error', mood: { status: 500, refuse: 'Out of order' }, says: 'Out of order' },
    { what: 'no answer', mood: { drop: true, always: true }, says: 'Error Occured' },
  ]) {
    test(`${what} keeps the sheet`, async ({ client, page, school }) => {
      await client.signIn('teacher');
      await client.press('Attendance');
      await client.choose(toTake);
      await student(page, '1 Mira Halden').click();
      school.next(add, mood);
      await client.press('SUBMIT');
      await client.read(says);
      await expect(student(page, '1 Mira Halden')).toBeChecked();
    });
  }
});

test.describe('correcting attendance', () => {
  // Both days lie in the past. Attendance is stored for `taken`; `later` serves as a day chosen
  // afterwards, and as one without any.
  const taken = dayjs().subtract(2, 'day').format('YYYY-MM-DD');
  const later = dayjs().subtract(1, 'day').format('YYYY-MM-DD');

  /** One student present, one absent, one on leave. */
  const hold = (world: World) => {
    world.items.attendance = ['1', '0', '2'].map((is_present, at) => ({
      id: at + 1,
      student: world.students[at],
      date: taken,
      lecture: null,
      subject_id: null,
      is_present,
    }));
  };

  // Each role loads the sheet from a path of its own. On saving, an administrator's request has
  // the two lesson fields as null, a teacher's doesn't have them at all.
  const staff = [
    { role: 'teacher', tile: 'Attendance', asks: 'checkStudentAttendanceViewByTeacher', lesson: {} },
    {
      role: 'admin',
      tile: 'Student Attendance',
      asks: 'getStudentAttendanceUsingCondition',
      lesson: { subject_id: null, lecture: null },
    },
  ];
  for (const { role, tile, asks, lesson } of staff) {
    test(`a sheet is saved by a ${role} under the date that it is of`, async ({ client, page, school }) => {
      hold(school.world);
      const [present, absent] = school.world.students.map(
        (one) => `${one.roll_number} ${one.first_name} ${one.last_name}`,
      );
      await client.signIn(role);
      await client.press(tile);
      await page.getByRole('tab', { name: 'VIEW' }).click();
      await client.press('View');
      await client.read('Select class first');
      await client.choose(class7);
      await page.getByLabel('Date').fill(taken);
      await client.press('View');
      await expect(page.getByRole('listitem')).toHaveText([/^P1/, /^A2/, /^L3/]);
      await client.press('Edit');
      // The present student becomes absent and the absent one present, so the stored marks '1',
      // '0', '2' must end as '0', '1', '2'.
      await student(page, present!).click();
      await student(page, absent!).click();
      // While the sheet is edited, only leave remains a plain row. The other two have become
      // checkboxes, as leave can't be changed by a press.
      await expect(page.getByRole('listitem')).toHaveText(/^L3/);
      // The date is changed after the sheet was loaded. The save must still go under `taken`, or
      // the corrections would land on the wrong day.
      await page.getByLabel('Date').fill(later);

      school.next(add, { refuse: 'The day is closed' });
      await client.press('SUBMIT');
      await client.read('The day is closed');
      await client.press('SUBMIT');
      await client.read('Attendance Updated Successfully');
      const { dataContent, ...rest } = school.asked(add)[1]!.fields;
      expect(rest).toEqual({ date: taken, user_roles_id: expect.any(Number), ...lesson });
      expect(dataContent.map((row: any) => [row.is_present, row.Notification_stud_atten])).toEqual([
        [0, 'Corrected attendance: Absent'],
        [1, 'Corrected attendance: Present'],
        [2, 'Corrected attendance: On Leave'],
      ]);
      // One load served for View, Edit and both tries to save; neither Edit nor the new date asked
      // for the sheet again.
      expect(school.asked(path(asks))).toHaveLength(1);
      expect(school.world.items.attendance!.map((one) => one.is_present)).toEqual(['0', '1', '2']);
    });
  }

  test('a sheet can be corrected without a look at it first, and so can that of the day chosen next', async ({
    client,
    page,
    school,
  }) => {
    hold(school.world);
    const [absent] = school.world.students;
    // Adds a fourth row for the other day: a copy of the absent one, under the first student. The
    // two days can then be told apart by their number of checkboxes.
    school.world.items.attendance!.push({ ...school.world.items.attendance![1], id: 4, student: absent, date: later });
    await client.signIn('teacher');
    await client.press('Attendance');
    await page.getByRole('tab', { name: 'VIEW' }).click();
    await client.press('Edit');
    await client.read('Select class first');
    await client.choose(class7);
    await page.getByLabel('Date').fill(taken);
    await client.press('Edit');
    // Three rows are stored for this day, but the one on leave gets no checkbox. The day chosen
    // next has a single row, so a count of one proves that its own sheet was loaded.
    await expect(page.getByRole('checkbox')).toHaveCount(2);
    await page.getByLabel('Date').fill(later);
    await client.press('Edit');
    await expect(page.getByRole('checkbox')).toHaveCount(1);
    await page.getByRole('checkbox').click();
    await client.press('SUBMIT');
    await client.read('Attendance Updated Successfully');
    expect(school.asked(add)[0]!.fields).toMatchObject({
      date: later,
      dataContent: [{ id: absent!.id, is_present: 1 }],
    });
  });

  test('the subjects of a lecture are offered once there is a date', async ({ client, page }) => {
    await client.signIn('admin.college');
    await client.press('Student Attendance');
    await page.getByRole('tab', { name: 'VIEW' }).click();
    await client.choose({
      'Select Stream/Department': 'Engineering',
      'Select Shift': 'Morning',
      'Select Class': 'Engineering 2',
      'Select Semester': 'Semester 1',
      'Select Section': 'A',
      'Select Lecture': 'Lecture 1',
    });
    const subject = page.getByRole('combobox', { name: 'Select Subject' });
    await expect(subject).toBeHidden();
    // Days count from this week's Sunday as 0, so -6 is the Monday of the week before. It is a
    // school day in the past, whatever day the test runs on.
    await page.getByLabel('Date').fill(dayjs().day(-6).format('YYYY-MM-DD'));
    await subject.click();
    await expect(page.getByRole('option')).not.toHaveCount(0);
  });

  test('a day without attendance says so, and leaves nothing to save', async ({ client, page, school }) => {
    // The stored rows are all of the day `taken`, so the day chosen below finds none and there
    // must be no SUBMIT.
    hold(school.world);
    await client.signIn('teacher');
    await client.press('Attendance');
    await page.getByRole('tab', { name: 'VIEW' }).click();
    await client.choose(class7);
    await page.getByLabel('Date').fill(later);
    await client.press('View');
    await client.read('No Record Found');
    await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeHidden();
  });
});

test('an administrator sees the tabs that the role may use', async ({ client, page, school }) => {
  // Only the right to create is granted. The form is there, while the VIEW tab can still be opened
  // but shows a text about the permission instead of a sheet.
  school.next('api/users/getOneAssignPermissionsOfSpecificModule', {
    reply: { success: 1, permissionsArray: ['STUDENT_ATTENDANCE_Create'] },
  });
  await client.signIn('admin');
  await client.press('Student Attendance');
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeVisible();
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByText(/permission/i)).toBeVisible();
});
