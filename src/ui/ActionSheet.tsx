import { Modal, Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { theme } from './theme';

interface Props {
  visible: boolean;
  title: string;
  entries: string[];
  onChoose: (position: number) => void;
  onClose: () => void;
}

/** A sheet at the foot of the screen with a few things to choose from; its last entry chooses none. */
export function ActionSheet({ visible, title, entries, onChoose, onClose }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal transparent visible={visible} animationType="slide" onRequestClose={onClose}>
      <Pressable style={styles.veil} onPress={onClose} accessible={false}>
        <Pressable style={[styles.sheet, { paddingBottom: bottom + 8 }]} role="menu" aria-label={title}>
          <Text style={styles.title}>{title}</Text>
          <ScrollView style={styles.entries}>
            {entries.map((entry, position) => (
              <Entry
                key={position}
                text={entry}
                onPress={() => {
                  onClose();
                  onChoose(position);
                }}
              />
            ))}
          </ScrollView>
          <Entry text="Cancel" faint onPress={onClose} />
        </Pressable>
      </Pressable>
    </Modal>
  );
}

const Entry = ({ text, faint, onPress }: { text: string; faint?: boolean; onPress: () => void }) => (
  <Pressable onPress={onPress} role="menuitem" style={({ pressed }) => [styles.entry, pressed && styles.pressed]}>
    <Text style={[styles.text, faint && styles.faint]}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  sheet: {
    width: '100%',
    maxWidth: 520,
    maxHeight: '80%',
    backgroundColor: 'white',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    cursor: 'auto',
  },
  title: { padding: 16, textAlign: 'center', color: theme.faint, fontSize: 14 },
  entries: { flexGrow: 0 },
  entry: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: theme.line,
  },
  pressed: { backgroundColor: theme.page },
  text: { fontSize: 17, color: theme.main, fontWeight: '600' },
  faint: { color: theme.faint },
});
