/*
 * Checks how the client judges what the server answers. The first two tests call the judging
 * functions on fixed replies, with no page open; the others drive a browser against a test server
 * and look at what the user is told. `school.next` sets how a coming request to a path is answered
 * and `school.hold` keeps its answer back, so both have to be called before the press that sends
 * the request. `school.asked` then tells which requests arrived.
 */
import { answerOf, bySuccess, bySuccessOrRows, taken, withRows } from '../src/core/reply';
import { en } from '../src/i18n/tables/en';
import { expect, pdf, test } from './client';

/**
 * Both texts are taken from the English table, so a change of wording needs no change here. LOST
 * is the additional line in an alert when nobody knows whether something was stored; LATE is shown
 * when an answer took too long.
 */
const LOST = en.ANSWER_LOST;
const LATE = en.NET_WRK_TIMEOUT;

test('what was to be stored is accepted or refused, or nobody knows', () => {
  // The status is 200 unless a row names another. Two rows carry a success of 1 that doesn't
  // count: beside the type `session_expire` the session has expired, and under a status of 502 the
  // outcome is lost. An empty text or `{}` is accepted, but an empty list, `null` or a page of
  // HTML says neither yes nor no.
  const cases: [text: string, outcome: 'accepted' | 'refused' | 'expired' | 'lost', status?: number][] = [
    ['{"success":1}', 'accepted'],
    ['{"success":"1","error":"none"}', 'accepted'],
    ['{"success":true}', 'accepted'],
    ['{"success":0}', 'refused'],
    ['{"success":null}', 'refused'],
    ['{"success":"true"}', 'refused'],
    ['{"status":"error","message":"Database connection lost"}', 'refused'],
    ['{"error":{}}', 'refused'],
    ['{"type":"session_expire"}', 'expired'],
    ['{"success":1,"type":"session_expire"}', 'expired', 401],
    ['{"error":null,"status":"success"}', 'accepted'],
    ['{"id":7}', 'accepted'],
    ['[1]', 'accepted'],
    ['{}', 'accepted'],
    ['', 'accepted'],
    ['[]', 'lost'],
    ['null', 'lost'],
    ['"OK"', 'lost'],
    ['<html>Please sign in to this network</html>', 'lost'],
    ['{"success":1}', 'lost', 502],
  ];
  // Folds two facts into one word: an answer that isn't accepted and has `lost` set counts as
  // 'lost', whatever its own outcome is called. The cases can thus tell a clear no from an unknown
  // end.
  const outcomeOf = (text: string, status = 200) => {
    const answer = answerOf(status, text, taken);
    return answer.outcome !== 'accepted' && answer.lost ? 'lost' : answer.outcome;
  };
  // The texts stand beside the outcomes on both sides, so that a failure shows which reply was
  // misjudged.
  expect(cases.map(([text, , status]) => [text, outcomeOf(text, status)])).toEqual(
    cases.map(([text, outcome]) => [text, outcome]),
  );
  // Where more is wanted than that, nobody knows either, unless the server said no.
  for (const [text, lost] of [
    ['{}', true],
    ['{"success":0}', false],
  ] as const)
    expect(answerOf(200, text, bySuccess)).toMatchObject({ outcome: 'refused', lost });
  // The server's words are an answer, whatever the status.
  expect(answerOf(500, '{"message":"The class is full"}', taken)).toMatchObject({ outcome: 'failed', lost: false });
});

test('a refusal is no empty list, whatever it carries, and rows are rows', () => {
  // The two flags are what `bySuccessOrRows` and `withRows` must say of the reply. They differ
  // where success is 0 or missing: `{ success: 0, data: [1] }` is refused by the first and taken
  // by the second. A status of 'error' is refused by both, even with an empty list beside it.
  const cases: [reply: object, usually: boolean, forTheirRows: boolean][] = [
    [{ success: 1, data: null }, true, true],
    [{ data: [1] }, true, true],
    [{ data: [] }, true, true],
    [{ data: null }, false, true],
    [{ success: 0, data: [1] }, false, true],
    [{ success: 0, data: [] }, false, true], // some say so of an ordinary empty list
    [{ status: 'error', data: [] }, false, false],
    [{ status: 'error' }, false, false],
  ];
  expect(cases.map(([reply]) => [reply, bySuccessOrRows(reply), withRows(reply)])).toEqual(cases);
});

