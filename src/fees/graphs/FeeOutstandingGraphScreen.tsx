import { useState } from 'react';
import { useChoices } from '@/core/choices';
import { today } from '@/core/dates';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { useScene } from '@/core/scenes';
import { byStatus, send } from '@/core/server';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { RangePickers, ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { type FeeOutstandingReportRow, outstandingOf } from './figures';
import { nameOf, sectionChoices } from './sections';

/** Who of a section has paid how much, and owes how much. */
export function FeeOutstandingGraphScreen() {
  const scene = useScene();
  const whose = useWhose();
  const choices = useChoices<'category' | 'stream' | 'class' | 'section'>(
    {
      category: {
        prompt: 'FEE_CATAGORY',
        field: 'fees_category_id',
        label: (category) => category.fees_category_name,
        id: (category) => category.id,
        from: {
          path: 'api/feescategory/getFeesCategoryWithinInstituteWithoutPaginate',
          form: ['institute_id'],
          accepts: byStatus,
          tell: tells.nothing,
        },
      },
      ...sectionChoices,
    },
    whose,
  );
  const [range, setRange] = useState({ fromdate: today(), todate: today() });
  const { stream_id, class_id, section_id, fees_category_id } = choices.filter;
  const { report, asking, ask } = useReport(
    {
      path: 'api/feescollectionreport/getFeesOutstandingForReportUsingCondition',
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
        fees_category_id,
      },
    },
    (reply) =>
      recordsIn(reply.data).map((student: FeeOutstandingReportRow) => ({
        label: nameOf(student),
        ...outstandingOf(student),
      })),
    send,
    scene.back,
  );
  const points = (amount: 'TotalPaidAmount' | 'FeesDueAmount') =>
    (report ?? []).map((student) => ({ label: student.label, value: student[amount] }));
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <ChartCard title={t('FEES_OUTSTANDING_REPORT')}>
            <SeriesChart
              caption={t('AMOUNTWITHCURRENCY')}
              axis="Students"
              series={[
                { name: t('FEES_TOTAL_PAID'), colour: 'rgb(255,126,132)', points: points('TotalPaidAmount') },
                { name: t('FEES_TOTAL_DUE_AMOUNT'), colour: 'rgb(70,138,242)', points: points('FeesDueAmount') },
              ]}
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
