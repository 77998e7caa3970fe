/*
 * Ties the names of the fee scenes to their screens and declares the params with which many of
 * them are opened. The module declaration serves the compiler alone, feeScenes is the table of
 * names and components, and feeFurther adds an entry through which students and parents reach
 * feeStudentTabs. The names have to agree with those used elsewhere: FeeSummaryScreen opens
 * 'feedetail' and 'uploadchallan' by name.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import { type SceneLaunchParams, sets, type TileScenes } from '@/core/launchParams';
import type { SceneTable } from '@/core/scenes';
import { HostelFeeListScreen, TransportFeeListScreen } from './facilities/FacilityFeeListScreens';
import { HostelFeePaymentScreen, TransportFeePaymentScreen } from './facilities/FacilityFeePaymentScreens';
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
import ChallanUploadScreen from './summary/ChallanUploadScreen';
import FeeStudentTabsScreen from './summary/FeeStudentTabsScreen';
import type { ChallanUploadParams } from './summary/instalments';

/**
 * Used twice: as the value of `bag` in feeFurther, and through `typeof` as the type of
 * feeStudentTabs' params, so a field added here reaches both. Without `as const` the names would
 * widen to string and could no longer pick fields.
 */
const ofStudent = [...sets.ofClass, 'userid', 'users_id', 'std_id', 'firstname', 'lastname'] as const;

/**
 * `types` is a fixed literal, so the compiler refuses any other spelling or case of it.
 */
type FacilityPaymentBag = Pick<
  SceneLaunchParams,
  'title' | 'Institute_type' | 'role' | 'userID' | 'Institute_ID' | 'academic_year_id' | 'USER_ROLES_ID' | 'Name'
> & { types: 'ADD_COllection' };

/**
 * Merges into the SceneParams of the core, so that code there need not know the fee scenes. It is
 * checked at compile time only: nothing here tests what a scene is really given.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    feespay: FeePaymentLaunchParams;
    feedetail: FeeReceiptDetailParams;
    transportationFeesDetails: FeeReceiptDetailParams;
    hostelfeesDetails: FeeReceiptDetailParams;
    /**
     * Taken from the hostel's list, so that both lists are opened with the same params and can't
     * drift apart.
     */
    transportationFeesList: TileScenes['hostelfeesList'];
    transportationFeesPay: FacilityPaymentBag;
    hostelfeesPay: FacilityPaymentBag;
    feecollection: Pick<SceneLaunchParams, 'title' | 'Institute_ID' | 'userid' | 'Employee_ID' | 'academic_year_id'>;
    feeStudentTabs: Pick<SceneLaunchParams, (typeof ofStudent)[number]>;
    uploadchallan: ChallanUploadParams;
  }
}

/**
 * `satisfies` checks each entry against SceneTable but keeps the exact keys, which a plain type
 * annotation would lose.
 */
export const feeScenes = {
  feecollectionlist: { screen: FeeCollectionListScreen },
  feespay: { title: 'FEES_PAY_TEXT', screen: FeePaymentScreen },
  feedetail: { screen: FeeReceiptDetailScreen },
  transportationFeesDetails: { screen: TransportFeeReceiptScreen },
  hostelfeesDetails: { screen: HostelFeeReceiptScreen },
  transportationFeesList: { screen: TransportFeeListScreen },
  transportationFeesPay: { screen: TransportFeePaymentScreen },
  hostelfeesList: { screen: HostelFeeListScreen },
  hostelfeesPay: { screen: HostelFeePaymentScreen },
  feeGraphs: { screen: FeeGraphsTabsScreen },
  feecollection: { screen: FeeCollectionReportScreen },
  feeStudentTabs: { screen: FeeStudentTabsScreen },
  uploadchallan: { screen: ChallanUploadScreen },
} satisfies SceneTable;

/**
 * Of the fields in this bag, FeeStudentTabsScreen itself reads firstname, lastname and users_id.
 */
export const feeFurther: FurtherScreen[] = [
  {
    title: 'FEES_SUM_TEXT',
    opens: 'feeStudentTabs',
    roles: ['SCH_STUDENT', 'SCH_PARENT'],
    bag: ofStudent,
    ofChild: true,
  },
];
