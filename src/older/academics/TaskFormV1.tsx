/*
 * A form that gives a task to teachers of a department or to students of a section, shared by
 * principals and teachers through a `Kind`. Three separate sets of choices (people, priority,
 * status) are treated as one chain, so that the user is led to the first gap across all of them.
 * `submit` checks the input and `send` does the rest: a number where the kind wants one, the
 * fields put in the kind's order, saving, then clearing the form.
 */
import { useState } from 'react';
import { firstNames, forStaff, forStudents, inOrder, kinds, type Order } from '@/academics/tasks/forms';
import { priority, status } from '@/academics/tasks/tasks';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import { firstFailing, save, useBusy } from '@/core/saving';
import { type Fields, withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { numberAfterLast } from '../numbers';
import { type OlderTextKey, t } from '../texts';
import { instituteChoices } from './choices';

/**
 * Shared by every list below: how an answer is accepted and which of its messages are told.
 */
const manner = { accepts: withRows, tell: tells.all };
const list = (path: string, ...form: NonNullable<PickList['form']>): PickList => ({ ...manner, path, form });

/** The way to some teachers of a department, or to some students of a section. */
const people: ChoiceLists<'kind' | 'stream' | 'employee' | 'class' | 'section' | 'student'> = {
  kind: {
    // The two kinds of people are fixed, so this list answers from memory, without a request.
    from: async () => ({ rows: kinds }),
    prompt: 'SELECT_USER_TYPE',
    field: 'user_type',
    // The rows hold text keys, which are translated only when a label is drawn.
    label: ({ text }) => t(text),
  },
  stream: { from: instituteChoices.stream, field: 'department_id', shown: forStaff },
  employee: {
    from: list(paths.TeacherGetAllEmployee_api, 'department_id', 'institute_id'),
    several: true,
    needed: true,
    summary: firstNames,
    shown: forStaff,
  },
  class: { from: list(paths.getClassWithInstitute_api, 'institute_id'), shown: forStudents },
  section: { ...instituteChoices.section, shown: forStudents },
  student: {
    from: list(paths.TeacherGetAllStudent_api, 'class_id', 'section_id'),
    several: true,
    needed: true,
    summary: firstNames,
    shown: forStudents,
  },
};

/** The server answers these to a GET alone. */
const urgencies = { priority: { ...priority, from: { ...manner, path: paths.getPriorityWithInstitute_api } } };
/**
 * Only the source of the rows is replaced; the rest of the shared `status` choice stays as it is.
 */
const states = { status: { ...status, from: { ...manner, path: paths.getStatusWithInstitute_api } } };

/** What tells the principal's tasks from a teacher's. */
interface Kind {
  /** The names of a request's fields in the order in which they are sent. */
  order: Order;
  /**
   * Asks the server for a `task_no` before saving. A kind that sets this also has to name
   * `task_no` in its `order`, as the teacher's does.
   */
  numbered?: boolean;
  /** What asks for a department. */
  streamFirst: () => string;
  /**
   * Tells the user that the task has been saved.
   */
  tell: (text: string) => void;
}

export const principalTasks: Kind = {
  order: {
    Employee: `
      uploaded_by institute_id task_name user_type department_id employee_id priority_id task_date status_id
      academic_year_id task_description`,
    Student: `
      uploaded_by institute_id task_name user_type class_id section_id student_id priority_id task_date status_id
      academic_year_id task_description`,
  },
  streamFirst: () => 'Select Stream',
  tell: (text) => notice(text, { kind: 'success', duration: 3000 }),
};

/**
 * Unlike the principal's order for students, the teacher's includes `employee_id`, which `send`
 * fills with the teacher's own id.
 */
export const teacherTasks: Kind = {
  order: {
    Employee: `
      uploaded_by institute_id task_name user_type department_id employee_id priority_id task_date status_id
      academic_year_id task_no task_description`,
    Student: `
      uploaded_by institute_id task_name user_type class_id section_id student_id employee_id priority_id task_date
      status_id task_description academic_year_id task_no`,
  },
  numbered: true,
  // A function, so that the text is looked up when it is needed and not when the module loads.
  streamFirst: () => t('STREAMFIRST'),
  tell: ErrorAlert,
};

const UNCHOSEN: Record<string, OlderTextKey> = { class: 'CLASSFIRST', section: 'SECTIONFIRST' };

/** Gives a task to some teachers or to some students. */
export function TaskFormV1({ kind }: { kind: Kind }) {
  const whose = useWhose();
  // Only the people depend on who is asking; priority and status are asked for without any ids.
  const chosen = useChoices(people, whose);
  const urgency = useChoices(urgencies, {});
  const state = useChoices(states, {});
  const [task_name, setName] = useState('');
  const [task_date, setDate] = useState('');
  const [task_description, setDescription] = useState('');
  const [busy, run] = useBusy();

  // The order matters twice: it is the order of the pickers on the page and the order in which
  // gaps are looked for.
  const chains = [chosen, urgency, state];
  // The first gap in any chain counts. With the people complete but neither priority nor status
  // chosen, this is the priority. Every picker group below is given this same value in place of
  // its own.
  const missing = chains.find((chain) => chain.missing)?.missing;
  const submit = () => {
    // The row for the stream must stand before the general one, since the first failing row wins
    // and the wording for a department differs by kind. The general row uses `UNCHOSEN` for class
    // and section and the choice's own prompt for the others.
    const words = firstFailing([
      [!task_name, t('INSERT_TASKNAME')],
      [missing?.name === 'stream', kind.streamFirst()],
      [!!missing, missing ? t(UNCHOSEN[missing.name] ?? missing.prompt) : ''],
      [!task_date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!task_description, t('INSERT_DESCRIPTION')],
    ]);
    if (words) return showOkAlert(words);
    void run(send);
  };

  const send = async () => {
    const { institute_id, academic_year_id, user_id } = whose;
    // Undefined means that this kind has no numbers, and sending goes on. Null means that a number
    // was wanted but not obtained, and nothing is sent.
    const task_no = kind.numbered
      ? await numberAfterLast('v1/task/getTaskNumber', { institute_id }, 'task_no')
      : undefined;
    if (task_no === null) return;
    const ids = chosen.filter;
    // The chosen ids go in first and are then partly overwritten. Teachers 4 and 7 make
    // `employee_id` the text `[4,7]`; for students no teacher is chosen, so the sender's own id
    // takes its place. `student_id` stays undefined for a task to teachers, because
    // `JSON.stringify(undefined)` is undefined.
    const fields: Fields = {
      ...ids,
      uploaded_by: user_id,
      institute_id,
      task_name,
      // Whom it is for, or who gives it to students.
      employee_id: ids.employee_id ? JSON.stringify(ids.employee_id) : whose.employee_id,
      student_id: JSON.stringify(ids.student_id),
      priority_id: urgency.filter.priority_id,
      status_id: state.filter.status_id,
      task_date,
      task_description,
      academic_year_id,
      task_no,
    };
    // `inOrder` gets every field, and `kind.order` lists by audience those to send. If saving
    // fails, the form is left as filled in.
    if (!(await save({ path: paths.TeaUploadTask_api, form: inOrder(kind.order, fields) }))) return;
    // All three chains have to be cleared, as each holds its own choices.
    for (const chain of chains) chain.clear();
    setDate('');
    setDescription('');
    kind.tell(t('TASK_UPLOADED'));
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy && t('PLEASE_WAIT_LOADER_TASK')}>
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
