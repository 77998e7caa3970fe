/*
 * Collects a student, a type, a date, a time and a description, and files them as a late arrival
 * or early departure. The cascading pickers supply the choices from stream to student, while the
 * other fields live in the screen's own state. Submitting checks the required fields first and
 * then saves under the busy flag. Only a successful save leads to the notice and a fresh form.
 */
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { tells } from '@/core/pickList';
import { firstFailing, useBusy } from '@/core/saving';
import { useChoices } from '@/core/useChoices';
import { useTimeOfDay, useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl, TimePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { useAnew } from '@/ui/Tabs';
import { type ArrivalDepartureRecord, addArrivalDeparture, TYPES } from './arrivals';

/**
 * The json names are the fields that a request needs, and through them the lists build on one
 * another: the section request takes class_id, and the student request takes section_id, which
 * come from choices made in the lists before.
 */
const lists: ChoiceLists = {
  stream: {
    path: 'api/department/getStreamAndDepartmentsWithinInstituteType',
    json: ['institute_id'],
    also: { department_type: 1, generate_type: 1 },
    tell: tells.titled,
  },
  shift: { ...pickLists.shifts, tell: tells.error },
  class: {
    path: 'api/class/getClassWithinStreamOrDepartment',
    json: ['institute_id', 'stream_id'],
    tell: tells.titled,
  },
  section: { path: pickLists.batches.path, json: ['institute_id', 'class_id'], tell: tells.titled },
  student: {
    path: 'api/common/getallStudentwithinSection',
    json: ['institute_id', 'academic_year_id', 'section_id'],
    tell: tells.titled,
  },
};

/** Files that a student came late or left early. */
export function ArrivalDepartureAddScreen() {
  const beginAnew = useAnew();
  const whose = useWhose();
  const { academic_year_id, institute_id, user_id: userID } = whose;
  const choices = useChoices(lists, whose);
  const [type, setType] = useState<ArrivalDepartureRecord['type']>();
  const today = useToday();
  const now = useTimeOfDay();
  // The default holds while nothing is picked: the state is undefined and the date follows
  // useToday, until setDate stores one. The time below works alike.
  const [date = today, setDate] = useState<string>();
  const [time = now, setTime] = useState<string>();
  const [description, setDescription] = useState('');
  const [saving, run] = useBusy();

  const Submit = () => {
    // These come from the pickers, not from the screen's state. A truthy semesters decides that
    // semester_id is sent; otherwise it goes out as undefined, whatever the filter holds.
    const { stream_id, shift_id, class_id, semesters, semester_id, section_id, student_id } = choices.filter;
    const missing = firstFailing([
      [!student_id, t('SELECT_STUDENT_TEXT')],
      [!type, t('TYPE_TEXT')],
      [!date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!description, t('Insert_DESCRPTION')],
    ]);
    // A missing type has already failed a row above. Testing it again narrows the type, so that
    // the call below gets a value that can't be undefined.
    if (missing || !type) return ErrorAlert(missing);
    void run(async () => {
      const saved = await addArrivalDeparture({
        academic_year_id,
        institute_id,
        date,
        description,
        department_id: String(stream_id),
        class_id: String(class_id),
        student_id: String(student_id),
        time,
        type,
        grno: '',
        mobile: '',
        section_id: String(section_id),
        shift_id: String(shift_id),
        userID,
        semester_id: semesters ? semester_id : undefined,
      });
      // A failed save leaves the form as it is, so the same entries can be sent again.
      if (!saved) return;
      showAlert({ title: 'Message', text: 'Arrival And Departure Add Successfully', cancelable: false });
      beginAnew();
    });
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={Submit} saving={saving}>
      <CascadePickers choices={choices} />
      <FormDropdown
        options={[...TYPES]}
        defaultValue={t('TYPE_TEXT')}
        value={type}
        onSelect={(_, one) => setType(one)}
      />
      <DatePickerControl date={date} placeholder={t('DATE_TEXT')} onDateChange={setDate} />
      <TimePickerControl date={time} placeholder={t('TIME_TEXT')} onDateChange={setTime} />
      <FormTextInput value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
    </FormPage>
  );
}
