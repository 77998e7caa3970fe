/*
 * Follows the photo gallery from making an album and filling it to looking at it as a parent or
 * student, along with refusals, missing rights and a lost connection. Most tests prepare an answer
 * with school.next, act through client, and then look at the page. What was really sent is read
 * back through school.asked, which lists the requests to one address in the order they came.
 */
import { expect, picture, test } from './client';

const albums = 'api/gallerycategory/FetchAllCategoryFromInstituteID/';
const photos = 'api/gallery/ViewGallryByAll';
const upload = 'api/gallery/UploadGallery';

test('a teacher makes an album and fills it, and a parent looks at the photographs', async ({
  client,
  page,
  school,
}) => {
  await client.signIn('teacher');
  await client.press('Image Gallery');
  await client.press('SUBMIT');
  await client.read('Please select Category');
  await page.getByRole('radio', { name: 'New Category' }).click();
  await client.press('Add Category');
  await client.read('Insert Category Title');
  await page.getByPlaceholder('Add Category').fill('Rowing & more');
  // The refusal is spent on one request, so the second press, with the same title still in the
  // field, goes through.
  school.next('api/gallerycategory/addCategory', { refuse: 'There are enough albums' });
  await client.press('Add Category');
  await client.read('There are enough albums');
  await client.press('Add Category');
  await client.read('Cateogry Successfully Added');

  await page.getByRole('radio', { name: 'Select Category' }).click();
  await client.choose({ 'Select Category': 'Rowing & more' });
  await client.press('SUBMIT');
  await client.read('Please select Photos');
  const tiles = page.getByRole('button', { name: /^Remove/ });

  await client.attach(
    'Gallery',
    [1, 2, 3].map((n) => picture(`${n}.png`)),
  );
  await expect(tiles).toHaveCount(3);
  // A second pick from the gallery adds to the first, three and two making five.
  await client.attach(
    'Gallery',
    [4, 5].map((n) => picture(`${n}.png`)),
  );
  await expect(tiles).toHaveCount(5);
  // One of the five tiles is taken away. The refused upload must leave the other four in place, so
  // that a second press sends them without picking again; only success clears them.
  await tiles.nth(1).click();
  school.next(upload, { refuse: 'The album is full' });
  await client.press('SUBMIT');
  await client.read('The album is full');
  await expect(tiles).toHaveCount(4);
  await client.press('SUBMIT');
  await client.read('Images Successfully Uploaded');
  await expect(tiles).toHaveCount(0);
  // The first request is the refused one, so it is skipped and the accepted one is examined.
  const [, { fields, files, headers }] = school.asked(upload) as any;
  const album = school.world.items.gallery!.find((one) => one.category_title === 'Rowing & more');
  // Comparing the entries as a list checks the order of the fields as well as their values.
  expect(Object.entries(fields)).toEqual([
    ['category_id', String(album.id)],
    ['uploadpath', 'gallery'],
    ['institute_id', String(album.institute_id)],
  ]);
  expect(files).toHaveLength(4);
  expect(files).toMatchObject(Array(4).fill({ field: 'multi_img', name: 'image.jpg', type: 'image/jpg' }));
  expect(headers.request_from).toBeUndefined();

  await client.signIn('parent');
  await client.press('Image Gallery');
  await client.press('Rowing & more');
  const shown = page.getByRole('button', { name: /image\.jpg$/ });
  await expect(shown).toHaveCount(4);
  await shown.nth(3).click();
  expect((await client.scene()).name).toBe('imageview');
  await expect(page.getByRole('img', { name: /image\.jpg$/ }).first()).toBeVisible();
});

test('an album shows each upload in lines of its own, and all its pages', async ({ client, page, school }) => {
  const address = (name: string) => `${school.url}resize/200x200/gallery/${name}.png`;
  const row = (name: string, many: number) => ({
    multi_img: Array.from({ length: many }, (_, at) => address(`${name}${at}`)),
  });
  const pages = (data: object[]) => ({ reply: { success: 1, data, pagination: { pageCount: 2 } } });
  // The first page gives four photographs of a, nothing for the row whose list is null, and b0
  // alone from the row that starts with null. The second page adds seven of c, twelve in all.
  school.next(photos, pages([row('a', 4), { multi_img: null }, { multi_img: [null, address('b0')] }]));
  school.next(photos, pages([row('c', 7)]));
  await client.signIn('student');
  await client.press('Image Gallery');
  await client.press('Summer feast');
  const shown = page.getByRole('button', { name: /^[abc]\d\.png$/ });
  await expect(shown).toHaveCount(12);
  const lines = await shown.evaluateAll((cells) => cells.map((cell) => Math.round(cell.getBoundingClientRect().top)));
  const heights = [...new Set(lines)];
  expect(lines.map((top) => heights.indexOf(top))).toEqual([0, 0, 0, 1, 2, 3, 3, 3, 4, 4, 4, 5]);
  expect(school.asked(photos).map(({ fields }) => fields.pages)).toEqual(['1', '2']);
});

test('an empty album says so; a refusal is told and leads back', async ({ client, page, school }) => {
  await client.signIn('student');
  await client.press('Image Gallery');
  await client.press('Class trip to the sea');
  await expect(page.getByText('No Record Found')).toBeVisible();
  await client.press('Back');
  // Each refusal has to lead back to the scene the reader came from: from the album to the list of
  // albums, and from the list to the dashboard.
  school.next(photos, { refuse: 'This album is closed' });
  await client.press('Sports day');
  await client.read('This album is closed');
  await expect.poll(async () => (await client.scene()).name).toBe('imgstudent');
  await client.press('Back');
  school.next(albums, { refuse: 'The gallery is closed' });
  await client.press('Image Gallery');
  await client.read('The gallery is closed');
  await expect.poll(async () => (await client.scene()).name).toBe('Dash');
});

test('who may only look finds the albums under the second tab, and a lost connection is told', async ({
  client,
  page,
  school,
}) => {
  // The answer grants showing only, so the first tab must offer neither the field nor the choice
  // between a new and an existing category.
  school.next('api/users/getOneAssignPermissionsOfSpecificModule', {
    reply: { success: 1, permissionsArray: ['PHOTO_GALLARY_Show'] },
  });
  await client.signIn('teacher');
  await client.press('Image Gallery');
  await expect(page.getByPlaceholder('Select Category')).toHaveCount(0);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await page.getByRole('tab', { name: 'VIEW' }).click();
  await expect(page.getByRole('button', { name: 'Sports day' })).toBeVisible();
  // The connection goes, returns and goes again at once. Once the message has been read, no second
  // one may be left standing.
  for (const offline of [true, false, true]) await page.context().setOffline(offline);
  await client.read('Network Connection Error');
  await expect(client.alert('Network Connection Error')).toHaveCount(0);
});
