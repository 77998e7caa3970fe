/*
 * Takes payment for a canteen order and sends it to the server. An order number is asked for on
 * opening, and again on submit if none is at hand. Cash needs the amount tendered and works out
 * the change, while a card needs its details. A stored order leads to the receipt. After a failure
 * the number is either dropped or kept, depending on whether the order may already have been
 * stored.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { academicYearOf, fullName, type Id } from '@/core/login';
import { getRequest, postRequest } from '@/core/requests';
import { rest, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import type { State } from '@/core/store';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputNumeric } from '@/ui/form/FormTextInput';
import { ModeChips } from '@/ui/form/ModeChips';
import { theme } from '@/ui/theme';
import { balanceOf, typedAmount } from './payment';
import { chargeOf, type ProductRecord, unitsOf } from './products';
import { type Payer, receipt } from './receipt';

export interface CheckoutBag {
  /** What the order costs. */
  charges: string;
  Cart: ProductRecord[];
  register_id: Id;
}

/** Takes the money for an order, and sends it. */
export function CanteenCheckoutScreen({ charges, Cart, register_id }: CheckoutBag) {
  const user = useSelector(({ login_reducer }: State) => login_reducer.loginData!.data);
  const { institute_id } = user;
  const scene = useScene();
  const [busy, run] = useBusy();
  const [number, setNumber] = useState<Id | null>(null);
  // The login's own record serves until the fuller answer arrives, and stays if that request
  // fails.
  const [institute, setInstitute] = useState<Payer['institute']>(user.instituteRef);
  const [customer, setCustomer] = useState(fullName(user.firstname, user.lastname));
  const [type, setType] = useState<Payer['type']>('Cash');
  const [tendered, setTendered] = useState('');
  const [balance, setBalance] = useState('');
  const [card, setCard] = useState<string | null>(null);
  // An order without an answer may be stored, and would be stored twice under another number: it keeps its own to the end.
  const [lost, setLost] = useState(false);

  // The number is returned as well as put in the state, because a submit that is already running
  // would still see the old state. Null, undefined and an empty string all count as no number, but
  // 0 would be kept.
  const askNumber = async (): Promise<Id | null> => {
    const more = { beforeSave: true, isWanted: scene.isOpen };
    const { success, data } = await postRequest('api/common/getlastOrderid', { institute_id }, more);
    if (!success) return null;
    const own = data === '' ? null : (data ?? null);
    if (own === null && scene.isOpen()) showAlert({ title: 'Information', text: 'No order number came' });
    setNumber(own);
    return own;
  };
  // Runs once when the screen opens. None of the requests is waited for, so the form can be used
  // before they are answered.
  const open = useEffectEvent(() => {
    void askNumber();
    void getRequest(`api/common/getinstitute/${institute_id}`, scene.isOpen).then(
      ({ success, data }) => success && data && setInstitute(data),
    );
    // The shop is asked for as well, though nothing of its record is printed.
    void getRequest(`api/shop/getshopDataWithinInstitute/${institute_id}`, scene.isOpen);
  });
  useEffect(() => open(), []);

  const cash = type === 'Cash';
  const submit = async () => {
    // Both amounts can be typed over by hand, so both are checked before a number is asked for or
    // anything is sent.
    if (cash && [tendered, balance].some((text) => Number.isNaN(typedAmount(text))))
      return showAlert({ title: 'Warning', text: 'Enter the amounts as plain numbers, such as 100 or 12.50' });
    // Uses the number on the screen, or asks again if the first request failed. Without one
    // nothing is sent, and the next press tries again.
    const order_no = number ?? (await askNumber());
    if (order_no === null) return;
    // The total is added up from the cart itself; `charges` serves for the button and for working
    // out the change.
    const total = chargeOf(Cart);
    // Only the fields of the chosen payment type are filled. With Card, a cash amount typed
    // earlier is sent as an empty string, and with Cash the card details go as null.
    const sent = await postRequest('api/sellorder/additem', {
      academic_year_id: academicYearOf(user),
      added: Cart,
      balanceto_customer: cash ? balance : '',
      card_details: cash ? null : card,
      cash_tendered: cash ? tendered : '',
      created_by: '',
      customer_mobileno: user.mobile_number,
      customer_name: customer,
      institute_id,
      order_no,
      payment_note: null,
      register_id,
      total,
      totalproduct_count: unitsOf(Cart),
      transactiontype: type,
    });
    if (sent.expired) return;
    if (!sent.success) {
      const text = 'Failed to Submit Order';
      // One unanswered attempt counts for all that follow. If number 57 got no answer and the next
      // press is plainly refused, 57 is still kept, since the first attempt may have been stored
      // under it.
      if (lost || sent.lost) {
        setLost(true);
        return showAlert({ text: `${text}\n\n${t('SALE_MAY_BE_STORED')}`, cancelable: false });
      }
      // Another till may have sold under this number meanwhile: the next press asks for the one after it.
      setNumber(null);
      return showAlert({ text });
    }
    rest();
    const payer = { institute, customer, mobile: user.mobile_number, type, tendered, balance };
    scene.open('orderReceipt', { html: receipt(order_no, Cart, payer), orderNumber: order_no, title: 'Receipt' });
  };

  return (
    <FormPage
      ButtonText={`Charge:${charges}`}
      idle={cash ? !tendered : card === null}
      saving={busy}
      onPressSubmit={() => run(submit)}
    >
      <Labelled text="Purchase Order No" star>
        <Text style={styles.fixed}>{number ?? '-'}</Text>
      </Labelled>
      <Labelled text="Student Mobile No">
        <Text style={styles.fixed}>{user.mobile_number || '-'}</Text>
      </Labelled>
      <Labelled text="Student Name">
        <FormTextInput placeHolder="Student Name" value={customer} onChangeText={setCustomer} />
      </Labelled>
      <Text style={styles.band} role="heading">
        Payment Type
      </Text>
      <ModeChips
        modes={[
          ['Cash', 'Cash'],
          ['Card', 'Credit/Debit Card'],
        ]}
        mode={type}
        onChange={setType}
      />
      {cash ? (
        <>
          <Labelled text="Cash Tendered">
            <FormTextInput
              placeHolder="Cash Tendered"
              keybaordType="numeric"
              value={tendered}
              onChangeText={(text) => {
                setTendered(text);
                // Each change of the tendered amount works out the balance anew and replaces one
                // typed by hand. The balance can still be corrected afterwards.
                setBalance(balanceOf(text, charges));
              }}
            />
          </Labelled>
          <Labelled text="Balance To Customer">
            <FormTextInput
              placeHolder="Balance To Customer"
              keybaordType="numbers-and-punctuation"
              value={balance}
              onChangeText={setBalance}
            />
          </Labelled>
        </>
      ) : (
        <Labelled text="Card Details">
          <TextInputNumeric placeHolder="Cash Number" value={card ?? ''} onChangeText={setCard} maxLength={16} />
        </Labelled>
      )}
    </FormPage>
  );
}

/**
 * Puts a label above a field, with a star where `star` is set. The star is only a sign and checks
 * nothing.
 */
const Labelled = ({ text, star, children }: { text: string; star?: boolean; children: ReactNode }) => (
  <View style={styles.labelled}>
    <Text style={styles.label}>
      {text}
      {star && <Text style={styles.star}> *</Text>}
    </Text>
    {children}
  </View>
);

/**
 * The band's negative margin equals its padding, so its background reaches 17.5 further out on
 * both sides while its text stays in line with the labels.
 */
const styles = StyleSheet.create({
  labelled: { marginTop: 8 },
  label: { color: theme.main, fontSize: 14, fontWeight: '600' },
  star: { color: theme.danger },
  fixed: { paddingVertical: 6, color: theme.text, fontSize: 17 },
  band: {
    marginTop: 12,
    marginHorizontal: -17.5,
    paddingHorizontal: 17.5,
    paddingVertical: 10,
    backgroundColor: theme.main,
    color: 'white',
    fontSize: 15,
    fontWeight: '700',
  },
});
