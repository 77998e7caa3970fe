import dayjs from 'dayjs';
import { useState } from 'react';
import { loginExpired } from '@/core/expiredLogin';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { MessageView } from '@/ui/status';
import { streams } from './choices';
import { RangePickers, ReportPage, type ReportProps, useReportChoices } from './ReportPage';
import { useReport } from './useReport';

interface StreamAttendanceRow {
  class_name: string | number;
  section_name: string;
  total_per: number | string;
  total_absent_per: number | string;
}

/** How many were there in each class and section of a stream. */
export function StudentAttendanceStreamReportScreen(launch: ReportProps) {
  const today = dayjs().format('YYYY-MM-DD');
  const [range, setRange] = useState({ fromdate: today, todate: today });
  const choices = useReportChoices({ stream: streams }, launch);
  const { report, asking, ask } = useReport(
    {
      path: 'api/studentattendance/getdepartmentwiserpt',
      form: {
        institute_id: launch.Institute_ID,
        academic_year_id: launch.academic_year_id,
        stream_id: choices.filter.stream_id ?? '',
        todate: range.todate,
        fromdate: range.fromdate,
      },
    },
    (answer): StreamAttendanceRow[] | undefined => {
      if (answer.outcome === 'refused' && !loginExpired(answer.reply)) showAlert({ text: answer.message });
      if (answer.outcome !== 'accepted') return undefined;
      const rows = answer.reply.lastMainArr ?? [];
      if (!rows.length) showAlert({ text: t('NO_DATA') });
      return rows;
    },
  );

  const points = (share: 'total_per' | 'total_absent_per') =>
    (report ?? []).map((row) => ({ label: `${row.class_name}-${row.section_name}`, value: Number(row[share]) }));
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
