/*
 * Lists the school's purchase orders page by page, each as a card with its number, store, total,
 * date and status. A page arrives as orders that hold their rows; orders without rows are dropped
 * before anything reads them, and the card takes its head from the first row. A tap opens the
 * order's details, while an order that is not issued also leads to the form where it is decided.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { calendarDay } from '@/core/dates';
import type { TileScenes } from '@/core/launchParams';
import { askPage, pagination } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { scenes } from '@/core/scenes';
import { withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { Fact } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { theme } from '@/ui/theme';
import { useFreshBehind } from '@/ui/useFresh';
import { isOpen, type PurchaseOrderDetailRow, statusOf } from './orders';

/**
 * An order as the server groups it: its number, and its lines, each repeating the head.
 */
interface StoredOrder {
  purchase_order_no: string;
  purchase_order_details: PurchaseOrderDetailRow[];
}

/**
 * Keyed by the words of statusOf. Its '-' for an unknown status has no entry here, so the badge
 * falls back to theme.faint.
 */
const COLOURS: Record<string, string> = { Pending: '#8A5A00', Rejected: theme.danger, Issued: theme.success };

/**
 * The first row is sure to exist only because the list has filtered out orders without rows. An
 * order with no date gives '' and so sorts last.
 */
const dayOf = ({ purchase_order_details }: StoredOrder) => purchase_order_details[0]!.po_date ?? '';

/** The school's orders, the newest first. */
export function PurchaseOrderListScreen(launch: TileScenes['inventory']) {
  const { institute_id, academic_year_id, user_id } = useWhose();
  const query = { institute_id, academic_year: academic_year_id, users_id: user_id };
  const list = usePagedList(async (pages) => {
    // The rows pass through recordsIn while the page is read, so that the filter below can count
    // on a list. A page that came without rows is handed on as it is.
    const page = await askPage<StoredOrder>(
      {
        path: 'api/purchaseorder/getPurchaseOrderWithinInstitute',
        json: { pagination: pagination(pages), query, search: '' },
        accepts: withRows,
      },
      { read: (order) => ({ ...order, purchase_order_details: recordsIn(order?.purchase_order_details) }) },
    );
    // An order without lines has no head either.
    return page.rows ? { ...page, rows: page.rows.filter((order) => order.purchase_order_details.length) } : page;
  }, undefined);
  useFreshBehind(list.start);
  // Days are compared as text, the later first: "2024-05-02" stands before "2024-04-30", which
  // holds for dates written year first. toSorted makes a new array, so the list's own rows keep
  // their order.
  return (
    <PagedRows
      list={list}
      order={(orders) => orders.toSorted((one, other) => dayOf(other).localeCompare(dayOf(one)))}
      renderItem={({ purchase_order_details }) => <Order rows={purchase_order_details} launch={launch} />}
    />
  );
}

interface OrderProps {
  rows: PurchaseOrderDetailRow[];
  launch: TileScenes['inventory'];
}

function Order({ rows, launch }: OrderProps) {
  // Needs at least one row, which the filter in the list ensures.
  const order = rows[0]!;
  const status = statusOf(order);
  const badge = <Text style={[styles.badge, { backgroundColor: COLOURS[status] ?? theme.faint }]}>{status}</Text>;
  // Hands on the launch values under the names that the next scene declares, such as firstname as
  // username and Employee_ID as EmployeeId. One row is enough, since the edit screen fetches the
  // lines itself.
  const decide = () =>
    scenes.open('issueOrReject', {
      title: 'Purchase Order',
      username: launch.firstname,
      academic_year_id: launch.academic_year_id,
      Language_CODE: launch.Language_CODE,
      Institute_ID: launch.Institute_ID,
      Name: launch.Name,
      role: launch.role,
      Departments: launch.Departments,
      EmployeeId: launch.Employee_ID,
      userId: launch.userID,
      orderDetails: order,
    });
  // The foot lies outside the first Pressable, so a tap on the badge decides and doesn't open the
  // details. With status null or 0 both the long press and the badge lead to decide; with status 1
  // the long press is undefined and the badge is plain text.
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        onPress={() =>
          scenes.open('orderDetails', {
            title: 'Purchase Order Details',
            selected_item: order,
            selected_array: [rows],
          })
        }
        onLongPress={isOpen(order) ? decide : undefined}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Fact label="Purchase Order No" value={order.purchase_order_no} />
        <Fact label="Store Name" value={order.StoreRef?.store_name} />
        <Fact label="Total" value={order.total} />
        <Fact label="Purchase Order Date" value={dateText(calendarDay(order.po_date), 'DD-MM-YYYY')} />
      </Pressable>
      <View style={styles.foot}>
        {isOpen(order) ? (
          <Pressable
            role="button"
            aria-label={`${status}: issue or reject ${order.purchase_order_no}`}
            hitSlop={8}
            onPress={decide}
            style={({ pressed }) => [styles.decision, pressed && styles.pressed]}
          >
            {badge}
            <Icon name="chevron-right" />
          </Pressable>
        ) : (
          badge
        )}
      </View>
    </View>
  );
}

/**
 * The badge's radius of 18 is half its minimum height of 36, which gives it round ends. Its
 * overflow is hidden because iOS doesn't clip a Text's background to the radius otherwise.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginVertical: 6,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  pressed: { opacity: 0.6 },
  foot: { flexDirection: 'row', marginTop: 8 },
  decision: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: {
    minHeight: 36,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
    overflow: 'hidden',
    color: 'white',
    fontSize: 14,
    fontWeight: '600',
  },
});
