/*
 * Draws two like cards of labels with empty values, under a heading if one is given.
 * `PayrollPlaceholderCard` passes four salary labels and no heading. The facts are keyed by their
 * place and not by their label, so a label may occur twice in one card.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { t } from '@/i18n';
import { Fact, FactCard } from '@/ui/Facts';
import { theme } from '@/ui/theme';

/** No door leads here at present. */
export const PayrollPlaceholderCard = () => (
  <PlaceholderCards labels={[t('LISTITEM_EMPLOYEE_TEXT'), t('TOTAL_DEUCTION'), t('SALARY_PAID'), t('TOTAL_SALARY')]} />
);

/** Two cards without figures yet. */
export const PlaceholderCards = ({ labels, heading }: { labels: string[]; heading?: string }) => (
  <ScrollView>
    {heading && (
      <Text style={styles.heading} role="heading">
        {heading}
      </Text>
    )}
    {[1, 2].map((card) => (
      <FactCard key={card}>
        {labels.map((label, at) => (
          <Fact key={at} label={label} value="" />
        ))}
      </FactCard>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  heading: { padding: 12, backgroundColor: theme.main, color: 'white', fontSize: 15, fontWeight: '700' },
});
