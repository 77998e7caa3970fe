/*
 * Fills in the transport forms and checks what they ask for, send and list. The entries of SISTERS
 * drive one shared test: each missing thing is met by pressing SUBMIT, reading its alert and
 * answering it, and only then is the form sent, once refused and once accepted. Two more tests
 * cover a driver who arrives late or not at all, and a destination with several stops. school.hold
 * keeps a reply back until the function it returns is called, which lets a test act while a
 * request is open.
 */
import { type Client, expect, picture, test } from './client';

/**
 * In the order in which the form misses them. The position is also the value entered, so the bus
 * code is sent as 1 and the contact person as 5, which would show a mix-up of fields.
 */
const VEHICLE = [
  'Vehicle Number',
  'Bus Code',
  'RTO Register Code',
  'Number of Seats',
  'Maximum Allowed',
  'Contact Person',
];

/**
 * One form with its course. asks must follow the order of the form's own checks, and sent the
 * order of the fields in the body. Ids that the test cannot know stand in sent as matchers. listed
 * is tried on the page's text without line breaks, so it may span several lines of a card.
 */
interface Sister {
  menu: string;
  path: string;
  /** What is asked for, one after the other, each with how it is answered. */
  asks: [alert: string, answer: (client: Client) => Promise<unknown>][];
  sent: object;
  saved: string;
  listed: RegExp;
}

/**
 * Returns a step that waits for its client, so the table below can be built before a test has one.
 */
const write =
  (field: string, text: string) =>
  ({ page }: Client) =>
    page.getByRole('textbox', { name: field, exact: true }).first().fill(text);
const choose = (picker: string, row: string) => (client: Client) => client.choose({ [picker]: row });
const day =
  (field: string, date: string) =>
  ({ page }: Client) =>
    page.getByLabel(field).fill(date);

/**
 * Some values differ from what is entered: an eleven-digit phone number is cut to ten, and the
 * route's driver_name and mono come with the chosen vehicle. In the vehicle's body the contract
 * fields left open go out as the text null, but vehicledescription as an empty one.
 */
