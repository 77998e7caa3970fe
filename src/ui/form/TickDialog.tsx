import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { Icon } from '../Icon';
import { PopupCard, PopupLayer } from '../Popup';
import { SelectableRow } from '../SelectableRow';

interface Props<Row> {
  visible: boolean;
  title: string;
  rows: Row[];
  label: (row: Row) => string;
  /** What is chosen when it opens. */
  chosen: Row[];
  /** Hands over the ticked rows, in the order of ticking. Closed in another way, it changes nothing. */
  onDone: (rows: Row[]) => void;
  onClose: () => void;
}

/** Several rows to choose from a list. */
export const TickDialog = <Row,>(props: Props<Row>) => (
  <PopupLayer visible={props.visible} label={props.title} onBack={props.onClose} onBeside={props.onClose} slide>
    <Ticks {...props} />
  </PopupLayer>
);

/** Comes anew with each opening, and so do its ticks. */
function Ticks<Row>({ rows, label, chosen, onDone, onClose }: Props<Row>) {
  const [ticked, setTicked] = useState(chosen);
  const some = ticked.length > 0;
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
            onPress={() => setTicked(some ? [] : rows)}
            style={styles.button}
          >
            <Icon name={some ? 'check-square' : 'square'} size={20} color="white" />
            <Text style={styles.text}>{all}</Text>
          </Pressable>
          <Pressable
            role="button"
            onPress={() => {
              onClose();
              onDone(ticked);
            }}
            style={[styles.button, styles.done]}
          >
            <Text style={styles.text}>{t('DONE_BUTTON_TEXT')}</Text>
          </Pressable>
        </View>
      }
    >
      <FlatList
        data={rows}
        keyExtractor={(_, index) => String(index)}
        windowSize={5}
        style={styles.rows}
        renderItem={({ item }) => (
          <SelectableRow
            text={label(item)}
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
  text: { flexShrink: 1, color: 'white', fontSize: 15, fontWeight: '600' },
  rows: { flexGrow: 0, flexShrink: 1 },
});
