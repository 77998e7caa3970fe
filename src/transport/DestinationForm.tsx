/*
 * Collects the stops of one route and stores them in a single request. The screen owns all rows;
 * each `StopFields` only shows its stop and reports changes or removal back. Submitting first
 * checks the route and the rows, then fetches a destination number, and only then saves the stops
 * under it. After a successful save the form begins anew.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { firstFailing, lookUp, save, useBusy } from '@/core/saving';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { TimePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { newKey } from '@/ui/form/newKey';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { useAnew } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { useRoutePicker } from './transport';

/** A stop as it is entered; its times as "HH:mm". */
interface Stop {
  /**
   * Identifies the row to React, so that removing a stop in the middle doesn't shift the fields of
   * those after it. It isn't sent.
   */
  key: number;
  pickup_drop: string;
  rate: string;
  start_time: string;
  stop_time: string;
}

/**
 * Both times start at the same moment, read from the clock once, so a new stop lacks only its
 * pickup point and rate.
 */
function newStop(): Stop {
  const now = dayjs().format('HH:mm');
  return { key: newKey(), pickup_drop: '', rate: '', start_time: now, stop_time: now };
}

/** The stops of a route, each with its times and its monthly fee. */
export function TransportDestinationAddScreen() {
  const beginAnew = useAnew();
  const { institute_id, academic_year_id } = useWhose();
  const route = useRoutePicker();
  // The function form makes the first stop on the first render only; a plain value would build a
  // stop and use up a key at each render.
  const [rows, setRows] = useState(() => [newStop()]);
  const [saving, run] = useBusy();
  // True as soon as one row has the field empty; the message doesn't tell which row.
  const lacks = (field: keyof Stop) => rows.some((stop) => stop[field] === '');

  // The two calls must stay in this order, because the number from the first goes into the second.
  // If either gives a falsy result, the function ends before `beginAnew`, and the rows stay as
  // entered.
  const UploadRoute = async (route_id: Id) => {
    const asked = { institute_id, academic_year_id };
    const path = 'api/transportation/getDestinationNo/';
    const number = await lookUp({ beforeSave: true, path, base: 'DORVALE_LIVE_URL', json: asked });
    if (!number) return;
    // A missing, null or zero number is sent as 0. The row's `key` is left out, and the times are
    // turned into twelve-hour text.
    const json = {
      destination_no: number.data?.destination_no || 0,
      items: rows.map((stop) => ({
        pickup_drop: stop.pickup_drop,
        start_time: timeText(stop.start_time),
        stop_time: timeText(stop.stop_time),
        distance: null,
        rate: stop.rate,
      })),
      route_id,
      institute_id,
      academic_year_id,
    };
    if (!(await save({ path: 'api/transportation/destination/add', json }))) return;
    ErrorAlert('Destination add successfully');
    beginAnew();
  };
  const submit = () => {
    const { route_id } = route.filter;
    // The order of the entries decides which message comes first: with no route and an empty rate,
    // the user is asked for the route.
    const missing = firstFailing([
      [route_id === undefined, t('SELECT_ROUTE')],
      [lacks('pickup_drop'), 'Insert Pickup Point'],
      [lacks('rate'), 'Insert rate'],
      [lacks('start_time'), 'Insert Pick Up time'],
      [lacks('stop_time'), 'Insert Drop Time'],
    ]);
    if (missing) return showOkAlert(missing);
    // The `!` rests on the check above, which has already returned when `route_id` is undefined.
    void run(() => UploadRoute(route_id!));
  };

  // Rows are matched by object identity: a change replaces only the matching row with a merged
  // copy and leaves the others as they are. The index 0 is falsy, so the first stop gets no
  // `onRemove` and thus no remove button.
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={saving}>
      <CascadePickers choices={route} optional />
      {rows.map((stop, at) => (
        <StopFields
          key={stop.key}
          stop={stop}
          onChange={(change) => setRows(rows.map((one) => (one === stop ? { ...one, ...change } : one)))}
          onRemove={at ? () => setRows(rows.filter((one) => one !== stop)) : undefined}
        />
      ))}
      <MainButton text="+" onPress={() => setRows([...rows, newStop()])} />
    </FormPage>
  );
}

/**
 * The fixed date only completes the text so that dayjs can parse it; it doesn't show in the
 * result. "14:05" becomes "02:05 PM" and "00:30" becomes "12:30 AM".
 */
const timeText = (time: string) => dayjs(`2000-01-01T${time}`).format('hh:mm A');

interface Props {
  stop: Stop;
  /**
   * Takes only the fields that changed, which the screen lays over the stop; a new rate arrives as
   * `{ rate }`.
   */
  onChange: (change: Partial<Stop>) => void;
  /** The first stop always stays. */
  onRemove?: () => void;
}

function StopFields({ stop, onChange, onRemove }: Props) {
  // `as const` keeps the field names as literals, so `stop[field]` is known to be a string and not
  // possibly the numeric `key`.
  const times = [
    ['start_time', t('PICKUP_TIME')],
    ['stop_time', t('DROP_TIME')],
  ] as const;
  return (
    <View style={styles.stop}>
      {onRemove && (
        <Pressable
          role="button"
          aria-label={`Remove ${stop.pickup_drop || t('PICKUP_POINT')}`}
          hitSlop={12}
          onPress={onRemove}
          style={styles.remove}
        >
          <Icon name="x" />
        </Pressable>
      )}
      <Text style={styles.label}>{`${t('PICKUP_POINT')} *`}</Text>
      <FormTextInput
        value={stop.pickup_drop}
        onChangeText={(pickup_drop) => onChange({ pickup_drop })}
        placeHolder={t('PICKUP_POINT')}
      />
      <Text style={styles.label}>{`${t('RATE')} *`}</Text>
      <FormTextInput value={stop.rate} onChangeText={(rate) => onChange({ rate })} placeHolder={t('RATE')} />
      <View style={styles.times}>
        {times.map(([field, label]) => (
          <View key={field} style={styles.time}>
            <Text style={styles.label}>{label}</Text>
            <TimePickerControl
              twelveHours
              labelled
              date={stop[field]}
              placeholder={label}
              onDateChange={(time) => onChange({ [field]: time })}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `remove` is placed absolutely in the card's corner, so it takes no room in the layout, and its
 * `zIndex` keeps it above the fields drawn after it.
 */
const styles = StyleSheet.create({
  stop: {
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  remove: { position: 'absolute', top: 8, right: 8, zIndex: 1 },
  label: { color: theme.main, fontSize: 13, fontWeight: '600' },
  times: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  time: { flex: 1 },
});
