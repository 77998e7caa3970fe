/*
 * Shows the details of one receipt, with three exported screens for class, transport and hostel
 * fees around the same component. Each passes its `kind`, which picks the lines of the `fees`
 * table that apply. Nothing is fetched here: all values come in as scene parameters. The table of
 * fee heads appears only when the receipt brings some.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { Fact, FactCard } from '@/ui/Facts';
import { Table } from '@/ui/Table';
import { hostel, transport } from '../facilities/facilities';
import type { FeeReceiptDetailParams } from './receiptDetails';
import { StudentCard } from './StudentCard';

/** What a receipt is for. */
type Kind = 'school' | 'transport' | 'hostel';

/** A label, the parameter that it tells, and the one kind of receipts that has it. */
type Line = [label: TextKey | (() => string), of: Exclude<keyof FeeReceiptDetailParams, 'Headewiseefees'>, only?: Kind];

/**
 * The lines stand on the screen in this order. One without a third entry shows for all kinds,
 * because the filter puts the current kind in its place; 'LATE_FEE', marked 'school', drops out
 * for transport and hostel. A label given as a function is called on rendering, not when the
 * module loads. The one for the concession keeps what stands before the first slash: "A/B" becomes
 * "A", and a text without a slash stays whole.
 */
const fees: Line[] = [
  ['RECIEPT_NUMBER_TEXT', 'recieptNumber'],
  ['Fees_BOOK', 'FeesBook', 'school'],
  ['PERIOD', 'Period', 'school'],
  [transport.feeName, 'TransportationFees', 'transport'],
  [hostel.feeName, 'hostel_fees_amount', 'hostel'],
  ['PAID_DATE_TEXT', 'PaymentDate'],
  ['CHEQUE_BOUNCE_CHARGE', 'chequeBouncecharge'],
  ['OTHER_FEES', 'otherFees'],
  ['LATE_FEE', 'LATEFEE', 'school'],
  [() => t('FEE_SCHOLERSHIP').split('/')[0]!, 'feeconcession', 'school'],
  ['NETAMOUNT', 'NetAmount', 'school'],
  ['PAIDAMOUNT', 'PaidAmount'],
  ['LISTITEM_STATUS_TEXT', 'Status'],
  ['MODE_OF_PAY', 'Monda_of_pay'],
  ['DEPOSITED_BANK_NAME', 'DepositedBank'],
  ['CHEQUE_NO', 'cheque_dd_no'],
  ['CHEQUE_DATE', 'cheque_date'],
  ['FROM_BANK_NAME', 'from_bank_name'],
  ['REMARKS', 'remarks'],
  ['usernameInput', 'Username', 'school'],
];

/** One receipt, as the list that opens it holds it. */
function ReceiptDetails({ kind, ...receipt }: FeeReceiptDetailParams & { kind: Kind }) {
  // Receipts without heads, such as those that detailsOf alone describes, get an empty list here,
  // so the length can be read below.
  const { Headewiseefees: heads = [], PaymentDate } = receipt;
  // Only the payment date is formatted here, since detailsOf passes it on raw but has already
  // turned the cheque date into text.
  const shown = { ...receipt, PaymentDate: dateText(PaymentDate, 'DD-MM-YYYY') };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <StudentCard {...receipt} />
      <FactCard title={t('FEE_DETAILS_TEXT')}>
        {fees
          .filter(([, , only = kind]) => only === kind)
          .map(([label, of]) => (
            <Fact key={of} label={typeof label === 'string' ? t(label) : label()} value={shown[of]} />
          ))}
      </FactCard>
      {heads.length > 0 && (
        <FactCard title={t('HEADE_WISE_FEE_DETAILS')}>
          <Table
            columns={[
              { title: '', width: 100, cell: (head) => head.fees_head_name },
              { title: t('NET_PAYABLE_AMOUNT'), width: 100, amount: true, cell: (head) => head.payable_amount },
              { title: t('PAIDAMOUNT'), width: 100, amount: true, cell: (head) => head.paid_amount },
            ]}
            rows={heads}
          />
        </FactCard>
      )}
    </ScrollView>
  );
}

/**
 * `kind` comes after the spread, so no parameter of the scene can replace it.
 */
export const FeeReceiptDetailScreen = (receipt: FeeReceiptDetailParams) => (
  <ReceiptDetails {...receipt} kind="school" />
);
export const TransportFeeReceiptScreen = (receipt: FeeReceiptDetailParams) => (
  <ReceiptDetails {...receipt} kind="transport" />
);
export const HostelFeeReceiptScreen = (receipt: FeeReceiptDetailParams) => (
  <ReceiptDetails {...receipt} kind="hostel" />
);

const styles = StyleSheet.create({ page: { paddingVertical: 6 } });
