import { type ReactNode, useEffect, useState } from 'react';
import { type Choice, type ChoiceFilter, type ChoiceLists, useChoices } from '@/core/choices';
import type { Place } from '@/core/pickList';
import { firstFailing, useBusy } from '@/core/saving';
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
  /** The chain of choices that leads to the class and subject, and whose form it is. */
  choices: ChoiceLists;
  place: Place;
  title: TextKey;
  /** The title stands over the choices, and is starred like them. */
  titleFirst?: boolean;
  /** The day to hand the work in; "" where the user must choose one. */
  firstDate?: string;
  /** Marks the choices as those that must be made. */
  starred?: boolean;
  /** Something is attached, so that the description may stay empty. */
  attached: boolean;
  attachments: ReactNode;
  /** What a missing choice, title or description says, and how. */
  unchosen: (choice: Choice) => string;
  untitled: () => string;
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
    place,
    titleFirst,
    firstDate,
    starred,
    attached,
    attachments,
    unchosen,
    untitled,
    empty,
    alert,
    sending,
    send,
    onSent,
  } = props;
  const choices = useChoices(props.choices, place);
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const [date, setDate] = useState(firstDate ?? '');
  const [busy, run] = useBusy();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the first list is asked when the form opens
  useEffect(() => void choices.open(), []);

  const { missing, filter: ids, chosen } = choices;
  const submit = () => {
    const words = firstFailing([
      [!!missing, missing ? unchosen(missing as Choice) : ''],
      [firstDate !== undefined && !date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!title, untitled()],
      [!description && !attached, empty()],
    ]);
    if (words) return alert(words);
    void run(async () => {
      if (!(await send({ ids, subject: chosen.subject.SubjectRef.subject_name, title, description, date }))) return;
      choices.clear();
      setTitle('');
      setDescription('');
      setDate(firstDate ?? '');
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
      busy={choices.loading !== null || (busy && !sending)}
      sending={busy && sending && t(sending)}
    >
      {titleFirst && titleField}
      <CascadePickers choices={choices} MandatorySign={starred} />
      {firstDate !== undefined && (
        <DatePickerControl date={date} placeholder={t('ATTENDANCE_SELECTSUB_DATE_TEXT')} onDateChange={setDate} />
      )}
      {!titleFirst && titleField}
      <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
      {attachments}
    </FormPage>
  );
}
