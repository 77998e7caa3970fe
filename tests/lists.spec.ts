/*
 * Checks how paged lists behave in a browser, mainly homework as a student and a teacher see it:
 * which pages are asked, and what stays in sight through failures, filters and open items. The
 * helpers put rows into the school's world, open the list and find a row by its title;
 * school.asked then shows which requests came of it. Answers changed by school.next or school.hold
 * must be set before the action that asks for them. A homework page holds ten rows, so the sight
 * of row 11 proves that page 2 has come.
 */
import type { School } from '../school/server';
import { type Client, expect, picture, test } from './client';

const OF_TEACHER = 'api/homework/TeacherViewHomework';
const OF_STUDENT = 'api/homework';

/** Homework that the first teacher has given to the first class: "English 1", "English 2" and so on. */
function give({ world }: School, subject: string, many: number, kind = 'Homework') {
  const EmployeeRef = world.employees[0]!;
  // Class, section and institute are taken from the first student, so that the rows fit the one
  // who reads them as well as the teacher who gave them.
  const { class_id, section_id, institute_id } = world.students[0]!;
  // The subject must exist in the world: the exclamation mark only quiets the type check, and
  // reading the id of a missing one would throw.
  const SubjectRef = world.subjects.find((one) => one.subject_name === subject)!;
  const items = Array.from({ length: many }, (_, at) => ({
    id: world.newId(),
    title: `${subject} ${at + 1}`,
    description: '',
    created_at: '2026-03-04T08:00:00.000Z',
    submission_date: '2026-03-11',
    attachments: [],
    institute_id,
    employee_id: EmployeeRef.id,
    class_id,
    section_id,
    subject_id: SubjectRef.id,
    SubjectRef,
    EmployeeRef,
    ClassRef: world.classes.find(({ id }) => id === class_id),
    SectionRef: world.sections.find(({ id }) => id === section_id),
  }));
  // Later calls add to the rows already there, but their numbers start at 1 again. Giving the same
  // subject twice would make titles double, and item would then find two elements.
  world.items[kind] = [...(world.items[kind] ?? []), ...items];
  return items;
}

/**
 * Without the exact match, English 1 would also find English 10 to 19.
 */
const item = ({ page }: Client, title: string) => page.getByText(title, { exact: true });

async function openAsStudent(client: Client) {
  await client.signIn('student');
  await client.press('Homework');
}

/**
 * For a teacher the scene opens on the upload form, so the list has to be reached through its tab;
 * the wait gives the change of tabs time to end.
 */
async function openAsTeacher(client: Client) {
  await client.signIn('teacher');
  await client.press('Homework');
  await client.page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
}

async function choose({ page }: Client, ...chips: string[]) {
  // The chips are pressed one after another because a lower choice may have to be loaded for the
  // one above it; each click waits until its chip is there.
  for (const name of chips) await page.getByRole('radio', { name, exact: true }).click();
}

/** Turns the wheel over the list, above where a sheet may still be closing. */
async function scroll({ page }: Client, by: number) {
  await page.mouse.move(200, 140);
  await page.mouse.wheel(0, by);
}

test('pages follow until a tall window is full, and no further; one that failed is asked again', async ({
  client,
  page,
  school,
}) => {
  await page.setViewportSize({ width: 820, height: 2400 });
  give(school, 'English', 60);
  await openAsStudent(client);
  await expect(item(client, 'English 11')).toBeVisible();
  // The pause gives surplus requests time to go out before they are counted.
  await page.waitForTimeout(500);
  const pages = () => school.asked(OF_STUDENT).map(({ fields }) => fields.pagination.pages);
  const asked = pages();
  // The slice lets the number of pages vary but not their order: 1, 2, 3 passes, while 1, 3 or 1,
  // 1 fails. With the next check at most four of the six pages may be asked.
  expect(asked).toEqual([1, 2, 3, 4, 5, 6].slice(0, asked.length));
  expect(asked.length).toBeLessThan(5);

  await client.press('Back');
  const before = pages().length;
  // The empty change lets page 1 be answered as usual, so that the failure after it falls on page
  // 2.
  school.next(OF_STUDENT, {});
  school.next(OF_STUDENT, { status: 500 });
  await client.press('Homework');
  await expect(page.getByText('Error Occured')).toBeVisible();
  await expect(item(client, 'English 10')).toBeVisible();
  await client.press('Retry');
  await expect(item(client, 'English 11')).toBeVisible();
  // Counted from the second visit: page 1, page 2 that failed, and page 2 again. Retry must not
  // start over at page 1. Further pages may follow, so only three are compared.
  expect(pages().slice(before, before + 3)).toEqual([1, 2, 2]);
});

