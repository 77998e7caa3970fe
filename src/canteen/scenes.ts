/*
 * Lists the canteen's scenes from menu to receipt, and declares what each scene after the menu has
 * to be opened with.
 */
import type { SceneTable } from '@/core/scenes';
import { CanteenCartScreen, type CartBag } from './CanteenCartScreen';
import { CanteenCheckoutScreen, type CheckoutBag } from './CanteenCheckoutScreen';
import { CanteenMenuScreen } from './CanteenMenuScreen';
import { CanteenReceiptScreen, type ReceiptBag } from './CanteenReceiptScreen';

/**
 * The menu isn't declared here, as it takes its parameters from TileScenes.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    confirmOrder: CartBag;
    addOrder: CheckoutBag;
    orderReceipt: ReceiptBag;
  }
}

/**
 * With satisfies the table is checked while its exact keys stay in the type.
 */
export const canteenScenes = {
  foodOrder: { screen: CanteenMenuScreen },
  confirmOrder: { title: 'CanteenHeader', screen: CanteenCartScreen },
  addOrder: { title: 'CanteenHeader', screen: CanteenCheckoutScreen },
  orderReceipt: { screen: CanteenReceiptScreen },
} satisfies SceneTable;
