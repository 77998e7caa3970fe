import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { fullName } from '@/core/login';
import { scenes } from '@/core/scenes';
import { recordsIn, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { iOS } from '@/platform/system';
import { FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { MessageView } from '@/ui/status';
import { useScreen } from '@/ui/useScreen';
import { Loaded } from '../Loaded';
import { needed } from '../needed';
import { ReceiptCard } from '../receipts/ReceiptCard';
import { studentOf } from '../receipts/receiptDetails';
import {
  challanOf,
  type FeeAllocationRecord,
  type FeeSettingsRecord,
  fullFee,
  type StudentFeeCollectionRecord,
  uploadOf,
} from './instalments';

/** All instalments of a student's fee. */
export function FeeSummaryScreen() {
  const { user_id } = useWhose();
  const load = async () => {
    const { feeCollectionData, feeSettingsData } = await needed({
      path: `api/feecollectionstudents/getStudentAndFeeCollectionWithinUserID/${user_id}`,
      base: 'API_BASE_LIVE_URL',
      accepts: (reply) => !!reply.feeCollectionData,
    });
    return { rows: recordsIn(feeCollectionData), settings: feeSettingsData ?? null };
  };
  return <Loaded load={load} render={(parts) => <Instalments {...parts} />} />;
}

interface Props {
  rows: StudentFeeCollectionRecord[];
  settings: FeeSettingsRecord | null;
}

function Instalments({ rows, settings }: Props) {
  const { class_id, institute_id, academic_year_id } = useWhose();
  const [heads, setHeads] = useState<FeeAllocationRecord[]>([]);
  const latest = useLatest();
  const last = rows.at(-1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the rows have come
  useEffect(() => {
    if (!settings) ErrorAlert('No Fee Settings Data Available');
    if (!last) return ErrorAlert('No Fee Collection available');
    const form = { stream_id: last.StudentRef?.stream_id, class_id, is_deleted: 0, institute_id, academic_year_id };
    void latest(
      () => send({ path: 'api/feecollection/getFeeAlloction', base: 'API_BASE_LIVE_URL', form }),
      ({ reply }) => setHeads(recordsIn(reply?.data)),
    );
  }, []);

  if (!last) return <MessageView Message={t('NO_DATA')} />;
  const student = last.StudentRef;
  const year = student?.AcademicDetailsRef;
  return (
    <ScrollView>
      <FactCard
        title={t('FEE_INFO_TEXT')}
        lines={[
          ['INFO_FEE_NAME', fullName(rows[0]!.StudentRef?.first_name, rows[0]!.StudentRef?.last_name)],
          ['INFO_Year_NAME', year && `${year.start_year}-${year.end_year}`],
          ['INFO_GR_NAME', student?.register_number],
          ['INFO_FEE_type_NAME', last.FeeTypeRef?.fee_type_name],
          ['INFO_FEE_INSTALLMENTS_NAME', last.FeeTypeRef?.number_of_installment],
        ]}
      />
      <ListBand title="FEE_SUMMARY_TEXT" />
      {rows.map((row) => (
        <Instalment key={row.id} row={row} settings={settings ?? {}} heads={heads} />
      ))}
    </ScrollView>
  );
}

interface InstalmentProps {
  row: StudentFeeCollectionRecord;
  settings: FeeSettingsRecord;
  heads: FeeAllocationRecord[];
}

function Instalment({ row, settings, heads }: InstalmentProps) {
  const { tablet } = useScreen();
  const title = t('Fees_SUMMARY_TEXT');
  const view: [TextKey, () => void] = [
    'VIEW_Challan',
    () => scenes.open('viewpdf', { title, ...challanOf(row, settings, heads) }),
  ];
  const upload: [TextKey, () => void] = [
    'Upload_Challan',
    () => scenes.open('uploadchallan', { title: t('Upload_Challan'), ...uploadOf(row, settings, heads) }),
  ];
  const details: [TextKey, () => void] = [
    'VIEW_DETAILS',
    () => scenes.open('feedetail', { title, ...studentOf(row), recieptNumber: row.receipt_no, Status: row.status }),
  ];
  const onPhone = row.status === 'CHALLAN_GENERATED' ? [upload] : [];
  return (
    <ReceiptCard
      status={row.status}
      lines={[
        ['RECIEPT_NUMBER_TEXT', row.receipt_no],
        ['FEE_DUE_DATE_TEXT', row.FeeInstallmentRef?.due_date?.slice(0, 10)],
        ['PAID_DATE_TEXT', row.paid_date?.slice(0, 10)],
        ['TRANSACTION_TYPE', row.transaction_type],
        ['FEE_Amount_Fee_TEXT', fullFee(row)],
        ['FEE_Payable_TEXT', row.total],
        ['FEE_Paid_Fee_TEXT', row.total_paying_amount],
        ['SCHOLERSHIP_TEXT', row.fee_concession_scholarship],
      ]}
      buttons={iOS ? (tablet ? [upload] : onPhone) : [view, upload, details]}
    />
  );
}
