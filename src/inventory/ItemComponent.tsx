/*
 * Shows one line of an order as a card with a dropdown for the item, four figures and the sub
 * total. It keeps no state of its own: a picked item or a typed figure goes up through onSelect or
 * onChange, and the order form hands back a new line to show.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { same } from '@/core/records';
import { goingOn, t } from '@/i18n';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormTextInput } from '@/ui/form/FormTextInput';
import type { PickerLooks } from '@/ui/form/PickerField';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import type { Figure, PurchaseOrderItemRecord, StoreItemRecord } from './orders';

/**
 * Two rows of two inputs. The first part of each pair is both the field of the line that the input
 * shows and the name that onChange is called with.
 */
const ROWS: [Figure, string][][] = [
  [
    ['unit_price', 'Unit Price'],
    ['quantity', 'Quantity'],
  ],
  [
    ['discount', 'Discount(%)'],
    ['tax', 'Tax(%)'],
  ],
];

interface Props extends Pick<PickerLooks, 'loading' | 'onRetry'> {
  /**
   * An empty store_item_id means that no item is chosen yet.
   */
  line: PurchaseOrderItemRecord;
  /** Undefined until a store has said what it has. */
  options?: StoreItemRecord[];
  /**
   * Gets the whole item, from which the order form makes a new line. Figures typed for the item
   * before it are lost with the old line.
   */
  onSelect: (item: StoreItemRecord) => void;
  /**
   * Gets the text just as it was typed; the order form works out the line's sums from it.
   */
  onChange: (figure: Figure, text: string) => void;
  /** The first item of an order always stays. */
  onClickClose?: () => void;
}

/** One item of an order. Its figures follow the item, and can be changed after it. */
export function ItemComponent({ line, options, onSelect, onChange, onClickClose, ...asked }: Props) {
  // An item that the store no longer has is still known by its name, or at least by its id.
  const chosen =
    options?.find(({ id }) => same(id, line.store_item_id)) ??
    (line.store_item_id === '' ? undefined : { id: line.store_item_id, store_item_name: line.item_name || '-' });
  // Until the options arrive, the chosen item is made from the line itself, so a stored order
  // shows its item names at once. The figures can't be edited before an item is chosen, since
  // choosing one replaces the whole line. The sub total is a text, so a failed sum is recognised
  // by the word "NaN" and shows as "-".
  return (
    <View style={styles.card} role="group" aria-label={chosen?.store_item_name ?? t('SELECT_STORE_ITEM')}>
      {onClickClose && (
        <Pressable role="button" aria-label="Remove item" hitSlop={10} onPress={onClickClose} style={styles.close}>
          <Icon name="x" size={16} color="white" />
        </Pressable>
      )}
      <Text style={styles.label}>{`${goingOn(t('SELECT_STORE_ITEM'))} :`}</Text>
      <FormDropdown
        {...asked}
        options={options}
        defaultValue={t('SELECT_STORE_ITEM')}
        value={chosen}
        label={(item) => item.store_item_name ?? '-'}
        onSelect={(_, item) => onSelect(item)}
      />
      {ROWS.map((row, at) => (
        <View key={at} style={styles.row}>
          {row.map(([figure, label]) => (
            <View key={figure} style={styles.cell}>
              <Text style={styles.label}>{`${label} :`}</Text>
              <FormTextInput
                value={line[figure]}
                placeHolder={label}
                keybaordType="numeric"
                editable={line.store_item_id !== ''}
                onChangeText={(text) => onChange(figure, text)}
              />
            </View>
          ))}
        </View>
      ))}
      <Text style={styles.sum}>{`Sub Total : ${line.total1 === 'NaN' ? '-' : line.total1}`}</Text>
    </View>
  );
}

/**
 * The close button hangs over the card's corner: the negative top and right push it out, and
 * zIndex keeps it above what follows it in the card.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  close: {
    position: 'absolute',
    top: -8,
    right: -6,
    zIndex: 1,
    padding: 6,
    borderRadius: 14,
    backgroundColor: theme.main,
  },
  row: { flexDirection: 'row', gap: 10 },
  cell: { flex: 1, minWidth: 0 },
  label: { color: theme.main, fontSize: 13, fontWeight: '600' },
  sum: { marginTop: 6, color: theme.text, fontSize: 15, fontWeight: '600', textAlign: 'right' },
});
