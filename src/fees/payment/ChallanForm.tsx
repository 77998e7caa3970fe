/*
 * Uploads the stamped challan for a receipt that has been filed before. The institute is loaded
 * first, since its symbol and currency go into what is sent. Submitting checks the date and the
 * file, then `send` fills in the notification, saves it all in one request and goes home. The form
 * stays open when the save isn't accepted.
 */
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { fillMarks } from '@/core/marks';
import { useNotificationTemplate } from '@/core/notificationText';
import { firstFailing, save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { useAttachments } from '@/core/useAttachments';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { AttachmentNote, AttachmentPreviewStrip, ButtonBar } from '@/ui/form/Attachments';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Loaded } from '@/ui/Loaded';
import { MessageView } from '@/ui/status';
import { type FeeInstituteRecord, fetchInstitute } from '../gateway/institute';
import type { ChallanReceipt } from './FeePaymentScreen';

interface Props {
  receipt: ChallanReceipt;
}

/** Takes the challan that the bank has stamped, for a receipt that waits for it. */
export function ChallanForm({ receipt }: Props) {
  const { institute_id } = useWhose();
  // The institute's symbol is sent as the prefix of the receipt, so without one the user gets a
  // message and no form.
  return (
    <Loaded
      load={() => fetchInstitute(institute_id)}
      render={(institute) =>
        institute.institution_symbol ? (
          <Form receipt={receipt} institute={institute} />
        ) : (
          <MessageView Message={t('NO_RECEIPT_PREFIX')} />
        )
      }
    />
  );
}

/**
 * Mounted only once the institute is there and has a symbol, so neither is checked again here.
 */
function Form({ receipt, institute }: Props & { institute: FeeInstituteRecord }) {
  // `itemID` tells the server which receipt to update; the other fields are for showing and for
  // the notification.
  const { Name, FromMonth, ToMonth, paid_amount_Total, itemID, recieptNo } = receipt;
  const { user_id, user_roles_id, institute_id, academic_year_id } = useWhose();
  const scene = useScene();
  const template = useNotificationTemplate('FEES_COLLECTION_CHALLAN_UPLOAD');
  const today = useToday();
  // The state stays undefined until a date is picked, and today's stands in for it. An empty
  // string isn't replaced that way, which is why `submit` still checks the date.
  const [receipt_date = today, setDate] = useState<string>();
  const [remarks, setRemarks] = useState('');
  const challan = useAttachments({ keeps: 'none' });
  const [saving, run] = useBusy();

  const send = async () => {
    // '#####' contains '##', and '%%%' contains '%%': the longer mark of each pair is listed
    // first, so keep that order when adding marks. A missing amount becomes an empty text, while 0
    // stays '0'. The receipt goes out as 'NOT VERIFIED', and the attachment as a PDF with a fixed
    // name, whatever was picked.
    const accepted = await save({
      path: 'api/feescollection/updateFeeCollectionWithFeeChallan',
      method: 'PUT',
      parts: {
        login_id: user_id,
        user_roles_id,
        student_user_id: user_id,
        notification: fillMarks(await template.forSave(), {
          '#####': Name,
          '%%%': institute.CurrenciesRef?.currency_symbol,
          '@@@@@': String(paid_amount_Total ?? ''),
          '##': FromMonth,
          '%%': ToMonth,
        }),
        id: itemID,
        institute_id,
        academic_year_id,
        receipt_date,
        from_bank_name: '',
        cheque_date: '',
        cheque_dd_no: '',
        prefix: institute.institution_symbol,
        receipt_no: recieptNo,
        remarks,
        terms_and_condition_1: '',
        terms_and_condition_2: '',
        terms_and_condition_3: '',
        terms_and_condition_4: '',
        status: 'NOT VERIFIED',
        uploadpath: 'fee_challan_attachment',
        deposited_challan_print_old: '',
        deposited_challan_print: challan
          .parts(() => 'challan.pdf')
          .map((file) => ({ ...file, type: 'application/pdf' })),
      },
    });
    // Nothing is cleared here, so the date, the remarks and the file are still there for another
    // try.
    if (!accepted) return;
    ErrorAlert(t('UPLOADED'));
    scene.home();
  };
  const submit = () => {
    // The date is listed before the file, so with both missing the user is told of the date first.
    const words = firstFailing([
      [!receipt_date, t('PLEASE_SELECT_DATE')],
      [!challan.count, t('PLEASE_SELECT_FILE')],
    ]);
    // `run` wraps the sending so that `saving` can show on the page meanwhile.
    if (words) ErrorAlert(words);
    else void run(send);
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={saving} preparing={challan.preparing}>
      <Fact label={t('RECIEPT_NUMBER_TEXT')} value={recieptNo} />
      <Fact label={t('ATTENDANCE_STUDENTNAME_TEXT')} value={Name} />
      <Fact label={t('PERIOD')} value={[FromMonth, ToMonth].join('-')} />
      <Fact label={t('FEE_Paid_Fee_TEXT')} value={paid_amount_Total} />
      <DatePickerControl
        date={receipt_date}
        placeholder={t('SELECT_CHALLAN_DEPOSITED_DATE')}
        min={null}
        onDateChange={setDate}
      />
      <ButtonBar buttons={[{ icon: 'file-text', text: t('Choose_File_text'), onPress: challan.pickDoc }]} />
      <AttachmentNote Note={t('ATTACHMENT_NOTE_PDF')} />
      <AttachmentPreviewStrip {...challan} />
      <FormTextInput value={remarks} onChangeText={setRemarks} placeHolder={t('REMARKS')} />
    </FormPage>
  );
}