test('behind an open item a list rests; on the way back it stands where it was, and goes on', async ({
  client,
  page,
  school,
}) => {
  give(school, 'English', 60);
  await openAsStudent(client);
  await expect(item(client, 'English 1')).toBeVisible();
  await scroll(client, 9000);
  await expect(item(client, 'English 11')).toBeAttached();
  await scroll(client, 600);
  const pressed = item(client, 'English 13');
  await expect(pressed).toBeInViewport();
  await pressed.click({ trial: true }); // it stands still
  const { y } = (await pressed.boundingBox())!;
  // Both the place of the row and the number of requests are noted before the item opens, as the
  // measure for what holds behind it and after the way back.
  const asked = school.asked(OF_STUDENT).length;
  await pressed.click();
  await expect(page.getByText('Submission Date : 11-03-2026')).toBeVisible();
  await page.waitForTimeout(1000);
  expect(school.asked(OF_STUDENT)).toHaveLength(asked);
  await client.press('Back');
  // The way back may take a moment, so the place is polled until it is the same to the pixel.
  await expect.poll(async () => (await pressed.boundingBox())?.y).toBe(y);
  await scroll(client, 9000);
  // With ten rows a page, this is the first row of the next page not yet asked: after 2 requests
  // it is English 21. Its coming shows that the list loads again after its rest.
  await expect(item(client, `English ${asked * 10 + 1}`)).toBeAttached();
});

test('behind an open item the form beside its list keeps what was entered, also in a window that is turned', async ({
  client,
  page,
  school,
}) => {
  give(school, 'English', 1);
  await client.signIn('teacher');
  await client.press('Homework');
  const title = page.getByPlaceholder('Homework Title');
  await title.fill('Half written');
  await client.attach('Gallery', [picture('lake.png')]);
  await page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
  await item(client, 'English 1').click();
  // The window turns while form and list are both behind the item, so their new size has to be
  // right when they come back into sight.
  await page.setViewportSize({ width: 844, height: 390 });
  await client.press('Back');
  await expect(item(client, 'English 1')).toBeInViewport({ ratio: 1 });
  await page.getByRole('tab', { name: 'Upload' }).click();
  await client.wait(1000);
  await expect(page.getByRole('button', { name: 'SUBMIT' })).toBeInViewport({ ratio: 1 });
  await expect(title).toHaveValue('Half written');
  await expect(page.getByRole('button', { name: /^Remove/ })).toBeAttached();
  // One request in all: neither the turned window nor the way back asks for the rows again.
  expect(school.asked(OF_TEACHER)).toHaveLength(1);
});

test('the rows of one question never pass for those of another, nor does a failure for an empty list', async ({
  client,
  page,
  school,
}) => {
  give(school, 'English', 15);
  const [science] = give(school, 'Science', 15);
  school.next(OF_STUDENT, { status: 500 });
  await openAsStudent(client);
  await client.press('Retry');
  await expect(item(client, 'English 1')).toBeVisible();

  // The Science request is held and then fails. In between, the rows of English must already be
  // gone and the loading sign must stand in their place.
  const fail = school.hold(OF_STUDENT, { status: 500 });
  await client.choose({ 'Select Subject': 'Science' });
  await expect(page.getByLabel('Loading')).toBeVisible();
  await expect(item(client, 'English 1')).toHaveCount(0);
  fail();
  await client.press('Retry');
  await expect(item(client, 'Science 1')).toBeVisible();

  // What is only asked anew stays, and its failure is said beside it.
  school.next(OF_STUDENT, { status: 500 });
  await client.pull();
  await expect(page.getByText('Error Occured')).toBeVisible();
  await expect(item(client, 'Science 1')).toBeVisible();
  await scroll(client, 9000);
  await expect(item(client, 'Science 11')).toBeVisible();
  await expect(page.getByText('Error Occured')).toBeAttached();
  // The first two requests are the failed one and its Retry, still without a subject. For Science,
  // page 1 is asked three times, by the choice, by Retry and by the pull, and then page 2 by
  // scrolling. The failed pull therefore doesn't stop the pages that follow.
  expect(school.asked(OF_STUDENT).map(({ fields }) => [fields.pagination.pages, fields.filter.subject_id])).toEqual([
    [1, ''],
    [1, ''],
    ...[1, 1, 1, 2].map((n) => [n, science!.subject_id]),
  ]);
});

