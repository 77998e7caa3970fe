import { useState } from 'react';
import { useChoices } from '@/core/choices';
import { today } from '@/core/dates';
import { recordsIn } from '@/core/records';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { RangePickers, ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { decimal } from './figures';
import { nameOf, sectionChoices } from './sections';

/** What the students of a section were let off. */
export function FeeConcessionGraphScreen() {
  const whose = useWhose();
  const choices = useChoices(sectionChoices, whose);
  const [range, setRange] = useState({ fromdate: today(), todate: today() });
  const { stream_id, class_id, section_id } = choices.filter;
  const { report, asking, ask } = useReport(
    {
      path: 'api/feescollectionreport/getFeesConcessionForReportUsingCondition',
      base: 'API_BASE_LOCAL_URL',
      form: {
        academic_year_id: whose.academic_year_id,
        class_id,
        institute_id: whose.institute_id,
        from: range.fromdate,
        to: range.todate,
        section_id,
        status: 'PAID',
        stream_id,
      },
    },
    (reply) =>
      recordsIn(reply.data).map((receipt) => ({
        label: nameOf(receipt.StudentRef),
        value: decimal(receipt.fees_concession),
      })),
  );
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <ChartCard title={`${t('FEES_CONCESSION')} Report`}>
            <SeriesChart
              caption={`${t('AMOUNT')}(₹)`}
              axis="Students"
              series={[{ name: t('FEES_CONCESSION'), colour: 'rgb(148,203,114)', points: report }]}
            />
          </ChartCard>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    >
      <RangePickers range={range} onChange={setRange} max={today()} />
    </ReportPage>
  );
}
