/*
 * Charts two bars for each student, the amount paid beside the amount due. `SectionGraph` is given
 * the choices and the report's path, and `outstandingOf` derives both figures from a student's
 * row. On a refusal the scene's `back` is called.
 */
import { useScene } from '@/core/scenes';
import { t } from '@/i18n';
import { type FeeOutstandingReportRow, outstandingOf } from './figures';
import { SectionGraph } from './SectionGraph';
import { categoryChoices, nameOf } from './sections';

/** Who of a section has paid how much, and owes how much. */
export const FeeOutstandingGraphScreen = () => (
  <SectionGraph<FeeOutstandingReportRow>
    lists={categoryChoices}
    path="api/feescollectionreport/getFeesOutstandingForReportUsingCondition"
    title={t('FEES_OUTSTANDING_REPORT')}
    caption={t('AMOUNTWITHCURRENCY')}
    nameOf={nameOf}
    bars={[
      {
        name: t('FEES_TOTAL_PAID'),
        colour: 'rgb(255,126,132)',
        value: (student) => outstandingOf(student).TotalPaidAmount,
      },
      {
        name: t('FEES_TOTAL_DUE_AMOUNT'),
        colour: 'rgb(70,138,242)',
        // Taken from the same calculation as the paid amount, so that the two bars of a student
        // belong together.
        value: (student) => outstandingOf(student).FeesDueAmount,
      },
    ]}
    onRefusal={useScene().back}
  />
);
