/*
 * Lets a user pay a run of months that begins with the first open one. Choosing the last month
 * builds the charges, `confirm` puts a typed part into them, and the totals are worked out from
 * them in each render. Submitting settles the typing, checks the sums, looks the student up again
 * and only then saves the receipt. What `pay` makes of that opens the payment page. Student,
 * months and charges belong together, so `choose` sets them in one go.
 */
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { lookUp } from '@/core/saving';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { alertStands } from '@/platform/alerts';
import { Fact } from '@/ui/Facts';
import { ForChild } from '@/ui/ForChild';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { MessageView } from '@/ui/status';
import { CellInput, Table } from '@/ui/Table';
import { theme } from '@/ui/theme';
import { AccountPicker } from '../gateway/AccountPicker';
import { AmountField } from '../gateway/AmountField';
import { accountsOf, type FeeInstituteRecord } from '../gateway/institute';
import { PaymentPage } from '../gateway/PaymentPage';
import { usePayment } from '../gateway/usePayment';
import { EarlierReceipts } from './EarlierReceipts';
import { saveReceipt, studentRequest } from './feePayment';
import {
  chargesFor,
  type HeadCharge,
  type InstallmentPeriodRecord,
  isCutShort,
  moneyText,
  openPeriods,
  partPaid,
  receiptsOf,
  type StudentFeeDetailsRecord,
  totalsOf,
  whyNothingToPay,
} from './feeSums';
import { YearOfFees } from './YearOfFees';

interface Props {
  periods: InstallmentPeriodRecord[];
  student: StudentFeeDetailsRecord;
  institute: FeeInstituteRecord;
  Name: string;
}