const SISTERS: Sister[] = [
  {
    menu: 'Vehicle',
    path: 'api/transportation/vehicle/add',
    asks: [
      ...VEHICLE.map((field, at): Sister['asks'][number] => [
        field.startsWith('RTO') ? `Select ${field}` : `Insert ${field}`,
        write(field, `${at}`),
      ]),
      ['Select Insurance Renewal Date', day('Insurance Renewal Date', '2020-02-01')],
      ['Select Vehicle Type', choose('Vehicle Type', 'Contract')],
      [
        'Select Fuel Type',
        async (client) => {
          // The step before chose Contract, so the email is filled in before the type changes. It
          // is still sent with Battery.
          await write('Email', 'bus@hire.example')(client);
          await client.choose({ 'Vehicle Type': 'Battery', 'Fuel Type': 'Diesel' });
          await client.press('Choose File');
          // Waiting starts before the click, or the chooser could open unnoticed.
          const chooser = client.page.waitForEvent('filechooser');
          await client.page.getByRole('menuitem', { name: 'Gallery' }).click();
          await (await chooser).setFiles([picture('papers.png')]);
        },
      ],
    ],
    sent: {
      uploadpath: 'vehicle_attachment',
      bus_code: '1',
      vehicle_no: '0',
      rto_register_no: '2',
      no_seats: '3',
      maximum_allowed: '4',
      vehicle_type: 'Battery',
      fuel_type: 'Diesel',
      contact_person: '5',
      insurance_renewal_date: '2020-02-01',
      vehicledescription: '',
      contractname: 'null',
      contractemail: 'bus@hire.example',
      contractmobileno: 'null',
      attachments_old: 'null',
      academic_year_id: '2601',
      institute_id: '1',
    },
    saved: 'Vehicle Added Successfully',
    listed: /Insurance Renewal Date:01-02-2020/,
  },
  {
    menu: 'Driver',
    path: 'api/transportation/driver/add',
    asks: [
      ['Select Vehicle Number', choose('Vehicle Number', 'VM 202')],
      ['Select Date of Birth', day('Date of Birth', '1980-05-04')],
      ['Insert Driver Name', write('Driver Name', 'Ada Lund')],
      ['Insert Present Address', write('Present Address', 'Mill 1')],
      ['Insert Permanent Address', write('Permanent Address', 'Mill 2')],
      ['Insert Phone Number', write('Phone Number', '12345678901')],
      [
        'Insert License Number',
        async (client) => {
          // Here, unlike with the vehicle, what was entered for a contract is dropped on the
          // change to Own Employee: Bo is gone and contractname is empty.
          await client.choose({ DriverType: 'Contract Base' });
          await write('Contract Person Name', 'Bo')(client);
          await client.choose({ DriverType: 'Own Employee' });
          await write('License Number', '77')(client);
        },
      ],
    ],
    sent: {
      name: 'Ada Lund',
      present_address: 'Mill 1',
      permanent_address: 'Mill 2',
      dob: '1980-05-04',
      phone: '1234567890',
      license_number: '77',
      institute_id: '1',
      academic_year_id: '2601',
      uploadpath: 'license_attachment',
      attachments_old: 'null',
      fileCount: '',
      drivertype: 'Own Employee',
      vehicle_id: expect.stringMatching(/^\d+$/),
      contractname: '',
      contractemail: '',
      contractmobileno: '',
    },
    saved: 'Driver Added Successfully',
    listed: /Ada Lund.*VM 202.*DriverType:Contract/,
  },
  {
    menu: 'Route',
    path: 'api/transportation/route/add',
    asks: [
      ['Select Vehicle Type', choose('Vehicle Number', 'VM 202')],
      ['Select Route Start Place', write('Route Start Place', 'Lime Hill & Co')],
      ['Select Route Stop Place', write('Route Stop Place', 'School')],
    ],
    sent: {
      vehicle_id: expect.stringMatching(/^\d+$/),
      driver_name: 'Viktor Dahl',
      route_start_place: 'Lime Hill & Co',
      route_stop_place: 'School',
      institute_id: '1',
      academic_year_id: '2601',
      mono: '5550101',
    },
    saved: 'Route Added Successfully',
    listed: /VM 202.*Lime Hill & Co/,
  },
];

for (const { menu, path, asks, sent, saved, listed } of SISTERS)
  test(`${menu}: asks for what is missing, is sent whole, listed, and deleted again`, async ({
    client,
    page,
    school,
  }) => {
    await client.signIn('admin');
    await client.press('Transport');
    await client.press(menu);
    for (const [alert, answer] of asks) {
      await client.press('SUBMIT');
      await client.read(alert);
      await answer(client);
    }
    expect(school.asked(path)).toEqual([]);
    // The refusal must leave the form filled, because the next SUBMIT succeeds without a new
    // entry.
    school.next(path, { refuse: 'The yard is full' });
    await client.press('SUBMIT');
    await client.read('The yard is full');
    await client.press('SUBMIT');
    await client.read(saved);
    const { fields, files } = school.asked(path).at(-1)!;
    // Entries are compared as lists, since toEqual on two objects would ignore the order of the
    // fields.
    expect(Object.entries(fields)).toEqual(Object.entries(sent));
    expect(files.map(({ field }) => field)).toEqual(menu === 'Vehicle' ? ['attachments'] : []);

    // The form is empty again, and the list has the newcomer.
    await client.press('SUBMIT');
    await client.read(asks[0]![0]);
    await page.getByRole('tab').last().click();
    const rows = page.getByRole('button', { name: 'Actions' });
    await expect(rows).toHaveCount(4);
    await expect(page.getByText('VM 201').first()).toBeVisible();
    expect((await page.locator('#root').innerText()).replaceAll('\n', '')).toMatch(listed);
    // The newcomer is first among the drivers, and last of four in the other two lists.
    await rows.nth(menu === 'Driver' ? 0 : 3).click();
    await client.press('Delete');
    await client.read(/has been deleted/);
    await expect(rows).toHaveCount(3);
  });

