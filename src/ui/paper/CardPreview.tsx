import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { WebPage } from '@/platform/WebPage';
import { FormDropdown } from '../form/Dropdown';
import { loader } from '../status';
import { useTitleBar } from '../TitleBar';
import { printCard } from './printPage';

interface Layout {
  name: 'Portrait' | 'Landscape';
  html: string;
  /** Of the sheet that it is printed on, in points; A4 unless given. */
  size?: { width: number; height: number };
}

interface Props {
  title: string;
  /** The name of its file. */
  file: string;
  layouts: [Layout, Layout];
}

/** A card to carry, upright or lying, which can be printed. */
export function CardPreview({ title, file, layouts }: Props) {
  const [name, setName] = useState(layouts[0].name);
  const scene = useScene();
  const [busy, run] = useBusy();
  const { html, size } = layouts.find((layout) => layout.name === name)!;
  useTitleBar({
    right: [{ label: 'Print', icon: 'printer', onPress: () => run(() => printCard(scene, html, file, { size })) }],
  });
  return (
    <View style={styles.page}>
      <View style={styles.choice}>
        <FormDropdown
          options={layouts.map((layout) => layout.name)}
          defaultValue="Portrait"
          value={name}
          onSelect={(_, one) => setName(one)}
        />
      </View>
      <WebPage title={title} html={html} />
      {loader(busy)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  choice: { paddingHorizontal: 17.5 },
});
