/*
 * Shows a student's fee instalments and the pages that open from them. The summary tab loads the
 * rows and settings of the current user, and the buttons of a row turn it into flat bags of
 * values. Opening a scene hands such a bag on, and the receipt and challan upload pages draw from
 * the bag alone, without loading the instalment again. A field that those pages need must
 * therefore already be put into the bag where the buttons are built.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { counted, decimal, sumOf } from '@/core/amounts';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import type { Value } from '@/fees/receipts/receipts';
import { StudentCard } from '@/fees/receipts/StudentCard';
import { ChallanPage } from '@/fees/summary/ChallanPage';
import { InstalmentList } from '@/fees/summary/InstalmentList';
import {
  challanOf,
  type FeeSettingsRecord,
  fetchInstalments,
  instalmentOf,
  type StudentFeeCollectionRecord,
} from '@/fees/summary/instalments';
import { type CardLines, FactCard } from '@/ui/Facts';
import { Loaded } from '@/ui/Loaded';
import { Table } from '@/ui/Table';
import { Tabs } from '@/ui/Tabs';
import { notice, notYet } from '../notices';
import { scenes } from '../scenes';
import { t } from '../texts';
import { FeePaymentScreenV1 } from './FeePaymentScreenV1';

/** What a student has to pay, and what became of each instalment. */
export const FeeStudentTabsScreenV1 = () => (
  <Tabs
    tabs={[
      { title: t('FEES_PAY_TEXT'), render: () => <FeePaymentScreenV1 /> },
      { title: t('FEES_SUM_TEXT'), render: () => <FeeSummaryScreenV1 /> },
    ]}
  />
);

function FeeSummaryScreenV1() {
  const { user_id } = useWhose();
  // All bags are worked out when the buttons of a row are built, not when one is pressed. A press
  // therefore opens its scene with the values of the rendering it belongs to.
  const buttonsOf = (row: StudentFeeCollectionRecord, settings: FeeSettingsRecord) => {
    const title = t('Fees_SUMMARY_TEXT');
    const own = instalmentOf(row, settings);
    // The empty record keeps the destructuring from throwing on a row without a StudentRef; both
    // fields are then undefined.
    const { mobile_no, fee_late_penalty } = row.StudentRef ?? {};
    // The number and the penalty come after the spread, so they win over fields of the same name
    // in `own`. A null or missing penalty becomes 0, because the upload page requires a late fee;
    // a penalty of 50 stays 50.
    const upload = { title: t('Upload_Challan'), ...own, MobileNo: mobile_no, lateFee: fee_late_penalty ?? 0 };
    // This client's challans ask for the total with its decimals.
    const challan = { ...challanOf(row, settings), Result: sumOf([row.total, row.fee_concession_scholarship]) };
    return [
      ['VIEW_Challan', () => scenes.open('viewpdf', { title, ...challan })],
      ['Upload_Challan', () => scenes.open('uploadchallan', upload)],
      ['VIEW_DETAILS', () => scenes.open('feedetail', { title, ...own })],
    ] satisfies ReturnType<Parameters<typeof InstalmentList>[0]['buttonsOf']>;
  };
  // The list gets the settings as they were loaded, while the buttons get an empty record where
  // there are none, since they pass it on as a FeeSettingsRecord.
  return (
    <Loaded
      load={() => fetchInstalments(user_id, 'TALVORE_API_LOCAL')}
      render={({ rows, settings }) => (
        <InstalmentList rows={rows} settings={settings} buttonsOf={(row) => buttonsOf(row, settings ?? {})} />
      )}
    />
  );
}

/** What the scenes behind an instalment are handed of it. */
export type InstalmentBag = ReturnType<typeof instalmentOf> & { title: string };

/** The receipt of one instalment. */
export function FeeReceiptDetailScreenV1({ ChequeNO, TransactionNumber, ...receipt }: InstalmentBag) {
  const lines: CardLines = [
    ['RECIEPT_NUMBER_TEXT', receipt.recieptNumber],
    ['INSTALLMENT_NUMBER', receipt.InstallmentNumber],
    ['FEE_GROUP', receipt.FeeGroup],
    ['PAID_DATE', receipt.PaidDate],
    ['FEE_SCHOLERSHIP', receipt.FeeScholarship],
    ['FEE_PAID', receipt.FeePaid],
    ['TRANSACTION_TYPE', receipt.TransactionType],
    ['LISTITEM_STATUS_TEXT', receipt.Status, 'blue'],
  ];
  // The loose comparison leaves out null and undefined only, so a 0 or an empty text still gets
  // its line. A receipt that has both numbers lists the cheque first, below the status.
  if (ChequeNO != null) lines.push(['CHEQUE_NO', ChequeNO]);
  if (TransactionNumber != null) lines.push(['TRANSACTION_NO', TransactionNumber]);
  // The student card is handed the whole bag except the cheque and transaction numbers, which the
  // parameter list has split off.
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <StudentCard {...receipt} />
      <FactCard title={t('FEE_DETAILS_TEXT')} lines={lines} />
    </ScrollView>
  );
}

/**
 * The late fee is required, whereas the mobile number may be missing: the upload button fills in 0
 * for a missing penalty but passes the number on as it is.
 */
export type ChallanBag = InstalmentBag & { MobileNo?: Value; lateFee: Value };

/** Takes what a student knows of a challan that was paid at the bank. The school can't be sent it yet. */
export function ChallanUploadScreenV1(bag: ChallanBag) {
  // The wildcard MIME type sets no limit on the kind of document that can be picked.
  const challan = useAttachments({ keeps: 'none', documentType: '*/*' });
  // Each table row is a tuple of name, fees and late fee, and each column reads its own place in
  // it. The second row holds nothing but its name, so both of its amounts are undefined.
  return (
    <ChallanPage
      student={bag}
      amounts={
        <Table
          columns={[
            { title: '', width: 120, cell: ([name]) => name },
            { title: t('EXAM_RESULT'), width: 80, amount: true, cell: ([, fees]) => fees },
            { title: t('LATE_FEE'), width: 80, amount: true, cell: ([, , late]) => late },
          ]}
          rows={[[t('NET_PAYABLE_FEE'), bag.FeePaid, bag.lateFee], [t('NET_PAID_FEE')]]}
        />
      }
      fees={decimal(bag.FeePaid)}
      lateFee={counted(bag.lateFee)}
      challan={challan}
      pick={{ icon: 'file-text', onPress: challan.pickDoc }}
      tell={notice}
      send={async () => notYet()}
    />
  );
}

const styles = StyleSheet.create({ page: { paddingVertical: 6 } });
