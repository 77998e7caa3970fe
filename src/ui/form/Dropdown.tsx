import { type ReactNode, useRef, useState } from 'react';
import { FlatList, Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { About } from '@/core/choices';
import { PopupLayer } from '../Popup';
import { partingAtSlash } from '../textWidth';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box } from './Field';
import { ButtonItem, isLow, PickerField, type PickerLooks } from './PickerField';

export { ButtonItem } from './PickerField';

export interface DropdownProps<Row> extends PickerLooks {
  /** Undefined until they are there. */
  options?: Row[];
  /** The chosen row: the choice belongs to the screen. */
  value?: Row | null;
  /** How a row reads, in the list and in the field. */
  label?: (row: Row) => string;
  /** What tells people of one name apart. */
  about?: (row: Row) => About;
  onSelect: (index: number, row: Row) => void;
  /** Puts the prompt at the head of the list. Choosing it reports "no choice", and the screen decides what that means. */
  onClear?: () => void;
  /** Drawings of a row and of the field's text, where `label` doesn't say enough. */
  renderRow?: (row: Row, index: number, highlighted: boolean) => ReactNode;
  renderButtonText?: (row: Row) => ReactNode;
}

interface Looks {
  disabled?: boolean;
  listBorderColor?: string;
  /** Of the closed field. */
  height?: number;
  rowHeight?: number;
  /** How many rows the open list shows at once. */
  rowsShown?: number;
}

/** A field that opens a list to choose one row from. */
export function Dropdown<Row>({
  options,
  defaultValue,
  value,
  label = String,
  about,
  onSelect,
  onClear,
  renderRow,
  renderButtonText,
  disabled = false,
  listBorderColor = box.borderColor,
  height,
  rowHeight = 50,
  rowsShown = 4,
  ...looks
}: DropdownProps<Row> & Looks) {
  const { height: windowHeight, width: windowWidth } = useScreen();
  const system = useSafeAreaInsets();
  const field = useRef<View>(null);
  const [place, setPlace] = useState({ left: 0, top: 0, width: 0, height: 0 });
  const [open, setOpen] = useState(false);
  const rows = Math.min((options?.length ?? 0) + (onClear ? 1 : 0), rowsShown);
  const lowest = windowHeight - system.bottom;
  const listHeight = Math.min(rows * rowHeight + 2, lowest - system.top);
  const below = place.top + place.height;
  const wanted = below + listHeight <= lowest ? below : place.top - listHeight;
  // Once the device was turned, or while its tab slides in, its field may lie outside the window.
  const top = Math.max(system.top, Math.min(wanted, lowest - listHeight));
  const left = Math.max(system.left, Math.min(place.left, system.left + windowWidth - place.width));

  const locate = (then?: () => void) =>
    field.current?.measureInWindow((left, top, width, height) => {
      setPlace({ left, top, width, height });
      then?.();
    });
  const unfold = () => locate(() => setOpen(true));
  const show = () => {
    if (!Keyboard.isVisible()) return unfold();
    // The form moves when the keyboard goes.
    const gone = Keyboard.addListener('keyboardDidHide', () => {
      gone.remove();
      unfold();
    });
    Keyboard.dismiss();
  };
  const close = () => setOpen(false);
  const told = value == null ? undefined : [label(value), about?.(value).detail].filter(Boolean).join('\n');

  const option = (chosen: boolean, choose: () => void, content: ReactNode) => (
    <Pressable
      onPress={() => {
        close();
        choose();
      }}
      role="option"
      aria-selected={chosen}
      style={({ pressed }) => [{ height: rowHeight }, (pressed || chosen) && styles.marked]}
    >
      {content}
    </Pressable>
  );

  return (
    <>
      <PickerField
        {...looks}
        ref={field}
        options={options}
        defaultValue={defaultValue}
        value={told}
        onOpen={show}
        disabled={disabled}
        height={height}
      >
        {value != null &&
          (renderButtonText?.(value) ?? <ButtonItem buttonItemName={told!} lines={isLow(height) ? 2 : 3} />)}
      </PickerField>
      <PopupLayer visible={open} label={defaultValue} onBack={close} onBeside={close} dim={0}>
        {/* Once the device was turned, the field has another place. */}
        <View style={styles.window} onLayout={() => locate()} />
        <FlatList
          role={'listbox' as 'list'} // the types lack it
          aria-label={defaultValue}
          data={options}
          keyExtractor={(_, index) => String(index)}
          initialNumToRender={60}
          style={[
            styles.list,
            { left: left + 2, top, width: place.width - 4, height: listHeight, borderColor: listBorderColor },
          ]}
          ListHeaderComponent={
            onClear ? option(value == null, onClear, <RowItem rowItemName={defaultValue} />) : undefined
          }
          renderItem={({ item, index }) =>
            option(
              item === value,
              () => onSelect(index, item),
              renderRow?.(item, index, item === value) ?? (
                <RowItem rowItemName={label(item)} detail={about?.(item).detail} />
              ),
            )
          }
        />
      </PopupLayer>
    </>
  );
}

/** One row of an open list. */
export function RowItem({ rowItemName, detail }: Pick<About, 'detail'> & { rowItemName: string }) {
  const { scale } = useScreen();
  return (
    <View style={styles.row}>
      <Text style={[styles.rowText, { fontSize: scale(12) }]} numberOfLines={2}>
        {partingAtSlash(String(rowItemName ?? ''))}
      </Text>
      {!!detail && (
        <Text style={styles.detail} numberOfLines={1}>
          {detail}
        </Text>
      )}
    </View>
  );
}

/** The picker of the forms: it can't be opened before it has rows. */
export const FormDropdown = <Row,>(props: DropdownProps<Row>) => (
  <Dropdown {...props} disabled={!props.options?.length} />
);

/** The same picker where the screen says whether it can be opened. */
export const VirtualClassDropdown = <Row,>(props: DropdownProps<Row> & { disabled: boolean }) => (
  <Dropdown {...props} />
);

const styles = StyleSheet.create({
  window: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  list: {
    position: 'absolute',
    flexGrow: 0,
    backgroundColor: theme.card,
    borderWidth: 1,
    borderRadius: 6,
    boxShadow: '0 4px 14px rgba(0,0,0,0.2)',
  },
  marked: { backgroundColor: '#E8ECF1' },
  row: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderBottomWidth: 0.6,
    borderBottomColor: theme.line,
  },
  rowText: { color: theme.text, textAlign: 'center' },
  detail: { color: theme.faint, fontSize: 12 },
});
