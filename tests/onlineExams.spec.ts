/*
 * Covers online exams from two sides. The first tests call the functions that read times, options
 * and marks directly, with tables of input and result. The others drive the client in a browser
 * against a school server, where a reply is prepared before the press that asks for it and the
 * requests that arrived are read afterwards. Most of these go through sit, which needs a signed-in
 * student on the dashboard and ends on the opened paper.
 */
import dayjs from 'dayjs';
import { loginReply } from '../school/entrance';
import type { School } from '../school/server';
import { isOpen, secondsOf } from '../src/exams/online/exams';
import { Assignanswers, CheckBox, type ExamAttemptQuestion, paperOf, readOption } from '../src/exams/online/paper';
import { type Client, expect, test } from './client';

const LIST = 'api/exam/getExamWithinInstituteForStudent';
const QUESTIONS = 'v1/questions/fetchquestionsFromarr';
const HAND_IN = 'api/exam_attended/';
const RESULTS = 'api/exam_attended/getResultWithinInstitute';
const PERMISSIONS = 'api/users/getOneAssignPermissionsOfSpecificModule';

test('an exam can be begun in the half hour after its start, on its own day', () => {
  for (const [start, now, open] of [
    ['2026-03-04T10:00:00', '2026-03-04T10:00:00.900', false],
    ['2026-03-04T10:00:00', '2026-03-04T10:00:01', true],
    ['2026-03-04T10:00:00', '2026-03-04T10:29:59.900', true],
    ['2026-03-04T10:00:00', '2026-03-04T10:30:00', false],
    ['2026-03-04T10:00:00', '2026-03-05T10:10:00', false],
    ['2026-03-04T10:00:00', '2026-03-03T10:10:00', false],
    ['2026-03-04T23:50:00', '2026-03-05T00:10:00', true],
    ['2026-03-04T10:00:00.000Z', '2026-03-04T15:40:00+05:30', true],
    ['soon', '2026-03-04T10:00:01', false],
    ['', undefined, false],
    [undefined, undefined, false],
  ] as const)
    expect(isOpen({ start_date_time: start! }, dayjs(now)), `${start} at ${now}`).toBe(open);
});

// Text is read as a clock time, with days in front if there are any: 1.02:00:00 is 86,400 + 7,200
// = 93,600 seconds. A plain number is taken as milliseconds, so 90,000 gives 90, but the text "90"
// gives 0, as do negative and unreadable values. Fractions of a second are dropped.
test('how long an exam lasts', () => {
  for (const [duration, seconds] of [
    ['01:30:00', 5400],
    ['1:30', 5400],
    ['00:00:45.900', 45],
    ['1.02:00:00', 93_600],
    ['1 02:00', 93_600],
    ['PT1H30M', 5400],
    ['90', 0],
    [90_000, 90],
    ['-01:00:00', 0],
    ['90 minutes', 0],
    [null, 0],
  ] as const)
    expect(secondsOf(duration), `${duration}`).toBe(seconds);
});

test('an option is read as data, or refused', () => {
  for (const [text, read] of [
    ['{"answer_options":"4","is_answer":true}', { answer_options: '4', is_answer: true }],
    ["{answer_options:'4',is_answer:true}", { answer_options: '4', is_answer: true }],
    [" { answer_options : 'It\\'s \\u0034' ,\n $n_1: -1.5e2, } ", { answer_options: "It's 4", $n_1: -150 }],
    ['{answer_options:"",more:[{deep:null},false,],}', { answer_options: '', more: [{ deep: null }, false] }],
  ] as const)
    expect(readOption(text), text).toEqual(read);
  // Whatever would have to be run or calculated is refused, and so is anything after the closing
  // brace. The result must also be an object whose answer_options is a string, which is why the
  // number 4, an array and an empty object fail. The last entry is an object already, not text.
  for (const text of [
    "{answer_options:'4'}; alert(1)",
    "{answer_options:'4'}{}",
    "{answer_options:'2'+'2'}",
    '{answer_options:four()}',
    '{answer_options:`4`}',
    "{answer_options:'4',n:NaN}",
    "{answer_options:'4',n:[-Infinity]}",
    "{answer_options:'4'",
    '{answer_options:4}',
    "['4']",
    '{}',
    'null',
    '',
    { answer_options: '4' },
  ])
    expect(() => readOption(text as string), `${text}`).toThrow();
});

