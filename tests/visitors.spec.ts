/*
 * Follows visitors through the browser from their entry at the gate to their leaving, deletion and
 * report, and compares the requests recorded by `school` with what was typed. Prepared replies are
 * used up in the order in which they were lined up, so `school.next` stands before the press or
 * opening it is meant for. One moment appears in three forms: `2026-12-22T14:06` in the field,
 * `2026-12-22 02:06 PM` in the request and `22-12-2026 02:06 PM` on the screen. The last test
 * checks the reading of such times without a browser.
 */
import { timeSent, timeText } from '../src/frontdesk/times';
import { type Client, expect, picture, test } from './client';

const ADD = 'api/visitorlisting/add';

/**
 * The order is that in which the form asks for its fields. An empty text stands for a field that
 * may stay empty.
 */
const texts = {
  'Visitor Name': 'Greta Lund & Son',
  'Visitor Address': '3 Mill Road',
  'Visitor Mobile Number': '555-1',
  'Vehicle Number': '',
  Reason: 'Picks up a parcel',
  'Person to Meet': '',
};

async function open(client: Client, username = 'security') {
  await client.signIn(username);
  await client.press('Gate Security');
  await client.press('Visitors');
}

test('a visitor is entered with a photo, gets a pass, and leaves', async ({ client, page, school }) => {
  await open(client);
  // The clock is set before the form is opened, because the moment of opening is the earliest
  // arrival that the form accepts.
  await page.clock.setSystemTime('2026-12-22T14:05:30');
  await page.getByRole('tab', { name: 'Add Visitor' }).click();
  await client.press('SUBMIT');
  await client.read('Select Purpose');
  await client.choose({ 'Select Purpose': 'Delivery', 'Select Visitor Type': 'Supplier' });
  // Each round submits before it fills its field, so the message has to name just that field. For
  // one that may stay empty, the message is about a later field and is simply closed: at `Vehicle
  // Number` it is the reason that is missing.
  for (const [field, text] of Object.entries(texts)) {
    await client.press('SUBMIT');
    if (text) await client.read(`Please Enter ${field}`);
    else await client.press('OK');
    await page.getByRole('textbox', { name: field, exact: true }).fill(text);
  }
  await client.press('SUBMIT');
  await client.read('Please Select In Time');
  const arrival = page.getByLabel('In Time');
  await arrival.fill('2026-12-22T14:04'); // too early: the form was opened later
  await arrival.blur();
  // 14:04 lies before the opening at 14:05:30, so the field goes to 02:05 PM instead.
  await expect(page.getByText('2026-12-22 02:05 PM')).toBeVisible();
  await arrival.fill('2026-12-22T14:06');
  await client.attach('Gallery', [picture('face.png')]);
  // The refusal holds for one request. The second SUBMIT without any typing shows that the form
  // has kept everything.
  school.next(ADD, { refuse: 'The gate is closed' });
  await client.press('SUBMIT');
  await client.read('The gate is closed');
  await client.press('SUBMIT');
  await expect(page.getByText('Greta Lund & Son')).toBeVisible();
  await client.pause();
  // The first request is the refused one and is skipped.
  const [, sent] = school.asked(ADD);
  expect(Object.entries(sent!.fields)).toEqual(
    Object.entries({
      institute_id: '1',
      purpose_id: '2',
      visitor_type_id: '2',
      visitor_name: texts['Visitor Name'],
      visitor_address: texts['Visitor Address'],
      visitor_mobile_no: '555-1',
      visitor_reason: texts.Reason,
      visitor_meeting: '',
      in_time: '2026-12-22 02:06 PM',
      out_time: '',
      visitor_vehicle_no: '',
      uploadpath: 'visitor_images',
      academic_year_id: '2601',
    }),
  );
  // The picture was chosen as `face.png` but arrives under the client's own name for it.
  expect(sent!.files.map(({ field, name }) => [field, name])).toEqual([['profile_image', 'photo.jpg']]);

  // What was typed shows on the pass as it was typed.
  await page.getByRole('button', { name: 'View More' }).first().click();
  const pass = page.frameLocator('iframe[title="Visitor ID"]');
  await expect(pass.getByText('Greta Lund & Son')).toBeVisible();
  await client.choose({ Portrait: 'Landscape' });
  await client.press('Print');
  await expect(page.getByRole('button', { name: 'Print Document' })).toBeVisible();
  await client.press('Back');
  await client.press('Back');

  // The entry has to come before its leaving can be noted.
  const entry = school.world.items.visitors![0];
  const { id } = entry;
  // The first loading fails and `Retry` gets the second reply. That one names a purpose that isn't
  // in the list, shown as `-`, and a leaving time of zeros, which means that the visitor is still
  // there.
  school.next(`api/visitorlisting/${id}`, { status: 500 });
  school.next(`api/visitorlisting/${id}`, {
    reply: { success: '1', data: { ...entry, purpose_id: 99, out_time: '0000-00-00 00:00:00' } },
  });
  await page.getByRole('button', { name: 'Edit' }).first().click();
  await client.press('Retry');
  await expect(page.getByText('In Time : 22-12-2026 02:06 PM')).toBeVisible();
  await expect(page.getByRole('combobox', { name: 'Select Purpose' })).toHaveText('-'); // it was deleted since
  await client.press('Update Now');
  await client.read('Please Select Out Time');
  await page.getByLabel('Out Time').fill('2026-12-22T15:00');
  await client.press('Update Now');
  await expect(page.getByText('22-12-2026 03:00 PM')).toBeVisible();
  // Loading the entry uses the same path, so the update is taken from the end of the list and its
  // method is checked.
  const update = school.asked(`api/visitorlisting/${id}`).at(-1)!;
  expect(update.method).toBe('PUT');
  expect(update.fields).toMatchObject({ in_time: '2026-12-22 02:06 PM', out_time: '2026-12-22 03:00 PM' });
  expect(update.fields.profile_image_old).toMatch(/photo.jpg$/);
  await client.press('Back');
  await expect(page.getByRole('button', { name: 'Visitor Report' })).toBeVisible();
});