test('a route never takes the driver of the vehicle before', async ({ client, page, school }) => {
  const [details, add] = ['api/transportation/getDriverDetail', 'api/transportation/route/add'];
  await client.signIn('principal');
  await client.press('Transport');
  await expect(page.getByRole('button', { name: /Fee Collection/ })).toHaveCount(0);
  await client.press('Route');
  await write('Route Start Place', 'A')(client);
  await write('Route Stop Place', 'B')(client);
  const failure = school.hold(details, { status: 500 });
  await client.choose({ 'Vehicle Number': 'VM 201' });
  await client.press('SUBMIT'); // it waits for the driver
  failure();
  await client.read('The school is closed');
  school.next(details, { reply: { status: 'error', message: 'Database connection lost' } });
  await client.choose({ 'Vehicle Number': 'VM 201' });
  await client.read('Database connection lost');
  await client.choose({ 'Vehicle Number': 'VM 201' });
  await expect(page.getByText('Driver Name : Rosa Albers')).toBeVisible();
  const answer = school.hold(details, { reply: { success: 1, data: [] } });
  await client.choose({ 'Vehicle Number': 'VM 203' });
  // The old driver goes as soon as another vehicle is chosen, while the answer is still held back.
  await expect(page.getByText('Rosa Albers')).toHaveCount(0);
  await client.press('SUBMIT');
  await expect(page.getByRole('progressbar')).toBeVisible();
  // Shows two things: the new submit waits for the driver, and the one that met the failure was
  // dropped and not sent later.
  expect(school.asked(add)).toEqual([]);
  answer();
  await client.read('Route Added Successfully');
  // An empty answer counts as an answer: the route is saved without a driver, with the text null
  // in both fields.
  expect(school.asked(add)[0]!.fields).toMatchObject({ driver_name: 'null', mono: 'null' });
});

test('a destination has a number of its own and as many stops as are entered, each whole', async ({
  client,
  page,
  school,
}) => {
  const [number, add] = ['api/transportation/getDestinationNo/', 'api/transportation/destination/add'];
  await client.signIn('admin');
  // Set before the form opens, since a stop starts with the current time: 14:05 becomes 02:05 PM.
  await page.clock.setSystemTime('2026-12-22T14:05:00');
  await client.press('Transport');
  await client.press('Destination');
  await client.choose({ 'Select Route': 'Lake Road-School' });
  const points = page.getByRole('textbox', { name: 'Pickup Point' });
  const rates = page.getByRole('textbox', { name: 'Rate' });
  await client.press('+');
  await client.press('+');
  for (const [at, point] of ['Mill', 'Gone', 'Pier'].entries()) {
    await points.nth(at).fill(point);
    await rates.nth(at).fill(`${at}`);
  }
  // Removing the middle stop must leave the others their own values, so Mill keeps its rate of 0.
  // That rate is accepted, while the empty one of Pier is asked for.
  await client.press('Remove Gone');
  await page.getByLabel('Drop Time').last().fill('16:30');
  await rates.last().fill('');
  await client.press('SUBMIT');
  await client.read('Insert rate');
  await rates.last().fill('45');
  school.next(number, { status: 500 });
  await client.press('SUBMIT');
  await client.read('The school is closed');
  expect(school.asked(add)).toEqual([]);
  await client.press('SUBMIT');
  await client.read('Destination add successfully');
  expect(school.asked(add)[0]!.fields).toMatchObject({
    destination_no: 3,
    items: [
      { pickup_drop: 'Mill', start_time: '02:05 PM', stop_time: '02:05 PM', distance: null, rate: '0' },
      { pickup_drop: 'Pier', start_time: '02:05 PM', stop_time: '04:30 PM', distance: null, rate: '45' },
    ],
  });
  await page.getByRole('tab', { name: 'Destinations' }).click();
  await expect(page.getByText('Route : Lake Road-School')).toBeVisible();
  await client.press('Show Route');
  await expect(page.getByText('Pier')).toBeVisible();

  // A destination whose route is gone costs no other.
  school.next('api/transportation/allDestination/getDestinationWithinInstitute', {
    reply: { success: 1, data: [{ id: 1 }, { id: 2, destination_details: [{ pickup_drop: 'Quay' }] }] },
  });
  await client.pull();
  // Both cards are there, even the first, which has neither a route nor stops.
  await expect(page.getByText('Route : -')).toHaveCount(2);
});
