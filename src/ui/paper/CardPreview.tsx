import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/login';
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
  /** Whose card it is: its file is named by this and by the day on which it is made. */
  id: Id;
  layouts: [Layout, Layout];
}

/** A card to carry, upright or lying, which can be printed. */
export function CardPreview({ title, id, layouts }: Props) {
  const [name, setName] = useState(layouts[0].name);
  const scene = useScene();
  const [busy, run] = useBusy();
  const { html, size } = layouts.find((layout) => layout.name === name)!;
  const print = () => printCard(scene, html, `IDCard${dayjs().format('DD_MM_YYYY')}_${id}`, { size });
  useTitleBar({ right: [{ label: 'Print', icon: 'printer', onPress: () => run(print) }] });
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
