/*
 * Keeps purchase orders in the world, and serves the fixed stores, suppliers and items from which
 * an order is made up. An order is stored as a head and its lines, but is sent as one flat row for
 * each line, which rowsOf joins with the records that its ids name. New orders go to the front,
 * and the order number is what finds an order to show or replace it.
 */
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, type World } from './world';

const STORES = ['Main store', 'Laboratory'].map((store_name, id) => ({ id: id + 1, store_name }));
const TYPES = ['Books', 'Tools'].map((supplier_type_name, id) => ({ id: id + 1, supplier_type_name }));
const SUPPLIERS = ['Harbour Press', 'Ink & Sons', 'Glass Works'].map((supplier_name, id) => ({
  id: id + 1,
  supplier_name,
  supplier_type_id: id === 2 ? 2 : 1,
}));
/**
 * Ids follow from the position, starting at 1, and stored lines refer to them. Add new items at
 * the end: moving Paper from second place would make older orders show another item.
 */
const ITEMS = [
  ['Chalk', 19.99, 5],
  ['Paper', 100, 18],
  ['Flask', 7.5, 0],
].map(([store_item_name, unit_price, tax], id) => ({
  id: id + 1,
  store_item_name,
  unit_price,
  tax,
  store_id: id === 2 ? 2 : 1,
}));

interface Order {
  /**
   * The fields of the request as they came, without the items.
   */
  head: Ask['fields'];
  lines: any[];
}

/** An order of last month, which nobody has decided on, and what has been ordered since. */
const orders = (world: World): Order[] =>
  (world.items.orders ??= [
    {
      head: {
        purchase_order_no: 'PO/41',
        institute_id: 1,
        po_date: '2026-11-20T00:00:00.000Z',
        reference: 'Term two',
        status: null,
        store_id: 1,
        supplier_type_id: 1,
        supplier_id: 2,
        total: '354',
      },
      // Paper was cheaper then.
      lines: [{ store_item_id: 2, unit_price: 90, quantity: 3, discount: 0, tax: 18, total1: '318.6' }],
    },
  ]);

/**
 * Lines with no item chosen are dropped before numbering, so the ids run 1, 2, 3 without gaps.
 * Price, tax and subtotal come from the line and not from ITEMS, so an order keeps its own terms:
 * Paper stays at 90 there though it costs 100 now. The subtotal is not worked out here; the stored
 * 318.6 is 3 times 90 plus 18 percent.
 */
const rowsOf = ({ head, lines }: Order) =>
  lines
    .filter(({ store_item_id }) => store_item_id)
    .map((line, id) => ({
      ...head,
      id: id + 1,
      StoreRef: byId(STORES, head.store_id),
      SupplierTypeRef: byId(TYPES, head.supplier_type_id),
      SupplierRef: byId(SUPPLIERS, head.supplier_id),
      StoreItemRef: byId(ITEMS as { id: number }[], line.store_item_id),
      unit_price: line.unit_price,
      quantity: line.quantity,
      discount: line.discount,
      tax: line.tax,
      subtotal: line.total1,
    }));

const numbered = ({ world }: Ask, number: unknown) =>
  orders(world).find(({ head }) => head.purchase_order_no === number);

/** What the store orders. */
export const purchaseOrders: Routes = {
  'api/common/getlastpurchaseOrderid': ({ world }) => ok(orders(world)[0]?.head.purchase_order_no),
  'api/store/getAllStore/': () => ok(STORES),
  'api/suppliertype/getAllSupplierType/': () => ok(TYPES),
  'api/common/getSupplierwithinSupplierType': ({ fields }) =>
    ok(SUPPLIERS.filter(({ supplier_type_id }) => supplier_type_id === fields.supplier_type_id)),
  'api/common/getStoreItemwithinStoreforpurchaseorder': ({ fields }) =>
    ok(ITEMS.filter(({ store_id }) => store_id === fields.store_id)),
  'api/purchaseorder/checkPurchaseOrder': (ask) =>
    numbered(ask, ask.fields.purchase_order_no) ? refuse('This number exists') : ok(null),
  'api/purchaseorder/add': ({ fields: { items, ...head }, world }) => {
    // The front is where getlastpurchaseOrderid looks for the latest number.
    orders(world).unshift({ head, lines: items });
    return ok();
  },
  'api/purchaseorder/getPurchaseOrderWithinInstitute': ({ fields, world }) =>
    page(
      orders(world).map((order) => ({
        purchase_order_no: order.head.purchase_order_no,
        purchase_order_details: rowsOf(order),
      })),
      fields,
    ),
  'api/purchaseorder/getOnePurchaseOrder/': (ask) => {
    // An order number can hold a slash, so it comes encoded in the path: "PO%2F41" must become
    // "PO/41" before it is compared.
    const order = numbered(ask, decodeURIComponent(ask.tail));
    return order ? ok(rowsOf(order)) : refuse('This order is not known');
  },
  'api/purchaseorder/': (ask) => {
    const order = numbered(ask, decodeURIComponent(ask.tail));
    if (!order) return refuse('This order is not known');
    const { items, ...head } = ask.fields;
    // Changes the stored order in place, so it keeps its position in the list. The head is
    // replaced and not merged: a field that the request leaves out is gone, and the order is found
    // from then on by the number sent here.
    Object.assign(order, { head, lines: items });
    return ok();
  },
};