/**
 * Each option gets the same id and is_answer: true, so tests can tell options apart only by
 * position or text, and would notice if is_answer leaked into the status.
 */
const questionOf = (type: number, ...texts: string[]) =>
  paperOf([
    {
      id: 1,
      question_description: '<b>Why</b>?',
      question_type_id: type,
      marks: 2,
      answer_option: texts.map((answer_options) => JSON.stringify({ id: 7, answer_options, is_answer: true })),
    },
  ]).questions[0]!;

test('tags go from an option, and nothing else does', () => {
  // A "<" opens a tag only where a tag can follow, so "x < 3" and "1<2" stay whole, and a ">"
  // inside a quoted attribute doesn't end the tag. Entities are left undecoded. Only the tag goes,
  // so "a <b> c" keeps both of its spaces.
  for (const [text, sent] of [
    ['<p class="a > b">Paris</p>\n', 'Paris'],
    ['x < 3', 'x < 3'],
    ['a <b> c', 'a  c'],
    ['1<2 and 3>2', '1<2 and 3>2'],
    ['x &lt; 3&nbsp;m', 'x &lt; 3&nbsp;m'],
    ['<img src="map.png"/><!-- old -->', ''],
  ])
    expect(questionOf(1, text!).answers).toEqual([{ id: 7, answer_options: sent, status: '' }]);
});

test('of two options with the same text, one is marked', () => {
  const marks = ({ answers }: ExamAttemptQuestion) => answers.map(({ status }) => status);
  const question = questionOf(1, 'Yes', 'Yes', 'No');
  // The second argument is the option's position; text and id are the same for both "Yes" options
  // and couldn't pick one.
  const second = Assignanswers(question, 1);
  expect(marks(second)).toEqual(['', true, '']);
  expect(marks(Assignanswers(second, 2))).toEqual(['', '', true]);
  // Marking the marked option again clears it. This also shows that the call before left its
  // argument alone: had second been changed to mark option 2, this call would mark option 1
  // instead of clearing it.
  expect(marks(Assignanswers(second, 1))).toEqual(['', '', '']);
  // CheckBox turns a single option on or off and leaves the others as they are.
  const both = CheckBox(CheckBox(question, 0), 1);
  expect(marks(both)).toEqual([true, true, '']);
  expect(marks(CheckBox(both, 0))).toEqual(['', true, '']);
});

/** Opens the paper of an exam. */
async function sit(client: Client, exam: string) {
  // The scene must be the dashboard here. Replies meant for the questions have to be prepared
  // before sit is called, because it ends with the paper already opened.
  await client.press('Exam');
  await client.press(`Attend Exam: ${exam}`);
  await client.page.getByRole('menuitem', { name: 'Attend Exam' }).click();
  await client.press('Yes');
  await client.press('START');
}

/**
 * Gives the object in the school's world itself, so a test that sets a field on it changes what
 * the client gets when it next loads the list.
 */
const examOf = ({ world }: School, name: string) => world.items.exams!.find(({ exam_name }) => exam_name === name);

