import { ScrollView } from 'react-native';
import { FactCard } from '@/ui/Facts';

/** Two cards without figures yet. */
export const PayrollPlaceholderCard = () => (
  <ScrollView>
    {[1, 2].map((card) => (
      <FactCard
        key={card}
        lines={[
          ['LISTITEM_EMPLOYEE_TEXT', ''],
          ['TOTAL_DEUCTION', ''],
          ['SALARY_PAID', ''],
          ['TOTAL_SALARY', ''],
        ]}
      />
    ))}
  </ScrollView>
);
