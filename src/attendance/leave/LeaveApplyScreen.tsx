/*
 * Lets an employee or a student apply for leave. Both forms take the days and the reason from one
 * shared hook and add what is their own: a category for the employee, two signatures for the
 * student. On submit the first missing entry is named and nothing is sent; otherwise the optional
 * check runs, then the save, and then `onFiled` is called. A check or save that fails ends the
 * chain and leaves the entries in place. The two components near the end supply the paths and
 * checks, and the screen picks one of them.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { fillMarks } from '@/core/marks';
import { useNotificationTemplate } from '@/core/notificationText';
import type { PickList } from '@/core/pickList';
import { firstFailing, lookUp, save, useBusy } from '@/core/saving';
import { bySuccess, type Fields, taken } from '@/core/server';
import { type AttachmentsOfForm, useAttachments } from '@/core/useAttachments';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { FactText } from '@/ui/Facts';
import { ForChild } from '@/ui/ForChild';
import { AttachmentPreviewStrip, ButtonBar, photoButtons } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { MandatoryNote } from '@/ui/form/Field';
import { FormPage } from '@/ui/form/FormPage';
import { TextInputArea } from '@/ui/form/FormTextInput';
import { useAnew } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { leaveDays } from './days';
import { leaveCategory } from './leaveCategory';

/** The days of a leave and what it is for, as both forms ask for them. */
function useLeave(marked?: boolean) {
  // An empty string stands for a date not chosen yet, which is what `missing` tests for.
  const [from_date, setFrom] = useState('');
  const [to_date, setTo] = useState('');
  const [reason, setReason] = useState('');
  // Derived on each render and not kept in state, so the number can't disagree with the dates. It
  // is shown from 1 day upwards and sent as text.
  const days = leaveDays({ from_date, to_date });
  return {
    from_date,
    to_date,
    no_of_days: String(days),
    reason,
    // The number of days needs no reset of its own, as it follows from the dates.
    clear: () => {
      setFrom('');
      setTo('');
      setReason('');
    },
    missing: firstFailing([
      [!from_date, t('SELECT_FROM_DATE')],
      [!to_date, t('SELECT_END_DATE')],
      [!reason, t('INSERT_REASON_LEAVE')],
    ]),
    fields: (
      <>
        <DatePickerControl
          date={from_date}
          placeholder={t('FROM_DATE_TEXT')}
          MandatorySign={marked}
          onDateChange={(date) => {
            setFrom(date);
            // The old end may lie before the new start: with the 10th to the 12th chosen and the
            // start moved to the 20th, the 12th would remain. `min` just limits what the picker
            // offers and doesn't correct a date already held.
            setTo('');
          }}
        />
        <DatePickerControl
          date={to_date}
          placeholder={t('TO_DATE_TEXT')}
          MandatorySign={marked}
          min={from_date || undefined}
          onDateChange={setTo}
        />
        {days > 0 && <FactText label={t('NUMBER_OF_DAYS')} value={String(days)} />}
        <TextInputArea value={reason} onChangeText={setReason} placeHolder={t('LeaveReason')} showStartText={marked} />
      </>
    ),
  };
}

/**
 * What the two forms have in common; each adds one property of its own. `onFiled` receives a
 * function that empties the form, and a caller that wants the entries kept simply doesn't call it.
 */
interface FormProps {
  /** Where the leave is filed. */
  path: string;
  /** Asks whether it may be had on these days; any unless given. The user has been told why not. */
  check?: (leave: Fields) => Promise<unknown>;
  /** Stars mark what must be filled in. */
  marked?: boolean;
  /** What follows once it has been filed. */
  onFiled: (clear: () => void) => void;
}