test('a student answers six kinds of question, loses the network, and hands in when it is back', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('student');
  await sit(client, 'Nature and numbers');
  const option = (name: string) => page.getByRole('radio', { name, exact: true });
  await option('Mars').click();
  // Replaces Mars, as only one radio can hold the mark; the hand-in below expects Mars with an
  // empty status.
  await option('Jupiter').click();
  await page.getByRole('checkbox', { name: 'Bat' }).click();
  await page.getByRole('checkbox', { name: 'Penguin' }).click();
  // The second press takes the tick away again, so Penguin must be handed in unmarked.
  await page.getByRole('checkbox', { name: 'Penguin' }).click();
  await option('True').click();
  await option('x < 5').click();
  await page.context().setOffline(true);
  const long = page.getByPlaceholder('Write Your Answer.....');
  await long.fill('Air scatters <blue>\nlight');
  await client.press('SUBMIT');
  await client.read('You are offline. Please check your network connection.');
  await page.context().setOffline(false);
  await expect(long).toHaveValue('Air scatters <blue>\nlight');
  // The three are Jupiter, True and "x < 5"; Bat is a checkbox and isn't counted. A failed hand-in
  // must leave the answers in place.
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(3);
  // Without exact this would also match "Write Your Answer.....", which contains the same words.
  await page.getByPlaceholder('Answer.....', { exact: true }).fill('Oxygen');
  // Three ways for the server to fail: a refusal, an error told inside a reply, and a bare 502
  // without a message, for which the client has its own words. After each one the paper must still
  // be there, or the next SUBMIT couldn't be pressed.
  for (const [mood, words] of [
    [{ refuse: 'Too many students at once' }, 'Too many students at once'],
    [{ reply: { status: 'error', message: 'Database connection lost' } }, 'Database connection lost'],
    [{ status: 502, reply: {} }, 'You can hand it in again'],
  ] as const) {
    school.next(HAND_IN, mood);
    await client.press('SUBMIT');
    await client.read(words);
  }
  await client.press('SUBMIT');
  await client.read('Exam Attended Successfully');
  await expect(page.getByText('Exam List')).toBeVisible();

  const exam = examOf(school, 'Nature and numbers');
  const [asked] = school.asked(QUESTIONS);
  expect(asked!.fields).toEqual({ id: String(exam.id) });
  // The last request is the one that was accepted; the failed tries went to the same path.
  const handedIn = school.asked(HAND_IN).at(-1)!;
  for (const { headers } of [asked!, handedIn]) expect(headers).not.toHaveProperty('x-access-token');
  const { questions, ...attempt } = handedIn.fields;
  // Comparing entries instead of the object also fixes the order of the fields.
  expect(Object.entries(attempt)).toEqual([
    ['academic_year_id', 2601],
    ['exam_id', exam.id],
    ['exam_question_id', exam.exam_questions_id],
    ['institute_id', 1],
    ['student_id', 3000],
    ['totalexammarks', 12],
  ]);
  // Options go out in the paper's order, whether marked or not, and not in the order of the
  // presses. A written answer is sent as one option with status true, with its angle brackets and
  // line break untouched.
  const answers: [text: string, status: '' | true][][] = [
    [
      ['Jupiter', true],
      ['Mars', ''],
    ],
    [
      ['Bat', true],
      ['Whale', ''],
      ['Penguin', ''],
    ],
    [
      ['True', true],
      ['False', ''],
    ],
    [
      ['x < 3', ''],
      ['x < 5', true],
      ['x &gt; 5', ''],
    ],
    [['Air scatters <blue>\nlight', true]],
    [['Oxygen', true]],
  ];
  // The six questions are of types 1 to 6 in that order, so position plus one is the type.
  expect(questions).toEqual(
    exam.questions.map(({ id, question_description, marks }: any, at: number) => ({
      q_id: id,
      question_description,
      question_type: at + 1,
      marks,
      answers: answers[at]!.map(([answer_options, status]) => ({ answer_options, status })),
    })),
  );

  await client.press('Back');
  await client.press('Result');
  await expect(page.getByText('Nature and numbers')).toBeVisible();
});

