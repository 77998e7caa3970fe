/*
 * Draws the paid fees of a section's students over a range of days, one series for each entry of
 * `bars`. The caller gives the path, the choices and the functions that read a row, so nothing
 * here depends on a row's fields. Choices and range are only sent when the user submits. No report
 * yet draws nothing, and an empty one draws a message.
 */
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { RangePickers, ReportPage, useRange } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import type { SectionChoices } from './sections';

interface Props<Row> {
  /**
   * Lists without a category choice leave `fees_category_id` undefined in the form.
   */
  lists: SectionChoices;
  path: string;
  title: string;
  caption: string;
  nameOf: (row: Row) => string;
  /** The bars of each row. */
  bars: { name: string; colour: string; value: (row: Row) => number }[];
  /** Runs when the button under the server's refusal is pressed. */
  onRefusal?: () => void;
}

/** What the students of a section have paid over some days, in bars. */
export function SectionGraph<Row>({ lists, path, title, caption, nameOf, bars, onRefusal }: Props<Row>) {
  const whose = useWhose();
  const choices = useChoices(lists, whose);
  // The last day that the range pickers offer.
  const today = useToday();
  const [range, setRange] = useRange();
  const { stream_id, class_id, section_id, fees_category_id } = choices.filter;
  // `Row` is the caller's word for what `path` answers with: nothing here checks the fields, so
  // the two have to be changed together.
  const { report, asking, ask } = useReport(
    {
      path,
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
    (reply): Row[] => recordsIn(reply.data),
    { onRefusal },
  );
  // Two bars and 30 students make two series of 30 points each, in the same order and with the
  // same labels, so the bars of a student line up. `value` is taken out of each bar first, and the
  // rest of it goes to the chart as it is.
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!section_id}
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <ChartCard title={title}>
            <SeriesChart
              caption={caption}
              axis="Students"
              series={bars.map(({ value, ...series }) => ({
                ...series,
                points: report.map((row) => ({ label: nameOf(row), value: value(row) })),
              }))}
            />
          </ChartCard>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    >
      <RangePickers range={range} onChange={setRange} max={today} />
    </ReportPage>
  );
}
