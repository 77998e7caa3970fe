/*
 * Records one employee's attendance by hand: a stream, an employee and a status are chosen, and
 * the status decides which further fields appear. What the user enters is laid over defaults for
 * today, and what a status doesn't ask is set to null. Submitting first asks the server whether
 * the day is already recorded, and only then saves and goes back.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { type PickList, tells } from '@/core/pickList';
import { lookUp, save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { bySuccess, withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl, TimePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { leaveCategory } from '../leave/leaveCategory';
import {
  asks,
  type EmployeeAttendanceEntry,
  type EntryDetails,
  type EntryStatus,
  forgottenBy,
  STATUSES,
} from './entries';

/**
 * The order here is the order on the screen. Each first entry must be a name that `asks` knows,
 * since that is how a field is shown or left out.
 */
const FIELDS = [
  ['time', 'TIME_TEXT'],
  ['date', 'FROM_DATE_TEXT'],
  ['date1', 'TO_DATE_TEXT'],
] as const;

/** Enters the attendance of one employee by hand. `streams` are those whose employees the user may choose. */
export function EntryForm({ streams }: { streams: PickList }) {
  const scene = useScene();
  const whose = useWhose();
  const [status, setStatus] = useState<EntryStatus>();
  const today = useToday();
  // Taken once when the form opens, so the suggested time doesn't move on while the user fills in
  // the rest.
  const [opened] = useState(() => dayjs().format('HH:mm'));
  const [entered, setEntered] = useState<Partial<EntryDetails>>({});
  // `entered` comes last, so a null in it beats the default. After Absent the time is null, and on
  // a change to Present it shows empty instead of going back to the opening time.
  const details: EntryDetails = { leave_category_id: '', date: today, date1: today, time: opened, ...entered };
  const onLeave = asks(status, 'leave_category_id');
  const choices = useChoices<'stream' | 'employee' | 'category'>(
    {
      stream: { from: streams, field: 'department_id' },
      employee: {
        path: 'api/employee/getEmployeeWithinInstitute',
        form: ['department_id', 'institute_id'],
        also: { status: 1 },
        accepts: withRows,
        tell: tells.nothing,
      },
      category: {
        ...leaveCategory({ path: 'api/leaveassign/getLeaveWithinEmployee/', of: 'employee_id' }),
        shown: () => onLeave,
      },
    },
    whose,
  );
  const { employee } = choices.chosen;
  const { department_id, employee_id, leave_category_id } = choices.filter;
  const [saving, run] = useBusy();

  // The categories are the employee's own: they come with the choice, which is made anew for them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another employee brings them anyway
  useEffect(() => {
    // Choosing the same employee again makes the category list load, which was not shown before
    // the status became Leave.
    if (onLeave && employee) choices.choose('employee', employee);
  }, [onLeave]);

  const chooseStatus = (one: EntryStatus) => {
    setStatus(one);
    setEntered((old) => ({ ...old, ...forgottenBy(one) }));
  };

  const submit = async () => {
    // `employee` is read without a check, which holds because the button stays idle until both an
    // employee and a status are chosen.
    const entry: EmployeeAttendanceEntry = {
      department_id,
      employee_id,
      status,
      ...details,
      out_time: null,
      device_master_id: null,
      institute_id: whose.institute_id,
      academic_year_id: whose.academic_year_id,
      shift_id: employee.shift_id,
      type: 'manual',
    };
    // The check sends the same entry but with no leave category. No result ends the submit, while
    // a result with `data` means that the date is already taken.
    const check = await lookUp(
      {
        beforeSave: true,
        path: 'api/employeeattendance/checkEmployeeAttendance',
        json: { ...entry, leave_category_id: null },
        accepts: bySuccess,
      },
      { title: 'Information' },
    );
    if (!check) return;
    if (check.data) return showAlert({ text: 'Attendance is Already submitted of this Date' });
    // The category is held by the choices and not by `details`, so it is added here, and only for
    // Leave.
    const saved = await save(
      {
        path: 'api/employeeattendance/add',
        json: { ...entry, ...(onLeave && leave_category_id && { leave_category_id }) },
      },
      { text: 'Something went wrong' },
    );
    if (!saved) return;
    showAlert({ text: 'Attendance Submitted Successfully' });
    scene.back();
  };

  // The stream and employee steps stand above the status; what remains, the leave category, is
  // drawn below the dates.
  const [first, second, ...category] = choices.steps;
  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={() => void run(submit)}
      idle={!employee || !status}
      saving={saving}
    >
      <CascadePickers choices={{ ...choices, steps: [first!, second!] }} />
      <FormDropdown
        options={STATUSES}
        defaultValue={t('SELECT_STATUS_TEXT')}
        value={status}
        onSelect={(_, one) => chooseStatus(one)}
      />
      {FIELDS.filter(([detail]) => asks(status, detail)).map(([detail, label]) => {
        const field = {
          date: details[detail] ?? '',
          placeholder: t(label),
          // A cleared field is kept as null, not as an empty string, which matches what
          // `forgottenBy` writes.
          onDateChange: (value: string) => setEntered((old) => ({ ...old, [detail]: value || null })),
        };
        return detail === 'time' ? (
          <TimePickerControl key={detail} {...field} />
        ) : (
          <DatePickerControl key={detail} {...field} min="1999-01-01" />
        );
      })}
      <CascadePickers choices={{ ...choices, steps: category }} />
    </FormPage>
  );
}
