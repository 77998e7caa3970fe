/*
 * Lists the scenes that are put through the accessibility checks of accessible, each under a name
 * and with the way that leads to it. A way begins with the user who signs in and goes on with
 * steps in the order they are taken. Steps are labels, patterns or, where pressing by name is not
 * enough, functions that get the client.
 */
import { accessible, type Step } from '../accessible';

/**
 * The exact name matters: a loose match ignores case and takes parts of names, so 'VIEW' would
 * also find 'View Student Remark'.
 */
const tab =
  (name: string): Step =>
  ({ page }) =>
    page.getByRole('tab', { name, exact: true }).click();

// Each way has to stand on its own, from its user to its last step. The form for circulars and the
// leaves of employees need a choice first, because what is to be checked depends on it.
accessible({
  'sign-in': [''],
  dashboard: ['teacher'],
  menu: ['student', ({ page }) => page.getByLabel('Menu').click()],
  profile: ['student', 'Profile'],
  settings: ['student', (client) => client.openScene('settings'), 'Select Language'],
  'a kind of notifications': ['student', /^Notifications/, /\(\d+\)/],
  'attendance summary': ['principal', 'Attendance'],
  'homework form': ['teacher', 'Homework'],
  'open filter': ['teacher', 'Homework', tab('VIEW'), /^FILTER/],
  'classwork of all teachers': ['principal', 'Academic', 'Class & Homework'],
  'homework of a class': ['student', 'Homework'],
  'menu beside it': [
    'student',
    'Homework',
    (client) => client.swipe(20, 80, 160, 260),
    ({ page }) => page.getByText(/^Admission No/).waitFor(),
  ],
  'circular form': ['teacher', 'Circular', (client) => client.choose({ 'Select User Type': 'student' })],
  'given tasks': ['teacher', 'Task', tab('VIEW')],
  'attendance sheet': ['teacher', 'Attendance'],
  'attendance correction': ['teacher', 'Attendance', tab('VIEW')],
  'attendance of a month': ['student', 'Attendance'],
  'attendance of students': ['principal', 'Attendance', /^Student/],
  'leave of a student': ['student', 'Leave'],
  'leaves of students': ['teacher', 'Leave', 'Student Leaves'],
  'leaves of employees': ['principal', 'Leave', (client) => client.choose({ 'Select Type': 'Employee' })],
  'remark on a student': ['teacher', 'Student Remark'],
  'remarks on students': ['teacher', 'Student Remark', tab('View Student Remark')],
  exams: ['student', 'Exam'],
  'results of exams': ['student', 'Result'],
  certificate: ['student', 'Certificate', 'View Certificate'],
  mailbox: ['teacher', 'Messaging'],
  'a message': ['teacher', 'Messaging', /Welcome back/],
  'whom to write to': [
    'teacher',
    'Messaging',
    tab('Compose'),
    (client) => client.choose({ 'Select Role': 'Select Students' }),
  ],
  'holidays of a year': ['student', 'Calendar'],
  'events of a month': ['student', 'Calendar', tab('Monthly')],
  'events for staff': ['principal', 'Events'],
  albums: ['student', 'Image Gallery'],
  'meeting form': ['teacher', 'PTM'],
  meetings: ['teacher', 'PTM', tab('VIEW')],
});
