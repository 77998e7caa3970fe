/*
 * Tests what the app does when answers come late, fail or say that the login has expired. A held
 * request stays unanswered until the function that school.hold returned is called, so a test can
 * leave the screen or log out in between; school.next prepares the answer to a coming request
 * instead. Both have to be arranged before the step that sends the request. Where nothing may
 * happen, a short pause follows the answer before the test looks.
 */
import { type Client, expect, pdf, picture, test } from './client';

const upload = 'api/homework/TeacherUploadHomework';
/**
 * The keys are the labels of the choices. The homework form and the lesson form have the same
 * ones, so both use this.
 */
const english = {
  'Select Stream/Department': 'Middle School',
  'Select Shift': 'Morning',
  'Select Class': 'Class 7',
  'Select Section': 'A',
  'Select Subject': 'English',
};

/** A teacher writes homework; it is complete but for its description. */
async function write(client: Client, title: string) {
  await client.signIn('teacher');
  await client.press('Homework');
  await client.choose(english);
  await client.page.getByLabel('Select Submission Date').fill('2099-01-12');
  await client.page.getByPlaceholder('Homework Title').fill(title);
}

test.describe('what comes late', () => {
  test('nobody can leave a form before its upload is answered, and everybody after it', async ({
    client,
    page,
    school,
  }) => {
    await write(client, 'Reading');
    await page.getByPlaceholder('Description').fill('Page 4');
    // The refused round comes first because it leaves the entries in place: the second round
    // submits the same form again without writing it anew.
    for (const { mood, says, left } of [
      { mood: { refuse: 'The class is full' }, says: 'The class is full', left: 'Reading' },
      { mood: {}, says: 'Homework Uploaded Successfully', left: '' },
    ]) {
      const answer = school.hold(upload, mood);
      await client.press('SUBMIT');
      // The progress bar shows that the upload is under way, so both ways back are tried while the
      // form has to hold: the app's button and the browser's.
      await expect(page.getByRole('progressbar').first()).toBeVisible();
      await client.press('Back');
      await page.goBack();
      answer();
      await client.read(says);
      await expect(page.getByPlaceholder('Homework Title')).toHaveValue(left);
    }
    // Now that the answer is in, the same button leads out.
    await client.press('Back');
    await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible();
  });

  test('files that take more than a minute keep nobody at the form, and what came of them is told elsewhere', async ({
    client,
    page,
    school,
  }) => {
    const view = page.getByRole('tab', { name: 'VIEW' });
    // Each round signs in and writes anew. The first leaves by Back, the second by the VIEW tab,
    // where the new homework has to appear.
    for (const [at, { mood, says, leave }] of [
      { mood: { refuse: 'The class is full' }, says: 'The class is full', leave: () => client.press('Back') },
      { mood: {}, says: 'Homework Uploaded Successfully', leave: () => view.click() },
    ].entries()) {
      await write(client, 'Lanterns');
      await client.attach('Document', [{ ...pdf('Lanterns.pdf'), buffer: Buffer.alloc(1_000_000) }]);
      const answer = school.hold(upload, mood);
      await client.press('SUBMIT');
      // The clock may only jump once the request has reached the school. The requests of both
      // rounds add up, so 1 is expected first and then 2.
      await expect.poll(() => school.asked(upload).length).toBe(at + 1);
      // 55 seconds are less than the minute, so the first attempt to leave has no effect: the tabs
      // are still there and VIEW isn't selected. Another 10 seconds make 65, and the same attempt
      // succeeds.
      await page.clock.fastForward(55_000);
      await leave();
      await expect(view).toHaveAttribute('aria-selected', 'false');
      await page.clock.fastForward(10_000);
      await leave();
      await expect(page.getByRole('button', { name: 'SUBMIT' })).toHaveCount(0);
      answer();
      await client.read(says);
    }
    // Whoever looks already finds it there, and stays.
    await expect(page.getByText('Lanterns', { exact: true })).toBeVisible();
    // The form was left while its upload was still open; after the success it must not come back
    // with its old entries.
    await page.getByRole('tab', { name: 'UPLOAD' }).click();
    await expect(page.getByPlaceholder('Homework Title')).toHaveValue('');
    await expect(page.getByText('Lanterns.pdf')).toHaveCount(0);
  });

  test('a permission that couldn’t be asked is told to those who still wait for it', async ({
    client,
    page,
    school,
  }) => {
    const permissions = 'api/users/getOneAssignPermissionsOfSpecificModule';
    // Both users have gone back before the failure arrives, so neither may see a dialog.
    for (const [role, tile] of [
      ['student', 'Homework'],
      ['admin', 'Student Attendance'],
    ] as const) {
      await client.signIn(role);
      const answer = school.hold(permissions, { status: 500 });
      const late = page.waitForResponse((response) => response.url().endsWith(permissions));
      await client.press(tile);
      await client.press('Back');
      await expect(page.getByLabel('Menu')).toBeVisible();
      answer();
      await late;
      // The response is in, but the page may need a moment to act on it. Without the pause the
      // count of 0 could pass before a dialog had the time to appear.
      await page.waitForTimeout(300);
      await expect(page.getByRole('alertdialog')).toHaveCount(0);
    }
  });

  // The presses in way send the request; those in to come before them and reach the starting
  // screen, where the login alone doesn't lead there.
  for (const { what, role, to = [], way, path } of [
    {
      what: 'a report card',
      role: 'parent',
      way: ['Manual Exam', 'Midterm(Class 7)'],
      path: 'api/reportcenter/getOneStudentDetails',
    },
    {
      what: 'a certificate',
      role: 'student',
      way: ['Certificate', 'View Certificate'],
      path: 'api/customcertificate/viewcertificate',
    },
    {
      what: 'a virtual class',
      role: 'student',
      to: ['Menu', 'View More'],
      way: ['Virtual Class', 'Join'],
      path: 'api/virtual_classes/updateMeetingStatus',
    },
  ])
    test(`${what} neither opens nor is refused once its user has gone on`, async ({ client, page, school }) => {
      await client.signIn(role);
      for (const button of to) await client.press(button);
      // Taken before the first press: one Back must lead to this screen again, which also lets the
      // second round start from the same place.
      const { name } = await client.scene();
      // With an empty mood the school answers as usual, and nothing may open; with a refusal no
      // dialog may appear.
      for (const [at, mood] of [{}, { refuse: 'Not today' }].entries()) {
        const answer = school.hold(path, mood);
        const late = page.waitForResponse((response) => response.url().endsWith(path));
        for (const button of way) await client.press(button);
        await expect.poll(() => school.asked(path).length).toBe(at + 1);
        await client.press('Back');
        answer();
        // The response resolves with its headers; finished waits for the body too, without which
        // the page has nothing to act on yet.
        await (await late).finished();
        await page.waitForTimeout(300);
        expect((await client.scene()).name).toBe(name);
        await expect(page.getByRole('alertdialog')).toHaveCount(0);
      }
    });

  test('a taken reference number is no news to somebody who has left its form', async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.press('Circular');
    await page.getByPlaceholder('Reference No.').fill('A-1');
    const path = 'api/circular/checkRefNo';
    // Nothing is submitted here: the check belongs to the field itself, and its answer is held
    // while the user goes back.
    const answer = school.hold(path, { refuse: 'Taken' });
    const late = page.waitForResponse((response) => response.url().endsWith(path));
    await client.press('Back');
    await expect(page.getByLabel('Menu')).toBeVisible();
    answer();
    await late;
    await page.waitForTimeout(300);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });

  test('nothing of an earlier login reaches the next one', async ({ client, page, school }) => {
    // If this late answer counted for the new login, it would end a session that has just begun.
    const expired = { reply: { success: 0, type: 'session_expire' } };
    const answers = [
      school.hold('api/schooladmindashboard/getSemesterDetailWithinInstitute', expired),
      school.hold('api/admissions/getStudentFromParentID'),
      school.hold('v1/pushnotification/add'),
    ];
    await client.signIn('parent');
    // The parent's registration has to be on its way before the logout, or there would be no old
    // one left to answer late.
    await expect.poll(() => school.asked('v1/pushnotification/add').length).toBe(1);
    await client.press('Menu');
    await client.press('LOG OUT');
    await page.getByPlaceholder('USERNAME').fill('teacher');
    await page.getByPlaceholder('PASSWORD').fill('school');
    await client.press('LOGIN');
    // The old requests are still unanswered here. The login form stays for the moment, and the
    // teacher's name is looked for only after the wait.
    await expect(page.getByPlaceholder('USERNAME')).toBeVisible();
    await client.wait(1100);
    await expect(page.getByText('Anna Berg').first()).toBeVisible();
    for (const answer of answers) answer();
    await page.waitForTimeout(500);
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    // The children were asked for by the parent, so nothing of them may be kept for the teacher.
    expect(await client.kept('sibling')).toBeNull();
    // The first user is the teacher, whose id must be in the last push registration and in the
    // stored login alike.
    const { id } = school.world.users[0]!;
    expect(school.asked('v1/pushnotification/add').at(-1)!.fields.user_id).toBe(String(id));
    expect(JSON.parse((await client.kept('data'))!).data.id).toBe(id);
  });
});

