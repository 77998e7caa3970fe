/*
 * Collects who is invited to a meeting, with its date, title and description, and saves the whole
 * as one record. A press on the button goes through submit, which stops at the first gap in the
 * form, and then send, which gets a meeting number, fills the notification text and posts. The
 * choices live in useChoices and the rest in local state. Both are emptied only after the save has
 * succeeded, so a failure leaves the form as it was filled in.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { fillMarks } from '@/core/marks';
import { useNotificationTemplate } from '@/core/notificationText';
import { firstFailing, nextNumber, save, useBusy } from '@/core/saving';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { invited } from './invited';

/** What is said while a choice isn't made. */
const FIRST: Record<string, TextKey> = {
  stream: 'PICKER_SELECT_STREAM',
  shift: 'SHIFTFIRST',
  class: 'CLASSFIRST',
  section: 'SECTIONFIRST',
  student: 'SELECT_STUDENT_TEXT',
};

/** Invites the parents of some students to a meeting. */
export function ParentMeetingUploadScreen() {
  const whose = useWhose();
  const { institute_id, academic_year_id, employee_id, name } = whose;
  const template = useNotificationTemplate('PTM');
  // The role decides what is offered: a teacher gets only streams and a shift of their own where
  // these are known, others the full lists.
  const people = useChoices(invited(whose), whose);
  // An empty string means not filled in: submit tests for it, and send returns to it after saving.
  const [meeting_date, setDate] = useState('');
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const descriptionField = useRef<TextInput>(null);
  const [busy, run] = useBusy();

  const submit = () => {
    const { missing } = people;
    // The name of the missing choice is the key into FIRST, so a choice added in invited needs an
    // entry there too.
    const unchosen = missing ? t(FIRST[missing.name]!) : '';
    // The order decides which gap is named. A missing student waits until the date is there: with
    // neither, the date is asked for first, while a missing class comes before both.
    const words = firstFailing([
      [!!missing && missing.name !== 'student', unchosen],
      [!meeting_date, t('MEETING_DATE_TEXT')],
      [!!missing, unchosen],
      [!title, t('TITLE')],
      [!description, t('DESCRIPTION')],
    ]);
    if (words) return showOkAlert(words);
    void run(send);
  };

  const send = async () => {
    const notice = await template.forSave();
    const manner = { text: 'Something Went Wrong' };
    const form = { academic_year_id, institute_id };
    const ptm_no = await nextNumber({ path: 'api/parentteachermeeting/getMeetingNumber', form }, 'ptm_no', manner);
    // Without a number nothing is posted. The test is for null alone, so a number 0 would still go
    // through.
    if (ptm_no === null) return;
    const { stream_id, shift_id, class_id, section_id, student_id } = people.filter;
    // The mark ### is also part of #####, so filling the shorter one first would break up the
    // longer; keep the longer one on top.
    const json = {
      ptm_no,
      title,
      institute_id,
      employee_id,
      stream_id,
      shift_id,
      class_id,
      section_id,
      notification: fillMarks(notice, {
        '#####': name,
        '###': dayjs().format('DD-MM-YYYY'),
        '%%%%%': meeting_date,
      }),
      student_id,
      academic_year_id,
      description,
      meeting_date,
    };
    if (!(await save({ path: 'api/parentteachermeeting/add', json }, manner))) return;
    people.clear();
    setDate('');
    setTitle('');
    setDescription('');
    showOkAlert('PTM Succesfully Uploaded');
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy}>
      <CascadePickers choices={people} />
      <DatePickerControl
        date={meeting_date}
        placeholder={t('MEETING_DATE_TEXT')}
        min="2000-01-01"
        onDateChange={setDate}
      />
      <FormTextInput
        value={title}
        onChangeText={setTitle}
        onSubmitEditing={() => descriptionField.current?.focus()}
        placeHolder={t('Title_MEETING')}
      />
      <TextInputArea
        ref={descriptionField}
        value={description}
        onChangeText={setDescription}
        placeHolder={t('MEETING_DISCRIPTION_TEXT')}
      />
    </FormPage>
  );
}
