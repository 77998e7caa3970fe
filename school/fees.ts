/*
 * Handles what families owe and pay, in two separate stores within `world.items`. Receipts lie
 * under the name of their kind and are added, given a challan or paid; yearly instalments lie
 * under a key for each student. Both are filled on the first request that needs them, so a listing
 * comes before an update. An online payment takes two steps: the payment details carry kind and id
 * in `customvar`, and the payment route reads them back to find the receipt.
 */
import dayjs from 'dayjs';
import { html } from '../src/core/html';
import { ok, page, type Routes, refuse, webPage } from './reply';
import { byId, type Student, same, type World } from './world';

/** The periods that fees are paid for: the admission, and the months from April on. */
const PERIODS = ['Admission', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec', 'Jan', 'Feb', 'Mar'].map(
  (keyword, at) => ({ id: 500 + at, name: at ? `Month ${at}` : keyword, keyword }),
);

/** What each fee head costs a month; new students pay a little more, and something at their admission. */
const HEADS = [
  { id: 1, fee_head_name: 'Tuition', regular: 2000, fresh: 2200 },
  { id: 2, fee_head_name: 'Library and laboratory', regular: 300, fresh: 300 },
  { id: 3, fee_head_name: 'Sports', regular: 150, fresh: 200 },
];

/**
 * For each head, every period has one amount for new and one for regular students. Index 0 is the
 * admission: 5000 for new students and nothing for the others. The totals cover the twelve months
 * without it, so tuition comes to 24000 or 26400. It is built once and shared by the replies, so
 * nothing may alter it.
 */
const structure = HEADS.map(({ id, fee_head_name, regular, fresh }) => ({
  id: 70 + id,
  fees_head_id: id,
  FeeHeadRef: { id, fee_head_name },
  fees_category_id: 1,
  fees_book_id: 4,
  fees_collection_type: 'monthly',
  total_regular: regular * 12,
  total_new: fresh * 12,
  FeesStructureItemsRef: PERIODS.flatMap((period, at) => [
    { number_of_installments_id: period.id, type: 'NEW', amount: at ? fresh : 5000 },
    { number_of_installments_id: period.id, type: 'REGULAR', amount: at ? regular : 0 },
  ]),
}));

/** Brothers and sisters pay a tenth less for their lessons. */
const concessions = [
  {
    fees_head_id: 1,
    FeesConcessionProfileItemsRef: PERIODS.map(({ id }) => ({
      number_of_installments_id: id,
      percentage: 10,
      max_amount: 150,
    })),
  },
];

/**
 * Also used by the fee reports. Callers spread the result over a row, so a row's own fields of
 * these names are replaced.
 */
export const refsOf = (student: Student, world: World) => ({
  StudentRef: student,
  StreamRef: byId(world.streams, student.stream_id),
  ShiftRef: byId(world.shifts, student.shift_id),
  ClassRef: byId(world.classes, student.class_id),
  SectionRef: byId(world.sections, student.section_id),
});

interface Receipt {
  id: number;
  student_id: number;
  /**
   * Receipts write "CHALLAN GENERATED" with a space, instalments with an underscore, so the two
   * can't be compared as they stand.
   */
  status: string;
  /**
   * Counts up over the receipts of all students, not for each one.
   */
  receipt_no: number;
  /**
   * Lets a receipt keep whatever else the client sent with it.
   */
  [field: string]: any;
}

/** The receipts of one kind of fees. A payment is for one of them, by the name of its kind and its id. */
export const receiptsOf = (world: World, kind: string): Receipt[] => (world.items[kind] ??= []);

/**
 * Both the key in `world.items` and the name by which a payment refers to these receipts; the two
 * must agree.
 */
const KIND = 'fees-collection';

