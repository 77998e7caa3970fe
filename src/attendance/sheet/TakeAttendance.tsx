import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import type { Choices } from '@/core/choices';
import { FAILED } from '@/core/requests';
import { firstFailing, save, useBusy } from '@/core/saving';
import { byStatus, bySuccess, send } from '@/core/server';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { AttendanceSheet } from './AttendanceSheet';
import { newSheet, type StudentAttendanceEntry, savedRows } from './sheet';
import { type AttendanceProps, administrator, lessonFields, type Staff, teacher } from './staff';
import { useSheetChoices } from './useSheetChoices';

type Check = [failed: boolean, text: string];
interface Props extends AttendanceProps {
  staff: Staff;
}

/** Takes today's attendance of one section, or of one lecture there. */
function TakeAttendance({ staff, ...props }: Props) {
  const { Institute_ID: institute_id, academic_year_id, userId, EmployeeId, USER_ROLES_ID } = props;
  const date = dayjs().format('YYYY-MM-DD');
  const { choices, template, byLecture } = useSheetChoices('take', date, staff, props);
  const { chosen, filter } = choices;
  const { stream_id, shift_id, class_id, section_id } = filter;
  const { subject_id, lecture, semester_id } = lessonFields(filter);
  const { sheet, setSheet, loading } = useStudents(choices, {
    institute_id,
    stream_id,
    class_id,
    date,
    academic_year_id,
    section_id,
    semester_id: staff.studentsBySemester ? semester_id : undefined,
  });
  const [saving, run] = useBusy();

  const submit = () => {
    const noStudents: Check = [!sheet.length, 'No Students Found'];
    const noLesson: Check[] = [
      [byLecture && !chosen.lecture, t('PICKER_SELECT_LECTURE')],
      [byLecture && !chosen.subject, t('PICKER_SELECT_SUBJECT')],
    ];
    const missing = firstFailing([
      [!chosen.stream, t('STREAMFIRST')],
      [!chosen.shift, t('PICKER_SELECT_SHIFT')],
      [!chosen.class, t('CLASSFIRST')],
      [filter.semesters && !chosen.semester, t('PICKER_SELECT_SEMESTER')],
      [!chosen.section, t('SECTIONFIRST')],
      ...(staff.emptyFirst ? [noStudents, ...noLesson] : [...noLesson, noStudents]),
    ]);
    if (missing) showAlert({ text: missing });
    else void run(saveOnce);
  };

  const saveOnce = async () => {
    const place = { class_id, section_id, shift_id, date, academic_year_id, institute_id };
    const check = await save({
      path: 'api/studentattendance/checkStudentAttendance',
      json: { ...place, subject_id, lecture, semester_id },
      accepts: byStatus,
    });
    if (!check) return;
    if (!bySuccess(check)) return showAlert({ text: 'Attendance is Already submitted of this Date' });

    const more = { stream_id, users_id: userId, shift_id, employee_id: EmployeeId };
    const saved = await save({
      path: 'api/studentattendance/addStudentAttendance',
      json: {
        dataContent: savedRows(sheet, template, more),
        date,
        user_roles_id: USER_ROLES_ID,
        subject_id,
        lecture,
      },
    });
    if (!saved) return;
    choices.clear();
    ErrorAlert(t('ATTENDANCE_SAVED'));
  };

  return (
    <AttendanceSheet
      choices={choices}
      sheet={sheet}
      onChange={setSheet}
      all
      loading={loading || !!choices.loading}
      onSubmit={submit}
      saving={saving && t('PLEASE_WAIT_LOADER_ATTENDANCE')}
    />
  );
}

/** The students of the chosen section. They go with it, and an answer for a section that was left finds nobody. */
function useStudents(choices: Choices, form: object) {
  const { section } = choices.chosen;
  const [sheet, setSheet] = useState<StudentAttendanceEntry[]>([]);
  const [loading, setLoading] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every earlier choice gives another section
  useEffect(() => {
    if (!section) return;
    let chosen = true;
    setLoading(true);
    void send({ path: 'api/studentattendance/getallStudentwithinSection', form: { ...form } }).then((answer) => {
      if (!chosen) return;
      setLoading(false);
      if (answer.outcome !== 'accepted') {
        showAlert({ text: answer.reply?.message ?? FAILED });
        choices.drop('section'); // choosing it again asks again
      } else if (answer.reply.data?.length) setSheet(newSheet(answer.reply.data));
      else showAlert({ title: 'Message', text: 'Students not found' });
    });
    return () => {
      chosen = false;
      setLoading(false);
      setSheet([]);
    };
  }, [section]);

  return { sheet, setSheet, loading };
}

export const StudentAttendanceTakeScreen = (props: AttendanceProps) => <TakeAttendance staff={teacher} {...props} />;

export const StudentAttendanceAdminTakeScreen = (props: AttendanceProps) => (
  <TakeAttendance staff={administrator} {...props} />
);
