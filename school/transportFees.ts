/*
 * Answers the fee collection requests of the school bus and the hostel with one set of handlers. A
 * Kind holds what differs between the two, and routesOf turns it, with a path prefix and a name,
 * into four paths. The receipts of each kind live in the list that receiptsOf gives for its module
 * type. The handlers that read or add receipts reach that list through receipts, which first fills
 * it when it is empty.
 */
import { receiptsOf, refsOf } from './fees';
import { studentRecord } from './office';
import { type Ask, ok, page, type Routes } from './reply';
import { byId, type Student, same, type World } from './world';

/** What differs between the school bus and the hostel. */
interface Kind {
  module_type: string;
  /**
   * The property under which a receipt carries its fee; it serves as a computed key when receipts
   * are made.
   */
  amount: string;
  fee: number;
  /**
   * The property of the reply to an added receipt under which the new id stands.
   */
  saved: string;
  /** What is known of a student there. One in four doesn't use it. */
  of: (student: Student, fee: number) => object;
}

const bus: Kind = {
  module_type: 'transportation-fees-collection',
  amount: 'transportation_fees_amount',
  fee: 1200,
  saved: 'savedTransportationFeesCollection',
  // Student ids start at 3000, so 3003, 3007 and so on go without the bus. Their
  // transport_facility is the number 0, while the others have the text 1.
  of: (student, fee) =>
    student.id % 4 === 3
      ? { transport_facility: 0, TransportAllocationRef: [], TransportationFeesCollectionRef: [] }
      : {
          transport_facility: '1',
          TransportAllocationRef: [{ id: student.id }],
          TransportationFeesCollectionRef: [{ transportation_fees_amount: fee }],
        },
};

const hostel: Kind = {
  module_type: 'hostel-fees-collection',
  amount: 'hostel_fees_amount',
  fee: 18500,
  saved: 'savedHostelFeesCollection',
  // The fee is given as text with two decimals, such as 18500.00; a student without a place gets
  // an empty object.
  of: (student, fee) => ({ HostelAllocationRef: student.id % 4 === 3 ? {} : { hostel_fees: `${fee}.00` } }),
};

/** A dozen students have paid already. */
function receipts(world: World, { module_type, amount, fee }: Kind) {
  // Each seeded receipt goes to the front, so number 12 of 2026-12-12 ends up first and number 1
  // last. The first twelve students all belong to institute 1, so only that institute starts with
  // receipts.
  const all = receiptsOf(world, module_type);
  if (!all.length)
    for (const [at, student] of world.students.slice(0, 12).entries())
      all.unshift({
        id: world.newId(),
        institute_id: student.institute_id,
        student_id: student.id,
        status: 'PAID',
        prefix: 'VIS',
        receipt_no: at + 1,
        receipt_date: `2026-12-${String(at + 1).padStart(2, '0')}`,
        mode_of_pay: at % 2 ? 'online_payment' : 'cheque',
        [amount]: fee,
        other_fees: 0,
        cheque_bounce_charge: 0,
        paid_amount_total: fee,
        BankRef: at % 2 ? { bank_name: 'Harbour Bank' } : null,
        cheque_dd_no: at % 2 ? null : `4410${at}`,
        remarks: '',
      });
  return all;
}

/**
 * The name goes into the middle of the paths: Hostel gives getHostelFeesCollectionWithinInstitute
 * after the prefix.
 */
const routesOf = (module: string, name: string, kind: Kind): Routes => ({
  [`${module}get${name}FeesCollectionWithinInstitute`]: ({ fields, world }: Ask) =>
    page(
      receipts(world, kind)
        .filter(({ institute_id }) => same(institute_id, fields.query.institute_id))
        .map((row) => ({ ...row, ...refsOf(byId(world.students, row.student_id)!, world) })),
      fields,
    ),
  [`${module}fetchStudentand${name}FeesDetailswithinSection`]: ({ fields, world }: Ask) =>
    ok(
      world.students
        .filter(({ section_id }) => same(section_id, fields.section_id))
        .map((student) => ({ ...studentRecord(student, world), ...kind.of(student, kind.fee) })),
    ),
  // Receipts that were added may carry their number as text, hence the conversion. Seeding keeps
  // the list from being empty, for which Math.max would give -Infinity; straight after seeding the
  // answer is 12.
  [`${module}getLastReceiptNumber/`]: ({ world }: Ask) =>
    ok({ receipt_no: Math.max(...receipts(world, kind).map(({ receipt_no }) => Number(receipt_no))) }),
  [`${module}add`]: ({ fields, world }: Ask) => {
    const id = world.newId();
    // The fresh id and the pending status come after the spread, so the request can't set them.
    // Adding at the front keeps the newest first, as in the seeded rows.
    receipts(world, kind).unshift({ ...(fields as any), id, status: 'PENDING' });
    return ok(undefined, { [kind.saved]: { id } });
  },
});

/** What the school bus and the hostel cost. */
export const transportFees: Routes = {
  ...routesOf('api/transportationfeescollection/', 'Transportation', bus),
  ...routesOf('api/hostelfeescollection/', 'Hostel', hostel),
};