/** Each student has paid for April, and still has to bring May's money to the bank. */
function receipts(world: World, student_id: unknown) {
  // This is the stored array itself, so what is put in front below is saved.
  const all = receiptsOf(world, KIND);
  const student = byId(world.students, student_id);
  // A student who already has a receipt, even one just added, gets no examples. For the first
  // student the numbers are 1 and 2, as the length is read before each insertion. Index 0 is
  // April, dated 60 days back, and index 1 May, 30 days back; May ends up in front. `at + 1` skips
  // the admission.
  if (student && !all.some((one) => one.student_id === student.id))
    for (const [at, status] of ['PAID', 'CHALLAN GENERATED'].entries())
      all.unshift(
        receipt(world, {
          student_id: student.id,
          receipt_no: all.length + 1,
          status,
          from_number_of_installments_id: PERIODS[at + 1]!.id,
          to_number_of_installments_id: PERIODS[at + 1]!.id,
          mode_of_pay: 'bank_challan',
          receipt_date: dayjs()
            .subtract(60 - at * 30, 'day')
            .format('YYYY-MM-DD'),
          total_payable_amount: 2450,
          total_paid_amount: 2450,
          fees_concession: 150,
          net_amount_total: 2450,
          paid_amount_total: 2300,
          other_fees: '0',
          late_fees: 0,
          cheque_bounce_charge: 0,
          feesstructureitems: HEADS.map(({ id, fee_head_name, regular }) => ({
            fees_head_id: id,
            fees_head_name: fee_head_name,
            payable_amount: regular,
            paid_amount: regular,
          })),
        }),
      );
  // An unknown student gives an empty list.
  return all.filter((one) => one.student_id === student?.id);
}

/**
 * Builds a receipt but doesn't store it; the caller has to put it into the list.
 */
function receipt(world: World, fields: Omit<Receipt, 'id'>): Receipt {
  const month = (id: unknown) => byId(PERIODS, id);
  // The spread comes first, so a request can't set the id or the creation time. The student's id
  // is made a number because `receipts` compares it strictly, and a text "5" would never be found
  // again.
  return {
    ...fields,
    id: world.newId(),
    student_id: Number(fields.student_id),
    status: fields.status,
    receipt_no: fields.receipt_no,
    created_at: new Date().toISOString(),
    FromNumberOfInstallmentsRef: month(fields.from_number_of_installments_id),
    ToNumberOfInstallmentsRef: month(fields.to_number_of_installments_id),
    FeesCollectionItemsRef: fields.feesstructureitems,
    FeesBookRef: { fees_book_name: 'School fees' },
  };
}

/** A year's fee in four instalments: paid, at the bank, and still to come. */
const instalments = (world: World, student: Student) =>
  (world.items[`instalments of ${student.id}`] ??= ['PAID', 'CHALLAN_GENERATED', 'PENDING', 'PENDING'].map(
    (status, at) => ({
      id: world.newId(),
      status,
      receipt_no: `I-${student.id}-${at + 1}`,
      installment_number: at + 1,
      FeeInstallmentRef: { due_date: `2026-0${at * 2 + 1}-15T00:00:00.000Z` },
      FeeTypeRef: { fee_type_name: 'Yearly fees', number_of_installment: 4 },
      paid_date: at ? null : '2026-01-10T00:00:00.000Z',
      created_at: '2026-01-02T00:00:00.000Z',
      transaction_type: 'Challan',
      total: 4500,
      fee_concession_scholarship: 500,
      total_paying_amount: at ? 0 : 4500,
      fee_amount_type: 'with_fine',
      bank_id: 3,
      deposited_challan_print: null,
    }),
  ));

/**
 * Goes along with each reply about instalments, even when there are none.
 */
const settings = {
  late_fee_charges: 100,
  bank_challan_charge: 20,
  BankRef: {
    bank_name: 'Harbour Bank',
    branch_name: 'Old Town',
    bank_account_number: '004412098',
    CityRef: { city_name: 'Veltmoor' },
  },
};

