/*
 * Offers two large cards, one that prints the file at `path` and one that goes back, and above
 * them a printer test where the platform has `printers`. The test keeps its chosen printer to
 * itself: the print card hands on the path alone.
 */
import { useEffect, useState } from 'react';
import { Button, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useScene } from '@/core/scenes';
import { showAlert } from '@/platform/alerts';
import { forgetPrinted, type Printer, printers, printFile } from '@/platform/printing';
import { Icon, type IconName } from '@/ui/Icon';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';

/** Prints a PDF file that another screen has made. */
export default function PrintScreen({ path }: { path: string }) {
  const { back } = useScene();
  useTitleBar({ title: 'Print' });
  // Nothing happens on opening; `forgetPrinted` runs as the cleanup when the screen closes, so the
  // file is needed no longer than that.
  useEffect(() => forgetPrinted, []);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      {printers && <PrinterTest {...printers} />}
      <Card icon="printer" text="Print Document" color={theme.main} onPress={() => printFile(path)} />
      <Card icon="x" text="Cancel" color={theme.danger} onPress={back} />
    </ScrollView>
  );
}

/** Chooses a printer and tries whether it answers. */
function PrinterTest({ choose, print }: NonNullable<typeof printers>) {
  // Held by this component alone, so the choice is gone once the screen closes.
  const [printer, setPrinter] = useState<Printer>();
  const pick = async () => {
    const chosen = await choose();
    // Where `choose` gives nothing, the earlier choice stands.
    if (chosen) setPrinter(chosen);
  };
  // Prints a fixed heading, not the document; without a printer it asks for one instead.
  const test = () =>
    printer ? print('<h1>Silent Print</h1>', printer) : showAlert({ text: 'Must Select Printer First' });
  return (
    <View style={styles.test}>
      {printer && (
        <>
          <Text>{`Selected Printer Name: ${printer.name}`}</Text>
          <Text>{`Selected Printer URI: ${printer.url}`}</Text>
        </>
      )}
      <Button title="Select Printer" onPress={pick} />
      <Button title="Silent Print" onPress={test} />
    </View>
  );
}

interface CardProps {
  icon: IconName;
  text: string;
  color: string;
  onPress: () => void;
}

const Card = ({ icon, text, color, onPress }: CardProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, { backgroundColor: color }, pressed && styles.pressed]}
  >
    <Icon name={icon} size={56} color="white" />
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * `flexGrow` makes the content at least as high as the screen, so the two cards share the height
 * that is left. On a low screen `minHeight` keeps each at 120 and the page scrolls.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  page: { flexGrow: 1, gap: 16, padding: 16 },
  test: { gap: 8 },
  card: { flex: 1, minHeight: 120, alignItems: 'center', justifyContent: 'center', gap: 14, borderRadius: 12 },
  pressed: { opacity: 0.8 },
  text: { color: 'white', fontSize: 20, fontWeight: '600' },
});
