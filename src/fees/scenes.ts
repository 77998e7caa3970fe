import type { SceneTable } from '@/core/scenes';
import type { FeePaymentLaunchParams } from './payment/FeePaymentScreen';
import FeePaymentScreen from './payment/FeePaymentScreen';
import FeeCollectionListScreen from './receipts/FeeCollectionListScreen';
import type { FeeReceiptDetailParams } from './receipts/receiptDetails';

declare module '@/core/scenes' {
  interface SceneParams {
    feespay: FeePaymentLaunchParams;
    feedetail: FeeReceiptDetailParams;
  }
}

export const feeScenes: SceneTable = {
  feecollectionlist: { screen: FeeCollectionListScreen },
  feespay: { title: 'FEES_PAY_TEXT', screen: FeePaymentScreen },
  feedetail: {},
};
