/*
 * Draws a popup with two text fields and two buttons, and keeps no state of its own. What is typed
 * goes out through changeName and changeURL and has to come back as Name and URL, so a caller that
 * doesn't store it would see the typing undone. Nothing here checks the entries or hides the
 * popup: both buttons only call back, and the caller decides with Visible.
 */
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { selectText } from '@/platform/selectText';
import { PopupLayer } from '@/ui/Popup';
import { theme } from '@/ui/theme';

interface Props {
  Visible: boolean;
  Name: string;
  changeName: (name: string) => void;
  /**
   * The address as it was typed, not the id of the video that is cut from it.
   */
  URL: string;
  changeURL: (address: string) => void;
  /**
   * Gets no arguments, as the caller already holds both texts. The caller may refuse them and
   * leave Visible true, so that they can be corrected.
   */
  SubmitURL: () => void;
  CancelURL: () => void;
}

/** Asks for the name and the address of a video. What is entered belongs to the form that shows it. */
export const LinkEntryModal = ({ Visible, Name, changeName, URL, changeURL, SubmitURL, CancelURL }: Props) => (
  <PopupLayer
    visible={Visible}
    label="URL"
    onBack={() => showOkAlert('Modal has been closed.')}
    slide
    dim={0.4}
    contentStyle={styles.page}
  >
    <ScrollView style={styles.card} contentContainerStyle={styles.entries} keyboardShouldPersistTaps="handled">
      <Entry label="Name" value={Name} onChangeText={changeName} />
      <Entry label="URL" value={URL} onChangeText={changeURL} />
      <Button text="Submit" color={theme.main} onPress={SubmitURL} />
      <Button text="Cancel" color={theme.danger} onPress={CancelURL} />
    </ScrollView>
  </PopupLayer>
);

/**
 * The label serves three times: as the caption with " :" behind it, as the placeholder and as the
 * accessible name. The value and its handler are spread after selectText, so they win over a prop
 * of the same name there.
 */
const Entry = ({ label, ...input }: { label: string; value: string; onChangeText: (text: string) => void }) => (
  <View style={styles.entry}>
    <Text style={styles.label}>{`${label} :`}</Text>
    <TextInput
      {...selectText}
      {...input}
      placeholder={label}
      placeholderTextColor="gray"
      aria-label={label}
      autoCapitalize="none"
      returnKeyType="done"
      style={styles.input}
    />
  </View>
);

const Button = ({ text, color, onPress }: { text: string; color: string; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={[styles.button, { backgroundColor: color }]}>
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * A ScrollView grows to fill its parent unless flexGrow is 0, which keeps the card no taller than
 * its entries need. Its width is 80% up to 420: a page 400 wide gives 320, and from 525 on the cap
 * holds.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 0 },
  card: { width: '80%', maxWidth: 420, flexGrow: 0, borderRadius: 20, backgroundColor: 'white' },
  entries: { padding: 20, gap: 14 },
  entry: { gap: 6 },
  label: { color: theme.main, fontWeight: '600' },
  input: {
    height: 46,
    borderWidth: 1,
    borderColor: 'gray',
    borderRadius: 6,
    paddingHorizontal: 12,
    fontSize: 15,
    color: theme.text,
  },
  button: {
    width: '75%',
    alignSelf: 'center',
    minHeight: 44,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { color: 'white', fontWeight: '700' },
});
