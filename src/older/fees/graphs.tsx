import { ScrollView, StyleSheet } from 'react-native';
import { counted } from '@/core/amounts';
import { recordsIn } from '@/core/records';
import { ChartCard } from '@/ui/charts/ChartCard';
import { PieChart } from '@/ui/charts/PieChart';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { scenes } from '../scenes';
import { t } from '../texts';
import { SummaryCard } from '../ui/SummaryCard';
import { YearBars } from '../ui/YearBars';

type Bag = Partial<TileLaunchParams>;

/** Opens the fees of each student. */
const openReport = ({ title, Institute_ID, userid, Employee_ID, academic_year_id }: Bag) =>
  scenes.open('feecollection', { title, Institute_ID, userid, Employee_ID, academic_year_id });

interface Summary {
  /** What a drawing of collected and pending fees would look like. */
  sample: [collected: number, pending: number];
  onCollection?: () => void;
}

/** Where the school's fees will stand together, once the server tells them. */
const FeeSummary = ({ sample: [collected, pending], onCollection }: Summary) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
    <SummaryCard
      title="FEES_SUM_TEXT"
      colour={theme.accent}
      lines={[['TOTAL_FEE'], ['FEE_COLLECTION', onCollection], ['FEE_PENDING']]}
    />
    <ChartCard title="Sample">
      <PieChart
        unit=""
        slices={[
          { name: 'FeeCollection', colour: 'rgb(60,175,133)', value: collected },
          { name: 'FeePending', colour: 'rgb(233,91,84)', value: pending },
        ]}
      />
    </ChartCard>
  </ScrollView>
);

/** What was collected in each academic year. */
export const FeeDateWiseGraphScreenV1 = () => (
  <YearBars
    path="api/schooladmindashboard/getTotalStudentFeeCollectedWithInstituteAndYear"
    title={t('FEE_COLLECTION')}
    name="FeesCollected"
    caption={`${t('AMOUNT')}(${t('CURRENCY_LOGO')})`}
    figure={(year) => recordsIn(year.FeeCollectionStudentsRef).reduce((sum, { total }) => sum + counted(total), 0)}
  />
);

/** What a principal knows of the school's fees; behind the list button, student by student. */
export function FeeGraphsTabsScreenV1(bag: Bag) {
  useTitleBar({
    right: [{ label: `${t('FEE_COLLECTION')}, ${t('FEE_PENDING')}`, icon: 'list', onPress: () => openReport(bag) }],
  });
  return (
    <Tabs
      tabs={[
        { title: t('Fees_SUMMARY_TEXT'), render: () => <FeeSummary sample={[54500, 157800]} /> },
        { title: t('FEE_COLLECTION'), render: () => <FeeDateWiseGraphScreenV1 /> },
      ]}
    />
  );
}

/** The same summary behind a tile of its own. */
export const DemoChartScreenV1 = (bag: Bag) => (
  <FeeSummary sample={[54345, 193450]} onCollection={() => openReport(bag)} />
);

const styles = StyleSheet.create({ page: { padding: 12, gap: 8 } });
