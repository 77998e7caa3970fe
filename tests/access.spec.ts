/*
 * Lists scenes of the client in a table, each with a username and the steps that lead there, and
 * hands it to accessible. A step is a text or pattern to press, or a function that gets the
 * client. Such functions act on the page through Playwright, or first prepare the school behind
 * it: replies go in through school.next and records into school.world. Preparation has to stand
 * before the step that opens the screen in question. Steps that several scenes share are
 * constants, named or spread into their entries.
 */
import { accessible, type Step } from './accessible';
import type { Client } from './client';

/** Something posted, of which nothing but its title is known. */
const posted = async ({ school }: Client) => {
  // The item has an id and a title and nothing else, so a screen that shows it has to do without a
  // date, a text or files. The title is long enough to need more than one line on a narrow screen.
  // The scene 'posted item' finds it by the words "chapter four", so these must stay in it.
  const reply = {
    success: 1,
    data: [{ id: 1, title: 'Read chapter four, and write down what the old man says of the sea' }],
  };
  // One helper serves both kinds of list: students open Homework with it and the principal opens
  // Notes. Both paths get the same reply object.
  for (const path of ['api/homework', 'api/notes']) school.next(path, { reply });
};

/** An assignment with files of three kinds, and what the class has handed in. */
const given = async ({ school }: Client) => {
  // This is the school's own object and no copy: setting items.Submission below changes what the
  // school holds and replaces any list that was there.
  const { world } = school;
  // The same three names are used twice, for the files of the assignment and for those of each
  // submission, so both places have a pdf, a docx and a png to show.
  const files = ['plan.pdf', 'notes.docx', 'map.png'];
  // The id of 1 is the number that the submissions below carry as pageid; change both or neither.
  // The title is what the two scenes press, by /Solar system/. Note that attachment stands beside
  // data, on the reply itself, while attachments belongs to the assignment.
  const reply = { success: 1, data: [{ id: 1, title: 'Solar system', marks: 20, attachments: files }], attachment: '' };
  // A student opens the assignment to hand it in and a teacher to mark it. Both paths get the same
  // reply, so that this one helper does for either scene.
  for (const path of ['api/assignment', 'api/assignment/TeacherViewAssignment']) school.next(path, { reply });
  // slice(1, 9) takes the students at index 1 to 8: eight at most, fewer if the world has fewer,
  // and without the first one. The ending joined to each last name makes every name long, which
  // puts the width of a row to the test. All submissions share one time, given in UTC, so the hour
  // that a screen shows for it can depend on the time zone of the browser.
  world.items.Submission = world.students.slice(1, 9).map(({ id, first_name, last_name }) => ({
    pageid: 1,
    student_id: id,
    student_firstname: first_name,
    student_lastname: `${last_name}-Featherstonehaugh`,
    attachments: files,
    submission_date: '2026-03-04T12:05:00.000Z',
  }));
};

/**
 * Looks for the tab by its role, because the step before it in both scenes is an entry of the menu
 * with the same words.
 */
const summary = ({ page }: Client) => page.getByRole('tab', { name: 'Fee Summary' }).click();
/**
 * Leads to the point just before an exam begins: 'an exam before it starts' ends here, and 'exam
 * paper' goes on with START. The pattern is tied to the beginning of the label only, so what
 * follows the name may vary. first() is needed where the menu has several items, since Playwright
 * refuses to click a locator that matches more than one.
 */
const exam: Step[] = ['Exam', /^Attend Exam: Nature/, ({ page }) => page.getByRole('menuitem').first().click(), 'Yes'];
/**
 * Ends at the open cart with two bananas in it. The number of presses matters: the scenes of
 * payment go on with 'Charge: 16', a label that holds the sum, so another banana or another price
 * means changing it there too. The receipt then fills in 20, enough for 16, and presses
 * 'Charge:16'. That label has no space and is a different one from the first, so the two must not
 * be made alike.
 */
