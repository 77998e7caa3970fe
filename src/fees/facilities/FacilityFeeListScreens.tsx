/*
 * Lists the receipts of a facility's fees, for transport and hostel alike. The two exported
 * screens pass their scene parameters on together with their own `Facility`, which decides the
 * path, the lines' amount field for the details and the scenes that are opened. The ids in the
 * query come from `useWhose`, while the payment scene is mostly given what this one was opened
 * with.
 */
import { fullName } from '@/core/login';
import { type SceneParams, scenes } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { ReceiptList } from '../receipts/ReceiptList';
import { detailsOf } from '../receipts/receiptDetails';
import { type Facility, type FacilityReceipt, hostel, transport } from './facilities';

/** What the institute was paid for a facility this year. */
function FacilityFeeList({ facility, ...bag }: SceneParams['hostelfeesList'] & { facility: Facility }) {
  // The year comes from here for both the query and the payment scene, not from the scene's
  // parameters.
  const { institute_id, academic_year_id, user_id } = useWhose();
  const { Institute_type, role, userid, Institute_ID, USER_ROLES_ID, firstname, lastname } = bag;
  // A prefix 'AB' and a number 12 show as 'AB12', and a missing part is left out. On opening a
  // transport receipt, its `transportation_fees_amount` is added to the details as
  // `TransportationFees`; for the hostel the name stays `hostel_fees_amount`.
  return (
    <ReceiptList<FacilityReceipt>
      keyword={facility.keyword}
      path={facility.module + facility.list}
      query={{ institute_id, academic_year: academic_year_id, users_id: user_id }}
      lines={(receipt) => [
        ['ATTENDANCE_STUDENTNAME_TEXT', fullName(receipt.StudentRef?.first_name, receipt.StudentRef?.last_name)],
        ['RECIEPT_NUMBER_TEXT', `${receipt.prefix ?? ''}${receipt.receipt_no ?? ''}`],
        ['FILTER_STREAM_TEXT', receipt.StreamRef?.department_name],
        ['SHIFT_NAME', receipt.ShiftRef?.shift_name],
        ['FILTER_CLASS_TEXT', receipt.ClassRef?.class_name],
        ['FILTER_SECTION_TEXT', receipt.SectionRef?.section_name],
        ['PAID_DATE_TEXT', dateText(receipt.receipt_date, 'DD-MM-YYYY')],
        ['TRANSACTION_TYPE', receipt.mode_of_pay],
        ['AMOUNT', receipt.paid_amount_total],
        ['LISTITEM_STATUS_TEXT', receipt.status],
      ]}
      onAdd={() =>
        scenes.open(facility.pay, {
          title: facility.payTitle(),
          Institute_type,
          role,
          userID: userid,
          Institute_ID,
          academic_year_id,
          USER_ROLES_ID,
          types: 'ADD_COllection',
          Name: fullName(firstname, lastname),
        })
      }
      onOpen={(receipt) =>
        scenes.open(facility.details, { ...detailsOf(receipt), [facility.shownAs]: receipt[facility.amount] })
      }
    />
  );
}

export const TransportFeeListScreen = (bag: SceneParams['transportationFeesList']) => (
  <FacilityFeeList {...bag} facility={transport} />
);
export const HostelFeeListScreen = (bag: SceneParams['hostelfeesList']) => (
  <FacilityFeeList {...bag} facility={hostel} />
);
