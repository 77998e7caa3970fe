/*
 * Loads the attendance of a section on a chosen day, shows it for reading or for editing, and
 * saves the corrected rows. The choices and the date make a request, whose JSON text identifies
 * the sheet at hand, so that a change between view and edit can do without asking again. held
 * keeps the rows with what they were asked for, while mode decides whether they are shown and can
 * be changed. The staff object brings the requests, texts and rules in which teacher and
 * administrator differ.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { recordsIn } from '@/core/records';
import { firstFailing, save, useBusy } from '@/core/saving';
import { byStatus, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useToday } from '@/core/useToday';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { theme } from '@/ui/theme';
import { AttendanceSheet } from './AttendanceSheet';
import { heldSheet, type StudentAttendanceEntry } from './sheet';
import { administrator, type MarkedSheet, type Staff, teacher } from './staff';
import { useSheetChoices } from './useSheetChoices';

interface Props {
  byLecture: boolean;
}

/** The rows and what they are of. They are saved under this, whatever is chosen by then. */
interface Held extends MarkedSheet {
  /**
   * Made when the sheet is asked for, so it still names the loaded rows after the pickers have
   * moved on.
   */
  title: string;
  /** The question that brought it, and the rows as they came, or went out without an answer. */
  of: string;
  came: StudentAttendanceEntry[];
}

/**
 * Compares by position, so marks may change but not the number or order of the rows; the ! relies
 * on that. A mark that was changed and then set back does not count as corrected.
 */
const isCorrected = ({ rows, came }: Held) => rows.some((row, at) => row.is_present !== came[at]!.is_present);