test.describe('what a save waits for, and what it doesn’t take for a yes', () => {
  test('photos that are still being made ready go along; one that can’t be read is named', async ({
    client,
    page,
    school,
  }) => {
    await write(client, 'Photos');
    const goOn = await page.evaluateHandle(() => {
      // The real function is kept before it is replaced, or the replacement would call itself.
      // Every picture waits for one shared promise. Its executor runs at once, so release is
      // already the resolver when it is returned to the test as a handle.
      const read = window.createImageBitmap as (...picture: any[]) => Promise<ImageBitmap>;
      let release = () => {};
      const released = new Promise<void>((done) => {
        release = done;
      });
      window.createImageBitmap = (...picture: any[]) => released.then(() => read(...picture));
      return release;
    });
    // Its name and type say PNG, but its bytes are plain text, so it can't be decoded.
    const broken = { name: 'broken.png', mimeType: 'image/png', buffer: Buffer.from('no picture') };
    await client.attach('Gallery', [picture('1.png'), broken, picture('2.png')]);
    await client.press('SUBMIT');
    await expect(page.getByRole('progressbar')).toBeVisible();
    await client.press('Back');
    await page.goBack();
    // The progress bar has shown that the save began, yet nothing may be sent before the pictures
    // are ready, and neither way back may have ended it.
    expect(school.asked(upload)).toEqual([]);
    await goOn.evaluate((release) => release());
    await client.read('Homework Uploaded Successfully');
    await client.read("This picture can't be read: broken.png");
    // Three were attached and one couldn't be read, so two go along.
    expect(school.asked(upload)[0]!.files).toHaveLength(2);
  });

  test('the page of a hotspot keeps every entry', async ({ client, page, school }) => {
    await write(client, 'Reading');
    await page.getByPlaceholder('Description').fill('Page 4');
    // HTML comes where the app expects a reply of the school, as when a network puts its own
    // sign-in page in between.
    school.next(upload, { page: '<html>Please sign in to this network</html>' });
    await client.press('SUBMIT');
    await client.read('Error Occured');
    await expect(page.getByPlaceholder('Homework Title')).toHaveValue('Reading');
  });

  test('a login that expires while somebody writes takes nothing from the form', async ({ client, page, school }) => {
    await write(client, 'Reading');
    await page.getByPlaceholder('Description').fill('Page 4');
    // Close comes first because the form has to outlive it: the second round sends the same
    // entries again. Logout then ends at the login form.
    for (const button of ['Close', 'Logout']) {
      school.next(upload, { reply: { success: 0, type: 'session_expire' } });
      await client.press('SUBMIT');
      await expect(client.alert('Session Was Expired')).toBeVisible();
      await client.press(button);
      await expect(client.alert('Session Was Expired')).toHaveCount(0);
      if (button === 'Close') await expect(page.getByPlaceholder('Description')).toHaveValue('Page 4');
    }
    await expect(page.getByPlaceholder('PASSWORD')).toBeVisible();
  });

  test('a record in place of words is told as a failure', async ({ client, page, school }) => {
    await write(client, 'Reading');
    await page.getByPlaceholder('Description').fill('Page 4');
    // The message is an object here, so there are no words to show and the general error takes
    // their place.
    school.next(upload, { reply: { success: 0, message: { code: 'ER_DUP_ENTRY' } } });
    await client.press('SUBMIT');
    await client.read('Error Occured');
    await expect(page.getByPlaceholder('Homework Title')).toHaveValue('Reading');
  });

  test('a plan whose series has no last number is its first', async ({ client, page, school }) => {
    school.next('api/lessonplanning/getLessonPlanningNumber/', {
      reply: { success: 1, data: { lesson_planning_no: null } },
    });
    await client.signIn('teacher');
    await client.press('Lesson');
    await client.choose(english);
    await page.getByLabel('Lesson Title').fill('Poems');
    await page.getByLabel('Lesson Code').fill('E1');
    await client.press('SUBMIT');
    await client.read('Lesson Uploaded Successfully');
    // The number was null, so the new plan gets 1, sent as text like the other fields of the form.
    expect(school.asked('api/lessonplanning/add')[0]!.fields.lesson_planning_no).toBe('1');
  });

  test('a list says of an expired login what it is, not that it is empty', async ({ client, page, school }) => {
    await client.signIn('admin');
    await client.press('Transport');
    await client.press('Vehicle');
    // Prepared only after the Vehicle screen is open, so that it meets the request that the
    // Vehicles tab sends.
    school.next('api/transportation/allVehicle/getVehicleWithinInstitute/', {
      reply: { success: 0, message: 'Your session has expired', type: 'session_expire' },
    });
    await page.getByRole('tab', { name: 'Vehicles' }).click();
    await expect(client.alert('Session Was Expired')).toBeVisible();
  });

  test('attendance says of an expired login what it is', async ({ client, page, school }) => {
    await client.signIn('teacher');
    await client.press('Attendance');
    await client.choose({
      'Select Stream First': 'Middle School',
      'Select Shift': 'Morning',
      'Select class first': 'Class 7',
      'Select Section First': 'A',
    });
    await page.getByRole('checkbox', { name: '1 Mira Halden', exact: true }).click();
    // The check of the attendance gets this reply, and exactly one dialog may come of it: no
    // general error beside the one about the session.
    school.next('api/studentattendance/checkStudentAttendance', {
      reply: { success: 0, message: 'Your session has expired', type: 'session_expire' },
    });
    await client.press('SUBMIT');
    await expect(client.alert('Session Was Expired')).toBeVisible();
    await expect(page.getByRole('alertdialog')).toHaveCount(1);
  });
});

test('another day keeps the subject that it has too, and drops one that it hasn’t', async ({ client, page }) => {
  await client.signIn('teacher.college');
  await client.press('Attendance');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await page.getByLabel('Date').fill('2026-03-02');
  await client.choose({
    'Select Stream/Department': 'Engineering',
    'Select Shift': 'Morning',
    'Select Class': 'Engineering 1',
    'Select Section': 'A',
    'Select Lecture': 'Lecture 1',
  });
  // The box keeps its name whatever is chosen; its text is the chosen subject, or the words Select
  // Subject when there is none.
  const subject = page.getByRole('combobox', { name: 'Select Subject' });
  await client.choose({ 'Select Subject': 'English' });
  await page.getByLabel('Date').fill('2026-02-23'); // a Monday too
  await expect(subject).toHaveText('English');
  // A Tuesday, whose first lecture doesn't have English, so the box falls back to its placeholder.
  await page.getByLabel('Date').fill('2026-03-03');
  await expect(subject).toHaveText('Select Subject');
});
