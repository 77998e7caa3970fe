/*
 * Files the receipt of a facility fee and prepares the request for the gateway's data.
 * `saveFacilityReceipt` works in a fixed order: it gets a receipt number, posts the receipt built
 * with it, and returns a request that repeats the receipt with its saved id. Where a step gives
 * nothing it returns null, `usePayment` then keeps no question, and the next press starts from the
 * beginning.
 */
import { fullName } from '@/core/login';
import { isOne } from '@/core/records';
import { nextNumber, save } from '@/core/saving';
import { bySuccess, type Request } from '@/core/server';
import type { ChoiceFilter } from '@/core/useChoices';
import type { Whose } from '@/core/whose';
import { accountFields, type PaymentGatewayAccountRecord } from '../gateway/account';
import { type Entries, totalOf } from './entries';
import type { Facility, FacilityStudent } from './facilities';

/**
 * `whose` stands for the user at work and `student` for the one the fee is for; their user ids are
 * filed apart, as `login_id` and `student_user_id`.
 */
interface Payment {
  facility: Facility;
  whose: Whose;
  place: ChoiceFilter;
  student: FacilityStudent;
  entries: Entries;
  prefix: string;
  account: PaymentGatewayAccountRecord;
}

/** A receipt as it is filed. */
function submissionOf({ facility, whose, place, student, entries, prefix, account }: Payment, number: number) {
  const { institute_id, academic_year_id, user_id, user_roles_id } = whose;
  const { class_id, section_id, shift_id, stream_id } = place;
  // Worked out from the student by the same function as in the form, so the filed fee and total
  // match the figures shown there.
  const fee = facility.feeOf(student);
  const ids = { class_id, section_id, shift_id, stream_id, student_id: student.id, user_id };
  // Turns an id such as 12 into '12'. It is called only where `idsAsText` is set, which is
  // transport; the hostel sends the ids as they are.
  const texts = () => Object.fromEntries(Object.entries(ids).map(([name, id]) => [name, String(id)]));
  return {
    academic_year_id,
    bank_id: account.payment_gateway_bank_id,
    cheque_bounce_charge: entries.Cheque_bounce_charge,
    cheque_date: '',
    cheque_dd_no: '',
    from_bank_name: '',
    [facility.amount]: fee,
    institute_id,
    login_id: user_id,
    mode_of_pay: 'online_payment',
    notification: `<p>Fee rs. ${fullName(student.first_name, student.last_name)} has been paid by net banking.</p>↵`,
    other_fees: entries.Other_Fees,
    paid_amount_total: String(totalOf(fee, entries)),
    ...accountFields(account),
    prefix,
    receipt_date: entries.recipetdate,
    receipt_no: String(number),
    remarks: entries.Remarks,
    ...(facility.idsAsText ? { ...texts(), selected_student_id: String(student.id) } : ids),
    student_user_id: student.user_id,
    terms_and_condition_1: '',
    terms_and_condition_2: '',
    terms_and_condition_3: '',
    terms_and_condition_4: '',
    transaction_id: null,
    user_roles_id,
  };
}

/** Saves the receipt of a payment, and gives the question for what the gateway needs to know of it. */
export async function saveFacilityReceipt(payment: Payment): Promise<Request | null> {
  const { module, saved, module_type } = payment.facility;
  const { institute_id, academic_year_id } = payment.whose;
  // Numbers are asked for by institute and year, in the facility's own module.
  const number = await nextNumber(
    { path: `${module}getLastReceiptNumber/`, json: { academic_year_id, institute_id } },
    'receipt_no',
    { title: 'Information' },
  );
  // Compared with null, so that a number 0 would not be taken for a failure.
  if (number === null) return null;
  // Built once and sent twice, so that the gateway request names the same number and amounts as
  // the saved receipt.
  const submission = submissionOf(payment, number);
  const reply = await save({ path: `${module}add`, json: submission, accepts: bySuccess }, { title: 'Error' });
  if (!reply) return null;
  // Returned and not sent, so that `usePayment` can repeat this question without filing another
  // receipt.
  return {
    path: 'api/common/getAirpayInfo/',
    json: { ...submission, id: reply[saved]?.id, module_type },
    // A good status alone is not enough: without data there would be no form to fill for the
    // gateway.
    accepts: ({ status, data }) => isOne(status) && !!data,
  };
}
