/*
 * Lays out an attendance sheet: the pickers and any extra content scroll as the head of the list,
 * the students follow as rows, and the submit button and the saving overlay stand outside the
 * scrolling part. It keeps no rows of its own. A tap on a row or on the select-all bar gives the
 * owner a function from the old rows to the new ones through onChange, and the result comes back
 * as sheet. Without onChange the same rows can only be read.
 */
import { FlashList } from '@shopify/flash-list';
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type Id, shownName } from '@/core/login';
import type { Choices } from '@/core/useChoices';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { SendingOverlay } from '@/ui/form/FormPage';
import { SubmitButton } from '@/ui/form/SubmitButton';
import { Icon } from '@/ui/Icon';
import { ListFooterSpinner } from '@/ui/status';
import { useTabsLock } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { ABSENT, allPresent, markAll, markOf, ON_LEAVE, PRESENT, type StudentAttendanceEntry, toggle } from './sheet';

interface Props {
  choices: Choices;
  /** What stands before the pickers and after them. All of this scrolls with the rows. */
  before?: ReactNode;
  after?: ReactNode;
  sheet: StudentAttendanceEntry[];
  /** Absent while the sheet is only read. */
  onChange?: (change: (sheet: StudentAttendanceEntry[]) => StudentAttendanceEntry[]) => void;
  /** Offers to mark everybody at once. */
  all?: boolean;
  loading: boolean;
  /** Absent while there is nothing to submit; "later" while its rows are still on their way. */
  onSubmit?: (() => void) | 'later';
  /** The text that covers the sheet while it is being saved. */
  saving: string | false;
}

/** An attendance sheet, to be read or to be marked by a tap anywhere on a row. */
export function AttendanceSheet({ choices, before, after, sheet, onChange, all, loading, onSubmit, saving }: Props) {
  const { tablet } = useScreen();
  // The lock takes its value from the same text as the overlay, so both begin and end together.
  useTabsLock(!!saving);
  // A function is passed on instead of finished rows, so that two quick taps add up: the second
  // toggles what the first one left, not the rows of an older render. Without onChange this stays
  // undefined, which is how a row knows that it is only read.
  const press = onChange && ((id: Id) => onChange((rows) => toggle(rows, id)));
  // The select-all bar needs three things: the all flag, an onChange and at least one row. With
  // 'later' the submit button keeps its place but is idle, and its press does nothing.
  return (
    <View style={styles.page}>
      <FlashList
        data={sheet}
        numColumns={tablet ? 2 : 1}
        keyExtractor={(row) => String(row.id)}
        renderItem={({ item }) => <StudentRow student={item} onPress={press} />}
        ListHeaderComponent={
          <>
            <View style={styles.header}>
              {before && <View style={styles.cell}>{before}</View>}
              <CascadePickers choices={choices} cell={styles.cell} />
              {after}
            </View>
            {all && onChange && sheet.length > 0 && <SelectAll sheet={sheet} onChange={onChange} />}
          </>
        }
        ListEmptyComponent={<ListFooterSpinner Disabled={loading} />}
      />
      {onSubmit && (
        <SubmitButton
          ButtonText={t('SUBMIT_BUTTON')}
          idle={onSubmit === 'later'}
          onPressSubmit={onSubmit === 'later' ? () => {} : onSubmit}
        />
      )}
      {saving && <SendingOverlay text={saving} />}
    </View>
  );
}

/**
 * done is worked out from the rows at each render and not stored, so it also follows taps on
 * single rows. If it holds, a press asks markAll for ABSENT, otherwise for PRESENT; a partly
 * marked sheet is therefore filled up first and emptied by the next press.
 */
function SelectAll({ sheet, onChange }: Required<Pick<Props, 'sheet' | 'onChange'>>) {
  const done = allPresent(sheet);
  return (
    <Pressable
      onPress={() => onChange((rows) => markAll(rows, done ? ABSENT : PRESENT))}
      role="checkbox"
      aria-checked={done}
      aria-label={t('SELECT_ALL_TEXT')}
      style={({ pressed }) => [styles.row, styles.all, pressed && styles.pressed]}
    >
      <Text style={styles.allText}>{t(done ? 'DESELECT_ALL_TEXT' : 'SELECT_ALL_TEXT')}</Text>
      <Tick on={done} colour="white" />
    </Pressable>
  );
}

const Tick = ({ on, colour }: { on: boolean; colour: string }) => (
  <Icon name={on ? 'check-square' : 'square'} size={24} color={colour} />
);

/**
 * The keys are the letters that markOf gives. A letter that is not listed leaves its circle
 * without a background.
 */
const COLOURS: Record<string, string> = { P: theme.success, A: theme.danger, L: '#B26A00' };

interface RowProps {
  student: StudentAttendanceEntry;
  onPress?: (id: Id) => void;
}

/**
 * memo compares student and onPress by identity, so a mark has to be changed by replacing the
 * student's entry. A row whose entry was altered in place may go on showing the old mark.
 */
const StudentRow = memo(function StudentRow({ student, onPress }: RowProps) {
  // Where markOf gives nothing, the empty object leaves letter and colour undefined, and the
  // circle stays blank.
  const { letter } = markOf(student) ?? {};
  // A student on leave cannot be toggled even while the other rows can. Such a row is announced as
  // a list item, without a checked state, and has no tick box.
  const fixed = !onPress || student.is_present === ON_LEAVE;
  // The box only tells present from everything else; the letter and its colour make the finer
  // difference.
  const present = student.is_present === PRESENT;
  const name = shownName(student.first_name, student.last_name);
  const colour = letter && COLOURS[letter];
  return (
    <Pressable
      onPress={() => onPress?.(student.id)}
      disabled={fixed}
      role={fixed ? 'listitem' : 'checkbox'}
      aria-checked={fixed ? undefined : present}
      aria-label={fixed ? undefined : `${student.roll_number} ${name}`}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.mark, { backgroundColor: colour }]}>
        <Text style={styles.letter}>{letter}</Text>
      </View>
      <Text style={styles.number}>{student.roll_number}</Text>
      <Text style={styles.name} numberOfLines={2}>
        {name}
      </Text>
      {!fixed && <Tick on={present} colour={theme.main} />}
    </Pressable>
  );
});

/**
 * In a style array the later entry wins: all follows row and replaces its card background, and
 * pressed comes last to fade either of them.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  cell: { flexGrow: 1, flexBasis: 150 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    backgroundColor: theme.card,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  all: { justifyContent: 'flex-end', backgroundColor: theme.main },
  allText: { color: 'white', fontSize: 15, fontWeight: '600' },
  pressed: { opacity: 0.7 },
  mark: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  letter: { color: 'white', fontSize: 17, fontWeight: '700' },
  number: { minWidth: 28, color: theme.faint, fontSize: 15, textAlign: 'right' },
  name: { flex: 1, color: theme.text, fontSize: 16, fontWeight: '500' },
});
