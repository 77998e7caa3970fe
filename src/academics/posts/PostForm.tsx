import { type ReactNode, useState } from 'react';
import type { ChoiceLists } from '@/core/choices';
import { firstFailing, useBusy } from '@/core/saving';
import { type Choice, type ChoiceFilter, useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';

/** What has been entered when a form is sent. */
export interface Draft {
  ids: ChoiceFilter;
  /** The name of the chosen subject. */
  subject: string;
  title: string;
  description: string;
  date: string;
}

interface Props {
  /** The chain of choices that leads to the class and subject. */
  choices: ChoiceLists;
  title: TextKey;
  /** What else this kind asks for, under the choices, and what it says where that is missing. */
  more?: { view: ReactNode; check: [failed: boolean, text: string] };
  /** The title stands over the choices, and is starred like them. */
  titleFirst?: boolean;
  /** The day to hand the work in; "" where the user must choose one. */
  firstDate?: string;
  /** Marks the choices as those that must be made. */
  starred?: boolean;
  /** Something is attached, so that the description may stay empty. */
  attached: boolean;
  /** Photos are still being made ready to send. */
  preparing: boolean;
  attachments: ReactNode;
  /** What a missing choice, title or description says, and how. */
  unchosen: (choice: Choice) => string;
  /** Without it the title may stay empty. */
  untitled?: () => string;
  empty: () => string;
  alert: (text: string) => void;
  /** What covers the form while it is being sent; the usual sign unless given. */
  sending?: TextKey;
  /** Sends the draft; what it gives says whether the server accepted it. Only then is the form cleared. */
  send: (draft: Draft) => Promise<unknown>;
  onSent: () => void;
}

/** What staff post to a class: where it goes, what it says, and what comes with it. */
export function PostForm(props: Props) {
  const {
    titleFirst,
    firstDate,
    starred,
    attached,
    preparing,
    attachments,
    unchosen,
    untitled,
    empty,
    alert,
    sending,
    send,
    onSent,
  } = props;
  const choices = useChoices(props.choices, useWhose());
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const [date = firstDate ?? '', setDate] = useState<string>();
  const [busy, run] = useBusy();

  const { missing, filter: ids } = choices;
  const submit = () => {
    const words = firstFailing([
      [!!missing, missing ? unchosen(missing) : ''],
      ...(props.more ? [props.more.check] : []),
      [firstDate !== undefined && !date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!title && !!untitled, untitled?.() ?? ''],
      [!description && !attached, empty()],
    ]);
    if (words) return alert(words);
    void run(async () => {
      if (!(await send({ ids, subject: choices.nameOf('subject'), title, description, date }))) return;
      choices.clear();
      setTitle('');
      setDescription('');
      setDate(undefined);
      onSent();
    });
  };

  const titleField = (
    <FormTextInput value={title} onChangeText={setTitle} placeHolder={t(props.title)} showStartText={titleFirst} />
  );
  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy && (sending ? t(sending) : true)}
      preparing={preparing}
    >
      {titleFirst && titleField}
      <CascadePickers choices={choices} MandatorySign={starred} />
      {props.more?.view}
      {firstDate !== undefined && (
        <DatePickerControl date={date} placeholder={t('ATTENDANCE_SELECTSUB_DATE_TEXT')} onDateChange={setDate} />
      )}
      {!titleFirst && titleField}
      <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
      {attachments}
    </FormPage>
  );
}
