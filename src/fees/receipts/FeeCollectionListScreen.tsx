/*
 * Lists a student's receipts for class fees and leads from each one to the screens that go with
 * it. ReceiptList asks the server for the pages and draws the cards, while this screen supplies
 * the path, the query, the lines of a card and what its buttons open. A receipt whose challan
 * still waits gets an upload button that hands its months, total and id to 'feespay'; the button
 * for a new payment opens the same scene with another `types`. For the details, detailsOf is
 * spread first, so the receipt number set after it, without prefix, is the one that counts.
 */
import { fullName } from '@/core/login';
import { studentQuery } from '@/core/pages';
import { type SceneParams, scenes } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { ReceiptList } from './ReceiptList';
import { detailsOf } from './receiptDetails';
import type { FeeCollectionRecord } from './receipts';

/** Waits for the family to bring the money to the bank, and the bank's stamp back to the school. */
const CHALLAN_WAITS = 'CHALLAN GENERATED';

/**
 * Joins the short names of the first and last month: JUN and AUG give "JUN-AUG". A missing month
 * leaves its side empty, so a receipt with neither shows just "-".
 */
const monthsOf = ({ FromNumberOfInstallmentsRef: from, ToNumberOfInstallmentsRef: to }: FeeCollectionRecord) =>
  [from, to].map((month) => month?.keyword ?? '').join('-');

/** What a student's family has paid, and still has to. */
export default function FeeCollectionListScreen(bag: SceneParams['feecollectionlist']) {
  // `whose` goes on to 'feespay' as it is, so this list's own title is taken out first. The last
  // name is left out too and serves only to build `Name` for a new payment; `username` stays in
  // `whose` as well.
  const { title: _, lastname, ...whose } = bag;
  return (
    <ReceiptList<FeeCollectionRecord>
      keyword="FEES_COLLECTION"
      path="api/feescollection/getFeesCollectionWithinInstitute"
      query={studentQuery(useWhose())}
      lines={(receipt) => [
        ['RECIEPT_NUMBER_TEXT', receipt.receipt_no],
        ['NAME', fullName(receipt.StudentRef?.first_name, receipt.StudentRef?.last_name)],
        ['FILTER_STREAM_TEXT', receipt.StreamRef?.department_name],
        ['FILTER_CLASS_TEXT', receipt.ClassRef?.class_name],
        ['FILTER_SECTION_TEXT', receipt.SectionRef?.section_name],
        ['PAID_DATE_TEXT', dateText(receipt.receipt_date, 'DD-MM-YYYY')],
        ['TRANSACTION_TYPE', receipt.mode_of_pay],
        ['PERIOD', monthsOf(receipt)],
        ['FEE_Payable_TEXT', receipt.total_payable_amount],
        ['FEE_Paid_Fee_TEXT', receipt.total_paid_amount],
      ]}
      actions={(receipt) =>
        receipt.status === CHALLAN_WAITS
          ? [
              [
                'Upload_Challan',
                () =>
                  scenes.open('feespay', {
                    ...whose,
                    types: 'UPLOAD_CHALLAN',
                    Language_CODE: 'ENG', // of the notification that the school gets
                    Name: fullName(receipt.StudentRef?.first_name, receipt.StudentRef?.last_name),
                    FromMonth: receipt.FromNumberOfInstallmentsRef?.keyword,
                    ToMonth: receipt.ToNumberOfInstallmentsRef?.keyword,
                    paid_amount_Total: receipt.total_paid_amount,
                    itemID: receipt.id,
                    recieptNo: receipt.receipt_no,
                  }),
              ],
            ]
          : []
      }
      onAdd={() =>
        scenes.open('feespay', { ...whose, types: 'ADD_COllection', Name: fullName(bag.username, lastname) })
      }
      onOpen={(receipt) =>
        scenes.open('feedetail', {
          ...detailsOf(receipt),
          recieptNumber: receipt.receipt_no,
          FeesBook: receipt.FeesBookRef?.fees_book_name ?? '-',
          Period: monthsOf(receipt),
          LATEFEE: receipt.late_fees,
          feeconcession: receipt.fees_concession,
          NetAmount: receipt.net_amount_total,
          Headewiseefees: receipt.status === 'PAID' ? (receipt.FeesCollectionItemsRef ?? []) : [],
        })
      }
    />
  );
}
