import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import type { About } from '@/core/choices';
import { t } from '@/i18n';
import { Icon } from '../Icon';
import { PopupCard, PopupLayer } from '../Popup';
import { ROW_HEIGHT, SelectableRow } from '../SelectableRow';
import { MessageView } from '../status';
import { FormTextInput } from './FormTextInput';

interface Props<Row> {
  visible: boolean;
  title: string;
  rows: Row[];
  label: (row: Row) => string;
  about?: (row: Row) => About;
  /** What is chosen when it opens. */
  chosen: Row[];
  /** "Done" waits for a tick. */
  needed?: boolean;
  /** Hands over the ticked rows, in the order of ticking. Closed in another way, it changes nothing. */
  onDone: (rows: Row[]) => void;
  onClose: () => void;
}

/** More rows than this take a field to find one in. */
const FEW = 12;

/** Several rows to choose from a list. */
export const TickDialog = <Row,>(props: Props<Row>) => (
  <PopupLayer visible={props.visible} label={props.title} onBack={props.onClose} onBeside={props.onClose} slide>
    <Ticks {...props} />
  </PopupLayer>
);

/** Comes anew with each opening, and so do its ticks. */
function Ticks<Row>({ rows, label, about, chosen, needed, onDone, onClose }: Props<Row>) {
  const [ticked, setTicked] = useState(chosen);
  const [sought, setSought] = useState('');
  const found = rows.filter((row) =>
    `${label(row)} ${about?.(row).detail ?? ''}`.toLowerCase().includes(sought.trim().toLowerCase()),
  );
  const long = rows.length > FEW;
  const some = ticked.length > 0;
  const waits = needed && !some;
  const among = new Set(ticked);
  const all = t(some ? 'DESELECT_ALL_TEXT' : 'SELECT_ALL_TEXT');
  return (
    <PopupCard
      bar={
        <View style={styles.bar}>
          <Pressable
            role="checkbox"
            aria-checked={some}
            aria-label={all}
            onPress={() => setTicked(some ? [] : found)}
            style={styles.button}
          >
            <Icon name={some ? 'check-square' : 'square'} size={20} color="white" />
            <Text style={styles.text}>{all}</Text>
          </Pressable>
          <Pressable
            role="button"
            disabled={waits}
            onPress={() => {
              onClose();
              onDone(ticked);
            }}
            style={[styles.button, styles.done, waits && styles.waits]}
          >
            <Text style={styles.text}>{t('DONE_BUTTON_TEXT')}</Text>
          </Pressable>
        </View>
      }
    >
      {long && (
        <View style={styles.search}>
          <FormTextInput value={sought} onChangeText={setSought} placeHolder={t('SEARCH_BUTTON_TEXT')} />
        </View>
      )}
      <FlatList
        data={found}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        windowSize={5}
        // What is typed shortens the list, but doesn't move the field from under the finger.
        style={[styles.rows, long && { height: rows.length * ROW_HEIGHT[about ? 'person' : 'plain'] }]}
        ListEmptyComponent={long ? <MessageView Message={t('NO_DATA')} /> : undefined}
        renderItem={({ item }) => (
          <SelectableRow
            text={label(item)}
            about={about?.(item)}
            isSelected={among.has(item)}
            onClick={() =>
              setTicked((old) => (old.includes(item) ? old.filter((row) => row !== item) : [...old, item]))
            }
          />
        )}
      />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  // Where both don't fit side by side, they stand one under the other.
  bar: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  button: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  done: { marginLeft: 'auto' },
  waits: { opacity: 0.5 },
  text: { flexShrink: 1, color: 'white', fontSize: 15, fontWeight: '600' },
  search: { paddingHorizontal: 12 },
  rows: { flexGrow: 0, flexShrink: 1 },
});