/** An employee asks for leave of a certain kind; `kinds` says where those come from. */
export function EmployeeLeaveForm({ kinds, path, check, marked, onFiled }: FormProps & { kinds: PickList }) {
  const whose = useWhose();
  const { academic_year_id, stream_id: department_id, employee_id, institute_id } = whose;
  // The chosen category comes out as `leave_category_id` in the filter. The same `whose` also
  // supplies the ids that are filed with the leave.
  const choices = useChoices({ category: leaveCategory(kinds) }, whose);
  const { from_date, to_date, no_of_days, reason, missing, fields, clear } = useLeave(marked);
  const [saving, run] = useBusy();

  const { leave_category_id } = choices.filter;
  const send = async () => {
    // Built once and used for both the check and the save, so what was checked is exactly what is
    // filed.
    const form = {
      institute_id,
      employee_id,
      leave_category_id,
      from_date,
      to_date,
      no_of_days,
      reason,
      academic_year_id,
      department_id,
    };
    // The check must come before the save. A falsy result stops here without a message, since the
    // check has shown its own.
    if (check && !(await check(form))) return;
    // A save that fails returns before `onFiled`, so the entries are still there for another try.
    if (!(await save({ path, form }))) return;
    // Two places hold entries, the picker's choices and the hook's fields, so emptying the form
    // means clearing both.
    onFiled(() => {
      choices.clear();
      clear();
    });
  };
  const submit = () => {
    // The category stands first in the form and is asked for first; the dates and the reason come
    // after it. One message is shown at a time.
    const words = leave_category_id ? missing : t('LeavePicker');
    if (words) ErrorAlert(words);
    else void run(send);
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={saving && t('PLEASEWAIT_LOADER_LEAVE')}>
      <CascadePickers choices={choices} MandatorySign={marked} leading />
      {fields}
      {marked && <MandatoryNote />}
    </FormPage>
  );
}

/** A student asks for leave, or a parent for the child; both sign. Where it `notifies`, staff are told in the institute's words. */
export function StudentLeaveForm({ notifies, path, check, marked, onFiled }: FormProps & { notifies: boolean }) {
  const { institute_id, class_id, section_id, shift_id, academic_year_id, user_id, name } = useWhose();
  // Passes `false` in place of the template's name where staff aren't told; `send` then doesn't
  // touch the template either.
  const template = useNotificationTemplate(notifies && 'STUDENT_LEAVE_REQUEST');
  const { from_date, to_date, no_of_days, reason, missing, fields, clear } = useLeave(marked);
  // Each signature has its own set of attachments, so that they can be counted apart on submit and
  // sent as separate parts.
  const student = useAttachments({ keeps: 'none', quality: 0.5 });
  const parent = useAttachments({ keeps: 'none', quality: 0.5 });
  const [saving, run] = useBusy();

  const send = async () => {
    // Gets the two dates and nothing else, unlike the employee's check. The ids of the student
    // must come from whoever supplies the check.
    if (check && !(await check({ from_date, to_date }))) return;
    // The wording of the notification is awaited while the parts are put together, so it is asked
    // for after the check has passed. The mark "@@@@@" in it gives way to the name; without
    // `notifies` the part is undefined.
    const filed = await save({
      path,
      parts: {
        institute_id,
        class_id,
        section_id,
        notification: notifies ? fillMarks(await template.forSave(), { '@@@@@': name }) : undefined,
        academic_year_id,
        user_id,
        from_date,
        to_date,
        shift_id,
        no_of_days,
        status: 'Pending',
        uploadpath: 'student_leave_application_attachments',
        reason_for_leave: reason,
        student_sign: student.parts(() => 'camera.jpg'),
        parent_sign: parent.parts(() => 'photo.jpg'),
      },
    });
    if (filed) onFiled(clear);
  };
  const submit = () => {
    // The signatures are looked at once the dates and the reason are there. A count of 0 makes a
    // signature the missing entry.
    const words =
      missing ??
      firstFailing([
        [!student.count, t('SELECT_STUDENT_SIGN')],
        [!parent.count, t('SELECT_PARENT_SIGN')],
      ]);
    if (words) ErrorAlert(words);
    else void run(send);
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={saving && t('PLEASEWAIT_LOADER_LEAVE')}
      preparing={student.preparing || parent.preparing}
    >
      <ForChild />
      {fields}
      <Signature label="SELECT_STUDENT_SIGN" photo={student} />
      <Signature label="SELECT_PARENT_SIGN" photo={parent} />
      {marked && <MandatoryNote />}
    </FormPage>
  );
}

