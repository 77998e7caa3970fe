import { fullName } from '@/core/login';
import type { SceneParams } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { PayFees } from '../payment/FeePaymentScreen';
import { FeeSummaryScreen } from './FeeSummaryScreen';

/** Where a student's family pays, and reads what there is to pay. */
export default function FeeStudentTabsScreen({ firstname, lastname }: SceneParams['feeStudentTabs']) {
  const permissions = usePermissions('FEES_COLLECTION', { base: 'API_BASE_LIVE_URL' });
  return (
    <Tabs
      tabs={[
        {
          title: t('FEES_PAY_TEXT'),
          permission: permissions.of('FEES_COLLECTION_Create'),
          render: () => <PayFees Name={fullName(firstname, lastname)} />,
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
