/*
 * Draws the marks of exam rows as one series inside a titled card. The caller decides by label
 * whether a bar stands for a subject or a student. A mark still to come reaches the chart as NaN
 * from markOf, not as 0, so it differs from a real zero.
 */
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { type ExamReportItemRecord, markOf } from './marks';

interface Props {
  title: string;
  colour: string;
  rows: ExamReportItemRecord[];
  /** What stands under the bar of a row. */
  label: (row: ExamReportItemRecord) => string;
}

/** A bar for each mark. */
export const MarksChart = ({ title, colour, rows, label }: Props) => (
  <ChartCard title={title}>
    <SeriesChart
      caption={t('Marks_Text')}
      axis={t('StudentListHeader')}
      series={[
        {
          name: t('STUDENT_OBTAIN_MARKS_TEXT'),
          colour,
          points: rows.map((row) => ({ label: label(row), value: markOf(row) })),
        },
      ]}
    />
  </ChartCard>
);