test('an odd row costs no other: what it lacks is a dash, and one that can’t be drawn says so', async ({
  client,
  page,
  school,
}) => {
  const [bare, teacherless] = give(school, 'English', 3);
  // The rows changed here are the same objects that the world holds, so the server gives them out
  // with these gaps. Both kinds of gap are tried: JSON keeps a null but drops an undefined field.
  Object.assign(bare!, { SubjectRef: null, ClassRef: null, SectionRef: null, EmployeeRef: null, created_at: null });
  Object.assign(teacherless!, { EmployeeRef: undefined });
  await openAsStudent(client);
  await item(client, 'English 1').click();
  await expect(page.getByText('Subject : -', { exact: true })).toBeVisible();
  await client.press('Back');
  await expect(page.getByRole('button', { name: /English 2/ })).toContainText('Teacher Name:-');
  await expect(item(client, 'English 3')).toBeVisible();

  // The null row can't be drawn and leaves exactly one message, while the remark next to it still
  // shows.
  school.next('api/studentremark/getStudentRemarkWithinInstitute', {
    reply: { success: 1, data: [null, { remark: 'Sings' }] },
  });
  await client.signIn('parent');
  await client.press('Student Remark');
  await expect(page.getByText('Sings')).toBeVisible();
  await expect(page.getByText('Something went wrong here.')).toHaveCount(1);

  const [teacher] = school.world.employees;
  // Here the hole is among the teachers that a filter offers, and the real one must still be there
  // to choose.
  school.next('api/employee/getOneEmployeeWithinInstituteID', { reply: { success: 1, data: [null, teacher] } });
  await client.signIn('admin');
  await client.press('Academic');
  await client.press('Syllabus');
  await client.openFilter();
  await expect(page.getByRole('radio', { name: teacher!.first_name })).toBeVisible();
});

test.describe('with a mouse', () => {
  test.use({ hasTouch: false, isMobile: false });
  test('a button asks a list anew', async ({ client, school }) => {
    give(school, 'English', 1);
    await openAsStudent(client);
    await expect(item(client, 'English 1')).toBeVisible();
    // This row is added after the list was drawn, so it can only appear if Refresh really asks
    // again.
    give(school, 'Science', 1);
    await client.press('Refresh');
    await expect(item(client, 'Science 1')).toBeVisible();
  });

  test('rows that couldn’t be asked anew say so in sight, however far down they stood', async ({
    client,
    page,
    school,
  }) => {
    give(school, 'English', 10);
    await openAsStudent(client);
    await expect(item(client, 'English 1')).toBeVisible();
    await scroll(client, 5000);
    await expect(item(client, 'English 10')).toBeInViewport();
    school.next(OF_STUDENT, { status: 500 });
    await client.press('Refresh');
    // Being visible would not be enough, since Playwright also calls an element visible that is
    // scrolled out of sight.
    await expect(page.getByRole('button', { name: 'Retry' })).toBeInViewport();
  });
});

test('a hole in a list costs nothing else where a scene sorts its rows, or offers them', async ({
  client,
  page,
  school,
}) => {
  // The years come in falling order behind a hole and are expected in rising order, so the sorting
  // itself has to cope with the null.
  school.next('api/academicyeardetail/AcademicYearDetails', {
    reply: { success: 1, data: [null, { start_year: 2031 }, { start_year: 2030 }] },
  });
  await client.signIn('principal');
  await client.press('Academic');
  await client.press('Academic Year');
  await expect(page.getByText(/^203/)).toHaveText(['2030', '2031']);

  school.next('api/gallerycategory/FetchAllCategoryFromInstituteID/', {
    reply: { success: 1, data: [null, { id: 7, category_title: 'Harbour' }] },
  });
  await client.signIn('teacher');
  await client.press('Image Gallery');
  await client.choose({ 'Select Category': 'Harbour' });

  // This hole lies one level deeper, among the details within an order.
  const purchase_order_details = [null, { purchase_order_no: 'PO7' }];
  school.next('api/purchaseorder/getPurchaseOrderWithinInstitute', {
    reply: { success: 1, data: [{ purchase_order_details }] },
  });
  await client.press('Back');
  await client.press('Inventory');
  await page.getByRole('tab', { name: 'Purchase Order List' }).click();
  await expect(page.getByText('PO7')).toBeVisible();
});

