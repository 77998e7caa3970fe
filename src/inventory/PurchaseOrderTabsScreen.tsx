/*
 * Puts the order form and the order list side by side as two tabs, each tied to its own permission
 * within the PURCHASE_ORDER module.
 */
import type { TileScenes } from '@/core/launchParams';
import { useModulePermissions } from '@/core/usePermissions';
import { Tabs } from '@/ui/Tabs';
import { PurchaseOrderAddScreen } from './PurchaseOrderForms';
import { PurchaseOrderListScreen } from './PurchaseOrderListScreen';

/** What the store orders. */
export function PurchaseOrderTabsScreen(launch: TileScenes['inventory']) {
  const permission = useModulePermissions('PURCHASE_ORDER');
  return (
    <Tabs
      eager
      tabs={[
        {
          title: 'Add Purchase Order',
          permission: permission.of('PURCHASE_ORDER_Create'),
          render: () => <PurchaseOrderAddScreen />,
        },
        {
          title: 'Purchase Order List',
          permission: permission.of('PURCHASE_ORDER_List'),
          // The launch values go to the list alone, which passes them on when an order is decided;
          // the form takes none.
          render: () => <PurchaseOrderListScreen {...launch} />,
        },
      ]}
    />
  );
}
