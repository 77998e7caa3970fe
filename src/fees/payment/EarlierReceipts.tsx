/*
 * Lists the receipts of a student, and shows the fee heads of one of them in a popup. All the
 * receipts share that popup: the eye button puts its receipt into `open`, and closing empties it
 * again. Nothing is fetched here, as the heads come with each receipt.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { Fact } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { ListBand } from '@/ui/ListBand';
import { Popup } from '@/ui/Popup';
import { Table } from '@/ui/Table';
import { theme } from '@/ui/theme';
import type { FeeCollectionRecord } from '../receipts/receipts';

interface Props {
  receipts: FeeCollectionRecord[];
  currency: string;
}

/** What a student's receipts say, each with its fee heads in a popup. Many wait for their money still, or never got it. */
export function EarlierReceipts({ receipts, currency }: Props) {
  // Holds the whole receipt, not its id. While it is undefined the popup is hidden and its table
  // gets an empty list, as it does for a receipt without items.
  const [open, setOpen] = useState<FeeCollectionRecord>();
  // Without receipts the heading is left out too. This has to stay below `useState`, because React
  // needs the same hooks in each render, and the list may fill later.
  if (!receipts.length) return null;
  // Only the exact status 'PAID' gets the label 'PAID IN ₹', say; any other status gets the plain
  // word for an amount, so that a waiting receipt doesn't read as paid.
  return (
    <>
      <ListBand title="FEES_COLLECTION_LIST" />
      {receipts.map((receipt) => (
        <View key={receipt.id} style={styles.receipt}>
          <View style={styles.lines}>
            <Fact label={t('RECIEPT_NUMBER_TEXT')} value={receipt.receipt_no} />
            <Fact label={t('DATE_TEXT')} value={dateText(receipt.created_at, 'DD MMMM YYYY')} />
            <Fact label="FEES CONCESSION" value={receipt.fees_concession} />
            <Fact
              label={receipt.status === 'PAID' ? `PAID IN ${currency}` : `${t('AMOUNT')} ${currency}`}
              value={receipt.paid_amount_total}
            />
            <Fact label={t('MODE_OF_PAY')} value={receipt.mode_of_pay?.toUpperCase()} />
            <Fact label={t('LISTITEM_STATUS_TEXT')} value={receipt.status} />
          </View>
          <Pressable
            role="button"
            aria-label={`${t('VIEW_DETAILS')} ${receipt.receipt_no}`}
            onPress={() => setOpen(receipt)}
            hitSlop={10}
            style={({ pressed }) => [styles.eye, pressed && styles.pressed]}
          >
            <Icon name="eye" />
          </Pressable>
        </View>
      ))}
      <Popup visible={!!open} title={t('HEADE_WISE_FEE_DETAILS')} onClose={() => setOpen(undefined)}>
        <ScrollView contentContainerStyle={styles.details}>
          <Table
            columns={[
              { title: '', width: 74, cell: (head) => head.fees_head_name },
              { title: t('NET_PAYABLE_AMOUNT'), width: 68, amount: true, cell: (head) => head.payable_amount },
              { title: t('PAIDAMOUNT'), width: 68, amount: true, cell: (head) => head.paid_amount },
            ]}
            rows={open?.FeesCollectionItemsRef ?? []}
          />
          <Fact label={t('FEES_CONCESSION')} value={open?.fees_concession} />
        </ScrollView>
      </Popup>
    </>
  );
}

/**
 * `lines` takes the width that is left over, which keeps the eye button at the end of the row.
 */
const styles = StyleSheet.create({
  receipt: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  lines: { flex: 1 },
  eye: { padding: 6 },
  pressed: { opacity: 0.6 },
  details: { padding: 12 },
});