test.describe('when the clock runs out', () => {
  test('what is there is handed in, also after the phone has slept', async ({ client, page, school }) => {
    await client.signIn('student');
    await sit(client, 'One minute of sums');
    await page.getByRole('radio', { name: '56' }).click();
    // Part of the minute may have passed by now, so any value from 30 to 59 seconds will do.
    await expect(page.getByRole('timer')).toHaveText(/^00:00:[3-5]\d$/);
    // Leaves the question open while the time runs out: it must neither hold up the hand-in nor
    // stay on the screen after it.
    await client.press('Back');
    await expect(client.alert('Your answers will be lost')).toBeVisible();
    // Jumps over the end of the minute and fires due timers at most once, like a device waking up.
    // A client that counted ticks would still show time left.
    await page.clock.fastForward(70_000);
    await client.read('Exam Attended Successfully');
    await expect(client.alert('Your answers will be lost')).toHaveCount(0);
    const [{ fields }] = school.asked(HAND_IN) as [any];
    expect(fields.questions[0].answers.map(({ status }: any) => status)).toEqual(['', true, '']);
    // A question without an answer is handed in as well, with its option unmarked.
    expect(fields.questions[1].answers).toEqual([{ answer_options: '125', status: '' }]);
    await client.press('Back');
    await client.press('Result');
    await expect(page.getByText('One minute of sums')).toBeVisible();
  });

  test('a hand-in on its way stays the only one; one that fails can be tried again', async ({
    client,
    page,
    school,
  }) => {
    await client.signIn('student');
    await sit(client, 'One minute of sums');
    await page.getByRole('radio', { name: '56' }).click();
    await page.clock.fastForward(35_000);
    const refuse = school.hold(HAND_IN, { refuse: 'Not yet' });
    await client.press('SUBMIT');
    // The request must have left before the clock moves on, or the end of the time could be what
    // sends it.
    await expect.poll(() => school.asked(HAND_IN).length).toBe(1);
    await client.press('Back'); // what is being handed in can't be given up
    // 35 + 28 = 63 seconds, so the time ends while the first hand-in waits. No second one may
    // start, and the wait is still short enough for the refusal to arrive before the client gives
    // up.
    await page.clock.fastForward(28_000);
    await expect(page.getByRole('timer')).toHaveText('00:00:00');
    refuse();
    await client.read('Not yet');
    // A phone that has lost the network may wait for an answer that never comes.
    const answer = school.hold(HAND_IN);
    await client.press('SUBMIT');
    await expect.poll(() => school.asked(HAND_IN).length).toBe(2);
    // Long enough for the client to stop waiting by itself.
    await page.clock.fastForward(31_000);
    await client.read('Network Connection Timeout');
    // The late answer belongs to a request that was given up; the student still has to press
    // SUBMIT again.
    answer();
    await client.press('SUBMIT');
    await client.read('Exam Attended Successfully');
    // One refused, one timed out and one accepted; the end of the time added none.
    expect(school.asked(HAND_IN)).toHaveLength(3);
  });

  test('nothing is handed in without questions, nor where there was no time', async ({ client, page, school }) => {
    const submit = page.getByRole('button', { name: 'SUBMIT' });
    const answers = [
      [{ success: 0, message: 'This exam is being changed', data: [] }, 'This exam is being changed'],
      [{ success: 1, message: 'Questions fetched', data: [] }, 'No Record Found'],
      [{ success: 1, data: [{ id: 1, answer_option: ['four()'] }] }, 'Error Occured'],
    ] as const;
    // The replies are used up in this order: the first when the paper opens, the others by the two
    // presses of Retry. The option "four()" is one that readOption refuses, which ends in the
    // general error.
    for (const [reply] of answers) school.next(QUESTIONS, { reply });
    await client.signIn('student');
    await sit(client, 'One minute of sums');
    for (const [at, [, words]] of answers.entries()) {
      if (at) await client.press('Retry');
      await expect(page.getByText(words)).toBeVisible();
      await expect(submit).toBeDisabled();
    }
    // The time goes on without a paper. At its end there is nothing to hand in, and Retry
    // disappears because new questions would come too late.
    await page.clock.fastForward(70_000);
    await expect(page.getByText('The time is over')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Retry' })).toHaveCount(0);
    // The first Back leaves the paper and the second the exam list, as sit starts from the
    // dashboard. No prepared reply is left by then, so the school's own questions come.
    await client.press('Back');
    await client.press('Back');
    await sit(client, 'One minute of sums');
    await expect(page.getByRole('radio', { name: '56' })).toBeVisible();
    await client.press('Back'); // nothing answered, nothing asked

    // The text "90" counts as 0 seconds, as in the table above. An exam without time starts at
    // 00:00:00, which must not be taken for a clock that has run out.
    examOf(school, 'Nature and numbers').exam_duration = '90';
    await client.press('Back');
    await sit(client, 'Nature and numbers');
    await expect(page.getByRole('radio', { name: 'Mars' })).toBeVisible();
    // Gives a hand-in that starts by itself the time to show up before the check that none was
    // asked for.
    await client.wait(3000);
    await expect(page.getByRole('timer')).toHaveText('00:00:00');
    await expect(submit).toBeEnabled();
    expect(school.asked(HAND_IN)).toEqual([]);
  });
});

test('an option whose picture can’t be loaded says so', async ({ client, page, school }) => {
  // The tag rule above leaves no text for such an option, so its name on the screen has to come
  // from the picture's alt text.
  const answer_options = `<img src="${school.url}gone.png" alt="A map of the coast">`;
  const question = { id: 1, question_type_id: 1, answer_option: [JSON.stringify({ answer_options })] };
  school.next(QUESTIONS, { reply: { success: 1, data: [question] } });
  await client.signIn('student');
  await sit(client, 'Nature and numbers');
  const option = page.getByRole('radio', { name: "This picture can't be loaded: A map of the coast" });
  await expect(option).toBeVisible();
});

test('the way back asks before it discards answers', async ({ client, page, school }) => {
  await client.signIn('student');
  await sit(client, 'Nature and numbers');
  await page.getByRole('radio', { name: 'Mars' }).click();
  // Two quick presses must leave one question behind; "No" has to be enough to return to the
  // paper.
  await page.mouse.dblclick(25, 28); // on the arrow
  await client.press('No');
  await page.goBack();
  await expect(client.alert('Your answers will be lost')).toBeVisible();
  await client.press('No');
  // Listening starts before the reload, so the dialog can't be missed. The reload runs from a
  // timer to let evaluate return first, as the dialog would otherwise block it. Dismissing keeps
  // the page and its answers.
  const asked = page.waitForEvent('dialog');
  await page.evaluate(() => setTimeout(() => location.reload()));
  await (await asked).dismiss();
  await expect(page.getByRole('radio', { name: 'Mars' })).toBeChecked();
  await client.press('Back');
  await client.press('Yes');
  await expect(page.getByText('Exam List')).toBeVisible();
  expect(school.asked(HAND_IN)).toEqual([]);
});

test('only a published exam that has just begun can be sat, by who may', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Exam');
  await client.press('Attend Exam: Winter test');
  await page.getByRole('menuitem', { name: 'Attend Exam' }).click();
  await client.read("You can't attend exam.");
  const student = school.world.students[0]!;
  const query = {
    institute_id: 1,
    academic_year: 2601,
    users_id: student.user_id,
    class_id: student.class_id,
    section_id: student.section_id,
    student_id: student.id,
  };
  // This is the request for the first page of the list. The parent's list further down goes to
  // another path but must carry the same query, for the same student.
  expect(school.asked(LIST)[0]!.fields).toEqual({ pagination: { pages: 1, pageSize: 10 }, query, search: '' });

  const menu = page.getByRole('button', { name: /^Attend Exam/ });
  // Must be set before the list is opened again. An unpublished exam stays in the list but loses
  // its menu, which leaves two.
  examOf(school, 'Winter test').publish_manually = 0;
  await client.press('Back');
  await client.press('Exam');
  await expect(page.getByText('Unpublished')).toBeVisible();
  await expect(menu).toHaveCount(2);

  // With the right to see the list and nothing more, a parent gets the exams without any menu to
  // attend them.
  school.next(PERMISSIONS, { reply: { success: 1, permissionsArray: ['EXAM_LIST_Show'] } });
  await client.signIn('parent');
  await client.press('Exam');
  await expect(page.getByText('Unpublished')).toBeVisible();
  await expect(menu).toHaveCount(0);
  const [ofParent] = school.asked('api/exam/getExamOFStudentOrApplicantWithinInstitute');
  expect(ofParent!.fields.query).toEqual(query);
});

