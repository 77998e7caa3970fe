/*
 * Lists the receipts of one kind of fees page by page, for whichever screen supplies the path, the
 * query and the lines. Permissions built from `keyword` decide what is shown: one goes to the Gate
 * around the list, the other must be granted for the button that adds a payment. Each row becomes
 * a ReceiptCard, whose buttons are the caller's actions followed by the one for the details.
 */
import { StyleSheet, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { askPage, pagination } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { type TextKey, t } from '@/i18n';
import { ListBand } from '@/ui/ListBand';
import { MainButton } from '@/ui/MainButton';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { useFreshBehind } from '@/ui/useFresh';
import { ReceiptCard, type ReceiptLine } from './ReceiptCard';
import type { ReceiptRecord } from './receipts';

interface Props<Receipt> {
  /** The module's keyword: "_List" behind it opens the list, "_Create" the way to a new payment. */
  keyword: string;
  /**
   * Asked under the same base address as the permissions.
   */
  path: string;
  query: object;
  /**
   * Called for each card as it is rendered, so it should only read the receipt.
   */
  lines: (receipt: Receipt) => ReceiptLine[];
  /** What can be done with a receipt besides reading it. */
  actions?: (receipt: Receipt) => [text: TextKey, onPress: () => void][];
  onAdd: () => void;
  onOpen: (receipt: Receipt) => void;
}

/** The receipts of one kind of fees, and the way to pay. */
export function ReceiptList<Receipt extends ReceiptRecord>(props: Props<Receipt>) {
  const { keyword, path, query, lines, actions, onAdd, onOpen } = props;
  const permissions = usePermissions(keyword, { base: 'API_BASE_LIVE_URL', onFailure: ErrorAlert });
  // `query` and an empty search text go along with each page that is asked for.
  const list = usePagedList(
    (pages) =>
      askPage<Receipt>({
        path,
        base: 'API_BASE_LIVE_URL',
        json: { pagination: pagination(pages), query, search: '' },
      }),
    undefined,
  );
  useFreshBehind(list.start);
  // Handed to PagedRows inside the Gate, so the add button needs the list to be rendered as well
  // as its own permission. The band with the title waits until there are rows.
  const head = (
    <>
      {permissions.of(`${keyword}_Create`) === 'granted' && (
        <View style={styles.add}>
          <MainButton text={t('ADD_FEE_COLLECTION')} onPress={onAdd} />
        </View>
      )}
      {list.rows.length > 0 && <ListBand title="FEES_COLLECTION_LIST" />}
    </>
  );
  return (
    <Gate
      permission={permissions.of(`${keyword}_List`)}
      render={() => (
        <PagedRows
          list={list}
          threshold={0.5}
          head={head}
          renderItem={(receipt) => (
            <ReceiptCard
              status={receipt.status}
              lines={lines(receipt)}
              buttons={[...(actions?.(receipt) ?? []), ['VIEW_DETAILS', () => onOpen(receipt)]]}
            />
          )}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ add: { marginHorizontal: 12 } });