test('what is open in a row closes when its place gets another one', async ({ client, page, school }) => {
  const path = 'api/task/allTasks';
  await client.signIn('student');
  // The wait is set up before the press, or the answer could come before anyone listens for it.
  const rows = page.waitForResponse(`**/${path}`);
  await client.press('Task');
  const { data, ...reply } = await (await rows).json();
  const status = page.getByRole('combobox').first();
  // The real answer is used again with a copy of its first task, numbered 99, in front. Every row
  // moves down one place, and the first place now belongs to another task.
  const answer = school.hold(path, { reply: { ...reply, data: [{ ...data[0], task_no: 99 }, ...data] } });
  await client.pull();
  // The box is opened while the answer is still held. If it stayed open afterwards, a choice made
  // in it could fall to task 99.
  await status.click();
  await expect(page.getByRole('listbox')).toBeVisible();
  answer();
  await expect(page.getByRole('listbox')).toHaveCount(0);
});

test('the filter that was applied shapes every page, a choice not yet applied none', async ({
  client,
  page,
  school,
}) => {
  const [english] = give(school, 'English', 15);
  const [science] = give(school, 'Science', 15);
  await openAsTeacher(client);
  await client.openFilter();
  await choose(client, 'Middle School', 'Morning', 'Class 7', 'A', 'Science');
  await client.press('Apply');
  await expect(item(client, 'Science 1')).toBeVisible();
  const filter = page.getByRole('button', { name: 'FILTER Middle School, Morning, Class 7, A, Science' });

  await client.openFilter();
  await choose(client, 'English');
  // Pressing the filter button closes the sheet without applying, so the button still names
  // Science although English is chosen inside.
  await client.press(/^FILTER/);
  await expect(filter).toBeVisible();
  await scroll(client, 9000);
  await expect(item(client, 'Science 11')).toBeVisible();
  // First the list without a filter, then pages 1 and 2 of Science. English was chosen before page
  // 2 was asked and appears in none of them.
  expect(school.asked(OF_TEACHER).map(({ fields }) => [fields.pages, fields.subject_id])).toEqual([
    ['1', ''],
    ['1', String(science!.subject_id)],
    ['2', String(science!.subject_id)],
  ]);

  // An answer that comes after the one to a newer question has nothing left to say.
  const answer = school.hold(OF_TEACHER);
  // The subject is looked for in the body that was posted, which tells the held English answer
  // from the Science answer that overtakes it.
  const late = page.waitForResponse((response) =>
    (response.request().postData() ?? '').includes(`subject_id=${english!.subject_id}`),
  );
  await client.openFilter();
  // English is still chosen in the sheet from before, so this Apply sends the question whose
  // answer is held.
  await client.press('Apply');
  await client.openFilter();
  await choose(client, 'Science');
  await client.press('Apply');
  await expect(item(client, 'Science 1')).toBeInViewport();
  answer();
  await late;
  // The late answer has arrived by now; the pause gives the page time to draw it, should it
  // wrongly do so.
  await page.waitForTimeout(300);
  await expect(item(client, 'Science 1')).toBeInViewport();
  await expect(item(client, 'English 1')).toHaveCount(0);
});

test('who applies a filter by keyboard while it still slides up leaves the list in its place', async ({
  client,
  page,
}) => {
  await openAsTeacher(client);
  const filter = page.getByRole('button', { name: /^FILTER/ });
  const { y } = (await filter.boundingBox())!;
  // While the page's clock stands still the slide can't end between the two key presses. The pause
  // has to lie ahead of the page's present time, hence the added second.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await filter.press('Enter');
  // Playwright focuses the button before it presses the key, and a browser may scroll to what gets
  // the focus. Had it done so for a button still below the window, the filter would not be back at
  // its old height.
  await page.getByRole('button', { name: 'Apply' }).press('Enter');
  await client.wait(2000);
  expect((await filter.boundingBox())!.y).toBeCloseTo(y);
});

test('a choice that is taken back takes along the list below it that didn’t come', async ({ client, page, school }) => {
  await openAsTeacher(client);
  await client.openFilter();
  // The batches are asked for once a class is chosen, so the last of the three chips meets this
  // failure.
  school.next('api/common/getBatchWithinClass', { status: 500 });
  await choose(client, 'Middle School', 'Morning', 'Class 7');
  const retry = page.getByRole('button', { name: 'Retry', exact: true });
  await expect(retry).toBeVisible();
  await client.press('Clear All');
  await expect(retry).toHaveCount(0);
});

