import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, Keyboard, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../Icon';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box, Field } from './Field';

export interface DropdownProps<Row> {
  options: Row[];
  /** The prompt: it names the field, and stands in it before a choice. */
  defaultValue: string;
  /** The chosen row: the choice belongs to the screen. */
  value?: Row | null;
  /** How a row reads, in the list and in the field. */
  label?: (row: Row) => string;
  onSelect: (index: number, row: Row) => void;
  /** Puts the prompt at the head of the list. Choosing it reports "no choice", and the screen decides what that means. */
  onClear?: () => void;
  /** Drawings of a row and of the field's text, where `label` doesn't say enough. */
  renderRow?: (row: Row, index: number, highlighted: boolean) => ReactNode;
  renderButtonText?: (row: Row) => ReactNode;
  MandatorySign?: number | boolean;
  borderColor?: string;
  /** The rows are on their way. */
  loading?: boolean;
  /** The rows didn't come: a press on the field asks for them again. */
  onRetry?: () => void;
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
  onSelect,
  onClear,
  renderRow = (row) => <RowItem rowItemName={label(row)} />,
  renderButtonText = (row) => <ButtonItem buttonItemName={label(row)} />,
  MandatorySign,
  disabled = false,
  borderColor = box.borderColor,
  loading,
  onRetry,
  listBorderColor = box.borderColor,
  height = box.height,
  rowHeight = 50,
  rowsShown = 4,
}: DropdownProps<Row> & Looks) {
  const { height: windowHeight } = useScreen();
  const field = useRef<View>(null);
  const [place, setPlace] = useState<{ left: number; top: number; width: number } | null>(null);
  const listHeight = Math.min(options.length + (onClear ? 1 : 0), rowsShown) * rowHeight + 2;

  const unfold = () =>
    field.current?.measureInWindow((left, top, width, tall) => {
      const below = top + tall;
      const fits = below + listHeight <= windowHeight;
      setPlace({ left: left + 2, width: width - 4, top: fits ? below : Math.max(0, top - listHeight) });
    });
  const open = () => {
    if (!Keyboard.isVisible()) return unfold();
    // The form moves when the keyboard goes.
    const gone = Keyboard.addListener('keyboardDidHide', () => {
      gone.remove();
      unfold();
    });
    Keyboard.dismiss();
  };
  const close = () => setPlace(null);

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
    <Field star={MandatorySign}>
      <Pressable
        ref={field}
        onPress={onRetry ?? open}
        disabled={disabled && !onRetry}
        role="combobox"
        aria-label={defaultValue}
        aria-expanded={!!place}
        accessibilityValue={value == null ? undefined : { text: label(value) }}
        style={[styles.field, { borderColor, height }, disabled && styles.disabled]}
      >
        {value == null ? <ButtonItem buttonItemName={defaultValue} /> : renderButtonText(value)}
      </Pressable>
      <View style={[styles.arrow, { height }]}>
        {loading ? (
          <ActivityIndicator size="small" color={theme.main} aria-label="Loading" />
        ) : (
          <Icon name={onRetry ? 'refresh-cw' : 'chevron-down'} size={18} color={theme.faint} />
        )}
      </View>
      <Modal transparent visible={!!place} animationType="fade" onRequestClose={close} statusBarTranslucent>
        <Pressable style={StyleSheet.absoluteFill} onPress={close} focusable={false} aria-hidden />
        <FlatList
          role={'listbox' as 'list'} // the types lack it
          aria-label={defaultValue}
          data={options}
          keyExtractor={(_, index) => String(index)}
          initialNumToRender={60}
          style={[styles.list, place, { height: listHeight, borderColor: listBorderColor }]}
          ListHeaderComponent={
            onClear ? option(value == null, onClear, <RowItem rowItemName={defaultValue} />) : undefined
          }
          renderItem={({ item, index }) =>
            option(item === value, () => onSelect(index, item), renderRow(item, index, item === value))
          }
        />
      </Modal>
    </Field>
  );
}

/** One row of an open list. */
export function RowItem({ rowItemName }: { rowItemName: string }) {
  const { scale } = useScreen();
  return (
    <View style={styles.row}>
      <Text style={[styles.rowText, { fontSize: scale(12) }]} numberOfLines={2}>
        {rowItemName}
      </Text>
    </View>
  );
}

/** The text of the closed field. */
export function ButtonItem({ buttonItemName }: { buttonItemName: string }) {
  const { scale } = useScreen();
  return (
    <Text style={[styles.buttonText, { fontSize: scale(12) }]} numberOfLines={2}>
      {buttonItemName}
    </Text>
  );
}

/** The picker of the forms: it can't be opened before it has rows. */
export const FormDropdown = <Row,>(props: DropdownProps<Row>) => (
  <Dropdown {...props} disabled={props.options.length === 0} />
);

/** The same picker where the screen says whether it can be opened. */
export const VirtualClassDropdown = <Row,>(props: DropdownProps<Row> & { disabled: boolean }) => (
  <Dropdown {...props} />
);

const styles = StyleSheet.create({
  field: { ...box, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  disabled: { opacity: 0.55, backgroundColor: theme.line },
  arrow: { position: 'absolute', right: 12, justifyContent: 'center', pointerEvents: 'none' },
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
  buttonText: { color: theme.text, fontWeight: '500', textAlign: 'center' },
});
