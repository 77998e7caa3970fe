import type { SceneLaunchParams } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import FeeGraphsTabsScreen from './graphs/FeeGraphsTabsScreen';
import type { FeePaymentLaunchParams } from './payment/FeePaymentScreen';
import FeePaymentScreen from './payment/FeePaymentScreen';
import FeeCollectionListScreen from './receipts/FeeCollectionListScreen';
import {
  FeeReceiptDetailScreen,
  HostelFeeReceiptScreen,
  TransportFeeReceiptScreen,
} from './receipts/ReceiptDetailScreens';
import type { FeeReceiptDetailParams } from './receipts/receiptDetails';
import FeeCollectionReportScreen from './report/FeeCollectionReportScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    feespay: FeePaymentLaunchParams;
    feedetail: FeeReceiptDetailParams;
    transportationFeesDetails: FeeReceiptDetailParams;
    hostelfeesDetails: FeeReceiptDetailParams;
    feecollection: Pick<SceneLaunchParams, 'title' | 'Institute_ID' | 'userid' | 'Employee_ID' | 'academic_year_id'>;
  }
}

export const feeScenes: SceneTable = {
  feecollectionlist: { screen: FeeCollectionListScreen },
  feespay: { title: 'FEES_PAY_TEXT', screen: FeePaymentScreen },
  feedetail: { screen: FeeReceiptDetailScreen },
  transportationFeesDetails: { screen: TransportFeeReceiptScreen },
  hostelfeesDetails: { screen: HostelFeeReceiptScreen },
  feeGraphs: { screen: FeeGraphsTabsScreen },
  feecollection: { screen: FeeCollectionReportScreen },
};
