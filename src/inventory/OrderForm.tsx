/*
 * Takes in a purchase order, or the decision on one that stands already, when made is given. Two
 * cascades hold the store and the supplier, entry holds the head fields, and rows holds the lines.
 * The plain lines and the total are derived from rows at each render, so there is no second copy
 * to keep in step. On submit the checks run first; then one record with everything goes to
 * onSubmit.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { same } from '@/core/records';
import { firstFailing, useBusy } from '@/core/saving';
import type { Chosen } from '@/core/useCascade';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { newKey } from '@/ui/form/newKey';
import { MainButton } from '@/ui/MainButton';
import { theme } from '@/ui/theme';
import { ItemComponent } from './ItemComponent';
import {
  BLANK,
  type Figure,
  isNameless,
  lineOf,
  type PurchaseOrderItemRecord,
  type StoreItemRecord,
  sentLine,
  summed,
  totalOf,
} from './orders';

/**
 * Adds the ids under which the two cascades of this form keep their choices to the shared Place
 * type.
 */
declare module '@/core/pickList' {
  interface Place {
    store_id?: Id;
    store_item_id?: Id;
    supplier_type_id?: Id;
    supplier_id?: Id;
  }
}

/**
 * The items are asked for with the store chosen in the first step. Only that first step is shown
 * as a picker of the cascade; the second is there to load the options for the order's lines.
 */
const stores: ChoiceLists<'store' | 'item'> = {
  store: {
    from: { path: 'api/store/getAllStore/', of: 'institute_id', tell: tells.error },
    prompt: 'STORES',
    field: 'store_id',
    label: (row) => row.store_name,
  },
  // Every line of the order chooses from these.
  item: {
    from: {
      path: 'api/common/getStoreItemwithinStoreforpurchaseorder',
      json: ['institute_id', 'store_id'],
      tell: tells.titled,
    },
    prompt: 'SELECT_STORE_ITEM',
    field: 'store_item_id',
    label: (row) => row.store_item_name,
  },
};

/**
 * A supplier's type, then the suppliers within it. Here both steps are shown as pickers.
 */
const suppliers: ChoiceLists<'type' | 'supplier'> = {
  type: {
    from: { path: 'api/suppliertype/getAllSupplierType/', of: 'institute_id', tell: tells.error },
    prompt: 'SUPPLIER_TYPES',
    field: 'supplier_type_id',
    label: (row) => row.supplier_type_name,
  },
  supplier: {
    from: {
      path: 'api/common/getSupplierwithinSupplierType',
      json: ['institute_id', 'supplier_type_id'],
      tell: tells.titled,
    },
    prompt: 'SUPPLIERS',
    field: 'supplier_id',
    label: (row) => row.supplier_name,
  },
};

/** An order as it is entered, and what it says to the server. */
export interface Order {
  purchase_order_no: string;
  reference: string;
  po_date: string;
  /**
   * The form takes these as its first rows; what is changed later lives in its state.
   */
  lines: PurchaseOrderItemRecord[];
}

/** A line as it is entered here. */
const rowOf = (line: PurchaseOrderItemRecord) => ({ key: newKey(), line });

/**
 * The names are what the dropdown offers, the values what is sent: Issued goes out as "1".
 */
const DECISIONS: Record<string, string> = { Rejected: '0', Issued: '1' };

interface Props {
  order: Order;
  /** The store and the supplier of an order that stands already: then it is decided here, and keeps its number. */
  made?: { store: Chosen; supplier: Chosen };
  /** Sends the order; it is entered here until that has done its work. */
  onSubmit: (record: Record<string, unknown>) => Promise<unknown>;
}

