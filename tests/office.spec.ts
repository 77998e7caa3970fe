/*
 * Checks the office side of the client: the institute's lists, students and their photos,
 * admissions, identity cards, the login log and online admission. Most tests sign in as a role,
 * press through the scenes, and then look both at the page and at the fields or files that the
 * school received. Some change school.world or queue a reply first, because the client reads these
 * only when it asks. The pure functions admissionsOf and latestOf are fed small hand-made rows,
 * where odd values are easier to place than in a whole page.
 */
import { admissionsOf } from '../src/administration/students/admissions';
import { latestOf } from '../src/administration/userLog/logins';
import { expect, picture, test } from './client';
import { readCard } from './film';

test('a principal walks through years, streams, classes and sections', async ({ client, page, school }) => {
  const lists = [
    { tile: 'Stream/Department', shown: /Middle SchoolTeaching.*High SchoolNon Teaching/ },
    { tile: 'Designation', shown: /Librarian/ },
    { tile: 'Academic Year', shown: /2024.*InActive.*2025.*2026.*Active/ },
    { tile: 'Financial Year', shown: /2026-04-01.*Status:Active/ },
  ];
  // The phones' JavaScript engine lacks it, too.
  await page.addInitScript(() => Reflect.deleteProperty(Array.prototype, 'toSorted'));
  await client.signIn('principal');
  await client.press('Academic');
  for (const { tile, shown } of lists) {
    await client.press(tile);
    // A dot in a pattern doesn't match a line break, so the breaks are taken out before one
    // pattern can span several rows. Polling gives the list time to arrive.
    await expect.poll(async () => (await page.locator('#root').innerText()).replaceAll('\n', '')).toMatch(shown);
    await client.press('Back');
  }
  const { fields } = school.asked('api/department/getStreamAndDepartmentsWithInstituteWisePrincipal_mobile')[0]!;
  // The ids travel as one string that looks like an array, and the page number is a string too.
  // The students' list below sends its page as a number, so the two can't share an expectation.
  expect(fields).toMatchObject({ pages: '1', department_id: '[12,11]' });

  await client.press('Class & Section');
  await expect(page.getByText('Total Class (4)')).toBeVisible();
  // The step to the parent takes in label and value together; a class without a minimum shows a
  // dash instead of an empty place.
  await expect(page.getByText('Min. Attendance(%)').first().locator('..')).toHaveText('Min. Attendance(%):-');
  await page.getByRole('tab', { name: 'Section' }).click();
  await expect(page.getByText('Semester 1').first()).toBeVisible();
});

test('an institute opens with its address', async ({ client, page }) => {
  await client.signIn('principal');
  await client.press('Institutes');
  await client.press(/Veltmoor International School/);
  await expect(page.getByText('office@veltmoor.example')).toBeVisible();
});

