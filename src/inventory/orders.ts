import type { Id } from '@/core/login';

type Amount = string | number | null;

export interface StoreItemRecord {
  id: Id;
  store_item_name?: string;
  unit_price?: Amount;
  tax?: Amount;
}

/** One item of an order, as it is typed and sent. */
export interface PurchaseOrderItemRecord {
  store_item_id: Id;
  item_name: string;
  unit_price: string;
  quantity: string;
  discount: string;
  tax: string;
  total1: string;
  tot: number;
  /** Stands on lines whose item was chosen here. */
  index?: -1;
}

/** An order comes back as its lines, each of which carries the whole head. */
export interface PurchaseOrderDetailRow {
  id: Id;
  purchase_order_no: string;
  po_date?: string | null;
  reference?: string | null;
  status?: Amount;
  total?: Amount;
  StoreRef?: { id: Id; store_name?: string } | null;
  SupplierTypeRef?: { id: Id; supplier_type_name?: string } | null;
  SupplierRef?: { id: Id; supplier_name?: string } | null;
  /** Null once the store has deleted the item, which the row may still name by its id. */
  StoreItemRef?: StoreItemRecord | null;
  store_item_id?: Id | null;
  unit_price?: Amount;
  quantity?: Amount;
  discount?: Amount;
  tax?: Amount;
  subtotal?: Amount;
}

export const BLANK: PurchaseOrderItemRecord = {
  store_item_id: '',
  item_name: '',
  unit_price: '',
  quantity: '',
  discount: '0',
  tax: '',
  total1: '',
  tot: 0,
};

/** Computers count in halves: 10.639999999999999 is 10.64. */
const withoutNoise = (sum: number) => Number(sum.toPrecision(12));

/** What is typed into a line. An emptied field counts as this. */
const FIGURES = { unit_price: '0', quantity: '1', discount: '0', tax: '0' };
export type Figure = keyof typeof FIGURES;

/** A line with what it comes to: price and tax, times the quantity, less the discount. */
export function summed(line: PurchaseOrderItemRecord): PurchaseOrderItemRecord {
  const figure = (name: Figure) => Number.parseFloat(line[name] || FIGURES[name]);
  const price = figure('unit_price');
  const gross = (price + (price * figure('tax')) / 100) * figure('quantity');
  const tot = withoutNoise(gross - (gross * figure('discount')) / 100);
  return { ...line, total1: String(tot), tot };
}

/** As it is sent: what was left empty says what it counts as. */
export const sentLine = (line: PurchaseOrderItemRecord): PurchaseOrderItemRecord =>
  line.store_item_id === ''
    ? line
    : {
        ...line,
        unit_price: line.unit_price || FIGURES.unit_price,
        quantity: line.quantity || FIGURES.quantity,
        discount: line.discount || FIGURES.discount,
        tax: line.tax || FIGURES.tax,
      };

export const lineOf = ({ id, unit_price, tax }: StoreItemRecord) =>
  summed({
    ...BLANK,
    store_item_id: id,
    unit_price: String(unit_price ?? ''),
    quantity: '1',
    tax: String(tax ?? ''),
    index: -1,
  });

/** A line as it was stored, with the price and tax of its day. One on which nothing was ordered is stored, too. */
export function storedLine(row: PurchaseOrderDetailRow): PurchaseOrderItemRecord {
  const store_item_id = row.StoreItemRef?.id ?? (row.store_item_id || '');
  if (store_item_id === '' && !Number(row.unit_price) && !Number(row.quantity)) return BLANK;
  return {
    store_item_id,
    item_name: row.StoreItemRef?.store_item_name ?? '',
    unit_price: String(row.unit_price ?? ''),
    quantity: String(row.quantity ?? ''),
    discount: String(row.discount ?? ''),
    tax: String(row.tax ?? ''),
    total1: String(row.subtotal ?? ''),
    tot: Number.parseFloat(String(row.subtotal)) || 0,
  };
}

/** Whether nobody knows any longer what was ordered here. Sent like this, the line would be lost. */
export const isNameless = (line: PurchaseOrderItemRecord) => line.store_item_id === '' && line !== BLANK;

/** What an order comes to; "" while nothing is ordered, or a line can't be summed. */
export function totalOf(lines: PurchaseOrderItemRecord[]) {
  const total = withoutNoise(lines.reduce((sum, { tot }) => sum + tot, 0));
  return Number.isNaN(total) || lines.every(({ store_item_id }) => store_item_id === '') ? '' : String(total);
}

/** The number after the last one, "PO41" after "PO-40"; the first where there is none to count on from. */
export function nextOrderNumber(last: unknown) {
  const digits = /^\d+/.exec(String(last ?? '').replace(/[^\d.]/g, ''))?.[0];
  return `PO${digits ? Number.parseInt(digits, 10) + 1 : 1}`;
}

const STATUSES: Record<string, string> = { 0: 'Rejected', 1: 'Issued' };

/** What has been decided about an order. */
export const statusOf = ({ status }: PurchaseOrderDetailRow) =>
  status == null ? 'Pending' : (STATUSES[String(status)] ?? '-');

/** An order that is not issued yet can still be. */
export const isOpen = ({ status }: PurchaseOrderDetailRow) => status == null || String(status) === '0';
