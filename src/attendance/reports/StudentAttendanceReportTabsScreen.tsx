import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import type { ReportProps } from './ReportPage';
import { StudentAttendanceGenderReportScreen } from './StudentAttendanceGenderReportScreen';
import { StudentAttendanceMonthlyReportScreen } from './StudentAttendanceMonthlyReportScreen';
import { StudentAttendanceStreamReportScreen } from './StudentAttendanceStreamReportScreen';

/** A principal's reports on the attendance of students. */
export default function StudentAttendanceReportTabsScreen(launch: ReportProps) {
  useTitleBar({ title: launch.title });
  return (
    <Tabs
      discard
      tabs={[
        { title: t('Stream_wise_report'), render: () => <StudentAttendanceStreamReportScreen {...launch} /> },
        { title: t('Gender_wise_report'), render: () => <StudentAttendanceGenderReportScreen {...launch} /> },
        { title: t('Monthly_Report'), render: () => <StudentAttendanceMonthlyReportScreen {...launch} /> },
      ]}
    />
  );
}