test('a student is found by class, and gets a photo', async ({ client, page, school }) => {
  const path = 'api/admissions/students_mobile';
  await client.signIn('admin');
  await client.press('Students');
  await expect(page.getByText('Total Students (10)')).toBeVisible();
  // toEqual leaves no room for further fields: a key added to the first request breaks this test,
  // even if its value is null.
  expect(school.asked(path)[0]!.fields).toEqual({
    filter: { class_id: '', section_id: '', gender_id: '', shift_id: '' },
    pagination: { pages: 1, pageSize: 10 },
    query: { institute_id: 1, academic_year_id: 2601, users_id: 9002 },
    search: '',
    userRole: 'SCH_ADMIN',
  });
  // The sign that the list is asked anew lies over the first picker, which can be pressed all the same.
  const letGo = school.hold(path);
  await client.press('Search');
  await expect(page.getByLabel('Loading')).toBeVisible();
  // The choices are made while the answer to the first search is still held back. Once it is let
  // go, the second search has to go out with them and find Jonas.
  await client.choose({ 'Select Shift': 'Morning', 'Select Class': 'Class 8' });
  letGo();
  await client.press('Search');
  await expect(page.getByRole('button', { name: 'Jonas Halden', exact: true })).toBeVisible();
  // The first request had no semester_id at all; after a class is chosen it is sent as null.
  expect(school.asked(path).at(-1)!.fields.filter.semester_id).toBeNull();

  const send = async () => {
    await client.press('Photo of Jonas Halden');
    // The wait starts before the click and is awaited after it. Begun later, it could miss the
    // chooser and hang until the timeout.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('menuitem', { name: 'Gallery' }).click();
    await (await chooser).setFiles([picture('face.png')]);
  };
  const upload = 'api/admissions/updateStudentImagefromMobile';
  // The first upload fails and the second goes through, so the photo has to be picked again after
  // a failure. The last request is therefore the one that succeeded.
  school.next(upload, { status: 500 });
  await send();
  await client.read('The school is closed');
  await send();
  await client.read('Images Successfully Uploaded');
  // The file was picked as face.png but goes out under a fixed name, which the school puts behind
  // a number in the address of the photo.
  expect(school.asked(upload).at(-1)!.files).toMatchObject([{ field: 'attachments', name: 'IMG.jpg' }]);
  const photo = page.getByRole('button', { name: 'Photo of Jonas Halden' }).locator('img');
  await expect(photo).toHaveAttribute('src', /userprofile_images\/\d+-IMG.jpg$/);
  await client.press('Jonas Halden');
  await expect(page.getByRole('heading', { name: 'Jonas Halden' })).toBeVisible();
});

test('a new photo leaves the list where it was', async ({ client, page, school }) => {
  const path = 'api/admissions/students_mobile';
  await client.signIn('admin');
  await client.press('Students');
  await client.press('Show More');
  await expect(page.getByText('Total Students (20)')).toBeAttached();
  // A locator is looked up anew at each use. If the upload cut the list back to ten students, this
  // would point to another button, and the checks on its picture and place would fail.
  const last = page.getByRole('button', { name: /^Photo of/ }).last();
  await last.scrollIntoViewIfNeeded();
  await last.click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Gallery' }).click();
  await (await chooser).setFiles([picture('face.png')]);
  await client.read('Images Successfully Uploaded');
  await expect(last.locator('img')).toHaveAttribute('src', /-IMG.jpg$/);
  await expect(last).toBeInViewport();
  await expect(page.getByText('Total Students (20)')).toBeAttached();
  // The latest request for the list is still the one for page 2, so the upload didn't start the
  // list over from page 1.
  expect(school.asked(path).at(-1)!.fields.pagination.pages).toBe(2);
});

test('new students stand beside regular ones, class by class', async ({ client, page, school }) => {
  const students = (...marks: unknown[]) => ({ classdata: marks.map((is_new_student) => ({ is_new_student })) });
  // The number 1 and the string '1' count as new, giving 2 fresh and 1 regular for the first row.
  // Of the four marks in the second, three are regular and one falls under neither. A row without
  // classdata gives zeros instead of throwing.
  expect([students(1, '1', 0), students('0', '', null, 2), {}].map(admissionsOf)).toEqual([
    { fresh: 2, regular: 1 },
    { fresh: 0, regular: 3 },
    { fresh: 0, regular: 0 },
  ]);
  await client.signIn('principal');
  await client.press('Menu');
  await client.press('View More');
  await client.press('Total Students');
  await expect(page.getByRole('img', { name: 'Class 7, New Student 12, Regular Student 18' })).toBeVisible();
  await client.choose({ 'Select Class': 'Class 7', 'Select Section': 'A' });
  await expect(page.getByText('Mira Halden')).toBeVisible();
  await client.press('SUBMIT');
  await expect(page.getByRole('img', { name: /^Class/ })).toHaveCount(1);
  // Class and section were chosen without a stream, and the field is sent empty instead of being
  // left out.
  expect(school.asked('api/admissions/getAdmissionReport').at(-1)!.fields).toMatchObject({ stream_id: '' });
});

