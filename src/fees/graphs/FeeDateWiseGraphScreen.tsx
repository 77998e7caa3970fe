/*
 * Charts what was paid between two dates. The pickers set the range, the button asks for the
 * report, and the reply is flattened into one point for each receipt. Before a report has come
 * only the form shows, and a report without receipts gives a message in place of the chart.
 */
import { recordsIn } from '@/core/records';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { FormPage } from '@/ui/form/FormPage';
import { RangePickers, useRange } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import { figureOf } from './figures';

/** What the whole school has been paid, receipt by receipt. */
export function FeeDateWiseGraphScreen() {
  const { institute_id, academic_year_id } = useWhose();
  const [range, setRange] = useRange();
  // Each row of the reply holds a list of receipts, and `flatMap` joins these lists. Nothing is
  // added up by date: receipts of 100 and 200 from one day become two points with the same label.
  const { report, asking, ask } = useReport(
    {
      path: 'api/feescollectionreport/getFeesRegisterForReportUsingCondition',
      base: 'API_BASE_LOCAL_URL',
      form: {
        academic_year_id,
        from: range.fromdate,
        institute_id,
        status: 'PAID',
        to: range.todate,
        type: 'date',
      },
      // An empty list is a valid answer too, and leads to the message that there is no data.
      accepts: ({ data }) => Array.isArray(data),
    },
    (reply) =>
      recordsIn(reply.data)
        .flatMap((row) => recordsIn(row.feescollection))
        .map((receipt) => ({
          label: dateText(receipt.created_at, 'DD-MM-YYYY'),
          value: figureOf(receipt.paid_amount_total),
        })),
  );
  // `report` is tested before its length, to keep "not asked yet" apart from "nothing found".
  return (
    <FormPage ButtonText={t('SHOW_DATEWISE_GRAPH')} onPressSubmit={ask} busy={asking}>
      <RangePickers range={range} onChange={setRange} />
      {report &&
        (report.length ? (
          <ChartCard title="Fees Collection Date Wise">
            <SeriesChart
              caption="Amount(₹)"
              axis="Dates"
              series={[{ name: t('FEES_AMOUNT'), colour: 'rgb(53,187,169)', points: report }]}
            />
          </ChartCard>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))}
    </FormPage>
  );
}
