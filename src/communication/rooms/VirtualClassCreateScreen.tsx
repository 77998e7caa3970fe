/*
 * Collects the details of a virtual class, makes sure its meeting id is free, and saves it. The id
 * is checked when its field loses focus and needed again at submit; both share one remembered
 * promise, so an unchanged id that is being checked or was found free isn't asked about twice.
 * Submitting validates the fields first, then waits for the id check, the notification text and
 * the next class number, one after the other. The screen goes back only after a successful save,
 * so a failed one leaves the form as it was.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { Id } from '@/core/login';
import { fillMarks } from '@/core/marks';
import { useNotificationTemplate } from '@/core/notificationText';
import { firstFailing, nextNumber, save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { send } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl, TimePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { invited } from './invited';
import type { UserType } from './virtualClasses';

export interface CreateBag {
  title: string;
  userType: UserType;
  userID?: Id;
  Name?: string;
  profileimage?: string;
  academic_year_id?: Id;
  institute_id?: Id;
  Language_CODE?: string;
}

const asked = { title: 'Information' };

/** Plans a virtual class for some sections. */
export function VirtualClassCreateScreen({ userType, userID, Name, academic_year_id, institute_id }: CreateBag) {
  const scene = useScene();
  const template = useNotificationTemplate('VIRTUALCLASSES');
  const people = useChoices(invited(userType), useWhose());
  const [meeting_id, setMeetingId] = useState('');
  const [virtual_class_date, setDate] = useState('');
  // Starts at the time of the first render, such as 14:05; later renders compute a new value, but
  // useState ignores it.
  const [start_time, setTime] = useState(dayjs().format('HH:mm'));
  const [busy, run] = useBusy();

  /** The id in the form once it is checked, and the answer: two classes of one id would share a room. */
  const checked = useRef<{ id: string; free: Promise<boolean> }>(null);
  const enterId = (id: string) => {
    // Forgets the check with each edit. A check still under way then finds no matching id and ends
    // without an alert or emptying the field.
    checked.current = null;
    setMeetingId(id);
  };
  const isFree = (id: string) => {
    // The promise is stored, not its result, so a submit that follows the blur at once waits for
    // the request already sent.
    if (checked.current?.id !== id) checked.current = { id, free: check(id) };
    return checked.current.free;
  };
  // May stand below isFree, which uses it, because isFree runs only from handlers, after the
  // render has defined both.
  const check = async (id: string) => {
    const json = { academic_year_id, id: 'new', institute_id, meeting_id: id };
    const answer = await send({ beforeSave: true, path: 'api/virtual_classes/checkMeetingId', json });
    if (answer.outcome === 'accepted') return true;
    if (checked.current?.id !== id) return false; // another one is in the form by now
    // A failed check isn't remembered: the same id can be tried again, for instance after a
    // connection error. Only a refusal empties the field as well.
    checked.current = null;
    const refused = answer.outcome === 'refused';
    if (refused) setMeetingId('');
    // Leaving the screen leaves the field too.
    if (scene.isOpen() && answer.outcome !== 'expired')
      showAlert({ title: refused ? 'Information' : 'Error', text: answer.message });
    return false;
  };

  const { missing } = people;
  const { stream_id, shift_id, class_id, section_id, student_id } = people.filter;
  // Neither the shift nor the students are required here; without ticked students, an empty list
  // is sent.
  const submit = () => {
    const text = firstFailing([
      [!meeting_id, 'Select Meeting Id'],
      [!stream_id, 'Select Stream'],
      [!class_id, 'Select Class'],
      [!section_id, 'Select Section'],
      [!virtual_class_date, 'Select Date'],
      [!start_time, 'Select Start Time'],
    ]);
    if (text) return showAlert({ title: 'Warning', text });
    void run(create);
  };

  const create = async () => {
    if (!(await isFree(meeting_id))) return;
    // An empty template still gives a notification text, a single dash.
    const notice = (await template.forSave()) || '-';
    const last = { path: 'api/virtual_classes/getVirtualClassNumber/', json: { academic_year_id, institute_id } };
    const virtual_class_no = await nextNumber(last, 'virtual_class_no', asked);
    // Compared with null on purpose of the value: a number of 0 would still be saved.
    if (virtual_class_no === null) return;
    const json = {
      academic_year_id,
      class_id,
      createdby: userID,
      department_id: stream_id,
      institute_id,
      meeting_id,
      section_id,
      student_id: student_id ?? [],
      shift_id,
      start_time,
      virtual_class_date,
      virtual_class_no,
      description: '',
      notification: fillMarks(notice, {
        '#####': Name,
        '@@@@@': meeting_id,
        '###': virtual_class_date,
      }),
    };
    const saved = await save({ path: 'api/virtual_classes/addmeeting', json }, asked);
    checked.current = null; // the id may be taken now, by this very class
    if (!saved) return;
    showAlert({ title: 'Success', text: 'Meeting Successfully Created' });
    scene.back();
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy}>
      <FormTextInput
        value={meeting_id}
        onChangeText={enterId}
        onBlur={() => meeting_id && void isFree(meeting_id)}
        placeHolder={t('MEETING_ID')}
      />
      {/* Whole sections can be invited too: the students needn't be ticked. */}
      <CascadePickers choices={{ ...people, missing: missing?.name === 'student' ? undefined : missing }} />
      <DatePickerControl
        date={virtual_class_date}
        placeholder={t('ATTENDANCE_SELECTSUB_DATE_TEXT')}
        onDateChange={setDate}
      />
      <TimePickerControl date={start_time} placeholder={t('Start_Date_Time')} onDateChange={setTime} />
    </FormPage>
  );
}
