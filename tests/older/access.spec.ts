import { accessible, type Step } from '../accessible';

const tab =
  (name: string): Step =>
  ({ page }) =>
    page.getByRole('tab', { name, exact: true }).click();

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
});