test('results: a list on a phone, the whole record on a tablet', async ({ client, page, school }) => {
  const row = (more: object) => ({
    ExamRef: { exam_name: 'spring test', total_marks: 40, SubjectRef: { subject_name: 'history' } },
    StudentRef: { first_name: 'Mira', last_name: 'Halden' },
    exam_total_marks: 50,
    created_at: '2026-03-04T10:00:00.000Z',
    ...more,
  });
  // Marks of null and of empty text both mean that there is no mark yet, although result_status is
  // 1 in these rows; the status itself may be text or a number. The last row also lacks the names
  // of exam and subject.
  const data = [
    row({ result_status: '1', student_obtained_marks: 30 }),
    row({ result_status: 1, student_obtained_marks: null }),
    row({
      result_status: 1,
      student_obtained_marks: '',
      ExamRef: { exam_name: null, total_marks: 40, SubjectRef: null },
    }),
  ];
  // The first request fails, which brings up Retry. The second reply stays in force for later
  // requests, and its records are shown even though success is 0.
  school.next(RESULTS, { status: 500 });
  school.next(RESULTS, { reply: { success: 0, data }, always: true });
  await client.signIn('student');
  await client.press('Result');
  await client.press('Retry');
  await expect(page.getByText('Spring test')).toHaveCount(2);
  await expect(page.getByText('Date : 04 March 2026')).toHaveCount(3);
  await expect(page.getByText('30/50')).toBeVisible();
  // Without a mark nothing stands before the slash. The 50 is exam_total_marks, not the 40 of the
  // exam itself.
  await expect(page.getByText('/50', { exact: true })).toHaveCount(2);
  await page.setViewportSize({ width: 820, height: 1180 });
  await expect(page.getByText('Available')).toHaveCount(1);
  await expect(page.getByText('Pending')).toHaveCount(2);
  await expect(page.getByText('Student Obtained Marks')).toHaveCount(2);
  // The percentage goes by the exam's own total_marks: 30 of 40 is 75 %. Rows without a mark show
  // none.
  await expect(page.getByText(/\d %/)).toHaveText('75 %');
  const { user_id } = school.world.students[0]!;
  expect(school.asked(RESULTS).at(-1)!.fields).toEqual({ institute_id: '1', user_id: String(user_id) });
});

