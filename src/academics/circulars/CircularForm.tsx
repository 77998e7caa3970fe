/*
 * Holds the entries for a new circular, checks them and sends them, while the caller decides which
 * choices are offered, what must be filled in and which fields the server gets. submit takes the
 * entries into one draft, and the checks and the parts both work from that draft. Between them
 * come the test of the reference number, the notification text and the circular's number, in that
 * order. Only a successful save empties the form.
 */
import { useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { useNotificationText } from '@/core/notificationText';
import { firstFailing, nextNumber, save, useBusy } from '@/core/saving';
import type { Fields } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { type Choice, type ChoiceFilter, useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import type { PickedFile } from '@/platform/pickers';
import { Attachments } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import type { CircularChoices } from './choices';
import { useReferenceNo } from './useReferenceNo';

/** What has been entered. */
interface Draft {
  ids: ChoiceFilter;
  title: string;
  reference: string;
  contents: string;
  date: string;
  /** At most one. */
  files: PickedFile[];
}

interface Props {
  choices: CircularChoices;
  /** How much of a photo's quality is kept. */
  quality?: number;
  /** What must be there, in the order in which it is asked for. */
  checks: (draft: Draft, missing: Choice | undefined) => [failed: boolean, text: string][];
  /**
   * Called only once the circular has its number and its notification text, so both can be used as
   * they are.
   */
  parts: (draft: Draft, numbered: { circular_no: number; notification: string }) => Fields;
  /** The server isn't told which client sends. */
  plain?: boolean;
  /** The next circular is for the same people, unless the user says otherwise. */
  keepsAudience?: boolean;
}

/** A numbered notice of the school: whom it is for, what it says, and at most one file. */
export function CircularForm({ choices: lists, quality, checks, parts, plain, keepsAudience }: Props) {
  const whose = useWhose();
  const choices = useChoices(lists, whose);
  const files = useAttachments({ keeps: 'none', quality });
  const notificationOf = useNotificationText('CIRCULAR');
  const reference = useReferenceNo();
  // An empty string means that no date has been chosen, which is what the checks test for.
  const [date, setDate] = useState('');
  const [title, setTitle] = useState('');
  const [contents, setContents] = useState('');
  const [busy, run] = useBusy();

  // The draft is put together once, before any waiting, so what is sent is what was checked, even
  // if a field changes in the meantime.
  const submit = () => {
    const draft = { ids: choices.filter, title, reference: reference.number, contents, date, files: files.parts() };
    // The checks run before the form becomes busy, and the words they yield are shown in place of
    // sending.
    const words = firstFailing(checks(draft, choices.missing));
    if (words) return showOkAlert(words);
    void run(async () => {
      // Stands first, so that a reference number already in use ends the work before a circular
      // number is asked for.
      if (!(await reference.isFree())) return;
      const notification = await notificationOf({ title, subject: title, date });
      const { institute_id } = whose;
      const circular_no = await nextNumber(
        { path: 'api/circular/getCircularNumber', form: { institute_id } },
        'circular_no',
      );
      // Without a number nothing is sent, and the entries stay for another try.
      if (!circular_no) return;
      const sent = await save({ path: 'api/circular', plain, parts: parts(draft, { circular_no, notification }) });
      // Runs whether or not the save succeeded, which is why it stands before the test of sent.
      reference.forget();
      if (!sent) return;
      // Dropping from the stream onwards leaves the audience chosen; otherwise all choices go.
      if (keepsAudience) choices.drop('stream');
      else choices.clear();
      // Reached only after a successful save, so a failed one leaves the text, the date and the
      // files in place.
      reference.type('');
      setDate('');
      setTitle('');
      setContents('');
      files.clear();
      ErrorAlert(t('CIRCUALR_UPLOADED'));
    });
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy && t('PLEASE_WAIT_LOADER_CIRCULAR')}
      preparing={files.preparing}
    >
      <CascadePickers choices={choices} />
      <DatePickerControl date={date} placeholder={t('CIRCULAR_DATE')} onDateChange={setDate} />
      <FormTextInput value={title} onChangeText={setTitle} placeHolder={t('LISTITEM_CIRCULARTITLE_TEXT')} />
      <FormTextInput
        value={reference.number}
        onChangeText={reference.type}
        onBlur={reference.leave}
        placeHolder={t('LISTITEM_REFRENCE_NO_TEXT')}
      />
      <TextInputArea value={contents} onChangeText={setContents} placeHolder={t('DISCRIPTION_TEXT')} />
      <Attachments files={files} Note={t('ATTACHMENT_NOTE')} />
    </FormPage>
  );
}
