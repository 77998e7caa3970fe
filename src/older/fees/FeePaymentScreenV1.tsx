/*
 * Shows what a student owes in instalments and adds up those that are ticked. `load` asks for the
 * student, the instalments and the fee heads in turn, and `Loaded` hands the result to the form as
 * its props. The form keeps only choices as state; costs and totals are worked out anew on each
 * drawing from the loaded parts and the number of ticked instalments. Rows, costs and ticks belong
 * together by their position in the list, so they must stay in the same order.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { counted } from '@/core/amounts';
import { calendarDay } from '@/core/dates';
import { fullName } from '@/core/login';
import { needed } from '@/core/needed';
import { recordsIn } from '@/core/records';
import { type Request, send } from '@/core/server';
import { useWhose, type Whose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { Fact, FactCard } from '@/ui/Facts';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { TextInputArea } from '@/ui/form/FormTextInput';
import { ModeChips } from '@/ui/form/ModeChips';
import { Icon } from '@/ui/Icon';
import { ListBand } from '@/ui/ListBand';
import { Loaded } from '@/ui/Loaded';
import { MessageView } from '@/ui/status';
import { Table } from '@/ui/Table';
import { useScreen } from '@/ui/useScreen';
import { hasRows } from '../answers';
import { notice, notYet } from '../notices';
import { type OlderTextKey, t } from '../texts';
import { costsOf, type FeeAllocationRecord, type InstallmentDetailRecord, tickedAfter, totalsOf } from './payment';

const MAIN = { base: 'TALVORE_API_LOCAL' } as const;

/** Who pays, what there is to pay, and what it is made of; each answer is needed for the next question. */
async function load({ institute_id, user_id, class_id, student_id, academic_year_id }: Whose) {
  // Comes first because the question about the fee heads needs the student's `stream_id`.
  const { studentData } = await needed({
    ...MAIN,
    path: 'api/feecollectionstudents/getOneStudent',
    form: { institute_id, user_id },
    // A reply without a student is no use here, even if the server calls it a success, as
    // `stream_id` is read from it below.
    accepts: (reply) => !!reply.studentData,
  });
  const { FeeSettingsData, InstallmentDetail } = await needed({
    ...MAIN,
    path: 'api/feecollection/getAllMatchingInstallmentDetail',
    form: { fee_applicable_for: 'all', class_id, student_id, institute_id, academic_year_id },
    // An empty list passes, since it means that nothing is to be paid. A reply with no list at all
    // doesn't, so that the two can't be confused.
    accepts: (reply) => Array.isArray(reply.InstallmentDetail),
  });
  const instalments: InstallmentDetailRecord[] = recordsIn(InstallmentDetail);
  const heads: Request = {
    ...MAIN,
    path: 'api/feecollection/getFeeAlloction',
    form: { stream_id: studentData.stream_id, class_id, is_deleted: 0, institute_id, academic_year_id },
    accepts: hasRows,
  };
  // Shared by both ways out, so that the form gets the same shape with and without instalments.
  const parts = { student: studentData, settings: FeeSettingsData, instalments };
  if (!instalments.length) {
    // Who has nothing to pay needn't wait for what it would be made of.
    void send(heads);
    return { ...parts, heads: [] };
  }
  // Waited for only when there are instalments, whose costs `costsOf` works out with the help of
  // these heads.
  return { ...parts, heads: recordsIn((await needed(heads)).data) as FeeAllocationRecord[] };
}

/**
 * Follows from what `load` returns, so the form's props change along with it.
 */
type Parts = Awaited<ReturnType<typeof load>>;

/** What a student has to pay, and what the instalments cost that are ticked. */
export function FeePaymentScreenV1() {
  const whose = useWhose();
  return <Loaded load={() => load(whose)} render={(parts) => <FeePaymentForm {...parts} />} />;
}

/** The last day on which an instalment can be paid. */
const dueDateOf = ({ due_date, FeeSettingsRef }: InstallmentDetailRecord) =>
  dateText(due_date && dayjs(calendarDay(due_date)).add(counted(FeeSettingsRef?.reminders_days), 'day'), 'DD-MM-YYYY');

/**
 * Also the keys of `TYPES`, so a further mode can't be added without saying what it can be paid
 * by.
 */
type Mode = 'offline' | 'online';

/** What can be paid by; an id means something else in the other mode. */
const TYPES: Record<Mode, OlderTextKey[]> = {
  offline: ['GENERATE_CHALLAN'],
  online: ['NET_BANKING', 'CREDITCARD', 'GENERATE_CHALLAN'],
};

/**
 * Mounted once the parts are there, so no state here has to cope with missing data. Without
 * instalments only the facts and a message are drawn, and no submit button.
 */
