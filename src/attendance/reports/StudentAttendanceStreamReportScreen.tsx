/*
 * Draws the present and the absent percentage of each class and section of a stream over a date
 * range. The percentages come ready from the server, so the rows are only labelled and turned into
 * numbers here. An empty reply is told twice, by an alert when it is read and by a message in the
 * page.
 */
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { RangePickers, ReportPage, useRange } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { streams } from './choices';

interface StreamAttendanceRow {
  class_name: string | number;
  section_name: string;
  total_per: number | string;
  total_absent_per: number | string;
}

/** How many were there in each class and section of a stream. */
export function StudentAttendanceStreamReportScreen() {
  const [range, setRange] = useRange();
  const whose = useWhose();
  const choices = useChoices({ stream: streams }, whose);
  // The stream is the only choice and may be left open: the form then carries an empty string, and
  // no idle condition holds the page back.
  const { report, asking, ask } = useReport(
    {
      path: 'api/studentattendance/getdepartmentwiserpt',
      form: {
        institute_id: whose.institute_id,
        academic_year_id: whose.academic_year_id,
        stream_id: choices.filter.stream_id ?? '',
        todate: range.todate,
        fromdate: range.fromdate,
      },
    },
    (reply): StreamAttendanceRow[] => {
      // The empty list is still returned: an array is truthy and leads to the message in the page,
      // while an undefined report shows nothing.
      const rows = recordsIn(reply.lastMainArr);
      if (!rows.length) showAlert({ text: t('NO_DATA') });
      return rows;
    },
  );

  // Text such as '82.5' becomes 82.5. A missing or unreadable value becomes 0, because NaN || 0 is
  // 0, so no NaN gets into the chart. Class 5 with section A is labelled '5-A'.
  const points = (share: 'total_per' | 'total_absent_per') =>
    (report ?? []).map((row) => ({
      label: `${row.class_name}-${row.section_name}`,
      value: Number(row[share] ?? 0) || 0,
    }));
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <ChartCard title={t('Stream_wise_report')}>
            <SeriesChart
              caption={`${t('PERCENTAGES')}(%)`}
              axis={t('CLASSANDSECTION')}
              series={[
                { name: t('PRESENT_TEXT'), colour: 'rgb(229, 121, 48)', points: points('total_per') },
                { name: t('ABSENT_TEXT'), colour: 'rgb(91, 150, 207)', points: points('total_absent_per') },
              ]}
            />
          </ChartCard>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    >
      <RangePickers range={range} onChange={setRange} />
    </ReportPage>
  );
}
