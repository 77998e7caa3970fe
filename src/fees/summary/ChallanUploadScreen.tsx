/*
 * Hands in the stamped challan of one instalment, which goes back with the status NOT_VERIFIED.
 * The instalment's record is fetched by id on opening, while ChallanPage collects the file, the
 * date and the choice of late fee and passes the last two to `upload`. That needs the record, so
 * it looks it up again if the first request brought none; partsOf then turns it into form parts,
 * which are saved along with the file. The amounts on show come from the params, those sent come
 * from the fetched record.
 */
import { useEffect, useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { counted } from '@/core/amounts';
import { lookUp, save } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { type Reply, type Request, send } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { useLatest } from '@/core/useLatest';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { Table } from '@/ui/Table';
import { ChallanPage, type Deposit } from './ChallanPage';
import type { ChallanUploadParams, StudentFeeCollectionRecord } from './instalments';

/**
 * Shared by the lookup and the update, so that the record is read from and written to the same
 * server.
 */
const LIVE = { base: 'API_BASE_LIVE_URL' } as const;

/** Tells the school that the challan of one instalment was paid at the bank. */
export default function ChallanUploadScreen(bag: ChallanUploadParams) {
  const scene = useScene();
  // Undefined until an answer is accepted. The page can be filled in meanwhile, as `upload` copes
  // with a missing record.
  const [record, setRecord] = useState<Reply>();
  const latest = useLatest();
  const challan = useAttachments({
    keeps: 'none',
    quality: 0.5,
    onAdd: () => iOS && showOkAlert(t('ONLY_ONE_SELECT')),
  });

  // Used both on opening and by `upload`. A reply without feeCollectionData must not be accepted,
  // because partsOf reads the row's fields without testing for it.
  const request: Request = {
    ...LIVE,
    path: `api/feecollection/${bag.id}`,
    accepts: (reply) => !!reply.feeCollectionData,
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    // An answer that isn't accepted leaves `record` unset, so submitting asks again.
    void latest(
      () => send(request),
      (answer) => answer.outcome === 'accepted' && setRecord(answer.reply),
    );
  }, []);

  // Without the fee heads there is the instalment's own total, from which the concession is taken already.
  const fees = bag.FeeDetails.length
    ? bag.FeeDetails.reduce((sum, { fee_amount }) => sum + counted(fee_amount), -counted(bag.FeeScholarship))
    : counted(bag.FeePaid);

  // ChallanPage calls this only once a date and a file are there, and shows itself as saving until
  // it ends.
  const upload = async ({ late, date }: Deposit) => {
    const known = record ?? (await lookUp({ ...request, beforeSave: true }));
    // Without the record there is nothing to send back. The screen stays open with the date and
    // file as chosen.
    if (!known) return;
    // Kept, so that another try after a failed save needs no second lookup.
    setRecord(known);
    const accepted = await save({
      ...LIVE,
      path: 'api/feecollectionstudents/update',
      plain: true,
      parts: {
        ...partsOf(known, late, date),
        deposited_challan_print: challan.parts(() => 'camera.jpg'),
      },
    });
    // Only an accepted save closes the screen; otherwise the family can submit again without
    // filling in anything anew.
    if (!accepted) return;
    ErrorAlert(t('UPLOADED'));
    scene.back();
  };

  return (
    <ChallanPage
      student={bag}
      amounts={
        <Table
          columns={[
            { title: '', width: 110, cell: ([name]) => name },
            { title: t('NET_PAYABLE_AMOUNT'), width: 95, amount: true, cell: ([, amount]) => amount },
            { title: t('FEE_Paid_Fee_TEXT'), width: 85, amount: true, cell: ([, amount]) => amount },
          ]}
          rows={[
            ...bag.FeeDetails.map(({ FeeHeadRef, fee_amount }) => [FeeHeadRef?.fee_head_name, fee_amount] as const),
            ['Late Fees', bag.LATEFEECHARGES] as const,
          ]}
        />
      }
      fees={fees}
      lateFee={counted(bag.LATEFEECHARGES)}
      challan={challan}
      pick={{ icon: 'image', onPress: challan.picPhoto }}
      tell={ErrorAlert}
      send={upload}
    />
  );
}

/** The instalment goes back as it came, but for its status, the day on which it was paid, and what was paid. */
function partsOf(
  { feeCollectionData, feeCollectionItemData, feeSettingsData }: Reply,
  late: boolean,
  paid_date: string,
) {
  // The type is only asserted, not checked. Most fields may be absent or null, and these go out as
  // empty strings below.
  const row: StudentFeeCollectionRecord = feeCollectionData;
  // Without settings, or without a charge in them, 0 keeps the sums below working.
  const charge = feeSettingsData?.late_fee_charges ?? 0;
  // A number for the sums only; the `total` part carries the row's value as it came.
  const total = counted(row.total);
  const paying = counted(row.total_paying_amount);
  return {
    id: row.id,
    paid_date,
    due_date: row.FeeInstallmentRef?.due_date ?? '',
    late_fee_charge: charge,
    transaction_type: row.transaction_type ?? '',
    bank_id: row.bank_id ?? '',
    cheque_no: row.cheque_no ?? '',
    demand_draft_no: row.demand_draft_no ?? '',
    from_bank_name: row.from_bank_name ?? '',
    status: 'NOT_VERIFIED',
    total: row.total ?? '',
    fee_amount_type: row.fee_amount_type ?? '',
    ...(late
      ? { fee_with_fine: total, paying_fee_with_fine: paying }
      : { fee_without_fine: total - counted(charge), paying_fee_without_fine: paying - counted(charge) }),
    deposited_challan_print_old: row.deposited_challan_print ?? '',
    fee_collection_item: JSON.stringify(feeCollectionItemData ?? []),
    uploadpath: 'fee_challan_attachment',
  };
}