test('a form stays as it was until the server has taken it, and says when nobody knows', async ({
  client,
  page,
  school,
}) => {
  const upload = 'api/classwork/TeacherUploadClasswork';
  await client.signIn('teacher');
  await client.press('Classwork');
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
    'Select Section': 'A',
    'Select Subject': 'English',
  });
  const title = page.getByPlaceholder('Classwork Title');
  await title.fill('Fractions');
  // The size matters for the time limit further down: an upload of two million bytes is given more
  // time than the small requests of the next test, which are given up within 61 seconds.
  await client.attach('Document', [{ ...pdf('Fractions.pdf'), buffer: Buffer.alloc(2_000_000) }]);

  // Expects an alert with these words, with the LOST line in it exactly when `lost` is true, then
  // closes it and checks that title and file are still in the form. SUBMIT has to be pressed
  // before each call.
  const tells = async (words: string, lost: boolean) => {
    const alert = client.alert(words);
    await expect(alert).toBeVisible();
    await expect(alert.getByText(LOST)).toHaveCount(lost ? 1 : 0);
    if (lost) {
      await client.wait(400);
      await page.touchscreen.tap(5, 5); // beside it, which leaves it open
    }
    // That OK can still be pressed shows that the tap beside the alert didn't close it.
    await client.press('OK');
    await expect(title).toHaveValue('Fractions');
    await expect(page.getByText('Fractions.pdf')).toBeVisible();
  };
  // Without a network the request never reaches the server, so nothing is in doubt and LOST must
  // not appear. It isn't counted among the requests further down either.
  await page.context().setOffline(true);
  await client.press('SUBMIT');
  await tells('You are offline', false);
  await page.context().setOffline(false);

  // The first reply is the server's own no. The second, an empty list, leaves open whether the
  // file was stored, so the alert has to say so.
  for (const [reply, words, lost] of [
    [{ status: 'error', message: 'Database connection lost' }, 'Database connection lost', false],
    [[], 'Error Occured', true],
  ] as const) {
    school.next(upload, { reply });
    await client.press('SUBMIT');
    await tells(words, lost);
  }

  // Two megabytes may take two minutes more.
  const answer = school.hold(upload);
  await client.press('SUBMIT');
  // Two requests from the loop and the one now held make three. The clock may only be moved once
  // the request has arrived, or the jump could be over before the time limit starts to run.
  await expect.poll(() => school.asked(upload).length).toBe(3);
  // After 170 seconds the upload must still be under way, and after 15 more, 185 in all, it must
  // have been given up. The limit lies between the two.
  await page.clock.fastForward(170_000);
  await expect(page.getByRole('progressbar').first()).toBeVisible();
  await page.clock.fastForward(15_000);
  await tells(LATE, true);
  // The late answer is let go only after the client stopped waiting for it. The next SUBMIT is a
  // new request with an ordinary answer, and only its success empties the form.
  answer();
  await client.press('SUBMIT');
  await client.read('Classwork Uploaded Successfully');
  await expect(title).toHaveValue('');
});

