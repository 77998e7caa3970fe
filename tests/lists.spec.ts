import type { School } from '../school/server';
import { type Client, expect, test } from './client';

const OF_TEACHER = 'api/homework/TeacherViewHomework';
const OF_STUDENT = 'api/homework';

/** Homework that the first teacher has given to the first class: "English 1", "English 2" and so on. */
function give({ world }: School, subject: string, many: number) {
  const EmployeeRef = world.employees[0]!;
  const { class_id, section_id, institute_id } = world.students[0]!;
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
  world.items.Homework = [...(world.items.Homework ?? []), ...items];
  return items;
}

const item = ({ page }: Client, title: string) => page.getByText(title, { exact: true });

async function openAsStudent(client: Client) {
  await client.signIn('student');
  await client.press('Homework');
}

async function openAsTeacher(client: Client) {
  await client.signIn('teacher');
  await client.press('Homework');
  await client.page.getByRole('tab', { name: 'View' }).click();
  await client.wait(1000);
}

async function choose({ page }: Client, ...chips: string[]) {
  for (const name of chips) await page.getByRole('radio', { name, exact: true }).click();
}

/** Turns the wheel over the list, above where a sheet may still be closing. */
async function scroll({ page }: Client, by: number) {
  await page.mouse.move(200, 140);
  await page.mouse.wheel(0, by);
}

test('pages follow until a tall window is full, and no further', async ({ client, page, school }) => {
  await page.setViewportSize({ width: 820, height: 2400 });
  give(school, 'English', 60);
  await openAsStudent(client);
  await expect(item(client, 'English 11')).toBeVisible();
  await page.waitForTimeout(500);
  const asked = school.asked(OF_STUDENT).map(({ fields }) => fields.pagination.pages);
  expect(asked).toEqual([1, 2, 3, 4, 5, 6].slice(0, asked.length));
  expect(asked.length).toBeLessThan(5);
});

test('a page that failed is asked again when the end is reached again', async ({ client, school }) => {
  give(school, 'English', 15);
  await openAsStudent(client);
  await expect(item(client, 'English 1')).toBeVisible();
  school.next(OF_STUDENT, { status: 500 });
  await scroll(client, 9000);
  await expect.poll(() => school.asked(OF_STUDENT).length).toBe(2);
  await expect(item(client, 'English 10')).toBeVisible();
  await scroll(client, -600);
  await scroll(client, 9000);
  await expect(item(client, 'English 11')).toBeVisible();
  expect(school.asked(OF_STUDENT).map(({ fields }) => fields.pagination.pages)).toEqual([1, 2, 2]);
});

test('the filter that was applied shapes every page, a choice not yet applied none', async ({
  client,
  page,
  school,
}) => {
  const [english] = give(school, 'English', 15);
  const [science] = give(school, 'Science', 15);
  await openAsTeacher(client);
  await client.press(/^FILTER/);
  await choose(client, 'Middle School', 'Morning', 'Class 7', 'A', 'Science');
  await client.press('Apply');
  await expect(item(client, 'Science 1')).toBeVisible();

  await client.press(/^FILTER/);
  await choose(client, 'English');
  await client.press(/^FILTER/);
  await scroll(client, 9000);
  await expect(item(client, 'Science 11')).toBeVisible();
  expect(school.asked(OF_TEACHER).map(({ fields }) => [fields.pages, fields.subject_id])).toEqual([
    ['1', ''],
    ['1', String(science!.subject_id)],
    ['2', String(science!.subject_id)],
  ]);

  // An answer that comes after the one to a newer question has nothing left to say.
  school.next(OF_TEACHER, { wait: 3000 });
  const late = page.waitForResponse((response) =>
    (response.request().postData() ?? '').includes(`subject_id=${english!.subject_id}`),
  );
  await client.press(/^FILTER/);
  await client.press('Apply');
  await client.press(/^FILTER/);
  await choose(client, 'Science');
  await client.press('Apply');
  await expect(item(client, 'Science 1')).toBeInViewport();
  await late;
  await page.waitForTimeout(300);
  await expect(item(client, 'Science 1')).toBeInViewport();
  await expect(item(client, 'English 1')).toHaveCount(0);
});

test('who has seen an item is told whenever the server says it', async ({ client, page, school }) => {
  const [first] = give(school, 'English', 2);
  school.next('api/homework/notificationCount', {
    wait: 2500,
    reply: { success: 1, data: [{ id: String(first!.id), count: 1540, tempArr: [] }] },
  });
  await openAsTeacher(client);
  await expect(page.getByRole('button', { name: 'Viewed by 0', exact: true })).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'Viewed by 1540', exact: true })).toContainText('1.5K');
  await expect(page.getByRole('button', { name: 'Viewed by 0', exact: true })).toHaveCount(1);
});

test('a refused list shows no rows and can be asked again', async ({ client, page, school }) => {
  give(school, 'English', 1);
  school.next('api/homework', { refuse: 'The books are closed' });
  await client.signIn('principal');
  await client.press('Academic');
  await client.press('Class & Homework');
  await page.getByRole('tab', { name: 'Homework' }).click();
  await client.wait(1000);
  await client.read('The books are closed');
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  await expect(item(client, 'English 1')).toHaveCount(0);
  await client.press(/^FILTER/);
  await client.press('Apply');
  await expect(item(client, 'English 1')).toBeVisible();
});

test('two thousand items pass by, each once, on few elements', async ({ client, page, school }) => {
  test.slow();
  const MANY = 2000;
  give(school, 'English', MANY);
  await openAsStudent(client);
  await expect(item(client, 'English 1')).toBeVisible();
  const { titles, doubled, elements, atFirst } = await page.evaluate(async (many) => {
    const count = () => document.querySelectorAll('*').length;
    const list = [...document.querySelectorAll('div')].findLast(
      (one) => one.scrollHeight > one.clientHeight && getComputedStyle(one).overflowY === 'auto',
    )!;
    const onShow = () => {
      const { top, bottom } = list.getBoundingClientRect();
      return [...list.querySelectorAll('div')].flatMap((one) => {
        const place = one.getBoundingClientRect();
        const title = !one.childElementCount && /^English \d+$/.exec(one.textContent!)?.[0];
        return title && place.top < bottom && place.bottom > top ? [title] : [];
      });
    };
    const titles = new Set<string>();
    const atFirst = count();
    let elements = atFirst;
    let doubled = 0;
    for (const end = Date.now() + 60_000; titles.size < many && Date.now() < end; ) {
      const now = onShow();
      doubled += now.length - new Set(now).size;
      for (const title of now) titles.add(title);
      elements = Math.max(elements, count());
      list.scrollTop += list.clientHeight * 0.7;
      await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
    }
    return { titles: titles.size, doubled, elements, atFirst };
  }, MANY);
  expect([titles, doubled]).toEqual([MANY, 0]);
  expect(elements).toBeLessThan(atFirst * 2);
  expect(school.asked(OF_STUDENT)).toHaveLength(MANY / 10);
});