test('when somebody else signs in in another tab, an exam gives way to them without a question', async ({
  client,
  page,
  school,
}) => {
  const questions: string[] = [];
  // Recording the dialogs proves at the end that none came up. Once there is a listener it has to
  // answer each dialog itself, or the page would hang.
  page.on('dialog', (dialog) => {
    questions.push(dialog.type());
    void dialog.accept();
  });
  await client.signIn('student');
  await sit(client, 'Nature and numbers');
  const mars = page.getByRole('radio', { name: 'Mars', exact: true });
  await mars.click();
  const { world, url } = school;
  const other = await page.context().newPage();
  // A picture from the same origin shares the client's localStorage without running a second
  // client. The other tab is needed because a storage event doesn't reach the page that made the
  // change.
  await other.goto(`${url}resize/1x1/blank.png`);
  const signIn = async (name: string) => {
    const login = loginReply(world.users.find(({ username }) => username === name)!, world, url);
    await other.evaluate((data) => {
      // Writing an equal value fires no storage event, so removing it first makes sure that the
      // client hears of a sign-in by the same person too.
      localStorage.removeItem('data');
      localStorage.setItem('data', data);
    }, JSON.stringify(login));
    await page.waitForTimeout(300);
  };
  // The same student signing in again must not disturb the exam.
  await signIn('student');
  await expect(mars).toBeChecked();
  await signIn('teacher');
  await page.getByLabel('Logo').waitFor();
  await client.wait(4000);
  await expect(page.getByText('Anna Berg').first()).toBeVisible();
  expect(questions).toEqual([]);
});
