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
  'fees to pay': ['student', 'Fees', ({ page }) => page.getByRole('checkbox', { name: 'Installments 2' }).click()],
  'fee summary': ['student', 'Fees', tab('Fee Summary')],
  'fee receipt': ['student', 'Fees', tab('Fee Summary'), 'View Details'],
  'fee challan to upload': ['student', 'Fees', tab('Fee Summary'), 'Upload Challan'],
  'fees of the school': ['principal', 'Fees'],
  'fees of each year': ['principal', 'Fees', tab('Fee Collection')],
  'fees of each student': ['principal', 'Fees', 'Fee Collection, Fee Pending'],
  'borrowed books': ['student', 'Library'],
  'search for a book': ['student', 'Library', tab('SEARCH AVAILABILITY')],
  'payslip of a month': ['teacher', 'Pay Slip'],
  'reports on salaries': ['principal', 'PayRoll', tab('Employee Salary')],
  institute: ['principal', 'Institutes', 'Veltmoor International School'],
  streams: ['principal', 'Academic', 'Stream/Department'],
  'financial years': ['principal', 'Academic', 'Financial Year'],
  'classes of a department': ['principal', 'Academic', 'Class & Section'],
  sections: ['principal', 'Academic', 'Class & Section', tab('Section')],
  staff: ['principal', 'Employees'],
  'students of each year': ['principal', 'Students'],
  'students by name': ['principal', 'Students', tab('List View')],
  student: ['principal', 'Students', tab('List View'), /Mira Halden/],
  'fee summary of the school': ['principal', 'Location'],
  'further screens': ['principal', ({ page }) => page.getByLabel('Menu').click(), 'View More'],
});
