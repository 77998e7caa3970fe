/*
 * Puts four fee graphs into tabs and adds a title bar button that opens the fee collection scene.
 * The graphs are rendered without props, so nothing from the bag reaches them that way. The bag's
 * values are read for the button, which hands them on to the scene it opens.
 */
import type { SceneParams } from '@/core/scenes';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { FeeConcessionGraphScreen } from './FeeConcessionGraphScreen';
import { FeeDateWiseGraphScreen } from './FeeDateWiseGraphScreen';
import { FeeOutstandingGraphScreen } from './FeeOutstandingGraphScreen';
import { FeeStudentWiseGraphScreen } from './FeeStudentWiseGraphScreen';

/** What a principal knows of the school's fees; behind the list button, receipt by receipt. */
export default function FeeGraphsTabsScreen(bag: SceneParams['feeGraphs']) {
  const { title, Institute_ID, userid, Employee_ID, academic_year_id } = bag;
  useTitleBar({
    right: [
      {
        label: `${t('FEE_COLLECTION')}, ${t('FEE_PENDING')}`,
        icon: 'list',
        // The year is the one this scene was opened with, handed on unchanged.
        onPress: () => scenes.open('feecollection', { title, Institute_ID, userid, Employee_ID, academic_year_id }),
      },
    ],
  });
  // Each tab gives a function and not a finished element, so it is up to `Tabs` when a graph is
  // created.
  return (
    <Tabs
      discard
      scroll
      tabs={[
        { title: t('FEE_COLLECTION_DATEWISE'), render: () => <FeeDateWiseGraphScreen /> },
        { title: t('FEES_CONCESSION'), render: () => <FeeConcessionGraphScreen /> },
        { title: t('FEES_OUTSTANDING_REPORT'), render: () => <FeeOutstandingGraphScreen /> },
        { title: t('Student_Wise_Fee_Report'), render: () => <FeeStudentWiseGraphScreen /> },
      ]}
    />
  );
}
