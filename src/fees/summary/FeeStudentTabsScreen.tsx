import { fullName } from '@/core/login';
import type { SceneParams } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { useWhose, WhoseScene } from '@/core/whose';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { PayFees } from '../payment/FeePaymentScreen';
import { FeeSummaryScreen } from './FeeSummaryScreen';

/**
 * Where a student's family pays, and reads what there is to pay. The instalments are asked for by the child's account; a
 * payment is filed under that of who is signed in.
 */
export default function FeeStudentTabsScreen({ firstname, lastname, users_id }: SceneParams['feeStudentTabs']) {
  const whose = useWhose();
  const permissions = usePermissions('FEES_COLLECTION', { base: 'API_BASE_LIVE_URL' });
  return (
    <Tabs
      tabs={[
        {
          title: t('FEES_PAY_TEXT'),
          permission: permissions.of('FEES_COLLECTION_Create'),
          render: () => (
            <WhoseScene value={{ ...whose, user_id: users_id }}>
              <PayFees Name={fullName(firstname, lastname)} />
            </WhoseScene>
          ),
        },
        {
          title: t('FEES_SUM_TEXT'),
          permission: permissions.of('FEES_COLLECTION_List'),
          render: () => <FeeSummaryScreen />,
        },
      ]}
    />
  );
}