/** A photo of somebody's signature. */
const Signature = ({ label, photo }: { label: TextKey; photo: AttachmentsOfForm }) => (
  <View role="group" aria-label={t(label)} style={styles.signature}>
    <Text style={styles.label}>{t(label)}</Text>
    <ButtonBar buttons={photoButtons(photo)} />
    <AttachmentPreviewStrip {...photo} />
  </View>
);

/** Says that a leave was filed. A student's form then keeps its entries and the photos. */
const told = () => ErrorAlert(t('LEAVE_UPLOADED'));

function EmployeeLeave() {
  const { user_id, name } = useWhose();
  const beginAnew = useAnew();
  // Copies the filed fields one by one and adds `user_id` and a notification. The reason goes out
  // empty whatever was typed, so the check can't depend on it. `bySuccess` judges the reply, and a
  // falsy result keeps the leave from being filed.
  const check = (leave: Fields) =>
    lookUp(
      {
        beforeSave: true,
        path: 'api/leaveapplication/checkEmployeeLeave',
        json: {
          academic_year_id: leave.academic_year_id,
          department_id: leave.department_id,
          employee_id: leave.employee_id,
          from_date: leave.from_date,
          institute_id: leave.institute_id,
          leave_category_id: leave.leave_category_id,
          no_of_days: leave.no_of_days,
          notification: `<p>Leave Request by ${name}</p>`,
          reason: '',
          to_date: leave.to_date,
          user_id,
        },
        accepts: bySuccess,
      },
      { title: 'Warning' },
    );
  return (
    <EmployeeLeaveForm
      kinds={{ path: 'api/leaveapplication/FetchLeaveCategoryFromEmployeeid', form: ['employee_id'] }}
      path="api/leaveapplication/EmployeeApplyForLeaveApplication"
      check={check}
      onFiled={() => {
        // Ignores the `clear` function that it is given: the form is begun anew as a whole
        // instead, after the message has been called for.
        told();
        beginAnew();
      }}
    />
  );
}

function StudentLeave() {
  const { student_id, stream_id, class_id, section_id } = useWhose();
  const check = async ({ from_date, to_date }: Fields) => {
    // The form's dates are renamed to `fromdate` and `todate` for this path, and the student's id
    // goes as `stud_id`.
    const checked = await lookUp({
      beforeSave: true,
      path: 'api/studentattendance/checkTodayAttendance',
      json: { stud_id: student_id, stream_id, class_id, section_id, fromdate: from_date, todate: to_date },
      // Lets through a reply that has a `success` at all, whatever its value. Otherwise a 0 might
      // be taken for a refusal before the lines below can read it.
      accepts: (reply) => reply.success !== undefined || taken(reply),
    });
    // No usable reply came, which isn't the same as a 0: the leave isn't filed.
    if (!checked) return false;
    // Here it is a 0 that says: nothing stands against it.
    if (Number(checked.success) === 0) return true;
    // Reached with a `success` such as 1. Both 0 and "0" have returned above, as `Number` makes
    // them equal.
    showAlert({ title: 'Warning', text: 'Leave already taken for today' });
    return false;
  };
  return <StudentLeaveForm notifies path="api/studentleaveapplication/add_mobile" check={check} onFiled={told} />;
}

/**
 * Two components and not one with branches, because each calls different hooks, and hooks must run
 * in the same order on each render.
 */
export const LeaveApplyScreen = ({ ofStudent }: { ofStudent: boolean }) =>
  ofStudent ? <StudentLeave /> : <EmployeeLeave />;

const styles = StyleSheet.create({
  signature: { marginTop: 10 },
  label: { color: theme.main, fontSize: 14, fontWeight: '600' },
});
