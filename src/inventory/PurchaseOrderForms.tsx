import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { loginExpired } from '@/core/expiredLogin';
import type { SceneLaunchParams } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { lookUp, save } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { type Answer, bySuccess, recordsIn, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useWhose } from '@/core/whose';
import { RetryNotice } from '@/ui/SceneNotice';
import { Awaited } from '@/ui/status';
import { useAnew } from '@/ui/Tabs';
import { OrderForm } from './OrderForm';
import { BLANK, nextOrderNumber, type PurchaseOrderDetailRow, storedLine } from './orders';

const CHECK = 'api/purchaseorder/checkPurchaseOrder';

/** What an order form waits for before it opens. */
function useAnswer(ask: () => Promise<Answer>) {
  const latest = useLatest();
  const [answer, setAnswer] = useState<Answer>();
  const again = () => {
    setAnswer(undefined);
    void latest(ask, setAnswer);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(again, []);
  return { answer, again };
}

/** Raises an order, under the number after the last one unless another is typed. */
export function PurchaseOrderAddScreen() {
  const beginAnew = useAnew();
  const { academic_year_id, institute_id } = useWhose();
  const { answer } = useAnswer(() =>
    send({ path: 'api/common/getlastpurchaseOrderid', json: { academic_year_id, institute_id } }),
  );
  if (!answer) return <Awaited />;

  const store = async (json: Record<string, unknown>) => {
    const titled = { title: 'Information' };
    const checked = await lookUp({ beforeSave: true, path: CHECK, json, accepts: bySuccess }, titled);
    if (!checked) return;
    if (checked.data != null) return showOkAlert(`There is an order ${json.purchase_order_no} already.`);
    if (!(await save({ path: 'api/purchaseorder/add', json, accepts: bySuccess }, titled))) return;
    ErrorAlert('Data Inserted Successfully');
    beginAnew();
  };
  const purchase_order_no = nextOrderNumber(answer.outcome === 'accepted' ? answer.reply.data : null);
  return <OrderForm order={{ purchase_order_no, reference: '', po_date: '', lines: [BLANK] }} onSubmit={store} />;
}

type Launch = Pick<SceneLaunchParams, 'title' | 'username' | 'academic_year_id' | 'Language_CODE'> &
  Pick<SceneLaunchParams, 'Institute_ID' | 'Name' | 'role' | 'Departments'>;

export interface DecisionBag extends Launch {
  EmployeeId?: Id;
  userId?: Id;
  orderDetails: PurchaseOrderDetailRow;
}

/** Issues or rejects an order, which can be changed on the way. */
export function PurchaseOrderEditScreen({ orderDetails }: DecisionBag) {
  const scene = useScene();
  const { purchase_order_no, reference, po_date, StoreRef, SupplierTypeRef, SupplierRef } = orderDetails;
  const number = encodeURIComponent(purchase_order_no);
  const { answer, again } = useAnswer(() => send({ path: `api/purchaseorder/getOnePurchaseOrder/${number}` }));
  if (!answer) return <Awaited />;
  if (answer.outcome !== 'accepted') return <RetryNotice why={answer.message} again={again} />;

  const update = async (json: Record<string, unknown>) => {
    // The check is made for new orders: it refuses a number that exists, as this one has to.
    const checked = await send({ beforeSave: true, path: CHECK, json });
    if (loginExpired(checked.reply)) return;
    if (checked.outcome === 'failed') return showOkAlert(checked.reply?.message ?? checked.message);
    if (checked.outcome === 'accepted') return showOkAlert('This order is gone. Nothing was changed.');
    const path = `api/purchaseorder/${number}`;
    if (!(await save({ path, method: 'PUT', json, accepts: bySuccess }, { title: 'Error' }))) return;
    ErrorAlert('Purchaseorder updated successfully.');
    scene.back();
  };
  const lines = (recordsIn(answer.reply.data) as PurchaseOrderDetailRow[]).map(storedLine);
  return (
    <OrderForm
      order={{
        purchase_order_no,
        reference: reference ?? '',
        po_date: po_date ? dayjs(po_date).format('YYYY-MM-DD') : '',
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
  );
}
