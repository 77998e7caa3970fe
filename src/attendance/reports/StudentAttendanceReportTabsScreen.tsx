/*
 * Puts the reports by stream, by gender and by month into one set of tabs, in that order. Each tab
 * passes a function that creates its report, not a finished element, and the reports share no
 * state here.
 */
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { StudentAttendanceGenderReportScreen } from './StudentAttendanceGenderReportScreen';
import { StudentAttendanceMonthlyReportScreen } from './StudentAttendanceMonthlyReportScreen';
import { StudentAttendanceStreamReportScreen } from './StudentAttendanceStreamReportScreen';

/** A principal's reports on the attendance of students. */
export default function StudentAttendanceReportTabsScreen() {
  return (
    <Tabs
      discard
      tabs={[
        { title: t('Stream_wise_report'), render: () => <StudentAttendanceStreamReportScreen /> },
        { title: t('Gender_wise_report'), render: () => <StudentAttendanceGenderReportScreen /> },
        { title: t('Monthly_Report'), render: () => <StudentAttendanceMonthlyReportScreen /> },
      ]}
    />
  );
}
