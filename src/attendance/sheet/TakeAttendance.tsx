/*
 * Takes the attendance of the current day: choosing a section loads its students, taps mark them,
 * and submitting checks the choices and saves the rows. TakeAttendance supplies the date, DaySheet
 * holds the choices and the saving, and useStudents keeps the rows in step with the chosen
 * section. Where staff has isOpen, the server is asked about the day before anything is saved. A
 * successful save clears the choices.
 */
import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { recordsIn } from '@/core/records';
import { firstFailing, save, useBusy } from '@/core/saving';
import { namesError, type Request, send } from '@/core/server';
import type { Choices } from '@/core/useChoices';
import { useLatest } from '@/core/useLatest';
import { useToday } from '@/core/useToday';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { AttendanceSheet } from './AttendanceSheet';
import { newSheet, type StudentAttendanceEntry } from './sheet';
import { administrator, type Staff, teacher } from './staff';
import { useSheetChoices } from './useSheetChoices';

/**
 * The text belongs to the case that failed is true, so each condition states what is lacking.
 */
type Check = [failed: boolean, text: string];
interface Props {
  /** Attendance is taken for each lecture of a day. */
  byLecture: boolean;
}

/** Takes today's attendance of one section, or of one lecture there. Nothing of a sheet goes over into the next day. */
export function TakeAttendance(props: Props & { staff: Staff }) {
  const today = useToday();
  // A new key makes React mount a fresh DaySheet when the date changes, so choices, marks and
  // loading state are dropped together and need no reset one by one.
  return <DaySheet key={today} date={today} {...props} />;
}

function DaySheet({ staff, byLecture, date }: Props & { staff: Staff; date: string }) {
  const { choices, template, whose } = useSheetChoices('take', date, staff, byLecture);
  const { chosen, filter } = choices;
  const { sheet, setSheet, loading } = useStudents(choices, staff.students(filter, date, whose));
  const [saving, run] = useBusy();

  const submit = () => {
    const noStudents: Check = [!sheet.length, 'No Students Found'];
    // A choice is lacking only if it is among the steps. Where there is no lecture step, for
    // instance, the check for a lecture passes.
    const lacks = (choice: string) => choices.steps.some(({ name }) => name === choice) && !chosen[choice];
    // Kept apart because its place depends on emptyFirst. If both the students and a required
    // lecture are lacking, emptyFirst puts the missing students first, otherwise the lecture comes
    // first.
    const noLesson: Check[] = [
      [lacks('lecture'), t('PICKER_SELECT_LECTURE')],
      [lacks('subject'), t('PICKER_SELECT_SUBJECT')],
    ];
    const missing = firstFailing([
      [lacks('stream'), t('STREAMFIRST')],
      [lacks('shift'), t('PICKER_SELECT_SHIFT')],
      [lacks('class'), t('CLASSFIRST')],
      [lacks('semester'), t('PICKER_SELECT_SEMESTER')],
      [lacks('section'), t('SECTIONFIRST')],
      ...(staff.emptyFirst ? [noStudents, ...noLesson] : [...noLesson, noStudents]),
    ]);
    if (missing) showAlert({ text: missing });
    else void run(saveOnce);
  };

  const saveOnce = async () => {
    // A refusal whose reply does not pass namesError is taken to mean that the day was already
    // submitted. Other failures show the server's message or, without one, that of the outcome;
    // 'expired' ends without a text. In each of these cases nothing is saved.
    if (staff.isOpen) {
      const check = await send({ ...staff.isOpen(filter, date, whose), beforeSave: true });
      if (check.outcome === 'expired') return;
      if (check.outcome === 'refused' && !namesError(check.reply))
        return showAlert({ text: 'Attendance is Already submitted of this Date' });
      if (check.outcome !== 'accepted') return showAlert({ text: check.reply?.message ?? check.message });
    }
    // false and undefined both stop here, before the choices are cleared, so the marks stay on the
    // screen.
    if (!(await save(staff.take({ rows: sheet, by: filter, date }, whose, await template.forSave())))) return;
    choices.clear();
    ErrorAlert(t('ATTENDANCE_SAVED'));
  };

  // setSheet can serve as onChange directly, because a React state setter accepts a function from
  // the old rows to the new ones.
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
function useStudents(choices: Choices, request: Request) {
  const { section } = choices.chosen;
  const [sheet, setSheet] = useState<StudentAttendanceEntry[]>([]);
  const [loading, setLoading] = useState(false);
  const latest = useLatest();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice of a section asks anew, also of the same one
  useEffect(() => {
    // The running request is dropped first, so its rows cannot fill the sheet that is emptied
    // next. loading is set before the early return: when the section is cleared, the dropped
    // request no longer ends it.
    latest.drop();
    setSheet([]);
    setLoading(!!section);
    if (!section) return;
    void latest(
      () => send(request),
      (answer) => {
        setLoading(false);
        if (answer.outcome === 'accepted') {
          const students = recordsIn(answer.reply.data);
          if (students.length) setSheet(newSheet(students));
          else showAlert({ title: 'Message', text: 'Students not found' });
        } else if (answer.outcome !== 'expired') {
          // After a failure the section is let go as well, so the picker does not name a section
          // whose students never came. An accepted but empty list keeps the section chosen.
          showAlert({ text: answer.reply?.message ?? answer.message });
          choices.drop('section');
        }
      },
    );
  }, [section, choices.turns.section]);

  return { sheet, setSheet, loading };
}

export const StudentAttendanceTakeScreen = (props: Props) => <TakeAttendance staff={teacher} {...props} />;
export const StudentAttendanceAdminTakeScreen = (props: Props) => <TakeAttendance staff={administrator} {...props} />;
