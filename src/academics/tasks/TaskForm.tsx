/*
 * Collects a new task and sends it, with the form object deciding which people can be chosen, how
 * tasks are numbered and what the request looks like. Three chains of choices (people, priority,
 * status) stand beside three typed fields. A press on the button first checks them all, then
 * fetches the notice and a task number, saves, and only after success starts the form anew. The
 * exported screens differ in the form object that they pass.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { fillMarks } from '@/core/marks';
import { useNotificationTemplate } from '@/core/notificationText';
import { firstFailing, nextNumber, save, useBusy } from '@/core/saving';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { useAnew } from '@/ui/Tabs';
import { administratorForm, type TaskForm as Form, plainForm, principalForm, teacherForm } from './forms';
import { priority, status } from './tasks';

/** Gives a task to some teachers or to some students. */
function TaskForm({ form }: { form: Form }) {
  const whose = useWhose();
  const { institute_id, academic_year_id, user_id } = whose;
  const beginAnew = useAnew();
  const template = useNotificationTemplate('TASK');
  // The form object supplies these steps, and each step's shown test looks at the chosen kind:
  // streams and employees for staff, shift down to student for students.
  const people = useChoices(form.people, whose);
  // These two stay when the people change.
  const urgency = useChoices({ priority }, {});
  const progress = useChoices({ status }, {});
  const [task_name, setName] = useState('');
  const [task_date, setDate] = useState('');
  const [task_description, setDescription] = useState('');
  const [busy, run] = useBusy();

  // This order sets both where the pickers stand and whose gap is reported first: with user type
  // and priority both unset, the prompt is the one for the people.
  const chains = [people, urgency, progress];
  const missing = chains.find((chain) => chain.missing)?.missing;
  // A list that hasn't come yet counts as empty here, since its length is undefined.
  const nobody = !people.lists.employee?.length && !people.lists.student?.length;
  // The pairs are in the order in which complaints should appear, and the first that holds gives
  // the words. All are built before any is looked at, so the prompt must be guarded even when
  // nothing is missing.
  const submit = () => {
    const words = firstFailing([
      [!task_name, t('INSERT_TASKNAME')],
      [!!missing, missing ? t(missing.prompt) : ''],
      [!task_date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!task_description, t('INSERT_DESCRIPTION')],
    ]);
    if (words) return showAlert({ text: words });
    void run(send);
  };

  const send = async () => {
    const notice = await template.forSave();
    // A form that doesn't count by year sends no year here, though the task itself still carries
    // it.
    const task_no = await nextNumber(
      {
        path: 'api/task/getTaskNumber',
        form: { institute_id, academic_year_id: form.countsByYear ? academic_year_id : undefined },
      },
      'task_no',
    );
    // Without a number nothing is saved and the fields keep what was typed. The test is for null,
    // so a number 0 would still go on.
    if (task_no === null) return;
    // In the notification, '###' also occurs within '#####' and '@@@' within '@@@@@'; replacing a
    // shorter mark first would break up the longer one, so keep the longer ones ahead.
    const task = {
      uploaded_by: user_id,
      institute_id,
      task_name,
      user_type: people.filter.user_type,
      priority_id: urgency.filter.priority_id,
      task_date,
      status_id: progress.filter.status_id,
      notification: fillMarks(notice, {
        '#####': whose.name,
        '@@@@@': task_name,
        '###': dayjs().format('DD-MM-YYYY'),
        '@@@': task_date,
      }),
      task_description,
      academic_year_id,
      task_no,
    };
    // The form's request lays the chosen ids over the task and picks the field order by user_type,
    // which is why submit checks for missing choices first.
    const saved = await save(form.request(task, people.filter, whose), {
      title: 'Error',
      text: 'Something Went Wrong',
    });
    if (!saved) return;
    ErrorAlert(t('TASK_UPLOADED'));
    beginAnew();
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy && t('PLEASE_WAIT_LOADER_TASK')}
      // Who takes back the user type is told that it is missing.
      idle={people.chosen.kind ? nobody : !people.turns.kind}
    >
      <FormTextInput value={task_name} onChangeText={setName} placeHolder={t('TASK_NAME_TEXT')} />
      {chains.map((chain, at) => (
        // One field at a time leads the way.
        <CascadePickers key={at} choices={{ ...chain, missing }} />
      ))}
      <DatePickerControl date={task_date} placeholder={t('ATTENDANCE_SELECTSUB_DATE_TEXT')} onDateChange={setDate} />
      <TextInputArea value={task_description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
    </FormPage>
  );
}

export const TaskPrincipalUploadScreen = () => <TaskForm form={principalForm} />;
/** No door leads here at present. */
export const TaskPlainUploadScreen = () => <TaskForm form={plainForm} />;
/**
 * Any role but SCH_ADMIN gets the teacher's form, so a principal has to be sent to the other
 * screen by the caller.
 */
export const TaskUploadScreen = () => (
  <TaskForm form={useWhose().role === 'SCH_ADMIN' ? administratorForm : teacherForm} />
);
