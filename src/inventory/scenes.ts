/*
 * Registers the inventory scenes by name, so that scenes.open can reach them.
 */
import type { SceneTable } from '@/core/scenes';
import { type OrderBag, PurchaseOrderDetailScreen } from './PurchaseOrderDetailScreen';
import { type DecisionBag, PurchaseOrderEditScreen } from './PurchaseOrderForms';
import { PurchaseOrderTabsScreen } from './PurchaseOrderTabsScreen';

/**
 * Merges into the shared SceneParams, so the names here must match the keys of inventoryScenes
 * below.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    orderDetails: OrderBag;
    issueOrReject: DecisionBag;
  }
}

export const inventoryScenes = {
  inventory: { screen: PurchaseOrderTabsScreen },
  orderDetails: { screen: PurchaseOrderDetailScreen },
  issueOrReject: { screen: PurchaseOrderEditScreen },
} satisfies SceneTable;
