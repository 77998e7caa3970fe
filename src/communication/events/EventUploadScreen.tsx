/*
 * Takes in a holiday or an event and sends it to the server. EventForm holds the entries, checks
 * them and runs the save, while EventUploadScreen supplies what may vary: the list of types, the
 * request made from a draft, and what a save leaves behind. A submit goes through the checks, the
 * save, the reset of the entries and the message, in that order, and stops at the first step that
 * fails.
 */
import { useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { firstFailing, save, useBusy } from '@/core/saving';
import type { Request } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { ModeChips } from '@/ui/form/ModeChips';

/**
 * Declaration merging adds this key to the Place of the pick lists. The same name stands in
 * `field` below and is read from type.filter in submit, so the three have to change together.
 */
declare module '@/core/pickList' {
  interface Place {
    event_type_id?: Id;
  }
}

const types: ChoiceLists<'type'> = {
  type: {
    from: {
      path: 'api/eventtype/getEventTypeWithinInstitute1/',
      form: ['institute_id', 'academic_year_id'],
      tell: tells.failures,
    },
    prompt: 'SELECT_EVENT_TYPE',
    field: 'event_type_id',
    label: ({ event_type_name }) => event_type_name,
  },
};

/**
 * The id is what goes to the server as event_for_id. submit tests it for truth, so an id of 0
 * would count as not chosen.
 */
const APPLICANTS = [
  { id: 1, name: 'For Teacher' },
  { id: 2, name: 'Common to All' },
];

/**
 * The start of both drafts, and what a save on this screen returns them to. Both share this one
 * object, which is fine as long as changes go through enter, which copies and never writes into
 * it. The cast on event_for_id lets the derived type accept a number later.
 */
const EMPTY = {
  event_name: '',
  event_description: '',
  start_date: '',
  end_date: '',
  incharge_name: '',
  event_for_id: undefined as number | undefined,
};
type EventDraft = typeof EMPTY;

/** Enters a holiday or an event. */
export function EventUploadScreen() {
  const { institute_id, academic_year_id } = useWhose();
  return (
    <EventForm
      types={types}
      requestOf={(is_holiday, { event_name, start_date, end_date, event_description, ...draft }, type) => ({
        path: 'api/events/add',
        json: {
          institute_id,
          event_type_id: is_holiday ? '' : type,
          event_name,
          is_holiday,
          start_date,
          end_date,
          event_description,
          academic_year_id,
          event_for_id: draft.event_for_id,
          incharge_name: draft.incharge_name,
        },
      })}
      next={() => EMPTY}
    />
  );
}

interface Props {
  types: ChoiceLists<'type'>;
  /**
   * The type is passed for a holiday too, as a choice made for an event stays held after
   * switching. It is up to this function to drop it, as EventUploadScreen does by sending ''.
   */
  requestOf: (is_holiday: boolean, draft: EventDraft, type?: Id) => Request;
  /** What a save leaves of the entries. */
  next: (draft: EventDraft) => EventDraft;
}

/** A holiday or an event. Each keeps what was typed for it while the other is shown. */
export function EventForm({ types, requestOf, next }: Props) {
  const [is_holiday, setIsHoliday] = useState(true);
  const [drafts, setDrafts] = useState({ holiday: EMPTY, event: EMPTY });
  // The chosen type is kept outside the drafts, which is why submit clears it separately after a
  // save.
  const type = useChoices(types, useWhose());
  const [busy, run] = useBusy();
  const kind = is_holiday ? 'holiday' : 'event';
  const draft = drafts[kind];
  const { event_name, event_description, start_date, end_date, incharge_name, event_for_id } = draft;
  // Changes only the draft on show: typing a name for a holiday replaces drafts.holiday with a
  // changed copy and carries drafts.event over as it is.
  const enter = (entry: Partial<EventDraft>) => setDrafts({ ...drafts, [kind]: { ...draft, ...entry } });

  const submit = () => {
    // The pairs follow the fields down the form, so the message concerns the topmost gap. The type
    // counts only for an event, because its picker isn't shown for a holiday and nobody could fill
    // it there.
    const missing = firstFailing([
      [!event_name, t('INSERT_EVENTNAME')],
      [!is_holiday && !!type.missing, t('SELECT_EVENT_TYPE')],
      [!event_description, t('INSERT_DESCRIPTION')],
      [!start_date, t('SELECT_HOLIDAY_START_DATE')],
      [!end_date, t('SELECT_HOLIDAY_END_DATE')],
      [!incharge_name, t('INSERT_INCHARGE')],
      [!event_for_id, t('SELECT_APPLICANT')],
    ]);
    if (missing) return showOkAlert(missing);
    void run(async () => {
      // When the save doesn't succeed, everything typed stays in place for another try.
      if (!(await save(requestOf(is_holiday, draft, type.filter.event_type_id)))) return;
      // Both drafts go through next, not just the one that was saved. With EventUploadScreen's
      // next, which gives EMPTY, one save empties both kinds.
      setDrafts({ holiday: next(drafts.holiday), event: next(drafts.event) });
      type.clear();
      ErrorAlert(t(is_holiday ? 'HOLIDAY_UPLOADED' : 'EVENT_UPLOADED'));
    });
  };

  // The end date's picker takes the start date as its minimum. An unset start is '', which is
  // turned into undefined so that no limit is passed.
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy}>
      <ModeChips
        modes={[
          [true, t('ADD_HOLIDAY')],
          [false, t('ADD_EVENT')],
        ]}
        mode={is_holiday}
        onChange={setIsHoliday}
      />
      <FormTextInput
        value={event_name}
        onChangeText={(text) => enter({ event_name: text })}
        placeHolder={t('EVENT_NAME')}
      />
      {!is_holiday && <CascadePickers choices={type} optional />}
      <TextInputArea
        value={event_description}
        onChangeText={(text) => enter({ event_description: text })}
        placeHolder={t('EVENT_DISCRIPTION')}
      />
      <DatePickerControl
        date={start_date}
        placeholder={t('START_DATE')}
        onDateChange={(date) => enter({ start_date: date })}
      />
      <DatePickerControl
        date={end_date}
        placeholder={t('END_DATE')}
        min={start_date || undefined}
        onDateChange={(date) => enter({ end_date: date })}
      />
      <FormTextInput
        value={incharge_name}
        onChangeText={(text) => enter({ incharge_name: text })}
        placeHolder={t('INCHARGE_NAME')}
      />
      <FormDropdown
        options={APPLICANTS}
        defaultValue={t('EVENT_APPLICANT_SELECT')}
        value={APPLICANTS.find(({ id }) => id === event_for_id)}
        label={({ name }) => name}
        onSelect={(_, { id }) => enter({ event_for_id: id })}
        onClear={() => enter({ event_for_id: undefined })}
      />
    </FormPage>
  );
}
