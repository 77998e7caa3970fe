/*
 * Draws the present and the absent percentage of each student of a section in one month, as two
 * series over the roll numbers. Year and month are picked separately and become the first day, the
 * last day and the list of days that the request carries. The rows of the reply are kept as they
 * come and turned into points by shares when the chart is drawn. The page stays idle until both a
 * section and a month are chosen.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { rowsAlone } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { FormDropdown } from '@/ui/form/Dropdown';
import { Cell, ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { sectionLists } from './choices';
import { type Entry, getDaysInMonth, rollLabel, shares } from './figures';

/**
 * Both fields may be missing: rollLabel then reads 0, and shares gives 0 percent for both parts.
 */
interface MonthlyAttendanceRow {
  students_roll_no?: number | string;
  StudentAttendance?: Entry[];
}

const FIRST_YEAR = 2012;
const MONTHS = Array.from({ length: 12 }, (_, month) => month + 1);
/**
 * Only the name is formatted, so any year would do. Months count from 1 here but from 0 in Date: 3
 * becomes new Date(2000, 2), which is March.
 */
const monthName = (month: number) => dayjs(new Date(2000, month - 1)).format('MMMM');

/** How often each student of a section was there in a month. */
export function StudentAttendanceMonthlyReportScreen() {
  const today = useToday();
  const [year, setYear] = useState<number>();
  const [month, setMonth] = useState<number>();
  const whose = useWhose();
  const choices = useChoices(sectionLists('API_BASE_LOCAL_URL'), whose);
  const { stream_id, class_id, section_id, semester_id, semesters } = choices.filter;
  const days = year && month ? getDaysInMonth(month, year) : [];
  // Without a year and a month this falls back to January 1900, as Date reads year 0, which merely
  // keeps the date valid while the page is idle. February 2024 gives 2024-02-01 as the start and
  // 2024-02-29 as the end.
  const start = dayjs(new Date(year ?? 0, (month ?? 1) - 1));
  const { report, why, asking, ask } = useReport(
    {
      path: 'api/studentattendance/fetchStudentAttendance',
      base: 'API_BASE_LOCAL_URL',
      form: {
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        stream_id,
        class_id,
        section_id,
        start_date: start.format('YYYY-MM-DD'),
        year,
        end_date: start.endOf('month').format('YYYY-MM-DD'),
        days: JSON.stringify(days),
        semester_id: semesters ? semester_id : undefined,
      },
      ...rowsAlone,
    },
    (reply): MonthlyAttendanceRow[] => recordsIn(reply.data),
  );

  // Both series walk the same rows in the same order, so the two values of a student share a place
  // and a label on the axis.
  const points = (share: 'present' | 'absent') =>
    (report ?? []).map((row) => ({
      label: rollLabel(row.students_roll_no),
      value: shares(row.StudentAttendance)[share],
    }));
  // Both ends are included, hence the + 1: in 2024 the length is 2024 - 2012 + 1 = 13, for 2012 to
  // 2024. today has to begin with a four-digit year.
  const years = Array.from({ length: Number(today.slice(0, 4)) - FIRST_YEAR + 1 }, (_, at) => FIRST_YEAR + at);
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id || !month}
      onSubmit={ask}
      why={why}
      report={
        report &&
        (report.length ? (
          <ChartCard title={t('Monthly_graph_report')}>
            <SeriesChart
              caption="Percentages(%)"
              axis={`${t('LISTITEM_STUDENT_TEXT')} ${t('ATTENDANCE_ROLLNO_TEXT')}`}
              series={[
                { name: t('PRESENT_TEXT'), colour: '#19A979', points: points('present') },
                { name: t('ABSENT_TEXT'), colour: '#E8743B', points: points('absent') },
              ]}
            />
          </ChartCard>
        ) : (
          <MessageView Message="No Record Found" />
        ))
      }
    >
      <Cell>
        <FormDropdown
          options={years}
          defaultValue={t('PICKER_SELECT_YEAR')}
          value={year}
          onSelect={(_, one) => setYear(one)}
        />
      </Cell>
      <Cell>
        <FormDropdown
          options={year ? MONTHS : undefined}
          defaultValue={t('PICKER_SELECT_Month')}
          value={month}
          label={monthName}
          onSelect={(_, one) => setMonth(one)}
        />
      </Cell>
    </ReportPage>
  );
}