const lunch: Step[] = [
  'Canteen',
  (client) => client.choose({ Register: 'Main hall' }),
  'Banana +',
  'Banana +',
  /^Cart/,
];

/**
 * Every kind of scene, by who sees it and what leads there: buttons to press, or something else to do. A new scene joins
 * by a line.
 */
const SCENES: { [name: string]: [username: string, ...steps: Step[]] } = {
  'sign-in': ['', ({ page }) => page.getByLabel('USERNAME').waitFor()],
  'forgotten password': ['', ({ page }) => page.getByText('Forgot Password ?').click()],
  'no network': [
    '',
    ({ page }) => page.getByLabel('USERNAME').waitFor(),
    ({ page }) => page.context().setOffline(true),
  ],
  'dashboard of a parent': ['parent'],
  'a parent’s children': ['parent', 'Select Sibling'],
  'dashboard of an administrator': ['admin'],
  drawer: ['teacher', 'Menu'],
  'further screens': ['teacher', 'Menu', 'View More'],
  settings: ['teacher', 'Menu', 'Settings', 'Select Language'],
  profile: ['teacher', 'Profile'],
  notifications: ['teacher', /^Notifications/],
  'notifications of a kind': ['teacher', /^Notifications/, 'CIRCULAR (1)'],
  'a notification': [
    'student',
    (client) => client.openScene('notificationView', { typenew: 'Event', title: 'Open day' }),
  ],
  calendar: ['student', 'Attendance'],
  'an open picker': ['teacher', 'Homework', ({ page }) => page.getByRole('combobox').first().click()],
  'a dialog': ['teacher', 'Notes', 'Video Link'],
  'an alert': ['teacher', 'Homework', 'SUBMIT'],
  'fee receipts': ['parent', 'Fees'],
  'a payment of fees': ['student', 'Fees', 'Add Fee Collection', (client) => client.choose({ 'Select Month': 'Jul' })],
  'heads of an earlier receipt': ['parent', 'Fees', 'Add Fee Collection', 'View Details 1'],
  'a challan for a receipt': ['student', 'Fees', 'Upload Challan'],
  'instalments of fees': ['parent', 'Menu', 'View More', 'Fee Summary', summary],
  'a challan for an instalment': [
    'student',
    'Menu',
    'View More',
    'Fee Summary',
    summary,
    ({ page }) => page.getByRole('button', { name: 'Upload Challan' }).first().click(),
  ],
  guardians: ['student', (client) => client.openScene('guardian', { title: 'Parents' })],
  guardian: ['student', (client) => client.openScene('guardian', { title: 'Parents' }), /Mother/],
  'picture viewer': ['student', (client) => client.openScene('imageview', { image: 'resize/200x200/a/Map.png' })],
  'document viewer': ['student', (client) => client.openScene('pdfviewer', { document: 'resize/200x200/a/Plan.pdf' })],
  printing: ['teacher', (client) => client.openScene('print', { path: 'blob:pass' })],
  'academic menu': ['principal', 'Academic'],
  'list of a class': ['student', posted, 'Homework'],
  'posted item': ['student', posted, 'Homework', /chapter four/],
  'list of staff': ['principal', posted, 'Academic', 'Notes', (client) => client.wait(1000), 'Viewed by 0'],
  'filter of a list': ['principal', 'Academic', 'Notes', (client) => client.openFilter()],
  'attendance chart': [
    'principal',
    'Attendance Reports',
    async (client) => {
      // The shares add up to a hundred, 66.67 and 33.33, as two thirds present and one third
      // absent would. class_name is a number here, not a text.
      const row = { class_name: 10, section_name: 'A', total_per: 66.67, total_absent_per: 33.33 };
      // Has to come before SUBMIT, so that the reply is in place when the report is asked for.
      // fill puts the same row object in all nine places: nine equal bars, enough to see how the
      // chart deals with many.
      client.school.next('api/studentattendance/getdepartmentwiserpt', {
        reply: { success: 1, lastMainArr: Array(9).fill(row) },
      });
      // Pressed from within the function and not as a step of its own, which keeps the reply, the
      // press and the wait together in this order.
      await client.press('SUBMIT');
      // Waits until a figure from the reply is on the page; otherwise the scene could count as
      // reached while the chart is still to come. The figure occurs in each of the nine rows, and
      // first() picks one, because waitFor on several matches is an error in Playwright.
      await client.page.getByText('66.67').first().waitFor();
    },
  ],
  'assignment to hand in': ['student', given, 'Assignment', /Solar system/, 'OK'],
  'assignment to mark': [
    'teacher',
    given,
    'Assignment',
    ({ page }) => page.getByRole('tab', { name: 'View' }).click(),
    (client) => client.wait(1000),
    /Solar system/,
  ],
  'form with attachments': ['teacher', 'Homework'],
  'circular form': [
    'admin',
    'Circular',
    (client) => client.choose({ 'Select User Type': 'Student', 'Select Stream/Department': 'All' }),
  ],
  'fees in a graph': [
    'principal',
    'Fees Report',
    ({ page }) => page.getByRole('tab', { name: 'Student Wise' }).click(),
    (client) =>
      client.choose({
        'Select Fee Head': 'Tuition',
        'Select Stream/Department': 'Middle School',
        'Select Class': 'Class 7',
        'Select Section': 'A',
      }),
    'SUBMIT',
    ({ page }) => page.getByRole('tab', { name: 'Graph View' }).click(),
  ],
  'fees received and owed': [
    'principal',
    'Fees Report',
    'Fee Collection, Fee Pending',
    (client) => client.choose({ 'Select Stream/Department': 'Middle School' }),
    'Search',
    ({ page }) => page.getByText('Receipt Number').first().waitFor(),
  ],
  'receipt of a fee': ['admin', 'Hostel Fees', 'View Details'],
  'fee to take': [
    'admin',
    'Hostel Fees',
    'Add Fee Collection',
    (client) =>
      client.choose({
        'Select Stream/Department': 'Middle School',
        'Select Shift': 'Morning',
        'Select Class': 'Class 7',
        'Select Section': 'A',
        'Select Student': 'Mira Halden Roll No : 1',
      }),
  ],
  circulars: ['parent', 'Circular'],
  circular: ['parent', 'Circular', /Winter term/],
  news: ['admin', 'News'],
  'news to read': [
    'parent',
    'News',
    ({ page }) => page.getByText('Read More').first().click(),
    ({ page }) => page.getByRole('dialog').waitFor(),
  ],
  'news form': ['admin', 'News', 'Add'],
  'attendance sheet': ['teacher', 'Attendance'],
  'form with a choice of people': ['principal', 'Task'],
  'people to tick': [
    'teacher',
    'Task',
    (client) => client.choose({ 'Select User Type': 'Faculty', 'Select Stream/Department': 'Middle School' }),
    ({ page }) => page.getByRole('combobox', { name: 'Select Employees' }).click(),
  ],
  'tasks of a student': ['student', 'Task'],
  'how far a task is': [
    'principal',
    'Task',
    ({ page }) => page.getByRole('tab', { name: 'View' }).click(),
    /Water the plants/,
  ],
  'entry of an employee': ['principal', 'Employee Attendance'],
  'attendance of employees': ['principal', 'Menu', 'View More', 'Employee Attendance List'],
  'calendar of an employee': ['principal', 'Menu', 'View More', 'Employee Attendance Report'],
  'late students': [
    'teacher',
    'Menu',
    'View More',
    'Arrival & Departure',
    ({ page }) => page.getByRole('tab', { name: 'View Entries' }).click(),
    ({ page }) => page.getByText('Missed the bus').first().waitFor(),
  ],
  'scanner without a camera': ['parent', 'Pickup', ({ page }) => page.getByText('There is no camera').waitFor()],
  timetables: ['teacher', 'Time Table', 'Time Table'],
  'lectures of a day': ['student', 'Time Table', 'Time Table', /Institute Name/],
  remarks: ['parent', 'Student Remark'],
  'asking for leave': ['student', 'Leave'],
  'a teacher’s leave': ['teacher', 'Leave', 'Self Leave'],
  'leaves to decide': ['admin', 'Leave', 'Actions'],
  'leaves to search': ['principal', 'Leave', (client) => client.choose({ 'Select Type': 'Employee' })],
  'online exams': ['student', 'Exam', ({ page }) => page.getByText('Nature and numbers').waitFor()],
  'an exam before it starts': ['student', ...exam],
  'exam paper': ['student', ...exam, 'START', ({ page }) => page.getByRole('radio', { name: 'Mars' }).click()],
  'results of online exams': ['student', 'Result', ({ page }) => page.getByText('Winter test').waitFor()],
  'why a leave is rejected': ['admin', 'Leave', 'Actions', 'Reject'],
  'whom to write to': ['teacher', 'Messaging'],
  'messages received': ['teacher', 'Messaging', ({ page }) => page.getByRole('tab', { name: 'Inbox' }).click()],
  'a message': ['teacher', 'Messaging', ({ page }) => page.getByRole('tab', { name: 'Inbox' }).click(), /Welcome back/],
  'photographs to add': ['teacher', 'Image Gallery'],
  albums: ['parent', 'Image Gallery'],
  'photographs of an album': ['student', 'Image Gallery', 'Summer feast'],
  'event form': ['teacher', 'Events', ({ page }) => page.getByRole('radio', { name: 'Add Event' }).click()],
  'events for staff': ['admin', 'Events', ({ page }) => page.getByRole('tab', { name: 'VIEW EVENTS' }).click()],
  'events for families': ['parent', 'Events'],
  'events of a month': ['admin', 'Calendar'],
  'calendar of events': [
    'admin',
    'Calendar',
    ({ page }) => page.getByRole('tab', { name: 'Monthly' }).click(),
    /Sports Day/,
  ],
  'meeting form': ['teacher', 'PTM'],
  meetings: ['student', 'PTM'],
  meeting: ['parent', 'PTM', /How the term went/],
  'virtual classes': ['admin', 'Menu', 'View More', 'Virtual Class'],
  'virtual class to plan': ['teacher', 'Menu', 'View More', 'Virtual Class', 'Add'],
  'virtual class to join': ['student', 'Menu', 'View More', 'Virtual Class', 'Join'],
  'video room': [
    'student',
    'Menu',
    'View More',
    'Virtual Class',
    'Join',
    ({ page }) => page.getByText('Are you sure you want to join this class?').waitFor(),
    'Join',
    'Participants',
  ],
  'video demonstration': [
    'student',
    (client) =>
      client.openScene('videoRoomDemo', { title: 'Video', demo: 'VideoRoomToolbarDemoScreen', userType: 'Teacher' }),
    ({ page }) => page.getByLabel('Enter Room ID').waitFor(),
  ],
  feedback: ['parent', 'Menu', 'Feed back'],
  'search for a book': ['student', 'Library'],
  'a book': [
    'teacher',
    'Library',
    (client) => client.choose({ 'Select Category': 'Stories', 'Select Book Name': 'Maps for the Curious' }),
    'SUBMIT',
  ],
  'borrowed books': ['parent', 'Library', ({ page }) => page.getByRole('tab', { name: 'ISSUED BOOKS' }).click()],
  'visitors at the gate': ['security', 'Gate Security', 'Visitors'],
  'entry of a visitor': [
    'security',
    'Gate Security',
    'Visitors',
    ({ page }) => page.getByRole('tab', { name: 'Add Visitor' }).click(),
    ({ page }) => page.getByRole('combobox').first().waitFor(),
  ],
  'report of visitors': ['principal', 'Gate Security', 'Visitor Report', 'SUBMIT'],
  'report card': ['parent', 'Manual Exam', 'Midterm(Class 7)'],
  'exam by exam': ['principal', 'Manual Exam', 'Exam Wise Report'],
  'a student’s exams': ['student', 'Menu', 'View More', 'Exam Time Table'],
  'hours of an exam': ['student', 'Menu', 'View More', 'Exam Time Table', /Midterm/],
  certificates: ['student', 'Certificate'],
  certificate: ['student', 'Certificate', 'View Certificate'],
  employees: ['principal', 'Employees'],
  'search for a payslip': ['teacher', 'Pay Slip'],
  'salaries of a month': [
    'principal',
    'PayRoll',
    (client) => client.choose({ 'Select Month': 'September', 'Select Year': '2026', 'Select Status': 'All' }),
    'Search',
    ({ page }) => page.getByRole('button', { name: 'Select Category' }).first().click(),
  ],
  'years of a school': ['principal', 'Academic', 'Academic Year'],
  classes: ['principal', 'Academic', 'Class & Section'],
  institute: ['principal', 'Institutes', /Veltmoor/],
  students: ['admin', 'Students'],
  'a student’s card': ['teacher', 'Students', 'Mira Halden'],
  'new students': ['principal', 'Menu', 'View More', 'Total Students'],
  'identity card to make': ['teacher', 'ID Cards'],
  logins: ['teacher', 'User Log'],
  'purchase order': ['teacher', 'Inventory', (client) => client.choose({ Stores: 'Main store' })],
  'purchase orders': [
    'admin',
    'Inventory',
    ({ page }) => page.getByRole('tab', { name: 'Purchase Order List' }).click(),
  ],
  'items of an order': [
    'admin',
    'Inventory',
    ({ page }) => page.getByRole('tab', { name: 'Purchase Order List' }).click(),
    /^Purchase Order No/,
  ],
  'order to decide on': [
    'admin',
    'Inventory',
    ({ page }) => page.getByRole('tab', { name: 'Purchase Order List' }).click(),
    /issue or reject/,
  ],
  'transport menu': ['admin', 'Transport'],
  'entry of a vehicle': ['admin', 'Transport', 'Vehicle'],
  drivers: ['principal', 'Transport', 'Driver', ({ page }) => page.getByRole('tab', { name: 'Drivers' }).click()],
  'entry of a destination': ['admin', 'Transport', 'Destination', '+'],
  destinations: [
    'admin',
    'Transport',
    'Destination',
    ({ page }) => page.getByRole('tab', { name: 'Destinations' }).click(),
    ({ page }) => page.getByRole('button', { name: 'Show Route' }).first().click(),
  ],
  'till of the canteen': ['admin', 'Canteen', 'Banana +'],
  'cart of the canteen': ['admin', ...lunch],
  'payment at the canteen': ['admin', ...lunch, 'Charge: 16'],
  'receipt of the canteen': [
    'admin',
    ...lunch,
    'Charge: 16',
    ({ page }) => page.getByRole('textbox', { name: 'Cash Tendered' }).fill('20'),
    'Charge:16',
    async ({ page }) => {
      // By itself: no script gets into its frame, also none that tries it.
      const html = await page.locator('iframe[title="Receipt"]').getAttribute('srcdoc');
      // Puts the receipt in place of the whole page, with the rule against scripts taken out, so
      // that scripts can run in it for the check. replace with a text changes the first occurrence
      // only, and leaves the html as it is if there is none. Without a srcdoc, html is null and
      // the step fails here. The client is gone from the page afterwards, so this has to remain
      // the last step.
      await page.setContent(html!.replace("script-src 'none'", ''));
    },
  ],
  help: ['student', (client) => client.openScene('faq')],
};

// Runs while the file loads, so the table and the constants it spreads must stand above: a const
// that is read before its own line throws. Names are keys of an object, so each scene needs one of
// its own. The order of steps within an entry counts as well. 'no network', for instance, waits
// for the username field before it goes offline, because a page that isn't loaded by then couldn't
// load any more.
accessible(SCENES);
