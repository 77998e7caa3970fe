/*
 * Charts the fee concessions of a section, with one bar for each record, by telling `SectionGraph`
 * which choices to offer, which report to ask for and how to read a name and a figure from a
 * record.
 */
import { t } from '@/i18n';
import { figureOf } from './figures';
import { SectionGraph } from './SectionGraph';
import { nameOf, sectionChoices } from './sections';

interface Concession {
  StudentRef?: { first_name?: string; last_name?: string } | null;
  fees_concession?: number | string | null;
}

/** What the students of a section were let off. */
export const FeeConcessionGraphScreen = () => (
  <SectionGraph<Concession>
    lists={sectionChoices}
    path="api/feescollectionreport/getFeesConcessionForReportUsingCondition"
    title={`${t('FEES_CONCESSION')} Report`}
    caption={`${t('AMOUNT')}(₹)`}
    nameOf={(receipt) => nameOf(receipt.StudentRef)}
    bars={[
      {
        name: t('FEES_CONCESSION'),
        colour: 'rgb(148,203,114)',
        // The field can be text, a number or null, so it goes through `figureOf` before it is
        // drawn.
        value: (receipt) => figureOf(receipt.fees_concession),
      },
    ]}
  />
);
