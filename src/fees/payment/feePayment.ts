import { needed } from '@/core/needed';
import { isOne, recordsIn } from '@/core/records';
import { nextNumber, save } from '@/core/saving';
import { byStatus, type Fields, type Request } from '@/core/server';
import type { Whose } from '@/core/whose';
import { accountFields, type PaymentGatewayAccountRecord } from '../gateway/account';
import { fetchInstitute } from '../gateway/institute';
import {
  bookOf,
  type HeadCharge,
  type InstallmentPeriodRecord,
  type StudentFeeDetailsRecord,
  totalsOf,
} from './feeSums';

const ONLINE = { base: 'API_BASE_LIVE_URL' } as const;

/** What a student is to pay, and has paid. The school's own number of a student plays no part in it. */
export const studentRequest = (whose: Whose): Request => ({
  ...ONLINE,
  path: 'api/feescollection/fetchStudentandFeesDetailswithinSection',
  form: {
    roll_number: whose.student_id,
    id: whose.student_id,
    section_id: whose.section_id,
    class_id: whose.class_id,
    institute_id: whose.institute_id,
    academic_year_id: whose.academic_year_id,
    fetch: 'one',
    usertype: 'student',
  },
  accepts: ({ success, data }) => isOne(success) && !!data,
});

/** The periods of the year, what the student has to pay in them, and how the institute takes it. */
export async function loadPayment(whose: Whose) {
  const periods = needed({
    path: 'api/feesconcessionprofile/getNumberOfInstallments',
    json: { academic_year_id: null, institute_id: null },
    accepts: byStatus,
  });
  const [{ data }, student, institute] = await Promise.all([
    periods,
    needed(studentRequest(whose)),
    fetchInstitute(whose.institute_id),
  ]);
  return {
    periods: recordsIn(data) as InstallmentPeriodRecord[],
    student: student.data as StudentFeeDetailsRecord,
    institute,
  };
}

export interface Payment {
  whose: Whose;
  /** Who pays, or for whom. */
  Name: string;
  prefix: string;
  student: StudentFeeDetailsRecord;
  months: InstallmentPeriodRecord[];
  charges: HeadCharge[];
  otherFees: string;
  account: PaymentGatewayAccountRecord;
  receipt_date: string;
  remarks: string;
}

/** A receipt as it is filed, in the order in which the server knows it. */
function receiptOf(payment: Payment, receipt_no: number) {
  const { whose, student, months, charges, account } = payment;
  const totals = totalsOf(charges, payment.otherFees);
  return {
    user_id: whose.user_id,
    prefix: payment.prefix,
    receipt_no,
    shift_id: student.shift_id,
    stream_id: student.DepartmentRef?.id,
    class_id: student.ClassRef?.id,
    section_id: student.SectionRef?.id,
    student_id: whose.student_id,
    fees_book_id: bookOf(student),
    fees_category_id: student.fees_category_id,
    from_number_of_installments_id: months[0]?.id,
    to_number_of_installments_id: months.at(-1)?.id,
    is_pending_fees: 'false',
    total_payable_amount: totals.payable,
    total_paid_amount: totals.paid,
    cheque_bounce_charge: 0,
    fees_concession: totals.concession,
    other_fees: String(totals.other),
    late_fees: 0,
    net_amount_total: totals.netPayable,
    paid_amount_total: totals.netPaid,
    receipt_date: payment.receipt_date,
    mode_of_pay: 'online_payment',
    from_bank_name: '',
    transaction_id: null,
    remarks: payment.remarks,
    terms_and_condition_1: '',
    terms_and_condition_2: '',
    terms_and_condition_3: '',
    terms_and_condition_4: '',
    action: null,
    deposited_challan_print: null,
    deposited_challan_print_old: null,
    feesstructureitems: charges,
    login_id: whose.user_id,
    user_roles_id: whose.user_roles_id,
    student_user_id: whose.user_id,
    notification: `<p>Fee rs. ${payment.Name}# has been paid by net banking.</p>`,
    institute_id: whose.institute_id,
    academic_year_id: whose.academic_year_id,
    ...accountFields(account),
    cheque_dd_no: '',
    cheque_date: '',
    bank_id: account.payment_gateway_bank_id,
    challan_number: '',
  };
}

/** A form knows only texts: lists and records travel in it as JSON. */
const asTexts = (fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      value && typeof value === 'object' ? JSON.stringify(value) : value,
    ]),
  );

/** Saves the receipt of a payment, and gives the question for what the gateway needs to know of it. */
export async function saveReceipt(payment: Payment): Promise<Request | null> {
  const { institute_id, academic_year_id } = payment.whose;
  const number = await nextNumber(
    {
      ...ONLINE,
      path: 'api/feescollection/getLastReceiptChallanNumber/',
      form: { institute_id, academic_year_id },
    },
    'receipt_no',
  );
  if (number === null) return null;
  const receipt = receiptOf(payment, number);
  const saved = await save({
    ...ONLINE,
    path: 'api/feescollection/add',
    json: receipt,
    accepts: ({ success, status }) => isOne(success) && isOne(status),
  });
  if (!saved) return null;
  // A server that doesn't say what it has filed has filed what it was sent.
  const filed = asTexts(saved.data ?? receipt);
  return {
    ...ONLINE,
    path: 'api/common/getAirpayInfo/',
    form: { ...filed, module_type: 'fees-collection', id: saved.savedFeesCollectionStudent?.id },
    accepts: ({ data }) => !!data,
  };
}
