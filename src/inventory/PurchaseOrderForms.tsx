/*
 * Holds the two forms through which an order is written: one raises a new order, the other changes
 * one that exists. Both fill the same OrderForm and differ in what they load first and what they
 * do on submit. Each submit asks the server about the order number before it saves, but they read
 * the answer in opposite ways: adding needs the number to be free, editing needs it to be taken.
 */
import dayjs from 'dayjs';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { calendarDay, DAY } from '@/core/dates';
import type { SceneLaunchParams } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { needed } from '@/core/needed';
import { recordsIn } from '@/core/records';
import { postRequest } from '@/core/requests';
import { lookUp, save } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { bySuccess, send } from '@/core/server';
import { useWhose } from '@/core/whose';
import { knownDate } from '@/i18n/knownDate';
import { Loaded } from '@/ui/Loaded';
import { useAnew } from '@/ui/Tabs';
import { OrderForm } from './OrderForm';
import { BLANK, nextOrderNumber, type PurchaseOrderDetailRow, storedLine } from './orders';

const CHECK = 'api/purchaseorder/checkPurchaseOrder';

/** Raises an order, under the number after the last one unless another is typed. */
export function PurchaseOrderAddScreen() {
  const scene = useScene();
  const beginAnew = useAnew();
  const { academic_year_id, institute_id } = useWhose();
  // One that can't be had is told in an alert; the form then opens with the first number.
  const lastNumber = () =>
    postRequest('api/common/getlastpurchaseOrderid', { academic_year_id, institute_id }, { isWanted: scene.isOpen });
  // Stops at the first step that fails: the number is looked up, then the order is saved, and only
  // then is success told. As beginAnew comes last, a refused or failed save returns before it.
  const store = async (json: Record<string, unknown>) => {
    const titled = { title: 'Information' };
    const checked = await lookUp({ beforeSave: true, path: CHECK, json, accepts: bySuccess }, titled);
    if (!checked) return;
    // Data in an accepted answer is the order that already has this number, so saving would make a
    // second one.
    if (checked.data != null) return showOkAlert(`There is an order ${json.purchase_order_no} already.`);
    if (!(await save({ path: 'api/purchaseorder/add', json, accepts: bySuccess }, titled))) return;
    ErrorAlert('Data Inserted Successfully');
    beginAnew();
  };
  // The first line must be BLANK itself, not a copy: isNameless tells an untouched line by
  // identity, and would take a copy for a line whose item is lost.
  return (
    <Loaded
      load={lastNumber}
      render={({ data }) => (
        <OrderForm
          order={{ purchase_order_no: nextOrderNumber(data), reference: '', po_date: '', lines: [BLANK] }}
          onSubmit={store}
        />
      )}
    />
  );
}

type Launch = Pick<SceneLaunchParams, 'title' | 'username' | 'academic_year_id' | 'Language_CODE'> &
  Pick<SceneLaunchParams, 'Institute_ID' | 'Name' | 'role' | 'Departments'>;

/**
 * The edit screen reads orderDetails alone; the other fields travel with the scene.
 */
export interface DecisionBag extends Launch {
  EmployeeId?: Id;
  userId?: Id;
  orderDetails: PurchaseOrderDetailRow;
}

/** Issues or rejects an order, which can be changed on the way. */
export function PurchaseOrderEditScreen({ orderDetails }: DecisionBag) {
  const scene = useScene();
  const { purchase_order_no, reference, po_date, StoreRef, SupplierTypeRef, SupplierRef } = orderDetails;
  // Numbers can be typed by hand, so one like "PO/7" is encoded to "PO%2F7" and stays a single
  // segment of the path.
  const number = encodeURIComponent(purchase_order_no);
  const day = dayjs(knownDate(calendarDay(po_date)));
  const update = async (json: Record<string, unknown>) => {
    // The check is made for new orders: it refuses a number that exists, as this one has to, or brings its order.
    const checked = await send({ beforeSave: true, path: CHECK, json });
    if (checked.outcome === 'expired') return;
    if (checked.outcome === 'failed') return showOkAlert(checked.reply?.message ?? checked.message);
    // Accepted without data means that no order has this number. A refusal is the usual answer
    // here and falls through to the save.
    if (checked.outcome === 'accepted' && checked.reply.data == null)
      return showOkAlert('This order is gone. Nothing was changed.');
    const path = `api/purchaseorder/${number}`;
    if (!(await save({ path, method: 'PUT', json, accepts: bySuccess }, { title: 'Error' }))) return;
    ErrorAlert('Purchaseorder updated successfully.');
    scene.back();
  };
  const load = async () => {
    // orderDetails is only one row of the order, so all its lines are fetched before the form
    // opens.
    const { data } = await needed({ path: `api/purchaseorder/getOnePurchaseOrder/${number}` });
    return (recordsIn(data) as PurchaseOrderDetailRow[]).map(storedLine);
  };
  // A date that can't be read opens the form with an empty one, and an order without lines with
  // one BLANK. The supplier is filled in only together with its type.
  return (
    <Loaded
      load={load}
      render={(lines) => (
        <OrderForm
          order={{
            purchase_order_no,
            reference: reference ?? '',
            po_date: day.isValid() ? day.format(DAY) : '',
            lines: lines.length ? lines : [BLANK],
          }}
          made={{
            store: StoreRef ? { store: StoreRef } : {},
            supplier: {
              ...(SupplierTypeRef && { type: SupplierTypeRef }),
              ...(SupplierTypeRef && SupplierRef && { supplier: SupplierRef }),
            },
          }}
          onSubmit={update}
        />
      )}
    />
  );
}
