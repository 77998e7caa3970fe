/*
 * Collects a stream, two dates and a status, and hands them over together when the button is
 * pressed. Until then the choices live in this form alone and the list doesn't change. What is
 * left open is sent as an empty string, so the receiver gets all four fields each time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickList } from '@/core/pickList';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { MainButton } from '@/ui/MainButton';
import { Cell } from '@/ui/ReportPage';
import type { LeaveSearch } from './approvals';

/**
 * These words are both shown and sent, so a change to one changes the request. "All" is the
 * exception and is replaced on search.
 */
const STATUSES = ['All', 'Pending', 'Approved', 'Reject'];

interface Props {
  /**
   * Where the streams to choose from are fetched; the choice comes back as `stream_id`.
   */
  streams: PickList;
  /** The list is another one just now: what was chosen stays. */
  hidden: boolean;
  /** What "All" is sent as: nothing, unless the server has a word for it. */
  all?: string;
  onSearch: (search: LeaveSearch) => void;
}

/** Narrows a list of leaves by stream, days and status. */
export function LeaveSearchForm({ streams, hidden, all = '', onSearch }: Props) {
  const choices = useChoices({ stream: streams }, useWhose());
  // Unlike in a form for new leave, the dates are independent: a new start doesn't clear the end,
  // and either may stay empty.
  const [from_date, setFrom] = useState('');
  const [to_date, setTo] = useState('');
  const [status, setStatus] = useState<string>();
  // "Pending" is sent as it stands and no choice as an empty string. "All" becomes `all`, so
  // without that property it is sent just like no choice.
  const search = () =>
    onSearch({
      stream: choices.filter.stream_id ?? '',
      from_date,
      to_date,
      status: status === 'All' ? all : (status ?? ''),
    });
  // Hidden by style and not left out: unmounting would lose the dates, the status and the stream.
  return (
    <View style={hidden && styles.hidden}>
      <View style={styles.row}>
        <CascadePickers choices={choices} cell={styles.cell} optional />
        <View style={styles.cell}>
          <FormDropdown
            options={STATUSES}
            defaultValue={t('SELECT_STATUS_TEXT')}
            value={status}
            onSelect={(_, one) => setStatus(one)}
            onClear={() => setStatus(undefined)}
          />
        </View>
      </View>
      <View style={styles.row}>
        <Cell>
          <DatePickerControl date={from_date} placeholder={t('FROM_DATE_TEXT')} min={null} onDateChange={setFrom} />
        </Cell>
        <Cell>
          <DatePickerControl date={to_date} placeholder={t('TO_DATE_TEXT')} min={null} onDateChange={setTo} />
        </Cell>
      </View>
      <MainButton text={t('SEARCH_BUTTON_TEXT')} onPress={search} />
    </View>
  );
}

/**
 * The cells start at 150 wide, grow to fill the row and wrap where there is no room for two.
 */
const styles = StyleSheet.create({
  hidden: { display: 'none' },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  cell: { flexGrow: 1, flexBasis: 150 },
});
