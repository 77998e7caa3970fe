/*
 * Takes a student's fee in stages: the pickers give the student, `facility.feeOf` the fee, and
 * `totalOf` adds the charges entered by hand. Submitting goes through `usePayment`, which saves
 * the receipt and then asks for the gateway's data. Once the receipt is saved, the inputs give way
 * to a card with the figures; once the data has come, `PaymentPage` replaces the whole form.
 * Entries belong to the chosen student, so each new choice clears them.
 */
import { useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { shownName } from '@/core/login';
import { firstFailing } from '@/core/saving';
import { useChoices } from '@/core/useChoices';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Fact, FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { AccountPicker } from '../gateway/AccountPicker';
import { AmountField } from '../gateway/AmountField';
import { accountsOf, type FeeInstituteRecord } from '../gateway/institute';
import { PaymentPage } from '../gateway/PaymentPage';
import { usePayment } from '../gateway/usePayment';
import { studentChoices } from './choices';
import { type Entries, noEntries, totalOf } from './entries';
import type { Facility, FacilityStudent } from './facilities';
import { saveFacilityReceipt } from './facilityPayment';

interface Props {
  facility: Facility;
  institute: FeeInstituteRecord;
}

/** Takes one student's fee for the school bus or the hostel. */
export function FacilityFeeForm({ facility, institute }: Props) {
  const whose = useWhose();
  const choices = useChoices(studentChoices(facility), whose);
  const accounts = accountsOf(institute);
  // A single account needs no choosing and is set from the start. With none or several, `account`
  // begins undefined and one has to be picked before submitting.
  const only = accounts.length === 1 ? accounts[0] : undefined;
  const [account, setAccount] = useState(only);
  const today = useToday();
  // Holds only what was changed. The defaults are laid under it on each render, so clearing it to
  // `{}` brings back '0', '0', today's date and empty remarks.
  const [entered, setEntered] = useState<Partial<Entries>>({});
  const entries = { ...noEntries(today), ...entered };
  const { busy, saved, payment, pay } = usePayment();

  const student: FacilityStudent | undefined = choices.chosen.student;
  // Undefined before a student is chosen and also for one who doesn't use the facility. A fee of 0
  // is still a fee: the inputs show, and other charges can be paid.
  const fee = student && facility.feeOf(student);
  // A fee of 500 with other fees of '50' and a bounce charge of '0' comes to 550. It is NaN while
  // there is no fee or an amount can't be read.
  const total = totalOf(fee, entries);
  const prefix = institute.institution_symbol ?? '';

  // Merges into the latest state, so that a change to one field keeps the others.
  const enter = (entry: Partial<Entries>) => setEntered((old) => ({ ...old, ...entry }));
  /** What was entered for one student is never charged to another. */
  const choose = (name: string, row: unknown) => {
    // Cleared on a change at any level, since another class or section also leads to another
    // student.
    setEntered({});
    // Transport falls back to the single account, or to none; the hostel keeps the one that was
    // picked.
    if (!facility.keepsAccount) setAccount(only);
    choices.choose(name, row);
  };

  const submit = () => {
    if (!student) return;
    // NaN has to be caught here: `idle` tests for a total of 0, and NaN is not equal to 0.
    if (Number.isNaN(total)) return ErrorAlert('Only Numeric value is allowed');
    const missing = firstFailing([
      [!account, 'Select Payment Mode'],
      [!prefix, 'Insert Prefix'],
    ]);
    // A missing account is already among the checks above; testing it again lets TypeScript know
    // that `account` is set in the call below.
    if (missing || !account) return showAlert({ title: 'warning', text: missing });
    // Passed as a function because `pay` skips it when a receipt has already been saved, and then
    // only asks again for the gateway's data.
    pay(() => saveFacilityReceipt({ facility, whose, place: choices.filter, student, entries, prefix, account }));
  };

  // Stands below the hooks, which React needs to run in the same order on each render.
  if (payment) return <PaymentPage payment={payment} button={facility.button} />;
  const owed = <Fact label={facility.feeName()} value={fee === undefined ? t('NO_DATA') : fee} />;
  const sum = <Fact label={t('TOTAL_FEE_AMOUNT')} value={Number.isNaN(total) ? '-' : total} />;
  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy}
      idle={fee === undefined || total === 0 || !entries.recipetdate || !accounts.length}
    >
      {saved ? (
        <FactCard title={shownName(student?.first_name, student?.last_name)}>
          {owed}
          {sum}
        </FactCard>
      ) : (
        <>
          <CascadePickers choices={{ ...choices, choose }} />
          {student && owed}
          {fee !== undefined && (
            <>
              <AmountField
                label={t('OTHER_FEES')}
                value={entries.Other_Fees}
                onChange={(Other_Fees) => enter({ Other_Fees })}
              />
              <AmountField
                label={t('CHEQUE_BOUNCE_CHARGE')}
                value={entries.Cheque_bounce_charge}
                onChange={(Cheque_bounce_charge) => enter({ Cheque_bounce_charge })}
              />
              {sum}
              <AccountPicker accounts={accounts} account={account} onChoose={setAccount} missing={!account} />
              <DatePickerControl
                date={entries.recipetdate}
                placeholder={t('PAID_DATE_TEXT')}
                min={null}
                onDateChange={(recipetdate) => enter({ recipetdate })}
              />
              <FormTextInput
                value={entries.Remarks}
                onChangeText={(Remarks) => enter({ Remarks })}
                placeHolder={t('REMARKS')}
              />
            </>
          )}
        </>
      )}
    </FormPage>
  );
}
