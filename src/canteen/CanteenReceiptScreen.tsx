import dayjs from 'dayjs';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/login';
import { useBusy } from '@/core/saving';
import { scenes, useScene } from '@/core/scenes';
import { onHardwareBack } from '@/platform/back';
import { WebPage } from '@/platform/WebPage';
import { printPage } from '@/ui/paper/printPage';
import { loader } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';

export interface ReceiptBag {
  html: string;
  orderNumber: Id;
  title: string;
}

const leave = () => scenes.reset('main');

/** The end of a sale: from here the way leads to the dashboard, never back to an order that is paid. */
export function CanteenReceiptScreen({ html, orderNumber, title }: ReceiptBag) {
  const scene = useScene();
  const [busy, run] = useBusy();
  const print = () => printPage(scene, html, `Order_${orderNumber}_${dayjs().format('DD_MM_YYYY')}`);
  useTitleBar({ onBack: leave, right: [{ label: 'Print', icon: 'printer', onPress: () => run(print) }] });
  // The button leads there from the print screen over the receipt, too.
  useEffect(
    () =>
      onHardwareBack(() => {
        leave();
        return true;
      }),
    [],
  );
  return (
    <View style={styles.page}>
      <WebPage title={title} html={html} />
      {loader(busy)}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
