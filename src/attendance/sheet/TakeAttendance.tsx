import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import type { Choices } from '@/core/choices';
import { today } from '@/core/dates';
import { loginExpired } from '@/core/expiredLogin';
import { firstFailing, save, useBusy } from '@/core/saving';
import { FAILED, recordsIn, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { AttendanceSheet } from './AttendanceSheet';
import { newSheet, type StudentAttendanceEntry, savedRows } from './sheet';
import { administrator, lessonFields, type Staff, teacher } from './staff';
import { useSheetChoices } from './useSheetChoices';

type Check = [failed: boolean, text: string];
interface Props {
  /** Attendance is taken for each lecture of a day. */
  byLecture: boolean;
}

/** Takes today's attendance of one section, or of one lecture there. */
function TakeAttendance({ staff, byLecture }: Props & { staff: Staff }) {
  const date = today();
  const { choices, template, whose } = useSheetChoices('take', date, staff, byLecture);
  const { institute_id, academic_year_id, user_id, user_roles_id } = whose;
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
    const check = await send({
      path: 'api/studentattendance/checkStudentAttendance',
      json: { ...place, subject_id, lecture, semester_id },
    });
    if (loginExpired(check.reply)) return;
    if (check.outcome === 'refused') return showAlert({ text: 'Attendance is Already submitted of this Date' });
    if (check.outcome === 'failed') return showAlert({ text: check.reply?.message ?? FAILED });

    const more = { stream_id, users_id: user_id, shift_id, employee_id: staff.signed ? whose.employee_id : undefined };
    const saved = await save({
      path: 'api/studentattendance/addStudentAttendance',
      json: {
        dataContent: savedRows(sheet, template, more),
        date,
        user_roles_id,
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
      onSubmit={loading ? 'later' : submit}
      saving={saving && t('PLEASE_WAIT_LOADER_ATTENDANCE')}
    />
  );
}

/** The students of the chosen section. They go with it, and an answer for a section that was left finds nobody. */
function useStudents(choices: Choices, form: object) {
  const { section } = choices.chosen;
  const [sheet, setSheet] = useState<StudentAttendanceEntry[]>([]);
  const [loading, setLoading] = useState(false);
  const latest = useLatest();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice of a section asks anew, also of the same one
  useEffect(() => {
    latest.drop();
    setSheet([]);
    setLoading(!!section);
    if (!section) return;
    void latest(
      () => send({ path: 'api/studentattendance/getallStudentwithinSection', form: { ...form } }),
      (answer) => {
        setLoading(false);
        if (answer.outcome === 'accepted') {
          const students = recordsIn(answer.reply.data);
          if (students.length) setSheet(newSheet(students));
          else showAlert({ title: 'Message', text: 'Students not found' });
        } else if (!loginExpired(answer.reply)) {
          showAlert({ text: answer.reply?.message ?? FAILED });
          choices.drop('section');
        }
      },
    );
  }, [section, choices.turns.section]);

  return { sheet, setSheet, loading };
}

export const StudentAttendanceTakeScreen = (props: Props) => <TakeAttendance staff={teacher} {...props} />;
export const StudentAttendanceAdminTakeScreen = (props: Props) => <TakeAttendance staff={administrator} {...props} />;
