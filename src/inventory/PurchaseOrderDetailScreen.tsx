/*
 * Shows one purchase order read-only: its head as labelled facts, then its lines as a table with
 * the total beneath. The order list opens it with one row as the head and all the order's rows as
 * the lines. Nothing is fetched here, so the page shows the order as the list last had it.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { calendarDay } from '@/core/dates';
import { dateText } from '@/i18n/dateText';
import { Fact, FactCard } from '@/ui/Facts';
import { Table } from '@/ui/Table';
import { theme } from '@/ui/theme';
import type { PurchaseOrderDetailRow } from './orders';

/**
 * The head is read from selected_item alone, as each row of an order repeats it; the lines come
 * from selected_array.
 */
export interface OrderBag {
  title: string;
  selected_item: PurchaseOrderDetailRow;
  /**
   * Lists of lines, of which just the first is shown: the order list passes [rows]. An empty outer
   * array gives an empty table, because the destructuring falls back to [].
   */
  selected_array: PurchaseOrderDetailRow[][];
}

/** An order with all its items. */
export const PurchaseOrderDetailScreen = ({ selected_item: order, selected_array: [lines = []] }: OrderBag) => (
  <ScrollView>
    <FactCard title="Purchase Order Details">
      <Fact label="Purchase Order No" value={order.purchase_order_no} />
      <Fact label="Store" value={order.StoreRef?.store_name} />
      <Fact label="Supplier Type" value={order.SupplierTypeRef?.supplier_type_name} />
      <Fact label="Suppliers" value={order.SupplierRef?.supplier_name} />
      <Fact label="Purchase Order Date" value={dateText(calendarDay(order.po_date), 'DD-MM-YYYY')} />
      <Fact label="Reference" value={order.reference} />
    </FactCard>
    <View style={styles.table}>
      <Table
        rows={lines}
        columns={[
          { title: 'Item Name', width: 110, stays: true, cell: (row) => row.StoreItemRef?.store_item_name },
          { title: 'Price', width: 80, amount: true, cell: (row) => row.unit_price },
          { title: 'Qty', width: 60, amount: true, cell: (row) => row.quantity },
          { title: 'Discount', width: 80, amount: true, cell: (row) => row.discount },
          { title: 'Tax', width: 60, amount: true, cell: (row) => row.tax },
          { title: 'SubTotal', width: 90, amount: true, cell: (row) => row.subtotal },
        ]}
      />
      {/* Not in the table, whose last column a phone shows only to those who scroll there. */}
      <Text style={styles.total}>{`Total : ${order.total ?? '-'}`}</Text>
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  table: { marginHorizontal: 12 },
  total: { marginVertical: 10, color: theme.main, fontSize: 18, fontWeight: '700', textAlign: 'right' },
});
