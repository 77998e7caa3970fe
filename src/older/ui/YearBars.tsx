/*
 * Loads one record for each academic year of the current institute and draws them as a single
 * series in a chart. The caller says where to ask and how a record becomes a number; loading and
 * drawing are handed to Loaded as two functions.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { needed } from '@/core/needed';
import { recordsIn } from '@/core/records';
import type { Request } from '@/core/server';
import { useWhose } from '@/core/whose';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { Loaded } from '@/ui/Loaded';
import { MessageView } from '@/ui/status';
import { hasRows } from '../answers';
import { t } from '../texts';

/**
 * The path and base go into the request unchanged.
 */
interface Props extends Pick<Request, 'path' | 'base'> {
  title: string;
  /** What the bars are called. */
  name: string;
  /** What the figures are. */
  caption: string;
  /** What the server knows of an academic year, as a figure. */
  figure: (year: any) => number;
}

/** A figure for each academic year of the school. */
export function YearBars({ path, base, title, name, caption, figure }: Props) {
  // A record with start_year 2023 gets the label '2023', one without gets '-'. The points keep the
  // order of the records.
  const { institute_id } = useWhose();
  const load = async () => {
    const { data } = await needed({ path, base, form: { institute_id }, accepts: hasRows });
    return recordsIn(data).map((year) => ({ label: String(year.start_year ?? '-'), value: figure(year) }));
  };
  // An answer without records gives an empty array, which shows the message in place of an empty
  // chart.
  return (
    <Loaded
      load={load}
      render={(points) =>
        points.length ? (
          <ScrollView contentContainerStyle={styles.page}>
            <ChartCard title={title}>
              <SeriesChart
                caption={caption}
                axis={t('INFO_Year_NAME')}
                series={[{ name, colour: 'rgb(0,128,128)', points }]}
              />
            </ChartCard>
          </ScrollView>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 12 } });