function FeePaymentForm(parts: Parts) {
  const { student, settings, instalments } = parts;
  const year = student.AcademicDetailsRef;
  const [period, setPeriod] = useState<'current' | 'advance'>('current');
  // How many instalments are ticked, counted from the first, and not which ones. With 2, rows 0
  // and 1 are ticked and row 2 is not, so there can be no gap before a ticked one.
  const [ticked, setTicked] = useState(0);
  const [paidDate, setPaidDate] = useState('');
  const [mode, setMode] = useState<Mode>('offline');
  // Holds the text key, not the translated words; undefined brings back the placeholder.
  const [type, setType] = useState<OlderTextKey>();
  const [description, setDescription] = useState('');
  // One entry for each instalment, in the same order: the amount column reads `costs[at]` by the
  // row's position.
  const costs = costsOf(instalments, parts.heads, student);
  const totals = totalsOf(costs, ticked);
  // True for an empty list as well, but the table with this box is drawn only if there are
  // instalments.
  const all = ticked === instalments.length;

  // The choice is kept in any case. For `NET_BANKING` and `CREDITCARD` a notice says that they
  // aren't available right now; `GENERATE_CHALLAN` passes without one.
  const chooseType = (chosen: OlderTextKey) => {
    setType(chosen);
    if (chosen !== 'GENERATE_CHALLAN') notice(t('FEE_TRANSACTION_TYPE_NOT_AVAILABLE_RIGHT_NOW'));
  };

  return (
    <FormPage ButtonText={instalments.length ? t('SUBMIT_BUTTON') : undefined} onPressSubmit={notYet}>
      <View style={styles.wide}>
        <FactCard
          title={t('FEE_INFO_TEXT')}
          lines={[
            ['INFO_FEE_NAME', fullName(student.first_name, student.last_name)],
            ['INFO_Year_NAME', year && `${year.start_year}-${year.end_year}`],
            ['INFO_GR_NAME', student.register_number],
            ['INFO_FEE_type_NAME', settings?.FeeTypeRef?.fee_type_name],
            ['INFO_FEE_INSTALLMENTS_NAME', settings?.fee_number_of_installment],
          ]}
        />
      </View>
      {instalments.length ? (
        <>
          <ListBand title="FEES_PAY_TEXT" />
          <ModeChips
            modes={[
              ['current', t('Fees_PAY_CURRENT_TEXT_RADIO')],
              ['advance', t('Fees_PAY_Advance_TEXT_RADIO')],
            ]}
            mode={period}
            onChange={setPeriod}
          />
          <Table
            columns={[
              { title: t('FEE_INSTALLMENT_NUM_TEXT'), width: 76, cell: (row) => row.installment_number },
              { title: t('FEE_DUE_DATE_TEXT'), width: 84, cell: dueDateOf },
              { title: t('FEE_Amount_Fee_TEXT'), width: 66, amount: true, cell: (_, at) => costs[at]!.amount },
              {
                // Its words may break: in some languages they are so long that the boxes would be out of sight.
                title: '',
                width: 62,
                head: (
                  <Tick
                    text={t('SELECT_ALL_TEXT')}
                    ticked={all}
                    onPress={() => setTicked(all ? 0 : instalments.length)}
                  />
                ),
                // The position decides, not the row: with `ticked` at 3, the boxes at 0, 1 and 2
                // are ticked. A press hands its position to `tickedAfter`, which gives the new
                // count.
                cell: (row, at) => (
                  <Tick
                    label={`${t('FEE_INSTALLMENT_NUM_TEXT')} ${row.installment_number}`}
                    ticked={at < ticked}
                    onPress={() => setTicked(tickedAfter(ticked, at))}
                  />
                ),
              },
            ]}
            rows={instalments}
          />
          <Fact label={t('TOTAL_FEE_AMOUNT')} value={totals.all} />
          <Fact label={t('FEE_SCHOLERSHIP_SHORT')} value={totals.concession} />
          <Fact label={t('NET_PAYABLE_AMOUNT')} value={totals.payable} />
          <DatePickerControl date={paidDate} placeholder={t('PAID_DATE')} max="2050-01-20" onDateChange={setPaidDate} />
          <ModeChips<Mode>
            modes={[
              ['offline', t('OFFLINE_TEXT')],
              ['online', t('ONLINE_TEXT')],
            ]}
            mode={mode}
            onChange={(chosen) => {
              // `mode` still holds the earlier value in this call, even after `setMode`, so the
              // comparison below works.
              setMode(chosen);
              // A type from one mode may be missing in the other, as `CREDITCARD` is offline.
              // Pressing the mode that is already on keeps the type.
              if (chosen !== mode) setType(undefined);
            }}
          />
          <FormDropdown
            options={TYPES[mode]}
            defaultValue={t('Select_Transaction_Type')}
            value={type}
            label={t}
            onSelect={(_, chosen) => chooseType(chosen)}
            onClear={() => setType(undefined)}
          />
          <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
        </>
      ) : (
        <MessageView Message={t('NO_FEES_RIGHT_NOW')} />
      )}
    </FormPage>
  );
}

/**
 * Serves both the box in the table's heading, which has a `text`, and the boxes in the rows, which
 * have only a `label`.
 */
interface TickProps {
  ticked: boolean;
  onPress: () => void;
  /** Stands over the box, which is in a heading then. */
  text?: string;
  /**
   * What a screen reader says. A row's box needs it, having no words of its own.
   */
  label?: string;
}

/**
 * `label` falls back to `text`, so the heading's box is read out by the words it shows. The `text`
 * also turns the icon white, to match those words.
 */
function Tick({ ticked, onPress, text, label = text }: TickProps) {
  const { scale } = useScreen();
  return (
    <Pressable
      role="checkbox"
      aria-checked={ticked}
      aria-label={label}
      onPress={onPress}
      hitSlop={8}
      style={styles.tick}
    >
      {text && <Text style={[styles.heading, { fontSize: scale(12) }]}>{text}</Text>}
      <Icon name={ticked ? 'check-square' : 'square'} color={text && 'white'} />
    </Pressable>
  );
}

/**
 * A tick is at least 28 high and takes presses up to 8 beyond its edges, which makes 28 + 2 × 8 =
 * 44 to aim at.
 */
const styles = StyleSheet.create({
  // In line with the fields.
  wide: { marginHorizontal: -12 },
  tick: { minHeight: 28, alignItems: 'center', justifyContent: 'center', gap: 4 },
  heading: { maxWidth: '100%', color: 'white', fontWeight: '600', textAlign: 'center' },
});
