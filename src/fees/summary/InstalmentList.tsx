/*
 * Draws the student's particulars once, then a card for each instalment. Rows, settings and
 * buttons are handed in, and nothing is fetched or kept here. The particulars are read from the
 * rows themselves, so an empty list gives a message instead. The settings are used only to warn
 * when there are none.
 */
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { fullName } from '@/core/login';
import { t } from '@/i18n';
import { FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { OneRow } from '@/ui/PagedRows';
import { MessageView } from '@/ui/status';
import { ReceiptCard } from '../receipts/ReceiptCard';
import { type FeeSettingsRecord, fullFee, type StudentFeeCollectionRecord } from './instalments';

interface Props {
  rows: StudentFeeCollectionRecord[];
  settings: FeeSettingsRecord | null;
  /** What can be done with one. */
  buttonsOf: (row: StudentFeeCollectionRecord) => Parameters<typeof ReceiptCard>[0]['buttons'];
}

/** Whose fees they are, and each instalment on its card. */
export function InstalmentList({ rows, settings, buttonsOf }: Props) {
  // In an effect, so that a mere redraw doesn't raise the alert again. It has to stay above the
  // early return, since React needs the same hooks in the same order on each render.
  useEffect(() => {
    if (!settings) ErrorAlert('No Fee Settings Data Available');
  }, [settings]);
  // Undefined only for an empty list, so past the return below `rows[0]!` is sure to exist as
  // well.
  const last = rows.at(-1);
  if (!last) return <MessageView Message={t('NO_DATA')} />;
  const student = last.StudentRef;
  // Without academic details the year's line gets no value, rather than the text
  // "undefined-undefined".
  const year = student?.AcademicDetailsRef;
  // Due and paid dates are cut to their first ten characters, which drops any time of day. With a
  // total of 900 and a concession of 100, a card shows 1000 as the full fee and 900 as payable.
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
        <OneRow
          key={row.id}
          row={row}
          draw={() => (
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
              buttons={buttonsOf(row)}
            />
          )}
        />
      ))}
    </ScrollView>
  );
}
