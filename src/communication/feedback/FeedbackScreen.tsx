/*
 * Gathers a description, a phone number, a mail address and files, and hands them as one message
 * to the device's mail program. submit settles first whether there is an address to write to and
 * whether files can go along, then leaves the rest to write, which composes the message. All
 * entries live in this component's state.
 */
import { useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import { useBusy } from '@/core/saving';
import { settings } from '@/core/settings';
import { useAttachments } from '@/core/useAttachments';
import { t } from '@/i18n';
import { mailTakesFiles, writeMail } from '@/platform/mail';
import { Attachments } from '@/ui/form/Attachments';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';

/** What users think of the client. The server takes none of it, so it goes by the device's own mail program. */
export function FeedbackScreen() {
  const [description, setDescription] = useState('');
  const [mobile, setMobile] = useState('');
  const [email, setEmail] = useState('');
  const files = useAttachments({ quality: 0.5 });
  const [busy, run] = useBusy();

  const write = () =>
    run(async () => {
      // A contact left empty gives '' and is dropped by the filter below, so no label stands
      // without its value. A description and a phone number alone make two paragraphs with a blank
      // line between them.
      const text = [
        description,
        mobile && `${t('MOBILE_NUMBER_TEXT')} ${mobile}`,
        email && `${t('EMAIL_ID_TEXT')} ${email}`,
      ];
      const mail = {
        to: settings.feedbackAddress,
        subject: t('FeedBack_Header'),
        text: text.filter(Boolean).join('\n\n'),
        files: files.parts(ownName),
      };
      // Whether the mail is sent in the end, only its program knows: the entries stay.
      if (!(await writeMail(mail)))
        showOkAlert('There is no mail program on this device that could send your feedback.');
    });
  const submit = async () => {
    if (!settings.feedbackAddress) return showOkAlert('Your school takes no feedback here.');
    // The count is tested first, so the mail program's abilities are asked about only when there
    // are files.
    if (!files.count || (await mailTakesFiles())) return write();
    // write is passed to the alert and not called here, so that the user learns about the files
    // before the mail program takes over.
    ErrorAlert('Your files can’t be handed on. Please attach them in your mail program.', write);
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy} preparing={files.preparing}>
      <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
      <FormTextInput value={mobile} onChangeText={setMobile} placeHolder={t('MOBILE_NUMBER_TEXT')} />
      <FormTextInput value={email} onChangeText={setEmail} placeHolder={t('EMAIL_ID_TEXT')} />
      <Attachments files={files} libraryFirst />
    </FormPage>
  );
}