/** Shows the attendance that was taken on any day, and corrects it. */
export function CorrectAttendance({ staff, byLecture }: Props & { staff: Staff }) {
  const today = useToday();
  const [date, setDate] = useState('');
  const { choices, template, whose } = useSheetChoices('correct', date, staff, byLecture);
  const { chosen, filter } = choices;
  const { texts } = staff;
  const [held, setHeld] = useState<Held | null>(null);
  // 'none' hides the sheet without giving up held, so open may still bring the same rows back.
  const [mode, setMode] = useState<'view' | 'edit' | 'none'>('none');
  const [loading, setLoading] = useState(false);
  const [saving, run] = useBusy();
  const latest = useLatest();

  // The same lecture has other subjects on another day.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the day matters
  useEffect(() => {
    if (chosen.lecture) choices.renew('subject');
  }, [date]);

  /** Opens the sheet that is chosen: the one at hand, if it is that and serves again. */
  const open = (into: 'view' | 'edit') => {
    // The checks follow the order of the choices, so the gap to fill first comes first. A semester
    // is demanded only where the filter has semesters.
    const missing = firstFailing([
      [!chosen.stream, t(texts.noStream)],
      [!chosen.class, t('CLASSFIRST')],
      [filter.semesters && !chosen.semester, t('PICKER_SELECT_SEMESTER')],
      [!chosen.section, t('SECTIONFIRST')],
      [!date, t(texts.noDate)],
    ]);
    if (missing) return showAlert({ text: missing });
    const request = staff.heldSheet(filter, date, whose);
    // The whole request is the key: a difference in anything that staff.heldSheet puts into it
    // means another sheet.
    const of = JSON.stringify(request);
    // With keepsMarks the sheet is reused in both modes while it holds corrections, and fetched
    // again when it has none. Without keepsMarks only editing reuses it. After one mark is
    // changed, a press on view thus shows that change in the first case and the server's rows in
    // the second.
    if (held?.of === of && (staff.keepsMarks ? isCorrected(held) : into === 'edit')) return setMode(into);
    setHeld(null);
    setLoading(true);
    // Steps without a choice are dropped, then those before the class. With stream, shift, class
    // and section chosen, the labels of class and section remain, followed by the date. The class
    // has to be found, which is why it is checked above: with -1, slice would keep just the last
    // step.
    const made = choices.steps.filter(({ name }) => chosen[name]);
    const names = made
      .slice(made.findIndex(({ name }) => name === 'class'))
      .map(({ name, label }) => label(chosen[name]));
    const title = [...names, date].join(' · ');
    void latest(
      () => send({ accepts: byStatus, ...request }),
      (answer) => {
        // Both are set before the outcome is looked at, so loading ends after a failure too. held
        // is still null then, so the mode alone shows no rows.
        setLoading(false);
        setMode(into);
        if (answer.outcome === 'expired') return;
        if (answer.outcome === 'failed') return showAlert({ text: answer.error });
        if (answer.outcome === 'refused') return showAlert({ text: answer.message });
        const rows = heldSheet(recordsIn(answer.reply.data));
        // filter and date are those of the moment of asking, as the callback closes over them.
        // rows and came start as the same array, so a change must make a new one; done in place it
        // would alter came as well, and isCorrected would find nothing.
        if (rows.length) setHeld({ rows, by: filter, date, title, of, came: rows });
        else showAlert({ text: texts.noRecords() });
      },
    );
  };

  const uploads = async (sheet: Held) => {
    const saved = await save(staff.correct(sheet, whose, await template.forSave()));
    // Nobody knows whether it arrived: whoever looks is shown what the server holds.
    if (saved === undefined) setHeld({ ...sheet, came: sheet.rows });
    // undefined ends here too. The sheet stays open, but came now equals rows, so with keepsMarks
    // the next open asks the server. After false the corrections still count and can be submitted
    // again.
    if (!saved) return;
    setMode('none');
    // Any truthy startsOver clears the choices, and 'anew' gives up the sheet as well. Otherwise
    // the sheet stays in held, hidden by the mode.
    if (staff.startsOver) choices.clear();
    if (staff.startsOver === 'anew') setHeld(null);
    ErrorAlert(t(texts.saved));
  };

  // The rows, the title and the submit button all depend on this value, so they come and go
  // together.
  const shown = mode === 'none' ? null : held;
  return (
    <AttendanceSheet
      choices={choices}
      before={
        <DatePickerControl date={date} placeholder={t('DATE_TEXT')} onDateChange={setDate} min={null} max={today} />
      }
      after={
        <>
          <View style={styles.modes}>
            <ModeButton text={t('ATTENDANCE_VIEW_TEXT')} active={mode !== 'edit'} onPress={() => open('view')} />
            <ModeButton text={t('ATTENDANCE_EDIT_TEXT')} active={mode === 'edit'} onPress={() => open('edit')} />
          </View>
          {shown && <Text style={styles.title}>{shown.title}</Text>}
        </>
      }
      sheet={shown?.rows ?? []}
      onChange={mode === 'edit' ? (change) => setHeld((old) => old && { ...old, rows: change(old.rows) }) : undefined}
      loading={loading || !!choices.loading}
      onSubmit={shown ? () => void run(() => uploads(shown)) : undefined}
      saving={saving && texts.saving()}
    />
  );
}

/**
 * The view button counts as active whenever the mode is not 'edit', so also before a sheet has
 * been opened.
 */
const ModeButton = ({ text, active, onPress }: { text: string; active: boolean; onPress: () => void }) => (
  <Pressable
    onPress={onPress}
    role="button"
    aria-pressed={active}
    style={({ pressed }) => [styles.mode, active && styles.active, pressed && styles.pressed]}
  >
    <Text style={styles.modeText}>{text}</Text>
  </Pressable>
);

export const StudentAttendanceEditScreen = (props: Props) => <CorrectAttendance staff={teacher} {...props} />;
export const StudentAttendanceAdminEditScreen = (props: Props) => (
  <CorrectAttendance staff={administrator} {...props} />
);

const styles = StyleSheet.create({
  modes: { width: '100%', flexDirection: 'row', gap: 10, marginVertical: 6 },
  mode: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 1,
    borderColor: '#FFB300',
    backgroundColor: 'white',
  },
  active: { backgroundColor: '#FFB300' },
  pressed: { opacity: 0.7 },
  modeText: { color: theme.main, fontSize: 15, fontWeight: '600' },
  title: { color: theme.faint, fontSize: 13, marginTop: 4 },
});
