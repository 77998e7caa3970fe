/*
 * Shows a titled sheet of entries in a PopupLayer and reports the position of the one pressed. The
 * parent owns visible: the sheet asks to be closed through onClose, before onChoose runs. On iOS
 * the choice waits in a ref until the layer reports its dismissal; elsewhere it is reported at
 * once. Cancel, back and a press beside the sheet lead to onClose alone.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { iOS } from '@/platform/system';
import { Icon } from './Icon';
import { PopupLayer } from './Popup';
import { theme } from './theme';

interface Props {
  visible: boolean;
  title: string;
  entries: string[];
  /** The position of the entry that holds now, where there is one. */
  chosen?: number;
  /**
   * The position counts from 0 in entries; Cancel has none.
   */
  onChoose: (position: number) => void;
  onClose: () => void;
}

/** A sheet at the foot of the screen with a few things to choose from; its last entry chooses none. It stays mounted when it is closed. */
export function ActionSheet({ visible, title, entries, chosen, onChoose, onClose }: Props) {
  // Keeps Cancel clear of the system's area at the foot: an inset of 34 gives a padding of 42.
  const { bottom } = useSafeAreaInsets();
  // A ref, since it must outlast the render that closes the sheet and needs no render of its own.
  const chosenLast = useRef<() => void>(undefined);
  const choose = (position: number) => {
    onClose();
    const act = () => onChoose(position);
    // An iPhone takes away with the sheet whatever the system opens over it, such as a picker of photos.
    if (iOS) chosenLast.current = act;
    else act();
  };
  // Clearing the ref keeps a later dismissal, such as by Cancel, from repeating the old choice.
  const afterwards = () => {
    chosenLast.current?.();
    chosenLast.current = undefined;
  };
  return (
    <PopupLayer
      visible={visible}
      label={title}
      onBack={onClose}
      onBeside={onClose}
      onDismiss={afterwards}
      slide
      contentStyle={styles.foot}
    >
      <View style={[styles.sheet, { paddingBottom: bottom + 8 }]} role="menu" aria-label={title}>
        <Text style={styles.title}>{title}</Text>
        <ScrollView style={styles.entries}>
          {entries.map((entry, position) => (
            <Entry key={position} text={entry} chosen={position === chosen} onPress={() => choose(position)} />
          ))}
        </ScrollView>
        <Entry text="Cancel" faint onPress={onClose} />
      </View>
    </PopupLayer>
  );
}

interface EntryProps {
  text: string;
  chosen?: boolean;
  faint?: boolean;
  onPress: () => void;
}

/**
 * The tick is only a picture, so the label says it in words, as in "Blue, chosen".
 */
const Entry = ({ text, chosen, faint, onPress }: EntryProps) => (
  <Pressable
    onPress={onPress}
    role="menuitem"
    aria-label={chosen ? `${text}, chosen` : text}
    style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
  >
    <Text style={[styles.text, faint && styles.faint]}>{text}</Text>
    {chosen && <Icon name="check" />}
  </Pressable>
);

/**
 * The sheet takes at most 80% of the height. The entries may shrink and scroll within that, so
 * Cancel stays in view when the list is long.
 */
const styles = StyleSheet.create({
  foot: { justifyContent: 'flex-end', paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
  sheet: {
    width: '100%',
    maxWidth: 520,
    maxHeight: '80%',
    backgroundColor: 'white',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  title: { padding: 16, textAlign: 'center', color: theme.faint, fontSize: 14 },
  entries: { flexGrow: 0, flexShrink: 1 },
  entry: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: theme.line,
  },
  pressed: { backgroundColor: theme.page },
  text: { flexShrink: 1, fontSize: 17, color: theme.main, fontWeight: '600', textAlign: 'center' },
  faint: { color: theme.faint },
});