test('a permission, a list and a check that are never answered can be asked again', async ({
  client,
  page,
  school,
}) => {
  const permission = 'api/users/getOneAssignPermissionsOfSpecificModule';
  const list = 'api/classwork/TeacherViewClasswork';
  const check = 'api/studentattendance/checkStudentAttendance';
  await client.signIn('teacher');
  // This answer is never let go. The hold takes up one request only, so the one that Retry sends
  // is answered as usual.
  school.hold(permission);
  await client.press('Events');
  await expect.poll(() => school.asked(permission).length).toBe(1);
  await page.clock.fastForward(61_000);
  await expect(page.getByText(LATE)).toBeVisible();
  await client.press('Retry');
  await expect(page.getByRole('radio', { name: 'Add Event' })).toBeVisible();
  await client.press('Back');

  school.hold(list);
  await client.press('Classwork');
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect.poll(() => school.asked(list).length).toBe(1);
  await page.clock.fastForward(61_000);
  await expect(page.getByText(LATE)).toBeVisible();
  await client.press('Retry');
  await expect(page.getByText('No Record Found')).toBeVisible();

  await client.press('Back');
  await client.press('Attendance');
  await client.choose({
    'Select Stream First': 'Middle School',
    'Select Shift': 'Morning',
    'Select class first': 'Class 7',
    'Select Section First': 'A',
  });
  await page.getByRole('checkbox', { name: '1 Mira Halden', exact: true }).click();
  school.hold(check);
  await client.press('SUBMIT');
  await expect.poll(() => school.asked(check).length).toBe(1);
  // The check before saving has a shorter limit than the permission and the list: 16 seconds are
  // enough here, where those were given 61.
  await page.clock.fastForward(16_000);
  // A check stores nothing, so a missing answer leaves nothing in doubt and the alert goes without
  // the LOST line.
  await expect(client.alert(LATE)).not.toContainText(LOST);
  await client.press('OK');
  await client.press('SUBMIT');
  await client.read('Attendance Saved Successfully');
});

test('what the server refuses is no empty list, and rows are rows whatever it says of its success', async ({
  client,
  page,
  school,
}) => {
  const refuse = 'The school is closed';
  // Each case signs in, presses the steps to reach a list that is loaded from `path`, and knows a
  // text, `row`, that is there once the list has come.
  const cases: [username: string, steps: string[], path: string, row: string][] = [
    ['student', ['Certificate'], 'api/generatecertificate/student/', 'View Certificate'],
    ['principal', ['Academic', 'Academic Year'], 'api/academicyeardetail/AcademicYearDetails', 'InActive'],
    ['principal', ['Institutes'], 'api/institutiondetails/getInstituteDetailsForPrinciple', 'Veltmoor International'],
  ];
  for (const [username, steps, path, row] of cases) {
    await client.signIn(username);
    school.next(path, { refuse });
    for (const step of steps) await client.press(step);
    await expect(page.getByText(refuse), path).toBeVisible();
    // A refused list shows the server's words in its own place, with a Retry, and not in an alert
    // on top.
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await client.press('Retry');
    // The text may stand on the page more than once, and an expectation on several matches would
    // fail, so one of them is picked.
    await expect(page.getByText(row).last()).toBeVisible();
  }

  await client.signIn('admin');
  await client.press('Transport');
  // This reply carries rows but no word about success. The rows must be shown all the same.
  school.next('api/transportation/allDestination/getDestinationWithinInstitute', {
    reply: { data: [{ id: 1, destination_details: [{ RouteRef: { route_start_place: 'Harbour' } }] }] },
  });
  await client.press('Destination');
  await page.getByRole('tab', { name: 'Destinations' }).click();
  await expect(page.getByText('Route : Harbour-')).toBeVisible();
});

test('a server that can’t say what somebody may do is asked again', async ({ client, page, school }) => {
  const path = 'api/users/getOneAssignPermissionsOfSpecificModule';
  // The two replies are used in the order in which they were set. The first is an error, which
  // says nothing about rights and so offers Retry; the second is a plain no, which ends in the
  // text about missing permission.
  school.next(path, { reply: { status: 'error', message: 'Database connection lost' } });
  school.next(path, { reply: { success: 0 } });
  await client.signIn('teacher');
  await client.press('Classwork');
  await expect(page.getByText('Database connection lost')).toBeVisible();
  await client.press('Retry');
  await expect(page.getByText('You do not have permission to see this.')).toBeVisible();
});
