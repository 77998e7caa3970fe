import { type ReactNode, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { decimal } from '@/core/amounts';
import { allOwnStreams } from '@/core/choiceRequests';
import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { firstFailing } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { type Request, unlessRefused } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose, type Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { FormDropdown } from '@/ui/form/Dropdown';
import { MonthPickers, type SalaryMonth } from '@/ui/MonthPickers';
import { Retry } from '@/ui/PagedRows';
import { Cell, ReportPage } from '@/ui/ReportPage';
import { ShowMoreRow } from '@/ui/ShowMoreRow';
import { MessageView } from '@/ui/status';
import { TableAndGraph } from '@/ui/TableAndGraph';
import { useOwnSwipes } from '@/ui/Tabs';
import { theme } from '@/ui/theme';

/** What a report was asked for. */
export interface Asked extends SalaryMonth {
  stream_id?: Id;
  /** The value of its own picker. */
  kind?: string;
}

/** What tells the reports on salaries apart. */
export interface PayrollKind<Row> {
  title: TextKey;
  /** It is of one department. */
  ofStream?: boolean;
  /** A picker of its own: what it says before a choice, and its rows with the values that are sent. */
  picker?: {
    prompt: () => string;
    options: Record<string, string>;
    /** The month and the year come first. */
    below?: boolean;
  };
  /** What is said of a choice that is still to be made; where nothing is, the button waits for it. */
  missing?: { stream?: string; kind?: string };
  request: (page: number, by: Asked, whose: Whose) => Request;
  /** Where the rows stand in the answer, unless in its `data`. */
  rows?: string;
  /** What an alert says of a month without figures. */
  none?: string;
  /** The server's refusal ends the visit. */
  leaves?: boolean;
  table: (rows: Row[]) => ReactNode;
  /** One bar for each, beside each other. */
  chart?: {
    axis: TextKey;
    label: (row: Row) => string;
    bars: [name: TextKey, colour: string, value: (row: Row) => unknown][];
  };
}

/** A report on the salaries of a month. */
export function PayrollReport<Row>({ report }: { report: PayrollKind<Row> }) {
  const { title, picker, missing, chart } = report;
  useOwnSwipes(); // between these reports only a tap changes
  const { back } = useScene();
  const whose = useWhose();
  const choices = useChoices(report.ofStream ? { stream: allOwnStreams } : {}, whose);
  const [month, setMonth] = useState<SalaryMonth>({ month: '', year: '' });
  const [kind, setKind] = useState<string>();
  const by: Asked = { ...month, kind, stream_id: choices.filter.stream_id };
  const list = usePagedList(
    (page, asked: Asked) =>
      askPage<Row>(
        { accepts: unlessRefused, ...report.request(page, asked, whose) },
        { field: report.rows, none: report.none, onRefusal: report.leaves ? back : undefined },
      ),
    by,
    { waits: true },
  );
  // Nothing in the figures names their month: they go with its choice.
  const answers = JSON.stringify(list.filter) === JSON.stringify(by);
  const rows: Row[] = recordsIn(list.rows);

  const lacking = firstFailing([
    [!!report.ofStream && by.stream_id === undefined, missing?.stream ?? ''],
    [!month.month, 'Select Month'],
    [!month.year, 'Select Year'],
    [!!picker && kind === undefined, missing?.kind ?? ''],
  ]);
  const search = () => (lacking ? showOkAlert(lacking) : list.search(by));

  const months = <MonthPickers {...month} onChange={setMonth} />;
  return (
    <ReportPage
      choices={choices}
      asking={list.asking === 1}
      idle={!missing && lacking !== undefined}
      onSubmit={search}
      button="SEARCH_BUTTON_TEXT"
      report={
        answers && (
          <>
            {rows.length > 0 && (
              <TableAndGraph
                table={
                  <>
                    {report.table(rows)}
                    {list.read < list.pageCount && !list.failed && (
                      <ShowMoreRow DataSet={rows} LoadingVal={list.asking > 1} onPressShowMore={list.more} />
                    )}
                  </>
                }
                graph={
                  chart ? (
                    <ChartCard title={t(title)}>
                      <SeriesChart
                        caption={`${t('AMOUNT')}(${t('CURRENCY_LOGO')})`}
                        axis={t(chart.axis)}
                        series={chart.bars.map(([name, colour, value]) => ({
                          name: t(name),
                          colour,
                          points: rows.map((row) => ({
                            label: chart.label(row),
                            value: decimal(value(row)),
                          })),
                        }))}
                      />
                    </ChartCard>
                  ) : (
                    <Text style={styles.none}>{t('NO_DATA')}</Text>
                  )
                }
              />
            )}
            {list.read > 0 && !rows.length && <MessageView Message={t('NO_DATA')} />}
            {list.failed && <Retry list={list} />}
          </>
        )
      }
    >
      {picker?.below && months}
      {picker && (
        <Cell>
          <FormDropdown
            options={Object.keys(picker.options)}
            defaultValue={picker.prompt()}
            value={Object.keys(picker.options).find((name) => picker.options[name] === kind)}
            onSelect={(_, name) => setKind(picker.options[name])}
            onClear={() => setKind(undefined)}
          />
        </Cell>
      )}
      {!picker?.below && months}
    </ReportPage>
  );
}

const styles = StyleSheet.create({ none: { padding: 24, color: theme.main, textAlign: 'center' } });