/** What the school orders, from whom, and for which store. */
export function OrderForm({ order: { lines: stored, ...head }, made, onSubmit }: Props) {
  const whose = useWhose();
  const store = useChoices(stores, whose, made?.store);
  const supplier = useChoices(suppliers, whose, made?.supplier);
  // The head is the order without its lines. Like the rows below, it is read at the first render
  // only, so another order passed in later doesn't replace what is being entered.
  const [entry, setEntry] = useState(head);
  const [status, setStatus] = useState<string>();
  const [busy, run] = useBusy();
  // Each line gets a key that stays with it. If the index were the key, removing the second of
  // three lines would leave that line's card, with its inputs' own state, to the third.
  const [rows, setRows] = useState(() => stored.map(rowOf));
  const lines = rows.map(({ line }) => line);
  // Falls back to an empty list so that its length can be asked. The cards get the list itself
  // instead, as undefined tells them that no store has answered yet.
  const items: StoreItemRecord[] = store.lists.item ?? [];
  const total = totalOf(lines);
  const { store_id } = store.filter;
  const { supplier_type_id, supplier_id } = supplier.filter;

  // Replaces one line and keeps its key, so React keeps the same card, and the input in it, while
  // somebody types.
  const change = (key: number, line: PurchaseOrderItemRecord) =>
    setRows(rows.map((row) => (row.key === key ? { key, line } : row)));
  // The store's cascade as its picker gets it: without the item step, as items are chosen in the
  // lines, and with a choose that also looks after those lines.
  const storePicker = {
    ...store,
    steps: store.steps.filter(({ name }) => name === 'store'),
    // What one store has, another may not.
    choose: (name: string, row: any) => {
      // Picking the same store again leaves the lines alone. Another store drops them all, also in
      // an order that stands already, and one blank line is left to start from.
      if (!same(row.id, store_id)) setRows([rowOf(BLANK)]);
      store.choose(name, row);
    },
  };
  // A failed asking for items must still show the cards, because the way to try again is in their
  // dropdowns.
  const itemsFailed = store.failed === 'item';

  const submit = () => {
    // The first condition that holds gives the message, so the order here is the order in which
    // gaps are told. A status is needed only for an order that stands already. The ids are
    // compared with undefined, so an id of 0 counts as chosen. An order whose total is empty is
    // stopped last, with the request to choose an item.
    const missing = firstFailing([
      [!!made && !status, t('SELECT_STATUS_TEXT')],
      [!entry.purchase_order_no, 'Insert Order Number'],
      [store_id === undefined, 'Select Store'],
      [supplier_type_id === undefined, 'Select Supplier Type'],
      [supplier_id === undefined, 'Select Supplier'],
      [!entry.reference, 'Insert Reference'],
      [!entry.po_date, 'Select Purchase Order Date'],
      [lines.some(isNameless), t('STORE_ITEM_DELETED')],
      [!total, t('SELECT_STORE_ITEM')],
    ]);
    if (missing) return showOkAlert(missing);
    const { academic_year_id, institute_id } = whose;
    // The id is the order's own number, and undefined for a new order. Without a decision the
    // status is null; Rejected is sent as the text "0", which stays distinct from that.
    void run(() =>
      onSubmit({
        id: made && entry.purchase_order_no,
        academic_year_id,
        institute_id,
        items: lines.map(sentLine),
        po_date: entry.po_date,
        purchase_order_no: entry.purchase_order_no,
        reference: entry.reference,
        status: status ? DECISIONS[status] : null,
        store_id,
        supplier_id,
        supplier_type_id,
        total,
      }),
    );
  };

  // The lines appear once the store has items, has failed to give them, or the order stands
  // already. The first card is at 0, which is falsy, so it gets no close button. Typing 5 as the
  // quantity puts "5" into a copy of the line, summed works out that copy, and change puts it in
  // the old one's place.
  return (
    <FormPage ButtonText="Submit" onPressSubmit={submit} saving={busy}>
      {made ? (
        <>
          <FormDropdown
            MandatorySign
            options={Object.keys(DECISIONS)}
            defaultValue="Status"
            value={status}
            onSelect={(_, one) => setStatus(one)}
          />
          <FactText label="Purchase Order No" value={entry.purchase_order_no} />
        </>
      ) : (
        <FormTextInput
          showStartText
          value={entry.purchase_order_no}
          placeHolder="Post Order Number"
          onChangeText={(purchase_order_no) => setEntry({ ...entry, purchase_order_no })}
        />
      )}
      <CascadePickers choices={storePicker} MandatorySign />
      <CascadePickers choices={supplier} MandatorySign />
      <FormTextInput
        showStartText
        value={entry.reference}
        placeHolder={t('REFERENCE')}
        onChangeText={(reference) => setEntry({ ...entry, reference })}
      />
      <DatePickerControl
        date={entry.po_date}
        placeholder={t('PURCHASE_ORDER_DATE')}
        onDateChange={(po_date) => setEntry({ ...entry, po_date })}
      />
      {(items.length > 0 || itemsFailed || made) && (
        <>
          {rows.map(({ key, line }, at) => (
            <ItemComponent
              key={key}
              line={line}
              options={store.lists.item}
              loading={store.loading === 'item'}
              onRetry={itemsFailed ? store.retry : undefined}
              onSelect={(item) => change(key, lineOf(item))}
              onChange={(figure: Figure, text) => change(key, summed({ ...line, [figure]: text }))}
              onClickClose={at ? () => setRows(rows.toSpliced(at, 1)) : undefined}
            />
          ))}
          <MainButton text="+ Add Item" onPress={() => setRows([...rows, rowOf(BLANK)])} />
        </>
      )}
      {total !== '' && <Text style={styles.total}>{`${t('TOTAL')} : ${total}`}</Text>}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  total: { marginVertical: 10, color: theme.main, fontSize: 18, fontWeight: '700', textAlign: 'right' },
});