test('after an edit the way back leads to the tile by which somebody came', async ({ client, page }) => {
  await client.signIn('admin');
  await client.press('Front Desk');
  await client.press('Visitors');
  await page.getByRole('button', { name: 'Edit' }).first().click();
  await page.getByLabel('Out Time').fill('2099-12-22T15:00');
  await client.press('Update Now');
  await expect(page.getByText('22-12-2099 03:00 PM')).toBeVisible();
  // If saving left the form or a second list behind, the first step back would not arrive at the
  // button `Visitor Report`, nor the second at `Transport`.
  await client.press('Back');
  await expect(page.getByRole('button', { name: 'Visitor Report' })).toBeVisible();
  await client.press('Back');
  await expect(page.getByRole('button', { name: 'Transport' })).toBeVisible();
});

test('who looks at the time at which somebody left doesn’t change it', async ({ client, page, school }) => {
  await open(client);
  await page.getByRole('button', { name: 'Edit' }).nth(1).click();
  const left = page.getByLabel('Out Time');
  await left.focus();
  // The field is entered and left without typing. The time it shows meanwhile must be the one that
  // is sent, not the present one.
  const time = await left.inputValue();
  await left.blur();
  await client.press('Update Now');
  await expect(page.getByRole('button', { name: 'Edit' }).first()).toBeVisible();
  const { id } = school.world.items.visitors![1];
  expect(school.asked(`api/visitorlisting/${id}`).at(-1)!.fields.out_time).toBe(timeSent(time));
});

test('a visitor is deleted once that is confirmed; after the last one the list is empty', async ({
  client,
  page,
  school,
}) => {
  await open(client, 'principal');
  await expect(page.getByText('Paul Mensah').first()).toBeVisible();
  // One entry is left on the server, but the page learns of it only by pulling. Waiting for the
  // other name to vanish makes sure that `Delete` means the remaining entry.
  school.world.items.visitors!.splice(1);
  await client.pull();
  await expect(page.getByText('Paul Mensah')).toHaveCount(0);
  await client.press('Delete');
  // `No` must keep the entry, or the next press would find nothing to delete.
  await client.press('No');
  await client.press('Delete');
  await client.press('Yes');
  await expect(page.getByText('No Record Found')).toBeVisible();
});

test('the report keeps its dates until it is asked anew', async ({ client, page, school }) => {
  const path = 'api/visitorlisting/visitreport';
  const row = (at: number) => ({ id: at, visitor_name: `guest ${at}`, visitor_address: 'Quay' });
  // The page count of 2 is what makes the client ask for more when the list is scrolled to its
  // end.
  const reply = { success: 1, data: Array.from({ length: 10 }, (_, at) => row(at)), pagination: { pageCount: 2 } };
  await client.signIn('security');
  await client.press('Gate Security');
  await client.press('Visitor Report');
  await page.getByLabel('From Date').fill('2026-03-01');
  school.next(path, { reply });
  school.next(path, { reply: { success: 1, data: [row(10)], pagination: { pageCount: 2 } } });
  await client.press('SUBMIT');
  await expect(page.getByText('Guest 0')).toBeVisible();
  // The date is changed without SUBMIT. The second page must still be asked for with `2026-03-01`,
  // or the list would mix rows of two periods.
  await page.getByLabel('From Date').fill('2026-04-01');
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await page.getByText('Guest 0').hover();
  await page.mouse.wheel(0, 9000);
  await expect(page.getByText('Guest 10')).toBeAttached();
  expect(school.asked(path).map(({ fields }) => [fields.pages, fields.start_date])).toEqual([
    ['1', '2026-03-01'],
    ['2', '2026-03-01'],
  ]);

  // A refusal is no empty list, and costs the rows of the same dates nothing.
  school.next(path, { refuse: 'The gate is closed' });
  await client.press('SUBMIT');
  await client.read('The gate is closed');
  await expect(page.getByText('No Record Found')).toHaveCount(0);
  school.next(path, { reply });
  await client.press('Retry');
  await expect(page.getByText('Guest 0')).toBeVisible();
  school.next(path, { refuse: 'The gate is closed' });
  // The date goes to May and back to April, the month of the rows on show. The question is thus
  // the same as before, and its refusal must leave the rows standing.
  for (const date of ['2026-05-01', '2026-04-01']) await page.getByLabel('From Date').fill(date);
  await client.press('SUBMIT');
  await client.read('The gate is closed');
  await expect(page.getByText('Guest 0')).toBeVisible();
});

test('a time is read as it was sent and as an instant', () => {
  // The instant is made from local parts, with 2 for March, so 02:05 PM is expected in whatever
  // time zone the test runs.
  const instant = new Date(2024, 2, 5, 14, 5).toISOString();
  const none = '0000-00-00 00:00:00';
  // Five minutes past midnight stays `12:05 AM`. An empty text, null and a date of zeros all count
  // as no time and give undefined.
  expect(['2024-03-05 02:05 PM', '2024-03-05 12:05 AM', instant, '', null, none].map(timeText)).toEqual([
    '05-03-2024 02:05 PM',
    '05-03-2024 12:05 AM',
    '05-03-2024 02:05 PM',
    undefined,
    undefined,
    undefined,
  ]);
});