test('who has seen an item is told whenever the server says it', async ({ client, page, school }) => {
  const [first] = give(school, 'English', 2);
  // The id is sent as a string, and the count must still find its row. Only the first of the two
  // rows is counted, so the other stays at 0.
  const answer = school.hold('api/homework/notificationCount', {
    reply: { success: 1, data: [{ id: String(first!.id), count: 1540, tempArr: [] }] },
  });
  await openAsTeacher(client);
  await expect(page.getByRole('button', { name: 'Viewed by 0', exact: true })).toHaveCount(2);
  answer();
  // The name read aloud keeps the full 1540, while the face of the button shortens it to 1.5K.
  await expect(page.getByRole('button', { name: 'Viewed by 1540', exact: true })).toContainText('1.5K');
  await expect(page.getByRole('button', { name: 'Viewed by 0', exact: true })).toHaveCount(1);
  // A button within a button is not valid HTML, so the count must stand beside the button of its
  // row and not inside it.
  await expect(page.getByRole('button').getByRole('button')).toHaveCount(0);
});

test('a slow list leaves its filter within reach; a refusal is told to those who still wait for it', async ({
  client,
  page,
  school,
}) => {
  give(school, 'English', 1, 'Notes');
  const list = 'api/notes';
  const refuse = school.hold(list, { refuse: 'The books are closed' });
  await client.signIn('principal');
  await client.press('Academic');
  await client.press('Notes');
  await client.openFilter();
  await choose(client, 'Middle School');
  // Middle School is chosen and cleared without Apply, so the held request is still the one the
  // list waits for, and its refusal has to be told.
  await client.press('Clear All');
  refuse();
  await client.read('The books are closed');
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Retry' })).toBeAttached();

  const late = [school.hold(list, { refuse: 'Nobody asks for this any more' })];
  // The first Apply takes the held refusal; the second asks anew and is answered. Opening the
  // filter after each one brings the Apply button back for the next press.
  for (const _ of ['refused', 'answered']) {
    await client.press('Apply');
    await client.openFilter();
  }
  await expect(item(client, 'English 1')).toBeAttached();
  late.push(school.hold(list, { refuse: 'Nobody is here any more' }));
  await client.press('Apply');
  // Four requests: the one refused at first, the two of the loop and the last Apply. The last must
  // have gone out before Back is pressed, or there would be no answer left to come late.
  await expect.poll(() => school.asked(list).length).toBe(4);
  await client.press('Back');
  // One refusal belongs to a question that was replaced, the other to a list that was left.
  // Neither may raise a dialog.
  for (const answer of late) answer();
  await page.waitForTimeout(500);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('two thousand items pass by, each once, on few elements', async ({ client, page, school }) => {
  const MANY = 2000;
  give(school, 'English', MANY);
  await openAsStudent(client);
  await expect(item(client, 'English 1')).toBeVisible();
  const { doubled, elements, atFirst } = await page.evaluate(async (many) => {
    const count = () => document.querySelectorAll('*').length;
    // The list is taken to be the last div in the document that scrolls by itself and has more in
    // it than fits.
    const list = [...document.querySelectorAll('div')].findLast(
      (one) => one.scrollHeight > one.clientHeight && getComputedStyle(one).overflowY === 'auto',
    )!;
    const onShow = () => {
      const { top, bottom } = list.getBoundingClientRect();
      return [...list.querySelectorAll('div')].flatMap((one) => {
        const place = one.getBoundingClientRect();
        // Only elements without children count, or a title would be found again in each div around
        // it.
        const number = one.childElementCount ? null : /^English (\d+)$/.exec(one.textContent!);
        return number && place.top < bottom && place.bottom > top ? [Number(number[1])] : [];
      });
    };
    const atFirst = count();
    let elements = atFirst;
    let doubled = 0;
    for (let seen = 0; seen < many; ) {
      const now = onShow();
      // Numbers on show twice at the same moment add up: 4, 5, 5 gives 3 - 2 = 1.
      doubled += now.length - new Set(now).size;
      elements = Math.max(elements, count());
      // Onwards only from the next one: the list may still have to draw it, or to ask for its page.
      while (now.includes(seen + 1)) seen += 1;
      // It scrolls on only when the highest row on show has been seen in turn. With seen at 10,
      // rows 9 and 10 move the list; rows 12 and 13 without 11 neither count nor scroll, so a row
      // left out ends in a timeout. An empty view gives -Infinity and simply waits. Steps of 0.7
      // of the height overlap, so that no row is jumped.
      if (Math.max(...now) === seen) list.scrollTop += list.clientHeight * 0.7;
      // One look per frame gives the page the chance to draw before the next.
      await new Promise((done) => requestAnimationFrame(done));
    }
    return { doubled, elements, atFirst };
  }, MANY);
  expect(doubled).toBe(0);
  // Rows that have passed must leave the document again, or two thousand of them would far outgrow
  // twice the first count.
  expect(elements).toBeLessThan(atFirst * 2);
  // 2000 rows at ten a page make 200 requests.
  expect(school.asked(OF_STUDENT)).toHaveLength(MANY / 10);
});
