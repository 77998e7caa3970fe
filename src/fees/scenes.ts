import type { FurtherScreen } from '@/core/furtherScreens';
import { type SceneLaunchParams, sets } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import type { FeePaymentLaunchParams } from './payment/FeePaymentScreen';
import FeePaymentScreen from './payment/FeePaymentScreen';
import FeeCollectionListScreen from './receipts/FeeCollectionListScreen';
import type { FeeReceiptDetailParams } from './receipts/receiptDetails';
import ChallanUploadScreen from './summary/ChallanUploadScreen';
import FeeStudentTabsScreen from './summary/FeeStudentTabsScreen';
import type { ChallanUploadParams } from './summary/instalments';

const ofStudent = [...sets.ofClass, 'userid', 'std_id', 'firstname', 'lastname'] as const;

declare module '@/core/scenes' {
  interface SceneParams {
    feespay: FeePaymentLaunchParams;
    feedetail: FeeReceiptDetailParams;
    feeStudentTabs: Pick<SceneLaunchParams, (typeof ofStudent)[number]>;
    uploadchallan: ChallanUploadParams;
  }
}

export const feeScenes: SceneTable = {
  feecollectionlist: { screen: FeeCollectionListScreen },
  feespay: { title: 'FEES_PAY_TEXT', screen: FeePaymentScreen },
  feedetail: {},
  feeStudentTabs: { screen: FeeStudentTabsScreen },
  uploadchallan: { screen: ChallanUploadScreen },
};

export const feeFurther: FurtherScreen[] = [
  {
    title: 'FEES_SUM_TEXT',
    opens: 'feeStudentTabs',
    roles: ['SCH_STUDENT', 'SCH_PARENT'],
    bag: ofStudent,
    ofChild: true,
  },
];