/** What families owe and pay. */
export const fees: Routes = {
  'api/common/getinstitute/': ({ tail, world }) => {
    const institute = byId(world.institutes, tail);
    if (!institute) return refuse('This institute is not known');
    // The accounts differ in their numbers: the first is M0 with bank 3, the bank that the
    // instalments name too, and the second M1 with bank 4.
    const accounts = ['Harbour Bank', 'Sports club'].map((payment_gateway_name, at) => ({
      payment_gateway_name,
      payment_mid: `M${at}`,
      payment_username: 'veltmoor',
      payment_password: 'not for a screen',
      payment_secret: 'nor this',
      payment_path: 'pay',
      payment_gateway_bank_id: 3 + at,
    }));
    // What follows the spread wins over the institute's own fields, the address for instance.
    return ok({
      ...institute,
      address: '12 Harbour Street, Old Town',
      institution_symbol: 'VIS',
      CurrenciesRef: { currency_symbol: '₹' },
      InstituteGeneralSettingsRef: {
        partial_payment: true,
        min_fees_percentage: 25,
        PaymentGatewayAccountDetailsRef: accounts,
      },
    });
  },
  'api/feesconcessionprofile/getNumberOfInstallments': () => ok(PERIODS),
  'api/feescollection/fetchStudentandFeesDetailswithinSection': ({ fields, world }) => {
    const student = byId(world.students, fields.id);
    if (!student) return refuse('This student is not known');
    // Brings together what a payment is worked out from: the prices, the concession and what was
    // paid before. Asking for it also creates the student's first receipts if there are none, so
    // the last receipt number is 0 before that and 2 after the first student.
    return ok({
      shift_id: student.shift_id,
      fees_category_id: 1,
      is_new_student: 0,
      ClassRef: { id: student.class_id, FeesStructureRef: structure, LateFeesPolicyRef: [] },
      DepartmentRef: { id: student.stream_id },
      SectionRef: { id: student.section_id },
      FeesConcessionProfileRef: concessions,
      FeesCollectionRef: receipts(world, student.id),
    });
  },
  'api/feescollection/getFeesCollectionWithinInstitute': ({ fields, world }) => {
    // The student's id lies inside `query` here, one level deeper than in the neighbouring routes.
    const rows = receipts(world, fields.query.student_id);
    // The references go onto copies and stay out of the store. The student is certain to exist,
    // since an unknown one has no rows.
    return page(
      rows.map((row) => ({ ...row, ...refsOf(byId(world.students, row.student_id)!, world) })),
      fields,
    );
  },
  'api/feescollection/getLastReceiptChallanNumber/': ({ world }) =>
    ok({ receipt_no: Math.max(0, ...receiptsOf(world, KIND).map((one) => one.receipt_no)) }),
  'api/feescollection/add': ({ fields, world }) => {
    // A new receipt is pending, whatever status the request claims, because the status stands
    // after the spread.
    const saved = receipt(world, { ...(fields as Receipt), status: 'PENDING' });
    // Without this the challan and payment routes wouldn't find the receipt.
    receiptsOf(world, KIND).unshift(saved);
    // The client gets its own fields back, with the status as saved. The new id comes separately
    // and is what the next steps have to name.
    return ok({ ...fields, status: saved.status }, { status: 1, savedFeesCollectionStudent: { id: saved.id } });
  },
  'api/feescollection/updateFeeCollectionWithFeeChallan': ({ fields, files, world }) => {
    const saved = byId(receiptsOf(world, KIND), fields.id);
    // An upload without a file leaves the receipt as it was.
    if (!saved || !files.length) return refuse('The challan is missing');
    // Changes the stored receipt itself, so the next listing shows the new status.
    saved.status = fields.status;
    return ok();
  },

  'api/common/getAirpayInfo/': ({ fields, world }) => {
    const { module_type, id, paid_amount_total } = fields;
    // An unknown kind just opens an empty list, in which nothing is found, and so ends in the same
    // refusal as an unknown id.
    if (!byId(receiptsOf(world, module_type), id)) return refuse('This receipt is not known');
    // The amount gets ".00" appended and so must come as a whole number: 2300 becomes "2300.00".
    // `customvar` joins kind and id, such as "fees-collection/12", for the payment route to split
    // again. The buyer's names contain a quote and angle brackets, which have to be escaped in a
    // form.
    const payment = {
      privatekey: 'k-4471',
      mid: fields.payment_mid,
      orderid: `VIS${id}`,
      currency: '356',
      isocurrency: 'INR',
      chmod: '',
      buyerEmail: 'parent@veltmoor.example',
      buyerPhone: '5550100',
      buyerFirstName: 'Jo "Ann"',
      buyerLastName: 'Varga <Costa>',
      buyerAddress: '4 Quay',
      buyerCity: 'Veltmoor',
      buyerState: 'Coast',
      buyerCountry: 'India',
      buyerPinCode: '360001',
      amount: `${paid_amount_total}.00`,
      checksum: 'c-9120',
      customvar: `${module_type}/${id}`,
    };
    return ok(payment, { status: 1 });
  },
  /** Stands in for the payment gateway: shows what it was sent, and takes the money. */
  payment: ({ fields, world }) => {
    // The counterpart of `customvar` above: "fees-collection/12" gives the kind and the id 12. A
    // kind must therefore contain no slash.
    const [kind = '', id] = String(fields.customvar).split('/');
    const paid = byId(receiptsOf(world, kind), id);
    // The receipt in the store is changed, so the client sees the payment when it asks for the
    // receipts again. An unknown one changes nothing, and the page says so.
    if (paid) paid.status = 'PAID';
    return webPage(html`<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Payment</title>
<body style="font: 16px sans-serif; overflow-wrap: anywhere">
<h1>${paid ? `Paid: ${fields.amount}` : 'This payment is not known'}</h1>
<dl>${Object.entries(fields).map(([name, value]) => html`<dt><b>${name}</b></dt><dd>${value}</dd>\n`)}</dl>`);
  },

  'api/feecollectionstudents/getStudentAndFeeCollectionWithinUserID/': ({ tail, world }) => {
    // `tail` is text, so the user's id is turned into text for the strict comparison.
    const student = world.students.find((one) => String(one.user_id) === tail);
    // A user who is no student gets an empty list in the usual shape rather than a refusal.
    if (!student) return { feeCollectionData: [], feeSettingsData: settings };
    const refs = refsOf(student, world);
    // Facts that the client expects on the student and not on the instalment; they are merged into
    // `StudentRef` below.
    const year = {
      AcademicDetailsRef: { start_year: 2026, end_year: 2027 },
      parent_address: '4 Quay, Veltmoor',
      fee_late_penalty: 100,
    };
    // The order counts: `StudentRef` follows `refs` and replaces the plain student in it by the
    // one with the year. The stored instalments are copied and remain without references.
    return {
      feeCollectionData: instalments(world, student).map((row: object) => ({
        ...row,
        ...refs,
        StudentRef: { ...student, ...year },
      })),
      feeSettingsData: settings,
    };
  },
  'api/feecollection/getFeeAlloction': () =>
    ok(HEADS.map(({ fee_head_name, regular }) => ({ fee_amount: regular * 2, FeeHeadRef: { fee_head_name } }))),
  'api/feecollection/': ({ tail, world }) => {
    // Finds an instalment only after the list of its student has been asked for, as that request
    // creates it.
    const row = instalmentOf(world, tail);
    return row
      ? { feeCollectionData: row, feeCollectionItemData: [{ fee_head_id: 1 }], feeSettingsData: settings }
      : refuse('This fee is not known');
  },
  'api/feecollectionstudents/update': ({ fields, files, world }) => {
    const row = instalmentOf(world, fields.id);
    if (!row || !files.length) return refuse('The challan is missing');
    // Writes into the stored row, so both the list and the single view show the change.
    Object.assign(row, { status: fields.status, paid_date: fields.paid_date });
    return ok();
  },
};

/**
 * An id doesn't tell whose instalment it is, so the lists of all students are searched. A student
 * whose list hasn't been made yet counts as having none, and this lookup doesn't make it.
 */
const instalmentOf = (world: World, id: unknown) =>
  world.students
    .flatMap((student) => world.items[`instalments of ${student.id}`] ?? [])
    .find((row) => same(row.id, id));