test('a teacher makes an identity card, turns it, and prints it', async ({ client, page, school }) => {
  const student = school.world.students[0]!;
  // Devanagari letters make sure that the code on the card carries more than plain ASCII. The
  // number is set before the student is chosen, since the card is made from what the school then
  // answers.
  student.register_number = 'जीआर/१२';
  await client.signIn('teacher');
  await client.press('ID Cards');
  await client.press('Gallery');
  await client.read('Select Student');
  await client.choose({
    'Select Stream/Department': 'Middle School',
    'Select Shift': 'Morning',
    'Select Class': 'Class 7',
    'Select Section': 'A',
    'Select Student': 'Mira Halden Roll No : 1',
  });
  await client.attach('Gallery', [picture('face.png')]);
  const card = page.frameLocator('iframe[title="ID Card"]');
  await expect(card.getByText('Mira Halden')).toBeVisible();
  await expect(card.getByText('behind the old mill & the bridge')).toBeVisible();
  // The code is read back from a screenshot of the card's reverse, so this covers what is really
  // drawn and not merely what was handed to the drawing.
  expect(await readCard(await card.locator('.back img').screenshot())).toBe(student.register_number);
  await client.choose({ Portrait: 'Landscape' });
  await client.press('Print');
  await expect(page.getByRole('button', { name: 'Print Document' })).toBeVisible();
  await client.press('Back');
  await client.press('Back');

  // Without a register number there is nothing to put into the code, and the user is told so.
  // Stream, shift and class are still chosen from before, so section and student are enough here.
  student.register_number = '';
  await client.choose({ 'Select Section': 'A', 'Select Student': 'Mira Halden Roll No : 1' });
  await client.attach('Gallery', [picture('face.png')]);
  await client.read('Cannot create QR code for ID Card, Try Again');
});

test('the log lists logins; signing out names one’s own latest', async ({ client, page }) => {
  // The hour is pasted behind a zero, so this takes single digits only.
  const login = (username: string, hour: number) => ({
    id: hour,
    UsersRef: { username },
    login_time: `2026-03-01T0${hour}:00:00Z`,
    login_string: `${username}${hour}`,
  });
  // The newest row belongs to b, so taking the latest of all would give b3 where a2 is right. The
  // undefined entry must not throw, and a user without rows gets undefined.
  const rows = [login('b', 3), login('a', 1), login('a', 2), undefined];
  expect([latestOf(rows, 'a')?.login_string, latestOf(rows, 'c')]).toEqual(['a2', undefined]);

  await client.signIn('teacher');
  await client.press('User Log');
  await expect(page.getByText('Logout Time').first().locator('..')).toHaveText('Logout Time:-');
  // The value is kept as JSON, which is why the quotes within the login string are escaped. It is
  // polled because it is stored after the log has arrived.
  await expect.poll(() => client.kept('Login_String')).toBe('"teacher \\"0\\""');
});

test('online admission opens from the drawer', async ({ client, page, school }) => {
  await client.signIn('parent');
  await client.press('Menu');
  await client.press('Online Admission');
  const form = page.frameLocator('iframe');
  await expect(form.getByText('Join our school')).toBeVisible();

  // As in a window of its own, it may ask, and hand out a file.
  const question = page.waitForEvent('dialog').then((dialog) => dialog.accept());
  // Both waits are set up before Send is pressed. Playwright dismisses a dialog that nobody
  // listens for, which would answer the form's question with no.
  const download = page.waitForEvent('download');
  await form.getByRole('button', { name: 'Send' }).click();
  await question;
  expect((await download).suggestedFilename()).toBe('Receipt.txt');
  expect(school.asked('admin/onlineadmission/1/2601/new')).toHaveLength(1);
});
