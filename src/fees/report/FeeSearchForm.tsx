/*
 * Collects whose fees to report and between which days, and hands them to `onSearch` when the
 * button is pressed. The pickers for stream, class, section and student get their lists through
 * useChoices, and their chosen ids are read back from its filter. The days are this form's own
 * state. Nothing is searched while somebody is still choosing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import { tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { MainButton } from '@/ui/MainButton';
import { Cell } from '@/ui/ReportPage';
import type { FeeSearch } from './reports';

const told = { accepts: withRows, tell: tells.all };

/**
 * The pickers build on each other: classes are asked for by stream, sections by class, students by
 * class and section. There is no list for semesters.
 */
export const feeSearchChoices = {
  stream: { ...told, path: 'api/department/getDepartmentsWithinInstituteForTeachingStaff', form: ['institute_id'] },
  class: { ...told, path: 'api/class/AllClassFromStreamid', form: ['stream_id'] },
  semester: undefined,
  section: {
    from: { ...told, path: 'api/task/getSectionFromClassidForTaskapi', form: ['institute_id', 'class_id'] },
    // A section's name lies one level down in its row, and its id under `section_id`, so both have
    // to be pointed out.
    label: (row) => row.SectionRef?.section_name,
    id: (row) => row.section_id,
  },
  student: { ...told, path: 'api/users/getStudentListWithClassAndSection', form: ['class_id', 'section_id'] },
} satisfies ChoiceLists;

/**
 * Empty texts stand for no limit. The object is shared by all resets and is never changed, as
 * picking a day makes a copy.
 */
const ANY = { from_date: '', to_date: '' };

interface Props {
  lists: ChoiceLists;
  onSearch: (search: FeeSearch) => void;
}

/** Says whose fees are looked for, and from when. */
export function FeeSearchForm({ lists, onSearch }: Props) {
  const choices = useChoices(lists, useWhose());
  const [days, setDays] = useState(ANY);
  const { class_id, section_id, student_id, stream_id } = choices.filter;
  const search = () => {
    // The stream is the one choice that a search can't do without; lacking it, the alert shows and
    // `onSearch` isn't called.
    if (!stream_id) return ErrorAlert(t('STREAMFIRST'));
    const { from_date, to_date } = days;
    // Days left empty go out as undefined instead of an empty text: with only a first day picked,
    // `to_date` is undefined.
    onSearch({
      class_id,
      section_id,
      student_id,
      stream_id,
      from_date: from_date || undefined,
      to_date: to_date || undefined,
    });
  };
  // Stands in for the `choose` of useChoices in the pickers. A new stream, class or section clears
  // both days, while another student keeps them.
  const choose = (name: string, row: unknown) => {
    choices.choose(name, row);
    // Other students are looked for from the beginning.
    if (name !== 'student') setDays(ANY);
  };
  return (
    <View style={styles.form}>
      <View style={styles.row}>
        <CascadePickers choices={{ ...choices, choose }} cell={styles.cell} optional />
      </View>
      <View style={styles.row}>
        {(
          [
            ['from_date', 'FROM_DATE_TEXT'],
            ['to_date', 'TO_DATE_TEXT'],
          ] as const
        ).map(([end, label]) => (
          <Cell key={end}>
            <DatePickerControl
              date={days[end]}
              placeholder={t(label)}
              min="2000-01-01"
              max="2050-01-20"
              onDateChange={(date) => setDays({ ...days, [end]: date })}
            />
          </Cell>
        ))}
      </View>
      <MainButton text={t('SEARCH_BUTTON_TEXT')} onPress={search} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 12, paddingTop: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  cell: { flexGrow: 1, flexBasis: 150 },
});