/** Pays what a student owes from the first open month to one that the user chooses. */
export function FeePaymentForm({ periods, student: loaded, institute, Name }: Props) {
  const whose = useWhose();
  const settings = institute.InstituteGeneralSettingsRef;
  const accounts = accountsOf(institute);
  // The fallback is for showing only: no currency is passed on with the receipt.
  const currency = institute.CurrenciesRef?.currency_symbol ?? '₹';

  // The loaded record is just the start. A later lookup may replace it, and from then on the prop
  // is no longer used.
  const [student, setStudent] = useState(loaded);
  const [months, setMonths] = useState<InstallmentPeriodRecord[]>([]);
  const [charges, setCharges] = useState<HeadCharge[]>([]);
  /** The part of a head that is being typed. */
  const [typed, setTyped] = useState<{ head: HeadCharge; text: string }>();
  const [otherFees, setOtherFees] = useState('0');
  // A single account is chosen beforehand. With none or several the button stays idle until the
  // user picks one.
  const [account, setAccount] = useState(accounts.length === 1 ? accounts[0] : undefined);
  const today = useToday();
  const [receipt_date = today, setDate] = useState<string>();
  const [remarks, setRemarks] = useState('');
  const { busy, saved, payment, pay } = usePayment();

  // With April, May and June open, choosing May finds index 1 and takes `slice(0, 2)`, which is
  // April and May. This needs `ends` to hold the very objects of `open`: `indexOf` gives -1 for a
  // copy, and no month would be chosen.
  const { open, ends } = openPeriods(student, periods);
  const last = months.at(-1);
  const totals = totalsOf(charges, otherFees);

  const choose = (of: StudentFeeDetailsRecord, chosen: InstallmentPeriodRecord[]) => {
    setStudent(of);
    setMonths(chosen);
    setCharges(chosen.length ? chargesFor(of, chosen) : []);
    // The typed part points at a head of the old charges, which are gone now.
    setTyped(undefined);
  };

  /** Takes over what is being typed. Gives the charges as they are then; nothing when the user has to look at them first. */
  const confirm = () => {
    if (!typed) return charges;
    // `paid` and `words` are looked at separately: an amount can be taken over and still come with
    // words for the user, as when it was corrected.
    const { paid, words } = partPaid(typed.head.payable_amount, typed.text, settings?.min_fees_percentage);
    // Heads are compared as objects, not by name. The changed head is a new object, so `typed` has
    // to be cleared along with it.
    const confirmed = charges.map((head) =>
      head === typed.head && paid !== undefined ? { ...head, paid_amount: paid } : head,
    );
    // Text that gives no amount stays in its field, where the user can mend it.
    if (paid !== undefined) {
      setCharges(confirmed);
      setTyped(undefined);
    }
    if (words) ErrorAlert(words);
    // The charges are handed back because `setCharges` only shows in the next render, too late for
    // a submit that is under way.
    return words ? undefined : confirmed;
  };

  const submit = () => {
    // A part that was just corrected is to be read before it is paid.
    const confirmed = !alertStands() && confirm();
    // `confirmed` is false while an alert stands, and undefined when `confirm` has just raised
    // one. Leaving a field by pressing the button can cause the first, through `onBlur`.
    if (!confirmed || !account) return;
    // Summed anew, since `totals` of this render may not have the part that was just taken over.
    const { other, concession, netPayable, netPaid } = totalsOf(confirmed, otherFees);
    if (other < 0 || isCutShort(otherFees)) return ErrorAlert('Only Numeric value is allowed');
    // This must come before the comparisons below: each comparison with NaN is false, so a missing
    // amount would pass them both.
    if (Number.isNaN(netPaid)) return ErrorAlert(t('FEES_AMOUNT_MISSING'));
    if (netPayable <= concession) return ErrorAlert(t('NO_FEES_RIGHT_NOW'));
    if (netPaid <= 0) return ErrorAlert('Value Must Be Greater Than Minimum Payable Fees.');
    // The function gives the request for the gateway, or null when there is nothing to go on with.
    pay(async () => {
      // Another parent, or a press whose answer got lost, may have left a receipt for these months.
      const now = await lookUp({ ...studentRequest(whose), beforeSave: true }, { title: 'Error' });
      if (!now) return null;
      // Say April to June were chosen, and another receipt has covered April since: the first open
      // month is now May, the ids differ, and nothing is saved. With no month open any more,
      // undefined differs from the id as well.
      if (openPeriods(now.data, periods).open[0]?.id !== months[0]?.id) {
        // The fresh record shows the new receipt and the months that remain, and the user has to
        // choose again.
        choose(now.data, []);
        ErrorAlert('There is another receipt for this period now.');
        return null;
      }
      return saveReceipt({
        whose,
        Name,
        prefix: institute.institution_symbol ?? '',
        student,
        months,
        charges: confirmed,
        otherFees,
        account,
        receipt_date,
        remarks,
      });
    });
  };

  // Stands below all the hooks, so that their order stays the same when the payment page takes
  // over.
  if (payment) return <PaymentPage payment={payment} />;
  // Not asked once the receipt is saved, so the message can't take the place of the sums that are
  // waiting to be paid.
  const whyNothing = saved ? undefined : whyNothingToPay(student, periods);
  if (whyNothing)
    return (
      <FormPage>
        <ForChild />
        <YearOfFees student={student} currency={currency} />
        <MessageView Message={t(whyNothing)} />
        <EarlierReceipts receipts={receiptsOf(student)} currency={currency} />
      </FormPage>
    );
  // `last` exists only when `months` has an entry, which is why `months[0]` needs no check. A
  // single month shows as its own start and end.
  const sums = (
    <>
      {last && <Fact label={t('PERIOD')} value={`${months[0]!.keyword}-${last.keyword}`} />}
      <Fact label={t('FEES_CONCESSION')} value={moneyText(totals.concession, currency)} />
      <Fact label={t('NET_PAYABLE_AMOUNT')} value={moneyText(totals.netPayable, currency)} />
      {/* With its receipt saved, a payment isn't made yet. */}
      <Fact label={t(saved ? 'FEE_PENDING' : 'PAIDAMOUNT')} value={moneyText(totals.netPaid, currency)} />
    </>
  );
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy} idle={!last || !account}>
      <ForChild />
      {saved ? (
        sums
      ) : (
        <>
          <YearOfFees student={student} currency={currency} />
          <FormDropdown
            options={ends}
            defaultValue={t('PICKER_SELECT_Month')}
            value={last}
            label={(month) => month.keyword}
            onSelect={(_, end) => choose(student, open.slice(0, open.indexOf(end) + 1))}
            borderColor={last ? undefined : theme.danger}
          />
          {last && (
            <>
              <Table
                columns={[
                  { title: '', width: 110, cell: (head) => head.fees_head_name },
                  { title: t('FEE_Payable_TEXT'), width: 90, amount: true, cell: (head) => head.payable_amount },
                  {
                    title: t('PAIDAMOUNT'),
                    width: 110,
                    amount: true,
                    // A part can be typed only where the institute allows it and the payable
                    // amount is a number. The field shows the raw text while its head is being
                    // typed, and the charge otherwise; leaving a field confirms only its own text.
                    cell: (head) =>
                      settings?.partial_payment && !Number.isNaN(head.payable_amount) ? (
                        <CellInput
                          label={`${t('PAIDAMOUNT')} ${head.fees_head_name}`}
                          value={typed?.head === head ? typed.text : String(head.paid_amount)}
                          onChangeText={(text) => setTyped({ head, text })}
                          onBlur={() => typed?.head === head && confirm()}
                          keyboardType="numeric"
                          returnKeyType="done"
                        />
                      ) : (
                        head.paid_amount
                      ),
                  },
                ]}
                rows={charges}
              />
              <AmountField label={t('OTHER_FEES')} value={otherFees} onChange={setOtherFees} />
              {sums}
            </>
          )}
          <AccountPicker accounts={accounts} account={account} onChoose={setAccount} missing={!!last && !account} />
          <DatePickerControl date={receipt_date} placeholder={t('PAID_DATE_TEXT')} min={null} onDateChange={setDate} />
          <FormTextInput value={remarks} onChangeText={setRemarks} placeHolder={t('REMARKS')} />
          <EarlierReceipts receipts={receiptsOf(student)} currency={currency} />
        </>
      )}
    </FormPage>
  );
}
